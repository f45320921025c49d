/*
 * Connects the courses with the rest of the program: model, tables, window, main screen part and
 * start. The declarations at the end add the same things to the shared types, so that
 * `Global.model.course`, for instance, is typed.
 */
import { type Contributions, contributions } from '../../core/contributions';
import { Global } from '../../core/Global';
import type { Instances } from '../../core/ModelFacade';
import type { Read } from '../../core/tables/readLater';
import { DisplayFlag, type MainPart } from '../../ui/main/MainPart';
import type { WindowsOf } from '../../ui/UIEnum';
import { CourseTaskModel } from './CourseTaskModel';
import { CourseTaskProxy } from './CourseTaskProxy';
import { courseTables } from './tables';
import { COURSE } from './terms';

/**
 * The key is the name under which the proxy and the views find the model.
 */
export const models = { course: CourseTaskModel };
export const tables = courseTables;

export const windows = {
  [COURSE]: async () => (await import('./CourseTaskMediator')).CourseTaskMediator,
};

export const mainParts: MainPart[] = [
  {
    load: async () => (await import('./MainCourseTargetMediator')).MainCourseTargetMediator,
    stepsBack: true,
    flag: DisplayFlag.TASKS,
    // Hidden during an escort. If no escort feature is registered, the optional call gives
    // undefined, which counts as none under way.
    when: () => Global.model.scene.checkShow() && !contributions.escort?.isUnderWay(),
  },
];

export const start = () => CourseTaskProxy.instance.init();
/**
 * Needs `start` before it, or nobody listens for the answer.
 */
export const enter = () => CourseTaskProxy.instance.send_770();

/**
 * A function, so the tasks are read at the time of asking and follow the current course.
 */
export const guidedTasks: Contributions['guidedTasks'] = [() => Global.model.course.curAllCourseTaskList];

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../core/tables/TabBaseModel' {
  interface TabBaseModel extends Read<typeof tables> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
declare module '../../core/EventEnum' {
  interface EventData {
    /** A course was finished; with its id. */
    COURSE_TOPO: [courseId: number];
  }
}
