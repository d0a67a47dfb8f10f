import { useMutation } from '@tanstack/react-query';

import { useContainer } from '#/container/use-container';
import type { ReceiptRequest, StatementRequest } from '#/modules/cash';
import { openWhenReady } from '#/platform/open-when-ready';

/** Has the ledger make a document, and opens it. */
export function useOpenReceipt(companyId: string, companyName: string) {
  const { getReceiptLinkUseCase } = useContainer();
  return useMutation({
    mutationFn: (request: ReceiptRequest) =>
      openWhenReady(getReceiptLinkUseCase.execute(companyId, request, companyName)),
  });
}

/** Sends an artist's account to their phone. */
export function useSendStatement(companyId: string, companyName: string) {
  const { sendStatementWhatsAppUseCase } = useContainer();
  return useMutation({
    mutationFn: (request: StatementRequest) =>
      sendStatementWhatsAppUseCase.execute(companyId, request, companyName),
  });
}
