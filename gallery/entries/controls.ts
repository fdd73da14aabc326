/*
 * Builds the sample `controls`: a canvas of 1280 by 720 with one panel that holds tabs, a slider,
 * toggles, text fields, buttons and a scrolling list. Their handlers name methods of ControlsPage,
 * the component on the canvas itself, so that whatever a player does there comes back as something
 * visible. The slider's report goes to a number and a bar, and the others end as words in one
 * label. The component gets that label, the number and the bar by paths such as `panel/said`, so
 * the names in the tree and the paths have to change together.
 */
import { colour, textOn } from '../../src/art/colours';
import { option, progressBar, slider, switchToggle, tabs, textField } from '../../src/art/controlNodes';
import { digits } from '../../src/art/digits';
import { text, textButton, titledPanel } from '../../src/art/nodes';
import { listRow } from '../../src/art/parts/rows';
import {
  Component,
  DigitLabel,
  type EditBox,
  Label,
  type NodeData,
  node,
  ProgressBar,
  part,
  ScrollView,
  type Slider,
  ToggleGroup,
  to,
  use,
} from '../../src/engine';
import type { Entry } from '../entries';

/** Shows what each control reports, so that all of them can be tried. */
class ControlsPage extends Component {
  static override id = 'gallery/ControlsPage';
  said!: Label;
  percent!: DigitLabel;
  progress!: ProgressBar;

  /**
   * The slider's progress is used as a fraction. 0.254 puts 25 into the number, because it is
   * rounded to a whole percentage, while the bar takes 0.254 as it is.
   */
  OnSlide(slider: Slider) {
    this.percent.text = Math.round(slider.progress * 100);
    this.progress.progress = slider.progress;
  }
  /**
   * `data` is the word that `say` bound to the control. It replaces what the label said before, so
   * just the latest report can be seen.
   */
  OnSaid(_sender: Component, data: string) {
    this.said.text = data;
  }
  /**
   * The phone field binds no word, so the text is read from the box itself. The password field has
   * no handler, and what is typed there is not repeated in the label.
   */
  OnWritten(box: EditBox) {
    this.said.text = `写了 ${box.text}`;
  }
}

/**
 * Binds a fixed word to OnSaid, which spares each button or toggle a method of its own.
 */
const say = (data: string) => to(ControlsPage, 'OnSaid', data);

/**
 * Rows are 72 high and lie 80 apart, which leaves gaps of 8. The content has its anchor at the top
 * edge, so y runs downwards from 0: row 0 is centred at -40 and row 11 at -920, and twelve rows
 * fill exactly the 960 of the content. With another number of rows, that height has to change too.
 */
const row = (i: number): NodeData => ({
  name: `row${i}`,
  pos: [0, -40 - i * 80],
  size: [400, 72],
  sprite: { picture: listRow(i === 0 ? 'gold' : 'plain') },
  button: { click: say(`第 ${i + 1} 行`) },
  children: [
    text(`第 ${i + 1} 行`, 26, textOn.paper, { pos: [-180, 0], anchor: [0, 0.5], style: { bold: true } }),
  ],
});

/**
 * The view cuts off whatever lies outside its 360, and the content is 960 high, so 600 are left to
 * scroll. `view/content` has to match the names of the nested nodes below.
 */
const list: NodeData = {
  name: 'list',
  pos: [270, -30],
  size: [400, 360],
  components: [use(ScrollView, { content: node('view/content'), end: say('到底了') })],
  children: [
    {
      name: 'view',
      size: [400, 360],
      clip: true,
      children: [
        {
          name: 'content',
          anchor: [0.5, 1],
          size: [400, 960],
          children: Array.from({ length: 12 }, (_, i) => row(i)),
        },
      ],
    },
  ],
};

const entry: Entry = {
  name: 'controls',
  // Each call builds the panel anew, but `list` is one constant object that all calls share, so it
  // must not be changed in place.
  create: () => ({
    name: 'Canvas',
    size: [1280, 720],
    components: [
      use(ControlsPage, {
        said: part(Label, 'panel/said'),
        percent: part(DigitLabel, 'panel/percent'),
        progress: part(ProgressBar, 'panel/progress'),
      }),
    ],
    children: [
      titledPanel('控件', {
        name: 'panel',
        size: [1040, 600],
        close: say('关闭'),
        children: [
          tabs(
            ['金币场', '好友场', '比赛场'].map((words, i) => ({ name: `tab${i}`, words, click: say(words) })),
            { name: 'tabs', pos: [-214, 190] },
          ),
          slider(360, { name: 'volume', pos: [-290, 110], slide: to(ControlsPage, 'OnSlide') }),
          {
            name: 'percent',
            pos: [-70, 110],
            components: [use(DigitLabel, { digits: digits('paperGain'), text: '0' })],
            scale: 0.6,
          },
          progressBar(460, { name: 'progress', pos: [-240, 60] }),
          switchToggle({ name: 'switch', pos: [-428, 0], check: say('开关') }),
          option('check', '记住密码', {
            name: 'remember',
            pos: [-260, 0],
            isChecked: true,
            check: say('记住密码'),
          }),
          {
            name: 'speech',
            pos: [-240, -60],
            components: [use(ToggleGroup)],
            children: [
              option('radio', '普通话', { name: 'standard', pos: [-140, 0], click: say('普通话') }),
              option('radio', '方言', { name: 'dialect', pos: [60, 0], click: say('方言') }),
            ],
          },
          textField(220, {
            name: 'phone',
            pos: [-360, -130],
            hint: '手机号码',
            kind: 'phone',
            maxLength: 11,
            ended: to(ControlsPage, 'OnWritten'),
          }),
          textField(220, { name: 'secret', pos: [-120, -130], hint: '密码', kind: 'password' }),
          textButton('gold', '确定', { name: 'ok', pos: [-240, -230], click: say('确定') }),
          text('', 26, colour.red500, { name: 'said', pos: [270, -240] }),
          list,
        ],
      }),
    ],
  }),
};
export default entry;
