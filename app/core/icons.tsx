import type { Icon as Glyph } from 'phosphor-react-native';
import { ArchiveIcon } from 'phosphor-react-native/src/icons/Archive';
import { ArrowCircleUpIcon } from 'phosphor-react-native/src/icons/ArrowCircleUp';
import { ArrowLeftIcon } from 'phosphor-react-native/src/icons/ArrowLeft';
import { ArrowRightIcon } from 'phosphor-react-native/src/icons/ArrowRight';
import { ArrowsClockwiseIcon } from 'phosphor-react-native/src/icons/ArrowsClockwise';
import { ArticleIcon } from 'phosphor-react-native/src/icons/Article';
import { BabyIcon } from 'phosphor-react-native/src/icons/Baby';
import { BackspaceIcon } from 'phosphor-react-native/src/icons/Backspace';
import { BellIcon } from 'phosphor-react-native/src/icons/Bell';
import { BookmarkSimpleIcon } from 'phosphor-react-native/src/icons/BookmarkSimple';
import { BookOpenIcon } from 'phosphor-react-native/src/icons/BookOpen';
import { CakeIcon } from 'phosphor-react-native/src/icons/Cake';
import { CalendarDotsIcon } from 'phosphor-react-native/src/icons/CalendarDots';
import { CalendarHeartIcon } from 'phosphor-react-native/src/icons/CalendarHeart';
import { CaretDownIcon } from 'phosphor-react-native/src/icons/CaretDown';
import { CaretLeftIcon } from 'phosphor-react-native/src/icons/CaretLeft';
import { CaretRightIcon } from 'phosphor-react-native/src/icons/CaretRight';
import { CaretUpIcon } from 'phosphor-react-native/src/icons/CaretUp';
import { ChartBarIcon } from 'phosphor-react-native/src/icons/ChartBar';
import { ChartLineIcon } from 'phosphor-react-native/src/icons/ChartLine';
import { ChatCircleDotsIcon } from 'phosphor-react-native/src/icons/ChatCircleDots';
import { ChatsCircleIcon } from 'phosphor-react-native/src/icons/ChatsCircle';
import { ChatTeardropTextIcon } from 'phosphor-react-native/src/icons/ChatTeardropText';
import { CheckIcon } from 'phosphor-react-native/src/icons/Check';
import { CheckCircleIcon } from 'phosphor-react-native/src/icons/CheckCircle';
import { ClockIcon } from 'phosphor-react-native/src/icons/Clock';
import { ClockCounterClockwiseIcon } from 'phosphor-react-native/src/icons/ClockCounterClockwise';
import { CloudIcon } from 'phosphor-react-native/src/icons/Cloud';
import { CoffeeIcon } from 'phosphor-react-native/src/icons/Coffee';
import { CrownIcon } from 'phosphor-react-native/src/icons/Crown';
import { DeviceMobileIcon } from 'phosphor-react-native/src/icons/DeviceMobile';
import { DotsThreeVerticalIcon } from 'phosphor-react-native/src/icons/DotsThreeVertical';
import { DropIcon } from 'phosphor-react-native/src/icons/Drop';
import { DropHalfIcon } from 'phosphor-react-native/src/icons/DropHalf';
import { EyeSlashIcon } from 'phosphor-react-native/src/icons/EyeSlash';
import { FileTextIcon } from 'phosphor-react-native/src/icons/FileText';
import { FlowerLotusIcon } from 'phosphor-react-native/src/icons/FlowerLotus';
import { FlowerTulipIcon } from 'phosphor-react-native/src/icons/FlowerTulip';
import { GhostIcon } from 'phosphor-react-native/src/icons/Ghost';
import { GraduationCapIcon } from 'phosphor-react-native/src/icons/GraduationCap';
import { HandHeartIcon } from 'phosphor-react-native/src/icons/HandHeart';
import { HeartIcon } from 'phosphor-react-native/src/icons/Heart';
import { HeartbeatIcon } from 'phosphor-react-native/src/icons/Heartbeat';
import { HouseIcon } from 'phosphor-react-native/src/icons/House';
import { ImageIcon } from 'phosphor-react-native/src/icons/Image';
import { InfoIcon } from 'phosphor-react-native/src/icons/Info';
import { LeafIcon } from 'phosphor-react-native/src/icons/Leaf';
import { LifebuoyIcon } from 'phosphor-react-native/src/icons/Lifebuoy';
import { LightbulbIcon } from 'phosphor-react-native/src/icons/Lightbulb';
import { ListBulletsIcon } from 'phosphor-react-native/src/icons/ListBullets';
import { LockIcon } from 'phosphor-react-native/src/icons/Lock';
import { MagicWandIcon } from 'phosphor-react-native/src/icons/MagicWand';
import { MagnifyingGlassIcon } from 'phosphor-react-native/src/icons/MagnifyingGlass';
import { MinusIcon } from 'phosphor-react-native/src/icons/Minus';
import { MonitorIcon } from 'phosphor-react-native/src/icons/Monitor';
import { MoonIcon } from 'phosphor-react-native/src/icons/Moon';
import { MusicNoteIcon } from 'phosphor-react-native/src/icons/MusicNote';
import { NotePencilIcon } from 'phosphor-react-native/src/icons/NotePencil';
import { NumberCircleOneIcon } from 'phosphor-react-native/src/icons/NumberCircleOne';
import { PaperPlaneRightIcon } from 'phosphor-react-native/src/icons/PaperPlaneRight';
import { PauseIcon } from 'phosphor-react-native/src/icons/Pause';
import { PencilSimpleIcon } from 'phosphor-react-native/src/icons/PencilSimple';
import { PersonSimpleRunIcon } from 'phosphor-react-native/src/icons/PersonSimpleRun';
import { PhoneIcon } from 'phosphor-react-native/src/icons/Phone';
import { PillIcon } from 'phosphor-react-native/src/icons/Pill';
import { PlantIcon } from 'phosphor-react-native/src/icons/Plant';
import { PlayIcon } from 'phosphor-react-native/src/icons/Play';
import { PlayCircleIcon } from 'phosphor-react-native/src/icons/PlayCircle';
import { PlusIcon } from 'phosphor-react-native/src/icons/Plus';
import { PushPinIcon } from 'phosphor-react-native/src/icons/PushPin';
import { QuestionIcon } from 'phosphor-react-native/src/icons/Question';
import { ScalesIcon } from 'phosphor-react-native/src/icons/Scales';
import { SealCheckIcon } from 'phosphor-react-native/src/icons/SealCheck';
import { ShareNetworkIcon } from 'phosphor-react-native/src/icons/ShareNetwork';
import { ShieldCheckIcon } from 'phosphor-react-native/src/icons/ShieldCheck';
import { SignOutIcon } from 'phosphor-react-native/src/icons/SignOut';
import { SlidersHorizontalIcon } from 'phosphor-react-native/src/icons/SlidersHorizontal';
import { SmileyIcon } from 'phosphor-react-native/src/icons/Smiley';
import { SparkleIcon } from 'phosphor-react-native/src/icons/Sparkle';
import { StarIcon } from 'phosphor-react-native/src/icons/Star';
import { StethoscopeIcon } from 'phosphor-react-native/src/icons/Stethoscope';
import { SunIcon } from 'phosphor-react-native/src/icons/Sun';
import { TestTubeIcon } from 'phosphor-react-native/src/icons/TestTube';
import { TextAaIcon } from 'phosphor-react-native/src/icons/TextAa';
import { ThermometerHotIcon } from 'phosphor-react-native/src/icons/ThermometerHot';
import { ThumbsDownIcon } from 'phosphor-react-native/src/icons/ThumbsDown';
import { ThumbsUpIcon } from 'phosphor-react-native/src/icons/ThumbsUp';
import { TrashIcon } from 'phosphor-react-native/src/icons/Trash';
import { TrayIcon } from 'phosphor-react-native/src/icons/Tray';
import { UserIcon } from 'phosphor-react-native/src/icons/User';
import { UserCircleIcon } from 'phosphor-react-native/src/icons/UserCircle';
import { UsersIcon } from 'phosphor-react-native/src/icons/Users';
import { WarningIcon } from 'phosphor-react-native/src/icons/Warning';
import { WarningCircleIcon } from 'phosphor-react-native/src/icons/WarningCircle';
import { WatchIcon } from 'phosphor-react-native/src/icons/Watch';
import { XIcon } from 'phosphor-react-native/src/icons/X';
import { useTheme } from './theme';

