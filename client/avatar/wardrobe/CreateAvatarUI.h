#pragma once

#include "client/base/CommonBehaviour.h"
#include "client/net/NameCheck.h"
#include "engine/tween/TweenHandle.h"
#include "protocol/Enums.h"

class AvatarWindow;
class CommonButton;
class Image;
class InputField;
class ParticleSystem;
class RotateCanvasAvatar;
class SkinColorPicker;
class Slider;
class Sprite;
class TextLabel;
class Toggle;

// Where a new player makes his avatar, on the title: his gender, his skin and his name. The clothes are only there to
// show how he may look. The login goes on with its downloads meanwhile, and with the rest once there is an avatar.
class CreateAvatarUI : public CommonBehaviour {
    COMPONENT(CreateAvatarUI, CommonBehaviour)
public:
    void InitCreateAvatarUI();
    void Close();

protected:
    void OnDisabled() override;

private:
    enum class NickNameCreateState { None, Slangs, OverlapWait, Overlap, Done }; // nothing typed, refused, asked, taken

    void ToggleSeGender(GenderType gender);
    void OnInputField_Nickname(const std::string& name);
    void OnInputFieldEnd_Nickname(const std::string& name);
    void OnClickCreate();
    void OnClickAvatar();

    void SelectGender(GenderType gender);
    void SetSkinColor(Color color);
    void OnNicknameChecked(const RequestResult& result);
    void SetNicknameState(NickNameCreateState state);
    Task<> Create();
    Task<bool> HasAvatar();
    void Celebrate();

    void OnDownloadProgress(int currentCount, int maxCount, float downloadRate, const std::string& fileName);
    void OnDownloadCompleted();

    Ref<AvatarWindow> _dancer;
    Ref<RotateCanvasAvatar> _rotateCanvasAvatar;
    std::vector<int64_t> _avatarMalePreviewParts, _avatarFemalePreviewParts; // costumes
    Ref<Toggle> _maleToggle, _femaleToggle;
    Ref<SkinColorPicker> _skinPicker;
    Ref<InputField> _nicknameField;
    Ref<Image> _nicknameStateImage;
    std::vector<Shared<Sprite>> _nicknameStateSprites; // free, refused, being checked
    std::vector<Color> _nicknameStateColors;
    Ref<CommonButton> _createButton;
    Ref<SceneObject> _bundleRoot;
    Ref<Slider> _bundleProgressbar;
    Ref<TextLabel> _bundleText;
    Ref<ParticleSystem> _confetti; // outside: it goes on when this closes

    GenderType _gender = GenderType::M;
    Color _skincolor;
    std::string _nickname; // as it was found good
    NickNameCreateState _nicknameState = NickNameCreateState::None;
    float _preRate = 0; // how far the download is
    NameCheck _nameCheck;
    TaskHandle _creation;
    TweenHandle _spin;
};
