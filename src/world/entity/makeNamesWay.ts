import { Global } from '../../core/Global';
import { ComponentConst } from './ComponentConst';
import type { HeadComponent, Heads } from './components/HeadComponent';
import { EntityType } from './EntityType';
import type { GameEntity } from './GameEntity';
import { isMate } from './isMate';

const { ELFT, GATHER, MONSTER, NPC, PET, PLAYER, ROBOTPLAYER, TELEPORT } = EntityType;

/** Those who come first are read where two names lie upon each other. All others are always read. */
const kinds: readonly (readonly number[])[] = [
  [NPC, GATHER, TELEPORT],
  [PLAYER, ROBOTPLAYER],
  [MONSTER],
  [PET, ELFT],
];
/**
 * Before all kinds: what he is to choose from, which is told by its words alone, and whoever says something; his mates,
 * as he knows his own name; he himself; and whom he has chosen.
 */
const CHOSEN = 4;

/** Smaller than whom they follow: their names would lie over his body. */
const COMPANIONS = CHOSEN + 3;

/** Emptied, but never cut short: a list would give its memory back, and ask for it again in a moment. */
const seen: (HeadComponent | undefined)[] = [];
const hero: (HeadComponent | undefined)[] = [];
const ranks: number[] = [];
const nobody: Heads = [];

/** Many stand close together: of two names that lie upon each other, one goes. */
export function makeNamesWay() {
  const { list } = Global.model.entityMgr;
  let count = 0;
  for (let i = 0; seen[i]; i++) seen[i] = undefined;
  hero[0] = undefined;
  for (let i = 0; i < list.length; i++) ranks[i] = rankOf(list[i]);
  for (let rank = 0; rank < CHOSEN + kinds.length; rank++) {
    // Whoever stands before the player would write over his body; who has something for him may.
    const bodies = rank === COMPANIONS ? seen : rank > CHOSEN ? hero : nobody;
    for (let i = 0; i < list.length; i++) {
      const head = ranks[i] === rank ? list[i].getComponent(ComponentConst.HEAD) : undefined;
      if (head && list[i].isMain) hero[0] = head;
      if (head?.giveWay(rank ? seen : nobody, bodies)) seen[count++] = head;
    }
  }
}

function rankOf(entity: GameEntity): number {
  const { selection, task, taskProxy } = Global.model;
  const head = entity.getComponent(ComponentConst.HEAD);
  if (!head) return -1;
  if (head.isSpeaking) return 0;
  if (entity.entityType === GATHER && taskProxy.isLeftToHim && task.asksFor(entity)) return 0;
  if (entity.isMain) return 2;
  if (entity.entityType === PLAYER && isMate(entity)) return 1;
  if (entity === selection.selectEntity) return 3;
  for (let i = 0; i < kinds.length; i++) if (kinds[i].includes(entity.entityType)) return CHOSEN + i;
  return -1;
}
