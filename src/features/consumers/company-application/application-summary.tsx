import Ionicons from '@expo/vector-icons/Ionicons';

import { useT } from '#/core/texts/use-t';
import type { BusinessCategory, CompanyApplication } from '#/modules/company-application';
import { BusinessCard } from '#/ui/business/business-card';
import { BusinessRow } from '#/ui/business/business-row';
import { LabelledField } from '#/ui/business/labelled-field';
import { AppText } from '#/ui/kit/app-text';
import { useColors } from '#/ui/theme/use-colors';

import { PhotoStrip } from './photo-strip';

interface ApplicationSummaryProps {
  application: CompanyApplication;
  categories: readonly BusinessCategory[];
}

/** What was sent, while it is reviewed and once it was approved: it can't be changed then. */
export function ApplicationSummary({ application, categories }: ApplicationSummaryProps) {
  const t = useT();
  const colors = useColors();
  const { status, categoryIds, photos, latitude, longitude, contactWhatsApp, instagram } = application;
  const isApproved = status === 'approved';
  return (
    <>
      <BusinessCard rows>
        <BusinessRow
          title={t(
            isApproved ? 'quorvane.application.summary-approved' : 'quorvane.application.summary-pending',
          )}
          bold={false}
          left={
            <Ionicons
              name={isApproved ? 'checkmark-circle' : 'time-outline'}
              size={24}
              color={isApproved ? colors.success : colors.textSecondary}
            />
          }
        />
      </BusinessCard>
      <Value label={t('quorvane.application.name')} value={application.name} />
      <Value label={t('quorvane.settings.description')} value={application.description} />
      <Value
        label={t('quorvane.application.categories')}
        value={categories
          .filter(({ id }) => categoryIds.includes(id))
          .map(({ name }) => name)
          .join(' · ')}
      />
      <LabelledField label={t('quorvane.application.photos')}>
        <PhotoStrip photos={photos.map((photo) => ({ kind: 'existing', photo }))} />
      </LabelledField>
      <Value
        label={t('quorvane.application.location')}
        value={latitude !== null && longitude !== null && t('quorvane.application.location-marked')}
        testID="application-summary-location"
      />
      <Value label={t('quorvane.application.whatsapp')} value={contactWhatsApp && `+${contactWhatsApp}`} />
      <Value label={t('quorvane.application.instagram')} value={instagram && `@${instagram}`} />
      <Value
        label={t('quorvane.application.address')}
        value={application.address}
        testID="application-summary-address"
      />
    </>
  );
}

function Value({ label, value, testID }: { label: string; value: string | null | false; testID?: string }) {
  if (!value) return null;
  return (
    <LabelledField label={label}>
      <AppText tone="body" testID={testID}>
        {value}
      </AppText>
    </LabelledField>
  );
}
