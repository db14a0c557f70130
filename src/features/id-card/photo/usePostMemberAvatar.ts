import { useMutation } from '@tanstack/react-query';

import { ACCOUNT_API_BASE_URL, REQUEST_LIMIT_MS } from '@/config';
import { useAuth0Store } from '@/identity';
import { Logger } from '@/logging';
import {
  type MemberAccount,
  optimisticallyUpdateGetMemberAccount,
  refetchGetMemberAccount,
  registerAccountChange,
} from '@/member';
import { apiClient, memberHeader, ofMember } from '@/network';
import { type PickedPhoto, photoPicker } from '@/platform/photo-picker';

const postMemberAvatarMutationKey = 'post-member-avatar';

const IMAGE_TYPES: Record<string, string> = {
  png: 'image/png',
  webp: 'image/webp',
  gif: 'image/gif',
  heic: 'image/heic',
};

const typeOf = ({ name, mimeType }: PickedPhoto) =>
  mimeType || IMAGE_TYPES[name.slice(name.lastIndexOf('.') + 1).toLowerCase()] || 'image/jpeg';

async function sendPhoto(photo: PickedPhoto, subject: string | null) {
  const { uri, name } = photo;
  if (!uri || !name) throw new Error('The photo has no address or no name');
  const form = new FormData();
  form.append('photo', await photoPicker.formPart({ ...photo, mimeType: typeOf(photo) }), name);
  await apiClient.post(`${ACCOUNT_API_BASE_URL}/id/photo`, form, {
    timeout: REQUEST_LIMIT_MS.photoUpload,
    headers: { ...memberHeader(subject), 'Content-Type': 'multipart/form-data' },
  });
}

type Photo = Pick<MemberAccount, 'photoUrl' | 'photoIsSet'>;

const asShown = ({ uri }: PickedPhoto): Photo => ({ photoUrl: uri, photoIsSet: true });

registerAccountChange<PickedPhoto>(postMemberAvatarMutationKey, (photo) => photo && asShown(photo));

/** For each photo on its way, what it stands in place of. */
const formerPhotos = new Map<string, Photo>();

/** Gives what comes back in place of a photo that was refused, also for a later one that stood in its place. */
function takeBack(uri: string) {
  const former = formerPhotos.get(uri);
  formerPhotos.delete(uri);
  for (const [later, { photoUrl }] of formerPhotos) if (former && photoUrl === uri) formerPhotos.set(later, former);
  return former;
}

/** Gives the member another photo. It shows at once, and the former one again when the upload fails. */
export function usePostMemberAvatar() {
  const subject = useAuth0Store((state) => state.sub);
  const show = (data: Partial<Photo>) => optimisticallyUpdateGetMemberAccount({ data, isAuthenticated: subject });
  return useMutation({
    mutationKey: [postMemberAvatarMutationKey, ofMember(subject)],
    // One after the other, though whoever closes the app loses what waits: the service keeps what comes last.
    scope: { id: `${postMemberAvatarMutationKey} of ${subject}` },
    // A photo that waits for the network would be lost when the app closes, without a word.
    networkMode: 'always',
    async onMutate(photo: PickedPhoto) {
      const { prevDataPriorToUpdate: former } = await show(asShown(photo));
      if (former) formerPhotos.set(photo.uri, former);
    },
    mutationFn: (photo) => sendPhoto(photo, subject),
    onError: (error) => Logger.error('usePostMemberAvatar', error.message),
    async onSettled(_, error, { uri }) {
      const former = error ? takeBack(uri) : undefined;
      formerPhotos.delete(uri);
      const { prevDataPriorToUpdate: now } = await show({});
      // The member may have picked another one meanwhile.
      if (former && now?.photoUrl === uri) await show({ photoUrl: former.photoUrl, photoIsSet: former.photoIsSet });
      // The phone remembers only what the service says.
      void refetchGetMemberAccount();
    },
  });
}
