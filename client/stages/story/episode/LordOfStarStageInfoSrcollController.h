#pragma once

#include "client/ui/lists/TableViewController.h"
#include "protocol/LordOfStarDataExtensions.h"

// The stages of an episode, by their numbers.
class LordOfStarStageInfoSrcollController : public TableViewController<int> {
    COMPONENT(LordOfStarStageInfoSrcollController, TableViewController<int>)
public:
    void LoadData(const LordOfStarEpisodeKey& episode); // with the stage selected at which the player goes on
    void SelectStageItem(int id);
    void GetStageReward(int id);

private:
    Task<> StageReward(int id);
    float CellHeightAtIndex(int) override { return baseHeight; }

    float baseHeight = 96;
    TaskHandle _claim;
};
