import * as TimeUtil from '../../base/TimeUtil';
import { getSkillUrl } from '../../res/UnitFunction';
import { SceneManager } from '../../scene/SceneManager';
import { getUrlParam } from '../base/Util';
import { random } from '../base/Util';
import { SkillType } from '../files/SkillFile';
import type { Skill } from '../skill/Skill';
import { SkillManager } from '../skill/SkillManager';
import { SceneChar } from './SceneChar';

/** Of the classes 1 to 6; two share a skill file. */
const roles = ['fss_nan_0', 'fss_nv_0', 'ds_nan_0', 'ds_nv_0', 'zs_nan_0', 'zs_nv_0'];
const CLASSES_WITH_TARGET = [3, 4];
const TARGET_ROLE = 'shanzeitou';
/** The target stands somewhere in this square. */
const field = { from: 90, side: 150 };
/** Where flights go that have no target. */
const ahead = { x: 0, y: 60, z: 260 };
/** Milliseconds before the first skill, and after one that can't be played. */
const PAUSE = 1000;

/** Tells its owner when its role has come, and when a skill's action is over. */
export class SkillSceneChar extends SceneChar {
  loadFinishFun: (() => void) | null = null;
  changeActionFun: ((action: string) => void) | null = null;

  override onMeshLoaded() {
    super.onMeshLoaded();
    this.loadFinishFun?.();
  }

  override changeAction(action: string) {
    super.changeAction(this._defaultAction);
    this.changeActionFun?.(action);
  }
}

/** The class for the "id" of the page's address. */
export function classOf(id: string) {
  const chosen = (Math.floor(Number(id) || 0) % roles.length) + 1;
  return chosen >= 1 ? chosen : 1;
}

/** Plays the six skills of a class one after another, without end, in the engine's own scene. */
export class CharSkillPlayModel {
  readonly skillEffectItem = ['skill_01', 'skill_02', 'skill_03', 'm_skill_01', 'm_skill_02', 'm_skill_03'];
  readonly skillFileName: string;
  readonly mainChar = new SkillSceneChar();
  readonly attackTarget: SceneChar | null = null;
  skipId = 1;

  /** For the class that the page's address names. Without one, the page is loaded anew with any. */
  static start() {
    const id = getUrlParam('id');
    if (id !== undefined) return new CharSkillPlayModel(classOf(id));
    const address = new URL(location.href);
    address.searchParams.set('id', String(random(10)));
    location.replace(address);
    return null;
  }

  constructor(readonly paramId: number) {
    const scene = SceneManager.getInstance();
    if (CLASSES_WITH_TARGET.includes(paramId)) {
      this.attackTarget = new SceneChar();
      this.attackTarget.setAvatar(TARGET_ROLE);
      scene.addMovieDisplay(this.attackTarget);
      moveAbout(this.attackTarget);
    }
    this.skillFileName = `jichu_${Math.ceil(paramId / 2)}`;
    SkillManager.getInstance().preLoadSkill(getSkillUrl(this.skillFileName));
    this.mainChar.loadFinishFun = () => TimeUtil.addTimeOut(PAUSE, () => this.playSkill());
    this.mainChar.changeActionFun = () => this.playSkill();
    this.mainChar.setAvatar(roles[paramId - 1]!);
    scene.addMovieDisplay(this.mainChar);
  }

  /** A skill whose file is on its way is played when that has come. */
  playSkill() {
    const name = this.skillEffectItem[this.skipId % this.skillEffectItem.length]!;
    const files = SkillManager.getInstance();
    const url = getSkillUrl(this.skillFileName);
    const skill = files.getSkill(url, name, () => this.cast(skill));
    if (files._dic.has(url)) this.cast(skill);
  }

  private cast(skill: Skill) {
    const { mainChar: caster, attackTarget: target } = this;
    if (!caster.onStage) return;
    this.skipId++;
    if (!skill.keyAry) {
      skill.isDeath = true;
      return TimeUtil.addTimeOut(PAUSE, () => this.playSkill());
    }
    skill.reset();
    const aim = skill.name === 'm_skill_01' ? null : target;
    if (aim) moveAbout(aim);
    if (target) caster.watch(target);
    if (skill.skillVo?.types !== SkillType.FixEffect) skill.configTrajectory(caster, aim ?? ahead);
    else skill.configFixEffect(caster, null, aim && [aim.getCurrentPos()]);
    caster.playSkill(skill);
  }
}

function moveAbout(character: SceneChar) {
  character.px = field.from + random(field.side);
  character.pz = field.from + random(field.side);
}
