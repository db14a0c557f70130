/** Before the imports of a test, since the canvas's package looks for its engine while it loads. */
module.exports = () =>
  require('@shopify/react-native-skia/lib/commonjs/web/LoadSkiaWeb').LoadSkiaWeb({
    locateFile: (file) => require.resolve(`canvaskit-wasm/bin/full/${file}`),
  });
