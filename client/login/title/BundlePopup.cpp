/*
 * Switches a popup between two phases, the question with the download size and the progress. The
 * player's click changes the phase and leaves a flag for LoginProcess; BundleProgessUI also
 * changes it when the download starts.
 */
#include "client/login/title/BundlePopup.h"

#include "client/app/language/LanguageUtility.h"
#include "client/login/LoginProcess.h"
#include "client/storage/packages/AssetBundleUtility.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(BundlePopup, _bundlePopup, _phase01, _phase02, _phase01Text, OnClickBundleDownLoad)

void BundlePopup::OpenPopup(int64_t fileSize) {
    _bundlePopup->SetActive(true);
    _phase01->SetActive(true);
    _phase02->SetActive(false);
    _phase01Text->SetText(LanguageUtility::GetDescriptionFormat("title_guide_bundle_download",
                                                                AssetBundleUtility::FileSizeToString(fileSize)));
}

void BundlePopup::OnClickBundleDownLoad() {
    ChagePhase();
    // This flag is how the player's consent reaches the login; the popup starts no download
    // itself.
    LoginProcess::Instance().IsWaitBundleDownLoad = true;
}

void BundlePopup::ChagePhase() {
    _phase01->SetActive(false);
    _phase02->SetActive(true);
}

void BundlePopup::ClosePopup() { _bundlePopup->SetActive(false); }
