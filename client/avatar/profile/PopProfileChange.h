/*
 * Declares the popup that holds the picture tab and the frame tab and listens for the answer to
 * SetProfileImage.
 */
#pragma once

#include "client/net/IPacketCallbackBase.h"
#include "client/ui/PopUpBase.h"

class ProfileChange_Character;
class ProfileChange_Frame;

// Where the player chooses his picture and its frame.
class PopProfileChange : public PopUpBase, public IPacketCallbackBase {
    COMPONENT(PopProfileChange, PopUpBase)
    PACKET_CALLBACK(PLAYER_MINOR::SetProfileImage)
public:
    enum class CategoryTabType : int { None, Character, Frame };

    // Only creates the popup; OpenPopup has to follow, as it opens it and selects the first tab.
    static Ref<PopProfileChange> CreatePopup() {
        return CreateFrom<PopProfileChange>("Popup/ProfileChange/PopProfileChange");
    }
    void OpenPopup();
    void Close() { ClosePop(); }
    void PacketResultCallback(PacketHeader header, int result) override;

private:
    void OnSelectCategoryTab(CategoryTabType selectTab);

    Ref<ProfileChange_Character> _characterTab;
    Ref<ProfileChange_Frame> _frameTab;
};
DESCRIBED_ENUM(PopProfileChange::CategoryTabType)
