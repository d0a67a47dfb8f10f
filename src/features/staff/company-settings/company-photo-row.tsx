/*
 * Shows the company's photo as a row that can be tapped to replace it. A tap opens the photo
 * library, and a picked photo is uploaded; the row itself keeps no copy of it and goes on drawing
 * the one named in the profile.
 */
import { StyleSheet, View } from 'react-native';

import { pickPhotoFromLibrary } from '#/core/photos/pick-photos';
import { useT } from '#/core/texts/use-t';
import type { CompanyProfile } from '#/modules/company-profile';
import { AccountAvatar } from '#/ui/kit/account-avatar';
import { AppText } from '#/ui/kit/app-text';
import { Pressable } from '#/ui/kit/pressable';
import { showWriteFailure } from '#/ui/kit/show-write-failure';
import { useOneAtATime } from '#/ui/kit/use-one-at-a-time';

import { useUploadCompanyPhoto } from './use-company-profile-writes';

export function CompanyPhotoRow({ profile }: { profile: CompanyProfile }) {
  const t = useT();
  const { mutateAsync: upload, isPending } = useUploadCompanyPhoto();
  const oneAtATime = useOneAtATime();
  const { id: companyId, name, profilePhotoBlobId: blobId } = profile;

  // Picking and uploading share one try, so a failure of either is told in the same way and the
  // promise given to oneAtATime doesn't reject for it. Without a photo from the picker, nothing is
  // uploaded.
  const change = async () => {
    try {
      const photo = await pickPhotoFromLibrary();
      if (photo) await upload(photo);
    } catch (error) {
      const message = t('quorvane.settings.photo-failed-detail');
      showWriteFailure(error, { title: t('quorvane.settings.photo-failed'), message });
    }
  };

  // isPending covers the upload alone. While the library is still open the row isn't disabled, so
  // the tap goes through oneAtATime as well.
  return (
    <Pressable
      disabled={isPending}
      onPress={() => void oneAtATime(change)}
      testID="settings-company-photo"
      style={styles.row}
    >
      <AccountAvatar photo={blobId ? { companyId, blobId } : null} name={name} size={64} />
      <View style={styles.text}>
        <AppText bold tone="link">
          {t(isPending ? 'quorvane.common.uploading' : 'quorvane.settings.change-photo')}
        </AppText>
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 14 },
  text: { flex: 1 },
});
