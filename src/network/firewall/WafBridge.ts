import type { HiddenPageHandle } from '@/platform/hidden-page';

type Command = { type: 'getToken' } | { type: 'hasToken' } | { type: 'fetch'; url: string; options?: object };

type PageMessage =
  | { type: 'shell_ready' }
  | { type: 'ready' }
  | { type: 'error'; error: string }
  | { type: 'resolve'; requestId: string; payload: unknown }
  | { type: 'reject'; requestId: string; error: string };

interface Pending {
  resolve(payload: unknown): void;
  reject(error: Error): void;
  timer: ReturnType<typeof setTimeout>;
}

interface Listeners {
  /** The page has loaded and can take the challenge script. */
  onShellReady(): void;
  /** The challenge script answers. */
  onReady(): void;
  onError(error: Error): void;
}

function parse(text: string): PageMessage | undefined {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}

const DEFAULT_TIMEOUT_MS = 10_000;

/** Talks to the hidden page: puts questions to it and finds the answers among its messages. */
export class WafBridge {
  private pending = new Map<string, Pending>();
  private counter = 0;
  private page: HiddenPageHandle | null = null;

  constructor(private listeners: Listeners) {}

  setPage = (page: HiddenPageHandle | null) => {
    this.page = page;
  };

  handleMessage(text: string) {
    const message = parse(text);
    switch (message?.type) {
      case 'shell_ready':
        return this.listeners.onShellReady();
      case 'ready':
        return this.listeners.onReady();
      case 'error':
        return this.listeners.onError(new Error(message.error));
      case 'resolve':
        return this.take(message.requestId)?.resolve(message.payload);
      case 'reject':
        return this.take(message.requestId)?.reject(new Error(message.error));
    }
  }

  loadScript(address: string) {
    this.page?.run(`window.loadChallenge(${JSON.stringify(address)})`);
  }

  async send(command: Command, timeoutMs = DEFAULT_TIMEOUT_MS) {
    const { page } = this;
    if (!page) throw new Error('WafBridge: injector not set. Is WafProvider mounted?');
    const requestId = `r${++this.counter}`;
    return new Promise<unknown>((resolve, reject) => {
      const timer = setTimeout(() => {
        this.take(requestId)?.reject(new Error(`WafBridge: timeout after ${timeoutMs}ms for ${command.type}`));
      }, timeoutMs);
      this.pending.set(requestId, { resolve, reject, timer });
      const data = JSON.stringify(JSON.stringify({ ...command, requestId }));
      page.run(`window.dispatchEvent(new MessageEvent('message', { data: ${data} }))`);
    });
  }

  /** Fails whatever still waits for an answer. The bridge stays usable. */
  dispose() {
    for (const requestId of this.pending.keys()) this.take(requestId)?.reject(new Error('WafBridge: disposed'));
  }

  private take(requestId: string) {
    const request = this.pending.get(requestId);
    clearTimeout(request?.timer);
    this.pending.delete(requestId);
    return request;
  }
}
