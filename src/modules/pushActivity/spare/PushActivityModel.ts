import { PushActivityModel as Used } from '../PushActivityModel';
import type { PushActivityVo } from '../tables';

/** `PushActivityModel` with the end of its ladder, for a button that tells that all of it is reached. */
export class PushActivityModel extends Used {
  getLastTaskVo(): PushActivityVo | undefined {
    return this.rows.at(-1);
  }
}
