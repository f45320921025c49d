/*
 * Subscribes to server messages when it is constructed, then turns them into changes of the
 * records under `Global.model`, of the figures on the map and of what the interface is told. A
 * property message is parsed into a map from property number to value, copied into the record of
 * the player concerned, and then shown on his figure if he has one. The player's own values take a
 * longer way, which also works out differences and raises events. Old values are compared before
 * they are overwritten, and events follow the writes, so that listeners read the new state. Guild,
 * name and PK mode messages keep to the same order.
 */
import { ResultTypeEnum } from '#proto/base';
import {
  type SC17_NoticeAddExp,
  SC17_NoticeAddExpSchema,
  type SC19_NoticeOperate,
  SC19_NoticeOperateSchema,
  type SC353_UpdateAttribute,
  SC353_UpdateAttributeSchema,
} from '#proto/common';
import { type SC877_UpdateFamilyAttribute, SC877_UpdateFamilyAttributeSchema } from '#proto/family';
import { type SC2006_ChangeNameCard, SC2006_ChangeNameCardSchema } from '#proto/item';
import { PropertyType } from '#proto/property';
import {
  type SC355_PlayerDeath,
  SC355_PlayerDeathSchema,
  type SC360_ChangePkMode,
  SC360_ChangePkModeSchema,
} from '#proto/skill';
import { AttributeModel } from '../../core/attributes/AttributeModel';
import { parserProperty } from '../../core/attributes/parserProperty';
import { PropertyType as Attribute } from '../../core/attributes/PropertyType';
import { EventEnum, type PlainEvent } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { Single, single } from '../../core/single';
import { Trace } from '../../core/Trace';
import { stage } from '../../kit/stage/Stage';
import type { UserData } from '../../modules/user/UserModel';
import { ClientSocket } from '../../net/ClientSocket';
import { HongdianManager } from '../../ui/hongdian/HongdianManager';
import { layers } from '../../ui/layers';
import { EffectConstant, SkillEffect } from '../combat/display/SkillEffect';
import { BloodEffect, EXPERIENCE_KIND } from '../combat/results/BloodEffect';
import { ComponentConst } from '../entity/ComponentConst';
import { EntityType } from '../entity/EntityType';
import type { GameEntity } from '../entity/GameEntity';
import { nameColor } from '../entity/nameColor';
import { namePet, petOf } from '../entity/namePet';
import { showNobility } from '../entity/showNobility';
import { showOffice } from '../entity/showOffice';

/**
 * These two events carry a number, the difference between new and old amount; the other events in
 * the table are raised without an argument.
 */
type AmountEvent = typeof EventEnum.CHANGE_GOLD | typeof EventEnum.UPDATE_BINDMONEY;

