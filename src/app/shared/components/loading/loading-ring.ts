import { Component } from '@angular/core';

/** Turns in the place of what is still coming, and says so. In a button, whose label says it, the bare class will do. */
@Component({
  selector: 'loading-ring',
  template: '',
  host: { class: 'loading-ring', role: 'status', 'aria-label': 'Carregando' },
})
export class LoadingRing {}
