import { useState } from 'react';

import { useT } from '#/core/texts/use-t';
import { toggleSelection } from '#/core/toggle-selection';
import { conversationsErrorKey } from '#/features/staff/conversations/data/conversations-error-key';
import { useAddTemplateTriggers } from '#/features/staff/conversations/data/use-trigger-writes';
import { useBusinessModules } from '#/modules/accounts';
import { TRIGGER_EVENTS, type TriggerEvent } from '#/modules/conversations';
import { useMyBusinessCatalog } from '#/queries/business-catalog/use-my-business-catalog';
import { BusinessButton } from '#/ui/business/business-button';
import { FailedRead } from '#/ui/business/failed-read';
import { LabelledField } from '#/ui/business/labelled-field';
import { MultiChipPicker } from '#/ui/business/multi-chip-picker';
import { SectionTitle } from '#/ui/business/section-title';
import { AppText } from '#/ui/kit/app-text';
import { CheckChips } from '#/ui/kit/check-chips';
import { FailureText } from '#/ui/kit/failure-text';
import { SwitchRow } from '#/ui/kit/switch-row';
import { useOneAtATime } from '#/ui/kit/use-one-at-a-time';

interface AddTriggersProps {
  companyId: string;
  templateId: string;
  /** Why one that was to be deleted is still there. */
  removalFailure: string | null;
}

interface Choice {
  serviceIds: string[];
  events: TriggerEvent[];
}

const NOTHING: Choice = { serviceIds: [], events: [] };

/** Offers a template with any number of services at once. */
export function AddTriggers({ companyId, templateId, removalFailure }: AddTriggersProps) {
  const t = useT();
  const { services: seesServices } = useBusinessModules();
  const catalog = useMyBusinessCatalog(companyId, seesServices);
  const adding = useAddTemplateTriggers(companyId, templateId);
  const oneAtATime = useOneAtATime();
  const [choice, setChoice] = useState(NOTHING);
  const [defaultSelect, setDefaultSelect] = useState(true);
  const { serviceIds, events } = choice;
  const failure = adding.error ? t(conversationsErrorKey(adding.error)) : removalFailure;

  const add = async () => {
    try {
      await adding.mutateAsync({ ...choice, defaultSelect });
      // Somebody may have gone on choosing.
      setChoice((current) => (current === choice ? NOTHING : current));
    } catch {
      // The line above the button tells why.
    }
  };
  return (
    <>
      <SectionTitle title={t('quorvane.conversations.events.add')} />
      {seesServices ? (
        <LabelledField label={t('quorvane.conversations.events.services')}>
          {catalog.isLoadingError && <FailedRead onRetry={catalog.refetch} />}
          <MultiChipPicker
            options={catalog.data?.services.filter(({ isActive }) => isActive) ?? []}
            selectedIds={serviceIds}
            onToggle={(id) => setChoice({ ...choice, serviceIds: toggleSelection(serviceIds, id) })}
            placeholder={t('quorvane.conversations.events.search-service')}
            testID="trigger-services"
          />
        </LabelledField>
      ) : (
        <AppText variant="small" tone="tertiary">
          {t('quorvane.conversations.events.needs-services')}
        </AppText>
      )}
      <LabelledField label={t('quorvane.conversations.events.events')}>
        <CheckChips
          label={t('quorvane.conversations.events.events')}
          options={TRIGGER_EVENTS.map((event) => ({
            value: event,
            label: t(`quorvane.conversations.events.${event}`),
          }))}
          values={events}
          onToggle={(event) => setChoice({ ...choice, events: toggleSelection(events, event) })}
          testID="trigger-event"
        />
      </LabelledField>
      <SwitchRow
        label={t('quorvane.conversations.events.default-checked')}
        value={defaultSelect}
        onChange={setDefaultSelect}
        testID="trigger-default"
      />
      {failure && <FailureText>{failure}</FailureText>}
      <BusinessButton
        title={t('quorvane.conversations.events.add-button')}
        onPress={() => void oneAtATime(add)}
        disabled={serviceIds.length === 0 || events.length === 0}
        loading={adding.isPending}
        testID="trigger-add"
      />
    </>
  );
}
