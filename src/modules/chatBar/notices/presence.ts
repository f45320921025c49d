/*
 * Works out from table row, opened systems and red dots whether a notice button is present and
 * marked. `presenceOf` tests in a fixed order: a row with a system never gets as far as the rules
 * for red dots.
 */
import { GameEnum } from '../../../core/GameEnum';
import { Global } from '../../../core/Global';
import { HongdianManager } from '../../../ui/hongdian/HongdianManager';
import type { TbNoticeButton } from '../tables';
import { NOTICE_BUTTON_13, NOTICE_BUTTON_14, NOTICE_BUTTON_23 } from '../terms';

const { NOTICE_BUTTON_21 } = GameEnum;
const DESKTOP_ONLY = 2;

export const mayShow = (row: TbNoticeButton) => row.showType !== DESKTOP_ONLY;

/**
 * A missing second key arrives as undefined and counts as unlit.
 */
export const isLit = (key = '') => !!key && HongdianManager.instance.checkIsShowHongDian(key);

/** What systems and red dots say of a row; nothing for one that only requests bring and take away. */
export function presenceOf(row: TbNoticeButton): { isPresent: boolean; isMarked: boolean } | undefined {
  const { id, noticeID, sysopenID } = row;
  if (id === NOTICE_BUTTON_13 || !mayShow(row)) return undefined;
  if (sysopenID) {
    const { systemPrem, user } = Global.model;
    // `12,1` means system 12 with its mark lit from the start; `12` alone leaves the mark to
    // `noticeID`.
    const [system, alwaysMarked] = sysopenID.split(',');
    const lacksFamily = Number(system) === GameEnum.ID_ZHONGMEN_HELP && !user.data.commonData.familyId;
    return {
      isPresent: systemPrem.checkSysOpen(Number(system)) && !lacksFamily,
      isMarked: !!alwaysMarked || isLit(noticeID),
    };
  }
  if (!noticeID) return undefined;
  if (id === NOTICE_BUTTON_14) return { isPresent: false, isMarked: false };
  const keys = noticeID.split(',');
  if (id !== NOTICE_BUTTON_21 && id !== NOTICE_BUTTON_23) {
    // The first key brings the button, the second marks it.
    return { isPresent: isLit(keys[0]), isMarked: isLit(keys[1]) };
  }
  const isAnyLit = keys.some(isLit);
  return { isPresent: isAnyLit, isMarked: isAnyLit };
}
