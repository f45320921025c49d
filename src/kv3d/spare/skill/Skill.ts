import { ResCount } from '../../base/ResCount';
import { CompleteState, Display3dMovie } from '../../display/Display3dMovie';
import { ParticleManager } from '../../effect/ParticleManager';
import { SkillType, type SkillRecord } from '../files/SkillFile';
import type { PlayingSkills } from '../skill/PlayingSkills';
import { ShockUtil } from '../skill/ShockUtil';
import type { Caster, Target } from './actors';
import { SkillFixEffect } from './SkillFixEffect';
import type { SkillKey } from './SkillKey';
import { SkillMulTrajectory } from './SkillMulTrajectory';
import { SkillTrajectory } from './SkillTrajectory';
import { SkillFixEffectKeyVo, SkillVo } from './SkillVo';
import { SoundManager } from './SoundManager';

type Callback = (() => void) | null;

/** One playing skill: keys that start their effects in turn, a sound and shakes. Times are milliseconds. */
export class Skill extends ResCount {
  /** No run lasts longer. */
  static readonly MaxTime = 10_000;

  /** The address of its file, followed by its name. */
  key = '';
  /** Both are absent until its file has come, and when that doesn't hold it. */
  skillVo: SkillVo | null = null;
  keyAry: SkillKey[] | null = null;
  /** The flights that are under way, in the order of their start. */
  readonly trajectoryAry: SkillTrajectory[] = [];
  /** Where it plays, or last played. */
  skillManager: PlayingSkills | null = null;
  active: Caster | null = null;
  completeFun: Callback = null;
  time = 0;
  /** The next key and the next shock to start. */
  targetFlag = 0;
  targetShockFlag = 0;
  /** The keys that have finished. */
  completeNum = 0;
  /** It is free for the next who asks the pool. */
  isDeath = true;
  /** It lives as long as its file does. */
  src = false;
  /** Without it, it neither sounds nor shakes. */
  needSound = false;
  soundPlay = false;
  /** The caster keeps the last frame of the action. */
  actionEnd = false;
  hasDestory = false;
  private _skillData: ResCount | null = null;

  constructor(public name: string) {
    super();
  }

  get particleManager() {
    return this.skillManager?.particleManager ?? ParticleManager.getInstance();
  }

  /** The file is given back one use when the skill is destroyed. */
  setData(record: SkillRecord | undefined, skillData: ResCount | null = null) {
    if (this.hasDestory) return;
    this.destoryKeys();
    this._skillData = skillData;
    this.skillVo = record ? new SkillVo(record) : null;
    this.keyAry = this.skillVo?.keyAry.map((data) => this.makeKey(data)) ?? null;
  }

  private makeKey(data: SkillVo['keyAry'][number]) {
    if (!(data instanceof SkillFixEffectKeyVo)) {
      return new (data.multype === 1 ? SkillMulTrajectory : SkillTrajectory)(data, this);
    }
    const key = new SkillFixEffect(data, this);
    key.removeCallFun = this.removeKey;
    key.active = this.active;
    return key;
  }

  /** Each key takes the position of its index, or the last one. */
  configFixEffect(active: Caster, completeFun: Callback = null, positions: readonly Target[] | null = null) {
    this.active = active;
    this.completeFun = completeFun;
    this.keyAry?.forEach((key, i) => {
      if (!(key instanceof SkillFixEffect)) return;
      key.active = active;
      key.outPos = positions?.[Math.min(i, positions.length - 1)] ?? null;
    });
  }

  /** `bloodFun` hears of the first key's hit. */
  configTrajectory(active: Caster, target: Target, completeFun: Callback = null, bloodFun: Callback = null) {
    this.configure(active, completeFun);
    this.keyAry?.forEach((key, i) => {
      if (key instanceof SkillTrajectory)
        key.setPlayData({ active, target, onFinish: this.removeTrajectory, bloodFun: i ? null : bloodFun });
    });
  }

