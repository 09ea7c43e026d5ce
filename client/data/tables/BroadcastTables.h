/*
 * Holds the rows of the broadcast shows: the stages of the dancer show, what viewers write in both
 * shows, and the sponsorships with their rewards and the host's lines. Both kinds of chat row
 * share one base, which chooses between plain and filled-in text, and add only the moment at which
 * the line belongs. Members with a leading underscore hold language keys or flags, which the
 * getters turn into text.
 */
#pragma once

#include "protocol/Enums.h"

// None is 0, which a row has until it is filled. Max comes last and so equals the number of values
// before it, here 9; new values go before it.
enum class ShowDancerChatType : uint8_t {
    None,
    FriendSelect,
    FriendNonSelect,
    Ingame,
    FinishSucc,
    FinishFail,
    ReactionTime,
    StageClear,
    StageFail,
    Max
};
DESCRIBED_ENUM(ShowDancerChatType)
enum class ShowPuzzleChatType : uint8_t { None, WaitingRoom, Ingame, Result, Max };
DESCRIBED_ENUM(ShowPuzzleChatType)

struct ShowDancerCSVData {
    RECORD(ShowDancerCSVData)
    int Index = 0;
    GameCategory Category{};
    Gamemode Mode{};
    int MusicIndex = 0, StageIndex = 0, Condition = 0, RewardGold = 0, ClearScore = 0;
};

// What the viewers of a broadcast write. The texts may hold the viewer's name.
struct BroadcastChatLine {
    RECORD(BroadcastChatLine)
    int UserGrade = 0; // the grade of dancers whom they write it to
    // Tells whether the nickname text has a place for the viewer's name.
    bool _isNicknameDescriptionParameter = false;
    std::string _nicknameDescription;
    bool _isMessageDescriptionParameter = false;
    std::string _messageDescription;

    std::string GetNickNameDescription(std::string_view nickName) const;
    std::string GetMessageDescription(std::string_view nickName) const;
};

// The base is named in RECORD too, as its columns are described apart from ChatType.
struct ShowDancerChatCSVData : BroadcastChatLine {
    RECORD(ShowDancerChatCSVData, BroadcastChatLine)
    ShowDancerChatType ChatType{};
};

struct ShowPuzzleChatCSVData : BroadcastChatLine {
    RECORD(ShowPuzzleChatCSVData, BroadcastChatLine)
    ShowPuzzleChatType ChatType{};
};

// Sponsorships

namespace SponsorChanceUtility {
// There is no None here: a row whose type isn't filled counts as Staff, the value 0.
enum class SpeechBubbleType : uint8_t { Staff, User, Userstandby };
DESCRIBED_ENUM(SpeechBubbleType)
} // namespace SponsorChanceUtility

struct SponsorChanceCSVData {
    RECORD(SponsorChanceCSVData)
    int64_t Index = 0;
    std::string _sponsorName;
    MonetaryType SponsorshipType{};
    // RewardGroupId is an int here but an int64_t in the reward rows, so comparing the two widens
    // this one.
    int SponsorshipQty = 0, MaxUserCount = 0, RewardGroupId = 0;

    std::string SponsorName() const;
};

struct SponsorChance_RewardCSVData {
    RECORD(SponsorChance_RewardCSVData)
    int64_t Index = 0, RewardGroupId = 0;
    SharedDefine_SponsorChance::SponsorChanceRewardGrade RewardGrade{};
    ObtainType RewardType{};
    int64_t RewardId = 0;
    int RewardQty = 0, RewardPeriod = 0, RewardRateWeight = 0;
    int RewardTotalCount = 0; // how many there are to win
};

// What the host says during an animation.
struct SponsorChance_SpeechBubbleCSVData {
    RECORD(SponsorChance_SpeechBubbleCSVData)
    SponsorChanceUtility::SpeechBubbleType SpeechBubbleType{};
    std::string CharacterAnimation, _messageDescription;

    std::string MessageDescription() const;
};
