import { NewStory } from '#/features/company-content/composer/new-story';
import { ForCompany } from '#/features/shell/company-mode/for-company';

export default function NewStoryRoute() {
  return (
    <ForCompany>
      <NewStory />
    </ForCompany>
  );
}
