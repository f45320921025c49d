import { PlatformTalkType } from '#proto/platform';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { pageFunction } from '../../core/page';
import { CloseHandle } from '../../ui/CloseHandle';
import { UIBase } from '../../ui/UIBase';
import { MicroClientUI } from './MicroClientUI';

/** What the window offers; with any other value, the gift. */
const UNDECIDED = -1;
const DOWNLOAD = 1;
const TIP_ASKED = 424;

/** The gift for playing in the desktop client, or its download. */
export class MicroClientModule extends UIBase<InstanceType<typeof MicroClientUI>> {
  private _state = UNDECIDED;

  protected override initMdr() {
    const ui = (this._view = new MicroClientUI());
    new CloseHandle(this, ui.btn_close);
    ui.btn_award.on('click', this, this.act);
  }

  protected override registerN() {
    this.subscribe(EventEnum.PLATFORM_INFO, this.refresh);
    this.subscribe(EventEnum.PLATFORM_UPDATE_LIST, this.refresh);
  }

  protected override opened() {
    this._state = UNDECIDED;
    this.refresh();
  }

  private refresh() {
    const { login, tabBase, user } = Global.model;
    const { btn_award, list_award } = this._view;
    const gifts = tabBase.tbPlatFormGiftDate[login.pid];
    if (!gifts) return;
    list_award.repeatX = gifts.miniClientList.length;
    list_award.array = gifts.miniClientList;
    list_award.centerX = 0;
    if (this._state === UNDECIDED) this._state = login.has_micro_client;
    if (this._state === DOWNLOAD) btn_award.label = '下载桌面版';
    else btn_award.disabled = !!user.takePlats?.miniClient;
  }

  private act() {
    const { user, platformProxy, tips } = Global.model;
    if (this._state === DOWNLOAD) pageFunction('downloadMicroClient')?.(downloaded);
    else if (!user.takePlats?.miniClient) {
      platformProxy.sendTakePlat(PlatformTalkType.miniClient);
      tips.showTip(TIP_ASKED);
      this.hide();
    }
  }
}

function downloaded(result?: { code?: unknown }) {
  if (result?.code === 0) MessageManager.event(EventEnum.PLATFORM_UPDATE_LIST);
}
