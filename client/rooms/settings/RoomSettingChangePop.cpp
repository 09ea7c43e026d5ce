/*
 * Lets the master of a room change its settings on four pages. OpenPop fills the pages from the
 * room's current options and shows one of them. SetSettingType switches pages and first runs
 * FollowCategory, so that the music and difficulty pages fit the category picked on the default
 * page. OnClickRoomSetting collects the choices through GetSettings and sends them only if
 * something differs from the room. The pages hold the choices; the popup itself keeps just the
 * category they were fitted to and the skin.
 */
#include "client/rooms/settings/RoomSettingChangePop.h"

#include "client/app/language/LanguageUtility.h"
#include "client/data/StringFilterUtility.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/rhythm/GameModeResourceUtility.h"
#include "client/rooms/GameRoomNetData.h"
#include "client/rooms/GameRoomPacket.h"
#include "client/rooms/settings/RoomDefaultSettingUI.h"
#include "client/rooms/settings/RoomDifficultySettingUI.h"
#include "client/rooms/settings/RoomMusicSettingUI.h"
#include "client/rooms/settings/RoomStageSettingUI.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "engine/ui/Button.h"
#include "protocol/GameCategories.h"

DESCRIBE_ENUM(RoomSettingUIType, None, Default, Music, DifficultyAndTeam, Stage)
DESCRIBE(RoomSettingButtonInfo, UIType, Button)
DESCRIBE(RoomSettingChangePop, _settingButtons, _roomDefaultSettingUI, _roomMusicSettingUI, _roomDifficultySettingUI,
         _roomStageSettingUI, SetSettingType, OnClickRoomSetting)

// Its category stays, and much follows from that.
static bool IsFixed(GameCategory category) {
    return TraitsOf(category).IsCoupleParty || TraitsOf(category).IsLegendCrew;
}

void RoomSettingChangePop::OpenPop(RoomSettingUIType settingUIType,
                                   const Messages::RoomSimpleOptions& currentRoomSettingInfo,
                                   const std::string& password) {
    // A second call while the popup is open does nothing, so it can't overwrite what has been
    // chosen so far.
    if (GetObject().IsActive()) return;
    PopUpBase::OpenPop();
    const Messages::RoomSimpleOptions& options = currentRoomSettingInfo;
    _gameRoomSkin = options.GameRoomSkin;
    _roomDefaultSettingUI->SetData(options.Category, options.WatchingOptions, options.RoomTitle, password);
    // Set before SetSettingType below, whose FollowCategory compares the pick with it. While the
    // two agree, the mode, team and song just filled in are left alone.
    _category = options.Category;
    _roomMusicSettingUI->SetData(options.MusicIndex, options.BpmType, options.Category);
    _roomDifficultySettingUI->SetData(options.Category, options.GameMode, options.TeamSetting);
    _roomStageSettingUI->SetData(options.StageIndex);
    HidePagesWithoutChoice(options.Category);
    SetSettingType(settingUIType);
}

// A couple party is left with the default page alone, a legend crew with that and the stage page;
// any other category shows all the buttons.
void RoomSettingChangePop::HidePagesWithoutChoice(GameCategory category) {
    for (const RoomSettingButtonInfo& page : _settingButtons) {
        const bool hasChoice = !IsFixed(category) || page.UIType == RoomSettingUIType::Default ||
                               (TraitsOf(category).IsLegendCrew && page.UIType == RoomSettingUIType::Stage);
        page.Button->GetObject().SetActive(hasChoice);
    }
}

void RoomSettingChangePop::SetSettingType(RoomSettingUIType settingUIType) {
    FollowCategory();
    for (const RoomSettingButtonInfo& page : _settingButtons)
        page.Button->SetInteractable(page.UIType != settingUIType);
    _roomDefaultSettingUI->EnableUI(settingUIType == RoomSettingUIType::Default,
                                    !IsFixed(NetDataManager::GameRoomNetData().RoomSimpleOptions.Category),
                                    /*isGameRoomChange=*/true);
    _roomMusicSettingUI->EnableUI(settingUIType == RoomSettingUIType::Music, MusicSortingType::New,
                                  /*isAscending=*/true);
    _roomDifficultySettingUI->EnableUI(settingUIType == RoomSettingUIType::DifficultyAndTeam);
    _roomStageSettingUI->EnableUI(settingUIType == RoomSettingUIType::Stage);
}

