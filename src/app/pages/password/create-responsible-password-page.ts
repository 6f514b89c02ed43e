import { Component } from '@angular/core';

@Component({ selector: 'page-create-responsible-password', template: '' })
export class CreateResponsiblePasswordPage {}
