import type { RequestListener } from 'node:http';
import { format } from 'node:util';
import { ItemContainerTypeEnum } from '#proto/item';
import type * as evening from '../../gallery/evening/player';
import type { Finding } from '../../gallery/evening/watch';
import { seeded } from '../../realm/server/audit/Forger';
import { Ledger } from '../../realm/server/audit/Ledger';
import { inventoryOf } from '../../realm/server/items/Inventory';
import { type Realm, startRealm } from '../../realm/server/main';
import { seedDraws } from '../../realm/server/rules/draws';
import { DAY, MINUTE, SECOND } from '../../src/core/timeUnits';
import { isComplaint } from './complaint';
import { followPage } from './followPage';
import { type Past, playAs, type Playing } from './playAs';
import { strikeDown } from './upheavals';

const PLAYER = '/gallery/evening/player.ts';
export const BEGINNING = new Date(2027, 0, 6, 19, 40).getTime();
/** Milliseconds between two thoughts of his own, at least and at most. */
const [SOON, LATE] = [MINUTE / 2, 4 * MINUTE];
/** Of so many thoughts, one is no more than to go on. */
const CONTENT = 3;

type News = Awaited<ReturnType<typeof evening.play>>;

export type PhotographedFinding = Finding & { picture?: string };

export interface EveningReport {
  seed: number;
  minutes: number;
  lv: number;
  lastTask: string;
  /** By each tenth level, the minutes that it took. */
  levels: Record<number, number>;
  deaths: string[];
  /** The windows that came up by themselves. */
  popups: string[];
  rhythm: News['rhythm'];
  findings: PhotographedFinding[];
}

export interface EveningOptions {
  seed: number;
  /** The client's files. */
  client: RequestListener;
  /** The first, if not given; on a later one somebody comes who has played those before. */
  evening?: number;
  past?: Past;
  /** The longest that it may last. */
  minutes?: number;
  /** Ends it sooner. */
  isOver?(news: News): boolean;
  /** Without them he only follows. */
  hasWhims?: boolean;
  /** Hears of each finding at once. */
  onFinding?(finding: PhotographedFinding): void;
}

/**
 * An evening's story, of somebody new from his first task on: the real client and the real realm on one clock that runs as fast as
 * the machine allows. What his seed has him do is in `gallery/evening/player.ts`; what comes from outside is here.
 */
export class Evening {
  readonly report: EveningReport;
  private readonly _random: () => number;
  private readonly _ledger = new Ledger();
  private _realm!: Realm;
  private _playing!: Playing;
  private _began = 0;
  private _isCutOff = false;
  /** What the realm has complained of. */
  private readonly _errors: string[] = [];

  constructor(private readonly _options: EveningOptions) {
    const { seed } = _options;
    this._random = seeded(seed);
    const rhythm = { walking: 0, fighting: 0, reading: 0, standing: 0 };
    this.report = {
      seed,
      minutes: 0,
      lv: 1,
      lastTask: '',
      levels: {},
      deaths: [],
      popups: [],
      rhythm,
      findings: [],
    };
  }

  async play(): Promise<EveningReport> {
    const { client, seed, evening = 1, past, minutes = 120, isOver, hasWhims = true } = this._options;
    this._realm = await startRealm({ client, stoppedAt: BEGINNING, features: [this._ledger.feature] });
    const { game } = this._realm;
    game.clock.advance((evening - 1) * DAY);
    this._began = game.now();
    const { error, warn } = console;
    console.error = (...parts) => this._errors.push(`In the realm: ${format(...parts)}`);
    console.warn = (...parts) => isComplaint(format(...parts)) && console.error(...parts);
    try {
      followPage(game, () => this._isCutOff);
      seedDraws(game, seed);
      this._playing = await playAs(this._realm, {
        past,
        actsWhenIdle: true,
        popups: true,
        targetPacks: true,
        notices: true,
        guides: true,
        now: () => game.now(),
        seat: { isUnseen: true },
      });
      this._ledger.open(game);
      await this.begin();
      for (
        let news: News | undefined;
        !news || !(news.isLineOver || isOver?.(news) || this.minutes >= minutes);
      ) {
        const time = SOON + this._random() * (LATE - SOON);
        const whim = hasWhims && Math.floor(this._random() * CONTENT) ? await this.haveWhim() : undefined;
        news = await this.playOn(time, whim);
        if (news) await this.note(news);
      }
    } finally {
      Object.assign(console, { error, warn });
      await this._playing?.player.page.context().close();
      await this._realm.stop();
    }
    return this.report;
  }

