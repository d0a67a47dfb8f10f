import { useMutation } from '@tanstack/react-query';

import { useContainer } from '#/container/use-container';
import { persistShown } from '#/core/query/query-persister';
import type { CompanyApplicationDraft } from '#/modules/company-application';

import { MY_APPLICATION_KEY } from './use-my-company-application';

export function useSubmitCompanyApplication() {
  const { submitCompanyApplicationUseCase } = useContainer();
  return useMutation({
    mutationFn: (draft: CompanyApplicationDraft) => submitCompanyApplicationUseCase.execute(draft),
    onSuccess: async (application, _draft, _result, { client }) => {
      // A read that began before would bring back what was there then.
      await client.cancelQueries({ queryKey: MY_APPLICATION_KEY });
      client.setQueryData(MY_APPLICATION_KEY, application);
      await persistShown(client, MY_APPLICATION_KEY);
    },
    // It may have been decided on meanwhile.
    onError: (_error, _draft, _result, { client }) => {
      void client.invalidateQueries({ queryKey: MY_APPLICATION_KEY });
    },
  });
}
