/*
 * Turns the monster spawns that belong to a wave into rows for single-player copies, and adds the
 * texts and tips about copies.
 */
import { groupBy } from '../../../../src/core/helpers/groupBy';
import { goldGodTables } from '../../../../src/modules/goldGod/tables';
import { rows, scrollingTips, texts, tips } from '../rows';
import { spawns, tile } from './maps';

/**
 * Spawns without a wave are dropped. The key joins map and wave, so wave 1 of two maps stays
 * apart.
 */
const waves = groupBy(
  spawns.filter(({ ground }) => ground.wave),
  ({ map, ground }) => `${map.id} ${ground.wave}`,
);

/**
 * `index` starts again at 0 in each wave of each map.
 */
export default [
  rows(
    goldGodTables.tbSingleCopyList,
    [...waves.values()].flatMap((packs) =>
      packs.map(({ id, map, ground }, index) => ({
        mapId: map.id,
        wave: ground.wave,
        index,
        monsterId: id,
        refreshCount: ground.count,
        bornPoints: tile(ground.at).join(),
      })),
    ),
  ),
  texts({ 2024: "剩余次数：<font color='{color}'>{num}</font>" }),
  tips({
    512: '没有可以扫荡的副本',
    749: '是否消耗{name}×{num}，增加一次挑战次数？',
    894: '你已在该副本中',
  }),
  scrollingTips({ 20104: '离线期间，你已离开{name}' }),
];
