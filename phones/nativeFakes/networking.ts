import { Buffer } from 'node:buffer';
import type { ClientRequest } from 'node:http';
import { emitDeviceEvent } from './app';
import { phoneOptions } from './phoneOptions';
import { sendHttpRequest } from './requests';

interface Body {
  string?: string;
  base64?: string;
}

interface Query {
  method: string;
  url: string;
  headers: Record<string, string>;
  data: Body;
  responseType: string;
}

const requests = new Map<number, ClientRequest | undefined>();
let lastId = 0;

const toBytes = ({ string, base64 }: Body) => (base64 === undefined ? string : Buffer.from(base64, 'base64'));

function start(id: number, { method, url, headers, data, responseType }: Query): void {
  const complete = (reason: string | null) =>
    emitDeviceEvent('didCompleteNetworkResponse', [id, reason, false]);
  const outgoing = sendHttpRequest(
    url,
    { method, headers, body: toBytes(data) },
    (message) => {
      const received = Object.fromEntries(
        Object.entries(message.headers).map(([name, value]) => [name, String(value)]),
      );
      emitDeviceEvent('didReceiveNetworkResponse', [id, message.statusCode, received, url]);
      const chunks: Buffer[] = [];
      message.on('data', (chunk: Buffer) => chunks.push(chunk));
      message.on('error', ({ message: reason }) => complete(reason));
      message.on('end', () => {
        const text = Buffer.concat(chunks).toString(responseType === 'base64' ? 'base64' : 'utf8');
        emitDeviceEvent('didReceiveNetworkData', [id, text]);
        complete(null);
      });
    },
    complete,
  );
  requests.set(id, outgoing);
}

type SendOnAndroid = [
  method: string,
  url: string,
  id: number,
  headers: [string, string][],
  data: Body,
  responseType: string,
];

/** The native side of `XMLHttpRequest`. */
export const networking = {
  sendRequest:
    phoneOptions.system === 'ios'
      ? (query: Query, tellId: (id: number) => void) => {
          const id = ++lastId;
          tellId(id);
          start(id, query);
        }
      : (...[method, url, id, headers, data, responseType]: SendOnAndroid) =>
          start(id, { method, url, headers: Object.fromEntries(headers), data, responseType }),
  abortRequest: (id: number) => requests.get(id)?.destroy(),
};
