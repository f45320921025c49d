/*
 * Carries the boss traffic between client and server. The send and get methods return nothing: an
 * answer comes back later through the listeners that init registers. Some of these pass the
 * message straight on as an event, others first write it into Global.model.battleBoss and then
 * raise an event or open a window, so whoever reacts finds the new state in the model. Answers
 * about followed bosses go into its follows object, and loopCheckBossTip runs after that, because
 * it has to judge the tips by the new data.
 */
import * as copymap from '#proto/copymap';
import * as monster from '#proto/monster';
import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { sumByKey } from '../../core/helpers/lists';
import { MessageManager } from '../../core/MessageManager';
import { Single, single } from '../../core/single';
import { Trace } from '../../core/Trace';
import { ClientSocket } from '../../net/ClientSocket';
import { UIManager } from '../../ui/UIManager';
import { abyssKind, FollowOpt, rareKind, PERSONAL_BOSS_FAIL, PERSONAL_BOSS_REWARD } from './terms';

/**
 * Where field bosses are told apart below, a follow type that is neither of these two is treated
 * as abyssKind.
 */
const { PERSON, WORLD } = copymap.BossFollowEnum;

/** Asks the server about bosses of every kind, and keeps `BattleBossModel` as the server tells it. */
export class BattleBossProxy extends Single {
  static get instance(): BattleBossProxy {
    return single(BattleBossProxy);
  }

  /**
   * Has to run before the first request, or its answer finds no listener. Passing this as the
   * caller lets the private methods be handed over unbound.
   */
  init() {
    ClientSocket.listen(monster.SC178_JiZhanBossInfoSchema, this, (reply) =>
      MessageManager.event(EventEnum.WORLDBOSS_INFO, reply),
    );
    ClientSocket.listen(monster.SC179_JiZhanBossDropRecordSchema, this, (reply) =>
      MessageManager.event(EventEnum.BOSS_DROP_RECORD, reply),
    );
    ClientSocket.listen(monster.SC187_GetYeWaiMapSubTypeSchema, this, ({ subType }) =>
      MessageManager.event(EventEnum.WORLDBOSS_TYPE_INDEX, subType),
    );
    ClientSocket.listen(copymap.SC1040_GetPersonBossRewardSchema, this, this.onPersonalBossReward);
    ClientSocket.listen(copymap.SC1044_PersonBossInfoSchema, this, this.onPersonalBossInfo);
    ClientSocket.listen(copymap.SC1048_YeWaiBossInfoSchema, this, this.fieldBossInfo);
    ClientSocket.listen(copymap.SC1049_YeWaiBossClickRemindSchema, this, this.fieldBossRemindInfo);
    // What it tells is shown nowhere.
    ClientSocket.listen(copymap.SC1045_RareBossInfoSchema, this, () => {});
    ClientSocket.listen(copymap.SC3105_OptBossFollowListSchema, this, this.onOptBossFollowList);
    ClientSocket.listen(copymap.SC3106_BossFollowTipsInfoSchema, this, this.onBossFollowTipsInfo);
    ClientSocket.listen(
      copymap.SC3107_UpdateBossFollowTipsSingleInfoSchema,
      this,
      this.onUpdateBossFollowTipsSingleInfo,
    );
  }

  // ---------------------------------------------------------------- requests

  sendJiZhanBossInfo(bossSubType: number) {
    ClientSocket.send(monster.CS178_JiZhanBossInfoSchema, { bossSubType });
  }

  sendJiZhanBossDropRecord() {
    ClientSocket.send(monster.CS179_JiZhanBossDropRecordSchema);
  }

  /** Asks which type of world bosses suits the player. */
  sendGetBossTypeIndex() {
    ClientSocket.send(monster.CS187_GetYeWaiMapSubTypeSchema);
  }

  /**
   * The id is that of an exchange row, not of the item that is given away.
   */
  sendBossDiamondResource(id: number) {
    ClientSocket.send(copymap.CS1041_PersonBossRecycleSchema, { id });
  }

  getPersonalBossInfo() {
    ClientSocket.send(copymap.CS1044_PersonBossInfoSchema);
  }

  /**
   * The answer is filed under the type that it carries itself, so requests for several types may
   * overlap.
   */
  getFieldBossInfo(type: number) {
    ClientSocket.send(copymap.CS1048_YeWaiBossInfoSchema, { type });
  }

  sendOptBossFollowList(optType: number, bossFollowType: copymap.BossFollowEnum, bossId: string) {
    ClientSocket.send(copymap.CS3105_OptBossFollowListSchema, { optType, bossFollowType, bossId });
  }

  /**
   * Nothing changes here at once: the follow list is replaced when SC3105 answers, and until then
   * the model still holds the old one.
   */
  toggleFollow(type: copymap.BossFollowEnum, bossId: string) {
    const isFollowed = Global.model.battleBoss.follows.isFollowed(type, bossId);
    this.sendOptBossFollowList(isFollowed ? FollowOpt.UNFOLLOW : FollowOpt.FOLLOW, type, bossId);
  }

