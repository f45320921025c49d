/*
 * Carries the mount messages between server and client. The send methods send a request and change
 * nothing here; state changes when a handler registered by init receives a message. Handlers that
 * keep state write HorseModel first and raise their event last, so that listeners read the new
 * values. A worn type and a worn skin exclude each other: a change message for one sets the other
 * to NONE_WORN.
 */
import { CS1157_RideHorseSchema } from '#proto/fashion';
import * as m from '#proto/horse';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { Single, single } from '../../core/single';
import { timer } from '../../kit/time/Timer';
import { ClientSocket } from '../../net/ClientSocket';
import { AppModule } from '../../ui/AppModule';
import { loadCode } from '../../ui/loadAtlases';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { HorseModel } from './HorseModel';
import { gainBetween, NONE_WORN } from './terms';

/** Milliseconds: the suit's window shows its new node first. */
const BEFORE_SUIT_TEXT = 1000;

/**
 * The window's code is imported when the first gains arrive. If loadCode returns nothing, the
 * gains are not shown, and nothing else depends on them.
 */
async function showGains(suit: m.SC1179_HorseSuitAttrInfo) {
  const load = async () => (await import('./suit/HorseAttrFlutterSp')).HorseAttrFlutterSp;
  const type = await loadCode(load, 'the gains of a mount suit');
  if (type) AppModule.getInstance().showView(type, suit);
}

export class HorseProxy extends Single {
  static get instance(): HorseProxy {
    return single(HorseProxy);
  }

  private readonly _model = HorseModel.ins;

  /**
   * Runs from the feature's start. Until then no mount message reaches the model.
   */
  init() {
    ClientSocket.listen(m.SC1171_HorseActivateSchema, this, this.horseActivite);
    ClientSocket.listen(m.SC1172_HorseChangeSchema, this, this.horseChange);
    ClientSocket.listen(m.SC1173_HorseLevelUpSchema, this, this.horseUp);
    ClientSocket.listen(m.SC1174_HorsePanelInfoSchema, this, this.horseInfo);
    ClientSocket.listen(m.SC1175_SkinActivateSchema, this, this.horseSkinActivite);
    ClientSocket.listen(m.SC1176_SkinChangeSchema, this, this.horseSkinChange);
    ClientSocket.listen(m.SC1177_SkinPanelInfoSchema, this, this.horseSkinInfo);
    ClientSocket.listen(m.SC1178_HorseSuitInfoSchema, this, this.horseSuitInfo);
    // These gains go into no model: the message itself becomes the parameters of the window.
    ClientSocket.listen(m.SC1179_HorseSuitAttrInfoSchema, this, (suit) =>
      timer.once(BEFORE_SUIT_TEXT, this, () => void showGains(suit)),
    );
  }

  /** Asks for the opposite: to get off, or to mount. The answer is a change of properties. */
  send_1157(isRiding: boolean) {
    ClientSocket.send(CS1157_RideHorseSchema, { ride: !isRiding });
  }

  /** Activates a mount, which is named by its first level row. */
  send_1171(rowId: number) {
    ClientSocket.send(m.CS1171_HorseActivateSchema, { horseId: rowId });
  }

  /** Wears a type. */
  send_1172(horseType: number) {
    ClientSocket.send(m.CS1172_HorseChangeSchema, { horseType });
  }

  /** Promotes a type once. */
  send_1173(horseType: number) {
    // The field horseId takes a type here, whereas in the answer the same name holds a level row,
    // which horseUp resolves with horseOfRow.
    ClientSocket.send(m.CS1173_HorseLevelUpSchema, { horseId: horseType });
  }

  send_1174() {
    ClientSocket.send(m.CS1174_HorsePanelInfoSchema);
  }

  /** Activates a skin. */
  send_1175(skinId: number) {
    ClientSocket.send(m.CS1175_SkinActivateSchema, { skinId });
  }

  /** Wears a skin. */
  send_1176(skinId: number) {
    ClientSocket.send(m.CS1176_SkinChangeSchema, { skinId });
  }

