/*
 * Fills the account page and answers its buttons. The ways to sign in are copied once from a
 * template and then styled anew at each showing, by the provider that the phone saved at the last
 * login. Logging out and withdrawing both ask first and go on in a second method, which is handed
 * to the message box. Logging out closes the options, leaves the account and goes to the title, in
 * that order.
 */
#include "client/lobby/options/OptionTabAccountUI.h"

#include "client/app/language/LanguageUtility.h"
#include "client/app/language/LocalizationConstUtility.h"
#include "client/app/language/SupportLanguageInfo.h"
#include "client/app/options/OptionDataManager.h"
#include "client/app/scenes/SceneLoader.h"
#include "client/base/CommonUtility.h"
#include "client/lobby/options/LanguageSettingPopUp.h"
#include "client/lobby/options/OptionPopUp.h"
#include "client/login/account/AccountWithDrawPopUp.h"
#include "client/login/account/LoginUtility.h"
#include "client/login/account/ProviderComponent.h"
#include "client/login/servers/ServerInfoNetData.h"
#include "client/net/NetDataManager.h"
#include "client/player/AccountInfoNetData.h"
#include "client/player/LocalUserData.h"
#include "client/storage/local/OffLineDataManager.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "client/ui/messages/SnackMessageUtility.h"
#include "client/ui/messages/WebPageUtility.h"
#include "client/ui/widgets/CommonText.h"
#include "engine/ui/Button.h"
#include "engine/ui/Graphic.h"

DESCRIBE(OptionTabAccountUI, _providerOrigin, _seqText, OnClickCopySeq, OnClickLanguageSetting, OnClcickLogOut,
         OnClickAccountWithDraw, OnClickServiceCenter, OnClickCafe)

using LanguageUtility::GetDescription;

// ---- Ways to sign in

void OptionTabAccountUI::SetOptionTabUI() {
    // The page is filled each time it appears, but the copies stay. Without this check every
    // showing would add another set of buttons.
    if (_providers.empty()) MakeProviders();
    const Provider current = OffLineDataManager::LocalUserData.LastLoginProviderType;
    const bool isGuest = current == Provider::Guest;
    for (const Ref<ProviderComponent>& provider : _providers) {
        Button& button = *provider->ProviderButton();
        // Only a guest can press these buttons. For him all of them are bright; for others the
        // provider in use has alpha 1 and the rest 0.4, and none can be pressed.
        button.SetInteractable(isGuest);
        button.TargetGraphic()->SetAlpha(isGuest || provider->ProvierType() == current ? 1 : 0.4f);
    }
    // On QC servers the text gets "QC" and "-" ahead of the number; elsewhere both are empty, so
    // the same text serves both cases.
    const bool isQc = NetDataManager::ServerInfoData().IsQcServers;
    _seqText->SetText(LanguageUtility::GetDescriptionFormat("pop_setting_sub_account_manage_seq_number",
                                                            isQc ? "QC" : "", isQc ? "-" : "",
                                                            NetDataManager::AccountInfoNetData().UserSeq));
}

void OptionTabAccountUI::MakeProviders() {
    // The template is only there to be copied and stays hidden, so each copy is switched on by
    // itself below.
    _providerOrigin->IsActive(false);
    for (Provider type : LocalizationConstUtility::ProviderList()) {
        // A guest login has no button, since being a guest is the state from which the other ways
        // are chosen.
        if (type == Provider::Guest) continue;
        Ref<ProviderComponent> provider = Instantiate(_providerOrigin, _providerOrigin->GetObject().Parent());
        provider->IsActive(true);
        provider->SetProvider(type, /*isOption=*/true);
        _providers.push_back(provider);
    }
}

// ---- The account

void OptionTabAccountUI::OnClickCopySeq() {
    // Copies the bare number, without the "QC-" that the page may show in front of it.
    CommonUtility::CopyToClipboard(std::to_string(NetDataManager::AccountInfoNetData().UserSeq));
    SnackMessageUtility::SetSnackMessage(GetDescription("msg_snack_seq_copy"));
}

void OptionTabAccountUI::OnClickLanguageSetting() {
    if (auto popup = LanguageSettingPopUp::CreatePopup())
        popup->Open(SupportLanguageInfo::SupportLanguageTypeList(), OptionDataManager::Instance().LanguageType());
}

void OptionTabAccountUI::OnClcickLogOut() {
    MessageBoxUtility::MessageBoxConfirmCancel(LoginUtility::WarnGuest(GetDescription("msg_text_logout")),
                                               {this, &OptionTabAccountUI::LogOut});
}

void OptionTabAccountUI::LogOut() {
    // This has to stand before SceneLoad: once the title is on its way, OptionPopUp sends nothing
    // more when it is destroyed.
    GetComponentInParent<OptionPopUp>()->ClosePopUp(/*isUnconditional=*/true); // sends what else he has set here
    LoginUtility::LeaveAccount();
    SceneLoader::SceneLoad(SceneType::Title);
}

void OptionTabAccountUI::OnClickAccountWithDraw() {
    MessageBoxUtility::MessageBoxConfirmCancel(GetDescription("msg_text_resignation_1"),
                                               {this, &OptionTabAccountUI::AccountWithDraw});
}

// The first question leads only to another popup; the account itself is not touched here.
void OptionTabAccountUI::AccountWithDraw() {
    if (auto popup = AccountWithDrawPopUp::CreatePopup()) popup->OpenPop();
}

// ---- The publisher's pages

void OptionTabAccountUI::OnClickServiceCenter() {
    WebPageUtility::Open(LocalizationConstUtility::GetServiceCenterURL());
}

void OptionTabAccountUI::OnClickCafe() { WebPageUtility::Open(LocalizationConstUtility::GetCommunityURL()); }
