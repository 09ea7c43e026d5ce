/*
 * Fills the list of songs and marks the chosen one; emptiness is checked before the indices are
 * moved away.
 */
#include "client/rooms/settings/RoomMusicSelectScrollController.h"

DESCRIBE(RoomMusicSelectScrollController, _baseHeight, _emptyGroup)

void RoomMusicSelectScrollController::LoadMusic(std::vector<int> musicIndexList, int selectMusicIndex) {
    _emptyGroup->SetActive(musicIndexList.empty());
    SelectContent(selectMusicIndex);
    LoadData(std::move(musicIndexList));
    ResetScrollPosition();
}
