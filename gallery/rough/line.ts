// Sits between the client and its sockets: knows when the realm has answered everything, and holds requests back.
import { CS6_PingSchema } from '#proto/common';
import type { SocketClient } from '../../src/kit/net/SocketClient';
import { ClientSocket } from '../../src/net/ClientSocket';
import { ProtoIDEnums } from '../../src/net/ProtoIDEnums';
import { readFrames } from '../../src/net/readFrames';

export interface Request {
  id: number;
  frame: Uint8Array<ArrayBuffer>;
}

const { websocket } = ClientSocket;
const write = websocket.send.bind(websocket);
const unansweredPings = new Map<SocketClient, number>();
let held: Request[] | undefined;
let heard: ((id: number) => void)[] = [];
let hearAnswer = () => {};

const openSockets = () =>
  [websocket['main'], websocket['cross']].filter((socket) => !!socket).filter(({ connected }) => connected);

function countPing(socket: SocketClient) {
  if (!unansweredPings.has(socket)) {
    socket.on('message', unansweredPings, (data: ArrayBuffer) =>
      readFrames(data, (id) => {
        if (id !== ProtoIDEnums.PING) return;
        unansweredPings.set(socket, Math.max(unansweredPings.get(socket)! - 1, 0));
        hearAnswer();
      }),
    );
  }
  unansweredPings.set(socket, (unansweredPings.get(socket) ?? 0) + 1);
}

websocket.send = (id, frame) => {
  if (id === ProtoIDEnums.PING) openSockets().forEach(countPing);
  else {
    for (const hear of heard) hear(id);
    if (held) return void held.push({ id, frame });
  }
  write(id, frame);
};

const { fetch } = window;
let visits = 0;

/** A top-up is paid by the page, not by the socket. */
window.fetch = async (...terms) => {
  visits++;
  try {
    return await fetch(...terms);
  } finally {
    visits--;
  }
};
export const isVisiting = () => visits > 0;

export const pause = () => new Promise((next) => setTimeout(next));

/** The realm answers in order: once a ping is back, so is all that was asked before it. */
export async function echo() {
  ClientSocket.send(CS6_PingSchema);
  // The browser makes short pauses four milliseconds long; but a lost connection answers nothing.
  while (openSockets().some((socket) => unansweredPings.get(socket)))
    await Promise.race([new Promise<void>((answered) => (hearAnswer = answered)), pause()]);
}

/** Tells the id of every request from now on, until what it answers is called. */
export function overhear(hear: (id: number) => void): () => void {
  heard = [...heard, hear];
  return () => (heard = heard.filter((other) => other !== hear));
}

/** No request leaves while the work is done. They are lost, unless they are given to `deliver`. */
export async function holdBack(work: () => unknown): Promise<Request[]> {
  const requests: Request[] = (held = []);
  try {
    await work();
  } finally {
    held = undefined;
  }
  return requests;
}

export function deliver(requests: Request[]) {
  for (const { id, frame } of requests) write(id, frame);
}
