// A quick look at the red dots. Whether each of them is ever lit, and for whom, takes minutes: `redDots.test.ts`.
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { CS19_NoticeOperateSchema } from '#proto/common';
import { HOUR } from '../../../src/core/timeUnits';
import { random } from '../../content/maps/random';
import { arrive } from './develop';

beforeEach(() => void vi.spyOn(Math, 'random').mockImplementation(random(1)));
afterEach(() => void vi.restoreAllMocks());

test('the same dots as ever light up in two days, and each goes out by what it leads to', () => {
  const { hero, realm, times, follow, sleep } = arrive({ lv: 100, gold: 5000, bindMoney: 500_000 });
  sleep();
  follow();
  const lit = [...times.keys()].sort().join(' ');
  expect(lit).toMatchInlineSnapshot(
    `"BattleBoss_1 BattleBoss_2 BattleBoss_3 BattleBoss_4 CarnivalTarget_0 CopyHall_0 CopyHall_1 Daily_0 Daily_2 Daily_3 DoubleEdgedActivity_0 DoubleEdgedActivity_2 DualBlades_up EarnDiamond Email_New EquipmentCollection_active Forging_0 Forging_3 Fuli_0 Fuli_1 Fuli_2 Fuli_3 GoldRecovery_0 GoldRecovery_2 NewAtRank OpenActivity_0 OpenActivity_2 OrderWar_rewards OrderWar_tasks PeakRank_0 Pet_0 Pet_2 Privilege PushActivity RoleSkill_1 RuneTower_start RuneTower_sweep Rune_slots TargetSystem_popup VipLiLian_0 ZhuanSheng"`,
  );

  // What time has changed he has been told: whoever looks anew sees the same.
  const untold = Array.from({ length: 36 }, (_, hour) => {
    realm.pass(HOUR);
    const told = { ...hero.redDots };
    const { redDots } = hero.ask(CS19_NoticeOperateSchema);
    return Object.keys(redDots).flatMap((key) =>
      redDots[key] === told[key] ? [] : `${key} after ${hour + 1} h`,
    );
  });
  expect(untold.flat()).toEqual([]);
});
