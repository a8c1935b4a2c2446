import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { LightSurface } from '@/components/blocks/LightSurface';
import type { Size } from '@/components/overlays/photoGeometry';
import { DelayedPlaceholder } from '@/components/placeholders/DelayedPlaceholder';
import { LoadingState } from '@/components/spinners/LoadingState';
import { ErrorState } from '@/components/states/ErrorState';
import { injectTestId } from '@/components/testIds';
import { getImageSize } from '@/platform/images/imageSize';
import { useStylesContext } from '@/theme';
import { mapTestIds } from '../testIds';
import { FloorPlanWithBottomSheet, type FloorPlanWithBottomSheetProps } from './FloorPlanWithBottomSheet';

/** A floor plan with its pins. It appears once the sizes of its image and of the available space are known. */
export function InteractiveVenueMapSection(
  props: Omit<FloorPlanWithBottomSheetProps, 'view' | 'naturalSize'>,
) {
  const { imageUrl } = props;
  const styles = useStylesContext().styles.screens.eventGuide.interactiveVenueMap;
  const { bottom } = useSafeAreaInsets();
  const [openedAt] = useState(Date.now);
  const [view, setView] = useState<Size>();
  const [picture, setPicture] = useState<Size | 'unreadable'>();

  const measurePicture = useCallback(() => {
    let isAwaited = true;
    setPicture(undefined);
    getImageSize(imageUrl)
      .catch(() => 'unreadable' as const)
      .then((size) => isAwaited && setPicture(size));
    return () => {
      isAwaited = false;
    };
  }, [imageUrl]);
  useEffect(measurePicture, [measurePicture]);

  function renderContent() {
    if (picture === 'unreadable') {
      return (
        <View style={styles.errorContainer}>
          <ErrorState onRetry={measurePicture} testID={`${mapTestIds.MAP}-error`} />
        </View>
      );
    }
    return picture && view ? (
      <FloorPlanWithBottomSheet {...props} view={view} naturalSize={picture} />
    ) : (
      <DelayedPlaceholder since={openedAt}>
        <LoadingState />
      </DelayedPlaceholder>
    );
  }

  return (
    <LightSurface style={[layout.frame, { paddingBottom: bottom }]}>
      <View
        style={styles.container}
        onLayout={({ nativeEvent: { layout } }) => {
          // Browsers report a height of 0 while another screen covers this one.
          if (layout.height > 0) setView({ width: layout.width, height: layout.height });
        }}
        {...injectTestId(mapTestIds.MAP)}
      >
        {renderContent()}
      </View>
    </LightSurface>
  );
}

const layout = StyleSheet.create({ frame: { overflow: 'hidden' } });
