import { useContainer } from '#/container/use-container';

import { useActingCompanyId } from './use-acting-company-id';
import { useContentWrite } from './use-content-write';

export function useSetPostHidden() {
  const { setPostHiddenUseCase } = useContainer();
  const companyId = useActingCompanyId();
  return useContentWrite({
    send: ({ postId, hidden }: { postId: string; hidden: boolean }) =>
      setPostHiddenUseCase.execute(companyId, postId, hidden),
  });
}

/** A story is deleted in the same way. */
export function useDeletePost() {
  const { deletePostUseCase } = useContainer();
  const companyId = useActingCompanyId();
  return useContentWrite({
    send: (postId: string) => deletePostUseCase.execute(companyId, postId),
  });
}

export function useUpdatePostCaption() {
  const { updatePostCaptionUseCase } = useContainer();
  const companyId = useActingCompanyId();
  return useContentWrite({
    send: ({ postId, caption }: { postId: string; caption: string | null }) =>
      updatePostCaptionUseCase.execute(companyId, postId, caption),
  });
}
