/*
 * Turns tag numbers into words in the player's language.
 */
#include "client/community/board/MacBoardTagUtility.h"

#include "client/app/language/LanguageUtility.h"
#include "client/data/CSVDataManager.h"

using LanguageUtility::GetDescription;

static std::string NoTag() { return GetDescription("board_pop_post_tag_none"); }

std::vector<std::string> MacBoardTagUtility::GetTagList(MacBoardTagType type) {
    // No tag takes place 0. The rows follow in table order, so the first of a type has to have
    // TagIndex 1, the next 2, for GetTag to find the chosen word.
    std::vector<std::string> texts = {NoTag()};
    for (const auto& tag : CSVDataManager::MACBOARD_TAG)
        if (tag->MacBoardTagType == type) texts.push_back(GetDescription(tag->LanguageKey));
    return texts;
}

std::string MacBoardTagUtility::GetTag(MacBoardTagType type, int tagIdx) {
    const auto tag = CSVDataManager::MACBOARD_TAG.First(
        [=](const MacBoardTagCSVData& row) { return row.MacBoardTagType == type && row.TagIndex == tagIdx; });
    // A number without a row reads as no tag.
    return tag ? GetDescription(tag->LanguageKey) : NoTag();
}