/** Where the player's own record keeps a property, and who is told of its change; amounts are told by how much. */
const ownFields: { [K in PropertyType]?: { field?: NumberField; event?: PlainEvent | AmountEvent } } = {
  [PropertyType.nowMp]: { event: EventEnum.UPDATE_MP },
  [PropertyType.maxMp]: { event: EventEnum.UPDATE_MP },
  [PropertyType.currentExp]: { field: 'currentExp', event: EventEnum.UPDATE_EXP },
  [PropertyType.zhuanshengExp]: { field: 'zhuanshengExp', event: EventEnum.UPDATE_EXP },
  [PropertyType.needExp]: { field: 'needExp', event: EventEnum.UPDATE_NEED_EXP },
  [PropertyType.power]: { field: 'power' },
  [PropertyType.gold]: { field: 'gold', event: EventEnum.CHANGE_GOLD },
  [PropertyType.bindMoney]: { field: 'bindMoney', event: EventEnum.UPDATE_BINDMONEY },
  [PropertyType.money]: { field: 'money' },
  [PropertyType.heavenlyCoin]: { field: 'heavenlyCoin', event: EventEnum.UPDATE_HEAVENLYCOIN },
  [PropertyType.forgottenCoin]: { field: 'forgottenCoin' },
  [PropertyType.familyMoney]: { field: 'familyMoney' },
  [PropertyType.points]: { field: 'points' },
  [PropertyType.sandCityScore]: { field: 'sandCityScore', event: EventEnum.UPDATE_SAND_SCORE },
  [PropertyType.everyDayRecharge]: { field: 'everyDayRecharge' },
  [PropertyType.allRecharge]: { field: 'allRecharge' },
  [PropertyType.bagExpand]: { field: 'packIndex', event: EventEnum.BAG_EXTENDS_GIRD },
  [PropertyType.storeExpand]: { field: 'storeIndex', event: EventEnum.BAG_EXTENDS_GIRD },
  [PropertyType.bagExpandCard]: { field: 'bagExpandCard' },
  [PropertyType.worldLv]: { field: 'worldLv' },
  [PropertyType.weekCardEndTime]: { field: 'weekCardEndTime' },
  [PropertyType.monthCardEndTime]: { field: 'monthCardEndTime' },
  [PropertyType.cangBaoTuUseCount]: { field: 'cangBaoTuUseCount' },
  [PropertyType.cangBaoTuExtCount]: { field: 'cangBaoTuExtCount' },
  [PropertyType.petOut]: { event: EventEnum.PET_CHANGE_ATTACK_STATE },
  [PropertyType.lilian]: { event: EventEnum.LILIAN_VALUE },
};

/**
 * Picks the keys of `UserData` whose value is a number, so that the compiler rejects a table entry
 * naming a field to which a plain number can't be assigned.
 */
type NumberField = {
  [K in keyof UserData]: UserData[K] extends number ? K : never;
}[keyof UserData];

/** Where the record of any player keeps a property as well: what shows beside his name, what he rides and who follows him. */
const playerFields = {
  [PropertyType.vipLv]: 'vipLv',
  [PropertyType.nobleLv]: 'nobleLv',
  [PropertyType.huoYueDuId]: 'huoyueduId',
  [PropertyType.courseId]: 'courseId',
  [PropertyType.avatorHorseId]: 'equippedHorse',
  [PropertyType.equippedSkin]: 'equippedSkin',
  [PropertyType.petOut]: 'petOut',
  [PropertyType.elfOut]: 'elfOut',
  [PropertyType.pickItem]: 'pickItem',
} as const;

/** Properties that show on a figure. */
const looks: readonly PropertyType[] = [
  PropertyType.avatorBodyId,
  PropertyType.avatorWeaponId,
  PropertyType.avatorWingId,
  PropertyType.avatorHorseId,
  PropertyType.equippedSkin,
];

/** The experience text is centred in a band so far from the stage's right edge. A character is that large once it has landed. */
const expBand = { right: 246, width: 680, charWidth: 14, charHeight: 23 };

/** Keeps what players are and have up to date: the player himself, and those whom he sees. */
export class RoleProxy extends Single {
  static get instance(): RoleProxy {
    return single(RoleProxy);
  }

  /**
   * The subscriptions are made here, so none of these messages is handled until an instance has
   * been created.
   */
  constructor() {
    super();
    ClientSocket.listen(SC353_UpdateAttributeSchema, this, this.receive353);
    ClientSocket.listen(SC17_NoticeAddExpSchema, this, this.onAddExp);
    ClientSocket.listen(SC19_NoticeOperateSchema, this, this.noticeOperateRspd);
    ClientSocket.listen(SC877_UpdateFamilyAttributeSchema, this, this.updateFamilyAttribute);
    ClientSocket.listen(SC360_ChangePkModeSchema, this, this.updatePKMode);
    ClientSocket.listen(SC355_PlayerDeathSchema, this, this.playerDieResult);
    ClientSocket.listen(SC2006_ChangeNameCardSchema, this, this.changeResult);
    // Teams and guilds decide whom a mode spares.
    MessageManager.on(EventEnum.SPRITE_CHANGE_BLOCK, this, this.colorNames);
    MessageManager.on(EventEnum.FAMILY_Change, this, this.colorNames);
  }

