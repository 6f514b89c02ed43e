/*
 * Checks with fake timers that a mailer which never answers holds a form up for ten seconds at
 * most.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormGroup } from '@angular/forms';
import { ServicesProvider } from '../../../core/users/services-provider';
import { fieldControl } from './field-control';
import { MailCheck } from './mail-check';

/**
 * `MailCheck` injects its services, so it has to be made while a component is constructed.
 */
@Component({ template: '' })
class Page {
  readonly form = new FormGroup({ email: fieldControl('email') });
  readonly check = new MailCheck(this.form.controls.email);
}

it('a form that goes on without the mailer waits ten seconds for it at most', async () => {
  vi.useFakeTimers();
  try {
    // Never settles, so only the time limit can end the wait.
    const checkEmail = (): Promise<boolean> => new Promise(() => undefined);
    TestBed.configureTestingModule({ providers: [{ provide: ServicesProvider, useValue: { checkEmail } }] });
    const { form, check } = TestBed.createComponent(Page).componentInstance;
    // An invalid form would end before the mailer is asked.
    form.setValue({ email: 'ana@x.example' });
    const next = vi.fn();
    void check.submit(next);
    await vi.advanceTimersByTimeAsync(10_000);
    expect(next).toHaveBeenCalledTimes(1);
  } finally {
    vi.useRealTimers();
  }
});
