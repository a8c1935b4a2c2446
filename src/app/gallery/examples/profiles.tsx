/*
 * Shows the parts of an attendee's profile, from cards and interests to the editing form. Names
 * and interest lists are derived from the sample texts by small helpers, so the examples agree
 * with one another. Parts that need surroundings get them here: SampleScreen for whole screens,
 * and a light theme with a React Final Form context for the registration answers. Saving and
 * closing are stubs, so edits last no longer than the mounted form.
 */
import { Form } from 'react-final-form';
import { LightSurfaceThemeProvider } from '@/components/blocks/BlockThemeProvider';
import { Interests } from '@/components/profile/interests/Interests';
import { ProfessionalInterestEdit } from '@/components/profile/interests/ProfessionalInterestEdit';
import { ProfileCard } from '@/components/profile/ProfileCard';
import { Headline } from '@/components/profile/profileBlocks';
import { ProfileScreenView } from '@/screens/profile/basicForm/ProfileScreenView';
import { RegistrationFieldsVisibilityInput } from '@/screens/profile/sections/RegistrationFieldsVisibilityInput';
import type { Examples } from '../example';
import { SampleScreen } from '../SampleScreen';
import type { SampleTexts } from '../sampleTexts';

const nothing = () => undefined;

/**
 * Joins the two names because the cards and the form take one display name, while the rest of the
 * person is spread in as it is.
 */
const nameOf = ({ person }: SampleTexts) => `${person.firstName} ${person.lastName}`;

/**
 * Makes a list of any length from a few options by cycling through them, and adds a running number
 * to keep the texts distinct. With the options A, B and C and a length of 4 it gives "A 1", "B 2",
 * "C 3" and "A 4". Ids start at 0 and numbers at 1, so id '3' belongs to "A 4".
 */
const listTags = ({ options }: SampleTexts, length: number) =>
  Array.from({ length }, (_, index) => ({
    id: `${index}`,
    contentTagText: `${options[index % options.length]} ${index + 1}`,
  }));

/**
 * The attendee already has the interest with id '1', which is the second tag, so count must be at
 * least 2 for that choice to be in the list. The callers pass 4 and 30 to show a short and a long
 * selection.
 */
const ChoosingInterests = ({ texts, count }: { texts: SampleTexts; count: number }) => (
  <SampleScreen>
    <ProfessionalInterestEdit interests={listTags(texts, count)} attendeeInterests={[{ id: '1' }]} />
  </SampleScreen>
);

/**
 * Explicit props come after the spread of person, so displayName and the others win over fields of
 * the same name. The registration example needs the Form around it to supply form state, and the
 * initial value true starts it with the answers visible.
 */
export const profiles: Examples = {
  'A slanted card': ({ texts }) => (
    <ProfileCard {...texts.person} displayName={nameOf(texts)} footerLabel={texts.event} />
  ),
  'A straight card, aligned left': ({ texts }) => (
    <ProfileCard
      {...texts.person}
      displayName={nameOf(texts)}
      footerLabel={texts.event}
      cardDesign={{ border: 'STRAIGHT', alignment: 'LEFT' }}
    />
  ),
  'No headline yet': () => <Headline enablePlaceholder />,
  // Renames contentTagText to text, as this component expects another shape than the editor does.
  // Of the 26 interests, those with index 0, 1 and 2 are marked as shared.
  Interests: ({ texts }) => (
    <Interests
      attendeeInterests={listTags(texts, 26).map(({ id, contentTagText: text }, index) => ({
        id,
        text,
        commonInterest: index < 3,
      }))}
    />
  ),
  'Choosing among a few interests': ({ texts }) => <ChoosingInterests texts={texts} count={4} />,
  'Choosing among many interests': ({ texts }) => <ChoosingInterests texts={texts} count={30} />,
  'Answers from the registration': ({ texts }) => (
    <LightSurfaceThemeProvider>
      <Form initialValues={{ registrationFieldVisibility: true }} onSubmit={nothing}>
        {() => (
          <RegistrationFieldsVisibilityInput
            registrationData={[
              { questionId: 'one', filterName: texts.session, values: [texts.place] },
              { questionId: 'several', filterName: texts.event, values: texts.options },
            ]}
          />
        )}
      </Form>
    </LightSurfaceThemeProvider>
  ),
  'The plain form': ({ texts }) => (
    <SampleScreen height={700}>
      <ProfileScreenView
        profile={{
          ...texts.person,
          visibility: 1,
          biography: texts.sentence,
          websiteUrl: 'https://example.com',
        }}
        contactName={nameOf(texts)}
        manageProfileEnabled
        onSave={nothing}
        onClose={nothing}
        onPhotoHeaderPress={nothing}
      />
    </SampleScreen>
  ),
};
