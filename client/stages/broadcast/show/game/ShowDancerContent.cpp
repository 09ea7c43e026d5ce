/*
 * Directs a live show around the game: score, reaction gauge, chat, camera and result. A new total
 * sends good icons flying, and their event adds the points to the score gauge, whose own callback
 * sets the music state to its end. A full reaction gauge starts a chain on one timer:
 * ReactionTimeCallback, two bars later PlayChatBurst, three bars later EndReactionTime. The games
 * learn of its start and finish through OnReactionTime. Answers that arrive after the end are
 * dropped by the IsOver checks.
 */
#include "client/stages/broadcast/show/game/ShowDancerContent.h"

#include "client/base/NumberExtensions.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/player/PlayerInfo.h"
#include "client/rhythm/GameSystemBase.h"
#include "client/rhythm/stage/StageBase.h"
#include "client/rhythm/stage/StageCameraController.h"
#include "client/stages/broadcast/show/ShowDancerFailResult.h"
#include "client/stages/broadcast/show/ShowDancerNetData.h"
#include "client/stages/broadcast/show/ShowDancerResultData.h"
#include "client/stages/broadcast/show/ShowDancerSuccessResult.h"
#include "client/stages/broadcast/show/ShowDancerUtility.h"
#include "client/stages/broadcast/show/chat/AIChat.h"
#include "client/stages/broadcast/show/game/ReactionMotionController.h"
#include "client/stages/broadcast/show/game/StageCrowdUI.h"
#include "client/stages/broadcast/show/game/StageGoodIconUI.h"
#include "client/stages/broadcast/show/game/StageReactionGaugeUI.h"
#include "client/stages/broadcast/show/game/StageReactionTimeUI.h"
#include "client/stages/broadcast/show/game/StageScoreGaugeUI.h"
#include "client/stages/broadcast/show/game/StageShowDancerBalloonUI.h"
#include "client/stages/story/session/PveIngamePacket.h"
#include "engine/tween/Tween.h"

DESCRIBE(ShowDancerContent, _reactionMotionController, _aiChatUI, _stageReactionTimeUI, _triumph)

void ShowDancerContent::Initialize(GameSystemBase& game) {
    Base::Initialize(game);
    // Read once here and kept, because ShowResult needs the stage that was danced.
    _showDancerStageId = NetDataManager::PlayerData().ShowDancerStageId;
    _stageReactionTimeUI->ReactionGaugeUI()->onFullReactionValue.Add(this, &ShowDancerContent::ReactionTimeCallback);
    _stageReactionTimeUI->ScoreGaugeUI()->Initialize();
    _reactionMotionController->Initialize();
}

void ShowDancerContent::SetStartEnableUI() {
    _stageReactionTimeUI->SetEnableUI(true);
    Chat(ShowDancerChatType::Ingame);
}

void ShowDancerContent::Chat(ShowDancerChatType type) {
    _aiChatUI->StartChat(NetDataManager::PlayerData().NickName, type);
}

// ---- What a bar brings

bool ShowDancerContent::IsOver() const { return Game().GetMusicState() == BGMState::State_End; }

void ShowDancerContent::PlayFinishAction(bool isMiss) {
    // A finish now would take camera and chat away from the result.
    if (IsOver()) return;
    Chat(isMiss ? ShowDancerChatType::FinishFail : ShowDancerChatType::FinishSucc);
    // The callback runs when the finish is over. It goes back to the usual chat only if no
    // reaction time is under way, because that one has hidden the chat and starts it again itself
    // in EndReactionTime.
    Game().FinishAction(CameraSetType::Finish, StageDirectionPlayType::Finish, Game().OnceBeatTime * FinishMadiCount,
                        {this, [this] {
                             if (!IsOver() && !_directionDelayTween.IsRunning()) Chat(ShowDancerChatType::Ingame);
                         }});
}

void ShowDancerContent::SetTotalScore(int64_t totalScore, int goodIconCount) {
    if (IsOver()) return;
    // The server sends totals, the gauge wants steps: after 1200 a total of 1500 adds 300. The old
    // total is replaced at once, not when the icons land, so an answer that comes during their
    // flight isn't counted from 1200 again.
    const int64_t addScore = NumberExtensions::Difference(totalScore, std::exchange(_prevScore, totalScore));
    _stageReactionTimeUI->GoodIconUI()->PlayGoodIconUI(goodIconCount, {this, [this, addScore] { AddScore(addScore); }});
}

void ShowDancerContent::SetReactionGauge(float reactionTimeGauge) {
    if (!IsOver()) _stageReactionTimeUI->ReactionGaugeUI()->SetReactionGauge(reactionTimeGauge);
}

void ShowDancerContent::AddScore(int64_t addScore) {
    // The balloons' points come in here too, without touching _prevScore. The callback ends the
    // music, and with it the show.
    _stageReactionTimeUI->ScoreGaugeUI()->AddScoreGauge(addScore,
                                                        {this, [this] { Game().SetMusicState(BGMState::State_End); }});
}

// ---- The audience has its moment

template <class F> void ShowDancerContent::After(int madiCount, F call) {
    // One handle serves the whole chain, so a new step replaces one that still waits. The delay is
    // a multiple of OnceBeatTime: 2 bars at 2 seconds each wait 4 seconds.
    _directionDelayTween.Cancel();
    _directionDelayTween =
        Tween::DelayedCall(this, Game().OnceBeatTime * static_cast<float>(madiCount), std::move(call));
}

