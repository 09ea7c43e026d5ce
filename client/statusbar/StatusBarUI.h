#pragma once

#include "client/base/DontDestroyOnLoadObject.h"
#include "client/net/IPacketCallbackBase.h"
#include "client/player/FollowsPlayer.h"
#include "client/statusbar/StatusBarBackMoveUI.h"
#include "client/statusbar/StatusBarGoodsUI.h"
#include "client/statusbar/StatusBarMenuUI.h"
#include "client/statusbar/StatusBarProfileUI.h"
#include "client/statusbar/StatusBarShoppingMallGoodsUI.h"
#include "engine/tween/TweenHandle.h"

class AppearDisappearMoveUIObject;
class StatusBarBuffInfoUI;
class StatusBarConditionUI;

enum class StatusBarModeType : int {
    None,
    Profile,      // the player, his condition, his money and the menu
    BackMove,     // the way back in place of the player
    SponsorChance // only the way back
};
enum class StatusBarGoodsModeType : int { None, Default, ShoppingMall };

// The bar above every screen outside of a dance. It stays for the whole run, and scenes show it. A screen that covers
// the scene puts its title and its way back there:
//
//     void PopShop::Open() { StatusBarUI::Instance()->SetStatusBarBackMove("shop_title", {this, &PopShop::Close}); }
//     void PopShop::Close() { StatusBarUI::Instance()->PopStatusBarBackMove(); }
class StatusBarUI : public FollowsPlayer<DontDestroyOnLoadObject<StatusBarUI>>, public IPacketCallbackBase {
    COMPONENT(StatusBarUI, FollowsPlayer<DontDestroyOnLoadObject<StatusBarUI>>)
    PACKET_CALLBACK(INVENTORY_MINOR::UseBuffItem)
public:
    void AppearAction(bool action); // false: at once
    void DisappearAction(bool action);

    // What it shows.
    void SetStatusBarMode(StatusBarModeType modeType);
    void SetStatusBarProfileMode(); // forgets all ways back
    void SetStatusBarBackMove(std::string key, Action<void()> onClickCallback,
                              StatusBarModeType modeType = StatusBarModeType::BackMove);
    void PopStatusBarBackMove(); // by the screen that closes
    void SetGoodsMode(StatusBarGoodsModeType modeType);
    void SetHomeMove(bool interactibleHomeButton, Action<void()> callback);
    StatusBarModeType StatusBarMode() const { return _statusBarMode; }

    void RefreshAll(bool request); // for a scene that begins; true: asks the servers for the buffs, too

    void SetApCalculateProcess();  // counts the condition points up anew
    void CheckConditionFreeItem(); // ends the unlimited condition when its time is over

    const Ref<StatusBarMenuUI>& MenuUI() const { return _menu; }

    void PacketResultCallback(PacketHeader header, int result) override;

protected:
    void Start() override;
    void OnDestroyed() override;
    void OnPlayerChanged(const PlayerChanges& news) override;

private:
    void Initialize();
    void RefreshProfile();
    void RefreshCondition();
    void RefreshGoods();
    void Hide();
    float LongestMoveTime() const;
    Task<> ApCalculateProcess();
    Task<> ConditionFreeExpirationProcess();

    std::vector<Ref<AppearDisappearMoveUIObject>> _appearDisappearUIObjectList;
    Ref<SceneObject> _uiGroup;
    Ref<StatusBarProfileUI> _profile;
    Ref<StatusBarBuffInfoUI> _buffInfo;
    Ref<StatusBarBackMoveUI> _backMove;
    Ref<StatusBarConditionUI> _condition;
    Ref<StatusBarMenuUI> _menu;
    Ref<StatusBarGoodsUI> _goods;
    Ref<StatusBarShoppingMallGoodsUI> _shoppingmallGoods;

    StatusBarModeType _statusBarMode = StatusBarModeType::None;
    StatusBarGoodsModeType _curGoodsMode = StatusBarGoodsModeType::None;
    TweenHandle _hiding;
    TaskHandle _apCalculateProcess, _conditionFreeExpirationProcess;
};
