import { readFileSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';

type Variant = 'outline' | 'filled' | 'twotone';

/** Every icon by what it stands for: its glyph in the icon set, and how the app draws it. */
const roles: Record<string, [glyph: string, ...variants: Variant[]]> = {
  // Getting about
  /** Points right: reading runs from right to left. */
  back: ['ArrowRight', 'outline'],
  next: ['ArrowLeft', 'outline'],
  forward: ['CaretLeft', 'outline'],
  earlier: ['CaretRight', 'outline'],
  dropDown: ['CaretDown', 'outline'],
  openUp: ['CaretUp', 'outline'],
  close: ['X', 'outline'],
  search: ['MagnifyingGlass', 'outline'],
  filter: ['SlidersHorizontal', 'outline'],
  help: ['Question', 'outline', 'filled'],
  info: ['Info', 'outline'],
  idea: ['Lightbulb', 'outline', 'filled'],
  readAbout: ['BookOpen', 'outline'],
  article: ['Article', 'outline'],
  video: ['PlayCircle', 'outline'],
  contents: ['ListBullets', 'outline'],
  textSize: ['TextAa', 'outline'],
  bookmark: ['BookmarkSimple', 'outline', 'filled'],
  share: ['ShareNetwork', 'outline'],
  call: ['Phone', 'outline'],
  // Changing things
  add: ['Plus', 'outline'],
  remove: ['Minus', 'outline'],
  edit: ['PencilSimple', 'outline'],
  clear: ['Trash', 'outline'],
  check: ['Check', 'outline', 'filled'],
  chosen: ['CheckCircle', 'outline', 'filled', 'twotone'],
  play: ['Play', 'filled'],
  pause: ['Pause', 'filled'],
  // Conversations
  options: ['DotsThreeVertical', 'outline'],
  /** Flies to the left, where her lines end. */
  send: ['PaperPlaneRight', 'filled'],
  history: ['ClockCounterClockwise', 'outline'],
  pin: ['PushPin', 'outline'],
  archive: ['Archive', 'outline'],
  helpful: ['ThumbsUp', 'outline', 'filled'],
  unhelpful: ['ThumbsDown', 'outline', 'filled'],
  // How things stand
  warning: ['Warning', 'outline'],
  error: ['WarningCircle', 'filled'],
  linked: ['SealCheck', 'filled'],
  empty: ['Tray', 'outline'],
  noPicture: ['Image', 'outline'],
  // Tabs
  today: ['House', 'outline', 'filled'],
  education: ['GraduationCap', 'outline', 'filled', 'twotone'],
  community: ['ChatsCircle', 'outline', 'filled'],
  assistant: ['ChatTeardropText', 'outline', 'filled'],
  report: ['ChartBar', 'outline', 'filled'],
  profile: ['User', 'outline', 'filled', 'twotone'],
  // Account
  phone: ['DeviceMobile', 'outline', 'twotone'],
  account: ['UserCircle', 'outline'],
  codeBadge: ['ChatCircleDots', 'twotone'],
  legal: ['FileText', 'outline'],
  shield: ['ShieldCheck', 'outline', 'filled', 'twotone'],
  padlock: ['Lock', 'outline', 'filled'],
  watch: ['Watch', 'outline'],
  digits: ['NumberCircleOne', 'outline'],
  eraseDigit: ['Backspace', 'outline'],
  sparkle: ['Sparkle', 'filled'],
  partner: ['Users', 'outline', 'twotone'],
  hidden: ['EyeSlash', 'outline'],
  support: ['Lifebuoy', 'outline'],
  update: ['ArrowCircleUp', 'outline'],
  signOut: ['SignOut', 'outline'],
  lightTheme: ['Sun', 'outline'],
  darkTheme: ['Moon', 'outline'],
  // Cycle
  period: ['Drop', 'outline', 'filled', 'twotone'],
  fertile: ['FlowerTulip', 'outline', 'filled', 'twotone'],
  ovulation: ['Egg', 'outline'],
  pms: ['Cloud', 'outline', 'filled'],
  otherPhase: ['Leaf', 'outline', 'filled'],
  calendar: ['CalendarDots', 'outline', 'twotone'],
  cycle: ['ArrowsClockwise', 'outline'],
  prediction: ['ChartLine', 'outline'],
  bell: ['Bell', 'outline', 'filled', 'twotone'],
  clock: ['Clock', 'outline'],
  // Modes
  goalCycle: ['CalendarHeart', 'outline', 'filled', 'twotone'],
  goalTtc: ['Plant', 'outline', 'filled', 'twotone'],
  goalPregnancy: ['Baby', 'outline', 'filled', 'twotone'],
  goalPerimenopause: ['FlowerLotus', 'filled', 'twotone'],
  // Daily log
  /** A body: the heart stands for sex. */
  symptoms: ['Person', 'outline', 'filled', 'twotone'],
  relationship: ['Heart', 'outline', 'filled', 'twotone'],
  /** Weather, since it stands beside happy words and sad ones. */
  mood: ['CloudSun', 'outline', 'filled', 'twotone'],
  sleep: ['Moon', 'outline', 'filled', 'twotone'],
  activity: ['PersonSimpleRun', 'outline', 'filled'],
  discharge: ['DropHalf', 'filled', 'twotone'],
  test: ['TestTube', 'outline', 'filled'],
  care: ['Pill', 'outline', 'filled'],
  note: ['NotePencil', 'outline', 'filled', 'twotone'],
  weight: ['Scales', 'outline', 'filled'],
  hotFlash: ['ThermometerHot', 'outline', 'filled'],
  sweat: ['Drop', 'outline'],
  visit: ['Stethoscope', 'outline', 'twotone'],
  ultrasound: ['Monitor', 'outline'],
  // Avatars, by the names that they are stored under
  ghost: ['Ghost', 'filled'],
  smile: ['Smiley', 'filled'],
  heart: ['Heart', 'filled'],
  lovely: ['HandHeart', 'filled'],
  moon: ['Moon', 'filled'],
  star: ['Star', 'filled'],
  cloud: ['Cloud', 'filled'],
  crown: ['Crown', 'filled'],
  music: ['MusicNote', 'filled'],
  coffee: ['Coffee', 'filled'],
  cake: ['Cake', 'filled'],
  magic: ['MagicWand', 'filled'],
};

/** What Today and its tabs show. All others come with the other screens, so that Today starts sooner. */
const first: Partial<Record<Variant, string[]>> = {
  outline: [
    ...['today', 'education', 'report', 'profile', 'calendar', 'dropDown', 'forward', 'close'],
    ...['help', 'info', 'check', 'warning', 'empty', 'call', 'symptoms', 'relationship', 'partner'],
    ...['readAbout', 'article', 'video', 'bookmark', 'goalPregnancy'],
  ],
  filled: ['today', 'education', 'report', 'profile', 'period', 'help', 'bookmark'],
};

/** Bare strokes, which have nothing to fill: the icon set would draw a box around them. */
const strokes = new Set([
  'back',
  'next',
  'forward',
  'earlier',
  'dropDown',
  'openUp',
  'close',
  'search',
  'add',
  'remove',
  'check',
]);

const weights = { outline: 'regular', filled: 'fill', twotone: 'duotone' };
const iconSet = createRequire(import.meta.url).resolve('phosphor-react-native/src/icons/House');

/** The one shape of a glyph in a weight; a two-tone glyph has a soft shape and lines over it. */
function shapesOf(glyph: string, weight: string): string[] {
  const source = readFileSync(iconSet.replace('icons/House', `defs/${glyph}`), 'utf8');
  const [, drawing = ''] = source.match(new RegExp(`'${weight}',([^\\]]+)`)) ?? [];
  const shapes = [...drawing.matchAll(/ d="([^"]+)"/g)].map(([, shape = '']) => shape);
  if (shapes.length !== (weight === 'duotone' ? 2 : 1))
    throw new Error(`${glyph} has ${shapes.length} shapes in the weight ${weight}`);
  return shapes;
}

/** One shape for every role that is drawn in the variant, on the first screens or on the others. */
function shapesByRole(isFirst: boolean, variant: Variant, index = 0) {
  const drawn = Object.entries(roles).filter(
    ([role, [, ...variants]]) =>
      variants.includes(variant) && isFirst === (first[variant]?.includes(role) ?? false),
  );
  return Object.fromEntries(
    drawn.map(([role, [glyph]]) => {
      const weight = variant === 'filled' && strokes.has(role) ? 'bold' : weights[variant];
      return [role, shapesOf(glyph, weight)[index]];
    }),
  );
}

for (const [file, isFirst] of Object.entries({ firstIcons: true, icons: false })) {
  const icons = {
    outline: shapesByRole(isFirst, 'outline'),
    filled: shapesByRole(isFirst, 'filled'),
    soft: shapesByRole(isFirst, 'twotone', 0),
    twotone: shapesByRole(isFirst, 'twotone', 1),
  };
  const place = new URL(`../app/assets/${file}.json`, import.meta.url);
  writeFileSync(place, `${JSON.stringify(icons, null, 2)}\n`);
}
