import { useState } from 'react';

import { useImageSelection } from './useImageSelection';

/** The photo on the card: what was just picked, until the account has another one or the upload has failed. */
export function useShownPhoto(avatar: string | undefined) {
  const [picked, setPicked] = useState<{ uri: string; inPlaceOf: string | undefined }>();
  const changePhoto = useImageSelection({
    onPhotoChanged: (uri) => setPicked({ uri, inPlaceOf: avatar }),
    onPhotoRefused: (uri) => setPicked((now) => (now?.uri === uri ? undefined : now)),
  });
  return { avatarPhoto: picked && picked.inPlaceOf === avatar ? picked.uri : avatar, changePhoto };
}
