/*
 * Declares the popup where the player fills the free places of a team with supporters and then
 * starts a stage. OpenPop names the stage, and the table row in _currentCSVData tells how large
 * the team is, so that row must be set before CurrentStageData or NeededSupportCount is called, as
 * both dereference it. Friends and waiting time each have a tab with a button, a text and a scroll
 * controller of its own, while the team they fill is shared.
 */
#pragma once

#include "client/data/CSVTable.h"
#include "client/data/tables/CampaignTables.h"
#include "client/player/FollowsPlayer.h"
#include "client/stages/story/episode/LordOfStarNetData.h"
#include "client/ui/PopUpBase.h"
#include "engine/core/Vector.h"

class Animator;
class Button;
class LordOfStarAvatarInfoSlot;
class LordOfStarSupportScrollController;
class LordOfStarWaitTimeFriendScrollController;
class TextLabel;

// Who dances a stage with the player, and against whom; from here it begins.
class PopLordOfStarFriendSelect : public FollowsPlayer<PopUpBase> {
    COMPONENT(PopLordOfStarFriendSelect, FollowsPlayer<PopUpBase>)
public:
    // The optional lets a place exist without supporter data, and the flag tells the player's own
    // place apart from one that merely has no supporter.
    struct LordOfStarSlotInfo {
        RECORD(LordOfStarSlotInfo)
        bool _isPlayerSlot = false; // the player's own
        Ref<LordOfStarAvatarInfoSlot> _userProfileUI;
        std::optional<LordOfStarSupportData> _supporterInfo;
    };

    static Ref<PopLordOfStarFriendSelect> CreatePopup() {
        return CreateFrom<PopLordOfStarFriendSelect>("Popup/LordOfStar/PopLordOfStarFriendSelect");
    }
    void OpenPop(int stageId, bool fadesIn); // false: its scene does that

    const LordOfStarCSVData& CurrentStageData() const { return *_currentCSVData; }
    int SelectSupportCount() const;
    // The player takes one place himself, hence the minus one: with a PlayerTeamCount of 3, two
    // supporters are needed.
    int NeededSupportCount() const { return _currentCSVData->PlayerTeamCount() - 1; }
    bool IsInTeam(const LordOfStarSupportData& supporter) const;
    // Puts him on the first free place, or sends him away. False when no place is free.
    bool SelectPlayerTeam(const LordOfStarSupportData& supporter);
    void KeepInTeam(const std::vector<LordOfStarSupportData>& offered); // all others leave it
    void UpdateFriendText();

protected:
    void ClosePop() override;
    // Only news of the profile redraws anything here; other changes to the player leave the popup
    // as it is.
    void OnPlayerChanged(const PlayerChanges& news) override {
        if (news.Profile) ShowMe();
    }

private:
    enum class LordOfStarTabType { Friend, WaitingTime };

    Task<> EndDarkness();
    Task<> EnterStage(bool fadesIn);
    void ShowTeams();
    void ShowMe();
    void UpdateTabUI(LordOfStarTabType tabType);
    std::vector<LordOfStarNetData::SlotDta> GetSupporters() const;
    Task<> StartDownloadAndPlay();
    Task<> PlaySenario();
    void OnClickGameStart();
    void OnClickFriendTab();
    void OnClickWaitTimeTab();

    std::vector<LordOfStarSlotInfo> _playerTeamSlot, _npcTeamSlot;
    Ref<Button> _friendTabButton, _waitingTimeTabButton;
    Ref<TextLabel> _friendTabText, _waitingTimeTabText;
    Color _disableTextColor;
    Ref<LordOfStarSupportScrollController> _lordOfStarFriendScrollController;
    Ref<LordOfStarWaitTimeFriendScrollController> _lordOfStarWaitTimeFriendScrollController;
    Ref<SceneObject> _senarioBackBlackObject; // behind the story, until the dance begins
    Ref<Animator> _teamVsAni;

    TableRow<LordOfStarCSVData> _currentCSVData;
    TaskHandle _playAction;
};
