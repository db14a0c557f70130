import { useCallback, useState } from 'react';

import { HOME_DOCUMENT, type PayloadListResponse, useGetCategories, useGetPayloadCMS } from '@/data';
import { useIsOverdue } from '@/design-system';
import { useFlag, useLifecycleManagement, useMemberScopedGraduatedModalStore } from '@/member';

import { buildConfig } from './baseSections';
import { selectAndTransformFallbackCategories } from './categorySections';
import { selectAndTransformRemoteConfig } from './documentSections';

function useIsExpiryBannerAllowed() {
  const { isMemberExpiring } = useLifecycleManagement();
  const isClosed = useMemberScopedGraduatedModalStore((state) => state.closeHomeScreenComponent);
  const isDisabled = useMemberScopedGraduatedModalStore((state) => state.expiryAlertsDisabled);
  return isMemberExpiring && !isClosed && !isDisabled;
}

function useDocumentSections() {
  const giveaway = useFlag('giveaways', false);
  const placements = useFlag('placements', false);
  const isExpiring = useIsExpiryBannerAllowed();
  // The layout is made anew for each new function.
  const select = useCallback(
    (answer: PayloadListResponse) =>
      selectAndTransformRemoteConfig(answer, { giveaway, placements, 'lifecycle-management': isExpiring }),
    [giveaway, placements, isExpiring],
  );
  return useGetPayloadCMS({ ...HOME_DOCUMENT, select });
}

/** After this long without the editors' layout, the tab shows one by categories. */
const PATIENCE_MS = 3000;
/** After this long without any, it says so. */
const LONGEST_SILENCE_MS = 6000;

const isOutOfReach = ({ data, isError, isPaused }: { data?: unknown; isError: boolean; isPaused: boolean }) =>
  data === undefined && (isError || isPaused);

/** Who laid the tab out. With "nothing" known, a few sections stand in until something is. */
export type LayoutOrigin = 'editors' | 'categories' | 'nothing';

/** The sections of the home tab, of which there are always some: the editors' layout, else one by categories. */
export function useHomeScreenConfig() {
  const document = useDocumentSections();
  const categories = useGetCategories({ select: selectAndTransformFallbackCategories });
  const [base] = useState(buildConfig);
  const isOverdue = useIsOverdue(document.isLoading, PATIENCE_MS);
  const config = document.data ?? (document.isLoading && !isOverdue ? null : categories.data) ?? base;
  const origin: LayoutOrigin = document.data ? 'editors' : config === base ? 'nothing' : 'categories';
  const isSilent = useIsOverdue(origin === 'nothing', LONGEST_SILENCE_MS);

  async function refetch() {
    const refetched = await document.refetch();
    return refetched.isSuccess && refetched.data ? refetched : categories.refetch();
  }

  return {
    config,
    origin,
    refetch,
    isRefetching: document.isRefetching || categories.isRefetching,
    /** Nothing is known of the region, and nothing can be had now. */
    isUnreachable: isSilent || (isOutOfReach(document) && isOutOfReach(categories)),
    /** Whether requests wait for a connection. */
    isPaused: document.isPaused || categories.isPaused,
  };
}
