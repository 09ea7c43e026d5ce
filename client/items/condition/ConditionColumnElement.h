/*
 * Declares a row for one effect, whose columns each pair a class with the label for its value.
 */
#pragma once

#include "client/base/CommonBehaviour.h"
#include "client/data/tables/PlayerTables.h"

class Image;
class TextLabel;

// One effect of the condition: its value for each class.
class ConditionColumnElement : public CommonBehaviour {
    COMPONENT(ConditionColumnElement, CommonBehaviour)
public:
    struct ColumnInfo {
        RECORD(ColumnInfo)
        PlayerConditionType Type{};
        Ref<TextLabel> ValueText;
    };
    // The caller gives the stripe, since a row doesn't know its place in the list.
    void SetData(const ConditionCSVData& effect, PlayerConditionType current, bool isStriped);

private:
    Ref<Image> _imageBg;
    Ref<TextLabel> _nameText;
    std::vector<ColumnInfo> _columnInfo;
    Color _currentColor, _otherColor;
};
