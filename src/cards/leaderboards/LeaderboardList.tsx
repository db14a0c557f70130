import type { StyleProp, ViewStyle } from 'react-native';

import { List, type ListProps } from '@/design-system';

import { LeaderboardRow } from './LeaderboardRow';
import type { LeaderboardItem, LeaderboardPress } from './leaderboardItem';

type PassedOn =
  | 'isVisible'
  | 'refreshControl'
  | 'ListHeaderComponent'
  | 'ListEmptyComponent'
  | 'onItemsImpressionChanged'
  | 'scrollEnabled'
  | 'contentContainerStyle';

export type LeaderboardListProps<Item extends LeaderboardItem> = Pick<ListProps<Item>, PassedOn> & {
  /** Best first. */
  data: readonly Item[];
  listRowStyle?: StyleProp<ViewStyle>;
  onPress?: LeaderboardPress<Item>;
};

/** Inside another vertical list it needs `scrollEnabled={false}`. */
export function LeaderboardList<Item extends LeaderboardItem>({
  listRowStyle,
  onPress,
  ...list
}: LeaderboardListProps<Item>) {
  return (
    <List
      {...list}
      keyExtractor={({ data }, index) => `${data.benefit?.id}_${index}`}
      renderItem={({ item, index }) => {
        const { benefit, partner } = item.data;
        if (!benefit?.id) return null;
        return (
          <LeaderboardRow
            rank={index + 1}
            name={benefit.displayName}
            partnerLogoUrl={partner?.logo}
            onPress={onPress && (() => onPress({ item, index }))}
            style={listRowStyle}
          />
        );
      }}
    />
  );
}
