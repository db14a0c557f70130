import { findBrowser } from './browser';

/** The first use unpacks the packaged browser: workers that did it side by side would start half a file. */
export default async function unpackBrowser() {
  process.env.CHROMIUM = await findBrowser();
}
