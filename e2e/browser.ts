import fs from 'node:fs';
import path from 'node:path';

import packaged from '@sparticuz/chromium';
import { type Browser, chromium } from 'playwright-core';

/** A browser of this machine, named by CHROMIUM or found on the path; else the one that comes with the packages. */
export function findBrowser() {
  const folders = (process.env.PATH ?? '').split(path.delimiter);
  const names = ['chromium', 'chromium-browser', 'google-chrome'];
  const files = names.flatMap((name) => folders.map((folder: string) => path.join(folder, name)));
  return process.env.CHROMIUM ?? files.find((file) => fs.existsSync(file)) ?? packaged.executablePath();
}

export async function launchBrowser(): Promise<Browser> {
  return chromium.launch({
    executablePath: await findBrowser(),
    args: ['--disable-quic', '--disable-background-networking', '--disable-gpu-compositing', '--use-angle=swiftshader'],
  });
}
