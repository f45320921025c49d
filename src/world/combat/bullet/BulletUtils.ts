import { GameMathUtils } from '../../../core/helpers/GameMathUtils';
import type { Place } from '../../../core/helpers/tiles';
import { Trace } from '../../../core/Trace';
import type { GameEntity } from '../../entity/GameEntity';
import { SkillDataConst } from '../../entity/SkillDataConst';
import { effectNamed, SkillDisplayUtils } from '../display/SkillDisplayUtils';
import type { ParLists } from '../skills/SkillClientPar';
import { SkillManager } from '../skills/SkillManager';
import type { SkillVO } from '../skills/SkillVO';
import { SkillUtils } from '../targets/SkillUtils';
import { BulletBaseDisplay } from './BulletBaseDisplay';
import { BulletKind } from './BulletDisplayPar';
import { BulletJuJianDisplay } from './BulletJuJianDisplay';
import { BulletRandomDisplay } from './BulletRandomDisplay';
import { BulletSystem } from './BulletSystem';
import { BulletVO } from './BulletVO';

const FULL_TURN = 2 * Math.PI;

export interface ShotOptions {
  /** By how much the ends of bullets that are only seen may be lifted. */
  halfBody?: number;
  /** They are only seen. */
  dis?: boolean;
  skill?: SkillVO;
}

/**
 * Launches bullets. Their parameters are two groups: the spread (`RANGE_LINE`, `RANGE_SECTOR`, `RANGE_RECT`); then
 * the bullet's id, how many, the spread's degrees or width, and 1 for a direction by chance. Places are map pixels.
 */
export class BulletUtils {
  static readonly BulletDisplayClsMap: Record<string, typeof BulletBaseDisplay | undefined> = {
    [BulletKind.STRAIGHT]: BulletBaseDisplay,
    [BulletKind.RETURNING]: BulletJuJianDisplay,
    [BulletKind.FALLING]: BulletRandomDisplay,
  };

  /** Throws for a bullet that the table lacks. */
  static shootBulletByPars(
    pars: ParLists,
    sp: Place,
    tp: Place,
    caster: GameEntity,
    options: ShotOptions = {},
  ) {
    const { halfBody = 0, dis = false, skill } = options;
    const data = caster.dataInfo;
    if (!data) return;
    const bulletId = pars[1][0];
    const kind = new BulletVO(bulletId);
    const Display = this.BulletDisplayClsMap[kind.typeId];
    const from = kind.isReverse ? tp : sp;
    const target = kind.isReverse ? sp : tp;
    for (let i = 0; i < Number(pars[1][1]); i++) {
      const way = this.getParsByMainMagicPar(pars, from, target, i);
      if (!Display || !way) {
        Trace.error(`无法发射子弹:${bulletId}`);
        return;
      }
      const radian = way.radian < 0 ? way.radian + FULL_TURN : way.radian;
      const model = i ? kind.clone() : kind;
      const stopsShort = dis && skill?.spRole === SkillDataConst.SP_ROLE_0;
      if (stopsShort) model.distance = distanceShortOf(target, from, radian, model.bottomPointY);
      const bullet = new Display({
        key: data.getBulletId(),
        model,
        caster,
        start: way.start,
        target,
        radian,
        fix: stopsShort ? 1 : SkillUtils.pixFixer(way.start, target),
        halfBody,
        isReal: !dis,
        effect: SkillUtils.checkPlayEffect(caster.key) ? anyEffectOf(model) : undefined,
        shoot: shootOn,
      });
      BulletSystem.instance.add(bullet);
      if (skill) bindToSkill(bullet, caster);
    }
  }

  /** Where one of the bullets sets out, and in which direction; nothing for an unknown spread. */
  static getParsByMainMagicPar(lists: ParLists, sp: Place, tp: Place, i: number) {
    const spread = lists[0][0];
    const pars = lists[1];
    const count = Number(pars[1]);
    const size = Number(pars[2] ?? 0);
    const aim = Math.atan2(tp.y - sp.y, tp.x - sp.x);
    const isStraight = count === 1 || spread === SkillDataConst.RANGE_LINE;
    if (isStraight || spread === SkillDataConst.RANGE_SECTOR) {
      /** Of the opening, from one edge. */
      let share = isStraight ? 0.5 : i / (count - 1);
      if (Number(pars[3]) === 1) share = GameMathUtils.getRandomNumber(0, 1);
      return { start: sp, radian: aim + GameMathUtils.convertToRadian(size) * (share - 0.5) };
    }
    if (spread !== SkillDataConst.RANGE_RECT) return undefined;
    const aside = size * (i / (count - 1) - 0.5);
    return { start: { x: sp.x + Math.sin(aim) * aside, y: sp.y - Math.cos(aim) * aside }, radian: aim };
  }
}

function shootOn(pars: ParLists, sp: Place, tp: Place, caster: GameEntity, halfBody: number) {
  BulletUtils.shootBulletByPars(pars, sp, tp, caster, { halfBody });
}

function distanceShortOf(target: Place, from: Place, radian: number, short: number): number {
  return Math.hypot(
    target.x - Math.cos(radian) * short - from.x,
    target.y - Math.sin(radian) * short - from.y,
  );
}

function anyEffectOf({ effects }: BulletVO) {
  const name = effects?.[GameMathUtils.randomInt(0, effects.length - 1)];
  return name ? SkillDisplayUtils.createDisplayEffect(effectNamed(name)) : undefined;
}

/** A bullet of the player's own ends in the skill that follows it, or waits for one of those to be cast. */
function bindToSkill(bullet: BulletBaseDisplay, caster: GameEntity) {
  const { doOnFinish, doSkillId } = bullet.model;
  if (!doSkillId || !(caster.isMain || caster.isMainPet)) return;
  if (doOnFinish && SkillManager.getSkillVo(doSkillId[0])) return;
  for (const skillId of doSkillId) SkillManager.addDoSkillBullet(skillId, bullet.key);
}
