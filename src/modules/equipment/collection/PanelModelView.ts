/*
 * Shows one showpiece, picked by a type number and a text, with three children: a figure, a
 * picture and a box that carries an effect. A call of setInfo goes through all three, fills the
 * one that the type asks for and empties the others, so the same node can show one thing after
 * another. The node needs its size before that call, because figure and effect are placed by the
 * width and height of that moment.
 */
import { Global } from '../../../core/Global';
import { box, build, control, image } from '../../../kit/display/layout';
import { Node, type NodeProps } from '../../../kit/display/Node';
import { playCommonEffect, removeCommonEffect } from '../../../ui/effects/commonEffects';
import { FigureBox } from '../../../ui/widgets/FigureBox';
import { zoomOf } from '../../../ui/widgets/modelScale';

export const ShowpieceType = { PICTURE: 0, OWN_BODY: 1, MODEL: 2, OTHER_MODEL: 3, EFFECT: 4 } as const;

const FOLDER = 'assets/';
/**
 * Half open: 500000 counts as a weapon, 600000 no longer does.
 */
const weaponModels = { first: 500_000, end: 600_000 };
/** With these a model faces the player. */
const usual = { rotationX: 0, rotationY: 180 };

/**
 * An empty part counts as left out, so "id;;90" turns only about y; "0" is a real value and is
 * kept.
 */
const numberOr = (part: string | undefined, absent: number) => (part ? Number(part) : absent);

/** One showpiece in the middle of a box: a picture, a model or an effect. */
export class PanelModelView extends Node {
  private readonly _figure = this.addChild(new FigureBox());
  private readonly _picture = this.addChild(build(image({ name: 'img', centerX: 0, centerY: 0 })));
  private readonly _middle = this.addChild(build(box({})));
  private _effect = '';

  /**
   * A picture is its path below "assets/"; a model "id;rotation about x;about y;scale"; an effect "path;x;y". What
   * stands behind the first part may be left out.
   */
  setInfo(type: number, text: string) {
    const { PICTURE, OWN_BODY, MODEL, OTHER_MODEL, EFFECT } = ShowpieceType;
    const [name, ...more] = text.split(';');
    this._picture.skin = type === PICTURE ? `${FOLDER}${text}.png` : '';
    this.showEffect(type === EFFECT ? name : '', more);
    // A path gives NaN, which fails both comparisons. With OWN_BODY an id outside the range leaves
    // the figure empty.
    const isWeapon = Number(name) >= weaponModels.first && Number(name) < weaponModels.end;
    if (type === MODEL || type === OTHER_MODEL) this.updateRole(name, more);
    else this.updateRole(type === OWN_BODY && isWeapon ? Global.model.figures.ofMe().role : '');
  }

  private updateRole(role: string, [rotationX, rotationY, scale]: readonly string[] = []) {
    const figure = this._figure;
    figure.size(this.width, this.height);
    figure.visible = !!role;
    figure.zoom = zoomOf(scale);
    figure.tilt = numberOr(rotationX, usual.rotationX);
    // Counted from the usual 180: "id;0;200" gives 20, and a part left out gives 0.
    figure.turn = numberOr(rotationY, usual.rotationY) - usual.rotationY;
    figure.show(role ? { role } : undefined);
  }

  private showEffect(name: string, [x, y]: readonly string[]) {
    const middle = this._middle;
    // Must come before the field is overwritten, as removal needs the old name.
    if (name !== this._effect) removeCommonEffect(middle, this._effect);
    this._effect = name;
    middle.pos(this.width / 2, this.height / 2);
    if (name) playCommonEffect(middle, name, numberOr(x, 0), numberOr(y, 0), { path: FOLDER });
  }
}

export const panelModelView = control<PanelModelView, NodeProps>(PanelModelView);
