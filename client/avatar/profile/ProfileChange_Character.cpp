/*
 * Lets the player choose a new profile picture: a default one, a photo from the gallery or a
 * capture of his avatar. OpenTab fills the grid, a tapped cell hands its item up to Select, and
 * both photo sources report back through callbacks that end in PickPhoto. Each pick lands in
 * _choice and is followed by ShowChoice, which redraws the preview, the price, the confirm button
 * and the marks of the cells. The choice is requested in OnClickConfirm, for a photo after its
 * price has been checked.
 */
#include "client/avatar/profile/ProfileChange_Character.h"

#include "client/app/phone/GalleryPickerUtility.h"
#include "client/app/phone/PermissionUtility.h"
#include "client/avatar/profile/CaptureAvatarProfile.h"
#include "client/avatar/profile/PopProfileChange.h"
#include "client/avatar/profile/UserProfileUI.h"
#include "client/data/ContentPriceUtility.h"
#include "client/items/MonetaryUtility.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/shop/StoreProductUtility.h"
#include "client/storage/pictures/DownLoadImageManager.h"
#include "engine/device/Device.h"
#include "engine/device/Gallery.h"
#include "engine/render/Texture.h"
#include "engine/ui/Button.h"

DESCRIBE(ProfileChange_CharacterScrollItemUI, _userProfileUI, _selectObject, _useObject, _albumObject, _captureObject,
         OnClickSelect)
DESCRIBE(ProfileChange_CharacterScrollItem)
DESCRIBE(ProfileChange_CharacterScrollController)
DESCRIBE(ProfileChange_Character, _curUserProfileUI, _confirmBtn, _confirmBtnTextGroup, _priceBtnTextGroup,
         _priceIconImage, _priceValueText, _scrollController, OnClickConfirm)

using SharedDefine_Store::ProfileChangeType;

// ---- A picture to choose

void ProfileChange_CharacterScrollItemUI::UpdateContent(const ProfileCharacterItem& item) {
    _item = item;
    const bool isDefault = item.itemType == CharacterItemType::DefaultImage;
    _userProfileUI->GetObject().SetActive(isDefault);
    // SetProfile_Custom also switches off the profile button of the small picture, as it belongs
    // to no user.
    if (isDefault) _userProfileUI->SetProfile_Custom(item.characterSprite, /*useFrame=*/false, 0);
    _albumObject->SetActive(item.itemType == CharacterItemType::CustomImage);
    _captureObject->SetActive(item.itemType == CharacterItemType::CaptureImage);
    // The photo entries keep index 0, so without isDefault they would be marked as in use whenever
    // ImageIndex is 0.
    _useObject->SetActive(isDefault && item.index == NetDataManager::PlayerData().ProfileInfo.ImageIndex);
    RefreshContent();
}

void ProfileChange_CharacterScrollItemUI::RefreshContent() {
    // The cell keeps no selection of its own but reads the tab's choice, so it has to sit below a
    // ProfileChange_Character.
    const ProfileChangeInfo& choice = GetComponentInParent<ProfileChange_Character>()->Choice();
    // The index alone is not enough: a photo entry has index 0 like the first default picture, so
    // both the entry and the choice must be of the default kind.
    _selectObject->SetActive(_item.itemType == CharacterItemType::DefaultImage &&
                             choice.ChangeType() == ProfileChangeType::DefaultImage &&
                             choice.ProfileIndex() == _item.index);
}

void ProfileChange_CharacterScrollItemUI::OnClickSelect() {
    GetComponentInParent<ProfileChange_Character>()->Select(_item);
}

// ---- The tab

void ProfileChange_Character::OpenTab() {
    GetObject().SetActive(true);
    // Cells compare themselves with _choice when they are filled, so it is reset before the list
    // is loaded.
    _choice.ResetMyProfile();
    const PlayerInfo& player = NetDataManager::PlayerData();
    _curUserProfileUI->SetProfile(player.ProfileInfo, player.UserSeq, player.Gender);

    std::vector<ProfileCharacterItem> items{{CharacterItemType::CustomImage}, {CharacterItemType::CaptureImage}};
    // The two photo entries come first, hence the 2 taken off: the first default picture is added
    // at size 2 and gets index 0, the next at size 3 gets 1. Another entry put before them needs
    // another offset.
    for (const Shared<Sprite>& sprite : DownLoadImageManager::GetDefaultProfileSpriteList(player.Gender))
        items.push_back({CharacterItemType::DefaultImage, static_cast<int>(items.size()) - 2, sprite});
    _scrollController->LoadItems(items);
    ShowChoice();
}

void ProfileChange_Character::CloseTab() { GetObject().SetActive(false); }

