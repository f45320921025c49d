import { BuffType } from '../../core/BuffType';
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
import { ComponentConst } from '../../world/entity/ComponentConst';
import type { GameEntity } from '../../world/entity/GameEntity';

const modes = [
  [GameEnum.AUTO_MOVE, EventEnum.START_AUTO_MOVE, EventEnum.STOP_AUTO_MOVE, 'auto_run'],
  [GameEnum.AUTO_FIGHT, EventEnum.START_AUTO_FIGHT, EventEnum.STOP_AUTO_FIGHT, 'auto_attack'],
  [GameEnum.AUTO_YABIAO, EventEnum.START_AUTO_YABIAO, EventEnum.STOP_AUTO_YABIAO, 'AutoEscort'],
] as const;

/** Who only strikes back is as he was. */
const isErrand = () => Global.model.autoPlay.plan.isErrand;

/** What the player has to do now: to tap the ground outside, or beside the boss, to strike, or to fell an idol first. */
const orders = ['danger', 'dangerRing', 'gathering', 'idol'] as const;
type Order = (typeof orders)[number];
const DODGE = 'auto_dodge';
const { IDOL } = BuffType.MONSTER_BUFF;
/** Milliseconds between two looks at where he stands. */
const LOOK = 100;

/** The words below the hero while he walks, fights or escorts by himself, and while a blow is about to fall that the player can avert. */
export class AutoModeSign extends UIBase<Box> {
  /** Always on the stage, which keeps their pictures in memory: a warning can't wait for a download. */
  private readonly _orders = orders.map((name) => [name, CommonEffect.create()] as const);
  private _effect: CommonEffect | undefined;
  private _mode = '';
  /** The boss whom an idol heals, or has healed. */
  private _blessed: GameEntity | undefined;

  constructor() {
    super(layers.layHudContainer);
  }

  override get mdrName() {
    return 'AutoModeSign';
  }

  protected override initMdr() {
    this._view = build(box({ ...mainPlaces.autoMode, mouseEnabled: false }));
    for (const [, words] of this._orders) {
      this.place(words).visible = false;
      // What could not be loaded now is asked for again when it is needed.
      words.on('failed', this, () => (words.source = ''));
    }
    MessageManager.on(EventEnum.MONSTER_CAME, this, this.expectBoss);
    this.expectBoss();
    for (const [mode, start, stop, animation] of modes) {
      MessageManager.on(start, this, () => this.setMode(isErrand() ? animation : ''));
      MessageManager.on(stop, this, () => this.setMode(''));
      if (Global.model.autoPlay.myState === mode && isErrand()) this.setMode(animation);
    }
    MessageManager.on(EventEnum.GROUND_MARKED, this, this.watch);
    MessageManager.on(EventEnum.BUFF_EVENT_UPDATE, this, ({ cm, buff }) => {
      if (buff.id !== IDOL || !cm.isBoss) return;
      this._blessed = cm;
      this.watch();
    });
    // Who comes back into a fight may stand on marked ground before these words are there.
    this.watch();
  }

  /** While any ground is marked. */
  private watch() {
    timer.loop(LOOK, this, this.refresh);
    this.refresh();
  }

  /** Whoever has yet to meet a boss is spared the download. */
  private expectBoss() {
    if (!Global.model.entityMgr.bosses.length) return;
    MessageManager.off(EventEnum.MONSTER_CAME, this, this.expectBoss);
    for (const [name, words] of this._orders)
      if (!words.visible) words.createAni(Global.uiEffectPath + name).stop();
  }

  private setMode(animation: string) {
    this._mode = animation;
    this.refresh();
  }

  private refresh() {
    const ground = MarkedGround.instance;
    const player = livingPlayer();
    const mark = player && ground.near(player.positionComponent, 0);
    const isDodging = !!mark && !mark.isLeftToHand && Global.model.autoPlay.myState === GameEnum.AUTO_FIGHT;
    const danger = mark && (mark.hole ? 'dangerRing' : 'danger');
    const isHealed = !!this._blessed?.getComponent(ComponentConst.BUFF)?.getBuffByResId(IDOL);
    const order = isDodging || !player ? undefined : (danger ?? this.chance(isHealed));
    for (const [name, words] of this._orders) this.tell(name, words, name === order);
    const mode = isDodging ? DODGE : this._mode;
    if (mode && !order) this.play(mode);
    else this.clear();
    if (!ground.isAnywhere && !isHealed) timer.clear(this, this.refresh);
  }

  /** What would help him, when nothing threatens. */
  private chance(isHealed: boolean): Order | undefined {
    if (MarkedGround.instance.isGathering) return 'gathering';
    return isHealed && Global.model.selection.selectEntity === this._blessed ? 'idol' : undefined;
  }

  private tell(name: Order, words: CommonEffect, isDue: boolean) {
    if (words.visible === isDue) return;
    words.visible = isDue;
    if (isDue) words.createAni(Global.uiEffectPath + name);
    else words.stop();
  }

  private play(animation: string) {
    if (this._effect?.name === animation) return;
    this._effect ??= this.place(CommonEffect.create());
    this._effect.createAni(Global.uiEffectPath + animation).name = animation;
  }

  private place(effect: CommonEffect): CommonEffect {
    const view = this._view;
    return view.addChild(effect.pos(view.width / 2, view.height / 2));
  }

  private clear() {
    if (!this._effect) return;
    this._effect.name = '';
    this._effect.recovery();
    this._effect = undefined;
  }
}