  send_1177() {
    ClientSocket.send(m.CS1177_SkinPanelInfoSchema);
  }

  send_1178() {
    ClientSocket.send(m.CS1178_HorseSuitInfoSchema);
  }

  /** Activates a suit node. */
  send_1179(suitId: number) {
    ClientSocket.send(m.CS1179_HorseSuitActivateSchema, { suitId });
  }

  private horseActivite({ horseInfo }: m.SC1171_HorseActivate) {
    // The message names a level row, not a type, so the mount is found through its row. Without an
    // info or a known row nothing changes and no event is raised.
    const horse = horseInfo && this._model.horseOfRow(horseInfo.horseId);
    if (!horse) return;
    allowRiding();
    this._model.setHorseInfoData(horseInfo);
    MessageManager.event(EventEnum.HORSE_INFO);
    UIManager.dispatch(UIEnum.GET_AVATAR, EventEnum.GET_NEW_AVATAR, 'horse', horse);
  }

  private horseChange({ horseType }: m.SC1172_HorseChange) {
    this._model.curId = horseType;
    this._model.curSkinId = NONE_WORN;
    MessageManager.event(EventEnum.HORSE_INFO);
  }

  private horseUp({ horseInfo }: m.SC1173_HorseLevelUp) {
    const horse = horseInfo && this._model.horseOfRow(horseInfo.horseId);
    if (!horse) return;
    // baseData is looked up through curId on each read. The old row and the gain must therefore be
    // taken before the model receives the new info, or both ends of the comparison would be the
    // same.
    const before = horse.baseData;
    const gain = gainBetween(
      Global.model.tabBase.tbHorseBaseData,
      { rowId: horse.curId, progress: horse.curProgress },
      { rowId: horseInfo.horseId, progress: horseInfo.progress },
    );
    this._model.setHorseInfoData(horseInfo);
    const { star, grade } = horse.baseData;
    MessageManager.event(EventEnum.HORSE_UP, gain, star - before.star, grade - before.grade);
  }

  private horseInfo({ equippedHorseType, activatedHorseInfos }: m.SC1174_HorsePanelInfo) {
    this._model.curId = equippedHorseType;
    this._model.setHorseInfo(activatedHorseInfos);
    MessageManager.event(EventEnum.HORSE_INFO);
  }

  private horseSkinActivite({ skinId }: m.SC1175_SkinActivate) {
    allowRiding();
    this.ownSkins([skinId]);
  }

  private horseSkinChange({ skinId }: m.SC1176_SkinChange) {
    this._model.curSkinId = skinId;
    this._model.curId = NONE_WORN;
    MessageManager.event(EventEnum.HORSE_SKIN_INFO);
  }

  private horseSkinInfo({ equippedSkinId, activatedSkinIds }: m.SC1177_SkinPanelInfo) {
    // Must be set before ownSkins, which raises the event for both changes.
    this._model.curSkinId = equippedSkinId;
    this.ownSkins(activatedSkinIds);
  }

  private ownSkins(ids: readonly number[]) {
    // The flag is only ever switched on, so one method can take both the full list and a single
    // new id. Told [3] and later [7], it leaves both skins owned.
    for (const skin of this._model.horseSkinList.values) skin.isActivity ||= ids.includes(skin.id);
    MessageManager.event(EventEnum.HORSE_SKIN_INFO);
  }

  private horseSuitInfo({ activatedId, totalLv }: m.SC1178_HorseSuitInfo) {
    // With id 0 no node is in force yet, and the model offers the first one as the next.
    this._model.curSuitId = activatedId;
    this._model.totalLv = totalLv;
    MessageManager.event(EventEnum.HORSE_SUIT_INFO);
  }
}

/**
 * Marks the user at once as having something to ride; HorseManager does not put him on a mount
 * before this flag is set. Without user data there is nothing to mark.
 */
function allowRiding() {
  const { userData } = Global.model.user;
  if (userData) userData.existActivatedHorse = 1;
}