// What the phone shows for it goes, too, also when the scene ends.
void ProfileChange_Character::OnDisabled() {
    Base::OnDisabled();
    Device::Gallery().CloseCrop();
}

void ProfileChange_Character::Select(const ProfileCharacterItem& item) {
    switch (item.itemType) {
    // Photos are not chosen yet at this point; _choice stays as it is until a picture comes back,
    // so giving up midway keeps the earlier pick.
    case CharacterItemType::CustomImage: StartTask(OpenGallery()); break;
    case CharacterItemType::CaptureImage: Capture(); break;
    default: _choice.PickDefault(item.index, item.characterSprite); ShowChoice();
    }
}

void ProfileChange_Character::Capture() {
    auto take = [this](bool isSuccess, const Shared<Texture>& texture) {
        // A failed capture leaves the earlier choice standing.
        if (isSuccess) PickPhoto(ProfileChangeType::CaptureImage, *texture);
    };
    if (auto studio = CaptureAvatarProfile::Instance()) studio->DoCaptureAvatarProfile({this, take});
}

Task<> ProfileChange_Character::OpenGallery() {
    bool isGranted = PermissionUtility::PermissionCheck(PermissionType::Read);
    // isGranted lives in the coroutine's frame, so the callback can write to it by reference while
    // the coroutine is suspended. A refusal ends the task without touching the choice.
    if (!isGranted)
        co_await PermissionUtility::RequestCompulsoryPermission(
            PermissionType::Read, {this, [&isGranted](bool isAllowed) { isGranted = isAllowed; }});
    if (!isGranted) co_return;
    // Gallery photos are cut to a square with the same side as a captured avatar.
    constexpr float Side = CaptureAvatarProfile::PictureSize;
    auto take = [this](const Shared<Texture>& texture, int, int) {
        PickPhoto(ProfileChangeType::CustomImage, *texture);
    };
    GalleryPickerUtility::OpenGallery({this, take}, {}, {}, /*isCrop=*/true, /*isResize=*/true, Side, Side);
}

void ProfileChange_Character::PickPhoto(ProfileChangeType type, const Texture& texture) {
    // The choice gets the picture as PNG data, so the texture is needed no longer than this call.
    _choice.PickPhoto(type, texture.Pixels().EncodePng());
    ShowChoice();
}

// Whatever is not CustomImage gets the capture price, so callers ask IsPhoto first.
static TableRow<ContentPriceCSVData> PriceOf(ProfileChangeType type) {
    return ContentPriceUtility::GetContentPriceData(type == ProfileChangeType::CustomImage
                                                        ? ContentPayment::Profile_Change_Custom
                                                        : ContentPayment::Profile_Change_Capture);
}

void ProfileChange_Character::ShowChoice() {
    // While the type is None the preview keeps the picture and frame that OpenTab gave it.
    if (_choice.ChangeType() != ProfileChangeType::None)
        _curUserProfileUI->SetProfile_Custom(_choice.ChangeCharacterSprite(), /*useFrame=*/true, _choice.FrameIndex());
    // The price is empty for a default picture, and also for a photo without a price row; the
    // button then shows its plain text instead of an amount.
    auto price = _choice.IsPhoto() ? PriceOf(_choice.ChangeType()) : nullptr;
    if (price) {
        _priceIconImage->SetSprite(MonetaryUtility::GetSprite_ObtainItemThumb(price->MonetaryType));
        _priceValueText->SetText(Format("{0:n0}", price->MonetaryValue));
    }
    _priceBtnTextGroup->SetActive(bool(price));
    _confirmBtnTextGroup->SetActive(!price);
    _confirmBtn->SetInteractable(_choice.IsChangedCharacter());
    _scrollController->RefreshContentList();
}

void ProfileChange_Character::OnClickConfirm() {
    const Ref<PopProfileChange> popup = GetComponentInParent<PopProfileChange>();
    // With nothing changed, confirming just closes the popup and requests nothing.
    if (!_choice.IsChangedCharacter()) return popup->Close();
    if (_choice.IsPhoto()) {
        auto price = PriceOf(_choice.ChangeType());
        // A photo whose price can't be found is not requested.
        if (!price) return;
        Action<void()> leave;
        // For Ruby the price check also gets the popup's Close as a callback; for other kinds of
        // money the callback stays empty.
        if (price->MonetaryType == MonetaryType::Ruby) leave = {&*popup, &PopProfileChange::Close};
        if (!StoreProductUtility::CheckBuyPrice(price->MonetaryType, price->MonetaryValue, /*usePopStore=*/true, leave))
            return;
    }
    // Default pictures come straight here, photos only after CheckBuyPrice has agreed.
    _choice.Request();
}
