#pragma once

#include "client/base/CommonBehaviour.h"

class LineRenderer;
class SplinePath;

// Draws a lane from its far end to the mark, so that players see where notes will fly.
class SplineLine : public CommonBehaviour {
    COMPONENT(SplineLine, CommonBehaviour)
protected:
    void OnEnabled() override;

private:
    Ref<SplinePath> _path;
    Ref<LineRenderer> _line;
    int _pointCount = 16;
};
