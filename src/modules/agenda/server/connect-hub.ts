import { type HubConnection, HubConnectionBuilder, LogLevel } from '@microsoft/signalr';

export function connectHub(address: string, accessTokenFactory: () => Promise<string>): HubConnection {
  return (
    new HubConnectionBuilder()
      // The server lets every origin in, which browsers allow only without credentials of their own.
      .withUrl(address, { accessTokenFactory, withCredentials: false })
      .configureLogging(LogLevel.None)
      .build()
  );
}
