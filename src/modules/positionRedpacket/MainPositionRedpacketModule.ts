import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { box, view } from '../../kit/display/layout';
import { stage } from '../../kit/stage/Stage';
import { Tween } from '../../kit/time/Tween';
import { AppModule } from '../../ui/AppModule';
import { layers } from '../../ui/layers';
import { mainPlaces } from '../../ui/main/mainPlaces';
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
/** Who has not pressed it by then may still do so: it waits smaller, above the chat. */
const WAITS = { after: 12_000, slide: 500, scale: 0.55 } as const;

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
    ui.scale = 1;
    Tween.to(ui, { y: stage.height / 2 + DOWN }, DROP, { onComplete: () => this.land() });
    this.followMap();
    this.refresh();
  }

  private land() {
    this._hasLanded = true;
    const { after: delay, slide, scale } = WAITS;
    const { bottom, height } = mainPlaces.chat;
    const y = stage.height - bottom - height - size.height * scale;
    Tween.to(this._view, { y, scale }, slide, { delay });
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
