import type { Stops } from '../stop';

export const stops: Stops = {
  welcome: { at: 'onboarding/step0', shows: 'Set up profile' },
  photo: { at: 'onboarding/step1', shows: "First, let's add a photo" },
  details: { at: 'onboarding/step2', shows: 'Tell others about yourself' },
  headline: { at: 'onboarding/step3', shows: "What's your headline?" },
  visibility: { at: 'onboarding/step4', shows: 'Make your profile visible?' },
};
