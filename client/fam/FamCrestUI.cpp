/*
 * Picks colour and figure by separate remainders: with 5 colours and 7 figures, fam 17 gets
 * entries 2 and 3; negative numbers count as 0.
 */
#include "client/fam/FamCrestUI.h"

#include "engine/ui/Image.h"

DESCRIBE(FamCrestUI, _shieldImage, _figureImage, _shieldColors, _figureSprites)

void FamCrestUI::SetFam(int64_t famSeq) {
    const auto number = static_cast<size_t>(std::max<int64_t>(famSeq, 0));
    _shieldImage->SetColor(_shieldColors.at(number % _shieldColors.size()));
    _figureImage->SetSprite(_figureSprites.at(number % _figureSprites.size()));
}
