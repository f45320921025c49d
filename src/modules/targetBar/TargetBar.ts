import { EventEnum, type PlainEvent } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import type { List } from '../../kit/display/List';
import type { Node } from '../../kit/display/Node';
import { CloseHandle } from '../../ui/CloseHandle';
import { goWithMainScreen } from '../../ui/giveWay';
import { layers } from '../../ui/layers';
import { showFightThrough } from '../../ui/main/hides';
import { UIBase } from '../../ui/UIBase';
import { ComponentConst } from '../../world/entity/ComponentConst';
import type { GameEntity } from '../../world/entity/GameEntity';
import { barOf } from './barOf';

export type TargetData = NonNullable<GameEntity['dataInfo']>;

/** Shows so much of a bar, from 0 to 1. */
export function fillBar(bar: Node, share: number) {
  bar.clipArea = { x: 0, y: 0, width: Math.floor(bar.width * share), height: bar.height };
}

/** The large health bar of whoever is selected. The selection opens it, and closing it clears the selection. */
export abstract class TargetBar<
  V extends Node & { btn_close: Node; buffList?: Pick<List, 'array'> },
> extends UIBase<V> {
  /** Fired when the target's health has changed. */
  protected abstract readonly healthEvent: PlainEvent;

  constructor() {
    super(layers.layHudContainer);
  }

  protected abstract makeView(): V;
  /** His health: it stays whole also while he stands behind it. */
  protected abstract get bar(): Node;
  protected abstract draw(target: TargetData): void;

  /** Nothing when the selection has gone on to somebody with another bar, as it may while this one loads. */
  protected get target(): GameEntity | undefined {
    const { selectEntity } = Global.model.selection;
    return selectEntity && barOf(selectEntity) === this.name ? selectEntity : undefined;
  }

  protected override initMdr() {
    this._view = this.makeView();
    showFightThrough(this._view, this.bar);
    new CloseHandle(this, this._view.btn_close);
  }

  protected override addToParent() {
    layers.layHudContainer.addChildAt(this._view, 0);
  }

  protected override registerN() {
    this.subscribe(this.healthEvent, this.updateBlood);
    this.subscribe(EventEnum.BUFF_EVENT_UPDATE, ({ cm }) => this.updateBuff(cm));
    // Out of sight it stays open: a window must not cost the player his target.
    goWithMainScreen(this);
  }

  protected override opened() {
    this.updateBlood();
    this.updateBuff(this.target);
  }

  protected updateBlood() {
    const data = this.target?.dataInfo;
    if (data) this.draw(data);
    else this.hide();
  }

  private updateBuff(whose: GameEntity | undefined) {
    const { target } = this;
    const { buffList } = this._view;
    if (!target) this.hide();
    else if (whose === target && buffList)
      buffList.array = target.getComponent(ComponentConst.BUFF)?.getOtherShowBuffs() ?? [];
  }

  override hide() {
    const wasShown = this.isShow;
    super.hide();
    if (!wasShown) return;
    if (this.target) Global.model.scene.delSelObj();
  }
}
