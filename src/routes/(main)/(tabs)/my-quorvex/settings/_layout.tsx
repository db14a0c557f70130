export { SettingsStack as default } from '@/features/account';
