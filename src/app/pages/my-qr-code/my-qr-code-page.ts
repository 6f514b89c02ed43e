import { Component } from '@angular/core';

@Component({ selector: 'page-my-qr-code', template: '' })
export class MyQrCodePage {}
