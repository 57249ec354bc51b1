// Fails when a phone's build lacks an address, and names it: on a phone nothing served the page that could stand in.
import settings from '../build-settings.js';

const hosts = { test: 'VORTA_TEST_HOST', stage: 'VORTA_STAGE_HOST' };
const host = hosts[settings.ENV] ?? 'VORTA_PRODUCTION_HOST';
const isNeeded = (name) => name === host || (name.endsWith('_URL') && name !== 'CRASH_REPORTING_URL');
const missing = Object.keys(settings).filter((name) => isNeeded(name) && !settings[name]);
if (missing.length) {
  console.error(`A phone's build needs these addresses, which .env.local may name: ${missing.join(', ')}`);
  process.exit(1);
}
