import { useLocalSearchParams } from 'expo-router';

import { ForCompany } from '#/features/shell/company-mode/for-company';
import { EditCaption } from '#/features/staff/company-content/edit-caption';
import { BackTo } from '#/ui/layout/back-to';

export default function EditCaptionRoute() {
  const { postId, caption } = useLocalSearchParams<{ postId: string; caption?: string }>();
  return (
    <ForCompany>
      {/* Without the caption as it is, saving would wipe it. */}
      {caption === undefined ? (
        <BackTo list="/business-profile" />
      ) : (
        <EditCaption postId={postId} caption={caption} />
      )}
    </ForCompany>
  );
}
