#pragma once

#include "client/stages/story/academy/StarAcademyUtility.h"

class StarAcademy_StageMap;
class StarAcademy_StageStarUI;
class StarAcademy_StageUI_AllClear;
class StarAcademy_StageUI_ObtainBuff;

// The stage that is under way: its path, and over it the stars, what the player wears and holds, and the way to begin
// anew.
class StarAcademy_StageUI : public CommonBehaviour {
    COMPONENT(StarAcademy_StageUI, CommonBehaviour)
public:
    void Open(int currSelectStageIndex);
    void Close();

private:
    void SetRound();
    void EnterAnew();
    void OnClickDressCode();
    void OnClickBuff();
    void OnClickDressRoom();
    void OnClickReset();

    Ref<SceneObject> _canvasBg; // behind the choice of a stage; the path shows without it
    Ref<StarAcademy_StageMap> _stageMap;
    Ref<StarAcademy_StageStarUI> _stageStarUI;
    Ref<TextLabel> _remainTimeText;
    Ref<StarAcademy_StageUI_AllClear> _allClearUI;
    Ref<StarAcademy_StageUI_ObtainBuff> _obtainBuffUI;

    StarAcademyUtility::StageRow _currentStageTableData;
};
