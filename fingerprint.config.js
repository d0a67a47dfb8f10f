/** An update over the air reaches every build with the same native code, whatever its number. */
module.exports = { sourceSkips: ['ExpoConfigVersions', 'PackageJsonScriptsAll'] };
