/** Documents name lists with and without the prefix that their feeds have. */
export const trimListName = (name: string) => name.replace(/^list-/, '');

export const listFeedName = (name: string) => `list-${trimListName(name)}`;
