/*
 * Opening fills in what is already at hand, the prizes and the time labels, and then asks for the
 * ranking. The answer is taken up on ZSRECYCLE_GOLD_RANK_INFO, which carries no data: the handler
 * reads ranks and records from the goldRecovery model. Rows of the log are kept between answers
 * and given new text.
 */
import type { ZsRecycleLogData, ZsRecycleRankData } from '#proto/zsrecycle';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { DateUtils } from '../../core/helpers/DateUtils';
import { build, richText } from '../../kit/display/layout';
import type { RichText } from '../../kit/display/RichText';
import { AppModule } from '../../ui/AppModule';
import { fontSize, text } from '../../ui/theme';
import { UIBase } from '../../ui/UIBase';
import { showActivityTime } from './activityTime';
import { GonglueInfoMediator } from './GonglueInfoMediator';
import { logLine } from './logLine';
import { RecoveryRankUI } from './RecoveryRankUI';
import { Guide } from './tables';

/**
 * Keys into recoveryRank, in the order of the four prize rows. They must equal the table's `type`
 * text; a band that is not found shows two empty strings.
 */
const BANDS = ['1,1', '2,2', '3,3', '4,10'];
const LINE_GAP = 10;

const logRow = richText({ ...text.body, fontSize: fontSize.small, leading: 6, width: 280, wordWrap: true });

/** Who has recovered most, what the ranks win, and the latest recoveries. */
export class RecoveryRankMediator extends UIBase<InstanceType<typeof RecoveryRankUI>> {
  private readonly _rows: RichText[] = [];

  override get mdrName() {
    return 'RecoveryRankMediator';
  }

  protected override initMdr() {
    this._view = new RecoveryRankUI();
    this._view.lb_gonglue.on('click', this, () => GonglueInfoMediator.open(Guide.GOLD));
  }

  protected override registerN() {
    this.subscribe(EventEnum.ZSRECYCLE_GOLD_RANK_INFO, this.heard);
  }

  protected override opened() {
    const ui = this._view;
    const { goldRecovery, goldRecoveryProxy } = Global.model;
    for (const [i, row] of [ui.list_item1, ui.list_item2, ui.list_item3, ui.list_item4].entries()) {
      const { awardMagic = '', awardMagicPar = '' } = goldRecovery.recoveryRank[BANDS[i]] ?? {};
      row.show(awardMagic, awardMagicPar);
    }
    this.showRanking([]);
    showActivityTime(ui.lb_sysTime, ui.lb_endless);
    const today = DateUtils.getOpenServerDay();
    const days = Number(goldRecovery.goldRecoveryConfig.rankingDays);
    // Periods start on server day 1, and the count runs to the first day of the next one. With 7
    // days and today 10 that is 10 + 7 - (9 % 7) = 15; on day 7 it is 8. A setting of 0 or no
    // number is skipped, as the remainder would be NaN.
    if (days) ui.lb_endless.until(DateUtils.getTimeByOpenserver(today + days - ((today - 1) % days)));
    this.inquire(() => goldRecoveryProxy.send2106_ZsRecycleGoldRankInfo());
  }

  override hide() {
    AppModule.getInstance().hideView(GonglueInfoMediator);
    super.hide();
  }

  private heard() {
    const { rankInfo, recordInfo } = Global.model.goldRecovery;
    this.showRanking(rankInfo);
    this.showLog(recordInfo);
  }

  private showRanking(ranks: readonly ZsRecycleRankData[]) {
    const { goldRecovery, user } = Global.model;
    this._view.ranking.show({
      entries: ranks.map(({ name, counter }, i) => ({ place: i + 1, texts: [name, counter] })),
      own: { place: goldRecovery.myRank, texts: [user.playerName, goldRecovery.myCount] },
    });
  }

  private showLog(entries: readonly ZsRecycleLogData[]) {
    const { panel_record: log } = this._view;
    // With five rows and three entries, splice(3) takes out the last two; with too few rows it
    // removes nothing and the loop builds the rest.
    for (const spare of this._rows.splice(entries.length)) spare.destroy();
    let y = 0;
    for (const [i, entry] of entries.entries()) {
      const row = (this._rows[i] ??= log.addChild(build(logRow)));
      row.html = logLine(entry);
      row.y = y;
      // Wrapped entries differ in height, so it is read after the text is set.
      y += row.height + LINE_GAP;
    }
    log.scrollTo(0, 0);
  }
}
