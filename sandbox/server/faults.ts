export interface Fault {
  /** Part of a log entry's `what`, or "*". */
  match: string;
  /** A status, "never" (no answer), "cut" (connection closed), or null to leave the answer as it is. */
  answer: number | 'never' | 'cut' | null;
  delayMs: number;
  times: number;
  body: string;
}

export type Faults = ReturnType<typeof createFaults>;

export function createFaults() {
  let faults: Fault[] = [];

  return {
    add(fault: Fault) {
      faults.unshift(fault);
    },
    /** The newest fault that fits, which is used up by one. */
    take(what: string) {
      const fault = faults.find(({ match }) => match === '*' || what.includes(match));
      if (fault && --fault.times <= 0) faults = faults.filter((other) => other !== fault);
      return fault;
    },
    list: () => faults,
    clear() {
      faults = [];
    },
  };
}
