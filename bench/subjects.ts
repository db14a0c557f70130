import fs from 'node:fs';
import path from 'node:path';

export const FOLDER = 'dist/bench';
const MADE = path.join(FOLDER, 'routes');

/** What is measured: the app itself, and parts of it that show where its cost comes from. */
export interface Subject {
  name: string;
  routes: string;
  /** Is there as soon as the top of its first screen can be seen. */
  top: string;
}

/** Packages that the phone's scripts are made of, as our code names them. */
function importedPackages(folder = 'src'): string[] {
  const files = fs.readdirSync(folder, { recursive: true, encoding: 'utf8' }).filter((file) => /\.tsx?$/.test(file));
  const isOnPhone = (file: string) =>
    !/\.(test|web|ios)\.|^testing\//.test(file) && !files.includes(file.replace(/(\.tsx?)$/, '.android$1'));
  const texts = files.filter(isOnPhone).map((file) => fs.readFileSync(path.join(folder, file), 'utf8'));
  const imports = texts.flatMap((text) => [...text.matchAll(/^(?:import|export) (?!type )[^;]*?'([^'.][^']*)';$/gms)]);
  const names = imports.flatMap(([, name = '']) => (name.startsWith('@/') ? [] : [name]));
  return [...new Set(names)].sort();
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

export const QUORVEX = { name: 'Quorvex', routes: 'src/routes', top: '[data-testid="home-section-0"] [role="button"]' };

export function makeSubjects() {
  fs.rmSync(MADE, { recursive: true, force: true });
  return {
    quorvex: QUORVEX,
    shell: { name: 'its shell', routes: makeShell(), top: '[data-testid="bare-row"]' },
    libraries: { name: 'its packages', routes: makeLibraries(), top: '[data-testid="bare-row"]' },
    bare: { name: 'bare app', routes: 'bench/bare', top: '[data-testid="bare-row"]' },
  } satisfies Record<string, Subject>;
}
