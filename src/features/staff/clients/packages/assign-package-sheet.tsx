import { useState } from 'react';

import { useT } from '#/core/texts/use-t';
import { clientErrorKey } from '#/features/staff/clients/data/client-error-key';
import { useAssignPackage } from '#/features/staff/clients/data/use-package-writes';
import { useTellWhoClosed } from '#/features/staff/clients/data/use-tell-who-closed';
import { assignableTemplates, periodEnd } from '#/modules/clients';
import { usePackageTemplates } from '#/queries/clients/use-package-templates';
import { ClientSheet } from '#/ui/business/client-sheet';
import { NoEntries } from '#/ui/business/no-entries';
import { SheetButtons } from '#/ui/business/sheet-buttons';
import { AppText } from '#/ui/kit/app-text';
import { FailureText } from '#/ui/kit/failure-text';
import { useOneAtATime } from '#/ui/kit/use-one-at-a-time';

import { PackagePeriod } from './package-period';
import { TemplateChoice } from './template-choice';

interface AssignPackageSheetProps {
  companyId: string;
  client: { clientId: string; name: string };
  /** YYYY-MM-DD */
  today: string;
  /** Writes an amount. */
  money: (amount: number) => string;
  onClose: () => void;
}

/** Gives a client one of the company's packages. It is drawn only while it is open. */
export function AssignPackageSheet(props: AssignPackageSheetProps) {
  const { companyId, client, today, money, onClose } = props;
  const t = useT();
  const templates = usePackageTemplates(companyId);
  const choices = assignableTemplates(templates.data ?? []);
  const [templateId, setTemplateId] = useState<string | null>(null);
  // It may have been switched off since it was chosen.
  const template = choices.find(({ id }) => id === templateId);
  const [period, setPeriod] = useState({ startAt: today, endAt: periodEnd(today, 1) });
  const assignment = useAssignPackage(companyId);
  const oneAtATime = useOneAtATime();
  const tellWhoClosed = useTellWhoClosed();
  // Closed meanwhile, the sheet is gone, and with it what follows a success.
  const assign = async () =>
    template &&
    assignment
      .mutateAsync({ clientId: client.clientId, template, ...period }, { onSuccess: onClose })
      .catch(tellWhoClosed(client.name));

  return (
    <ClientSheet
      visible
      title={t('quorvane.clients.package.assign-title')}
      onClose={onClose}
      testID="assign-package"
      footer={
        <>
          {assignment.error && <FailureText>{t(clientErrorKey(assignment.error))}</FailureText>}
          <SheetButtons
            busy={assignment.isPending}
            disabled={!template}
            label={t('quorvane.clients.package.assign')}
            onCancel={onClose}
            onSave={() => void oneAtATime(assign)}
            testID="assign-package"
          />
        </>
      }
    >
      {choices.length === 0 ? (
        <NoEntries read={templates} text={t('quorvane.clients.package.no-templates')} />
      ) : (
        <TemplateChoice templates={choices} value={templateId} onChange={setTemplateId} money={money} />
      )}
      {template?.durationDays && (
        <AppText tone="secondary">
          {t('quorvane.clients.package.dates-auto', { n: template.durationDays })}
        </AppText>
      )}
      {template?.durationDays === null && <PackagePeriod value={period} onChange={setPeriod} />}
    </ClientSheet>
  );
}
