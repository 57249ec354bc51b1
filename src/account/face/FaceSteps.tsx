import type { ReactNode } from 'react';
import { FaceInIt, type FaceInItProps } from './FaceInIt';
import { FaceStatus } from './FaceStatus';
import { FailureNote } from './FailureNote';

interface Outcome {
  text: string;
  buttons?: ReactNode;
}

interface FaceStepsProps {
  step: 'init' | 'loading' | 'success' | 'failed';
  start: FaceInItProps;
  loadingText: string;
  success: Outcome;
  failure: Outcome;
}

/** What an enrolment and a check have in common: the start, the wait and how it ended. */
export function FaceSteps({ step, start, loadingText, success, failure }: FaceStepsProps) {
  switch (step) {
    case 'init':
      return <FaceInIt {...start} />;
    case 'loading':
      return <FaceStatus icon="face_pending" text={loadingText} />;
    case 'success':
      return <FaceStatus icon="face_success" text={success.text} extraClick={success.buttons} />;
    case 'failed':
      return (
        <FaceStatus
          icon="face_error"
          text={failure.text}
          extra={<FailureNote />}
          extraClick={failure.buttons}
        />
      );
  }
}
