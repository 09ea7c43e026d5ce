/*
 * Shows one episode: the list of its stages, the details of the chosen stage and the rewards for
 * collected stars. OpenPop fills the list and the rewards, UpdateSelectStage keeps the chosen id,
 * and OnClickSelectFriend passes that id on to the choice of friends. After a dance,
 * isBackLordOfStar makes OpenPop go straight on to that choice. The progress is read from
 * PlayerData each time it is needed, so a redraw after a claim is enough to show the new state.
 */
#include "client/stages/story/episode/PopLordOfStarEpisodeInfo.h"

#include "client/app/language/LanguageUtility.h"
#include "client/app/scenes/FadeInOut.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/player/NpcUtility.h"
#include "client/player/PlayerInfo.h"
#include "client/rhythm/GameModeResourceUtility.h"
#include "client/rhythm/MusicUtility.h"
#include "client/stages/story/episode/LordOfStarNetData.h"
#include "client/stages/story/episode/LordOfStarStageInfoScroll.h"
#include "client/stages/story/episode/LordOfStarStageInfoSrcollController.h"
#include "client/stages/story/episode/LordOfStarUtility.h"
#include "client/stages/story/episode/PopLordOfStarFriendSelect.h"
#include "client/stages/story/session/PveWaitingPacket.h"
#include "client/statusbar/StatusBarUI.h"
#include "client/ui/messages/SnackMessageUtility.h"
#include "engine/render/Sprite.h"
#include "engine/tween/Tween.h"
#include "engine/ui/Image.h"
#include "engine/ui/Slider.h"
#include "engine/ui/TextLabel.h"

using LanguageUtility::GetDescription;
using LordOfStarDataExtensions::StarsPerReward;

DESCRIBE(PopLordOfStarEpisodeInfo, _rewardItemSlots, _dots, _dotOnSprite, _starMissionSlider, _starCountText,
         _lordOfStarStageInfoSrcollController, _lordOfStarStageInfoScroll, _profileImage, _stageText, _stageInfoText,
         _difficultyText, _gameModeText, _normalColor, _hardColor, _masterColor, _gameModeImage, OnClickSelectFriend)

void PopLordOfStarEpisodeInfo::OpenPop(const LordOfStarEpisodeKey& episode) {
    Base::OpenPop();
    // Set before the test for an empty episode, because ClosePop takes it off again. The two have
    // to stay in pairs.
    StatusBarUI::Instance()->SetStatusBarBackMove(LordOfStarUtility::GetEpisodeNameKey(episode),
                                                  {this, &PopLordOfStarEpisodeInfo::OnClickClose});
    LordOfStarNetData& store = NetDataManager::LordOfStarNetData();
    // Used up here, or LordOfStar_MainUI would open this episode again the next time it is shown.
    store.IsGameClearLordOfStar = false;
    _episode = episode;
    if (LordOfStarUtility::GetEpisodeData(episode).empty()) return ClosePop();
    _lordOfStarStageInfoSrcollController->LoadData(episode);
    SetStarMissionUI();
    if (!store.isBackLordOfStar) return;
    // The stage must be selected before the next call, which does nothing while _stageId is 0.
    _lordOfStarStageInfoSrcollController->SelectStageItem(store.LordOfStarIndex);
    OnClickSelectFriend();
}

void PopLordOfStarEpisodeInfo::ClosePop() {
    // Dropped here as well, for an opening that ended before OnClickSelectFriend could use it up.
    // Otherwise the next episode would lead on to the friends by itself.
    NetDataManager::LordOfStarNetData().isBackLordOfStar = false;
    StatusBarUI::Instance()->PopStatusBarBackMove();
    Base::ClosePop();
}

// ---- The chosen stage

void PopLordOfStarEpisodeInfo::UpdateSelectStage(int id) {
    TableRow<LordOfStarCSVData> stage = LordOfStarUtility::GetStageInfo(id);
    // An unknown id changes nothing: the former stage stays on show and _stageId still fits it.
    if (!stage) return;
    _stageId = id;
    SetInfoUI(*stage);
    _lordOfStarStageInfoScroll->CheckScroll();
}

void PopLordOfStarEpisodeInfo::SetInfoUI(const LordOfStarCSVData& stage) {
    // Joins a translated label and its value with a space. The text below has four such lines:
    // rule, key, team and BPM, the last without a value where the music isn't found.
    auto line = [](std::string_view key, const std::string& value) { return GetDescription(key) + " " + value; };
    auto music = MusicUtility::GetMusicInfo(stage.MusicIndex);
    _stageInfoText->SetText(GetDescription(stage.NpcDescriptionCode));
    _gameModeImage->SetSprite(GameModeResourceUtility::GetGameCategoryOnIcon(stage.GameCategory));
    _gameModeText->SetText(
        line("pitch_pop_rule", GameModeResourceUtility::GetGameModeGroupName(stage.GameCategory, stage.GameModeType)) +
        "\n" +
        line("pitch_pop_key", GameModeResourceUtility::GetGameModeNoteTypeDifficultyDescription(stage.GameCategory,
                                                                                                stage.GameModeType)) +
        "\n" + line("pitch_pop_team", GameModeResourceUtility::GetTeamFormationName(stage.TeamType)) + "\n" +
        line("pitch_pop_bpm", music ? music->BPMString() : ""));
    ShowOpponent(stage);
}

