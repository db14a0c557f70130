export { SettingsStack as default } from '@/shell/layouts/stacks';
