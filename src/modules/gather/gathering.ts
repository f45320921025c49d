// What a gather looks like on the map.
import { Global } from '../../core/Global';
import { CompleteState } from '../../kv3d/display/Display3dMovie';
import { SkillEffect } from '../../world/combat/display/SkillEffect';
import { ComponentConst } from '../../world/entity/ComponentConst';
import type { MotionItem } from '../../world/entity/components/MotionComponent';
import { EnumMotion } from '../../world/entity/EnumMotion';
import type { GameEntity } from '../../world/entity/GameEntity';
import { ModelIDUtil } from '../../world/entity/ModelIDUtil';
import { SkillDataConst } from '../../world/entity/SkillDataConst';
import type { CaijiVo } from '../../world/scene/CaijiVo';

const SCENE_EFFECTS = 'ef/changjing/';
/** What plays on who gathers. */
const MOTES = 'gathering';
/** The template at which one changes into the first dress; the main task waits so many milliseconds for that. */
const DRESSING = '20002';
const DRESSING_DELAY = 1000;
const FIRST_DRESS = 1;
const DRESS_ROLES = ['fss_nv_1', 'fss_nan_1'];

const { LOOP, HOLD, BACK } = CompleteState;

const motionsOf = (entries: readonly (readonly string[])[]): MotionItem[] =>
  entries
    .filter(([motion]) => motion)
    .map(([motion, state, speed]) => [motion, Number(state), speed ? Number(speed) : undefined]);

/** The template's own motions; else he stoops, and works until `state` says otherwise. */
function roleMotions({ roleAction }: CaijiVo, state: number): MotionItem[] {
  const own = motionsOf(roleAction);
  return own.length
    ? own
    : [
        [EnumMotion.GATHER_DOWN, HOLD],
        [EnumMotion.GATHER, state],
      ];
}

/** Of another player; the player's own character brings its motions. */
export function showGathering(
  gatherer: GameEntity,
  plant: GameEntity | undefined,
  template: CaijiVo,
  motions = roleMotions(template, LOOP),
) {
  const { entityUtils } = Global.model;
  entityUtils.face2Face(gatherer, plant);
  gatherer.infoComponent.posture = SkillDataConst.Posture_COLLECTION;
  entityUtils.playActionQueue(gatherer, motions);
  const answer = motionsOf(template.targetAction);
  if (plant && answer.length) entityUtils.playActionQueue(plant, answer);
}

export function showOwnGathering(player: GameEntity, plant: GameEntity | undefined, template: CaijiVo) {
  const motions = roleMotions(template, BACK);
  const changesDress = template.id === DRESSING && motionsOf(template.roleAction).length > 0;
  showGathering(player, plant, template, changesDress ? motions.slice(0, 1) : motions);
  if (changesDress) changeDress(player, motions.slice(1));
  showTrappings(player, template.ishow);
  const { roleActionEffect } = template;
  const options = { ownerKey: player.key, id: MOTES, autoDispose: true };
  if (roleActionEffect) new SkillEffect(SCENE_EFFECTS + roleActionEffect, options).bindTo(player);
}

/** He stands again, unless he has gone on to something else. */
export function leaveOff(gatherer: GameEntity, template: CaijiVo) {
  const motion = gatherer.getComponent(ComponentConst.MOTION);
  if (gatherer.isDestroy() || !motion) return;
  if (roleMotions(template, LOOP).some(([name]) => name === motion.currMotion)) motion.playIdleAnimation();
}

/** However a gather ends. */
export function endGathering(player: GameEntity) {
  const info = player.infoComponent;
  if (info.posture !== SkillDataConst.Posture_COLLECTION) return;
  info.posture = SkillDataConst.Posture_NORMAL;
  SkillEffect.find(player.key, MOTES)?.remove();
  showTrappings(player, true);
}

function showTrappings(player: GameEntity, isShown: boolean) {
  player.headComponent.showEffect = isShown;
  // The player's own character casts a real shadow, and has no spot.
  player.renderComponent.char.enableAnimPlaranShadow = isShown;
  const spot = player.getComponent(ComponentConst.SHADOW);
  if (spot) spot.isShowShadow = isShown;
}

/** When the motion under way has ended. He is without his weapon until the rest have, too. */
function changeDress(player: GameEntity, rest: readonly MotionItem[]) {
  const { sceneCharUtil, taskProxy, user } = Global.model;
  const motion = player.getComponent(ComponentConst.MOTION, true);
  const takeWeapon = () => {
    sceneCharUtil.updateWeapon(player.key);
    taskProxy.setDelay();
  };
  taskProxy.setDelay(DRESSING_DELAY);
  player.renderComponent.char.setWeapon(0);
  motion.animationCallBack = () => {
    player.renderComponent.initModelD(
      ModelIDUtil.getPlayerModelID(user.data.vocation, user.data.sex, FIRST_DRESS),
    );
    if (!rest.length) return takeWeapon();
    motion.animationCallBack = takeWeapon;
    motion.actionQueues = rest;
  };
}

/** So that the change of dress need not wait for them. */
export function loadDresses() {
  for (const role of DRESS_ROLES) Global.model.figures.make().dress({ role });
}

export function playSceneEffect(entity: GameEntity, name: string | undefined) {
  if (name) entity.getComponent(ComponentConst.EFFECT, true).addEffect(SCENE_EFFECTS + name, { loop: false });
}
