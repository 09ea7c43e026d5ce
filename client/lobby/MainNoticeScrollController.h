#pragma once

#include "client/ui/lists/TableViewController.h"

class Button;

// The banners of the lobby, by their numbers. They turn by themselves, and below them is a button for each.
class MainNoticeScrollController : public TableViewController<int64_t> {
    COMPONENT(MainNoticeScrollController, TableViewController<int64_t>)
public:
    void LoadData(); // all that the player may see
    void AppearAction() { GetObject().SetActive(true); }
    void DisAppearAction() { GetObject().SetActive(false); }

protected:
    float CellHeightAtIndex(int) override { return 242; }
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
