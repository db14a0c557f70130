import type { Ref } from 'react';
import { useWindowDimensions } from 'react-native';
import { FadeIn } from 'react-native-reanimated';

import { useGetCategory } from '@/data';
import {
  AnimatedBox,
  BottomSheetModalComponent,
  type BottomSheetHandleRef,
  Box,
  Button,
  List,
  Spinner,
  Text,
  theme,
  useResponsiveScreenPadding,
} from '@/design-system';
import { getLanguage, useTranslation } from '@/locales';

import { SaveableLogo } from './SaveableLogo';
import { reportSeenBrands } from './reportSeenBrands';
import { type Brand, useBrands } from './useBrands';

/** Of the window's height. */
const SHEET_HEIGHT = 189 / 284;
const WIDTH_FOR_THREE = 350;

const Header = ({ title, count }: { title: string; count: number }) => {
  const { t } = useTranslation();
  const padding = useResponsiveScreenPadding();
  const brands = t('MemberSavedTerms.Brands'); // German writes its nouns with a capital
  return (
    <Box paddingHorizontal={padding} paddingTop="s6" paddingBottom="s3">
      <Text variant="heavy" fontSize={24} lineHeight={34} color="secondary" accessibilityRole="header">
        {title}
      </Text>
      <Text variant="body_medium" color="secondary">
        {t('AppTerms.SaveFavouriteBrands')}
      </Text>
      {count > 0 && (
        <AnimatedBox entering={FadeIn.duration(300)}>
          <Text variant="body_medium" textAlign="right" style={{ color: '#999999' }}>
            {`${count} ${getLanguage().startsWith('de') ? brands : brands.toLowerCase()}`}
          </Text>
        </AnimatedBox>
      )}
    </Box>
  );
};

interface BrandCardProps {
  item: Brand;
  categoryName: string | undefined;
}

const RenderBrandCard = ({ item, categoryName }: BrandCardProps) => (
  <Box alignItems="center" paddingTop="s4">
    <SaveableLogo brand={item} size={104} logoSize={88} heart={{ top: -2, end: -4 }} trackingPlacement={categoryName} />
  </Box>
);

const Footer = ({ onPress }: { onPress: () => void }) => {
  const { t } = useTranslation();
  return (
    <Button
      variant="secondary_filled"
      alignSelf="center"
      width={240}
      minHeight={48}
      marginTop="s3"
      borderRadius={999}
      onPress={onPress}
    >
      <Text variant="body_semibold" color="white">
        {t('ActionTerms.Done')}
      </Text>
    </Button>
  );
};

interface SheetProps {
  title: string;
  categoryId: string;
  partnerIds: string[];
  /** Whether more identifiers may come. */
  isLoading: boolean;
  onClose: () => void;
}

function Brands({ title, categoryId, partnerIds, isLoading, onClose }: SheetProps) {
  const { width, height } = useWindowDimensions();
  const { data: category } = useGetCategory({ identifier: categoryId });
  const { brands, isLoading: areBrandsLoading } = useBrands(partnerIds);
  const isWaiting = brands.length === 0 && (isLoading || areBrandsLoading);
  return (
    <Box height={SHEET_HEIGHT * height} paddingBottom="s4">
      <Header title={title} count={brands.length} />
      <Box flex={1}>
        {isWaiting ? (
          <Spinner style={{ backgroundColor: theme.colors.white }} />
        ) : (
          <List
            data={brands}
            keyExtractor={({ id }) => id}
            numColumns={width < WIDTH_FOR_THREE ? 2 : 3}
            nestedScrollEnabled
            showsVerticalScrollIndicator={false}
            onItemsImpressionChanged={(event) => reportSeenBrands(title, event)}
            renderItem={({ item }) => (
              <RenderBrandCard key={item.id} item={item} categoryName={category?.name.toLowerCase()} />
            )}
          />
        )}
      </Box>
      <Footer onPress={onClose} />
    </Box>
  );
}

/** All brands of a category, to save some of them. */
export const BrandsBottomSheet = ({ ref, ...brands }: SheetProps & { ref: Ref<BottomSheetHandleRef> }) => (
  <BottomSheetModalComponent ref={ref} enableContentPanningGesture={false} handleComponent={null}>
    <Brands {...brands} />
  </BottomSheetModalComponent>
);
