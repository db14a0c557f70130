import { useCallback, useState } from 'react';

import { type PayloadListResponse, useGetCategories, useGetPayloadCMS } from '@/data';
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
  return useGetPayloadCMS({ collectionSlug: 'app-homescreens', select });
}

const isOutOfReach = ({ data, isError, isPaused }: { data?: unknown; isError: boolean; isPaused: boolean }) =>
  data === undefined && (isError || isPaused);

/** The sections of the home tab, of which there are always some: the editors' layout, else one by categories. */
export function useHomeScreenConfig() {
  const document = useDocumentSections();
  const categories = useGetCategories({ select: selectAndTransformFallbackCategories });
  const [base] = useState(buildConfig);

  async function refetch() {
    const refetched = await document.refetch();
    return refetched.isSuccess && refetched.data ? refetched : categories.refetch();
  }

  return {
    config: document.data ?? (document.isLoading ? null : categories.data) ?? base,
    refetch,
    /** Nothing is known of the region, and nothing can be had now. */
    isUnreachable: isOutOfReach(document) && isOutOfReach(categories),
    /** Whether requests wait for a connection. */
    isPaused: document.isPaused || categories.isPaused,
  };
}