  private get minutes() {
    return (this._realm.game.now() - this._began) / MINUTE;
  }

  private does<T, A>(work: (all: typeof evening, argument: A) => T, argument: A): Promise<Awaited<T>> {
    // No patience ends: it may take him minutes.
    const call = `(${work.toString()})(module, ${JSON.stringify(argument)})`;
    return this._playing.player.page.evaluate(`eyes.load('${PLAYER}').then((module) => ${call})`);
  }

  /** The game itself may load the page anew, as when he presses that after a long outage. */
  private async playOn(time: number, whim?: evening.Whim): Promise<News | undefined> {
    try {
      return await this.does((all, call) => all.play(call.time, call.whim), { time, whim });
    } catch (error) {
      if (!String(error).includes('context was destroyed')) throw error;
      await this._playing.player.comeBack();
      await this.begin();
      return undefined;
    }
  }

  private begin() {
    return this.does((all, seed) => all.begin(seed), Math.floor(this._random() * 1e6));
  }

  /** Does what comes from outside; what he does himself is answered. */
  private async haveWhim(): Promise<evening.Whim | undefined> {
    const { player, inRealm } = this._playing;
    const outside = {
      'loses the line': async () => {
        await this.does((all) => all.note('- loses the line'), 0);
        this._isCutOff = true;
        inRealm.connection?.close();
        await this.does((all, time) => all.live(time), this._random() * 15 * SECOND);
        this._isCutOff = false;
      },
      'loads the page anew': async () => {
        await player.reload();
        await this.begin();
        await this.does((all) => (all.note('- has loaded the page anew'), all.askForTask()), 0);
      },
      'is struck down': async () => {
        await this.does((all) => (all.note('- is struck down'), all.excuseDeath()), 0);
        strikeDown(inRealm);
      },
    };
    const own = await this.does((all) => all.allWhims, 0);
    const names = [...own, ...Object.keys(outside)];
    const name = names[Math.floor(this._random() * names.length)];
    if (!(name in outside)) return name as evening.Whim;
    await outside[name as keyof typeof outside]();
    return undefined;
  }

  private async note({ lv, title, findings, deaths, popups, rhythm, bag }: News) {
    const { report, _playing, _realm } = this;
    const { player, inRealm } = _playing;
    for (let ten = 10; ten <= lv; ten += 10) report.levels[ten] ??= Math.round(this.minutes);
    Object.assign(report, { lv, lastTask: title, minutes: Math.round(this.minutes) });
    report.deaths.push(...deaths);
    report.popups.push(...popups);
    for (const key of Object.keys(rhythm) as (keyof typeof rhythm)[]) report.rhythm[key] += rhythm[key];

    const steps = findings.at(-1)?.steps ?? [];
    const others = [
      ...player.errors.splice(0),
      ...this._errors.splice(0),
      ...this._ledger.faults(_realm.game),
      ...differences(bag, inRealm),
    ].map((what) => ({ what, steps }));
    // What has gone wrong once would be told again and again.
    if (others.length) this._ledger.open(_realm.game);
    const all = [...findings, ...others];
    const picture = all.length
      ? await player.savePicture(`evenings/${report.seed}-${Math.round(this.minutes * 10)}`)
      : undefined;
    for (const finding of all) {
      report.findings.push({ ...finding, picture });
      this._options.onFinding?.({ ...finding, picture });
    }
  }
}

/** What the client shows in the bag and the realm holds there is not the same. */
function differences(shown: Record<string, number>, inRealm: Playing['inRealm']): string[] {
  const held = new Map(Object.entries(shown));
  for (const { id, count } of inventoryOf(inRealm).all([ItemContainerTypeEnum.BACKPACK]))
    held.set(id, (held.get(id) ?? 0) - count);
  return [...held].filter(([, more]) => more).map(([id, more]) => `The bag shows ${more} of ${id} too many`);
}
