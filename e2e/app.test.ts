import { launchBrowser } from './browser';
it('runs', async () => { const b = await launchBrowser(); console.log(b.version()); await b.close(); });
