export { LegalStack as default } from '@/shell/layouts/stacks';
