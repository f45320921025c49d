/*
 * Turns the tables of fashion looks into variants: clothes become dyed bodies, one for each sex,
 * and weapons become dyed arms with an effect. Names and model numbers come from the tables, bases
 * and dyes from here.
 */
import { bodyRole, clothes, weapons } from '../../tables/fashionLooks';
import { crown } from '../beasts/regalia';
import { gradeDyes } from '../grades';
import type { Variant } from '../Sculptor';

const WEAPON_MODELS = 500_000;
/**
 * Taken by position, so the order of the table decides which look gets which dye.
 */
const [brocade, frost] = clothes;
const FESTIVE = 'sepia(1) hue-rotate(-50deg) saturate(4.2)';
const diadem = crown('#ff5a3a', { size: 0.62, shift: [0, 0, -3] });
const PALE = 'sepia(1) hue-rotate(160deg) saturate(1.1)';

/**
 * `sex` picks both the model and the sign in the name: 0 is male, 1 female.
 */
const body = ({ models, name }: (typeof clothes)[number], sex: number, of: string, dye: string): Variant => ({
  id: bodyRole(models[sex]),
  of,
  name: `${name}（${'男女'[sex]}）`,
  dye,
});

/**
 * A first model of 7 would give the id 500007.
 */
const weapon = (
  { models, name }: (typeof weapons)[number],
  of: number,
  dye: string,
  effect: string,
): Variant => ({
  id: WEAPON_MODELS + models[0],
  of,
  name,
  dye,
  effect,
});

export default [
  { ...body(brocade, 0, 'fss_nan_0', `brightness(1.25) contrast(1.25) ${FESTIVE}`), adorn: diadem },
  { ...body(brocade, 1, 'fss_nv_0', `brightness(0.55) contrast(1.25) ${FESTIVE}`), adorn: diadem },
  body(frost, 0, 'ds_nan_0', `brightness(0.85) ${PALE}`),
  body(frost, 1, 'ds_nv_0', `brightness(1.3) ${PALE}`),
  weapon(weapons[0], 500003, gradeDyes.frost, 'ef/weapon/thunder'),
  weapon(weapons[1], 500002, gradeDyes.blood, 'ef/weapon/fire'),
] satisfies Variant[];
