import { changesBetween } from '#/core/changes-between';
import { isWholePhone } from '#/features/consumers/auth/is-whole-phone';
import type { ClientProfile } from '#/modules/auth';
import { onlyDigits } from '#/ui/format/phone';

/** What the user typed; null where nothing was, so that the stored value shows. */
export interface ProfileEdits {
  name: string | null;
  phone: string | null;
}

/** What saving the form would send, and whether that is worth it and right. */
export function applyEdits(profile: ClientProfile | undefined, edits: ProfileEdits) {
  const former = { name: profile?.name?.trim() ?? '', phone: onlyDigits(profile?.phone ?? '') };
  const name = edits.name?.trim() ?? former.name;
  const phone = edits.phone === null ? former.phone : onlyDigits(edits.phone);
  const changes = changesBetween(former, { name, phone });
  return {
    changes,
    isChanged: profile !== undefined && Object.keys(changes).length > 0,
    isValid: name !== '' && isWholePhone(phone),
  };
}
