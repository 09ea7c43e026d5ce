/*
 * Writes the worth of a prize on its board as plain digits.
 */
#include "client/events/rockscissorspaper/ScissorsRockPaperRewardUI.h"

#include "engine/ui/TextLabel.h"

DESCRIBE(ScissorsRockPaperRewardUI, _boardOnImage, _boardQtyText)

void ScissorsRockPaperRewardUI::SetBoardQtyText(int qty) { _boardQtyText->SetText(std::to_string(qty)); }
