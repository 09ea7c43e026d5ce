/*
 * Leads the player through signing in by email: login, account creation, confirmation of the
 * address and password reset. SetState shows one page at a time; each click starts a LoginUtility
 * task through Request, and its callback reports an error or moves to the next page. The email and
 * password fields are shared by login, creation and the resending of the confirmation, so they
 * must keep their text between these pages. The caller's callback hears the outcome when the
 * player signs in or closes the popup. One send delay at most runs at a time.
 */
#include "client/login/account/EmailLoginPopUp.h"

#include "client/app/language/LanguageUtility.h"
#include "client/app/scenes/LoadingBlockUtility.h"
#include "client/net/NetReason.h"
#include "client/player/LocalUserData.h"
#include "client/storage/local/OffLineDataManager.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "client/ui/messages/SnackMessageUtility.h"
#include "engine/ui/Button.h"
#include "engine/ui/InputField.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(EmailLoginPopUp, _titleText, _backButton, _loginAndAccountCreateUI, _loginUIGorup, _accountCreateUIGorup,
         _emailInputField, _passwordInputField, _loginButton, _accountCreateButton, _authenticationUI,
         _authenticationEmailText, _authenticationSendButtonText, _authenticationSendButton, _passwordResetUI,
         _passwordResetSendButtonGroup, _passwordResetReSendUIGroup, _passwordResetEmailInputField,
         _passwordResetDescriptionText_1, _passwordResetDescriptionText_2, _passwordResetReSendButtonText,
         _passwordResetSendButton, _passwordResetReSendButton, _sendDelayTime, OnClickLoginState,
         OnClickAccountCreateState, OnClickPasswordResetState, OnValueChangedAccount, OnValueChangedPasswordResetEmail,
         OnSubmitEmail, OnSubmitPassword, OnClickEmailLogin, OnClickAccountCreate, OnClickAuthenticationSend,
         OnClickPasswordResetSend)

using LanguageUtility::GetDescription;
using LanguageUtility::GetDescriptionFormat;
using MessageBoxUtility::MessageBoxConfirm;

void EmailLoginPopUp::OpenPop(ProviderLoginCallback loginCallback) {
    PopUpBase::OpenPop();
    _loginCallback = std::move(loginCallback);
    SetState(EmailLoginState::Login);
}

// Closing by hand counts as a failed login, so whoever waits for the callback gets an answer. A
// successful login calls ClosePop directly and so doesn't report a second time.
void EmailLoginPopUp::ClosePopUp(bool) {
    _loginCallback(/*result=*/false, "", "");
    ClosePop();
}

// ---- Pages

void EmailLoginPopUp::SetState(EmailLoginState state) {
    for (const Ref<SceneObject>& page : {_loginAndAccountCreateUI, _authenticationUI, _passwordResetUI})
        page->SetActive(false);
    _backButton->SetActive(state != EmailLoginState::Login);
    // Must come before the switch, because PasswordSend starts a new delay inside it. A delay left
    // running would go on writing to the button of a page that is no longer shown.
    _sendDelay.Stop();
    switch (state) {
    case EmailLoginState::Login: return SetLoginAndAccountCreateState(/*isLogin=*/true);
    case EmailLoginState::CreateAcount: return SetLoginAndAccountCreateState(/*isLogin=*/false);
    case EmailLoginState::Authentication: return SetAuthenticationState();
    case EmailLoginState::PasswordReset: return SetPasswordState(/*isSent=*/false);
    case EmailLoginState::PasswordSend: return SetPasswordState(/*isSent=*/true);
    }
}

void EmailLoginPopUp::SetLoginAndAccountCreateState(bool isLogin) {
    _titleText->SetText(
        GetDescription(isLogin ? "title_pop_email_account_login_title" : "title_pop_email_account_join_title"));
    _emailInputField->SetText("");
    _passwordInputField->SetText("");
    // Both fields have just been emptied, so this switches both buttons off.
    OnValueChangedAccount();
    _loginUIGorup->SetActive(isLogin);
    _accountCreateUIGorup->SetActive(!isLogin);
    _loginAndAccountCreateUI->SetActive(true);
}

