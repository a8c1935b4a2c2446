import { StyleSheet, Text } from 'react-native';

/** An emoji from the system's font. Screen readers know its name in every language. */
const Emoji = ({ sign }: { sign: string }) => (
  <Text allowFontScaling={false} style={styles.icon}>
    {sign}
  </Text>
);

const LikeReaction = () => <Emoji sign="👍" />;
const LoveReaction = () => <Emoji sign="❤️" />;
const HahaReaction = () => <Emoji sign="😂" />;
const WowReaction = () => <Emoji sign="😮" />;
const SadReaction = () => <Emoji sign="😢" />;
const AngryReaction = () => <Emoji sign="😠" />;

/** The reactions that users can choose. Their types are the values that the chat service stores. */
export const reactionData = [
  { type: 'like', Icon: LikeReaction },
  { type: 'love', Icon: LoveReaction },
  { type: 'haha', Icon: HahaReaction },
  { type: 'wow', Icon: WowReaction },
  { type: 'sad', Icon: SadReaction },
  { type: 'angry', Icon: AngryReaction },
];

const styles = StyleSheet.create({
  icon: { minWidth: 23, height: 25, fontSize: 18, lineHeight: 25, textAlign: 'center', color: 'black' },
});
