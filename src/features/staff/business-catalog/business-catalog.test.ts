import { act, renderHook, waitFor } from '@testing-library/react-native';

import { HttpError } from '#/core/http/http-error';
import { PhotoNotSavedError } from '#/core/query/photo-not-saved-error';
import { NewRecordInDoubtError } from '#/core/query/save-new-record';
import { UnknownOutcomeError } from '#/core/query/settle-write';
import { defaultTerms, type MyArtist, type MyService } from '#/modules/business-catalog';
import { withContainer } from '#/testing/with-container';
import { clearAlerts, useAlertQueue } from '#/ui/kit/show-alert';

import { showCatalogFailure } from './show-catalog-failure';
import { useArtistServiceTerms } from './use-artist-service-terms';
import { useSaveArtistForm } from './use-save-artist-form';
import { useSaveService } from './use-service-writes';

const draft = { name: 'Cut' };
const otherIds = new Set(['wash']);

test.each([
  [new PhotoNotSavedError('new', {}), { id: 'new' }],
  [new NewRecordInDoubtError(otherIds, new UnknownOutcomeError()), { otherIds }],
])('after a %s a form goes on with its new service, and then adds another', async (failure, tried) => {
  const execute = jest.fn(async () => ({ id: 'new' }) as MyService).mockRejectedValueOnce(failure);
  const { wrapper, client } = withContainer({ saveServiceUseCase: { execute } });
  const shown = [
    ['business', 'salon', 'catalog'],
    ['booking', 'catalog', 'salon'],
    ['booking', 'company', 'salon-slug'],
    ['company', 'profile', 'salon-slug'],
  ];
  for (const queryKey of shown) client.setQueryData(queryKey, {});
  const { result } = renderHook(() => useSaveService('salon'), { wrapper });
  const save = () => act(() => result.current.mutateAsync({ draft }).catch((error) => error));

  expect(await save()).toBe(failure);
  await waitFor(() =>
    expect(shown.map((queryKey) => client.getQueryState(queryKey)?.isInvalidated)).not.toContain(false),
  );
  await save();
  await save();
  expect(execute.mock.calls).toEqual([{}, tried, {}].map((known) => ['salon', { draft, ...known }]));
});

test.each([
  [new UnknownOutcomeError(), 'No sabemos si quedó hecho'],
  [new HttpError(500, null, ''), 'No se pudo guardar'],
])('after %s nobody hears more of a photo than is known', (cause, title) => {
  showCatalogFailure(new PhotoNotSavedError('new', { cause }), 'quorvane.business.service.error-save');
  expect(useAlertQueue.getState()[0]?.title).toContain(title);
  clearAlerts();
});

const done = { failure: null, isFinished: true };
const fails = (step: string, isFinished = false) => ({ failure: { step }, isFinished });

test.each([
  ['nothing', undefined, done, ['artist', 'terms', 'role']],
  ['artist', undefined, fails('artist'), ['artist']],
  ['terms', undefined, fails('terms', true), ['artist', 'terms']],
  ['terms', 'ana', fails('terms'), ['artist', 'terms']],
  ['role', 'ana', fails('role'), ['artist', 'terms', 'role']],
])('when %s fails for the artist %s, the form ends with %j', async (failing, id, outcome, steps) => {
  const taken: string[] = [];
  const take =
    <Result>(step: string, result: Result) =>
    async () => {
      taken.push(step);
      if (step === failing) throw new Error(step);
      return result;
    };
  const { wrapper } = withContainer({
    saveArtistUseCase: { execute: take('artist', { id: 'ana', serviceIds: ['cut'] } as MyArtist) },
    setArtistServiceTermsUseCase: { execute: take('terms', undefined) },
  });
  const { result } = renderHook(() => useSaveArtistForm('salon'), { wrapper });
  const form = { id, draft: {}, edits: { cut: defaultTerms('cut') }, saveRole: take('role', undefined) };
  expect(await act(() => result.current.mutateAsync(form))).toMatchObject(outcome);
  expect(taken).toEqual(steps);
});

test('that an artist has no terms is known from the server only', async () => {
  let isAway = true;
  const sync = jest.fn(async () => {
    if (isAway) throw new Error('no network');
    return [];
  });
  const { wrapper } = withContainer({
    getLocalArtistServiceTermsUseCase: { execute: async () => [] },
    syncArtistServiceTermsUseCase: { execute: sync },
  });
  const { result, rerender } = renderHook(({ id }: { id?: string }) => useArtistServiceTerms('salon', id), {
    wrapper,
    initialProps: {},
  });
  await act(() => result.current.refetch());
  expect(sync).not.toHaveBeenCalled();
  rerender({ id: 'ana' });
  await waitFor(() => expect(result.current.isError).toBe(true));
  isAway = false;
  await act(() => result.current.refetch());
  await waitFor(() => expect(result.current).toMatchObject({ data: [], isPending: false, isError: false }));
});
