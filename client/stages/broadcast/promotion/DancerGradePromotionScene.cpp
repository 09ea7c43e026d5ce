#include "client/stages/broadcast/promotion/DancerGradePromotionScene.h"

#include "client/social/chat/ChatManager.h"
#include "client/stages/broadcast/promotion/DancerGradePromotionUI.h"
#include "client/stages/broadcast/promotion/GradeNews.h"

DESCRIBE(DancerGradePromotionScene, _sceneUI)

Task<> DancerGradePromotionScene::Prepare() {
    ChatManager::Instance()->CloseMiniChatUI();
    _sceneUI->Open();
    co_return;
}

Task<> DancerGradePromotionScene::Greet() {
    co_await GradeNews::Show(*this);
    _sceneUI->EndFeast();
}

// A ticket opens a stage, also when its dance can't begin yet. After the loss of its answer all data come anew.
void DancerGradePromotionScene::OnPacketResult(PacketHeader header, int result) {
    Base::OnPacketResult(header, result);
    const bool tellsStages = header == INVENTORY_MINOR::UsePromotionTicketItem || header == PLAYER_MINOR::GetData;
    if (tellsStages && Succeeded(result)) _sceneUI->RefreshStages();
}
