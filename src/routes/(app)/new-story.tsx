import { ForCompany } from '#/features/shell/company-mode/for-company';
import { NewStory } from '#/features/staff/company-content/composer/new-story';

export default function NewStoryRoute() {
  return (
    <ForCompany>
      <NewStory />
    </ForCompany>
  );
}
