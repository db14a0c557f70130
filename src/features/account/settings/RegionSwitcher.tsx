import { Picker } from '@react-native-picker/picker';
import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';

import { Box, Text, theme } from '@/design-system';
import { translateServiceText, useTranslation } from '@/locales';
import { SUPPORTED_REGIONS, updateMemberRegion, useAuthStore } from '@/member';

import { RegionIcon } from './RegionIcon';

/** Where a visitor studies; a member's account says so itself. */
export function RegionSwitcher() {
  const { t } = useTranslation();
  const region = useAuthStore((state) => state.userRegion);
  const [picked, setPicked] = useState<string>();
  const choice = useRef<string>(undefined);

  function pick(code: string) {
    choice.current = code;
    setPicked(code);
  }

  /** Only a choice counts: the picker may close without one. */
  function apply() {
    if (choice.current) updateMemberRegion(choice.current);
    choice.current = undefined;
    setPicked(undefined);
  }

  const title = t('AccountMarkupTerms.Legend_CountryOfStudy');
  return (
    <Box borderRadius={16} paddingTop="s6" paddingBottom="s4" backgroundColor="background_secondary">
      <Box marginHorizontal="s4" gap="s2">
        <Box flexDirection="row" alignItems="center" gap="s2">
          <RegionIcon name={region} width={24} height={24} />
          <Text variant="body_medium_menu" flexShrink={1}>
            {title}
          </Text>
        </Box>
        <Text>{t('AccountMarkupTerms.Legend_CountryOfStudyDescription')}</Text>
      </Box>
      <Box marginHorizontal="s2">
        <Picker
          selectedValue={picked ?? region}
          onValueChange={pick}
          onBlur={apply}
          prompt={title}
          accessibilityLabel={title}
          style={styles.picker}
        >
          {SUPPORTED_REGIONS.map((code) => (
            <Picker.Item key={code} value={code} label={translateServiceText(t, `CountryNameTerms.${code}`)} />
          ))}
        </Picker>
      </Box>
    </Box>
  );
}

const { colors, spacing, textVariants } = theme;

const styles = StyleSheet.create({
  picker: {
    ...textVariants.body_medium_menu,
    color: '#000000',
    // The phone draws the field itself; a browser's bare one looks out of place.
    minHeight: 48,
    marginTop: spacing.s3,
    paddingHorizontal: spacing.s3,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: colors.silver_main,
    backgroundColor: colors.white,
  },
});
