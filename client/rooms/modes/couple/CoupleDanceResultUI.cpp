/*
 * Fills the couple's part of the results: two avatars with name plates and motions, the count of
 * synchro-perfects, a text, and the button for a proposal. SetCoupleDanceResultUI looks the
 * partner up in his slot and hands him on as a pointer, where null means that there is none.
 * ShowDancers and ShowText both work without a partner. The button depends on both players' couple
 * state, their genders and the count, and a click sends the request to the user given with the
 * results.
 */
#include "client/rooms/modes/couple/CoupleDanceResultUI.h"

#include "client/app/language/LanguageUtility.h"
#include "client/avatar/AvatarCanvas.h"
#include "client/avatar/AvatarController.h"
#include "client/avatar/AvatarUtility.h"
#include "client/avatar/AvatarWindow.h"
#include "client/community/couple/CouplePacket.h"
#include "client/fam/FamSimpleInfo.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/player/PlayerInfo.h"
#include "client/rooms/GameRoomNetData.h"
#include "client/rooms/room/GameRoomPlayerSlot.h"
#include "client/ui/motion/CommonAnimation.h"
#include "engine/core/Format.h"
#include "engine/scene/RectTransform.h"
#include "engine/ui/Button.h"
#include "engine/ui/TextLabel.h"

using Messages::RoomUserDancer;

DESCRIBE(CoupleDanceResultUI, _uiGroup, _myAvatar, _otherAvatar, _coupleRequestUIGroup, _coupleRequestButton,
         _coupleRequestParticleObject, _infoGroup, _infoText, _synchroPerfectUIGroup, _synchroPerfectCountText,
         OnClickCoupleRequest)

static constexpr int RequestCount = 5; // synchro-perfects that make a proposal possible

void CoupleDanceResultUI::Wake() {
    CommonBehaviour::Wake();
    _uiGroup->SetActive(false);
}

void CoupleDanceResultUI::SetCoupleDanceResultUI(int otherSlotIndex, int64_t otherUserSeq, int synchroPerfectCount,
                                                 int teamRank) {
    _otherUserSeq = otherUserSeq;
    _uiGroup->SetActive(true);
    const RoomUserDancer* partner = NetDataManager::GameRoomNetData().GetPlaySlotInfo(otherSlotIndex);
    // A slot without a user counts as no partner, so the steps below need to test only the
    // pointer.
    if (partner && !partner->HasUser()) partner = nullptr;
    ShowDancers(partner, teamRank);
    ShowText(partner, synchroPerfectCount);
}

static Shared<AnimationClip> LoadMotion(GenderType gender, int rank) {
    // For M and rank 2 the clip is Couple_Dance_Result_M_0002.
    return AvatarUtility::GetAvatarAnimationClip(
        gender, Format("Couple_Dance_Result_{0}_{1:0000}", EnumName(gender), rank),
        AvatarUtility::AnimationSubFolderType::CoupleMotion, /*isDefaultResource=*/false);
}

// There is no room for their fams.
static void ShowNamePlate(AvatarController& avatar, const RoomUserDancer& dancer, int side) {
    GameRoomPlayerSlot::ShowNamePlate(avatar, dancer, side);
    avatar.AvatarCanvas()->SetFamInfo({});
}

// There are motions for the first three places; the first one serves all others.
void CoupleDanceResultUI::ShowDancers(const RoomUserDancer* partner, int teamRank) {
    const PlayerInfo& player = NetDataManager::PlayerData();
    _myAvatar->Show(player.EquipAvatar);
    _otherAvatar->Hide();
    const bool isRight = partner && player.Gender == GenderType::F && partner->UserInfo.AvatarGender == GenderType::M;
    // The player is on the right (1) only as a woman with a man; in all other pairs he or she is
    // on the left (-1), and 0 means alone. The partner's plate gets the opposite sign.
    const int side = !partner ? 0 : isRight ? 1 : -1; // as PlaceDancers has it
    const RoomUserDancer* slot = NetDataManager::GameRoomNetData().GetMyPlayUserInfo();
    if (slot && _myAvatar->Avatar()) {
        // A copy, so that the fresh user data goes on the plate without changing the room's slot.
        RoomUserDancer me = *slot;
        me.UserInfo = player.UserSimpleNetData(); // these results may have raised his level
        ShowNamePlate(*_myAvatar->Avatar(), me, side);
    }
    if (!partner) return;
    EquipAvatarInfo outfit(partner->UserInfo.AvatarGender);
    outfit.SetEquipAvatarInfo(partner->CurrentAvatarInfo);
    _otherAvatar->Show(outfit);
    if (_otherAvatar->Avatar()) ShowNamePlate(*_otherAvatar->Avatar(), *partner, -side);
    PlaceDancers();
    const int rank = teamRank >= 1 && teamRank <= 3 ? teamRank : 1;
    for (const Ref<AvatarWindow>& window : {_myAvatar, _otherAvatar}) {
        if (!window->Avatar()) continue;
        // If no clip is found, the avatar stays in the motion it has.
        if (auto motion = LoadMotion(window->Avatar()->Gender(), rank))
            window->Avatar()->AvatarAnimator()->CrossFade(motion, CommonAnimation::DEFAULT_BLEND_TIME);
    }
}

