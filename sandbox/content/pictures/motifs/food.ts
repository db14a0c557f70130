import {
  BROWN,
  COCOA,
  CREAM,
  CRUST,
  dot,
  GLOSS,
  GOLD,
  INK,
  LEAF,
  line,
  ORANGE,
  PINE,
  PINK,
  SAND,
  SHADE,
  SKY,
  steam,
  TOMATO,
  WHITE,
  type Motif,
} from './paints';

const bowl = (colour: string) =>
  `<path d="M-88 4H88C88 50 54 80 28 82H-28C-54 80-88 50-88 4Z" fill="${colour}"/>` +
  `<path d="M30 4H88C88 50 54 80 28 82H0C34 70 44 40 30 4Z" ${SHADE}/><rect x="-34" y="78" width="68" height="12" rx="5" fill="${colour}"/>`;

export const food = {
  coffee: () =>
    `<ellipse cy="74" rx="92" ry="15" fill="${CREAM}"/><ellipse cy="71" rx="60" ry="8" ${SHADE}/>` +
    `<path d="M52-8h16a25 25 0 0 1 0 50H44" ${line(WHITE, 14)}/>` +
    `<path d="M-62-26H62V8C62 50 34 72 0 72S-62 50-62 8Z" fill="${WHITE}"/><path d="M22-26H62V8C62 50 34 72 0 72 30 50 34 10 22-26Z" ${SHADE}/>` +
    `<ellipse cy="-26" rx="62" ry="14" fill="${CREAM}"/><ellipse cy="-25" rx="52" ry="9.500" fill="${BROWN}"/>` +
    `<path d="M0-18c-22-6-20-14-10-14 6 0 8 3 10 5 2-2 4-5 10-5 10 0 12 8-10 14Z" fill="${CREAM}"/>${steam}`,
  takeaway: ({ deep, soft }) =>
    `<path d="M-50-46H50L38 92H-38Z" fill="${WHITE}"/><path d="M-46-6H46L40 54H-40Z" fill="${deep}"/><path d="M14-46H50L38 92H6Z" ${SHADE}/>` +
    `<rect x="-58" y="-62" width="116" height="20" rx="8" fill="${INK}"/><path d="M-46-62l6-20H40l6 20Z" fill="${INK}"/>` +
    `<circle cy="24" r="17" fill="${soft}"/><path d="M-8 32C-10 18 4 14 9 17 10 28 2 34-8 32Z" fill="${deep}"/>`,
  bun: () =>
    `<ellipse cy="62" rx="92" ry="20" fill="${WHITE}"/><circle cy="4" r="70" fill="${CRUST}"/>` +
    `<path d="M4 6c0-10 18-6 16 8C16 32-18 32-22 8-26-22 14-36 34-18 60 6 42 52 2 52-40 52-54 12-44-16" ${line(BROWN, 9)}/>` +
    `<path d="M-52-34C-30-70 34-70 54-30 60-10 42-6 36-20 26-12 20-34 8-28-6-14-14-40-26-26-36-8-60-14-52-34Z" fill="${WHITE}" opacity=".94"/>`,
  burger: () =>
    `<path d="M-84 44H84C84 74 68 82 44 82H-44C-68 82-84 74-84 44Z" fill="${CRUST}"/>` +
    `<rect x="-88" y="18" width="176" height="30" rx="15" fill="${COCOA}"/>` +
    `<rect x="-80" y="-14" width="160" height="24" rx="6" fill="${TOMATO}"/>` +
    `<path d="M-84 12H84L52 16 30 40 4 16Z" fill="${GOLD}"/><path d="M-92 4c12-12 18 12 31 2s18 10 31 0 18 10 30 0 18 10 31 0 18 8 30-2 26-2 21 8-12 10-22 10H-70C-86 22-98 14-92 4Z" fill="${LEAF}"/>` +
    `<path d="M-84-6C-84-56-44-78 0-78S84-56 84-6Z" fill="#EBA955"/><path d="M34-71C66-60 84-40 84-6H48C54-32 50-54 34-71Z" ${SHADE}/>` +
    `<g fill="${CREAM}"><ellipse cx="-38" cy="-44" rx="8" ry="5" transform="rotate(-24 -38-44)"/><ellipse cx="-6" cy="-58" rx="8" ry="5"/><ellipse cx="28" cy="-48" rx="8" ry="5" transform="rotate(20 28-48)"/><ellipse cx="-14" cy="-30" rx="8" ry="5" transform="rotate(10 -14-30)"/><ellipse cx="48" cy="-24" rx="8" ry="5" transform="rotate(34 48-24)"/></g>`,
  fries: ({ deep }) =>
    `<g fill="${GOLD}"><path d="M-52-30l14-52 15 4-10 52ZM-30-30l-4-64 16-1 4 65ZM-8-24l4-66h16l-4 66ZM14-30l12-58 16 3-12 60ZM34-26l22-46 14 7-20 48Z"/></g><path d="M-18-94h6l4 65h-7ZM8-90h4l-4 66H3ZM38-86l4 1-12 60-5-1Z" ${SHADE}/>` +
    `<path d="M-66-26C-30-2 30-2 66-26L50 90H-50Z" fill="${TOMATO}"/><path d="M22-9C38-12 54-18 66-26L50 90H14Z" ${SHADE}/><circle cy="42" r="19" fill="${CREAM}"/><path d="M-9 42a9 9 0 0 0 18 0" ${line(deep, 5)}/>`,
  pizza: () =>
    `<path d="M-86-50C-40-84 40-84 86-50L6 90C4 94-4 94-6 90Z" fill="${GOLD}"/><path d="M-86-50C-40-84 40-84 86-50L78-34C34-62-34-62-78-34Z" fill="${CRUST}"/>` +
    `<path d="M36-46C52-42 66-38 78-34L6 90C30 40 40 0 36-46Z" ${SHADE}/>` +
    `${dot(-30, -24, 16, TOMATO)}${dot(24, -16, 17, TOMATO)}${dot(-6, 24, 15, TOMATO)}${dot(-34, -28, 4, '#C93A2B')}${dot(28, -20, 4, '#C93A2B')}${dot(-8, 28, 4, '#C93A2B')}` +
    `<path d="M-8-46c10-6 18 0 18 6-10 4-16 0-18-6ZM16 26c2-10 12-12 16-8-2 10-10 12-16 8Z" fill="${PINE}"/><path d="M-64-20c0 16-2 24-6 30-6 0-8-8-4-16Z" fill="${GOLD}"/>`,
  noodles: ({ deep }) =>
    `<path d="M14-96L-8-4M36-92L10-4" ${line(BROWN, 7)}/><path d="M-72 6C-66-34-30-50 0-50S66-34 72 6Z" fill="${GOLD}"/>` +
    `<path d="M-58 2c2-26 22-36 40-36M-34 2c0-18 12-24 26-24M58 2C56-24 38-36 18-36M34 2c0-16-10-24-22-24" ${line(CRUST, 5)}/>` +
    `${dot(-44, -14, 12, TOMATO)}${dot(-44, -14, 5, PINK)}<path d="M26-26c14-10 30-2 30 8-14 8-28 2-30-8Z" fill="${LEAF}"/>${bowl(WHITE)}<path d="M-82 26H82" ${line(deep, 6)}/><path d="M-60 40l14 12 14-12 14 12 14-12 14 12 14-12 14 12 14-12 14 12" ${line(deep, 4)}/>`,
  taco: () =>
    `<path d="M-90 48C-84-40-40-74 0-74S84-40 90 48Z" fill="#E8A93A"/>` +
    `<path d="M-80 24C-92 0-66-14-64-24-62-44-40-40-32-54-22-72-2-60 10-66 26-76 38-54 48-48 66-44 60-24 72-14 86-2 88 14 80 28Z" fill="${LEAF}"/>` +
    `${dot(-50, -16, 12, TOMATO)}${dot(-14, -44, 13, TOMATO)}${dot(34, -34, 12, TOMATO)}${dot(60, -2, 11, TOMATO)}${dot(10, -50, 8, CREAM)}${dot(-34, -36, 8, CREAM)}${dot(50, -22, 7, CREAM)}` +
    `<path d="M-94 62C-88-14-46-42-4-42S80-14 86 62C86 68 82 70 78 70H-86C-90 70-94 68-94 62Z" fill="${GOLD}"/><path d="M30-36C62-24 82 6 86 62 86 68 82 70 78 70H40C52 32 50-6 30-36Z" ${SHADE}/>` +
    `${dot(-52, 30, 5, CRUST)}${dot(-20, 6, 5, CRUST)}${dot(-10, 44, 5, CRUST)}${dot(24, 20, 5, CRUST)}${dot(48, 48, 5, CRUST)}`,
  curry: ({ deep }) =>
    `${steam}<path d="M-84 22h-14M84 22h14" ${line(INK, 12)}/><ellipse cy="2" rx="82" ry="24" fill="${INK}"/><ellipse cy="0" rx="72" ry="18" fill="${ORANGE}"/>` +
    `<path d="M-40-4c8-8 22-6 22 2-6 8-20 6-22-2ZM12 4c6-8 22-8 24 0-6 8-22 8-24 0Z" fill="${GOLD}"/><path d="M-14 8c2-8 14-8 16-2-4 6-12 6-16 2ZM36-8c4-6 12-6 14 0-4 4-10 4-14 0Z" fill="${PINE}"/>` +
    `<path d="M-82 2C-78 16-40 26 0 26S78 16 82 2C82 54 62 84 40 84H-40C-62 84-82 54-82 2Z" fill="${deep}"/><path d="M34 23C60 20 80 12 82 2 82 54 62 84 40 84H12C32 70 38 48 34 23Z" ${SHADE}/><path d="M-60 38c2 16 8 26 16 32" ${line(WHITE, 6)} opacity=".4"/>`,
  salad: () =>
    `<path d="M-80 6C-96-26-62-50-48-40-50-76-8-80-2-56 10-84 52-72 46-42 74-54 96-16 78 6Z" fill="${LEAF}"/>` +
    `<path d="M-66 6C-64-20-40-28-30-12-24-44 12-44 14-14 26-34 58-28 56 6Z" fill="${PINE}"/><path d="M-50-26L-36 2M-4-46L-4 0M44-30L32 2" ${line('#8FDB8B', 5)}/>` +
    `${dot(-46, -4, 17, TOMATO)}${dot(-51, -10, 4, PINK)}${dot(30, -8, 18, CREAM)}${dot(30, -8, 9, GOLD)}${dot(0, -20, 10, PINK)}${dot(0, -20, 5, WHITE)}${bowl(WHITE)}`,
  soup: ({ deep }) =>
    `<circle r="90" fill="${deep}"/><circle r="90" fill="none" stroke="${WHITE}" stroke-width="9"/><circle r="74" fill="${GOLD}"/><circle r="74" fill="${ORANGE}" opacity=".45"/>` +
    `<path d="M-62 22c20-16 34 14 54 0s36 14 62-4M-56 38c20-14 32 12 50 0s32 10 52-4M-42 54c14-10 26 8 40 0s22 6 34-2" ${line(CREAM, 7)}/>` +
    `<ellipse cx="-30" cy="-24" rx="25" ry="20" fill="${WHITE}" transform="rotate(-20-30-24)"/>${dot(-28, -24, 11, ORANGE)}` +
    `<circle cx="28" cy="-34" r="20" fill="${WHITE}"/><path d="M28-34c0-6 9-4 8 3-2 9-16 8-17-3-1-10 10-15 18-11" ${line(PINK, 5)}/>` +
    `<path d="M42 0l28-22 6 24-22 16Z" fill="${PINE}"/>${dot(0, -4, 6, LEAF)}${dot(-10, 8, 5, LEAF)}${dot(14, 4, 5, LEAF)}`,
  pancakes: () =>
    `<ellipse cy="74" rx="96" ry="17" fill="${WHITE}"/>` +
    [56, 36, 16, -4]
      .map(
        (y) =>
          `<rect x="-70" y="${y - 10}" width="140" height="22" rx="11" fill="${CRUST}"/><rect x="-66" y="${y - 10}" width="132" height="9" rx="4.500" fill="${SAND}"/>`,
      )
      .join('') +
    `<path d="M-68-14C-68-28 68-28 68-14 68-6 56-4 54 4 54 20 42 20 42 6 40-4 22-2 20 10 20 40 6 40 6 10 4-2-20-4-22 6-24 22-36 20-36 4-38-6-68-6-68-14Z" fill="${BROWN}"/>` +
    `<rect x="-20" y="-36" width="40" height="18" rx="5" fill="${GOLD}" transform="rotate(-8)"/>${dot(38, -28, 12, TOMATO)}${dot(-42, -26, 9, '#4C5BB0')}${dot(-28, -30, 8, '#5C6CC8')}`,
  juice: ({ soft }) =>
    `<path d="M12-66L34-100" ${line(WHITE, 9)}/><path d="M-50-66H50L38 88C38 92 34 94 30 94H-30C-34 94-38 92-38 88Z" fill="${WHITE}" opacity=".55"/>` +
    `<path d="M-46-34C-20-44 20-24 46-34L37 84H-37Z" fill="${ORANGE}"/><path d="M16-31C28-30 38-31 46-34L37 84H10Z" ${SHADE}/>${dot(-14, 0, 6, GOLD)}${dot(6, 26, 8, GOLD)}${dot(-18, 50, 5, GOLD)}` +
    `<circle cx="-46" cy="-62" r="30" fill="${GOLD}"/><circle cx="-46" cy="-62" r="23" fill="${soft}"/><path d="M-46-84v44M-65-73l38 22M-65-51l38-22" ${line(GOLD, 5)}/>`,
  tea: ({ deep }) =>
    `<ellipse cy="76" rx="90" ry="14" fill="${CREAM}"/><path d="M54-6h14a22 22 0 0 1 0 44H48" ${line(WHITE, 12)}/>` +
    `<path d="M-60-30H60C60 28 44 74 0 74S-60 28-60-30Z" fill="${WHITE}"/><path d="M20-30H60C60 28 44 74 0 74 26 50 32 6 20-30Z" ${SHADE}/><ellipse cy="-30" rx="60" ry="13" fill="${CREAM}"/><ellipse cy="-29" rx="50" ry="8.500" fill="#C97A2B"/>` +
    `<path d="M-20-26C-22-4-24 2-28 10" ${line(CREAM, 3)}/><path d="M-42 10h28v34h-28Z" fill="${deep}"/><path d="M-36 32c0-12 8-16 16-14 0 10-6 16-16 14Z" fill="${LEAF}"/>${steam}`,
  kettle: ({ deep }) =>
    `<path d="M-40-34C-40-92 40-92 40-34" ${line(INK, 11)}/><path d="M62 10C84 4 82-26 100-34" ${line(deep, 18)}/>` +
    `<path d="M-70 78C-86 20-58-34 0-34S86 20 70 78C68 84 62 86 56 86H-56C-62 86-68 84-70 78Z" fill="${deep}"/><path d="M18-32C70-22 84 28 70 78 68 84 62 86 56 86H26C50 50 44 0 18-32Z" ${SHADE}/>` +
    `<rect x="-34" y="-42" width="68" height="13" rx="6" fill="${INK}"/>${dot(0, -48, 9, GOLD)}<path d="M-52 44c-4-24 2-44 18-56" ${line(WHITE, 8)} opacity=".45"/>`,
  icecream: ({ soft }) =>
    `<path d="M-42 4H42L4 94C2 98-2 98-4 94Z" fill="${CRUST}"/><path d="M-28 8L16 50M-2 8l24 24M28 8L-16 50M2 8l-24 24" ${line(BROWN, 3)} opacity=".5"/>` +
    `${dot(-26, -18, 32, PINK)}${dot(26, -18, 32, soft)}${dot(0, -50, 34, CREAM)}<path d="M-50 0c8 14 18 2 26 8s16 8 24 0 18 6 26 0 16 4 24-8Z" fill="${PINK}"/>${dot(6, -88, 10, TOMATO)}<path d="M-14-66a20 20 0 0 1 12-8" ${line(WHITE, 6)}/>`,
  picnic: ({ deep }) =>
    `<path d="M-64-6C-64-84 64-84 64-6" ${line(BROWN, 11)}/><path d="M-60-22c10-24 40-20 44 0ZM-14-22c0-30 44-34 52 0Z" fill="${LEAF}"/><rect x="18" y="-66" width="24" height="56" rx="8" fill="${deep}"/><rect x="24" y="-82" width="12" height="20" rx="4" fill="${deep}"/>` +
    `<path d="M-84-14H84L72 78C72 84 68 86 62 86H-62C-68 86-72 84-72 78Z" fill="${CRUST}"/><path d="M-80 14H80M-76 42H76M-40-12l6 96M0-12v96M40-12l-6 96" ${line(BROWN, 4)} opacity=".55"/><path d="M-84-14H34L6 26-24-14-54 26Z" fill="${TOMATO}"/><path d="M-84-14h30l-14 20Z" fill="${WHITE}"/><path d="M88-22v12H-88v-12Z" fill="${BROWN}"/>`,
  shop: ({ deep, soft }) =>
    `<rect x="-84" y="-34" width="168" height="122" rx="6" fill="${CREAM}"/><rect x="-68" y="-4" width="78" height="58" rx="5" fill="${SKY}"/><path d="M-68 40L-22-4H-2L-60 54h-3a5 5 0 0 1-5-5Z" ${GLOSS}/>` +
    `<path d="M26 88V6a6 6 0 0 1 6-6h34a6 6 0 0 1 6 6V88Z" fill="${deep}"/>${dot(36, 46, 4, GOLD)}<rect x="-68" y="62" width="78" height="8" rx="4" fill="${BROWN}"/>` +
    [-88, -53, -18, 17, 52]
      .map(
        (x, index) => `<path d="M${x + 5}-74h26l4 44a17.500 17.500 0 0 1-35 0Z" fill="${index % 2 ? WHITE : deep}"/>`,
      )
      .join('') +
    `<rect x="-86" y="-84" width="172" height="14" rx="6" fill="${soft}"/>`,
} satisfies Record<string, Motif>;
