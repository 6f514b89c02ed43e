/*
 * Loads the weather of one destination at the start, and again on a return to the page once there
 * is weather to show. Both go through `load` and differ only in how the request is made. One
 * signal holds the answer, and today's values, the sun times and the wind are computed from it, so
 * a new answer renews them together.
 */
import { Component, OnInit, computed, inject, input, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { onReturnToPage } from '../../../core/device/app-in-front';
import { pictureShare } from '../../../core/device/picture-share';
import { ModalInjectable } from '../../../core/feedback/modal-injectable';
import { Asking, QUIETLY, pageRequests } from '../../../core/feedback/page-requests';
import { PageStack } from '../../../core/navigation/page-stack';
import { TranslatePipe } from '../../../core/text/texts';
import { AssetIcon } from '../../../shared/components/asset-icon';
import { NotLoaded } from '../../../shared/components/not-loaded';
import { ToolParams } from '../tool-params';
import { ForecastSlider } from './forecast-slider';
import { DestinationWeather, WeatherDestinyRoute } from './weather-destiny-route';

/** The weather at the destination, as a picture to pass on. */
@Component({
  selector: 'page-weather-destiny',
  templateUrl: './weather-destiny-page.html',
  styleUrls: ['../poster.css', './weather-destiny-page.css'],
  imports: [AssetIcon, ForecastSlider, IonContent, NotLoaded, TranslatePipe],
})
export class WeatherDestinyPage implements OnInit {
  private readonly route = inject(WeatherDestinyRoute);
  private readonly stack = inject(PageStack);
  private readonly modals = inject(ModalInjectable);
  protected readonly requests = pageRequests();
  protected readonly picture = pictureShare({ needsPictures: true });

  readonly params = input<ToolParams>();
  protected readonly weather = signal<DestinationWeather | undefined>(undefined);
  protected readonly today = computed(() => this.weather()?.previsaoAtual);
  /**
   * "06:15" becomes '06' and '15'. Without an answer or without the time, `time` is undefined, but
   * both labels remain.
   */
  protected readonly sun = computed(() => [
    { label: 'Horário que o sol nasce', time: this.today()?.nascerSol?.split(':') },
    { label: 'Horário que o sol dorme', time: this.today()?.porSol?.split(':') },
  ]);
  /**
   * "12 km/h" leaves "12". A text without exactly ' km/h', the space included, comes through
   * unchanged.
   */
  protected readonly wind = computed(() => this.today()?.velocidadeVento?.replace(' km/h', ''));

  /**
   * While `weather` is still undefined, the `&&` stops before `load`, so a return repeats only a
   * loading that has already brought something.
   */
  constructor() {
    // It is today's that is shown, and passed on.
    onReturnToPage(() => this.weather() && this.load(QUIETLY));
  }

  ngOnInit(): void {
    this.load();
  }

  private load(asking?: Asking): void {
    const destinoId = this.params()?.destinoId;
    // Only undefined counts as missing, so a destination with id 0 is requested.
    if (destinoId === undefined) return this.modals.openModalErro();
    void this.requests.load(() => this.route.getWeather(destinoId), this.weather.set, asking);
  }

  protected goBack(): void {
    void this.stack.back();
  }
}
