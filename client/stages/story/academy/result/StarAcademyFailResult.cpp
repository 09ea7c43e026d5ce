/*
 * Creates the pop-up for a lost round from its resource path and passes the data to the shared
 * result screen as a failure.
 */
#include "client/stages/story/academy/result/StarAcademyFailResult.h"

DESCRIBE(StarAcademyFailResult)

Ref<StarAcademyFailResult> StarAcademyFailResult::CreatePopup() {
    return CreateFrom<StarAcademyFailResult>("Popup/InGameResult/Pop_StarAcademyFailResultUI");
}

void StarAcademyFailResult::Show(GameCategory gameCategory, const Messages::Judgements& judgements) {
    StarAcademyResultUI::Show(gameCategory, judgements, /*isSuccess=*/false);
}
