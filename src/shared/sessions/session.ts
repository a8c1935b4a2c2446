/** What the plain lists and the detail page show of a session. */
export interface Session {
  id: string;
  name: string;
  startTime: string;
  endTime: string;
  locationName?: string | null;
  categoryName?: string | null;
  description?: string | null;
  richTextDescription?: string | null;
  isInSchedule?: boolean;
}
