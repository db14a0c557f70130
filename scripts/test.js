// `npm test`: everything that has to hold before work lands. `npm test -- lint units` runs only the steps named.
const { spawn } = require('node:child_process');

const { install, root } = require('./install');

/** Each group waits for the one before it. Its rows run side by side, the steps of a row one after the other. */
const GROUPS = [
  [
    [
      ['types', 'npx tsc --noEmit -p .'],
      ['form', 'npx prettier --check .'],
      ['lint', 'npx eslint . --max-warnings 0'],
    ],
    [['units', 'npx jest --maxWorkers=50%']],
    [
      ['page', 'node scripts/build.js'],
      ['android-bundle', 'npx expo export --platform android --output-dir dist/android'],
      ['android-project', 'npx expo prebuild --platform android --no-install --clean'],
    ],
  ],
  // By themselves: a busy machine would look like a slow app.
  [[['browser', 'npx jest --config e2e/jest.config.js --maxWorkers=3']]],
];

function run([name, command]) {
  const start = Date.now();
  const child = spawn(command, { cwd: root, shell: true, env: { ...process.env, CI: '1' } });
  let output = '';
  child.stdout.on('data', (text) => (output += text));
  child.stderr.on('data', (text) => (output += text));
  return new Promise((resolve) => {
    child.on('exit', (code) => {
      const seconds = Math.round((Date.now() - start) / 1000);
      console.log(`${code === 0 ? '✓' : '✗'} ${name} (${seconds} s)`);
      if (code !== 0) console.log(`\n${output}\n`);
      resolve(code === 0);
    });
  });
}

async function runRow(steps) {
  for (const step of steps) {
    if (!(await run(step))) return false;
  }
  return true;
}

async function main() {
  install();
  const wanted = process.argv.slice(2);
  const isWanted = ([name]) => wanted.length === 0 || wanted.includes(name);
  let hasPassed = true;
  for (const group of GROUPS) {
    const results = await Promise.all(group.map((row) => runRow(row.filter(isWanted))));
    hasPassed = hasPassed && results.every(Boolean);
  }
  process.exit(hasPassed ? 0 : 1);
}

main();
