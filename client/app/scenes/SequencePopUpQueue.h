#pragma once

#include "client/app/scenes/IPopUp.h"
#include "engine/core/Action.h"
#include "engine/task/Task.h"

#include <deque>

// Popups that open one after the other, each when the one before it has left the scene's stack.
class SequencePopUpQueue {
public:
    // Opens a popup and returns it, or returns none when there is nothing to show.
    using OpenPop = Action<Ref<IPopUp>()>;

    void Add(OpenPop onOpenPop);
    void Clear(); // a popup that is already open stays
    // Runs until all have been shown.
    Task<> Play();
    void OnPopUpClosed(const Ref<IPopUp>& popup);

private:
    void OpenNext();

    std::deque<OpenPop> _waiting;
    Ref<IPopUp> _current;
    bool _isPlaying = false;
};
