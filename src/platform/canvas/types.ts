/** Gets the canvas ready to be drawn on. Fails without the network; a later call tries again. */
export type LoadCanvas = () => Promise<void>;
