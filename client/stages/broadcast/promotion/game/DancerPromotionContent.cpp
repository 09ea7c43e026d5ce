/*
 * Runs the promotion's side of a dance, from the score and mission displays to the choice of
 * result popup. Both displays are hidden after Initialize, appear with SetStartEnableUI and go
 * again when the music ends. In between, AddJudgement feeds them bar by bar. At the end
 * RequestResult asks the server, and IsClear and ShowResult read the result stored in the shared
 * promotion data.
 */
#include "client/stages/broadcast/promotion/game/DancerPromotionContent.h"

#include "client/base/NumberExtensions.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/rhythm/GameSystemBase.h"
#include "client/stages/broadcast/promotion/DancerGradePromotionNetData.h"
#include "client/stages/broadcast/promotion/DancerPromotionResultFail.h"
#include "client/stages/broadcast/promotion/DancerPromotionResultSuccess.h"
#include "client/stages/broadcast/promotion/game/DancerPromotionMissionUI.h"
#include "client/stages/broadcast/promotion/game/DancerPromotionScoreUI.h"
#include "client/stages/story/session/PveIngamePacket.h"

using Target = DancerGradePromotionUtility::PromotionMissionType;

DESCRIBE(DancerPromotionContent, _missionUI, _scoreUI)

void DancerPromotionContent::Initialize(GameSystemBase& game) {
    Base::Initialize(game);
    _scoreUI->Initialize();
    _missionUI->Initialize();
    // Comes last, so the displays are hidden whatever their own Initialize did.
    EnableUI(false);
}

void DancerPromotionContent::EnableUI(bool enable) {
    _scoreUI->EnableUI(enable);
    _missionUI->SetEnableUI(enable);
}

void DancerPromotionContent::SetStartEnableUI() { EnableUI(true); }
void DancerPromotionContent::GameMusicEnd() { EnableUI(false); }

void DancerPromotionContent::AddJudgement(Judgement judgement, int64_t totalScore) {
    // The score arrives as a running total, but the mission display takes the gain. After totals
    // of 1,000 and 1,200 the gains are 1,000 and 200, as _prevScore starts at 0. exchange returns
    // the old total while storing the new one.
    const int64_t gain = NumberExtensions::Difference(totalScore, std::exchange(_prevScore, totalScore));
    _scoreUI->SetScore(totalScore);
    _missionUI->SetMissionInfo(Target::Score, gain);
    // Each bar counts once for the mission of exactly its own judgement: a Perfect doesn't count
    // towards Great.
    if (judgement == Judgement::Great) _missionUI->SetMissionInfo(Target::Great, 1);
    if (judgement == Judgement::Perfect) _missionUI->SetMissionInfo(Target::Perfect, 1);
}

// ---- The end

PendingRequest DancerPromotionContent::RequestResult() {
    return PacketManager::GetPacketProc<PveIngamePacket>().RequestDancerPromotionResult();
}

bool DancerPromotionContent::IsClear() const {
    // The stored result decides, not the counters on the screen. It is dereferenced unchecked, so
    // it has to be there before IsClear or ShowResult is called.
    return NetDataManager::DancerGradePromotionNetData().CurrentPlayStageResult->ResultData.IsClear;
}

void DancerPromotionContent::ShowResult() {
    const auto& result = *NetDataManager::DancerGradePromotionNetData().CurrentPlayStageResult;
    // Both popups take the same category and result and differ only in what they show of it.
    if (IsClear())
        DancerPromotionResultSuccess::CreatePopup()->Show(Game().Category(), result);
    else
        DancerPromotionResultFail::CreatePopup()->Show(Game().Category(), result);
}
