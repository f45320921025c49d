import * as cangbaotu from '#proto/cangbaotu';
import { TIP_LEAVE_FIRST } from '../../../src/core/commonWords';
import { GameEnum } from '../../../src/core/GameEnum';
import type { Place } from '../../../src/core/helpers/tiles';
import { nested } from '../../../src/core/tables/derived';
import { sharedTables } from '../../../src/core/tables/TabBaseModel';
import { isAtTeleport } from '../../../src/core/tables/TbTeleport';
import { TaskConditionType } from '../../../src/core/tasks/TaskConditionType';
import { MINUTE } from '../../../src/core/timeUnits';
import { treasureMapTables } from '../../../src/modules/treasureMap/tables';
import { DIG_TIME, mayDig, TIP_DUG_ENOUGH, TIP_NO_MAP_HERE } from '../../../src/modules/treasureMap/terms';
import { chamberChances, chambers, TREASURE_MAP_SYSTEM } from '../../content/fieldPlay';
import { maps } from '../../content/maps';
import { refuse, setAmounts, tell } from '../amounts';
import { runOf, startCopy } from '../copies/CopyRun';
import { type Feature, on } from '../feature';
import type { Player } from '../Player';
import { did } from '../rules/deeds';
import { chance, oneOf } from '../rules/draws';
import { demandAlive, demandUnbarred } from '../rules/entering';
import { itemPairs } from '../rules/itemPairs';
import { award, post } from '../rules/post';
import { demandOpen } from '../rules/systems';
import { deeds } from '../rules/tasks';
import { TIP_TIME_UP } from '../rules/tips';
import { canPay, items, trade } from '../rules/trade';
import { Ground } from '../scene/Ground';
import { isNear } from '../scene/isNear';
import { tileOf } from '../scene/places';
import { sceneOf } from '../scene/Scene';
import type { SceneMap } from '../scene/SceneMap';
import { rowsOf } from '../tables';

declare module '../rules/deeds' {
  interface Deeds {
    dig: { itemId: string };
  }
}

const TIP_CHAMBER = 21_200;
const TIP_NOTHING_HERE = 21_201;
const SUPREME = 3;
/** Tiles from where the player is set down to the spot, on either axis: the compass has to lead him a few steps. */
const [NEAREST, REACH] = [5, 12];
const CHAMBER_PRIZES = 3;
// Milliseconds
const CHAMBER_TIME = 5 * MINUTE;
const LEEWAY = 300;

const letter = { title: '藏宝图宝藏', content: '这是你挖得的宝藏，请查收。' };

interface Hunt {
  type: number;
  mapId: string;
  landing: Place;
  spot: Place;
  /** When he was told of the spot; nothing while he is on his way to its map. */
  toldAt?: number;
}

/**
 * The map is spent by the dig, so a hunt that is given up costs nothing. `chamber`: the type of the map that found one,
 * until that is decided.
 */
const kept = (player: Player) => player.keep<{ hunt?: Hunt; chamber?: number }>('treasureMap', () => ({}));
const today = (player: Player) => player.daily('treasureMap', () => ({ freeGet: false }));

const setting = (key: string) => rowsOf(treasureMapTables.tbTreasureMapConfigData)[key].value;
const rowOf = (type: number) =>
  Object.values(rowsOf(treasureMapTables.tbTreasureMapEnterData)).find((row) => row.type === type);
const chamberOf = ({ common }: Player) =>
  (chambers.findLast(({ level }) => level <= common.lv) ?? chambers[0]).mapId;

const show = (player: Player) => player.send(cangbaotu.SC3000_CangBaoTuSchema, today(player));

const demandUse = (player: Player, mapId: string) =>
  mayDig(mapId, player.state, setting) || refuse(player, TIP_DUG_ENOUGH);

/** Who stands there to dig isn't taken through a gate. */
const isClear = (mapId: string, spot: Place) =>
  !Object.values(rowsOf(sharedTables.tbTeleportData)).some(
    (gate) => gate.mapId === mapId && isAtTeleport(gate, spot),
  );

/** Near one of the people of the town or its fields, whichever he is not in, and within a walk from him. */
function hide(player: Player, type: number): Hunt {
  const map = maps[Number(player.common.mapId === maps[0].id)];
  const ground = Ground.of(map);
  const isFree = (spot: Place) => isClear(map.id, spot);
  const people = map.npcs.map(({ at }) => ground.nearest(tileOf(at)));
  const landing = oneOf(player.game, people);
  const aside = () =>
    Math.round(NEAREST + chance(player.game) * (REACH - NEAREST)) * oneOf(player.game, [-1, 1]);
  for (let i = 0; i < REACH; i++) {
    const spot = ground.openPlace(() => ({ x: landing.x + aside(), y: landing.y + aside() }), isFree);
    if (isFree(spot) && ground.route(landing, spot).length > 1) return { type, mapId: map.id, landing, spot };
  }
  return { type, mapId: map.id, landing: tileOf(map.spawn), spot: people.find(isFree) ?? landing };
}

function tellSpot(player: Player, hunt: Hunt) {
  hunt.toldAt = player.game.now();
  player.send(cangbaotu.SC3002_OpenCangBaoTuSchema, {
    openType: hunt.type,
    mapId: hunt.mapId,
    point: hunt.spot,
  });
}

