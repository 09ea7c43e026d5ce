/*
 * Fills the sponsorship table from the store and shows a placeholder object when the list is
 * empty.
 */
#include "client/minigames/sponsor/waitroom/SponsorScrollController.h"

#include "client/minigames/sponsor/SponsorChanceNetData.h"
#include "client/net/NetDataManager.h"

DESCRIBE(SponsorScrollController, _emptyObject)

void SponsorScrollController::LoadSponsors() {
    using enum SharedDefine_SponsorChance::SponsorChanceState;
    auto sponsors = NetDataManager::SponsorChanceNetData().SponsorInfoList;
    // Sorts a copy, so the store keeps its own order, which also survives within both halves.
    std::ranges::stable_partition(sponsors, [](const auto& sponsor) { return sponsor->SponsorChanceState != Ended; });
    _emptyObject->SetActive(sponsors.empty());
    LoadData(std::move(sponsors));
}
