/** Sample identifiers name what they belong to by their last digits: partner "11", its benefit "1104". */
const identifier = (digit: string, number: string) => `${digit.repeat(8)}-0000-4000-8000-${number.padStart(12, '0')}`;

export const partnerId = (number: string) => identifier('a', number);
export const giveawayId = (number: string) => identifier('b', number);
export const categoryId = (number: string) => identifier('d', number);
export const benefitId = (number: string) => identifier('e', number);
