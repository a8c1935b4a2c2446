import type { ValueOf } from './valueOf';

export const AdjustmentType = { Amount: 'AMOUNT', Percentage: 'PERCENTAGE' } as const;
export type AdjustmentType = ValueOf<typeof AdjustmentType>;

export const AuthMethod = { ApiKey: 'API_KEY', Bearer: 'BEARER' } as const;
export type AuthMethod = ValueOf<typeof AuthMethod>;

export const CalendarEventType = { Event: 'EVENT', Item: 'ITEM', Session: 'SESSION' } as const;
export type CalendarEventType = ValueOf<typeof CalendarEventType>;

export const CardType = {
  Airplus: 'AIRPLUS',
  AmericanExpress: 'AMERICAN_EXPRESS',
  Aurora: 'AURORA',
  Aurore: 'AURORE',
  Authorizenetsim: 'AUTHORIZENETSIM',
  Banktransfer: 'BANKTRANSFER',
  Bcmc: 'BCMC',
  Billy: 'BILLY',
  Cash: 'CASH',
  Cb: 'CB',
  Check: 'CHECK',
  Cofinoga: 'COFINOGA',
  Credit: 'CREDIT',
  Cybersourcehostedorderpage: 'CYBERSOURCEHOSTEDORDERPAGE',
  Cybersourcesecureacceptance: 'CYBERSOURCESECUREACCEPTANCE',
  Dankort: 'DANKORT',
  Dinersclub: 'DINERSCLUB',
  Discover: 'DISCOVER',
  Eurocardmastercard: 'EUROCARDMASTERCARD',
  Invoice: 'INVOICE',
  Jcb: 'JCB',
  Laser: 'LASER',
  Maestro: 'MAESTRO',
  Maestrouk: 'MAESTROUK',
  Mastercard: 'MASTERCARD',
  Mastercarddebit: 'MASTERCARDDEBIT',
  Moneyorder: 'MONEYORDER',
  Netreserve: 'NETRESERVE',
  Other: 'OTHER',
  Other2: 'OTHER2',
  Other3: 'OTHER3',
  Paygov: 'PAYGOV',
  Paymentcredits: 'PAYMENTCREDITS',
  Paypal: 'PAYPAL',
  Privilege: 'PRIVILEGE',
  Purchaseorder: 'PURCHASEORDER',
  Solo: 'SOLO',
  Touchnet: 'TOUCHNET',
  Uatp: 'UATP',
  Unionpay: 'UNIONPAY',
  Visa: 'VISA',
  Visadebit: 'VISADEBIT',
  Visaelectron: 'VISAELECTRON',
  Wpm: 'WPM',
} as const;
export type CardType = ValueOf<typeof CardType>;

export const CustomFieldCategories = {
  Abstract: 'Abstract',
  Appointment: 'Appointment',
  BudgetItem: 'BudgetItem',
  Campaign: 'Campaign',
  Contact: 'Contact',
  Event: 'Event',
  Resource: 'Resource',
  Rfp: 'Rfp',
  Session: 'Session',
  Survey: 'Survey',
  User: 'User',
} as const;
export type CustomFieldCategories = ValueOf<typeof CustomFieldCategories>;

export const CustomFieldType = {
  ChoiceMultipleAnswers: 'ChoiceMultipleAnswers',
  ChoiceSingleAnswer: 'ChoiceSingleAnswer',
  OpenEndedTextCommentBox: 'OpenEndedTextCommentBox',
  OpenEndedTextDateTime: 'OpenEndedTextDateTime',
  OpenEndedTextOneLine: 'OpenEndedTextOneLine',
} as const;
export type CustomFieldType = ValueOf<typeof CustomFieldType>;

export const DateTimeDisplayFormat = {
  DateAndTimeDayFirst12HourTime: 'DateAndTimeDayFirst12HourTime',
  DateAndTimeDayFirst24HourTime: 'DateAndTimeDayFirst24HourTime',
  DateAndTimeMonthFirst12HourTime: 'DateAndTimeMonthFirst12HourTime',
  DateAndTimeMonthFirst24HourTime: 'DateAndTimeMonthFirst24HourTime',
  DateOnlyDayFirst: 'DateOnlyDayFirst',
  DateOnlyMonthFirst: 'DateOnlyMonthFirst',
} as const;
export type DateTimeDisplayFormat = ValueOf<typeof DateTimeDisplayFormat>;

export const HttpMethod = { Delete: 'DELETE', Get: 'GET', Patch: 'PATCH', Post: 'POST', Put: 'PUT' } as const;
export type HttpMethod = ValueOf<typeof HttpMethod>;

export const OrderCheckoutStatusCode = {
  Completed: 'COMPLETED',
  ErrorOther: 'ERROR_OTHER',
  ErrorPayment: 'ERROR_PAYMENT',
  Processing: 'PROCESSING',
  Redirect: 'REDIRECT',
} as const;
export type OrderCheckoutStatusCode = ValueOf<typeof OrderCheckoutStatusCode>;

export const QuestionServiceEntityType = { InternalInfoQuestion: 'InternalInfoQuestion' } as const;
export type QuestionServiceEntityType = ValueOf<typeof QuestionServiceEntityType>;

export const Status = { Available: 'AVAILABLE', Unavailable: 'UNAVAILABLE' } as const;
export type Status = ValueOf<typeof Status>;
