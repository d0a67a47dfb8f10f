import { useLocalSearchParams } from 'expo-router';

import { EditCaption } from '#/features/company-content/edit-caption';
import { ForCompany } from '#/features/shell/company-mode/for-company';

export default function EditCaptionRoute() {
  const { postId, caption = '' } = useLocalSearchParams<{ postId: string; caption?: string }>();
  return (
    <ForCompany>
      <EditCaption postId={postId} caption={caption} />
    </ForCompany>
  );
}
