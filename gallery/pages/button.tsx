import { useState } from 'react';

import { Button, type ButtonVariantName, Text, theme } from '@/design-system';

import { Page, Sample } from '../Page';

const variants = Object.keys(theme.buttonVariants) as ButtonVariantName[];

export default function Buttons() {
  const [presses, setPresses] = useState(0);
  const count = () => setPresses((before) => before + 1);
  return (
    <Page>
      <Text testID="presses">Presses that counted: {presses}</Text>
      {variants.map((variant) => (
        <Sample key={variant} name={variant}>
          <Button variant={variant} onPress={count}>
            {variant === 'secondary' ? <Text variant="button_medium">Show all offers</Text> : 'Show all offers'}
          </Button>
        </Sample>
      ))}
      <Sample name="disabled">
        <Button variant="primary" disabled onPress={count}>
          Show all offers
        </Button>
      </Sample>
      <Sample name="without throttle">
        <Button variant="secondary_filled" throttleWait={0} onPress={count}>
          Count each press
        </Button>
      </Sample>
    </Page>
  );
}
