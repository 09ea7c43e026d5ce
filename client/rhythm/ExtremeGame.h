#pragma once

#include "client/rhythm/ArrowGameSystem.h"
#include "client/rhythm/ExtremeSection.h"
#include "client/rhythm/notes/E_DanceBattleNoteController.h"
#include "engine/core/Clock.h"

// A battle with extreme sections, in rooms or alone: after a finish comes a row in every bar, if the song has room for
// them. There a miss costs no other row.
//
//     class RidUvevE_DanceBattle : public ExtremeGame<RidUvevA_DanceBattle> { …
template <class Game> class ExtremeGame : public Game {
    COMPONENT_TEMPLATE(ExtremeGame, Game, _extremeSection)
public:
    using typename Game::ArrowSkill;

    void Initialize(int musicIndex, GameCategory category, Gamemode gameMode, ::KeyNoteType noteType,
                    KeyNoteDifficulty difficulty, int randomSeed) override {
        Game::Initialize(musicIndex, category, gameMode, noteType, difficulty, randomSeed);
        _extremeSection->Initialize(*this);
    }
    void GameStartProcess(float introDelayTime, float playTime) override {
        _extremeSection->GameStart();
        Game::GameStartProcess(introDelayTime, playTime);
    }

protected:
    SkillPlan GetSkillPlan() const override { return SkillPlan::OfExtremeBattle(this->Difficulty()); }
    void GameMusicEnd() override {
        _extremeDelayTask.Stop();
        _extremeSection->Clear();
        Game::GameMusicEnd();
    }

    void OpenRow(int madiIndex, const ArrowSkill& skill) override {
        _extremeDelayTask.Stop();
        if (_extremeSection->IsExtreme()) {
            _extremeDelayTask = this->StartTask(ExtremeModeDelay(madiIndex, skill));
            return;
        }
        Game::OpenRow(madiIndex, skill);
        if (skill->IsFinish) _extremeSection->ShowWarning();
    }
    int GetNextSkillIndex(const DancedSkill& missed) const override {
        bool isFree = _extremeSection->IsExtreme() || IsExtremeAfter(missed.Skill);
        return isFree ? missed.Skill->SkillIndex + 1 : Game::GetNextSkillIndex(missed);
    }

    void SkillDanced(const DancedSkill& danced) override {
        LookAhead(danced.Skill);
        Game::SkillDanced(danced);
        if (danced.IsMiss() && IsSkippingFinish(danced.Skill)) _extremeSection->SkipFinish(/*isPlayer=*/true);
        if (danced.Skill->IsExtremeFinish) _extremeSection->PlayExtremeFinish(/*isSuccess=*/!danced.IsMiss());
    }
    void PlayFinishAction() override { _extremeSection->PlayFinish(_useExtreme, this->IsDancing()); }
    void DanceSkill(int slotIndex, const ArrowSkill& skill, bool isMiss, int motionIndex) override {
        if (!isMiss || !_extremeSection->IsExtreme()) Game::DanceSkill(slotIndex, skill, isMiss, motionIndex);
        _extremeSection->ShowJudgement(slotIndex, isMiss);
    }

    const Ref<::ExtremeSection>& ExtremeSection() const { return _extremeSection; }
    void LookAhead(const ArrowSkill& skill) { _useExtreme = IsExtremeAfter(skill); } // before its finish action
    bool IsExtremeAfter(const ArrowSkill& skill) const {
        ArrowSkill next = this->NextSkill(skill);
        return next && next->IsExtreme;
    }
    bool IsSkippingFinish(const ArrowSkill& missed) const { // whose section comes nevertheless
        return this->IsFinishNext(missed) && IsExtremeAfter(this->NextSkill(missed));
    }

private:
    // The row before it can still wait for its judge key. Whatever that takes, this one ends in time.
    Task<> ExtremeModeDelay(int madiIndex, ArrowSkill skill) {
        float delay = 0;
        while (this->NoteController()->IsIng()) {
            co_await Wait::NextFrame();
            delay += Clock::DeltaTime();
        }
        this->NoteController()->template GetComponent<E_DanceBattleNoteController>()->SetNoteInfo(
            madiIndex, skill, this->IsCompareNoteAll(), this->OnceBeatTime - delay, this->JudgeMentEndTime() - delay,
            /*isExtreme=*/true);
    }

    Ref<::ExtremeSection> _extremeSection;
    TaskHandle _extremeDelayTask;
    bool _useExtreme = false; // a section follows the finish that is being danced
};
