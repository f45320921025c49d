/*
 * Shows the player's card, the topics and the entries of the chosen topic. Choosing a topic, by
 * click or by code, runs through the list's `selectHandler` into `showTopic`, which notes the
 * index in the model and fills the entries. Events for rank, level and power redraw the card
 * without touching the choice.
 */
import { RankingTypeEnum } from '#proto/base';
import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import { UIBase } from '../../ui/UIBase';
import { StrategyUI } from './StrategyUI';

const TEXT_NOT_RANKED = 3168;

/** The player's standing, the topics, and the entries of one. It is shown with a topic, or 0 for the last one read. */
export class StrategyMediator extends UIBase<InstanceType<typeof StrategyUI>, number> {
  override get mdrName() {
    return 'StrategyMediator';
  }

  protected override initMdr() {
    const { list_topics: topics, btn_vip } = (this._view = new StrategyUI());
    topics.renderHandler = (cell, index) => (cell.btn_topic.selected = index === topics.selectedIndex);
    topics.selectHandler = (index) => this.showTopic(index);
    topics.array = Global.model.strategy.StrategyList;
    btn_vip.on('click', this, () => Global.model.assist.toLink(GameEnum.LINK_ID_TRIALS));
  }

  protected override registerN() {
    this.subscribe(EventEnum.RANK_INFO, this.showRank);
    this.subscribe(EventEnum.UPDATE_LV, this.showPlayer);
    this.subscribe(EventEnum.UPDATE_POWER, this.showPlayer);
    // A new level changes the hints in the cells, but the entries keep their order until
    // `showTopic` sorts them again.
    this.subscribe(EventEnum.UPDATE_LV, () => this._view.list_entries.refresh());
  }

  protected override opened(topic: number) {
    const { rankProxy, strategy } = Global.model;
    const { list_topics: topics } = this._view;
    this.showPlayer();
    // The rank already known is shown at once; `RANK_INFO` draws it again later.
    this.showRank();
    rankProxy.sendPeakRankInfo(RankingTypeEnum.PLAYERPOWER);
    // With 5 topics, 1 to 4 are taken as asked; 0, 5 or more, and negative numbers fall back to
    // the topic last read.
    const index = topic > 0 && topic < topics.length ? topic : strategy._num;
    // Setting an index that is already selected would not bring `selectHandler` into play, so the
    // entries are then filled directly, in the order for the present level.
    if (index === topics.selectedIndex) this.showTopic(index);
    else topics.selectedIndex = index;
  }

  private showPlayer() {
    const { user, skill } = Global.model;
    const ui = this._view;
    ui.img_head.skin = user.getroleicon(user.data.sex, skill.curJob);
    ui.lb_name.text = user.data.commonData.name;
    ui.lb_level.text = user.roleLvStr;
    ui.lb_power.text = String(user.userData?.power ?? 0);
  }

  private showRank() {
    // A rank of 0 counts as not ranked, hence `||` and not `??`.
    this._view.lb_rank.text = String(Global.model.rank.mycombat || Lang.get(TEXT_NOT_RANKED));
  }

  private showTopic(index: number) {
    const { strategy } = Global.model;
    const { list_entries: entries } = this._view;
    // Kept in the model, so that it outlasts this window.
    strategy._num = index;
    entries.array = strategy.entriesFor(strategy.StrategyList[index]);
    // The new topic starts at its top, wherever the former one was scrolled to.
    entries.scrollBar.value = 0;
  }
}
