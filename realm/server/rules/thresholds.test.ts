// Rules that windows and realm share: who has exactly what is asked for has enough.
import { expect, test } from 'vitest';
import { fitsSlot } from '../../../src/core/helpers/wearing';
import { GodPowerVo } from '../../../src/modules/godPower/tables';
import { RedPacketVo } from '../../../src/modules/official/tables';
import { VIPVo } from '../../../src/modules/vip/tables';
import { isEarned } from '../../../src/modules/vipCopy/terms';
import { ZhuanshengStepVo } from '../../../src/modules/zhuansheng/tables';

/**
 * A real instance of the table class, so its methods work; columns that are not given stay as the
 * class sets them.
 */
const row = <T extends object>(type: new () => T, columns: Partial<T>): T =>
  Object.assign(new type(), columns);

// Each case is turned so that true means enough at 30. `missing` gives a list, so empty is enough;
// the highest phase is negated, since 29 still fits a slot for 10 to 29 and 30 doesn't.
test.each<[string, (held: number) => boolean]>([
  ['VIP level', (lv) => row(VIPVo, { openPar: 30 }).isOpenAt(lv)],
  ['stage of a rebirth', (lv) => row(ZhuanshengStepVo, { openLv: 30 }).isOpenAt(lv)],
  ['rank of god power', (exp) => row(GodPowerVo, { needExp: 30 }).canRiseWith(exp)],
  ['official rank', (kills) => !row(RedPacketVo, { kills: '1,30' }).missing({ 1: kills }).length],
  ['reward for stages', (cleared) => isEarned(30, cleared)],
  ['lowest phase', (phase) => fitsSlot({ poss: [1], phase }, 1, [30, 40])],
  ['highest phase', (phase) => !fitsSlot({ poss: [1], phase }, 1, [10, 29])],
])('a %s asks for no more than it says', (_name, isEnough) => {
  // A `>` in place of `>=` would give false for 30 too.
  expect([29, 30].map(isEnough)).toEqual([false, true]);
});
