/*
 * Puts the grade-up popup and the promotion notification into a scene's popup sequence, each if
 * the player's data calls for it. Queue only adds them, while Show also clears the sequence first
 * and starts it.
 */
#include "client/stages/broadcast/promotion/GradeNews.h"

#include "client/app/scenes/SceneBase.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/player/grade/PopGradeUp.h"
#include "client/stages/broadcast/promotion/DancerGradePromotionNetData.h"
#include "client/stages/broadcast/promotion/PopDancerGradePromotionNotification.h"
#include "client/tutorial/TutorialNetData.h"

void GradeNews::Queue(SceneBase& scene) {
    // The raised grade is queued ahead of the promotion notification.
    if (NetDataManager::PlayerData().HasPopOpenDancerGradeUp)
        scene.AddSequencePopUp(&PopGradeUp::CheckPopOpen_DancerGradeUp);
    if (NetDataManager::DancerGradePromotionNetData().HasNotification())
        scene.AddSequencePopUp(&PopDancerGradePromotionNotification::CheckPopOpen_PromotionNotification);
}

Task<> GradeNews::Show(SceneBase& scene) {
    if (!NetDataManager::Tutorial().IsComplete_NewPlayer()) co_return;
    // Drops what was queued before, so that the sequence started below holds just what Queue adds.
    scene.RemoveAllSequencePopUp();
    Queue(scene);
    co_await scene.StartSequencePopUp();
}
