import { ClipPath, Defs, G, Path, Rect } from 'react-native-svg';

import { circle, type Icon } from './createIcon';
import { Drawing } from './Drawing';

/** A colour and the path that it fills, on a field of 24 by 18. */
type Layer = [colour: string, path: string];

const field = 'M0 0h24v18H0z';
const topThird = 'M0 0h24v6H0z';
const bottomThird = 'M0 12h24v6H0z';
const leftThird = 'M0 0h8v18H0z';
const rightThird = 'M16 0h8v18h-8z';

/** Flags keep their own colours. A canton is drawn at half its size in the top left corner. */
function createFlag(layers: Layer[], canton: Layer[] = []): Icon {
  const draw = ([colour, path]: Layer) => <Path key={path} d={path} fill={colour} fillRule="evenodd" />;

  return function Flag({ width = 24, height = 24, ...props }) {
    return (
      <Drawing viewBox="0 -3 24 24" width={width} height={height} {...props}>
        <Defs>
          {/* On a web page all flags share this name, and the first one's shape: it must be the same for all. */}
          <ClipPath id="flag">
            <Rect width={24} height={18} rx={3} />
          </ClipPath>
        </Defs>
        <G clipPath="url(#flag)">
          {layers.map(draw)}
          <G scale={0.5}>{canton.map(draw)}</G>
        </G>
        <Rect
          x={0.25}
          y={0.25}
          width={23.5}
          height={17.5}
          rx={2.75}
          fill="none"
          stroke="black"
          strokeOpacity={0.15}
          strokeWidth={0.5}
        />
      </Drawing>
    );
  };
}

const unionFlag: Layer[] = [
  ['#012169', field],
  ['white', 'M0 0h3l21 15.75V18h-3L0 2.25z'],
  ['white', 'M24 0h-3L0 15.75V18h3L24 2.25z'],
  ['#C8102E', 'M0 0l12 9h-2L0 1.5zM24 0L12 9V7.5L22 0zM24 18L12 9h2l10 7.5zM0 18l12-9v1.5L2 18z'],
  ['white', 'M9 0h6v6h9v6h-9v6H9v-6H0V6h9z'],
  ['#C8102E', 'M10.2 0h3.6v7.2H24v3.6H13.8V18h-3.6v-7.2H0V7.2h10.2z'],
];

/** Four times the same shape, which starts at its top tip: `rise` is how far it reaches above the plain star. */
const southernCross = (shape: string, rise = 0) =>
  `M18 ${13.4 - rise}${shape}M14.9 ${6.8 - rise}${shape}M18 ${2 - rise}${shape}M20.9 ${5.5 - rise}${shape}`;
const star = 'l.37.89.96.08-.73.62.22.94-.82-.5-.82.5.22-.94-.73-.62.96-.08z';
const rim = 'l.5 1.26 1.35.09-1.04.86.34 1.32-1.15-.73-1.15.73.34-1.32-1.04-.86 1.35-.09z';

export const flags = {
  ATIcon: createFlag([
    ['#C8102E', field],
    ['white', 'M0 6h24v6H0z'],
  ]),
  AUIcon: createFlag(
    [
      ['#012169', field],
      [
        'white',
        'M6 10.9l.52 1.52 1.51-.54-.86 1.35 1.36.85-1.59.17.19 1.59L6 14.7l-1.13 1.14.19-1.59-1.59-.17 1.36-.85-.86-1.35 1.51.54z',
      ],
      ['white', southernCross(star) + circle(19.4, 10.2, 0.5)],
    ],
    unionFlag,
  ),
  CAIcon: createFlag([
    ['white', field],
    ['#D80621', 'M0 0h5.5v18H0zM18.5 0H24v18h-5.5z'],
    [
      '#D80621',
      'M12 3.1l1.15 2.15 1.15-.6-.55 2.9 1.45-1.45.4.8 1.7-.35-.55 1.65 1 .45-2.8 2.35.35 1.15-2.95-.45.1 3.1h-.9l.1-3.1-2.95.45.35-1.15-2.8-2.35 1-.45-.55-1.65 1.7.35.4-.8 1.45 1.45-.55-2.9 1.15.6z',
    ],
  ]),
  DEIcon: createFlag([
    ['#DD0000', field],
    ['black', topThird],
    ['#FFCC00', bottomThird],
  ]),
  DKIcon: createFlag([
    ['#C8102E', field],
    ['white', 'M7 0h3v7.5h14v3H10V18H7v-7.5H0v-3h7z'],
  ]),
  ESIcon: createFlag([
    ['#AA151B', field],
    ['#F1BF00', 'M0 4.5h24v9H0z'],
    ['#AA151B', 'M5.75 7.75h4v2.5a2 2 0 0 1-4 0zM6 6.1l.9.5.85-.85.85.85.9-.5v1.1H6z'],
  ]),
  FRIcon: createFlag([
    ['white', field],
    ['#000091', leftThird],
    ['#E1000F', rightThird],
  ]),
  GBIcon: createFlag(unionFlag),
  IEIcon: createFlag([
    ['white', field],
    ['#169B62', leftThird],
    ['#FF883E', rightThird],
  ]),
  INIcon: createFlag([
    ['white', field],
    ['#FF9933', topThird],
    ['#138808', bottomThird],
    [
      '#000080',
      circle(12, 9, 2.6) +
        circle(12, 9, 2.15) +
        'M12 7.1l.13 1.42.9-1.3-.68 1.43 1.45-.68-1.32.9L14 9l-1.52.13 1.32.9-1.45-.68.68 1.43-.9-1.3L12 10.9l-.13-1.42-.9 1.3.68-1.43-1.45.68 1.32-.9L10 9l1.52-.13-1.32-.9 1.45.68-.68-1.43.9 1.3z',
    ],
  ]),
  ITIcon: createFlag([
    ['white', field],
    ['#009246', leftThird],
    ['#CE2B37', rightThird],
  ]),
  NLIcon: createFlag([
    ['white', field],
    ['#AE1C28', topThird],
    ['#21468B', bottomThird],
  ]),
  NZIcon: createFlag(
    [
      ['#012169', field],
      ['white', southernCross(rim, 0.6)],
      ['#C8102E', southernCross(star)],
    ],
    unionFlag,
  ),
  USIcon: createFlag([
    ['white', field],
    ['#B22234', [0, 2, 4, 6, 8, 10, 12].map((stripe) => `M0 ${(stripe * 18) / 13}h24v${18 / 13}H0z`).join('')],
    ['#3C3B6E', 'M0 0h10.5v9.7H0z'],
    ['white', [2, 4.2, 6.4, 8.6].flatMap((x) => [2, 4.85, 7.7].map((y) => circle(x, y, 0.55))).join('')],
  ]),
};

/** By the code of a region that the app supports. */
export const ByRegion: Readonly<Record<string, Icon>> = {
  AT: flags.ATIcon,
  AU: flags.AUIcon,
  CA: flags.CAIcon,
  DE: flags.DEIcon,
  DK: flags.DKIcon,
  ES: flags.ESIcon,
  FR: flags.FRIcon,
  GB: flags.GBIcon,
  IE: flags.IEIcon,
  IN: flags.INIcon,
  IT: flags.ITIcon,
  NL: flags.NLIcon,
  NZ: flags.NZIcon,
  US: flags.USIcon,
};
