/*
 * Turns the callback-style calls of the device's identity providers and authentication service
 * into coroutines, and reports the outcome through the callback it was given. A provider sign-in
 * takes two steps: the provider yields a token, then the authentication service trades it for an
 * account whose id goes to the callback. E-mail sign-in first tries to restore the last session
 * and otherwise opens the popup. The saved LocalUserData decides which account can be resumed and
 * what signing out has to undo.
 */
#include "client/login/account/LoginUtility.h"

#include "client/app/language/LanguageUtility.h"
#include "client/base/DeploymentSettings.h"
#include "client/login/account/EmailLoginPopUp.h"
#include "client/net/NetReason.h"
#include "client/net/PacketManager.h"
#include "client/player/LocalUserData.h"
#include "client/player/PlayerPacket.h"
#include "client/storage/local/OffLineDataManager.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "engine/core/Text.h"
#include "engine/device/Accounts.h"
#include "engine/device/AskDevice.h"
#include "engine/device/Device.h"

namespace {

constexpr float ServicePatience = 30; // seconds for what no player has to do

// When it was cancelled, the error says so in these words.
template <class... T>
Task<std::tuple<DeviceResult, T...>> Ask(std::type_identity_t<std::function<void(DeviceAnswer<T...>)>> request,
                                         std::string cancelled = "", float limit = ServicePatience) {
    // Callers name T themselves, as in Ask<Account>: type_identity_t keeps the compiler from
    // deducing it from request, which would fail for a lambda.
    std::tuple<DeviceResult, T...> answer = co_await AskDevice<T...>(std::move(request), limit);
    DeviceResult& result = std::get<0>(answer);
    if (result.kind == DeviceResult::Cancelled) result.error = cancelled;
    co_return answer;
}

Task<std::tuple<DeviceResult, std::string>>
AskProvider(IdentityProvider provider, std::vector<std::string> permissions = {}, std::string cancelled = "") {
    // The player has to act here, so the limit is 0 instead of ServicePatience, which is meant for
    // calls that need nobody.
    return Ask<std::string>(
        [=](DeviceAnswer<std::string> done) { Device::IdentityProviders().SignIn(provider, permissions, done); },
        cancelled, 0);
}

Task<std::tuple<DeviceResult, Account>> SignIn(IdentityProvider provider, std::string token) {
    return Ask<Account>([=](DeviceAnswer<Account> done) { Device::Accounts().SignIn(provider, token, done); });
}

Task<std::tuple<DeviceResult, Account>> SignInByEmail(std::string email, std::string password) {
    return Ask<Account>([=](DeviceAnswer<Account> done) { Device::Accounts().SignInByEmail(email, password, done); },
                        "SignInWithEmailAndPasswordAsync was canceled.");
}

// To the account that has just signed in.
Task<std::tuple<DeviceResult>> SendVerificationMail() {
    return Ask<>([](DeviceAnswer<> done) { Device::Accounts().SendVerificationMail(done); },
                 "SendEmailVerificationAsync\u00A0was\u00A0canceled.");
}

void Finish(const ProviderLoginCallback& callback, const DeviceResult& result, const Account& account,
            const std::string& call) {
    // The name in call goes into the error text: a cancelled sign-in gives
    // "SignInWithCredentialAsync was canceled.", while another failure adds the error of the
    // service.
    if (result)
        callback(/*result=*/true, account.id, "");
    else if (result.kind == DeviceResult::Cancelled)
        callback(/*result=*/false, "", call + " was canceled.");
    else
        callback(/*result=*/false, "", call + " encountered an error: " + result.error);
}

// Second step of the providers that report under this name. Callback is taken by value, since it
// must last until the service has answered.
Task<> SignInWithToken(IdentityProvider provider, std::string token, ProviderLoginCallback callback) {
    auto [result, account] = co_await SignIn(provider, std::move(token));
    Finish(callback, result, account, "SignInWithCredentialAsync");
}

// ---- One for each provider

Task<> GamesServiceLogin(ProviderLoginCallback callback) {
    auto [result, code] = co_await AskProvider(IdentityProvider::GamesService);
    if (!result) co_return callback(/*result=*/false, "", result.error);
    co_await SignInWithToken(IdentityProvider::GamesService, code, callback);
}

Task<> GameCenterLogin(ProviderLoginCallback callback) {
    auto [result, credential] = co_await AskProvider(IdentityProvider::PlatformGames);
    if (!result) co_return Finish(callback, result, {}, "GetCredentialAsync");
    co_await SignInWithToken(IdentityProvider::PlatformGames, credential, callback);
}

Task<> AppleLogin(ProviderLoginCallback callback) {
    auto [result, token] = co_await AskProvider(IdentityProvider::Apple, {"email", "name"});
    Account account;
    // A failed first step skips this one and leaves its result in place, so Finish reports either
    // failure the same way, with an empty account.
    if (result) std::tie(result, account) = co_await SignIn(IdentityProvider::Apple, token);
    Finish(callback, result, account, "SignInWithProviderAsync");
}

// Asks nothing while the player is still signed in there.
Task<> SocialNetLogin(ProviderLoginCallback callback) {
    std::string token = Device::IdentityProviders().Token(IdentityProvider::SocialNet);
    DeviceResult result;
    // With a token at hand, result stays as constructed, and the check below has to take that for
    // success.
    if (token.empty()) std::tie(result, token) = co_await AskProvider(IdentityProvider::SocialNet, {"public_profile"});
    if (!result) co_return callback(/*result=*/false, "", result.error);
    co_await SignInWithToken(IdentityProvider::SocialNet, token, callback);
}

Task<> GoogleEmailLogin(ProviderLoginCallback callback) {
    auto [result, idToken] = co_await AskProvider(IdentityProvider::SignInService, {}, "User Cancel");
    if (!result) co_return callback(/*result=*/false, "", result.error);
    auto [entered, account] = co_await SignIn(IdentityProvider::SignInService, idToken);
    callback(bool(entered), entered ? account.id : "", "");
}

// ---- The address with which the player signed in last

LocalUserData& User() { return OffLineDataManager::LocalUserData; }

void ForgetEmail() {
    User().EmailLoginID.clear();
    User().Save();
}

// Whether he is the one who is still signed in at the authentication service.
bool IsLastUser(const Account& account) {
    // An empty saved address never matches, not even an account without an address, so after
    // ForgetEmail the popup opens again.
    return User().LastLoginProviderType == Provider::Email && !User().EmailLoginID.empty() &&
           Text::EqualsIgnoreCase(account.email, User().EmailLoginID);
}

Task<> ResumeEmailLogin(ProviderLoginCallback callback) {
    auto [result, account] =
        co_await Ask<Account>([](DeviceAnswer<Account> done) { Device::Accounts().Restore(done); });
    // Comes before the check of result: a failed restore that gives no matching account leads to
    // the popup and not to an error.
    if (!IsLastUser(account)) co_return co_await LoginUtility::EmailLogin(callback);
    if (result && account.isEmailVerified) co_return callback(/*result=*/true, account.id, "");
    std::string reason = result.error;
    if (result) {
        reason = "isEmailVerified Fail";
        co_await SendVerificationMail();
    } else {
        MessageBoxUtility::MessageBoxConfirm(NetReason::Translate(reason));
    }
    ForgetEmail();
    callback(/*result=*/false, "", reason);
}

} // namespace

