#pragma once

#include "client/lobby/options/OptionTabUIBase.h"

class CommonText;
class ProviderComponent;

// How the player signs in, his language, and ways to get help or to leave.
class OptionTabAccountUI : public OptionTabUIBase {
    COMPONENT(OptionTabAccountUI, OptionTabUIBase)
public:
    void SetOptionTabUI() override;

private:
    void MakeProviders();
    void OnClickCopySeq();
    void OnClickLanguageSetting();
    void OnClcickLogOut();
    void OnClickAccountWithDraw();
    void OnClickServiceCenter();
    void OnClickCafe();
    void LogOut();
    void AccountWithDraw();

    Ref<ProviderComponent> _providerOrigin; // is copied
    Ref<CommonText> _seqText;
    std::vector<Ref<ProviderComponent>> _providers;
};
