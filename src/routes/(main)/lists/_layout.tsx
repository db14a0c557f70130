export { ListStack as default } from '@/navigation';
