#pragma once

#include "client/rooms/modes/couple/CoupleGameSystem.h"

class PartyMissionFailUI;
class PartyMissionUI;
class PartyPhotoUI;
namespace Messages {
struct PartyIngameResultsNtf;
} // namespace Messages

// A couple dances together for its party, before its guests. Nobody competes: there is a task to be reached, and at the
// end a photo.
class RidUvevA_LoveParty : public CoupleGameSystem {
    COMPONENT(RidUvevA_LoveParty, CoupleGameSystem)
public:
    void RecvSyncPerfect(const std::vector<uint8_t>& slotIndexList, int count) override;
    void RecvPartyResult(const Messages::PartyIngameResultsNtf& resultData);

protected:
    void InitializeScores() override;
    void EnableScoreUI(bool enable) override;
    void ShowLateScores() override {} // it isn't told what has been danced
    void ReportSkill(const DancedSkill& danced) override;
    void ScoreAndSlotUpdate(const JudgedMadi& madi, const Messages::RoomUserDancer& dancer) override;

private:
    Ref<PartyMissionUI> _partyMissionUI;
    Ref<PartyMissionFailUI> _partyMissionFailUI;
    Ref<PartyPhotoUI> _partyPhotoUI;

    std::map<int, int64_t> _prevTotalScore; // by slot
};
