import {
  CS1310_NineTowerInfoSchema,
  CS1312_NineTowerTakeSchema,
  CS1313_NineTowerExitSchema,
  SC1310_NineTowerInfoSchema,
} from '#proto/copymap';
import { ActivityIds } from '../../../src/core/ActivityIds';
import { GameEnum } from '../../../src/core/GameEnum';
import { SECOND } from '../../../src/core/timeUnits';
import { HuoYueDuTaskMainEnum } from '../../../src/modules/daily/tables';
import { demonTowerTables, type TbDemonTower } from '../../../src/modules/demonTower/tables';
import { Claim, TIP_BOSS_LIVES } from '../../../src/modules/demonTower/terms';
import { demonStoreys } from '../../content/tables/demonStoreys';
import { tell } from '../amounts';
import { LevelledFoe } from '../bosses/LevelledFoe';
import type { Fighter } from '../combat/Fighter';
import { Monster } from '../combat/Monster';
import { runOf, startCopy } from '../copies/CopyRun';
import { packOf } from '../copies/waves';
import { type Feature, on } from '../feature';
import type { Player } from '../Player';
import { countOf } from '../rules/conditions';
import { did } from '../rules/deeds';
import { demandAlive } from '../rules/entering';
import { itemPairs } from '../rules/itemPairs';
import { award } from '../rules/post';
import { demandSection, runningSection, showButton } from '../rules/schedules';
import { TIP_COPY_OVER } from '../rules/tips';
import { items, trade } from '../rules/trade';
import type { Instance } from '../scene/Instance';
import { sceneOf } from '../scene/Scene';
import { rowsOf } from '../tables';

declare module '../rules/deeds' {
  interface Deeds {
    /** The reward of a storey has been paid. */
    demonTower: { storey: number };
  }
}

const TIP_TOPPED_ALREADY = 20200;
/** Takes the seconds that are left. */
const TIP_TOPPED = 20202;
/** Takes the storey. */
const TIP_REACHED = 20204;
const GUARDS = 6;
const GUARDS_RETURN = 8000;
const OVER_CD = 2000;
/** To pick up what the last boss and its guards have dropped. */
const AFTERMATH = 25_000;
const letter = { title: '九层妖塔奖励', content: '背包已满，这是你登顶九层妖塔所得的奖励。' };

const lateLetter = { title: '九层妖塔奖励', content: '时间已到，这是你击败本层妖将所得的奖励。' };

/** Whoever has outgrown the tower meets its top at his own level, and all below it in the same distance as ever. */
export class Dweller extends LevelledFoe {
  protected override levelFor({ player }: Pick<Fighter, 'player'>): number {
    return this.template.lv + Math.max(0, (player?.common.lv ?? 0) - demonStoreys.at(-1)!.level);
  }
}

/** How far he has come in the section that ends at `end`; it outlasts leaving. */
const climb = (player: Player) => player.keep('demonTower', () => ({ end: 0, storey: 1, isBossDown: false }));
const storeyOf = (player: Player): TbDemonTower =>
  rowsOf(demonTowerTables.tbDemonTowerData)[climb(player).storey];

/** While he stands on his storey, and the activity lasts. */
function activeRun(player: Player) {
  const run = runOf(player);
  return run && !run.outcome && run.map.facts.id === storeyOf(player).mapId ? run : undefined;
}

function show(player: Player, leftTime = Math.max(climb(player).end - player.game.now(), 0)) {
  const { storey, isBossDown } = climb(player);
  player.send(SC1310_NineTowerInfoSchema, {
    leftTime,
    num: storey,
    bossStatus: Number(isBossDown),
  });
}

function enterStorey(player: Player) {
  const { mapId, bossIda, npcId } = storeyOf(player);
  const { end, isBossDown } = climb(player);
  const { map } = startCopy(player, mapId, {
    lasts: end - player.game.now(),
    overCd: npcId ? OVER_CD : AFTERMATH,
    arrived: () => show(player),
    ended({ map }, outcome) {
      if (outcome !== 'lost') return;
      tell(player, TIP_REACHED, storeyOf(player).mapName);
      payLate(player);
      // There is no result to be read; but he may still fetch what lies there.
      if (!sceneOf(player).stayOf(player)) map.closeAfter(OVER_CD);
    },
  });
  for (let i = 0; i < GUARDS; i++) sendGuard(player, map);
  const boss = packOf(bossIda);
  if (!isBossDown) map.spawn(boss.templateId, boss.tile, 0, { kind: Dweller });
}

