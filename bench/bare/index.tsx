import { FlatList, Text, View } from 'react-native';

/** As many rows as the home tab has sections, and about as high. */
const ROWS = Array.from({ length: 13 }, (_, index) => `Row ${index + 1}`);

export default function BareScreen() {
  return (
    <View style={{ flex: 1 }}>
      <FlatList
        data={ROWS}
        keyExtractor={(row) => row}
        renderItem={({ item }) => (
          <View style={{ height: 340, padding: 16 }}>
            <Text testID="bare-row">{item}</Text>
          </View>
        )}
      />
    </View>
  );
}
