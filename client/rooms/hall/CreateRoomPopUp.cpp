/*
 * Gathers the settings of a new room from two pages, checks them and asks the server for the room.
 * OpenPop fills the pages with defaults, or with those of the tutorial, and SetSettingType
 * switches between them. On confirming, the name, the category and the ticket are checked in this
 * order before a request goes out. For a couple's party the category fixes the stage and the skin.
 */
#include "client/rooms/hall/CreateRoomPopUp.h"

#include "client/app/language/LanguageUtility.h"
#include "client/base/CommonUtility.h"
#include "client/community/couple/CoupleGradeUtility.h"
#include "client/data/ItemDefine.h"
#include "client/data/StringFilterUtility.h"
#include "client/items/InventoryUtility.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/player/PlayerInfo.h"
#include "client/rhythm/GameModeResourceUtility.h"
#include "client/rooms/ChannelPacket.h"
#include "client/rooms/settings/RoomDefaultSettingUI.h"
#include "client/rooms/settings/RoomSkinSettingUI.h"
#include "client/shop/PopStore.h"
#include "client/tutorial/TutorialSenario_Dancinghall.h"
#include "client/tutorial/TutorialUtility.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "engine/core/Format.h"
#include "engine/core/Random.h"
#include "engine/ui/Button.h"

DESCRIBE_ENUM(RoomCreateUIType, None, Default, Skin)
DESCRIBE(RoomCreateButtonInfo, UIType, Button)
DESCRIBE(CreateRoomPopUp, _roomCreateButtonInfo, _roomDefaultSettingUI, _roomSkinSettingUI, _tutorial_confirmBtnObject,
         SetSettingType, OnClickConfirm)

void CreateRoomPopUp::OpenPop() {
    PopUpBase::OpenPop();
    const std::string roomName = LanguageUtility::GetDescription(Format("riduvev_stagename{0}", Random::Range(1, 6)));
    _roomSkinSettingUI->SetData(1);
    // The tutorial brings its own defaults and opens the page itself, so the usual ones below are
    // skipped.
    if (TutorialUtility::HasTutorial(TutorialType::Dancinghall, /*checkPlay=*/true)) return SetTutorialData(roomName);
    _roomDefaultSettingUI->SetData(GameCategory::DanceBattle, RoomObservingOptions::AllowAll, roomName, "");
    SetSettingType(RoomCreateUIType::Default);
}

// Nobody disturbs a new player in his first room.
void CreateRoomPopUp::SetTutorialData(const std::string& roomName) {
    using enum TutorialSenario_Dancinghall::PhaseType;
    // The code is what closes the room, as OnClickConfirm makes any room with a password private.
    // The format pads with zeros: 42 becomes 0042.
    _roomDefaultSettingUI->SetData(GameCategory::DanceBattle, RoomObservingOptions::DenyAll, roomName,
                                   Format("{0:0000}", Random::Range(0, 9999)));
    SetSettingType(RoomCreateUIType::Default);
    // Registered before the tutorial is started below, so the confirm button is known by the time
    // its phase comes.
    TutorialUtility::AddTargetObject({TutorialType::Dancinghall,
                                      PopGameRoomConfirmBtn,
                                      _tutorial_confirmBtnObject,
                                      {this, &CreateRoomPopUp::OnClickConfirm}});
    TutorialUtility::CheckTutorialStart(TutorialType::Dancinghall, {PopGameRoom});
}

void CreateRoomPopUp::SetSettingType(RoomCreateUIType settingUIType) {
    // The button of the open page can't be pressed; the others can.
    for (const RoomCreateButtonInfo& page : _roomCreateButtonInfo)
        page.Button->SetInteractable(page.UIType != settingUIType);
    _roomDefaultSettingUI->EnableUI(settingUIType == RoomCreateUIType::Default, /*isCategorySelectUI=*/true,
                                    /*isGameRoomChange=*/false);
    // The skin page is given the category chosen on the default page, so it has to be told again
    // at each switch.
    _roomSkinSettingUI->EnableUI(settingUIType == RoomCreateUIType::Skin, _roomDefaultSettingUI->SelectGameCategory());
}

