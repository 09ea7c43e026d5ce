#pragma once

#include "client/community/EquipCoupleAvatarInfo.h"
#include "client/net/IPacketCallbackBase.h"
#include "client/ui/PopUpBase.h"
#include "protocol/Couple.h"

class CoupleInfoUI;
class CoupleNameTag;
class CoupleWindow;
class Image;
class TextLabel;

// The card of any couple, with both of them in their pose:
//
//     CoupleInfoPopUp::CreatePopup()->OpenPop(coupleSeq, /*isPreview=*/false, {});
//
// A preview shows the player's own couple in what it tries on. His own card closes when his partner leaves him.
class CoupleInfoPopUp : public PopUpBase, public IPacketCallbackBase {
    COMPONENT(CoupleInfoPopUp, PopUpBase)
    PACKET_CALLBACK(COUPLE_MINOR::NTFDeleteCouple)
public:
    static Ref<CoupleInfoPopUp> CreatePopup() { return CreateFrom<CoupleInfoPopUp>("Popup/Couple/CoupleInfoPopUp"); }
    void OpenPop(int64_t coupleSeq, bool isPreview, const EquipCoupleAvatarInfo& equipCoupleAvatarInfo);
    void PacketResultCallback(PacketHeader header, int result) override;

private:
    Task<> Open(int64_t coupleSeq);
    const EquipCoupleAvatarInfo* TryingOn() const { return _isPreview ? &_equipCoupleAvatarInfo : nullptr; }
    void SetCoupleCharacter();
    void SetEquipCoupleCostumeUI();

    Ref<SceneObject> _uiGroup;
    Ref<CoupleWindow> _couple;
    Ref<CoupleInfoUI> _coupleInfoUI;
    Ref<SceneObject> _previewGroupObject;
    Ref<TextLabel> _previewDescText, _coupleNickNameText;
    Ref<Image> _wallpaperImage, _titleDescBGImage, _bgImage, _frameImage;
    Ref<CoupleNameTag> _nameTag;

    bool _isPreview = false, _isOwn = false;
    EquipCoupleAvatarInfo _equipCoupleAvatarInfo;
};
