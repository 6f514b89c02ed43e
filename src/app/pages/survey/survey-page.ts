/*
 * Leads through the questionnaire and sends the answers at its end. The record comes from the
 * opener or is loaded at the start, and `questions` is a working copy derived from it, in which
 * `keep` replaces the current question by its answered version. `index` picks the question on
 * show; moving on checks it for an answer, except on the last one, where saving begins after a
 * confirmation. Nothing reaches the server before that.
 */
import {
  Component,
  ElementRef,
  Injector,
  OnInit,
  afterNextRender,
  computed,
  inject,
  input,
  linkedSignal,
  signal,
  viewChild,
} from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { ModalInjectable } from '../../core/feedback/modal-injectable';
import { pageRequests } from '../../core/feedback/page-requests';
import { singleRun } from '../../core/feedback/single-run';
import { PageStack } from '../../core/navigation/page-stack';
import { restAsPartMoves } from '../../core/navigation/rest-after-change';
import { Texts, TranslatePipe } from '../../core/text/texts';
import { SurveyQuestion, SurveyRecord, SurveyService } from '../../core/users/survey-service';
import { NotLoaded } from '../../shared/components/not-loaded';
import { PageHeader } from '../../shared/components/page-header/page-header';
import { StepSliderComponent } from '../../shared/components/step-slider';
import { SurveyJustAnswer, SurveyMultiplesAnswers } from './survey-answers';
import { QuestionKind, answerOf, missingAnswer } from './survey-rules';

/** The operator's questionnaire, one question at a time. */
@Component({
  selector: 'page-survey',
  templateUrl: './survey-page.html',
  imports: [
    IonContent,
    NotLoaded,
    PageHeader,
    StepSliderComponent,
    SurveyJustAnswer,
    SurveyMultiplesAnswers,
    TranslatePipe,
  ],
  styles: `
    ion-content:first-child .page {
      padding-top: calc(4px + env(safe-area-inset-top));
    }
    step-slider {
      padding-block: 4px;
    }
  `,
})
export class SurveyPage implements OnInit {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly injector = inject(Injector);
  private readonly modals = inject(ModalInjectable);
  protected readonly requests = pageRequests();
  private readonly stack = inject(PageStack);
  private readonly surveyService = inject(SurveyService);
  private readonly texts = inject(Texts);
  private readonly content = viewChild.required(IonContent);

  /** From an opener that has loaded it already. */
  readonly survey = input<SurveyRecord>();

  protected readonly kinds = QuestionKind;
  protected readonly record = linkedSignal(() => this.survey());
  /**
   * Follows the record but can be written. Setting another record derives the list anew and drops
   * the answers kept so far.
   */
  protected readonly questions = linkedSignal(() => this.record()?.questionario ?? []);
  protected readonly index = signal(0);
  /** The side that the question comes in from. */
  protected readonly direction = signal(1);
  /**
   * Undefined while no question is loaded.
   */
  protected readonly current = computed(() => this.questions().at(this.index()));
  /**
   * With three questions, index 2 is the last (2 >= 2). An empty list counts as last too (0 >=
   * -1), but nextQuestion stops before using it.
   */
  protected readonly isLast = computed(() => this.index() >= this.questions().length - 1);

  async ngOnInit(): Promise<void> {
    if (!this.survey())
      await this.requests.load(
        () => this.surveyService.getSurvey(),
        (survey) => this.record.set(survey),
      );
  }

  protected keep(answered: SurveyQuestion): void {
    // Builds a new array, since changing the old one in place would not notify the signal's
    // readers.
    this.questions.update((questions) => questions.map((each, index) => (index === this.index() ? answered : each)));
  }

  /** The last question may stay without an answer. */
  protected nextQuestion(): void {
    const question = this.current();
    if (!question) return;
    const missing = missingAnswer(question);
    if (this.isLast()) void this.saveAnswers();
    else if (!missing) this.move(1);
    else this.modals.presentOnce('GenericRequestErrorPage', { message: this.texts.of(missing) });
  }

  /**
   * Goes back within the survey, and leaves the page from the first question.
   */
  protected readonly previousQuestion = (): void => {
    if (this.index() === 0) void this.stack.back();
    else this.move(-1);
  };

  /**
   * Does not check the range itself: its callers move forward only before the last question and
   * back only after the first.
   */
  private move(direction: 1 | -1): void {
    restAsPartMoves();
    this.direction.set(direction);
    this.index.update((index) => index + direction);
    void this.content().scrollToTop();
    // The heading of the new question exists only after the render. Focus goes there without
    // scrolling, so it does not disturb the scroll to the top.
    afterNextRender(() => this.host.querySelector('h1')?.focus({ preventScroll: true }), { injector: this.injector });
  }

  private readonly saveAnswers = singleRun(async () => {
    const confirmed = await this.modals.openConfirm({
      title: 'TEXT.survey.warning',
      message: 'TEXT.survey.confirmSaveAnswers',
      onSubmitMessage: 'TEXT.survey.yes',
      onDismissMessage: 'TEXT.survey.no',
    });
    if (!confirmed) return;
    // The record is certain to exist here, because nextQuestion starts the saving only with a
    // current question, which comes from the record.
    await this.requests.send(
      () => this.surveyService.saveSurvey(answerOf(this.record()!.questionarioId!, this.questions())),
      async () => {
        await this.modals.openGenericMessage({ message: 'TEXT.survey.thanksForAnswer' });
        // The person may have left while the thanks were showing; going back then would close some
        // other page.
        if (this.requests.shown) await this.stack.back();
      },
      { once: true },
    );
  });
}
