/*
 * Runs the popup of the collection book. Open switches on a tab, fills in the totals and starts
 * the tutorial if there is one, and choosing a tab makes the scroll controller load its list.
 * Totals, active bonuses and red dots are refreshed together, on opening and whenever the player's
 * collections change. A successful registration opens a second popup for the collection concerned.
 */
#include "client/avatar/growth/PopCollection.h"

#include "client/avatar/growth/CollectionApplySkill.h"
#include "client/avatar/growth/CollectionFilter.h"
#include "client/avatar/growth/CollectionNetData.h"
#include "client/avatar/growth/CollectionOffLineData.h"
#include "client/avatar/growth/CollectionTabScrollController.h"
#include "client/avatar/growth/CollectionUtility.h"
#include "client/avatar/growth/PopCollectionRegist.h"
#include "client/lobby/GuideController.h"
#include "client/net/NetDataManager.h"
#include "client/storage/local/OffLineDataManager.h"
#include "client/tutorial/TutorialUtility.h"
#include "engine/ui/Toggle.h"

#include <cmath>

DESCRIBE_ENUM(PopCollection::TabType, None, Costume, Event, Couple, DanecerGrade, Favorite)
DESCRIBE(PopCollection, _tabs, _redDots, _tabScrollController, _collectionApplySkill, _filter, _attainmentText,
         _gaugeCountText, _attainmentImage, _tutorial_phase1_object, _tutorial_phase2_object, OnSelectTab,
         OnClickFilterPop, OnClickGuide)

using namespace SharedDefine_Skill;

// The tabs start at 1 because None has no button, so Costume is at place 0 and Favorite at place
// 4. None itself must not be passed, as 0 - 1 wraps round to a huge index.
static size_t PlaceOf(PopCollection::TabType tabType) { return static_cast<size_t>(tabType) - 1; }

void PopCollection::Open() {
    OpenPop();
    const bool hasTutorial = TutorialUtility::HasTutorial(TutorialType::Collection, /*checkPlay=*/true);
    // The tutorial begins on another tab than a normal visit.
    const TabType first = hasTutorial ? TabType::DanecerGrade : TabType::Costume;
    _tabs[PlaceOf(first)]->SetOn(true);
    UpdateAttainmentRate();
    if (!hasTutorial) return;
    // Both targets are made known before the tutorial is started below, so its steps can find
    // them.
    TutorialUtility::AddTargetObject({TutorialType::Collection, 1, _tutorial_phase1_object});
    TutorialUtility::AddTargetObject({TutorialType::Collection, 2, _tutorial_phase2_object});
    TutorialUtility::CheckTutorialStart(TutorialType::Collection);
}

void PopCollection::OnSelectTab(TabType tabType) { _tabScrollController->SetScrollLoadData(tabType); }

void PopCollection::UpdateAttainmentRate() {
    const CollectionNetData& book = NetDataManager::CollectionNetData();
    // The sum relies on a collection being in just one of the two lists. With 3 complete and 9
    // open ones, all is 12, the rate 0.25 and the text gets 25.
    const size_t complete = book.CompleteCollectionList().size(), all = complete + book.CollectionList().size();
    // An empty book gives 0 here, as 0 / 0 would put a NaN into the text and the gauge.
    const float rate = all == 0 ? 0 : static_cast<float>(complete) / static_cast<float>(all);
    _gaugeCountText->SetText(LanguageUtility::GetDescriptionFormat("collection_status_achievement_gauge", complete,
                                                                   static_cast<float>(all)));
    _attainmentText->SetText(
        LanguageUtility::GetDescriptionFormat("collection_status_achievement_percent", std::lround(rate * 100)));
    _attainmentImage->SetFillAmount(rate);
    _collectionApplySkill->SetUI();
    UpdateTabButtonRedDot();
}

void PopCollection::UpdateTabButtonRedDot() {
    // All dots go out first, since the loop only switches on; the dot of a collection registered
    // meanwhile would otherwise stay.
    for (const Ref<SceneObject>& redDot : _redDots) redDot->SetActive(false);
    for (const Messages::CollectionInfo& info : NetDataManager::CollectionNetData().CollectionList()) {
        if (info.CollectionState != CollectionState::CanRegister) continue;
        if (OffLineDataManager::CollectionData.IsHaveFavortieList(info.CollectionIndex))
            _redDots[PlaceOf(TabType::Favorite)]->SetActive(true);
        auto collection = CollectionUtility::GetCollectionMasterCSVData(info.CollectionIndex);
        // The category number serves as the tab number, so category 2 lights the dot at place 1.
        // None is kept out because PlaceOf can't take it.
        if (collection && collection->collectionCategoryType != CollectionCategoryType::None)
            _redDots[PlaceOf(static_cast<TabType>(collection->collectionCategoryType))]->SetActive(true);
    }
}

void PopCollection::OnClickFilterPop() { _filter->Open(); }
void PopCollection::OnClickGuide() { GuideController::Instance()->Show(GuideType::collection_guide_btn); }

void PopCollection::ClosePopUp(bool isUnconditional) {
    // With the filter open, a normal close cancels only the filter and leaves the book open; an
    // unconditional one closes the book at once.
    if (_filter->IsOpen() && !isUnconditional) return _filter->OnClickCancel();
    ClosePop();
}

void PopCollection::PacketResultCallback(PacketHeader, int result) {
    if (!Succeeded(result)) return;
    // The collection comes from the index kept in the net data, as the callback itself gets only a
    // header and a result.
    auto collection =
        CollectionUtility::GetCollectionMasterCSVData(NetDataManager::CollectionNetData().CurrentRegistIndex());
    if (collection) PopCollectionRegist::CreatePopup()->OpenPop(*collection);
}
