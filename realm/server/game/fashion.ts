/*
 * Keeps a player's wardrobe: the appearances he owns with their stars, and the look he has chosen
 * for weapon, body and title. Requests change that record first, and then the scene properties and
 * the list for the client are worked out anew from it. Level rows supply both the price of the
 * next step and the attributes of the present one. Timed appearances are watched by one alarm per
 * player, which is set again after each activation or star and after each check.
 */
import * as m from '#proto/fashion';
import { ItemContainerTypeEnum } from '#proto/item';
import { PropertyType } from '#proto/property';
import type { ShownAttribute } from '../../../src/core/attributes/AttributeModel';
import { EquipPosEnum } from '../../../src/core/EquipPosEnum';
import { SECOND } from '../../../src/core/timeUnits';
import {
  FASHION_SYSTEM,
  fashionTabs,
  FashionTypes,
  GuiseType,
  hasStepAbove,
  visibility,
} from '../../../src/modules/fashion/FashionTypes';
import {
  fashionTables,
  type TbFanshionType,
  type TbFashionStrength,
} from '../../../src/modules/fashion/tables';
import { FASHION } from '../../../src/modules/fashion/terms';
import { refuse, resultOf, tell } from '../amounts';
import { on } from '../feature';
import { equipTemplate, inventoryOf } from '../items/Inventory';
import { lookOf } from '../items/looks';
import type { Player } from '../Player';
import type { Deed } from '../rules/deeds';
import { TIP_LADDER_TOP } from '../rules/Ladder';
import { hasSwitchedOff } from '../rules/playerSettings';
import { demandOpen, isOpen } from '../rules/systems';
import { canPay, items, trade } from '../rules/trade';
import { sceneOf } from '../scene/Scene';
import { rowsOf } from '../tables';
import { TIP_ACTIVATED, TIP_NOT_ACTIVATED } from './horse/stable';

const { MAIN_TYPE, WEAR_TYPE } = FashionTypes;
const TIP_EXPIRED = 23_130;

/** The kinds that show in place of a piece. */
const slots = [
  { kind: MAIN_TYPE.WEAPON, slot: EquipPosEnum.WUQI },
  { kind: MAIN_TYPE.FASHION, slot: EquipPosEnum.YIFU },
];

/**
 * The level starts at 1 with the activation and grows by one with each star. The start is a moment
 * of the game clock and the duration is in the same unit, so the two can be added.
 */
interface Owned {
  id: string;
  lv: number;
  activeTime: number;
  /** 0 for one that is kept for good. */
  continueTime: number;
}

interface Wardrobe {
  owned: Owned[];
  /** By kind: an appearance, or the piece whose look he has chosen. It stays when he takes that piece off. */
  chosen: Record<number, string | undefined>;
  /**
   * Ids that the client reported as seen, in the order of their first report and without
   * duplicates.
   */
  seen: string[];
}

const wardrobeOf = (player: Player) =>
  player.keep<Wardrobe>('wardrobe', () => ({ owned: [], chosen: {}, seen: [] }));
const ownedOf = (player: Player, id: string) => wardrobeOf(player).owned.find((one) => one.id === id);

/**
 * Built on first use and then shared by all players, since finding a level by scanning the whole
 * table would be repeated for every price and attribute.
 */
let levels: Map<string, TbFashionStrength> | undefined;

function levelRow(id: string, lv: number) {
  levels ??= new Map(
    Object.values(rowsOf(fashionTables.tbFashionStrengthData)).map((row) => [
      `${row.itemId}_${row.level}`,
      row,
    ]),
  );
  return levels.get(`${id}_${lv}`);
}

const appearances = () => Object.values(rowsOf(fashionTables.tbFanshionTypeData));
const rowOf = (id: string | undefined): TbFanshionType | undefined =>
  appearances().find((row) => row.id === id);

/** The activation, or the next star; nothing at the top. */
function stepAbove(id: string, lv: number) {
  // Level 0 stands for an appearance not owned yet, so the step above it is the row of level 1,
  // the activation. An unknown id has no step either.
  const row = rowOf(id);
  return row && hasStepAbove(row, lv) ? levelRow(id, lv + 1) : undefined;
}

function nextCost(player: Player, id: string) {
  // Undefined means that there is nothing to buy, because the id is unknown or the top is reached.
  // It does not mean that he cannot pay; that is for trade or canPay to tell.
  const next = stepAbove(id, ownedOf(player, id)?.lv ?? 0);
  return next && [items(next.consumeId, next.consumeNum)];
}

function show(player: Player) {
  const { owned, chosen } = wardrobeOf(player);
  // A chosen piece of equipment has no appearance row and drops out here, so the client hears of
  // chosen appearances alone.
  const used = Object.values(chosen).flatMap((id) => rowOf(id) ?? []);
  player.send(m.SC1150_FashionInfoSchema, {
    data: owned,
    used: used.map(({ id, mainType }) => ({ key: mainType, value: id })),
  });
}

