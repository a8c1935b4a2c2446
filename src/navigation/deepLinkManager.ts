/** The place of links from outside services, which are not followed yet. Addresses of screens work without it. */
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
