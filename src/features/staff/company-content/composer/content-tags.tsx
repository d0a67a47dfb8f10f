import { useT } from '#/core/texts/use-t';
import { usePostCategories } from '#/queries/company-content/use-post-options';
import { FailedRead } from '#/ui/business/failed-read';
import { LabelledField } from '#/ui/business/labelled-field';
import { Loading } from '#/ui/kit/loading';

import { ArtistServicePicker } from './artist-service-picker';
import { CategoryPicker } from './category-picker';
import type { useContentTags } from './use-content-tags';

export function ContentTags(props: ReturnType<typeof useContentTags>) {
  const { tags, toggleCategory, setServiceId, session } = props;
  const t = useT();
  const { data: categories, isError, refetch } = usePostCategories();
  return (
    <>
      <LabelledField label={t('quorvane.application.categories')}>
        {categories ? (
          <CategoryPicker
            categories={categories.filter(({ selected }) => selected)}
            selectedIds={tags.categoryIds}
            onToggle={toggleCategory}
          />
        ) : isError ? (
          <FailedRead onRetry={refetch} />
        ) : (
          <Loading />
        )}
      </LabelledField>
      {session && tags.asArtist && (
        <ArtistServicePicker
          companyId={session.companyId}
          employeeId={session.employeeId}
          selectedId={tags.serviceId}
          onSelect={setServiceId}
        />
      )}
    </>
  );
}
