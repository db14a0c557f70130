export * from './content-info';
export * from './countdown';
export * from './giveaways';
export * from './leaderboards';
export * from './perks';
export * from './promo';
export * from './saving';
export * from './tags';
