import { Text, type TextVariantName, theme } from '@/design-system';

import { Page, Sample } from '../Page';

const variants = Object.keys(theme.textVariants) as TextVariantName[];

export default function Texts() {
  return (
    <Page>
      {variants.map((variant) => (
        <Sample key={variant} name={variant}>
          <Text variant={variant === 'defaults' ? undefined : variant}>Half price on Fridays, £12.50 off</Text>
        </Sample>
      ))}
      <Sample name="renderTags">
        <Text renderTags variant="headline" fontSize={18} lineHeight={22} color="secondary">
          {'Get <b>more</b> out of <u color="primary_main">every <s>second</s> day</u>, <b color="#C40847">today</b>'}
        </Text>
      </Sample>
      <Sample name="formatLinks">
        <Text formatLinks variant="body">
          {'Terms apply. Read them on www.quorvex.example/terms, or write to us at HTTP://quorvex.example.'}
        </Text>
      </Sample>
      <Sample name="one line">
        <Text numberOfLines={1}>
          Far too long for one line of a phone, so the end of it is cut and three dots follow
        </Text>
      </Sample>
    </Page>
  );
}
