import { buildWeb } from '../scripts/build';
import { findBrowser } from './browser';

/** Once for all workers: side by side they would start half a browser. */
export default async function prepare() {
  if (!process.env.APP_FOLDER) buildWeb(); // else the tests would pass or fail an older page
  process.env.CHROMIUM = await findBrowser(); // the first use unpacks the packaged one
}
