/**
 * Reads the build's settings from the env files beside it: the process environment wins over
 * `.env.local`, that wins over `.env`, and a missing file counts as empty.
 */
const { existsSync, readFileSync } = require('node:fs');
const { join } = require('node:path');
const { parseEnv } = require('node:util');

const read = (name) => {
  const path = join(__dirname, name);
  return existsSync(path) ? parseEnv(readFileSync(path, 'utf8')) : {};
};

const defaults = read('.env');
const local = { ...read('.env.local'), ...process.env };

/** The build's settings by name; `.env` names them all. */
module.exports = Object.fromEntries(
  Object.entries(defaults).map(([name, value]) => [name, local[name] ?? value]),
);
