/*
 * Shows the guild notice in one popup with two modes: editing, with a confirm and a cancel button,
 * and reading, with a single button. `opened` sets the mode on each opening; confirming sends the
 * trimmed text and closes without waiting for an answer.
 */
import { Global } from '../../../core/Global';
import { FamilyPopup } from '../FamilyPopup';
import { FamilyEditNoticeUI } from './FamilyEditNoticeUI';

/** A text or a list that begins with 1 opens it only to be read. */
type Params = ArrayLike<string | number> | undefined;

export class FamilyEditNoticeMediator extends FamilyPopup<InstanceType<typeof FamilyEditNoticeUI>, Params> {
  override get mdrName() {
    return 'FamilyEditNoticeMediator';
  }

  protected override initMdr() {
    const ui = this.use(new FamilyEditNoticeUI(), (view) => [view.btn_editNoticeCancel, view.btn_yiyue]);
    ui.btn_editNoticeSure.on('click', this, () => {
      Global.model.familyProxy.send854_familyNotice(ui.text_input.text.trim());
      this.hide();
    });
  }

  protected override opened(params: Params) {
    const { _view: ui } = this;
    const { family } = Global.model;
    // Without params `Number` gives NaN, so the popup opens for editing; "1" and [1] both open it
    // for reading.
    const isEditing = Number(params?.[0]) !== 1;
    ui.text_input.editable = ui.text_input.mouseEnabled = isEditing;
    ui.btn_editNoticeSure.visible = ui.btn_editNoticeCancel.visible = isEditing;
    ui.btn_yiyue.visible = !isEditing;
    ui.img_title.skin = isEditing ? 'Family/gongGaoFont01.png' : 'Family/gongGaoFont02.png';
    ui.text_input.text = family.getFamilyNotice(family.myFamily?.notice ?? '').replaceAll('\\n', '\n');
  }
}
