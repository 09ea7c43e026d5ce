/*
 * Declares a progress display that is driven by the login's download events and shares the popup
 * with the question before the download. Its handlers pass their rate through Show, which keeps
 * the last one.
 */
#pragma once

#include "client/base/CommonBehaviour.h"

class BundlePopup;
class Slider;
class TextLabel;

// How much of the content is here. It never goes back.
class BundleProgessUI : public CommonBehaviour {
    COMPONENT(BundleProgessUI, CommonBehaviour)
protected:
    void OnEnabled() override;
    void OnDisabled() override;

private:
    void OnDownloadStart();
    void OnDownloadProgress(int currentCount, int maxCount, float downloadRate, const std::string& fileName);
    void OnDownloadCompleted();
    void Show(float rate);

    Ref<BundlePopup> _bundlePopup;
    Ref<Slider> _progressbar;
    Ref<TextLabel> _bundlePercentText;
    // The rate last shown, as a fraction of 1; progress below it is ignored.
    float _preRate = 0;
};
