/*
 * Plays the end of a puzzle. Show stores the result and starts a fade, whose callback Begin turns
 * the UI on, sets up the counters and starts Play. Play fades in again and brings on the groups
 * one after another, counting level and experience on its way. The money is counted apart from
 * that, in CountDen, which the flying icons call.
 */
#include "client/minigames/showpuzzle/ShowPuzzleResult.h"

#include "client/app/language/LanguageUtility.h"
#include "client/app/scenes/FadeInOut.h"
#include "client/app/scenes/SceneLoader.h"
#include "client/app/sound/SoundManager.h"
#include "client/avatar/AvatarController.h"
#include "client/avatar/AvatarWindow.h"
#include "client/base/NumberExtensions.h"
#include "client/items/buff/BuffNetData.h"
#include "client/items/buff/PopBuffList.h"
#include "client/minigames/showpuzzle/ShowPuzzleGoodIconUI.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/rooms/modes/result/ResultLevelUI.h"
#include "client/rooms/modes/result/ResultRewardUI.h"
#include "client/stages/broadcast/show/chat/AIChat.h"
#include "client/ui/motion/AppearDisappearMoveObject.h"
#include "engine/animation/Animator.h"
#include "engine/animation/ParticleSystem.h"
#include "engine/tween/Tween.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(ShowPuzzleResult, _uiGroup, _topGroup, _ingameInfoGroup, _rewardGroup, _buttonGroup, _appearDecreasTime,
         _denAniDuration, _denTxtAniDuration, _fireWorkParticle, _txtTitle, _txtTotalScore, _txtBroadTime, _level, _exp,
         _den, _goldParentTransform, _aiChat, _avatar, _goodIconStartPoints, _puzzleGoodIcon, _goodsCount,
         _titleBgAnimator, _titleBgAnimState, _buffButton, OnClickOkay, OnClickBuffList)

void ShowPuzzleResult::Wake() {
    Base::Wake();
    // Stays hidden until Begin, which runs between the two fades.
    SetEnableUI(false);
}

void ShowPuzzleResult::Show(const ShowPuzzleResultData& data) {
    // Stored first, since Begin and all that follows it read _data, and they run later from the
    // fade's callback.
    _data = data;
    FadeInOut::Instance()->FadeOut({this, &ShowPuzzleResult::Begin});
}

void ShowPuzzleResult::Begin() {
    SetEnableUI(true);
    _puzzleGoodIcon->CreatePool();
    _level->Initialize();
    _exp->Initialize(0);
    _den->Initialize(0);
    _buffButton->SetActive(NetDataManager::BuffNetData().IsActiveBuff());
    ShowPlayer();
    StartTask(Play());
}

void ShowPuzzleResult::ShowPlayer() {
    const PlayerInfo& player = NetDataManager::PlayerData();
    _avatar->Show(player.EquipAvatar);
    // Without an avatar only the motion is left out; the rest of the result still shows.
    if (_avatar->Avatar()) _avatar->Avatar()->SetResultMotion(/*isSucces=*/true);
    _aiChat->StartChat(player.NickName, ShowPuzzleChatType::Result);
    _txtTitle->SetText(LanguageUtility::GetDescriptionFormat("showpuzzle_screen_title", player.NickName));
    _txtTotalScore->SetText(Format("{0:n0}", _data.Result.TotalScore));
    // PlayTime is a moment and not a length, so the span is what has passed since then by the
    // server's clock.
    const TimeSpan played = NetDataManager::ServerTime() - _data.PlayTime;
    // 59 minutes take the first text, and 60 minutes already the second.
    _txtBroadTime->SetText(LanguageUtility::GetDescriptionFormat(
        played.TotalHours() < 1 ? "showpuzzle_result_play_time" : "showpuzzle_result_long_time", played));
}

// The bonus isn't seen before what it belongs to.
static void Count(ResultRewardUI& reward, int amount, int bonus) {
    reward.Initialize(bonus);
    reward.Count(amount);
    reward.Flash();
}

Task<> ShowPuzzleResult::Play() {
    FadeInOut::Instance()->FadeIn();
    // Waits out the fade, so that the sound and the first group don't come in the dark.
    co_await Wait::Seconds(FadeInOut::Instance()->FadeDurationTime());
    SoundManager::Instance().Play(FXSound::Ingame_Result_Succ);
    co_await ShowPart(_topGroup);
    _titleBgAnimator->Play(_titleBgAnimState);
    co_await ShowPart(_ingameInfoGroup);
    co_await ShowPart(_rewardGroup);
    for (const Ref<ParticleSystem>& particles : _fireWorkParticle) particles->Play();
    // The level gets experience and bonus as one sum, while the counter below is given them
    // separately.
    co_await _level->Show(NumberExtensions::Sum(_data.Result.AddExp, _data.Result.AddExpBonus));
    Count(*_exp, _data.Result.AddExp, _data.Result.AddExpBonus);
    co_await Wait::Seconds(_denAniDuration);
    std::vector<Vector3> starts;
    for (const Ref<Transform>& point : _goodIconStartPoints) starts.push_back(point->Position());
    // Not awaited. CountDen comes through the callback, and this task merely allows
    // _denTxtAniDuration before the buttons appear. If the flight or the count gets longer, that
    // time has to grow too.
    _puzzleGoodIcon->PlayGoodIconUI(starts, _goodsCount, {this, &ShowPuzzleResult::CountDen}, /*isOnce=*/true);
    co_await Wait::Seconds(_denTxtAniDuration);
    co_await ShowPart(_buttonGroup);
}

Task<> ShowPuzzleResult::ShowPart(Ref<AppearDisappearMoveUIObject> part) {
    part->AppearAction();
    // Ends early so that the groups overlap: with 0.3 to take off, a part of 0.5 seconds is waited
    // for 0.2. A part shorter than 0.3 would give a negative time, hence the floor at 0.
    co_await Wait::Seconds(std::max(0.0f, part->DurationTime() - _appearDecreasTime));
}

void ShowPuzzleResult::CountDen() {
    constexpr float Largest = 1.5f, BeatTime = 0.1f;
    SoundManager::Instance().Play(FXSound::Showpuzzle_gold);
    Tween::Scale(*_goldParentTransform, {Vector3{1, 1, 1}, Vector3{Largest, Largest, 1}}, BeatTime,
                 {.repeats = 6, .loop = TweenEaseType::pingPong});
    Count(*_den, _data.Result.AddDen, _data.Result.AddDenBonus);
}

void ShowPuzzleResult::OnClickOkay() { SceneLoader::SceneLoad(SceneType::ShowPuzzleReady); }

void ShowPuzzleResult::OnClickBuffList() {
    // Asked again at the click, because the buffs may have run out since Begin showed the button.
    if (NetDataManager::BuffNetData().IsActiveBuff()) PopBuffList::CreatePop()->OpenPop();
}
