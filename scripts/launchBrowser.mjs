import { spawnSync } from 'node:child_process';
import { chromium } from '@playwright/test';

/** Starts this machine's own Chromium, or else the one that the test runner has downloaded. */
export const launchBrowser = () => {
  const executablePath = spawnSync('sh', ['scripts/find-browser.sh'], { encoding: 'utf8' }).stdout.trim();
  return chromium.launch({ executablePath: executablePath || undefined });
};
