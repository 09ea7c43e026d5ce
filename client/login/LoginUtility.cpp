/*
 * Refuses a provider ranked above Guest through the callback, with empty strings.
 */
#include "client/login/LoginUtility.h"

void LoginUtility::Init() {}

Task<> LoginUtility::ProviderLogin(Provider provider, ProviderLoginCallback callback) {
    if (provider > Provider::Guest) callback(false, "", "");
    co_return;
}
