/*
 * Runs five of the house rules over short snippets, each of which has to pass or to be reported.
 * The helpers put the same two constants before a snippet and give it a file path, because these
 * rules judge code by the folder it stands in. The cases for `own-state` and `known-page` also
 * rest on the project's own feature.ts files, which the rules read while they load.
 */
import { RuleTester } from 'oxlint/plugins-dev';
import { describe, test } from 'vitest';
// @ts-expect-error The linter loads it as it stands, without types.
import house from './houseRules.mjs';

// Has to be set before the first `run`, which registers its cases through these two.
RuleTester.describe = describe;
RuleTester.it = test;
const tester = new RuleTester();

/**
 * Gives the snippets two more ways to the facade, `model` and `all`, so that the rules must follow
 * constants. It must raise no report itself, since `faults` expects exactly one.
 */
const start = 'const { model } = Global; const all = Global.model;';
const casesIn = (filename: string, lines: string[]) =>
  lines.map((line) => ({ name: line, code: `${start} ${line}`, filename }));
const faults = (filename: string, lines: string[]) =>
  casesIn(filename, lines).map((one) => ({ ...one, errors: 1 }));

const mail = 'src/modules/mail/MailModel.ts';
// What passes changes a copy, a local variable, something newly made or the shared login answer,
// or calls a method of the owner. The reported lines reach the shop's state itself, be it through
// casts, patterns, loops or what a getter returned.
tester.run('own-state', house.rules['own-state'], {
  valid: [
    ...casesIn(mail, [
      'Global.model.mail.list.push(1)',
      'Global.model.shop.buy(1)',
      'let { count } = Global.model.shop; count++',
      '[...Global.model.shop.goods].sort()',
      'Global.model.shop.goods.filter(Boolean).sort()',
      'Global.model.gem.makeGem().level = 2',
      'Global.model.user.userData.mails = 3',
    ]),
    ...casesIn('src/modules/shop/ShopProxy.ts', ['Global.model.shop.count = 1']),
  ],
  invalid: [
    ...faults(mail, [
      'Global.model.shop.count = 1',
      'model.shop.count++',
      'all.shop!.count += 1',
      'const { shop } = all; delete shop.goods[1]',
      'const goods = model.shop.goods as number[]; goods[0] = 1',
      'const { shop: { goods } } = Global.model; goods.push(1)',
      'Global.model.shop?.goods?.clear()',
      'Object.assign(Global.model.shop, { count: 1 })',
      'for (const good of model.shop.goods) good.count = 1',
      'const good = model.shop.getGood(1); good.count = 1',
    ]),
    ...faults('src/world/scene/RoleProxy.ts', ['Global.model.shop.count = 1']),
  ],
});

// `path` comes after `map` but before `auto`, so only the first may be imported as code. `realm`
// is in no layer, and `kit` and `kv3d` share one, so neither may import the other.
tester.run('layers', house.rules.layers, {
  valid: [
    ...casesIn('src/world/path/Walk.ts', [
      "import { a } from '../map/MapModel'",
      "import { a } from './Way'",
      "import type { A } from '../auto/AutoPlay'",
      "import { a } from '../../../proto/gen/ids'",
    ]),
    ...casesIn('src/modules/shop/ShopModel.ts', ["import { a } from '../../world/auto/AutoPlay'"]),
  ],
  invalid: [
    ...faults('src/world/path/Walk.ts', [
      "import { a } from '../auto/AutoPlay'",
      "import { a } from '../../modules/shop/terms'",
      "import { a } from '../../../realm/server/rules/trade'",
    ]),
    ...faults('src/kv3d/res/Res.ts', ["import { a } from '../../kit/time/Timer'"]),
  ],
});

const widget = 'src/ui/widgets/Price.ts';
// Only the first name after the model counts: `scene.wing` passes, `model.wing` does not. Unlike
// in `layers`, a type import is reported too.
tester.run('no-feature', house.rules['no-feature'], {
  valid: casesIn(widget, ['model.props.color', 'const { scene } = Global.model; scene.wing']),
  invalid: faults(widget, [
    'Global.model.wing',
    'model.wing.level',
    'const { props, wing } = all',
    'import type { WingModel } from "../../modules/wing/WingModel"',
    'await import("../../modules/wing/WingModel")',
  ]),
});

tester.run('realm-days', house.rules['realm-days'], {
  valid: ['clockAt(time).getUTCHours()'],
  invalid: [{ code: 'new Date(time).getHours()', errors: 1 }],
});

// A name that is no string literal cannot be checked and passes.
tester.run('known-page', house.rules['known-page'], {
  valid: ['lentPage("BagMediator")', 'lentPage(name)'],
  invalid: [{ code: 'lentPage("BagMedator")', errors: 1 }],
});
