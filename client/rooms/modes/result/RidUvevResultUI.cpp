/*
 * Fills the result popup in one of two looks, chosen by the category in the stored data: a couple
 * dance shows CP and both dancers, the rest star coins and the player alone. SetResultUI has to
 * run first, since ShowDancer and CountPoints read the data it stores, and SetCoupleDanceResult
 * before ShowDancer passes its values on.
 */
#include "client/rooms/modes/result/RidUvevResultUI.h"

#include "client/community/couple/CoupleGradeUtility.h"
#include "client/community/couple/CoupleInfo.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/rooms/modes/couple/CoupleDanceResultUI.h"
#include "client/rooms/modes/result/ResultRewardUI.h"
#include "engine/render/Sprite.h"
#include "engine/ui/Image.h"

DESCRIBE(RidUvevResultUI, _titleBg, _defaultSprite, _coupleSprite, _starCoin, _cp, _coupleGradeGroup, _coupleGradeImage,
         _coupleDanceResultUI)

void RidUvevResultUI::SetResultUI(const RidUvevResultData& resultData) {
    // IsCoupleDance reads Data(), so this has to come before the lines that ask it.
    Fill(std::make_shared<const RidUvevResultData>(resultData));
    _titleBg->SetSprite(IsCoupleDance() ? _coupleSprite : _defaultSprite);
    _starCoin->GetObject().SetActive(!IsCoupleDance());
    // Just the bonus goes in here; the default amount follows in CountPoints.
    _starCoin->Initialize(resultData.BonusStarCoin);
    _cp->GetObject().SetActive(IsCoupleDance());
    _cp->Initialize(resultData.BonusCP);
    const CoupleInfo& couple = NetDataManager::PlayerData().Couple;
    const Shared<Sprite> grade =
        CoupleGradeUtility::GetCoupleGradeSprite(couple.CoupleGrade()); // none without a couple
    // A null sprite hides the whole group, so the image below it may be given none.
    _coupleGradeGroup->SetActive(grade != nullptr);
    _coupleGradeImage->SetSprite(grade);
}

void RidUvevResultUI::ShowDancer() {
    if (IsCoupleDance())
        _coupleDanceResultUI->SetCoupleDanceResultUI(_otherSlotIndex, _otherUserSeq, _synchroPerfectCount, _teamRank);
    else
        RidUvevResultBase::ShowDancer();
}

void RidUvevResultUI::CountPoints() {
    Ref<ResultRewardUI> points = IsCoupleDance() ? _cp : _starCoin;
    points->Count(IsCoupleDance() ? Data().DefaultCP : Data().StarCoin);
    points->Flash();
}

void RidUvevResultUI::SetCoupleDanceResult(int otherSlotIndex, int64_t otherUserSeq, int synchroPerfectCount,
                                           int teamRank) {
    _otherSlotIndex = otherSlotIndex;
    _otherUserSeq = otherUserSeq;
    _synchroPerfectCount = synchroPerfectCount;
    _teamRank = teamRank;
}
