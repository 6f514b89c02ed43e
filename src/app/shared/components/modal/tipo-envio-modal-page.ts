import { Component } from '@angular/core';

@Component({ selector: 'page-tipo-envio-modal', template: '' })
export class TipoEnvioModalPage {}
