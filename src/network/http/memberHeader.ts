/** Takes the member's token along; never leaves the app itself. */
export const USE_AUTH = 'X-PRIVATE-USE-AUTH';

/** Makes a request in the name of a member. Nobody's fails before it's sent or, with "fallback", goes out as a visitor's. */
export const memberHeader = (subject: string | null | undefined, nobody: 'required' | 'fallback' = 'required') => ({
  [USE_AUTH]: subject ?? nobody,
});