void EmailLoginPopUp::SetAuthenticationState() {
    _titleText->SetText(GetDescription("title_pop_email_account_confirm_title"));
    // The address comes from the login page's field, which is hidden but still filled: only the
    // Login and CreateAcount states empty it.
    _authenticationEmailText->SetText(_emailInputField->Text());
    // A delay that was stopped halfway never reached the lines that switch its button on again, so
    // the page does it here.
    _authenticationSendButton->SetInteractable(true);
    _authenticationSendButtonText->SetText(GetDescription("title_btn_email_account_mail_resend"));
    _authenticationUI->SetActive(true);
}

void EmailLoginPopUp::SetPasswordState(bool isSent) {
    _titleText->SetText(GetDescription("title_pop_email_account_password_title"));
    _passwordResetDescriptionText_1->SetText(
        GetDescription(isSent ? "title_pop_email_account_confirm_msg1" : "title_pop_email_account_password_msg"));
    _passwordResetDescriptionText_2->SetText(
        GetDescription(isSent ? "title_pop_email_account_confirm_msg4" : "title_pop_email_account_password_des"));
    _passwordResetSendButtonGroup->SetActive(!isSent);
    _passwordResetReSendUIGroup->SetActive(isSent);
    _passwordResetUI->SetActive(true);
    // The address stays in its field, since sending again reads it from there. The return skips
    // the reset below, which is meant for the first visit to the page.
    if (isSent) return StartSendDelay(_passwordResetReSendButton, _passwordResetReSendButtonText);
    // Undoes the lock of a delay that was stopped before its end.
    _passwordResetEmailInputField->SetInteractable(true);
    _passwordResetEmailInputField->SetText("");
    OnValueChangedPasswordResetEmail();
}

void EmailLoginPopUp::OnValueChangedAccount() {
    bool isFilled = !_emailInputField->Text().empty() && !_passwordInputField->Text().empty();
    _loginButton->SetInteractable(isFilled);
    _accountCreateButton->SetInteractable(isFilled);
}

void EmailLoginPopUp::OnValueChangedPasswordResetEmail() {
    bool isFilled = !_passwordResetEmailInputField->Text().empty();
    _passwordResetSendButton->SetInteractable(isFilled);
    _passwordResetReSendButton->SetInteractable(isFilled);
}

// The keyboard leads through the page as well.
void EmailLoginPopUp::OnSubmitEmail() { _passwordInputField->Focus(); }

void EmailLoginPopUp::OnSubmitPassword() {
    // Checking the login button is enough for both pages, because OnValueChangedAccount gives the
    // two buttons the same state.
    if (!_loginButton->IsInteractable()) return;
    // Login and creation share the password field, so the visible group tells which of them is
    // meant.
    _loginUIGorup->IsActiveSelf() ? OnClickEmailLogin() : OnClickAccountCreate();
}

// ---- Requests

void EmailLoginPopUp::Request(Task<> request) {
    TaskHandle running = StartTask(std::move(request));
    LoadingBlockUtility::Loading(&GetObject(), {[running] { return !running.IsRunning(); }});
}

void EmailLoginPopUp::OnClickEmailLogin() {
    Request(LoginUtility::EmailLoginProcess(_emailInputField->Text(), _passwordInputField->Text(),
                                            {this, &EmailLoginPopUp::OnEmailLogin}));
}

void EmailLoginPopUp::OnEmailLogin(bool result, bool isEmailVerified, std::string id, std::string errorMsg) {
    if (!result) return MessageBoxConfirm(NetReason::Translate(errorMsg));
    // The password was right but the address isn't confirmed: the popup stays open and turns to
    // the confirmation page once the message is closed.
    if (!isEmailVerified)
        return MessageBoxConfirm(GetDescription("title_pop_email_account_fail_msg_04"),
                                 {this, &EmailLoginPopUp::WaitForAuthentication});
    // Changes the record in memory only; a later Save of it, such as the one in
    // AccountPacket::RecvAuth, writes it to the device.
    OffLineDataManager::LocalUserData.EmailLoginID = _emailInputField->Text();
    _loginCallback(/*result=*/true, id, "");
    ClosePop();
}

