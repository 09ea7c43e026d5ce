#pragma once

#include "engine/core/Describe.h"
#include "protocol/Enums.h"

// Which of the operator's server environments this client plays on, and the test accounts among which a developer's
// tool may choose. The game itself never reads their list.
class AccountSettingClass {
public:
    enum class ServerType : int {
        None = 0,
        DEV = 1,
        DEV2 = 2,
        DQ = 3,
        LIVE = 4,
        DEV_RJT = 5,
        DEV_MNV = 8,
        DEV3 = 9,
        Max = 10
    };

    struct AccountInfo {
        RECORD(AccountInfo)
        ::BuildType BuildType = ::BuildType::KoreaBuild;
        std::string Tag;
        ServerType Server = ServerType::DEV;
        std::string ID;
        ::Provider Provider = ::Provider::Guest;
        int ServerID = 0;

        AccountInfo Copy() const;                // with a server and a provider where this has none
        std::string ToStringAccountInfo() const; // without "/", at which menus divide their lines
    };

    // The list has the accounts of all editions of the game; the look-ups and changes see only those of this one.
    struct AccountGroupInfo {
        RECORD(AccountGroupInfo)
        std::vector<AccountInfo> accountList;

        std::vector<AccountInfo> AccountList_BuildType() const;
        std::optional<AccountInfo> GetAccountInfo(std::string_view id) const;
        std::optional<AccountInfo> GetAccountInfo(int index) const;
        void AddAccountInfo(const AccountInfo& account); // unless its id is there
        void RemoveAccountInfo(std::string_view id);
        void RemoveAllAccountInfo() { accountList.clear(); } // of all editions
        std::vector<std::string> ToArrayAccountGroupString() const;
    };

    static ServerType GetCurrentServerType() { return ServerType::LIVE; }

    // The file lies beside the data folder, so it outlasts a new start without one. When it is damaged, an error says
    // so, and both it and the list stay as they are.
    static void LoadAccountGroupInfo();
    static void SaveAccountGroupInfo();

    static AccountGroupInfo accountGroupInfo;
    static ServerType CurrentServerType;
    static AccountInfo SelectAccountInfo; // after loading: who signed in last on this device

private:
    static void SetCurrentAccountInfo();
};
DESCRIBED_ENUM(AccountSettingClass::ServerType)
