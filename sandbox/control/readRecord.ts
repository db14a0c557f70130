import type { RecordEntry } from '../server/log';

const TOKEN = /eyJ[\w-]+\.eyJ[\w-]+\.[\w-]+|refresh-[\da-f-]{36}/;

/** `name` tells events of one call apart, as in "segment track Content Impression". */
export function readRecord(given: { service?: string; call?: string; name?: string; args?: unknown }) {
  const { service = '', call = '', name, args = null } = given;
  if (!service || !call) throw new RangeError('A record needs "service" and "call".');

  const record: Omit<RecordEntry, 'n' | 'at' | 'kind'> = {
    what: [service, call, name].filter(Boolean).join(' '),
    service,
    call,
    args,
    mistake: null,
  };
  if (!TOKEN.test(JSON.stringify(given))) return record;

  const mistake = `A token of a member was handed to ${service}.`;
  console.error(mistake);
  return { ...record, args: '(not kept)', mistake };
}
