/*
 * Opens the popup of applications only if there are any, and the popup of invitations only if it
 * is not open yet.
 */
import { Global } from '../../../core/Global';
import { Single, single } from '../../../core/single';
import { AppModule } from '../../../ui/AppModule';
import { TeamApplyMediator } from './TeamApplyMediator';
import { TeamInviteMediator } from './TeamInviteMediator';

/** Opens the team page's two popups. */
export class TeamTipManage extends Single {
  static get instance(): TeamTipManage {
    return single(TeamTipManage);
  }

  showApplyVeiw() {
    if (Global.model.team.checkEnough(['checkHasApply'])) AppModule.getInstance().showView(TeamApplyMediator);
  }

  showInviteView() {
    const app = AppModule.getInstance();
    // An open popup is left alone, with the tab it is on.
    if (!app.isShow(TeamInviteMediator)) app.showView(TeamInviteMediator);
  }
}
