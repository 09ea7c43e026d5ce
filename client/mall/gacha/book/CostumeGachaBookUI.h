/*
 * Declares the book panel and its row of category tabs, whose cells hold nothing but a category
 * id. The panel owns the choice: a cell hands its id to SelectCategoryTab, and the panel passes
 * the selected id back to the tabs and loads the machines. Results of buying, of completing and of
 * opening again arrive at PacketResultCallback and refresh what is in view.
 */
#pragma once

#include "client/mall/gacha/CostumeGachaPanel.h"
#include "client/net/IPacketCallbackBase.h"
#include "client/ui/lists/TableViewController.h"

class Button;
class CostumeGachaBookList;
class TextLabel;

// A category of the book. The dot says that a reward waits there.
class CostumeGachaBook_CategoryScrollItem : public TableViewCell<int> {
    COMPONENT(CostumeGachaBook_CategoryScrollItem, TableViewCell<int>)
public:
    void UpdateContent(int categoryId) override;
    void SelectContent(int selectedId) override;

private:
    void OnClickSelect();

    Ref<Button> _tabBtn;
    Ref<TextLabel> _tabText;
    Ref<SceneObject> _noticeIconObject;
    // Set by UpdateContent; SelectContent and the click both rely on it, so the content must come
    // first.
    int _curGachaCategoryId = 0;
};

class CostumeGachaBook_CategoryScrollController : public TableViewController<int> {
    COMPONENT(CostumeGachaBook_CategoryScrollController, TableViewController<int>)
};

// The book of all collections that have begun, with what the player has of each.
class CostumeGachaBookUI : public CostumeGachaPanel, public IPacketCallbackBase {
    COMPONENT(CostumeGachaBookUI, CostumeGachaPanel)
    PACKET_CALLBACK(COSTUMEGACHA_MINOR::BuyGacha, COSTUMEGACHA_MINOR::CompleteReward, COSTUMEGACHA_MINOR::ReOpenGacha)
public:
    void Open();
    void SelectCategoryTab(int gachaCategoryId);

    void PacketResultCallback(PacketHeader header, int result) override;

private:
    void LoadScrollData_Category();
    void LoadScrollData_CostumeGacha(int gachaCategoryId, bool resetScrollPosition);

    Ref<CostumeGachaBook_CategoryScrollController> _categoryScrollController;
    Ref<CostumeGachaBookList> _costumeGachaList;
    // Stays 0 until a tab is selected, and then tells the packet callback which category to load.
    int _curCategoryId = 0;
};
