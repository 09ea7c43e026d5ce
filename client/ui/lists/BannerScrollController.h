#pragma once

#include "client/ui/lists/TableViewController.h"

class Button;

// Banners, by their numbers, one at a time. They turn by themselves, and there is a button for each:
//
//     <Rect name="Banners" style="pages"><MyBanners _isVertical="false" _isSnap="true" _infinityScroll="true"
//         _baseWidth="440" _baseIndexItem="Dots/Dot"/> …
class BannerScrollController : public TableViewController<int64_t> {
    COMPONENT(BannerScrollController, TableViewController<int64_t>)
protected:
    void ShowBanners(std::vector<int64_t> banners);
    float CellWidthAtIndex(int) override { return _baseWidth; }
    void OnScroll_Drag(PointerEventData& data) override;

private:
    void MakeIndexButtons();
    void UpdateIndexList(int current);
    void SetAutoScrollTimer(bool active);
    Task<> AutoScrollTimer();

    void OnSnapMoveStart() { SetAutoScrollTimer(/*active=*/false); }
    void OnSnapMoveEnd(int index);
    void OnUpdateSnapCurrentIndex(int index) { UpdateIndexList(index); }
    void OnClickIndex(int index);

    Ref<Button> _baseIndexItem; // is copied
    float _baseWidth = 100;
    float _autoScrollTime = 4; // seconds for each banner

    std::vector<Ref<Button>> _indexItemList;
    bool _isAutoScrollTimerStart = false;
    float _curAutoScrollTimer = 0;
    TaskHandle _autoScroll;
};
