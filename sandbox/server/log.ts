import { parseBody, type RawCall } from './readRequest';

export interface RequestEntry {
  n: number;
  at: string;
  kind: 'request';
  what: string;
  headers: Record<string, string | undefined>;
  query: Record<string, string>;
  body: unknown;
  /** Null as long as there is no answer. */
  status: number | null;
  ms: number | null;
  /** Why the request was refused as one that the app can't have meant. */
  mistake: string | null;
}

/** What a stand-in of an outside SDK was asked to do. */
export interface RecordEntry {
  n: number;
  at: string;
  kind: 'record';
  what: string;
  service: string;
  call: string;
  args: unknown;
  mistake: string | null;
}

export type Log = ReturnType<typeof createLog>;

/** Requests and records in order of time. Numbers go on after the log was emptied. */
export function createLog() {
  let entries: (RequestEntry | RecordEntry)[] = [];
  let last = 0;
  const stamp = () => ({ n: ++last, at: new Date().toISOString() });

  return {
    addRequest(call: RawCall) {
      const { what, headers, query } = call;
      const entry: RequestEntry = {
        ...stamp(),
        kind: 'request',
        what,
        headers,
        query: Object.fromEntries(query),
        body: readableBody(call),
        status: null,
        ms: null,
        mistake: null,
      };
      entries.push(entry);
      return entry;
    },
    addRecord(record: Omit<RecordEntry, 'n' | 'at' | 'kind'>) {
      entries.push({ ...stamp(), kind: 'record', ...record });
    },
    list: () => entries,
    clear() {
      entries = [];
    },
  };
}

function readableBody(call: RawCall) {
  try {
    const body = parseBody(call);
    return Buffer.isBuffer(body) ? `(${body.length} bytes)` : body;
  } catch {
    return call.bytes.toString();
  }
}
