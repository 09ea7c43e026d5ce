#pragma once

#include "client/base/CommonBehaviour.h"

class Image;
class LegendCrewRoomInfoPop;
class TextLabel;

// The banner of the crew against which a room dances. A touch opens the crews to choose from.
class GameRoomLegendCrewUI : public CommonBehaviour {
    COMPONENT(GameRoomLegendCrewUI, CommonBehaviour)
public:
    void SetEnableUI(bool enable) { GetObject().SetActive(enable); }
    void SetBanner(int64_t crewIndex);

private:
    void OnClickBanner();

    Ref<Image> _bannerImage;
    Ref<TextLabel> _crewText;
    Ref<LegendCrewRoomInfoPop> _chooser; // none while it is closed
};
