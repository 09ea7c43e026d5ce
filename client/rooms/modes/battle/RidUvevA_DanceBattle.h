#pragma once

#include "client/rhythm/ArrowGameSystem.h"

class RidUvevScoreUI;

// The battle of a room, against each other or in teams. All clients draw the same rows from the room's seed. Everybody
// judges his own and reports them; scores, places and what the others dance follow what the server tells of every slot.
// The other battles of rooms derive from it.
class RidUvevA_DanceBattle : public ArrowGameSystem {
    COMPONENT(RidUvevA_DanceBattle, ArrowGameSystem)
public:
    void Initialize(int musicIndex, GameCategory category, Gamemode gameMode, ::KeyNoteType noteType,
                    KeyNoteDifficulty difficulty, int randomSeed) override;
    void GameStartProcess(float introDelayTime, float playTime) override;
    void SetStartEnableUI() override;

protected:
    void GameMusicEnd() override;

    bool IsDancing() const override;
    void ShowSkill(int madiIndex, const Skill& skill) override;
    void SkillDanced(const DancedSkill& danced) override;
    void ReportSkill(const DancedSkill& danced) override;

    virtual void EnableScoreUI(bool enable);
    virtual void PlayFinishAction(); // the great moment of a finish: camera, lights, and time for an emoticon
    // Dancers can send one for three bars, in place of the rows.
    void OpenEmoticons(float delayMadiCount);

private:
    Ref<RidUvevScoreUI> _ridUvevScoreUI;

    int _reverseLevel = 0;               // so many keys of each row are turned around
    bool _isMissNextSkillFinish = false; // he sits the finish out
    int _observerFinishCheckMadi = 0;    // the last finish that an observer has seen
};
