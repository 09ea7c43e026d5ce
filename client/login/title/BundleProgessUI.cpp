/*
 * Turns the download events of LoginProcess into a bar and a percentage. It listens only while
 * enabled. The start resets the bar and brings the popup to its progress phase, progress moves the
 * bar forward, and completion closes the popup.
 */
#include "client/login/title/BundleProgessUI.h"

#include "client/login/LoginProcess.h"
#include "client/login/title/BundlePopup.h"
#include "client/storage/packages/AssetBundleUtility.h"
#include "engine/ui/Slider.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(BundleProgessUI, _bundlePopup, _progressbar, _bundlePercentText)

void BundleProgessUI::OnEnabled() {
    CommonBehaviour::OnEnabled();
    LoginProcess& login = LoginProcess::Instance();
    login.OnDownloadStart.Add(this, &BundleProgessUI::OnDownloadStart);
    login.OnProgress.Add(this, &BundleProgessUI::OnDownloadProgress);
    login.OnDownloadCompleted.Add(this, &BundleProgessUI::OnDownloadCompleted);
}

void BundleProgessUI::OnDisabled() {
    // LoginProcess would otherwise go on calling a component that is disabled or gone.
    LoginProcess& login = LoginProcess::Instance();
    login.OnDownloadStart.RemoveAll(this);
    login.OnProgress.RemoveAll(this);
    login.OnDownloadCompleted.RemoveAll(this);
    CommonBehaviour::OnDisabled();
}

void BundleProgessUI::OnDownloadStart() {
    // Show also sets _preRate, so a new download can begin at 0 after one that broke off halfway.
    Show(0);
    _bundlePopup->ChagePhase();
}

void BundleProgessUI::OnDownloadProgress(int currentCount, int maxCount, float downloadRate, const std::string&) {
    float rate = AssetBundleUtility::DownloadProgress(currentCount, maxCount, downloadRate);
    // A lower rate than the last one shown is skipped: after 0.5, a report of 0.4 changes nothing.
    if (rate >= _preRate) Show(rate);
}

void BundleProgessUI::OnDownloadCompleted() {
    _preRate = 0;
    _bundlePopup->ClosePopup();
}

void BundleProgessUI::Show(float rate) {
    _preRate = rate;
    _progressbar->SetValue(rate);
    // The cast cuts off the fraction, so 0.375 reads 37% and 100% appears only at a full rate.
    _bundlePercentText->SetText(std::to_string(static_cast<int>(rate * 100)) + "%");
}
