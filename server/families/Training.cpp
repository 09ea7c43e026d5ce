/*
 * Raises skills by one level against materials and money, and hands their values to the player's
 * data and to the dance. The handlers start in Skills, which completes the account's own list, and
 * RowOf then finds the table row for a skill's present level. That row holds the price, the lock
 * group and the value that counts in the dance. LevelUp makes its checks first, then pays, then
 * raises the level. The first step of one skill is free until the training tutorial is recorded as
 * done.
 */
#include "client/data/tables/GrowthTables.h"
#include "protocol/Player.h"
#include "server/Accounts.h"
#include "server/Answers.h"
#include "server/Bag.h"
#include "server/DancerSkills.h"
#include "server/Listeners.h"

using namespace Messages;
using SharedDefine_Skill::SkillType;

// Everybody has all skills, also whose account is older than they are.
static std::vector<TrainingInfo>& Skills(Caller& caller) {
    // A reference into the account, so changes made through it stay. Missing skills are appended
    // at level 1, which can move the vector's elements; a second call finds nothing missing and
    // moves none.
    std::vector<TrainingInfo>& skills = caller.Account().Player.TrainingInfo;
    for (const EnumValue& skill : TypeOf<SkillType>().values) {
        const auto type = static_cast<SkillType>(skill.value);
        bool isKnown = std::ranges::find(skills, type, &TrainingInfo::SkillType) != skills.end();
        if (type != SkillType::None && !isKnown) skills.push_back({type, 1});
    }
    return skills;
}

// With levelsAbove 1 it finds the row of the next level. The result is empty if the table has no
// such row.
static TableRow<TrainingMasterCSVData> RowOf(Caller& caller, const TrainingInfo& skill, int levelsAbove = 0) {
    return caller.Tables.Rows<TrainingMasterCSVData>().First([&](const TrainingMasterCSVData& row) {
        return row.SkillType == skill.SkillType && row.Level == skill.Level + levelsAbove;
    });
}

// At some levels a skill waits until all others of its group have come as far.
static bool Waits(Caller& caller, const TrainingInfo& skill, int lockGroup) {
    // Levels are compared by their place in the lock arrays, not by the same number for all. If
    // this skill stands at the second level of its own array, each other skill of the group must
    // have reached the second level of its array. With {5, 10} for both, a skill at 10 waits for
    // one at 7, but one at 7 does not wait at all.
    auto locks = caller.Tables.Rows<TrainingLockCSVData>().Where(
        [=](const TrainingLockCSVData& lock) { return lock.LockGroupId == lockGroup; });
    auto lockOf = [&](const TrainingInfo& info) -> TableRow<TrainingLockCSVData> {
        for (const auto& lock : locks)
            if (lock->SkillType == info.SkillType) return lock;
        return nullptr;
    };
    auto own = lockOf(skill);
    if (!own) return false;
    // A level that is not in the array gives the array's size, which means that there is nothing
    // to wait for here.
    auto step = std::ranges::find(own->LockLevelArray, skill.Level) - own->LockLevelArray.begin();
    if (step == std::ssize(own->LockLevelArray)) return false;
    // The skill itself is among these but never holds itself up, as its level equals its own lock
    // level. Skills without a lock in the group, or with a shorter array, don't count.
    return std::ranges::any_of(Skills(caller), [&](const TrainingInfo& other) {
        auto lock = lockOf(other);
        return lock && step < std::ssize(lock->LockLevelArray) && other.Level < lock->LockLevelArray[step];
    });
}

// The first step of the tutorial.
static bool IsFree(Caller& caller, const TrainingInfo& skill) {
    // Depends on the recorded tutorial alone: a level-up doesn't record it, the tutorial's own
    // request does.
    const std::vector<TutorialType>& done = caller.Account().Player.TutorialInfo.TutorialProgression;
    return skill.SkillType == SkillType::Bad && skill.Level == 1 &&
           std::ranges::find(done, TutorialType::Training) == done.end();
}

static void PayFor(Caller& caller, int64_t materialGroup) {
    // A group can have several rows, and each is taken. Money that is short gets another result
    // than materials, so that the player learns what he lacks.
    for (TableRow<TrainingMaterialCSVData> material : caller.Tables.Rows<TrainingMaterialCSVData>())
        if (material->MaterialGroupId == materialGroup)
            Bag(caller).Take(material->ObtainType, material->ObtainId, material->Qty,
                             material->ObtainType == ObtainType::Monetary_Money
                                 ? TrainingLevelUpResult::TooLittleMoney
                                 : TrainingLevelUpResult::TooFewMaterials);
}

static void LevelUp(Caller& caller, const TrainingLevelUpReq& request, TrainingLevelUpRes& answer) {
    std::vector<TrainingInfo>& skills = Skills(caller);
    // This iterator must outlive the calls of Waits, which asks for Skills again. It does, because
    // the call above has already added what was missing.
    auto skill = std::ranges::find(skills, request.TrainingInfo.SkillType, &TrainingInfo::SkillType);
    // The request names the level that the client believes in. If it is sent twice for level 3,
    // the second finds level 4 and is refused before anything is paid.
    Require(skill != skills.end() && skill->Level == request.TrainingInfo.Level, ResultCode::InvalidParameter);
    auto row = RowOf(caller, *skill);
    // The present level's row holds the price of leaving it, so the last level may have a row too.
    // Only a row above it shows that there is a further step.
    Require(row && RowOf(caller, *skill, 1), TrainingLevelUpResult::HighestLevel);
    Require(!Waits(caller, *skill, row->LockGroupId), ResultCode::Fail);
    if (!IsFree(caller, *skill)) PayFor(caller, row->MaterialGroupId);
    ++skill->Level;
    answer.TrainingInfo = *skill;
    RefreshInventoryInfo changes = Bag(caller).TakeChanges();
    answer.RefreshItems = std::move(changes.ItemList);
    answer.RefreshMoneys = std::move(changes.MoneyList);
}

static void AddSkills(Caller& caller, const PlayerDataAsked& asked) { asked.Data.TrainingInfo = Skills(caller); }

static void AddToDance(Caller& caller, const SkillsAsked& asked) {
    // A skill whose level has no row adds nothing to the dance.
    for (const TrainingInfo& skill : Skills(caller))
        if (auto row = RowOf(caller, skill)) asked.Skills.Add(row->SkillType, row->ValueType, row->AddValue);
}

// Enough for a first step in each skill.
static void GiveFirstMaterials(Caller& caller, const AccountMade&) {
    // The group is that of the level the skill has now, so the grant matches what PayFor will take
    // for the next step. Money is left out.
    for (const TrainingInfo& skill : Skills(caller)) {
        const int64_t group = RowOf(caller, skill)->MaterialGroupId;
        for (TableRow<TrainingMaterialCSVData> material : caller.Tables.Rows<TrainingMaterialCSVData>())
            if (material->MaterialGroupId == group && material->ObtainType != ObtainType::Monetary_Money)
                Bag(caller).Grant(material->ObtainType, material->ObtainId, material->Qty);
    }
}

static const Answers answers(&LevelUp);
static const Listeners listeners(&AddSkills, &AddToDance, &GiveFirstMaterials);

// Somebody whom the tutorial leads to his first training.
static void LeaveTrainingToLearn(Caller& caller) {
    // Replaces the whole list. Training is not in it, so IsFree holds as long as the skill is
    // still at level 1.
    caller.Account().Player.TutorialInfo.TutorialProgression = {TutorialType::ShowDancer, TutorialType::Dancinghall};
}
static const Given trainee("Trainee", &LeaveTrainingToLearn);
