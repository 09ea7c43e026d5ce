#pragma once

#include "client/avatar/growth/CollectionUtility.h"
#include "client/base/CommonBehaviour.h"

class TextLabel;

// What one kind of bonus adds up to.
class CollectionApplyScrollItem : public CommonBehaviour {
    COMPONENT(CollectionApplyScrollItem, CommonBehaviour)
public:
    void Show(const CollectionUtility::SkillList& skillData); // nothing, when none of them is of its kind

private:
    SharedDefine_Skill::SkillType _skillType{};
    SharedDefine_Skill::AddValueType _addValueType{};
    Ref<TextLabel> _skillValueText;
};

class CollectionApplySkillGroup : public CommonBehaviour {
    COMPONENT(CollectionApplySkillGroup, CommonBehaviour)
public:
    bool Refresh(); // whether the player has any of its bonuses

private:
    CollectionUtility::CollectionSkillCategoryType _collectionSkillCategoryType{};
    std::vector<Ref<CollectionApplyScrollItem>> collectionApplyScrollItems;
};

// The bonuses of all collections that the player has completed.
class CollectionApplySkill : public CommonBehaviour {
    COMPONENT(CollectionApplySkill, CommonBehaviour)
public:
    void SetUI();

private:
    std::vector<Ref<CollectionApplySkillGroup>> _categoryGroup;
    Ref<SceneObject> _emptyObj;
};
