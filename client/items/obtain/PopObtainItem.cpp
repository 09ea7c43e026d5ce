/*
 * Shows obtained items page by page, with a sound, a delay between slots and a description at the
 * end. Both public Open overloads turn their input into UIItemInfo and meet in the private one,
 * which sets the texts and starts ShowPage as a task. ShowPage has FillSlots prepare the hidden
 * slots and then reveals them in turn. ClosePopUp moves the start index on and restarts that task
 * until no items are left. Open popups share one SceneTouchPause, which gives touches back when
 * its last owner lets go.
 */
#include "client/items/obtain/PopObtainItem.h"

#include "client/app/GameManager.h"
#include "client/app/language/LanguageUtility.h"
#include "client/app/scenes/SceneControllManager.h"
#include "client/app/sound/SoundManager.h"
#include "client/items/slots/ObtainItemListUI.h"
#include "client/rhythm/notes/InputManager.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(PopObtainItem, _useObtainList, _getParticleEffectObject, _descTextGroupObject, _titleText, _descText,
         _obtainListActiveDelayTime, _obtainListEffectDelayTime, _descActiveDelayTime, _fewItems, _fewItemsScale)

static constexpr size_t PAGE_ITEM_MAX_COUNT = 20;

// While any of these popups is open, touches don't reach the objects of the scene.
struct PopObtainItem::SceneTouchPause {
    SceneTouchPause() {
        if (_input) _input->IsCheck = false;
    }
    ~SceneTouchPause() {
        if (_input) _input->IsCheck = true;
    }
    static std::shared_ptr<SceneTouchPause> Begin() {
        // A weak pointer, so that this static doesn't keep the pause alive. Popups that overlap
        // get the same object, and closing one of them can't switch touches on again under
        // another.
        static std::weak_ptr<SceneTouchPause> present;
        std::shared_ptr<SceneTouchPause> pause = present.lock();
        if (!pause) present = pause = std::make_shared<SceneTouchPause>();
        return pause;
    }

private:
    // Set before the constructor body runs, and kept so that the destructor switches on the same
    // manager that was switched off.
    Ref<InputManager> _input = InputManager::Instance();
};

Ref<PopObtainItem> PopObtainItem::CreatePopup() {
    if (GameManager::SceneCtr().CurrentScene() == SceneType::Title) return nullptr;
    return CreateFrom<PopObtainItem>("Popup/ObtainItem/PopObtainItem");
}

void PopObtainItem::Open(const std::vector<Messages::GiftItemInfo>& giftItems, PopObtainInfoType infoType) {
    std::vector<UIItemInfo> items;
    // Custom stays empty here, which tells FillSlots to leave the slot as the list has filled it.
    for (const Messages::GiftItemInfo& gift : giftItems) items.push_back({gift, {}});
    Open(std::move(items), infoType);
}

void PopObtainItem::Open(const std::vector<CustomItemInfo>& customItems, PopObtainInfoType infoType) {
    std::vector<UIItemInfo> items;
    // The default Item holds the place in the list, so that slots and entries keep the same index;
    // FillSlots then draws the custom pictures over it.
    for (const CustomItemInfo& item : customItems) items.push_back({{}, item});
    Open(std::move(items), infoType);
}

void PopObtainItem::Open(std::vector<UIItemInfo> uiItems, PopObtainInfoType infoType) {
    OpenPop();
    _uiItemList = std::move(uiItems);
    // Leaves before the pause is taken, so an empty list never blocks touches.
    if (_uiItemList.empty()) return ClosePop();
    _touchPause = SceneTouchPause::Begin();
    SetTitleDesc(infoType);
    ShowTitle();
    // The handle is kept so that ClosePopUp can stop a page which is still being revealed.
    _page = StartTask(ShowPage());
}