function open(player: Player, type: number) {
  const scene = sceneOf(player);
  const row = rowOf(type);
  if (!row || !demandAlive(player) || !demandOpen(player, TREASURE_MAP_SYSTEM) || !demandUse(player, row.id))
    return;
  const mine = kept(player);
  // Who has parted with the map since is led to the spot all the same: only a dig there ends his client's hunt.
  const known = mine.hunt?.type === type ? mine.hunt : undefined;
  const isKept = known && isClear(known.mapId, known.spot);
  if (!known && !canPay(player, [items(row.id)])) return tell(player, TIP_NOTHING_HERE);
  const copyType = scene.travellerOf(player)?.map.facts.config?.copyType;
  if (copyType && copyType !== GameEnum.MAP_COPY_TYPE_TREASURE) return tell(player, TIP_NO_MAP_HERE);
  // Its guards still live: he would lose two of the chamber's three prizes.
  if (copyType && !runOf(player)?.outcome) return tell(player, TIP_LEAVE_FIRST);
  if (!demandUnbarred(player)) return;

  const hunt = (mine.hunt = isKept ? known : hide(player, type));
  if (player.common.mapId === hunt.mapId) return tellSpot(player, hunt);
  // A compass that showed while the map loads would find him on the wrong one.
  delete hunt.toldAt;
  scene.switchMap(player, hunt.mapId, hunt.landing);
}

export function arrived(player: Player, map: SceneMap) {
  const { hunt } = kept(player);
  if (hunt?.mapId === map.facts.id && hunt.toldAt === undefined) tellSpot(player, hunt);
}

function drawPrizes(player: Player, type: number, count: number) {
  const prizes = nested(rowOf(type)!.award);
  return Array.from({ length: count }, () => oneOf(player.game, prizes)).map(([key, value]) => ({
    key,
    value: Number(value),
  }));
}

const goodsOf = (prizes: ReturnType<typeof drawPrizes>) => prizes.map(({ key, value }) => items(key, value));

function reward(player: Player, type: number, count: number) {
  const itemNum = drawPrizes(player, type, count);
  award(player, goodsOf(itemNum), letter);
  player.send(cangbaotu.SC3005_OpenCangBaoTuToGetSchema, { itemNum });
}

/** The day's own uses go first. A chamber gives the use back. */
function countUse(player: Player, isGivenBack: boolean) {
  const { cangBaoTuUseCount: used, cangBaoTuExtCount: extra } = player.state;
  const isOwn = used < Number(setting('maxUse'));
  setAmounts(player, {
    cangBaoTuUseCount: used + Number(isOwn),
    cangBaoTuExtCount: extra - Number(!isOwn) + Number(isGivenBack),
  });
}

function dig(player: Player) {
  const mine = kept(player);
  const { hunt } = mine;
  const isDone = !player.common.death && player.game.now() >= (hunt?.toldAt ?? Infinity) + DIG_TIME - LEEWAY;
  if (!hunt || !isDone || !isNear(player, hunt.mapId, hunt.spot)) return tell(player, TIP_NOTHING_HERE);
  const { type } = hunt;
  const itemId = rowOf(type)!.id;
  if (!demandUse(player, itemId) || !trade(player, [items(itemId)])) return;

  const isChamber = chance(player.game) < chamberChances[type];
  delete mine.hunt;
  if (type !== SUPREME) countUse(player, isChamber);
  did(player, { kind: 'dig', itemId });
  player.send(cangbaotu.SC3003_ReadEndCangBaoTuToSchema, { param: isChamber ? chamberOf(player) : '' });
  if (!isChamber) return reward(player, type, 1);
  giveUpChamber(player);
  mine.chamber = type;
  tell(player, TIP_CHAMBER);
}

/** Who does not clear his chamber has what a plain dig brings. */
const comfort = (player: Player, type: number) =>
  post(player, { ...letter, reward: goodsOf(drawPrizes(player, type, 1)) });

function giveUpChamber(player: Player) {
  const { chamber } = kept(player);
  delete kept(player).chamber;
  if (chamber) comfort(player, chamber);
}

export const copyEntrances: Feature['copyEntrances'] = {
  [GameEnum.MAP_COPY_TYPE_TREASURE](player) {
    const type = kept(player).chamber;
    if (!type) return;
    startCopy(player, chamberOf(player), {
      lasts: CHAMBER_TIME,
      ended(_run, outcome) {
        delete kept(player).chamber;
        if (outcome === 'won') return reward(player, type, CHAMBER_PRIZES);
        if (outcome === 'lost') tell(player, TIP_TIME_UP);
        comfort(player, type);
      },
    });
  },
};

export const messages = [
  on(cangbaotu.CS3000_CangBaoTuSchema, show),
  on(cangbaotu.CS3001_BuyCangBaoTuSchema, (player) => {
    if (!today(player).freeGet && demandOpen(player, TREASURE_MAP_SYSTEM))
      today(player).freeGet = trade(player, [], itemPairs(setting('freeCount')));
    show(player);
  }),
  on(cangbaotu.CS3002_OpenCangBaoTuSchema, (player, { openType }) => open(player, openType)),
  on(cangbaotu.CS3003_ReadEndCangBaoTuToSchema, dig),
  on(cangbaotu.CS3004_CancelOpenCangBaoTuSchema, (player) => void delete kept(player).hunt),
];

/** Who has come back into his chamber goes on. */
export const ready = (player: Player) => runOf(player) || giveUpChamber(player);

export function newDay(player: Player) {
  setAmounts(player, { cangBaoTuUseCount: 0, cangBaoTuExtCount: 0 });
  // Whoever stands at the shop sees the new free map.
  show(player);
}

const digs = deeds('dig', ({ itemId }) => [itemId, 1]);
export const goals = {
  [TaskConditionType.KNOW_TREASURE]: digs,
  [TaskConditionType.ZHI_XIAN_TREASURE_MAP]: digs,
};
