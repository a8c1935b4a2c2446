export const loginTestIds = {
  CODE_CHALLENGE_VERIFICATION_CODE_TEXT_BOX: 'CodeChallengeScreen-verificationCodeTextBox',
  CODE_CHALLENGE_VERIFY: 'CodeChallengeScreen-verifyButton',
  NAME_CHALLENGE_EMAIL_TEXT_BOX: 'NameChallengeScreen-emailTextBox',
  NAME_CHALLENGE_FIRST_NAME_TEXT_BOX: 'NameChallengeScreen-firstNameTextBox',
  NAME_CHALLENGE_LAST_NAME_TEXT_BOX: 'NameChallengeScreen-lastNameTextBox',
  NAME_CHALLENGE_NEXT_BUTTON: 'NameChallengeScreen-nextButton',
} as const;