// The modes of another category mean nothing to this one. Who comes back to that of the room finds its own again.
void RoomSettingChangePop::FollowCategory() {
    const GameCategory picked = _roomDefaultSettingUI->SelectGameCategory();
    const GameCategoryResourceAsset* info = GameModeResourceUtility::GetGameCategoryInfo(picked);
    // Without an entry for the picked category nothing moves, and _category stays with the old
    // one, so GetSettings still sends the category that the other pages were fitted to.
    if (picked == _category || !info) return;
    _category = picked;
    const Messages::RoomSimpleOptions& room = NetDataManager::GameRoomNetData().RoomSimpleOptions;
    // Say the room has category A: picking B gives B's default mode and team setting, and going
    // back to A brings the room's own mode and team, not what was chosen in this popup before.
    if (picked == room.Category)
        _roomDifficultySettingUI->SetData(picked, room.GameMode, room.TeamSetting);
    else
        _roomDifficultySettingUI->SetData(picked, info->GetDefaultGameMode(0),
                                          info->IsOnlyTeam ? TeamSetting::Team : TeamSetting::Private);
    _roomMusicSettingUI->SetCategory(picked);
}

Messages::RoomSettingOptions RoomSettingChangePop::GetSettings() const {
    const bool isPublic = _roomDefaultSettingUI->Password().empty();
    Messages::RoomSettingOptions settings;
    // Not read from the default page: this is the category the mode and song were fitted to.
    settings.Category = _category;
    settings.GameMode = _roomDifficultySettingUI->SelectGameMode();
    settings.RoomTitle = _roomDefaultSettingUI->RoomName();
    settings.AccessLevel = isPublic ? RoomAccessLevel::Public : RoomAccessLevel::Private;
    settings.WatchingOptions = _roomDefaultSettingUI->SelectObserverOption();
    settings.TeamSetting = _roomDifficultySettingUI->TeamSetting();
    settings.MusicIndex = _roomMusicSettingUI->SelectMusicIndex();
    settings.BpmType = _roomMusicSettingUI->BPMRandomType();
    settings.StageIndex = _roomStageSettingUI->SelectStageIndex();
    settings.GameRoomSkin = _gameRoomSkin;
    return settings;
}

// The skin is passed on unchanged and the access level follows from the password, which the caller
// compares, so neither is in the tuple.
static bool IsChanged(const Messages::RoomSimpleOptions& room, const Messages::RoomSettingOptions& settings) {
    auto values = [](const auto& options) {
        return std::tie(options.Category, options.RoomTitle, options.GameMode, options.WatchingOptions,
                        options.MusicIndex, options.BpmType, options.TeamSetting, options.StageIndex);
    };
    return values(room) != values(settings);
}

void RoomSettingChangePop::OnClickRoomSetting() {
    const GameRoomNetData& room = NetDataManager::GameRoomNetData();
    if (!room.IsMaster())
        return MessageBoxUtility::MessageBoxConfirm(LanguageUtility::GetDescription("room_setting_not_master"));
    if (!StringFilterUtility::IsValidString(StringFilterUtility::FilterType::Title, _roomDefaultSettingUI->RoomName(),
                                            {.useErrorMsg = true}))
        return;
    // The category may have been picked on the default page and OK pressed without a page switch,
    // so the other pages are fitted now, before their choices are read.
    FollowCategory();
    const Messages::RoomSettingOptions settings = GetSettings();
    const std::string& password = _roomDefaultSettingUI->Password();
    // Setting only a password on an open room leaves the tuples equal, so the password needs its
    // own comparison.
    if (IsChanged(room.RoomSimpleOptions, settings) || password != room.AccessSecurityCode)
        PacketManager::GetPacketProc<GameRoomPacket>().RequestChangeGameRoomOption(settings, password);
    ClosePop();
}
