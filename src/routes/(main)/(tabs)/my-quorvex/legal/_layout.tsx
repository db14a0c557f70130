export { LegalStack as default } from '@/shell/stacks';
