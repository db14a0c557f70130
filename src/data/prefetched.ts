/** What start-up has ready for the home screen, which asks for the same in the same words. */
export const HOME_DOCUMENT = { collectionSlug: 'app-homescreens' };

/** Keeps the adverts of sections apart that ask for the same. */
export const promoCacheKey = (page: string, number: number) => `${page}-promo-section-${number}`;
