/*
 * Holds the two components that let a person answer one survey question, by a single choice or by
 * several. Both keep the answer inside the `question` model: a tap makes a changed copy by the
 * survey rules, and typed text is written into it as `resposta`. The shared base class links the
 * text control with the model, and the model hands each change to the parent.
 */
import {
  Component,
  Directive,
  ElementRef,
  Injector,
  OnInit,
  afterNextRender,
  computed,
  inject,
  input,
  model,
  output,
  viewChild,
} from '@angular/core';
import { FormControl, Validators } from '@angular/forms';
import { ModalInjectable } from '../../core/feedback/modal-injectable';
import { Texts } from '../../core/text/texts';
import { SurveyAlternative, SurveyQuestion } from '../../core/users/survey-service';
import { AssetIcon } from '../../shared/components/asset-icon';
import { FormField } from '../../shared/components/form-field/form-field';
import { chooseOnly, instructionOf, toggle, wantsText } from './survey-rules';

/** What the two kinds of question share; they differ in what a tap on an alternative does. */
@Directive({ host: { class: 'stack' } })
abstract class SurveyAnswers implements OnInit {
  private readonly injector = inject(Injector);
  /**
   * Undefined while the template renders no text field.
   */
  private readonly textField = viewChild<FormField, ElementRef<HTMLElement>>(FormField, { read: ElementRef });

  /** With the person's choices in it. */
  readonly question = model.required<SurveyQuestion>();
  readonly bucket = input<string>();
  readonly onBackPressed = output();

  protected abstract readonly several: boolean;
  protected readonly resposta = new FormControl('', { nonNullable: true, validators: Validators.required });
  protected readonly showTextAnswer = computed(() => wantsText(this.question()));
  protected readonly instruction = computed(() => instructionOf(this.question()));

  /**
   * The first value is set before subscribing, so filling in the stored text is not reported to
   * the parent as a change.
   */
  ngOnInit(): void {
    this.resposta.setValue(this.question().resposta ?? '');
    this.resposta.valueChanges.subscribe((resposta) => this.question.update((question) => ({ ...question, resposta })));
  }

  protected abstract selectResponse(alternative: SurveyAlternative): void;

  /**
   * The rules may have emptied the text, so the control has to follow. It does so without an
   * event, since the question just set already holds that text. Scrolling waits for the next
   * render, because the text field may only appear then; the injector is passed because a tap runs
   * outside an injection context.
   */
  protected take(changed: SurveyQuestion): void {
    this.question.set(changed);
    this.resposta.reset(changed.resposta ?? '', { emitEvent: false });
    afterNextRender(() => this.textField()?.nativeElement.scrollIntoView({ block: 'center' }), {
      injector: this.injector,
    });
  }
}

@Component({
  selector: 'survey-just-answer',
  templateUrl: './survey-answers.html',
  styleUrl: './survey-answers.css',
  imports: [AssetIcon, FormField],
})
export class SurveyJustAnswer extends SurveyAnswers {
  protected readonly several = false;

  protected selectResponse(alternative: SurveyAlternative): void {
    this.take(chooseOnly(this.question(), alternative));
  }
}

@Component({
  selector: 'survey-multiples-answers',
  templateUrl: './survey-answers.html',
  styleUrl: './survey-answers.css',
  imports: [AssetIcon, FormField],
})
export class SurveyMultiplesAnswers extends SurveyAnswers {
  private readonly modals = inject(ModalInjectable);
  private readonly texts = inject(Texts);

  protected readonly several = true;

  protected selectResponse(alternative: SurveyAlternative): void {
    const changed = toggle(this.question(), alternative);
    // Undefined means the limit is reached: the question stays as it is and the person is told the
    // limit. A question without a limit does not get past this line.
    if (changed) return this.take(changed);
    const most = String(this.question().respostasPermitidas);
    const message = this.texts.of('TEXT.survey.maxSelect').replace('@replace', most);
    this.modals.presentOnce('GenericRequestErrorPage', { message });
  }
}
