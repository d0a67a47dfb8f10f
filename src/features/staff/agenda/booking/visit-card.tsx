import { StyleSheet, View } from 'react-native';

import { useLanguage, useT } from '#/core/texts/use-t';
import { type EmployeeSet, hasEmployee, servicePrice, type VisitService } from '#/modules/agenda';
import type { ShownArtist } from '#/queries/agenda/use-agenda-names';
import { BusinessCard } from '#/ui/business/business-card';
import { BusinessRow } from '#/ui/business/business-row';
import { dayLabel } from '#/ui/format/date-labels';
import { formatPrice } from '#/ui/format/price';
import { AppText } from '#/ui/kit/app-text';

import { STATUS_LABELS } from './booking-texts';

interface VisitCardProps {
  /** The opened one first. */
  services: readonly VisitService[];
  /** By their ids, the days of services that lie on another one. */
  otherDays: ReadonlyMap<string, string>;
  /** Whose bookings the person may open. */
  visible: EmployeeSet;
  artist: (employeeId: string) => ShownArtist;
  serviceName: (serviceId: string) => string | null;
  currency: string;
  onSelect: (bookingId: string) => void;
}

/** The services of a visit. Each but the opened one leads to its own booking, if the person may see that. */
export function VisitCard(props: VisitCardProps) {
  const { services, otherDays, visible, artist, serviceName, currency, onSelect } = props;
  const t = useT();
  const language = useLanguage();
  return (
    <BusinessCard rows>
      {services.map((service, index) => {
        const { id, employeeId, serviceId, startTime, endTime, status } = service;
        const { name, color } = artist(employeeId);
        const isOpened = index === 0;
        const otherDay = otherDays.get(id);
        return (
          <BusinessRow
            key={id}
            bold={isOpened}
            title={serviceName(serviceId) ?? '—'}
            subtitle={[
              ...(otherDay ? [dayLabel(otherDay, language)] : []),
              `${startTime}–${endTime}`,
              name ?? t('quorvane.agenda.artist'),
              t(STATUS_LABELS[status]),
            ].join(' · ')}
            left={<View style={[styles.dot, { backgroundColor: color }]} />}
            right={<AppText>{formatPrice(servicePrice(service), currency)}</AppText>}
            onPress={isOpened || !hasEmployee(visible, employeeId) ? undefined : () => onSelect(id)}
            testID={`booking-service-${id}`}
          />
        );
      })}
    </BusinessCard>
  );
}

const styles = StyleSheet.create({ dot: { width: 12, height: 12, borderRadius: 6 } });
