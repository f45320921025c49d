/*
 * Once the veteran has been developed and has done the rest, asks him for everything, so the
 * answers come from a finished state.
 */
import { test } from 'vitest';
import { developVeteran } from '../develop';
import { doTheRest, takePart } from '../doTheRest';
import { questions, questionsOfOne } from '../questions';
import { expectSame, listener, SOME } from './takeNotes';

test('a veteran who does everything takes, gets and hears what he did', () =>
  expectSame('veteran', () => {
    // The listener must be in from the start.
    const { hero } = developVeteran(takePart, { features: [listener] }, SOME);
    doTheRest(hero, SOME);
    for (const question of questions) hero.ask(question);
    for (const { schema, fields } of questionsOfOne) hero.ask(schema, fields);
  }));
