/** Pictures that need no service: a coloured scene each, and a logo to go with it. */
const SCENES = [
  ['#1343DE', '#ADF7F5', '#FFD602'],
  ['#5F005A', '#FFA7EF', '#C2FF78'],
  ['#004B32', '#8CFFAA', '#FFB5C5'],
  ['#D38B17', '#FCED7B', '#FF466E'],
  ['#393F47', '#CDD3DB', '#00E1C8'],
] as const;

const asAddress = (drawing: string) => `data:image/svg+xml,${encodeURIComponent(drawing)}`;

const scene = (index: number) => SCENES[index % SCENES.length] ?? SCENES[0];

export function picture(index: number) {
  const [deep, pale, bright] = scene(index);
  return asAddress(
    `<svg xmlns="http://www.w3.org/2000/svg" width="640" height="480" viewBox="0 0 64 48">
      <defs><linearGradient id="sky" x2="1" y2="1"><stop stop-color="${pale}"/><stop offset="1" stop-color="${deep}"/></linearGradient></defs>
      <path fill="url(#sky)" d="M0 0h64v48H0z"/>
      <circle cx="${18 + ((index * 13) % 28)}" cy="17" r="8" fill="${bright}"/>
      <path fill="${deep}" d="M0 38q16-16 32-6t32-8v24H0z"/>
    </svg>`,
  );
}

export function logo(index: number) {
  const [deep, , bright] = scene(index);
  return asAddress(
    `<svg xmlns="http://www.w3.org/2000/svg" width="256" height="256" viewBox="0 0 32 32">
      <path fill="#fff" d="M0 0h32v32H0z"/><circle cx="16" cy="16" r="10" fill="${deep}"/>
      <path fill="${bright}" d="M16 9l7 12H9z"/>
    </svg>`,
  );
}