void PopLordOfStarEpisodeInfo::ShowOpponent(const LordOfStarCSVData& stage) {
    // A stage may name no opponent, and front() needs at least one. Of several, the first is
    // shown; with none, the name is empty and the picture is taken away.
    TableRow<NpcCSVData> npc = stage.NpcIndex.empty() ? nullptr : NpcUtility::GetNpcTableData(stage.NpcIndex.front());
    _stageText->SetText(npc ? npc->NpcName() : "");
    _profileImage->SetSprite(npc ? NpcUtility::GetSprite(*npc) : nullptr);
    _difficultyText->SetColor(stage.Difficulty == LordOfStarDifficulty::Normal ? _normalColor
                              : stage.Difficulty == LordOfStarDifficulty::Hard ? _hardColor
                                                                               : _masterColor);
    _difficultyText->SetText(LordOfStarUtility::GetDifficultyName(stage.Difficulty));
}

// A fade covers the way there, unless he has just left a dance.
void PopLordOfStarEpisodeInfo::OnClickSelectFriend() {
    if (_stageId == 0) return;
    // The flag is used up by the reading, so a later tap on the same button takes the way with the
    // fade.
    if (std::exchange(NetDataManager::LordOfStarNetData().isBackLordOfStar, false))
        return OpenSelectFriend(/*fadesIn=*/false);
    // A tap during a running fade is dropped, or the choice of friends could be opened twice. The
    // popup opens at the end of the fade and is told to lighten the screen itself.
    if (!FadeInOut::Instance()->IsFading())
        FadeInOut::Instance()->FadeOut({this, [this] { OpenSelectFriend(/*fadesIn=*/true); }});
}

void PopLordOfStarEpisodeInfo::OpenSelectFriend(bool fadesIn) {
    if (auto popup = PopLordOfStarFriendSelect::CreatePopup()) popup->OpenPop(_stageId, fadesIn);
}

// ---- Rewards for stars

void PopLordOfStarEpisodeInfo::SetStarMissionUI() {
    const Messages::LordOfStarData& progress = NetDataManager::PlayerData().LordOfStarData;
    const int stars = LordOfStarDataExtensions::GetEpisodeStarCount(progress, _episode);
    const int received = LordOfStarDataExtensions::GetEpisodeRewardStep(progress, _episode);
    const auto rewards = LordOfStarUtility::GetStarMisstion(_episode);
    // Slots and table rows may differ in number, so the smaller one sets the end. Steps count from
    // 1, the index from 0.
    for (int i = 0; i < std::min(std::ssize(_rewardItemSlots), std::ssize(rewards)); ++i) {
        const int step = i + 1;
        const LordOfStar_StarMissionCSVData& row = *rewards[i];
        // The division drops the remainder. If a reward took 5 stars, 12 stars would give 12 / 5 =
        // 2: steps 1 and 2 are reached, step 3 isn't.
        const bool isReached = stars / StarsPerReward >= step;
        if (isReached && i < std::ssize(_dots)) _dots[i]->SetSprite(_dotOnSprite);
        using enum LordOfStarRewardItemSlot::State;
        // Received is tested before isReached, since a step that was taken is normally reached too
        // and would otherwise still show as waiting. The handler copies step, as the loop's
        // variables are gone by the time of a tap.
        _rewardItemSlots[i].Show({row.ObtainType, row.RewardId, row.RewardQty, row.RewardPeriod},
                                 received >= step ? Received
                                 : isReached      ? Waiting
                                                  : Ahead,
                                 {this, [this, step](const auto&) { OnClickGetEpisodeReward(step); }});
    }
    FillStarBar(stars);
}

// It covers the way from the first reward to the last one.
void PopLordOfStarEpisodeInfo::FillStarBar(int stars) {
    constexpr float Seconds = 0.8f;
    _starCountText->SetText(std::to_string(stars));
    // The first reward lies at 0 on the bar. If a reward took 5 stars, 12 stars would fill it to
    // 7, and 3 stars would leave it at 0 instead of -2.
    const float end = static_cast<float>(std::max(stars - StarsPerReward, 0));
    // An older run would go on writing to the slider beside the new one. The new run starts from
    // the value that is on show, so the bar doesn't jump.
    _starBar.Cancel();
    _starBar = Tween::Value(this, {_starMissionSlider->Value(), end}, Seconds,
                            [this](float value) { _starMissionSlider->SetValue(value); },
                            {.ease = TweenEaseType::easeOutCubic});
}

void PopLordOfStarEpisodeInfo::OnClickGetEpisodeReward(int rewardIndex) {
    const Messages::LordOfStarData& progress = NetDataManager::PlayerData().LordOfStarData;
    // Both tests read the progress anew, as it may have changed since the slots were drawn. Too
    // few stars and a reward already taken each get their own message, and no request is sent.
    if (LordOfStarDataExtensions::GetEpisodeStarCount(progress, _episode) / StarsPerReward < rewardIndex)
        return SnackMessageUtility::SetSnackMessage(GetDescription("lordofstar_stage_reward_error"));
    if (LordOfStarDataExtensions::GetEpisodeRewardStep(progress, _episode) >= rewardIndex)
        return SnackMessageUtility::SetSnackMessage(GetDescription("lordofstar_stage_reward_get"));
    // A second tap while a claim is under way is ignored. The request names the episode, not the
    // step.
    if (!_claim.IsRunning()) _claim = StartTask(GetEpisodeReward());
}

Task<> PopLordOfStarEpisodeInfo::GetEpisodeReward() {
    // The slots are drawn again just after a success. LordOfStar_MainUI listens for this packet
    // itself and updates its marks there.
    if (co_await PacketManager::GetPacketProc<PveWaitingPacket>()
            .RequestGetLordOfStarEpisodeReward(_episode)
            .Succeeds())
        SetStarMissionUI();
}
