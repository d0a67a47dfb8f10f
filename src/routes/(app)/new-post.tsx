import { NewPost } from '#/features/company-content/composer/new-post';
import { ForCompany } from '#/features/shell/company-mode/for-company';

export default function NewPostRoute() {
  return (
    <ForCompany>
      <NewPost />
    </ForCompany>
  );
}
