// The linter's rules for the house (see docs/architecture.md and src/modules/README.md). Types and `import()` are free under all but `no-feature`, and tests under most.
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

/** What an expression is behind its casts, its `!` and its `?.`. */
function bare(node) {
  while (/^(TS|Chain)/.test(node?.type)) node = node.expression;
  return node;
}

/** The names that lead from `Global.model` to what an expression stands for, also by way of constants: ['shop', 'goods']. */
function facadePath(node, scope) {
  const start = bare(node);
  if (start?.type === 'CallExpression') {
    const path = facadePath(start.callee, scope);
    // What is made anew belongs to the caller.
    return /^(make|create)/.test(path?.at(-1)) ? undefined : path && [...path, '()'];
  }
  if (start?.type === 'MemberExpression') {
    const { object, property, computed } = start;
    if (object.name === 'Global') return property.name === 'model' ? [] : undefined;
    const path = facadePath(object, scope);
    return path && [...path, computed ? '[]' : property.name];
  }
  return start?.type === 'Identifier' ? pathOfName(start.name, scope) : undefined;
}

function pathOfName(name, scope) {
  while (scope && !scope.set.has(name)) scope = scope.upper;
  const declaration = scope?.set.get(name).defs[0]?.node;
  if (declaration?.type !== 'VariableDeclarator') return undefined;
  const inside = pathWithin(declaration.id, name);
  const loop = declaration.parent.parent;
  const from = loop.left === declaration.parent ? loop.right : declaration.init;
  if (from?.name === 'Global') return inside?.[0] === 'model' ? inside.slice(1) : undefined;
  const path = inside && facadePath(from, scope);
  return path && [...path, ...inside];
}

/** The keys that lead to a name in a pattern: ['shop'] for `goods` in `{ shop: goods }`. */
function pathWithin(pattern, name) {
  if (pattern.type === 'AssignmentPattern') return pathWithin(pattern.left, name);
  if (pattern.type !== 'ObjectPattern') return pattern.name === name ? [] : undefined;
  for (const { key, value } of pattern.properties) {
    const rest = value && pathWithin(value, name);
    if (rest) return [key.name, ...rest];
  }
  return undefined;
}

/** Code comes only from the folders before one's own; those that share a place know nothing of each other. */
const layers = ['proto', 'kit kv3d', 'core', 'net', 'ui', 'world', 'modules', 'app'];
const worldLayers = ['nav', 'map', 'view', 'entity', 'combat', 'path', 'scene', 'drops', 'auto'];

function isAbove(order, folder, other) {
  const placeOf = (name) => order.findIndex((names) => names.split(' ').includes(name));
  // What is in none, as the realm, is no part of the client.
  return folder === other || (placeOf(other) >= 0 && placeOf(other) < placeOf(folder));
}

const foldersOf = (file) =>
  /[\\/]src[\\/](\w+)[\\/](?:(\w+)[\\/])?/.exec(file)?.slice(1) ??
  /[\\/](proto)[\\/]/.exec(file)?.slice(1) ??
  [];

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
    const pathTo = (node) => facadePath(node, context.sourceCode.getScope(node));
    const checkName = (node, name) => {
      if (!askable.has(name)) context.report({ node, message: belongs(`"${name}" is a feature's`) });
    };
    const checkPath = (node, path) => {
      const feature = featureOf(resolve(dirname(context.filename), path));
      if (feature && !bases.has(feature))
        context.report({ node, message: belongs(`This is of the feature "${feature}"`) });
    };
    return {
      MemberExpression(node) {
        const path = pathTo(node);
        if (path?.length === 1) checkName(node, path[0]);
      },
      VariableDeclarator({ id, init }) {
        if (id.type !== 'ObjectPattern' || !init || pathTo(init)?.length !== 0) return;
        for (const { key } of id.properties) if (key) checkName(key, key.name);
      },
      ImportDeclaration: ({ source }) => source.value.startsWith('.') && checkPath(source, source.value),
      ImportExpression: ({ source }) => source.value?.startsWith('.') && checkPath(source, source.value),
    };
  },
};

