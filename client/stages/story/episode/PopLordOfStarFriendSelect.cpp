/*
 * Lets the player put together his team for a stage and then starts the dance. OpenPop draws both
 * teams at once, while EnterStage asks the server and loads the friends when it agrees.
 * SelectPlayerTeam adds and removes supporters; the optional _supporterInfo in each slot is the
 * one record of who is chosen, and the counts and the list for the server are worked out from it.
 * OnClickGameStart sends that list, plays a scenario if the stage has one, connects and enters the
 * game.
 */
#include "client/stages/story/episode/PopLordOfStarFriendSelect.h"

#include "client/app/language/LanguageUtility.h"
#include "client/app/scenes/FadeInOut.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"
#include "client/net/PacketManager.h"
#include "client/player/NpcUtility.h"
#include "client/player/PlayerInfo.h"
#include "client/rhythm/GameType.h"
#include "client/stages/story/episode/LordOfStarSupportScrollController.h"
#include "client/stages/story/episode/LordOfStarUtility.h"
#include "client/stages/story/episode/LordOfStarWaitTimeFriendScrollController.h"
#include "client/stages/story/episode/game/LordOfStarAvatarInfoSlot.h"
#include "client/stages/story/session/PveStart.h"
#include "client/stages/story/session/PveWaitingPacket.h"
#include "client/statusbar/StatusBarUI.h"
#include "client/tutorial/senario/PopSenarioUI.h"
#include "engine/animation/Animator.h"
#include "engine/ui/Button.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(PopLordOfStarFriendSelect::LordOfStarSlotInfo, _isPlayerSlot, _userProfileUI)
DESCRIBE(PopLordOfStarFriendSelect, _playerTeamSlot, _npcTeamSlot, _friendTabButton, _waitingTimeTabButton,
         _friendTabText, _waitingTimeTabText, _disableTextColor, _lordOfStarFriendScrollController,
         _lordOfStarWaitTimeFriendScrollController, _senarioBackBlackObject, _teamVsAni, OnClickGameStart,
         OnClickFriendTab, OnClickWaitTimeTab)

static PveWaitingPacket& Waiting() { return PacketManager::GetPacketProc<PveWaitingPacket>(); }

void PopLordOfStarFriendSelect::OpenPop(int stageId, bool fadesIn) {
    Base::OpenPop();
    StatusBarUI::Instance()->SetStatusBarBackMove("lordofstar_friend_main",
                                                  {this, &PopLordOfStarFriendSelect::OnClickClose});
    // Has to be set before ShowTeams, which reads the size of the team and the opponents from this
    // row.
    _currentCSVData = LordOfStarUtility::GetStageInfo(stageId);
    for (const Ref<Button>& tab : {_friendTabButton, _waitingTimeTabButton})
        tab->GetObject().SetActive(NeededSupportCount() > 0);
    ShowTeams();
    UpdateFriendText();
    UpdateTabUI(LordOfStarTabType::Friend);
    // Runs on beside the open popup: the teams are to be seen already while the friends are still
    // on their way.
    StartTask(EnterStage(fadesIn));
}

void PopLordOfStarFriendSelect::ClosePop() {
    StatusBarUI::Instance()->PopStatusBarBackMove();
    Base::ClosePop();
}

// Nobody waits long for his friends in the dark.
Task<> PopLordOfStarFriendSelect::EndDarkness() {
    constexpr float Patience = 3;
    // EnterStage stops this task when the answer comes sooner, and then lightens the screen
    // itself.
    co_await Wait::Seconds(Patience);
    FadeInOut::Instance()->FadeIn();
}

// Without the friends there is no team, so the way leads back to the episode.
Task<> PopLordOfStarFriendSelect::EnterStage(bool fadesIn) {
    TaskHandle darkness = fadesIn ? StartTask(EndDarkness()) : TaskHandle();
    const RequestResult result = co_await Waiting().RequestEnterLordOfStarStage();
    // Asked before Stop, which ends the task. If it still runs, the screen is still dark; if it is
    // over, EndDarkness has already lightened it and a second fade isn't wanted.
    if (darkness.IsRunning()) FadeInOut::Instance()->FadeIn();
    darkness.Stop();
    if (!result.IsSuccess()) {
        // A code is there only if the server has answered. A refusal is reported by its code,
        // while a lost request is left to ShowLoss.
        if (result.Code() && !Succeeded(*result.Code()))
            NetworkUtility::RecvPacketResultError(PVE_WAITING_MINOR::EnterLordOfStarStage, *result.Code());
        result.ShowLoss();
        co_return ClosePop();
    }
    _lordOfStarFriendScrollController->LoadData();
    _teamVsAni->SetEnabled(true);
}

