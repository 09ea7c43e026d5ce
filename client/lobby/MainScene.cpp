/*
 * Brings up the lobby and keeps the player's avatar in it. Start covers the screen and runs
 * StartTitle, which drops what is left of the last game, builds the lobby in the dark in
 * FadeIn_Before, fades, and leaves to FadeIn_After what needs a visible lobby. The avatars are
 * held in two loans, one male and one female. SetCharacter gives them back and takes them anew
 * when clothes or couple change, and an empty loan means that no such avatar stands in the room.
 */
#include "client/lobby/MainScene.h"

#include "client/app/GameManager.h"
#include "client/app/language/LanguageUtility.h"
#include "client/app/scenes/FadeInOut.h"
#include "client/app/scenes/SceneLoader.h"
#include "client/app/screen/CameraManager.h"
#include "client/avatar/AvatarController.h"
#include "client/avatar/AvatarUtility.h"
#include "client/avatar/RotateCanvasAvatar.h"
#include "client/base/CommonUtility.h"
#include "client/community/magazine/PopMagazine.h"
#include "client/events/EventNetData.h"
#include "client/events/EventPopUp.h"
#include "client/lobby/BGMPlayer.h"
#include "client/lobby/MainCenterMenuUI.h"
#include "client/lobby/MainScenePacket.h"
#include "client/login/LoginProcess.h"
#include "client/login/session/FrontEndNetData.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"
#include "client/net/PacketManager.h"
#include "client/player/LocalUserData.h"
#include "client/player/PlayerInfo.h"
#include "client/rhythm/MusicUtility.h"
#include "client/rooms/ChannelNetData.h"
#include "client/rooms/GameRoomNetData.h"
#include "client/rooms/RoomListNetData.h"
#include "client/social/chat/ChatManager.h"
#include "client/social/chat/ChatNetData.h"
#include "client/social/chat/ChatUtility.h"
#include "client/social/voice/VoiceChatManager.h"
#include "client/stages/broadcast/promotion/GradeNews.h"
#include "client/stages/broadcast/show/ShowDancerNetData.h"
#include "client/stages/story/session/PVENetData.h"
#include "client/statusbar/StatusBarUI.h"
#include "client/storage/local/OffLineDataManager.h"
#include "client/storage/packages/ResourceLoad.h"
#include "client/tutorial/TutorialNetData.h"
#include "client/tutorial/TutorialUtility.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "client/ui/motion/AppearDisappearMoveObject.h"
#include "client/ui/motion/CommonAnimation.h"
#include "engine/core/Clock.h"
#include "engine/core/Format.h"
#include "engine/core/Random.h"
#include "engine/scene/ObjectTemplate.h"
#include "engine/task/TaskRunner.h"

DESCRIBE(MainScene, _appearDisappearObjectList, _centerMenu, _roomRootObject, _soloCharacterRootObject,
         _maleCharacterRootObject, _femaleCharacterRootObject, _rotateCanvasAvatar, OnClickAvatar)

// ---- The way in

void MainScene::Start() {
    SceneBase::Start();
    FadeInOut::Instance()->Cover(); // the Loading scene leaves it open
    BGMPlayer::Instance()->PlayBGMCallback.Add(this, &MainScene::FollowMusic);
    StartTask(StartTitle());
}

Task<> MainScene::StartTitle() {
    // Comes first, so that the data of the last room is gone before the lobby is built.
    DisConnectSocketAndClearNetData();
    co_await FadeIn_Before();
    FadeInOut::Instance()->FadeIn();
    // FadeIn only starts the fade. The wait spans its length, so that FadeIn_After begins in a lit
    // lobby.
    co_await Wait::Seconds(FadeInOut::Instance()->FadeDurationTime());
    co_await FadeIn_After();
}

// Only the Pve and Battle connections and the two chat rooms with fixed numbers are dropped. Other
// chat rooms stay, and the mini chat turns to the World room soon after.
void MainScene::DisConnectSocketAndClearNetData() {
    NetworkUtility::RemoveAndDisConnectService(NetServiceType::Pve, ProtocolType::Tcp);
    NetworkUtility::RemoveAndDisConnectService(NetServiceType::Battle, ProtocolType::Tcp);
    NetDataManager::PVENetData().Clear();
    NetDataManager::ChannelNetData().Clear();
    NetDataManager::RoomListNetData().Clear();
    NetDataManager::GameRoomNetData().Clear();
    NetDataManager::ShowDancerNetData().Clear();
    NetDataManager::ChatNetData().RemoveChatRoom(ChatUtility::TEMP_CHAT_ROOM_SEQ, /*isSendRemoveEvent=*/true);
    NetDataManager::ChatNetData().RemoveChatRoom(ChatUtility::GAME_CHAT_ROOM_SEQ, /*isSendRemoveEvent=*/true);
    VoiceChatManager::Instance().Logout();
}

