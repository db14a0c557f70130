import { type ReactNode, useEffect, useRef } from 'react';
import { FadeIn, useAnimatedStyle, withTiming } from 'react-native-reanimated';

import { useGetAllPartners } from '@/data';
import { AnimatedBox, type BottomSheetHandleRef, Box, Checkbox, Text, theme } from '@/design-system';
import { type JourneyAnswer, useMemberScopedOnboardingFlowStore } from '@/member';
import { track } from '@/reporting';

import { BrandsBottomSheet } from '../brands/BrandsBottomSheet';
import { BrandLogoDeck } from './BrandLogoDeck';
import { CategoryAnswerSlider } from './CategoryAnswerSlider';
import { SeeAllButton } from './SeeAllButton';
import { brandsOfAnswer } from './brandsOfAnswer';

const COLLAPSED_HEIGHT = 104;
const EXPANDED_HEIGHT = 227;
const DURATION_MS = 300;
/** The list can't scroll to what isn't there yet. */
const GROWN_AFTER_MS = DURATION_MS + 50;

interface TopRowProps {
  title: string;
  isSelected: boolean;
  onPress: () => void;
  height: number;
  children?: ReactNode;
}

const TopRow = ({ title, isSelected, onPress, height, children }: TopRowProps) => (
  <Checkbox
    checked={isSelected}
    setChecked={onPress}
    accessibilityLabel={title}
    height={height}
    paddingStart="s4"
    paddingEnd="s3"
  >
    <Text
      variant="headline"
      fontSize={18}
      lineHeight={24}
      flex={1}
      numberOfLines={2}
      maxFontSizeMultiplier={1.3}
      hyphenateText
      android_hyphenationFrequency="full"
    >
      {title}
    </Text>
    {children}
  </Checkbox>
);

interface Props {
  answer: JourneyAnswer;
  /** Called when the card of a newly selected answer has grown, with the place of its lower edge. */
  onExpanded: (bottom: number) => void;
}

/** A category to select. Once it's selected, its card shows brands to save, if there are any. */
export function CategoryAnswer({ answer, onExpanded }: Props) {
  const { categoryId, title } = answer;
  const isSelected = useMemberScopedOnboardingFlowStore((state) => state.isCategoryAnswerSelected(answer));
  const { data: partnerIds = [], isLoading } = useGetAllPartners({ select: brandsOfAnswer(answer) });
  const hasBrands = isLoading || partnerIds.length > 0;
  const isOpen = isSelected && hasBrands;
  const sheet = useRef<BottomSheetHandleRef>(null);
  const top = useRef(0);
  const growing = useAnimatedStyle(() => ({
    height: withTiming(isOpen ? EXPANDED_HEIGHT : COLLAPSED_HEIGHT, { duration: DURATION_MS }),
  }));

  useEffect(() => {
    const seen = { contentName: title, contentType: 'onboarding survey', placement: 'onboarding category' };
    void track('content impression', seen);
  }, [categoryId, title]);

  function toggle() {
    useMemberScopedOnboardingFlowStore.getState().toggleCategoryAnswer(answer);
    if (!isSelected && hasBrands) setTimeout(() => onExpanded(top.current + EXPANDED_HEIGHT), GROWN_AFTER_MS);
  }

  const row = { title, isSelected, onPress: toggle };
  const openSheet = () => sheet.current?.present();
  return (
    <AnimatedBox
      testID="category-answer"
      onLayout={({ nativeEvent }) => (top.current = nativeEvent.layout.y)}
      marginHorizontal="s4"
      marginBottom="s3"
      borderRadius={12}
      backgroundColor="background_secondary"
      style={[{ boxShadow: theme.elevations[2] }, growing]}
    >
      <AnimatedBox key={String(isOpen)} entering={FadeIn.duration(200)}>
        {isOpen ? (
          <>
            <TopRow {...row} height={64} />
            <CategoryAnswerSlider answer={answer} partnerIds={partnerIds} onSeeAll={openSheet} />
            <Box alignItems="center" marginTop="s3">
              <SeeAllButton placement={`${title.toLowerCase()}-modal`} onPress={openSheet} />
            </Box>
          </>
        ) : (
          <TopRow {...row} height={COLLAPSED_HEIGHT}>
            <BrandLogoDeck partnerIds={partnerIds} />
          </TopRow>
        )}
      </AnimatedBox>
      <BrandsBottomSheet
        ref={sheet}
        title={title}
        categoryId={categoryId}
        partnerIds={partnerIds}
        isLoading={isLoading}
        onClose={() => sheet.current?.dismiss()}
      />
    </AnimatedBox>
  );
}
