#pragma once

#include "client/net/IPacketCallbackBase.h"
#include "client/net/NameCheck.h"
#include "client/player/FollowsPlayer.h"
#include "client/ui/PopUpBase.h"
#include "engine/tween/TweenHandle.h"
#include "protocol/PacketHeader.h"

class Button;
class Image;
class InputField;
class TextLabel;

// Where a fam gets its name and says who may join: the servers check a name as soon as it is typed, and it has a price.
class FamNamePopUp : public FollowsPlayer<PopUpBase>, public IPacketCallbackBase {
    COMPONENT(FamNamePopUp, FollowsPlayer<PopUpBase>)
public:
    void PacketResultCallback(PacketHeader header, int result) override;

protected:
    using FamJoinType = SharedDefine_Fam::FamJoinType;
    enum class NameCheckType { None, Success, NotValid, Wait };

    void OpenWith(const std::string& famName, FamJoinType joinType, ContentPayment price);
    void ClosePop() override;
    void OnPlayerChanged(const PlayerChanges& news) override;
    void SetFamName(const std::string& famName); // without a check
    void SetNameCheckIcon(NameCheckType checkType);
    void SetJoinType(FamJoinType joinType);
    bool CheckPrice() const; // the player can pay
    bool IsValidFamName(std::string& famName) const;
    void ShowPriceColor();
    bool ConfirmPrice() const; // tells him when he can't pay

    virtual void UpdateConfirmBtnUI() {}
    virtual std::string OldName() const { return ""; } // needs no check, and comes back when the field is emptied

    bool IsChangedFamName() const { return _nameCheckType == NameCheckType::Success; } // the servers have agreed to it

    Ref<Button> _confirmBtn;
    std::string _famName;
    FamJoinType _joinType{};

private:
    void OnInput_FamName(const std::string& famName);
    void OnInputEnd_FamName(const std::string& famName);
    void OnNameChecked(const RequestResult& result);
    void OnClickFreeJoinType() { SetJoinType(FamJoinType::Free); }
    void OnClickApproval() { SetJoinType(FamJoinType::Approval); }

    Ref<InputField> _famNameInputField;
    Ref<Image> _nameCheckImage;
    std::vector<Shared<Sprite>> _nameCheckIconSprites; // success, not valid, waiting
    float _nameCheckIconRotationDurationTime = 1;
    TweenHandle _nameCheckWaitIconTween;
    NameCheckType _nameCheckType = NameCheckType::None;
    NameCheck _nameCheck;
    Ref<Button> _freeJoinBtn, _approvalJoinBtn;
    Ref<Image> _priceImage;
    Ref<TextLabel> _priceValueText;
    Color _confirmPriceNormalColor, _confirmPriceLessColor;
    ContentPayment _price{};
};
