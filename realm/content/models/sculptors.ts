import type { Figure } from './core/Figure.ts';
import type { Shell } from './core/Shell.ts';
import { mageMan, mageWoman } from './figures/mages.ts';
import { taoistMan, taoistWoman } from './figures/taoists.ts';
import { warriorMan, warriorWoman } from './figures/warriors.ts';
import { sabre, staff, sword } from './props/weapons.ts';

/** Who models what, by the ids of the catalogue. */
export const figures: Record<string, () => Figure> = {
  zs_nan_0: warriorMan,
  zs_nv_0: warriorWoman,
  fss_nan_0: mageMan,
  fss_nv_0: mageWoman,
  ds_nan_0: taoistMan,
  ds_nv_0: taoistWoman,
};

export const arms: Record<string, () => Shell[]> = {
  500001: sabre,
  500002: staff,
  500003: sword,
};
