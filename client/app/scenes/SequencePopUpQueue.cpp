/*
 * Play opens the waiting popups in turn, looking once a frame whether OnPopUpClosed has released
 * the current one.
 */
#include "client/app/scenes/SequencePopUpQueue.h"

void SequencePopUpQueue::Add(OpenPop onOpenPop) {
    if (onOpenPop) _waiting.push_back(std::move(onOpenPop));
}

void SequencePopUpQueue::Clear() {
    _waiting.clear();
    _current = nullptr;
    _isPlaying = false;
}

Task<> SequencePopUpQueue::Play() {
    if (!_isPlaying) OpenNext();
    while (_isPlaying) {
        co_await Wait::NextFrame();
        if (_isPlaying && !_current) OpenNext();
    }
}

void SequencePopUpQueue::OpenNext() {
    // An opener that returns none or throws leaves _current empty, so the next one gets its turn
    // in the same frame.
    while (!_current && !_waiting.empty()) {
        OpenPop open = std::move(_waiting.front());
        _waiting.pop_front();
        Errors::Guard("a popup in a sequence", [&] { _current = open(); });
    }
    _isPlaying = bool(_current);
}

void SequencePopUpQueue::OnPopUpClosed(const Ref<IPopUp>& popup) {
    if (popup == _current) _current = nullptr;
}
