#include "client/stages/broadcast/promotion/game/DancerPromotionA_DanceBattle.h"

#include "client/net/PacketManager.h"
#include "client/stages/broadcast/promotion/game/DancerPromotionContent.h"
#include "client/stages/story/session/PveIngamePacket.h"

DESCRIBE(DancerPromotionA_DanceBattle)
DESCRIBE(DancerPromotionO_DanceBattle)
DESCRIBE(DancerPromotionE_DanceBattle)

void DancerPromotionA_DanceBattle::ReportSkill(const DancedSkill& danced) {
    Messages::DancerPromotionBasicMadiRequest madi;
    danced.FillReport(madi);
    PacketManager::GetPacketProc<PveIngamePacket>().RequestDancerPromotionPerMadi(madi);
}

void DancerPromotionA_DanceBattle::ScoreProcess_DancerPromotion(bool, int64_t totalScore, Judgement judgement, int) {
    static_cast<DancerPromotionContent&>(*Content()).AddJudgement(judgement, totalScore);
}
