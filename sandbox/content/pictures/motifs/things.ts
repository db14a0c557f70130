import {
  BROWN,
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
  SHADE,
  SKY,
  STEEL,
  TOMATO,
  WHITE,
  type Motif,
} from './paints';

export const things = {
  books: ({ deep, soft }) =>
    `<rect x="-80" y="58" width="150" height="28" rx="6" fill="${deep}"/><path d="M-74 64H70v16H-74a8 8 0 0 1 0-16Z" fill="${CREAM}"/><rect x="-66" y="30" width="150" height="28" rx="6" fill="${TOMATO}"/><path d="M-60 36H84v16H-60a8 8 0 0 1 0-16Z" fill="${CREAM}"/>` +
    `<g transform="translate(-4-30) rotate(-7)"><path d="M0-50C-20-62-52-62-76-52V50C-52 40-20 42 0 54 20 42 52 40 76 50V-52C52-62 20-62 0-50Z" fill="${WHITE}"/><path d="M0-50C20-62 52-62 76-52V50C52 40 20 42 0 54Z" ${SHADE}/>` +
    `<path d="M-60-32c14-4 30-4 44 2M-60-10c14-4 30-4 44 2M-60 12c14-4 30-4 44 2M16-30c14-6 30-6 44-2M16-8c14-6 30-6 44-2" ${line(soft, 6)}/></g>`,
  headphones: ({ deep }) =>
    `<path d="M-70 30C-78-100 78-100 70 30" ${line(INK, 15)}/><rect x="-92" y="6" width="42" height="74" rx="19" fill="${deep}"/><rect x="50" y="6" width="42" height="74" rx="19" fill="${deep}"/><rect x="-62" y="10" width="20" height="66" rx="10" fill="${GOLD}"/><rect x="42" y="10" width="20" height="66" rx="10" fill="${GOLD}"/>` +
    `<path d="M-20 20V60M0 4V76M20 24V56" ${line(WHITE, 9)}/>`,
  pen: ({ deep }) =>
    `<path d="M-84 84C-50 60-40 92-10 78S44 84 80 70" ${line(WHITE, 7)}/><g transform="translate(6-10) rotate(38)"><rect x="-19" y="-100" width="38" height="96" rx="14" fill="${deep}"/><path d="M4-100h1a14 14 0 0 1 14 14V-4H4Z" ${SHADE}/><rect x="-21" y="-22" width="42" height="16" rx="5" fill="${GOLD}"/>` +
    `<path d="M-18-6H18L6 58C4 66-4 66-6 58Z" fill="${STEEL}"/><path d="M0 14V62" ${line(INK, 3)}/>${dot(0, 12, 5, INK)}<rect x="10" y="-92" width="7" height="50" rx="3" fill="${GOLD}"/></g>`,
  mortarboard: ({ deep }) =>
    `<path d="M-54 0V44C-30 66 30 66 54 44V0Z" fill="${deep}"/><path d="M10 20L54 0V44C42 56 26 60 10 60Z" ${SHADE}/><path d="M0-56L98-12 0 32-98-12Z" fill="${INK}"/><path d="M0-56L98-12 0 32Z" ${GLOSS} opacity=".3"/>` +
    `<path d="M0-12L76 4V50" ${line(GOLD, 6)}/>${dot(76, 52, 9, GOLD)}<path d="M68 56h16l4 30H64Z" fill="${GOLD}"/>`,
  bike: ({ soft }) =>
    `<g fill="none" stroke="${INK}" stroke-width="9"><circle cx="-58" cy="34" r="38"/><circle cx="58" cy="34" r="38"/></g><g ${line(soft, 3)}><path d="M-58-2V70M-94 34h72M-84 9l52 50M-32 9l-52 50M58-2V70M22 34h72M32 9l52 50M84 9L32 59"/></g>` +
    `<path d="M-58 34L-28-28H36L-4 34ZM-36-46L-4 34M58 34L32-52" ${line(TOMATO, 10)}/><path d="M-52-50h30" ${line(INK, 12)}/><path d="M32-54H54c14 0 14 18 2 18" ${line(INK, 8)}/>${dot(-4, 34, 11, GOLD)}${dot(-58, 34, 7, GOLD)}${dot(58, 34, 7, GOLD)}`,
  repair: ({ deep }) =>
    `<g transform="rotate(45)"><rect x="-13" y="-40" width="26" height="136" rx="13" fill="${STEEL}"/><path d="M-16-36C-44-50-42-92-14-98V-66H14V-98C42-92 44-50 16-36Z" fill="${STEEL}"/><path d="M2-40h11V84a13 13 0 0 1-11 12Z" ${SHADE}/></g>` +
    `<g transform="rotate(-45)"><rect x="-6" y="-98" width="12" height="96" rx="5" fill="${INK}"/><rect x="-17" y="-6" width="34" height="98" rx="15" fill="${deep}"/><path d="M-6 14V72M6 14V72" ${line(GOLD, 5)}/></g>`,
  plane: ({ soft }) =>
    `<path d="M-96 62C-70 84-40 70-30 44S-50 14-48 30 -20 62 4 44" ${line(WHITE, 5)} stroke-dasharray="2 14"/><path d="M96-72L-70-14-22 12Z" fill="${WHITE}"/><path d="M96-72L-22 12-12 58Z" fill="${soft}"/><path d="M96-72L-12 58 14 30Z" ${SHADE}/><path d="M96-72L10 24 56 52Z" fill="${WHITE}"/>`,
  train: ({ deep }) =>
    `<path d="M-44 74L-76 98M44 74L76 98" ${line(INK, 9)}/><path d="M-62-58C-60-84-40-92 0-92S60-84 62-58L68 52C68 72 56 80 40 80H-40C-56 80-68 72-68 52Z" fill="${deep}"/><path d="M24-91C48-88 60-80 62-58L68 52C68 72 56 80 40 80H22Z" ${SHADE}/>` +
    `<path d="M-46-50C-46-56-42-60-36-60H36C42-60 46-56 46-50L50-4C50 2 46 6 40 6H-40C-46 6-50 2-50-4Z" fill="${SKY}"/><path d="M-48-18L-14-60H14L-36 6H-40C-46 6-50 2-50-4Z" ${GLOSS}/>${dot(-40, 42, 12, GOLD)}${dot(40, 42, 12, GOLD)}<rect x="-18" y="-82" width="36" height="12" rx="6" fill="${GOLD}"/><path d="M-14 44h28" ${line(WHITE, 8)}/>`,
  suitcase: ({ deep }) =>
    `<path d="M-30-54V-78a10 10 0 0 1 10-10H20a10 10 0 0 1 10 10V-54" ${line(INK, 10)}/>${dot(-48, 88, 9, INK)}${dot(48, 88, 9, INK)}<rect x="-78" y="-56" width="156" height="140" rx="20" fill="${deep}"/><path d="M34-56H58a20 20 0 0 1 20 20V64a20 20 0 0 1-20 20H34Z" ${SHADE}/>` +
    `<rect x="-46" y="-56" width="13" height="140" fill="${GOLD}"/><rect x="33" y="-56" width="13" height="140" fill="${GOLD}"/><circle cx="0" cy="4" r="20" fill="${WHITE}"/><path d="M-10 6L-2 13 11-5" ${line(TOMATO, 6)}/>`,
  mountain: ({ soft }) =>
    `<path d="M-96-44C-60-84-30-30 0-64S60-92 96-70M-88-20C-56-52-30-8 2-40S60-64 92-44" ${line('#8CFFCB', 9)} opacity=".8"/>${dot(66, -82, 4, WHITE)}${dot(-74, -86, 4, WHITE)}${dot(6, -92, 3, WHITE)}` +
    `<path d="M-4 82L46-24C49-30 57-30 60-24L100 66V82Z" fill="${soft}"/><path d="M-100 82L-34-40C-30-47-22-47-18-40L48 82Z" fill="${WHITE}"/><path d="M-26-45C-22-45-20-43-18-40L48 82H-10C0 50-10 24-26-45Z" fill="${soft}" opacity=".75"/>` +
    `<path d="M-70 84l14-34 14 34ZM44 84l12-30 12 30ZM68 84l10-24 10 24Z" fill="${PINE}"/>`,
  tent: ({ deep }) =>
    `${dot(64, -66, 20, GOLD)}<path d="M-78 84V30" ${line(BROWN, 7)}/><path d="M-78-14L-102 50H-54Z" fill="${PINE}"/><path d="M0-62L92 84H-92Z" fill="${deep}"/><path d="M0-62L92 84H30Z" ${SHADE}/><path d="M0-22L34 84H-34Z" fill="${INK}"/><path d="M0-22L34 84H6Z" fill="${GOLD}"/><path d="M0-62l-8-16M0-62l8-16" ${line(BROWN, 6)}/>`,
  flask: ({ deep }) =>
    `<path d="M42 0h10a18 18 0 0 1 18 18V30a18 18 0 0 1-18 18H42" ${line(INK, 9)}/><rect x="-42" y="-44" width="84" height="136" rx="18" fill="${deep}"/><path d="M10-44H24a18 18 0 0 1 18 18V74a18 18 0 0 1-18 18H10Z" ${SHADE}/><path d="M-34-46V-78a14 14 0 0 1 14-14H20a14 14 0 0 1 14 14V-46Z" fill="${STEEL}"/>` +
    `<rect x="-42" y="-50" width="84" height="12" rx="6" fill="${INK}"/><path d="M-42 40L-10 6 10 28 22 16 42 38V56H-42Z" fill="${WHITE}" opacity=".85"/>${dot(18, -10, 9, GOLD)}`,
  ticket: ({ deep }) =>
    `<g transform="rotate(-14)"><path d="M-92-34a12 12 0 0 1 12-12H80a12 12 0 0 1 12 12V-16a16 16 0 0 0 0 32V34a12 12 0 0 1-12 12H-80a12 12 0 0 1-12-12V16a16 16 0 0 0 0-32Z" fill="${GOLD}" transform="translate(8 22) rotate(16)"/>` +
    `<path d="M-92-34a12 12 0 0 1 12-12H80a12 12 0 0 1 12 12V-16a16 16 0 0 0 0 32V34a12 12 0 0 1-12 12H-80a12 12 0 0 1-12-12V16a16 16 0 0 0 0-32Z" fill="${WHITE}"/><path d="M38-44V44" ${line(deep, 5)} stroke-dasharray="2 12"/><path d="M-30-30l9 19 21 3-15 15 4 21-19-10-19 10 4-21-15-15 21-3Z" fill="${TOMATO}"/><path d="M58-18V18M72-18V18" ${line(deep, 6)}/></g>`,
  parcel: ({ deep }) =>
    `<path d="M-84-30L0-66 84-30 0 8Z" fill="#E9B978"/><path d="M-84-30L0 8V94L-84 56Z" fill="#D59A55"/><path d="M84-30L0 8V94L84 56Z" fill="#BC7F3E"/><path d="M-46-46L38-10V22L24 28 22-4-60-40Z" fill="${CREAM}" opacity=".9"/>` +
    `<path d="M-66 34L-40 46" ${line(WHITE, 7)}/><path d="M34 46l16-34 16 20M50 12V60" ${line(WHITE, 7)}/><path d="M-20-88c-8-16-34-4-20 12l20 16 20-16c14-16-12-28-20-12Z" fill="${deep}"/>`,
  bag: ({ deep }) =>
    `<path d="M-34-30V-52C-34-98 34-98 34-52V-30" ${line(INK, 9)}/><path d="M-72-38H72L82 78C82 86 76 90 70 90H-70C-76 90-82 86-82 78Z" fill="${deep}"/><path d="M26-38H72L82 78C82 86 76 90 70 90H34Z" ${SHADE}/><path d="M-28 14c10 26 46 26 56 0" ${line(WHITE, 10)}/>${dot(-34, -18, 6, WHITE)}${dot(34, -18, 6, WHITE)}`,
  gift: ({ deep }) =>
    `<path d="M0-44C-60-40-58-98-26-90-8-86-2-62 0-44 2-62 8-86 26-90 58-98 60-40 0-44Z" ${line(GOLD, 11)}/><rect x="-74" y="-6" width="148" height="94" rx="10" fill="${deep}"/><path d="M36-6H74V78a10 10 0 0 1-10 10H36Z" ${SHADE}/><rect x="-86" y="-42" width="172" height="38" rx="10" fill="${TOMATO}"/><rect x="-15" y="-42" width="30" height="130" fill="${GOLD}"/><path d="M-74-4H74V4H-74Z" ${SHADE}/>`,
  tag: ({ deep }) =>
    `<g transform="rotate(18)"><path d="M-64-16L-10-76C-4-82 4-82 10-76L64-16C67-12 68-8 68-4V80a14 14 0 0 1-14 14H-54a14 14 0 0 1-14-14V-4C-68-8-67-12-64-16Z" fill="${WHITE}"/><circle cy="-46" r="11" fill="${deep}"/><path d="M0-48C10-74 44-66 46-92" ${line(GOLD, 6)}/><path d="M30-2L-30 64" ${line(TOMATO, 12)}/><circle cx="-24" cy="12" r="15" fill="none" stroke="${TOMATO}" stroke-width="11"/><circle cx="26" cy="52" r="15" fill="none" stroke="${TOMATO}" stroke-width="11"/></g>`,
  card: ({ deep }) =>
    `<g transform="rotate(-12)"><rect x="-84" y="-36" width="168" height="108" rx="16" fill="${GOLD}" transform="translate(10 14) rotate(10)"/><rect x="-90" y="-58" width="180" height="116" rx="16" fill="${INK}"/><path d="M20-58H74a16 16 0 0 1 16 16V42a16 16 0 0 1-16 16H-20Z" fill="${deep}"/><rect x="-70" y="-28" width="36" height="28" rx="6" fill="${GOLD}"/><path d="M-70 30H-30M-16 30H6" ${line(WHITE, 8)}/><path d="M46-32c8 8 8 20 0 28M60-42c14 14 14 34 0 48" ${line(WHITE, 6)}/></g>`,
  phone: ({ deep, soft }) =>
    `<rect x="-54" y="-96" width="108" height="190" rx="20" fill="${INK}"/><rect x="-44" y="-84" width="88" height="166" rx="11" fill="${soft}"/><path d="M-44 20C-20 0 16 36 44 12V71a11 11 0 0 1-11 11H-33a11 11 0 0 1-11-11Z" fill="${deep}"/><circle cy="-20" r="27" fill="${WHITE}"/><path d="M-13-20L-3-9 14-31" ${line(LEAF, 9)}/><path d="M-14-76H14" ${line(INK, 7)}/><path d="M-24 58H24" ${line(WHITE, 9)}/>`,
  game: ({ deep }) =>
    `<path d="M-50-40H50C92-40 106 66 78 72 56 76 46 36 30 36H-30C-46 36-56 76-78 72-106 66-92-40-50-40Z" fill="${WHITE}"/><path d="M20-40H50C92-40 106 66 78 72 70 74 62 68 56 60 74 20 56-24 20-40Z" ${SHADE}/><path d="M-48-20V16M-66-2h36" ${line(deep, 13)}/>${dot(48, -18, 10, TOMATO)}${dot(68, 0, 10, GOLD)}${dot(28, 0, 10, LEAF)}${dot(48, 18, 10, SKY)}<path d="M0-42C0-70 34-58 34-86" ${line(INK, 6)}/>`,
  clock: ({ deep }) =>
    `<path d="M-58 66l-16 22M58 66l16 22" ${line(INK, 12)}/>${dot(-56, -66, 25, GOLD)}${dot(56, -66, 25, GOLD)}<circle r="80" fill="${deep}"/><circle r="64" fill="${WHITE}"/><path d="M0-42V2L28 20" ${line(INK, 10)}/>${dot(0, 2, 8, TOMATO)}<path d="M0-56v6M0 50v6M-56 0h6M50 0h6" ${line(STEEL, 6)}/>`,
  lantern: ({ deep }) =>
    `<path d="M-26-70C-26-104 26-104 26-70" ${line(INK, 7)}/><circle cy="12" r="78" fill="${GOLD}" opacity=".22"/><path d="M-40-66H40L50-44H-50Z" fill="${INK}"/><rect x="-46" y="-44" width="92" height="108" rx="8" fill="${CREAM}"/><path d="M0 44C-34 34-16 2 0-28 16 2 34 34 0 44Z" fill="${ORANGE}"/><path d="M0 44C-16 38-8 20 0 6 8 20 16 38 0 44Z" fill="${GOLD}"/><path d="M-46-44V64M46-44V64M0-44v16" ${line(deep, 9)}/><path d="M-56 64H56L50 86H-50Z" fill="${INK}"/>`,
  candle: ({ deep }) =>
    `<circle cx="-2" cy="-62" r="44" fill="${GOLD}" opacity=".3"/><rect x="-28" y="-26" width="54" height="110" rx="12" fill="${CREAM}"/><path d="M4-26H14a12 12 0 0 1 12 12V84H4Z" ${SHADE}/><path d="M-28-12c6 20 14 0 20 12s14 2 18-8" ${line(WHITE, 8)}/><path d="M-1-26V-42" ${line(INK, 5)}/><path d="M-1-38C-24-46-12-72-1-92 10-72 22-46-1-38Z" fill="${ORANGE}"/><path d="M-1-40C-12-44-7-58-1-68 5-58 10-44-1-40Z" fill="${GOLD}"/>` +
    `<path d="M40 84V30H84V84Z" fill="${deep}"/><path d="M62 30V18" ${line(INK, 5)}/><path d="M62 20C48 14 54-2 62-14 70-2 76 14 62 20Z" fill="${ORANGE}"/><rect x="-90" y="80" width="180" height="13" rx="6" fill="${BROWN}"/>`,
  house: ({ deep }) =>
    `<rect x="34" y="-74" width="24" height="50" rx="3" fill="${BROWN}"/><path d="M-66-10L0-66 66-10V88H-66Z" fill="${CREAM}"/><path d="M20-49L66-10V88H20Z" ${SHADE}/><path d="M-84 0L0-72 84 0" ${line(TOMATO, 17)}/><path d="M-18 88V42a18 18 0 0 1 36 0V88Z" fill="${deep}"/>${dot(9, 62, 4, GOLD)}<rect x="-52" y="10" width="26" height="26" rx="4" fill="${SKY}"/><rect x="28" y="10" width="26" height="26" rx="4" fill="${SKY}"/>${dot(-82, 68, 21, LEAF)}${dot(82, 72, 17, PINE)}`,
  sofa: ({ deep, soft }) =>
    `<path d="M-60 76l-6 18M60 76l6 18" ${line(BROWN, 9)}/><rect x="-68" y="-46" width="136" height="92" rx="24" fill="${soft}"/><rect x="-66" y="18" width="132" height="40" rx="12" fill="${WHITE}"/><path d="M0 18V58" ${line(soft, 4)}/><path d="M-96 12a18 18 0 0 1 36 0V50H60V12a18 18 0 0 1 36 0V66a14 14 0 0 1-14 14H-82a14 14 0 0 1-14-14Z" fill="${deep}"/><rect x="-50" y="-20" width="44" height="44" rx="9" fill="${GOLD}" transform="rotate(-10-28 2)"/><rect x="12" y="-18" width="40" height="40" rx="9" fill="${PINK}" transform="rotate(12 32 2)"/>`,
  plant: ({ deep }) =>
    `<path d="M0 30C-8-10-50-20-70-54M0 30C0-20 6-50 2-88M0 30C10-6 44-14 68-40" ${line(PINE, 6)}/><path d="M-18-4C-66 0-86-30-84-64-48-66-18-44-18-4Z" fill="${LEAF}"/><path d="M2-12C-28-36-24-78 2-98 28-78 32-36 2-12Z" fill="${PINE}"/><path d="M20 6C24-32 52-52 86-50 86-18 60 10 20 6Z" fill="${LEAF}"/><path d="M-44 24H44L34 82C33 88 29 90 24 90H-24C-29 90-33 88-34 82Z" fill="${deep}"/><rect x="-52" y="14" width="104" height="20" rx="7" fill="${CRUST}"/>`,
} satisfies Record<string, Motif>;
