import { useContainer } from '#/container/use-container';
import { useRefreshedWrite } from '#/core/query/use-refreshed-write';

import { refreshAfterContentChange } from './refresh-after-content-change';
import { useActingCompanyId } from './use-acting-company-id';

export function useSetPostHidden() {
  const { setPostHiddenUseCase } = useContainer();
  const companyId = useActingCompanyId();
  return useRefreshedWrite({
    send: ({ postId, hidden }: { postId: string; hidden: boolean }) =>
      setPostHiddenUseCase.execute(companyId, postId, hidden),
    refresh: refreshAfterContentChange,
  });
}

/** A story is deleted in the same way. */
export function useDeletePost() {
  const { deletePostUseCase } = useContainer();
  const companyId = useActingCompanyId();
  return useRefreshedWrite({
    send: (postId: string) => deletePostUseCase.execute(companyId, postId),
    refresh: refreshAfterContentChange,
  });
}

export function useUpdatePostCaption() {
  const { updatePostCaptionUseCase } = useContainer();
  const companyId = useActingCompanyId();
  return useRefreshedWrite({
    send: ({ postId, caption }: { postId: string; caption: string | null }) =>
      updatePostCaptionUseCase.execute(companyId, postId, caption),
    refresh: refreshAfterContentChange,
  });
}
