import { Global } from '../../core/Global';
import type { Label } from '../../kit/display/Label';
import { box, image, label, rare, showPart } from '../../kit/display/layout';
import type { Node } from '../../kit/display/Node';
import { playCommonEffect, removeCommonEffect } from '../effects/commonEffects';
import { progressBox } from '../frame/taskPage';
import { layers } from '../layers';
import { color, text } from '../theme';
import { UIBase } from '../UIBase';
import { UIHelper } from '../UIHelper';
import { UIProgressBar } from '../UIProgressBar';
import type { MainPlace } from './mainPlaces';

const BADGE = 56;
const TEXT_X = 68;
/** At the badge's corner. */
const DOT = { x: 44, y: 2 };

/** Where a box's badge has its middle. */
export const badgeMiddle = { x: 34, y: 28 } as const;

/** Its picture loads with the first goal: the systems behind these boxes open later. */
export const targetBoxLayout = (place: MainPlace, badge: string) =>
  box({ ...place, mouseThrough: true }, [
    rare(
      box({ name: 'vipSp', width: place.width, height: place.height }, [
        image({ skin: 'NewGameMain/renwudi01.png', width: place.width, height: place.height }),
        image({
          skin: badge,
          x: badgeMiddle.x - BADGE / 2,
          y: badgeMiddle.y - BADGE / 2,
          width: BADGE,
          height: BADGE,
        }),
        label({ name: 'lb_title', ...text.overlay, color: color.bright, x: TEXT_X + 2, y: 5 }),
        progressBox({ name: 'box_progress', x: TEXT_X, y: 28, width: place.width - TEXT_X - 14 }),
      ]),
    ),
  ]);

type TargetView = Node & { readonly vipSp: Node; readonly lb_title: Label; readonly box_progress: Node };

export interface TargetBoxKind {
  readonly makeView: () => TargetView;
  /** What a tap follows. */
  readonly link: number;
  readonly effect: {
    readonly name: string;
    readonly x: number;
    readonly y: number;
    readonly scaleX?: number;
    readonly scaleY?: number;
  };
}

export interface TargetProgress {
  readonly title: string;
  readonly value: number;
  readonly total: number;
  /** Something waits to be claimed. */
  readonly isInviting: boolean;
}

/** A box at the left edge of the main screen with the progress towards a goal. Subclasses subscribe `upLiLianPanel`. */
export abstract class TargetBox extends UIBase<TargetView> {
  private _bar: UIProgressBar | undefined;

  constructor(private readonly _kind: TargetBoxKind) {
    super(layers.layHudContainer);
  }

  /** Nothing while there is nothing to show. */
  protected abstract get progress(): TargetProgress | undefined;

  protected override initMdr() {
    this._view = this._kind.makeView();
  }

  protected override opened() {
    this.upLiLianPanel();
  }

  protected upLiLianPanel() {
    const { progress, _view: ui } = this;
    const { name, x, y, ...scale } = this._kind.effect;
    showPart(ui, 'vipSp', !!progress);
    if (progress?.isInviting) playCommonEffect(ui, name, x, y, { loop: true, ...scale });
    else removeCommonEffect(ui, name);
    if (!progress) return;
    // Its neighbours glow as well, while they have nothing to give.
    UIHelper.showBtnRedPoint(ui.vipSp, progress.isInviting, DOT.x, DOT.y);
    ui.vipSp.on('click', this, this.onOpenHandel);
    ui.lb_title.text = progress.title;
    // Cut off, it would cost two draw calls of every frame.
    this._bar ??= new UIProgressBar(ui.box_progress, 'scale');
    this._bar.changeValue(progress.value, progress.total);
  }

  private onOpenHandel() {
    Global.model.assist.toLink(this._kind.link);
  }
}
