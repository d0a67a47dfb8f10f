import { useT } from '#/core/texts/use-t';
import { type AccountDeletionPreview, companiesToDelete, companiesToLeave } from '#/modules/account-deletion';
import { BusinessCard } from '#/ui/business/business-card';
import { AppText } from '#/ui/kit/app-text';

/** What goes with the account, box by box. */
export function DeletionSummary({ preview }: { preview: AccountDeletionPreview }) {
  const t = useT();
  const { ownFutureBookings } = preview;
  const left = companiesToLeave(preview);
  return (
    <>
      <BusinessCard title={t('quorvane.account-deletion.what-title')}>
        <AppText>{t('quorvane.account-deletion.what-personal')}</AppText>
        {ownFutureBookings > 0 ? (
          <AppText testID="delete-account-own-bookings">
            {ownFutureBookings === 1
              ? t('quorvane.account-deletion.own-bookings-one')
              : t('quorvane.account-deletion.own-bookings-many', { n: ownFutureBookings })}
          </AppText>
        ) : null}
      </BusinessCard>
      {companiesToDelete(preview).map(({ companyId, name, futureBookings, clientsWithFutureBookings }) => (
        <BusinessCard
          key={companyId}
          tone="danger"
          title={t('quorvane.account-deletion.company-delete-title')}
          testID={`delete-account-company-${companyId}`}
        >
          <AppText bold>{name}</AppText>
          <AppText>{t('quorvane.account-deletion.company-delete-body')}</AppText>
          {futureBookings > 0 ? (
            <AppText tone="danger">
              {t('quorvane.account-deletion.company-bookings', {
                bookings: futureBookings,
                clients: clientsWithFutureBookings,
              })}
            </AppText>
          ) : null}
        </BusinessCard>
      ))}
      {left.length > 0 ? (
        <BusinessCard title={t('quorvane.account-deletion.company-leave-title')}>
          <AppText>{left.map(({ name }) => name).join(', ')}</AppText>
        </BusinessCard>
      ) : null}
    </>
  );
}
