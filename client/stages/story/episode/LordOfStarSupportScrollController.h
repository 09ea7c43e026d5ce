#pragma once

#include "client/stages/story/episode/LordOfStarSupportData.h"
#include "client/ui/lists/TableViewController.h"

class Button;

// Who can dance in the player's team: his friends, the best first, and then dancers whom the computer plays.
class LordOfStarSupportScrollController : public TableViewController<LordOfStarSupportData> {
    COMPONENT(LordOfStarSupportScrollController, TableViewController<LordOfStarSupportData>)
public:
    void LoadData(); // at first the best of them come along
    void SelectSupporter(const LordOfStarSupportData& supporter);

protected:
    void OnDisabled() override;

private:
    void MarkTeam();
    void UpdateGameStartButton();
    float CellHeightAtIndex(int) override { return baseHeight; }

    float baseHeight = 96;
    Ref<Button> _gameStartButton;
    Ref<SceneObject> _emptyGroup; // he dances alone
    bool _isinit = false;
};