  // Properties

  /** New values of an entity's properties; of the player's own without an id. */
  private receive353({ id, propertyInfo, teamId }: SC353_UpdateAttribute) {
    const { entityMgr, user } = Global.model;
    const values = parserProperty(propertyInfo);
    const isOwn = !id || id === user.id;
    // The player's own record is found without a figure on the map, so his values are kept even
    // when there is none. For anybody else the record hangs on the entity, and without one the
    // message has no effect.
    const entity = isOwn ? entityMgr.getMainChar() : entityMgr.getEntity(id);
    const record = isOwn ? user.data : entity?.dataInfo?.player;
    if (record) {
      for (const [type, field] of Object.entries(playerFields)) {
        // The test is for presence, not for truth: a 0 that was sent must overwrite the old value,
        // while a property missing from the message leaves the record alone.
        if (type in values) record[field] = values[Number(type)];
      }
    }
    // A team id that is empty or zero still counts as news; `undefined` alone means that the
    // message says nothing of it. It is stored before the event because `colorNames` runs on that
    // event.
    if (record && teamId !== undefined) {
      record.teamId = teamId;
      MessageManager.event(EventEnum.SPRITE_CHANGE_BLOCK);
    }
    const { [PropertyType.lv]: lv } = values;
    // Has to be worked out before the new level is stored below, or it would compare the level
    // with itself. From 40 to 41 is a rise. With no known old level the new one stands in for it,
    // and with no level in the message the comparison is false, so neither case plays the effect.
    const hasRisen = lv > (record?.commonData?.lv ?? lv);
    if (isOwn) this.updateOwn(values);
    else if (entity?.dataInfo) {
      // Merges, so properties that the message leaves out keep their last values.
      Object.assign(entity.dataInfo.base, values);
      if (lv) entity.dataInfo.commonData.lv = lv;
    }
    // Comes after the records are written, since calls such as `updateHp` are given no value. For
    // the player himself, the events of `updateOwn` have already gone out by now, so their
    // listeners can't count on a redrawn figure.
    if (entity) this.showChanges(entity, values);
    if (entity && hasRisen) new SkillEffect(EffectConstant.LEVEL_UP, { autoDispose: true }).bindTo(entity);
  }

  private updateOwn(values: Record<number, number>) {
    const { user } = Global.model;
    // Relies on the player's own data having arrived already.
    const own = user.userData!;
    const before = { lv: user.lv, power: own.power };
    // Must come before the merge on the next line; afterwards the differences would be zero and
    // nothing would count as raised.
    const rises = risesOf(user.data.base, values);
    Object.assign(user.data.base, values);
    // Keyed by event, so that properties sharing one raise it once: new values for both `nowMp`
    // and `maxMp` give a single `UPDATE_MP`. Gold and bound money have an event apiece, so their
    // amounts don't overwrite one another.
    const events = new Map<PlainEvent | AmountEvent, number>();
    for (const [type, value] of Object.entries(values)) {
      const { field, event } = ownFields[Number(type) as PropertyType] ?? {};
      // Gold going from 250 to 200 gives -50. The old value is read here, just before the next
      // line replaces it.
      const change = field ? value - own[field] : 0;
      if (field) own[field] = value;
      if (event) events.set(event, change);
    }
    const { [PropertyType.lv]: lv } = values;
    if (lv) user.data.commonData.lv = lv;
    // Raised after the loop, when all values of the message are stored, so a listener to one
    // property may read the others.
    for (const [event, change] of events) {
      if (event === EventEnum.CHANGE_GOLD || event === EventEnum.UPDATE_BINDMONEY)
        MessageManager.event(event, change);
      else MessageManager.event(event);
    }
    // Goes out whenever the message carries a level, even an unchanged one. `LEVELS_GAINED` below
    // needs a real rise: from 40 to 42 it passes 2.
    if (lv) MessageManager.event(EventEnum.UPDATE_LV);
    if (looks.some((type) => type in values)) MessageManager.event(EventEnum.UPDATE_MY_AVATAR);
    MessageManager.event(EventEnum.UPDATE_ROLE_ATTRI);
    if (lv > before.lv) MessageManager.event(EventEnum.LEVELS_GAINED, lv - before.lv);
    // Sent after every update of the player's own values, so listeners must expect an empty record
    // when nothing rose.
    MessageManager.event(EventEnum.PROPERTIES_RAISED, rises);
    if (own.power !== before.power) this.onFightChangeHandler();
  }

