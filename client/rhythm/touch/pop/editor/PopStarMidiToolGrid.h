#pragma once

#include "client/base/CommonBehaviour.h"
#include "engine/core/Vector.h"

class LineRenderer;
class PopStarNotePositionContoller;
class TextLabel;

// The rows and columns of a page in the chart editor, with their ticks and parts of the width.
class PopStarMidiToolGrid : public CommonBehaviour {
    COMPONENT(PopStarMidiToolGrid, CommonBehaviour)
public:
    void DrawGrid(int page, int horizontalDivisors);

    // The nearest lines. A point halfway between two goes to the one with the even number, from the lower left on.
    int GetTick(float y) const;
    float SnapX(float x) const;        // of the world
    float GetXPosition(float x) const; // from 0 to 1 across the field
    bool IsInside(Vector2 world) const;
    Vector2 Clamp(Vector2 world) const;

private:
    void DrawLine(size_t index, Vector2 from, Vector2 to, const std::string& label, bool isRow);

    Ref<PopStarNotePositionContoller> _popStarNotePositionContoller;
    Ref<LineRenderer> _linePrefab;
    Ref<TextLabel> _rowTextPrefab, _columnTextPrefab;
    Ref<Transform> _lineParent, _textParent;
    int _verticalDivisors = 20;

    int _page = 0, _horizontalDivisors = 32;
    std::vector<Ref<LineRenderer>> _lines;
    std::vector<Ref<TextLabel>> _texts;
};
