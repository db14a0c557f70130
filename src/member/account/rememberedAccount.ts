import { z } from 'zod';

import { useAuth0Store } from '@/identity';
import { protectedPersistedStorage } from '@/storage';

import type { MemberAccount } from './account';
import { AccountSchema } from './accountSchema';

const REMEMBERED_ACCOUNT = 'member-account';

const RecordSchema = z.object({ subject: z.string(), account: AccountSchema });

/** The signed-in member's account as it last was, however long ago: without it there is no card in a dead spot. */
export const rememberedAccount = {
  read(subject: string | null) {
    const text = subject && protectedPersistedStorage.getItem(REMEMBERED_ACCOUNT);
    if (!text) return undefined;
    try {
      const record = RecordSchema.parse(JSON.parse(text));
      return record.subject === subject ? (record.account as unknown as MemberAccount) : undefined;
    } catch {
      return undefined; // torn, or of other scripts
    }
  },
  /** An answer that comes after its member has left isn't kept. */
  keep(subject: string | undefined, account: MemberAccount) {
    if (!subject || useAuth0Store.getState().sub !== subject) return;
    protectedPersistedStorage.setItem(REMEMBERED_ACCOUNT, JSON.stringify({ subject, account }));
  },
  forget: () => protectedPersistedStorage.removeItem(REMEMBERED_ACCOUNT),
};
