export { ContentInfoLauncher, type ContentInfoLauncherProps } from './ContentInfoLauncher';
export { isQuorvexStaff } from './isQuorvexStaff';
