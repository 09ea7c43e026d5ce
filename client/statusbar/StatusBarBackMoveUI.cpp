/*
 * Keeps a stack of titles and callbacks: the newest entry gives the text and receives the tap, and
 * going back doesn't pop it here.
 */
#include "client/statusbar/StatusBarBackMoveUI.h"

#include "client/ui/widgets/CommonText.h"

DESCRIBE(StatusBarBackMoveUI, _text, OnClickBack)

void StatusBarBackMoveUI::SetBackMove(std::string key, Action<void()> callback) {
    if (callback) _backMoveCallbackStack.push_back({std::move(key), std::move(callback)});
    RefreshUI();
}

void StatusBarBackMoveUI::PopBackMove() {
    if (!_backMoveCallbackStack.empty()) _backMoveCallbackStack.pop_back();
}

bool StatusBarBackMoveUI::RefreshUI() {
    if (_backMoveCallbackStack.empty()) return false;
    _text->SetLanguage(_backMoveCallbackStack.back().key);
    return true;
}

void StatusBarBackMoveUI::OnBackAction() {
    if (_backMoveCallbackStack.empty()) return;
    // Copied, because the callback may pop its own entry and would otherwise destroy itself while
    // running.
    const Action<void()> callback = _backMoveCallbackStack.back().callback;
    callback();
}
