/*
 * Answers what the window of field bosses asks: which kind suits the player's level, where such
 * bosses stand and how many are alive, and what notable gear they dropped. The drop records are
 * filled by the loot deeds that come in through `happened`, and are shared by all players of the
 * realm. Counts are taken from the scene at each request and are not stored.
 */
import * as monster from '#proto/monster';
import { bossTables } from '../../../src/modules/battleBoss/tables';
import { sceneTables } from '../../../src/world/scene/tables';
import { maps } from '../../content/maps';
import { Monster } from '../combat/Monster';
import { on } from '../feature';
import type { GameServer } from '../GameServer';
import { equipTemplate } from '../items/Inventory';
import type { Player } from '../Player';
import type { Deed } from '../rules/deeds';
import { sceneOf } from '../scene/Scene';
import { rowsOf } from '../tables';

/**
 * For the whole realm, not for each player.
 */
const KEPT = 50;
/** Qualities from which a piece is recorded, and from which it is marked. */
const NOTABLE = 3;
/**
 * Quality 3 or 4 is recorded without the mark, 5 and above with it.
 */
const TOP = 5;

interface DropRecord {
  monsterTemplateId: string;
  itemId: string;
  isTop: boolean;
  time: number;
  playerName: string;
}

/** The latest first. */
const recordsOf = (game: GameServer) => game.keep('boss drops', () => ({ list: [] as DropRecord[] }));

/** An empty map stands still: there a boss whose time has come still lies dead, and rises when somebody arrives. */
function countBosses(game: GameServer, mapId: string, subType: number): number {
  // A boss that died at 1,000 with a respawn of 60,000 counts again from 61,000 on. Without a
  // respawn time the sum is Infinity, so once dead it is not counted.
  return [...sceneOf(game).map(mapId)!.sprites.values()]
    .filter((sprite) => sprite instanceof Monster)
    .filter(({ template }) => template.subType === subType)
    .filter(({ isDead, diedAt, options }) => !isDead || diedAt + (options.respawn ?? Infinity) <= game.now())
    .length;
}

export const messages = [
  on(monster.CS187_GetYeWaiMapSubTypeSchema, (player) => {
    const { lv } = player.common;
    // Both bounds belong to the range. The first shown row that fits wins; if none does, the
    // answer has no kind.
    const suited = rowsOf(bossTables.worldBossRows).find(
      ({ isShow, minLv, maxLv }) => isShow && minLv <= lv && lv <= maxLv,
    );
    player.send(monster.SC187_GetYeWaiMapSubTypeSchema, { subType: suited?.bossType });
  }),
  on(monster.CS178_JiZhanBossInfoSchema, (player, { bossSubType }) => {
    // Maps that are copies are left out. A map where all such bosses are dead stays listed, with a
    // count of 0.
    const info = maps
      .filter(
        ({ config, monsters }) =>
          !config?.copyType && monsters.some(({ template }) => template?.subType === bossSubType),
      )
      .map(({ id }) => ({ mapId: id, count: countBosses(player.game, id, bossSubType) }));
    player.send(monster.SC178_JiZhanBossInfoSchema, { bossSubType, info });
  }),
  on(monster.CS179_JiZhanBossDropRecordSchema, (player) =>
    player.send(monster.SC179_JiZhanBossDropRecordSchema, recordsOf(player.game)),
  ),
];

/** Only of bosses with a type, and only gear: coins and stones are for all who took part. */
export function happened({ game, common }: Player, deed: Deed) {
  if (deed.kind !== 'loot' || !rowsOf(sceneTables.monsterTemps)[deed.monsterId]?.subType) return;
  // What has no equipment template gets quality 0 and drops out here, which keeps coins and stones
  // away.
  const news = deed.itemIds.flatMap((itemId) => {
    const quality = equipTemplate(itemId)?.quality ?? 0;
    if (quality < NOTABLE) return [];
    return {
      monsterTemplateId: deed.monsterId,
      itemId,
      isTop: quality >= TOP,
      time: game.now(),
      playerName: common.name,
    };
  });
  const records = recordsOf(game);
  // New records go in front, so the cut takes the oldest: 48 kept and 5 new make 53, and 3 fall
  // off. The list is replaced inside the kept object, which itself stays the same.
  records.list = [...news, ...records.list].slice(0, KEPT);
}
