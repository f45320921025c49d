/*
 * Carries the course messages both ways. Requests change nothing locally; the handlers write the
 * answers into `Global.model.course` and then raise an event, so listeners find the model up to
 * date. `init` registers the handlers and has to come before the first request.
 */
import {
  CS770_CourseTaskShowSchema,
  CS771_CourseTaskRewardSchema,
  CS772_CourseCompleteSchema,
  type SC770_CourseTaskShow,
  SC770_CourseTaskShowSchema,
  type SC771_CourseTaskReward,
  SC771_CourseTaskRewardSchema,
  type SC772_CourseComplete,
  SC772_CourseCompleteSchema,
} from '#proto/task';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { Single, single } from '../../core/single';
import { ClientSocket } from '../../net/ClientSocket';
import { ID_COURSE } from './terms';

/** Claims tasks, finishes courses, and keeps `CourseTaskModel` as the server tells it. */
export class CourseTaskProxy extends Single {
  static get instance(): CourseTaskProxy {
    return single(CourseTaskProxy);
  }

  init() {
    ClientSocket.listen(SC770_CourseTaskShowSchema, this, this.onInfo);
    ClientSocket.listen(SC771_CourseTaskRewardSchema, this, this.onReward);
    ClientSocket.listen(SC772_CourseCompleteSchema, this, this.onComplete);
    // The request on entering is held back while the system is closed, so it is made up for when
    // the system opens.
    MessageManager.on(EventEnum.SYS_OPENED, this, (id) => id === ID_COURSE && this.send_770());
  }

  send_770() {
    if (Global.model.systemPrem.checkSysOpen(ID_COURSE)) ClientSocket.send(CS770_CourseTaskShowSchema);
  }

  send_771(taskId: string) {
    ClientSocket.send(CS771_CourseTaskRewardSchema, { taskId });
  }

  send_772() {
    ClientSocket.send(CS772_CourseCompleteSchema);
  }

  private onInfo({ courseId, progress, taskList }: SC770_CourseTaskShow) {
    // The server names the last finished course, and the current one is the next: 3 makes it 4.
    // `begin` also empties the states, so it must run before they are filled.
    begin(courseId + 1, progress);
    for (const task of taskList) Global.model.course.states.set(task.id, task);
    MessageManager.event(EventEnum.COURSE_INFO);
  }

  private onReward({ progress, taskData, itemList }: SC771_CourseTaskReward) {
    const { course } = Global.model;
    course.curProgress = progress;
    // The answer may come without a task; the states then stay as they are.
    if (taskData) course.states.set(taskData.id, taskData);
    MessageManager.event(EventEnum.COURSE_REWARD, itemList);
  }

  private onComplete({ courseId }: SC772_CourseComplete) {
    begin(courseId + 1, 0);
    MessageManager.event(EventEnum.COURSE_TOPO, courseId);
    // The finished course's tasks are gone and this message brings no new ones, so they are asked
    // for.
    this.send_770();
  }
}

function begin(number: number, progress: number) {
  const { course } = Global.model;
  course.serCourseId = number;
  course.curProgress = progress;
  // Otherwise tasks of the former course would stay in the map.
  course.states.clear();
}
