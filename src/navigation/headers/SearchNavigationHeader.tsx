import { Header } from 'expo-router/react-navigation';
import { type ComponentProps, type Ref, useState } from 'react';
import { Keyboard, Pressable, TextInput, useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Box, useResponsiveScreenPadding, useTheme } from '@/design-system';
import { Icons } from '@/design-system/icons';
import { useTranslation } from '@/locales';

import { useSearchHeaderHeight } from './useSearchHeaderHeight';

const BACK_WIDTH = 25;
const SIDE_MARGIN = 20;
const TOUCH_MARGIN = 20;

interface Props {
  ref?: Ref<TextInput>;
  placeholder: string;
  searchTerm?: string;
  onChangeSearch: (searchTerm: string) => void;
  onFocused?: (isFocused: boolean) => void;
  /** The member has cleared the field. */
  onPress?: (event: { type: 'cancel'; searchTerm: string }) => void;
  headerBackground?: ComponentProps<typeof Header>['headerBackground'];
  testID?: string;
}

/** A header that is a search field. While it's in use, an arrow leads out of the search. */
export function SearchNavigationHeader({
  ref,
  placeholder,
  searchTerm = '',
  onChangeSearch,
  onFocused,
  onPress,
  headerBackground,
  testID,
}: Props) {
  const { t } = useTranslation();
  const { breakpoints, colors, spacing, textVariants } = useTheme();
  const { width } = useWindowDimensions();
  const screenPadding = spacing[useResponsiveScreenPadding()];
  // On a large screen the field is as wide as the page below it.
  const sideMargin = Math.max(SIDE_MARGIN, (width - breakpoints.maxWidth) / 2 + screenPadding, screenPadding);
  const { top } = useSafeAreaInsets();
  const height = useSearchHeaderHeight();
  const [isFocused, setIsFocused] = useState(false);
  const isActive = isFocused || searchTerm !== '';

  function changeFocus(hasFocus: boolean) {
    setIsFocused(hasFocus);
    onFocused?.(hasFocus);
  }

  function leaveSearch() {
    onChangeSearch('');
    Keyboard.dismiss();
  }

  function clear() {
    onPress?.({ type: 'cancel', searchTerm });
    onChangeSearch('');
  }

  const field = (
    <Box flex={1} width="100%" flexDirection="row" alignItems="center">
      {isActive && (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={t('ActionTerms.Back')}
          hitSlop={TOUCH_MARGIN}
          style={{ width: BACK_WIDTH }}
          onPress={leaveSearch}
        >
          <Icons.ChevronLeftIcon width={18} height={18} color={colors.black} />
        </Pressable>
      )}
      <Box
        width={width - 2 * sideMargin - (isActive ? BACK_WIDTH : 0)}
        height={48}
        backgroundColor="background_default"
        borderWidth={1}
        borderColor={isFocused ? 'black' : 'silver_dark'}
        borderRadius={40}
      >
        <Box flex={1} flexDirection="row" alignItems="center" marginHorizontal="s4" gap="s2">
          <Icons.SearchIcon width={20} height={20} color={colors.black} />
          <TextInput
            ref={ref}
            testID={testID}
            value={searchTerm}
            placeholder={placeholder}
            placeholderTextColor={colors.secondary}
            accessibilityLabel={placeholder}
            accessibilityHint=""
            autoCorrect={false}
            style={{
              ...textVariants.body,
              color: colors.black,
              flex: 1,
              minWidth: 0, // a browser's own least width would push the cross out of the field
              height: '100%',
              textAlignVertical: 'center',
              // The box shows the focus; a browser would draw a second frame.
              outlineStyle: 'solid',
              outlineWidth: 0,
            }}
            onChangeText={onChangeSearch}
            onFocus={() => changeFocus(true)}
            onBlur={() => changeFocus(false)}
          />
          {searchTerm !== '' && (
            <Pressable
              accessibilityRole="button"
              accessibilityLabel={t('ActionTerms.Cancel')}
              hitSlop={TOUCH_MARGIN}
              onPress={clear}
            >
              <Icons.CancelIcon width={20} height={20} color={colors.black} />
            </Pressable>
          )}
        </Box>
      </Box>
    </Box>
  );

  return (
    <Header
      title=""
      headerTitle={() => field}
      headerTitleContainerStyle={{ maxWidth: '100%', marginHorizontal: sideMargin }}
      headerShadowVisible={false}
      headerStatusBarHeight={top}
      headerStyle={{ height }}
      headerBackground={headerBackground}
    />
  );
}
