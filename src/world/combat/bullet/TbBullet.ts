import { flag, i32, names, str } from '../../../core/tables/fieldTypes';
import { byKey } from '../../../core/tables/readLater';
import { record } from '../../../core/tables/record';

/** For `hitMaxCount`: it passes through all. For `distance`: it ends at the target point. */
export const NEVER_STRIKES = -1;
export const TO_THE_TARGET = -1;

/** A kind of bullet. */
export class TbBullet extends record({
  id: str,
  /** `MAIN_MAGIC_BULLET` sends further bullets from whom it strikes, by those launch parameters. */
  hitMagicId: str,
  mainMagicPar: str,
  /** The same at its end; or `MAIN_BulletHuanwei`. */
  finishMagicId: str,
  finishMagicPar: str,
  /** Areas around whom it strikes and around its end. The first group of `hitRangePars` says whom it can strike. */
  hitRangeType: str,
  hitRangePars: str,
  finishRangeType: str,
  finishRangePars: str,
  hitMaxCount: i32,
  /** Map pixels per second, and map pixels. */
  speed: i32,
  distance: i32,
  /** Its end acts. */
  doOnFinish: flag,
  jumpInvalid: str,
  /** Skills that may follow it. */
  doSkillIds: names('skill', str),
  needDeep: i32,
  onDelDo: str,
  onDelDoPar: str,
  /** See `bulletDisplayColumn`. */
  clientPar: str,
}) {}

export const bulletTable = byKey('skill_bullet_1', TbBullet);
