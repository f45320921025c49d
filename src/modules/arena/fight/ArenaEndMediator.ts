/*
 * Shows how an arena fight ended and what it brought. The data comes from arenaResult in the
 * model, which must be set before the window opens; fill then dresses the one layout as won or
 * lost.
 */
import { contributions } from '../../../core/contributions';
import { Global } from '../../../core/Global';
import { ConfigModel } from '../../../core/helpers/ConfigModel';
import { box, dialog } from '../../../kit/display/layout';
import { CopyResultWindow } from '../../../ui/copy/CopyResultWindow';
import {
  resultFrame,
  resultHeading,
  resultInset,
  resultLooks,
  resultSize,
} from '../../../ui/copy/resultFrame';
import { mainButton } from '../../../ui/widgets/controls';
import { rewardRow } from '../../../ui/widgets/RewardRow';

const { top, side, buttons } = resultInset;
/**
 * Keeps the same margin on both sides: the width is what remains after side is taken off twice.
 */
const awards = { x: side, y: top + 56, width: resultSize.width - 2 * side, height: 130 } as const;

export const ArenaCombatUI = dialog(
  'ui.modules.Daily.ArenaCombatUI',
  box(resultSize, [
    resultFrame('won'),
    resultHeading('获得奖励'),
    rewardRow({ name: 'list_award', ...awards, columns: 4, names: true }),
    mainButton({ name: 'btn_sure', label: '确定', centerX: 0, bottom: buttons }),
  ]),
);

/** The result of a fight in the arena. */
export class ArenaEndMediator extends CopyResultWindow<InstanceType<typeof ArenaCombatUI>> {
  override get mdrName() {
    return 'ArenaEndMediator';
  }

  protected override get seconds() {
    return Number(Global.model.arena.setting('quitCopyCD'));
  }

  protected makeView() {
    const ui = new ArenaCombatUI();
    ui.btn_sure.on('click', this, this.hide);
    return ui;
  }

  /**
   * The layout is built with the look of a victory, so ground and title are set each time. A
   * missing result counts as lost and shows no rewards.
   */
  protected fill() {
    const ui = this._view;
    const { arena, autoPlay, scene } = Global.model;
    const look = resultLooks[arena.arenaResult?.success ? 'won' : 'lost'];
    ui.img_bg.skin = look.ground;
    ui.img_title.skin = look.title;
    // The list takes one string: two items become 'I0200001,5;I0200003,2'.
    ui.list_award.showItems(arena.arenaResult?.items.join(';') ?? '');
    ConfigModel.playGameSound('setelement_1');
    if (scene.curCopy) autoPlay.stopMove();
  }

  /** Who has lost may still lie dead: to revive leads him out, too. */
  protected override leave() {
    contributions.copies?.reviveOrLeave();
  }
}
