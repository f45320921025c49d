/*
 * Carries the arena's traffic between the socket and the model. The request methods send and
 * return at once, and what comes back reaches the private handlers that init registers, so init
 * must run before a reply can be handled. Handlers write into Global.model.arena first and only
 * then raise an event or open a window, because listeners take their data from the model and not
 * from the event.
 */
import {
  CS2606_ArenaFastChallengeSchema,
  CS2607_ArenaChallengeReceiveSchema,
  CS2608_ArenaChallengeInfoSchema,
  CS2610_ArenaInfoSchema,
  CS2611_ArenaMatchSchema,
  CS2612_ArenaReplyCountSchema,
  CS2613_ArenaBuyCountSchema,
  type SC2606_ArenaFastChallenge,
  SC2606_ArenaFastChallengeSchema,
  type SC2608_ArenaChallengeInfo,
  SC2608_ArenaChallengeInfoSchema,
  type SC2610_ArenaInfo,
  SC2610_ArenaInfoSchema,
  type SC2611_ArenaMatch,
  SC2611_ArenaMatchSchema,
} from '#proto/arena';
import { type SC1066_CopyFightResult, SC1066_CopyFightResultSchema } from '#proto/copymap';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { sortArrayRandom } from '../../core/helpers/lists';
import { MessageManager } from '../../core/MessageManager';
import { Single, single } from '../../core/single';
import { ClientSocket } from '../../net/ClientSocket';
import { UIManager } from '../../ui/UIManager';
import { ARENA_END } from './terms';

export class ArenaProxy extends Single {
  static get instance(): ArenaProxy {
    return single(ArenaProxy);
  }

  init() {
    ClientSocket.listen(SC2610_ArenaInfoSchema, this, this.arenaInfoRspd);
    ClientSocket.listen(SC2611_ArenaMatchSchema, this, this.arenaMatchRspd);
    ClientSocket.listen(SC1066_CopyFightResultSchema, this, this.onArenaResult);
    ClientSocket.listen(SC2606_ArenaFastChallengeSchema, this, this.onArenaQuickChallenge);
    ClientSocket.listen(SC2608_ArenaChallengeInfoSchema, this, this.onArenaChallengeReward);
  }

  arenaInit() {
    ClientSocket.send(CS2610_ArenaInfoSchema);
  }

  arenaMatch() {
    ClientSocket.send(CS2611_ArenaMatchSchema);
  }

  recoverArenaCount() {
    ClientSocket.send(CS2612_ArenaReplyCountSchema);
  }

  arenaByCount(count = 1) {
    ClientSocket.send(CS2613_ArenaBuyCountSchema, { buyCount: count });
  }

  /** So many quick challenges. */
  send_2606(count: number) {
    ClientSocket.send(CS2606_ArenaFastChallengeSchema, { count });
  }

  /** Claims the day's reward for so many challenges. */
  send_2607(count: number) {
    ClientSocket.send(CS2607_ArenaChallengeReceiveSchema, { count });
  }

  /** Asks which of those rewards are claimed. */
  send_2608() {
    ClientSocket.send(CS2608_ArenaChallengeInfoSchema);
  }

  private arenaInfoRspd(reply: SC2610_ArenaInfo) {
    Global.model.arena.arenaInitInfo = reply;
    MessageManager.event(EventEnum.ARENA_INIT);
  }

  /**
   * Builds the row of portraits that ends with the opponent. The robots of the player's group are
   * shuffled, so the faces before him vary from match to match.
   */
  private arenaMatchRspd(reply: SC2611_ArenaMatch) {
    const { arena, figures, scene, tabBase } = Global.model;
    const robots = sortArrayRandom(tabBase.tbArenaRobotData[arena.getRobotId()].templateId.split(';'));
    const isOpponent = (id: string) => id === reply.monsterRefreshId;
    // With robots c, a, b and opponent a, the robot's case gives c, b, a. Against a player the
    // last robot is dropped and the reply takes its place: c, a, reply.
    const line = reply.robot
      ? [...robots.filter((id) => !isOpponent(id)), ...robots.filter(isOpponent)]
      : [...robots.slice(0, -1), reply];
    // Cut from the end, so that the opponent stays whatever the length: with playersNum 2, the row
    // c, b, a becomes b, a.
    arena.arenaMatchPlayer = line.slice(-Number(tabBase.tbArenaConfigData.playersNum.content));
    MessageManager.event(EventEnum.ARENA_MATCH);
    // He is to stand there before the fight begins, and loads while the portraits pass by.
    figures.expectMonster(scene.mosterresPawn[reply.monsterRefreshId]?.monstermodelid ?? '');
  }

  private onArenaResult(reply: SC1066_CopyFightResult) {
    Global.model.arena.arenaResult = reply;
    UIManager.show(ARENA_END);
  }

  /**
   * Stores the results without raising an event, unlike the replies about the standing, the match
   * and the rewards.
   */
  private onArenaQuickChallenge({ resultList }: SC2606_ArenaFastChallenge) {
    Global.model.arena.quickChallengeList = resultList;
  }

  /**
   * Both values are set before the event, since whether a reward can be claimed depends on the
   * pair.
   */
  private onArenaChallengeReward({ count, receiveCounts }: SC2608_ArenaChallengeInfo) {
    const { arena } = Global.model;
    arena.alreadyNum = count;
    arena.alreadyRewardReward = receiveCounts;
    MessageManager.event(EventEnum.ARENA_CHALLENGE_REWARD);
  }
}
