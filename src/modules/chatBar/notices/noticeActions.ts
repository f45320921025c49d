/*
 * Maps a row of the notice table to what its button does. `runNoticeAction` chooses by `linkID`:
 * without a link the row's id picks from `alerts`, a number up to `LAST_LINK` goes to `assist`,
 * and a higher one picks from `actions`. Those get the button as well, so that windows can be
 * shown with it. Numbers without an entry do nothing.
 */
import { TaskStatusEnum } from '#proto/task';
import { GameEnum } from '../../../core/GameEnum';
import { Global } from '../../../core/Global';
import { NoticeAction, type TbNoticeButton } from '../../../core/tables/TbNoticeButton';
import type { Node } from '../../../kit/display/Node';
import { timer } from '../../../kit/time/Timer';
import { UIEnum } from '../../../ui/UIEnum';
import { UIManager } from '../../../ui/UIManager';

const LAST_LINK = 99_999;
const TIP_BOUNTY_DONE = 604;
const TIP_NOT_IN_TRIAL = 727;

/** Of the kinds whose rows have no link. */
const alerts: Record<number, (() => void) | undefined> = {
  [GameEnum.NOTICE_BUTTON_5]: () => Global.model.tradeProxy.tradeApplyClickHandler(),
  [GameEnum.NOTICE_BUTTON_6]: () => Global.model.teamProxy.teamInviteClickHandler(),
  [GameEnum.NOTICE_BUTTON_7]: () => Global.model.friendsProxy.familyInviteClickHandler(),
  [GameEnum.NOTICE_BUTTON_21]: () => Global.model.familyProxy.familyInviteClickHandler(),
};

const actions: Record<number, ((button: Node) => void) | undefined> = {
  [NoticeAction.BOUNTY]() {
    const { bountyTask, scene, tips } = Global.model;
    // Checked first, so within a trial this tip wins even when the bounty is completed.
    if (scene.currentMap?.copyType === GameEnum.MAP_COPY_TYPE_TRIAL) tips.showTip(TIP_NOT_IN_TRIAL);
    else if (bountyTask.curBountyTask?.status === TaskStatusEnum.COMPLETED) tips.showTip(TIP_BOUNTY_DONE);
    else bountyTask.showTrackTip();
  },
  [NoticeAction.LUCK_BOXES](button) {
    // A list that opened within this click would close with it, as a click beside it.
    if (waitingBoxes().length > 1) timer.frameOnce(1, button, () => openLuckBoxes(button));
    else openLuckBoxes(button);
  },
  [NoticeAction.REWARD_PROMPTS](button) {
    // A second tap closes what the first one opened.
    if (UIManager.isShow(UIEnum.REWARD_PROMPT)) UIManager.hide(UIEnum.REWARD_PROMPT);
    else UIManager.show(UIEnum.REWARD_PROMPT, button);
  },
  [NoticeAction.EXPIRED_PRIVILEGE]() {
    // Takes the first card of the list; an empty list opens nothing. `cardBagId` counts from 1 and
    // the index from 0, so 3 becomes 2.
    const [card] = Global.model.rewardCard.getPrevilegeExpireList();
    if (card) UIManager.show(UIEnum.PREVILEGEEXPIRE, { index: card.cardBagId - 1, listIndex: card.cardId });
  },
};

export function runNoticeAction({ id, linkID }: TbNoticeButton, button: Node) {
  if (linkID <= 0) alerts[id]?.();
  else if (linkID <= LAST_LINK) Global.model.assist.toLink(linkID);
  else actions[linkID]?.(button);
}

const waitingBoxes = () => Global.model.luckBox.idArray;

/**
 * Reads the list anew, as it may have changed in the frame between tap and call: several boxes
 * open the list, one opens directly, none does nothing.
 */
function openLuckBoxes(button: Node) {
  const boxes = waitingBoxes();
  if (boxes.length > 1) UIManager.show(UIEnum.LUCK_BOX_SHOW, button);
  else if (boxes.length) void Global.model.luckBox.showBox(boxes[0]);
}
