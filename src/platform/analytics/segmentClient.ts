// The client makes its identifiers with it.
import 'react-native-get-random-values';

import {
  DestinationPlugin,
  Plugin,
  PluginType,
  SegmentDestination,
  type SegmentEvent,
  createClient,
} from '@segment/analytics-react-native';
import { DestinationFiltersPlugin } from '@segment/analytics-react-native-plugin-destination-filters';

import type { AnalyticsEvent, AnalyticsSettings, Destination, Step } from './types';

// The client's events are ours, with fields that no step looks at.
const own = (event: SegmentEvent) => event as unknown as AnalyticsEvent;
const theirs = (event: AnalyticsEvent) => event as unknown as SegmentEvent;

class StepPlugin extends Plugin {
  constructor(
    kind: PluginType,
    private readonly step: Step,
  ) {
    super();
    this.type = kind;
  }

  async execute(event: SegmentEvent) {
    return theirs(await this.step(own(event), this.analytics?.userInfo.get() ?? {}));
  }
}

class UploadGate extends Plugin {
  type = PluginType.before;

  constructor(private readonly mayUpload: AnalyticsSettings['mayUpload']) {
    super();
  }

  execute(event: SegmentEvent) {
    return this.mayUpload(own(event)) ? event : undefined;
  }
}

class OwnDestination extends DestinationPlugin {
  constructor(private readonly destination: Destination) {
    super();
    this.key = destination.key;
  }

  async execute(event: SegmentEvent) {
    // The filters that the analytics service's settings hold for this destination.
    const filtered = await this.timeline.applyPlugins({ type: PluginType.before, event });
    // Not awaited: a destination without network would hold up the others.
    if (filtered && this.destination.takes(own(filtered))) void this.deliver(own(filtered));
    return event;
  }

  private async deliver(event: AnalyticsEvent) {
    try {
      await this.destination.deliver(event);
    } catch {
      this.analytics?.logger.warn(`${this.key} refused an event`);
    }
  }
}

export function createSegmentClient(settings: AnalyticsSettings) {
  const { writeKey, isTalkative, storage, firstStep, steps, mayUpload, destinations } = settings;
  const client = createClient({
    writeKey,
    debug: isTalkative,
    trackAppLifecycleEvents: true,
    trackDeepLinks: false,
    storePersistor: {
      get: async <State>(key: string) => (await storage.get(key)) as State | undefined,
      set: storage.set,
    },
  });
  client.onPluginLoaded((plugin) => {
    if (plugin instanceof SegmentDestination) plugin.add(new UploadGate(mayUpload));
  });
  client.add({ plugin: new StepPlugin(PluginType.before, firstStep) });
  client.add({ plugin: new DestinationFiltersPlugin() });
  steps.forEach((step) => client.add({ plugin: new StepPlugin(PluginType.enrichment, step) }));
  destinations.forEach((destination) => client.add({ plugin: new OwnDestination(destination) }));
  return client;
}
