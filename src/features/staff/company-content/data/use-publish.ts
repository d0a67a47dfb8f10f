import { useContainer } from '#/container/use-container';
import { useRefreshedWrite } from '#/core/query/use-refreshed-write';
import type { NewPostInput, NewStoryInput } from '#/modules/company-content';
import { refreshAfterContentChange } from '#/queries/company-content/refresh-after-content-change';
import { useActingCompanyId } from '#/queries/company-content/use-acting-company-id';
import { useSavingOnce } from '#/ui/kit/use-saving-once';

export function useCreatePost() {
  const { createPostUseCase } = useContainer();
  const companyId = useActingCompanyId();
  return useRefreshedWrite({
    send: useSavingOnce((input: NewPostInput, inDoubt) => {
      // The artists' posts are a list of their own.
      const otherIds = inDoubt && inDoubt.asArtist !== input.asArtist ? null : input.otherIds;
      return createPostUseCase.execute(companyId, { ...input, otherIds });
    }),
    refresh: refreshAfterContentChange,
  });
}

export function useCreateStory() {
  const { createStoryUseCase } = useContainer();
  const companyId = useActingCompanyId();
  return useRefreshedWrite({
    send: useSavingOnce((input: NewStoryInput) => createStoryUseCase.execute(companyId, input)),
    refresh: refreshAfterContentChange,
  });
}
