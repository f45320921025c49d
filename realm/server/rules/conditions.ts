import { PropertyType } from '#proto/property';
import { TaskStatusEnum } from '#proto/task';
import { TIP_LEVEL } from '../../../src/core/commonWords';
import { type Entry, type Kinds, type Params, readEntries, standsFor } from '../../../src/core/helpers/goods';
import { type Standing, type StandingTest, standingTests } from '../../../src/core/helpers/standing';
import { userTables } from '../../../src/modules/user/tables';
import { propertyOf, refuse } from '../amounts';
import { inventoryOf } from '../items/Inventory';
import { onePer } from '../onePer';
import type { Player } from '../Player';
import { rowsOf } from '../tables';
import { purseOf } from './purses';
import { TIP_NOT_MET, TIP_VIP } from './tips';

declare module '../feature' {
  interface Feature {
    /** The condition codes that only this feature can test, such as "checkPetLevel". */
    conditions?: Record<string, (player: Player, param: string) => boolean>;
  }
}

/** The tips that name what is needed. */
const tips: Record<string, number | undefined> = {
  checkLv: TIP_LEVEL,
  checkLevel: TIP_LEVEL,
  checkVip: TIP_VIP,
  checkVipLv: TIP_VIP,
  checkVipLevel: TIP_VIP,
};

/** What a client knows by other means than its login reply. */
const tests: Record<string, StandingTest | undefined> = {
  ...standingTests,
  consumItemCondition: standingTests.consumItem,
  checkHasTeam: ({ state }) => !!state?.playerData?.teamId,
  checkIsInCrossServer: ({ state }, param) => !!state?.kuafuStatus === !!param,
};

const properties: Record<string, PropertyType | undefined> = {
  checkLilian: PropertyType.lilian,
  consumLotteryScore: PropertyType.lotteryScore,
};

/** How many the player has of an item in the bag, or of the money that it stands for. */
export function countOf(player: Player, id: string): number {
  const of = standsFor(id);
  return of ? (purseOf(player, of)?.held(player) ?? 0) : inventoryOf(player).count(id);
}

/** What the rules that he shares with his client ask of him. They ask it hundreds of times after each change. */
export const standingOf = onePer((player: Player): Standing => ({
  get state() {
    return player.state;
  },
  get now() {
    return player.game.now();
  },
  count: (id) => countOf(player, id),
  isWorn: (id) => inventoryOf(player).wears(id),
  isTaskComplete(id) {
    const current = player.state.taskData;
    if (id === current?.id) return current.status > TaskStatusEnum.COMPLETED;
    const tasks = rowsOf(userTables.taskVos);
    const place = tasks[current?.id ?? '']?.sortID ?? Infinity;
    // Where he has chosen another way, the step that he has handed in is another, too.
    const isHandedIn = current?.status === TaskStatusEnum.SUBMIT;
    return !!tasks[id] && tasks[id].sortID < place + Number(isHandedIn);
  },
}));

/** A code that nobody knows is not met. */
export function isMet(player: Player, { kind, parts }: Entry): boolean {
  const param = parts.join(',');
  const own = player.game.named('conditions', kind);
  if (own) return own(player, param);
  const property = properties[kind];
  if (property) return propertyOf(player, property) >= Number(param);
  return tests[kind]?.(standingOf(player), param) ?? false;
}

/** Whether the player meets all conditions of a row, or any one. It takes nothing and tells nothing. */
export function meets(player: Player, codes: Kinds, params: Params, isAnd = true): boolean {
  const entries = readEntries(codes, params);
  const test = (entry: Entry) => isMet(player, entry);
  return isAnd || !entries.length ? entries.every(test) : entries.some(test);
}

/** As `meets`, and tells the player of the first that he does not meet. */
export function demand(player: Player, codes: Kinds, params: Params): boolean {
  return readEntries(codes, params).every((entry) => isMet(player, entry) || refuseFor(player, entry));
}

export function refuseFor(player: Player, { kind, parts }: Entry): false {
  const tip = tips[kind];
  return tip ? refuse(player, tip, parts[0]) : refuse(player, TIP_NOT_MET);
}
