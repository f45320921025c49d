/*
 * Raises what a rich hero has, next to a guild mate, and compares the notes with raised.txt.
 */
import { test } from 'vitest';
import { ALL_OPEN } from '../../../content/tables/laterLevels';
import { raiseEverything, richHero } from '../richHero';
import { deeds, expectSame } from './takeNotes';

test('somebody who raises all that he has takes, gets and hears what he did, and so does a guild mate beside him', () =>
  expectSame('raised', () => {
    const hero = richHero(deeds);
    hero.realm.play({ lv: ALL_OPEN }).command('@guild 问剑阁');
    // Nothing is returned, so no made-up requests follow.
    raiseEverything(hero);
  }));
