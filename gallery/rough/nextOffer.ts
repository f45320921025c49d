// Which button of a page is to be pressed next.
import { Button } from '../../src/kit/display/Button';
import type { Node } from '../../src/kit/display/Node';
import { chooseOthers } from './choices';
import { pathOf, spotOf } from './finger';
import { isGift, type Offer, offersIn } from './offers';

const tried = new Set<string>();
/** Pages on which a row leads away instead of being chosen, or to where nothing is offered. */
const leading = new Set<string>();

const captionOf = (button: Node) => (button instanceof Button ? button.label.replace(/\d+/g, '') : '');
/** Rows of a list share a path, but not always a caption. */
const keyOf = (page: string, { button }: Offer) => `${page} ${pathOf(button)} ${captionOf(button)}`;

/** A second time only with what the first has lacked. */
export const noteTried = (key: string, lacks?: string) =>
  tried.add(lacks && !tried.has(`${key} ${lacks}`) ? `${key} ${lacks}` : key);

/**
 * Chooses something, and finds what is offered then; "again" when the page has to open anew first. Who has come back only to look
 * presses nothing.
 */
export async function nextOffer(
  view: Node,
  page: string,
  isBack: boolean,
): Promise<{ offer: Offer; key: string } | 'again' | undefined> {
  // A grey button only tells why not.
  const isNew = (one: Offer) =>
    !one.button.disabled && !one.button.gray && !!spotOf(one.button) && !tried.has(keyOf(page, one));
  const find = (isWanted: (offer: Offer) => boolean = () => true) => {
    const offer = isBack ? undefined : offersIn(view).find((one) => isWanted(one) && isNew(one));
    return offer && { offer, key: keyOf(page, offer) };
  };
  // What is due to him shows as the page opens.
  const gift = find(isGift);
  if (gift || leading.has(page)) return gift ?? find();
  const isBetterLeft = !!find();
  await chooseOthers(view);
  const found = find();
  // It opens again, and is left as it is.
  if (view.onStage && (found || !isBetterLeft)) return found;
  leading.add(page);
  return 'again';
}
