import { useLocale } from '@/localization/localeContext';
import { OutlinedButton } from '../buttons/OutlinedButton';

const LOOKS = {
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

export interface WayToContact {
  kind: keyof typeof LOOKS;
  onPress: () => void;
  loading?: boolean;
}

interface Props extends WayToContact {
  person: { id: string; fullName: string };
  /** Of the card. */
  testID: string;
}

/** The one button of a person's card. */
export function ContactButton({ kind, person, testID, ...others }: Props) {
  const { translate } = useLocale();
  const { label, spokenLabel, icon } = LOOKS[kind];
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
