import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import type { Box } from '../../kit/display/Box';
import { box, build } from '../../kit/display/layout';
import { timer } from '../../kit/time/Timer';
import { CommonEffect } from '../../ui/effects/CommonEffect';
import { layers } from '../../ui/layers';
import { mainPlaces } from '../../ui/main/mainPlaces';
import { UIBase } from '../../ui/UIBase';
import { livingPlayer } from '../../world/auto/nodes/measures';
import { MarkedGround } from '../../world/combat/targets/MarkedGround';

const modes = [
  [GameEnum.AUTO_MOVE, EventEnum.START_AUTO_MOVE, EventEnum.STOP_AUTO_MOVE, 'auto_run'],
  [GameEnum.AUTO_FIGHT, EventEnum.START_AUTO_FIGHT, EventEnum.STOP_AUTO_FIGHT, 'auto_attack'],
  [GameEnum.AUTO_YABIAO, EventEnum.START_AUTO_YABIAO, EventEnum.STOP_AUTO_YABIAO, 'AutoEscort'],
] as const;

const DANGER = 'danger';
/** Milliseconds between two looks at where he stands. */
const LOOK = 100;

/** The words below the hero while he walks, fights or escorts by himself, and while a blow is about to fall on him. */
export class AutoModeSign extends UIBase<Box> {
  private _effect: CommonEffect | undefined;
  private _mode = '';

  constructor() {
    super(layers.layHudContainer);
  }

  override get mdrName() {
    return 'AutoModeSign';
  }

  protected override initMdr() {
    this._view = build(box({ ...mainPlaces.autoMode, mouseEnabled: false }));
    for (const [mode, start, stop, animation] of modes) {
      MessageManager.on(start, this, () => this.setMode(animation));
      MessageManager.on(stop, this, () => this.setMode(''));
      if (Global.model.autoPlay.myState === mode) this.setMode(animation);
    }
    MessageManager.on(EventEnum.GROUND_MARKED, this, () => timer.loop(LOOK, this, this.refresh));
  }

  private setMode(animation: string) {
    this._mode = animation;
    this.refresh();
  }

  private refresh() {
    const ground = MarkedGround.instance;
    const player = livingPlayer();
    const animation = player && ground.near(player.positionComponent, 0) ? DANGER : this._mode;
    if (animation) this.play(animation);
    else this.clear();
    if (!ground.isAnywhere) timer.clear(this, this.refresh);
  }

  private play(animation: string) {
    const view = this._view;
    if (this._effect?.name === animation) return;
    this._effect ??= view.addChild(CommonEffect.create().pos(view.width / 2, view.height / 2));
    this._effect.createAni(Global.uiEffectPath + animation).name = animation;
  }

  private clear() {
    if (!this._effect) return;
    this._effect.name = '';
    this._effect.recovery();
    this._effect = undefined;
  }
}
