#pragma once

#include "client/ui/lists/TableViewController.h"

class CoupleUserUI;
class TextLabel;

// Who has proposed to the player and still waits for an answer.
class ReceiveCoupleScrollController : public TableViewController<int64_t> {
    COMPONENT(ReceiveCoupleScrollController, TableViewController<int64_t>)
public:
    void LoadProposals();   // anew, from the first one on
    void UpdateProposals(); // whoever is under the player's finger stays there

private:
    Ref<SceneObject> _emptyText;
};

class ReceiveCoupleScrollItem : public TableViewCell<int64_t> {
    COMPONENT(ReceiveCoupleScrollItem, TableViewCell<int64_t>)
public:
    void UpdateContent(int64_t receiveCoupleRequestUserSeq) override;
    void RefreshContent() override { UpdateContent(_currentReceiveCoupleRequestUserSeq); }

private:
    void OnClickAccept();
    void OnClickReject();
    void OnClickBG();

    Ref<CoupleUserUI> _userUI;
    Ref<TextLabel> _remainTimeText;
    int64_t _currentReceiveCoupleRequestUserSeq = 0;
};
