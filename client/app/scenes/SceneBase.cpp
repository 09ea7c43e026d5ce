/*
 * Does what all scenes have in common. On waking, a scene makes itself known to the scene manager,
 * and from then on Current can find it. Update sends the back key to the newest popup or, without
 * one, to EscapeInput. Popups, sliding parts and stacking orders enter themselves and are removed
 * again, while SceneExit clears these lists when the scene is left. The lists hold references that
 * turn null when an object is destroyed, so each use drops or skips those.
 */
#include "client/app/scenes/SceneBase.h"

#include "client/app/GameManager.h"
#include "client/app/language/LanguageUtility.h"
#include "client/app/scenes/FadeInOut.h"
#include "client/app/scenes/LoadingBlockUtility.h"
#include "client/app/scenes/SceneLoader.h"
#include "client/app/screen/ScreenSizeChecker.h"
#include "client/net/NetPacketChecker.h"
#include "client/ui/IAppearDisappearObject.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "client/ui/messages/SnackMessageUtility.h"
#include "engine/app/Engine.h"
#include "engine/input/Input.h"
#include "engine/scene/SceneWorld.h"

DESCRIBE(SceneBase)

namespace {

// The newest comes first; what is listed keeps its place. Those that were destroyed are dropped on the way.
template <class T> void Add(std::vector<Ref<T>>& list, const Ref<T>& entry) {
    std::erase(list, nullptr);
    if (entry && std::ranges::find(list, entry) == list.end()) list.insert(list.begin(), entry);
}

// Tells whether the entry was listed; RemovePopUp depends on that.
template <class T> bool Remove(std::vector<Ref<T>>& list, const Ref<T>& entry) {
    std::erase(list, nullptr);
    return std::erase(list, entry);
}

} // namespace

// Null as long as GameManager isn't awake, so callers have to check.
Ref<SceneBase> SceneBase::Current() { return GameManager::IsAwake() ? GameManager::SceneCtr().GetScene() : nullptr; }

void SceneBase::Wake() {
    CommonBehaviour::Wake();
    GameManager::SceneCtr().UseScene(_sceneType);
    GameManager::SceneCtr().AddScene(*this);
    // The Loading scene is only a stop on the way, so its waking is no arrival.
    if (_sceneType != SceneType::Loading) SceneLoader::OnArrived();
    Input::SetMultiTouch(AllowsMultiTouch());
    // Not in Start: the servers are heard once before that, and the end of a connection is told only once.
    NetPacketChecker::Instance().onSocketServiceDisConnectError.Add(this, &SceneBase::OnNetworkDisconnectError);
}

void SceneBase::Start() {
    CommonBehaviour::Start();
    NetPacketChecker& packets = NetPacketChecker::Instance();
    packets.onPacketRecv.Add(this, &SceneBase::OnPacketResult);
    packets.onServiceNetworkError.Add(this, &SceneBase::OnNetworkError);
    ScreenSizeChecker::ScreenSizeChangeAction.Add(this, &SceneBase::ScreenSizeChangeCallback);
}

void SceneBase::Update() {
    CommonBehaviour::Update();
    if (Input::KeyDown(KeyCode::Escape)) CheckEscape();
}

void SceneBase::CheckEscape() {
    // IsFade is also true under the cover of the start, before any fade has begun, so the key does
    // nothing there.
    bool isFading = FadeInOut::Instance() && FadeInOut::Instance()->IsFade();
    if (LoadingBlockUtility::IsLoading() || isFading || SceneLoader::IsSceneLoad()) return;
    // Must come before the test for an empty list: a destroyed popup at the front would otherwise
    // be called, or keep EscapeInput from its turn.
    std::erase(_popUpList, nullptr);
    if (_popUpList.empty())
        EscapeInput();
    else
        _popUpList.front()->ClosePopUp(/*isUnconditional=*/false);
}

void SceneBase::EscapeInput() {
    MessageBoxUtility::MessageBoxConfirmCancel(LanguageUtility::GetDescription("app_exit_confirm"), &Engine::Quit);
}

// Nothing is asked here, so the change begins at once and there is no task to wait for.
TaskHandle SceneBase::LeaveFor(SceneType target) {
    SceneLoader::SceneLoad(target);
    return {};
}

void SceneBase::AddPopUp(const Ref<IPopUp>& popup) { Add(_popUpList, popup); }

// The queue hears only of popups that were on the stack, so removing one twice reports it once.
void SceneBase::RemovePopUp(const Ref<IPopUp>& popup) {
    if (Remove(_popUpList, popup)) _sequencePopUpQueue.OnPopUpClosed(popup);
}

