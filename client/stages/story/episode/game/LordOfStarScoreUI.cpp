/*
 * Shows the points of two teams and the way of each into a fever. SetController has to run before
 * the first UpdateScore, since it sets the tween time and puts profiles, texts and gauges at their
 * start. Each UpdateScore then changes one team and redraws the balance from the points of both.
 * The callbacks of the tweens hold references to elements of _teamScoreUI, so that vector must not
 * be resized while one is running.
 */
#include "client/stages/story/episode/game/LordOfStarScoreUI.h"

#include "client/avatar/profile/UserProfileUI.h"
#include "client/player/NpcUtility.h"
#include "client/stages/story/games/CampaignMadi.h"
#include "client/stages/story/games/TeamBalanceUI.h"
#include "client/ui/motion/TextCountAnimation.h"
#include "engine/animation/Animator.h"
#include "engine/tween/Tween.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"
#include "protocol/PveIngame.h"

DESCRIBE(LordOfStarTeamUI, TeamColor, ProfileList, TeamScoreText, TeamScoreText2, FlagAnimator, FlagCounting, Flag,
         FlagSprite, Scale, NormalGaugeGroup, FeverGaugeGroup, NormalGaugeImage, FeverGaugeImage)
DESCRIBE(LordOfStarScoreUI, _uiGroup, _teamScoreUI, _feverFlagSprite, _balance)

void LordOfStarScoreUI::Wake() {
    Base::Wake();
    _uiGroup->SetActive(false);
}

void LordOfStarScoreUI::EnableUI(bool enable) { _uiGroup->SetActive(enable); }

static void ShowProfile(UserProfileUI& profile, const GameLobbyAvatarDataInfo& dancer) {
    const UserInfo& user = dancer.userData;
    // For an NPC, UserSeq serves as the key of its table row. If no row is found, the dancer is
    // shown like a user, from the data he came with.
    if (auto npc = dancer.isNpc ? NpcUtility::GetNpcTableData(static_cast<int>(user.UserSeq)) : nullptr)
        NpcUtility::ShowProfile(profile, *npc, npc->ProfileFrameIndex);
    else
        profile.SetProfile(user.UserSimpleNetData(), /*useLevel=*/true);
    profile.GetObject().SetActive(true);
}

void LordOfStarScoreUI::SetController(const std::vector<GameModeAvatarController::GameModeAvatarInfo>& avatarList,
                                      float oncebeattime) {
    // If the given time is 2 seconds, gauges move and bar scores stay for 1 second, which leaves
    // them room to finish before a result that comes one bar later.
    _tweenTime = oncebeattime / 2;
    for (LordOfStarTeamUI& team : _teamScoreUI) {
        size_t shown = 0;
        for (const Ref<UserProfileUI>& profile : team.ProfileList) profile->GetObject().SetActive(false);
        // Profiles are filled in the order of the dancers, up to the size of the list. With three
        // profiles, two dancers leave the third hidden, and a fourth dancer is not shown.
        for (const auto& dancer : avatarList)
            if (dancer.GamelobbyAvatarData.TeamColor == team.TeamColor && shown < team.ProfileList.size())
                ShowProfile(*team.ProfileList[shown++], dancer.GamelobbyAvatarData);
        team.TeamScoreText->SetText("0");
        team.TeamScoreText2->Initialize(0);
        team.TeamScoreText2->GetObject().SetActive(false);
        SetFever(team, /*isFever=*/false);
        team.NormalGaugeImage->SetFillAmount(0);
    }
}

void LordOfStarScoreUI::UpdateScore(TeamColor targetTeam, const TeamMadiResult& result) {
    for (LordOfStarTeamUI& team : _teamScoreUI) {
        if (team.TeamColor != targetTeam) continue;
        // std::exchange stores the new total and returns the old one, so the flag plays only on a
        // change: from 3 to 4 it does, from 3 to 3 it does not.
        if (std::exchange(team.Point, result.TotalPoint) != result.TotalPoint)
            team.FlagAnimator->Play(team.FlagCounting);
        team.TeamScoreText->SetText(std::to_string(team.Point));
        ShowScore(team, result.Score);
        UpdateFeverGauge(team, result.FeverState, result.FeverPoint);
    }
    // Both totals are passed although only one may have changed. The order in _teamScoreUI decides
    // which comes first, and at() throws if there are fewer than two teams.
    _balance->Show(_teamScoreUI.at(0).Point, _teamScoreUI.at(1).Point);
}

