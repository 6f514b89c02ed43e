/*
 * Shows one teacher request from the record handed over by the page that pushed it. It fetches
 * nothing itself, so what it shows is as old as the list it came from. It can also lead on to the
 * contact page.
 */
import { Component, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { PageStack } from '../../core/navigation/page-stack';
import { MomentDatePipe } from '../../core/text/pipes';
import { TranslatePipe } from '../../core/text/texts';
import { EmptyState } from '../../shared/components/empty-state';
import { PageHeader } from '../../shared/components/page-header/page-header';
import { ValueLine } from '../../shared/components/value-line';
import { RequestStatus } from './request-status';
import { TeacherRequest } from './teacher-request';

/** One request of a teacher, as the list had it. */
@Component({
  selector: 'page-sou-professor-view',
  templateUrl: './sou-professor-view-page.html',
  styleUrl: './sou-professor-view-page.css',
  imports: [EmptyState, IonContent, MomentDatePipe, PageHeader, RequestStatus, TranslatePipe, ValueLine],
})
export class SouProfessorViewPage {
  private readonly stack = inject(PageStack);

  /**
   * Not a required input: it is undefined when the page is opened without a record, and readers
   * have to allow for that.
   */
  readonly params = input<TeacherRequest>();

  protected contactModal(): void {
    void this.stack.push('ContactCenterPage');
  }
}
