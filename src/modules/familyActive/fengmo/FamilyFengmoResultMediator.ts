/*
 * Shows how a layer of fengmo ended and settles where the player goes next. `fill` looks up the
 * layer, shows rewards after a win or links after a loss, and sets `_exit`; the seconds and
 * `leave` then follow that flag. Both buttons only hide the window, the exit button after setting
 * the flag, so the request itself is sent in `leave`.
 */
import { ResultTypeEnum } from '#proto/base';
import { Global } from '../../../core/Global';
import { Lang } from '../../../core/Lang';
import { CopyResultWindow } from '../../../ui/copy/CopyResultWindow';
import { showFailLinks } from '../../../ui/copy/FailLinkCell';
import { type BossFailBaseVo, openFailLinks, readFailLinks } from '../../../ui/copy/failLinks';
import { resultLooks } from '../../../ui/copy/resultFrame';
import { withSeconds } from '../../../ui/widgets/CountDownTimer';
import { FengmoChallenge } from '../terms';
import { BESIDE, FamilyFengmoResultUI } from './FamilyFengmoResultUI';
import { currentLayer } from './layer';

const TEXT_EXIT = 3080;
const TEXT_NEEDS_FAMILY_LEVEL = 3751;
const TEXT_NEEDS_LEVEL = 3752;
const TEXT_NEXT = 3753;
const TEXT_ALL_PASSED = 3754;

/** Nothing when the layer may be entered. */
function obstacleOf(layer: number): string | undefined {
  const { family, familyActive } = Global.model;
  switch (familyActive.checkChallengeFengmo(layer)) {
    case FengmoChallenge.FAMILY_TOO_LOW:
      // Names the level above the guild's present one: 5 for a guild of level 4, and 1 when there
      // is no guild.
      return Lang.get(TEXT_NEEDS_FAMILY_LEVEL, (family.myFamily?.lv ?? 0) + 1) + Lang.get(TEXT_NEXT);
    case FengmoChallenge.CONDITIONS_UNMET:
      return (
        Lang.get(TEXT_NEEDS_LEVEL, familyActive.familyFengmoVos[layer].conditionValues[0]) +
        Lang.get(TEXT_NEXT)
      );
    case FengmoChallenge.ALL_PASSED:
      return Lang.get(TEXT_ALL_PASSED);
    default:
      return undefined;
  }
}

/** The end of a layer. Left alone, it goes on to the next if that is open, and leaves otherwise. */
export class FamilyFengmoResultMediator extends CopyResultWindow<
  InstanceType<typeof FamilyFengmoResultUI>,
  ResultTypeEnum
> {
  private _exit = true;
  /**
   * The links as shown. A click finds its link by the index of the cell, so this must be the same
   * array that the list got.
   */
  private _dataArray: readonly BossFailBaseVo[] = [];

  override get mdrName() {
    return 'FamilyFengmoResultMediator';
  }

  protected override makeView() {
    const ui = new FamilyFengmoResultUI();
    ui.isShowEffect = false;
    ui.btn_next.on('click', this, this.hide);
    ui.btn_exit.on('click', this, () => {
      this._exit = true;
      this.hide();
    });
    ui.list_method.clickHandler = (_cell, index) => this.followLink(Number(this._dataArray[index].linkID));
    return ui;
  }

  protected override fill(result: ResultTypeEnum) {
    const ui = this._view;
    const { layer, title, row } = currentLayer();
    const isPassed = result === ResultTypeEnum.SUCCESS;
    const look = resultLooks[isPassed ? 'won' : 'lost'];
    ui.img_bg.skin = look.ground;
    ui.img_result.skin = look.title;
    ui.lb_text.text = title;

    // The two lists share one place in the layout, so a loss empties the rewards and a win the
    // links. Without a row both are empty.
    if (row && isPassed) ui.list_award.show(row.rewardPars, row.rewardValues);
    else ui.list_award.showItems([]);
    const links = row && !isPassed ? openFailLinks(readFailLinks(row.giftKeys, row.icon, row.link)) : [];
    showFailLinks(ui.list_method, (this._dataArray = links));

    // Only a win asks about the next layer. After winning layer 2, an obstacle to layer 3 becomes
    // the text and turns the window towards the exit; without one the next button appears.
    const obstacle = isPassed ? obstacleOf(layer + 1) : undefined;
    this._exit = !isPassed || obstacle !== undefined;
    ui.lb_next.text = obstacle ?? '';
    ui.btn_next.visible = !this._exit;
    // Alone, the exit button stands in the middle; otherwise it makes room for the next one.
    ui.btn_exit.centerX = this._exit ? 0 : -BESIDE;
    // Removes seconds left from an earlier count, since `showSeconds` writes to only one of the
    // buttons.
    ui.btn_exit.label = Lang.get(TEXT_EXIT);
  }

  protected override showSeconds(seconds: number) {
    // The seconds stand on the button whose way will be taken when they run out. The label is
    // built anew each time, so they do not pile up.
    const counting = this._exit ? this._view.btn_exit : this._view.btn_next;
    counting.label = withSeconds(Lang.get(this._exit ? TEXT_EXIT : TEXT_NEXT), seconds);
  }

  protected override leave() {
    const { copyProxy, family } = Global.model;
    // Going on names only the map; the layer is not part of this request.
    if (this._exit) copyProxy.reviveOrLeave();
    else copyProxy.sendInCopyMap(family.familyConfig.fengMoMapId);
  }
}
