#pragma once

#include "client/stages/story/academy/StarAcademyUtility.h"

class Image;
class TextLabel;

// The three missions of a round, with a star for each that is done.
class StarAcademy_RoundMissionUI : public CommonBehaviour {
    COMPONENT(StarAcademy_RoundMissionUI, CommonBehaviour)
public:
    void SetMissionUI(const StarAcademyRoundCSVData& round, PveMissionState missionState);

private:
    std::vector<Ref<Image>> _roundMissionImage;
    Shared<Sprite> _missionOnSprite, _missionOffSprite;
    std::vector<Ref<TextLabel>> _missionDescText;
};
