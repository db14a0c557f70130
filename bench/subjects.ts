import fs from 'node:fs';
import path from 'node:path';

export const FOLDER = 'dist/bench';
const MADE = path.join(FOLDER, 'routes');

/** What is measured: the app itself, and parts of it that show where its cost comes from. */
export interface Subject {
  name: string;
  routes: string;
  /** Where its code is, unless here. */
  checkout?: string;
  /** Is there as soon as the top of its first screen can be seen. */
  top: string;
}

/** Packages that the phone's scripts are made of, as our code names them. */
function importedPackages(folder = 'src'): string[] {
  const files = fs.readdirSync(folder, { recursive: true, encoding: 'utf8' }).filter((file) => /\.tsx?$/.test(file));
  const isOnPhone = (file: string) =>
    !/\.(test|web|ios)\.|^testing\//.test(file) && !files.includes(file.replace(/(\.tsx?)$/, '.android$1'));
  const texts = files.filter(isOnPhone).map((file) => fs.readFileSync(path.join(folder, file), 'utf8'));
  const named = /^(?:import|export) (?!type )(?:[^;'"]* from )?'([^'.][^']*)';$|\bimport\('([^'.][^']*)'\)/gm;
  const imports = texts.flatMap((text) => [...text.matchAll(named)]);
  const names = imports.flatMap(([, imported, later]) => imported ?? later ?? []);
  return [...new Set(names)].filter((name) => !name.startsWith('@/')).sort();
}

const BARE = path.resolve('bench/bare/index');

/** The same packages without a line of ours. */
function makeLibraries() {
  const folder = path.join(MADE, 'libraries');
  fs.mkdirSync(folder, { recursive: true });
  fs.copyFileSync('bench/bare/_layout.tsx', path.join(folder, '_layout.tsx'));
  const imports = importedPackages().map((name, index) => `import * as package${index} from '${name}';`);
  const used = imports.map((_, index) => `package${index}`).join(', ');
  const index = [...imports, `export const packages = [${used}];`, `export { default } from '${BARE}';`];
  fs.writeFileSync(path.join(folder, 'index.tsx'), index.join('\n'));
  return folder;
}

/** All of the app but its first tab, which says one line. */
function makeShell() {
  const folder = path.join(MADE, 'shell');
  fs.cpSync('src/routes', folder, { recursive: true });
  fs.copyFileSync('bench/bare/index.tsx', path.join(folder, '(main)/(tabs)/index.tsx'));
  return folder;
}

/** Only the app itself takes the splash screen away. */
const BEHIND_SPLASH = ':root:not(:has(#splash))';
const BARE_ROW = '[data-testid="bare-row"]';

export function makeSubjects() {
  fs.rmSync(MADE, { recursive: true, force: true });
  return {
    quorvex: {
      name: 'Quorvex',
      routes: 'src/routes',
      top: `${BEHIND_SPLASH} [data-testid^="home-section-"][data-testid$="-0"] [role="button"]`,
    },
    shell: { name: 'its shell', routes: makeShell(), top: `${BEHIND_SPLASH} ${BARE_ROW}` },
    libraries: { name: 'its packages', routes: makeLibraries(), top: BARE_ROW },
    bare: { name: 'bare app', routes: 'bench/bare', top: BARE_ROW },
  } satisfies Record<string, Subject>;
}
