import { useState } from 'react';

import { Box, Checkbox, Spinner, Toggle } from '@/design-system';

import { Page, Sample } from '../Page';

export default function Controls() {
  const [isOn, setIsOn] = useState(true);
  const flip = () => setIsOn((before) => !before);
  return (
    <Page>
      <Sample name="Toggle">
        <Toggle value={isOn} onValueChange={setIsOn} accessibilityLabel="E-mails" />
        <Toggle value={!isOn} onValueChange={flip} accessibilityLabel="Messages" />
      </Sample>
      <Sample name="Checkbox">
        <Checkbox checked={isOn} setChecked={flip} accessibilityLabel="Pizza" />
        <Checkbox checked={!isOn} setChecked={flip} accessibilityLabel="Pasta" />
        <Checkbox
          checked
          setChecked={flip}
          accessibilityLabel="Salad"
          style={{ backgroundColor: 'black' }}
          checkMarkStyle={{ color: 'white' }}
        />
      </Sample>
      <Sample name="Spinner">
        <Box height={120}>
          <Spinner />
        </Box>
      </Sample>
    </Page>
  );
}
