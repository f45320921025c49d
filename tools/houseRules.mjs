// The linter's rules for the house (see docs/architecture.md and src/modules/README.md). Types and `import()` are free under all but `no-feature`.
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { basename, dirname, relative, resolve } from 'node:path';
import { fileURLToPath } from 'node:url';

const root = fileURLToPath(new URL('..', import.meta.url));
/** What waits for a use, and what shows or tests it: samples, pages and fixtures. */
const isOutside = (path) =>
  /\.sample(\.ts)?$|[\\/](spare|gallery|testing|test[A-Z]\w*)\b|[\\/]kv3d[\\/](index|dev|page)\b/.test(
    relative(root, path),
  );
const featureOf = (file) => /[\\/]src[\\/]modules[\\/]([^\\/]+)[\\/]/.exec(file)?.[1];

/** A rule that looks at each import of code from a file of the project: `judge` says what is wrong with it. */
const onImports = (judge) => ({
  create(context) {
    const check = (node) => {
      const path = node.source?.value;
      if (!path?.startsWith('.') || node.importKind === 'type' || node.exportKind === 'type') return;
      const message = judge(context.filename, resolve(dirname(context.filename), path));
      if (message) context.report({ node, message });
    };
    return { ImportDeclaration: check, ExportNamedDeclaration: check, ExportAllDeclaration: check };
  },
});

/** The features on which all others stand, and what shared code asks of them. Keep both short. */
const bases = new Set(
  'user bag tips link task main systemOpen login settings music skill equipment'.split(' '),
);
const baseModels =
  'user userProxy props propsProxy assist task taskProxy mainMenu systemPrem settings music skill equipment';
/** Those of the layers themselves stand in the facade; features add theirs from outside. */
const facade = readFileSync(new URL('../src/core/ModelFacade.ts', import.meta.url), 'utf8');
const askable = new Set([
  ...baseModels.split(' '),
  ...[...facade.matchAll(/^ {2}readonly (\w+):/gm)].map(([, name]) => name),
]);

const belongs = (what) =>
  `${what}, and shared code knows none. Keep a list here that its feature.ts adds to (core/contributions.ts), or tell an event that it hears.`;

/** Shared code asks no feature's model, not even for a type, but those on which all stand. */
const noFeature = {
  create(context) {
    /** The file begins with `const { model } = Global`. */
    let hasShort = false;
    const isModel = (node) =>
      node?.type === 'MemberExpression'
        ? node.object.name === 'Global' && node.property.name === 'model'
        : hasShort && node?.type === 'Identifier' && node.name === 'model';
    const checkName = (node) => {
      if (node?.type !== 'Identifier' || askable.has(node.name)) return;
      context.report({ node, message: belongs(`"${node.name}" is a feature's`) });
    };
    const checkPath = (node, path) => {
      const feature = featureOf(resolve(dirname(context.filename), path));
      if (feature && !bases.has(feature))
        context.report({ node, message: belongs(`This is of the feature "${feature}"`) });
    };
    return {
      MemberExpression: (node) => !node.computed && isModel(node.object) && checkName(node.property),
      VariableDeclarator({ id, init }) {
        if (id.type !== 'ObjectPattern') return;
        if (init?.name === 'Global') hasShort ||= id.properties.some(({ key }) => key?.name === 'model');
        if (isModel(init)) for (const { key } of id.properties) checkName(key);
      },
      ImportDeclaration: (node) => node.source.value.startsWith('.') && checkPath(node, node.source.value),
    };
  },
};

/** The feature behind each name of `Global.model`, as its door says. */
const modules = new URL('../src/modules/', import.meta.url);
const owners = new Map();
for (const feature of readdirSync(modules)) {
  const door = new URL(`${feature}/feature.ts`, modules);
  const [, models = ''] =
    (existsSync(door) && /^export const models = \{([^}]*)\}/m.exec(readFileSync(door, 'utf8'))) || [];
  for (const [, name] of models.matchAll(/(\w+):/g)) owners.set(name, feature);
}

const isFacade = (node) =>
  node?.type === 'MemberExpression' && node.object.name === 'Global' && node.property.name === 'model';

/** The name in `Global.model` of what an expression stands for, also when it was taken out of there before. */
function modelName(node, scope) {
  if (node.type === 'MemberExpression') return isFacade(node.object) ? node.property.name : undefined;
  if (node.type !== 'Identifier') return undefined;
  for (; scope; scope = scope.upper) {
    const variable = scope.set.get(node.name);
    if (!variable) continue;
    const declaration = variable.defs[0]?.node;
    if (!isFacade(declaration?.init) || declaration.id.type !== 'ObjectPattern') return undefined;
    return declaration.id.properties.find(({ value }) => value?.name === node.name)?.key.name;
  }
  return undefined;
}

/** A feature alone sets the fields of its models. */
const ownState = {
  create(context) {
    if (isOutside(context.filename)) return {};
    const here = featureOf(context.filename);
    const check = (target) => {
      if (target.type !== 'MemberExpression') return;
      const name = modelName(target.object, context.sourceCode.getScope(target));
      const owner = owners.get(name);
      if (!owner || owner === here) return;
      const message = `"${name}" belongs to the feature "${owner}", which alone sets its fields. Call a method of it, or tell an event that it hears.`;
      context.report({ node: target, message });
    };
    return {
      AssignmentExpression: ({ left }) => check(left),
      UpdateExpression: ({ argument }) => check(argument),
    };
  },
};

export default {
  meta: { name: 'house' },
  rules: {
    'no-feature': noFeature,
    'own-state': ownState,
    'one-door': onImports((file, imported) => {
      const other = featureOf(imported);
      if (!other || other === featureOf(file)) return undefined;
      return `This is code of the feature "${other}". Ask Global.model, move what is shared to ui/, or fetch its page by import().`;
    }),
    'no-spare': onImports((file, imported) =>
      isOutside(imported) && !isOutside(file)
        ? 'This is no part of the game. Move what you need out of `spare/`, or fetch it by import().'
        : undefined,
    ),
    'late-windows': onImports((file, imported) => {
      const isEarly = /^feature\.ts$|(Model|[Pp]roxy)\.ts$/.test(basename(file));
      // The game's controller is a mediator by name only: it has no view.
      const isWindow = featureOf(imported) && /(Module|(?<!GameMain)Mediator|UI)$/.test(imported);
      return isEarly && isWindow
        ? "This window would join the game's download: fetch it by import()."
        : undefined;
    }),
  },
};
