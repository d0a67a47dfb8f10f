import type { HttpClient } from '#/core/http/http-client';

export interface PushDevice {
  token: string;
  platform: 'android';
  /** In which language the notices are written. */
  locale: string;
  appVersion: string | null;
}

export class HttpPushDeviceRepository {
  constructor(private readonly http: Pick<HttpClient, 'put' | 'post'>) {}

  async register(device: PushDevice): Promise<void> {
    await this.http.put('/api/clients/me/push-devices', device);
  }

  /** In the name of whoever the access token belongs to, who may have signed out. */
  async remove(token: string, accessToken: string): Promise<void> {
    await this.http.post('/api/clients/me/push-devices/remove', { token }, { accessToken });
  }
}
