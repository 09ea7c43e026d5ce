/*
 * Adds up the player's collection bonuses by kind. SetUI refreshes the groups; a group fetches its
 * category's skills once and hands them to its items, each of which sums its own kind and hides
 * when it finds none.
 */
#include "client/avatar/growth/CollectionApplySkill.h"

DESCRIBE(CollectionApplyScrollItem, _skillType, _addValueType, _skillValueText)
DESCRIBE(CollectionApplySkillGroup, _collectionSkillCategoryType, collectionApplyScrollItems)
DESCRIBE(CollectionApplySkill, _categoryGroup, _emptyObj)

void CollectionApplyScrollItem::Show(const CollectionUtility::SkillList& skillData) {
    // The sum is itself a skill row, so GetSkillText can word it like one: values 3 and 5 become a
    // single row with 8.
    CollectionSkillCSVData sum{.skillType = _skillType, .addValueType = _addValueType};
    bool isAny = false;
    for (const auto& skill : skillData) {
        if (skill->skillType != _skillType || skill->addValueType != _addValueType) continue;
        sum.AddValue += skill->AddValue;
        isAny = true;
    }
    _skillValueText->SetText(CollectionUtility::GetSkillText("collection_status_guide", sum));
    GetObject().SetActive(isAny);
}

bool CollectionApplySkillGroup::Refresh() {
    auto skills = CollectionUtility::GetApplySkillList(_collectionSkillCategoryType);
    for (const auto& item : collectionApplyScrollItems) item->Show(skills);
    GetObject().SetActive(!skills.empty());
    return !skills.empty();
}

void CollectionApplySkill::SetUI() {
    bool isAny = false;
    // The |= refreshes the later groups too, where || would stop at the first one with skills and
    // leave the rest out of date.
    for (const auto& group : _categoryGroup) isAny |= group->Refresh();
    _emptyObj->SetActive(!isAny);
}
