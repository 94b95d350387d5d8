const { getDefaultConfig } = require("expo/metro-config");

const settings = Object.entries(process.env).filter(([name]) => name.startsWith("EXPO_PUBLIC_"));

/** The bundler keeps what it made of each file, and with it the settings of that time: others begin anew. */
module.exports = { ...getDefaultConfig(__dirname), cacheVersion: JSON.stringify(settings.sort()) };
