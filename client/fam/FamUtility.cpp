/*
 * Decides which fam position may do what, and turns fam values into text in the player's language.
 * The texts come from LanguageUtility by key, so a new enum value may need a new key as well as a
 * new case.
 */
#include "client/fam/FamUtility.h"

#include "client/app/language/LanguageUtility.h"
#include "client/fam/FamJoinNetData.h"
#include "client/net/NetDataManager.h"

using namespace SharedDefine_Fam;
using LanguageUtility::GetDescription;
using LanguageUtility::GetDescriptionFormat;

bool FamUtility::CheckPermission(FamPosition famPosition, ManagementType manage) {
    switch (manage) {
    case ManagementType::MemberPosition:
    case ManagementType::FamMark:
    case ManagementType::FamSetting: return famPosition == FamPosition::Master;
    // Relies on the order of FamPosition, with higher ranks having greater values. A new
    // ManagementType lands here unless it gets a case above, and is then open from SubMaster
    // upwards.
    default: return famPosition >= FamPosition::SubMaster;
    }
}

bool FamUtility::CheckPermission(ManagementType manage) {
    // Null when the player has no member entry, which denies every action.
    const FamUserInfo* own = NetDataManager::FamJoinNetData().MyFamUserInfo();
    return own && CheckPermission(own->FamPosition, manage);
}

std::string FamUtility::GetLanguage_FamLevel(int level) { return GetDescriptionFormat("fam_level_condition", level); }
std::string FamUtility::GetLanguage_RegDt(DateTime regDt) { return GetDescriptionFormat("fam_made_day", regDt); }
std::string FamUtility::GetLanguage_MemberCount(int currUser, int maxUser) {
    return GetDescriptionFormat("fam_join_condition", currUser, maxUser);
}

std::string FamUtility::GetLanguage_FamJoinType(FamJoinType joinType) {
    switch (joinType) {
    case FamJoinType::Free: return GetDescription("fam_instantly_in");
    case FamJoinType::Approval: return GetDescription("fam_approval_in");
    default: return "";
    }
}

// A position without a case is shown as a normal member.
static std::pair<const char*, const char*> KeyAndColorOf(FamPosition position) {
    switch (position) {
    case FamPosition::SubMaster: return {"fam_information_supporter", "#70bdff"};
    case FamPosition::Master: return {"fam_information_master", "#ffe775"};
    default: return {"fam_information_normal", "#a09fff"};
    }
}

std::string FamUtility::GetLanguage_FamPosition(FamPosition position, bool useColorCode) {
    auto [key, color] = KeyAndColorOf(position);
    std::string text = GetDescription(key);
    // For the Master this gives "<color=#ffe775>", the text and "</color>".
    return useColorCode ? "<color=" + std::string(color) + ">" + text + "</color>" : text;
}

std::string FamUtility::GetLanguage(FamContentsType contents) {
    // The key is built from the enumerator's name, so renaming one also changes the key that is
    // looked up.
    const std::string key = "fam_contents_" + EnumName(contents);
    return GetDescription(key);
}