/** Every icon by what it stands for; a glyph that no role names costs nothing. */
const glyphs = {
  // Getting about
  /** Points right: reading runs from right to left. */
  back: () => ArrowRightIcon,
  next: () => ArrowLeftIcon,
  forward: () => CaretLeftIcon,
  earlier: () => CaretRightIcon,
  dropDown: () => CaretDownIcon,
  openUp: () => CaretUpIcon,
  close: () => XIcon,
  search: () => MagnifyingGlassIcon,
  filter: () => SlidersHorizontalIcon,
  help: () => QuestionIcon,
  info: () => InfoIcon,
  idea: () => LightbulbIcon,
  readAbout: () => BookOpenIcon,
  article: () => ArticleIcon,
  video: () => PlayCircleIcon,
  contents: () => ListBulletsIcon,
  textSize: () => TextAaIcon,
  bookmark: () => BookmarkSimpleIcon,
  share: () => ShareNetworkIcon,
  call: () => PhoneIcon,
  // Changing things
  add: () => PlusIcon,
  remove: () => MinusIcon,
  edit: () => PencilSimpleIcon,
  clear: () => TrashIcon,
  check: () => CheckIcon,
  chosen: () => CheckCircleIcon,
  play: () => PlayIcon,
  pause: () => PauseIcon,
  // Conversations
  options: () => DotsThreeVerticalIcon,
  /** Flies to the left, where her lines end. */
  send: () => PaperPlaneRightIcon,
  history: () => ClockCounterClockwiseIcon,
  pin: () => PushPinIcon,
  archive: () => ArchiveIcon,
  helpful: () => ThumbsUpIcon,
  unhelpful: () => ThumbsDownIcon,
  // How things stand
  warning: () => WarningIcon,
  error: () => WarningCircleIcon,
  linked: () => SealCheckIcon,
  empty: () => TrayIcon,
  noPicture: () => ImageIcon,
  // Tabs
  today: () => HouseIcon,
  education: () => GraduationCapIcon,
  community: () => ChatsCircleIcon,
  assistant: () => ChatTeardropTextIcon,
  report: () => ChartBarIcon,
  profile: () => UserIcon,
  // Account
  phone: () => DeviceMobileIcon,
  account: () => UserCircleIcon,
  codeBadge: () => ChatCircleDotsIcon,
  legal: () => FileTextIcon,
  shield: () => ShieldCheckIcon,
  padlock: () => LockIcon,
  watch: () => WatchIcon,
  digits: () => NumberCircleOneIcon,
  eraseDigit: () => BackspaceIcon,
  sparkle: () => SparkleIcon,
  partner: () => UsersIcon,
  hidden: () => EyeSlashIcon,
  support: () => LifebuoyIcon,
  update: () => ArrowCircleUpIcon,
  signOut: () => SignOutIcon,
  lightTheme: () => SunIcon,
  darkTheme: () => MoonIcon,
  // Cycle
  period: () => DropIcon,
  fertile: () => FlowerTulipIcon,
  pms: () => CloudIcon,
  otherPhase: () => LeafIcon,
  calendar: () => CalendarDotsIcon,
  cycle: () => ArrowsClockwiseIcon,
  prediction: () => ChartLineIcon,
  bell: () => BellIcon,
  clock: () => ClockIcon,
  // Modes
  goalCycle: () => CalendarHeartIcon,
  goalTtc: () => PlantIcon,
  goalPregnancy: () => BabyIcon,
  goalPerimenopause: () => FlowerLotusIcon,
  // Daily log
  symptoms: () => HeartbeatIcon,
  relationship: () => HeartIcon,
  mood: () => SmileyIcon,
  sleep: () => MoonIcon,
  activity: () => PersonSimpleRunIcon,
  discharge: () => DropHalfIcon,
  test: () => TestTubeIcon,
  care: () => PillIcon,
  note: () => NotePencilIcon,
  weight: () => ScalesIcon,
  hotFlash: () => ThermometerHotIcon,
  sweat: () => DropIcon,
  visit: () => StethoscopeIcon,
  ultrasound: () => MonitorIcon,
  // Avatars, by the names that they are stored under
  ghost: () => GhostIcon,
  smile: () => SmileyIcon,
  heart: () => HeartIcon,
  lovely: () => HandHeartIcon,
  moon: () => MoonIcon,
  star: () => StarIcon,
  cloud: () => CloudIcon,
  crown: () => CrownIcon,
  music: () => MusicNoteIcon,
  coffee: () => CoffeeIcon,
  cake: () => CakeIcon,
  magic: () => MagicWandIcon,
} satisfies Record<string, () => Glyph>;

export type IconName = keyof typeof glyphs;

const weights = { outline: 'regular', filled: 'fill', twotone: 'duotone' } as const;

/** Bare strokes, which have nothing to fill: the icon set would draw a box around them. */
const strokes: ReadonlySet<IconName> = new Set([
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

type Props = {
  name: IconName;
  variant?: keyof typeof weights;
  size?: number;
  color?: string;
};

/** Says nothing to the screen reader: the control or the text beside it does. */
export function Icon({ name, variant = 'outline', size = 24, color }: Props) {
  const { colors } = useTheme();
  const Glyph = glyphs[name]();
  const weight = variant === 'filled' && strokes.has(name) ? 'bold' : weights[variant];
  return <Glyph weight={weight} size={size} color={color ?? colors.home.ink} />;
}