  /** A key that isn't made for several casters flies from `active` alone. */
  configMulTrajectory(
    casters: readonly Caster[],
    active: Caster,
    target: Target,
    completeFun: Callback = null,
  ) {
    this.configure(active, completeFun);
    if (this.skillVo?.types !== SkillType.TrajectoryDynamicTarget) return;
    const flight = { active, target, onFinish: this.removeTrajectory };
    for (const key of this.keyAry ?? []) {
      if (key instanceof SkillMulTrajectory) key.setMulPlayData(casters, flight);
      else if (key instanceof SkillTrajectory) key.setPlayData(flight);
    }
  }

  private configure(active: Caster, completeFun: Callback) {
    this.active = active;
    this.completeFun = completeFun;
    this.completeNum = 0;
  }

  /** Called by the pool. */
  play() {
    this.isDeath = false;
    if (!this.skillVo) return this.skillComplete();
    if (!(this.active instanceof Display3dMovie)) return;
    this.active.play(this.skillVo.action, this.actionEnd ? CompleteState.HOLD : CompleteState.BACK, false);
  }

  update(elapsed: number) {
    if (this.isDeath) return;
    this.time += elapsed;
    if (this.time > Skill.MaxTime) return this.skillComplete();
    this.startKeys();
    if (this.needSound) this.makeNoise();
    const flights = this.trajectoryAry;
    for (let i = 0; i < flights.length;) {
      const flight = flights[i]!;
      flight.update(elapsed);
      // One that has finished has left the list.
      if (flights[i] === flight) i++;
    }
  }

  /** A key waits for all before it, whatever its own time. */
  private startKeys() {
    for (let key; (key = this.keyAry?.[this.targetFlag]) && key.time < this.time; this.targetFlag++) {
      key.addToRender();
      if (key instanceof SkillTrajectory) this.trajectoryAry.push(key);
    }
  }

  private makeNoise() {
    const { sound, shockAry } = this.skillVo ?? {};
    if (sound && !this.soundPlay && sound.frame < this.time) {
      SoundManager.getInstance().playSkillSound(sound.url);
      this.soundPlay = true;
    }
    for (
      let shock;
      (shock = shockAry?.[this.targetShockFlag]) && shock.time < this.time;
      this.targetShockFlag++
    ) {
      ShockUtil.getInstance().shock(shock.lasttime, shock.amp);
    }
  }

  readonly removeKey = () => {
    if (++this.completeNum === this.keyAry?.length) this.skillComplete();
  };

  readonly removeTrajectory = (key: SkillKey) => {
    const index = this.trajectoryAry.findIndex((flight) => flight === key);
    if (index >= 0) this.trajectoryAry.splice(index, 1);
    this.removeKey();
  };

  /** Tells of the end once in a run, and takes away what still shows, but for end effects. */
  skillComplete() {
    if (this.isDeath) return;
    this.stopKeys();
    this.skillManager?.removeSkill(this);
    this.isDeath = true;
    this.idleTime = 0;
    this.completeFun?.();
  }

  /** Stops it early. Flights that are under way show their end effects, and hit nobody. */
  removeSkillForce() {
    for (const flight of this.trajectoryAry) {
      flight.removeCallFun = null;
      flight.finish();
    }
    this.skillComplete();
    // Unless whoever heard of it has taken it again.
    if (this.isDeath) this.reset();
  }

  private stopKeys() {
    for (const key of this.keyAry ?? []) key.reset();
    this.trajectoryAry.length = 0;
  }

  /** Before it is configured and played again. */
  reset() {
    this.stopKeys();
    this.time = this.completeNum = this.targetFlag = this.targetShockFlag = 0;
    this.active = this.completeFun = null;
    this.soundPlay = this.needSound = false;
  }

  getBloodTime() {
    return this.skillVo?.bloodTime ?? SkillVo.defaultBloodTime;
  }

  private destoryKeys() {
    for (const key of this.keyAry ?? []) key.destory();
    this.keyAry = null;
    this.trajectoryAry.length = 0;
  }

  destory() {
    this.skillManager?.removeSkill(this);
    this.destoryKeys();
    if (this._skillData) this._skillData.useNum--;
    this.name = '';
    this.skillVo = this.active = this.completeFun = this._skillData = null;
    this.hasDestory = true;
  }
}
