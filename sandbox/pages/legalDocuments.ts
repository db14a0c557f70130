import type { Answer, Route } from '../server/route';
import { drawPdf } from './pdf';

const languageNames = new Intl.DisplayNames('en', { type: 'language' });

const nameOf = (culture: string) => {
  try {
    return languageNames.of(culture) ?? culture;
  } catch {
    return culture;
  }
};

const pdf = (title: string, paragraphs: string[]): Answer => ({
  type: 'application/pdf',
  body: drawPdf(title, paragraphs),
});

const open = { method: 'GET', host: 'legal', token: 'never', anySource: true } as const;

export const legalDocuments: Route[] = [
  {
    ...open,
    path: '/l/legal/ad-disclosure.pdf',
    answer: ({ query }) => {
      const culture = query.get('acceptLanguage') ?? 'en-GB';
      return pdf('How offers come to you', [
        `Language of this document: ${nameOf(culture)} (${culture})`,
        'Brands pay us when a member uses an offer, and some pay to be seen first. Those places are marked as adverts.',
        'What a brand pays never changes what you get: the same code, the same price, the same end date.',
      ]);
    },
  },
  {
    ...open,
    path: '/legal/ccpa_policy.pdf',
    answer: () =>
      pdf('Privacy in California', [
        `Language of this document: ${nameOf('en-US')} (en-US)`,
        'You may ask what we know of you, have it corrected and have it deleted. We sell none of it.',
      ]),
  },
];
