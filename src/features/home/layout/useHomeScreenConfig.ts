import { useCallback, useState } from 'react';

import { GO_ON_WITHOUT_MS, PATIENCE_MS } from '@/config';
import {
  HOME_DOCUMENT,
  type PayloadListResponse,
  stageOf,
  stageOfPage,
  useGetCategories,
  useGetPayloadCMS,
} from '@/data';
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

/** Who laid the tab out. With "nothing" known, a few sections stand in until something is. */
export type LayoutOrigin = 'editors' | 'categories' | 'nothing';

/** The sections of the home tab, of which there are always some: the editors' layout, else one by categories. */
export function useHomeScreenConfig() {
  const document = useDocumentSections();
  const categories = useGetCategories({ select: selectAndTransformFallbackCategories });
  const [base] = useState(buildConfig);
  const stage = stageOfPage(document);
  const isLoading = stage === 'loading';
  const isOverdue = useIsOverdue(isLoading, GO_ON_WITHOUT_MS.wholeTab);
  const config = document.data ?? (isLoading && !isOverdue ? null : categories.data) ?? base;
  const origin: LayoutOrigin = document.data ? 'editors' : config === base ? 'nothing' : 'categories';
  const isSilent = useIsOverdue(origin === 'nothing', PATIENCE_MS.tab);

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
    isUnreachable: isSilent || (stage === 'unreachable' && stageOf(categories) === 'unreachable'),
    /** Whether requests wait for a connection. */
    isPaused: document.isPaused || categories.isPaused,
  };
}
