import { Global } from '../../core/Global';

/** Systems that a hosting platform's gifts open. */
const ID_SHARE = 720;
const ID_FOCUS = 721;
const ID_BELZ_FOCUS = 722;
const ID_REAL_NAME = 723;

/** This platform has a follow button of its own. */
const OWN_FOCUS_PLATFORM = 'norquil';

/** Switches on the buttons of the gifts that the hosting platform offers, and the player has not taken. */
export function upPlatformData() {
  const { login, tabBase, systemPrem, user } = Global.model;
  const gifts = tabBase.tbPlatFormGiftDate[login.pid];
  if (!login.pid || !gifts) return;
  const taken = user.takePlats;
  if (!login.is_share) systemPrem.switchSysBtn(ID_SHARE, false);
  else if (gifts.share) systemPrem.switchSysBtn(ID_SHARE, true);
  if (login.is_focus && !taken?.focus) {
    if (login.pid === OWN_FOCUS_PLATFORM) systemPrem.switchSysBtn(ID_BELZ_FOCUS, true);
    else if (gifts.follow) systemPrem.switchSysBtn(ID_FOCUS, true);
  }
  if (login.is_realverify && !taken?.realName && gifts.realName) {
    systemPrem.switchSysBtn(ID_REAL_NAME, true);
  }
}