void ShowDancerContent::ReactionTimeCallback() {
    // The game hears of it first, so its notes are off before the crowd and the balloons cover the
    // stage.
    OnReactionTime(/*isReactionTime=*/true);
    _reactionMotionController->PlayReactionAnimationAll(Game().GameModeAvatarController()->GameModeAvatarData());
    Game().StageCameraController()->PlayWithType(CameraSetType::Reaction, /*isChangeFixed=*/false);
    Game().StageBase()->SetStageObjectDirection(StageDirectionPlayType::Reaction);
    _aiChatUI->SetEnableUI(false);
    // The gauge empties over the same five bars that the reaction time lasts.
    _stageReactionTimeUI->ReactionGaugeUI()->ClearReactionGauge(Game().OnceBeatTime * ReactionMadiCount);
    _stageReactionTimeUI->CrowdUI()->PlayCrowdUI();
    PlayBalloons();
    // These 2 bars and the 3 in PlayChatBurst make up ReactionMadiCount. The games work out how
    // long to hold back notes from that constant, so change all three together.
    After(2, &ShowDancerContent::PlayChatBurst);
}

void ShowDancerContent::PlayBalloons() {
    _stageReactionTimeUI->ShowDancerBalloonUI()->PlayShowDancerBalloon(
        NetDataManager::ShowDancerNetData().GetReactionTimeBalloonInfoList(), Game().OnceBeatTime,
        {this, &ShowDancerContent::AddScore});
}

void ShowDancerContent::PlayChatBurst() {
    // The balloons make room for the burst of chat.
    _stageReactionTimeUI->ShowDancerBalloonUI()->ExitShowDancerBallon();
    _stageReactionTimeUI->ShowDancerChatUI()->StartChat(SetChatUserInfo(), Game().OnceBeatTime);
    After(3, &ShowDancerContent::EndReactionTime);
}

void ShowDancerContent::EndReactionTime() {
    Game().StageBase()->SetStageObjectDirection(StageDirectionPlayType::Normal);
    _stageReactionTimeUI->CrowdUI()->ExitCrowdUI();
    _stageReactionTimeUI->ShowDancerChatUI()->StopChat(/*destroyElements=*/true);
    // The chat was hidden at the start of the reaction time and begins anew here.
    Chat(ShowDancerChatType::Ingame);
    // Comes last, when stage, crowd and chat are back to normal, and gives the notes back to the
    // game.
    OnReactionTime(/*isReactionTime=*/false);
}

// The player, and then his supporters.
ShowDancerContent::ChatUsers ShowDancerContent::SetChatUserInfo() const {
    using UserType = StageShowDancerChattingUI::UserType;
    // The order matters: the first dancer in the list counts as the player, the next two as
    // friends.
    constexpr UserType Types[] = {UserType::Me, UserType::Friend1, UserType::Friend2};
    ChatUsers users;
    for (const auto& dancer : Game().GameModeAvatarController()->GameModeAvatarData()) {
        // Checked before the push, since the size is also the index into Types: a fourth dancer
        // would read past its end.
        if (users.size() == std::size(Types)) break;
        const UserInfo& user = dancer.GamelobbyAvatarData.userData;
        users.push_back({user.NickName, user.DancerGrade, Types[users.size()]});
    }
    return users;
}

// ---- The end

// A show that has earned enough ends at once, with fireworks.
void ShowDancerContent::GameMusicEnd() {
    // Only a successful stage gets the result camera and the triumph object, which stays on until
    // ShowResult.
    if (_stageReactionTimeUI->ScoreGaugeUI()->GetStageResult()) {
        Game().FinishAction(CameraSetType::Result, StageDirectionPlayType::Finish,
                            Game().OnceBeatTime * FinishMadiCount);
        _triumph->SetActive(true);
    }
    // Without this a waiting step could still start the burst or the usual chat on top of the
    // result.
    _directionDelayTween.Cancel();
    _stageReactionTimeUI->ShowDancerBalloonUI()->ExitShowDancerBallon();
    _stageReactionTimeUI->ShowDancerChatUI()->StopChat(/*destroyElements=*/true);
    _stageReactionTimeUI->SetEnableUI(false);
    _aiChatUI->SetEnableUI(false);
}

PendingRequest ShowDancerContent::RequestResult() {
    return PacketManager::GetPacketProc<PveIngamePacket>().RequestShowDancerResult();
}

bool ShowDancerContent::IsClear() const {
    // The result is dereferenced unchecked, so ask only after the answer to RequestResult is
    // there. The same goes for ShowResult.
    return NetDataManager::ShowDancerNetData().ShowDancerResult->ResultData.IsClear;
}

void ShowDancerContent::ShowResult() {
    _triumph->SetActive(false);
    if (!IsClear()) return ShowDancerFailResult::CreatePopup()->Show();
    const auto& result = *NetDataManager::ShowDancerNetData().ShowDancerResult;
    ShowDancerSuccessResult::CreatePopup()->Show(
        Game().Category(), ShowDancerUtility::GetShowDancerResultInfo(_showDancerStageId, result));
}
