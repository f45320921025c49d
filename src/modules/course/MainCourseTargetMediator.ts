/*
 * Shows the progress of the current course in a box on the main screen. The three course events
 * call the inherited `upLiLianPanel`; the numbers come from the `progress` getter, which computes
 * them afresh from the shared course model at each reading.
 */
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import { mainPlaces } from '../../ui/main/mainPlaces';
import { TargetBox, type TargetProgress } from '../../ui/main/TargetBox';
import { MainCourseTargetUI } from './MainCourseTargetUI';
import { ID_COURSE } from './terms';

const LINK_COURSE = 791;
const TEXT_TITLE = 3906;

/**
 * The effect is placed at half of each, the middle of the box.
 */
const { width, height } = mainPlaces.courseTarget;
/** It is painted for the higher rows of the task panel. */
const effect = { name: 'MissionEffect', x: width / 2, y: height / 2, scaleY: 0.94 };

/** The points of the current course, on the main screen. */
export class MainCourseTargetMediator extends TargetBox {
  constructor() {
    super({ makeView: () => new MainCourseTargetUI(), link: LINK_COURSE, effect });
  }

  override get mdrName() {
    return 'MainCourseTargetMediator';
  }

  protected override registerN() {
    this.subscribe(EventEnum.COURSE_INFO, this.upLiLianPanel);
    this.subscribe(EventEnum.COURSE_REWARD, this.upLiLianPanel);
    this.subscribe(EventEnum.COURSE_TOPO, this.upLiLianPanel);
  }

  protected get progress(): TargetProgress | undefined {
    const { course, systemPrem } = Global.model;
    // A closed system gives false, and a course not yet told or already past the last gives
    // undefined. Either way there is no progress to show.
    const row = systemPrem.checkSysOpen(ID_COURSE) && course.curCourseVo;
    if (!row) return undefined;
    const title = Lang.get(TEXT_TITLE, row.id);
    // Invites for a single task's reward as well as for finishing the course.
    const isInviting = course.isShowRedPoint || course.canComplete;
    return { title, value: course.curProgress, total: row.progress, isInviting };
  }
}
