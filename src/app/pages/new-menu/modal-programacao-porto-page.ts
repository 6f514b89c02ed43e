import { Component } from '@angular/core';

@Component({ selector: 'page-modal-programacao-porto', template: '' })
export class ModalProgramacaoPortoPage {}
