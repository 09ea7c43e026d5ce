#pragma once

#include "client/avatar/growth/CollectionListUtility.h"
#include "client/base/CommonBehaviour.h"

class Button;
class CollectionFilter;
class CollectionTabScrollController;
class Toggle;

// A box of the filter, for a state or for a bonus.
class CollectionFillterItem : public CommonBehaviour {
    COMPONENT(CollectionFillterItem, CommonBehaviour)
public:
    bool IsSelect() const;
    bool IsAll() const;
    void UpdateCheck(bool isSelect); // by the filter
    CollectionListUtility::StateFilterType StateType() const { return _stateFilterType; }
    CollectionListUtility::SkillFilterType SkillType() const { return _skillFilterType; }

private:
    void OnClickSelect(bool isSelect);

    CollectionListUtility::StateFilterType _stateFilterType{}; // of a box for a state
    CollectionListUtility::SkillFilterType _skillFilterType{}; // of one for a bonus
    Ref<Toggle> _toggle;
    Ref<CollectionFilter> _collectionFilter;
};

// Which collections the book shows. In each of its two groups the box "All" is checked when all others are, and checks
// or clears them. What is checked counts when the player confirms it.
class CollectionFilter : public CommonBehaviour {
    COMPONENT(CollectionFilter, CommonBehaviour)
public:
    void Open();
    bool IsOpen() const { return GetObject().IsActiveSelf(); }
    void OnClickCancel() { GetObject().SetActive(false); }
    void UpdateChecks(const CollectionFillterItem& touched);

private:
    using Boxes = std::vector<Ref<CollectionFillterItem>>;
    void OnClickConfirm();
    std::vector<CollectionListUtility::SkillFilterType> SkillFilterTypes() const;
    CollectionListUtility::StateFilterType StateFilterType() const;

    Boxes _completeCollectionFilterItems, _skillCollectionFillterItems;
    Ref<CollectionTabScrollController> _collectionTabScrollController;
    Ref<Button> _confirmButton;
};
