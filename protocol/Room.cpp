/*
 * Describes the fields of the room records, turns the settings a master has chosen into the
 * options a room keeps, and tells which team formations are valid. The questions about formations
 * against computer dancers go through one table of pairs, so they can't disagree.
 */
#include "protocol/Room.h"

#include "engine/core/Format.h"
#include "protocol/GameCategories.h"

namespace Messages {

// The names are those of the members as Room.h spells them, UserVioceData included. Inherited
// fields are left out: RoomUserDancer doesn't list its UserInfo.
DESCRIBE(SlotData, State)
DESCRIBE(RoomUserSlotData, ReadyState, UserPermissions, TeamColor, UserState, ReverseNoteLevel)
DESCRIBE(RoomUserCoupleData, CoupleAvatar)
DESCRIBE(RoomUserVoiceData, UserVoiceChatKey)
DESCRIBE(UserPosition, PosX, PosZ, RotateY)
DESCRIBE(RoomUserDancer, SlotIndex, SlotData, UserSlotData, UserCoupleData, UserVioceData, CurrentAvatarInfo,
         HasUserValue, ObjectIndex, UserState, Position)
DESCRIBE(RoomUserObserver, UserVioceData)
DESCRIBE(RoomSimpleOptions, Category, GameMode, RoomTitle, AccessLevel, WatchingOptions, TeamSetting, MusicIndex,
         BpmType, StageRandom, StageIndex, GameRoomSkin)
DESCRIBE(RoomDetailInfo, RoomId, RoomState, Dancers, Observers, SettingsInfo, RoomVoiceChatGuid)
DESCRIBE(RoomSettingOptions, Category, GameMode, RoomTitle, AccessLevel, WatchingOptions, TeamSetting, MusicIndex,
         BpmType, StageRandom, StageIndex, GameRoomSkin)
DESCRIBE(RoomUserSimple, SlotIndex, UserInfo)
DESCRIBE(RoomSimpleInfo, RoomId, ChannelRoomState, Dancers, ObserverCount, SettingsInfo)
DESCRIBE(UserSocialObject, Position, ObjectIndex)

void RoomSimpleOptions::Set(const RoomSettingOptions& settings) {
    const GameCategory category = TraitsOf(settings.GameMode).Category;
    // Tested before the first assignment, so that a refused mode leaves the old options whole.
    if (category == GameCategory::None)
        throw std::invalid_argument(Format("not supported mode : {0}", static_cast<int>(settings.GameMode)));
    Category = category;
    // The two option types are unrelated, so each field is copied by hand. A new option that is
    // forgotten here keeps its old value without any error.
    GameMode = settings.GameMode;
    RoomTitle = settings.RoomTitle;
    AccessLevel = settings.AccessLevel;
    WatchingOptions = settings.WatchingOptions;
    TeamSetting = settings.TeamSetting;
    MusicIndex = settings.MusicIndex;
    BpmType = settings.BpmType;
    StageRandom = settings.StageRandom;
    StageIndex = settings.StageIndex;
    GameRoomSkin = settings.GameRoomSkin;
}

// Players first, computer dancers second: ONE_THREE gives {1, 3}, and TWO gives {1, 1}, two
// dancers in all. {0, 0} marks any other formation; each listed one has at least one player, which
// is why IsValidPveType need only look at the first number.
static std::pair<int, int> PlayersAndNpcs(TeamFormationType formation) {
    using enum TeamFormationType;
    switch (formation) {
    case TWO_TWO: return {2, 2};
    case THREE_THREE: return {3, 3};
    case TWO: return {1, 1};
    case ONE_TWO: return {1, 2};
    case ONE_THREE: return {1, 3};
    case TWO_ONE: return {2, 1};
    case TWO_THREE: return {2, 3};
    case THREE_ONE: return {3, 1};
    case THREE_TWO: return {3, 2};
    default: return {0, 0};
    }
}

int GetPvePlayerCount(TeamFormationType formation) { return PlayersAndNpcs(formation).first; }
int GetPveNpcCount(TeamFormationType formation) { return PlayersAndNpcs(formation).second; }
bool IsValidPveType(TeamFormationType formation) { return GetPvePlayerCount(formation) > 0; }

bool IsValidType(TeamFormationType formation) {
    using enum TeamFormationType;
    // The range relies on the numeric order of the enumerators: one inserted between TWO_TWO and
    // TWO_ONE becomes valid here by itself.
    return (formation >= TWO_TWO && formation <= TWO_ONE) || formation == THREE_ONE;
}

} // namespace Messages