// An empty key means that no description is shown. Sources without a case of their own, such as
// Store or Event, get the mission text.
static std::string_view DescKey(PopObtainInfoType infoType) {
    switch (infoType) {
    case PopObtainInfoType::None:
    case PopObtainInfoType::Default: return "";
    case PopObtainInfoType::Gift: return "item_send_des";
    case PopObtainInfoType::MailBox: return "item_mail_obtain_des";
    case PopObtainInfoType::FamStore: return "fam_store_buy_complete";
    case PopObtainInfoType::FamMission: return "fam_mission_receive_complete";
    default: return "mission_receive_complete";
    }
}

void PopObtainItem::SetTitleDesc(PopObtainInfoType infoType) {
    // Other sources leave the title as it is.
    if (infoType == PopObtainInfoType::Gift)
        _titleText->SetText(LanguageUtility::GetDescription("item_send_pop_title"));
    std::string_view key = DescKey(infoType);
    _descText->SetText(key.empty() ? "" : LanguageUtility::GetDescription(key));
}

Task<> PopObtainItem::ShowPage() {
    // The page before may have left both of these visible.
    _getParticleEffectObject->SetActive(false);
    _descTextGroupObject->SetActive(false);
    // Filled and hidden before the first wait, so that no slot of the new page shows too early.
    std::vector<Ref<SceneObject>> slots = FillSlots();
    ShowBands();
    co_await Wait::Seconds(_obtainListActiveDelayTime);
    _getParticleEffectObject->SetActive(true);
    SoundManager::Instance().Play(FXSound::Item_Get);
    for (const Ref<SceneObject>& slot : slots) {
        slot->SetActive(true); // it comes with a flash of its own
        co_await Wait::Seconds(_obtainListEffectDelayTime);
    }
    // Pages without a description end here, and its group stays hidden.
    if (_descText->Text().empty()) co_return;
    co_await Wait::Seconds(_descActiveDelayTime);
    _descTextGroupObject->SetActive(true);
}

// Those of the present page, still hidden.
std::vector<Ref<SceneObject>> PopObtainItem::FillSlots() {
    // With 45 items and a start of 40, this gives 5. The start must not lie beyond the size, or
    // the unsigned subtraction wraps around.
    const size_t count = std::min(PAGE_ITEM_MAX_COUNT, _uiItemList.size() - _curPageItemStartIndex);
    const std::span page = std::span(_uiItemList).subspan(_curPageItemStartIndex, count);
    std::vector<ObtainItemInfo> items;
    for (const UIItemInfo& item : page) items.push_back(item.Item);
    _useObtainList->SetItemList(items, /*useOptionIconBtn=*/false);
    // Set on each page, since a full page may be followed by a short one: 5 items are scaled by
    // 1.5, 20 go back to 1.
    _useObtainList->GetTransform().SetLocalScale(Vector3(1, 1, 1) *
                                                 (std::ssize(items) <= _fewItems ? _fewItemsScale : 1));

    std::vector<Ref<SceneObject>> slots;
    for (size_t i = 0; i < count; ++i) {
        const Ref<BaseItemSlotUI>& slot = _useObtainList->Slots()[i];
        if (const std::optional<CustomItemInfo>& custom = page[i].Custom) {
            slot->SetItemData_Custom(custom->BGSprite, custom->ItemSprite);
            slot->SetObtainQtyText(ItemQtyViewType::Qty, custom->Qty, 0);
        }
        slot->GetObject().SetActive(false);
        slots.push_back(&slot->GetObject());
    }
    return slots;
}

void PopObtainItem::ClosePopUp(bool isUnconditional) {
    // With 45 items the pages start at 0, 20 and 40; the next start would be 60, so the popup
    // closes.
    const size_t next = _curPageItemStartIndex + PAGE_ITEM_MAX_COUNT;
    if (isUnconditional || next >= _uiItemList.size()) return ClosePop();
    _curPageItemStartIndex = next;
    // An unfinished task would go on switching on slots that are already filled for the next page.
    _page.Stop();
    _page = StartTask(ShowPage());
}
