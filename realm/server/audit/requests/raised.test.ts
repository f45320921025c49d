import { test } from 'vitest';
import { raiseEverything, richHero } from '../richHero';
import { deeds, expectSame } from './takeNotes';

test('somebody who raises all that he has takes, gets and hears what he did', () =>
  expectSame('raised', () => raiseEverything(richHero(deeds))));
