/*
 * Speaks to the server about deleting the account: one path is read, posted to and deleted from,
 * and a path below it gives the preview. Every answer goes through a schema, so a malformed one
 * rejects instead of reaching the caller. Only the two writes translate refusals.
 */
import type { HttpClient } from '#/core/http/http-client';

import { refusalOr } from './errors';
import {
  type AccountDeletionPreview,
  AccountDeletionPreviewDtoSchema,
  type AccountDeletionStatus,
  AccountDeletionStatusDtoSchema,
} from './schemas';

const PATH = '/api/clients/me/delete-account';

/** The proof that it is the user who asks. */
export type DeletionReauth = { method: 'email-code'; code: string } | { method: 'google'; idToken: string };

export interface DeletionRequest {
  /** The typed word. */
  confirmation: string;
  notifyClients: boolean;
  reauth: DeletionReauth;
}

export class HttpAccountDeletionRepository {
  constructor(private readonly http: HttpClient) {}

  async getStatus(): Promise<AccountDeletionStatus> {
    return AccountDeletionStatusDtoSchema.parse(await this.http.get(PATH));
  }

  async getPreview(): Promise<AccountDeletionPreview> {
    return AccountDeletionPreviewDtoSchema.parse(await this.http.get(`${PATH}/preview`));
  }

  async request(request: DeletionRequest): Promise<AccountDeletionStatus> {
    try {
      // The await has to stay inside the try: a promise returned as it is would reject past the
      // catch.
      return AccountDeletionStatusDtoSchema.parse(await this.http.post(PATH, request));
    } catch (error) {
      throw refusalOr(error);
    }
  }

  async cancel(): Promise<AccountDeletionStatus> {
    try {
      return AccountDeletionStatusDtoSchema.parse(await this.http.delete(PATH));
    } catch (error) {
      throw refusalOr(error);
    }
  }
}
