/*
 * Shows the dancers of both teams and their running totals. Wake hides the group and the profile
 * template, Initialize makes a profile for each dancer, and SetEnableUI slides the group in.
 * UpdateScore then adds each new score to its team's total and redraws the balance from both.
 */
#include "client/stages/story/academy/game/StarAcademyScoreUI.h"

#include "client/avatar/profile/UserProfileUI.h"
#include "client/base/NumberExtensions.h"
#include "client/player/NpcUtility.h"
#include "client/stages/story/games/TeamBalanceUI.h"
#include "client/ui/motion/TextCountAnimation.h"
#include "engine/tween/Tween.h"

DESCRIBE(StarAcademyScoreUI, _uiGroup, _redTeamParent, _blueTeamParent, _instantiateProfile, _scoreRedText,
         _scoreBlueText, _balance)

void StarAcademyScoreUI::Wake() {
    Base::Wake();
    _uiGroup->SetActive(false);
    _instantiateProfile->GetObject().SetActive(false);
}

void StarAcademyScoreUI::Initialize(const std::vector<GameModeAvatarController::GameModeAvatarInfo>& dancers) {
    _scoreRedText->Initialize(0);
    _scoreBlueText->Initialize(0);
    for (const auto& dancer : dancers) {
        const GameLobbyAvatarDataInfo& info = dancer.GamelobbyAvatarData;
        // Any team other than RED goes to the blue side, as in UpdateScore.
        const Ref<Transform>& team = info.TeamColor == TeamColor::RED ? _redTeamParent : _blueTeamParent;
        Ref<UserProfileUI> profile = Instantiate(_instantiateProfile, &team->GetObject());
        const UserInfo& user = info.userData;
        // An NPC that the table doesn't have gives null and is shown like a player, from its user
        // data.
        if (auto npc = info.isNpc ? NpcUtility::GetNpcTableData(static_cast<int>(user.UserSeq)) : nullptr)
            NpcUtility::ShowProfile(*profile, *npc, /*frameIndex=*/0);
        else
            profile->SetProfile(user.ProfileInfo, user.UserSeq, user.Gender, /*useFrame=*/true, /*useLevel=*/true,
                                user.Level);
        // The copy is made from a template that Wake has switched off, so it has to be switched
        // on.
        profile->GetObject().SetActive(true);
    }
}

void StarAcademyScoreUI::SetEnableUI(bool active) {
    constexpr float Outside = 200, MoveTime = 0.5f;
    if (active) {
        // Ends a slide that may still run, so that two don't move the group at once. The new one
        // starts at a height of 200 and reaches the origin in half a second.
        _moveTween.Cancel();
        _moveTween = Tween::LocalMove(_uiGroup->GetTransform(), {{0, Outside, 0}, {}}, MoveTime,
                                      {.ease = TweenEaseType::easeOutCubic});
    }
    _uiGroup->SetActive(active);
}

void StarAcademyScoreUI::UpdateScore(TeamColor teamColor, int64_t score) {
    const bool isRed = teamColor == TeamColor::RED;
    // A reference, so the sum goes into the team's own field. With 1200 for red, a score of 300
    // makes it 1500 and leaves blue as it was.
    int64_t& total = isRed ? _currTotalRedScore : _currTotalBlueScore;
    total = NumberExtensions::Sum(total, score);
    (isRed ? _scoreRedText : _scoreBlueText)->SetCount(total);
    _balance->Show(_currTotalRedScore, _currTotalBlueScore);
}
