/*
 * Shows the hands, waits until a click has stored one in _chosen, and hides them again.
 */
#include "client/events/rockscissorspaper/ScissorsRockPaperButtonUI.h"

DESCRIBE(ScissorsRockPaperButtonUI, _moveYGroup, OnClickHand)

void ScissorsRockPaperButtonUI::SetTouchUIAnimation(bool isEnabled) { _moveYGroup->SetActive(isEnabled); }

Task<ScissorsRockPaperType> ScissorsRockPaperButtonUI::Choose() {
    // Cleared first, or the choice of the last call would end the wait at once.
    _chosen = ScissorsRockPaperType::None;
    SetTouchUIAnimation(true);
    co_await Wait::Until([this] { return _chosen != ScissorsRockPaperType::None; });
    SetTouchUIAnimation(false);
    co_return _chosen;
}
