/*
 * Checks whose name acceptingName returns for a stored login: the passenger's if there is one,
 * else the user's.
 */
import { TestBed } from '@angular/core/testing';
import { LoginResponse } from '../../core/session/session-records';
import { SessionStore } from '../../core/session/session-store';
import { acceptingName } from './accepting-name';

it.each([
  ['the passenger', { id: 8, nome: 'Caio' }, 'Caio'],
  ['the user, where the passenger has no name', { id: 8 }, 'Ana'],
  ['the user, where there is no passenger', undefined, 'Ana'],
])('what is accepted names %s', (_, passageiro, name) => {
  const session = TestBed.inject(SessionStore);
  // The cast allows a login with just the fields these cases need; user Ana is the same in each
  // row.
  session.setSessionResponsible({ usuario: { id: 7, tipo: 1, nome: 'Ana' }, token: 't', passageiro } as LoginResponse);
  expect(acceptingName(session)).toBe(name);
});
