import { TaskStatusEnum } from '#proto/task';
import { Global } from '../../core/Global';
import { readRewards } from '../../core/helpers/goods';
import type { Load } from '../../core/helpers/room';
import type { TaskEntry } from './TaskRow';

/** A reward that can be taken. */
interface Due {
  readonly gains: readonly Load[];
  claim(): void;
}

/** Takes the one that was pressed, and the others too, as far as the bag has room. */
export function takeTogether(pressed: Due, others: readonly Due[]) {
  let { gains } = pressed;
  pressed.claim();
  for (const other of others) {
    const together = [...gains, ...other.gains];
    if (!Global.model.props.hasRoom(together)) continue;
    gains = together;
    other.claim();
  }
}

/** For lists whose rewards fall due by the dozen: a press on one takes all. */
export function claimTogether(entries: readonly TaskEntry[]): TaskEntry[] {
  const due = entries.filter(({ status }) => status === TaskStatusEnum.COMPLETED);
  const dueOf = ({ rewards, claim }: TaskEntry): Due => ({ gains: readRewards(...rewards), claim });
  const claimFrom = (first: TaskEntry) =>
    takeTogether(dueOf(first), due.filter((other) => other !== first).map(dueOf));
  return entries.map((entry) => (due.includes(entry) ? { ...entry, claim: () => claimFrom(entry) } : entry));
}
