#pragma once

#include "engine/core/Vector.h"

#include <functional>
#include <string>

class Sprite;

// The window on a desktop. It stands for the phone: its size is the screen's, and what happens in it becomes touches,
// keys and texts. In a window that the desktop has sized, the screen stands in the middle.
namespace Window {

void Open(const std::string& title); // an error that tells the reason when there is no display
void SetIcon(const Sprite& picture);
void Close();
bool IsOpen();
void ReadEvents();
void WaitForEvents(int milliseconds); // for the time in the background
void Show();                          // the frame that was drawn; waits for the display

struct Edges {
    bool left = false, top = false, right = false, bottom = false;
};
// Everything in pixels, from the upper left corner of the desktop.
struct SizeRules {
    std::function<Rect(Rect place, Edges dragged)> drag; // where the window goes when the player lets it go there
    std::function<Vector2(Vector2 window)> fill;         // the size of the screen in a window of any size
};
void SetSizeRules(SizeRules rules);

} // namespace Window
