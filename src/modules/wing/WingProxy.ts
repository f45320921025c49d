/*
 * Carries the wing's requests to the server and its replies into WingModel. Each handler writes to
 * the model first and raises its event last, so that listeners who read the model again find the
 * new state. Level and look are stored by separate helpers, because an advance reply changes just
 * the level, and putting on or taking off just the look.
 */
import {
  CS1680_WingEquipUpSchema,
  CS1681_WingsAdvanceSchema,
  CS1684_UnRideWingsSchema,
  CS1685_ViewWingsInfoSchema,
  CS1686_WingsEatSomethingSchema,
  CS1688_WingsEquipPutOnSchema,
  type SC1681_WingsAdvance,
  SC1681_WingsAdvanceSchema,
  type SC1684_UnRideWings,
  SC1684_UnRideWingsSchema,
  type SC1685_ViewWingsInfo,
  SC1685_ViewWingsInfoSchema,
  type SC1686_WingsEatSomething,
  SC1686_WingsEatSomethingSchema,
  type SC1688_WingsEquipPutOn,
  SC1688_WingsEquipPutOnSchema,
  type WingData,
} from '#proto/wings';
import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { Single, single } from '../../core/single';
import { ClientSocket } from '../../net/ClientSocket';
import { valueOf } from './terms';
import { WingModel } from './WingModel';

export class WingProxy extends Single {
  static get instance(): WingProxy {
    return single(WingProxy);
  }

  private readonly _model = WingModel.instance;

  /**
   * Has to run before the first request is sent, or the reply meets no handler.
   */
  init() {
    ClientSocket.listen(SC1685_ViewWingsInfoSchema, this, this.informed);
    ClientSocket.listen(SC1681_WingsAdvanceSchema, this, this.advanced);
    ClientSocket.listen(SC1688_WingsEquipPutOnSchema, this, this.putOn);
    ClientSocket.listen(SC1684_UnRideWingsSchema, this, this.takenOff);
    ClientSocket.listen(SC1686_WingsEatSomethingSchema, this, this.eaten);
  }

  sendWingInfo() {
    ClientSocket.send(CS1685_ViewWingsInfoSchema);
  }

  sendWingUpLevel() {
    ClientSocket.send(CS1681_WingsAdvanceSchema, { orderBy: this._model.currool });
  }

  sendWingChangeAvatar(grade: number) {
    ClientSocket.send(CS1688_WingsEquipPutOnSchema, { order: this._model.currool, level: grade });
  }

  sendWingUnloadAvatar(grade: number) {
    ClientSocket.send(CS1684_UnRideWingsSchema, { order: this._model.currool, level: grade });
  }

  sendEatDanInfo(key: string) {
    ClientSocket.send(CS1686_WingsEatSomethingSchema, { templateId: key });
  }

  /** Activates a slot, or raises its piece. There is no reply: the worn pieces change. */
  sendWingEquipUp(pos: number) {
    ClientSocket.send(CS1680_WingEquipUpSchema, { orderBy: 1, pos });
  }

  private informed({ wingData, danYaoData, activeSlots }: SC1685_ViewWingsInfo) {
    this._model.activeSlots = activeSlots;
    const { role1Winginfo, pills } = this._model;
    // Built from the pill table and not from the reply: each kind gets an entry in table order,
    // even one that the server leaves out, and `eaten` can find it later.
    role1Winginfo.danYaoData = pills.map((key) => ({
      key,
      value: valueOf(key, danYaoData),
    }));
    for (const entry of wingData) {
      this.takeLevel(entry);
      this.takeLook(entry);
    }
    MessageManager.event(EventEnum.WING_UPDATE);
  }

  private advanced({ wingData }: SC1681_WingsAdvance) {
    if (wingData) this.takeLevel(wingData);
    MessageManager.event(EventEnum.WING_ADD);
    // At star 0 the look of the grade just reached is put on as well. The model's grade is looked
    // up through the stored level id, so takeLevel must have run before.
    if (wingData?.star === 0) this.sendWingChangeAvatar(this._model.grade);
  }

  private putOn({ data }: SC1688_WingsEquipPutOn) {
    if (data) this.takeLook(data);
    MessageManager.event(EventEnum.WING_PUT);
  }

  private takenOff({ wingData }: SC1684_UnRideWings) {
    if (wingData) this.takeLook(wingData);
    MessageManager.event(EventEnum.WING_UNLOAD);
  }

  private eaten({ templateId, count }: SC1686_WingsEatSomething) {
    const pill = this._model.role1Winginfo.danYaoData.find(({ key }) => key === templateId);
    // The reply holds the new total, which replaces the old count and isn't added to it.
    if (pill) pill.value = count;
    MessageManager.event(EventEnum.WING_EATDAN);
  }

  private takeLevel({ orderBy, id, level, star }: WingData) {
    const role = this._model.roleAt(orderBy);
    if (!role) return;
    // Resets the preview too: after a level reply the page shows the grade reached, not one that
    // was being browsed.
    role.ID = role.curSelID = id;
    role.curgrade = level;
    role.curstar = star;
  }

  private takeLook({ orderBy, putOn }: WingData) {
    // An order outside 1 to 3 finds no role, and the entry is dropped.
    const role = this._model.roleAt(orderBy);
    if (role) role.avtGrade = putOn;
  }
}
