/** Sample identifiers name what they belong to by their last digits: partner "11", its benefit "1104". */
const identifier = (digit: string, number: string) => `${digit.repeat(8)}-0000-4000-8000-${number.padStart(12, '0')}`;

export const partnerId = (number: string) => identifier('a', number);
export const giveawayId = (number: string) => identifier('b', number);
export const categoryId = (number: string) => identifier('d', number);
export const benefitId = (number: string) => identifier('e', number);

/** Four digits that all sample identifiers leave at nothing count the copies of a benefit. */
const COPY = /(?<=^e{8}-0000-4000-8000-)\d{4}/;

export const copyOf = (id: string, copy: number) => id.replace(COPY, String(copy).padStart(4, '0'));
export const numberOfCopy = (id: string) => Number(COPY.exec(id)?.[0] ?? 0);
