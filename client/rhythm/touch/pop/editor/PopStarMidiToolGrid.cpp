/*
 * Draws the rows and columns of one page and turns places in the world back into ticks and parts
 * of the width. DrawGrid keeps the page and its number of rows, and GetTick reads both, so a page
 * has to be drawn before the pointer is read against it. Lines and labels are made once and then
 * used again by their index.
 */
#include "client/rhythm/touch/pop/editor/PopStarMidiToolGrid.h"

#include "client/rhythm/touch/pop/PopStarNotePositionContoller.h"
#include "client/rhythm/touch/pop/PopStarPage.h"
#include "engine/core/Format.h"
#include "engine/render/LineRenderer.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(PopStarMidiToolGrid, _popStarNotePositionContoller, _linePrefab, _rowTextPrefab, _columnTextPrefab,
         _lineParent, _textParent, _verticalDivisors)

void PopStarMidiToolGrid::DrawGrid(int page, int horizontalDivisors) {
    _page = page;
    // With fewer rows than before, old lines would stay visible, so all are hidden and DrawLine
    // shows again those it needs.
    if (horizontalDivisors != _horizontalDivisors)
        for (size_t i = 0; i < _lines.size(); ++i) {
            _lines[i]->GetObject().SetActive(false);
            _texts[i]->GetObject().SetActive(false);
        }
    _horizontalDivisors = horizontalDivisors;
    Vector2 half = _popStarNotePositionContoller->NoteArea() / 2;
    size_t line = 0;
    // Columns come before rows, so an index keeps its kind of label when the number of rows
    // changes.
    for (int i = 0; i <= _verticalDivisors; ++i) {
        float part = static_cast<float>(i) / static_cast<float>(_verticalDivisors), x = (2 * part - 1) * half.x;
        DrawLine(line++, {x, -half.y}, {x, half.y}, Format("{0:0.00}", part), /*isRow=*/false);
    }
    for (int i = 0; i <= horizontalDivisors; ++i) {
        float y = _popStarNotePositionContoller->LineHeight(page, static_cast<float>(i) /
                                                                      static_cast<float>(horizontalDivisors));
        int tick = (i + page * horizontalDivisors) * PopStarPage::RowTicks;
        DrawLine(line++, {-half.x, y}, {half.x, y}, std::to_string(tick), /*isRow=*/true);
    }
}

void PopStarMidiToolGrid::DrawLine(size_t index, Vector2 from, Vector2 to, const std::string& label, bool isRow) {
    // Indices rise one by one, so a missing line is the next to be appended, and _lines and _texts
    // stay equally long.
    if (index == _lines.size()) {
        _lines.push_back(Instantiate(_linePrefab, &_lineParent->GetObject()));
        _texts.push_back(Instantiate(isRow ? _rowTextPrefab : _columnTextPrefab, &_textParent->GetObject()));
        _lines.back()->SetPointCount(2);
    }
    _lines[index]->GetObject().SetActive(true);
    _lines[index]->SetPoint(0, Vector3(from));
    _lines[index]->SetPoint(1, Vector3(to));
    _texts[index]->GetObject().SetActive(true);
    _texts[index]->SetText(label);
    _texts[index]->GetTransform().SetPosition(Vector3(isRow ? from : to));
}

int PopStarMidiToolGrid::GetTick(float y) const {
    float height = _popStarNotePositionContoller->NoteArea().y;
    auto line = static_cast<int>(std::nearbyint((y / height + 0.5f) * static_cast<float>(_horizontalDivisors)));
    int row = _page % 2 == 0 ? _horizontalDivisors - line : line;
    return (row + _page * _horizontalDivisors) * PopStarPage::RowTicks;
}

float PopStarMidiToolGrid::GetXPosition(float x) const {
    return x / _popStarNotePositionContoller->NoteArea().x + 0.5f;
}

float PopStarMidiToolGrid::SnapX(float x) const {
    auto columns = static_cast<float>(_verticalDivisors);
    // With 20 columns, 0.33 of the width gives 6.6 and so column 7, which is 0.35, or 0.15 of the
    // width left of the middle.
    return (std::nearbyint(GetXPosition(x) * columns) / columns - 0.5f) * _popStarNotePositionContoller->NoteArea().x;
}

bool PopStarMidiToolGrid::IsInside(Vector2 world) const { return Clamp(world) == world; }

Vector2 PopStarMidiToolGrid::Clamp(Vector2 world) const {
    Vector2 half = _popStarNotePositionContoller->NoteArea() / 2;
    return {std::clamp(world.x, -half.x, half.x), std::clamp(world.y, -half.y, half.y)};
}
