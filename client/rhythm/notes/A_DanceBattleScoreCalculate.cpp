/*
 * Turns the judgement of a bar into points: the seed of the note level, times the rate of the
 * grade, times the number of right keys. IncreaseTypeOf picks the grade under which the rate is
 * looked up.
 */
#include "client/rhythm/notes/A_DanceBattleScoreCalculate.h"

DESCRIBE_ENUM(JudgeMentIncreaseType, None, Bad, Cool, Great, Perfect, Perfect_x1, Perfect_x2, Perfect_x3, Perfect_x4,
              Perfect_x5, Max)
DESCRIBE(NoteLevelSeed, NoteLevel, Seed)
DESCRIBE(JudgeMentIncrease, IncreaseType, Rate)
DESCRIBE(A_DanceBattleScoreCalculate, _noteLevelSeedList, _judgeMentIncreaseList)

static JudgeMentIncreaseType IncreaseTypeOf(Judgement judgement, int perfectCount) {
    switch (judgement) {
    case Judgement::Bad: return JudgeMentIncreaseType::Bad;
    case Judgement::Cool: return JudgeMentIncreaseType::Cool;
    case Judgement::Great: return JudgeMentIncreaseType::Great;
    case Judgement::Perfect:
        // Relies on Perfect_x1 to Perfect_x5 following Perfect without a gap: a count of 2 gives
        // Perfect_x2, and 7 is clamped to 5 and gives Perfect_x5.
        return static_cast<JudgeMentIncreaseType>(static_cast<int>(JudgeMentIncreaseType::Perfect) +
                                                  std::clamp(perfectCount, 0, 5));
    default: return JudgeMentIncreaseType::None;
    }
}

int A_DanceBattleScoreCalculate::GetCalculateScore(Judgement judgeMent, NoteLevel noteLevel, int noteSuccCount,
                                                   int PerfectCount) const {
    JudgeMentIncreaseType type = IncreaseTypeOf(judgeMent, PerfectCount);
    auto seed = std::ranges::find(_noteLevelSeedList, noteLevel, &NoteLevelSeed::NoteLevel);
    auto rate = std::ranges::find(_judgeMentIncreaseList, type, &JudgeMentIncrease::IncreaseType);
    // A level or grade without an entry earns nothing.
    if (seed == _noteLevelSeedList.end() || rate == _judgeMentIncreaseList.end()) return 0;
    // The fraction is cut off: seed 2.5, rate 1 and 3 keys make 7.5, so 7 points.
    return static_cast<int>(seed->Seed * rate->Rate * static_cast<float>(noteSuccCount));
}
