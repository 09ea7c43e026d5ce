/*
 * Runs the screen on which a first avatar is made, while the login's download reports arrive
 * beside it. Gender and skin picks go straight to the preview and are kept for the request. A name
 * passes the local filter first and then a server check, and SetNicknameState turns each outcome
 * into the mark beside the field and the state of the create button. Create needs the Done state,
 * asks the player, sends the request and ends in Celebrate. InitCreateAvatarUI has to run each
 * time the screen is shown, because OnDisabled drops the login subscriptions that it makes.
 */
#include "client/avatar/wardrobe/CreateAvatarUI.h"

#include "client/app/language/LanguageUtility.h"
#include "client/avatar/AvatarController.h"
#include "client/avatar/AvatarCreateNetData.h"
#include "client/avatar/AvatarPacket.h"
#include "client/avatar/AvatarUtility.h"
#include "client/avatar/AvatarWindow.h"
#include "client/avatar/RotateCanvasAvatar.h"
#include "client/avatar/color/SkinColorPicker.h"
#include "client/base/CommonUtility.h"
#include "client/data/StringFilterUtility.h"
#include "client/login/LoginProcess.h"
#include "client/login/title/TitleSceneUI.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/player/AccountInfoNetData.h"
#include "client/storage/packages/AssetBundleUtility.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "client/ui/messages/SnackMessageUtility.h"
#include "client/ui/motion/CommonAnimation.h"
#include "client/ui/widgets/CommonButton.h"
#include "engine/animation/ParticleSystem.h"
#include "engine/core/Random.h"
#include "engine/core/Text.h"
#include "engine/tween/Tween.h"
#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Slider.h"
#include "engine/ui/TextLabel.h"
#include "engine/ui/Toggle.h"
#include "protocol/Limits.h"

DESCRIBE(CreateAvatarUI, _dancer, _rotateCanvasAvatar, _avatarMalePreviewParts, _avatarFemalePreviewParts, _maleToggle,
         _femaleToggle, _skinPicker, _nicknameField, _nicknameStateImage, _nicknameStateSprites, _nicknameStateColors,
         _createButton, _bundleRoot, _bundleProgressbar, _bundleText, _confetti, ToggleSeGender, OnInputField_Nickname,
         OnInputFieldEnd_Nickname, OnClickCreate, OnClickAvatar)

static AvatarPacket& Service() { return PacketManager::GetPacketProc<AvatarPacket>(); }

// Fills `changed` with the name as the filter returns it; callers keep and send that text rather
// than the one typed.
static bool IsGoodNickname(const std::string& name, std::string& changed) {
    return StringFilterUtility::IsValidString(StringFilterUtility::FilterType::Name, name, changed,
                                              {.useErrorMsg = true, .limitLength = Limits::Nickname});
}

void CreateAvatarUI::InitCreateAvatarUI() {
    constexpr int FirstSkin = 2;
    GetObject().SetActive(true);
    LoginProcess& login = LoginProcess::Instance();
    // Removing before adding keeps a repeated call, with no disable in between, from handling each
    // report twice.
    login.OnProgress.RemoveAll(this);
    login.OnDownloadCompleted.RemoveAll(this);
    login.OnProgress.Add(this, &CreateAvatarUI::OnDownloadProgress);
    login.OnDownloadCompleted.Add(this, &CreateAvatarUI::OnDownloadCompleted);
    _bundleRoot->SetActive(false);
    _preRate = 0;

    _nickname.clear();
    _nicknameField->SetCharacterLimit(Limits::Nickname);
    _nicknameField->SetTextWithoutNotify("");
    SetNicknameState(NickNameCreateState::None);
    _skinPicker->OnPick.RemoveAll(this);
    _skinPicker->OnPick.Add(this, &CreateAvatarUI::SetSkinColor);
    // The toggle is set silently and SelectGender is called directly: ToggleSeGender skips a
    // gender that is already set, and _gender starts as M, so going through it would show no
    // preview.
    _maleToggle->SetOnWithoutNotify(true);
    SelectGender(GenderType::M);
    _skinPicker->Choose(FirstSkin);
}

void CreateAvatarUI::Close() { GetObject().SetActive(false); }

