/*
 * Declares the list cell of a stage, which remembers the stage's id and its lock but not its
 * progress. Refreshing therefore means running UpdateContent again with the remembered id.
 */
#pragma once

#include "client/stages/story/episode/LordOfStarRewardItemSlot.h"
#include "client/ui/lists/TableViewCell.h"

class CanvasGroup;
class Image;
class Sprite;
class TextLabel;
struct LordOfStarCSVData;

// A stage in the list of its episode.
class LordOfStarStageInfoScrollItem : public TableViewCell<int> {
    COMPONENT(LordOfStarStageInfoScrollItem, TableViewCell<int>)
public:
    void UpdateContent(int stageId) override;
    void RefreshContent() override { UpdateContent(_stageId); }
    // Gets the id of the selected stage, which need not be this cell's.
    void SelectContent(int stageId) override;

private:
    void ShowReward(const LordOfStarCSVData& stage, LordOfStarStageRewardState state);
    void OnClickStage();
    void OnClickStageReward();

    Ref<CanvasGroup> _canvasGroup; // of all but the background
    Ref<Image> _bgImage;
    Shared<Sprite> _selectSprite, _normalSprite;
    Ref<TextLabel> _stageNumberText, _stageNameText;
    std::vector<Ref<SceneObject>> _stars; // as many as were won
    LordOfStarRewardItemSlot _rewardItemSlot;
    Ref<SceneObject> _lockImage;

    // Stays 0 until the first UpdateContent.
    int _stageId = 0;
    // Starts locked, so a touch before the first content selects nothing.
    bool _isLock = true;
};
