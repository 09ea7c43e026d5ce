/*
 * Shows a level above 0 as a number, and hides it otherwise.
 */
#include "client/rooms/modes/score/ReverseBadge.h"

#include "engine/ui/TextLabel.h"

DESCRIBE(ReverseBadge, _reverseGroup, _levelText)

void ReverseBadge::SetLevel(int level) {
    _reverseGroup->SetActive(level > 0);
    _levelText->SetText(std::to_string(level));
}
