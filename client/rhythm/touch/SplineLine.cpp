/*
 * Samples the path evenly from position 0 to 1, both included, each time it is enabled; later
 * changes of the path are not followed.
 */
#include "client/rhythm/touch/SplineLine.h"

#include "client/rhythm/touch/SplinePath.h"
#include "engine/render/LineRenderer.h"

DESCRIBE(SplineLine, _path, _line, _pointCount)

void SplineLine::OnEnabled() {
    CommonBehaviour::OnEnabled();
    _line->SetPointCount(_pointCount);
    for (int i = 0; i < _pointCount; ++i)
        _line->SetPoint(i, _path->EvaluatePosition(static_cast<float>(i) / static_cast<float>(_pointCount - 1)));
}
