import { Global } from '../../../core/Global';
import { GameMathUtils } from '../../../core/helpers/GameMathUtils';
import type { Place } from '../../../core/helpers/tiles';
import { ComponentConst } from '../../entity/ComponentConst';
import { SceneNpcData } from '../../entity/data/SceneNpcData';
import { EntityType } from '../../entity/EntityType';
import type { GameEntity } from '../../entity/GameEntity';
import { SkillDataConst } from '../../entity/SkillDataConst';
import { BuffUtils } from '../buff/BuffUtils';
import type { ParLists } from '../skills/SkillClientPar';
import { HitArea } from './HitArea';
import { SelectSpriteMouseManager } from './SelectSpriteMouseManager';

/** Whom a skill or a bullet takes. A `SkillVO` is one. */
export interface Range {
  /** Of the skill: buffs may shield from it. */
  readonly id: string;
  readonly rangeType: string;
  /** Kinds of entities; shape; sizes; order; most targets (and, fourth, what to order by); the buff of "T14". */
  readonly rangePars: ParLists | undefined;
  /** Who jumps is passed over. */
  readonly jumpInvalid: boolean;
}

/** In map pixels. */
export interface RangePlace {
  readonly caster: GameEntity;
  readonly aim: Place;
  /** Where the area lies. */
  readonly origin: Place;
  /** Where it is aimed from; the caster's place when absent. */
  readonly from?: Place;
  /** Comes first when the list has to be cut. */
  readonly preferred?: GameEntity;
}

/** Which of too many targets stay: those with most of a property, the nearest, or any. */
const Order = { BY_PROPERTY: '0', NEAREST: '1', BY_CHANCE: '2' } as const;
const ANYBODY = -1;

const { PK_RELATION_ENEMY, PK_RELATION_FRIEND } = SkillDataConst;
const relations: Record<string, number | undefined> = {
  [SkillDataConst.RANGE_T11]: PK_RELATION_FRIEND,
  [SkillDataConst.RANGE_T12]: PK_RELATION_ENEMY,
  [SkillDataConst.RANGE_T13]: PK_RELATION_ENEMY,
  [SkillDataConst.RANGE_T14]: ANYBODY,
  [SkillDataConst.RANGE_T100]: PK_RELATION_ENEMY,
};

export const isAgainstFoes = ({ rangeType }: Range) => relations[rangeType] === PK_RELATION_ENEMY;

/** The entities that a range takes, in order. */
export function getRangeTarget(range: Range, place: RangePlace): GameEntity[] {
  const { rangeType, rangePars = [] } = range;
  const { caster, origin } = place;
  if (rangeType === SkillDataConst.RANGE_T10) return [caster];
  const relation = relations[rangeType];
  if (relation === undefined) return [];

  const selected = rangeType === SkillDataConst.RANGE_T13 && SelectSpriteMouseManager.instance.selectEntity;
  const first = selected && isAffected(selected, range) ? selected : undefined;
  const targets = first ? [first] : [];
  const area = areaOf(range, place);
  if (area) {
    for (const entity of Global.model.entityMgr.list) {
      if (entity !== first && isTaken(entity, range, relation, area)) targets.push(entity);
    }
  }
  const most = Number(rangePars[4]?.[0] || Infinity);
  return targets.length > most ? cut(order(targets, rangePars, origin), most, place.preferred) : targets;
}

function areaOf({ rangePars }: Range, { caster, aim, origin, from = caster.positionComponent }: RangePlace) {
  const facing = caster.getComponent(ComponentConst.RENDER)?.char.pRotationY;
  return HitArea.of(rangePars, { origin, caster: from, aim, facing });
}

/** Whether somebody lives and stands in the area. Of players no area takes any: it is asked for the one who is selected. */
export function isInRange(entity: GameEntity, range: Range, place: RangePlace): boolean {
  const area = areaOf(range, place);
  return !!area && !entity.isDestroy() && !entity.dataInfo?.death && hitsArea(entity, area);
}

function isTaken(entity: GameEntity, range: Range, relation: number, area: HitArea): boolean {
  const info = entity.getComponent(ComponentConst.INFO);
  if (!info?.data || info.data instanceof SceneNpcData || info.data.death) return false;
  if (relation !== ANYBODY && info.pkRelation !== relation) return false;
  if (!hitsArea(entity, area)) return false;
  if (entity.entityType !== EntityType.STATIC_ATTACK && !canHitType(range.rangePars?.[0], entity))
    return false;
  const buff = range.rangeType === SkillDataConst.RANGE_T14 && range.rangePars?.[5]?.[0];
  if (buff && !BuffUtils.checkHasBuff(entity, buff)) return false;
  if (range.jumpInvalid && info.posture === SkillDataConst.Posture_JUMP) return false;
  return isAffected(entity, range);
}

function isAffected(entity: GameEntity, { id }: Range): boolean {
  return BuffUtils.checkUseSkill(entity, [id]);
}

/** Whether an area meets an entity's hit box. */
function hitsArea(entity: GameEntity, area: HitArea): boolean {
  const isPlayer = entity.entityType === EntityType.PLAYER;
  return area.meets(entity.positionComponent, isPlayer, entity.infoComponent.hitOffsetMin);
}

/** `kinds` are numbers of `EntityType`, as the tables write them. */
export function canHitType(kinds: readonly string[] | undefined, { entityType }: GameEntity): boolean {
  return !!kinds?.includes(String(entityType));
}

function order(targets: GameEntity[], pars: ParLists, origin: Place): GameEntity[] {
  const rule = pars[3]?.[0] ?? Order.NEAREST;
  const property = pars[4]?.[3] ?? '';
  const valueOf = (entity: GameEntity): number => {
    if (rule === Order.BY_CHANCE) return Math.random();
    if (rule === Order.NEAREST)
      return -GameMathUtils.get3dDistanceFromTowPixelPoint(entity.positionComponent, origin);
    if (rule !== Order.BY_PROPERTY) return 0;
    return Number(Reflect.get(entity, property) ?? Reflect.get(entity.dataInfo ?? {}, property)) || 0;
  };
  return targets
    .map((entity) => ({ entity, value: valueOf(entity) }))
    .sort((a, b) => b.value - a.value)
    .map(({ entity }) => entity);
}

/** Things that break are neither counted nor left out. */
function cut(targets: GameEntity[], most: number, preferred: GameEntity | undefined): GameEntity[] {
  const ordered = preferred ? [preferred, ...targets.filter((entity) => entity !== preferred)] : targets;
  let count = 0;
  return ordered.filter(({ entityType }) => entityType === EntityType.STATIC_ATTACK || ++count <= most);
}
