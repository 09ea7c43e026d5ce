#pragma once

#include "client/net/IPacketCallbackBase.h"
#include "client/rooms/modes/battle/RidUvevA_DanceBattle.h"
#include "client/rooms/modes/couple/A_CoupleDanceSkillInfo.h"

class A_CoupleDanceNoteController;
class CoupleDanceSynchroPerfectCountUIController;
class CoupleDanceSynchroPerfectUI;

// The dances of couples, in competition or at their party. Partners wear one colour and share a row, in which each has
// his own keys. When both dance one perfectly, that is a synchro-perfect.
class CoupleGameSystem : public RidUvevA_DanceBattle, public IPacketCallbackBase {
    COMPONENT(CoupleGameSystem, RidUvevA_DanceBattle)
    PACKET_CALLBACK(GAMEROOM_MINOR::NTFKickGameRoomDancer, GAMEROOM_MINOR::NTFLeaveGameRoomDancer)
public:
    void Initialize(int musicIndex, GameCategory category, Gamemode gameMode, ::KeyNoteType noteType,
                    KeyNoteDifficulty difficulty, int randomSeed) override;
    void SetController(const Ref<::StageBase>& stageBase, const Ref<::StageCameraController>& stageCameraController,
                       const Ref<::GameModeAvatarController>& gameModeAvatarController) override;
    void SetStartEnableUI() override;
    virtual void RecvSyncPerfect(const std::vector<uint8_t>& slotIndexList, int count);
    void PacketResultCallback(PacketHeader header, int result) override; // a dancer is gone

protected:
    void Wake() override;
    void OnDestroyed() override;
    SkillPlan GetSkillPlan() const override { return SkillPlan::OfCouples(Difficulty()); }
    void SkillsDrawn(KeyNoteDraw& notes) override;
    virtual void RowsDrawn(KeyNoteDraw& notes, CoupleRowDraw& rows) {} // more can be drawn, after those of the song
    void ShowSkill(int madiIndex, const ArrowSkill& skill) override;
    void ShowRow(int madiIndex, CoupleRowDraw::Row row, bool isLoveLoveTime);
    int RandomSeed() const { return _randomSeed; }

    // The couple of the first of these slots that has a dancer; none when all are gone.
    static std::optional<TeamColor> FindCouple(const std::vector<uint8_t>& slotIndexList);
    static bool IsMyCouple(TeamColor teamColor); // never for who only watches
    void ShowSynchroPerfectCount(TeamColor teamColor, int count);
    int GetSynchroPerfectCount(TeamColor teamColor) const;

private:
    Ref<CoupleDanceSynchroPerfectCountUIController> _coupleDanceSynchroPerfectCountUIController;
    Ref<CoupleDanceSynchroPerfectUI> _coupleDanceSynchroPerfectUI;

    int _randomSeed = 0;
    std::vector<CoupleRowDraw::Row> _rows; // by the numbers of their skills
    std::map<TeamColor, int> _synchroPerfectCountInfo;
};
