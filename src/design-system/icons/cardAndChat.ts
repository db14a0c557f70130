import { circle, createIcon } from './createIcon';

/** The member card, saved items and the chat. */
export const cardAndChat = {
  Opportunity: createIcon({ line: 'M2 3l9 9-9 9M7.5 3l9 9-9 9M13 3l9 9-9 9' }),
  Community: createIcon({ solid: 'M1 24A23 23 0 0 1 24 1v11a12 12 0 0 0-12 12z' }),
  HomeSecondaryIcon: createIcon({
    line: 'M3 11l9-7.5 9 7.5M5.5 9v9.25a2.25 2.25 0 0 0 2.25 2.25h8.5a2.25 2.25 0 0 0 2.25-2.25V9',
    solid: 'M12 17.75c-2.3-1.5-3.75-2.9-3.75-4.5a1.95 1.95 0 0 1 3.75-.8 1.95 1.95 0 0 1 3.75.8c0 1.6-1.45 3-3.75 4.5z',
  }),
  EmojiIcon: createIcon({
    line: circle(12, 12, 9.25) + 'M7.5 13.5h9a4.5 4.5 0 0 1-9 0z',
    solid: circle(8.75, 9.25, 1.2) + circle(15.25, 9.25, 1.2),
  }),
  UserChatTooltip: createIcon({ width: 18, height: 32, solid: 'M0 0h18v31a1 1 0 0 1-1.8.6C13 27 8 21.5 0 20z' }),
};
