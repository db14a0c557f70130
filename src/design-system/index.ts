// The icons have a door of their own, `@/design-system/icons`: one of them is called like the `Tag` of the cards.
export * from './access';
export * from './cards';
export * from './controls';
export * from './hooks';
export * from './image';
export * from './lists';
export * from './overlays';
export * from './root';
export * from './screens';
export * from './sections';
export * from './text';
export * from './theme';
