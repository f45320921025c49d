import { StringUtils } from '../../../core/spare/StringUtils';
import { progressColor } from '../../../core/tasks/TaskVo';
import { TaskManager as Used } from '../TaskManager';

/** `TaskManager` with the lines of a task list in rich text. */
export class TaskManager extends Used {
  /** One line of a list of tasks, with its progress. */
  getHtml(
    text: string,
    color: string,
    isLink: boolean,
    status: number,
    size: number,
    prefix = '',
    progress = '',
  ) {
    const line = StringUtils.formatHtml(prefix + (isLink ? StringUtils.underline(text) : text), color, size);
    return line + StringUtils.formatHtml(progress, progressColor(status), size);
  }
}
