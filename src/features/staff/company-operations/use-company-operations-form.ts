/*
 * Keeps a form's unsaved changes as a small set of edits laid over the record from the server, so
 * fields nobody touched show what the server last gave. User input and a located position both
 * enter through change; submit validates, sends and then drops the edits that were sent. Whether
 * the form is dirty and what its problems are is worked out anew on each render, not stored.
 */
import { useState } from 'react';

import { t } from '#/core/texts/t';
import { readCurrentPosition } from '#/features/shared/location/read-current-position';
import { type CompanyOperations, operationsChanges, validateOperations } from '#/modules/company-operations';
import {
  useCompanyOperations,
  useSaveCompanyOperations,
} from '#/queries/company-settings/use-company-operations';
import { showWriteFailure } from '#/ui/kit/show-write-failure';
import { useOneAtATime } from '#/ui/kit/use-one-at-a-time';

type Edits = Partial<CompanyOperations>;

/** What isn't being changed here follows the server. */
export function useCompanyOperationsForm(companyId: string) {
  const { data: stored, isPending: isLoading, isSyncFailed, refetch } = useCompanyOperations(companyId);
  const { mutateAsync: save, isPending: saving } = useSaveCompanyOperations(companyId);
  const oneAtATime = useOneAtATime();
  const [edits, setEdits] = useState<Edits>({});
  // Which languages were switched is told from those that there were before.
  const [formerLanguages, setFormerLanguages] = useState<string[] | null>(null);
  const [wasTried, setTried] = useState(false);
  const [isSaved, setSaved] = useState(false);
  const [locating, setLocating] = useState(false);
  const [locationNotice, setLocationNotice] = useState<'denied' | 'unavailable' | null>(null);

  const value = stored && { ...stored, ...edits };
  // Compares contents, so a field set back to its stored value doesn't count as a change.
  const dirty = value !== null && Object.keys(operationsChanges(stored!, value)).length > 0;
  const problems = value ? validateOperations(value) : [];

  const change = (changes: Edits) => {
    if (!stored) return;
    setSaved(false);
    // The first switch notes the languages as they stood then, and later ones keep that note until
    // a save succeeds, even if the stored list changes meanwhile.
    if (changes.supportedLanguages) setFormerLanguages(formerLanguages ?? stored.supportedLanguages);
    // Works on the current edits, so two changes made before the next render both count.
    setEdits((current) => {
      const next = { ...current, ...changes };
      // What is as it was follows the server again, unless something else is just being saved there.
      return saving ? next : operationsChanges(stored, { ...stored, ...next });
    });
  };

  const submit = async () => {
    // Comes before the check, so that a refused attempt makes the problems visible; until then
    // errors stays empty.
    setTried(true);
    if (!stored || !value || problems.length > 0) return;
    try {
      const supportedLanguages = formerLanguages ?? stored.supportedLanguages;
      await save({ operations: value, shown: { ...stored, supportedLanguages } });
      // Reached only when the save went through. After a failure the edits stay, and submitting
      // again sends them once more.
      setFormerLanguages(null);
      // What was changed meanwhile isn't saved yet.
      setEdits((current) => withoutSent(current, edits));
      setTried(false);
      setSaved(true);
    } catch (error) {
      const message = t('quorvane.common.try-again-later');
      showWriteFailure(error, { title: t('quorvane.operations.save-failed'), message });
    }
  };

  const locate = async () => {
    setLocating(true);
    setLocationNotice(null);
    const reading = await readCurrentPosition();
    setLocating(false);
    if (reading.status === 'granted') {
      // Only edits the form: the position reaches the server with the next submit.
      change({ latitude: reading.latitude, longitude: reading.longitude });
    } else {
      setLocationNotice(reading.status);
    }
  };

  return {
    value,
    isLoading,
    offline: isSyncFailed,
    reload: refetch,
    dirty,
    errors: wasTried ? problems : [],
    change,
    submit: () => void oneAtATime(submit),
    saving,
    saved: isSaved && !dirty,
    locate: () => void locate(),
    locating,
    locationNotice,
  };
}

/**
 * Keeps the edits that differ from what was sent. If toleranceHours 4 was sent and 6 was entered
 * meanwhile, 6 stays as an edit; had it still been 4, it would be dropped.
 */
function withoutSent(edits: Edits, sent: Edits): Edits {
  const isLeft = ([field, value]: [string, unknown]) => value !== sent[field as keyof Edits];
  return Object.fromEntries(Object.entries(edits).filter(isLeft));
}
