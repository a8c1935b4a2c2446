import { View } from 'react-native';
import { useStylesContext } from '@/theme';
import { injectTestId } from '../testIds';

/** Marks the user's own question with a triangle in the top left corner of its card. */
export function OwnQuestionIndicator({ testID }: { testID: string }) {
  const { size, radius, color } = useStylesContext().styles.cards.questionCard.mark;
  const side = size * Math.SQRT2;
  return (
    <View
      {...injectTestId(testID)}
      style={{
        position: 'absolute',
        width: size,
        height: size,
        overflow: 'hidden',
        borderTopLeftRadius: radius,
      }}
    >
      <View
        style={{
          width: side,
          height: side,
          margin: -side / 2,
          backgroundColor: color,
          transform: [{ rotate: '45deg' }],
        }}
      />
    </View>
  );
}
