import { useLocale } from '@/localization/LocaleContext';
import { OutlinedButton } from '../buttons/OutlinedButton';

const VARIANTS = {
  'schedule-appointment': {
    label: 'Universal-Schedule-Appointment',
    spokenLabel: 'CarouselProfileCard-AppointmentButton-AccessibilityLabel',
    icon: 'schedule_medium',
  },
  connect: {
    label: 'Connection-Button',
    spokenLabel: 'CarouselProfileCard-ConnectButton-AccessibilityLabel',
    icon: 'connection_add',
  },
  message: {
    label: 'Connect-Message-Button',
    spokenLabel: 'CarouselProfileCard-MessageButton-AccessibilityLabel',
    icon: 'message',
  },
  profile: {
    label: 'Connect-Profile-Button',
    spokenLabel: 'CarouselProfileCard-ViewProfileButton-AccessibilityLabel',
    icon: 'profile_medium',
  },
} as const;

export interface ContactAction {
  kind: keyof typeof VARIANTS;
  onPress: () => void;
  loading?: boolean;
}

interface Props extends ContactAction {
  person: { id: string; fullName: string };
  /** The test identifier of the card. */
  testID: string;
}

/** The only button on an attendee's card. */
export function ContactButton({ kind, person, testID, ...others }: Props) {
  const { translate } = useLocale();
  const { label, spokenLabel, icon } = VARIANTS[kind];
  return (
    <OutlinedButton
      {...others}
      multiline
      label={translate(label)}
      accessibilityLabel={translate(spokenLabel, { name: person.fullName })}
      iconName={icon}
      testID={`${testID}-${kind}-${person.id}`}
    />
  );
}
