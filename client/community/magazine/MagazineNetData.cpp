/*
 * Holds the day's magazine as the servers sent it and builds the language keys for its texts.
 * SetData has to run before pages can be found; the keys for names, titles and heads need only the
 * type.
 */
#include "client/community/magazine/MagazineNetData.h"

#include "client/app/language/LanguageUtility.h"
#include "engine/core/Format.h"

using LanguageUtility::GetDescription;

void MagazineNetData::SetData(const Messages::MagazineEnterRes& netMagazineInfo) {
    MagazineDate = DateTime(netMagazineInfo.MagazineDate).ToLocalTime();
    MagazineInfoList = netMagazineInfo.MagazineInfos;
    // Types outside the known range go at once, so that tabs and lookups don't meet them later.
    std::erase_if(MagazineInfoList, [](const Messages::MagazineInfo& page) {
        const MagazineType type = page.MagazineType;
        return type == MagazineType::None || type >= MagazineType::Max;
    });
}

const Messages::MagazineInfo* MagazineNetData::GetMagazineInfo(MagazineType magazine) const {
    auto found = std::ranges::find(MagazineInfoList, magazine, &Messages::MagazineInfo::MagazineType);
    // Points into MagazineInfoList, so the next SetData or Clear makes it invalid.
    return found == MagazineInfoList.end() ? nullptr : &*found;
}

std::string MagazineNetData::GetLanguage_TabName(MagazineType magazine) {
    return GetDescription(Format("magazine_title_{0}_name", EnumName(magazine)));
}
std::string MagazineNetData::GetLanguage_Title(MagazineType magazine) {
    return GetDescription(Format("magazine_title_{0}", EnumName(magazine)));
}
std::string MagazineNetData::GetLanguage_TabHead(MagazineType magazine) {
    return GetDescription(Format("magazine_head_{0}", EnumName(magazine)));
}
std::string MagazineNetData::GetLanguage_Comment(MagazineType magazine) const {
    const Messages::MagazineInfo* page = GetMagazineInfo(magazine);
    // The key ends in the page's text index, such as _3 for index 3; without a page it ends in _1.
    return GetDescription(
        Format("popup_magazine_msg_{0}_{1}", EnumName(magazine), page ? page->InterviewTextIndex : 1));
}
