import { TaskStatusEnum } from '#proto/task';
import { build, control, list } from '../../kit/display/layout';
import { Node, type NodeProps } from '../../kit/display/Node';
import { gap } from '../theme';
import { KeptPlaces } from './KeptPlaces';
import { type TaskEntry, TaskRow } from './TaskRow';

/** What can be claimed, what runs, what is still to come, what is over. */
const ORDER = [TaskStatusEnum.COMPLETED, TaskStatusEnum.ACCEPTED, TaskStatusEnum.NONE, TaskStatusEnum.SUBMIT];

export interface TaskListProps extends NodeProps {
  width: number;
  height: number;
}

/** The tasks of any task window, in rows as wide as itself. */
export class TaskList extends Node {
  readonly list = this.addChild(
    build(list({ name: 'list_task', cell: TaskRow, repeatX: 1, spaceY: gap.tight, selectEnable: false })),
  );

  private readonly _places = new KeptPlaces<TaskEntry>(({ title }) => title);

  constructor() {
    super();
    this.list.renderHandler = (row) => (row.width = this.width);
    this.on('display', this, () => this._places.forget());
  }

  /** Sorts them when it opens, and when others come. Those of one status stay in their order. */
  show(entries: readonly TaskEntry[]) {
    const placeOf = ({ status }: TaskEntry) => ORDER.indexOf(status);
    this.list.array = this._places.keep(entries.toSorted((a, b) => placeOf(a) - placeOf(b)));
  }

  protected override sizeChanged() {
    super.sizeChanged();
    this.list.size(this.width, this.height);
  }
}

export const taskList = control<TaskList, TaskListProps>(TaskList);
