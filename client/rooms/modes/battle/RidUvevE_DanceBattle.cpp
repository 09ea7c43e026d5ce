/*
 * Adds the extreme finishes to the battle: SkillDanced follows them with emoticons for a dancer,
 * and ObserveSkill plays or skips them for an observer. The section is cleared before the results
 * are handled.
 */
#include "client/rooms/modes/battle/RidUvevE_DanceBattle.h"

DESCRIBE(RidUvevE_DanceBattle)

void RidUvevE_DanceBattle::RecvRidUvevResult(const RidUvevResultData& resultData, bool isPlayer) {
    ExtremeSection()->Clear();
    ExtremeGame::RecvRidUvevResult(resultData, isPlayer);
}

void RidUvevE_DanceBattle::SkillDanced(const DancedSkill& danced) {
    ExtremeGame::SkillDanced(danced);
    if (danced.Skill->IsExtremeFinish) OpenEmoticons(0);
}

// Who watches sees each of them once, whoever is the first to dance it.
void RidUvevE_DanceBattle::ObserveSkill(const ArrowSkill& skill, int noteViewMadi, Judgement judgement) {
    LookAhead(skill);
    ExtremeGame::ObserveSkill(skill, noteViewMadi, judgement);
    bool isSkipping = judgement == Judgement::Miss && IsSkippingFinish(skill);
    // This mark is separate from the one for usual finishes: with a shared one, a bar already
    // marked there would be dropped here.
    if (!(isSkipping || skill->IsExtremeFinish) || noteViewMadi <= _observerExtremeCheckMadi) return;
    _observerExtremeCheckMadi = noteViewMadi;
    if (isSkipping)
        ExtremeSection()->SkipFinish(/*isPlayer=*/false);
    else
        ExtremeSection()->PlayExtremeFinish(/*isSuccess=*/false);
}
