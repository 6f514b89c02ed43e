/** A passenger as the forms of the registration hold him. Phones, CPF and postal code may carry their masks. */
export interface PaxForm {
  name?: string;
  lastname?: string;
  /** The names between the first and the last. */
  middlename?: string | null;
  /** 1 male, 2 female. */
  gender?: number | string;
  /** "YYYY-MM-DD" on the way to the server; "DD/MM/YYYY" in a form that was filled from a record. */
  birthDate?: string;
  email?: string;
  numberCel?: string | null;
  numberPhone?: string | null;
  zipCode?: string;
  /** The street line. */
  street?: string;
  number?: string;
  complement?: string | null;
  /** The district. */
  neighborhood?: string;
  state?: string;
  city?: string;
  rg?: string;
  cpf?: string | null;
  paxId?: number;
}

/** What a passenger types about the responsible. */
export interface RespDraft {
  respName?: string;
  respEmail?: string;
  respCpf?: string;
  respNumberCel?: string;
  respRg?: string;
  kinshipId?: number;
  paxId?: number;
}

/** An interrupted registration resumes from this; `view` names the page that wrote last. */
export type PaxDraft = PaxForm & RespDraft & { view?: string };

/** `status` 1 comes with what was found, 2 says that there is nothing. */
export type Found<T> = (T & { status: 1 }) | { status: 2 };

/** A passenger as it is sent. What is empty is left out. */
export interface PaxPayload {
  nome?: string;
  sobrenome?: string;
  sobrenomeCompleto?: string;
  sexo?: number | string;
  nascimentoData?: string;
  email?: string;
  celular?: string;
  cep?: string;
  logradouro?: string;
  numero?: string;
  bairro?: string;
  estado?: string;
  cidade?: string;
  rg?: string;
  fone?: string;
  cpf?: string;
  paxId?: number;
  complemento?: string;
  /** The user who is this passenger. */
  usuarioId?: number;
}

export interface RespPayload {
  nome: string;
  cpf?: string;
  respEmail?: string;
  respTel?: string;
  parentescoId?: number;
}

/** What the server says to a change; `error` is set when it refuses. */
export interface PaxAnswer {
  paxId?: number;
  message?: string;
  mensagem?: string;
  error?: unknown;
}

declare module '../session/session-keys' {
  interface SessionCustom {
    paxTemp: PaxDraft;
    /** The responsible as he was read, whom the draft corrects. */
    respOnFile: RespDraft;
  }
}
