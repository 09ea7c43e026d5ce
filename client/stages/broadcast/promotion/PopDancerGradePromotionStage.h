#pragma once

#include "client/data/CSVTable.h"
#include "client/ui/PopUpBase.h"
#include "engine/task/Task.h"

class BaseItemSlotUI;
class Button;
class Image;
class TextLabel;
struct DancerGradePromotionStageCSVData;

// One stage of a promotion: what has to be reached there, what it brings, and how long it is still open. A ticket opens
// it, and the dance begins at once.
class PopDancerGradePromotionStage : public PopUpBase {
    COMPONENT(PopDancerGradePromotionStage, PopUpBase)
public:
    struct MissionUIInfo {
        RECORD(MissionUIInfo)
        Ref<SceneObject> _groupObject;
        Ref<TextLabel> TypeText, ValueText;
    };
    static Ref<PopDancerGradePromotionStage> CreatePopup();
    void Open(int dancerGrade, int promotionStageIndex);

private:
    bool IsValidPromotionStage() const; // of the promotion that is open, and not cleared
    void UpdateUI();
    void UpdateUI_Mission();
    void UpdateUI_Music();
    void UpdateUI_StageTimer();
    void UpdateUI_Btn();
    void OnClickConfirm();
    Task<> OpenAndPlay();
    Task<bool> OpenWithTicket();
    Task<> PlayPromotionStage();

    Ref<TextLabel> _gameModeText;
    Ref<Image> _gameModeImage;
    Ref<SceneObject> _timerGroup;
    Ref<TextLabel> _timeText;
    std::vector<MissionUIInfo> _missionUIInfos;
    Ref<TextLabel> _musicTitleText, _bpmText, _gameroomText, _gamemodeKeyType;
    Ref<BaseItemSlotUI> _reward;
    Ref<TextLabel> _desText;
    Ref<Button> _confirmBtn;
    Ref<SceneObject> _confirmBtn_OpenObject, _confirmBtn_PlayObject; // its two looks
    Ref<Image> _confirmBtn_OpenItemIconImage;

    int _curDancerGrade = 0;
    TableRow<DancerGradePromotionStageCSVData> _stageTableData;
    TaskHandle _playActionCor;
};
