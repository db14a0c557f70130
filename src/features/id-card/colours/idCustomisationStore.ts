import { create } from 'zustand';
import { persist } from 'zustand/middleware';

import { useAuthStore } from '@/member';
import { jsonStorage, persistedStorage } from '@/storage';

import { GRADUATE_DEFAULT_SWATCH, type IdCardSwatch, STUDENT_DEFAULT_SWATCH, isSameSwatch } from './swatches';

interface Customisation extends IdCardSwatch {
  setSwatch(swatch: IdCardSwatch): void;
  clear(): void;
}

/** The colours of the card on this device, whoever is signed in. */
export const useIdCustomisationStore = create<Customisation>()(
  persist(
    (set) => ({
      ...STUDENT_DEFAULT_SWATCH,
      setSwatch: ({ front, back }) => set({ front, back }),
      clear: () => set(STUDENT_DEFAULT_SWATCH),
    }),
    { name: 'id-customisation-storage', storage: jsonStorage(persistedStorage), migrate: (stored) => stored as never },
  ),
);

export const defaultSwatch = (isGraduate: boolean) => (isGraduate ? GRADUATE_DEFAULT_SWATCH : STUDENT_DEFAULT_SWATCH);

/** What was picked by hand stays. */
function updateDefaultSwatch(isGraduate: boolean) {
  const { setSwatch, ...swatch } = useIdCustomisationStore.getState();
  const isDefault = [STUDENT_DEFAULT_SWATCH, GRADUATE_DEFAULT_SWATCH].some((known) => isSameSwatch(known, swatch));
  if (isDefault && !isSameSwatch(defaultSwatch(isGraduate), swatch)) setSwatch(defaultSwatch(isGraduate));
}

// Whoever reads the colours first starts this, so they are right before the first card is drawn.
updateDefaultSwatch(useAuthStore.getState().userIsGraduate);
useAuthStore.subscribe(({ userIsGraduate }) => updateDefaultSwatch(userIsGraduate));
