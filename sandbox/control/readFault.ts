import type { Fault } from '../server/faults';
import type { RawCall } from '../server/readRequest';

export function readFault({ query, bytes }: RawCall): Fault {
  const match = query.get('match');
  const answer = query.get('answer');
  const times = query.get('times') ?? '1';
  const fault: Fault = {
    match: match ?? '',
    answer: answer === null || answer === 'never' || answer === 'cut' ? answer : Number(answer),
    delayMs: Number(query.get('delay') ?? 0),
    times: times === 'all' ? Infinity : Number(times),
    body: bytes.toString(),
  };

  if (!match) throw new RangeError('"match" is missing; "*" stands for every service.');
  if (typeof fault.answer === 'number' && !(fault.answer >= 200 && fault.answer <= 599)) {
    throw new RangeError('"answer" must be a status from 200 to 599, "never" or "cut".');
  }
  if (!(fault.times >= 1)) throw new RangeError('"times" must be a number from 1 on, or "all".');
  if (!(fault.delayMs >= 0)) throw new RangeError('"delay" must be a number of milliseconds.');
  if (fault.answer === null && !fault.delayMs) throw new RangeError('Give an "answer", a "delay" or both.');
  return fault;
}
