#pragma once

#include "engine/core/Vector.h"

#include <functional>
#include <string>

// The window on a desktop. It stands for the phone: its size is the screen's, and what happens in it becomes touches,
// keys and texts. When it lies the other way than the phone is held, the screen stands in its middle.
namespace Window {

void Open(const std::string& title); // an error that tells the reason when there is no display
void Close();
bool IsOpen();
void ReadEvents();
void WaitForEvents(int milliseconds); // for the time in the background
void Show();                          // the frame that was drawn; waits for the display

// Corrects the size that the player gives the window, in pixels.
void SetSizeRule(std::function<Vector2(Vector2)> rule);

} // namespace Window