/** Nothing but his claim is left to do: its boss lies, and he holds what that costs. */
function isDone(player: Player): boolean {
  const { npcId, needToken } = storeyOf(player);
  return (
    climb(player).isBossDown &&
    !!npcId &&
    itemPairs(needToken).every(({ id, count }) => countOf(player, id) >= count)
  );
}

function sendGuard(player: Player, map: Instance) {
  if (isDone(player) || map.isDecided) return;
  const { templateId, tile, radius } = packOf(storeyOf(player).bossIdb, GUARDS);
  map.spawn(templateId, tile, radius, { kind: Dweller });
}

/** Nobody goes on with a storey that is done: its guards flee. Until then others take the places of the fallen. */
function replace({ isBoss }: Monster, player: Player, map: Instance) {
  if (!isDone(player)) {
    if (!isBoss) map.after(GUARDS_RETURN, () => sendGuard(player, map));
    return;
  }
  for (const one of map.sprites.values()) if (one instanceof Monster && !one.isDead) map.remove(one);
}

function claim(player: Player, type: number) {
  const { id, npcId, needToken, needGold, rewardMagicAtt } = storeyOf(player);
  if (!activeRun(player)) return tell(player, TIP_COPY_OVER);
  if (!npcId || (type !== Claim.SINGLE && type !== Claim.DOUBLE) || !demandAlive(player)) return;
  if (!climb(player).isBossDown) return tell(player, TIP_BOSS_LIVES);
  const cost = type === Claim.DOUBLE ? [{ of: 'gold', count: needGold } as const] : itemPairs(needToken);
  if (!trade(player, cost, itemPairs(rewardMagicAtt, type))) return;
  Object.assign(climb(player), { storey: id + 1, isBossDown: false });
  did(player, { kind: 'demonTower', storey: id });
  show(player);
  enterStorey(player);
}

/** The time is up, and he hasn't claimed what he has won: he gets it for the tokens that he holds. */
function payLate(player: Player) {
  const { id, npcId, needToken, rewardMagicAtt } = storeyOf(player);
  if (!npcId || !climb(player).isBossDown || !trade(player, itemPairs(needToken), [])) return;
  award(player, itemPairs(rewardMagicAtt), lateLetter);
  did(player, { kind: 'demonTower', storey: id });
}

export const copyEntrances: Feature['copyEntrances'] = {
  /** Whichever storey he asks for, he comes to the one that he has reached. */
  [GameEnum.MAP_COPY_TYPE_DEMON_TOWER](player) {
    const section = demandSection(player, ActivityIds.DEMON_TOWER);
    if (!section) return;
    if (climb(player).end !== section.end)
      Object.assign(climb(player), { end: section.end, storey: 1, isBossDown: false });
    if (climb(player).isBossDown && !storeyOf(player).npcId) tell(player, TIP_TOPPED_ALREADY);
    else enterStorey(player);
  },
};

/** Guards give tokens only while the storey's claim lacks some: there is nothing to hoard. */
export function slain(monster: Monster, player: Player) {
  const run = runOf(monster.map);
  if (!run || activeRun(player) !== run) return;
  const { id, npcId, needToken, rewardMagicAtt } = storeyOf(player);
  if (!monster.isBoss) {
    const [{ id: token, count: needed }] = itemPairs(needToken);
    if (npcId && countOf(player, token) < needed) trade(player, [], [items(token)]);
    return replace(monster, player, run.map);
  }
  climb(player).isBossDown = true;
  show(player);
  if (npcId) return replace(monster, player, run.map);
  award(player, itemPairs(rewardMagicAtt), letter);
  tell(player, TIP_TOPPED, AFTERMATH / SECOND);
  did(player, { kind: 'demonTower', storey: id });
  run.finish('won');
  show(player, AFTERMATH);
  ready(player);
}

export function ready(player: Player) {
  const { end, isBossDown } = climb(player);
  const isOver =
    end === runningSection(player.game, ActivityIds.DEMON_TOWER)?.end &&
    isBossDown &&
    !storeyOf(player).npcId;
  showButton(player, ActivityIds.DEMON_TOWER, isOver);
}

export const messages = [
  on(CS1310_NineTowerInfoSchema, (player) => show(player)),
  on(CS1312_NineTowerTakeSchema, (player, { type }) => claim(player, type)),
  on(CS1313_NineTowerExitSchema, (player) => {
    if (player.common.mapId === storeyOf(player).mapId) sceneOf(player).goBack(player);
  }),
];

export const dailyDeeds: Feature['dailyDeeds'] = {
  [HuoYueDuTaskMainEnum.DEMONTOWER]: ({ kind }) => kind === 'demonTower',
};
