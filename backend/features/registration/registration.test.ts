/*
 * Drives the registration routes with requests and checks what the caller gets back. The first
 * test walks one path in a fixed order: name the responsible, ask for access, send the SMS, sign
 * in, list the passengers. Each step needs the state left by the one before it. The second tries
 * three pairs of CPF and phone against a responsible who belongs to another family.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { accounts } from '../../accounts.ts';
import { DEVICE, SERVICE, browser } from '../../testing.ts';

const { step2, family } = accounts;
const RESP = `/pax/${step2.paxId}/resp`;

test('a responsible whom a passenger names can sign in with the SMS, and finds the passenger', async () => {
  const { ask, log } = await browser();
  const celular = '11987654321';
  await ask('Tormi', 'PUT', RESP, SERVICE, { nome: 'Lúcia Costa', cpf: '52998224725', respTel: celular });
  const access = { celular, paxId: step2.paxId, ...DEVICE, ip: '0.0.0.0.0' };
  await ask('Tormi', 'POST', '/usuarios/responsavel/acesso', SERVICE, access);
  // The punctuated number reaches the same account, because the SMS route strips it down to
  // 11987654321.
  const sms = { nome: step2.nome, responsavelNome: 'Lúcia Costa', celular: '(11) 9 8765-4321' };
  await ask('Quendo', 'POST', '/drive/comissao/responsavel/sms', SERVICE, sms);

  const senha = (await log()).sent[0]?.senha;
  const { body } = await ask('Tormi', 'POST', '/usuarios/login', {}, { celular, senha, ...DEVICE, versao: '1' });
  const path = `/usuarios/${body.usuario.id}/passageiros`;
  const passengers = await ask<{ paxId: number }[]>('Tormi', 'GET', path, { Authorization: body.token });
  assert.deepEqual(
    passengers.body.map(({ paxId }) => paxId),
    [step2.paxId],
  );
});

test("another family's responsible is joined only with both the CPF and the phone", async () => {
  const { ask } = await browser();
  const refused = async (cpf: string, respTel: string): Promise<boolean> =>
    Boolean((await ask('Tormi', 'PUT', RESP, SERVICE, { nome: family.nome, cpf, respTel })).body.error);
  // Refused attempts save nothing, so the last call still meets the family's record as it was.
  assert.equal(await refused(family.cpf, '11987654321'), true);
  assert.equal(await refused('52998224725', family.celular), true);
  assert.equal(await refused(family.cpf, family.celular), false);
});