  sendBossFollowTipsInfo() {
    ClientSocket.send(copymap.CS3106_BossFollowTipsInfoSchema);
  }

  // ---------------------------------------------------------------- personal bosses

  private onPersonalBossInfo({ data }: copymap.SC1044_PersonBossInfo) {
    Global.model.battleBoss.personalBossInfo = data;
    MessageManager.event(EventEnum.PERSONAL_BOSS_INFO);
  }

  private onPersonalBossReward({ success, items }: copymap.SC1040_GetPersonBossReward) {
    // On a failure the reward of an earlier fight stays in the model untouched.
    if (!success) return UIManager.show(PERSONAL_BOSS_FAIL);
    // Adds up the items of one key and keeps them as 'key,sum': A 1, B 2 and A 3 become 'A,4' and
    // 'B,2'. It is stored before the window opens, since the window gets no parameters.
    Global.model.battleBoss.personalBossReward = Array.from(sumByKey(items), (pair) => pair.join());
    UIManager.show(PERSONAL_BOSS_REWARD);
  }

  // ---------------------------------------------------------------- shared bosses

  private fieldBossInfo(info: copymap.SC1048_YeWaiBossInfo) {
    const { battleBoss } = Global.model;
    const { type, list, remindList } = info;
    // The info and the entries by id are both stored before the type infos are updated and the
    // event is raised, as listeners such as the field page read them straight away.
    battleBoss.serverFieldBossInfos[type] = info;
    // There is one list for all types, so an answer for any type replaces it whole.
    battleBoss.fieldBossRemindInfo = remindList;
    // Gives lookup by boss id. An empty list leaves an empty object, so looking up a boss yields
    // undefined; of two entries with one id the later wins.
    battleBoss.serverFieldBossDatas[type] = Object.fromEntries(list.map((entry) => [entry.id, entry]));
    if (type !== GameEnum.BATTLE_VIP_BOSS) battleBoss.updateRareBossTypeInfos(type);
    MessageManager.event(EventEnum.FIELD_BOSS_INFO, type);
  }

  /**
   * Replaces the list without raising an event, so an open window is not told of it.
   */
  private fieldBossRemindInfo({ remindList }: copymap.SC1049_YeWaiBossClickRemind) {
    Global.model.battleBoss.fieldBossRemindInfo = remindList;
  }

  // ---------------------------------------------------------------- followed bosses

  private onBossFollowTipsInfo({
    bossFollowList,
    personBoss,
    worldBoss,
    abyssBoss,
  }: copymap.SC3106_BossFollowTipsInfo) {
    const { follows } = Global.model.battleBoss;
    // A kind that the message leaves out is set to undefined rather than kept, since Object.assign
    // copies undefined values too. This message is therefore a full replacement, unlike the two
    // below, which merge.
    Object.assign(follows, { followList: bossFollowList, personBoss, worldBoss, abyssBoss });
    follows.loopCheckBossTip();
    traceFollows(3106, bossFollowList);
  }

  private onOptBossFollowList({
    followList,
    bossFollowType,
    persionBoss,
    yeWaiBoss,
  }: copymap.SC3105_OptBossFollowList) {
    const { follows } = Global.model.battleBoss;
    // The list comes first, so that the tips are checked against what is followed now: once the
    // last boss of a kind is gone from it, its tip goes too.
    follows.followList = followList;
    traceFollows(3105, followList);
    // The state is merged if the message brings one; without it just the follow list changes.
    if (bossFollowType === PERSON && persionBoss) follows.mergePerson(persionBoss);
    if (bossFollowType !== PERSON && yeWaiBoss)
      follows.mergeField(bossFollowType === WORLD ? rareKind : abyssKind, yeWaiBoss);
    follows.loopCheckBossTip();
    MessageManager.event(EventEnum.OptBossFollowList);
  }

  private onUpdateBossFollowTipsSingleInfo(news: copymap.SC3107_UpdateBossFollowTipsSingleInfo) {
    const { follows } = Global.model.battleBoss;
    // Falls back to rareKind even if the message holds no field boss at all; state is then
    // undefined and nothing is merged.
    const kind = news.abyssBoss ? abyssKind : rareKind;
    const state = news[kind.field];
    // News of a personal boss goes first: if the message held a field state as well, that would be
    // passed over.
    if (news.personBoss) {
      follows.mergePerson(news.personBoss);
      follows.watchAgain(PERSON, news.personBoss.id);
    } else if (state) {
      follows.mergeField(kind, state);
      // Just the first boss of the state is watched again; with an empty list the id is an empty
      // string. It precedes the check, so that a dismissed tip can show again at once.
      follows.watchAgain(kind.follow, state.yeWaiBossData[0]?.id ?? '');
    }
    follows.loopCheckBossTip();
  }
}

/**
 * Writes one string per entry: type 2 with the ids a and b gives '2====----a,b'.
 */
function traceFollows(messageId: number, list: readonly copymap.BossFollowData[]) {
  const kinds = list.map(({ bossFollowType, bossId }) => `${bossFollowType}====----${bossId.join()}`);
  Trace.log(`consoleFollowList=====${messageId}`, ...kinds);
}
