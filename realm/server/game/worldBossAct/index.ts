import {
  CS1096_BossZhuWeiBuffSchema,
  SC1095_WorldbossDamageRankSchema,
  SC1096_BossZhuWeiBuffSchema,
} from '#proto/activity';
import { ActivityIds } from '../../../../src/core/ActivityIds';
import { MINUTE } from '../../../../src/core/timeUnits';
import { dailyTables, HuoYueDuTaskMainEnum } from '../../../../src/modules/daily/tables';
import { userTables } from '../../../../src/modules/user/tables';
import {
  End,
  endWords,
  INSPIRE_SETTING,
  readInspireTerms,
  SHARES_SETTING,
  shareOf,
} from '../../../../src/modules/worldBossAct/terms';
import { WORLD_BOSS_MAP } from '../../../content/maps/places/worldBossAct';
import { tell } from '../../amounts';
import { callBoss, callVolunteers } from '../../bosses/callBoss';
import { Volunteer } from '../../bosses/Volunteer';
import { DamageLedger } from '../../combat/DamageLedger';
import type { Hit } from '../../combat/hooks';
import { Monster } from '../../combat/Monster';
import { type Feature, on } from '../../feature';
import type { GameServer } from '../../GameServer';
import type { Player } from '../../Player';
import { did } from '../../rules/deeds';
import { award } from '../../rules/post';
import { isResident, residentsOf } from '../../rules/residents';
import { demandSection, runningSection, showButton } from '../../rules/schedules';
import { items, trade } from '../../rules/trade';
import type { Instance } from '../../scene/Instance';
import { sceneOf } from '../../scene/Scene';
import type { SceneMap } from '../../scene/SceneMap';
import { rowsOf } from '../../tables';

declare module '../../rules/deeds' {
  interface Deeds {
    /** The player has fought the world boss to its end, or to that of its time. */
    worldBoss: { rank: number };
  }
}

const TIP_NO_CHEERS_LEFT = 17802;
const TIP_BOSS_DEAD = 17803;
const TIP_WON = 17804;
const RANKING_PERIOD = 1000;
const RANKED = 10;
/** Milliseconds to pick up what the boss has dropped. */
const AFTERMATH = 30_000;

/** The fight of one section, which all players share. It outlasts its map, which closes when the last one leaves. */
interface Fight {
  readonly start: number;
  map: Instance;
  readonly damage: DamageLedger;
  isRankingDue: boolean;
  /** One of `End`. */
  end?: number;
}

/** That of the last section in which somebody came. */
const fights = new WeakMap<GameServer, Fight>();
const fightOn = (map: SceneMap | undefined) => {
  const fight = map && fights.get(map.game);
  return fight?.map === map ? fight : undefined;
};

function fightOf({ start, end }: { start: number; end: number }, map: Instance): Fight {
  const { game } = map;
  const last = fights.get(game);
  if (last?.start === start) return Object.assign(last, { map });
  const kept = record(game);
  if (kept.owed?.start !== start) kept.owed = { start, end, damage: {} };
  const fight: Fight = { start, map, damage: ledgerOf(game, kept.owed.damage), isRankingDue: false };
  fights.set(game, fight);
  game.clock.at(end, () => flee(fight));
  return fight;
}

/** Who has struck the boss of a section and is not paid yet: by id, for how much. */
interface Owed {
  start: number;
  end: number;
  damage: Record<string, number>;
}

/** `wonAt` is the start of the last section whose boss has fallen. */
const record = (game: GameServer) =>
  game.keep<{ wonAt: number; owed?: Owed }>('worldBoss', () => ({ wonAt: 0 }));

function ledgerOf(game: GameServer, damage: Owed['damage']): DamageLedger {
  const ledger = new DamageLedger();
  for (const player of game.findCharacters(Object.keys(damage))) ledger.add(player, damage[player.id]);
  return ledger;
}

/** If the realm has stopped in the middle of it, and nobody comes any more, they are paid all the same. */
export function start(game: GameServer) {
  const { owed } = record(game);
  if (owed)
    game.clock.at(owed.end, () => {
      if (!fights.has(game)) pay(game, ledgerOf(game, owed.damage), End.FLED);
    });
}
const setting = (id: string) => rowsOf(userTables.gameSet)[id].value;
const terms = () => readInspireTerms(setting(INSPIRE_SETTING));

/** How often he has bought each kind in this section; it outlasts leaving. */
function inspirations(player: Player, { start }: Fight): number[] {
  const kept = player.keep('inspiration', () => ({ start, bought: [0, 0] }));
  if (kept.start !== start) Object.assign(kept, { start, bought: [0, 0] });
  return kept.bought;
}

const bonusOf = (player: Player, fight: Fight) =>
  terms().reduce((sum, { percent }, i) => sum + percent * inspirations(player, fight)[i], 0) / 100;

function showInspiration(player: Player, fight: Fight) {
  const left = terms().map(({ times }, i) => times - inspirations(player, fight)[i]);
  player.send(SC1096_BossZhuWeiBuffSchema, {
    buffAdd: fight.end ?? bonusOf(player, fight),
    state: left.join(),
  });
}

