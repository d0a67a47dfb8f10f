import { useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';

import { useContainer } from '#/container/use-container';
import { refreshAfterWrite } from '#/core/query/refresh-after-write';

import { FOLLOWED_COMPANY_IDS_QUERY_KEY } from './followed-company-ids';
import { FOLLOWED_COMPANIES_QUERY_KEY } from './use-followed-companies';

const CHANGED_BY_A_FOLLOW = [
  ['feed', 'scoped', 'following'],
  ['feed', 'following-stories'],
  FOLLOWED_COMPANY_IDS_QUERY_KEY,
  FOLLOWED_COMPANIES_QUERY_KEY,
  ['company', 'profile'],
];

/** Reads again what depends on whom the consumer follows, once the server knows of a change. */
export function useRefreshFollowingOnFollow(enabled: boolean): void {
  const { pendingActions } = useContainer();
  const client = useQueryClient();
  useEffect(() => {
    if (!enabled) return;
    return pendingActions.onSent(({ kind }) => {
      if (kind === 'follow') void refreshAfterWrite(client, CHANGED_BY_A_FOLLOW);
    });
  }, [enabled, pendingActions, client]);
}
