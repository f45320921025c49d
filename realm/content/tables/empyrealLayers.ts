// The layers of the cross-server tower. Their maps and their rows are made from this list.
import { Punish } from '../../../src/modules/empyreal/terms';

export const empyrealLayers = (
  [
    ['stoneGuard', '守塔石灵', 3, Punish.NONE],
    ['bat', '云中飞魅', 6, Punish.NONE],
    ['ghost', '九天游魂', 9, Punish.MAY_FALL],
    ['chiyanlang', '天火神狼', 12, Punish.FALLS],
    ['bandit', '至尊塔卫', 0, Punish.FALLS],
  ] as const
).map(([kind, guard, killNum, punishModel], i) => ({
  id: `JTZZ00${i + 1}`,
  layer: i + 1,
  kind,
  guard,
  killNum,
  punishModel,
}));
