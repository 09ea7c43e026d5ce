/*
 * Declares the popup of an episode, which stands between the map and the choice of friends. It is
 * made with CreatePopup and then filled with OpenPop; UpdateSelectStage is public so that a stage
 * can be chosen from outside.
 */
#pragma once

#include "client/stages/story/episode/LordOfStarRewardItemSlot.h"
#include "client/ui/PopUpBase.h"
#include "engine/core/Vector.h"
#include "protocol/LordOfStarDataExtensions.h"

class Image;
class LordOfStarStageInfoScroll;
class LordOfStarStageInfoSrcollController;
class Slider;
class Sprite;
class TextLabel;
struct LordOfStarCSVData;

// An episode: its stages, who waits at the chosen one, and the rewards for its stars.
class PopLordOfStarEpisodeInfo : public PopUpBase {
    COMPONENT(PopLordOfStarEpisodeInfo, PopUpBase)
public:
    static Ref<PopLordOfStarEpisodeInfo> CreatePopup() {
        return CreateFrom<PopLordOfStarEpisodeInfo>("Popup/LordOfStar/PopLordOfStarEpisodeInfo");
    }
    void OpenPop(const LordOfStarEpisodeKey& episode); // closes at once when there is no such episode
    void UpdateSelectStage(int id);

protected:
    // Undoes what OpenPop has put on the status bar, so each way out has to pass through it.
    void ClosePop() override;

private:
    void SetInfoUI(const LordOfStarCSVData& stage);
    void ShowOpponent(const LordOfStarCSVData& stage);
    void SetStarMissionUI();
    void FillStarBar(int stars);
    void OnClickGetEpisodeReward(int rewardIndex);
    Task<> GetEpisodeReward();
    void OnClickSelectFriend();
    void OpenSelectFriend(bool fadesIn);

    std::vector<LordOfStarRewardItemSlot> _rewardItemSlots;
    std::vector<Ref<Image>> _dots; // below the rewards
    Shared<Sprite> _dotOnSprite;
    Ref<Slider> _starMissionSlider;
    Ref<TextLabel> _starCountText;
    Ref<LordOfStarStageInfoSrcollController> _lordOfStarStageInfoSrcollController;
    Ref<LordOfStarStageInfoScroll> _lordOfStarStageInfoScroll;
    Ref<Image> _profileImage;
    Ref<TextLabel> _stageText, _stageInfoText, _difficultyText, _gameModeText;
    Color _normalColor, _hardColor, _masterColor;
    Ref<Image> _gameModeImage;

    LordOfStarEpisodeKey _episode;
    // 0 until UpdateSelectStage has found a stage; till then the way to the friends stays shut.
    int _stageId = 0; // of the chosen one
    // Runs while a reward is being asked for and holds back a second request.
    TaskHandle _claim;
    // Kept so that a new fill can cancel the one before.
    TweenHandle _starBar;
};
