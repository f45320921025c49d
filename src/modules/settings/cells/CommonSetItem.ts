import { Global } from '../../../core/Global';
import { checkIsEnough } from '../../../core/helpers/requirements';
import { SetType } from '../../../core/SetType';
import { HongdianManager } from '../../../ui/hongdian/HongdianManager';
import { UIEnum } from '../../../ui/UIEnum';
import { fitText } from '../../../ui/widgets/fitText';
import type { SetVo } from '../SetVo';
import { CommonSetItemUI } from './CommonSetItemUI';
import { fieldsOf, setFields } from './values';

const { FORBID_INVITED_TO_TEAM, TEAM_ACCEPT } = SetType.keys;
/** Values of `TEAM_ACCEPT`. */
const REFUSE = 1;
const ASK = 2;
/** From the switch's upper right corner to its red dot. */
const dot = { x: -20, y: -10 };

const markOf = ({ mainType, id }: SetVo) => `${UIEnum.SET}${mainType}${id}`;
const isAllowed = ({ condition, conditionParam }: SetVo) =>
  !condition || checkIsEnough([condition], [String(conditionParam)]);

/** The switch of one setting. */
export class CommonSetItem extends CommonSetItemUI {
  private _row: SetVo | undefined;

  constructor() {
    super();
    this.on('click', this, this.flip);
  }

  set dataSource(row: SetVo | undefined) {
    if (!row) return;
    this._row = row;
    fitText(this.lb_des, row.funDescribe);
    this.btn_set.selected = fieldsOf(row.id)[0] > 0;
    this.btn_set.gray = !isAllowed(row);
    const dots = HongdianManager.instance;
    if (Global.model.settings.getHongDian(markOf(row)))
      dots.showHongdian(this.btn_set, '', this.btn_set.width + dot.x, dot.y);
    else dots.removeHongdian(this.btn_set);
  }

  private flip() {
    const row = this._row;
    if (!row || !isAllowed(row)) return;
    const isOn = !this.btn_set.selected;
    setFields(row.id, isOn);
    // Who applies to his own team is no invitation. But who wants invitations again can't go on refusing all.
    if (row.id === FORBID_INVITED_TO_TEAM && !isOn && fieldsOf(TEAM_ACCEPT)[0] === REFUSE)
      setFields(TEAM_ACCEPT, ASK);
    Global.model.settings.setHongDian(markOf(row), 0);
    this.dataSource = row;
  }
}
