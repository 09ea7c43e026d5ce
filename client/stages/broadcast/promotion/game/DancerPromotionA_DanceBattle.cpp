/*
 * Links the dance battle of a promotion stage with the server. ReportSkill sends each danced skill
 * off, and RecvDancerPromotionJudgementPacketData takes in a judged one: it plays the dance,
 * passes the score on to the content and shows the judgement on the avatars. The one-handed and
 * extreme variants build on this same class.
 */
#include "client/stages/broadcast/promotion/game/DancerPromotionA_DanceBattle.h"

#include "client/net/PacketManager.h"
#include "client/rhythm/stage/dancers/GameModeAvatarController.h"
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

void DancerPromotionA_DanceBattle::RecvDancerPromotionJudgementPacketData(const JudgedMadi& madi) {
    ArrowSkill skill = Skills().Find(madi.Madi);
    // A judgement whose skill can't be found is dropped whole: no dance, no score and no effect.
    if (!skill) return;
    DanceTogether(skill, madi);
    // The cast isn't checked at run time, so this game has to run with a DancerPromotionContent.
    static_cast<DancerPromotionContent&>(*Content()).AddJudgement(madi.Judgement, madi.TotalScore);
    // The one judgement is shown at the slot of each avatar in the list, not just at the player's.
    for (const auto& dancer : GameModeAvatarController()->GameModeAvatarData()) {
        const int slot = dancer.GamelobbyAvatarData.slotIndex;
        GameModeAvatarController()->ShowJudgement(slot, madi.Judgement, madi.XPerfect, /*isJudgeMentAction=*/false);
        GameModeAvatarController()->ShowAvatarFinishPlaneEffect(slot, IsFinish(madi), madi.Judgement);
    }
}
