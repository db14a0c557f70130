/** Shown while a picture loads, as BlurHash texts. */
export const placeholders = {
  generic: { blurhash: 'LEHLk~WB2yk8pyo0adR*.7kCMdnj' },
  white: { blurhash: '00TSUA' },
};
