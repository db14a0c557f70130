import fs from 'node:fs';
import path from 'node:path';

import packaged from '@sparticuz/chromium';
import { type Browser, chromium } from 'playwright-core';

/** A browser of this machine, named by CHROMIUM or found on the path; else the one that comes with the packages. */
async function executable() {
  const folders = (process.env.PATH ?? '').split(path.delimiter);
  const installed = ['chromium', 'chromium-browser', 'google-chrome'].flatMap((name) =>
    folders.map((folder: string) => path.join(folder, name)),
  );
  const own = process.env.CHROMIUM ?? installed.find((file) => fs.existsSync(file));
  if (own) return { executablePath: own, args: [] };
  return { executablePath: await packaged.executablePath(), args: packaged.args };
}

export async function launchBrowser(): Promise<Browser> {
  const { executablePath, args } = await executable();
  return chromium.launch({ executablePath, args: [...args, '--disable-quic', '--disable-background-networking'] });
}