// ---- The teams

static LordOfStarSupportData Me() {
    LordOfStarSupportData me;
    // Copies just the UserSimple part of the player's data; the other fields of the supporter keep
    // their defaults.
    static_cast<Messages::UserSimple&>(me.UserData) = NetDataManager::PlayerData().UserSimpleNetData();
    return me;
}

void PopLordOfStarFriendSelect::ShowMe() {
    for (const LordOfStarSlotInfo& slot : _playerTeamSlot)
        if (slot._isPlayerSlot) slot._userProfileUI->SetAvatarProile(Me());
}

// Where a stage has no place for anybody, its slots say so.
void PopLordOfStarFriendSelect::ShowTeams() {
    // For a team of 2 and 3 slots, the slots 0 and 1 are cleared as open places and slot 2 as one
    // that the stage doesn't have. ShowMe comes after this, or the player's own picture would be
    // wiped.
    for (int i = 0; i < std::ssize(_playerTeamSlot); ++i)
        _playerTeamSlot[i]._userProfileUI->ClearUI(/*isEmpty=*/i >= _currentCSVData->PlayerTeamCount());
    ShowMe();
    const std::vector<int>& opponents = _currentCSVData->NpcIndex;
    for (size_t i = 0; i < _npcTeamSlot.size(); ++i) {
        const Ref<LordOfStarAvatarInfoSlot>& slot = _npcTeamSlot[i]._userProfileUI;
        // Each slot starts as empty, and just those with an opponent are then filled. Opponents
        // beyond the number of slots aren't shown.
        slot->ClearUI(/*isEmpty=*/true);
        if (i < opponents.size()) slot->SetAvatarProile(NpcUtility::GetNpcTableData(opponents[i]));
    }
}

int PopLordOfStarFriendSelect::SelectSupportCount() const {
    return static_cast<int>(std::ranges::count_if(
        _playerTeamSlot, [](const LordOfStarSlotInfo& slot) { return slot._supporterInfo.has_value(); }));
}

static auto Holds(const LordOfStarSupportData& supporter) {
    // Keeps a reference, so the supporter must live as long as the returned test is used.
    return [&supporter](const PopLordOfStarFriendSelect::LordOfStarSlotInfo& slot) {
        return slot._supporterInfo && slot._supporterInfo->IsSamePerson(supporter);
    };
}

bool PopLordOfStarFriendSelect::IsInTeam(const LordOfStarSupportData& supporter) const {
    return std::ranges::any_of(_playerTeamSlot, Holds(supporter));
}

bool PopLordOfStarFriendSelect::SelectPlayerTeam(const LordOfStarSupportData& supporter) {
    // Works as a switch: a supporter who is in the team leaves it, another one joins. The result
    // tells whether the team has changed; false means that there was no place.
    auto taken = std::ranges::find_if(_playerTeamSlot, Holds(supporter));
    if (taken != _playerTeamSlot.end()) {
        taken->_supporterInfo.reset();
        taken->_userProfileUI->ClearUI(/*isEmpty=*/false);
        return true;
    }
    // A free slot alone isn't enough, as slots beyond the stage's team hold no supporter either.
    // If 1 is needed and 1 is chosen, a second is turned away although a slot is empty.
    if (SelectSupportCount() >= NeededSupportCount()) return false;
    auto free = std::ranges::find_if(
        _playerTeamSlot, [](const LordOfStarSlotInfo& slot) { return !slot._isPlayerSlot && !slot._supporterInfo; });
    if (free == _playerTeamSlot.end()) return false;
    free->_supporterInfo = supporter;
    free->_userProfileUI->SetAvatarProile(supporter);
    return true;
}

void PopLordOfStarFriendSelect::KeepInTeam(const std::vector<LordOfStarSupportData>& offered) {
    for (const LordOfStarSlotInfo& slot : _playerTeamSlot) {
        const auto isThere = [&](const LordOfStarSupportData& supporter) { return Holds(supporter)(slot); };
        // Whoever is no longer offered is taken out through the switch in SelectPlayerTeam. It
        // gets a copy, because it empties the very slot that the supporter lies in.
        if (slot._supporterInfo && std::ranges::none_of(offered, isThere))
            SelectPlayerTeam(LordOfStarSupportData(*slot._supporterInfo));
    }
}

