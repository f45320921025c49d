/*
 * Draws one look in the grid of the changing window: icon, name, a mark for its state and a dot
 * while it is new. Everything is set when the list assigns `dataSource`, and nothing is watched
 * afterwards, so a change in what is worn shows only after a refresh.
 */
import { Global } from '../../../core/Global';
import { box, embed, image, label, view } from '../../../kit/display/layout';
import { PropsView } from '../../../ui/cells/PropsView';
import { HongdianManager } from '../../../ui/hongdian/HongdianManager';
import { text } from '../../../ui/theme';
import { fitText } from '../../../ui/widgets/fitText';
import { GuiseType } from '../FashionTypes';
import type { GuiseVo } from '../GuiseVo';

/**
 * The dialog derives its column and sheet widths from this.
 */
export const GUISE_CELL = { width: 110, height: 110 } as const;

/** Under the icon's grade. */
const state = { y: 60 } as const;

/**
 * `img_look` lies inside `selectBox` and can be seen only while that box is, whereas `img_state`
 * lies outside and does not depend on selection.
 */
const ChangeGuiseSelectItemUI = view(
  'ui.modules.Equipment.ChangeGuiseSelectItemUI',
  box(GUISE_CELL, [
    image({ skin: 'Common/row.png', ...GUISE_CELL }),
    embed(PropsView, { name: 'icon', x: 18, y: 8, scale: 1.2 }),
    label({
      name: 'label_ItemName',
      ...text.overlay,
      x: 4,
      y: 85,
      width: GUISE_CELL.width - 8,
      align: 'center',
    }),
    box({ name: 'selectBox', ...GUISE_CELL }, [
      image({ skin: 'Common/xuanzhong.png', ...GUISE_CELL }),
      image({ name: 'img_look', skin: 'ChangeGuise/yl.png', ...state }),
    ]),
    image({ name: 'img_state', skin: 'ChangeGuise/cd.png', ...state }),
  ]),
);

export class GuisePropSelectRender extends ChangeGuiseSelectItemUI {
  private _guise: GuiseVo | undefined;

  constructor() {
    super();
    // The cell writes the name in its own label, so the icon's would be a second one.
    this.icon.hasName = this.icon.showTip = false;
  }

  get dataSource(): GuiseVo | undefined {
    return this._guise;
  }
  set dataSource(guise: GuiseVo | undefined) {
    this._guise = guise;
    const template = (this.icon.dataSource = guise?.template);
    this.icon.visible = !!template;
    // A cell without a look, or whose item has no template, ends here with its icon hidden.
    if (!guise || !template) return;
    const isFashion = guise.type === GuiseType.FASHION;
    // An appearance goes by its name, a worn piece by the rebirth text for its `rct`.
    fitText(this.label_ItemName, isFashion ? template.name : Global.model.user.rebirthText(template.rct));
    this.label_ItemName.color = template.color;
    // The two marks share one place, so exactly one of them is switched on.
    this.img_state.visible = guise.isInUse;
    this.img_look.visible = !guise.isInUse;
    HongdianManager.instance.setHongdian(this, Global.model.fashion.isNew(guise));
  }
}
