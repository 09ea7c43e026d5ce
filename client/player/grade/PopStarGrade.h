#pragma once

#include "client/data/tables/PlayerTables.h"
#include "client/ui/PopUpBase.h"

class Image;
class Slider;
class Sprite;
class StarGradeScrollController;
class TextLabel;

// All dancer grades, with the player's own in the middle.
class PopStarGrade : public PopUpBase {
    COMPONENT(PopStarGrade, PopUpBase)
public:
    // How the cards of a group of grades look.
    struct ResourceInfo {
        RECORD(ResourceInfo)
        PopStarGradeResourceGroup GroupType{};
        Shared<Sprite> SlotSprite, SlotCenterSprite;
        Shared<Sprite> SlotFrameSprite;    // or none
        bool IsActiveCenterEffect = false; // light behind the badge of the selected card
    };
    static Ref<PopStarGrade> CreatePop();
    void OpenPop();
    const ResourceInfo* GetResourceInfo(PopStarGradeResourceGroup groupType) const;

private:
    void OnClickGuide();

    Ref<Image> _gradeImage;
    Ref<Slider> _expGauge;
    Ref<TextLabel> _expText, _levelText;
    Ref<StarGradeScrollController> _scrollController;
    std::vector<ResourceInfo> _resourceInfoList;
};