std::vector<LordOfStarNetData::SlotDta> PopLordOfStarFriendSelect::GetSupporters() const {
    std::vector<LordOfStarNetData::SlotDta> supporters;
    // The number sent is the place in the team counted from 1, not the place in this list. With
    // supporters at index 1 and 2 the numbers are 2 and 3, and empty slots are left out.
    for (int i = 0; i < std::ssize(_playerTeamSlot); ++i)
        if (const auto& supporter = _playerTeamSlot[i]._supporterInfo)
            supporters.push_back({.Slot = i + 1, .Index = supporter->Index(), .UserData = *supporter});
    return supporters;
}

// ---- Tabs

void PopLordOfStarFriendSelect::UpdateFriendText() {
    _friendTabText->SetText(
        LanguageUtility::GetDescriptionFormat("friend_normal_count", SelectSupportCount(), NeededSupportCount()));
}

void PopLordOfStarFriendSelect::UpdateTabUI(LordOfStarTabType tabType) {
    // Shows one list and locks its own tab, so the open tab can't be pressed again. It loads
    // nothing, which lets OpenPop call it before the friends have arrived.
    const bool isFriends = tabType == LordOfStarTabType::Friend;
    _lordOfStarFriendScrollController->GetObject().SetActive(isFriends);
    _lordOfStarWaitTimeFriendScrollController->GetObject().SetActive(!isFriends);
    _friendTabButton->SetInteractable(!isFriends);
    _waitingTimeTabButton->SetInteractable(isFriends);
    constexpr Color white{1, 1, 1, 1};
    _friendTabText->SetColor(isFriends ? white : _disableTextColor);
    _waitingTimeTabText->SetColor(isFriends ? _disableTextColor : white);
}

void PopLordOfStarFriendSelect::OnClickFriendTab() {
    UpdateTabUI(LordOfStarTabType::Friend);
    _lordOfStarFriendScrollController->LoadData();
}

void PopLordOfStarFriendSelect::OnClickWaitTimeTab() {
    UpdateTabUI(LordOfStarTabType::WaitingTime);
    _lordOfStarWaitTimeFriendScrollController->LoadData();
}

// ---- The way to the stage

void PopLordOfStarFriendSelect::OnClickGameStart() {
    // A second tap during the request, the scenario or the connection would otherwise start the
    // whole way again.
    if (!_playAction.IsRunning()) _playAction = StartTask(StartDownloadAndPlay());
}

Task<> PopLordOfStarFriendSelect::StartDownloadAndPlay() {
    using enum Messages::PrepareStartLordOfStarResult;
    PveStart::DownloadMusic(_currentCSVData->MusicIndex, "{0}: {1}");
    const RequestResult result =
        co_await Waiting().RequestPrepareStartLordOfStar(_currentCSVData->Index, GetSupporters());
    result.ShowLoss();
    // Either refusal means that the choice no longer fits what the server knows, so the friends
    // are fetched again, without a fade as the screen is light. The player then has to press start
    // anew.
    if (result.Is(WrongFriend) || result.Is(FriendIsTired)) StartTask(EnterStage(/*fadesIn=*/false));
    if (!result.IsSuccess()) co_return;
    // The scenario comes after the server has agreed, so nobody watches it for a start that is
    // refused.
    if (_currentCSVData->Scenario) co_await PlaySenario();
    if (co_await PveStart::Connect(PveType::LordOfStar))
        PveStart::EnterGame(GameType::LordOfStar);
    else
        _senarioBackBlackObject->SetActive(false);
}

Task<> PopLordOfStarFriendSelect::PlaySenario() {
    const LordOfStarCSVData& stage = *_currentCSVData;
    Ref<PopSenarioUI> senario = PopSenarioUI::CreatePopup();
    // Without the popup the dance begins with no scenario. The black background isn't switched on
    // yet at this point.
    if (!senario) co_return;
    // Stays on after the scenario to cover the change to the game. StartDownloadAndPlay takes it
    // away if the connection fails.
    _senarioBackBlackObject->SetActive(true);
    // Season 1, episode 2 and stage 3 give the name senario_1_2_3.
    senario->OpenPop(SenarioUtility::SenarioType::LoadOfStar, /*isDefaultResource=*/false,
                     Format("senario_{0}_{1}_{2}", stage.Season, stage.Episode, stage.Stage));
    // The reference turns empty when the popup is gone, and that is the sign to go on.
    co_await Wait::Until([senario] { return !senario; });
}