// LoginProcess holds these subscriptions, so they have to go when the screen does. The nickname
// mark may still be turning and is stopped here too.
void CreateAvatarUI::OnDisabled() {
    CommonBehaviour::OnDisabled();
    LoginProcess::Instance().OnProgress.RemoveAll(this);
    LoginProcess::Instance().OnDownloadCompleted.RemoveAll(this);
    _spin.Cancel();
}

// ---- How he looks

void CreateAvatarUI::ToggleSeGender(GenderType gender) {
    if (gender != _gender) SelectGender(gender);
}

// Builds the outfit anew from the preview costumes of that gender. The skin colour is carried over
// from _skincolor, so switching gender doesn't lose the player's pick.
void CreateAvatarUI::SelectGender(GenderType gender) {
    _gender = gender;
    EquipAvatarInfo outfit(gender);
    outfit.SkinColor = _skincolor;
    for (int64_t costume : gender == GenderType::M ? _avatarMalePreviewParts : _avatarFemalePreviewParts)
        outfit.EquipCostume(costume);
    _dancer->Show(outfit);
}

void CreateAvatarUI::SetSkinColor(Color color) {
    // Kept even while there is no avatar to paint, since SelectGender and Create read it later.
    _skincolor = color;
    if (_dancer->Avatar()) _dancer->Avatar()->SetSkinColor(color);
}

void CreateAvatarUI::OnClickAvatar() {
    constexpr int Previews = 3;
    // A click that belongs to turning the avatar plays nothing. The avatar is tested here because
    // the lines below dereference it.
    if (_rotateCanvasAvatar->IsDrag() || !_dancer->Avatar()) return;
    const std::string clip =
        "CreateAvatar_Preview_" + EnumName(_gender) + "_" + std::to_string(Random::Range(1, Previews + 1));
    _dancer->Avatar()->AvatarAnimator()->CrossFade(
        AvatarUtility::GetAvatarAnimationClip(_gender, clip, AvatarUtility::AnimationSubFolderType::DefaultMotion,
                                              /*isDefaultResource=*/true),
        CommonAnimation::DEFAULT_BLEND_TIME);
}

// ---- What he is called

// The mark is that of the name before.
void CreateAvatarUI::OnInputField_Nickname(const std::string&) {
    // A check still under way was for the text before this edit, so its answer must not mark the
    // new one. Going back to None also switches the create button off until the new name has been
    // checked.
    _nameCheck.Drop();
    SetNicknameState(NickNameCreateState::None);
}

void CreateAvatarUI::OnInputFieldEnd_Nickname(const std::string& name) {
    _nameCheck.Drop();
    // An empty or blank field fails the filter as well, but shows no mark instead of a refusal.
    // From here on _nickname, not `name`, is what the server is asked about.
    if (!IsGoodNickname(name, _nickname))
        return SetNicknameState(Text::IsEmptyOrBlank(name) ? NickNameCreateState::None : NickNameCreateState::Slangs);
    // Set before the check begins, so that the waiting state can't overwrite its answer.
    SetNicknameState(NickNameCreateState::OverlapWait);
    _nameCheck.Begin(
        *this, _nickname, [](const std::string& asked) { return Service().RequestAvatarCheckNick(asked); },
        [this](const RequestResult& result) { OnNicknameChecked(result); });
}

// Success is the one way to Done. Every other result, a lost answer included, ends in Overlap and
// leaves the create button off until a later check succeeds; the snack message is kept for a name
// that is taken.
void CreateAvatarUI::OnNicknameChecked(const RequestResult& result) {
    result.ShowLoss();
    if (result.Is(Messages::CheckNickResult::Taken))
        SnackMessageUtility::SetSnackMessage(
            LanguageUtility::GetDescription("character_creation_creation_pop_name_guide_03"));
    SetNicknameState(result.IsSuccess() ? NickNameCreateState::Done : NickNameCreateState::Overlap);
}