const modules = new URL('../src/modules/', import.meta.url);
/** The feature behind each name of `Global.model`, and the pages that features lend, as their doors say. */
const owners = new Map();
const lentPages = new Set();
for (const feature of readdirSync(modules)) {
  const door = new URL(`${feature}/feature.ts`, modules);
  if (!existsSync(door)) continue;
  const text = readFileSync(door, 'utf8');
  const [, models = ''] = /^export const models = \{([^}]*)\}/m.exec(text) ?? [];
  for (const [, name] of models.matchAll(/(\w+):/g)) owners.set(name, feature);
  const [, pages = ''] = /^export const pages = (\{.*?\};)$/ms.exec(text) ?? [];
  for (const [, name] of pages.matchAll(/(\w+): async/g)) lentPages.add(name);
}

/** What changes an array, a map or a set. */
const changes = new Set('push pop shift unshift splice sort reverse fill set add delete clear'.split(' '));
/** The login's answer, which `user` keeps whole: each feature brings its own part up to date. */
const isShared = ([model, field]) => model === 'user' && (field === 'userData' || field === 'data');

/** A feature alone changes what its models hold. */
const ownState = {
  create(context) {
    if (isOutside(context.filename)) return {};
    const here = featureOf(context.filename);
    const check = (target, isModel = false) => {
      const path = facadePath(target, context.sourceCode.getScope(target));
      const owner = path && owners.get(path[0]);
      if (!owner || owner === here || isShared(path) || (path.length < 2 && !isModel)) return;
      const message = `"${path.join('.')}" belongs to the feature "${owner}", which alone changes what it holds. Call a method of it, or tell an event that it hears.`;
      context.report({ node: target, message });
    };
    const checkField = (target) => bare(target).type === 'MemberExpression' && check(target);
    return {
      AssignmentExpression: ({ left }) => checkField(left),
      UpdateExpression: ({ argument }) => checkField(argument),
      UnaryExpression: ({ operator, argument }) => operator === 'delete' && checkField(argument),
      CallExpression({ callee, arguments: [first] }) {
        const { object, property } = bare(callee);
        if (object?.name === 'Object' && property.name === 'assign') check(first, true);
        // A list that a call gave may be a new one.
        else if (changes.has(property?.name) && bare(object).type !== 'CallExpression') check(object);
      },
    };
  },
};

/** The compiler knows the names of windows, but not those of pages. */
const knownPage = {
  create: (context) => ({
    CallExpression({ callee, arguments: [name] }) {
      if (callee.name !== 'lentPage' || typeof name?.value !== 'string' || lentPages.has(name.value)) return;
      context.report({ node: name, message: `No feature lends a page "${name.value}" by its \`pages\`.` });
    },
  }),
};

/** The player's device may stand in another time zone than the realm. */
const realmDays = {
  create: (context) => ({
    MemberExpression(node) {
      if (!/^[gs]et(FullYear|Month|Date|Day|Hours)$/.test(node.property.name)) return;
      const message =
        "This counts by the device's time zone. Ask core/helpers/days.ts, which knows the realm's.";
      context.report({ node, message });
    },
  }),
};

export default {
  meta: { name: 'house' },
  rules: {
    layers: onImports((file, imported) => {
      const [[layer, folder], [other, otherFolder]] = [file, imported].map(foldersOf);
      if (!isAbove(layers, layer, other))
        return `src/${layer}/ may import code only from the folders above it in docs/architecture.md; types are free.`;
      const isInside = layer === 'world' && other === 'world' && folder && otherFolder && !isOutside(file);
      return isInside && !isAbove(worldLayers, folder, otherFolder)
        ? `src/world/${folder}/ may import code only from the folders above it in src/world/README.md; ask Global.model.`
        : undefined;
    }),
    'no-feature': noFeature,
    'own-state': ownState,
    'known-page': knownPage,
    'realm-days': realmDays,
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
