/*
 * Draws the steps of a relay package as a row of cells. The cells keep no progress of their own:
 * they ask the popup above them, so they work only inside a PopStoreRelayBuy. A click goes up to
 * the popup's SelectStep, which comes back through the list to mark the cell and scroll to it.
 */
#include "client/shop/buy/PopStoreRelayPackageItem.h"

#include "client/shop/buy/PopStoreRelayBuy.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(RelayStepList)
DESCRIBE(PopStoreRelayPackageItem, _itemNameText, _numberText, _itemNameOnColor, _itemNameOffColor, _activeObject,
         _completeStampObject, _lockObject, _selectionObject, _wayBefore, _wayAfter, _doneBefore, _doneAfter,
         OnClickItem)

void RelayStepList::SelectContent(const RelayPackageInfo::Step& step) {
    TableViewController::SelectContent(step);
    // Orders count from 1 and list indices from 0. A way of 0 means that no scrolling is needed.
    if (const float way = WayToSee(step->RelayPackageOrder - 1); way != 0) {
        MoveContent(way);
        UpdateContents();
    }
}

float RelayStepList::CellWidthAtIndex(int index) {
    // In a list 900 wide, 3 steps get 300 each if the usual width is 200. With 10 steps the share
    // is only 90, so they keep 200 and the list scrolls.
    return std::max(TableViewController::CellWidthAtIndex(index),
                    GetRect().Size().x / static_cast<float>(_tableData.size()));
}

void PopStoreRelayPackageItem::UpdateContent(const RelayPackageInfo::Step& step) {
    _step = step;
    _itemNameText->SetText(step->ItemName());
    _numberText->SetText(std::to_string(step->RelayPackageOrder));
    RefreshContent();
}

void PopStoreRelayPackageItem::RefreshContent() {
    const State state = GetState();
    _itemNameText->SetColor(state == State::Active ? _itemNameOnColor : _itemNameOffColor);
    _activeObject->SetActive(state == State::Active);
    _completeStampObject->SetActive(state == State::Complete);
    _lockObject->SetActive(state == State::Deactive);
    _wayBefore->SetActive(_step->RelayPackageOrder > 1);
    _wayAfter->SetActive(_step->RelayPackageOrder < GetComponentInParent<PopStoreRelayBuy>()->Relay().TotalRelayStep());
    // The way to the active step counts as gone, since the step before it is bought; the way after
    // a step needs that step itself.
    _doneBefore->SetActive(state != State::Deactive);
    _doneAfter->SetActive(state == State::Complete);
}

PopStoreRelayPackageItem::State PopStoreRelayPackageItem::GetState() const {
    const int bought = GetComponentInParent<PopStoreRelayBuy>()->Relay().CurrRelayStep();
    // With 2 steps bought, steps 1 and 2 are Complete, 3 is Active and 4 onwards are Deactive.
    if (_step->RelayPackageOrder <= bought) return State::Complete;
    return _step->RelayPackageOrder == bought + 1 ? State::Active : State::Deactive;
}

void PopStoreRelayPackageItem::SelectContent(const RelayPackageInfo::Step& step) {
    _selectionObject->SetActive(step == _step);
}

void PopStoreRelayPackageItem::OnClickItem() { GetComponentInParent<PopStoreRelayBuy>()->SelectStep(_step); }
