/*
 * Fills one row of the effects with its name and a percentage for each class, the current class in
 * a colour of its own.
 */
#include "client/items/condition/ConditionColumnElement.h"

#include "client/app/language/LanguageUtility.h"
#include "engine/core/Format.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(ConditionColumnElement::ColumnInfo, Type, ValueText)
DESCRIBE(ConditionColumnElement, _imageBg, _nameText, _columnInfo, _currentColor, _otherColor)

void ConditionColumnElement::SetData(const ConditionCSVData& effect, PlayerConditionType current, bool isStriped) {
    _imageBg->GetObject().SetActive(isStriped);
    _nameText->SetText(LanguageUtility::GetDescription(effect.ConditionEffectNameKey));
    for (const ColumnInfo& column : _columnInfo) {
        // The values are fractions: 0.15 becomes +15% and -0.1 becomes -10%. Rounding keeps a
        // value just under 0.15 from showing as 14.
        const long percent = std::lround(effect.GetConditionColumnValue(column.Type) * 100);
        column.ValueText->SetText(Format(percent > 0 ? "+{0}%" : "{0}%", percent));
        column.ValueText->SetColor(column.Type == current ? _currentColor : _otherColor);
    }
}
