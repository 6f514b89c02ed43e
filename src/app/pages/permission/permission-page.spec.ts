/*
 * Runs the permission page against a pretended phone: the flags variable says what the system
 * allows, and the mocks for requests, settings and alerts stand in for the device. Each test opens
 * the page for a platform, clicks toggles by their title and waits until they show what the flags
 * say. Together they cover the rows per platform, the answers to a request and the way through the
 * settings.
 */
import { ComponentFixture, TestBed } from '@angular/core/testing';
import { RequestNativePermissions } from '../../core/device/request-native-permissions';
import { PermissionFlags, VerifyNativePermissions } from '../../core/device/verify-native-permissions';
import { Alerts, Choice } from '../../core/feedback/alerts';
import { SessionStore } from '../../core/session/session-store';
import { PermissionPage } from './permission-page';

type Platform = 'Android' | 'iOS' | 'Browser';

/**
 * The rows show the text keys themselves here, so the tests find them by key.
 */
const CAMERA = 'TEXT.permissions.title.title1';
const STORAGE = 'TEXT.permissions.title.title2';

describe('PermissionPage', () => {
  /** What the phone allows. */
  let flags: PermissionFlags;
  const requests = { requestCameraAutorization: vi.fn(), requestExternalStorage: vi.fn() };
  const verify = { getPermissions: vi.fn(), openNativeSettings: vi.fn() };
  const alerts = { choose: vi.fn<(choice: Choice<boolean>) => Promise<boolean>>() };
  let fixture: ComponentFixture<PermissionPage>;

  async function open(platform: Platform, perm = false): Promise<void> {
    // Must come before the component is created, because the page builds its list from the
    // platform in a field initializer.
    TestBed.inject(SessionStore).setCustom('platform', platform);
    fixture = TestBed.createComponent(PermissionPage);
    fixture.componentRef.setInput('perm', perm);
    await fixture.whenStable();
  }

  const element = (): HTMLElement => fixture.nativeElement as HTMLElement;
  const toggles = (): Record<string, boolean> =>
    Object.fromEntries(
      [...element().querySelectorAll('label')].map((row) => [
        row.textContent!.trim(),
        row.querySelector('input')!.checked,
      ]),
    );

  async function toggle(title: string): Promise<void> {
    const row = [...element().querySelectorAll('label')].find(({ textContent }) => textContent!.trim() === title)!;
    // The click flips the control first, so the page's handler already sees the value that the
    // person asked for.
    row.querySelector('input')!.click();
    await fixture.whenStable();
  }

  beforeEach(() => {
    vi.resetAllMocks();
    // Storage starts as allowed, so that there is one permission to give and one to take back.
    flags = { camera: false, location: false, storage: true };
    // Set again for each test because the reset above drops it. It reads the variable at the time
    // of the call and returns a copy, so a later change reaches the page only with its next read.
    verify.getPermissions.mockImplementation(async () => [{ ...flags }]);
    TestBed.configureTestingModule({
      providers: [
        { provide: RequestNativePermissions, useValue: requests },
        { provide: VerifyNativePermissions, useValue: verify },
        { provide: Alerts, useValue: alerts },
      ],
    });
  });

  // Storage is listed on Android alone, and a browser has no rows at all. The page's own back
  // button is missing when it was opened from the menu.
  it.each<[Platform, boolean, object, boolean]>([
    ['Android', false, { [CAMERA]: false, [STORAGE]: true }, true],
    ['iOS', true, { [CAMERA]: false }, false],
    ['Browser', false, {}, true],
  ])('shows on %s (from the menu: %s) what can be allowed there', async (platform, perm, shown, backButton) => {
    await open(platform, perm);
    expect(toggles()).toEqual(shown);
    expect(element().textContent!.includes('TEXT.back')).toBe(backButton);
  });

  // The first case also changes the flag, because the page does not go by 'granted' but reads the
  // permissions again. A rejected request ends in the same reading and turns the toggle back.
  it.each([
    ['given', async () => ((flags.camera = true), 'granted'), true],
    ['refused for now', async () => 'prompt-with-rationale', false],
    ['not to be had', async () => Promise.reject(new Error('busy')), false],
  ])('shows what the system says after a permission was %s', async (_, request, shown) => {
    requests.requestCameraAutorization.mockImplementation(request);
    await open('Android');
    await toggle(CAMERA);
    await vi.waitFor(() => expect(toggles()[CAMERA]).toBe(shown));
    expect(alerts.choose).not.toHaveBeenCalled();
  });

  it.each([
    ['a permission refused for good', CAMERA, 'TEXT.permissions.text2', false],
    ['a permission to take back', STORAGE, 'TEXT.permissions.text1', true],
  ])('leads to the settings for %s', async (_, title, message, before) => {
    requests.requestCameraAutorization.mockResolvedValue('denied');
    // The answer is held back so that the toggle can be checked while the question is still open.
    let answer!: (settings: boolean) => void;
    alerts.choose.mockImplementation(() => new Promise((resolve) => (answer = resolve)));
    await open('Android');

    await toggle(title);
    expect(alerts.choose.mock.lastCall![0]).toMatchObject({ message, dismissable: false });
    // Until the question is answered the toggle shows the wish, not the system's state; declining
    // then sets it back.
    expect(toggles()[title]).toBe(!before);
    answer(false);
    await vi.waitFor(() => expect(toggles()[title]).toBe(before));
    expect(verify.openNativeSettings).not.toHaveBeenCalled();

    await toggle(title);
    answer(true);
    await vi.waitFor(() => expect(verify.openNativeSettings).toHaveBeenCalledOnce());
    // Plays the person's visit to the settings: both flags change, and the visibility event makes
    // the page read them again.
    flags = { camera: true, location: false, storage: false };
    document.dispatchEvent(new Event('visibilitychange'));
    await vi.waitFor(() => expect(toggles()).toEqual({ [CAMERA]: true, [STORAGE]: false }));
  });
});
