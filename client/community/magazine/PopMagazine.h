#pragma once

#include "client/ui/PopUpBase.h"
#include "protocol/Enums.h"

class MagazineTabScrollController;
class MagazineUI;

// The magazine: a page for each thing that players are good at, with those whom the servers have picked today.
class PopMagazine : public PopUpBase {
    COMPONENT(PopMagazine, PopUpBase)
public:
    enum class OpenType { Button, Main }; // by the player, or by itself

    static Ref<PopMagazine> CreatePopup() { return CreateFrom<PopMagazine>("Popup/Magazine/PopMagazine"); }
    static Ref<IPopUp> OpenBySelf();                     // for the lobby, which does so once a day
    void Open(MagazineType magazine, OpenType openType); // None: with any page
    void OnSelectTab(MagazineType magazine);
    MagazineType CurMagazineType() const { return _curMagazineType; }

private:
    Task<> Load();
    void LoadScrollList(MagazineType magazine);

    Ref<SceneObject> _uiGroup, _raycastBlockImage; // hidden until there is something to read
    Ref<MagazineTabScrollController> _tabScrollController;
    std::vector<Ref<MagazineUI>> _magazineUIList;

    MagazineType _firstOpenTab{}, _curMagazineType{};
    OpenType _openType{};
};