// The order counts: the banners get their chance before the menu is initialized, and ReopenPanel
// comes after Initialize because it opens panels of that menu.
Task<> MainScene::FadeIn_Before() {
    co_await Wait::NextFrame();
    SetStatusBar();
    ChatManager::Instance()->OpenMiniChatUI(MiniChatFormat::OutGame, ChatRoomType::World);
    co_await LoadBanners();
    _centerMenu->Initialize();
    CameraManager::Instance()->ResetInGameCamera();
    MakeRoom();
    SetCharacter();
    // A newcomer who is still in the tutorial is not led back to a panel, so the tutorial starts
    // from the plain lobby.
    if (NetDataManager::Tutorial().IsComplete_NewPlayer()) ReopenPanel();
    TutorialUtility::PlayTutorialScene(SceneType::Main);
}

// The old banners stay when no new ones come. Nobody waits long for them in the dark.
Task<> MainScene::LoadBanners() {
    static constexpr float Patience = 5;
    // A task of its own, so that giving up the wait does not give up the request. If the answer
    // takes 7 seconds, the lobby goes on after 5 and RequestBanners shows the banners 2 seconds
    // later.
    const TaskHandle request = StartTask(RequestBanners());
    const double end = Clock::Time() + Patience;
    co_await Wait::Until([=] { return !request.IsRunning() || Clock::Time() > end; });
}

Task<> MainScene::RequestBanners() {
    co_await PacketManager::GetPacketProc<MainScenePacket>().RequestMainSceneEnter();
    // With a quick answer this runs before FadeIn_Before calls Initialize, with a late one after
    // it, so ShowBanners must work in both orders.
    _centerMenu->ShowBanners(); // the lobby may have lit up long before
}

void MainScene::SetStatusBar() {
    StatusBarUI& bar = *StatusBarUI::Instance();
    bar.AppearAction(/*action=*/false);
    bar.SetStatusBarProfileMode();
    bar.SetGoodsMode(StatusBarGoodsModeType::Default);
    // The home button has nowhere to lead from here, so it is off and gets an empty handler.
    bar.SetHomeMove(/*interactibleHomeButton=*/false, {});
    bar.RefreshAll(/*request=*/true);
    bar.MenuUI()->SetUIQuickMenuChatting(/*active=*/false, /*interactable=*/false);
    bar.MenuUI()->SetUISubMenuMacBoard(/*interactable=*/true);
}

void MainScene::MakeRoom() {
    // The new room takes on the layer of its root, children included, whatever the template brings
    // along. If the template cannot be loaded, the lobby goes on without a room.
    if (auto room = ResourceLoad::Load<ObjectTemplate>("Stage", "Stage/Lobby"))
        CommonUtility::SetLayer(Instantiate(*room, &*_roomRootObject), _roomRootObject->Layer(), /*child=*/true);
    CameraManager::Instance()->SetActiveCameraBrain(/*isActive=*/true);
}

// The player comes back to where he went off, unless he was here already: after a loss the lobby is only entered anew.
void MainScene::ReopenPanel() {
    const SceneControllManager& scenes = GameManager::SceneCtr();
    if (scenes.IsEnteredAnew()) return;
    // Several scenes can share a panel: both Couple and CoupleStore lead back to the couple panel.
    // A scene that is not listed, such as Title, opens nothing.
    switch (scenes.PrevGeneralScene()) {
    case SceneType::ShowDancerReady:
    case SceneType::ShowPuzzleReady: return _centerMenu->TempOpenDancingHallPersonaBroadCast();
    case SceneType::Couple:
    case SceneType::CoupleStore: return _centerMenu->TempOpenCouple();
    case SceneType::CostumeCollectionDressroom: return _centerMenu->TempOpenCostumeGacha();
    case SceneType::StarAcademy:
    case SceneType::LordOfStar: return _centerMenu->TempOpenStoryMode();
    default: return;
    }
}

Task<> MainScene::FadeIn_After() {
    co_await Wait::NextFrame();
    for (const auto& part : _appearDisappearObjectList) part->AppearAction();
    PlayMusic();
    // After the confirmation the Title scene is loaded and the task ends here, so none of the
    // pop-ups below are queued or shown.
    if (NetDataManager::FrontEndNetData().IsChangeBundleVersion) {
        co_await MessageBoxUtility::AskConfirm(LanguageUtility::GetDescription("notice_data_change"));
        co_return SceneLoader::SceneLoad(SceneType::Title);
    }
    // Waits out the longest of the motions started above, before anything opens over them.
    co_await Wait::Seconds(GetMaxAppearDisappearDurationTime());
    StatusBarUI::Instance()->CheckConditionFreeItem();
    co_await StartGlobalTask(LoginProcess::Instance().TellWhenNothingLasts()); // he may read it in the next scene
    if (NetDataManager::Tutorial().IsComplete_NewPlayer()) {
        // The queue is filled completely before the first pop-up opens. Newcomers in the tutorial
        // get none of them.
        CheckAddSequencePopUpGroup();
        co_await StartSequencePopUp();
    }
    NetDataManager::PlayerData().CheckUseApItem();
    // The exchange reads the flag and clears it in one step, so a failed download is told once and
    // not again at the next visit.
    if (std::exchange(MusicUtility::MusicDownLoadFail, false))
        MessageBoxUtility::MessageBoxConfirm(LanguageUtility::GetDescription("msg_error_fail_music_download"));
}

