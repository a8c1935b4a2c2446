/** The enumerations of the GraphQL service's schema. Their values are the service's exact strings. */
export * from './announcements';
export * from './appointments';
export * from './attendees';
export * from './events';
export * from './exhibitors';
export * from './liveSessions';
export * from './pages';
export * from './registration';
export * from './sessions';
export * from './surveys';
export * from './video';
