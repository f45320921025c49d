/*
 * Turns the server's attribute messages into new values in the player's record and into events for
 * whoever shows them. A message is first made into a record by property number; if it concerns the
 * player, it is written to the stored data, and then the events go out. The message is passed on
 * as SPRITE_ATTRIBUTES whoever it concerns. `init` has to run before messages can arrive here.
 */
import { type SC353_UpdateAttribute, SC353_UpdateAttributeSchema } from '#proto/common';
import { PropertyType } from '#proto/property';
import { parserProperty } from '../../core/attributes/parserProperty';
import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { Single, single } from '../../core/single';
import { ClientSocket } from '../../net/ClientSocket';
import { type UserData, UserModel } from './UserModel';

/**
 * Keeps just the fields that are plain numbers. Through this type, a number can be written to a
 * field whose name is known only at run time.
 */
type Amounts = { [K in keyof UserData as UserData[K] extends number ? K : never]: number };

/** Properties that `UserModel` keeps under a name of their own. */
const amounts: Partial<Record<PropertyType, keyof Amounts>> = {
  [PropertyType.currentExp]: 'currentExp',
  [PropertyType.zhuanshengExp]: 'zhuanshengExp',
  [PropertyType.needExp]: 'needExp',
  [PropertyType.power]: 'power',
  [PropertyType.gold]: 'gold',
  [PropertyType.bindMoney]: 'bindMoney',
  [PropertyType.money]: 'money',
  [PropertyType.heavenlyCoin]: 'heavenlyCoin',
  [PropertyType.forgottenCoin]: 'forgottenCoin',
  [PropertyType.familyMoney]: 'familyMoney',
  [PropertyType.points]: 'points',
  [PropertyType.sandCityScore]: 'sandCityScore',
  [PropertyType.everyDayRecharge]: 'everyDayRecharge',
  [PropertyType.allRecharge]: 'allRecharge',
  [PropertyType.bagExpand]: 'packIndex',
  [PropertyType.storeExpand]: 'storeIndex',
  [PropertyType.bagExpandCard]: 'bagExpandCard',
  [PropertyType.worldLv]: 'worldLv',
  [PropertyType.weekCardEndTime]: 'weekCardEndTime',
  [PropertyType.monthCardEndTime]: 'monthCardEndTime',
  [PropertyType.cangBaoTuUseCount]: 'cangBaoTuUseCount',
  [PropertyType.cangBaoTuExtCount]: 'cangBaoTuExtCount',
};

/** Events without data, by the properties that they tell of. */
const events: [event: string, ...types: PropertyType[]][] = [
  [EventEnum.UPDATE_HEAVENLYCOIN, PropertyType.heavenlyCoin],
  [EventEnum.UPDATE_EXP, PropertyType.currentExp, PropertyType.zhuanshengExp],
  [EventEnum.UPDATE_NEED_EXP, PropertyType.needExp],
  [EventEnum.UPDATE_LV, PropertyType.lv],
  [EventEnum.UPDATE_MP, PropertyType.nowMp, PropertyType.maxMp],
  [EventEnum.UPDATE_SAND_SCORE, PropertyType.sandCityScore],
  [EventEnum.LILIAN_VALUE, PropertyType.lilian],
  [EventEnum.BAG_EXTENDS_GIRD, PropertyType.bagExpand, PropertyType.storeExpand],
];

/** Keeps the player's own numbers current: money, level, bag size and all other properties. */
export class RoleProxy extends Single {
  static get instance(): RoleProxy {
    return single(RoleProxy);
  }

  init() {
    ClientSocket.listen(SC353_UpdateAttributeSchema, this, this.receive353);
  }

  private receive353({ id, propertyInfo }: SC353_UpdateAttribute) {
    const { userData } = UserModel.instance;
    // Before the login there is no record to update, so the message is dropped whole, its event
    // included.
    if (!userData) return;
    const own = userData.playerData.commonData.id;
    const news = parserProperty(propertyInfo);
    // A message without an id means the player. One about somebody else must not get into his
    // numbers.
    if (!id || id === own) this.update(userData, news);
    MessageManager.event(EventEnum.SPRITE_ATTRIBUTES, [id || own, news]);
  }

  private update(userData: UserData, news: Record<number, number>) {
    const { playerData } = userData;
    // Read before the loop below overwrites them; the differences at the end need the old amounts.
    const { gold, bindMoney } = userData;
    // Properties that the message doesn't name keep their value.
    Object.assign(playerData.base, news);
    // Object keys come back as strings, hence `Number`. A property listed in `amounts` ends up in
    // two places: a bagExpand of 45 is in `base` and in `packIndex`.
    for (const [type, value] of Object.entries(news)) {
      const name = amounts[Number(type) as PropertyType];
      if (name) (userData as Amounts)[name] = value;
    }
    if (PropertyType.lv in news) UserModel.instance.lv = news[PropertyType.lv];
    // With `??`, a 0 from the server is stored; only a missing property keeps the old value.
    playerData.nobleLv = news[PropertyType.nobleLv] ?? playerData.nobleLv;
    playerData.huoyueduId = news[PropertyType.huoYueDuId] ?? playerData.huoyueduId;
    playerData.courseId = news[PropertyType.courseId] ?? playerData.courseId;

    // Being named in the message is enough, even with an unchanged value. An event goes out once,
    // however many of its properties came.
    for (const [event, ...types] of events)
      if (types.some((type) => type in news)) MessageManager.event(event);
    // Money, in contrast, is told only when it differs, with the signed change: from 100 to 70 is
    // -30.
    if (userData.bindMoney !== bindMoney)
      MessageManager.event(EventEnum.UPDATE_BINDMONEY, userData.bindMoney - bindMoney);
    if (userData.gold !== gold) {
      MessageManager.event(EventEnum.CHANGE_GOLD, userData.gold - gold);
      MessageManager.event(EventEnum.UPDATE_GOLD);
    }
    MessageManager.event(EventEnum.UPDATE_ROLE_ATTRI);
  }
}