  /** Has the change of power shown; `UPDATE_POWER` follows when that is over. */
  onFightChangeHandler() {
    MessageManager.event(EventEnum.POWER_CHANGED);
  }

  /** With the bonus that it holds: what a task or an item gives has none. */
  private onAddExp({ addExp, rate: bonus }: SC17_NoticeAddExp) {
    const model = AttributeModel.instance;
    // The message's own bonus wins; the player's current rate stands in when the message has none.
    const rate = model.getAttValue(
      model.attInfo[Attribute.EXP_RATE],
      bonus ?? model.getValueStr(PropertyType.expRate),
    );
    const text = rate && rate !== '0%' ? `${addExp}(+${rate})` : String(addExp);
    const { right, width, charWidth, charHeight } = expBand;
    // Centres the text by its length. "500(+20%)" has 9 characters, so it is 126 wide and starts
    // 277 into the band; on a stage 1920 wide that is 994 + 277 = 1271.
    const x = stage.width - right - width + (width - charWidth * text.length) / 2;
    Trace.log(`加经验：${text}`);
    BloodEffect.creat().start(EXPERIENCE_KIND, text, x, (stage.height - charHeight) / 2, {
      parent: layers.layHudContainer,
    });
  }

  private showChanges(entity: GameEntity, values: Record<number, number>) {
    const { sceneCharUtil } = Global.model;
    const { key } = entity;
    // Body, weapon, wings and mount are redrawn for players alone, while the changes to the head
    // further down apply to any entity that has one.
    if (entity.entityType === EntityType.PLAYER) {
      if (PropertyType.avatorBodyId in values) sceneCharUtil.clothesUpdate(key);
      if (PropertyType.avatorWeaponId in values) sceneCharUtil.updateWeapon(key);
      if (PropertyType.avatorWingId in values) sceneCharUtil.updateWing(key);
      // Horse and skin share one redraw, so a message with both doesn't do the work twice.
      if (PropertyType.avatorHorseId in values || PropertyType.equippedSkin in values) {
        sceneCharUtil.updateMount(key);
      }
      if (PropertyType.fengHaoId in values) showNobility(entity);
      if (PropertyType.huoYueDuId in values) showOffice(entity);
    }
    const head = entity.getComponent(ComponentConst.HEAD);
    if (PropertyType.nowHp in values || PropertyType.maxHp in values) head?.updateHp();
    if (PropertyType.titleId in values) head?.updateTitle(values[PropertyType.titleId]);
    if (PropertyType.nobleLv in values) head?.setNobleImg();
    if (PropertyType.courseId in values) head?.setCourseImg();
  }

  // Guild and name

