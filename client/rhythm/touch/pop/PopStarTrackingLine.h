#pragma once

#include "client/base/CommonBehaviour.h"
#include "engine/core/Vector.h"

class LineRenderer;

// A piece of the way of a note that is traced. It is drawn from its start to its end, where a mark shows then, and
// later erased behind the note in the same way.
class PopStarTrackingLine : public CommonBehaviour {
    COMPONENT(PopStarTrackingLine, CommonBehaviour)
public:
    // Seconds until the drawing begins, for which it goes on, and from its beginning to that of the erasing.
    void StartTrackingLine(Vector2 startPosition, Vector2 endPosition, float delayTime, float durationTime,
                           float deleteDelayTime);
    void ShowWhole(Vector2 startPosition, Vector2 endPosition); // and keeps it
    void Clear();

protected:
    void Update() override;

private:
    void Begin(Vector2 startPosition, Vector2 endPosition);
    void SetPart(float from, float to);

    Ref<SceneObject> _trackingNote;        // the mark
    std::vector<Ref<LineRenderer>> _lines; // one upon the other

    Vector2 _start, _end;
    double _startTime = 0; // of the drawing
    float _durationTime = 0, _deleteDelayTime = 0;
    bool _isMoving = false;
};
