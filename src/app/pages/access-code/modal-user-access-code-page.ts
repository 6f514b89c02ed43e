import { Component } from '@angular/core';

@Component({ selector: 'page-modal-user-access-code', template: '' })
export class ModalUserAccessCodePage {}
