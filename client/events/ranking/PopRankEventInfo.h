#pragma once

#include "client/ui/PopUpBase.h"

class RankEventAwardScrollController;
class RankEventRewardScrollController;
class TextLabel;

// The whole standing of a ranking event, and what each place is worth.
class PopRankEventInfo : public PopUpBase {
    COMPONENT(PopRankEventInfo, PopUpBase)
public:
    static Ref<PopRankEventInfo> CreatePopup() { return CreateFrom<PopRankEventInfo>("Popup/Event/PopRankEventInfo"); }
    void Open(int eventIndex); // whose ranks have just come

private:
    Ref<TextLabel> _missionDescText;
    Ref<RankEventAwardScrollController> _rankEventAwardScrollController;
    Ref<RankEventRewardScrollController> _rankEventRewardScrollController;
};
