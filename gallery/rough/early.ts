// What a page says before the realm has answered, and no longer says afterwards.
import { wordsOf } from '../wordsOf';
import { open, type Place, turnTo, windowOf } from './desk';
import { deliver, holdBack } from './line';
import { isOfWindow } from './lostRequests';
import { wait } from './time';

/** What has changed by then has done so with an effect. */
const EFFECT = 600;
/** A clock goes on, a row is chosen, and a button waits until it is known what it may do. */
const CHANGES_ANYWAY = /, (selected|disabled|gray)\b|\d+:\d\d/g;

const told = (place: Place): string[] => {
  const view = windowOf(place)?.getView();
  return view ? [...wordsOf(view)].map((line) => line.replace(CHANGES_ANYWAY, '')) : [];
};

/** Answers the pages of its frame, too. */
export async function saidEarly(place: Place): Promise<{ pages: readonly number[]; faults: string[] }> {
  let pages: readonly number[] = [];
  const requests = await holdBack(async () => {
    pages = (await open({ name: place.name })) ?? [];
    await turnTo(place);
  });
  const early = requests.some(isOfWindow) ? told(place) : [];
  deliver(requests);
  await wait(EFFECT);
  const late = told(place);
  return { pages, faults: late.length ? early.filter((line) => !late.includes(line)) : [] };
}
