import { useEffect, useMemo, useState } from 'react';
import { Animated, Easing, Pressable, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { MAX_COLUMN_WIDTH } from '@/components/tabletLayout';
import { injectTestId } from '@/components/testIds';
import { useThemedStyles } from '@/components/useThemedStyles';
import { useLocale } from '@/localization/LocaleContext';
import { NATIVE_DRIVER } from '@/platform/views/nativeDriver';
import { VectorAnimation } from '@/platform/views/VectorAnimation';
import { avatarBlob } from './avatarBlob';
import {
  AnimationViewWrapper,
  BlockBody,
  BlockButton,
  type BlockProps,
  blockLayout,
  blockTextStyles,
  useBlockEntryAnimation,
} from './blockComponents';

interface Props extends BlockProps {
  openAttendees: () => void;
  profileImages?: readonly string[];
}

function PhotoCloud({ photos, onPress }: { photos: readonly string[]; onPress: () => void }) {
  const width = Math.min(useWindowDimensions().width, MAX_COLUMN_WIDTH) + 30;
  const animation = useMemo(() => avatarBlob(photos), [photos]);
  const [progress] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const run = Animated.timing(progress, {
      toValue: 1,
      duration: 1000,
      easing: Easing.linear,
      ...NATIVE_DRIVER,
    });
    run.start();
    return run.stop;
  }, [progress]);

  // Screen readers and keyboards skip the photos, since the button below does the same.
  return (
    <Pressable aria-hidden accessible={false} tabIndex={-1} onPress={() => onPress()} style={styles.cloud}>
      <VectorAnimation
        testID="Attendee-Block-lottie-avatar-blob"
        animation={animation}
        progress={progress}
        resizeMode="cover"
        style={{ width, height: width - 71 }}
      />
    </Pressable>
  );
}

/** Leads to the list of attendees, and shows some of their photos above. */
export function AttendeeBlock({ openAttendees, profileImages = [], ...block }: Props) {
  const { translate } = useLocale();
  const themed = useThemedStyles(blockTextStyles);
  const entryAnimation = useBlockEntryAnimation(block);
  const invitation = (
    <>
      <Text
        {...injectTestId('Attendee-Block-Header')}
        role="heading"
        maxFontSizeMultiplier={1.5}
        style={[themed.title, blockLayout.firstTitle, styles.title]}
      >
        {translate('Community-AttendeeBlock-Header')}
      </Text>
      <BlockBody testID="Attendee-Block-Body">{translate('Community-AttendeeBlock-Body')}</BlockBody>
      <BlockButton
        label={translate('Community-AttendeeBlock-Attendees-Button')}
        onPress={openAttendees}
        testID="Attendee-Block-Button"
      />
    </>
  );
  if (profileImages.length === 0) return <View style={blockLayout.block}>{invitation}</View>;
  return (
    <View style={[blockLayout.block, styles.withCloud]}>
      <PhotoCloud photos={profileImages} onPress={openAttendees} />
      <AnimationViewWrapper style={entryAnimation}>{invitation}</AnimationViewWrapper>
    </View>
  );
}

const styles = StyleSheet.create({
  withCloud: { paddingTop: 16 },
  cloud: { alignSelf: 'center', marginBottom: 24 },
  title: { fontWeight: '800' },
});
