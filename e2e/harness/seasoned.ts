import { TaskStatusEnum } from '#proto/task';
import { Pass } from '../../realm/server/game/battlePass/Pass';
import { souls } from '../../realm/server/game/sword';
import { topUp } from '../../realm/server/game/topUp';
import { wing } from '../../realm/server/game/wing';
import { inventoryOf } from '../../realm/server/items/Inventory';
import { dress } from '../../realm/server/items/looks';
import { bestGear } from '../../realm/server/items/starterBag';
import type { Player } from '../../realm/server/Player';
import { did } from '../../realm/server/rules/deeds';
import { rowsOf } from '../../realm/server/tables';
import { EquipPosEnum } from '../../src/core/EquipPosEnum';
import { TOPUP_ITEM } from '../../src/core/helpers/goods';
import { HOUR } from '../../src/core/timeUnits';
import { bountyTables, offersFor } from '../../src/modules/bountyTask/tables';
import { recoveryTables } from '../../src/modules/recovery/tables';
import { baseSwords, swordPositions } from '../../src/modules/sword/tables';
import { userTables } from '../../src/modules/user/tables';
import { sceneTables } from '../../src/world/scene/tables';
import type { Role } from './playAs';
import { veteran } from './veteran';

const boards = { bountyTask: bountyTables.bountyIdTask, recycleTask: bountyTables.recycleIdTask };
/** Of each kind of monster. */
const KILLS = 3;
/** Vouchers of a top-up. */
const PAID = 1000;

/** What pages take, and he wouldn't stop to buy. */
export const purse = Object.entries({
  // Vouchers, keys, tokens, dice and fire.
  [TOPUP_ITEM]: 3000,
  I3000001: 200,
  I2510002: 20,
  I2810001: 100,
  I2810002: 100,
  I2810003: 100,
  I2810004: 100,
  I35040006: 20,
  I0500021: 5,
  I2120001: 10,
  // What an elf learns by.
  I2310005: 1,
  I2511401: 5,
  // Spare pieces and stones for a star, souls for the dragon's gear.
  E0020003: 6,
  I0200004: 100,
  I1600001: 200,
  // What can be melted, of two kinds each.
  E9151: 2,
  E9152: 2,
  [baseSwords[1]]: 1,
  [baseSwords[2]]: 1,
  // Looks, gems, runes and what raises them.
  E2313001: 1,
  E2313011: 1,
  I1512111: 4,
  I3801021: 2,
  I38020010: 5000,
}).map(([id, count]) => `@item ${id} ${count}`);

/** Each feature's own record of him. */
const keep = (hero: Player, name: string, value: object) =>
  Object.assign(
    hero.keep(name, () => ({})),
    value,
  );

/** He wears what can be raised. */
function equip(hero: Player) {
  const slots = Array.from({ length: 10 }, (_, i) => i + 1);
  const pieces: [slot: number, id: string][] = [
    ...bestGear(hero, slots),
    [swordPositions[0], baseSwords[0]],
    [EquipPosEnum.LZ_WUQI, 'E9150'],
  ];
  inventoryOf(hero).transaction(() => (dress(hero, pieces), true));
  const runes = ['I3801011', 'I3801031'].map((itemId, i) => [i + 1, { itemId, lv: 1 }]);
  keep(hero, 'runes', { slots: Object.fromEntries(runes), ticks: {} });
  souls[0].ladder.moveTo(hero, 3);
  wing.moveTo(hero, wing.steps.length - 5);
}

/** What waits for a deed, or for time, is due to him. */
function live(hero: Player) {
  hero.state.offlineRevenueTotalTime = HOUR;
  hero.state.fuwentaMaxIndex = 20;
  hero.state.sandCityScore = 500;
  const counts = { recoveryNum: 3, recoveryTotalNum: 4, vipRecoveryNum: 1, vipRecoveryTotalNum: 1 };
  const missed = Object.values(rowsOf(recoveryTables.resources)).map(({ id }) => ({
    recoveryid: id,
    ...counts,
  }));
  hero.daily('recovery', () => ({ list: missed }));
  for (const [name, table] of Object.entries(boards)) {
    const { id } = offersFor(rowsOf(table), hero.common.lv, 0)[0];
    keep(hero, name, { task: { id, status: TaskStatusEnum.COMPLETED, completedCount: 1 } });
  }
  hero.game.turn.run(() => {
    for (const monsterId of Object.keys(rowsOf(sceneTables.monsterTemps)))
      for (let i = 0; i < KILLS; i++) did(hero, { kind: 'kill', monsterId, mapId: hero.common.mapId });
  });
  inventoryOf(hero).give({ id: TOPUP_ITEM, count: PAID });
  topUp(hero, Object.entries(rowsOf(userTables.topUpVo)).find(([, { id }]) => id === PAID)![0]);
  // Some levels of both passes.
  new Pass(hero).gain(500);
  hero.keep('orderWar', () => ({ pass: { lv: 0 } })).pass.lv = 3;
  // Enough for the next step of his course.
  hero.keep('course', () => ({ progress: 0, tasks: [] })).progress = 10_000;
}

/** A veteran who has done, earned and bought something of everything, so that pages have something to offer him. */
export const seasoned: Role = {
  ...veteran,
  commands: [
    ...veteran.commands!,
    '@prestige 5000',
    '@money familyMoney 50000',
    '@money activity 5000',
    // What two titles take.
    '@money heavenlyCoin 500',
    // The pets whose skills give more than their page lists.
    '@pet 1',
    '@pet 2',
    // The page shows none by itself, and he opens the second.
    '@mail 1',
    '@mail 1',
    '@elf',
    '@privilege 1',
    '@shenqi',
    // Its events run, too.
    '@merge',
  ],
  prepare(hero) {
    equip(hero);
    live(hero);
  },
};
