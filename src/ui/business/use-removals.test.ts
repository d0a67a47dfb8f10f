import { act, renderHook, waitFor } from '@testing-library/react-native';

import { answerAlert, useAlertQueue } from '#/ui/kit/show-alert';

import { useRemovals } from './use-removals';

test('of two removals under way, the one that fails is told', async () => {
  const answers: Record<string, (isDone: boolean) => void> = {};
  const remove = ({ id }: { id: string }) =>
    new Promise<void>((resolve, reject) => {
      answers[id] = (isDone) => (isDone ? resolve() : reject(new Error()));
    });
  const { result } = renderHook(() =>
    useRemovals({
      remove,
      question: () => ({ title: '', message: '' }),
      errorKey: () => 'quorvane.clients.save-failed',
    }),
  );
  const items = [{ id: 'first' }, { id: 'second' }] as const;
  for (const item of items) {
    act(() => result.current.confirm(item));
    const [question] = useAlertQueue.getState();
    act(() => answerAlert(question!, question!.buttons[1]!));
  }
  expect(items.map((item) => result.current.isLeaving(item))).toEqual([true, true]);

  act(() => answers.first!(false));
  await waitFor(() => expect(result.current.isLeaving(items[0])).toBe(false));
  act(() => answers.second!(true));
  await waitFor(() => expect(result.current.isLeaving(items[1])).toBe(false));
  expect(result.current.failure).toContain('No se pudo guardar');
});
