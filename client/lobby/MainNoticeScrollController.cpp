#include "client/lobby/MainNoticeScrollController.h"

#include "client/base/CommonUtility.h"
#include "client/lobby/MainBannerNetData.h"
#include "client/mall/ShoppingMallInfoNetData.h"
#include "client/net/NetDataManager.h"
#include "engine/core/Clock.h"
#include "engine/ui/Button.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/ScrollView.h"

DESCRIBE(MainNoticeScrollController, _baseIndexItem, _baseWidth, _autoScrollTime)

void MainNoticeScrollController::LoadData() {
    const MainBannerNetData& banners = NetDataManager::MainBannerNetData();
    const auto grade = static_cast<uint8_t>(NetDataManager::ShoppingMallInfoNetData().CurShoppingMallGrade);
    std::vector<int64_t> shown;
    for (const Messages::MainbannerInfo& banner : banners.mainBannerList)
        if (banner.LimitShoppingMallGrade <= grade) shown.push_back(banner.Index);

    AppearAction();
    TableViewController::LoadData(std::move(shown));
    MakeIndexButtons();
    if (!banners.IsValied()) return DisAppearAction();
    Snap().SetEventCallback({this, &MainNoticeScrollController::OnSnapMoveStart},
                            {this, &MainNoticeScrollController::OnSnapMoveEnd},
                            {this, &MainNoticeScrollController::OnUpdateSnapCurrentIndex});
    UpdateIndexList(0);
    SetAutoScrollTimer(/*active=*/true);
    _autoScroll.Stop();
    _autoScroll = StartTask(AutoScrollTimer());
}

// ---- A button for each banner

void MainNoticeScrollController::MakeIndexButtons() {
    for (const Ref<Button>& button : std::exchange(_indexItemList, {})) DestroyNow(button->GetObject());
    _baseIndexItem->GetObject().SetActive(false);
    for (int index = 0; index < std::ssize(TableData()); ++index) {
        Ref<Button> button = Instantiate(_baseIndexItem, _baseIndexItem->GetObject().Parent());
        button->GetObject().SetActive(true);
        button->onClick.Add(this, [this, index] { OnClickIndex(index); });
        _indexItemList.push_back(button);
    }
}

void MainNoticeScrollController::UpdateIndexList(int current) {
    for (int index = 0; index < std::ssize(_indexItemList); ++index)
        _indexItemList[index]->SetInteractable(index != current);
}

void MainNoticeScrollController::OnClickIndex(int index) {
    SetAutoScrollTimer(/*active=*/false);
    Snap().SelectTableData(index);
}

// ---- Turning

void MainNoticeScrollController::SetAutoScrollTimer(bool active) {
    _curAutoScrollTimer = 0;
    _isAutoScrollTimerStart = active;
}

Task<> MainNoticeScrollController::AutoScrollTimer() {
    while (true) {
        if (_curAutoScrollTimer >= _autoScrollTime) {
            _curAutoScrollTimer = 0;
            Snap().NextTableData();
        } else if (_isAutoScrollTimerStart) {
            _curAutoScrollTimer += Clock::DeltaTime();
        }
        co_await Wait::NextFrame();
    }
}

void MainNoticeScrollController::OnSnapMoveEnd(int index) {
    UpdateIndexList(index);
    SetAutoScrollTimer(/*active=*/true);
}

// A drag that is as long as a banner ends there.
void MainNoticeScrollController::OnScroll_Drag(PointerEventData& data) {
    std::optional<Vector2> begin = Canvas::ScreenToLocal(GetRect(), data.pressPosition);
    std::optional<Vector2> now = Canvas::ScreenToLocal(GetRect(), data.position);
    if (!begin || !now || std::abs(begin->x - now->x) <= _baseWidth) return;
    CachedScrollRect().SetEnabled(false);
    CommonUtility::Invoke({this, [this] { CachedScrollRect().SetEnabled(true); }}, InvokeDelayType::EndOfFrame);
}
