/*
 * Lists who can support the player on the current stage and keeps the list in step with the team
 * held by the popup. LoadData builds the list and, the first time, picks the first supporters.
 * Later choices go through SelectSupporter to the popup. After either, MarkTeam copies the popup's
 * team into the marks of the list, redraws the cells and updates the start button.
 */
#include "client/stages/story/episode/LordOfStarSupportScrollController.h"

#include "client/net/NetDataManager.h"
#include "client/player/NpcUtility.h"
#include "client/stages/story/episode/LordOfStarNetData.h"
#include "client/stages/story/episode/PopLordOfStarFriendSelect.h"
#include "engine/ui/Button.h"

DESCRIBE(LordOfStarSupportScrollController, baseHeight, _gameStartButton, _emptyGroup)

static std::vector<LordOfStarSupportData> SupportersFor(const LordOfStarCSVData& stage) {
    std::vector<LordOfStarSupportData> supporters;
    for (const Messages::LordOfStarFriendUserData& user :
         NetDataManager::LordOfStarNetData().FriendsWho(/*rest=*/false))
        supporters.push_back({.UserData = user});
    for (int npcIndex : stage.SupprotNpcIndex)
        if (auto npc = NpcUtility::GetNpcTableData(npcIndex))
            supporters.push_back({.supportType = LordOfStarSupportType::NPC, .NpcData = npc});
    // Numbered last, so that the places run on from the friends to the computer-played dancers
    // without gaps.
    for (size_t i = 0; i < supporters.size(); ++i) supporters[i].DataIndex = static_cast<int>(i);
    return supporters;
}

void LordOfStarSupportScrollController::LoadData() {
    PopLordOfStarFriendSelect& popup = *GetComponentInParent<PopLordOfStarFriendSelect>();
    const int needed = popup.NeededSupportCount();
    // A stage that needs nobody gets an empty list, even if friends are free.
    _tableData = needed > 0 ? SupportersFor(popup.CurrentStageData()) : std::vector<LordOfStarSupportData>();
    _emptyGroup->SetActive(_tableData.empty());
    // The popup gets the new list before the first picks are made and the marks are set.
    popup.KeepInTeam(_tableData);
    // Only the first load picks by itself; later ones leave the choice to the player. If two are
    // needed and one is there, that one is taken and the start button stays off.
    if (!std::exchange(_isinit, true))
        for (int i = 0; i < std::min<int>(needed, std::ssize(_tableData)); ++i) popup.SelectPlayerTeam(_tableData[i]);
    MarkTeam();
}

void LordOfStarSupportScrollController::SelectSupporter(const LordOfStarSupportData& supporter) {
    GetComponentInParent<PopLordOfStarFriendSelect>()->SelectPlayerTeam(supporter);
    MarkTeam();
}

void LordOfStarSupportScrollController::MarkTeam() {
    const PopLordOfStarFriendSelect& popup = *GetComponentInParent<PopLordOfStarFriendSelect>();
    // The popup's team decides, and IsSelect is merely a copy of it for drawing. Change the team
    // first, then call this.
    for (LordOfStarSupportData& supporter : _tableData) supporter.IsSelect = popup.IsInTeam(supporter);
    UpdateContents();
    UpdateGameStartButton();
}

void LordOfStarSupportScrollController::UpdateGameStartButton() {
    PopLordOfStarFriendSelect& popup = *GetComponentInParent<PopLordOfStarFriendSelect>();
    popup.UpdateFriendText();
    // The number must match exactly. A stage that needs nobody can start with an empty team.
    _gameStartButton->SetInteractable(popup.SelectSupportCount() == popup.NeededSupportCount());
}

void LordOfStarSupportScrollController::OnDisabled() {
    Base::OnDisabled();
    // The button's handle may be empty by the time the list is disabled.
    if (_gameStartButton) _gameStartButton->SetInteractable(false);
}
