export { IdCardModal as default } from '@/features/id-card';
