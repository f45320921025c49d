/*
 * Sends the wish for a new name and closes once the name in the model has changed. `opened` keeps
 * the name as it stands, `confirm` sends the request and leaves the window open, and the name
 * events compare the two. The kind in the parameters decides both which name is watched and which
 * message goes out.
 */
import { CS925_FamilyModifyNameSchema } from '#proto/family';
import { CS2006_ChangeNameCardSchema, type ItemInfo } from '#proto/item';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { ClientSocket } from '../../net/ClientSocket';
import { CloseHandle } from '../../ui/CloseHandle';
import { UIBase } from '../../ui/UIBase';
import { ChangeRoleNameUI } from './ChangeRoleNameUI';

const ROLE = 1;

/** The card, and whose name it changes: 1 the player's, 2 his guild's. */
type Params = readonly [card: ItemInfo, kind: number];

/** Asks for a new name. It stays open until the server has taken one, so he can try another. */
export class ChangeRoleNameMediator extends UIBase<InstanceType<typeof ChangeRoleNameUI>, Params> {
  /**
   * The name at opening; an event for somebody else leaves `nameNow` equal to it, and the window
   * stays.
   */
  private _oldName = '';

  override get mdrName() {
    return 'ChangeRoleNameMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new ChangeRoleNameUI());
    this.mobileScaleShow(ui);
    ui.prop.hasName = false;
    ui.btn_sure.on('click', this, this.confirm);
    new CloseHandle(this, ui.btn_cancel);
    new CloseHandle(this, ui.btn_close);
  }

  protected override registerN() {
    // They are fired for everybody in sight.
    for (const event of [EventEnum.CHANGE_ROLE_NAME, EventEnum.FAMILY_Change] as const)
      this.subscribe(event, () => this.nameNow !== this._oldName && this.hide());
  }

  /**
   * Read from the model at each call, so it follows a change. Any kind but 1 means the guild, as
   * in `confirm`.
   */
  private get nameNow() {
    const [, kind] = this._params!;
    const { name, familyName } = Global.model.user.data.commonData;
    return kind === ROLE ? name : familyName;
  }

  protected override opened([card, kind]: Params) {
    const { props } = Global.model;
    const { _view: ui } = this;
    const template = props.getItemVoById(card.id);
    // `nameNow` takes the kind from `_params`, not from the argument, so `_params` must already be
    // set here.
    this._oldName = this.nameNow;
    ui.prop.dataSource = template;
    ui.lb_title.text = template?.name ?? '';
    ui.text_name.text = '';
  }

  private confirm() {
    const [{ position, realId }, kind] = this._params!;
    const { prompt, text } = this._view.text_name;
    // Blanks alone trim to an empty name: the field's prompt is then shown as a tip and nothing is
    // sent.
    const name = text.trim();
    if (!name) Global.model.tips.showCommonTip(prompt);
    else if (kind === ROLE) ClientSocket.send(CS2006_ChangeNameCardSchema, { name, position, realId });
    else ClientSocket.send(CS925_FamilyModifyNameSchema, { name, realId, position });
  }
}
