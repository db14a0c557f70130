export { PartInFront } from './PartInFront';
export { announce } from './announce';
export { findHeading, useHeading } from './headings';
export { moveFocus } from './moveFocus';
export { pressedBy } from './pressedBy';
export { silent } from './silent';
export { useAnnouncement } from './useAnnouncement';
