#include "client/rooms/modes/battle/RidUvevE_DanceBattle.h"

#include "client/rhythm/ExtremeSection.h"
#include "client/rhythm/notes/E_DanceBattleNoteController.h"
#include "engine/core/Clock.h"

DESCRIBE(RidUvevE_DanceBattle, _extremeSection)

void RidUvevE_DanceBattle::Initialize(int musicIndex, GameCategory category, Gamemode gameMode, ::KeyNoteType noteType,
                                      KeyNoteDifficulty difficulty, int randomSeed) {
    RidUvevA_DanceBattle::Initialize(musicIndex, category, gameMode, noteType, difficulty, randomSeed);
    _extremeSection->Initialize(*this);
}

void RidUvevE_DanceBattle::GameStartProcess(float introDelayTime, float playTime) {
    _extremeSection->GameStart();
    RidUvevA_DanceBattle::GameStartProcess(introDelayTime, playTime);
}

void RidUvevE_DanceBattle::GameMusicEnd() {
    _extremeDelayTask.Stop();
    _extremeSection->Clear();
    RidUvevA_DanceBattle::GameMusicEnd();
}

void RidUvevE_DanceBattle::RecvRidUvevResult(const RidUvevResultData& resultData, bool isPlayer) {
    _extremeSection->Clear();
    RidUvevA_DanceBattle::RecvRidUvevResult(resultData, isPlayer);
}

// ---- What comes after a row

bool RidUvevE_DanceBattle::IsExtremeAfter(const ArrowSkill& skill) const {
    ArrowSkill next = Skills().FindByIndex(skill->SkillIndex + 1);
    return next && next->IsExtreme;
}

bool RidUvevE_DanceBattle::IsSkippingFinish(const ArrowSkill& missed) const {
    return IsFinishNext(missed) && IsExtremeAfter(Skills().FindByIndex(missed->SkillIndex + 1));
}

// ---- The player's rows

void RidUvevE_DanceBattle::ShowSkill(int madiIndex, const ArrowSkill& skill) {
    _extremeDelayTask.Stop();
    if (_extremeSection->IsExtreme()) {
        _extremeDelayTask = StartTask(ExtremeModeDelay(madiIndex, skill));
        return;
    }
    RidUvevA_DanceBattle::ShowSkill(madiIndex, skill);
    if (skill->IsFinish) _extremeSection->ShowWarning();
}

// The row before it can still wait for its judge key. Whatever that takes, this one ends in time.
Task<> RidUvevE_DanceBattle::ExtremeModeDelay(int madiIndex, ArrowSkill skill) {
    float delay = 0;
    while (NoteController()->IsIng()) {
        co_await Wait::NextFrame();
        delay += Clock::DeltaTime();
    }
    AddReverseNotes(*skill);
    NoteController()->GetComponent<E_DanceBattleNoteController>()->SetNoteInfo(
        madiIndex, skill, IsCompareNoteAll(), OnceBeatTime - delay, JudgeMentEndTime() - delay, /*isExtreme=*/true);
}

int RidUvevE_DanceBattle::GetNextSkillIndex(const DancedSkill& missed) const {
    bool isFree = _extremeSection->IsExtreme() || IsExtremeAfter(missed.Skill);
    return isFree ? missed.Skill->SkillIndex + 1 : RidUvevA_DanceBattle::GetNextSkillIndex(missed);
}

void RidUvevE_DanceBattle::SkillDanced(const DancedSkill& danced) {
    _useExtreme = IsExtremeAfter(danced.Skill);
    RidUvevA_DanceBattle::SkillDanced(danced);
    if (danced.IsMiss() && IsSkippingFinish(danced.Skill)) _extremeSection->SkipFinish(/*isPlayer=*/true);
    if (!danced.Skill->IsExtremeFinish) return;
    _extremeSection->PlayExtremeFinish(/*isSuccess=*/!danced.IsMiss());
    OpenEmoticons(0);
}

void RidUvevE_DanceBattle::PlayFinishAction() { _extremeSection->PlayFinish(_useExtreme, IsDancing()); }

// ---- Everybody's dancers

void RidUvevE_DanceBattle::MotionProcess(int slotIndex, int motionIndex, int noteViewMadi, int skillIndex,
                                         Judgement judgement) {
    bool isMiss = judgement == Judgement::Miss;
    if (!isMiss || !_extremeSection->IsExtreme())
        RidUvevA_DanceBattle::MotionProcess(slotIndex, motionIndex, noteViewMadi, skillIndex, judgement);
    _extremeSection->ShowJudgement(slotIndex, isMiss);
}

// Who watches sees each of them once, whoever is the first to dance it.
void RidUvevE_DanceBattle::ObserveSkill(const ArrowSkill& skill, int noteViewMadi, Judgement judgement) {
    _useExtreme = IsExtremeAfter(skill);
    RidUvevA_DanceBattle::ObserveSkill(skill, noteViewMadi, judgement);
    bool isSkipping = judgement == Judgement::Miss && IsSkippingFinish(skill);
    if (!(isSkipping || skill->IsExtremeFinish) || noteViewMadi <= _observerExtremeCheckMadi) return;
    _observerExtremeCheckMadi = noteViewMadi;
    if (isSkipping)
        _extremeSection->SkipFinish(/*isPlayer=*/false);
    else
        _extremeSection->PlayExtremeFinish(/*isSuccess=*/false);
}
