/*
 * Tests the device id across restarts and after a failed write. The storage is shared by all tests
 * here, while `startApp` gives each its own copy of the module's state.
 */
import { keyValueStorage } from '@/platform/storage/keyValueStorage';

/** Loads the module anew, as after a restart of the app. Only the stored data is kept. */
function startApp(): typeof import('./appIdentity') {
  // Clears the module registry, so that `deviceId` is null again. Without the mock, `require`
  // would also load a new storage module, not the one that the tests inspect.
  jest.resetModules();
  jest.doMock('@/platform/storage/keyValueStorage', () => ({ keyValueStorage }));
  return require('./appIdentity');
}

test('the device id stays the same after a restart', async () => {
  const first = startApp();
  expect(first.getDeviceInfo().device_id).toBeNull();
  const id = await first.findOrCreateDeviceId();
  expect(first.getDeviceInfo().device_id).toBe(id);

  const second = startApp();
  expect(await second.findOrCreateDeviceId()).toBe(id);
});

test('an id that could not be stored is not used as the device id', async () => {
  const identity = startApp();
  // Removes the id that the previous test stored. With it, nothing would be written, and the write
  // couldn't fail.
  await keyValueStorage.removeItem('deviceId');
  const log = jest.spyOn(console, 'error').mockImplementation();
  // Only the first write fails; the second attempt below reaches the real storage.
  const write = jest.spyOn(keyValueStorage, 'setItem').mockRejectedValueOnce(new Error('disk full'));

  await expect(identity.findOrCreateDeviceId()).rejects.toThrow('failed to findOrCreateDeviceId');
  expect(identity.getDeviceId()).toBeNull();
  await expect(identity.findOrCreateDeviceId()).resolves.toMatch(/^[0-9a-f-]{36}$/);
  write.mockRestore();
  log.mockRestore();
});
