import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import { Lang } from '../../../core/Lang';
import { box, dialog, image, label } from '../../../kit/display/layout';
import { CloseHandle } from '../../../ui/CloseHandle';
import { dialogFrame, dialogInset } from '../../../ui/frame/dialogFrame';
import { text } from '../../../ui/theme';
import { Turns } from '../../../ui/Turns';
import { UIBase } from '../../../ui/UIBase';
import { mainButton } from '../../../ui/widgets/controls';
import { CountDownTimer } from '../../../ui/widgets/CountDownTimer';
import { rewardRow } from '../../../ui/widgets/RewardRow';

const SECONDS = 10;
const TEXT_BUTTON = 3431;
const TEXT_KILLED = 3634;
const { top, side, bottom } = dialogInset;

const RedPacketDropUI = dialog(
  'ui.tips.RedPacketDropUI',
  box({ width: 560, height: 490 }, [
    dialogFrame('RedPacketDrop/title.png'),
    image({ skin: 'RedPacketDrop/head.png', x: side, y: top }),
    label({ name: 'lb_kill', ...text.title, centerX: 0, y: 232 }),
    image({ skin: 'Common/panel.png', left: side, right: side, y: 276, height: 120 }),
    rewardRow({ name: 'list_award', width: 460, x: 50, y: 294, names: true }),
    mainButton({ name: 'btn_sure', centerX: 0, bottom }),
  ]),
);

/** What the goddess's boss has left. It closes by itself. */
export class RedPacketDropModule extends UIBase<InstanceType<typeof RedPacketDropUI>> {
  private _closing!: CountDownTimer;

  override get mdrName() {
    return 'RedPacketDropModule';
  }

  override show() {
    Turns.news(this, () => super.show());
  }

  protected override initMdr() {
    const ui = (this._view = new RedPacketDropUI());
    this._closing = new CountDownTimer(ui, (seconds) => (ui.btn_sure.label = Lang.get(TEXT_BUTTON, seconds)));
    new CloseHandle(this, ui.btn_sure);
    new CloseHandle(this, ui.btn_close);
  }

  protected override registerN() {
    this.subscribe(EventEnum.PET_NV_SHEN_EQUIP, this.opened);
  }

  protected override opened() {
    const { pet, scene } = Global.model;
    this._view.list_award.showItems(pet.nvShenDrop.join(';'));
    this._view.lb_kill.text = Lang.get(TEXT_KILLED, scene.monsterTemps[pet.curNvShenBossID]?.name ?? '');
    this._closing.start(SECONDS, () => this.hide());
  }
}
