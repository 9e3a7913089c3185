export { AddAvatar, Avatar, initialOf } from './avatars/avatar';
export { AgentAvatar, QuobaAvatarPreview, QuobaAvatarThumbnail } from './avatars/quoba-avatar';
export { ActivityRings, RingLegendItem, RingsPanel } from './blocks/activity-rings';
export { AppSplash } from './blocks/app-splash';
export { BottomNav } from './blocks/bottom-nav';
export {
  AccountCard,
  BigStat,
  Card,
  CardHead,
  FeatureCard,
  Note,
  ProfileHeader,
} from './blocks/cards';
export { AskCard, Bubble, BubbleText, ChatSeparator, ToolStep } from './blocks/chat-blocks';
export { ComposerBar, ComposerInput, SendButton } from './blocks/composer';
export { Button, Chip, Chips, Segmented, Toggle } from './blocks/controls';
export { Field, FieldLabel } from './blocks/field';
export {
  ButtonRow,
  CallToAction,
  Divider,
  Footnote,
  List,
  ListFrame,
  Paragraph,
  Row,
  SectionLabel,
} from './blocks/list';
export { placeCaret, showsByItself } from './blocks/message-text-input';
export { ProfileHero, StatGrid, StatTile, StatusDot, StatusLine } from './blocks/overview-blocks';
export { AppMark, Header, HeaderAction, IconButton, Screen } from './blocks/screen-frame';
export { Carousel, ServerCard } from './blocks/server-cards';
export { ActionSheet, Sheet } from './blocks/sheet';
export { Skeleton, SkeletonBlock } from './blocks/skeleton';
export {
  DoneMark,
  EmptyState,
  ErrorState,
  IconTile,
  Loading,
  ProgressBar,
  Spinning,
} from './blocks/states';
export { Box, HStack, Spacer, VStack } from './primitives/box';
export { Icon } from './primitives/icon';
export { Press, PressScale } from './primitives/press';
export { Text, typeStyle } from './primitives/text';
export { ThemeProvider, themedStyles, useColors, useTheme } from './theme';
export { COLORS, FONT_FAMILY, RADII, SIZES, SPACE, TINTS, TYPE, tintFor } from './tokens';
