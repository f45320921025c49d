import { TaskStatusEnum } from '#proto/task';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { secondsToRead } from '../../core/helpers/secondsToRead';
import { MessageManager } from '../../core/MessageManager';
import { SECOND } from '../../core/timeUnits';
import { timer } from '../../kit/time/Timer';
import { isBeneath } from '../../ui/isBeneath';
import { layers } from '../../ui/layers';
import { UIBase } from '../../ui/UIBase';
import { UIManager } from '../../ui/UIManager';
import { GO_ON, PassingTalkUI } from './PassingTalkUI';

/**
 * What somebody says to whom his task has led, while the game goes on around them. When there was time to read it, or he presses
 * it, the task is handed in. Whom a fight leads away before that comes back for it.
 */
export class PassingTalk extends UIBase<InstanceType<typeof PassingTalkUI>, number> {
  private _npcId = 0;
  private _secondsLeft = 0;

  constructor() {
    super(layers.layHudContainer);
  }

  override get mdrName() {
    return 'PassingTalk';
  }

  protected override initMdr() {
    this._view = new PassingTalkUI();
    this._view.on('click', this, () => {
      if (this.isHeard) this.goOn();
    });
  }

  protected override registerN() {
    this.subscribe(EventEnum.CHANGE_TASK, this.hide);
    this.subscribe(EventEnum.SWITCH_MAP, this.hide);
    timer.loop(SECOND, this, this.tick);
  }

  protected override opened(npcId: number) {
    // He has come by again before it was over.
    if (npcId === this._npcId) return;
    const { props, scene, user } = Global.model;
    const { rewardIF, rewardPars, talk: words } = user.curTaskVo;
    // It puts itself on behind the talk, and a fight soon follows: he reads of it here.
    const gear = props
      .formatReward(rewardIF, rewardPars)
      .flatMap(({ id }) => props.getEquipVoById(id)?.name ?? []);
    this._npcId = npcId;
    MessageManager.event(EventEnum.MAIN_CHAR_LISTENS);
    this._secondsLeft = secondsToRead(words);
    this._view.lb_name.text = scene.npcVos[npcId].name;
    this._view.lb_hint.text = gear.length ? `点击领取${gear.join('、')}` : GO_ON;
    this._view.lb_words.text = words;
  }

  /** He is still with whom he has come for. */
  private get isHeard(): boolean {
    const { scene, task, user } = Global.model;
    return user.mainTaskStatus === TaskStatusEnum.COMPLETED && task.isNear(scene.npcVos[this._npcId]);
  }

  private tick() {
    if (!this.isHeard) return this.breakOff();
    MessageManager.event(EventEnum.MAIN_CHAR_LISTENS);
    // Nobody reads behind a window.
    if (!Global.isRest && (UIManager.isOccupied || isBeneath(this._view))) return;
    if (--this._secondsLeft <= 0) this.goOn();
  }

  private breakOff() {
    const { autoPlay, taskProxy, user } = Global.model;
    this.hide();
    const isWaiting = user.mainTaskStatus === TaskStatusEnum.COMPLETED;
    if (isWaiting && autoPlay.plan.by === 'defence') taskProxy.continueTask();
  }

  private goOn() {
    Global.model.taskProxy.submitTaskRqst();
    this.hide();
  }

  override hide() {
    timer.clearAll(this);
    if (this._npcId) Global.model.scene.delSelObj(`Npc${this._npcId}`);
    this._npcId = 0;
    super.hide();
  }
}
