export { ContentInfoLauncher, type ContentInfoLauncherProps } from './ContentInfoLauncher';
