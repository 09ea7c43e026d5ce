#pragma once

#include "client/base/CommonBehaviour.h"
#include "engine/core/Vector.h"

// Where notes lie on the field, which has its middle at the origin. Each lies where the scan line is at the beginning
// of its row.
class PopStarNotePositionContoller : public CommonBehaviour {
    COMPONENT(PopStarNotePositionContoller, CommonBehaviour)
public:
    Vector2 GetPosition(int midiPosition, float xPos, int horizontalDivisors) const;
    Vector2 NoteArea() const { return {_noteAreaWidth, _noteAreaHeight}; } // in units of the world
    float LineHeight(int page, float part) const; // of the scan line: downwards on even pages, upwards on odd ones

protected:
    void Wake() override;

private:
    static constexpr float NormalAspectRatio = 16.0f / 9;

    float _width = 30, _height = 15; // on a screen of 16:9 that is 20 high
    float _noteAreaWidth = 0, _noteAreaHeight = 0;
};
