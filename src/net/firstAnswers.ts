import { timer } from '../kit/time/Timer';

interface Question {
  readonly id: number;
  /** What it asks, as it is sent. */
  readonly words: string;
  readonly done: () => void;
}

/** Milliseconds after which nobody waits any longer: it was refused, or the line is dead. */
const PATIENCE = 5000;

/** What has been answered since the page was loaded, or was waited for in vain: another server may have nothing to say to it. */
const answered = new Set<string>();
let waiting: Question[] = [];
let asked: Omit<Question, 'done'>[] | undefined;

export function noteRequest(id: number, body: Uint8Array) {
  const words = asked && `${id} ${body.join()}`;
  if (words && !answered.has(words)) asked!.push({ id, words });
}

/** Answers come in the order of their requests, and under the same number. */
export function noteAnswer(id: number) {
  waiting.find((one) => one.id === id)?.done();
}

/**
 * Does the work, and answers when the server has told all that it has asked for the first time. Nothing when that is known, and
 * what the client has kept of it tells how things stand.
 */
export function firstAnswers(work: () => void): Promise<unknown> | undefined {
  const outer = asked;
  const questions = (asked = []);
  try {
    work();
  } finally {
    asked = outer;
  }
  return questions.length ? Promise.all(questions.map(answerTo)) : undefined;
}

function answerTo(question: Omit<Question, 'done'>): Promise<void> {
  return new Promise((resolve) => {
    const one = { ...question, done };
    function done() {
      answered.add(question.words);
      waiting = waiting.filter((other) => other !== one);
      timer.clear(one, done);
      resolve();
    }
    waiting.push(one);
    timer.once(PATIENCE, one, done);
  });
}
