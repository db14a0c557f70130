import { ActivityIndicator } from 'react-native';

import { useGetGraduateEligibility, usePostGraduateJoin } from '@/features/lifecycle';
import { useGetMemberAccount } from '@/member';

import { SecondaryButton } from '../../pieces';
import { tell } from '../../tell';

export function ConvertToGraduateButton() {
  const { data: account } = useGetMemberAccount();
  const { data: isEligible } = useGetGraduateEligibility();
  const { mutateAsync: join, isPending } = usePostGraduateJoin();

  async function convert() {
    if (account?.isGraduate) return tell('Member is already a graduate');
    if (!isEligible) return tell('Member is not eligible to become a grad');
    try {
      await join();
      tell('Successfully joined Nexalume');
    } catch (error) {
      tell('Error joining Nexalume', error instanceof Error ? error.message : String(error));
    }
  }

  const text = 'Convert Student Account to Graduate';
  return (
    <SecondaryButton
      text={isPending ? <ActivityIndicator size="small" color="black" /> : text}
      accessibilityLabel={text}
      accessibilityState={{ busy: isPending }}
      onPress={() => void convert()}
    />
  );
}
