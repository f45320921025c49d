/*
 * Plays each gain of soul as a wave of particles from the player to the VIP box, followed by the
 * gained number. SOUL_CHANGE only wakes the handler; the gains wait in two parallel queues in the
 * model and are taken out one at a time. The end of a wave's last particle shows the number and
 * calls the handler again, until the queues are empty.
 */
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import type { Point } from '../../kit/display/Node';
import { timer } from '../../kit/time/Timer';
import { ExpChangeTip } from '../../ui/effects/ExpChangeTip';
import { ImageFlyToTarget } from '../../ui/effects/ImageFlyToTarget';
import { layers } from '../../ui/layers';

const BETWEEN_PARTICLES = 200;
/** Above the player's feet. */
const CHEST = 100;
const SPREAD = 300;
/** The box stands near the upper left corner, so the number rises to its right. */
const tipWay = { x: 120, y: -40 };

/** Each gain of soul flies from the player to the VIP box, one wave after another. */
export class SoulFlight {
  /**
   * True from the start of a wave until its last particle ends. Events that come meanwhile are
   * ignored without loss, since their gains stay queued.
   */
  private _particle = false;

  constructor() {
    MessageManager.on(EventEnum.SOUL_CHANGE, this, this.particleHandler);
  }

  private particleHandler() {
    const { trialCopy } = Global.model;
    if (this._particle || !trialCopy.changeSoulValue.length) return;
    const button = trialCopy.getVIPBtnXY();
    // What is gained unseen would else all fly at once, much later.
    if (!button) return void (trialCopy.changeSoulValue.length = trialCopy.changeSoulLen.length = 0);
    this._particle = true;
    // Both queues are shifted together, so that a gain keeps its own particle count.
    this.createParticle(button, trialCopy.changeSoulValue.shift()!, trialCopy.changeSoulLen.shift() ?? 1);
  }

  private createParticle(button: Point, gain: number, count: number) {
    // Read anew for each particle, so a wave follows a player who walks on.
    const { pixel_x = 0, pixel_y = 0 } = Global.model.entityMgr.getMainChar()?.positionComponent ?? {};
    const from = layers.sceneContainer.localToGlobal(pixel_x, pixel_y - CHEST);
    // The path bends through a random point up to 300 away from the start, so the particles of a
    // wave spread out.
    const [angle, reach] = [Math.random() * 2 * Math.PI, Math.random() * SPREAD];
    const isLast = count <= 1;
    ImageFlyToTarget.create().start(
      layers.layHudContainer,
      `${Global.uiEffectPath}VIP/11034.png`,
      from,
      button,
      {
        control: { x: from.x + Math.cos(angle) * reach, y: from.y + Math.sin(angle) * reach },
        speed: 0.014,
        effect: 'VIP/11036',
        effectPoint: { x: button.x - 10, y: button.y - 20 },
        onEnd: isLast ? () => this.oneParticleCom(button, gain) : undefined,
      },
    );
    // A count of 10 sends ten particles 200 ms apart, the last 1.8 seconds after the first. Only
    // that one, with count 1, carries onEnd.
    if (!isLast) timer.once(BETWEEN_PARTICLES, this, this.createParticle, [button, gain, count - 1]);
  }

  private oneParticleCom(button: Point, gain: number) {
    showGain(button, gain);
    // The flag must fall before the handler is called, or it would return at once and the next
    // gain would stay queued.
    this._particle = false;
    this.particleHandler();
  }
}

function showGain(from: Point, gain: number) {
  const folder = `${Global.uiModulesPath}VIP/`;
  ExpChangeTip.create().start(layers.layHudContainer, gain, {
    word: `${folder}Fontsoul_01.png`,
    digits: `${folder}Fontsoul_02.png`,
    from,
    to: { x: from.x + tipWay.x, y: from.y + tipWay.y },
  });
}
