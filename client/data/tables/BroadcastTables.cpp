/*
 * Ties the broadcast records to the columns of their tables and turns their language keys into
 * text for the screen. A row keeps the keys, and the getters look the text up at each call. Chat
 * lines may also have the viewer's name put into them, as two flags in the row decide.
 */
#include "client/data/tables/BroadcastTables.h"

#include "client/app/language/LanguageUtility.h"

// These names repeat the enum in the header, so a value added there belongs here too.
DESCRIBE_ENUM(ShowDancerChatType, None, FriendSelect, FriendNonSelect, Ingame, FinishSucc, FinishFail, ReactionTime,
              StageClear, StageFail, Max)
DESCRIBE_ENUM(ShowPuzzleChatType, None, WaitingRoom, Ingame, Result, Max)
namespace SponsorChanceUtility {
// Stands inside the namespace because the enum is declared there.
DESCRIBE_ENUM(SpeechBubbleType, Staff, User, Userstandby)
}

// Key gives the column name where it differs from the member: Mode is filled from "GameMode".
DESCRIBE(ShowDancerCSVData, Index, Category, (Mode, Key("GameMode")), MusicIndex, StageIndex, Condition, RewardGold,
         ClearScore)
DESCRIBE(BroadcastChatLine, UserGrade, (_isNicknameDescriptionParameter, Key("IsNickNameDescriptionParameter")),
         (_nicknameDescription, Key("NickNameDescription"), MayBeEmpty),
         (_isMessageDescriptionParameter, Key("IsMessageDescriptionParameter")),
         (_messageDescription, Key("MessageDescription")))
DESCRIBE(ShowDancerChatCSVData, (ChatType, Key("ShowDancerChatType")))
DESCRIBE(ShowPuzzleChatCSVData, (ChatType, Key("ShowPuzzleChatType")))
DESCRIBE(SponsorChanceCSVData, Index, (_sponsorName, Key("SponsorName")), (SponsorshipType, Key("MonetaryType")),
         (SponsorshipQty, Key("MonetaryQty")), (MaxUserCount, Key("UserCount")), RewardGroupId)
DESCRIBE(SponsorChance_RewardCSVData, Index, RewardGroupId, RewardGrade, RewardType, RewardId, RewardQty, RewardPeriod,
         RewardRateWeight, RewardTotalCount)
DESCRIBE(SponsorChance_SpeechBubbleCSVData, SpeechBubbleType, CharacterAnimation,
         (_messageDescription, Key("MessageDescription")))

std::string BroadcastChatLine::GetNickNameDescription(std::string_view nickName) const {
    // Without the flag the text is returned as it stands and nickName is ignored.
    if (!_isNicknameDescriptionParameter) return LanguageUtility::GetDescription(_nicknameDescription);
    return LanguageUtility::GetDescriptionFormat(_nicknameDescription, nickName);
}
std::string BroadcastChatLine::GetMessageDescription(std::string_view nickName) const {
    // This flag is separate from the nickname's, so one row can put the name into one text and
    // leave the other plain.
    if (!_isMessageDescriptionParameter) return LanguageUtility::GetDescription(_messageDescription);
    return LanguageUtility::GetDescriptionFormat(_messageDescription, nickName);
}

std::string SponsorChanceCSVData::SponsorName() const { return LanguageUtility::GetDescription(_sponsorName); }
std::string SponsorChance_SpeechBubbleCSVData::MessageDescription() const {
    return LanguageUtility::GetDescription(_messageDescription);
}
