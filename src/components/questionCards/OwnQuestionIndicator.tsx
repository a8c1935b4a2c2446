import { View } from 'react-native';
import { useStylesContext } from '@/theme';
import { injectTestId } from '../testIds';

/** A triangle in the top left corner of the card that it stands in. */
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
