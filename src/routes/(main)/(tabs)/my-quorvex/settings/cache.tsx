export { CacheSettingsScreen as default } from '@/features/account';