// Can't drop destroyed entries, being const, so it looks for a live one instead of testing for an
// empty list.
bool SceneBase::HasPopUp() const {
    return std::ranges::any_of(_popUpList, [](const Ref<IPopUp>& popup) { return popup != nullptr; });
}

void SceneBase::AllClosePopUp() {
    // Goes through a copy, because a popup takes itself off the list as it closes.
    for (const Ref<IPopUp>& popup : std::vector(_popUpList))
        if (popup) popup->ClosePopUp(/*isUnconditional=*/true);
}

// The popups go with the scene, but for those on objects that stay for the whole run.
void SceneBase::SceneExit() {
    MessageBoxUtility::MessageBoxClear();
    SnackMessageUtility::SnackMessageClear();
    // The list is emptied first. A popup that takes itself off while closing is then no longer
    // found, and the sequence queue isn't told of it.
    for (const Ref<IPopUp>& popup : std::exchange(_popUpList, {}))
        if (const Ref<Component> part = popup.As<Component>();
            part && SceneWorld::Instance().IsSurvivor(part->GetObject()))
            Errors::Guard("a popup at the end of a scene", [&] { popup->ClosePopUp(/*isUnconditional=*/true); });
    _appeardisappearList.clear();
    _sortingLayerAndOrderInfo.clear();
}

void SceneBase::OnNetworkDisconnectError(NetServiceType serviceType, ProtocolType) {
    // The loss of any other server is left to the scenes that override this.
    if (serviceType != NetServiceType::FrontEnd) return;
    // Asked for on the way, the box waits for the title. Before, it would go with this scene, unread.
    if (SceneLoader::LeadAway(SceneType::Title))
        MessageBoxUtility::MessageBoxConfirm(LanguageUtility::GetDescription("error_msg_tcpip"));
}

void SceneBase::AddAppearDisappear(const Ref<IAppearDisappearObject>& object) { Add(_appeardisappearList, object); }
void SceneBase::RemoveAppearDisappear(const Ref<IAppearDisappearObject>& object) {
    Remove(_appeardisappearList, object);
}

// The time until the slowest part is done if all move at once: 0.2 and 0.5 give 0.5. Without parts
// it is 0.
float SceneBase::GetMaxAppearDisappearDurationTime() const {
    float longest = 0;
    for (const Ref<IAppearDisappearObject>& object : _appeardisappearList)
        if (object) longest = std::max(longest, object->DurationTime());
    return longest;
}

void SceneBase::AllDisappearAction() {
    // A copy, since parts may remove themselves meanwhile. The list has the newest first, so going
    // backwards lets the oldest leave first.
    std::vector<Ref<IAppearDisappearObject>> shown = _appeardisappearList;
    for (auto object = shown.rbegin(); object != shown.rend(); ++object)
        if (*object) (*object)->DisAppear(/*isUnconditional=*/false);
}

// An object has one order in each layer, and adding it again replaces that. It may stand in
// several layers, so the removal goes through all of them.
void SceneBase::AddSortingLayerAndOrder(const Ref<SceneObject>& object, int sortingLayerID, int sortingOrder) {
    _sortingLayerAndOrderInfo[sortingLayerID][object] = sortingOrder;
}

void SceneBase::RemoveSortingLayerAndOrder(const Ref<SceneObject>& object) {
    for (auto& [layer, orders] : _sortingLayerAndOrderInfo) orders.erase(object);
}

// Orders of 20 and 250 give 350. An empty or unknown layer gives 100, and so does one with only
// negative orders, as the search begins at 0.
int SceneBase::GetMaxSortingOrder(int sortingLayerID) const {
    constexpr int LayerOrderDistance = 100;
    int highest = 0;
    if (auto layer = _sortingLayerAndOrderInfo.find(sortingLayerID); layer != _sortingLayerAndOrderInfo.end())
        for (const auto& [object, order] : layer->second)
            if (object) highest = std::max(highest, order);
    return highest + LayerOrderDistance;
}

// Unlike the popups, a listener that is added twice is listed twice and told twice; one removal
// takes out both entries.
void SceneBase::AddScreenSizePopupList(const Ref<IScreenSizeCheckerInterface>& listener) {
    _screenSizeChangePopupList.push_back(listener);
}

void SceneBase::RemoveScreenSizePopupList(const Ref<IScreenSizeCheckerInterface>& listener) {
    std::erase(_screenSizeChangePopupList, listener);
}

void SceneBase::ScreenSizeChangeCallback(float) {
    // The copy lets listeners add or remove entries while they are told. One that is removed
    // during the round but still lives is told all the same.
    for (const Ref<IScreenSizeCheckerInterface>& listener : std::vector(_screenSizeChangePopupList))
        if (listener) listener->OnChangeScreenSize();
}
