/*
 * Raises the goddess along a ladder of rows, pays for her full sets and lets kills summon her
 * boss. The current row sets the daily allowance, the summon rate, the boss and its spoils, while
 * learned skills add to the allowance and the rate. A kill passes through slain, which either pays
 * out a summoned boss or may summon a new one. What he learned and which sets were paid sit in one
 * kept record, the day's count in another, and the boss belongs to the visit.
 */
import { ItemContainerTypeEnum } from '#proto/item';
import * as msg from '#proto/nvshen';
import { readEntries } from '../../../../src/core/helpers/goods';
import { MINUTE } from '../../../../src/core/timeUnits';
import type { TbNvShenBase } from '../../../../src/modules/pet/goddess/TbNvShenBase';
import { petTables } from '../../../../src/modules/pet/tables';
import { GoddessSkill, isFilled } from '../../../../src/modules/pet/terms';
import {
  BOSS_STAYS,
  GODDESS,
  goddessBossOf,
  goddessPieces,
  goddessSets,
  goddessSpoils,
} from '../../../content/tables/goddess';
import { tell } from '../../amounts';
import type { Monster } from '../../combat/Monster';
import { on } from '../../feature';
import { inventoryOf } from '../../items/Inventory';
import type { Use } from '../../items/uses';
import type { Player } from '../../Player';
import type { Command } from '../../rules/commands';
import { chance, oneOf } from '../../rules/draws';
import { itemPairs } from '../../rules/itemPairs';
import { Ladder } from '../../rules/Ladder';
import { isNeedless } from '../../rules/needless';
import { award } from '../../rules/post';
import { items } from '../../rules/trade';
import { Instance } from '../../scene/Instance';
import { sceneOf } from '../../scene/Scene';
import type { Traveller } from '../../scene/Traveller';
import { rowsOf } from '../../tables';
import { TIP_SKILL_ACTIVE } from './elves';

const PERCENT = 100;
const TIP_SUMMONED = 23104;
const TIP_SET_COMPLETE = 23105;

/** `paid`: the sets whose reward he has had. */
const kept = (player: Player) =>
  player.keep('goddess', () => ({ skills: [] as number[], paid: [] as number[] }));
const today = (player: Player) => player.daily('goddessSummons', () => ({ count: 0 }));

/**
 * A step is a position in the list of rows, not a row id, so an id has to be looked up before the
 * ladder can be moved to it.
 */
const ladder = new Ladder<TbNvShenBase>({
  name: 'goddess',
  system: GODDESS,
  steps: () => Object.values(rowsOf(petTables.tbNvShenBaseData)),
  cost: (row) => readEntries(row.costType, row.costValue),
  attributes: (row) => row.propertys,
});

const sets = () => Object.values(rowsOf(petTables.tbNvShenEquipData));
export const rowOf = (player: Player) => ladder.steps[ladder.step(player)];

/**
 * An unlearned skill counts as 0, so callers can add the result without asking first.
 */
const effectOf = (player: Player, skill: number) =>
  kept(player).skills.includes(skill) ? Number(rowsOf(petTables.tbNvShenSkillData)[skill].effect) : 0;

/**
 * The floor matters because the summon command counts a summons without checking the allowance:
 * with 2 allowed and 3 made, this gives 0 instead of -1.
 */
const summonsLeft = (player: Player) =>
  Math.max(rowOf(player).callCount + effectOf(player, GoddessSkill.SUMMON_COUNT) - today(player).count, 0);

function show(player: Player) {
  const { skills } = kept(player);
  player.send(msg.SC1935_NvShenInfoSchema, {
    id: rowOf(player).id,
    skillInfo: skills,
    count: summonsLeft(player),
  });
}

export const newDay = show;

// ---------------------------------------------------------------- her sets

function wornOf(player: Player, equipList: readonly string[]): string[] {
  const worn = inventoryOf(player).cells(ItemContainerTypeEnum.HeroEquip1);
  // The answer has one place for each piece in the order of equipList, worn or not, so the pieces
  // stay aligned with their places.
  return equipList.map((piece) => (worn.some(([, { id }]) => id === piece) ? piece : ''));
}

function showSets(player: Player) {
  const equipData = sets().map(({ id, equipList }) => ({
    type: id,
    itemId: wornOf(player, equipList),
  }));
  player.send(msg.SC1937_NvShenEquipSchema, { equipData });
}

export function outfitChanged(player: Player, pieceId: string) {
  const set = sets().find(({ equipList }) => equipList.includes(pieceId));
  if (!set) return;
  // The set is marked as paid when its reward goes out, so taking a piece off and putting it on
  // again pays nothing more.
  const { paid } = kept(player);
  if (!paid.includes(set.id) && wornOf(player, set.equipList).every(isFilled)) {
    paid.push(set.id);
    award(player, itemPairs(set.rewardParam), { title: set.title, content: '集齐神饰的奖励，请查收。' });
    tell(player, TIP_SET_COMPLETE, set.title);
  }
  showSets(player);
}

