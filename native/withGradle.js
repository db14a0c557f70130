const {
  withAppBuildGradle,
  withGradleProperties,
  withPlugins,
  withProjectBuildGradle,
} = require('expo/config-plugins');
const fs = require('node:fs');
const path = require('node:path');

const { insertBefore } = require('./insertLines');

const lines = (name) => fs.readFileSync(path.join(__dirname, 'gradle', name), 'utf8');

/** All libraries are built for the Android version of the project. */
const withOneAndroid = (config) =>
  withProjectBuildGradle(config, (mod) => {
    // That plug-in settles what the libraries have said by then.
    const place = 'apply plugin: "expo-root-project"';
    mod.modResults.contents = insertBefore(mod.modResults.contents, place, lines('libraries.gradle'));
    return mod;
  });

const withOwnKey = (config) =>
  withAppBuildGradle(config, (mod) => {
    mod.modResults.contents += lines('signing.gradle');
    return mod;
  });

/** What the template allows isn't enough for the packages of a release. */
const withMemory = (config) =>
  withGradleProperties(config, (mod) => {
    const memory = mod.modResults.find(({ key }) => key === 'org.gradle.jvmargs');
    memory.value = '-Xmx4096m -XX:MaxMetaspaceSize=1024m';
    return mod;
  });

module.exports = (config) => withPlugins(config, [withOneAndroid, withOwnKey, withMemory]);
