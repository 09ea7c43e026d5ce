#pragma once

#include "client/stages/story/academy/StarAcademyUtility.h"
#include "client/ui/PopUpBase.h"
#include "engine/task/Task.h"

class BaseItemSlotUI_Mini;
class Button;
class Image;
class StarAcademy_RoundMissionUI;
class TextLabel;

// A round of the academy: what is danced, its missions and its prize. The dance begins here, unless it is won already.
class StarAcademy_RoundPopUp : public PopUpBase {
    COMPONENT(StarAcademy_RoundPopUp, PopUpBase)
public:
    static Ref<StarAcademy_RoundPopUp> CreatePopup();
    void OpenPop(const StarAcademyUtility::RoundRow& tableData, bool isClear);

private:
    void SetGameModeUI();
    void OnClickGameStart();
    Task<> StartPlayGame();

    Ref<Image> _gameModeImage;
    Ref<TextLabel> _gameModeText, _keyOptionText, _teamOptionText, _bpmText;
    Ref<StarAcademy_RoundMissionUI> _missionUI;
    Ref<BaseItemSlotUI_Mini> _rewardItemSlot;
    Ref<SceneObject> _rewardDimdObject; // over a prize that he has
    Ref<Button> _gameStartButton, _confirmButton;

    StarAcademyUtility::RoundRow _curRoundtableData;
    TaskHandle _playActionCor;
};