void LoginUtility::Init() {
    Device::IdentityProviders().Start(IdentityProvider::GamesService, "", {});
    Device::IdentityProviders().Start(IdentityProvider::SignInService, DeploymentSettings::Get().WebClientId, {});
}

// Only picks the coroutine and hands its task on. For a provider without a case, such as Guest,
// the task is empty and callback is never called, so nobody may wait for it.
Task<> LoginUtility::ProviderLogin(Provider provider, ProviderLoginCallback callback) {
    switch (provider) {
    case Provider::Google: return GamesServiceLogin(callback);
    case Provider::IOS: return GameCenterLogin(callback);
    case Provider::Apple: return AppleLogin(callback);
    case Provider::SocialNet: return SocialNetLogin(callback);
    case Provider::Email: return ResumeEmailLogin(callback);
    case Provider::GoogleEmail: return GoogleEmailLogin(callback);
    default: return {};
    }
}

void LoginUtility::ProviderLogOut(Provider provider) {
    // Only this provider is signed out, because SocialNetLogin would otherwise find its token and
    // ask the player nothing.
    if (provider == Provider::SocialNet) Device::IdentityProviders().SignOut(IdentityProvider::SocialNet);
}

void LoginUtility::ForgetAccount() {
    // Has to come before SignOut, as it reads the last provider from the record that SignOut is
    // about to change.
    ProviderLogOut(User().LastLoginProviderType);
    User().SignOut();
    User().Save();
}

