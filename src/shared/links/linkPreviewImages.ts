interface Preview {
  url: string;
  imageUrl: string;
}

/** Caches the preview images of linked web pages while the app runs, one for each card that shows a link. */
export const linkPreviewImages = {
  imageLinks: new Map<string, Preview>(),

  getImageLinks(key: string, url: string): string | null {
    const preview = this.imageLinks.get(key);
    if (preview?.url === url) return preview.imageUrl;
    this.imageLinks.delete(key);
    return null;
  },

  setImageLinks(key: string, url: string, imageUrl: string): void {
    this.imageLinks.set(key, { url, imageUrl });
  },
};
