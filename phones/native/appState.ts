/** The app is in front, and stays there. */
export default { currentState: 'active', addEventListener: () => ({ remove: () => undefined }) };
