/*
 * Lists fams for a player to join and lets him search for one by name or found his own. Two flags
 * decide what is listed: _isSearchMode shows only the search result, and otherwise _isFreeJoinType
 * chooses between the free fams and the recommended ones. UpdateScrollList builds the list from
 * FamFindNetData, so the data has to be there before it runs. A search changes the mode only when
 * its answer comes.
 */
#include "client/fam/find/FamSceneFindFamPanel.h"

#include "client/app/language/LanguageUtility.h"
#include "client/data/StringFilterUtility.h"
#include "client/fam/FamFindNetData.h"
#include "client/fam/FamPacket.h"
#include "client/fam/FamUtility.h"
#include "client/fam/find/FamSceneFindFamScrollController.h"
#include "client/fam/find/PopFamCreate.h"
#include "client/lobby/GuideController.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/tutorial/TutorialUtility.h"
#include "engine/ui/Button.h"
#include "engine/ui/InputField.h"
#include "engine/ui/TextLabel.h"
#include "protocol/Limits.h"

DESCRIBE(FamSceneFindFamPanel, _findFamScrollController, _emptyFamObject, _emptyFamText, _searchInputField,
         _searchOffBtn, _freeJoinCheckObject, OnInputEndSearch, OnClickFamSearchOff, OnClickFreeJoinType,
         OnClickCreateFam, OnClickFamGuide)

void FamSceneFindFamPanel::Open() {
    GetObject().SetActive(true);
    _searchInputField->SetCharacterLimit(Limits::FamName);
    _isFreeJoinType = false;
    UpdateFreeJoinCheckUI();
    // Also fills the list, so the free join flag has to be reset before it.
    OnClickFamSearchOff();
    if (TutorialUtility::HasTutorial(TutorialType::Fam, /*checkPlay=*/false))
        TutorialUtility::CheckTutorialStart(TutorialType::Fam);
}
void FamSceneFindFamPanel::Close() { GetObject().SetActive(false); }

void FamSceneFindFamPanel::PacketResultCallback(PacketHeader header, int result) {
    // A refused search switches the mode too.
    if (header == FAM_MINOR::SearchFam) return SetSearchMode(true);
    const bool isLeaving = NetDataManager::FamFindNetData().IsFreeTypeFamJoinSuccess;
    // The rows are drawn again in place, so that a fam just asked shows it while the scroll
    // position stays. Once the player has joined, this list is no longer needed.
    if (!isLeaving) _findFamScrollController->RefreshContentList();
}

void FamSceneFindFamPanel::UpdateScrollList() {
    const FamFindNetData& find = NetDataManager::FamFindNetData();
    std::vector<FamInfo> fams = _isFreeJoinType ? find.FreeTypeFamList() : find.RecommandFamList;
    // The search result stands alone, whatever the free join mark says: one fam, or none and then
    // the text for a fam that doesn't exist.
    if (_isSearchMode) {
        fams.clear();
        if (find.FindFamInfo) fams.push_back(*find.FindFamInfo);
    }
    _emptyFamObject->SetActive(fams.empty());
    _emptyFamText->SetText(
        LanguageUtility::GetDescription(_isSearchMode ? "fam_not_existence" : "fam_recommand_empty"));
    _findFamScrollController->GetObject().SetActive(!fams.empty());
    _findFamScrollController->LoadFams(fams);
}

void FamSceneFindFamPanel::SetSearchMode(bool isSearchMode) {
    _isSearchMode = isSearchMode;
    _searchOffBtn->SetInteractable(isSearchMode);
    UpdateScrollList();
}

void FamSceneFindFamPanel::OnInputEndSearch(const std::string& famName) {
    std::string name;
    // A name that the filter refuses ends the search and brings the usual list back. Otherwise the
    // filtered name is sent, not the typed one.
    if (!StringFilterUtility::IsValidString(StringFilterUtility::FilterType::Name, famName, name,
                                            {.useErrorMsg = true, .limitLength = Limits::FamName}))
        return OnClickFamSearchOff();
    PacketManager::GetPacketProc<FamPacket>().RequestSearchFam(name);
}
void FamSceneFindFamPanel::OnClickFamSearchOff() {
    _searchInputField->SetTextWithoutNotify("");
    SetSearchMode(false);
}

void FamSceneFindFamPanel::OnClickFreeJoinType() {
    _isFreeJoinType = !_isFreeJoinType;
    UpdateFreeJoinCheckUI();
    // During a search only the mark changes. The list follows it when the search is switched off.
    if (!_isSearchMode) UpdateScrollList();
}
void FamSceneFindFamPanel::UpdateFreeJoinCheckUI() { _freeJoinCheckObject->SetActive(_isFreeJoinType); }

void FamSceneFindFamPanel::OnClickCreateFam() {
    if (auto popup = PopFamCreate::CreatePopup()) popup->Open();
}
void FamSceneFindFamPanel::OnClickFamGuide() { GuideController::Instance()->Show(GuideType::fam_guide_btn); }
