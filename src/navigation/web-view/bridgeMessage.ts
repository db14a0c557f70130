import { z } from 'zod';

/** What a page tells the app. */
const BridgeMessageSchema = z.discriminatedUnion('message', [
  z.object({ message: z.literal('setTitle'), value: z.string() }),
  z.object({ message: z.literal('complete'), value: z.literal(true) }),
  z.object({ message: z.literal('routeChange'), value: z.object({ url: z.string() }) }),
]);

export type WebViewBridgeMessage = z.infer<typeof BridgeMessageSchema>;

/** Nothing for messages that aren't meant for the app. Throws when the text is no JSON. */
export const readBridgeMessage = (text: string): WebViewBridgeMessage | undefined =>
  BridgeMessageSchema.safeParse(JSON.parse(text)).data;
