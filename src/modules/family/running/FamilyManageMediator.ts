/*
 * Lets a guild's manager see the applicants on one tab and set the conditions of joining on the
 * other. The two drop-downs are built once from the guild config; each opening selects the guild's
 * present values in them and asks for the list of applicants. Nothing on the conditions tab is
 * sent until it is confirmed.
 */
import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import { numbers } from '../../../core/tables/derived';
import type { Node } from '../../../kit/display/Node';
import { choiceRow } from '../../../ui/widgets/choiceRow';
import { UIComboBox, UIComboBoxVo } from '../../../ui/widgets/UIComboBox';
import { FamilyPopup } from '../FamilyPopup';
import { conditionText } from '../terms';
import { CHOICE_WIDTH, FamilyManageUI } from './FamilyManageUI';

/**
 * Builds a drop-down inside `box` with one entry for each number of the config setting, and
 * `words` makes the number readable. Entries are later found by their `type`, the number itself,
 * not by their place.
 */
function thresholds(box: Node, setting: string, words: (value: number) => string): UIComboBox {
  const choices = new UIComboBox(box, choiceRow('Family/choice.png', CHOICE_WIDTH, 'center'));
  choices.array = numbers(setting).map(
    (value, index) => new UIComboBoxVo(index, value, conditionText(value, words)),
  );
  return choices;
}

/** A value that is not offered chooses the first. */
function choose(choices: UIComboBox, value: number | undefined) {
  // With 10, 20 and 30 on offer, 20 chooses index 1; for 25 or undefined `findIndex` gives -1,
  // which is raised to 0.
  choices.curSelIndex = Math.max(
    0,
    choices.array.findIndex(({ type }) => type === value),
  );
}

/** Who has applied, and the conditions of joining. */
export class FamilyManageMediator extends FamilyPopup<InstanceType<typeof FamilyManageUI>> {
  private _levels!: UIComboBox;
  private _powers!: UIComboBox;

  override get mdrName() {
    return 'FamilyManageMediator';
  }

  protected override initMdr() {
    const { family, user } = Global.model;
    const { applyLevel, applyZhandouli } = family.familyConfig;
    const ui = this.use(new FamilyManageUI(), (view) => [view.btn_close, view.btn_cancel]);
    this._levels = thresholds(ui.cb_lvConditiion, applyLevel, (level) => user.getRoleLvStrByLv(level));
    this._powers = thresholds(ui.cb_powerCondition, applyZhandouli, (power) => family.convertPower(power));
    // These indices follow the order of the tab's labels in the layout, so both must change
    // together.
    ui.tb_manage.selectHandler = (index) => {
      ui.box_applyList.visible = index === 0;
      ui.box_condition.visible = index === 1;
    };
    ui.btn_sure.on('click', this, this.confirm);
  }

  protected override registerN() {
    this.subscribe(EventEnum.FAMILY_APPLY_LIST, this.fill);
  }

  protected override opened() {
    const { family, familyProxy } = Global.model;
    choose(this._levels, family.myFamily?.applyLevel);
    choose(this._powers, family.myFamily?.applyZhandouli);
    this._view.check_autoAdopt.selected = !!family.myFamily?.autoJoin;
    this._view.tb_manage.selectedIndex = 0;
    // Shows what the model already holds; the answer to the request below runs `fill` again
    // through the event.
    this.fill();
    this.inquire(() => familyProxy.send867_familyApplyList());
  }

  private fill() {
    const { applyDatas } = Global.model.family;
    this._view.list_apply.array = applyDatas;
    // A list that is still undefined does not count as empty, so the note waits for a real list of
    // length 0.
    this._view.img_empty.showIf(applyDatas?.length === 0);
  }

  private confirm() {
    const { family, familyProxy } = Global.model;
    const [level, power] = [this._levels, this._powers].map(({ selectedItem }) => Number(selectedItem?.type));
    // Both thresholds are sent together, and only if one of them differs. Without a guild the
    // first comparison is already true, as a number never equals undefined, so the second can do
    // without `?.`.
    if (level !== family.myFamily?.applyLevel || power !== family.myFamily.applyZhandouli)
      familyProxy.send882_familySetTheApply(level, power);
    // The choice of automatic approval goes out on every confirmation, changed or not.
    familyProxy.send866_familyAuto(this._view.check_autoAdopt.selected);
    this.hide();
  }
}
