/*
 * Turns the theme's colours into one table of styles, which components read by calling the hook
 * while they draw. Many entries are not whole styles but changes to another one: listGrouped,
 * rowPress, toggleOn, knobOn and fieldError set a few properties and leave the rest to the entry
 * they go with. Such an entry belongs after its base in a style array, because the later value
 * wins. The same order counts inside field, where the type style is spread first and the
 * properties below it may replace what it sets. Spacing, radii and sizes come mostly from the
 * tokens, so a change there reaches many entries at once.
 */
import { StyleSheet } from 'react-native';
import { MONOSPACE_FAMILY, typeStyle } from '../primitives/text';
import { themedStyles } from '../theme';
import { RADII, SIZES, SPACE } from '../tokens';

/**
 * The gap, in points, between the knob and the inner edge of the toggle's border. It serves both
 * ends: the resting knob takes it as its left, and knobOn takes it off the far side, so one change
 * here moves both positions and keeps them symmetrical. No entry sets a top for the knob; its
 * height comes from justifyContent on the toggle, which centres an absolutely placed child that
 * has no top or bottom of its own. knobOn replaces only the left and the colour, so it needs knob
 * before it for the size, the shape and the absolute position.
 */
const KNOB_INSET = 2;
/**
 * The width inside the toggle's border, which is drawn within the set width and takes one hairline
 * on each side. An absolutely placed child counts its left from inside that border, so the full
 * width would push the switched-on knob two hairlines too far to the right. Say a toggle were 50
 * wide with a border of 1 and a knob of 20: the inner width is 48, knobOn gets 48 - 20 - 2 = 26,
 * and the knob ends at 46, which leaves the same 2 as on the other side. The knob must stay
 * narrower than this width less both insets, or it has no way to travel.
 */
const TOGGLE_INNER_WIDTH = SIZES.toggleWidth - 2 * SIZES.hairline;

