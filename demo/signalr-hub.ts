import { type IncomingMessage, type Server, ServerResponse } from 'node:http';
import type { Socket } from 'node:net';

import { type WebSocket, WebSocketServer } from 'ws';

import { jsonOrNull } from '../src/core/http/json-or-null';

/** Ends every message. */
const SEPARATOR = '\u001E';
const PING = { type: 6 };
/** Clients give up after twice as long without a word. */
const PING_INTERVAL_MS = 15_000;

/** What a client is told that asks how to connect. */
export const NEGOTIATION = {
  negotiateVersion: 1,
  availableTransports: [{ transport: 'WebSockets', transferFormats: ['Text'] }],
};

/** The server's side of a SignalR hub that only tells, in JSON. */
export class SignalRHub {
  private readonly server = new WebSocketServer({ noServer: true });
  private readonly groups = new Map<WebSocket, string>();
  private readonly pings = setInterval(() => {
    for (const socket of this.groups.keys()) send(socket, PING);
  }, PING_INTERVAL_MS).unref();

  /** Takes a client into a group, once it has shaken hands. */
  connect(request: IncomingMessage, group: string): void {
    this.server.handleUpgrade(request, request.socket, Buffer.alloc(0), (socket) => {
      socket.once('message', (message) => {
        const greeting = jsonOrNull(String(message).split(SEPARATOR)[0]!) as { protocol?: string } | null;
        if (greeting?.protocol !== 'json') return send(socket, { error: 'Only JSON is spoken here.' });
        send(socket, {});
        this.groups.set(socket, group);
      });
      socket.on('close', () => this.groups.delete(socket));
      // It closes by itself after one.
      socket.on('error', () => {});
    });
  }

  tell(group: string, target: string, ...args: unknown[]): void {
    for (const [socket, itsGroup] of this.groups) {
      if (itsGroup === group) send(socket, { type: 1, target, arguments: args });
    }
  }

  close(): void {
    clearInterval(this.pings);
    for (const socket of this.server.clients) socket.terminate();
  }
}

function send(socket: WebSocket, message: object): void {
  socket.send(JSON.stringify(message) + SEPARATOR);
}

/** Has requests for another protocol answered like all others, so that the same rules hold for them. */
export function routeUpgrades(
  server: Server,
  route: (request: IncomingMessage, response: ServerResponse) => void,
): void {
  server.on('upgrade', (request, socket) => {
    const response = new ServerResponse(request);
    response.assignSocket(socket as Socket);
    // Whoever asked may have left before the answer.
    socket.on('error', () => {});
    response.on('finish', () => socket.end());
    route(request, response);
  });
}