void LoginUtility::LeaveAccount() {
    if (User().LastLoginProviderType == Provider::Guest)
        PacketManager::GetPacketProc<PlayerPacket>().RequestUnregisterUserReserve();
    ForgetAccount();
}

std::string LoginUtility::WarnGuest(std::string question) {
    if (User().LastLoginProviderType != Provider::Guest) return question;
    return question + "\n" + LanguageUtility::GetDescription("title_msg_guest_lost");
}

Task<> LoginUtility::EmailLogin(ProviderLoginCallback callback) {
    // Lives on the heap because both lambdas capture by copy: a plain bool would leave the wait
    // below looking at its own unchanged copy.
    auto isAnswered = std::make_shared<bool>(false);
    auto answer = [=](bool result, const std::string& id, const std::string& errorMsg) {
        *isAnswered = true;
        callback(result, id, errorMsg);
    };
    Ref<EmailLoginPopUp> popup = EmailLoginPopUp::CreatePopup();
    if (popup) popup->OpenPop(ProviderLoginCallback::WithoutOwner(answer));
    // Ends as well when the popup could not be made or is gone without an answer; then the
    // callback still gets one failure with empty texts, and never a second answer.
    co_await Wait::Until([=] { return *isAnswered || !popup; });
    if (!*isAnswered) callback(/*result=*/false, "", "");
}

Task<> LoginUtility::EmailLoginProcess(std::string email, std::string password, EmailProviderLoginCallback callback) {
    auto [result, account] = co_await SignInByEmail(email, password);
    if (!result) co_return callback(/*result=*/false, /*isEmailVerified=*/false, "", result.error);
    if (account.isEmailVerified) co_return callback(/*result=*/true, /*isEmailVerified=*/true, account.id, "");
    // Result now tells of the mail and not of the sign-in, which has succeeded: the id is passed
    // along even if the mail fails.
    auto [sent] = co_await SendVerificationMail();
    callback(bool(sent), /*isEmailVerified=*/false, account.id, sent.error);
}

Task<> LoginUtility::EmailAccountCreate(std::string email, std::string password, EmailAccountCallback callback) {
    auto [result, account] =
        co_await Ask<Account>([=](DeviceAnswer<Account> done) { Device::Accounts().Create(email, password, done); },
                              "CreateUserWithEmailAndPasswordAsync was canceled.");
    if (result && !account.isEmailVerified) {
        auto [sent] = co_await SendVerificationMail();
        // The account exists, so result is true even if the mail failed; only the error text tells
        // of that.
        co_return callback(/*result=*/true, sent.error);
    }
    callback(bool(result), result.error);
}

Task<> LoginUtility::EmailLoginVerification(std::string email, std::string password, EmailAccountCallback callback) {
    // Signs in again because the mail goes to the account that has signed in last. An address
    // already confirmed gets no mail and counts as success.
    auto [result, account] = co_await SignInByEmail(email, password);
    if (result && !account.isEmailVerified) std::tie(result) = co_await SendVerificationMail();
    callback(bool(result), result.error);
}

Task<> LoginUtility::EmailLoginPasswordReset(std::string email, EmailAccountCallback callback) {
    auto [result] = co_await Ask<>([=](DeviceAnswer<> done) { Device::Accounts().SendPasswordResetMail(email, done); },
                                   "SendPasswordResetEmailAsync was canceled.");
    callback(bool(result), result.error);
}