namespace {

// What a couple's party needs, and how its room is.
struct Party {
    ItemDefine::Item Ticket, Skin;
    const char* TicketMessageKey;
};
constexpr int PARTY_STAGE = 4;

// Null stands for a category that is no party, and the callers test for that. The constants are
// static, so the pointer stays good after the return.
const Party* GetParty(GameCategory category) {
    static constexpr Party wedding{ItemDefine::WEDDING_TICKET, ItemDefine::WEDDING_PARTY_GAMEROOM_SKIN_ITEM,
                                   "wedding_ingame_need_item"};
    static constexpr Party loveParty{ItemDefine::LOVEPARTY_TICKET, ItemDefine::LOVE_PARTY_GAMEROOM_SKIN_ITEM,
                                     "loveparty_ingame_need_item"};
    return category == GameCategory::WeddingParty ? &wedding
           : category == GameCategory::LoveParty  ? &loveParty
                                                  : nullptr;
}

// The mode of a love party depends on the grade of the couple, and is None for a grade without a
// row. Other categories take their default mode.
Gamemode GetGameMode(const GameCategoryResourceAsset& category) {
    if (category.GameCategory != GameCategory::LoveParty) return category.GetDefaultGameMode(0);
    auto grade = CoupleGradeUtility::GetCoupleGradeInfo(NetDataManager::PlayerData().Couple.CoupleGrade());
    return grade ? grade->LovePartyGameMode : Gamemode::None;
}

} // namespace

void CreateRoomPopUp::OnClickConfirm() {
    // While an earlier request still runs, another click does nothing, so two quick clicks ask for
    // one room.
    if (_creating.IsRunning() ||
        !StringFilterUtility::IsValidString(StringFilterUtility::FilterType::Title, _roomDefaultSettingUI->RoomName(),
                                            {.useErrorMsg = true}))
        return;
    const GameCategoryResourceAsset* category =
        GameModeResourceUtility::GetGameCategoryInfo(_roomDefaultSettingUI->SelectGameCategory());
    // The null test has to come first. HasTicket tells the player itself what he lacks, so nothing
    // more is shown here.
    if (!category || !HasTicket(category->GameCategory)) return;

    const Party* party = GetParty(category->GameCategory);
    const std::string& password = _roomDefaultSettingUI->Password();
    Messages::RoomSettingOptions settings;
    settings.Category = category->GameCategory;
    settings.GameMode = GetGameMode(*category);
    settings.RoomTitle = _roomDefaultSettingUI->RoomName();
    // There is no separate switch for privacy: an empty password means a public room.
    settings.AccessLevel = password.empty() ? RoomAccessLevel::Public : RoomAccessLevel::Private;
    settings.WatchingOptions = _roomDefaultSettingUI->SelectObserverOption();
    settings.TeamSetting = category->IsOnlyTeam ? TeamSetting::Team : TeamSetting::Private;
    // A wedding gets stage 4 and the wedding skin whatever the skin page says; DanceBattle gets
    // stage 0 and the chosen skin.
    settings.StageIndex = party ? PARTY_STAGE : 0;
    settings.GameRoomSkin = party ? party->Skin.Index : _roomSkinSettingUI->SelectSkinIndex();
    _creating = StartTask(CreateRoom(settings, password));
}

bool CreateRoomPopUp::HasTicket(GameCategory category) {
    const Party* party = GetParty(category);
    // Other categories need no ticket and pass at once. This only looks for the ticket and takes
    // nothing away.
    if (!party || InventoryUtility::MyInventory().ContainsItem(party->Ticket.ObtainType, party->Ticket.Index))
        return true;
    // This doesn't wait for the answer: the room isn't created now, and the player has to confirm
    // again once he has a ticket.
    MessageBoxUtility::MessageBoxConfirmCancel(LanguageUtility::GetDescription(party->TicketMessageKey),
                                               {this, &CreateRoomPopUp::GoToStore});
    return false;
}

void CreateRoomPopUp::GoToStore() {
    PopStore::CreatePopupAndOpenStore(PopStore::StoreCategory::Item, ItemStore_TabGroup::Ticket);
    ClosePop();
}

// Settings and password come by value, because the task can outlast the locals of OnClickConfirm
// and the text on the page.
Task<> CreateRoomPopUp::CreateRoom(Messages::RoomSettingOptions settings, std::string password) {
    auto& channel = PacketManager::GetPacketProc<ChannelPacket>();
    if (co_await channel.RequestCreateGameRoom(std::move(settings), password).Succeeds()) co_return;
    // Reached only when the request has failed: without the room the tutorial can't go on, so it
    // is given up if there is one.
    if (auto tutorial = TutorialUtility::GetTutorial<TutorialSenario_Dancinghall>(TutorialType::Dancinghall))
        tutorial->GiveUp();
}
