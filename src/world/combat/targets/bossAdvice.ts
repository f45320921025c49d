import { PropertyType } from '#proto/property';
import { Global } from '../../../core/Global';
import { type Boss, isLeftToHand, mannerOf } from './leftToHand';

/** Whether this client's player has to leave the circles of a boss himself. */
export const needsHisHand = (boss: Boss) =>
  isLeftToHand(boss, Global.model.user.data.base[PropertyType.maxAttack] ?? 0);

/** What a boss asks of him, in a line, before the fight, in it and after a defeat; empty for one who marks no ground. */
export function bossAdvice(boss: Boss): string {
  const trait = mannerOf(boss) ?? '';
  if (!needsHisHand(boss)) return trait && '自动战斗会替你躲红圈';
  const way = Global.model.tabBase.tbBuffBaseData[trait]?.buffDes?.split(':').at(-1);
  return `红圈要自己躲：${way ?? '点圈外的地面'}`;
}
