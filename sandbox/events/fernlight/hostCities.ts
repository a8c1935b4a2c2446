import { createEventClock, type EventClock, readZone } from '../eventClock';

export interface HostCity {
  city: string;
  airport: string;
  countryCode: string;
  postalCode: string;
  street: string;
  latitude: number;
  longitude: number;
  zoneId: string;
  /** The platform's number for the time zone. The app uses it to find the zone's labels. */
  timezone: number;
}

/** The cities in which the Fernlight Forum can take place. `chooseHostCity` selects one of them. */
export const hostCities: HostCity[] = [
  {
    city: 'Lisbon',
    airport: 'LIS',
    countryCode: 'PT',
    postalCode: '1990-204',
    street: 'Cais da Fernanda 12',
    latitude: 38.7633,
    longitude: -9.095,
    zoneId: 'Europe/Lisbon',
    timezone: 110,
  },
  {
    city: 'Nairobi',
    airport: 'NBO',
    countryCode: 'KE',
    postalCode: '00100',
    street: '4 Jacaranda Yard',
    latitude: -1.2741,
    longitude: 36.8125,
    zoneId: 'Africa/Nairobi',
    timezone: 155,
  },
  {
    city: 'Singapore',
    airport: 'SIN',
    countryCode: 'SG',
    postalCode: '018953',
    street: '31 Tembusu Quay',
    latitude: 1.2816,
    longitude: 103.8636,
    zoneId: 'Asia/Singapore',
    timezone: 217,
  },
  {
    city: 'Wellington',
    airport: 'WLG',
    countryCode: 'NZ',
    postalCode: '6011',
    street: '9 Kowhai Wharf',
    latitude: -41.2887,
    longitude: 174.7772,
    zoneId: 'Pacific/Auckland',
    timezone: 290,
  },
  {
    city: 'Bogotá',
    airport: 'BOG',
    countryCode: 'CO',
    postalCode: '111321',
    street: 'Carrera 38 # 24-15',
    latitude: 4.6286,
    longitude: -74.0956,
    zoneId: 'America/Bogota',
    timezone: 45,
  },
];

const LATE_MORNING = 11.75;

/**
 * Returns the city in which the local time is closest to late morning. The programme runs from early morning to late
 * evening, so there is always a session on, at a plausible hour.
 */
export function chooseHostCity(now: Date): HostCity {
  const hoursFromLateMorning = ({ zoneId }: HostCity) => {
    const localHour = ((now.getTime() + readZone(zoneId)(now)) / 3_600_000) % 24;
    return Math.abs(localHour - LATE_MORNING);
  };
  return hostCities.reduce((best, city) =>
    hoursFromLateMorning(city) < hoursFromLateMorning(best) ? city : best,
  );
}

/** Creates the event's clock. Today is always the second of its three days. */
export function forumClock(now: Date, { zoneId }: HostCity): EventClock {
  return createEventClock({ now, zoneId, today: 2 });
}
