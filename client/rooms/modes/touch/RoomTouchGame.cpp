/*
 * Adds the room's scoreboard and results to a touch game, mostly by running the base game's step
 * and then its own. Scores are set up with the song, shown with the start UI, updated from each
 * judged bar and hidden when the result comes. The result then goes to a task that may celebrate
 * first and opens the popup last.
 */
#include "client/rooms/modes/touch/RoomTouchGame.h"

#include "client/app/sound/SoundManagerEntryExtension.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/rhythm/stage/dancers/GameModeAvatarController.h"
#include "client/rhythm/touch/MaxBeatGameSystem.h"
#include "client/rooms/GameRoomNetData.h"
#include "client/rooms/modes/RidUvevPlayUtility.h"
#include "client/rooms/modes/result/RidUvevResultUI.h"

template <class Game> void RoomTouchGame<Game>::Initialize(int musicIndex, GameCategory category, Gamemode gameMode,
                                                           ::KeyNoteType noteType, KeyNoteDifficulty difficulty,
                                                           int randomSeed) {
    Game::Initialize(musicIndex, category, gameMode, noteType, difficulty, randomSeed);
    RidUvevPlayUtility::InitializeScores(*_ridUvevScoreUI);
}

template <class Game> void RoomTouchGame<Game>::GameStartProcess(float introDelayTime, float playTime) {
    // Who enters in mid-game has missed the earlier bars, so the scores so far are put on the
    // board before the game starts for him.
    if (NetDataManager::GameRoomNetData().IsObserverEntranceInGame)
        RidUvevPlayUtility::ShowLateScores(*_ridUvevScoreUI, *this->GameModeAvatarController());
    Game::GameStartProcess(introDelayTime, playTime);
}

template <class Game> void RoomTouchGame<Game>::SetStartEnableUI() {
    Game::SetStartEnableUI();
    _ridUvevScoreUI->EnableUI(true);
}

template <class Game> bool RoomTouchGame<Game>::IsDancing() const {
    return NetDataManager::GameRoomNetData().IsPlayer();
}

template <class Game>
void RoomTouchGame<Game>::ScoreAndSlotUpdate(const JudgedMadi& madi, const Messages::RoomUserDancer& dancer) {
    RidUvevPlayUtility::UpdateScore(*_ridUvevScoreUI, *this->GameModeAvatarController(), dancer, madi.TotalScore);
}

template <class Game> void RoomTouchGame<Game>::MotionProcess(const JudgedMadi& madi) {
    this->DanceMotion(madi.SlotIndex, madi.IsMiss(), madi.MotionIndex);
}

template <class Game> void RoomTouchGame<Game>::GameMusicEnd() {
    Game::GameMusicEnd();
    this->StartTask(RidUvevPlayUtility::EndGame());
}

template <class Game> void RoomTouchGame<Game>::RecvRidUvevResult(const RidUvevResultData& resultData, bool isPlayer) {
    Game::RecvRidUvevResult(resultData, isPlayer);
    this->EnableNotes(false);
    _maxPerfectComboUI->DisableUI();
    _ridUvevScoreUI->EnableUI(false);
    // Observers get the board and notes cleared away too, but no celebration and no popup.
    if (isPlayer) this->StartTask(ShowResult(resultData));
}

// The result is taken by value because the task outlives its caller while it waits. The pointer to
// the player's own result points into this copy and stays valid with it.
template <class Game> Task<> RoomTouchGame<Game>::ShowResult(RidUvevResultData resultData) {
    const RidUvevResultPlayerData* own = resultData.GetPlayerResultData(NetDataManager::PlayerData().UserSeq);
    // Perfect is asked first, so a player with both marks gets only that animation, and its sound.
    if (own && own->IsMaxPerfect) {
        SoundManagerEntryExtension::Play(FXSound::MaxBeat_Max_Perfect);
        _maxPerfectComboUI->StartMaxPerfectAnimation();
    } else if (own && own->IsMaxCombo) {
        _maxPerfectComboUI->StartMaxComboAnimation();
    }
    // Without a celebration, or without a result of his own, the popup opens with no wait.
    if (own && (own->IsMaxPerfect || own->IsMaxCombo)) co_await Wait::Seconds(_maxPerfectComboUI->ResultDelayTime());
    RidUvevResultUI::CreatePopup()->SetResultUI(resultData);
}

// The method bodies are in this source file, so each base game needs its line here. A mode built
// on another one would fail to link.
template class RoomTouchGame<MaxBeatGameSystem>;
template class RoomTouchGame<TouchGameSystem>;
