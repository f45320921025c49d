import { ColorUtils } from '../../../core/ColorUtils';
import { build, label } from '../../../kit/display/layout';
import { LINE_HEIGHT, ModuleFunctionTipUI } from './ModuleFunctionTipUI';
import { RULES, ruleText } from './ruleLayout';
import { RuleWindow } from './RuleWindow';

/** How the tables mark the end of a line: a backslash and an "n". */
const LINE_MARK = '\\n';

const line = label({
  ...ruleText,
  font: ColorUtils.FontArial,
  width: RULES.textWidth,
  valign: 'middle',
  leading: 1,
  stroke: 1,
});

export interface Rules {
  readonly text: string;
  readonly isHtml: boolean;
}

/** What every help button opens. */
export class ModuleFuncTipMediator extends RuleWindow<InstanceType<typeof ModuleFunctionTipUI>, Rules> {
  override get mdrName() {
    return 'ModuleFuncTipMediator';
  }

  /** Plain lines, which scroll. An empty text changes nothing. */
  set dataSource(text: string) {
    if (!text) return;
    const { panel_lines: panel, html_desc: html } = this._view;
    html.visible = false;
    panel.visible = true;
    this.shrink();
    panel.content.destroyChildren();
    let y = 0;
    for (const words of text.split(LINE_MARK)) {
      const cell = build(line);
      cell.text = words;
      cell.y = y;
      y += cell.height = Math.max(LINE_HEIGHT, cell.textHeight);
      panel.addChild(cell);
    }
    panel.scrollTo(0, 0);
    panel.vScrollBar.visible = y > panel.height;
  }

  /** One rich text, with which the window grows. */
  setHtmlCon(text: string) {
    const { panel_lines: panel, html_desc: html } = this._view;
    panel.visible = false;
    html.visible = true;
    html.html = text;
    this.growAround(html);
  }

  protected makeView() {
    return new ModuleFunctionTipUI();
  }

  protected override fill({ text, isHtml }: Rules) {
    if (isHtml) this.setHtmlCon(text);
    else this.dataSource = text;
  }
}
