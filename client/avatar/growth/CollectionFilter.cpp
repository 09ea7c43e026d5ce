/*
 * Turns the checked boxes into a state and a list of bonuses, and hands them to the scroll
 * controller on confirming. A touched box calls UpdateChecks, which brings its group and the "All"
 * box into line and then decides whether confirming is possible. The toggles themselves hold the
 * choice; nothing is stored beside them.
 */
#include "client/avatar/growth/CollectionFilter.h"

#include "client/avatar/growth/CollectionTabScrollController.h"
#include "engine/ui/Button.h"
#include "engine/ui/Toggle.h"

DESCRIBE(CollectionFillterItem, _stateFilterType, _skillFilterType, _toggle, _collectionFilter, OnClickSelect)
DESCRIBE(CollectionFilter, _completeCollectionFilterItems, _skillCollectionFillterItems, _collectionTabScrollController,
         _confirmButton, OnClickConfirm, OnClickCancel)

using CollectionListUtility::SkillFilterType;
using States = CollectionListUtility::StateFilterType;

bool CollectionFillterItem::IsSelect() const { return _toggle->IsOn(); }
bool CollectionFillterItem::IsAll() const {
    return _stateFilterType == States::All || _skillFilterType == SkillFilterType::All;
}
// Set without notifying, so that UpdateChecks can change boxes without being called again through
// OnClickSelect.
void CollectionFillterItem::UpdateCheck(bool isSelect) { _toggle->SetOnWithoutNotify(isSelect); }
void CollectionFillterItem::OnClickSelect(bool) { _collectionFilter->UpdateChecks(*this); }

void CollectionFilter::Open() { GetObject().SetActive(true); }

void CollectionFilter::UpdateChecks(const CollectionFillterItem& touched) {
    // The state type alone tells the groups apart, so a box for a bonus must leave it at None.
    const bool isState = touched.StateType() != States::None;
    const Boxes& boxes = isState ? _completeCollectionFilterItems : _skillCollectionFillterItems;
    if (touched.IsAll()) {
        for (const auto& box : boxes) box->UpdateCheck(touched.IsSelect());
    } else {
        // "All" boxes are passed over here, because an unchecked one would otherwise keep itself
        // from ever being checked.
        bool isEvery = std::ranges::all_of(boxes, [](const auto& box) { return box->IsAll() || box->IsSelect(); });
        for (const auto& box : boxes)
            if (box->IsAll()) box->UpdateCheck(isEvery);
    }
    // Both groups need a check, since a state of None or an empty list of bonuses would match no
    // collection.
    _confirmButton->SetInteractable(StateFilterType() != States::None && !SkillFilterTypes().empty());
}

// One value is enough for two boxes: with Success and CompletionFail both checked, UpdateChecks
// has checked "All" as well, and that wins.
CollectionListUtility::StateFilterType CollectionFilter::StateFilterType() const {
    auto checked = States::None;
    for (const auto& box : _completeCollectionFilterItems)
        if (box->IsSelect()) checked = std::max(checked, box->StateType()); // "All" is the greatest
    return checked;
}

std::vector<SkillFilterType> CollectionFilter::SkillFilterTypes() const {
    std::vector<SkillFilterType> checked;
    for (const auto& box : _skillCollectionFillterItems)
        if (box->IsSelect()) checked.push_back(box->SkillType());
    return checked;
}

void CollectionFilter::OnClickConfirm() {
    GetObject().SetActive(false);
    _collectionTabScrollController->SetFilterDataLoad(StateFilterType(), SkillFilterTypes());
}
