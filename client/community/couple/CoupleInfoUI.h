#pragma once

#include "client/base/CommonBehaviour.h"
#include "client/community/EquipCoupleAvatarInfo.h"
#include "client/community/couple/CoupleNetData.h"

class Button;
class CoupleUserUI;
class Image;
class InputField;
class Slider;
class TextLabel;

// The card of a couple: its name, days, grade, ring and words.
class CoupleInfoUI : public CommonBehaviour {
    COMPONENT(CoupleInfoUI, CommonBehaviour)
public:
    struct Options {
        bool validChangeInfo = false;                    // the couple itself looks at it
        const EquipCoupleAvatarInfo* tryingOn = nullptr; // in place of what the couple wears
        bool isCoupleScene = false;                      // there it has the plain frame
    };
    void SetUI(const CoupleUIInfo& coupleUIInfo, Options options);
    void ChangeCoupleNickName(const std::string& coupleNickName);
    void ChangeCoupleComment(const std::string& comment);

    static constexpr int64_t DEFAULT_RING = 1, DEFAULT_WALLPAPER = 2, DEFAULT_REGISTRATION = 4;
    // What the couple wears in that slot, or tries on.
    static int64_t IndexOf(const CoupleUIInfo& couple, const EquipCoupleAvatarInfo* tryingOn,
                           CoupleCostumeSlotType slotType, int64_t otherwise);

protected:
    void OnEnabled() override;

private:
    void ShowDays();
    void SetGrade();
    void SetFrame(int64_t registration);
    void ShowComment();
    void OnClickCoupleNIckNameChange();
    void OnClickWeddingParty();
    void OnClickLoveParty();
    void OnChangeComment(const std::string& msg);
    Task<> SendComment(std::string msg);

    Ref<TextLabel> _coupleNicknameText, _coupleDayText, _coupleAnniversaryText, _weddingAnniversaryText;
    Ref<Button> _coupleNickNameChangeButton, _weddingButton, _lovePartyButton;
    Ref<Image> _coupleRingImage, _coupleGradeImage, _coupleGradeBGImage;
    Ref<Slider> _coupleCPGaugeImage;
    Ref<CoupleUserUI> _maleCoupleUserUI, _feMaleCoupleUserUI;
    Ref<TextLabel> _coupleCPText;
    Ref<SceneObject> _coupleCPGaugeFullImage, _weddingValidUI, _lovePartyValidUI, _weddingAnniversaryUI;
    Ref<InputField> _coupleCommentInputField;
    std::vector<Ref<Image>> _profileFrameImages; // around both pictures
    Ref<Image> _cpFrameImage, _dateFrameImage;

    CoupleUIInfo _coupleUIInfo;
    std::string _shownComment; // what the player found in the field
};