/** A second one could only be destroyed. Once a set has been paid, finer pieces stand for its own. */
export function stillTakes(player: Player, itemId: string): number | undefined {
  // Undefined means that the item is no piece of hers, while 0 is a real answer: he has one
  // already. With set 1 unpaid, only the same piece makes a new one needless; once it is paid, the
  // piece at the same place in set 2 or 3 does so too.
  const set = sets().find(({ equipList }) => equipList.includes(itemId));
  if (!set) return undefined;
  const place = set.equipList.indexOf(itemId);
  const asGood = sets().filter(
    ({ id }) => id === set.id || (id > set.id && kept(player).paid.includes(set.id)),
  );
  return Number(!inventoryOf(player).holds((id) => asGood.some(({ equipList }) => equipList[place] === id)));
}

// ---------------------------------------------------------------- her boss

const summoners = new WeakMap<Monster, Player>();
const visitOf = (player: Player) => player.visit('goddess', (): { boss?: Monster } => ({}));

/**
 * Checks neither the allowance nor a boss that is still there; slain does that before it calls. A
 * second call replaces the boss of the visit, but the earlier one stays in summoners and still
 * pays him.
 */
function summon(player: Player, { map, tile }: Monster | Traveller) {
  const boss = (visitOf(player).boss = map.spawn(goddessBossOf(rowOf(player).grade), tile, 0, { sight: 0 }));
  summoners.set(boss, player);
  today(player).count++;
  // A boss that is still alive when its time is up is taken off the map; one that has died is left
  // alone.
  player.game.clock.after(BOSS_STAYS * MINUTE, () => {
    if (!boss.isDead) map.remove(boss);
  });
  tell(player, TIP_SUMMONED, boss.template.name);
  show(player);
}

/** The spoils are the summoner's, whoever has struck the blows. */
function payOut(player: Player, { template }: Monster) {
  // The row is read at the death of the boss, so a rise since the summoning already counts for the
  // spoils.
  const { grade, drop } = rowOf(player);
  // Takes the first set that still has a piece he needs. If none has, wanted is undefined and
  // nothing is drawn from an empty list.
  const wanted = goddessSets(grade)
    .map((set) => goddessPieces(set).filter((id) => !isNeedless(player, id)))
    .find(({ length }) => length);
  const piece = wanted && oneOf(player.game, wanted);
  const spoils = goddessSpoils(grade, chance(player.game) * PERCENT < drop, piece);
  award(
    player,
    spoils.map(({ key, value }) => items(key, value)),
    { title: template.name, content: '神女为你收起了战利品。' },
  );
  player.send(msg.SC1938_SendNvShenRewardSchema, { items: spoils, templateId: template.id });
}

/** A kill in the open may summon her boss: one at a time. */
export function slain(monster: Monster, player: Player) {
  // This comes first, so that the death of a summoned boss pays its summoner and never summons
  // another.
  const summoner = summoners.get(monster);
  if (summoner) return payOut(summoner, monster);
  const { boss } = visitOf(player);
  // A boss that has been removed without dying no longer blocks the next one, hence the look at
  // the map's sprites.
  const isWaiting = boss && !boss.isDead && monster.map.sprites.has(boss.id);
  if (isWaiting || monster.map instanceof Instance || !summonsLeft(player)) return;
  // The skill raises the rate by a share of itself: a rate of 2 with an effect of 0.5 becomes 3,
  // and a draw of 0.02, taken as 2, is below it.
  const rate = rowOf(player).summon * (1 + effectOf(player, GoddessSkill.SUMMON_RATE));
  if (rate && chance(player.game) * PERCENT < rate) summon(player, monster);
}

// ---------------------------------------------------------------- her growth

export const messages = [
  on(msg.CS1935_NvShenInfoSchema, show),
  on(msg.CS1937_NvShenEquipSchema, showSets),
  on(msg.CS1936_NvShenLevelUpSchema, (player) => {
    // Read before the raise, because rowOf answers the new row afterwards. The answer to the raise
    // carries just the id, so a changed allowance needs the full info as well.
    const before = rowOf(player);
    if (!ladder.raise(player)) return;
    const { id, callCount } = rowOf(player);
    if (callCount !== before.callCount) show(player);
    player.send(msg.SC1936_NvShenLevelUpSchema, { id });
  }),
];

export const uses: Record<string, Use> = {
  M_NvShenSkill(player, skill) {
    const { skills } = kept(player);
    // The list holds numbers and includes compares strictly, so the parameter is converted before
    // both the test and the push.
    if (skills.includes(Number(skill))) return TIP_SKILL_ACTIVE;
    skills.push(Number(skill));
    show(player);
    return 0;
  },
};

export const attributes = (player: Player) => ladder.attributes(player);
export const canRaise = (player: Player) => ladder.canRaise(player);

export const commands: Record<string, Command> = {
  /** "@summon" brings her boss to where he stands. */
  summon(player) {
    const traveller = sceneOf(player).travellerOf(player);
    if (traveller) summon(player, traveller);
    return !!traveller;
  },
  /** "@goddess 21" puts her at that row. */
  goddess(player, id = '') {
    const step = ladder.steps.findIndex((row) => row.id === Number(id));
    if (step < 0) return false;
    ladder.moveTo(player, step);
    show(player);
    return true;
  },
};
