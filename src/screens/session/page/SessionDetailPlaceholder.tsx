import { ScrollView, View, type ViewStyle } from 'react-native';
import { useStylesContext } from '@/theme';

/** The outline of a session's page. */
export function SessionDetailPlaceholder() {
  const { detailScreens, placeholders } = useStylesContext().styles;
  const look = placeholders.components.sessionDetail;
  const block = (shape: ViewStyle) => <View style={[look.background, shape]} />;
  return (
    <ScrollView aria-hidden style={detailScreens.sessionDetail.screen}>
      {block(look.sessionName)}
      {block(look.sessionSubTitle)}
      {block(look.sessionSubTitle)}
      {block(look.sessionSubTitle)}
      {block(look.sessionDescription)}
      {block(look.speakerSectionName)}
      <View style={look.speakerList}>
        {block(look.speaker)}
        {block(look.speaker)}
      </View>
    </ScrollView>
  );
}
