import { stageOf } from '@/data';
import { useAnnouncement } from '@/design-system';
import { useIsSignedIn } from '@/identity';
import { useTranslation } from '@/locales';
import { useAuth } from '@/member';
import { track } from '@/reporting';

import {
  useMemberPartnerPetitions,
  useMemberPartnerVotes,
  usePostPartnerPetition,
  usePostPartnerVote,
} from './memberPartnerRequests';
import { requestBanner } from './requestBanner';
import { RequestStudentOffersSection } from './RequestStudentOffersSection';

interface Props {
  partnerId: string;
  partnerName: string;
  partnerCustomerLevel: number | undefined;
}

/** Lets members ask a partner for offers for students. */
export function RequestStudentOffers({ partnerId, partnerName, partnerCustomerLevel }: Props) {
  const { t } = useTranslation();
  const { login } = useAuth();
  const isSignedIn = useIsSignedIn();
  const { kind, placement, ...banner } = requestBanner(partnerCustomerLevel);
  const isPetition = kind === 'petition';
  const petitions = useMemberPartnerPetitions({ partnerId, enabled: isPetition });
  const votes = useMemberPartnerVotes({ partnerId, enabled: !isPetition });
  const petition = usePostPartnerPetition();
  const vote = usePostPartnerVote();
  const count = isPetition ? petitions : votes;
  const { mutate, isSuccess, isError } = isPetition ? petition : vote;
  const ctaText = t(banner.ctaText);
  const failure = isError ? t('ErrorTerms.SomethingWentWrong') : undefined;
  useAnnouncement(isSuccess ? t('RequestPartnerOffersTerms.EnrolledTitle') : failure);

  function request() {
    if (!isSignedIn) {
      login();
      return;
    }
    mutate({ partnerId });
    void track('content interaction', {
      contentType: 'button',
      eventCategory: 'partner',
      contentName: ctaText,
      partnerId,
      placement,
      shoppable: 'non-shoppable',
      linkDestination: '',
    });
  }

  return (
    <RequestStudentOffersSection
      {...{ partnerId, partnerName, placement, ctaText }}
      isLoading={stageOf(count) === 'loading'}
      total={count.data?.total ?? 0}
      enrolled={count.data?.enrolled ?? false}
      onRequest={request}
    />
  );
}
