/*
 * Selects the entry of a song, then refreshes the list's contents.
 */
#include "client/lobby/BgmPlayerScrollController.h"

DESCRIBE(BgmPlayerScrollController, baseheight)

void BgmPlayerScrollController::SetPlayUI(int musicIndex) {
    SelectContent(musicIndex);
    RefreshContentList();
}
