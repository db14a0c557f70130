import { router, useFocusEffect } from 'expo-router';
import { useCallback, useEffect } from 'react';

import { PATIENCE_MS } from '@/config';
import { Box, Button, Modal, Spinner, Text, UnreachableNotice, useIsOverdue } from '@/design-system';
import { useTranslation } from '@/locales';
import { type MemberAccount, checkAccount, isQuorvexStaff, useAccountCheck, useGetMemberAccount } from '@/member';
import { goBackOrHome } from '@/navigation';
import { track } from '@/reporting';

import { IdCard } from '../IdCard';
import { ID_CARD_MAX_WIDTH } from '../idCardLayout';
import { useCardOfMember } from '../useCardOfMember';

const Customise = () => (
  <Box width="100%" maxWidth={ID_CARD_MAX_WIDTH} paddingHorizontal="s8" marginBottom="-s12" zIndex={1}>
    <Button
      variant="text"
      alignSelf="flex-end"
      accessibilityLabel="Customise iD"
      accessibilityHint="Change your look of your Quorvex iD"
      onPress={() => router.navigate('/id-customisation-modal')}
    >
      <Text variant="button_medium" color="white">
        Customise iD
      </Text>
    </Button>
  </Box>
);

const MemberCard = ({ account }: { account: MemberAccount }) => (
  <>
    {isQuorvexStaff(account.email) && <Customise />}
    <IdCard {...useCardOfMember(account)} isAlone />
  </>
);

/** The member's card over whatever asked for it, ready to be shown in a shop. */
export function IdCardModal() {
  const { t } = useTranslation();
  const { data: account } = useGetMemberAccount();
  const accountCheck = useAccountCheck();
  const isVisitor = account?.state === 'Anon';
  const isWaiting = isVisitor || accountCheck === 'waiting';
  const isOverdue = useIsOverdue(isWaiting, PATIENCE_MS.idCard);

  useEffect(() => void track('id shown', {}), []);
  useFocusEffect(
    useCallback(() => {
      if (isVisitor) goBackOrHome(); // visitors have no card
    }, [isVisitor]),
  );

  return (
    <Modal fullScreen isClosable hideCloseButton onClose={goBackOrHome}>
      {account && !isVisitor ? (
        <MemberCard account={account} />
      ) : (
        <Box
          width="100%"
          maxWidth={ID_CARD_MAX_WIDTH}
          minHeight={300}
          justifyContent="center"
          padding="s8"
          paddingBottom="s16"
        >
          {isWaiting && !isOverdue ? (
            <Spinner color="white" style={{ backgroundColor: 'transparent' }} />
          ) : (
            <Box backgroundColor="white" borderRadius={16}>
              <UnreachableNotice onRetry={checkAccount} />
            </Box>
          )}
        </Box>
      )}
      <Box width="100%" maxWidth={ID_CARD_MAX_WIDTH} paddingHorizontal="s8" marginTop="-s10">
        <Button variant="primary" onPress={goBackOrHome}>
          {t('ActionTerms.Done')}
        </Button>
      </Box>
    </Modal>
  );
}
