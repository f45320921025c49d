import { ColorUtils } from '../../core/ColorUtils';
import { Global } from '../../core/Global';
import { StringUtils } from '../../core/helpers/StringUtils';
import { TaskConditionType } from '../../core/tasks/TaskConditionType';
import type { TaskVo } from '../../core/tasks/TaskVo';
import { AppModule } from '../../ui/AppModule';
import { playCommonEffect, removeCommonEffect } from '../../ui/effects/commonEffects';
import { MainPhoneTaskUpLvPro } from './MainPhoneTaskUpLvPro';
import { MainTaskRowUI, ROW } from './MainTaskRowUI';
import { RowKind, SPACE, type TaskLine } from './taskObj';
import { nextLine, worthDoing } from './tonight';
import { whenItGoesOn } from './whenItGoesOn';

const LINK_BOUNTY = 18;
/** A question, with the title of the next chapter, when it opens, and what is worth doing until then. */
const TIP_SEQUEL = 17005;
/** Lines that it has for them. */
const ROOM = 2;
const GLOW = 'MissionEffect';
/** Right of a title, which is set narrower where it has no room. */
const MARGIN = 8;

const { LITTLE_WHITE, Color_07e907: AIM, GREEN_TEXT, FontSize18 } = ColorUtils;
const tinted = (text: string, color: string) => StringUtils.formatHtml(text, color, FontSize18);

/** A row of the task panel. A click carries its task on. */
export class MainTaskRow extends MainTaskRowUI {
  private _line: TaskLine | undefined;

  constructor() {
    super();
    this.on('click', this, this.go);
    this.on('display', this, this.glow);
  }

  get dataSource(): TaskLine | undefined {
    return this._line;
  }
  set dataSource(line: TaskLine | undefined) {
    this._line = line;
    this.visible = !!line;
    this.glow();
    if (!line) return;
    this.taskIcon.skin = `NewGameMain/taskIcon${line.type}.png`;
    this.html_task.html = line.title;
    const { hurriedUntil } = Global.model.taskProxy;
    if (line.type === RowKind.MAIN && hurriedUntil > Global.serverTime) this.lb_haste.until(hurriedUntil);
    else this.lb_haste.stop();
    const room = ROW.width - this.html_task.x - MARGIN - this.lb_haste.width;
    this.html_task.scaleX = Math.min(1, room / this.html_task.textWidth);
    this.task_content.html = contentOf(line);
  }

  private glow() {
    const line = this._line;
    const leadsOn = line?.type === RowKind.MAIN && !Global.model.user.mainTaskOver;
    const glows = this.onStage && (leadsOn || line?.vo?.isDone);
    if (glows) playCommonEffect(this, GLOW, ROW.width / 2, ROW.height / 2, { loop: true });
    else removeCommonEffect(this, GLOW);
  }

  private go() {
    if (!this._line) return;
    if (this._line.type === RowKind.MAIN && Global.model.user.mainTaskOver) offerOthers();
    else follow(this._line);
  }
}

/** Until another evening brings the next chapter, he is offered what stands next in his list. */
function offerOthers() {
  const { tips, user } = Global.model;
  const next = nextLine();
  const go = (goes: boolean) => goes && next && follow(next);
  tips.showTip(TIP_SEQUEL, go, user.sequel, whenItGoesOn(), worthDoing().slice(0, ROOM).join('\n'));
}

function follow({ type, vo, go }: TaskLine) {
  const { assist, taskProxy } = Global.model;
  if (go) return go();
  if (!vo) return void assist.toLink(LINK_BOUNTY);
  const isKill = vo.branch?.type === TaskConditionType.ZHI_XIAN_KILL;
  const ways = waysToLevel(type, vo);
  if (vo.isDone && (type === RowKind.BRANCH || (type === RowKind.REBIRTH && isKill)))
    taskProxy.takeReward(vo);
  else if (!vo.isDone && ways !== undefined) AppModule.getInstance().showView(MainPhoneTaskUpLvPro, ways);
  else taskProxy.GoTask(vo);
}

function contentOf({ type, vo, kill, content, stateInfo }: TaskLine): string {
  if (!vo) return content;
  const aim = tinted(kill, LITTLE_WHITE) + tinted(content, AIM);
  if (type === RowKind.MAIN) return aim + tinted(SPACE + SPACE + stateInfo, LITTLE_WHITE);
  return vo.isDone ? tinted(vo.completed, GREEN_TEXT) : aim;
}

/** Of a task that asks for a level. */
function waysToLevel(kind: number, vo: TaskVo): string | undefined {
  if (kind === RowKind.BRANCH && vo.type === TaskConditionType.ZHI_XIAN_LEVEL)
    return vo.branch?.pushActionMobile;
  const row = kind === RowKind.MAIN ? Global.model.user.taskVos[vo.data.id] : undefined;
  return row?.conditiontype === TaskConditionType.LEVEL ? row.pushActionMobile : undefined;
}
