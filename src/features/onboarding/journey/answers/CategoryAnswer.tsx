import { type ReactNode, useEffect, useRef } from 'react';
import { FadeIn, useAnimatedStyle, withTiming } from 'react-native-reanimated';

import { stageOf, useGetAllPartners } from '@/data';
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
  answer: JourneyAnswer;
  checked: boolean;
  onPress: () => void;
  height: number;
  children?: ReactNode;
}

const TopRow = ({ answer, checked, onPress, height, children }: TopRowProps) => (
  <Checkbox
    checked={checked}
    setChecked={onPress}
    accessibilityLabel={answer.title}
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
      {answer.title}
    </Text>
    {children}
  </Checkbox>
);

interface ContentProps extends Omit<TopRowProps, 'height' | 'children'> {
  /** Identifiers of the answer's brands. */
  partners: string[];
}

const CategoryAnswerCollapsed = ({ partners, ...row }: ContentProps) => (
  <TopRow {...row} height={COLLAPSED_HEIGHT}>
    <BrandLogoDeck partnerIds={partners} />
  </TopRow>
);

interface ExpandedProps extends ContentProps {
  /** Shows all brands. */
  onFooterItemPress: () => void;
}

const CategoryAnswerExpanded = ({ partners, onFooterItemPress, ...row }: ExpandedProps) => (
  <>
    <TopRow {...row} height={64} />
    <CategoryAnswerSlider answer={row.answer} partnerIds={partners} onSeeAll={onFooterItemPress} />
    <Box alignItems="center" marginTop="s3">
      <SeeAllButton placement={`${row.answer.title.toLowerCase()}-modal`} onPress={onFooterItemPress} />
    </Box>
  </>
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
  const brands = useGetAllPartners({ select: brandsOfAnswer(answer) });
  const { data: partnerIds = [] } = brands;
  const isLoading = stageOf(brands) === 'loading';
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

  const content = { answer, checked: isSelected, onPress: toggle, partners: partnerIds };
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
          <CategoryAnswerExpanded {...content} onFooterItemPress={() => sheet.current?.present()} />
        ) : (
          <CategoryAnswerCollapsed {...content} />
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
