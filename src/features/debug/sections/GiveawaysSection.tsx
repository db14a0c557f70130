import { useState } from 'react';
import { TextInput } from 'react-native';

import { type Benefit, useGetEnrichedBenefits, useMemberScopedGiveawayEntryStore } from '@/data';
import { Box, Button, Text, theme } from '@/design-system';

import { handleCopy } from '../handleCopy';
import { DebugGroup, DebugTitle, SecondaryButton } from '../pieces';
import { tell } from '../tell';

const { colors, textVariants } = theme;

function GiveawayIdField({ value, onChange }: { value: string; onChange: (value: string) => void }) {
  const [isFocused, setIsFocused] = useState(false);
  return (
    <Box height={48} borderWidth={1} borderRadius={40} borderColor={isFocused ? 'black' : 'silver_dark'}>
      <TextInput
        value={value}
        onChangeText={onChange}
        onFocus={() => setIsFocused(true)}
        onBlur={() => setIsFocused(false)}
        placeholder="Giveaway id"
        placeholderTextColor={colors.secondary}
        accessibilityLabel="Giveaway id"
        autoCapitalize="none"
        autoCorrect={false}
        style={{
          ...textVariants.body,
          flex: 1,
          color: colors.black,
          paddingHorizontal: theme.spacing.s4,
          // The box shows the focus; a browser would draw a second frame.
          outlineStyle: 'solid',
          outlineWidth: 0,
        }}
      />
    </Box>
  );
}

interface GiveawayItemProps {
  position: number;
  /** Absent while it loads, and for an identifier that leads to nothing. */
  benefit?: Benefit;
  isLast: boolean;
  onRemove: () => void;
}

function GiveawayItem({ position, benefit, isLast, onRemove }: GiveawayItemProps) {
  const name = benefit?.displayName || '-';
  const ask = () =>
    tell('Giveaway entry', name, [
      { text: 'Copy giveaway ID', onPress: () => handleCopy(benefit?.id, 'Copied giveaway id to clipboard') },
      { text: 'Remove entry', onPress: onRemove },
    ]);
  return (
    <Button
      onPress={ask}
      flexDirection="row"
      gap="s2"
      paddingVertical="s2"
      borderBottomWidth={isLast ? 0 : 1}
      borderColor="silver_light"
    >
      <Text variant="body_secondary">{position}.</Text>
      <Box flexShrink={1}>
        <Text variant="body">{benefit?.id ?? '-'}</Text>
        <Text variant="body">{name}</Text>
      </Box>
    </Button>
  );
}

/** The giveaways that the member has entered, as this device remembers them. */
export function GiveawaysSection() {
  const { entries, addGiveawayEntry, removeGiveawayEntry, clear } = useMemberScopedGiveawayEntryStore();
  const giveaways = useGetEnrichedBenefits({ benefitIds: entries });
  const [id, setId] = useState('');

  function add() {
    if (!id) return;
    addGiveawayEntry(id);
    setId('');
  }

  return (
    <>
      <DebugTitle>Giveaways</DebugTitle>
      <DebugGroup heading="Enter a giveaway">
        <GiveawayIdField value={id} onChange={setId} />
        <SecondaryButton text="Add giveaway entry" onPress={add} />
      </DebugGroup>
      <Box padding="s4" borderRadius={16} backgroundColor="background_alt">
        <DebugGroup heading="Entered giveaways">
          {entries.length === 0 && <Text variant="body">No giveaways entered</Text>}
          {entries.map((entry, index) => (
            <GiveawayItem
              key={entry}
              position={index + 1}
              benefit={giveaways[index]?.data?.benefit}
              isLast={index === entries.length - 1}
              onRemove={() => removeGiveawayEntry(entry)}
            />
          ))}
        </DebugGroup>
      </Box>
      <SecondaryButton text="Clear giveaway entry store" onPress={clear} />
      <Text variant="body_secondary">N.B. removing a giveaway from the store does not remove it from the API</Text>
    </>
  );
}
