/*
 * Builds gallery samples that put the player into a dungeon without a server. `params` first sets
 * the scene as if he had entered, then makes the server's message and hands it straight to the
 * handler registered for it.
 */
import { create, type MessageInitShape } from '@bufbuild/protobuf';
import { SC180_CopyInsideInfoSchema } from '#proto/copymap';
import type { WindowSample } from '../../../gallery/windowSamples';
import { Global } from '../../core/Global';
import { MINUTE } from '../../core/timeUnits';
import { ClientSocket } from '../../net/ClientSocket';
import { messageId } from '../../net/messageId';
import { getCopyBaseByType } from '../copy/CopyBase';

const inside = SC180_CopyInsideInfoSchema;

/** For a sample of what shows in a dungeon of that kind: he has come there, and been told of it. */
export const inDungeon = (
  copyType: number,
  told: MessageInitShape<typeof inside> = {},
  setScene?: () => void,
) =>
  ({
    withoutRealm: true,
    params() {
      const { scene } = Global.model;
      // The first map of that kind is taken; there must be one, as its id is read below.
      const map = Object.values(scene.mapCfgClient).find((one) => one.copyType === copyType)!;
      const curCopy = getCopyBaseByType(copyType);
      Object.assign(scene, { currentMapID: map.id, currentMap: map, curCopy });
      // Runs after the defaults, so it can replace them, and before the message, so the handler
      // already finds its changes.
      setScene?.();
      const endTime = Global.serverTime + 5 * MINUTE;
      // `told` comes last and wins: `{ killCount: 10 }` gives 10 of 10 instead of 3.
      const message = create(inside, { monsterCount: 10, killCount: 3, endTime, ...told });
      // With no handler registered for the message, nothing is told and only the scene is set.
      ClientSocket.websocket['handlers'].get(messageId(inside))?.runWith(message);
    },
  }) satisfies WindowSample;
