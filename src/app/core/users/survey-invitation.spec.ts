import { TestBed } from '@angular/core/testing';
import { fakeServer } from '../../../testing/fake-server';
import { DeviceStore } from '../device/device-store';
import { ModalInjectable } from '../feedback/modal-injectable';
import { PageStack } from '../navigation/page-stack';
import { SurveyInvitation } from './survey-invitation';

const survey = { questionarioId: 1, questionario: [] };

it.each([
  { name: 'who has not answered', flag: false, answer: survey, asked: 1, opened: true, after: false },
  { name: 'who was invited', flag: true, answer: survey, asked: 0, opened: false, after: true },
  { name: 'who has answered', flag: false, answer: { cadastrado: true }, asked: 1, opened: false, after: true },
  { name: 'whom the server refuses', flag: false, answer: { error: {} }, asked: 1, opened: false, after: false },
])('the survey check for $name', async ({ flag, answer, asked, opened, after }) => {
  const server = fakeServer(() => answer);
  vi.spyOn(globalThis, 'fetch').mockImplementation(server.fetch);
  const push = vi.spyOn(TestBed.inject(PageStack), 'push').mockResolvedValue(true);
  vi.spyOn(TestBed.inject(ModalInjectable), 'presentOnce').mockImplementation((_, params) =>
    (params?.['onConfirm'] as () => void)(),
  );
  const store = TestBed.inject(DeviceStore);
  await store.set('SurveyModalShowing', flag);

  await TestBed.inject(SurveyInvitation).loadSurvey();
  expect(server.requests).toHaveLength(asked);
  expect(push.mock.calls).toEqual(opened ? [['SurveyPage', { survey }]] : []);
  expect(await store.get('SurveyModalShowing')).toBe(after);
});
