/*
 * Draws a material dungeon's card in the hall and starts its challenge. Setting dataSource redraws
 * everything from the level, the model and the helpers in challenges, so a change of counts shows
 * only once the list sets it again.
 */
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import { UIHelper } from '../../ui/UIHelper';
import { challenge, gateOf, leftOf, nameSkin, offerOf } from './challenges';
import { MaterialDifficSelectItemUI } from './MaterialDifficSelectItemUI';
import type { TbMaterialCopy } from './tables';

const TEXT_LEVEL = 3824;
const TEXT_NEXT_LEVEL = 3825;
const TEXT_LAST_LEVEL = 3826;
const TEXT_LEFT = 2014;
const TEXT_NONE_LEFT = 3831;

/** The card of a material dungeon, at the level that the player has reached. */
export class MaterialDifficSelectItemRender extends MaterialDifficSelectItemUI {
  private _level: TbMaterialCopy | undefined;

  constructor() {
    super();
    // Reads the level at the time of the click, as a card is given other levels later.
    this.btn_go.on('click', this, () => this._level && challenge(this._level));
  }

  get dataSource(): TbMaterialCopy | undefined {
    return this._level;
  }
  set dataSource(level: TbMaterialCopy | undefined) {
    this._level = level;
    // An emptied card keeps its old look, but its button does nothing.
    if (!level) return;
    const { materialCopy, user } = Global.model;
    const { id, index } = level;
    this.img_name.skin = nameSkin(id);
    this.img_type.skin = `assets/ui/module/MaterialCopy/CopyType${id}.png`;
    this.list_award.showItems(level.reward);

    // The level whose index is one higher, so 3 after 2. Without one the card shows the text for
    // the last level and no condition.
    const next = materialCopy.getNextMaterialCopyByType(id, index);
    this.html_index.html = Lang.get(next ? TEXT_LEVEL : TEXT_LAST_LEVEL, index);
    this.html_condition.html = next
      ? Lang.get(TEXT_NEXT_LEVEL, user.getRoleLvStrByLv(Number(next.conditionParam), false))
      : '';

    const left = leftOf(id);
    const gate = gateOf(id);
    // A closed dungeon offers no further entries. Otherwise the offer comes from the row under the
    // dungeon's own id, and from the current level if there is none.
    const offer = gate ? undefined : offerOf(materialCopy.getCopyUIDataByID(id).materialData ?? level);
    this.txtInfo.show(Lang.get(left > 0 ? TEXT_LEFT : TEXT_NONE_LEFT, left), offer);
    this.btn_go.disabled = left <= 0;
    UIHelper.showBtnRedPoint(this.btn_go, left > 0);
    this.box_go.visible = !gate;
    this.html_grade.visible = !!gate;
    this.html_grade.text = gate;
  }

  btnFlash(on: boolean) {
    const { btn_go } = this;
    UIHelper.showBtnEffectWithoutRedDot(btn_go, on, 'CommBtnEffect02', { y: btn_go.height / 2 - 2 });
  }
}
