/*
 * Declares a popup that edits the title and memo of one outfit slot. Open must come first, since
 * it loads the outfit that later calls compare with and whose slot the request names. It listens
 * for the answer to one packet kind and for player changes.
 */
#pragma once

#include "client/avatar/wardrobe/MyCoordiNetData.h"
#include "client/net/IPacketCallbackBase.h"
#include "client/player/FollowsPlayer.h"
#include "client/ui/PopUpBase.h"

class Button;
class InputField;
class TextLabel;

// The title and the memo of a saved outfit.
class PopMyCoordiSetting : public FollowsPlayer<PopUpBase>, public IPacketCallbackBase {
    COMPONENT(PopMyCoordiSetting, FollowsPlayer<PopUpBase>)
    PACKET_CALLBACK(AVATAR_MINOR::MyCodyModify)
public:
    static Ref<PopMyCoordiSetting> CreatePopup() {
        return CreateFrom<PopMyCoordiSetting>("Popup/Store/PopMyCoordiSetting");
    }
    void Open(int slotIdx);
    void PacketResultCallback(PacketHeader header, int result) override;

protected:
    void OnPlayerChanged(const PlayerChanges& news) override;

private:
    void UpdateUI();
    bool IsValidConfrim() const; // whether there is a change
    void OnInputField_Title(const std::string& text);
    void OnInputField_Contents(const std::string& text);
    void OnClickConfirm();

    Ref<InputField> _titleInputField, _contentsInputField;
    Ref<TextLabel> _titlePlaceholderText, _contentsPlaceholderText;
    Ref<Button> _confirmBtn;
    // Stays as Open read it; IsValidConfrim needs the old texts to find a change.
    MyCoordiInfo _myCoordiInfo; // as it is stored
    std::string _title, _contentsMsg;
};
