/*
 * Declares the screen of a room, which gets packet results and player changes through its base
 * class. It keeps no copy of the room's data: its members are child views, buttons, reward slots
 * and the way back.
 */
#pragma once

#include "client/net/PacketCallbackBase.h"
#include "client/player/FollowsPlayer.h"

class Animator;
class SponsorChanceAvatarUI;
class SponsorChanceInGameContextUI;
class SponsorChanceInGameInformationUI;
class SponsorChanceInGameProductListUI;
class SponsorObtainRewardScrollItem;
class SponsorSpecialWinUI;

// The room of a sponsorship. Who has a seat supports it, and wins something each time; all others look on.
class SponsorChanceInGameUI : public FollowsPlayer<PacketCallbackBase> {
    // PacketResultCallback tells just Support and NTFRoomSupportUpdated apart. A header added to
    // this list would fall into its last branch, which refreshes buttons, motions and head counts.
    COMPONENT(SponsorChanceInGameUI, FollowsPlayer<PacketCallbackBase>)
    PACKET_CALLBACK(SPONSORSHIP_INGAME_MINOR::NTFUserEntered, SPONSORSHIP_INGAME_MINOR::Support,
                    SPONSORSHIP_INGAME_MINOR::MovePositionPlayer, SPONSORSHIP_INGAME_MINOR::NTFPositionChanged,
                    SPONSORSHIP_INGAME_MINOR::NTFRoomUserUpdated, SPONSORSHIP_INGAME_MINOR::NTFRoomSupportUpdated)
public:
    void Open(Action<void(bool isFirstInit)> backMoveCallback);
    void Close(); // ends the connection, too
    // Close, and in addition it drops the room from the store and calls the opener back.
    void BackMove();
    // The object's own active flag is the only record of being open; Close relies on it to do
    // nothing the second time.
    bool IsOpen() const { return GetObject().IsActiveSelf(); }

    void PacketResultCallback(PacketHeader header, int result) override;

protected:
    void OnPlayerChanged(const PlayerChanges& news) override;

private:
    void SetUIButton();
    void ShowOwnWin();
    void ShowWins();
    void LoadObtainRewardScrollList();

    void OnClickEnterSponsor();
    void OnClickObtainSponsor();
    void OnClickObtainRewardList();

    Ref<SponsorChanceAvatarUI> _avatarUI;
    Ref<SceneObject> _enterSponsorButtonObject;  // takes a seat
    Ref<SceneObject> _obtainSponsorButtonObject; // supports
    Ref<Animator> _obtainSponsorButtonEffect;
    std::vector<Ref<SponsorObtainRewardScrollItem>> _obtainRewardScrollItemList; // his newest wins
    Ref<SponsorSpecialWinUI> _specialWinUI;
    Ref<SponsorChanceInGameProductListUI> _productListUI;
    Ref<SponsorChanceInGameContextUI> _contextUI;
    Ref<SponsorChanceInGameInformationUI> _informationUI;

    // Given by Open and called by BackMove, so BackMove needs an Open before it.
    Action<void(bool)> _backMoveCallback;
};
