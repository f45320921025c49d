/*
 * Shows the full tower ranking in a dialog of its own. Opening draws whatever ranking the model
 * holds at that moment, and each `TIANGUAN_RANK` runs the same method again, so an answer that
 * comes late still reaches the list. Nothing here asks the server for the ranking; whoever opens
 * the window has to see to that.
 */
import { EventEnum } from '../../core/EventEnum';
import { box, dialog } from '../../kit/display/layout';
import { CloseHandle } from '../../ui/CloseHandle';
import { dialogFrame, dialogInset } from '../../ui/frame/dialogFrame';
import { UIBase } from '../../ui/UIBase';
import { UiModel } from '../../ui/UiModel';
import { rankList } from '../../ui/widgets/RankList';
import { rankEntries } from './climbing';

const { top, side, bottom } = dialogInset;
/**
 * The dialog is sized from this list plus the insets, so a change here widens or heightens the
 * frame with it.
 */
const table = { width: 520, height: 484 } as const;

export const RuneTowerRankUI = dialog(
  'ui.modules.CopyHall.RuneTowerRankUI',
  box({ width: table.width + 2 * side, height: top + table.height + bottom }, [
    dialogFrame('RuneTower/rankTitle.png'),
    rankList({ name: 'list_rank', x: side, y: top, ...table, columns: ['名字', '通关层数'] }),
  ]),
);

/** The whole ranking, as the page has last been told it. */
export class RuneTowerRankMediator extends UIBase<InstanceType<typeof RuneTowerRankUI>> {
  protected override _loadAssets = [`${UiModel.UI_PATH}RuneTower.atlas`];

  override get mdrName() {
    return 'RuneTowerRankMediator';
  }

  protected override initMdr() {
    this._view = new RuneTowerRankUI();
    this.mobileScaleShow(this._view);
    new CloseHandle(this, this._view.btn_close);
  }

  protected override registerN() {
    // The answer may come after it has opened.
    this.subscribe(EventEnum.TIANGUAN_RANK, this.opened);
  }

  protected override opened() {
    this._view.list_rank.show({ entries: rankEntries() });
  }
}
