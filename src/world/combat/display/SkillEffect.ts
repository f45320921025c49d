import { Global } from '../../../core/Global';
import { removeFrom } from '../../../core/helpers/lists';
import { rememberText } from '../../../core/helpers/rememberText';
import type { Place } from '../../../core/helpers/tiles';
import { timer } from '../../../kit/time/Timer';
import { Scene_data } from '../../../kv3d/base/Scene_data';
import { byteUrl } from '../../../kv3d/base/Util';
import { CombineParticle, type EffectPlayer } from '../../../kv3d/effect/CombineParticle';
import { ParticleManager } from '../../../kv3d/effect/ParticleManager';
import type { GameEntity } from '../../entity/GameEntity';
import { GamePath } from '../../map/GamePath';

/** Effects that many skills share. */
export const EffectConstant = {
  /** Where the player's blow lands. */
  HIT_EFFECT: 'ef/common/hit',
  LEVEL_UP: 'ef/common/levelUp',
} as const;

/** No socket has this name: what is bound to it stands and turns with the figure. */
export const NO_SOCKET = 'none';
/** Milliseconds between two looks for effects whose owner has gone. */
const SWEEP_TIME = 500;

export interface SkillEffectOptions {
  /** By these two it is found again, the owner by his key. It replaces an effect that has both. */
  ownerKey?: string;
  id?: string;
  /** It goes when it has played. */
  autoDispose?: boolean;
  onPlayed?: () => void;
}

const urlOf = rememberText((name) => byteUrl(Scene_data.fileRoot + GamePath.getParticlePath(name)));

/** Takes what is still done to removed effects, whose own serve others by then. */
const discarded = new CombineParticle();

/**
 * A 3D effect of a fight, on the map or on somebody. Unlike an entity it has no components and costs the frame
 * nothing; the engine lends it the displays of its file.
 */
export class SkillEffect implements EffectPlayer {
  private static readonly _all: SkillEffect[] = [];

  static find(ownerKey: string, id: string): SkillEffect | undefined {
    // Every cast asks: a callback would take memory.
    for (let i = 0; i < this._all.length; i++) {
      const { _options: one } = this._all[i];
      if (one.ownerKey === ownerKey && one.id === id) return this._all[i];
    }
    return undefined;
  }

  static get count(): number {
    return this._all.length;
  }

  /** Fetches a file, so that its first play is not late. */
  static preload(name: string) {
    Global.model.world.myScene.particleManager.preload(urlOf(name));
  }

  static removeAll() {
    for (const effect of this._all.slice()) effect.remove();
  }

  private static sweep() {
    // Effects end when they are drawn. In a hidden tab nothing is, but the fight goes on there.
    if (document.hidden) Global.model.world.myScene.particleManager.updateTime();
    for (let i = this._all.length - 1; i >= 0; i--)
      if (this._all[i].owner?.isDestroy()) this._all[i].remove();
    if (!this._all.length) timer.clear(this, this.sweep);
  }

  effect: CombineParticle;
  /** It goes with this entity. */
  owner: GameEntity | undefined;

  /** Starts the effect of that name, such as "ef/common/flash". */
  constructor(
    readonly name: string,
    private readonly _options: SkillEffectOptions = {},
  ) {
    const { particleManager } = Global.model.world.myScene;
    const { ownerKey, id, autoDispose, onPlayed } = _options;
    if (ownerKey && id !== undefined) SkillEffect.find(ownerKey, id)?.remove();
    this.effect = particleManager.getParticleByte(urlOf(name), false);
    if (autoDispose || onPlayed) this.effect.player = this;
    particleManager.addParticle(this.effect);
    if (!SkillEffect._all.length) timer.loop(SWEEP_TIME, SkillEffect, SkillEffect.sweep);
    SkillEffect._all.push(this);
  }

  get isRemoved(): boolean {
    return this.effect === discarded;
  }

  /** Map pixels. */
  moveTo(x: number, y: number, height = 0): this {
    return this.follow({ x, y }, height);
  }

  /** The same for what moves in every frame. */
  follow(place: Place, height: number): this {
    const position = this.effect.bindVecter3d;
    position.x = place.x;
    position.y = height;
    position.z = -place.y * Scene_data.SCALE_Z;
    return this;
  }

  /** From now on it takes place and turn from a socket of that entity's figure. */
  bindTo(owner: GameEntity, socket: string = NO_SOCKET): this {
    this.owner = owner;
    this.effect.bindTarget = owner.renderComponent.char;
    this.effect.bindSocket = socket;
    return this;
  }

  /** Degrees; `y` as a figure's facing. */
  turn(x: number, y: number, z: number): this {
    const { effect } = this;
    effect.rotationX = x;
    effect.rotationY = y;
    effect.rotationZ = z;
    return this;
  }

  get scale(): number {
    return this.effect.bindScale.x;
  }
  /** Only a scale above 0 is taken. */
  set scale(value: number) {
    if (value > 0) this.effect.bindScale.setTo(value, value, value);
  }

  ended() {
    const { autoDispose, onPlayed } = this._options;
    this.effect.player = null;
    if (autoDispose) this.remove();
    onPlayed?.();
  }

  /** A second call does nothing. */
  remove() {
    if (this.isRemoved) return;
    const { effect } = this;
    this.effect = discarded;
    removeFrom(SkillEffect._all, this);
    effect.player = null;
    ParticleManager.recycle(effect);
  }
}