void EmailLoginPopUp::OnClickAccountCreate() {
    Request(LoginUtility::EmailAccountCreate(_emailInputField->Text(), _passwordInputField->Text(),
                                             {this, &EmailLoginPopUp::OnAccountCreate}));
}

void EmailLoginPopUp::OnAccountCreate(bool result, std::string errorMsg) {
    if (result)
        WaitForAuthentication();
    else
        MessageBoxConfirm(NetReason::Translate(errorMsg));
}

void EmailLoginPopUp::WaitForAuthentication() {
    // The state comes first: SetState stops any delay and switches the button on, so the other way
    // round the new delay would be lost at once.
    SetState(EmailLoginState::Authentication);
    StartSendDelay(_authenticationSendButton, _authenticationSendButtonText);
}

void EmailLoginPopUp::OnClickAuthenticationSend() {
    // Signs in again with the address and password still held by the hidden login page.
    Request(LoginUtility::EmailLoginVerification(_emailInputField->Text(), _passwordInputField->Text(),
                                                 {this, &EmailLoginPopUp::OnAuthenticationSend}));
}

void EmailLoginPopUp::OnAuthenticationSend(bool result, std::string errorMsg) {
    if (!result) return MessageBoxConfirm(NetReason::Translate(errorMsg));
    SnackMessageUtility::SetSnackMessage(GetDescription("msg_snack_email_account_confirm_mail_resend"));
    StartSendDelay(_authenticationSendButton, _authenticationSendButtonText);
}

void EmailLoginPopUp::OnClickPasswordResetSend() {
    Request(LoginUtility::EmailLoginPasswordReset(_passwordResetEmailInputField->Text(),
                                                  {this, &EmailLoginPopUp::OnPasswordResetSend}));
}

void EmailLoginPopUp::OnPasswordResetSend(bool result, std::string errorMsg) {
    if (!result) return MessageBoxConfirm(NetReason::Translate(errorMsg));
    SnackMessageUtility::SetSnackMessage(GetDescription("msg_snack_email_account_confirm_mail_resend"));
    // Also runs when the mail is sent again from the PasswordSend page; entering the same state
    // anew is what restarts its delay.
    SetState(EmailLoginState::PasswordSend);
}

// ---- Sending again

void EmailLoginPopUp::StartSendDelay(const Ref<Button>& button, const Ref<TextLabel>& buttonText) {
    // Two delays at once would both write the label, and the older one would switch the button on
    // too early.
    _sendDelay.Stop();
    _sendDelay = StartTask(SendDelay(button, buttonText));
}

// By the device's date: the player looks for the mail in another application.
Task<> EmailLoginPopUp::SendDelay(Ref<Button> button, Ref<TextLabel> buttonText) {
    const DateTime start = DateTime::UtcNow(), end = start.AddSeconds(_sendDelayTime);
    button->SetInteractable(false);
    // An edit of the address would let OnValueChangedPasswordResetEmail switch the resend button
    // on before the time is up.
    _passwordResetEmailInputField->SetInteractable(false);
    // A clock set back to before the start ends the wait at once; otherwise the button could stay
    // locked for as long as the clock was moved.
    while (DateTime::UtcNow() >= start && DateTime::UtcNow() < end) { // he may set his clock back
        buttonText->SetText(GetDescriptionFormat("title_btn_email_account_mail_resend_time", end - DateTime::UtcNow()));
        co_await Wait::RealSeconds(1);
    }
    buttonText->SetText(GetDescription("title_btn_email_account_mail_resend"));
    button->SetInteractable(true);
    _passwordResetEmailInputField->SetInteractable(true);
}
