import { RuleWindow } from '../rules/RuleWindow';
import { ModuleDescTipUI } from './ModuleDescTipUI';

/** A description as rich text; its ground grows with it. */
export class ModuleDescTip extends RuleWindow<InstanceType<typeof ModuleDescTipUI>, string> {
  protected makeView() {
    return new ModuleDescTipUI();
  }

  protected override fill(html: string) {
    this._view.html_desc.html = html;
    this.growAround(this._view.html_desc);
  }
}