// A man's motion has him to the left of the middle and a woman's to the right: two of a kind need places of their own.
void CoupleDanceResultUI::PlaceDancers() {
    constexpr float Distance = 80, MotionOffset = 50;
    if (!_myAvatar->Avatar() || !_otherAvatar->Avatar()) return;
    const GenderType gender = _myAvatar->Avatar()->Gender();
    // A man and a woman keep their common spot, as their motions already part them.
    if (_otherAvatar->Avatar()->Gender() != gender) return;
    // Two men stand at -30 and 130; their motions take each about 50 to the left, which makes -80
    // and 80. Two women stand at -130 and 30 and are taken to the right, to the same places.
    const float middle = gender == GenderType::M ? MotionOffset : -MotionOffset;
    _myAvatar->GetRect().SetAnchoredPosition({middle - Distance, _myAvatar->GetRect().AnchoredPosition().y});
    _otherAvatar->GetRect().SetAnchoredPosition({middle + Distance, _otherAvatar->GetRect().AnchoredPosition().y});
}

void CoupleDanceResultUI::ShowText(const RoomUserDancer* partner, int synchroPerfectCount) {
    const CoupleInfo& couple = NetDataManager::PlayerData().Couple;
    const bool isPartnersCouple = partner && couple.IsPartner(partner->GetUserSeq());
    // A CoupleSeq below 1 means that the partner belongs to no couple.
    const bool isFree = partner && !couple.IsCouple() && partner->CoupleInfo.CoupleSeq < 1; // both are
    const bool isOfOwnGender = partner && partner->UserInfo.AvatarGender == NetDataManager::PlayerData().Gender;
    _synchroPerfectUIGroup->SetActive(partner && !isPartnersCouple);
    // Only a real couple doesn't see this group. Without a partner it stays, with its button
    // disabled, while the count above is hidden.
    _coupleRequestUIGroup->SetActive(!isPartnersCouple);
    _synchroPerfectCountText->SetText(Format("{0:n0}", synchroPerfectCount));
    // With 4 synchro-perfects the button stays dead, with 5 it comes alive, provided that both are
    // free and of different gender.
    SetRequestEnabled(isFree && !isOfOwnGender && synchroPerfectCount >= RequestCount);
    std::string text;
    // The order matters: the first two cases take all free pairs, whatever their count. Of the
    // rest, des2 is for a pair in which somebody is taken, or for a player in a couple who has no
    // partner here; des4 is for a single player without one. A real couple gets des3 below 5
    // synchro-perfects and from 5 on no text, which hides the group.
    if (isFree && isOfOwnGender)
        text = LanguageUtility::GetDescription("couple_request_des5");
    else if (isFree)
        text = LanguageUtility::GetDescriptionFormat("couple_request_des1", partner->UserInfo.UserNick);
    else if (!isPartnersCouple)
        text = LanguageUtility::GetDescription(partner || couple.IsCouple() ? "couple_request_des2"
                                                                            : "couple_request_des4");
    else if (synchroPerfectCount < RequestCount)
        text = LanguageUtility::GetDescription("couple_request_des3");
    _infoGroup->SetActive(!text.empty());
    _infoText->SetText(text);
}

void CoupleDanceResultUI::SetRequestEnabled(bool enable) {
    _coupleRequestButton->SetInteractable(enable);
    _coupleRequestParticleObject->SetActive(enable);
}

void CoupleDanceResultUI::OnClickCoupleRequest() {
    PacketManager::GetPacketProc<CouplePacket>().RequestAddCoupleRequest(_otherUserSeq);
    // The answer isn't awaited. The button goes dead with the click and stays so until the results
    // are set again, so one showing sends one request.
    SetRequestEnabled(false);
}
