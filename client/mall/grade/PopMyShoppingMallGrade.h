#pragma once

#include "client/data/tables/ShoppingMallTables.h"
#include "client/ui/PopUpBase.h"

class CanvasGroup;
class ShoppingMallGradeCardUI;
class ShoppingMallGradeConditionUI;
class Slider;
class TextLabel;

// The player's shopping grade: his card, how long it holds, and how far it is to the next one.
class PopMyShoppingMallGrade : public PopUpBase {
    COMPONENT(PopMyShoppingMallGrade, PopUpBase)
public:
    struct GradeChangeUIInfo {
        RECORD(GradeChangeUIInfo)
        ShoppingMallGrade GradeType{};
        Ref<ShoppingMallGradeCardUI> Card;
        Ref<CanvasGroup> Light; // bright for the player's own
    };

    static Ref<PopMyShoppingMallGrade> CreatePopup() {
        return CreateFrom<PopMyShoppingMallGrade>("Popup/Store/PopMyShoppingMallGrade");
    }
    void Open(); // shows itself once the servers have answered

private:
    Task<> Load();
    Task<> FollowSale();
    void UpdateUI();
    void OnClickGradeInfo();
    void OnClickNextGradeInfo();
    void OnClickSeasonGuide();
    void OnClickBlackMembership();

    Ref<SceneObject> _uiGroup;
    std::vector<GradeChangeUIInfo> _changeUIGroup; // the line of all grades
    Ref<ShoppingMallGradeCardUI> _gradeInfoCard;
    Ref<TextLabel> _gradeInfoValidPeriodText;
    Ref<Slider> _gradeLine;
    Ref<ShoppingMallGradeConditionUI> _seasonInfo;
    Ref<SceneObject> _blackMembershipObject, _maxGradeObject, _defaultDesObject; // one of them
};
