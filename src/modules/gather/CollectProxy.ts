import { ResultTypeEnum } from '#proto/base';
import {
  CS651_CaijiStartSchema,
  CS652_CaijiEndSchema,
  CS653_CaijiBreakSchema,
  type SC651_CaijiStart,
  SC651_CaijiStartSchema,
  type SC652_CaijiEnd,
  SC652_CaijiEndSchema,
  type SC654_BroacastCaijiTarget,
  SC654_BroacastCaijiTargetSchema,
} from '#proto/caiji';
import { Global } from '../../core/Global';
import { secondsToRead } from '../../core/helpers/secondsToRead';
import { Single, single } from '../../core/single';
import { SECOND } from '../../core/timeUnits';
import { Trace } from '../../core/Trace';
import { timer } from '../../kit/time/Timer';
import { ClientSocket } from '../../net/ClientSocket';
import { UIManager } from '../../ui/UIManager';
import type { CaijiVo } from '../../world/scene/CaijiVo';
import {
  endGathering,
  leaveOff,
  loadDresses,
  playSceneEffect,
  showGathering,
  showOwnGathering,
} from './gathering';
import { CAIJI_LOAD } from './terms';

/** The gatherable that gives a newcomer his dress. */
const WARDROBE = 'Mon2000101';

/** Asks to gather, and plays what the server allows. It decides whether a gather succeeds. */
export class CollectProxy extends Single {
  static get instance(): CollectProxy {
    return single(CollectProxy);
  }

  /** A gather is asked for or runs. A break leaves it set, until the server has settled the gather. */
  inCollection = false;
  /** The plant that he has asked for, and what it is; nothing when he has broken that off. */
  private _work: { readonly id: string; template: CaijiVo | undefined } | undefined;

  init() {
    ClientSocket.listen(SC651_CaijiStartSchema, this, this.receiveCollectRequest);
    ClientSocket.listen(SC652_CaijiEndSchema, this, this.receive652);
    ClientSocket.listen(SC654_BroacastCaijiTargetSchema, this, this.receive654);
  }

  sendCollectRequest(id: string) {
    this.inCollection = true;
    const { entityMgr, scene } = Global.model;
    this._work = { id, template: scene.caijiTemplate[entityMgr.getEntity(id)?.dataInfo?.templateId ?? ''] };
    if (id === WARDROBE) loadDresses();
    ClientSocket.send(CS651_CaijiStartSchema, { id });
  }

  send652(id: string) {
    ClientSocket.send(CS652_CaijiEndSchema, { id });
  }

  /** Breaks it. The end is still asked for when its time has come. */
  send653() {
    ClientSocket.send(CS653_CaijiBreakSchema);
    this.standUp();
  }

  /** Forgets a gather that the server knows nothing of any more: the line was lost, or he is on another map. */
  abandon() {
    if (!this.inCollection) return;
    this.inCollection = false;
    timer.clear(this, this.send652);
    this.standUp();
  }

  private standUp() {
    this._work = undefined;
    UIManager.hide(CAIJI_LOAD);
    const player = Global.model.entityMgr.getMainChar();
    if (player) endGathering(player);
  }

  private receiveCollectRequest({ result, id, templateId }: SC651_CaijiStart) {
    const { _work: work } = this;
    // He has left it for another meanwhile.
    if (work && work.id !== id) return;
    const { entityMgr, scene } = Global.model;
    const plant = entityMgr.getEntity(id);
    if (result !== ResultTypeEnum.SUCCESS) {
      this.inCollection = false;
      this._work = undefined;
      // One that still stands there would be asked for again and again.
      if (plant) plant.isCanCollect = false;
      else goToNext(work);
      return;
    }
    const player = entityMgr.getMainChar();
    const template = scene.caijiTemplate[templateId];
    this.inCollection &&= !!work && !!template;
    if (!this.inCollection || !player) return this.send653();
    UIManager.show(CAIJI_LOAD, [template.title, template.time]);
    work!.template = template;
    timer.once(template.time, this, this.send652, [id]);
    showOwnGathering(player, plant, template);
  }

  private receive652({ result, id, templateId }: SC652_CaijiEnd) {
    const { entityMgr, scene } = Global.model;
    const isGathered = result === ResultTypeEnum.SUCCESS;
    const { _work: work } = this;
    if (work && work.id !== id) return;
    this.inCollection = false;
    this.standUp();
    const player = entityMgr.getMainChar();
    // Nothing may lead him on from here.
    if (player && work?.template) leaveOff(player, work.template);
    if (isGathered) tellFound(templateId);
    const plant = entityMgr.getEntity(id);
    if (plant && !isGathered) plant.isCanCollect = false;
    if (!isGathered) goToNext(work);
    if (!plant) return Trace.error(`怎么会没有找到采集物，采集物id:${id}`);
    Trace.log(isGathered ? '采集成功' : '采集失败');
    playSceneEffect(plant, scene.caijiTemplate[templateId]?.targetEffect);
  }

  private receive654({ id, templateId, targetId }: SC654_BroacastCaijiTarget) {
    const { entityMgr, scene } = Global.model;
    const [gatherer, plant] = [entityMgr.getEntity(targetId), entityMgr.getEntity(id)];
    const template = scene.caijiTemplate[templateId];
    if (!gatherer || !plant || !template) return;
    plant.isCanCollect = false;
    showGathering(gatherer, plant, template);
    // Nobody tells when he is done, or has broken it off.
    timer.once(template.time, gatherer, leaveOff, [gatherer, template]);
  }
}

/**
 * What he has found there stands over him until he could read it, wherever he goes on to. Its row has the number of the plant
 * below 0: above stands what monsters and people say.
 */
function tellFound(templateId: string) {
  const { entityMgr, scene } = Global.model;
  const words = scene.bubbing[`-${templateId}`]?.typeinfo;
  if (words) entityMgr.getMainChar()?.headComponent.bubbing(words, secondsToRead(words) * SECOND);
}

/** Somebody else was quicker: there are more of them. */
function goToNext(work: { readonly template: CaijiVo | undefined } | undefined) {
  const { entityMgr, task } = Global.model;
  if (work?.template && !entityMgr.getMainChar()?.dataInfo?.death) task.moveToCollect(work.template);
}
