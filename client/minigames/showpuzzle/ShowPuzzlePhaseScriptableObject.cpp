/*
 * Finds the picture for a block's phase in a list that is kept as an asset. The search takes the
 * first match, so of two entries for one phase the earlier wins.
 */
#include "client/minigames/showpuzzle/ShowPuzzlePhaseScriptableObject.h"

#include "engine/content/Content.h"
#include "engine/scene/TemplateReader.h"

DESCRIBE(ShowPuzzlePhaseInfo, _puzzleBlockPhase, _showPuzzlePhaseSprite)
DESCRIBE_ASSET(ShowPuzzlePhaseScriptableObject, _puzzlePhaseList)

Shared<Sprite> ShowPuzzlePhaseScriptableObject::GetShowPuzzleSphaseSprite(PuzzleBlockPhase phase) const {
    auto info = std::ranges::find(_puzzlePhaseList, std::min(phase, PuzzleBlockPhase::Max),
                                  &ShowPuzzlePhaseInfo::_puzzleBlockPhase);
    return info == _puzzlePhaseList.end() ? nullptr : info->_showPuzzlePhaseSprite;
}
