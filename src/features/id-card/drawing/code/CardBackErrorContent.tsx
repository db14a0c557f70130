import { Circle, Group, RoundedRect } from '@shopify/react-native-skia';

import { useTranslation } from '@/locales';

import { ERROR_RETRY_LAYOUT } from '../../code/codeAreas';
import { lineOf, linesOf, useFont } from '../text/font';
import { Text } from '../text/Text';

const ALARM = '#FC1464';
const GREATEST_WIDTH = 220;
const FIRST_LINE_Y = 80;
const LINE_PITCH = 22;
/** More of them begin higher up, so that they end above the button all the same. */
const USUAL_LINES = 2;

/** Says that the code didn't come. The button is touched through `CodeErrorOverlay`. */
export function CardBackErrorContent() {
  const { t } = useTranslation();
  const font = useFont({ fontFamily: 'Inter', fontWeight: 'Medium', size: 12 });
  const message = linesOf(t('Terms.CouldntLoadYourQuorvexIDCode'), font, GREATEST_WIDTH, LINE_PITCH);
  const lineCount = message.paragraph?.getLineMetrics().length ?? 0;
  const moreLines = Math.max(0, lineCount - USUAL_LINES);
  const label = lineOf(t('ActionTerms.TryAgain'), font);

  const { buttonY, buttonHeight, buttonCornerRadius, buttonHorizontalPadding, labelY } = ERROR_RETRY_LAYOUT;
  const width = label.width + 2 * buttonHorizontalPadding;
  const button = { x: -width / 2, y: buttonY, width, height: buttonHeight, r: buttonCornerRadius };
  return (
    <>
      <Group transform={[{ translateY: 4 }]}>
        <Circle cx={0} cy={20} r={15} style="stroke" strokeWidth={3} color={ALARM} />
        <RoundedRect x={-1.5} y={11} width={3} height={10} r={1.5} color={ALARM} />
        <Circle cx={0} cy={26} r={2} color={ALARM} />
      </Group>
      <Text line={message} color="#C40847" y={FIRST_LINE_Y - (moreLines * LINE_PITCH) / 2} isCentred />
      <RoundedRect {...button} color="#F5F7FA" />
      <RoundedRect {...button} color="#E6ECF4" style="stroke" strokeWidth={1} />
      <Text line={label} color="#1343DE" y={labelY} isCentred />
    </>
  );
}
