import { type AttackResultData, AttackResultEnum } from '#proto/common';
import { Global } from '../../../core/Global';
import { ConfigModel } from '../../../core/helpers/ConfigModel';
import { SceneTrapData } from '../../entity/data/SceneTrapData';
import { EntityType } from '../../entity/EntityType';
import type { GameEntity } from '../../entity/GameEntity';
import { BloodEffect } from './BloodEffect';

// Which hits have a number, and of what kind. Only those that concern the player or his companions do.

/** Map pixels above the feet at which a number starts at most. */
const HIGHEST = 200;

/** Somebody's life has changed. */
export function showChange(entity: GameEntity, casterKey: string, element: AttackResultData) {
  const { entityMgr } = Global.model;
  const caster = entityMgr.getEntity(casterKey);
  const trapOwner = caster?.dataInfo instanceof SceneTrapData ? caster.dataInfo.ownerId : '';
  if (!isMine(entity.key) && !isMine(casterKey) && !isMine(trapOwner)) return;
  const isPets = caster?.entityType === EntityType.PET || (!!trapOwner && trapOwner === entityMgr.mainPetKey);

  if (ConfigModel.instance.serachatkEffectType(element.resultType))
    show(entity, element.resultType, element.shuxingHp);
  else if (entity.entityType === EntityType.PLAYER)
    show(entity, AttackResultEnum.UNDERATTACK, element.shuxingHp);
  else show(entity, isPets ? AttackResultEnum.PETATTACK : AttackResultEnum.ZSCOMM, element.shuxingHp);
}

/** The blow has missed, or armour has taken it. */
export function showNoChange(entity: GameEntity, casterKey: string, element: AttackResultData) {
  if (!isMine(entity.key) && !isMine(casterKey)) return;
  const { LEGENDEQUIPHUTI, AVOID } = AttackResultEnum;
  const isWarded =
    element.resultType === LEGENDEQUIPHUTI && ConfigModel.instance.serachatkEffectType(LEGENDEQUIPHUTI);
  show(entity, isWarded ? LEGENDEQUIPHUTI : AVOID, element.shuxingHp);
}

/** Of a potion: no blow tells of it. */
export function showRelief(entity: GameEntity, gain: number) {
  show(entity, AttackResultEnum.RESTOREHP, gain);
}

function isMine(key: string): boolean {
  return !!key && Global.model.entityMgr.isMy(key);
}

function show(entity: GameEntity, kind: AttackResultEnum, change: number) {
  const { x, y } = entity.positionComponent;
  const height = Math.min(entity.renderComponent.char.tittleHeight, HIGHEST);
  const player = Global.model.entityMgr.getMainChar()?.dataInfo;
  const headNumber = kind === AttackResultEnum.CUTHURT ? player?.cuttingMultiple : 0;
  BloodEffect.creat().start(kind, String(Math.abs(change)), x, y - height, { headNumber });
}
