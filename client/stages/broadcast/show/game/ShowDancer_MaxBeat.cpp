/*
 * Runs the falling-note game of a live show. Judged notes are reported bar by bar, and the answers
 * move all dancers and pass score and reaction gauge on to ShowDancerContent. During a reaction
 * time the notes are disabled and a time mark makes the overrides skip rows, leave the stage
 * undarkened and give out no motion.
 */
#include "client/stages/broadcast/show/game/ShowDancer_MaxBeat.h"

#include "client/net/PacketManager.h"
#include "client/rhythm/stage/dancers/GameModeAvatarController.h"
#include "client/stages/broadcast/show/game/ShowDancerContent.h"
#include "client/stages/broadcast/show/game/ShowDancerMadi.h"
#include "client/stages/story/session/PveIngamePacket.h"

DESCRIBE(ShowDancer_MaxBeat)

ShowDancerContent& ShowDancer_MaxBeat::Show() const { return static_cast<ShowDancerContent&>(*Content()); }

void ShowDancer_MaxBeat::Initialize(int musicIndex, GameCategory category, Gamemode gameMode, ::KeyNoteType noteType,
                                    KeyNoteDifficulty difficulty, int randomSeed) {
    PveTouchGame::Initialize(musicIndex, category, gameMode, noteType, difficulty, randomSeed);
    Show().OnReactionTime.Add(this, &ShowDancer_MaxBeat::OnReactionTime);
}

// ---- The player's notes

void ShowDancer_MaxBeat::OnReactionTime(bool isReactionTime) {
    constexpr int MadiCount = ShowDancerContent::ReactionMadiCount;
    // At 40 seconds with bars of 2 seconds the mark is 50. Zero at the end lifts it at once, even
    // if the music hasn't got that far.
    _reactionSkipCheckTime = isReactionTime ? CurrentTime() + OnceBeatTime * MadiCount : 0;
    EnableNotes(!isReactionTime);
    if (!isReactionTime) EndFinish(); // its note may have gone with the others
}

void ShowDancer_MaxBeat::DarkenStage() {
    if (!IsReactionTime()) PveTouchGame::DarkenStage();
}

int ShowDancer_MaxBeat::TakeMotion(int currentMadi, bool isFinish) {
    // The base is asked even when its motion is thrown away, so whatever it keeps track of goes on
    // during the reaction time.
    const int motion = PveTouchGame::TakeMotion(currentMadi, isFinish);
    return IsReactionTime() ? -1 : motion;
}

void ShowDancer_MaxBeat::ReportNotes(const TouchMadi& madi, const std::vector<MaxBeatJudgeMentInfo>& notes) {
    Messages::ShowDancerMaxBeatMadiRequest report;
    FillReport(madi, notes, report);
    PacketManager::GetPacketProc<PveIngamePacket>().RequestShowDancerMaxBeatPerMadi(report);
}

// ---- What they bring

// Also a miss has a score: notes that were held may have brought points.
void ShowDancer_MaxBeat::RecvShowDancerMaxBeatJudgementPacketData(const ShowDancerMadi& madi) {
    constexpr int FinishIconCount = 10;
    if (madi.HasFinishNote) PlayFinishAction();
    // One answer moves all dancers alike, each by his own slot.
    for (const auto& dancer : GameModeAvatarController()->GameModeAvatarData())
        DanceMotion(dancer.GamelobbyAvatarData.slotIndex, madi.IsMiss(), madi.MotionIndex);
    // A finish note sends ten icons, other bars one. The number is only for show: the points come
    // from the total.
    Show().SetTotalScore(madi.TotalScore, madi.HasFinishNote ? FinishIconCount : 1);
    Show().SetReactionGauge(madi.ReactionTimeGauge);
}
