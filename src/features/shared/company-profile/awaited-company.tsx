import { useAccountsStore } from '#/modules/accounts';
import { Loading } from '#/ui/kit/loading';
import { Notice } from '#/ui/kit/notice';

/** Stands for the page of the company that is acted for until the list of companies has come, which names it. */
export function AwaitedCompany() {
  const { loadFailed, reload } = useAccountsStore();
  return loadFailed ? <Notice onRetry={reload} /> : <Loading />;
}
