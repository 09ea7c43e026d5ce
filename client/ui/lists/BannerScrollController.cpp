/*
 * Turns banners by a timer and keeps a row of buttons in step with the banner shown. ShowBanners
 * loads the data before it makes the buttons and starts the timer task, since both depend on the
 * loaded table. A snap move stops the counting and its end starts it again from zero, so a banner
 * gets its full time after the player's own turn as well.
 */
#include "client/ui/lists/BannerScrollController.h"

#include "client/base/CommonUtility.h"
#include "engine/core/Clock.h"
#include "engine/ui/Button.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/ScrollView.h"

DESCRIBE(BannerScrollController, _baseIndexItem, _baseWidth, _autoScrollTime)

void BannerScrollController::ShowBanners(std::vector<int64_t> banners) {
    // Otherwise the old task would go on beside the new one, and both would advance the same
    // timer.
    _autoScroll.Stop();
    LoadData(std::move(banners));
    MakeIndexButtons();
    if (TableData().empty()) return;
    Snap().SetEventCallback({this, &BannerScrollController::OnSnapMoveStart},
                            {this, &BannerScrollController::OnSnapMoveEnd},
                            {this, &BannerScrollController::OnUpdateSnapCurrentIndex});
    UpdateIndexList(Snap().CurrentTableDataIndex()); // where the player left it
    SetAutoScrollTimer(/*active=*/true);
    _autoScroll = StartTask(AutoScrollTimer());
}

// ---- A button for each banner

void BannerScrollController::MakeIndexButtons() {
    // The list is emptied before the buttons go, so it doesn't hold destroyed ones.
    for (const Ref<Button>& button : std::exchange(_indexItemList, {})) DestroyNow(button->GetObject());
    _baseIndexItem->GetObject().SetActive(false);
    _baseIndexItem->GetObject().Parent()->SetActive(!TableData().empty());
    for (int index = 0; index < std::ssize(TableData()); ++index) {
        Ref<Button> button = Instantiate(_baseIndexItem, _baseIndexItem->GetObject().Parent());
        // The copy is as hidden as the template it was made from.
        button->GetObject().SetActive(true);
        button->onClick.Add(this, [this, index] { OnClickIndex(index); });
        _indexItemList.push_back(button);
    }
}

// The button of the current banner can't be pressed.
void BannerScrollController::UpdateIndexList(int current) {
    for (int index = 0; index < std::ssize(_indexItemList); ++index)
        _indexItemList[index]->SetInteractable(index != current);
}

void BannerScrollController::OnClickIndex(int index) {
    // Counting stays off until OnSnapMoveEnd starts it again.
    SetAutoScrollTimer(/*active=*/false);
    Snap().SelectTableData(index);
}

// ---- Turning

void BannerScrollController::SetAutoScrollTimer(bool active) {
    _curAutoScrollTimer = 0;
    _isAutoScrollTimerStart = active;
}

Task<> BannerScrollController::AutoScrollTimer() {
    while (true) {
        // At 0.5 seconds a frame and a limit of 4, eight frames count up to 4 and the ninth turns
        // the banner.
        if (_curAutoScrollTimer >= _autoScrollTime) {
            _curAutoScrollTimer = 0;
            Snap().NextTableData();
        } else if (_isAutoScrollTimerStart) {
            _curAutoScrollTimer += Clock::DeltaTime();
        }
        co_await Wait::NextFrame();
    }
}

void BannerScrollController::OnSnapMoveEnd(int index) {
    UpdateIndexList(index);
    SetAutoScrollTimer(/*active=*/true);
}

// A drag that is as long as a banner ends there.
void BannerScrollController::OnScroll_Drag(PointerEventData& data) {
    // Both points are in the list's own coordinates, like _baseWidth. With a width of 440, a way
    // of 440 still goes on and one of 441 ends.
    std::optional<Vector2> begin = Canvas::ScreenToLocal(GetRect(), data.pressPosition);
    std::optional<Vector2> now = Canvas::ScreenToLocal(GetRect(), data.position);
    if (!begin || !now || std::abs(begin->x - now->x) <= _baseWidth) return;
    CachedScrollRect().SetEnabled(false);
    CommonUtility::Invoke({this, [this] { CachedScrollRect().SetEnabled(true); }}, InvokeDelayType::EndOfFrame);
}
