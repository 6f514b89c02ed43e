import { Component } from '@angular/core';

/** Says that work is under way. Covers the pages, not the modals. */
@Component({
  selector: 'loading-component',
  template: `
    <div class="loading" role="status" aria-label="Carregando">
      <div id="spinner-container">
        <div class="spinner">
          <div class="dot1"></div>
          <div class="dot2"></div>
        </div>
      </div>
    </div>
  `,
  styles: `
    .loading {
      position: fixed;
      inset: 0;
      z-index: 1000;
      display: grid;
      place-items: center;
      background: rgb(247 244 239 / 70%);
      animation: appear 200ms 150ms both;
    }
    /* Opened by its name, it is a sheet that can be left: no work would ever take it away. */
    :host(.ion-page) .loading {
      position: static;
      height: 160px;
      background: none;
    }
    .spinner {
      position: relative;
      width: 56px;
      height: 56px;
      animation: turn 1.6s linear infinite;
    }
    .dot1,
    .dot2 {
      position: absolute;
      left: 14px;
      width: 28px;
      height: 28px;
      border-radius: 50%;
      background: var(--ocean);
      animation: pulse 1.6s ease-in-out infinite;
    }
    .dot2 {
      bottom: 0;
      background: var(--coral);
      animation-delay: -0.8s;
    }
    @keyframes appear {
      from {
        opacity: 0;
      }
    }
    @keyframes turn {
      to {
        rotate: 1turn;
      }
    }
    @keyframes pulse {
      0%,
      100% {
        scale: 0;
      }
      50% {
        scale: 1;
      }
    }
  `,
})
export class LoadingComponent {}
