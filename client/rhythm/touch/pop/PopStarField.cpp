/*
 * Fits the plate and the lines to the note area once at the start, then puts the scan line where
 * the page and its part say.
 */
#include "client/rhythm/touch/pop/PopStarField.h"

#include "client/rhythm/touch/pop/PopStarNotePositionContoller.h"
#include "engine/render/SpriteRenderer.h"

DESCRIBE(PopStarField, _popStarNotePositionContoller, _noteArea, _noteAreaSpriteRenderer, _scanLineSpriteRenderers,
         _beatLines, _scanLine)

void PopStarField::Start() {
    CommonBehaviour::Start();
    Vector2 area = _popStarNotePositionContoller->NoteArea();
    _noteAreaSpriteRenderer->SetSize(area);
    for (const auto& lines : {_scanLineSpriteRenderers, _beatLines})
        for (const Ref<SpriteRenderer>& line : lines) line->SetSize({area.x, line->Size().y});
    for (size_t i = 0; i < _beatLines.size(); ++i) {
        // Spaces the lines evenly and keeps them off the edges: 3 lines in a height of 8 lie at
        // -2, 0 and 2.
        float part = static_cast<float>(i + 1) / static_cast<float>(_beatLines.size() + 1);
        _beatLines[i]->GetTransform().SetPosition({0, (part - 0.5f) * area.y, 0});
    }
}

void PopStarField::UpdateScanLine(int page, float part) {
    _scanLine->SetPosition({0, _popStarNotePositionContoller->LineHeight(page, part), 0});
    // Mirrored on even pages, so that its upper side stays ahead.
    _scanLine->SetLocalScale({1, page % 2 == 0 ? -1.0f : 1.0f, 1});
}
