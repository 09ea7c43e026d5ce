#pragma once

// What the back key closes. A popup puts itself on the stack of the current scene when it opens and takes itself off
// when it closes.
class IPopUp {
public:
    virtual ~IPopUp() = default;
    // The back key asks only the newest popup, with `isUnconditional` false: it may refuse or take that as its cancel
    // button.
    virtual void ClosePopUp(bool isUnconditional) = 0;

    void AddPopUpIInterface();
    void RemovePopUpIInterface();
};
