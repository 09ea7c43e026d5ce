#pragma once

#include "engine/core/Vector.h"

// The screen of the phone. It starts as 1280 × 720 and can be turned.
namespace Screen {

enum class Orientation { Landscape, Portrait };

int Width(); // in pixels
int Height();
inline Vector2 Size() { return {static_cast<float>(Width()), static_cast<float>(Height())}; }
float DotsPerInch();
Rect SafeArea(); // free of notches and rounded corners, in pixels from the lower left corner
Orientation GetOrientation();
void SetOrientation(Orientation orientation); // the window follows

void SetSize(int width, int height); // called by the window; the safe area is the whole screen then
void SetSafeArea(const Rect& area);
void SetDotsPerInch(float dots);
void Reset();

} // namespace Screen
