import { Box, Button, Checkbox, Tag, Text, theme } from '@/design-system';
import type { Icon as IconComponent } from '@/design-system/icons';

import type { FlowCheckboxItem, FlowScreenConfig, FlowSelectItem } from './flowTypes';

const { colors } = theme;

/** A text that marks its bold words with two asterisks on either side. */
function TaCText({ text, icon: Icon }: { text: string; icon?: IconComponent }) {
  return (
    <Box flexDirection="row" gap="s2">
      {Icon && <Icon color={colors.success} width={20} height={20} />}
      <Text variant="body" fontSize={16} lineHeight={24} color="silver_dark" flex={1}>
        {text.split(/\*\*(.+?)\*\*/).map((piece, index) =>
          index % 2 === 0 ? (
            piece
          ) : (
            <Text key={index} variant="body_semibold" fontSize={16} lineHeight={24} color="silver_dark">
              {piece}
            </Text>
          ),
        )}
      </Text>
    </Box>
  );
}

function RadioMark({ isSelected }: { isSelected: boolean }) {
  return (
    <Box
      width={24}
      height={24}
      borderRadius={12}
      borderWidth={2}
      alignItems="center"
      justifyContent="center"
      borderColor={isSelected ? 'primary_main' : 'silver_main'}
    >
      {isSelected && <Box width={12} height={12} borderRadius={6} backgroundColor="primary_main" />}
    </Box>
  );
}

function RadioSelect({ item, setSelected }: { item: FlowSelectItem; setSelected: () => void }) {
  const { label, subtitle, description, tag, selected } = item;
  return (
    <Button
      accessibilityRole="radio"
      accessibilityState={{ checked: selected }}
      throttleWait={0}
      onPress={setSelected}
      flexDirection="row"
      alignItems="center"
      gap="s4"
      padding="s4"
      borderRadius={16}
      borderWidth={2}
      borderColor={selected ? 'bubble_blue' : 'off_white'}
    >
      <Box flex={1} gap="s1">
        {label && (
          <Text variant="header_title" color="black">
            {label}
          </Text>
        )}
        {subtitle && (
          <Text variant="body_bold" color="black">
            {subtitle}
          </Text>
        )}
        {description && (
          <Text variant="body_medium" color="silver_dark">
            {description}
          </Text>
        )}
      </Box>
      <RadioMark isSelected={selected} />
      {tag && <Tag {...tag} containerStyle={{ position: 'absolute', top: -12, end: 12 }} />}
    </Button>
  );
}

function CheckboxSection({ item, setChecked }: { item: FlowCheckboxItem; setChecked: () => void }) {
  const { label, selected = false } = item;
  const color = selected ? colors.primary_main : colors.silver_main;
  return (
    <Checkbox
      checked={selected}
      setChecked={setChecked}
      accessibilityLabel={label}
      minHeight={44}
      style={{ borderColor: color, backgroundColor: selected ? color : colors.white }}
      checkMarkStyle={{ color: colors.white, width: 10, height: 7 }}
    >
      <Text variant="body" color="silver_dark" flex={1}>
        {label}
      </Text>
    </Checkbox>
  );
}

interface Props {
  current: FlowScreenConfig;
  setSubscription: (plan: FlowSelectItem) => void;
  setFeedback: (reason: FlowCheckboxItem) => void;
}

/** What a screen of the flow says and asks. */
export const ContentSection = ({ current: { sections = [] }, setSubscription, setFeedback }: Props) => (
  <Box padding="s6" gap="s5">
    {sections.map((section, index) => {
      switch (section.type) {
        case 'text':
          return <TaCText key={index} text={section.content} />;
        case 'list':
          return section.items.map((item) => <TaCText key={item.text} {...item} />);
        case 'select':
          return section.items.map((item, place) => (
            <RadioSelect key={place} item={item} setSelected={() => setSubscription(item)} />
          ));
        case 'checkboxes':
          return section.items.map((item) => (
            <CheckboxSection key={item.label} item={item} setChecked={() => setFeedback(item)} />
          ));
      }
    })}
  </Box>
);
