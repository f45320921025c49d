// What a button does when its request gets no answer, and a window when the answer comes too late.
import {
  CS154_PlayerMoveSchema,
  CS156_StopMoveSchema,
  CS162_ChangeBlockSchema,
  CS170_ChangeAreaSchema,
} from '#proto/common';
import { CS1666_ElfMoveSchema, CS1667_ElfChangeBlockSchema } from '#proto/elf';
import { CS527_PetMoveSchema, CS528_PetChangeBlockSchema } from '#proto/pet';
import { EventEnum } from '../../src/core/EventEnum';
import { MessageManager } from '../../src/core/MessageManager';
import type { Node } from '../../src/kit/display/Node';
import { ClientSocket } from '../../src/net/ClientSocket';
import { messageId } from '../../src/net/messageId';
import { closeAll, isAt, open, type Place, refuseListeners, turnTo, windowOf } from './desk';
import { pathOf } from './finger';
import { deliver, holdBack, overhear, type Request } from './line';
import { buttonsOf, isLocked, press, wanting } from './presses';
import { trail } from './randomTaps';
import { expectReconnect, quiet, wait } from './time';

/** Milliseconds after which a button has to take a press again. */
const PATIENCE = 6000;

/** What became of a press. */
export interface Pressed {
  /** The item that it has offered to buy instead. */
  lacks?: string;
  /** The realm got its request after the window had closed. */
  hasAsked?: boolean;
}

/** Where he and his companions are is told whenever they get on, whatever window is open. */
const WALKING = [
  CS154_PlayerMoveSchema,
  CS156_StopMoveSchema,
  CS162_ChangeBlockSchema,
  CS170_ChangeAreaSchema,
  CS527_PetMoveSchema,
  CS528_PetChangeBlockSchema,
  CS1666_ElfMoveSchema,
  CS1667_ElfChangeBlockSchema,
].map((schema) => messageId(schema));
export const isOfWindow = ({ id }: Pick<Request, 'id'>) => !WALKING.includes(id);

const tried = new Set<string>();

/** A button that does not give up by itself must do so on a refusal, and with a new connection. */
async function checkLock(button: Node, requests: Request[]) {
  const path = `${pathOf(button)}, which sends ${requests.map(({ id }) => id).join()},`;
  const isLockedAfter = async (mishap?: () => void) => {
    mishap?.();
    await wait(PATIENCE);
    return isLocked(button);
  };
  if (!(await isLockedAfter())) return;
  if (await isLockedAfter(() => MessageManager.event(EventEnum.SERVER_TIP)))
    throw new Error(`${path} stays locked after a refusal`);
  if (await isLockedAfter(cutConnection)) throw new Error(`${path} stays locked after a lost connection`);
}

function cutConnection() {
  expectReconnect();
  ClientSocket.websocket.close();
}

/** Presses a button of the open window that has not had its turn. Nothing when there is none. */
export async function pressNext(place: Place): Promise<Pressed | undefined> {
  const keyOf = (node: Node) => `${place.name} ${place.page} ${pathOf(node)}`;
  const button = buttonsOf(place).find((node) => !tried.has(keyOf(node)));
  if (!button) return undefined;
  trail.push(`press ${pathOf(button)}`);
  wanting.itemId = undefined;
  const key = keyOf(button);
  const requests = await press(button);
  const { itemId: lacks } = wanting;
  // It gets another turn once he has the item.
  tried.add(lacks && !tried.has(`${key} ${lacks}`) ? `${key} ${lacks}` : key);
  if (!requests.length) return { lacks };
  // A button that sends him on his way has nothing to do while he walks.
  if (requests.some(isOfWindow)) await checkLock(button, requests);
  closeAll();
  deliver(requests);
  await quiet();
  return { hasAsked: true };
}

/** Opens it, and closes it before the realm has heard of that. */
export async function closeEarly(place: Place) {
  const requests = await holdBack(async () => {
    await open(place);
    closeAll();
    refuseListeners();
  });
  deliver(requests);
  await quiet();
}

/** What each window has asked for in vain. */
const unanswered = new Map<Place, number[]>();

/** Opens it while the connection is dead and nobody knows yet. */
export async function openUnheard(place: Place) {
  const first = await holdBack(() => open({ name: place.name }));
  // What a page has asked that was open before this one is of no use any more.
  const requests = isAt(place) ? first : await holdBack(() => turnTo(place));
  unanswered.set(
    place,
    requests.filter(isOfWindow).map(({ id }) => id),
  );
}

/** Answers the windows of `openUnheard` that are still open with a new connection, and have not asked again. */
export async function leftWaiting(): Promise<string[]> {
  const asked = new Set<number>();
  const stop = overhear((id) => asked.add(id));
  cutConnection();
  await wait(PATIENCE);
  stop();
  const waiting = [...unanswered].flatMap(([place, ids]) => {
    const forgotten = windowOf(place) ? ids.filter((id) => !asked.has(id)) : [];
    return forgotten.length
      ? `${place.name} ${place.page ?? ''} does not ask for ${forgotten.join()} again`
      : [];
  });
  unanswered.clear();
  return waiting;
}
