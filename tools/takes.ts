// For tests in a browser: tells what each function of the world takes that other files may call, so that a test can call them all.
// `gallery/taken.ts` is whom it tells.
import { parseSync, type Plugin, Visitor } from 'vite';

/**
 * Captures the path below src without its ending: /src/world/a/b.ts gives world/a/b. Paths with
 * tests, samples or a spare folder do not match.
 */
const CODE = /\/src\/((?:world|core)\/(?!.*(?:\btest|[a-z]Test|\.test|\.sample|spare\/))[^?]*)\.ts$/;

interface Part {
  type: string;
  name?: string;
  start: number;
  end: number;
  left?: Part;
  right?: Part & { value?: unknown };
  parameter?: Part;
  key?: Part;
  typeAnnotation?: Part & { typeAnnotation: Part };
}

/**
 * Runs before other plugins, while the code still has its types, and appends a call to each module
 * that hands over its exported functions and classes with what they take.
 */
export const takes = (): Plugin => ({
  name: 'takes',
  enforce: 'pre',
  transform: {
    filter: { id: CODE },
    handler(code, id) {
      const text = ({ start, end }: Part) => code.slice(start, end).replace(/\s+/g, ' ');
      // Gives "name: type". A default without a type is told by its value: speed = 1 becomes
      // "speed: number". A destructured parameter has no name, so only its type follows the colon.
      const typed = (part: Part, name = part.name ?? ''): string => {
        if (part.parameter) return typed(part.parameter);
        if (part.left)
          return part.left.typeAnnotation
            ? typed(part.left)
            : `${part.left.name}: ${typeof part.right!.value}`;
        return `${name}: ${part.typeAnnotation ? text(part.typeAnnotation.typeAnnotation) : ''}`;
      };
      const own: string[] = [];
      const shapes: Record<string, string[]> = {};
      // Builds source text, not a value: the bare name becomes a reference to the function itself
      // when the module runs, as in walk: [walk, ["speed: number"]].
      const add = (name: string, taken: unknown) => own.push(`${name}: [${name}, ${JSON.stringify(taken)}]`);
      const { program } = parseSync(id, code);
      // The visitor also enters nested code, so declarations are compared by identity with those
      // that stand directly in an export statement.
      const outer = new Set<object>(
        program.body.flatMap((one) => ('declaration' in one && one.declaration ? [one.declaration] : [])),
      );
      const listOf = (parts: readonly unknown[]) => parts.map((part) => typed(part as Part));
      new Visitor({
        FunctionDeclaration(node) {
          if (outer.has(node) && node.id) add(node.id.name, listOf(node.params));
        },
        VariableDeclaration(node) {
          if (!outer.has(node)) return;
          for (const { id: name, init } of node.declarations)
            if (init?.type === 'ArrowFunctionExpression' && name.type === 'Identifier')
              add(name.name, listOf(init.params));
        },
        ClassDeclaration(node) {
          if (!outer.has(node) || !node.id) return;
          // Keys look like "static method create" or "get size". Any accessibility word, even
          // public, leaves a method out.
          const methods = node.body.body.flatMap((one) => {
            if (one.type !== 'MethodDefinition' || one.kind === 'constructor' || one.computed) return [];
            if (one.accessibility) return [];
            return [
              [
                `${one.static ? 'static ' : ''}${one.kind} ${text(one.key as Part)}`,
                listOf(one.value.params),
              ],
            ];
          });
          add(node.id.name, Object.fromEntries(methods));
        },
        // Not checked against outer, so interfaces that are not exported are noted too, with their
        // properties but not their method signatures.
        TSInterfaceDeclaration(node) {
          shapes[node.id.name] = node.body.body.flatMap((one) =>
            one.type === 'TSPropertySignature' ? typed(one as never, text(one.key as Part)) : [],
          );
        },
      }).visit(program);
      if (!own.length && !Object.keys(shapes).length) return undefined;
      // Goes behind the module's code, because constants and classes cannot be read before their
      // declarations have run.
      const tells = `$tell(${JSON.stringify(CODE.exec(id)![1])}, { ${own.join(', ')} }, ${JSON.stringify(shapes)});`;
      // On the first line, so that all others keep their numbers.
      return {
        code: `import { tell as $tell } from '/gallery/taken.ts'; ${code}\n${tells}\n`,
        map: null,
      };
    },
  },
});
