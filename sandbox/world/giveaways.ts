import samples from './giveaways.json';

interface GiveawaySample {
  picture: string;
  /** What every member hears about their entry: "Successful", "Unsuccessful", or anything else while it's open. */
  status: string;
  giveaway: {
    id: string;
    partnerId: string;
    headline: string;
    content: string;
    termsAndConditions: string;
    prizeDescription: string;
    numberOfEntries: number;
    endDate: string;
    [field: string]: unknown;
  };
}

export const giveaways: GiveawaySample[] = samples;

export const findGiveaway = (id: string | undefined) => giveaways.find(({ giveaway }) => giveaway.id === id);
