/*
 * Shows the end of a star episode in two phases. Show fills in the points and the avatars of both
 * teams, starts their motions and then leaves a task running. That task waits, hides the first
 * phase, and brings up the groups and the animation for a win or a defeat. Closing the popup loads
 * the episode scene.
 */
#include "client/stages/story/episode/LordOfStarResult.h"

#include "client/app/scenes/SceneLoader.h"
#include "client/app/sound/SoundManager.h"
#include "client/avatar/AvatarController.h"
#include "client/avatar/AvatarWindow.h"
#include "engine/animation/Animator.h"
#include "engine/ui/TextLabel.h"
#include "protocol/LordOfStarDataExtensions.h"

DESCRIBE(LordOfStarResult, playerPointText, npcPointText, _playerTeamAvatars, _npcTeamAvatars, _successGroups,
         _loseGroups, _phase1Group, _waitTime, _animator, OnClickTouchToScreen)

static void SetActive(const std::vector<Ref<SceneObject>>& objects, bool isActive) {
    for (const Ref<SceneObject>& object : objects) object->SetActive(isActive);
}

void LordOfStarResult::Show(bool isWin, int playerPoint, int npcPoint, LordOfStarStageRewardState starMission,
                            const std::vector<GameModeAvatarController::GameModeAvatarInfo>& avatarList) {
    OpenPop();
    // Both outcomes start hidden; StarPhase2 turns on the one that applies after the wait.
    SetActive(_successGroups, false);
    SetActive(_loseGroups, false);
    SoundManager::Instance().Play(isWin ? FXSound::Ingame_Result_Succ : FXSound::Ingame_Result_Fail);
    playerPointText->SetText(std::to_string(playerPoint));
    npcPointText->SetText(std::to_string(npcPoint));
    size_t players = 0, npcs = 0;
    for (const auto& [dancer, avatar, motion] : avatarList) {
        // RED is the player's side, and a dancer of another colour goes to the opposing one.
        const bool isPlayerTeam = dancer.TeamColor == TeamColor::RED;
        const auto& windows = isPlayerTeam ? _playerTeamAvatars : _npcTeamAvatars;
        // Each team counts its own filled windows, so the two may be mixed in the list in whatever
        // order.
        size_t& next = isPlayerTeam ? players : npcs;
        // A dancer beyond the last window of his team is left out. With three windows, a fourth is
        // skipped, while the other team still fills up.
        if (next == windows.size()) continue;
        windows[next]->GetObject().SetActive(true);
        windows[next++]->Show(dancer.userData.EquipAvatar);
    }
    PlayResultMotions(isWin);
    StartTask(StarPhase2(isWin, LordOfStarDataExtensions::GetStarCount(starMission)));
}

static void PlayResultMotion(const std::vector<Ref<AvatarWindow>>& team, bool hasWon) {
    // A window may have no avatar, for instance one that Show did not fill, and is then passed
    // over.
    for (const Ref<AvatarWindow>& window : team)
        if (Ref<AvatarController> avatar = window->Avatar()) avatar->SetResultMotion(hasWon);
}

void LordOfStarResult::PlayResultMotions(bool isWin) {
    PlayResultMotion(_playerTeamAvatars, isWin);
    // The opponents get the opposite outcome: when the player loses, they celebrate.
    PlayResultMotion(_npcTeamAvatars, !isWin);
}

Task<> LordOfStarResult::StarPhase2(bool isWin, int starCount) {
    co_await Wait::Seconds(_waitTime);
    _phase1Group->SetActive(false);
    // The motions are set a second time, so that they accompany the second phase too.
    PlayResultMotions(isWin);
    SetActive(isWin ? _successGroups : _loseGroups, true);
    if (!isWin) co_return _animator->Play("LOS_Result_Lose");
    // Two stars play LOS_Result_GetStar2. A win without stars shows its groups but starts no
    // animation.
    if (starCount > 0) _animator->Play(Format("LOS_Result_GetStar{0}", starCount));
}

void LordOfStarResult::ClosePopUp(bool) { SceneLoader::SceneLoad(SceneType::LordOfStar); }
