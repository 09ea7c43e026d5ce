#pragma once

#include "client/data/CSVTable.h"
#include "client/data/tables/PlayerTables.h"
#include "client/ui/lists/TableViewController.h"
#include "engine/core/Vector.h"

class Button;
class Image;
class Sprite;
class TextLabel;

// The stages of a promotion, side by side.
class DancerGradePromotion_StageScrollController
    : public TableViewController<TableRow<DancerGradePromotionStageCSVData>> {
    COMPONENT(DancerGradePromotion_StageScrollController,
              TableViewController<TableRow<DancerGradePromotionStageCSVData>>)
public:
    void LoadData(int dancerGrade);
    int DancerGrade() const { return _curDancerGrade; }
    void SetPassed(bool isPassed) { _clearObject->SetActive(isPassed); }

private:
    Ref<SceneObject> _clearObject; // over those of a passed grade
    int _curDancerGrade = 0;
};

// A stage: how and to what one dances there, and whether it is locked, open for how long, or cleared.
class DancerGradePromotion_StageScrollItem : public TableViewCell<TableRow<DancerGradePromotionStageCSVData>> {
    COMPONENT(DancerGradePromotion_StageScrollItem, TableViewCell<TableRow<DancerGradePromotionStageCSVData>>)
public:
    void UpdateContent(const TableRow<DancerGradePromotionStageCSVData>& stage) override;
    void RefreshContent() override { UpdateUI(); }

private:
    void UpdateUI();
    void UpdateUI_Mode(bool isNext); // it can be danced, at once or with a ticket
    void UpdateUI_Music(bool isNext);
    void UpdateUI_StageTimer(bool isOpen);
    void OnClickSelect();

    Ref<Image> _gameModeTextBg, _gameModeImage;
    Shared<Sprite> _gameModeTextBgOnSprite, _gameModeTextBgOffSprite;
    Ref<TextLabel> _gameModeText, _musicTitleText, _bpmText;
    Color _gameModeTextOnColor{250 / 255.f, 221 / 255.f, 101 / 255.f, 1};
    Color _gameModeTextOffColor{193 / 255.f, 193 / 255.f, 193 / 255.f, 1};
    Color _musicTextOnColor{1, 1, 1, 1}, _musicTextOffColor{130 / 255.f, 130 / 255.f, 130 / 255.f, 1};
    Ref<SceneObject> _timerGroup;
    Ref<TextLabel> _timeText;
    Ref<SceneObject> _ticketGroup; // while it waits for one
    Ref<SceneObject> _clearObject, _lockObject;
    Ref<Button> _selectBtn;

    int _curDancerGrade = 0;
    TableRow<DancerGradePromotionStageCSVData> _stageTableData;
};
