#pragma once

#include "client/base/CommonBehaviour.h"

class ScrollView;
class TextLabel;

// Many lines of text, the newest at the end, where it begins. A row of it has twenty of them.
class FamCoinTimeLineScrollController : public CommonBehaviour {
    COMPONENT(FamCoinTimeLineScrollController, CommonBehaviour)
public:
    void LoadData(const std::vector<std::string>& lines);

private:
    static constexpr size_t LinesOfRow = 20;

    void ShowRow(size_t index, std::string text);

    Ref<ScrollView> _scrollRect;
    Ref<TextLabel> _baseTimeLineObject;
    std::vector<Ref<TextLabel>> _useTimeLineList; // those that aren't needed are hidden
};
