import { isValidElement, useEffect } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { injectTestId } from '@/components/testIds';
import { NavigationActions } from '@/navigation/navigationActions';
import { useNavigationParams } from '@/navigation/useNavigationParams';

/** Shows the element in the parameters of its route, on top of the dimmed screen. */
export function WithScrim() {
  const { ModalComponent: content } = useNavigationParams('WithScrim');
  const { height } = useWindowDimensions();
  const element = isValidElement(content) ? content : null;

  useEffect(() => {
    if (!element) NavigationActions.goBack();
  }, [element]);

  if (!element) return null;
  return (
    <View style={styles.scrim}>
      {element}
      <Pressable
        role="button"
        style={[styles.closeArea, { height: height / 5 }]}
        onPress={NavigationActions.goBack}
        {...injectTestId('Component-closeModal')}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  scrim: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#1A202640',
  },
  closeArea: { width: '100%' },
});
