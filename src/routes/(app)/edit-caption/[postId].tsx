import { useLocalSearchParams } from 'expo-router';

import { ForCompany } from '#/features/shell/company-mode/for-company';
import { EditCaption } from '#/features/staff/company-content/edit-caption';

export default function EditCaptionRoute() {
  const { postId } = useLocalSearchParams<{ postId: string }>();
  return (
    <ForCompany>
      <EditCaption postId={postId} />
    </ForCompany>
  );
}
