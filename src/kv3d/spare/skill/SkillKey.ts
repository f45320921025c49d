import { Scene_data } from '../../base/Scene_data';
import type { CombineParticle } from '../../effect/CombineParticle';
import { ParticleManager } from '../../effect/ParticleManager';
import type { Caster } from './actors';
import type { SkillKeyVo } from './SkillVo';

/** Whose effects go into some view. */
export interface KeyOwner {
  readonly particleManager: ParticleManager;
}

/** The key owns it, and destroys it. */
export const makeEffect = (url: string) =>
  ParticleManager.getInstance().getParticleByte(Scene_data.fileRoot + url, false);

/** Takes an effect out of the view that shows it, which may no longer be the skill's. */
export const takeAway = (effect: CombineParticle) => effect.manager?.removeParticle(effect);

/** One effect of a skill, and when it starts. It plays any number of times. */
export abstract class SkillKey<Vo extends SkillKeyVo = SkillKeyVo> {
  /** Milliseconds from the skill's start. */
  readonly time: number;
  readonly particle: CombineParticle;
  active: Caster | null = null;
  /** Hears that it has finished. */
  removeCallFun: ((key: SkillKey) => void) | null = null;

  constructor(
    readonly data: Vo,
    protected readonly skill: KeyOwner,
  ) {
    this.time = data.frame * Scene_data.frameTime;
    this.particle = makeEffect(data.url);
  }

  addToRender() {
    this.show(this.particle);
  }

  protected show(effect: CombineParticle) {
    takeAway(effect);
    effect.reset();
    effect.sceneVisible = true;
    this.skill.particleManager.addParticle(effect);
  }

  /** Stops it without a word to anybody. */
  reset() {
    this.particle.reset();
    takeAway(this.particle);
  }

  destory() {
    takeAway(this.particle);
    this.particle.destory();
    this.active = this.removeCallFun = null;
  }
}
