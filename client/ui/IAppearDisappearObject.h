#pragma once

// A part of the screen that slides in and out. While it is shown it is on the scene's list.
class IAppearDisappearObject {
public:
    virtual ~IAppearDisappearObject() = default;
    virtual float DurationTime() const = 0; // of a move, in seconds
    virtual void DisAppear(bool isUnconditional) = 0;
};