const rankingOf = ({ damage }: Fight) =>
  damage.ranking().map((entry) => ({ ...entry, name: entry.player.common.name }));

function showRanking(fight: Fight, to: Iterable<Player> = fight.map.players) {
  const ranking = rankingOf(fight);
  for (const player of to) {
    const myInfo = ranking.find((entry) => entry.player === player);
    player.send(SC1095_WorldbossDamageRankSchema, { list: ranking.slice(0, RANKED), myInfo });
  }
}

export const entrances: Feature['entrances'] = {
  [WORLD_BOSS_MAP](player) {
    const { game } = player;
    const section = demandSection(player, ActivityIds.WORLD_BOSS);
    if (!section) return;
    if (record(game).wonAt === section.start) return tell(player, TIP_BOSS_DEAD);
    const scene = sceneOf(player);
    const map = scene.open(WORLD_BOSS_MAP, {
      key: String(section.start),
      opened(map) {
        const fight = fightOf(section, map);
        const [usual] = [...map.sprites.values()].filter((sprite) => sprite instanceof Monster);
        // One player with those who come to help then needs a third of the time that is left: who hears of it late finds it
        // still, and who is the first to come late can fell it yet.
        const health = Math.ceil((section.end - game.now()) / MINUTE);
        const boss = callBoss(usual, player.common.lv, health);
        callVolunteers(boss, player, residentsOf(game), (one, lost) => count(fight, one, lost));
      },
      arrived(comer, map) {
        showInspiration(comer, fightOn(map)!);
        showRanking(fightOn(map)!, [comer]);
      },
    });
    scene.send(player, map);
  },
};

export const messages = [
  on(CS1096_BossZhuWeiBuffSchema, (player, { type }) => {
    const fight = fightOn(sceneOf(player).instanceOf(player));
    if (!fight) return;
    const place = terms().findIndex((way) => way.type === type);
    if (place >= 0 && !fight.end) {
      const { money, price, times } = terms()[place];
      if (inspirations(player, fight)[place] >= times) tell(player, TIP_NO_CHEERS_LEFT);
      else if (trade(player, [{ of: money, count: price }])) inspirations(player, fight)[place]++;
    }
    showInspiration(player, fight);
  }),
];

/** Of a blow at the boss, by a player or his pet. */
function partiesOf({ caster, target }: Hit): [Player, Fight] | undefined {
  const fight = target instanceof Monster ? fightOn(target.map) : undefined;
  return fight && caster.player ? [caster.player, fight] : undefined;
}

export function softens(hit: Hit) {
  const parties = partiesOf(hit);
  if (parties) hit.amount = Math.round(hit.amount * (1 + bonusOf(...parties)));
}

export function struck(hit: Hit) {
  const [player, fight] = partiesOf(hit) ?? [];
  if (player && fight) count(fight, player, hit.lost);
}

function count(fight: Fight, player: Player, lost: number) {
  if (lost <= 0) return;
  fight.damage.add(player, lost);
  const { owed } = record(fight.map.game);
  if (owed) owed.damage[player.id] = fight.damage.get(player)!;
  if (fight.isRankingDue) return;
  fight.isRankingDue = true;
  fight.map.game.clock.after(RANKING_PERIOD, () => {
    fight.isRankingDue = false;
    showRanking(fight);
  });
}

export function slain({ map }: Monster) {
  const fight = fightOn(map);
  if (!fight || fight.end) return;
  record(map.game).wonAt = fight.start;
  settle(fight, End.FELLED);
}

/** His time is up. */
function flee(fight: Fight) {
  if (fight.end) return;
  settle(fight, End.FLED);
  const { map } = fight;
  for (const one of map.sprites.values())
    if (one instanceof Monster || one instanceof Volunteer) map.remove(one);
}

/** Whoever has struck him is paid for it, also if that was not enough, or he has left since. */
function pay(game: GameServer, damage: DamageLedger, end: number) {
  delete record(game).owed;
  const { huodongName, fbInfoPanelItems } = rowsOf(dailyTables.huodongVos)[ActivityIds.WORLD_BOSS];
  for (const { player, rank } of damage.ranking()) {
    if (isResident(player)) continue;
    const reward = fbInfoPanelItems.map((id) => items(id, shareOf(setting(SHARES_SETTING), rank)));
    award(player, reward, { title: huodongName, content: `${endWords(end)}，你的伤害排在第${rank}名。` });
    tell(player, TIP_WON, rank);
    did(player, { kind: 'worldBoss', rank });
  }
}

function settle(fight: Fight, end: number) {
  const { map } = fight;
  fight.end = end;
  pay(map.game, fight.damage, end);
  showRanking(fight);
  for (const player of map.players) showInspiration(player, fight);
  map.closeAfter(AFTERMATH);
  for (const player of map.game.players.values()) ready(player);
}

export function ready(player: Player) {
  const { game } = player;
  const section = runningSection(game, ActivityIds.WORLD_BOSS);
  showButton(player, ActivityIds.WORLD_BOSS, record(game).wonAt === section?.start);
}

export const dailyDeeds: Feature['dailyDeeds'] = {
  [HuoYueDuTaskMainEnum.KILLDRAGON]: ({ kind }) => kind === 'worldBoss',
};
