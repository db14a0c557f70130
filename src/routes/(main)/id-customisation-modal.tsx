export { IdCustomisationModalScreen as default } from '@/features/id-card';
