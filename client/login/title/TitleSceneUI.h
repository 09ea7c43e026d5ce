#pragma once

#include "client/base/CommonBehaviour.h"
#include "protocol/Enums.h"

class BundlePopup;
class CreateAvatarUI;
class Image;
class LoginPop;
class PermissionPopup;
class ProvisionPopup;
class TextLabel;
class TitleRehearsal;

// The screens of the title.
class TitleSceneUI : public CommonBehaviour {
    COMPONENT(TitleSceneUI, CommonBehaviour)
public:
    static const Ref<TitleSceneUI>& Instance() { return _instance; } // of the title that is shown; otherwise none

    void ClearTitle(); // hides all of them

    // Where the player chooses how to sign in. It closes with his choice.
    void LoginPopupActive(bool active);
    bool IsOpenLoginPop() const;
    Provider LoginProvider() const { return _loginProvider; }
    void SetLoginProvider(Provider provider) { _loginProvider = provider; }

    void ProvisionPopupActive(bool active);
    void BundlePopupActive(bool active, int64_t fileSize); // asks for the download of so many bytes
    void CreateAvatarSetActive(bool active);
    void StartRehearsal(); // the practice dance, during the download
    void TouchToScreen();  // the login is done: a touch begins the game

protected:
    void Wake() override;
    void Update() override;

private:
    void OnClickStartGame();
    void OnClickSetNewAccount();
    void SetNewAccount();
    void OnClickServerChange();

    inline static Ref<TitleSceneUI> _instance;
    Ref<BundlePopup> _bundlePopup;
    Ref<PermissionPopup> _permissionPopup;
    Ref<ProvisionPopup> _provisionPopup;
    Ref<LoginPop> _loginPop;
    Ref<TitleRehearsal> _titleRehearsal;
    Ref<CreateAvatarUI> _createAvatar;
    Ref<SceneObject> _busy; // below all others: seen when nothing else says that the game is at work
    Ref<SceneObject> _touchToScreen, _serverChangeBtnObj;
    Ref<Image> _currentAccountIconImage;
    Ref<TextLabel> _serverNameText;
    Provider _loginProvider = Provider::None;
};
