/*
 * Checks which registrations count as the same: adding owner a twice is heard once, and a removal
 * with another owner or event leaves a's listeners in place. The owner is what the function gets
 * as this.
 */
import { expect, test } from 'vitest';
import { BaseEvent, EventDispatcher } from './EventDispatcher';

test('a listener is known by its event, its function and its owner', () => {
  const source = new EventDispatcher();
  const heard: string[] = [];
  function hear(this: string, { type }: BaseEvent) {
    heard.push(`${this} ${type}`);
  }
  for (const owner of ['a', 'b', 'a']) source.addEventListener('end', hear, owner);
  source.addEventListener('load', hear, 'a');
  source.removeEventListener('load', hear, 'b');
  source.removeEventListener('end', hear, 'b');
  source.dispatchEvent(new BaseEvent('end'));
  source.dispatchEvent(new BaseEvent('load'));
  expect(heard).toEqual(['a end', 'a load']);
});
