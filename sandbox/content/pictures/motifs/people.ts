import {
  BROWN,
  COCOA,
  CREAM,
  dot,
  GOLD,
  INK,
  LEAF,
  line,
  ORANGE,
  PINE,
  PINK,
  SHADE,
  SKY,
  STEEL,
  TOMATO,
  WHITE,
  type Motif,
} from './paints';

const face = (x: number, y: number, skin: string, hair: string, shirt: string) =>
  `<g transform="translate(${x} ${y})"><path d="M-40 92C-40 50-22 38 0 38S40 50 40 92Z" fill="${shirt}"/><rect x="-10" y="20" width="20" height="28" rx="9" fill="${skin}"/><path d="M-30-2C-34-46 34-46 30-2L24 10H-24Z" fill="${hair}"/>` +
  `<circle cy="2" r="25" fill="${skin}"/><path d="M-26-4C-14-4-2-12 4-22 10-10 18-4 26-4 26-34-26-34-26-4Z" fill="${hair}"/>${dot(-9, 2, 3, INK)}${dot(9, 2, 3, INK)}<path d="M-8 11a9 9 0 0 0 16 0" ${line(INK, 3)}/></g>`;

/** What people wear, how they move, and themselves. */
export const people = {
  shoe: ({ deep, soft }) =>
    `<path d="M-92-34C-70-20-52-26-42-46L-30-52C-6-22 20 0 70 8 92 12 98 28 98 46H-92C-98 16-98-10-92-34Z" fill="${deep}"/><path d="M-92-34C-70-20-52-26-42-46L-34-50C-30-10-60 20-95 22-97 0-96-18-92-34Z" fill="${soft}"/><path d="M34-2C46 4 58 6 70 8 92 12 98 28 98 46H40C48 30 46 14 34-2Z" ${SHADE}/>` +
    `<path d="M-98 42H98C102 62 94 72 80 72H-84C-98 72-100 56-98 42Z" fill="${WHITE}"/><path d="M-98 58H96" ${line(TOMATO, 6)}/><path d="M-22-30l-18 10M-8-16l-18 11M8-4l-18 12" ${line(WHITE, 7)}/><path d="M-60 30C-30 30-8 24 16 8" ${line(GOLD, 9)}/>`,
  shirt: ({ deep }) =>
    `<path d="M-34-74L-96-42-78 6-54-4V84H54V-4L78 6 96-42 34-74C24-52-24-52-34-74Z" fill="${deep}"/><path d="M18-60C26-62 32-68 34-74L96-42 78 6 54-4V84H22Z" ${SHADE}/><path d="M-34-74C-24-52 24-52 34-74" ${line(WHITE, 8)}/><path d="M-22 26L0-14 22 26Z" ${line(GOLD, 8)}/>`,
  dress: ({ deep }) =>
    `<path d="M-24-92L-30-58C-6-44 6-44 30-58L24-92" ${line(deep, 9)}/><path d="M-34-62C-10-46 10-46 34-62L26-12H-26Z" fill="${deep}"/><path d="M-26-12H26L72 78C40 94-40 94-72 78Z" fill="${deep}"/><path d="M4-12H26L72 78C56 86 38 90 22 90Z" ${SHADE}/><rect x="-30" y="-18" width="60" height="14" rx="6" fill="${GOLD}"/><g fill="${WHITE}" opacity=".85"><circle cx="-34" cy="54" r="6"/><circle cx="-6" cy="24" r="6"/><circle cx="4" cy="66" r="6"/><circle cx="36" cy="48" r="6"/><circle cx="-14" cy="-36" r="5"/><circle cx="14" cy="-36" r="5"/></g>`,
  jumper: ({ deep, soft }) =>
    `<path d="M-32-70C-60-64-78-50-84-24L-98 56-70 64-56 14V78H56V14L70 64 98 56 84-24C78-50 60-64 32-70Z" fill="${deep}"/><path d="M24-70h8C60-64 78-50 84-24L98 56 70 64 56 14V78H20Z" ${SHADE}/><path d="M-32-72C-20-56 20-56 32-72" ${line(soft, 13)}/><path d="M-56 76H56" ${line(soft, 13)}/>` +
    `<path d="M-56 4l14-14 14 14 14-14L0 4l14-14L28 4l14-14L56 4M-56 26l14-14 14 14 14-14L0 26l14-14 14 14 14-14 14 14" ${line(WHITE, 6)}/>`,
  socks: ({ deep }) =>
    `<g transform="rotate(8)"><path d="M-8-84H46V8L84 40C98 56 84 84 60 78L4 54C-4 50-8 44-8 36Z" fill="${TOMATO}"/><path d="M-8-84H46V-58H-8Z" fill="${WHITE}"/><path d="M50 74L84 40C98 56 84 84 60 78Z" fill="${GOLD}"/></g><g transform="translate(-26 6) rotate(-4)"><path d="M-52-88H4V6L42 40C56 56 42 84 18 78L-40 54C-48 50-52 44-52 36Z" fill="${deep}"/><path d="M-52-88H4V-60H-52Z" fill="${WHITE}"/><path d="M8 74L42 40C56 56 42 84 18 78Z" fill="${WHITE}"/><path d="M-52-40H4M-52-18H4M-52 4H4" ${line(GOLD, 8)}/></g>`,
  hanger: ({ deep }) =>
    `<path d="M0-40C0-58 20-56 20-72 20-92-12-92-12-74" ${line(STEEL, 8)}/><path d="M0-40L-92 14C-100 20-96 30-88 30H88C96 30 100 20 92 14Z" ${line(BROWN, 11)}/><path d="M-58 16H58L48 92H-48Z" fill="${deep}"/><path d="M20 16H58L48 92H20Z" ${SHADE}/><path d="M-58 16H58V30H-56Z" fill="${GOLD}"/><path d="M0 30V92" ${line(WHITE, 4)} opacity=".6"/>`,
  ball: () =>
    `<circle r="84" fill="${ORANGE}"/><path d="M0-84A84 84 0 0 1 0 84C44 56 56-40 0-84Z" ${SHADE}/><path d="M0-84V84M-84 0H84M-58-60C-20-30-20 30-58 60M58-60C20-30 20 30 58 60" ${line(COCOA, 7)}/><path d="M-60-30A66 66 0 0 1-34-58" ${line(WHITE, 9)} opacity=".5"/>`,
  weights: ({ deep }) =>
    `<g transform="rotate(-24)"><rect x="-60" y="-9" width="120" height="18" rx="6" fill="${STEEL}"/><rect x="-70" y="-48" width="30" height="96" rx="11" fill="${deep}"/><rect x="40" y="-48" width="30" height="96" rx="11" fill="${deep}"/><rect x="-96" y="-32" width="26" height="64" rx="10" fill="${INK}"/><rect x="70" y="-32" width="26" height="64" rx="10" fill="${INK}"/><path d="M-62-34V-8M48-34V-8" ${line(WHITE, 5)} opacity=".5"/></g>`,
  racket: ({ deep }) =>
    `<g transform="rotate(38)"><rect x="-9" y="30" width="18" height="72" rx="8" fill="${deep}"/><path d="M-16 20L0 42 16 20" ${line(TOMATO, 8)}/><g ${line(WHITE, 3)}><path d="M-24-76V10M-8-86V20M8-86V20M24-76V10M-40-52H40M-44-34H44M-44-16H44M-36 2H36"/></g><ellipse cy="-34" rx="46" ry="56" fill="none" stroke="${TOMATO}" stroke-width="11"/></g>${dot(56, 52, 25, '#D6F04A')}<path d="M38 36c16 6 20 22 14 40" ${line(WHITE, 5)}/>`,
  bottle: ({ deep }) =>
    `<rect x="-16" y="-98" width="32" height="26" rx="7" fill="${INK}"/><rect x="-30" y="-76" width="60" height="20" rx="7" fill="${INK}"/><path d="M-34-56H34C48-40 44-20 42-4V80a14 14 0 0 1-14 14H-28a14 14 0 0 1-14-14V-4C-44-20-48-40-34-56Z" fill="${SKY}"/><path d="M-42 6C-20-6 20 18 42 6V80a14 14 0 0 1-14 14H-28a14 14 0 0 1-14-14Z" fill="${deep}"/><path d="M12-56H34C48-40 44-20 42-4V80a14 14 0 0 1-14 14H12Z" ${SHADE}/><path d="M-28-30V30" ${line(WHITE, 7)} opacity=".6"/>`,
  heart: () =>
    `<path d="M0 82C-120 6-86-84-34-74-14-70-4-56 0-44 4-56 14-70 34-74 86-84 120 6 0 82Z" fill="${TOMATO}"/><path d="M30-73C86-84 120 6 0 82 56 30 62-30 30-73Z" ${SHADE}/><path d="M-64-18C-66-40-54-54-38-54" ${line(WHITE, 11)} opacity=".7"/>`,
  star: () =>
    `<path d="M0-90L26-34 88-26 42 16 54 78 0 48-54 78-42 16-88-26-26-34Z" fill="${GOLD}" stroke="${GOLD}" stroke-width="12" stroke-linejoin="round"/><path d="M0-90L26-34 88-26 42 16 54 78 0 48Z" ${SHADE}/>`,
  sun: () =>
    `<g ${line(GOLD, 12)}>${[0, 45, 90, 135, 180, 225, 270, 315].map((turn) => `<path d="M0-72V-92" transform="rotate(${turn})"/>`).join('')}</g><circle r="54" fill="${GOLD}"/><path d="M0-54A54 54 0 0 1 0 54C36 30 36-30 0-54Z" fill="${ORANGE}" opacity=".4"/><path d="M-34-10H-4a15 15 0 0 1-30 0ZM6-10H36a15 15 0 0 1-30 0Z" fill="${INK}"/><path d="M-34-10H36" ${line(INK, 5)}/><path d="M-14 24a18 14 0 0 0 30 0" ${line(INK, 5)}/>`,
  flower: () =>
    `<path d="M0 20C4 50-2 70 0 98M0 74C-26 70-40 54-44 36-18 36-4 50 0 74ZM2 62C24 60 38 46 42 28 18 30 4 42 2 62Z" fill="${LEAF}" stroke="${PINE}" stroke-width="7"/>${[0, 60, 120, 180, 240, 300].map((turn) => `<ellipse cy="-36" rx="20" ry="28" fill="${turn % 120 ? PINK : WHITE}" transform="translate(0-24) rotate(${turn})"/>`).join('')}<circle cy="-24" r="19" fill="${GOLD}"/>${dot(-5, -28, 4, ORANGE)}${dot(6, -20, 4, ORANGE)}`,
  snowflake: () =>
    `<g ${line(WHITE, 10)}>${[0, 60, 120, 180, 240, 300].map((turn) => `<path d="M0 0V-86M0-58L-20-76M0-58L20-76M0-34L-14-48M0-34L14-48" transform="rotate(${turn})"/>`).join('')}</g>${dot(0, 0, 11, SKY)}`,
  leaf: () =>
    `<path d="M-62 74C-96-30 10-94 86-82 96 4 40 92-62 74Z" fill="${LEAF}"/><path d="M86-82C96 4 40 92-62 74Z" fill="${PINE}" opacity=".55"/><path d="M-86 96C-50 40 0-10 56-52M-30 40L-32-6M-30 40L24 44M4 4L4-40M4 4L52 2" ${line(CREAM, 7)}/>`,
  friends: () =>
    `${face(-52, 8, '#F2C19B', '#7A3B1E', GOLD)}${face(54, 8, '#8D5A3B', '#1F1B24', TOMATO)}${face(0, -8, '#D99A6C', '#2B2230', '#3F7DE8')}`,
  done: () =>
    `<path d="M-30 30L-54 96-26 84-12 100 4 40ZM30 30L54 96 26 84 12 100-4 40Z" fill="${TOMATO}"/><path d="${Array.from(
      { length: 24 },
      (_, index) => {
        const radius = index % 2 ? 68 : 80;
        const angle = (index * Math.PI) / 12;
        return `${index ? 'L' : 'M'}${(radius * Math.sin(angle)).toFixed(1)} ${(-14 - radius * Math.cos(angle)).toFixed(1)}`;
      },
    ).join(
      '',
    )}Z" fill="${GOLD}" stroke="${GOLD}" stroke-width="8" stroke-linejoin="round"/><circle cy="-14" r="52" fill="${WHITE}"/><path d="M-26-14L-6 8 28-34" ${line(LEAF, 15)}/>`,
} satisfies Record<string, Motif>;
