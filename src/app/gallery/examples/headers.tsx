/*
 * Builds the gallery's examples of screen headers, each shown on a small sample screen with a
 * scrollable body. An entry hands screenWith a function that turns the sample texts into header
 * props, and screenWith wraps those props in a component. On render that component reads the
 * header color from the theme, calls the function and passes the scroll bindings of AnimatedScreen
 * on to SampleBody, so that the header and the body work as a pair.
 */
import { HeaderSearchBar } from '@/components/headerParts/HeaderSearchBar';
import { TimerBanner } from '@/components/headerParts/TimerBanner';
import { EventGuideHeader } from '@/components/headers/EventGuideHeader';
import { BackButton, CloseButton, HeaderButton, HeaderTextButton } from '@/components/headers/HeaderButton';
import { AnimatedScreen, type ScreenHeaderProps } from '@/components/screen/AnimatedScreen';
import { useStylesContext } from '@/theme';
import type { Examples } from '../example';
import { SampleBody, SampleScreen } from '../SampleScreen';
import { samplePortrait, sampleScenery } from '../samplePhotos';
import type { SampleTexts } from '../sampleTexts';

/**
 * Fractions of a day count: 12.3 adds 1,062,720,000 ms, which is 12 days, 7 hours and 12 minutes.
 * The clock is read on each call, so a caller that runs during render gets a later time with each
 * render.
 */
const inDays = (days: number) => new Date(Date.now() + days * 86_400_000).toISOString();

/**
 * Returns a component, not an element, because the inner function calls a hook and must run during
 * a React render. Leaving out height passes undefined on to SampleScreen.
 */
const screenWith =
  (describe: (texts: SampleTexts, headerColor: string) => ScreenHeaderProps, height?: number) =>
  ({ texts }: { texts: SampleTexts }) => {
    // Read here because describe is a plain function that gets the color as its second argument;
    // the event guide uses it to give its banner the header's own background.
    const { backgroundColor } = useStylesContext().styles.navigation.header.background;
    return (
      <SampleScreen height={height}>
        <AnimatedScreen {...describe(texts, backgroundColor)}>
          {(bindings) => <SampleBody {...bindings} texts={texts} />}
        </AnimatedScreen>
      </SampleScreen>
    );
  };

/**
 * Buttons given as an array need a key each, while a single button does not. The event guide
 * replaces the header component through HeaderComp and passes its height, 420, as the second
 * argument of screenWith.
 */
export const headers: Examples = {
  'A title and buttons': screenWith((texts) => ({
    title: texts.place,
    scrollTitle: texts.session,
    headerLeft: <BackButton />,
    headerRight: [
      <HeaderButton key="search" iconName="search_medium" accessibilityLabel="Search" />,
      <HeaderButton key="sort" iconName="sort_medium" accessibilityLabel="Sort" disabled />,
    ],
  })),
  'A subtitle': screenWith((texts) => ({
    title: texts.place,
    subtitle: texts.sentence,
    headerLeft: <CloseButton />,
    headerRight: <HeaderTextButton label={texts.cancel} />,
  })),
  'A photo': screenWith(({ person }) => ({
    title: `${person.firstName} ${person.lastName}`,
    headerImage: samplePortrait(200),
    headerImageAccessibilityLabel: person.firstName,
    headerImageEditable: true,
    headerLeft: <BackButton />,
  })),
  'A search field': screenWith((texts) => ({
    title: texts.event,
    footer: {
      footerComp: (
        <HeaderSearchBar
          inputProps={{
            accessibilityLabel: 'Search',
            closeButtonAccessibilityLabel: texts.cancel,
            textInput: { autoFocus: false, placeholder: texts.session },
          }}
          sortButtonProps={{}}
        />
      ),
    },
  })),
  'The event guide': screenWith(
    (texts, headerColor) => ({
      HeaderComp: EventGuideHeader,
      title: texts.event,
      headerImage: sampleScenery(150),
      headerImageAccessibilityLabel: texts.event,
      banner: (
        <TimerBanner
          priorHeaderMessage={texts.event}
          startDateTime={inDays(12.3)}
          endDateTime={inDays(14)}
          backgroundColor={headerColor}
        />
      ),
    }),
    420,
  ),
};
