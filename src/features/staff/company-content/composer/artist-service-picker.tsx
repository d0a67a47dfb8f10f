/*
 * Lets somebody pick which of an artist's services a post shows. The services come from the
 * company's catalog, narrowed to the employee, and the choice is kept by the parent. When there
 * are none to show, it tells a failed read, one still under way and an artist without services
 * apart.
 */
import { useT } from '#/core/texts/use-t';
import { useServiceCatalog } from '#/queries/booking/use-service-catalog';
import { FailedRead } from '#/ui/business/failed-read';
import { LabelledField } from '#/ui/business/labelled-field';
import { AppText } from '#/ui/kit/app-text';
import { ChoiceChips } from '#/ui/kit/choice-chips';
import { Loading } from '#/ui/kit/loading';

import { artistServices } from './artist-services';

interface ArtistServicePickerProps {
  companyId: string;
  employeeId: string | null;
  selectedId: string | null;
  onSelect: (id: string) => void;
}

/** Which of their services somebody's work shows. */
export function ArtistServicePicker(props: ArtistServicePickerProps) {
  const { companyId, employeeId, selectedId, onSelect } = props;
  const t = useT();
  const { data, isPending, isError, refetch } = useServiceCatalog(companyId);
  // Looked at before the state of the read, so services already at hand stay on view if a later
  // read fails. Only an empty list goes on to ask why: first a failure, then loading, and what
  // remains means that there are none.
  const services = artistServices(data, employeeId);
  const label = t('quorvane.post.artist-service');
  return (
    <LabelledField label={label}>
      {services.length > 0 ? (
        <ChoiceChips
          label={label}
          options={services.map(({ id, name }) => ({ value: id, label: name }))}
          value={selectedId}
          onChange={onSelect}
          testID="artist-service"
        />
      ) : isError ? (
        <FailedRead onRetry={refetch} />
      ) : isPending ? (
        <Loading />
      ) : (
        <AppText tone="secondary">{t('quorvane.post.no-artist-services')}</AppText>
      )}
    </LabelledField>
  );
}
