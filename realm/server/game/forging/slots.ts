// What all kinds of forging share: a number for each slot of each rebirth level, which counts while a piece is worn.
import { ItemContainControl } from '../../../../src/modules/bag/ItemContainControl';
import { forgedSlots } from '../../../../src/modules/forging/terms';
import { refuse } from '../../amounts';
import { equipTemplate, inventoryOf } from '../../items/Inventory';
import type { Player } from '../../Player';
import { did } from '../../rules/deeds';
import { demandOpen } from '../../rules/systems';

const TIP_NOT_WORN = 16_101;
export const TIP_AT_TOP = 16_102;

export type Art = 'strengthen' | 'castingSoul' | 'star' | 'superStar' | 'luck';

declare module '../../rules/deeds' {
  interface Deeds {
    forge: { art: Art; lv: number };
  }
}

/** Named as the messages name it. */
export interface Place {
  readonly zhuanshengLv: number;
  readonly pos: number;
}

const kept = (player: Player) => player.keep('forging', (): Record<string, number | undefined> => ({}));
const keyOf = (art: Art, { zhuanshengLv, pos }: Place) => `${art}_${zhuanshengLv}_${pos}`;

export const levelAt = (player: Player, art: Art, place: Place) => kept(player)[keyOf(art, place)] ?? 0;

/** Answers the new level. */
export function raise(player: Player, art: Art, place: Place): number {
  const lv = (kept(player)[keyOf(art, place)] = levelAt(player, art, place) + 1);
  did(player, { kind: 'forge', art, lv });
  return lv;
}

export const rebirthLevels = ({ state }: Player) =>
  Array.from({ length: state.zhuanshengLv + 1 }, (_, rebirths) => rebirths);

export function pieceAt(player: Player, { zhuanshengLv, pos }: Place) {
  if (zhuanshengLv < 0 || zhuanshengLv > player.state.zhuanshengLv) return undefined;
  const held = inventoryOf(player).at(ItemContainControl.getZsContainType(zhuanshengLv), pos);
  return held && equipTemplate(held.id);
}

export const wornPlaces = (player: Player): Place[] =>
  rebirthLevels(player).flatMap((zhuanshengLv) =>
    forgedSlots.map((pos) => ({ zhuanshengLv, pos })).filter((place) => pieceAt(player, place)),
  );

/** Tells why not. */
export const mayForge = (player: Player, systemId: number, place: Place) =>
  demandOpen(player, systemId) && (!!pieceAt(player, place) || refuse(player, TIP_NOT_WORN));

/** A record for each rebirth level, with all slots: the client finds the suits by their places in it. */
export const levelRecords = (player: Player, art: Art) =>
  rebirthLevels(player).map((zhuanshengLv) => ({
    zhuanshengLv,
    equipPosMap: forgedSlots.map((pos) => ({ key: pos, value: levelAt(player, art, { zhuanshengLv, pos }) })),
  }));
