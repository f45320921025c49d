/*
 * Carries the messages of weapon cutting and the bone between the server and `WeaponCutModel`.
 * Requests return nothing: an answer is written into the model first and then announced with the
 * name of its ladder, so that a listener reading the model finds the new state. One event stands
 * for information and the other for a raise, and both ladders share them. `init` has to run before
 * the first request, or its answer finds no handler here.
 */
import {
  CS2340_GetWeaponCutInfoSchema,
  CS2341_GetWeaponCutUpSchema,
  CS2350_RemoveBoneInfoSchema,
  CS2351_RemoveBoneUpSchema,
  type SC2340_GetWeaponCutInfo,
  SC2340_GetWeaponCutInfoSchema,
  type SC2341_GetWeaponCutUp,
  SC2341_GetWeaponCutUpSchema,
  type SC2350_RemoveBoneInfo,
  SC2350_RemoveBoneInfoSchema,
  type SC2351_RemoveBoneUp,
  SC2351_RemoveBoneUpSchema,
} from '#proto/shenbing';
import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { Single, single } from '../../core/single';
import { ClientSocket } from '../../net/ClientSocket';
import { WeaponCutModel } from './WeaponCutModel';

export class WeaponCutProxy extends Single {
  static get instance(): WeaponCutProxy {
    return single(WeaponCutProxy);
  }

  private readonly _model = WeaponCutModel.instance;

  init() {
    ClientSocket.listen(SC2340_GetWeaponCutInfoSchema, this, this.weaponcutgetinfo);
    ClientSocket.listen(SC2341_GetWeaponCutUpSchema, this, this.activatestart);
    ClientSocket.listen(SC2350_RemoveBoneInfoSchema, this, this.weaponboneinfo);
    ClientSocket.listen(SC2351_RemoveBoneUpSchema, this, this.boneresult);
  }

  WeaponCutinit() {
    ClientSocket.send(CS2340_GetWeaponCutInfoSchema);
  }

  BoneInit() {
    ClientSocket.send(CS2350_RemoveBoneInfoSchema);
  }

  weaponstartup() {
    // The two raise messages spell this field differently, `orderby` here and `orderBy` for the
    // bone, so the lines cannot be copied across unchanged.
    const { currentselect: orderby, weaponselect: type } = this._model;
    ClientSocket.send(CS2341_GetWeaponCutUpSchema, { orderby, type });
  }

  bonestartup() {
    ClientSocket.send(CS2351_RemoveBoneUpSchema, { orderBy: this._model.currentselect });
  }

  private weaponcutgetinfo({ shenBingData, giftId }: SC2340_GetWeaponCutInfo) {
    // The model files each position by `orderBy` and `type`. The page shows the one with `orderBy`
    // 1 and `type` 0, and an `orderBy` outside 1 to 3 is dropped.
    for (const position of shenBingData) this._model.setWeaponinfo(position);
    // Only this answer replaces the active skills. A raise leaves them as they were.
    this._model.isActivate = giftId;
    MessageManager.event(EventEnum.GET_SHENBING_INFO, 'cutting');
  }

  private activatestart({ shenBingData }: SC2341_GetWeaponCutUp) {
    // An answer without data keeps the old position, but the event is still sent, because the
    // page's repeating button waits for it.
    if (shenBingData) this._model.setWeaponinfo(shenBingData);
    MessageManager.event(EventEnum.ACTIVATE_SHENBING_INFO, 'cutting');
  }

  private weaponboneinfo({ shenBingData }: SC2350_RemoveBoneInfo) {
    // The last entry counts, and an empty list keeps what was known.
    this._model.Boneinfo = shenBingData.at(-1) ?? this._model.Boneinfo;
    MessageManager.event(EventEnum.GET_SHENBING_INFO, 'bone');
  }

  private boneresult({ shenBingData }: SC2351_RemoveBoneUp) {
    // Falls back to the known position as above, so a raise without data does not empty the page.
    this._model.Boneinfo = shenBingData ?? this._model.Boneinfo;
    MessageManager.event(EventEnum.ACTIVATE_SHENBING_INFO, 'bone');
  }
}
