/*
 * Shows an applicant in a row and sends the leader's answer to the server. The row changes nothing
 * on itself after an answer; it waits for new data through `dataSource`.
 */
import type { FamilyData } from '#proto/family';
import { Global } from '../../../core/Global';
import { ConfigModel } from '../../../core/helpers/ConfigModel';
import { ApplicationAnswer } from '../terms';
import { FamilyApplyItemUI } from './FamilyApplyItemUI';

export class FamilyApplyRender extends FamilyApplyItemUI {
  private _applicant: FamilyData | undefined;

  constructor() {
    super();
    // Attached once per row. The applicant is looked up at the click, so a row that has been given
    // another one answers for him.
    this.btn_agree.on('click', this, () => this.answer(ApplicationAnswer.AGREE));
    this.btn_refuse.on('click', this, () => this.answer(ApplicationAnswer.REFUSE));
  }

  set dataSource(applicant: FamilyData | undefined) {
    this._applicant = applicant;
    // An empty assignment keeps the old texts, but `answer` then does nothing.
    if (!applicant) return;
    const { family, user } = Global.model;
    this.lb_name.text = applicant.name;
    this.lb_lv.text = user.getRoleLvStrByLv(applicant.lv);
    this.lb_power.text = family.convertPower(applicant.power);
    this.lb_job.text = ConfigModel.getJobName(applicant.vocation);
  }

  private answer(type: number) {
    // The request takes a list of ids, so a single applicant is wrapped in an array.
    if (this._applicant) Global.model.familyProxy.send868_familyAgreeOrRefuse(type, [this._applicant.id]);
  }
}
