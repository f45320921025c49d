/*
 * Shows the ladder of ranks with the kills needed for the next one. Opening draws what the model
 * already holds and then asks the server; the answer reaches the model through RedPacketProxy,
 * whose event draws the page again. Each refresh rebuilds everything from the model, so the page
 * keeps no state of its own.
 */
import { TaskStatusEnum } from '#proto/task';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { UIBase } from '../../ui/UIBase';
import { UIManager } from '../../ui/UIManager';
import type { TaskEntry } from '../../ui/widgets/TaskRow';
import { OfficialUI } from './OfficialUI';
import { KillType, type RedPacketVo } from './tables';

const typeNames: Record<number, string | undefined> = { [KillType.MONSTER]: '怪物', [KillType.BOSS]: '首领' };

/** The ladder of official ranks: a row for each step, of which the player's own counts his kills. */
export class OfficialMediator extends UIBase<InstanceType<typeof OfficialUI>> {
  override get mdrName() {
    return 'OfficialMediator';
  }

  protected override initMdr() {
    this._view = new OfficialUI();
    this._view.img_banner.skin = 'bigImage/VIP/official.jpg';
    this._view.btn_packets.on('click', this, () => UIManager.show('PositionRedpacket_record'));
  }

  protected override registerN() {
    this.subscribe(EventEnum.RED_PACKET_INIT, this.refresh);
    this.subscribe(EventEnum.OFFICIAL_RED_PACKET_INFO, this.refresh);
  }

  protected override opened() {
    // Drawn first, so the page is filled while the answer is under way.
    this.refresh();
    Global.model.redPacketProxy.getRedPacketInfo();
  }

  private refresh() {
    const ui = this._view;
    const { redPacket } = Global.model;
    // A rank without a row gives an empty name and no needs instead of failing.
    const { name = '', needs = [] } = redPacket.getRedPacketVoByLv(redPacket.rank) ?? {};
    // Kills are capped at what is asked: 250 of 200 reads 200/200.
    const counts = needs.map(
      ({ type, count }) => `击败${typeNames[type]} ${Math.min(redPacket.kills[type] ?? 0, count)}/${count}`,
    );
    ui.lb_head.text = `当前官职：${name}`;
    // No needs are taken to mean the highest office.
    ui.lb_needs.text = counts.length ? `晋升条件：${counts.join('，')}` : '位极人臣，已是最高官职';
    // flatMap drops the rows for which stepFrom returns nothing.
    ui.tasks.show(Object.values(redPacket.redPacketVo).flatMap((row) => this.stepFrom(row) ?? []));
  }

  /**
   * A row describes the step from its own rank to the one above, so its needs and rewards are
   * paired with the next row's name. The top rank has no next row and yields no step.
   */
  private stepFrom({ id, needs, rewardMagic, rewardParam }: RedPacketVo): TaskEntry | undefined {
    const { redPacket, redPacketProxy } = Global.model;
    const next = redPacket.getRedPacketVoByLv(id + 1);
    if (!next) return undefined;
    const isOwn = id === redPacket.rank;
    const own = redPacket.isComplete() ? TaskStatusEnum.COMPLETED : TaskStatusEnum.ACCEPTED;
    // Steps below the player's rank are done and claimed; those above have not begun.
    const other = id < redPacket.rank ? TaskStatusEnum.SUBMIT : TaskStatusEnum.NONE;
    // Each type is capped before adding, so that surplus kills of one cannot hide a lack of
    // another: with needs "1,200;2,1", 250 monsters and no boss give 200 of 201.
    const killed = needs.reduce(
      (sum, { type, count }) => sum + Math.min(redPacket.kills[type] ?? 0, count),
      0,
    );
    return {
      title: `晋升 ${next.name}`,
      status: isOwn ? own : other,
      count: isOwn ? killed : 0,
      target: needs.reduce((sum, { count }) => sum + count, 0),
      rewards: [rewardMagic, rewardParam],
      claim: () => redPacketProxy.claim(),
    };
  }
}
