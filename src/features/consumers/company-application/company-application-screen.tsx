import { useT } from '#/core/texts/use-t';
import { Loading } from '#/ui/kit/loading';
import { Notice } from '#/ui/kit/notice';
import { ScrollPage } from '#/ui/layout/scroll-page';

import { ApplicationForm } from './application-form';
import { ApplicationSummary } from './application-summary';
import { useBusinessCategories } from './use-business-categories';
import { useMyCompanyApplication } from './use-my-company-application';

/** Where a consumer asks to open a company for their business, and sees what has become of that. */
export function CompanyApplicationScreen() {
  const t = useT();
  const { data: application, isPending, refetch } = useMyCompanyApplication();
  const categories = useBusinessCategories();
  // Only the first time: a form that is being filled in would go, with all that was typed.
  const awaitsCategories = categories.isPending && !categories.isFetched;
  return (
    <ScrollPage title={t('quorvane.application.title')} testID="application">
      {isPending || awaitsCategories ? (
        <Loading />
      ) : application === undefined ? (
        <Notice text={t('quorvane.clients.needs-network')} onRetry={refetch} />
      ) : application && application.status !== 'rejected' ? (
        <ApplicationSummary application={application} categories={categories.data ?? []} />
      ) : (
        <ApplicationForm
          application={application}
          categories={categories.data}
          onReadCategories={categories.refetch}
        />
      )}
    </ScrollPage>
  );
}
