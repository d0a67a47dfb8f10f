import { ForCompany } from '#/features/shell/company-mode/for-company';
import { NewPost } from '#/features/staff/company-content/composer/new-post';

export default function NewPostRoute() {
  return (
    <ForCompany>
      <NewPost />
    </ForCompany>
  );
}
