/*
 * Decides when a paged list needs its next page and follows the request for it. IsDue asks once
 * for a row count until the list leaves its end. WaitFor replaces a wait that is still running,
 * and Follow notes a failure.
 */
#include "client/ui/lists/NextPageCheck.h"

#include "client/ui/lists/TableView.h"
#include "engine/ui/ScrollView.h"

bool NextPageCheck::IsDue(const TableView& list, int rowCount, bool hasNext) {
    if (rowCount < 1) return false;
    // With 21 rows this is the last 0.05 of the way.
    const float end = rowCount <= _fewRows ? 0.1f : 1 / static_cast<float>(rowCount - 1);
    const bool isAtEnd = list.CachedScrollRect().VerticalNormalizedPosition() <= end;
    if (!isAtEnd) {
        _hasFailed = false;
        _rowsBefore = 0;
    }
    _isNextPage = isAtEnd && hasNext && !_hasFailed && !IsWaiting() && rowCount != _rowsBefore;
    if (_isNextPage) _rowsBefore = rowCount;
    return _isNextPage;
}

void NextPageCheck::WaitFor(Component& screen, PendingRequest request) {
    if (!std::exchange(_isNextPage, false)) _rowsBefore = 0;
    _waiting.Stop();
    _hasFailed = false;
    _waiting = screen.StartTask(Follow(std::move(request)));
}

Task<> NextPageCheck::Follow(PendingRequest request) { _hasFailed = !co_await std::move(request).Succeeds(); }
