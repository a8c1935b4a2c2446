/** Takes the links that open the app to the screens that they mean. */
export class DeepLinkManager {
  private static instance?: DeepLinkManager;

  constructor() {
    if (DeepLinkManager.instance) throw new Error('Use getInstance() to use this singleton');
    DeepLinkManager.instance = this;
  }

  static getInstance(): DeepLinkManager {
    return DeepLinkManager.instance ?? new DeepLinkManager();
  }

  async start(): Promise<void> {}

  async stop(): Promise<void> {}
}
