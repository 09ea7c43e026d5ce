/*
 * Moves the people of one side of the stage in and out. Process compares the new line's person
 * with _avatar: the same one stays and slides to his place, while another one comes in as the old
 * one leaves. _current selects both the window and its entry in _slides, and Leave advances it, so
 * whatever follows works on the other window. ShowName relies on the _isActive and _avatar that
 * Process has set.
 */
#include "client/tutorial/senario/SenarioAvatarSlotUI.h"

#include "client/avatar/AvatarController.h"
#include "client/avatar/AvatarUtility.h"
#include "client/avatar/AvatarWindow.h"
#include "client/net/NetDataManager.h"
#include "client/player/NpcUtility.h"
#include "client/player/PlayerInfo.h"
#include "client/ui/motion/CommonAnimation.h"
#include "engine/scene/RectTransform.h"
#include "engine/tween/Tween.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(SenarioAvatarSlotUI::StampInfo, _stampType, _stampObject)
DESCRIBE(SenarioAvatarSlotUI, _slotType, _avatars, _nameGroup, _nameText, _screenOutPosition, _screenInPosition,
         _activePosition, _stampInfos)

static constexpr float ScreenInTime = 0.4f, ScreenOutTime = 0.5f;

void SenarioAvatarSlotUI::Process(const SenarioDialogue& line) {
    HideNameAndStamps();
    // A motion or stamp still pending from the line before would otherwise reach the person of
    // this one.
    _motion.Cancel();
    _stamp.Cancel();
    _isActive = line.IsActive(_slotType);
    std::optional<SenarioAvatar> next = line.GetAvatarInfo(_slotType);
    bool stays = next && _avatar && next->IsSamePerson(*_avatar);
    if (!stays && _avatar) Leave();
    // Enter must follow Leave, which has switched to the free window. If Enter fails, the slot
    // counts as empty and the next line starts from nobody.
    if (next && !stays && !Enter(*next)) next.reset();
    _avatar = next;
    if (!next) return;
    Slide(*_avatars[_current], _isActive ? _activePosition : _screenInPosition, ScreenInTime);
    // A newcomer waits out his slide of 0.4 seconds before he moves; one who stays waits 0.3. The
    // stamp follows 0.5 later, at 0.9 or 0.8.
    Act(*next, stays ? 0.3f : ScreenInTime);
}

void SenarioAvatarSlotUI::HideNameAndStamps() {
    _nameGroup->SetActive(false);
    for (const StampInfo& info : _stampInfos) info._stampObject->SetActive(false);
}

// A line for ALL also activates an empty side, so the name needs a person as well.
void SenarioAvatarSlotUI::ShowName() { _nameGroup->SetActive(_isActive && _avatar); }

bool SenarioAvatarSlotUI::IsComplete() const {
    // Before the first slide the list is empty, which counts as complete, so an empty side doesn't
    // hold up the text.
    return std::ranges::none_of(_slides, [](const TweenHandle& slide) { return slide.IsRunning(); });
}

void SenarioAvatarSlotUI::Leave() {
    Ref<AvatarWindow> leaving = _avatars[_current];
    Slide(*leaving, _screenOutPosition, ScreenOutTime, {leaving.Get(), &AvatarWindow::Hide});
    // Only after Slide, which files the tween under _current. With two windows this goes from 0 to
    // 1 and back to 0.
    _current = (_current + 1) % static_cast<int>(_avatars.size());
}

// Nobody comes when the tables don't know him.
bool SenarioAvatarSlotUI::Enter(const SenarioAvatar& avatar) {
    if (avatar.avatarType == SenarioEnums::AvatarType::UserAvatar) {
        const PlayerInfo& player = NetDataManager::PlayerData();
        Dress(player.NickName, player.EquipAvatar);
        return true;
    }
    TableRow<NpcCSVData> npc = NpcUtility::GetNpcTableData(avatar.npcIndex);
    if (npc) Dress(npc->NpcName(), NpcUtility::GetAvatarInfo(*npc));
    return bool(npc);
}

void SenarioAvatarSlotUI::Dress(const std::string& name, const EquipAvatarInfo& outfit) {
    AvatarWindow& window = *_avatars[_current];
    // The window may still be sliding out from the change before, with Hide at its end. That has
    // to be over before Show, or it would hide the newcomer.
    if (!_slides.empty()) _slides[_current].Finish();
    window.Show(outfit);
    Vector2 position = window.GetRect().AnchoredPosition();
    // Only x changes: he starts off stage at his own height, and Process slides him in from there.
    window.GetRect().SetAnchoredPosition({_screenOutPosition, position.y});
    _nameText->SetText(name);
}

void SenarioAvatarSlotUI::Slide(AvatarWindow& window, float x, float seconds, Action<void()> onEnd) {
    // The window passed in must be the one at _current, since its handle is found by that index.
    // Resizing matters on the first call only.
    _slides.resize(_avatars.size());
    TweenHandle& slide = _slides[_current];
    slide.Finish();
    slide = Tween::AnchoredMove(window.GetRect(), TweenAxis::X, x, seconds,
                                {.ease = TweenEaseType::easeInSine, .onEnd = std::move(onEnd)});
}

void SenarioAvatarSlotUI::Act(const SenarioAvatar& avatar, float delay) {
    constexpr float StampDelay = 0.5f;
    if (Ref<AvatarController> controller = _avatars[_current]->Avatar()) controller->AvatarAnimator()->Stop();
    // Motion and stamp are copied into the calls because the avatar passed in may be gone when
    // they fire.
    _motion = Tween::DelayedCall(this, delay, [this, motion = avatar.motion] { PlayMotion(motion); });
    _stamp = Tween::DelayedCall(this, delay + StampDelay, [this, stamp = avatar.stampType] { ShowStamp(stamp); });
}

void SenarioAvatarSlotUI::PlayMotion(const std::string& motion) {
    Ref<AvatarController> avatar = _avatars[_current]->Avatar();
    if (motion.empty() || !avatar) return;
    using enum AvatarUtility::AnimationSubFolderType;
    if (auto clip =
            AvatarUtility::GetAvatarAnimationClip(avatar->Gender(), motion, Senario, /*isDefaultResource=*/false))
        avatar->AvatarAnimator()->CrossFade(clip, CommonAnimation::DEFAULT_BLEND_TIME);
}

void SenarioAvatarSlotUI::ShowStamp(SenarioEnums::StampType stamp) {
    // A stamp without an entry in _stampInfos shows nothing.
    auto found = std::ranges::find(_stampInfos, stamp, &StampInfo::_stampType);
    if (found != _stampInfos.end()) found->_stampObject->SetActive(true);
}