// ---------------------------------------------------------------- looks

export function chosenLook(player: Player, slot: number): number | undefined {
  // Undefined means that no choice shows in this slot, either because none was made or because its
  // switch is off.
  const place = slots.find((one) => one.slot === slot);
  const id = place && wardrobeOf(player).chosen[place.kind];
  if (!id) return undefined;
  const row = rowOf(id);
  // The switch hides appearances only. A chosen piece has no appearance row, so it shows whatever
  // the switch says.
  if (row && hasSwitchedOff(player, visibility[place.kind]!)) return undefined;
  // The models are listed by sex: from "101;102" a player with sex 1 gets 102. With a single model
  // in the list, the first serves both.
  const models = row?.modelId.split(';') ?? equipTemplate(id)?.avatars ?? [];
  return Number(models[player.data.sex] ?? models[0] ?? 0);
}

function showLooks(player: Player) {
  // The title has no equipment slot behind it, so it is read straight from the choice, and 0
  // clears it when nothing is chosen.
  sceneOf(player).change(player, {
    [PropertyType.avatorWeaponId]: lookOf(player, EquipPosEnum.WUQI),
    [PropertyType.avatorBodyId]: lookOf(player, EquipPosEnum.YIFU),
    [PropertyType.titleId]: Number(rowOf(wardrobeOf(player).chosen[MAIN_TYPE.TITLE])?.modelId ?? 0),
  });
}

export function happened(player: Player, deed: Deed) {
  if (deed.kind !== 'settings') return;
  const { chosen } = wardrobeOf(player);
  // A switch matters only where a look is chosen in its kind; other settings leave the scene
  // alone.
  if (slots.some(({ kind }) => chosen[kind] && deed.keys.includes(String(visibility[kind]))))
    showLooks(player);
}

/** The kind of a look that he may choose: an appearance of his, or a weapon or an armour that he wears. */
function kindOf(player: Player, id: string, source: number): number | undefined {
  // An appearance must be both owned and still in the table to have a kind.
  if (source === GuiseType.FASHION) return ownedOf(player, id) && rowOf(id)?.mainType;
  const isWorn = inventoryOf(player).worn.some((piece) => piece.id === id);
  return isWorn ? slots.find(({ slot }) => equipTemplate(id)?.poss.includes(slot))?.kind : undefined;
}

const showsByItself = (player: Player, id: string) =>
  slots.some(({ slot }) => inventoryOf(player).at(ItemContainerTypeEnum.HeroEquip1, slot)?.id === id);

/**
 * One choice is kept per kind, so wearing replaces the earlier look of the same kind. False makes
 * the caller answer with a failure and send no list.
 */
function change(player: Player, { fashionId: id, type, fashionType }: m.CS1151_FashionChange): boolean {
  const { chosen } = wardrobeOf(player);
  const kind = kindOf(player, id, fashionType);
  if (!kind) return refuse(player, TIP_NOT_ACTIVATED);
  // What shows by itself is no choice: it would hide the next piece that he puts on.
  const isOwnLook = fashionType === GuiseType.ZS_EQUIP && showsByItself(player, id);
  if (type === WEAR_TYPE.WEAR && isOwnLook) delete chosen[kind];
  else if (type === WEAR_TYPE.WEAR) chosen[kind] = id;
  else if (type === WEAR_TYPE.TAKE_OFF && chosen[kind] === id) delete chosen[kind];
  else return false;
  showLooks(player);
  return true;
}

// ---------------------------------------------------------------- gaining and losing

function raise(player: Player, { fashionId: id, active }: m.CS1155_FashionActiveOrUp): boolean {
  // The checks come first because trade takes the price: after it has succeeded nothing may refuse
  // any more.
  const row = rowOf(id);
  if (!row || !demandOpen(player, FASHION_SYSTEM)) return false;
  // The request says whether it means the activation or a star, and it must fit the wardrobe: an
  // activation is refused for what he owns, a star for what he does not.
  if (active === !!ownedOf(player, id)) return refuse(player, active ? TIP_ACTIVATED : TIP_NOT_ACTIVATED);
  const cost = nextCost(player, id);
  if (!cost) return refuse(player, TIP_LADDER_TOP);
  if (!trade(player, cost)) return false;
  const owned = ownedOf(player, id);
  if (owned) owned.lv++;
  else
    wardrobeOf(player).owned.push({
      id,
      lv: 1,
      activeTime: player.game.now(),
      continueTime: row.LimitTime * SECOND,
    });
  // A new timed appearance may end sooner than the one the alarm waits for.
  watchExpiry(player);
  return true;
}

