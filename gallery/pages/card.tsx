import {
  Box,
  Card,
  SectionTitle,
  SectionTitleIconContainer,
  Tag,
  type ThemeColorName,
  Text,
  theme,
} from '@/design-system';
import { Icons } from '@/design-system/icons';

import { Page, Sample } from '../Page';
import { picture } from '../pictures';

const tags: [string, ThemeColorName, ThemeColorName?][] = [
  ['3 days left', 'brand_acid_green'],
  ['Exclusive', 'brand_spring_green'],
  ['Boosted', 'brand_orchid_pink'],
  ['Lime', 'brand_lime_green'],
  ['Lemon', 'brand_lemon_yellow'],
  ['Own colour', 'primary_main', 'white'],
];

export default function Cards() {
  return (
    <Page>
      <Sample name="SectionTitle">
        <SectionTitle title="New <u>this</u> week" actionTitle="See all" onPressAction={() => undefined} />
        <SectionTitle
          title="A long title that wraps onto a second line beside its action"
          icon={
            <SectionTitleIconContainer style={{ backgroundColor: theme.colors.yellow }}>
              <Icons.Flame width={24} height={24} />
            </SectionTitleIconContainer>
          }
          actionTitle="See all"
          onPressAction={() => undefined}
        />
        <SectionTitle title="Without an action" actionTitle="See all" />
      </Sample>
      <Sample name="Card">
        <Card width={175}>
          <Card.Media imageUrl={picture(1)} />
          <Card.Content>
            <Text variant="body_medium" color="secondary">
              Trail &amp; Tide
            </Text>
            <Text variant="body_medium">20% off everything for the sea</Text>
          </Card.Content>
        </Card>
      </Sample>
      <Sample name="Card, horizontal">
        <Card orientation="horizontal" minHeight={114}>
          <Card.Media imageUrl={picture(2)} width={114} />
          <Card.Content>
            <Text variant="body_medium" color="secondary">
              Green Kettle
            </Text>
            <Text variant="body_medium">Two teas for the price of one</Text>
          </Card.Content>
        </Card>
      </Sample>
      <Sample name="Card, no picture yet">
        <Card width={175}>
          <Card.Media />
          <Card.Content />
        </Card>
      </Sample>
      <Sample name="Tag">
        <Box flexDirection="row" flexWrap="wrap" gap="s2">
          {tags.map(([text, backgroundColor, color]) => (
            <Tag key={text} text={text} Icon={Icons.Timer} backgroundColor={backgroundColor} color={color} />
          ))}
          <Tag text="No icon" backgroundColor="silver_light" />
          <Box width={120}>
            <Tag text="Longer than its place" Icon={Icons.Timer} backgroundColor="brand_acid_green" />
          </Box>
        </Box>
      </Sample>
    </Page>
  );
}
