/*
 * Carries requests about swords to the server and files the replies in `SwordModel`. Each handler
 * updates the model first and raises its event afterwards, so listeners that read the model find
 * the new state. The events themselves carry no data.
 */
import {
  CS2500_ShenJianInfoSchema,
  CS2501_ShenJianLvSchema,
  CS2502_ShenJianProSchema,
  CS2503_ShenJianActivateSchema,
  type SC2500_ShenJianInfo,
  SC2500_ShenJianInfoSchema,
  type SC2501_ShenJianLv,
  SC2501_ShenJianLvSchema,
  type SC2503_ShenJianActivate,
  SC2503_ShenJianActivateSchema,
} from '#proto/shenjian';
import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { Single, single } from '../../core/single';
import { ClientSocket } from '../../net/ClientSocket';
import { ProtoIDEnums } from '../../net/ProtoIDEnums';
import { SwordModel } from './SwordModel';

export class SwordProxy extends Single {
  static get instance(): SwordProxy {
    return single(SwordProxy);
  }

  private readonly _model = SwordModel.instance;

  /**
   * Must run before replies can be heard. A raise and the purchase of a sure one answer with the
   * same message, so its handler is registered twice, the second time under the id of the
   * purchase.
   */
  init() {
    ClientSocket.listen(SC2500_ShenJianInfoSchema, this, this.informed);
    ClientSocket.listen(SC2501_ShenJianLvSchema, this, this.attempted);
    ClientSocket.listen(SC2501_ShenJianLvSchema, this, this.attempted, ProtoIDEnums.SWORD_UPRATE);
    ClientSocket.listen(SC2503_ShenJianActivateSchema, this, this.activated);
  }

  sendSwordInfo() {
    ClientSocket.send(CS2500_ShenJianInfoSchema);
  }

  /**
   * Names only the sword and the slot; the level reached comes back in the reply.
   */
  sendSwordUp(equipPos: number, pos: number) {
    ClientSocket.send(CS2501_ShenJianLvSchema, { equipPos, pos });
  }

  /** Buys a sure success for the slot's next raise. */
  sendSwordOdds(equipPos: number, pos: number) {
    ClientSocket.send(CS2502_ShenJianProSchema, { equipPos, pos });
  }

  sendUnlockSword(equipPos: number) {
    ClientSocket.send(CS2503_ShenJianActivateSchema, { equipPos });
  }

  private informed({ data }: SC2500_ShenJianInfo) {
    this._model.takeInfo(data);
    MessageManager.event(EventEnum.SWORD_UPDATE);
  }

  /**
   * Also runs after a purchase, where `posData` replaces the slot's record in the same way.
   */
  private attempted(result: SC2501_ShenJianLv) {
    this._model.takeResult(result);
    MessageManager.event(EventEnum.SWORD_UP);
  }

  private activated({ equipPos }: SC2503_ShenJianActivate) {
    this._model.takeActivation(equipPos);
    MessageManager.event(EventEnum.SWORD_UNLOCK);
  }
}
