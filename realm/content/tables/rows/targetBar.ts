import { texts } from '../rows';

export default [texts({ 3327: '神秘人', 42080: "归属：<font color='#7dff6a'>{name}</font>" })];
