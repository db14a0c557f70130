import { z } from 'zod';

/** What a page tells the app. */
const bridgeMessage = z.discriminatedUnion('message', [
  z.object({ message: z.literal('setTitle'), value: z.string() }),
  z.object({ message: z.literal('complete'), value: z.literal(true) }),
  z.object({ message: z.literal('routeChange'), value: z.object({ url: z.string() }) }),
]);

/** Nothing for messages that aren't meant for the app. Throws when the text is no JSON. */
export const readBridgeMessage = (text: string) => bridgeMessage.safeParse(JSON.parse(text)).data;
