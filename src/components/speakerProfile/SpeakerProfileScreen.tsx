/*
 * Lays out a speaker's profile as one scrolling column: the about part, then sessions, surveys and
 * attachments, each of these three only if there is something to pass on. The screen loads nothing
 * itself; data and callbacks come in as props and are handed to the sections. `bindings` connects
 * the scroll view to the header that the parent renders.
 */
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { useStylesContext } from '@/theme';
import { LightSurfaceThemeProvider } from '../blocks/BlockThemeProvider';
import { Card1 } from '../cards/Card1';
import type { MenuRow } from '../cards/DetailMenu';
import { CollapsibleScrollView } from '../collapsible/CollapsibleScrollView';
import type { CollapsibleProps } from '../collapsible/useCollapsibleList';
import { ContactDetailMenu } from '../contactDetail/ContactDetailMenu';
import { ContactDetailSection } from '../contactDetail/ContactDetailSection';
import {
  ContactDetailSessions,
  type ContactDetailSessionsProps,
} from '../contactDetail/ContactDetailSessions';
import { cardColumn } from '../tabletLayout';
import { About, type AboutProps } from './About';

/**
 * `id` becomes the React key and is removed before the other props are spread on the card, so it
 * must be unique within `surveys`.
 */
type SurveyCard = ComponentProps<typeof Card1> & { id: string };

interface Props extends ContactDetailSessionsProps {
  bindings: Pick<CollapsibleProps, 'headerHeight' | 'onScroll'>;
  /**
   * Without `testID`, because the screen sets it from `TEST_ID`.
   */
  about: Omit<AboutProps, 'testID'>;
  /**
   * Undefined hides the section. Any array, even an empty one, shows it with its title.
   */
  surveys?: readonly SurveyCard[];
  attachmentMenuItem?: MenuRow;
  isLoggedIn: boolean;
  onRefresh: () => Promise<unknown>;
}

const TEST_ID = 'speaker-detail-screen';

/** The body of a speaker's profile, below the screen's header. */
export function SpeakerProfileScreen(props: Props) {
  // `sessions` collects whatever isn't named here and is spread on `ContactDetailSessions`. A new
  // prop of this screen must therefore be named here, or it ends up there as well. `onLoginPress`
  // stays in the rest because the sessions get it too; the attachment menu reads it from `props`.
  const { bindings, about, surveys, attachmentMenuItem, isLoggedIn, onRefresh, ...sessions } = props;
  const { translate } = useLocale();
  const { container } = useStylesContext().styles.screens.speakerProfile;
  return (
    <CollapsibleScrollView {...bindings} onRefresh={onRefresh} style={container} testID={`${TEST_ID}-list`}>
      <LightSurfaceThemeProvider>
        <View style={styles.page}>
          <About {...about} testID={`${TEST_ID}-about`} />
          {sessions.sessions.length > 0 && <ContactDetailSessions {...sessions} />}
          {surveys && (
            <ContactDetailSection title={translate('ContactDetail-Sections-Surveys')}>
              <View style={styles.surveys}>
                {surveys.map(({ id, ...card }) => (
                  <Card1 key={id} {...card} />
                ))}
              </View>
            </ContactDetailSection>
          )}
          {attachmentMenuItem && (
            <View testID={`${TEST_ID}-attachments`}>
              <ContactDetailMenu
                menuListItems={[attachmentMenuItem]}
                isLoggedIn={isLoggedIn}
                onLoginPress={props.onLoginPress}
              />
            </View>
          )}
        </View>
      </LightSurfaceThemeProvider>
    </CollapsibleScrollView>
  );
}

const styles = StyleSheet.create({
  page: { ...cardColumn, paddingBottom: 24 },
  surveys: { paddingHorizontal: 16, gap: 16 },
});
