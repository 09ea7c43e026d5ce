#pragma once

#include "client/net/PendingRequest.h"

class TableView;

// Finds out when a list that grows page by page needs its next one. The screen asks in every frame, and hands over all
// requests that bring pages, the first one too, so that there is never a second one on its way:
//
//     void MailList::LateUpdate() {
//         if (_nextPage.IsDue(*this, RowCount(), store.HasNext)) _nextPage.WaitFor(*_screen, RequestPage());
//     }
//
// After a page that failed or was lost, of which the player has heard, or that has brought no new row, the list has to
// leave its end and come back.
class NextPageCheck {
public:
    // A list of so few rows hardly scrolls: its end is the last tenth of the way, and otherwise its last row.
    explicit NextPageCheck(int fewRows = 1) : _fewRows(fewRows) {}

    bool IsDue(const TableView& list, int rowCount, bool hasNext);
    void WaitFor(Component& screen, PendingRequest request); // both the screen and this last as long as the wait
    bool IsWaiting() const { return _waiting.IsRunning(); }

private:
    Task<> Follow(PendingRequest request);

    int _fewRows;
    int _rowsBefore = 0; // the page that was asked for last, unless it was the first one
    bool _isNextPage = false;
    TaskHandle _waiting;
    bool _hasFailed = false; // and the list has been at its end since then
};
