/*
 * Borrows a line renderer from a pool and stretches it between two notes.
 */
#include "client/rhythm/touch/MaxBeatSameLine.h"

void MaxBeatSameLine::Take(MaxBeatSameLinePool& pool) {
    _line = pool.Take();
    if (Ref<LineRenderer> line = _line.Value()) line->SetPointCount(0);
}

void MaxBeatSameLine::Draw(Vector3 from, Vector3 to, float width) {
    Ref<LineRenderer> line = _line.Value();
    if (!line) return;
    // Heights of 4 and 2 both become 3, which keeps the line level.
    from.y = to.y = (from.y + to.y) / 2;
    line->SetPointCount(2);
    line->SetPoint(0, from);
    line->SetPoint(1, to);
    line->SetStartWidth(width);
    line->SetEndWidth(width);
}
