/*
 * Packs the lines into rows of text, so that a long list needs few labels. LoadData cuts the list
 * and passes each full row to ShowRow, which reuses a label or clones the template. Labels left
 * from a longer list are hidden, not destroyed.
 */
#include "client/fam/scene/FamCoinTimeLineScrollController.h"

#include "engine/ui/Layouts.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(FamCoinTimeLineScrollController, _scrollRect, _baseTimeLineObject)

void FamCoinTimeLineScrollController::LoadData(const std::vector<std::string>& lines) {
    size_t count = 0;
    std::string text;
    for (size_t i = 0; i < lines.size(); ++i) {
        text += lines[i];
        // 45 lines close rows at i = 19, 39 and 44, with 20, 20 and 5 lines.
        if ((i + 1) % LinesOfRow == 0 || i + 1 == lines.size())
            ShowRow(count++, std::exchange(text, ""));
        else
            text += '\n';
    }
    _baseTimeLineObject->GetObject().SetActive(false);
    for (size_t i = count; i < _useTimeLineList.size(); ++i) _useTimeLineList[i]->GetObject().SetActive(false);
    _scrollRect->SetVertical(!lines.empty());
    Layouts::Refresh(*_scrollRect);
    _scrollRect->SetVerticalNormalizedPosition(0);
}

void FamCoinTimeLineScrollController::ShowRow(size_t index, std::string text) {
    // Rows must come in order from 0: the list grows by one label at a time.
    if (index == _useTimeLineList.size())
        _useTimeLineList.push_back(Instantiate(_baseTimeLineObject, _baseTimeLineObject->GetObject().Parent()));
    _useTimeLineList[index]->GetObject().SetActive(true);
    _useTimeLineList[index]->SetText(std::move(text));
}
