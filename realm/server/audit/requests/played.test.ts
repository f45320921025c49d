/*
 * Plays one hero through commands, two follow-ups around a sleep and the listed questions, while
 * expectSame notes what each request changes and compares that with played.txt.
 */
import { test } from 'vitest';
import { ALL_OPEN } from '../../../content/tables/laterLevels';
import { arrive } from '../develop';
import { doTheRest } from '../doTheRest';
import { questions, questionsOfOne } from '../questions';
import { expectSame, listener, SOME } from './takeNotes';

test('somebody who looks at all in his first two days takes, gets and hears what he did', () =>
  expectSame('played', () => {
    const { hero, follow, sleep } = arrive(
      { lv: ALL_OPEN, gold: 1e6, bindMoney: 1e7, money: 1e7 },
      { features: [listener] },
    );
    for (const text of ['@vip 10', '@elf', '@pet', '@prestige 500', '@soul 100', '@guild 问剑阁', '@shenqi'])
      hero.command(text);
    follow();
    sleep();
    follow();
    doTheRest(hero, SOME);
    for (const question of questions) hero.ask(question);
    for (const { schema, fields } of questionsOfOne) hero.ask(schema, fields);
    // Returning him lets expectSame make up requests for the kinds that nobody has noted yet.
    return hero;
  }));
