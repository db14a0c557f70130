import { PassThrough } from 'node:stream';

const written = (event: string, data: unknown) => `event: ${event}\ndata: ${JSON.stringify(data)}\n\n`;

/** Server-sent events to every open app. */
export function createStream() {
  const listeners = new Set<PassThrough>();

  return {
    /** A new listener first gets the given events. */
    open(event: string, data: unknown, fill: (text: string) => string) {
      const listener = new PassThrough();
      listener.write(fill(written(event, data)));
      listeners.add(listener);
      listener.once('close', () => listeners.delete(listener));
      return listener;
    },
    /** Gives the number of apps that it reached. */
    send(event: string, data: unknown, fill: (text: string) => string) {
      listeners.forEach((listener) => listener.write(fill(written(event, data))));
      return listeners.size;
    },
  };
}
