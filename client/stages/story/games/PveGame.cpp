/*
 * Joins a game system, the pause UI and the content into one dance for a single player.
 * Initialize, SetController and SetStartEnableUI run the base game first, so that the content
 * finds a game that is ready for the step. After the music, GameMusicEnd starts EndGame as a task,
 * which waits for the server's result and then either shows it or leaves the stage.
 */
#include "client/stages/story/games/PveGame.h"

#include "client/app/language/LanguageUtility.h"
#include "client/rhythm/stage/StageCameraController.h"
#include "client/rhythm/stage/dancers/GameModeAvatarController.h"
#include "client/ui/messages/MessageBoxUtility.h"

DESCRIBE(PveArrowGame)
DESCRIBE(PveTouchGame)

template <class Game> void PveGame<Game>::Initialize(int musicIndex, GameCategory category, Gamemode gameMode,
                                                     ::KeyNoteType noteType, KeyNoteDifficulty difficulty,
                                                     int randomSeed) {
    Game::Initialize(musicIndex, category, gameMode, noteType, difficulty, randomSeed);
    _content->Initialize(*this);
}

template <class Game>
void PveGame<Game>::SetController(const Ref<::StageBase>& stageBase,
                                  const Ref<::StageCameraController>& stageCameraController,
                                  const Ref<::GameModeAvatarController>& gameModeAvatarController) {
    Game::SetController(stageBase, stageCameraController, gameModeAvatarController);
    _pauseUI->SetController(stageBase, stageCameraController, gameModeAvatarController);
    _content->SetController();
}

template <class Game> void PveGame<Game>::SetStartEnableUI() {
    Game::SetStartEnableUI();
    _pauseUI->EnableUI(true);
    _pauseUI->EnableDirectionButton(true);
    _pauseUI->SetInteractablePauseButton(true);
    _content->SetStartEnableUI();
}

template <class Game> void PveGame<Game>::GamePauseState() {
    Game::GamePauseState();
    _pauseUI->OnClickPauseButton();
}

// ---- The end

template <class Game> void PveGame<Game>::GameMusicEnd() {
    // Comes before the base class ends the game, so that no pause popup is open when the result is
    // awaited.
    _pauseUI->ClosePop(); // a pause in the song's last frame would never end
    Game::GameMusicEnd();
    _pauseUI->EnableUI(false);
    _pauseUI->EnableDirectionButton(false);
    _content->GameMusicEnd();
    this->StartTask(EndGame());
}

template <class Game> Task<> PveGame<Game>::EndGame() {
    constexpr float PoseTime = 2.5f; // for which the dancers have the stage to themselves
    // The camera turns before the request goes out, so the wait for the server already looks like
    // the ending.
    this->StageCameraController()->PlayWithType(CameraSetType::Result, /*isChangeFixed=*/false);
    RequestResult result = co_await _content->RequestResult();
    if (!result.IsSuccess()) {
        if (MessageBoxUtility::IsEmpty()) // otherwise its service has told him
            co_await MessageBoxUtility::AskConfirm(LanguageUtility::GetDescription("ingame_pve_result_error"));
        // Waits for whichever box is open, the one from here or an earlier one, so that the exit
        // does not cut off a message.
        co_await Wait::Until([] { return MessageBoxUtility::IsEmpty(); });
        co_return _pauseUI->Exit();
    }
    this->SetHasResults();
    // IsClear has a meaning only after a successful request, so the motion cannot be chosen
    // earlier.
    this->GameModeAvatarController()->PlayResultMotion(_content->IsClear());
    co_await Wait::Seconds(PoseTime);
    _content->ShowResult();
}

// The template's members are defined in this .cpp, so each base game needs its instantiation here;
// a new one without it would not link.
template class PveGame<ArrowGameSystem>;
template class PveGame<MaxBeatGameSystem>;

// ---- Where they differ from the dances of rooms

const KeyNoteTables& PveArrowGame::GetKeyNoteTables() const {
    return Category() == GameCategory::OneSide ? OneSideKeyNoteUtility : PveGame::GetKeyNoteTables();
}

void PveArrowGame::DanceTogether(const ArrowSkill& skill, const JudgedMadi& madi) {
    for (const auto& dancer : GameModeAvatarController()->GameModeAvatarData())
        DanceSkill(dancer.GamelobbyAvatarData.slotIndex, skill, madi.IsMiss(), madi.MotionIndex);
}

int PveTouchGame::GetMostHeldCount(const MaxBeatNoteCSVData& row) const {
    // The number of whole ticks in a held note: a length of 10 with a tick of 4 gives 2. The lower
    // bound of 1 prevents a division by zero.
    return row.Length / std::max(LongMiddleJudgeMentCheckTick(), 1);
}
