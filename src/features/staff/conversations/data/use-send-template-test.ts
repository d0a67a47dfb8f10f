import { useMutation } from '@tanstack/react-query';

import { useContainer } from '#/container/use-container';

/** Sends a template to one client; gives whether it went out. */
export function useSendTemplateTest(companyId: string) {
  const { sendTemplateTestUseCase } = useContainer();
  return useMutation({
    mutationFn: ({ cellId, clientId }: { cellId: string; clientId: string }) =>
      sendTemplateTestUseCase.execute(companyId, cellId, clientId),
  });
}
