/*
 * Shows the exhibitor consent screen in edit mode on a light surface, with a fixed question and an
 * answer already chosen.
 */
import { LightSurface } from '@/components/blocks/LightSurface';
import { ExhibitorConsentScreenView } from '@/screens/login/views/ExhibitorConsentScreenView';
import type { Examples } from '../example';
import { SampleScreen } from '../SampleScreen';

/**
 * The two option ids stand for the possible answers; currentValue has to equal one of them, and
 * the example passes optInId, so it starts from "yes".
 */
const question = {
  id: 'question',
  title: 'Stay in touch with exhibitors',
  questionText: 'May the exhibitors whom you visit have your name and address?',
  optInId: 'yes',
  optInText: 'Yes, share my details',
  optOutId: 'no',
  optOutText: 'No, keep them to yourselves',
};

/**
 * Submitting resolves at once with undefined, so the form's asynchronous path can run while
 * nothing is stored.
 */
export const login: Examples = {
  'Changing the consent': () => (
    <SampleScreen height={520}>
      <LightSurface>
        <ExhibitorConsentScreenView
          editMode
          configuration={question}
          currentValue={question.optInId}
          isOffline={false}
          onSubmitForm={async () => undefined}
        />
      </LightSurface>
    </SampleScreen>
  ),
};
