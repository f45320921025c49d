import { GameEnum } from '../../core/GameEnum';
import type { EquipVo } from '../../core/tables/EquipVo';
import { i8, list } from '../../core/tables/fieldTypes';
import { record } from '../../core/tables/record';

/** The best quality that recycling takes. */
const RECYCLED_QUALITY = 3;

export const isRecyclable = (template?: EquipVo): boolean =>
  template?.subType === GameEnum.NOMAL_EQUIP && template.quality <= RECYCLED_QUALITY;

/** Kinds of rewards, and an amount for each. */
const rewards = { rewardname: list(';'), reward: list(';') };

/** The worth that tooltips show, by a piece's grade (`lv`) and slot. */
export class RecycleVo extends record({ id: i8, lv: i8, pos: list(';'), ...rewards }) {}

/** What recycling gives, by a piece's rebirth level (`lv`) and quality. "e_AddPlayerExp" stands for stones here. */
export class RecycleVoNew extends record({ id: i8, lv: i8, quality: i8, ...rewards }) {}
