#pragma once

#include "client/rhythm/ArrowGameSystem.h"
#include "client/rhythm/hud/InGamePauseUI.h"
#include "client/rhythm/touch/MaxBeatGameSystem.h"
#include "client/stages/story/games/PveContent.h"

// A dance without other players. It can be paused, and ends with the result that its own server knows; without one the
// player is told so and gets home. What it belongs to is in its content.
//
//     <PveArrowGame _content="." _pauseUI="Pause" …/><ShowDancerContent …/>
template <class Game> class PveGame : public Game {
    COMPONENT_TEMPLATE(PveGame, Game, _content, _pauseUI)
public:
    void Initialize(int musicIndex, GameCategory category, Gamemode gameMode, ::KeyNoteType noteType,
                    KeyNoteDifficulty difficulty, int randomSeed) override;
    void SetController(const Ref<::StageBase>& stageBase, const Ref<::StageCameraController>& stageCameraController,
                       const Ref<::GameModeAvatarController>& gameModeAvatarController) override;
    void SetStartEnableUI() override;

protected:
    void GamePauseState() override;
    void GameMusicEnd() override;

    const Ref<PveContent>& Content() const { return _content; }

private:
    Task<> EndGame();

    Ref<PveContent> _content;
    Ref<InGamePauseUI> _pauseUI;
};

// With rows of arrows, also in one hand.
class PveArrowGame : public PveGame<ArrowGameSystem> {
    COMPONENT(PveArrowGame, PveGame<ArrowGameSystem>)
protected:
    const KeyNoteTables& GetKeyNoteTables() const override;
    void DanceTogether(const ArrowSkill& skill, const JudgedMadi& madi); // all on the stage
};

// With falling notes.
class PveTouchGame : public PveGame<MaxBeatGameSystem> {
    COMPONENT(PveTouchGame, PveGame<MaxBeatGameSystem>)
protected:
    int GetMostHeldCount(const MaxBeatNoteCSVData& row) const override;
};
