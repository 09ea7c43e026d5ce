/*
 * Shows one tab of the bag and tells PopMyBag when it is clicked. SetTab stores the type that the
 * click later hands over, so it must have run before a click means anything.
 */
#include "client/items/bag/MyBag_TabUI.h"

#include "client/app/language/LanguageUtility.h"
#include "client/items/bag/PopMyBag.h"
#include "engine/ui/TextLabel.h"
#include "engine/ui/Toggle.h"

DESCRIBE(MyBag_TabUI, _tabBtn, _tabText, _noticeIconObject, OnClickSelect)

static const char* GetTabKey(ItemTabType tab) {
    switch (tab) {
        using enum ItemTabType;
    case Normal: return "my_item_tab_normal";
    case Buff: return "my_item_tab_buff";
    case Coupon: return "my_item_tab_coupon";
    case Twinkle: return "pop_item_tab_costume_deco";
    case Training: return "statusbar_menu_training";
    case GameRoomSkin: return "shop_category_skin";
    case Condition: return "my_item_tab_condition";
    case Ticket: return "my_item_tab_ticket";
    case FamMyItem: return "pop_item_fam";
    case FamStorage_EventBox: return "pop_fam_storage_tap2";
    case All: return "my_item_tab_all";
    case None: return "";
    }
    // A value that matches no case ends here, with the same empty key as None.
    return "";
}

void MyBag_TabUI::SetTab(ItemTabType tabType, bool isSelected) {
    _tabType = tabType;
    _tabText->SetText(LanguageUtility::GetDescription(GetTabKey(tabType)));
    // Set without notice, since this is no click of the player: a notice could lead to
    // OnClickSelect and switch the popup's tab while the tabs are still being filled.
    _tabBtn->SetOnWithoutNotify(isSelected);
}

void MyBag_TabUI::OnClickSelect() { GetComponentInParent<PopMyBag>()->SetTab(_tabType); }