void MainScene::PlayMusic() {
    BGMPlayer& player = *BGMPlayer::Instance();
    if (!player.IsFirst()) player.OnClickPlay();
    player.ExitInGamePlayBGM();
}

// Starts from an empty queue, so that nothing is queued twice. Attendance, magazine and event open
// by themselves only right after signing in, which is when the previous scene was Title. For a
// player who comes back from Couple, only GradeNews::Queue can add something.
void MainScene::CheckAddSequencePopUpGroup() {
    RemoveAllSequencePopUp();
    const bool hasJustSignedIn = GameManager::SceneCtr().PrevGeneralScene() == SceneType::Title;
    const LocalUserData& opened = OffLineDataManager::LocalUserData;
    const EventNetData& events = NetDataManager::EventData();
    using enum EventUtility::EventPopOpenType;
    AddConditionSequencePopUp(hasJustSignedIn && opened.IsAutoOpenEventAttendanceTime() &&
                                  events.IsOpenEventGroup(Attendance),
                              &EventPopUp::OpenBySelf_Attendance);
    AddConditionSequencePopUp(hasJustSignedIn && opened.IsAutoOpenMagazineTime(), &PopMagazine::OpenBySelf);
    AddConditionSequencePopUp(hasJustSignedIn && opened.IsAutoOpenEventTime() && events.IsOpenEventGroup(Event),
                              &EventPopUp::OpenBySelf_Event);
    GradeNews::Queue(*this);
}

void MainScene::AddConditionSequencePopUp(bool condition, SequencePopUpQueue::OpenPop onOpenPop) {
    if (condition) AddSequencePopUp(std::move(onOpenPop));
}

void MainScene::SceneExit() {
    SceneBase::SceneExit();
    // The avatars are on loan from AvatarManager and hang under the roots of this scene, so they
    // are given back while the scene still stands. The emptied loans also keep later couple
    // notices from calling SetCharacter.
    ClearCharacter();
    ChatManager::Instance()->CloseMiniChatUI();
}

void MainScene::OnPacketResult(PacketHeader header, int result) {
    SceneBase::OnPacketResult(header, result);
    if (header == AVATAR_MINOR::CostumeWear && result == 0) SetCharacter();
    // Becoming a couple or parting changes who stands in the room, and SetCharacter decides afresh
    // between SetSolo and SetCouple.
    const bool isCoupleNew = header == COUPLE_MINOR::NTFAcceptCoupleRequest ||
                             header == COUPLE_MINOR::NTFAcceptCoupleRequestInRoom ||
                             header == COUPLE_MINOR::NTFDeleteCouple;
    if (isCoupleNew && (_maleAvatarWrapper || _femaleAvatarWrapper)) SetCharacter(); // not on his way in or out
}

void MainScene::OnPlayerChanged(const PlayerChanges& news) {
    const PlayerInfo& player = NetDataManager::PlayerData();
    const AvatarManager::Loan& own = player.Gender == GenderType::M ? _maleAvatarWrapper : _femaleAvatarWrapper;
    // Compares with what the avatar wears already. News that OnPacketResult has dealt with, or
    // that leaves the outfit the same, would otherwise take the avatars anew and restart their
    // motion.
    if (news.Costumes && own && !own.Value()->AvatarEquipInfo().AvatarCompare(player.EquipAvatar)) SetCharacter();
}

// ---- The player, alone or with his partner

void MainScene::SetCharacter() {
    // Both avatars go back even when only clothes have changed, so that a step from couple to solo
    // leaves no partner behind.
    ClearCharacter();
    if (NetDataManager::PlayerData().Couple.IsCouple())
        SetCouple();
    else
        SetSolo();
    // The avatars just taken missed the callback of the song that is already playing, so their
    // speed is set here as well.
    FollowMusic();
}

// All motions are made for 120 beats a minute.
void MainScene::FollowMusic() {
    // A song of 120 beats gives speed 1, one of 240 gives 2. Without a song the speed stays as it
    // was.
    const TableRow<MusicCSVData>& music = BGMPlayer::Instance()->CurrentSusicInfo();
    for (const AvatarManager::Loan& avatar : {_maleAvatarWrapper, _femaleAvatarWrapper})
        if (avatar && music) avatar.Value()->AvatarAnimator()->SetSpeed(music->BPM / 120);
}