void LordOfStarScoreUI::ShowScore(LordOfStarTeamUI& team, int64_t score) {
    team.TeamScoreText2->GetObject().SetActive(true);
    team.TeamScoreText2->SetCount(score);
    // Without this, the call from the bar before could hide the new score too early: with a tween
    // time of 1, a score that comes 0.8 after the last would vanish after 0.2.
    team.ScoreTween.Cancel();
    team.ScoreTween = Tween::DelayedCall(this, _tweenTime, [&team] {
        team.TeamScoreText2->Initialize(0);
        team.TeamScoreText2->GetObject().SetActive(false);
    });
}

// ---- The fever

void LordOfStarScoreUI::UpdateFeverGauge(LordOfStarTeamUI& team, LordOfStarFeverState state, int feverPoint) {
    // Off shows the normal gauge and fills it towards the next fever, and Start swaps to the fever
    // look with its gauge full at once. End only lets that gauge run empty; the fever look itself
    // stays until an Off arrives. Other states change nothing.
    switch (state) {
    case LordOfStarFeverState::Off: SetFever(team, /*isFever=*/false); return FillNormalGauge(team, feverPoint);
    case LordOfStarFeverState::Start:
        SetFever(team, /*isFever=*/true);
        team.NormalGaugeImage->SetFillAmount(0);
        // A tween from an earlier End may still be emptying this gauge and would overwrite the
        // full amount set next.
        team.FeverGaugeTween.Cancel();
        team.FeverGaugeImage->SetFillAmount(1);
        return FillNormalGauge(team, feverPoint);
    case LordOfStarFeverState::End:
        team.FeverGaugeTween.Cancel();
        team.FeverGaugeTween = Fill(team.FeverGaugeImage, 0);
        return;
    default: return;
    }
}

// Sets each part for both cases, so a caller need not know the look before, and a second call with
// the same value changes nothing.
void LordOfStarScoreUI::SetFever(const LordOfStarTeamUI& team, bool isFever) const {
    constexpr float FeverScale = 1.1f;
    team.Scale->SetLocalScale(isFever ? Vector3(FeverScale, FeverScale, 1) : Vector3(1, 1, 1));
    team.NormalGaugeGroup->SetActive(!isFever);
    for (const Ref<SceneObject>& shown : team.FeverGaugeGroup) shown->SetActive(isFever);
    team.Flag->SetSprite(isFever ? _feverFlagSprite : team.FlagSprite);
}

void LordOfStarScoreUI::FillNormalGauge(LordOfStarTeamUI& team, int feverPoint) {
    team.NormalGaugeTween.Cancel();
    // The cast keeps this from being a division of integers, which would give 0 until the gauge is
    // full. Half of FullFeverPoint gives 0.5, and anything above the full amount is clamped to 1
    // in Fill.
    team.NormalGaugeTween = Fill(team.NormalGaugeImage, static_cast<float>(feverPoint) / Messages::FullFeverPoint,
                                 {this, [&team, feverPoint] {
                                      // A full gauge is emptied only after it has visibly reached
                                      // the end, so the next filling starts from 0.
                                      if (feverPoint >= Messages::FullFeverPoint)
                                          team.NormalGaugeImage->SetFillAmount(0);
                                  }});
}

TweenHandle LordOfStarScoreUI::Fill(const Ref<Image>& gauge, float amount, Action<void()> onEnd) {
    // Starting from the amount now on the screen lets a new tween take over from a cancelled one
    // without a jump.
    return Tween::Value(gauge.Get(), {gauge->FillAmount(), std::clamp(amount, 0.0f, 1.0f)}, _tweenTime,
                        &Image::SetFillAmount, {.onEnd = std::move(onEnd)});
}
