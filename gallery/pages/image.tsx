import { Box, Image } from '@/design-system';

import { Page, Sample } from '../Page';
import { logo, picture } from '../pictures';

const style = { width: 240, height: 160, borderRadius: 12 };

export default function Images() {
  return (
    <Page>
      <Sample name="cover">
        <Image source={{ uri: picture(0) }} accessibilityLabel="Hills and a sun" style={style} />
      </Sample>
      <Sample name="contain">
        <Box style={style} backgroundColor="silver_light">
          <Image source={{ uri: logo(1) }} contentFit="contain" style={{ width: '100%', height: '100%' }} />
        </Box>
      </Sample>
      <Sample name="no source, placeholder generic">
        <Image placeholder={{ preset: 'generic' }} style={style} />
      </Sample>
      <Sample name="no source, placeholder white">
        <Image placeholder={{ preset: 'white' }} style={style} />
      </Sample>
      <Sample name="fails, placeholder generic">
        <Image source={{ uri: 'data:image/png;base64,none' }} placeholder={{ preset: 'generic' }} style={style} />
      </Sample>
      <Sample name="blurred">
        <Image source={{ uri: picture(3) }} blurRadius={8} style={style} />
      </Sample>
    </Page>
  );
}