// The avatar stands at the solo root but is kept in the loan of the player's gender, so
// PlayAnimation and OnPlayerChanged find it by gender alone, solo or couple.
void MainScene::SetSolo() {
    const PlayerInfo& player = NetDataManager::PlayerData();
    AvatarManager::Loan& avatar = player.Gender == GenderType::M ? _maleAvatarWrapper : _femaleAvatarWrapper;
    avatar = TakeAvatar(player.Gender, *_soloCharacterRootObject);
    if (!avatar) return;
    avatar.Value()->SetAvatarEquipInfo(player.EquipAvatar);
    avatar.Value()->SetIsAutoDefaultIdleMotionChange(false);
    avatar.Value()->MyMotion();
}

void MainScene::SetCouple() {
    const PlayerInfo& player = NetDataManager::PlayerData();
    const bool isMale = player.Gender == GenderType::M;
    const auto& partnerInfo = player.Couple.OtherUserInfo();
    // When nothing is known of the partner, the other gender is assumed. The partner then still
    // appears, but gets no outfit from here.
    const GenderType partnersGender =
        partnerInfo ? partnerInfo->UserInfo.AvatarGender : (isMale ? GenderType::F : GenderType::M);
    // For a male player with a female partner, the player fills the male loan and the partner the
    // female one. For a female player the two sources swap.
    _maleAvatarWrapper = TakeAvatar(isMale ? player.Gender : partnersGender, *_maleCharacterRootObject);
    _femaleAvatarWrapper = TakeAvatar(isMale ? partnersGender : player.Gender, *_femaleCharacterRootObject);
    if (!_maleAvatarWrapper || !_femaleAvatarWrapper) return;
    AvatarController& own = *(isMale ? _maleAvatarWrapper : _femaleAvatarWrapper).Value();
    AvatarController& partner = *(isMale ? _femaleAvatarWrapper : _maleAvatarWrapper).Value();
    own.SetAvatarEquipInfo(player.EquipAvatar);
    if (partnerInfo) partner.SetAvatarEquipInfo(partnerInfo->CurrentAvatarInfo);
    // One seed for both, so that what chance decides from it comes out alike for the pair. With a
    // seed each, the two could fall into different motions.
    const int seed = Random::Range(std::numeric_limits<int>::min(), std::numeric_limits<int>::max());
    own.SetCoupleMotion(seed, /*isEquipCoupleMotion=*/false, isMale, "");
    partner.SetCoupleMotion(seed, /*isEquipCoupleMotion=*/false, !isMale, "");
}

// Every gender but M is taken as F, the same rule by which SetSolo chooses the loan. The root is
// switched on first, so it is on even if the loan comes back empty.
AvatarManager::Loan MainScene::TakeAvatar(GenderType gender, SceneObject& root) {
    root.SetActive(true);
    return AvatarManager::Instance()->Take(gender == GenderType::M ? gender : GenderType::F, &root);
}

// Also runs when nothing is held, as on the first SetCharacter. Afterwards both loans are null and
// all three roots are off, so SetSolo and SetCouple switch on just the roots they use.
void MainScene::ClearCharacter() {
    for (AvatarManager::Loan* avatar : {&_maleAvatarWrapper, &_femaleAvatarWrapper}) {
        avatar->Release();
        *avatar = nullptr;
    }
    for (const auto& root : {_soloCharacterRootObject, _maleCharacterRootObject, _femaleCharacterRootObject})
        root->SetActive(false);
}

void MainScene::OnClickAvatar() {
    // Turning the avatar with a drag must not count as a touch. A couple is left alone, since a
    // motion for one of them would break the motion they share.
    if (!_rotateCanvasAvatar->IsDrag() && !NetDataManager::PlayerData().Couple.IsCouple()) PlayAnimation();
}

void MainScene::PlayAnimation() {
    const bool isMale = NetDataManager::PlayerData().Gender == GenderType::M;
    auto& avatar = isMale ? _maleAvatarWrapper : _femaleAvatarWrapper;
    if (!avatar) return;
    // The number is padded to two digits: a draw of 3 for a male player gives
    // "animation_m_idle03".
    const std::string name = Format("animation_{0}_idle{1:00}", isMale ? "m" : "f", Random::Range(2, 7));
    const GenderType gender = avatar.Value()->Gender();
    // If the clip is not found, the avatar just goes on with its present motion.
    if (auto clip = AvatarUtility::GetAvatarAnimationClip(
            gender, name, AvatarUtility::AnimationSubFolderType::DefaultMotion, /*isDefaultResource=*/true))
        avatar.Value()->AvatarAnimator()->CrossFade(clip, 0.25f);
}
