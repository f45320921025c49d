/*
 * Builds the arena's ranking and fills it, both for a dialog and for a page of its own.
 * `arenaRanking` makes the nodes, and `ArenaRanking` asks the server on opening and fills them
 * when `RANK_INFO` comes. Subclasses only have to create a view that contains those nodes.
 */
import { RankingTypeEnum } from '#proto/base';
import { TEXT_UNRANKED } from '../../../core/commonWords';
import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import { Lang } from '../../../core/Lang';
import { mailTables } from '../../../core/tables/EmailVo';
import { readLater } from '../../../core/tables/readLater';
import type { Label } from '../../../kit/display/Label';
import { box, label, view } from '../../../kit/display/layout';
import type { Node } from '../../../kit/display/Node';
import { pageSize } from '../../../ui/frame/CommonModuleUI';
import { gap, text } from '../../../ui/theme';
import { UIBase } from '../../../ui/UIBase';
import { type RankList, rankList } from '../../../ui/widgets/RankList';

const TEXT_WINS = 3395;
/**
 * Height kept free below the list for the player's own line: of 476 the list gets 436.
 */
const FOOT = 40;

/** The ranking with the player's own line below it. */
export const arenaRanking = (x: number, y: number, width: number, height: number) =>
  box({ x, y, width, height }, [
    rankList({ name: 'list_rank', width, height: height - FOOT, columns: ['名字', '段位', '胜场'] }),
    label({ ...text.caption, text: '我的排名', x: gap.wide, bottom: gap.tight }),
    label({ name: 'lb_rank', ...text.value, x: 110, bottom: gap.tight }),
    label({ ...text.caption, text: '我的胜场', x: 240, bottom: gap.tight }),
    label({ name: 'lb_win', ...text.value, x: 326, bottom: gap.tight }),
  ]);

/**
 * The names have to match those given in `arenaRanking`, since `refresh` reaches the nodes by
 * them.
 */
type RankingView = Node & { readonly list_rank: RankList; readonly lb_rank: Label; readonly lb_win: Label };

/** A place's reward comes by mail. */
const mails = new (readLater(mailTables))();

/**
 * Leads from the place to its row, from there to the mail and to the mail's reward. A place
 * without a row or mail has none.
 */
function rewardsOf(place: number): string | undefined {
  const row = Global.model.tabBase.tbArenaRankData[place];
  return row && mails.emailVo[row.email]?.reward;
}

/** Fills a layout that has the `arenaRanking`. */
export abstract class ArenaRanking<V extends RankingView> extends UIBase<V> {
  protected override registerN() {
    this.subscribe(EventEnum.RANK_INFO, this.refresh);
  }

  /** The arena's page may have asked for the standing long ago, or never. */
  protected override opened() {
    const { arenaProxy, rankProxy } = Global.model;
    this.inquire(() => {
      // Asked before the ranking, because `refresh` gives up while the standing is missing and
      // only `RANK_INFO` calls it again.
      arenaProxy.arenaInit();
      rankProxy.sendPeakRankInfo(RankingTypeEnum.ARENARANK);
    });
  }

  private refresh() {
    const { arena, rank, tabBase } = Global.model;
    if (!arena.arenaInitInfo) return;
    const { rows, place } = rank.of(RankingTypeEnum.ARENARANK);
    // Places are counted from the order of the rows, so these have to come sorted. With a setting
    // of 50, 80 rows are cut to places 1 to 50. `counter` is the key of the arena level and
    // `value` the number of wins; an unknown level leaves its column empty.
    const entries = rows
      .slice(0, Number(arena.setting('rankingNumber')))
      .map(({ name, counter, value }, i) => ({
        place: i + 1,
        texts: [name, tabBase.tbArenaLevelData[counter]?.lvTxt ?? '', value + Lang.get(TEXT_WINS)],
      }));
    // A place of 0 or less means unranked.
    this._view.lb_rank.text = place > 0 ? place : Lang.get(TEXT_UNRANKED);
    // Taken from the standing and not from the rows, so that it is there for an unranked player
    // too.
    this._view.lb_win.text = arena.arenaInitInfo.winCount;
    this._view.list_rank.show({ entries, rewards: rewardsOf });
  }
}

export const ArenaRankPageUI = view(
  'ui.modules.ArenaRank.ArenaRankPageUI',
  box(pageSize, [arenaRanking(0, 0, pageSize.width, pageSize.height)]),
);

/** The ranking as the page of its own window. */
export class ArenaRankPage extends ArenaRanking<InstanceType<typeof ArenaRankPageUI>> {
  protected override initMdr() {
    this._view = new ArenaRankPageUI();
  }
}
