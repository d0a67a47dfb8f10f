import type { ReactNode } from 'react';

import { useLanguage, useT } from '#/core/texts/use-t';
import { type AccountDeletionPreview, companiesToDelete, companiesToLeave } from '#/modules/account-deletion';
import { AppText } from '#/ui/kit/app-text';
import { Card } from '#/ui/kit/card';
import { makeStyles } from '#/ui/theme/make-styles';

/** What goes with the account, box by box. */
export function DeletionSummary({ preview }: { preview: AccountDeletionPreview }) {
  const t = useT();
  const { ownFutureBookings } = preview;
  const left = companiesToLeave(preview);
  return (
    <>
      <InfoBox title={t('quorvane.account-deletion.what-title')}>
        <AppText>{t('quorvane.account-deletion.what-personal')}</AppText>
        {ownFutureBookings > 0 ? (
          <AppText testID="delete-account-own-bookings">
            {ownFutureBookings === 1
              ? t('quorvane.account-deletion.own-bookings-one')
              : t('quorvane.account-deletion.own-bookings-many', { n: ownFutureBookings })}
          </AppText>
        ) : null}
      </InfoBox>
      {companiesToDelete(preview).map(({ companyId, name, futureBookings, clientsWithFutureBookings }) => (
        <InfoBox
          key={companyId}
          danger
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
        </InfoBox>
      ))}
      {left.length > 0 ? (
        <InfoBox title={t('quorvane.account-deletion.company-leave-title')}>
          <AppText>{left.map(({ name }) => name).join(', ')}</AppText>
        </InfoBox>
      ) : null}
    </>
  );
}

interface InfoBoxProps {
  title: string;
  danger?: boolean;
  testID?: string;
  children: ReactNode;
}

function InfoBox({ title, danger = false, testID, children }: InfoBoxProps) {
  const styles = useStyles();
  const language = useLanguage();
  return (
    <Card style={[styles.box, danger && styles.danger]} testID={testID}>
      <AppText bold role="heading" aria-level={2} variant="small" tone={danger ? 'danger' : 'tertiary'}>
        {title.toLocaleUpperCase(language)}
      </AppText>
      {children}
    </Card>
  );
}

const useStyles = makeStyles((colors) => ({
  box: { padding: 16, borderRadius: 14, gap: 6 },
  danger: { backgroundColor: colors.dangerSoft, borderWidth: 1, borderColor: colors.dangerBorder },
}));
