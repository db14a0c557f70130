import { Button, type ButtonProps, Text } from '@/design-system';
import { Icons } from '@/design-system/icons';
import { useTranslation } from '@/locales';
import { track } from '@/reporting';

const LOOKS = {
  text: { flexDirection: 'row', gap: 's1', minHeight: 40, paddingHorizontal: 's3', borderRadius: 50 },
  'list-button': { height: 65, minWidth: 73, paddingHorizontal: 's1', borderRadius: 12 },
} satisfies Record<string, ButtonProps>;

interface Props {
  /** Where analytics say that it stands. */
  placement: string;
  onPress: () => void;
  variant?: keyof typeof LOOKS;
}

export function SeeAllButton({ placement, onPress, variant = 'text' }: Props) {
  const { t } = useTranslation();
  return (
    <Button
      alignItems="center"
      justifyContent="center"
      backgroundColor="blue_light"
      {...LOOKS[variant]}
      onPress={() => {
        onPress();
        const press = { contentName: 'see all', contentType: 'button', placement, linkDestination: '' };
        void track('content interaction', press);
      }}
    >
      <Text variant="body_semibold" color="black" maxFontSizeMultiplier={1.3}>
        {t('MemberSavedTerms.SeeAll')}
      </Text>
      {variant === 'text' && <Icons.ChevronRightIcon width={16} height={16} color="black" />}
    </Button>
  );
}