  private updateFamilyAttribute({ id, familyId, familyName, office }: SC877_UpdateFamilyAttribute) {
    const { entityMgr, user } = Global.model;
    const isOwn = !id || id === user.id;
    const entity = isOwn ? entityMgr.getMainChar() : entityMgr.getEntity(id);
    const common = isOwn ? user.data.commonData : entity?.dataInfo?.commonData;
    if (!common) {
      Trace.warn(`updateAttribute更新属性找不到对应的玩家：${id}`);
      return;
    }
    // Both comparisons need the old guild, so they stand before the assignment that replaces it.
    const hasChanged = common.familyId !== familyId;
    const isRenamed = common.familyName !== familyName;
    Object.assign(common, { familyId, familyName, familyOffice: office });
    const head = entity?.getComponent(ComponentConst.HEAD);
    // Joining, switching or a renamed guild writes the name; leaving removes it. When nothing but
    // the office changes, the head is left as it is.
    if ((hasChanged || isRenamed) && familyId) head?.updateFamilyName(familyName);
    else if (hasChanged) head?.removeFamilyName();
    if (hasChanged && isOwn) {
      MessageManager.event(EventEnum.FAMILY_ATTRIBUTE);
      if (!familyId) MessageManager.event(EventEnum.FAMILY_EXIT);
    }
    // Raised for other players too, and also when only the office changed; `colorNames` listens to
    // it.
    MessageManager.event(EventEnum.FAMILY_Change);
  }

  private changeResult({ id, changeName }: SC2006_ChangeNameCard) {
    const { entityMgr, user } = Global.model;
    // Stored before the entity is looked up, because the method ends early when there is no
    // figure.
    if (id === user.id) user.data.commonData.name = changeName;
    const entity = entityMgr.getEntity(id);
    if (!entity?.dataInfo) return;
    entity.dataInfo.name = changeName;
    // The player's own name is set without a colour, in keeping with `colorNames`, which passes
    // him over.
    entity.headComponent.setName(changeName, entity.isMain ? undefined : nameColor(entity.dataInfo));
    namePet(petOf(id));
    MessageManager.event(EventEnum.CHANGE_ROLE_NAME);
  }

  /** Red dots, by the keys that the server has for them. */
  private noticeOperateRspd({ data }: SC19_NoticeOperate) {
    const dots = HongdianManager.instance;
    // An unknown key is logged and yields an empty list, which `flatMap` drops, so the remaining
    // dots of the message are still updated.
    const lit = data.flatMap(({ key, value }) => {
      const notice = dots.noticeOids[key];
      if (!notice?.id) Trace.log(`下发无效的红点信息：${key}`);
      return notice?.id ? [{ key: notice.id, value }] : [];
    });
    dots.updateHongdianList(lit);
  }

  // Fighting

  private updatePKMode({ result, type }: SC360_ChangePkMode) {
    // A refused change leaves the stored mode and the colours untouched.
    if (result !== ResultTypeEnum.SUCCESS) return;
    Global.model.user.data.attackMode = type;
    this.updatePkMode();
  }

  /**
   * Stores nothing itself: the new mode must already be in the player's data. It differs from the
   * message handler above by one capital letter.
   */
  updatePkMode() {
    MessageManager.event(EventEnum.CHANGE_PK_MODE);
    this.colorNames();
  }

  /** Shows by the colours of their names whom the player may attack now. */
  private colorNames() {
    for (const entity of Global.model.entityMgr.list) {
      if (entity.entityType === EntityType.PLAYER && !entity.isMain && entity.dataInfo)
        entity.headComponent.changeNameColor(nameColor(entity.dataInfo));
    }
    Global.model.selection.mark();
  }

  /** What the window for reviving shows. */
  private playerDieResult({ name, count }: SC355_PlayerDeath) {
    // Just stores the values and raises no event; whoever needs them reads them from the scene
    // model.
    const { scene } = Global.model;
    scene.killerName = name;
    scene.freeReliveTime = count;
  }
}

/**
 * Keeps gains and drops what fell or stayed equal. A property not known before counts from 0: `{1:
 * 10, 2: 5}` followed by `{1: 12, 2: 5, 3: 4}` gives `{1: 2, 3: 4}`.
 */
function risesOf(before: Record<number, number>, values: Record<number, number>): Record<number, number> {
  const changes = Object.entries(values).map(
    ([type, value]) => [type, value - (before[Number(type)] ?? 0)] as const,
  );
  return Object.fromEntries(changes.filter(([, change]) => change > 0));
}
