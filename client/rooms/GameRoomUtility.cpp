/*
 * Looks rows up in tables to answer two questions about a dance room: which tempo text to show,
 * and which event box a party pays. A missing row gives an empty text or 0 instead of an error.
 */
#include "client/rooms/GameRoomUtility.h"

#include "client/community/couple/CoupleGradeUtility.h"
#include "client/rhythm/GameModeUtility.h"
#include "client/rhythm/MusicUtility.h"
#include "client/rooms/GameRoomNetData.h"

std::string GameRoomUtility::GetTempo(BpmType bpmType, int musicIndex) {
    if (bpmType != BpmType::None) return GameModeUtility::GetBPMTypeDescription(bpmType);
    TableRow<MusicCSVData> music = MusicUtility::GetMusicInfo(musicIndex);
    return music ? music->BPMString() : "";
}

int64_t GameRoomUtility::GetPartyBox(const GameRoomNetData& room, const PartyMission& mission) {
    TableRow<CoupleGradeCSVData> grade = CoupleGradeUtility::GetCoupleGradeInfo(mission.CoupleGrade);
    if (!grade) return 0;
    return room.IsPlayer() ? grade->RewardEventBoxCouple : grade->RewardEventBoxObserver;
}
