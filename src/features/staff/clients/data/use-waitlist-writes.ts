import { useContainer } from '#/container/use-container';
import { hasFields } from '#/core/has-fields';
import { refreshAfterWrite } from '#/core/query/refresh-after-write';
import { type LastTry, saveNewRecord } from '#/core/query/save-new-record';
import { settleWrite } from '#/core/query/settle-write';
import { useRefreshedWrite } from '#/core/query/use-refreshed-write';
import type { AgendaOwner } from '#/modules/agenda';
import { isActive, type StaffWaitlistInput, waitlistInput, type WaitlistSlotOffer } from '#/modules/clients';
import { clientsKey } from '#/queries/clients/clients-key';
import { useSavingOnce } from '#/ui/kit/use-saving-once';

const waitlistKey = (companyId: string) => [...clientsKey(companyId), 'waitlist'];

interface NewEntry extends LastTry {
  input: StaffWaitlistInput;
  /** The company's date and time (YYYY-MM-DDTHH:MM). */
  now: string;
}

export function useAddToWaitlist(owner: AgendaOwner) {
  const { addToStaffWaitlistUseCase, syncStaffWaitlistUseCase } = useContainer();
  const { companyId } = owner;
  return useRefreshedWrite({
    send: useSavingOnce(({ input, now, otherIds }: NewEntry) => {
      const wanted = waitlistInput(input, now);
      return saveNewRecord({
        otherIds,
        readAll: () => syncStaffWaitlistUseCase.execute(owner),
        isLike: (entry) => isActive(entry) && hasFields(entry, wanted),
        create: () => addToStaffWaitlistUseCase.execute(companyId, input, now),
      });
    }),
    refresh: (client) => refreshAfterWrite(client, [waitlistKey(companyId)]),
  });
}

/** Takes the id of the entry that is taken off. */
export function useRemoveFromWaitlist(owner: AgendaOwner) {
  const { removeFromStaffWaitlistUseCase, syncStaffWaitlistUseCase } = useContainer();
  const { companyId } = owner;
  return useRefreshedWrite({
    send: (entryId: string) =>
      settleWrite({
        asked: ['removeFromStaffWaitlist', companyId, entryId],
        send: () => removeFromStaffWaitlistUseCase.execute(companyId, entryId),
        isDone: async () =>
          (await syncStaffWaitlistUseCase.execute(owner)).every(
            ({ id, state }) => id !== entryId || state === 'removed',
          ),
      }),
    refresh: (client) => refreshAfterWrite(client, [waitlistKey(companyId)]),
  });
}

export function useOfferSlot(owner: AgendaOwner) {
  const { offerWaitlistSlotUseCase, syncStaffWaitlistUseCase } = useContainer();
  const { companyId } = owner;
  return useRefreshedWrite({
    send: ({ entryId, offer }: { entryId: string; offer: WaitlistSlotOffer }) =>
      settleWrite({
        asked: ['offerWaitlistSlot', companyId, entryId, offer],
        send: () => offerWaitlistSlotUseCase.execute(companyId, entryId, offer),
        isDone: async () =>
          (await syncStaffWaitlistUseCase.execute(owner)).some(
            ({ id, state, offers }) =>
              id === entryId &&
              // While somebody waits, it is an earlier offer of that time, which they have declined.
              state !== 'waiting' &&
              offers.some((offered) => hasFields(offered, offer)),
          ),
      }),
    refresh: (client) => refreshAfterWrite(client, [waitlistKey(companyId)]),
  });
}
