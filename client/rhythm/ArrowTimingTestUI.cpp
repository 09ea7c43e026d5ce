/*
 * Moves a cursor along a track in time with the beat and pulses a list of images on the quarter
 * beat. OpenUI builds the track from three transforms before the base class opens the page, so
 * ShowBeat has it ready.
 */
#include "client/rhythm/ArrowTimingTestUI.h"

DESCRIBE(ArrowTimingTestUI, _judgeMentMoveObjectTransform, _judgeMentObjectStartTransform, _judgeMentObjectEndTransform,
         _judgeMentObjectPerfectTransform, _quarterBeatSinAlphaAniImageList)

void ArrowTimingTestUI::OpenUI() {
    _track =
        BeatTrack(*_judgeMentObjectStartTransform, *_judgeMentObjectEndTransform, *_judgeMentObjectPerfectTransform);
    TimingTestUIBase::OpenUI();
}

void ArrowTimingTestUI::HideBeat() { _judgeMentMoveObjectTransform->GetObject().SetActive(false); }

void ArrowTimingTestUI::ShowBeat() {
    // The cursor is placed before it is activated, so it does not appear at its old position.
    _track.Move(*_judgeMentMoveObjectTransform, IsTestUI() ? TestBeat() : CurrentBeat());
    _judgeMentMoveObjectTransform->GetObject().SetActive(true);
    for (const AlphaAniImage& image : _quarterBeatSinAlphaAniImageList) image.Pulse(CurrentQuarterBeat());
}
