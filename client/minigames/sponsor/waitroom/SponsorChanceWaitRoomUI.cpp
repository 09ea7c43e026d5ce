/*
 * Runs the list of sponsors and the way from there into a room. Packet results reload or redraw
 * the list, and RenewList asks the server for it again. A tap on a sponsor starts a coroutine that
 * connects to that sponsor's server, opens a session and asks to enter, in this order. One task
 * handle guards the renewal and another the connecting, so neither runs twice at once.
 */
#include "client/minigames/sponsor/waitroom/SponsorChanceWaitRoomUI.h"

#include "client/app/language/LanguageUtility.h"
#include "client/app/options/OptionDataManager.h"
#include "client/minigames/sponsor/SponsorChanceAvatarUI.h"
#include "client/minigames/sponsor/SponsorChanceGamePacket.h"
#include "client/minigames/sponsor/SponsorChanceNetData.h"
#include "client/minigames/sponsor/SponsorChanceRoomPacket.h"
#include "client/minigames/sponsor/SponsorChanceUI.h"
#include "client/minigames/sponsor/waitroom/SponsorScrollController.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"
#include "client/net/PacketManager.h"
#include "client/player/AccountInfoNetData.h"
#include "client/player/PlayerInfo.h"
#include "client/statusbar/StatusBarUI.h"
#include "client/ui/messages/MessageBoxUtility.h"

DESCRIBE(SponsorChanceWaitRoomUI, _avatarUI, _sponsorScrollController, _staffEquipCostumeList, _staffSkinColor)

static constexpr NetServiceType Service = NetServiceType::Sponsorship;

// ---- The view

void SponsorChanceWaitRoomUI::Open() {
    // Opening again without closing would put a second entry on the status bar.
    if (IsOpen()) Close();
    GetObject().SetActive(true);
    StatusBarUI::Instance()->SetStatusBarBackMove(
        "Chance_navigationbar", {&*GetComponentInParent<SponsorChanceUI>(), &SponsorChanceUI::LeaveToLobby});
    _avatarUI->Open(StaffOutfit(), {.Idle = "Chance_idle", .Prefix = "Chance_"});
    _sponsorScrollController->LoadSponsors();
}

// The avatar here isn't the player's own: it is dressed from the skin color and the costumes set
// on this component.
EquipAvatarInfo SponsorChanceWaitRoomUI::StaffOutfit() const {
    EquipAvatarInfo outfit(GenderType::F);
    outfit.SkinColor = _staffSkinColor;
    for (int64_t costume : _staffEquipCostumeList) outfit.EquipCostume(costume);
    return outfit;
}

void SponsorChanceWaitRoomUI::Close() {
    if (!IsOpen()) return;
    _avatarUI->Close();
    GetObject().SetActive(false);
    StatusBarUI::Instance()->PopStatusBarBackMove();
}

void SponsorChanceWaitRoomUI::PacketResultCallback(PacketHeader header, int result) {
    if (!Succeeded(result)) return;
    if (header == SPONSORSHIP_LIST_MINOR::NTFStateUpdated)
        _sponsorScrollController->RefreshContentList(); // each in its place
    else
        _sponsorScrollController->LoadSponsors();
}

void SponsorChanceWaitRoomUI::RenewList() {
    // A call during a running renewal is dropped, since its answer will load the list anyway.
    if (!_renewal.IsRunning()) _renewal = StartTask(Renew());
}

Task<> SponsorChanceWaitRoomUI::Renew() {
    if (co_await PacketManager::GetPacketProc<SponsorChanceRoomPacket>().RequestEnter().Succeeds())
        _sponsorScrollController->LoadSponsors();
}

// ---- Into a room

void SponsorChanceWaitRoomUI::OnConnectSponsor(int64_t sponsorId) {
    // A new tap replaces the attempt before it. The stopped coroutine doesn't reach its own
    // clean-up, so the new one removes the old service before it adds its own.
    _connectCor.Stop();
    _connectCor = StartTask(ConnectSponsorServer(sponsorId));
}

// When it succeeds the room opens. A connection that fails or breaks isn't talked about: he may tap again.
Task<> SponsorChanceWaitRoomUI::ConnectSponsorServer(int64_t sponsorId) {
    // An unknown sponsor ends the attempt before the present connection is touched.
    const auto sponsor = NetDataManager::SponsorChanceNetData().GetSponsorInfo(sponsorId);
    if (!sponsor) co_return;
    NetworkUtility::RemoveAndDisConnectService(Service, ProtocolType::Tcp); // that of another one
    NetworkUtility::AddService(Service, ProtocolType::Tcp, sponsor->Host, sponsor->Port,
                               NetDataManager::AccountInfoNetData().TCPDefaultEncryptKey);
    const NetworkUtility::ConnectResult connection = co_await NetworkUtility::Connect(Service);
    // The service was added before connecting, so a failed attempt has to take it out again.
    if (!connection.IsConnected) co_return NetworkUtility::RemoveAndDisConnectService(Service, ProtocolType::Tcp);

    auto& game = PacketManager::GetPacketProc<SponsorChanceGamePacket>();
    const RequestResult session = co_await game.RequestConnect(NetDataManager::PlayerData().UserSeq,
                                                               OptionDataManager::Instance().LanguageType());
    if (!session.IsSuccess()) // what follows would have another key than the server's
        co_return NetworkUtility::RemoveAndDisConnectService(Service, ProtocolType::Tcp);
    const std::string offer = LanguageUtility::GetDescription("Chance_popup_msg");
    // The first try is for a seat.
    RequestResult entry = co_await game.RequestEnter(sponsorId, /*isPlayer=*/true);
    // The question comes up only when the seats are taken; another result ends the loop without
    // it. If he confirms, he enters as an onlooker, and that answer is checked in the same way. If
    // he declines, no further request is sent.
    while (entry.Is(Messages::SponsorshipEnterResult::SeatsTaken) &&
           co_await MessageBoxUtility::AskConfirmCancel(offer) == MessageBoxAnswer::Confirm)
        entry = co_await game.RequestEnter(sponsorId, /*isPlayer=*/false);
}
