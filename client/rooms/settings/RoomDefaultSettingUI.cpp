/*
 * Edits a room's category, name, code and rule for watchers. SetData takes the values over,
 * EnableUI puts them into the widgets, and the handlers write the player's changes back to the
 * fields that the getters read; so SetData comes before EnableUI. The category itself is kept by
 * the scroll controller. Two names are held, so that a party can lend the room its couple's name
 * and the player's own one can return afterwards.
 */
#include "client/rooms/settings/RoomDefaultSettingUI.h"

#include "client/app/language/LanguageUtility.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/rhythm/GameModeResourceUtility.h"
#include "client/rooms/hall/GameCategoryScrollContoller.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/TextLabel.h"
#include "protocol/GameCategories.h"
#include "protocol/Limits.h"

DESCRIBE(ObserverStateButtonUI, ObservingOption, Button)
DESCRIBE(RoomDefaultSettingUI, _gameCategoryScrollContoller, _categorySelectGroup, _fixedCategoryGroup,
         _fixedCategoryIconImage, _fixedCategoryNameText, _roomNameInputField, _passwordInputField,
         _observerStateButtons, SetObserverOption, OnChangeRoomName, OnChangePassword)

// What a party is called, after its couple.
static std::string GetPartyName(const char* languageKey) {
    // The man's name goes in first, whoever is playing: if Ann plays and her partner is Ben, the
    // format gets Ben, then Ann. Without data on the partner that place is filled with an empty
    // string.
    const PlayerInfo& player = NetDataManager::PlayerData();
    const auto& other = player.Couple.OtherUserInfo();
    const std::string partner = other ? other->UserInfo.UserNick : "";
    const bool isMale = player.Gender == GenderType::M;
    return LanguageUtility::GetDescriptionFormat(languageKey, isMale ? player.NickName : partner,
                                                 isMale ? partner : player.NickName);
}

GameCategory RoomDefaultSettingUI::SelectGameCategory() const {
    return _gameCategoryScrollContoller->SelectedGameCategory();
}

void RoomDefaultSettingUI::Initialize() { SetData(GameCategory::None, RoomObservingOptions::None, "", ""); }

// Name, code and watcher rule are only stored here; the fields show them after the next EnableUI.
void RoomDefaultSettingUI::SetData(GameCategory gameCategory, RoomObservingOptions option, const std::string& roomName,
                                   const std::string& password) {
    _roomNameInputField->SetCharacterLimit(Limits::RoomName);
    _passwordInputField->SetCharacterLimit(Limits::RoomCode);
    _gameCategoryScrollContoller->SetSelectedGameCategory(gameCategory);
    _selectObserverOption = option;
    _ownRoomName = _roomName = roomName;
    _password = password;
}

// Hiding stops after the first line and keeps the values, so what was typed is there when the
// panel opens again.
void RoomDefaultSettingUI::EnableUI(bool enable, bool isCategorySelectUI, bool isGameRoomChange) {
    GetObject().SetActive(enable);
    if (!enable) return;
    GameCategoryScrollContoller& categories = *_gameCategoryScrollContoller;
    const GameCategory category = categories.SelectedGameCategory();
    SetObserverOption(_selectObserverOption);
    // Filled without notification, as this is no input by the player.
    _roomNameInputField->SetTextWithoutNotify(_roomName);
    _passwordInputField->SetTextWithoutNotify(_password);
    _categorySelectGroup->SetActive(isCategorySelectUI);
    _fixedCategoryGroup->SetActive(!isCategorySelectUI);
    if (isCategorySelectUI) {
        categories.LoadData(category, {this, &RoomDefaultSettingUI::ChangeCategory}, isGameRoomChange);
    } else {
        _fixedCategoryIconImage->SetSprite(GameModeResourceUtility::GetGameCategoryOnIcon(category));
        _fixedCategoryNameText->SetText(GameModeResourceUtility::GetGameCategoryName(category));
        // With a fixed category ChangeCategory is not handed out as a callback, so the lock on a
        // party's name is set here.
        _roomNameInputField->SetInteractable(!TraitsOf(category).IsCoupleParty);
    }
}

// A party has the name of its couple, and leaves the room its own one when the player chooses something else.
void RoomDefaultSettingUI::ChangeCategory(GameCategory gameCategory) {
    // Say the own name is "Dance". A wedding party puts the couple's name into _roomName, going on
    // to a love party replaces it with that one's, and a category without a couple brings "Dance"
    // back. A player without a partner keeps the name shown.
    const bool isParty = TraitsOf(gameCategory).IsCoupleParty;
    if (isParty && NetDataManager::PlayerData().Couple.IsCouple())
        ShowRoomName(GetPartyName(gameCategory == GameCategory::WeddingParty ? "riduvev_stagename_wedding"
                                                                             : "riduvev_stagename_loveparty"));
    else if (!isParty && TraitsOf(_prevGameCategory).IsCoupleParty)
        ShowRoomName(_ownRoomName);
    _roomNameInputField->SetInteractable(!isParty);
    // Updated last, since the test above needs the category that was chosen before.
    _prevGameCategory = gameCategory;
}

// Leaves _ownRoomName alone; that is what makes the way back from a party's name possible.
void RoomDefaultSettingUI::ShowRoomName(const std::string& roomName) {
    _roomName = roomName;
    _roomNameInputField->SetTextWithoutNotify(roomName);
}

// The chosen rule is the button that cannot be pressed. EnableUI comes through here too, to bring
// the buttons in line with the stored value.
void RoomDefaultSettingUI::SetObserverOption(RoomObservingOptions option) {
    _selectObserverOption = option;
    for (const ObserverStateButtonUI& choice : _observerStateButtons)
        choice.Button->SetInteractable(choice.ObservingOption != option);
}

void RoomDefaultSettingUI::OnChangeRoomName(const std::string& msg) {
    // Empty input puts the last name back into the field.
    ShowRoomName(msg.empty() ? _roomName : msg); // a room has a name
    _ownRoomName = _roomName;
}
void RoomDefaultSettingUI::OnChangePassword(const std::string& msg) { _password = msg; }
