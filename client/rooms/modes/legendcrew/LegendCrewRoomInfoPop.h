#pragma once

#include "client/data/CSVTable.h"
#include "client/data/tables/NpcTables.h"
#include "client/ui/PopUpBase.h"

class Button;
class Image;
class ObtainItemListUI;
class TextLabel;

struct LegendCrewDifficultyButton {
    RECORD(LegendCrewDifficultyButton)
    LegendCrewDifficulty Difficulty{};
    Ref<Button> Button;
    Ref<SceneObject> Lock; // is seen by who can't choose
};

// All about the crew against which the room dances. The master leafs through the others, and chooses.
class LegendCrewRoomInfoPop : public PopUpBase {
    COMPONENT(LegendCrewRoomInfoPop, PopUpBase)
public:
    static Ref<LegendCrewRoomInfoPop> CreatePopup() {
        return CreateFrom<LegendCrewRoomInfoPop>("Popup/Room/LegendCrewRoomInfoPop");
    }
    void OpenPop();
    void ShowChosen(); // the room's crew, also once another one was chosen

private:
    void SetCrewData();
    void SetButtons();
    void Browse(int step);
    void ChangeDifficulty(LegendCrewDifficulty difficulty);

    void OnClickConfirm();
    void OnClickLeftButton() { Browse(-1); }
    void OnClickRightButton() { Browse(1); }

    Ref<Image> _crewThumbnailImage, _ticketImage, _gameModeImage;
    Ref<TextLabel> _levelText, _crewNameText, _ticketInfoText, _ruleText, _keyText, _bpmText;
    Ref<Button> _leftArrowButton, _rightArrowButton;
    std::vector<LegendCrewDifficultyButton> _difficultyButtons;
    Ref<ObtainItemListUI> _rewardList; // for a victory

    std::vector<TableRow<LegendCrewCSVData>> _currentCSVList; // the crews of the room's game
    std::vector<int64_t> _currentCrewGroupIdList;
    TableRow<LegendCrewCSVData> _csvData; // the one that is shown
    int64_t _currentIndex = 0;            // the place of its group in the list of groups
};
