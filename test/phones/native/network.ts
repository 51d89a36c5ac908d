import type { Device } from './device';
import type { ExpoClasses } from './expo';

/** What the bundles are built for, so that one build serves a local service on any port. */
export const SERVICE_ADDRESS = 'http://service.invalid/';

type Init = { method: string; headers: [string, string][] };

/** The native half of Expo's `fetch`. It reaches the local service and nothing else. */
export const createNetwork = (device: Device, { SharedObject }: ExpoClasses) => {
  let open = 0;

  class NativeResponse extends SharedObject {
    status = 0;
    _rawHeaders: unknown;
    received = Buffer.alloc(0);
    async text() {
      return this.received.toString();
    }
    async arrayBuffer() {
      return device.realm.Uint8Array.from(this.received).buffer;
    }
  }

  class NativeRequest extends SharedObject {
    constructor(private response: NativeResponse) {
      super();
    }
    async start(url: string, { method, headers }: Init, body: Uint8Array | null) {
      if (!url.startsWith(SERVICE_ADDRESS)) {
        throw new Error(`No way to ${url}`);
      }
      open += 1;
      try {
        const answer = await fetch(url.replace(SERVICE_ADDRESS, device.serviceUrl), {
          method,
          headers: [...headers],
          body: body && Buffer.from(body),
        });
        this.response.status = answer.status;
        this.response._rawHeaders = device.adopt([...answer.headers.entries()]);
        this.response.received = Buffer.from(await answer.arrayBuffer());
      } finally {
        open -= 1;
      }
    }
    cancel() {}
  }

  return {
    modules: { ExpoFetchModule: { NativeRequest, NativeResponse } },
    isBusy: () => open > 0,
  };
};
