/*
 * Carries the relics' messages between server and model. Requests are built from the model's
 * current type and role; answers are stored first and announced afterwards, so that listeners read
 * the new state. init must run once before any answer can be heard.
 */
import type { ShengWuData } from '#proto/base';
import {
  CS221_ShengWuUpSchema,
  CS222_ShengWuInitSchema,
  type SC221_ShengWuUp,
  SC221_ShengWuUpSchema,
  type SC222_ShengWuInit,
  SC222_ShengWuInitSchema,
  type SC223_ShengWuActivateInfo,
  SC223_ShengWuActivateInfoSchema,
} from '#proto/player';
import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { Single, single } from '../../core/single';
import { ClientSocket } from '../../net/ClientSocket';
import { ShengwuModel } from './ShengwuModel';
import { fragments } from './tables';

export class ShengwuProxy extends Single {
  static get instance(): ShengwuProxy {
    return single(ShengwuProxy);
  }

  private readonly _model = ShengwuModel.instance;

  init() {
    ClientSocket.listen(SC221_ShengWuUpSchema, this, this.Shengwuresult);
    ClientSocket.listen(SC222_ShengWuInitSchema, this, this.ShengwuInfo);
    ClientSocket.listen(SC223_ShengWuActivateInfoSchema, this, this.ActivateResult);
  }

  Shengwuinit() {
    ClientSocket.send(CS222_ShengWuInitSchema);
  }

  /** Raises the relic that is shown. */
  Shengwuactivate() {
    const { currenttype: type, currentorderby: orderby } = this._model;
    ClientSocket.send(CS221_ShengWuUpSchema, { type, orderby });
  }

  private ShengwuInfo({ shengWuData, activateData }: SC222_ShengWuInit) {
    for (const record of shengWuData) this.take(record);
    // The server counts keys from 1, the list from 0.
    for (const entry of activateData) this._model.shengwuactivatestate[entry.key - 1] = entry;
    // This one marks the data as told, the next makes an open page draw itself again.
    MessageManager.event(EventEnum.SHENGWU_INFO);
    MessageManager.event(EventEnum.SHENGWUINFO_AGAIN);
  }

  private Shengwuresult({ shengWuData }: SC221_ShengWuUp) {
    // An answer without a role holds no record to store. The event is still raised, so that the
    // waiting button learns of its answer.
    if (shengWuData?.orderBy) this.take(shengWuData);
    MessageManager.event(EventEnum.SHENGWU_ADD, shengWuData?.type);
  }

  private ActivateResult({ type, result }: SC223_ShengWuActivateInfo) {
    const entry = this._model.shengwuactivatestate[type - 1];
    // Changes the entry in place and raises no event.
    if (entry) entry.value = result;
  }

  private take(record: ShengWuData) {
    this._model.store(record);
    const kind = fragments[record.type - 1];
    // Fragments are counted per type but arrive inside the record, so both are updated together. A
    // type outside the four has no counter.
    if (kind) this._model[kind.counter] = record.shengWuVal;
  }
}
