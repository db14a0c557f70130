export { CommunicationPreferencesScreen as default } from '@/features/account';
