import type { RequestOptions } from './http-client';

export interface StaffRequestOptions extends RequestOptions {
  /**
   * The company that the request is made for. The staff session may pass to another company while the screens and
   * syncs of this one still run: such a request fails instead of going out in the other's name.
   */
  companyId: string;
}

/** Requests as a member of a company's staff. */
export interface StaffHttpClient {
  get(path: string, options: StaffRequestOptions): Promise<unknown>;
  post(path: string, body: unknown, options: StaffRequestOptions): Promise<unknown>;
  put(path: string, body: unknown, options: StaffRequestOptions): Promise<unknown>;
  patch(path: string, body: unknown, options: StaffRequestOptions): Promise<unknown>;
  delete(path: string, options: StaffRequestOptions): Promise<unknown>;
  postForm(path: string, form: FormData, options: StaffRequestOptions): Promise<unknown>;
}
