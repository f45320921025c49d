import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { box, view } from '../../kit/display/layout';
import { stage } from '../../kit/stage/Stage';
import { Tween } from '../../kit/time/Tween';
import { AppModule } from '../../ui/AppModule';
import { layers } from '../../ui/layers';
import { UIBase } from '../../ui/UIBase';
import { PositionRedpacketMediator } from './PositionRedpacketMediator';
import { TIP_PACKET_GONE } from './tables';

/** Milliseconds. */
const DROP = 2000;
const size = { width: 96, height: 116 } as const;
/** From the middle: there stands the hero, and with him his fight. On his other side are boss notices and attackers. */
const ASIDE = -190;
/** Below the timed activities. */
const DOWN = 40;

const MainPositionRedpacketUI = view(
  'ui.main.MainPositionRedpacketUI',
  box({ ...size, centerX: ASIDE }, [box({ name: 'box_rob', ...size })]),
);

/** The red packet that drops onto the main screen, and can be pressed once it has landed. */
export class MainPositionRedpacketModule extends UIBase<InstanceType<typeof MainPositionRedpacketUI>> {
  private _hasLanded = false;

  constructor() {
    super(layers.layHudContainer);
  }

  override get mdrName() {
    return 'MainPositionRedpacketModule';
  }

  override show() {
    if (Global.model.positionRedpacket.surplus > 0 && !this.isShow) super.show();
  }

  protected override initMdr() {
    const ui = (this._view = new MainPositionRedpacketUI());
    // While it falls it takes presses too, or they would hit the menu behind it.
    ui.on('click', this, () => this._hasLanded && Global.model.positionRedpacketProxy.getinfo());
    ui.on('undisplay', this, () => Tween.stopAll(ui));
  }

  protected override registerN() {
    this.subscribe(EventEnum.GET_OFFICIAL_RED_PACKET, this.refresh);
    this.subscribe(EventEnum.OFFICIAL_RED_PACKET_STATE, this.refresh);
    this.subscribe(EventEnum.MAP_COMPLETED, this.followMap);
    this.subscribe(EventEnum.OFFICIAL_RED_PACKET_INFO, this.open);
  }

  protected override opened() {
    const ui = this._view;
    this.playEffect(ui.box_rob, 'hongbao', size.width / 2, size.height / 2);
    this._hasLanded = false;
    ui.y = 0;
    Tween.to(ui, { y: stage.height / 2 + DOWN }, DROP, { onComplete: () => (this._hasLanded = true) });
    this.followMap();
    this.refresh();
  }

  private refresh() {
    if (!Global.model.positionRedpacket.allRedPacketkey.keys.length) this.hide();
  }

  private followMap() {
    const { currentMap, isInJJC } = Global.model.scene;
    this._view.visible = !!currentMap && !isInJJC;
  }

  private open() {
    const { positionRedpacket: packets, tips } = Global.model;
    const app = AppModule.getInstance();
    if (!packets.currentInfo) {
      tips.showTip(TIP_PACKET_GONE);
      packets.allRedPacketkey.clear();
      this.hide();
    } else if (!app.isShow(PositionRedpacketMediator)) app.showView(PositionRedpacketMediator);
  }
}