/** The one style table of the frames, controls, states and cards. */
export const usePrimitiveStyles = themedStyles((colors) =>
  StyleSheet.create({
    flex1: { flex: 1 },
    // The keyboard's ring keeps off a text that has no fill around it.
    textPress: { outlineOffset: SPACE.xs },

    iconBare: { alignItems: 'center', justifyContent: 'center' },
    iconAccent: { backgroundColor: colors.accent, borderRadius: RADII.pill },
    iconColumn: { width: SIZES.iconTile, alignItems: 'center', justifyContent: 'center' },

    list: {
      marginHorizontal: SPACE.gutter,
      borderWidth: SIZES.hairline,
      borderColor: colors.border,
      borderRadius: RADII.list,
      backgroundColor: colors.surface,
      overflow: 'hidden',
    },
    listGrouped: { marginBottom: SPACE.s },
    divider: { height: SIZES.hairline, backgroundColor: colors.border },
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: SPACE.l,
      paddingVertical: 11,
      paddingHorizontal: SPACE.l,
      minHeight: 56,
    },
    // The keyboard's ring: the list clips whatever is drawn around a row.
    rowPress: { outlineOffset: -4, borderRadius: RADII.l },
    rowText: { flex: 1, minWidth: 0 },
    rowSub: { marginTop: 1 },
    rowBelow: { flexDirection: 'row', marginTop: SPACE.xs },
    rowRight: { flexDirection: 'row', alignItems: 'center', gap: SPACE.s },
    rowHalf: { maxWidth: '45%' },
    rowRest: { flexShrink: 1 },

    button: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: SPACE.s,
      paddingVertical: 9,
      paddingHorizontal: SPACE.gutter,
      borderRadius: RADII.l,
      minHeight: 38,
      maxWidth: '100%',
    },
    // The keyboard's ring has the colour on which this button stands.
    buttonInverse: { outlineOffset: -4 },
    buttonWide: { alignSelf: 'stretch', paddingVertical: SPACE.gutter },

    toggle: {
      width: SIZES.toggleWidth,
      height: SIZES.toggleHeight,
      borderRadius: RADII.pill,
      borderWidth: SIZES.hairline,
      borderColor: colors.border,
      backgroundColor: colors.surface2,
      justifyContent: 'center',
    },
    toggleOn: { borderColor: colors.accent, backgroundColor: colors.accent },
    knob: {
      position: 'absolute',
      left: KNOB_INSET,
      width: SIZES.toggleKnob,
      height: SIZES.toggleKnob,
      borderRadius: RADII.pill,
      backgroundColor: colors.text3,
    },
    knobOn: {
      left: TOGGLE_INNER_WIDTH - SIZES.toggleKnob - KNOB_INSET,
      backgroundColor: colors.onAccent,
    },

    segTrack: {
      flexDirection: 'row',
      gap: SPACE.xs,
      marginTop: SPACE.xxs,
      marginBottom: SPACE.m,
      marginHorizontal: SPACE.gutter,
      padding: 3,
      borderRadius: RADII.l,
      backgroundColor: colors.surface2,
    },
    segItem: { flex: 1, paddingVertical: 7, paddingHorizontal: SPACE.xs, borderRadius: 9 },
    segItemOn: { backgroundColor: colors.surface },

    field: {
      ...typeStyle('body'),
      color: colors.text,
      backgroundColor: colors.surface2,
      borderRadius: RADII.l,
      borderWidth: SIZES.hairline,
      borderColor: 'transparent',
      paddingHorizontal: SPACE.l,
      paddingVertical: SPACE.ml,
      minHeight: SIZES.minTouch,
    },
    fieldMultiline: { minHeight: 110, textAlignVertical: 'top' },
    fieldMono: { fontFamily: MONOSPACE_FAMILY },
    fieldError: { borderColor: colors.bad, outlineColor: colors.bad },

    chip: {
      paddingVertical: 3,
      paddingHorizontal: 9,
      borderRadius: RADII.pill,
      alignItems: 'center',
      maxWidth: '100%',
    },
    chipCount: { minWidth: 20 },
    // Large enough for a finger: with the touch area around it, a chip to press takes 44 points each way.
    chipPress: {
      minWidth: 38,
      minHeight: 32,
      justifyContent: 'center',
      marginVertical: 3,
      paddingHorizontal: SPACE.l,
    },
    chipFlex: { flex: 1, minWidth: 0, paddingHorizontal: 0 },

    progress: {
      height: SIZES.progress,
      marginTop: SPACE.m,
      marginBottom: SPACE.xs,
      borderRadius: 9,
      backgroundColor: colors.surface2,
      overflow: 'hidden',
    },
    progressFill: { height: '100%', borderRadius: 9 },

    skeletonBorder: { borderTopWidth: SIZES.hairline, borderTopColor: colors.border },
    skeletonBlock: { backgroundColor: colors.surface2 },
    skeletonText: { gap: SPACE.m },

    card: {
      marginHorizontal: SPACE.gutter,
      marginBottom: SPACE.ml,
      padding: SPACE.l,
      gap: SPACE.s,
      borderWidth: SIZES.hairline,
      borderColor: colors.border,
      borderRadius: RADII.list,
      backgroundColor: colors.surface,
    },
    cardWarn: { borderColor: colors.warn },
    feature: {
      marginHorizontal: SPACE.gutter,
      marginVertical: SPACE.xxs,
      padding: SPACE.xxl,
      borderRadius: RADII.xxl,
      backgroundColor: colors.accent,
      overflow: 'hidden',
    },
    featureGlow: {
      position: 'absolute',
      top: -80,
      right: -60,
      width: 220,
      height: 220,
      borderRadius: 110,
      backgroundColor: 'rgba(255, 255, 255, 0.12)',
    },
    featureMuted: { opacity: 0.8 },
    featureTitle: { marginVertical: SPACE.xs },
    featureBody: { marginBottom: SPACE.gutter, opacity: 0.9 },
    big: {
      marginHorizontal: SPACE.gutter,
      marginTop: SPACE.xs,
      marginBottom: SPACE.s,
      padding: SPACE.xl,
      borderWidth: SIZES.hairline,
      borderColor: colors.border,
      borderRadius: RADII.xl,
      backgroundColor: colors.surface,
    },
    bigValue: { marginVertical: SPACE.xs },
    note: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: SPACE.m,
      marginVertical: SPACE.l,
      marginHorizontal: SPACE.gutter,
      paddingVertical: SPACE.ml,
      paddingHorizontal: SPACE.l,
      borderRadius: RADII.l,
    },
    account: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: SPACE.l,
      marginHorizontal: SPACE.gutter,
      marginTop: SPACE.xxs,
      marginBottom: SPACE.xs,
      padding: SPACE.gutter,
      borderWidth: SIZES.hairline,
      borderColor: colors.border,
      borderRadius: RADII.list,
      backgroundColor: colors.surface,
    },
  }),
);
