#pragma once

#include "client/ui/PopUpBase.h"
#include "client/ui/lists/ItemCopies.h"

class PopBuffList_BuffInfoItem;

// What works for the player at the moment, and for how long.
class PopBuffList : public PopUpBase {
    COMPONENT(PopBuffList, PopUpBase)
public:
    static Ref<PopBuffList> CreatePop();
    void OpenPop();
    void ShowBuffs(); // those that are at work now

private:
    Task<> AskForNews();

    Ref<PopBuffList_BuffInfoItem> _buffInfoItemOrigin;
    Ref<SceneObject> _emptyObject;
    ItemCopies<PopBuffList_BuffInfoItem> _items;
};
