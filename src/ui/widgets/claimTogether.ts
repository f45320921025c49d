import { TaskStatusEnum } from '#proto/task';
import { Global } from '../../core/Global';
import { readRewards } from '../../core/helpers/goods';
import type { TaskEntry } from './TaskRow';

/** For lists whose rewards fall due by the dozen: a press on one takes the others too, as far as the bag has room. */
export function claimTogether(entries: readonly TaskEntry[]): TaskEntry[] {
  const due = entries.filter(({ status }) => status === TaskStatusEnum.COMPLETED);
  const claimFrom = (first: TaskEntry) => {
    const gains = readRewards(...first.rewards);
    first.claim();
    for (const other of due) {
      const together = [...gains, ...readRewards(...other.rewards)];
      if (other === first || !Global.model.props.hasRoom(together)) continue;
      gains.splice(0, Infinity, ...together);
      other.claim();
    }
  };
  return entries.map((entry) => (due.includes(entry) ? { ...entry, claim: () => claimFrom(entry) } : entry));
}
