import { TaskStatusEnum } from '#proto/task';
import { Global } from '../../core/Global';
import { readRewards } from '../../core/helpers/goods';
import type { Load } from '../../core/helpers/room';
import { line } from '../../kit/host/line';
import type { TaskEntry } from './TaskRow';

/** A reward that can be taken. */
interface Due {
  /** Tells it from all others, wherever it is shown. */
  readonly key: string;
  readonly gains: readonly Load[];
  claim(): void;
}

/** Asked for, and not answered yet. Until then their rows look as before. */
const asked = new Set<string>();

/** Takes the one that was pressed, and the others too, as far as the bag has room. */
export function takeTogether(pressed: Due, others: readonly Due[]) {
  if (asked.has(pressed.key)) return;
  const taken = [pressed];
  for (const other of others) {
    const gains = [...taken, other].flatMap((one) => one.gains);
    if (!asked.has(other.key) && Global.model.props.hasRoom(gains)) taken.push(other);
  }
  for (const { key, claim } of taken) {
    asked.add(key);
    claim();
  }
  line.whenAnswered(() => taken.forEach(({ key }) => asked.delete(key)));
}

/** For lists whose rewards fall due by the dozen: a press on one takes all. */
export function claimTogether(entries: readonly TaskEntry[]): TaskEntry[] {
  const due = entries.filter(({ status }) => status === TaskStatusEnum.COMPLETED);
  const dueOf = ({ title, target, rewards, claim }: TaskEntry): Due => ({
    key: `${title} ${target}`,
    gains: readRewards(...rewards),
    claim,
  });
  const claimFrom = (first: TaskEntry) =>
    takeTogether(dueOf(first), due.filter((other) => other !== first).map(dueOf));
  return entries.map((entry) => (due.includes(entry) ? { ...entry, claim: () => claimFrom(entry) } : entry));
}
