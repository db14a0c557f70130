const path = require('node:path');

/**
 * Folders of `src`, from the top of the house to its ground. Each may use those below it, never one above.
 * Folders on one line don't use each other, unless named here from left to right: `logging` may use `storage`.
 */
const FLOORS = [
  'testing',
  'routes',
  'shell',
  'features',
  'sections',
  'cards',
  'navigation',
  'updates',
  'design-system',
  'data',
  'member',
  'reporting',
  'links',
  'network',
  'identity',
  'locales',
  'logging',
  'storage',
  'platform',
  'config',
];

/** Areas of the app, in the same order, so that they never use each other in circles. */
const AREAS = [
  'debug',
  'account',
  'lifecycle',
  'prompts',
  'verification',
  'onboarding',
  'home',
  'self-hosted',
  'lists',
  'leaderboards',
  'category',
  'campaign',
  'wallet',
  'games',
  'giveaways',
  'search',
  'saved',
  'chat',
  'id-card',
  'partner',
  'store-review',
];

const src = path.join(__dirname, '..', 'src');

/** Folders whose parts are rooms of their own, with their `index.ts` as the door. */
const WITH_ROOMS = ['features', 'platform'];

/** Theme, text and buttons know nothing of offers or members. */
const UNKNOWN_TO_DESIGN = ['data', 'member', 'reporting'];

const isTest = (file) => /\.test\.tsx?$/.test(file);

/** Where an import leads, as a path inside `src`; undefined for packages. */
function target(file, source) {
  if (source.startsWith('@/')) return source.slice(2);
  if (source.startsWith('.')) return path.relative(src, path.resolve(path.dirname(file), source));
  return undefined;
}

/** Says what is wrong with an import, or nothing. */
function complaint(file, source) {
  const from = path.relative(src, file).split(path.sep);
  const to = target(file, source)?.split(/[\\/]/);
  if (!to || from[0] === '..' || to[0] === '..') return undefined;

  const [fromFloor, fromRoom] = from;
  const [toFloor, toRoom, ...inside] = to;
  const isSameRoom = fromFloor === toFloor && (!WITH_ROOMS.includes(toFloor) || fromRoom === toRoom);
  if (isSameRoom) return source.startsWith('@/') ? 'Inside a folder, import by a relative path.' : undefined;
  if (!FLOORS.includes(toFloor)) return `"${toFloor}" has no place in the house yet: see scripts/houseRules.js.`;
  if (source.startsWith('.')) return `Import another folder as "@/${to.join('/')}".`;
  if (toFloor === 'testing') return isTest(file) ? undefined : 'Only tests use the test kit.';
  if (FLOORS.indexOf(toFloor) < FLOORS.indexOf(fromFloor)) {
    return `"${fromFloor}" lies below "${toFloor}" and can't use it. Let the upper one register a function at start-up.`;
  }
  if (fromFloor === 'design-system' && UNKNOWN_TO_DESIGN.includes(toFloor) && !isTest(file)) {
    return `The design system knows nothing of offers or members: hand it what it draws from "${toFloor}".`;
  }
  if (toFloor === 'features' && fromFloor === 'features') {
    if (!AREAS.includes(toRoom)) return `"${toRoom}" has no place among the areas yet: see scripts/houseRules.js.`;
    if (AREAS.indexOf(toRoom) < AREAS.indexOf(fromRoom))
      return `"${fromRoom}" lies below "${toRoom}" and can't use it.`;
  }
  if (WITH_ROOMS.includes(toFloor) && inside.length > 0) return `Use what "@/${toFloor}/${toRoom}" hands out.`;
  return undefined;
}

const importsGoDown = {
  meta: { type: 'problem', docs: { description: 'A folder uses only the folders below it.' }, schema: [] },
  create(context) {
    const check = (node) => {
      const message = node.source && complaint(context.filename, String(node.source.value));
      if (message) context.report({ node: node.source, message });
    };
    return {
      ImportDeclaration: check,
      ExportNamedDeclaration: check,
      ExportAllDeclaration: check,
      ImportExpression: check,
    };
  },
};

module.exports = { complaint, plugin: { rules: { 'imports-go-down': importsGoDown } } };
