import type { TbSkill } from '../../../core/tables/TbSkill';

/** In milliseconds. A plain attack, the only one of a job that is not listed, comes the sooner, the faster one strikes. */
export const coolDownOf = ({ pro, pos, cdTime }: Pick<TbSkill, 'pro' | 'pos' | 'cdTime'>, attackSpeed = 1) =>
  pro && !pos ? Math.round(cdTime / (attackSpeed || 1)) : cdTime;
