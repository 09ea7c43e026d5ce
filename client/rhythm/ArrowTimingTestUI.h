#pragma once

#include "client/rhythm/TimingTestUIBase.h"
#include "client/rhythm/notes/BeatTrack.h"

// The page of a mode with arrows: a cursor runs over a track, as in the dance.
class ArrowTimingTestUI : public TimingTestUIBase {
    COMPONENT(ArrowTimingTestUI, TimingTestUIBase)
public:
    void OpenUI() override;

protected:
    void HideBeat() override;
    void ShowBeat() override;

private:
    Ref<Transform> _judgeMentMoveObjectTransform; // the cursor
    Ref<Transform> _judgeMentObjectStartTransform, _judgeMentObjectEndTransform, _judgeMentObjectPerfectTransform;
    std::vector<AlphaAniImage> _quarterBeatSinAlphaAniImageList;
    BeatTrack _track;
};