void CreateAvatarUI::SetNicknameState(NickNameCreateState state) {
    // Places in both the sprite and the colour list, which therefore need three entries each in
    // this order; at() throws on a shorter one.
    constexpr int Free = 0, Refused = 1, Checking = 2;
    _nicknameState = state;
    _createButton->SetInteractable(state == NickNameCreateState::Done);
    // The old turn is stopped and the image set upright first, otherwise a mark that follows the
    // waiting one would stay tilted at the angle it had reached.
    _spin.Cancel();
    _nicknameStateImage->GetTransform().SetLocalRotation({});
    _nicknameStateImage->GetObject().SetActive(state != NickNameCreateState::None);
    if (state == NickNameCreateState::OverlapWait)
        _spin = Tween::Rotate(_nicknameStateImage->GetTransform(), {0, 0, -1}, 360, 1, {.repeats = -1});
    // None, Slangs and Overlap all fall to Refused. For None that doesn't show, as the image was
    // hidden above.
    const int sprite = state == NickNameCreateState::OverlapWait ? Checking
                       : state == NickNameCreateState::Done      ? Free
                                                                 : Refused;
    _nicknameStateImage->SetSprite(_nicknameStateSprites.at(sprite));
    _nicknameStateImage->SetColor(_nicknameStateColors.at(sprite));
}

// ---- There he is

void CreateAvatarUI::OnClickCreate() {
    // Further clicks do nothing while the question is open or the request is on its way, so one
    // avatar isn't asked for twice.
    if (!_creation.IsRunning()) _creation = StartTask(Create());
}

Task<> CreateAvatarUI::Create() {
    // The name goes through the filter once more, and the result in _nickname is what the request
    // sends.
    if (_nicknameState != NickNameCreateState::Done || !IsGoodNickname(_nickname, _nickname)) co_return;
    const std::string question = LanguageUtility::GetDescription("character_creation_start_pop_msg");
    if (co_await MessageBoxUtility::AskConfirmCancel(question) != MessageBoxAnswer::Confirm) co_return;
    const RequestResult creation =
        co_await Service().RequestAvatarCreate(_nickname, _gender, CommonUtility::ColorToStringRGB(_skincolor));
    // An answer that got lost may have made him all the same.
    if (creation.IsSuccess() || co_await HasAvatar()) {
        Celebrate();
        co_return;
    }
    creation.ShowLoss();
    // A refusal that did arrive takes the state away from Done, so the name has to be checked
    // again before the next try. After a loss the state stays Done and the button stays on.
    if (creation.IsAnswered()) SetNicknameState(NickNameCreateState::Overlap); // after a loss he can just try again
}

// Asked only when the creation didn't report success. If this request fails too, the answer is no
// avatar, and Create goes on as after a failure.
Task<bool> CreateAvatarUI::HasAvatar() {
    const int64_t user = NetDataManager::AccountInfoNetData().UserSeq;
    const RequestResult avatar = co_await Service().RequestGetCurretAvatar(user);
    co_return avatar.IsSuccess();
}

void CreateAvatarUI::Celebrate() {
    // The first progress report shows _bundleRoot and completion hides it, so its being active
    // means that a download is still running.
    const bool isDownloading = _bundleRoot->IsActiveSelf();
    NetDataManager::AvatarCreateNetData().IsCurrentPlayCreateAvatar = true;
    NetDataManager::AccountInfoNetData().HaveAvatar = true;
    LoginProcess::Instance().IsWaitCreateAvatar = true;
    _confetti->GetObject().SetActive(true);
    _confetti->Play();
    // Disabling the object runs OnDisabled, after which no more download reports come here; the
    // title takes over if the download isn't done.
    Close();
    if (isDownloading) TitleSceneUI::Instance()->StartRehearsal();
}

// ---- The download

void CreateAvatarUI::OnDownloadProgress(int currentCount, int maxCount, float downloadRate, const std::string&) {
    _bundleRoot->SetActive(true);
    const float rate = AssetBundleUtility::DownloadProgress(currentCount, maxCount, downloadRate);
    // Keeps the bar from moving backwards: after 0.5, a report of 0.25 is dropped and 50% stays.
    if (rate < _preRate) return;
    _preRate = rate;
    _bundleProgressbar->SetValue(rate);
    // The cast cuts off the fraction, so 0.625 reads 62% and 100% appears only once the rate
    // reaches 1.
    _bundleText->SetText(std::to_string(static_cast<int>(rate * 100)) + "%");
}

void CreateAvatarUI::OnDownloadCompleted() {
    // Without this reset the early reports of a next download would be dropped until they passed
    // the old rate.
    _preRate = 0;
    _bundleRoot->SetActive(false);
}
