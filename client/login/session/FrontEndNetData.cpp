/*
 * Looks players up in the last answer about locations; one who isn't listed counts as not
 * connected.
 */
#include "client/login/session/FrontEndNetData.h"

bool FrontEndNetData::IsUserConnect(int64_t userSeq) const {
    return std::ranges::any_of(userConnectInfos, [=](const Messages::UserConnectInfo& user) {
        return user.UserSeq == userSeq && user.Session.Type != SessionLocationType::None;
    });
}

// The list of locations is moved into the fresh value before the assignment, so it survives while
// the other fields return to their defaults.
void FrontEndNetData::Clear() { *this = {.userConnectInfos = std::move(userConnectInfos)}; }
