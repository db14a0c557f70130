/** A page can't know, and the toolkit's answer there is always yes. */
export const useIsScreenReaderOn = () => false;
