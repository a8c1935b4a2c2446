/*
 * Shows notices and titles that belong in a header. Those made for the header's background are
 * wrapped in OnHeader, which supplies its colour, and the plain notice and the section title stand
 * directly on the page.
 */
import { type ReactNode, useContext } from 'react';
import { View } from 'react-native';
import { AvatarHeaderTitle } from '@/components/headerParts/AvatarHeaderTitle';
import { BannerNotification, HeaderBannerNotification } from '@/components/headerParts/BannerNotification';
import { ClickableHeaderTitle } from '@/components/headerParts/ClickableHeaderTitle';
import { SectionTitle } from '@/components/headerParts/SectionTitle';
import { ThemeContext, useStylesContext } from '@/theme';
import type { Examples } from '../example';

/**
 * Takes the colour from the navigation header's own style, so the sample follows the theme. The
 * minimum height of 60 still lets a long notice grow.
 */
function OnHeader({ children }: { children: ReactNode }) {
  const { backgroundColor } = useStylesContext().styles.navigation.header.background;
  return <View style={{ backgroundColor, minHeight: 60 }}>{children}</View>;
}

export const headerParts: Examples = {
  'A notice': ({ texts }) => {
    // The plain notice gets its background as a prop, so the colour is read from the theme here.
    // As this entry calls a hook, it must be rendered as a component below the theme's provider.
    const { theme } = useContext(ThemeContext);
    return (
      <BannerNotification
        backgroundColor={theme.colors.base}
        text={texts.sentence}
        additionalText={texts.place}
      />
    );
  },
  'A notice in a header': ({ texts }) => (
    <OnHeader>
      <HeaderBannerNotification
        text={texts.paragraph}
        isActionable
        buttonText={texts.action}
        onPress={() => undefined}
      />
    </OnHeader>
  ),
  'A person as title': ({ texts: { person } }) => (
    <OnHeader>
      <AvatarHeaderTitle firstName={person.firstName} lastName={person.lastName} />
    </OnHeader>
  ),
  'A title to press': ({ texts }) => (
    <OnHeader>
      <ClickableHeaderTitle title={texts.session} subtitle={texts.place} />
    </OnHeader>
  ),
  'The title of a section': ({ texts }) => (
    <SectionTitle
      titleText={texts.session}
      showButton
      buttonText={texts.action}
      style={{ marginHorizontal: 16 }}
    />
  ),
};
