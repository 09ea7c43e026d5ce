#include "server/World.h"

#include "protocol/EncryptProvider.h"

DESCRIBE(UserAccount, Provider, Id, Player, ServerGroupId, UnregisterDt)
DESCRIBE(Operation, Groups, BlockedDays, WaitCount, IsMaintenance, IsClientTooOld, HasNewContent, IsContentGone)
DESCRIBE(World, Accounts)

static UserAccount MakeAccount(int64_t userSeq, ::Provider provider, const std::string& id) {
    UserAccount account{.Provider = provider, .Id = id};
    Messages::GetPlayerDataRes& player = account.Player;
    player.userInfo.UserSeq = userSeq;
    player.userInfo.Nick = "Dancer" + std::to_string(userSeq);
    player.userInfo.Level = player.userInfo.DancerGrade = 1;
    player.avatarGender = static_cast<uint8_t>(userSeq % 2 ? GenderType::F : GenderType::M);
    player.skinColor = "F3CFB3";
    player.den = 100'000;
    player.ruby = 1'000;
    player.ap = 100;
    player.ApUpdateFrequencySec = 300;
    return account;
}

UserAccount& World::SignIn(::Provider provider, const std::string& id) {
    if (UserAccount* known = Find(provider, id)) return *known;
    int64_t userSeq = Accounts.empty() ? 1 : Accounts.rbegin()->first + 1;
    std::string newId = id.empty() ? EncryptProvider::CreateKey() : id;
    return Accounts.emplace(userSeq, MakeAccount(userSeq, provider, newId)).first->second;
}

UserAccount* World::Find(::Provider provider, std::string_view id) {
    for (auto& [userSeq, account] : Accounts)
        if (!id.empty() && account.Provider == provider && account.Id == id) return &account;
    return nullptr;
}

UserAccount* World::FindByToken(std::string_view token) {
    for (auto& [userSeq, account] : Accounts)
        if (!token.empty() && account.Token == token) return &account;
    return nullptr;
}
