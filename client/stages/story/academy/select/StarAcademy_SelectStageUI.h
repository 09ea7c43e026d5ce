#pragma once

#include "client/base/CommonBehaviour.h"

class BaseItemSlotUI_Mini;
class StarAcademy_StageScrollController;
class StarAcademy_StageUI;
class TextLabel;

// The stages of the academy, and what each of them asks and gives. The player begins one of those that are open to him.
class StarAcademy_SelectStageUI : public CommonBehaviour {
    COMPONENT(StarAcademy_SelectStageUI, CommonBehaviour)
public:
    // What a stage gives for so many stars.
    struct RewardUI {
        RECORD(RewardUI)
        Ref<TextLabel> StarCount;
        Ref<BaseItemSlotUI_Mini> RewardSlot;
    };

    void Open();
    void Close();
    void SelectStage(int selectStageIndex);

private:
    void ShowDressCode();
    void ShowRewards();
    void OnClickSelectCompleteStage();
    Task<> SelectCompleteStage();

    Ref<SceneObject> _canvasBg;
    Ref<StarAcademy_StageUI> _stageUI;
    Ref<StarAcademy_StageScrollController> _stageScrollController;
    Ref<TextLabel> _stageNameText, _stageDescText;
    std::vector<Ref<BaseItemSlotUI_Mini>> _dressCodeSlots;
    Ref<TextLabel> _dressCodeSetBuffText;
    std::vector<RewardUI> _rewardUIs;
    Ref<SceneObject> _selectButtonObject, _lockMissionObject;
    Ref<TextLabel> _lockMissionNameText;

    int _currSelectStageIndex = 0;
    TaskHandle _selecting;
};
