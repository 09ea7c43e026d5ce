/*
 * Keeps a list of sign-in accounts in a JSON file next to the data folder, and takes the account
 * of the last login over into SelectAccountInfo. The list holds accounts of all build types, but
 * searches, indexes and listings see only those of the present build. Adding and removing change
 * the list in memory alone; SaveAccountGroupInfo must follow, or the next load from the file
 * undoes them.
 */
#include "client/player/AccountSettingClass.h"

#include "client/app/language/LocalizationConstUtility.h"
#include "client/player/LocalUserData.h"
#include "client/storage/local/OffLineDataManager.h"
#include "engine/content/Files.h"
#include "engine/core/Format.h"
#include "engine/core/Json.h"
#include "engine/core/Text.h"

#include <filesystem>

DESCRIBE_ENUM(AccountSettingClass::ServerType, None, DEV, DEV2, DQ, LIVE, DEV_RJT, DEV_MNV, DEV3, Max)
DESCRIBE(AccountSettingClass::AccountInfo, BuildType, Tag, Server, ID, Provider, ServerID)
DESCRIBE(AccountSettingClass::AccountGroupInfo, accountList)

using AccountInfo = AccountSettingClass::AccountInfo;
using AccountGroupInfo = AccountSettingClass::AccountGroupInfo;

AccountGroupInfo AccountSettingClass::accountGroupInfo;
AccountSettingClass::ServerType AccountSettingClass::CurrentServerType = ServerType::None;
AccountInfo AccountSettingClass::SelectAccountInfo;

static bool IsOfThisBuild(const AccountInfo& account) {
    return account.BuildType == LocalizationConstUtility::GetBuildType();
}

// Returns a place in the list itself and not in a filtered copy, since RemoveAccountInfo erases
// with it.
static auto FindAccount(const std::vector<AccountInfo>& list, std::string_view id) {
    return std::ranges::find_if(list, [&](const AccountInfo& each) { return IsOfThisBuild(each) && each.ID == id; });
}

static std::string FilePath() {
    // The `..` is resolved in the text alone, without a look at the disk: /a/Data gives
    // /a/SupportEditorSetting/AccountSetting.
    return std::filesystem::path(Files::DataFolder() + "/../SupportEditorSetting/AccountSetting").lexically_normal();
}

AccountInfo AccountInfo::Copy() const {
    AccountInfo copy = *this;
    if (Server == ServerType::None) copy.Server = ServerType::DEV;
    // The leading colons reach the enum, which the member Provider hides here.
    if (Provider == ::Provider::None) copy.Provider = ::Provider::Guest;
    return copy;
}

std::string AccountInfo::ToStringAccountInfo() const {
    std::string line = Format("{0} / {1} / {2} / {3} : {4}", EnumName(Server), ServerID, EnumName(Provider),
                              Tag.empty() ? "-" : Tag, ID);
    // Changes every slash, the separators as well as those in a tag or an ID. The line is
    // therefore for showing, and no ID should be read back from it.
    return Text::Replace(line, "/", "\u2215");
}

std::vector<AccountInfo> AccountGroupInfo::AccountList_BuildType() const {
    std::vector<AccountInfo> accounts;
    std::ranges::copy_if(accountList, std::back_inserter(accounts), IsOfThisBuild);
    return accounts;
}

std::optional<AccountInfo> AccountGroupInfo::GetAccountInfo(std::string_view id) const {
    auto found = FindAccount(accountList, id);
    return found == accountList.end() ? std::nullopt : std::optional(*found);
}

std::optional<AccountInfo> AccountGroupInfo::GetAccountInfo(int index) const {
    std::vector<AccountInfo> accounts = AccountList_BuildType();
    // Counts only accounts of this build, in the same order as the lines of
    // ToArrayAccountGroupString. With builds A, B, A in the list and A running, index 1 is the
    // third entry.
    return index >= 0 && index < std::ssize(accounts) ? std::optional(accounts[index]) : std::nullopt;
}

void AccountGroupInfo::AddAccountInfo(const AccountInfo& account) {
    // An ID that this build already has is passed over in silence, and the older entry stays
    // unchanged.
    if (!GetAccountInfo(account.ID)) accountList.push_back(account);
}

void AccountGroupInfo::RemoveAccountInfo(std::string_view id) {
    if (auto found = FindAccount(accountList, id); found != accountList.end()) accountList.erase(found);
}

std::vector<std::string> AccountGroupInfo::ToArrayAccountGroupString() const {
    std::vector<std::string> lines;
    for (const AccountInfo& account : AccountList_BuildType()) lines.push_back(account.ToStringAccountInfo());
    return lines;
}

void AccountSettingClass::LoadAccountGroupInfo() {
    // When there is no file to read, one is written from the list as it stands in memory.
    if (std::optional<std::string> text = Files::Read(FilePath()))
        accountGroupInfo = Json::Read<AccountGroupInfo>(*text);
    else
        SaveAccountGroupInfo();
    SetCurrentAccountInfo();
}

void AccountSettingClass::SaveAccountGroupInfo() {
    Files::Write(FilePath(), Json::Indented(Json::Write(accountGroupInfo)));
}

void AccountSettingClass::SetCurrentAccountInfo() {
    CurrentServerType = GetCurrentServerType();
    const LocalUserData& user = OffLineDataManager::LocalUserData;
    // Without an earlier login SelectAccountInfo stays as it was, though CurrentServerType has
    // been set by then.
    if (user.LastLoginID.empty()) return;
    // Only these four fields are taken over; BuildType and Tag keep their former values.
    SelectAccountInfo.ID = user.LastLoginID;
    SelectAccountInfo.Provider = user.LastLoginProviderType;
    SelectAccountInfo.Server = user.LastConnectServerType;
    SelectAccountInfo.ServerID = user.LastConnectserverId;
}
