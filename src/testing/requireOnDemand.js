/**
 * Jest's own module system can't load a package on demand, as the phone's files do: for tests, each `import()` becomes
 * a `require` at the same moment.
 */
module.exports = ({ template }) => ({
  visitor: {
    CallExpression(path) {
      const { callee, arguments: packages } = path.node;
      if (callee.type !== 'Import') return;
      path.replaceWith(template.expression('Promise.resolve().then(() => require(PACKAGE))')({ PACKAGE: packages[0] }));
    },
  },
});
