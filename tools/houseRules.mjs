// The linter's rules for the house (see docs/architecture.md and src/modules/README.md). Types and `import()` are free.
import { basename, dirname, resolve } from 'node:path';

const isSpare = (path) => /[\\/]spare[\\/]/.test(path);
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

export default {
  meta: { name: 'house' },
  rules: {
    'one-door': onImports((file, imported) => {
      const other = featureOf(imported);
      if (!other || other === featureOf(file)) return undefined;
      return `This is code of the feature "${other}". Ask Global.model, move what is shared to ui/, or fetch its page by import().`;
    }),
    'no-spare': onImports((file, imported) =>
      isSpare(imported) && !isSpare(file)
        ? 'The game does not use this yet. Move what you need out of `spare/`, or fetch it by import().'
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
