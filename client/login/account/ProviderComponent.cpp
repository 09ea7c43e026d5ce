/*
 * Dresses one sign-in button for its provider and acts on a click. SetProvider has to come first,
 * since OnClick goes by what it stored. On the title a click hands the provider to TitleSceneUI,
 * after a question for guests. In the options it asks first, then notes the wanted provider and
 * goes back to the title.
 */
#include "client/login/account/ProviderComponent.h"

#include "client/app/language/LanguageUtility.h"
#include "client/app/scenes/SceneLoader.h"
#include "client/lobby/options/OptionPopUp.h"
#include "client/login/account/ProviderUtility.h"
#include "client/login/title/TitleSceneUI.h"
#include "client/player/LocalUserData.h"
#include "client/storage/local/OffLineDataManager.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "engine/core/Text.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(ProviderComponent, _button, _image, _nameText, _loginPopSize, _optionPopSize, OnClick)

using LanguageUtility::GetDescription;

static std::string ProviderKey(std::string prefix, Provider provider) {
    // GoogleEmail with the prefix "title_account_" gives "title_account_googleemail", so the
    // language keys have to be in lower case.
    return prefix + Text::ToLower(EnumName(provider));
}

void ProviderComponent::SetProvider(Provider provider, bool isOption) {
    _provider = provider;
    _isOption = isOption;
    _button->GetRect().SetSizeDelta(isOption ? _optionPopSize : _loginPopSize);
    _image->SetSprite(ProviderUtility::GetProviderSprite(provider));
    if (_nameText) _nameText->SetText(GetDescription(ProviderKey("title_account_", provider)));
}

void ProviderComponent::OnClick() {
    if (_isOption) {
        std::string question = GetDescription(ProviderKey("msg_account_", _provider));
        MessageBoxUtility::MessageBoxConfirmCancel(question, {this, &ProviderComponent::ChangeProvider});
    } else if (_provider == Provider::Guest) {
        MessageBoxUtility::MessageBoxConfirmCancel(GetDescription("title_msg_guest_login"),
                                                   {this, &ProviderComponent::ChooseProvider});
    } else {
        ChooseProvider();
    }
}

void ProviderComponent::ChooseProvider() {
    TitleSceneUI::Instance()->SetLoginProvider(_provider);
    TitleSceneUI::Instance()->LoginPopupActive(false);
}

void ProviderComponent::ChangeProvider() {
    // Has to stand in the user data before the title loads, as nothing else here carries the
    // choice over.
    OffLineDataManager::LocalUserData.ConflictTargetLoginProviderType = _provider;
    // Without an OptionPopUp above it only the closing is skipped.
    if (const Ref<OptionPopUp> options = GetComponentInParent<OptionPopUp>())
        options->ClosePopUp(/*isUnconditional=*/true); // sends what else he has set there
    SceneLoader::SceneLoad(SceneType::Title);
}
