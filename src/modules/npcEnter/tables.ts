import { Global } from '../../core/Global';
import { ConditionUtils } from '../../core/helpers/ConditionUtils';
import { readCost } from '../../core/helpers/goods';
import { checkIsEnough } from '../../core/helpers/requirements';
import { nested } from '../../core/tables/derived';
import { i16, i32, i8, names, str } from '../../core/tables/fieldTypes';
import { byKey } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';
import { TbValue } from '../../core/tables/simpleRecords';

/** `type` of an NPC's entry. */
export const EntryKind = { TRANSFER: 1, COPY: 2, EXCHANGE: 3 } as const;

export const FIRES = 3;
/** `type` of message 2626. */
export const LIGHT_NEXT = 0;

export const TIP_NO_EXCHANGE_LEFT = 129;
export const TIP_HEALTHY = 191;

/** One of the holy fires, from 1. */
export class FireBossVo extends record(
  {
    id: i8,
    /** Percent. */
    rate: i8,
    /** Items and counts; the first is what a try costs. */
    consume: str,
  },
  { consumeParam: (row) => nested(row.consume) },
) {}

export const npcEnterTables = {
  fireBossVos: byKey('map_fireBoss_1', FireBossVo),
  fireBossRows: byKey('map_fireBoss_2', TbValue),
};

/** Of the setting "NpcAddHp": a level, a number that nobody reads, and the fee from that level on. */
export function healingFee(setting: string, level: number): number {
  const [from, , fee = 0] = setting.split(';').map(Number);
  return level >= from ? fee : 0;
}

/** A window that an NPC opens, with up to a few buttons. */
export class NpcEnterVo extends record(
  {
    id: i16,
    /** What its buttons do: 1 teleport, 2 enter a dungeon, 3 exchange. */
    type: i8,
    /** Items shown as drops. */
    drops: names('item', str),
    btn_names: str,
    /** Per button: a teleport, a map, or an exchange and its kind. */
    transfers: str,
    /** For limited activities: help tip and title picture. */
    conditions: str,
    /** Rich text. */
    describe: str,
  },
  {
    dropItems: (row) => row.drops.split(';'),
    btnArrs: (row) => row.btn_names.split(';'),
    btnTransfers: (row) => row.transfers.split(';'),
    enterConditions: (row) => row.conditions.split(';'),
  },
) {}

/** The kind of an exchange; 1 is the normal one. */
const DOUBLE = 2;

/** An exchange with an NPC: a normal and a double one, each with cost and reward. */
export class NpcExchangeVo extends record({
  id: i32,
  costType: str,
  costValue: str,
  rewardType: str,
  rewardValue: str,
  doubleCostType: str,
  doubleCostValue: str,
  doubleRewardType: str,
  doubleRewardValue: str,
  /** Exchanges per day. */
  dayLimit: i32,
}) {
  /** Whether the player can pay for it. */
  checkExchange(kind: number, showTip?: boolean): boolean {
    const [codes, params] = this.costOf(kind).map((column) => column.split(';'));
    if (checkIsEnough(codes, params)) return true;
    if (showTip) tellMissing(codes, params);
    return false;
  }

  costOf(kind: number): readonly [kinds: string, params: string] {
    return kind === DOUBLE ? [this.doubleCostType, this.doubleCostValue] : [this.costType, this.costValue];
  }

  gainOf(kind: number): readonly [kinds: string, params: string] {
    return kind === DOUBLE
      ? [this.doubleRewardType, this.doubleRewardValue]
      : [this.rewardType, this.rewardValue];
  }

  /** The gold in its cost. */
  goldFor(kind: number): number {
    const [kinds, params] = this.costOf(kind);
    return readCost(kinds, params).find(({ of }) => of === 'gold')?.count ?? 0;
  }
}

function tellMissing(codes: readonly string[], params: readonly string[]) {
  const index = codes.findIndex((code, i) => !checkIsEnough([code], [params[i]]));
  if (codes[index] === 'consumItem') {
    const [id, count] = params[index].split(',');
    Global.model.tips.showFastBuy(id, 0, Number(count) - Global.model.props.getPropCount(id));
  } else ConditionUtils.checkCondition(codes[index], Number(params[index]));
}

export const npcEnterTabBase = {
  npcEnterVos: byKey('npc_enter_1', NpcEnterVo),
  npcExchangeVos: byKey('npc_enter_2', NpcExchangeVo),
};
