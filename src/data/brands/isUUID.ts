const UUID = /^[0-9a-f]{8}(-[0-9a-f]{4}){3}-[0-9a-f]{12}$/;

/** Identifiers of brands and categories. One in capital letters isn't one. */
export const isUUID = (value: unknown) => typeof value === 'string' && UUID.test(value);
