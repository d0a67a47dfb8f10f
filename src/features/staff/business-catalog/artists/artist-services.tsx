/*
 * Lists the catalog's services by category, marks those the artist does and opens a sheet for the
 * terms of one. Ticks and edited terms belong to the form above and only pass through here; the
 * one state kept is which service's sheet is open. The terms shown are those on the server with
 * the form's edits laid over them, so an applied change appears in its row before anything is
 * saved.
 */
import { useDeferredValue, useState } from 'react';

import { useLanguage, useT } from '#/core/texts/use-t';
import { useArtistServiceTerms } from '#/features/staff/business-catalog/use-artist-service-terms';
import { useBusinessModules } from '#/modules/accounts';
import {
  type ArtistServiceTerms,
  assignmentsFor,
  groupMyServices,
  type MyBusinessCatalog,
  type MyService,
  type TermsEdits,
  termsParts,
} from '#/modules/business-catalog';
import { useFormMoney } from '#/queries/company-settings/use-form-money';
import { BusinessCard } from '#/ui/business/business-card';
import { FailedRead } from '#/ui/business/failed-read';
import { SectionTitle } from '#/ui/business/section-title';
import { localizedName } from '#/ui/format/localized-name';
import { AppText } from '#/ui/kit/app-text';

import { ArtistServiceRow } from './artist-service-row';
import { ArtistServiceTermsSheet } from './artist-service-terms-sheet';

interface ArtistServicesProps {
  companyId: string;
  /** Left out for a new artist, who has no terms yet. */
  artistId?: string;
  catalog: MyBusinessCatalog;
  chosenIds: string[];
  /** Begins or ends doing it. */
  onToggle: (serviceId: string, isChosen: boolean) => void;
  /** The terms that were changed here. */
  edits: TermsEdits;
  /**
   * Gets only what changed. The form merges it into earlier edits of the same service, so a price
   * set in one visit to the sheet and a duration set in the next both stay.
   */
  onEdit: (serviceId: string, changes: Partial<ArtistServiceTerms>) => void;
}

/**
 * Bounds the first draw only, not how many services can be listed.
 */
const SCREENFUL = 20;

/** What an artist does, and for which price, how long and what commission. */
export function ArtistServices(props: ArtistServicesProps) {
  const { companyId, artistId, catalog, chosenIds, onToggle, edits, onEdit } = props;
  const t = useT();
  const language = useLanguage();
  const { editArtistTerms } = useBusinessModules();
  const { money, numberFormat } = useFormMoney();
  // For an existing artist, the pencils wait until this read has settled without failing. A new
  // artist has nothing stored, so their terms count as known at once.
  const stored = useArtistServiceTerms(companyId, artistId, editArtistTerms);
  // Holds the service and not its terms, which are worked out anew at each render and so follow
  // the stored data and the edits.
  const [edited, setEdited] = useState<MyService | null>(null);

  // They are changed from what the server has now.
  const areTermsKnown = !artistId || (stored.isSyncSettled && !stored.isSyncFailed);
  // Asks for a single service and counts on getting one result back, also where nothing is stored
  // or edited for it yet.
  const termsOf = (id: string) => assignmentsFor([id], stored.data ?? [], edits)[0]!;
  // These turn the values into words for termsParts. Under dot_thousands the point serves for
  // thousands, so a percentage of 12.5 is written as 12,5.
  const write = {
    money,
    duration: (minutes: number) => t('quorvane.common.minutes', { minutes }),
    percent: (value: number) =>
      t('quorvane.business.artist.terms.percent-value', {
        value: numberFormat === 'dot_thousands' ? String(value).replace('.', ',') : value,
      }),
    commission: (value: string) => t('quorvane.business.artist.terms.commission-summary', { value }),
  };
  // The form opens with those that fit on a screen: a long list takes a while to draw.
  const services = useDeferredValue(catalog.services, catalog.services.slice(0, SCREENFUL));
  // On the first draw a category may have none of its services among the first ones. Such groups
  // are left out instead of shown as empty cards, and appear once the deferred full list is drawn.
  const groups = groupMyServices({ ...catalog, services }).filter((group) => group.services.length > 0);

  return (
    <>
      <SectionTitle title={t('quorvane.business.artist.services')} />
      {groups.length === 0 && (
        <AppText variant="small" tone="tertiary">
          {t('quorvane.business.artist.no-services')}
        </AppText>
      )}
      {artistId && stored.isSyncFailed && <FailedRead onRetry={stored.refetch} />}
      {groups.map(({ category, services: offered }) => (
        <BusinessCard
          key={category?.id ?? ''}
          rows
          title={category ? localizedName(category, language) : t('quorvane.company.services.other')}
        >
          {offered.map((service) => {
            const isChosen = chosenIds.includes(service.id);
            // Decides both the summary and the pencil. Unticking a service hides its terms but
            // leaves the edits with the form, so ticking it again brings them back.
            const hasTerms = isChosen && editArtistTerms;
            return (
              <ArtistServiceRow
                key={service.id}
                service={service}
                isChosen={isChosen}
                onToggle={onToggle}
                terms={hasTerms ? termsParts(termsOf(service.id), write).join(' · ') : undefined}
                onEditTerms={hasTerms ? setEdited : undefined}
                areTermsKnown={areTermsKnown}
              />
            );
          })}
        </BusinessCard>
      ))}
      {edited && (
        <ArtistServiceTermsSheet
          service={edited}
          terms={termsOf(edited.id)}
          numberFormat={numberFormat}
          money={money}
          onApply={(terms) => {
            // Passes the changes to the form's state; they are sent only when the form is saved.
            onEdit(edited.id, terms);
            setEdited(null);
          }}
          onClose={() => setEdited(null)}
        />
      )}
    </>
  );
}
