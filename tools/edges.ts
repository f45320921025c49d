// For tests in a browser: where code asks whether something is more or less than something else, a test can have it see both
// equal. `gallery/edge.ts` is what it asks. It also tells which names only a class itself may use.
import { parseSync, type Plugin, Visitor } from 'vite';

/** Whether it holds when both are equal. */
const HOLDS: Record<string, boolean | undefined> = { '<': false, '>': false, '<=': true, '>=': true };
const CODE =
  /\/src\/((?:modules|world|ui|core)\/(?!.*(?:\btest|[a-z]Test|spare\/|world\/nav\/(mesh|search)\/))[^?]*(?<!\.test|\.sample|UI|tables))\.ts$/;
const LONGEST = 60;
const CLASS = /\bclass (\w+)/g;
const HIDDEN = /\b(?:private|protected) (?:(?:static|readonly|override|async|get|set) )*(\w+)/g;

const inShort = (code: string) => code.replace(/\s+/g, ' ').slice(0, LONGEST);

export const edges = (): Plugin => ({
  name: 'edges',
  enforce: 'pre',
  transform: {
    filter: { id: CODE },
    handler(code, id) {
      const file = CODE.exec(id)![1];
      const edits: [at: number, text: string][] = [];
      const loops = new Set<object | null>();
      const [classes, hidden] = [CLASS, HIDDEN].map((pattern) =>
        Array.from(code.matchAll(pattern), ([, name]) => name),
      );
      new Visitor({
        ForStatement: ({ test }) => void loops.add(test),
        WhileStatement: ({ test }) => void loops.add(test),
        BinaryExpression(node) {
          const { left, operator, right, start, end } = node;
          const holds = HOLDS[operator];
          if (holds === undefined || loops.has(node)) return;
          const edge = `${inShort(code.slice(left.start, left.end))} is ${inShort(code.slice(right.start, right.end))}`;
          edits.push([start, `$compare('${file}', ${JSON.stringify(edge)}, ${holds}, `], [end, ')']);
        },
      }).visit(parseSync(id, code).program);
      if (!edits.length && !hidden.length) return undefined;
      let text = '';
      let last = 0;
      for (const [at, edit] of edits.sort(([a], [b]) => a - b)) {
        text += code.slice(last, at) + edit;
        last = at;
      }
      // On the first line, so that all others keep their numbers.
      const asks = `import { compare as $compare } from '/gallery/edge.ts'; import { hide as $hide } from '/gallery/hidden.ts'; $hide(${JSON.stringify(classes)}, ${JSON.stringify(hidden)}); `;
      return { code: asks + text + code.slice(last), map: null };
    },
  },
});