/** One that runs out can be activated again, and one with stars takes more until its last. */
export function stillTakes(player: Player, itemId: string): number | undefined {
  const row = rowOf(itemId);
  // Undefined says that no limit applies here, which differs from 0, the answer for an appearance
  // that has all its stars.
  if (!row || row.LimitTime) return undefined;
  let count = 0;
  let lv = ownedOf(player, itemId)?.lv ?? 0;
  // Sums the price of the steps still ahead. With two steps of one item each and nothing owned,
  // levels 0 and 1 add 1 each, level 2 has no step above, and the count is 2.
  for (let next = stepAbove(itemId, lv); next; next = stepAbove(itemId, ++lv)) count += next.consumeNum;
  return count;
}

/**
 * Infinity for what is kept for good lets the comparison with the clock and the search for the
 * earliest end work without a special case.
 */
const endOf = ({ activeTime, continueTime }: Owned) => (continueTime ? activeTime + continueTime : Infinity);

/** Takes what has run out, and waits for the next end. */
function watchExpiry(player: Player) {
  const { game } = player;
  const wardrobe = wardrobeOf(player);
  // An end equal to the present moment counts as past. Otherwise the alarm, going off exactly
  // then, would find nothing to take.
  const lost = wardrobe.owned.filter((one) => endOf(one) <= game.now());
  if (lost.length) lose(player, lost);
  // Read after the loss, which replaces the list of owned appearances. For an empty list Math.min
  // gives Infinity, so there is no end to wait for.
  const end = Math.min(...wardrobe.owned.map(endOf));
  player.setAlarm('fashion', end, () => watchExpiry(player));
}

function lose(player: Player, lost: readonly Owned[]) {
  const wardrobe = wardrobeOf(player);
  wardrobe.owned = wardrobe.owned.filter((one) => !lost.includes(one));
  for (const { id } of lost) {
    const kind = rowOf(id)?.mainType ?? 0;
    // He may be showing another appearance of the same kind, and that one stays.
    if (wardrobe.chosen[kind] === id) delete wardrobe.chosen[kind];
    tell(player, TIP_EXPIRED, equipTemplate(id)?.name ?? id);
  }
  // The record is already without the lost ones here, so the looks and the list sent below come
  // from what is left.
  showLooks(player);
  player.changed();
  player.send(m.SC1154_FashionLoseSchema);
  show(player);
}

/** Not before: who logs in after its end is to hear of it. */
export const ready = watchExpiry;

export const messages = [
  on(m.CS1150_FashionInfoSchema, show),
  on(m.CS1151_FashionChangeSchema, (player, wish) => {
    // The result goes out before the new list, and the list follows only when something changed.
    const isDone = change(player, wish);
    player.send(m.SC1151_FashionChangeSchema, { result: resultOf(isDone), type: wish.type });
    if (isDone) show(player);
  }),
  on(m.CS1155_FashionActiveOrUpSchema, (player, wish) => {
    const isDone = raise(player, wish);
    player.send(m.SC1155_FashionActiveOrUpSchema, { result: resultOf(isDone), fashionId: wish.fashionId });
    if (isDone) show(player);
  }),
  on(m.CS1158_AppearanceSetHistorySchema, (player) =>
    player.send(m.SC1158_AppearanceSetHistorySchema, { setHistoryList: wardrobeOf(player).seen }),
  ),
  on(m.CS1159_AppearanceSetHistoryAddSchema, (player, { id }) => {
    const { seen } = wardrobeOf(player);
    // A look is noted only if he could choose it from one of the sources; otherwise there is no
    // answer at all. One seen before is confirmed again but not stored twice.
    if (!Object.values(GuiseType).some((source) => kindOf(player, id, source))) return;
    if (!seen.includes(id)) seen.push(id);
    player.send(m.SC1159_AppearanceSetHistoryAddSchema, { id });
  }),
];

/** All that he owns counts, worn or not. */
export function attributes(player: Player): ShownAttribute[] {
  return wardrobeOf(player).owned.flatMap(({ id, lv }) => {
    // Only the row of the present level is read, so a row has to hold the whole value for its
    // level, not what it adds to the one below.
    const row = levelRow(id, lv);
    const all = row ? [row.basePropertysObj, row.specialMagicPropertys, row.highMagicPropertys] : [];
    // The same key may come from several lists or appearances. The entries are handed on unsummed.
    return all.flatMap((list) =>
      Object.entries<string | number>(list).map(([key, value]) => ({ key, value })),
    );
  });
}

export function redDots(player: Player) {
  // While the system is closed there are no rows to look at, but every tab still gets its key with
  // false, so a dot lit earlier goes out.
  const rows = isOpen(player, FASHION_SYSTEM) ? appearances() : [];
  const canRaise = ({ id }: TbFanshionType) => {
    const cost = nextCost(player, id);
    return !!cost && canPay(player, cost);
  };
  // The number in the key is the tab's place in fashionTabs, counted from 0; a change of their
  // order changes the keys.
  return Object.fromEntries(
    fashionTabs.map(({ kind }, tab) => [
      `${FASHION}_${tab}`,
      rows.some((row) => row.mainType === kind && canRaise(row)),
    ]),
  );
}
