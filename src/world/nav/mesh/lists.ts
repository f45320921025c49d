export { removeFrom } from '../../../core/helpers/lists';

/**
 * Keeps the order; the search is linear in the length.
 */
export function addOnce<T>(list: T[], item: T) {
  if (!list.includes(item)) list.push(item);
}
