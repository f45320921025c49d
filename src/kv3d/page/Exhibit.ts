import { Scene_data } from '../base/Scene_data';
import { Display3dMovie } from '../display/Display3dMovie';
import type { CombineParticle } from '../effect/CombineParticle';
import { ParticleFollowData } from '../effect/kinds/follow';
import { ParticleFollowLocusData } from '../effect/kinds/followLocus';
import { LoadManager } from '../res/LoadManager';
import { getRoleUrl } from '../res/UnitFunction';
import type { SceneManager } from '../scene/SceneManager';
import { clock } from './clock';

export const EFFECT_FOLDER = 'content/particleresources/';

/** How effects are shown; the page's address and the command line have the same names. */
export interface Showing {
  scale: number;
  /** Degrees; at 0 forwards is away from the viewer. */
  turn: number;
  /** A character that stands in each effect, what it does, and its socket that carries the effect. */
  role: string;
  action: string;
  socket: string;
}

/** The circle that a flying effect or a running character goes: pixels, and milliseconds for a round. */
const ROUND = { radius: 80, height: 110, time: 1300 };

/** Milliseconds from which an effect counts as lasting. */
const LASTING = 60_000;

/** One effect at its place on the page. */
export class Exhibit {
  readonly effect: CombineParticle;
  readonly character: Display3dMovie | null = null;
  private _started = clock.now;

  /** The place is in pixels of the canvas. */
  constructor(
    name: string,
    private _scene: SceneManager,
    private _place: { x: number; y: number },
    private _showing: Showing,
  ) {
    const { scale, role, action, socket } = _showing;
    const effect = _scene.particleManager.getParticleByte(
      `${Scene_data.fileRoot}${EFFECT_FOLDER}${name}.txt`,
      false,
    );
    effect.scaleX = effect.scaleY = effect.scaleZ = scale;
    _scene.particleManager.addParticle(effect);
    this.effect = effect;
    if (!role) return;
    this.character = new Display3dMovie();
    this.character.setRoleUrl(getRoleUrl(role));
    this.character.play(action || 'stand');
    _scene.addMovieDisplay(this.character);
    effect.bindTarget = socket ? this.character : null;
    effect.bindSocket = socket;
  }

  /** Whether all is there that can be had. */
  get ready() {
    if (!LoadManager.getInstance()._loadThreadList.every(({ idle }) => idle)) return false;
    return (this.effect.sourceData?.ready ?? !this.effect.maxTime) && this.character?.isLoaded !== false;
  }

  get lasting() {
    return this.effect.maxTime > LASTING;
  }

  /** Milliseconds since it began. */
  get age() {
    return clock.now - this._started;
  }

  replay() {
    this._started = clock.now;
    this.effect.reset();
  }

  /** What leaves something behind goes in circles, and so does a character that runs. */
  move() {
    const { effect, character } = this;
    const items = effect.sourceData?.dataAry ?? [];
    const flies = items.some(
      (item) => item instanceof ParticleFollowData || item instanceof ParticleFollowLocusData,
    );
    if (character) this.put(character, this._showing.action === 'run');
    if (effect.bindTarget) return;
    this.put(effect, flies);
    effect.y = flies ? ROUND.height : 0;
  }

  private put(thing: { x: number; z: number; rotationY: number }, circling: boolean) {
    const angle = (this.age / ROUND.time) * 2 * Math.PI;
    const radius = circling ? ROUND.radius : 0;
    thing.x = this._place.x + Math.sin(angle) * radius;
    thing.z = -this._place.y * Scene_data.SCALE_Z + Math.cos(angle) * radius;
    thing.rotationY = circling ? (angle * 180) / Math.PI + 90 : this._showing.turn;
  }

  destory() {
    this._scene.particleManager.removeParticle(this.effect);
    this.effect.destory();
    if (this.character) this._scene.removeMovieDisplay(this.character);
    this.character?.destory();
  }
}
