/** A phone has the SDKs themselves, which would send to nowhere under an invented key. */
export const standInKey: string | undefined = undefined;
