/*
 * Loads every stage row into the grid, unfiltered, and puts the scroll position back to its start.
 */
#include "client/stages/story/academy/select/StarAcademy_StageScrollController.h"

#include "client/data/CSVDataManager.h"

DESCRIBE(StarAcademy_StageScrollController)
DESCRIBE(StarAcademy_StageScrollItem)

void StarAcademy_StageScrollController::LoadStages() {
    LoadItems(CSVDataManager::STARACADEMY_STAGE.Where([](const auto&) { return true; }));
    ResetScrollPosition();
}
