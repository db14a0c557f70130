import { uriSafeBase64Encode } from './uriSafeBase64Encode';

it.each([
  ['00112233-4455-6677-8899-aabbccddeeff', 'MyIRAFVEd2aImaq7zN3u_w=='],
  ['FFFFFFFF-FFFF-FFFF-FFFF-FFFFFFFFFFFF', `${'_'.repeat(21)}w==`],
  ['', ''],
  [undefined, ''],
])('%s becomes "%s"', (guid, id) => expect(uriSafeBase64Encode(guid)).toBe(id));
