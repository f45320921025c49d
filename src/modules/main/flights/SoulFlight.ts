import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import { MessageManager } from '../../../core/MessageManager';
import { Box } from '../../../kit/display/Box';
import { build, fontClip, image } from '../../../kit/display/layout';
import type { Point } from '../../../kit/display/Node';
import { timer } from '../../../kit/time/Timer';
import { Tween } from '../../../kit/time/Tween';
import { ImageFlyToTarget } from '../../../ui/effects/ImageFlyToTarget';
import { layers } from '../../../ui/layers';

const BETWEEN_PARTICLES = 200;
const TIP_TIME = 1000;
/** Above the player's feet. */
const CHEST = 100;
const SPREAD = 300;
const tipWay = { x: -50, y: -200 };

/** In the trial dungeon each gain of soul flies from the player to the VIP button, one wave after another. */
export class SoulFlight {
  private _particle = false;

  constructor() {
    MessageManager.on(EventEnum.SOUL_CHANGE, this, this.particleHandler);
  }

  private particleHandler() {
    const { copy, scene } = Global.model;
    const button = !this._particle && scene.getVIPBtnXY();
    if (!button || !copy?.changeSoulValue.length) return;
    this._particle = true;
    this.createParticle(button, copy.changeSoulValue.shift()!, copy.changeSoulLen.shift() ?? 1);
  }

  private createParticle(button: Point, gain: number, count: number) {
    const { pixel_x = 0, pixel_y = 0 } = Global.model.entityMgr.getMainChar()?.positionComponent ?? {};
    const from = layers.sceneContainer.localToGlobal(pixel_x, pixel_y - CHEST);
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
    if (!isLast) timer.once(BETWEEN_PARTICLES, this, this.createParticle, [button, gain, count - 1]);
  }

  private oneParticleCom(button: Point, gain: number) {
    showGain(button, gain);
    this._particle = false;
    this.particleHandler();
  }
}

/** It grows on the first quarter of its way, and fades on the rest. */
function showGain({ x, y }: Point, gain: number) {
  const folder = `${Global.uiModulesPath}VIP/`;
  const tip = layers.layHudContainer.addChild(new Box().pos(x, y));
  tip.addChild(build(image({ skin: `${folder}Fontsoul_01.png` })));
  tip.addChild(
    build(fontClip({ skin: `${folder}Fontsoul_02.png`, sheet: '0123456789+', value: `+${gain}`, x: 64 })),
  );
  tip.scale = 0.1;
  const quarter = TIP_TIME / 4;
  Tween.to(tip, { y: y + tipWay.y / 4, scale: 1 }, quarter);
  Tween.to(tip, { x: x + tipWay.x, y: y + tipWay.y, alpha: 0 }, TIP_TIME - quarter, {
    delay: quarter,
    onComplete: () => tip.destroy(),
  });
}
