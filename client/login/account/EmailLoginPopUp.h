/*
 * Declares a popup with pages for signing in by e-mail, making an account, confirming the address
 * and resetting a password. The click handlers that change pages go through SetState, and the
 * result handlers take the same arguments as the callbacks of LoginUtility. The outcome goes back
 * through the callback given to OpenPop, so OpenPop has to follow CreatePopup.
 */
#pragma once

#include "client/login/account/LoginUtility.h"
#include "client/ui/PopUpBase.h"

class Button;
class InputField;
class TextLabel;

// Signing in with an e-mail address and a password, and all that belongs to such an account: making it, confirming the
// address, and a new password.
class EmailLoginPopUp : public PopUpBase {
    COMPONENT(EmailLoginPopUp, PopUpBase)
public:
    // May give no popup: LoginUtility::EmailLogin tests the result before it calls OpenPop.
    static Ref<EmailLoginPopUp> CreatePopup() { return CreateFrom<EmailLoginPopUp>("Popup/Login/EmailLoginPopUp"); }
    void OpenPop(ProviderLoginCallback loginCallback); // is called once, however the popup ends
    void ClosePopUp(bool isUnconditional) override;

private:
    enum class EmailLoginState { Login, CreateAcount, Authentication, PasswordReset, PasswordSend };
    void SetState(EmailLoginState state);
    void SetLoginAndAccountCreateState(bool isLogin);
    void SetAuthenticationState();
    void SetPasswordState(bool isSent);

    void OnClickLoginState() { SetState(EmailLoginState::Login); }
    void OnClickAccountCreateState() { SetState(EmailLoginState::CreateAcount); }
    void OnClickPasswordResetState() { SetState(EmailLoginState::PasswordReset); }
    void OnValueChangedAccount();
    void OnValueChangedPasswordResetEmail();
    void OnSubmitEmail();
    void OnSubmitPassword();

    void OnClickEmailLogin();
    void OnClickAccountCreate();
    void OnClickAuthenticationSend();
    void OnClickPasswordResetSend();
    void Request(Task<> request); // while the player waits
    // With result true but isEmailVerified false the sign-in isn't finished: LoginUtility has only
    // sent the verification mail.
    void OnEmailLogin(bool result, bool isEmailVerified, std::string id, std::string errorMsg);
    // Result can be true with an error text: the account was made, but the mail to confirm the
    // address failed.
    void OnAccountCreate(bool result, std::string errorMsg);
    void OnAuthenticationSend(bool result, std::string errorMsg);
    void OnPasswordResetSend(bool result, std::string errorMsg);
    void WaitForAuthentication();

    // Keeps the player from asking for mail after mail.
    void StartSendDelay(const Ref<Button>& button, const Ref<TextLabel>& buttonText);
    // Takes its references by value, unlike StartSendDelay: a coroutine keeps its parameters in
    // its own frame, while a const reference could dangle once the caller has returned.
    Task<> SendDelay(Ref<Button> button, Ref<TextLabel> buttonText);

    Ref<TextLabel> _titleText;
    Ref<SceneObject> _backButton;

    Ref<SceneObject> _loginAndAccountCreateUI, _loginUIGorup, _accountCreateUIGorup;
    Ref<InputField> _emailInputField, _passwordInputField;
    Ref<Button> _loginButton, _accountCreateButton;

    Ref<SceneObject> _authenticationUI;
    Ref<TextLabel> _authenticationEmailText, _authenticationSendButtonText;
    Ref<Button> _authenticationSendButton;

    Ref<SceneObject> _passwordResetUI, _passwordResetSendButtonGroup, _passwordResetReSendUIGroup;
    Ref<InputField> _passwordResetEmailInputField;
    Ref<TextLabel> _passwordResetDescriptionText_1, _passwordResetDescriptionText_2, _passwordResetReSendButtonText;
    Ref<Button> _passwordResetSendButton, _passwordResetReSendButton;

    float _sendDelayTime = 60; // seconds
    TaskHandle _sendDelay;
    ProviderLoginCallback _loginCallback;
};
