import { act, waitFor } from '@testing-library/react-native';

/**
 * Delays the responses to requests that contain these words, until `deliver` is called. The service has already
 * processed the requests by then.
 */
export function holdResponse(words: string) {
  const { fetch } = globalThis;
  const held: (() => void)[] = [];
  const mock = jest.spyOn(globalThis, 'fetch').mockImplementation(async (request, options) => {
    const body = request instanceof Request ? await request.clone().text() : '';
    const response = await fetch(request, options);
    if (body.includes(words)) await new Promise<void>((deliver) => held.push(deliver));
    return response;
  });
  return {
    isHeld: () => waitFor(() => expect(held).not.toHaveLength(0)),
    async deliver() {
      mock.mockRestore();
      await act(async () => held.forEach((deliver) => void deliver()));
    },
  };
}
