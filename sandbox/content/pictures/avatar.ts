import { encodePng } from './png';

const SIZE = 512;

interface Oval {
  colour: string;
  x: number;
  y: number;
  across: number;
  down: number;
  /** Only what lies above this line is drawn. */
  until?: number;
}

/** From front to back. */
const OVALS: Oval[] = [
  { colour: '#2b2a3d', x: 212, y: 232, across: 11, down: 13 },
  { colour: '#2b2a3d', x: 300, y: 232, across: 11, down: 13 },
  { colour: '#c8553d', x: 256, y: 278, across: 24, down: 8 },
  { colour: '#4a2b20', x: 256, y: 150, across: 112, down: 96, until: 186 },
  { colour: '#f2c19b', x: 256, y: 222, across: 102, down: 116 },
  { colour: '#4a2b20', x: 256, y: 220, across: 134, down: 152, until: 300 },
  { colour: '#e3ab82', x: 256, y: 350, across: 48, down: 70 },
  { colour: '#ff7a59', x: 256, y: 520, across: 196, down: 146 },
];

/** The photo of a member who has set none: a face in flat colours, since the identity card reads its pixels. */
export const drawAvatar = () =>
  encodePng(SIZE, SIZE, (x, y) => {
    const oval = OVALS.find(
      (it) => y < (it.until ?? SIZE) && ((x - it.x) / it.across) ** 2 + ((y - it.y) / it.down) ** 2 <= 1,
    );
    return oval?.colour ?? '#8fd0ff';
  });
