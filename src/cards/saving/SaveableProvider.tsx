import { type PropsWithChildren, createContext, useContext } from 'react';

import { useSaveOffer, useSavePartner, useSavePerk, useUnsaveOffer, useUnsavePartner, useUnsavePerk } from '@/data';
import { useNotificationOptInPrompt } from '@/reporting';

type Start<UseMutation extends () => { mutate: (input: never) => void }> = (
  input: Parameters<ReturnType<UseMutation>['mutate']>[0],
) => void;

/** Each change starts at once and tells its caller nothing: the saved list shows how it went. */
export interface SaveableContextValue {
  savePartner: Start<typeof useSavePartner>;
  unsavePartner: Start<typeof useUnsavePartner>;
  savePerk: Start<typeof useSavePerk>;
  unsavePerk: Start<typeof useUnsavePerk>;
  saveOffer: Start<typeof useSaveOffer>;
  unsaveOffer: Start<typeof useUnsaveOffer>;
  shouldShowNotificationOptInPrompt: () => Promise<boolean>;
}

const doNothing = () => undefined;

const SaveableContext = createContext<SaveableContextValue>({
  savePartner: doNothing,
  unsavePartner: doNothing,
  savePerk: doNothing,
  unsavePerk: doNothing,
  saveOffer: doNothing,
  unsaveOffer: doNothing,
  shouldShowNotificationOptInPrompt: () => Promise.resolve(false),
});

export const useSaveableContext = () => useContext(SaveableContext);

/** One set of changes for all hearts of the app, which are too many to bring their own. */
export function SaveableProvider({ children }: PropsWithChildren) {
  const { mutate: savePartner } = useSavePartner();
  const { mutate: unsavePartner } = useUnsavePartner();
  const { mutate: savePerk } = useSavePerk();
  const { mutate: unsavePerk } = useUnsavePerk();
  const { mutate: saveOffer } = useSaveOffer();
  const { mutate: unsaveOffer } = useUnsaveOffer();
  const { shouldShowNotificationOptInPrompt } = useNotificationOptInPrompt();
  const value = {
    savePartner,
    unsavePartner,
    savePerk,
    unsavePerk,
    saveOffer,
    unsaveOffer,
    shouldShowNotificationOptInPrompt,
  };
  return <SaveableContext.Provider value={value}>{children}</SaveableContext.Provider>;
}
