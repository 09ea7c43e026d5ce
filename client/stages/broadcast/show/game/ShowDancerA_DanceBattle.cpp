/*
 * Runs the arrow dance battle of a live show. Danced rows are reported to the server, and its
 * answers come back through RecvShowDancerJudgementPacketData, which moves the dancers and hands
 * score and reaction gauge to ShowDancerContent. When that content announces a reaction time, the
 * notes are switched off and rows are held back for some bars. Either the closing event or the
 * first row after those bars brings them back, whichever comes first.
 */
#include "client/stages/broadcast/show/game/ShowDancerA_DanceBattle.h"

#include "client/net/PacketManager.h"
#include "client/rhythm/notes/A_DanceBattleNoteController.h"
#include "client/rhythm/stage/dancers/GameModeAvatarController.h"
#include "client/rhythm/stage/titles/RidUvevFinish.h"
#include "client/stages/broadcast/show/game/ShowDancerContent.h"
#include "client/stages/broadcast/show/game/ShowDancerMadi.h"
#include "client/stages/story/session/PveIngamePacket.h"
#include "client/tutorial/TutorialUtility.h"

DESCRIBE(ShowDancerA_DanceBattle, _keyHint, _judgeHint)
DESCRIBE(ShowDancerO_DanceBattle)

ShowDancerContent& ShowDancerA_DanceBattle::Show() const { return static_cast<ShowDancerContent&>(*Content()); }

void ShowDancerA_DanceBattle::Initialize(int musicIndex, GameCategory category, Gamemode gameMode,
                                         ::KeyNoteType noteType, KeyNoteDifficulty difficulty, int randomSeed) {
    PveArrowGame::Initialize(musicIndex, category, gameMode, noteType, difficulty, randomSeed);
    Show().OnReactionTime.Add(this, &ShowDancerA_DanceBattle::OnReactionTime);
    // Decided once for the whole game. Without a key hint there is no tutorial, and Update then
    // leaves both hints alone.
    _isTutorial = _keyHint && Show().ShowDancerStageId() < 2 &&
                  TutorialUtility::HasTutorial(TutorialType::ShowDancer, /*checkPlay=*/true);
}

void ShowDancerA_DanceBattle::Update() {
    PveArrowGame::Update();
    if (!_isTutorial) return;
    const bool isOpen = NoteController()->IsIng() && GetMusicState() == BGMState::State_Play;
    // At most one of the two hints shows: the key hint until the input is entered, the judge hint
    // after that.
    const bool isEntered = isOpen && NoteController()->IsEntered();
    _keyHint->SetActive(isOpen && !isEntered);
    _judgeHint->SetActive(isEntered);
}

// ---- The player's rows

// The next row can come a moment before the audience is done, and brings the board back.
void ShowDancerA_DanceBattle::OnReactionTime(bool isReactionTime) {
    if (!isReactionTime) return ReturnBoard();
    // Counted from the last danced bar: after bar 12 the rows up to 17 are held back, and 18 is
    // the first to show again.
    _reactionSkipCheckMadi = _currentJudgeMentMadi + ShowDancerContent::ReactionMadiCount;
    NoteController()->CloseBar(); // a slow answer comes when the next row is there already
    EnableNotes(false);
}

void ShowDancerA_DanceBattle::ReturnBoard() {
    // Reads and resets the mark in one step, so the second of the two callers does nothing.
    if (std::exchange(_reactionSkipCheckMadi, -1) >= 0) EnableNotes(true);
}

void ShowDancerA_DanceBattle::ShowSkill(int madiIndex, const ArrowSkill& skill) {
    if (madiIndex <= _reactionSkipCheckMadi) return;
    ReturnBoard();
    PveArrowGame::ShowSkill(madiIndex, skill);
}

// The great moment itself begins with the answer.
void ShowDancerA_DanceBattle::SkillDanced(const DancedSkill& danced) {
    // Kept for a miss too, since a reaction time counts from this bar.
    _currentJudgeMentMadi = danced.NoteViewMadi;
    if (danced.Skill->IsFinish && !danced.IsMiss()) Finish()->PlayFinish();
}

void ShowDancerA_DanceBattle::ReportSkill(const DancedSkill& danced) {
    Messages::ShowDancerBasicMadiRequest madi;
    danced.FillReport(madi);
    PacketManager::GetPacketProc<PveIngamePacket>().RequestShowDancerPerMadi(madi);
}

// ---- What they bring

void ShowDancerA_DanceBattle::RecvShowDancerJudgementPacketData(const ShowDancerMadi& madi) {
    constexpr int PlayerSlot = 1, LastSupporterSlot = 3;
    ArrowSkill skill = Skills().Find(madi.Madi);
    // An answer for a bar without a row changes nothing, neither score nor gauge.
    if (!skill) return;
    DanceTogether(skill, madi);
    if (skill->IsFinish) Show().PlayFinishAction(madi.IsMiss());
    // The player in slot 1 gets his judgement without the judgement action; slots 2 and 3 get
    // both.
    for (int slot = PlayerSlot; slot <= LastSupporterSlot; ++slot) {
        GameModeAvatarController()->ShowJudgement(slot, madi.Judgement, madi.XPerfect,
                                                  /*isJudgeMentAction=*/slot != PlayerSlot);
        GameModeAvatarController()->ShowAvatarFinishPlaneEffect(slot, skill->IsFinish, madi.Judgement);
    }
    // After a miss the content's last total stays as it was, but the gauge below is still set.
    if (!madi.IsMiss()) Show().SetTotalScore(madi.TotalScore, madi.SuccessNoteCount);
    Show().SetReactionGauge(madi.ReactionTimeGauge);
}

SkillPlan ShowDancerO_DanceBattle::GetSkillPlan() const {
    SkillPlan plan = Base::GetSkillPlan();
    plan.finishMadiCount = 4;
    return plan;
}
