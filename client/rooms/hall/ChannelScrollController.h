/*
 * Declares the table of channels and its cell. The controller holds the colours for the states and
 * the cells ask it for them, so the list and the panel above it look alike.
 */
#pragma once

#include "client/ui/lists/TableViewController.h"

class ChannelListPopUp;
class Selectable;
class TextLabel;

// The channels by their ids, and above them the one where a newcomer has the best place.
class ChannelScrollController : public TableViewController<int> {
    COMPONENT(ChannelScrollController, TableViewController<int>)
public:
    void LoadData(bool scrollInit);
    void SelectedChannel(int channelID, int recommandChannelID); // the one where the player is
    void SetRecommnadChannelUI(int recommandChannelID);

    // Also used for a state that has no text of its own and is shown as a dash.
    Color ConnectTextColor() const { return _connectChannelTextColor; }
    Color OpenedTextColor() const { return _channelOpenedTextColor; }
    Color WarningTextColor() const { return _channelWarningTextColor; }
    Color FullTextColor() const { return _channelFullTextColor; }

protected:
    float CellHeightAtIndex(int) override { return _baseheight; }

private:
    float _baseheight = 100;
    Ref<SceneObject> _recommandChannelValidUIGroup, _recommandChannelInValidUIGroup;
    Ref<Selectable> _recommandChannelButton;
    Ref<TextLabel> _recommandChannelText, _recommandChannelStateText;
    Color _connectChannelTextColor, _channelOpenedTextColor, _channelWarningTextColor, _channelFullTextColor;
};

// One row of the list. It keeps its own id and the selected one and compares them whenever it
// draws, so no separate flag has to be reset when the row gets another channel.
class ChannelScrollItem : public TableViewCell<int> {
    COMPONENT(ChannelScrollItem, TableViewCell<int>)
public:
    void UpdateContent(int channelID) override;
    void SelectContent(int selectChannelID) override;
    void RefreshContent() override; // when it has changed
    bool IsSelect() const { return _currentChannelID == _selectedChannelID; }

private:
    void OnClickChannelSelect();

    Ref<ChannelListPopUp> _channelListPop;
    Ref<ChannelScrollController> _channelScrollController;
    Ref<TextLabel> _channelText, _channelStateText;
    Ref<SceneObject> _selectedImage;
    Ref<Selectable> _selectButton;
    // The two start out different, so a fresh cell doesn't count as selected.
    int _currentChannelID = 0, _selectedChannelID = -1;
};
