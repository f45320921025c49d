import { type DescField, type DescMessage, ScalarType } from '@bufbuild/protobuf';

type Fields = Record<string, unknown>;

const ABSURD_NUMBERS = [-1, -5, -(2 ** 31), 2 ** 31 - 1, 10_000, 0.5, -0.5, 1e300, NaN, Infinity];
const ABSURD_TEXTS = [
  '',
  '0',
  '-1',
  'NaN',
  '__proto__',
  'constructor',
  'length',
  'I404',
  ';,',
  '长'.repeat(500),
];
const FRACTIONAL: readonly (ScalarType | undefined)[] = [ScalarType.DOUBLE, ScalarType.FLOAT];
/** Of the latest records that it has learned, it keeps so many. */
const MEMORY = 300;
/** So many of them are most likely still true. */
const FRESH = 12;

/** Numbers from 0 to below 1, the same for the same seed. */
export function seeded(seed: number): () => number {
  let state = Math.imul(seed, 0x9e3779b9) >>> 0;
  return () => (state = (Math.imul(state, 1_664_525) + 1_013_904_223) >>> 0) / 2 ** 32;
}

/** Makes up requests as a cheat would: mostly of what he has seen, so that they get far, with something absurd in it. */
export class Forger {
  /** The tables that the handler under test reads. */
  readonly tables = new Set<object>();
  private readonly _seen: Fields[] = [];

  constructor(private readonly _random: () => number) {}

  pick<T>(list: readonly T[]): T {
    return list[Math.floor(this._random() * list.length)];
  }

  /** Remembers a message, and the records in it. */
  learn(value: unknown) {
    if (typeof value !== 'object' || !value) return;
    if (!Array.isArray(value)) this._seen.push(value as Fields);
    for (const inner of Object.values(value)) this.learn(inner);
    if (this._seen.length > MEMORY) this._seen.shift();
  }

  /** Fields that go together (container, position and id) are copied from one record. */
  forge(schema: DescMessage, depth = 0): Fields {
    const known = this._random() < 0.7 ? this._seen.slice(-FRESH) : this._seen;
    // One absurd field in half of the requests: with more, the first check refuses them all.
    const twisted = this._random() < 0.5 ? this.pick(schema.fields) : undefined;
    const likeness = (record: Fields) => schema.fields.filter(({ localName }) => localName in record).length;
    const [model = {}] = Array.from({ length: 8 }, () => this.pick(known) ?? {}).sort(
      (a, b) => likeness(b) - likeness(a),
    );
    const [key, row] = this.pick(Object.entries(this.pick([...this.tables]) ?? {})) ?? [];
    // Without the record's getters, which may ask the client's models.
    const columns = { ...row };
    const hints = [key, key, key, this.pick(Object.values(row ?? {})), this.pick(Object.values(model))];
    const valueOf = (field: DescField): unknown => {
      if (field.message) return depth < 2 ? this.forge(field.message, depth + 1) : {};
      const same = model[field.localName] ?? columns[field.localName];
      const isCopied = same !== undefined && this._random() < 0.85;
      const guess = field.scalar === ScalarType.STRING || this._random() < 0.5 ? this.pick(hints) : undefined;
      return this.scalar(field, isCopied ? same : guess, field === twisted);
    };
    const fields = schema.fields.filter(({ fieldKind, oneof }) => fieldKind !== 'map' && !oneof);
    return Object.fromEntries(
      fields.map((field) => [
        field.localName,
        field.fieldKind === 'list' ? this.list(() => valueOf(field)) : valueOf(field),
      ]),
    );
  }

  /** Often with the same entry twice. */
  private list(make: () => unknown): unknown[] {
    const list = Array.from({ length: this.pick([0, 1, 1, 2, 4]) }, make);
    return this._random() < 0.3 ? [...list, ...list] : list;
  }

  private scalar(field: DescField, hint: unknown, isAbsurd: boolean): unknown {
    if (field.scalar === ScalarType.BOOL) return this._random() < 0.5;
    if (field.scalar === ScalarType.STRING) {
      return isAbsurd || typeof hint === 'object' ? this.pick(ABSURD_TEXTS) : String(hint ?? '');
    }
    const small = this.pick(field.enum?.values.map(({ number }) => number) ?? [0, 1, 1, 1, 2, 3, 5, 10, 70]);
    const plausible = Number.isNaN(Number(hint)) ? small : Number(hint);
    const number = isAbsurd ? this.pick(ABSURD_NUMBERS) : plausible;
    return FRACTIONAL.includes(field.scalar) ? number : number | 0;
  }
}
