#pragma once

#include "client/app/scenes/SceneControllManager.h"
#include "client/app/scenes/SequencePopUpQueue.h"
#include "client/base/CommonBehaviour.h"
#include "protocol/Enums.h"
#include "protocol/PacketHeader.h"

class IAppearDisappearObject;

// Spare: no screen uses it yet.
// Told when the proportions of the screen have changed.
struct IScreenSizeCheckerInterface {
    virtual ~IScreenSizeCheckerInterface() = default;
    virtual void OnChangeScreenSize() = 0;
};

// The controller of a scene, on an object of its content. It holds what belongs to the scene as a whole: its open
// popups, what the back key does, how high things are stacked, and the reaction to the servers. Overriding hooks call
// the base's.
class SceneBase : public CommonBehaviour {
    COMPONENT(SceneBase, CommonBehaviour)
public:
    explicit SceneBase(SceneType sceneType) : _sceneType(sceneType) {}
    static Ref<SceneBase> Current(); // none between two scenes
    SceneType GetSceneType() const { return _sceneType; }

    // The newest popup is on top. One that is already on the stack keeps its place.
    void AddPopUp(const Ref<IPopUp>& popup);
    void RemovePopUp(const Ref<IPopUp>& popup);
    bool HasPopUp() const;
    void AllClosePopUp();

    // Scenes queue what shall greet the player and start the sequence when they have faded in.
    void AddSequencePopUp(SequencePopUpQueue::OpenPop onOpenPop) { _sequencePopUpQueue.Add(std::move(onOpenPop)); }
    Task<> StartSequencePopUp() { return _sequencePopUpQueue.Play(); }
    void RemoveAllSequencePopUp() { _sequencePopUpQueue.Clear(); }

    // Does nothing while the player has to wait: loading block, fade, scene change.
    void CheckEscape();

    // The parts of the screen that have slid in, so that all can leave at once.
    void AddAppearDisappear(const Ref<IAppearDisappearObject>& object);
    void RemoveAppearDisappear(const Ref<IAppearDisappearObject>& object);
    float GetMaxAppearDisappearDurationTime() const;
    virtual void AllDisappearAction(); // spare: a scene that is left goes behind the fade

    // How high things are stacked in each sorting layer.
    void AddSortingLayerAndOrder(const Ref<SceneObject>& object, int sortingLayerID, int sortingOrder);
    void RemoveSortingLayerAndOrder(const Ref<SceneObject>& object);
    int GetMaxSortingOrder(int sortingLayerID) const; // where the next popup begins: well above everything there

    void AddScreenSizePopupList(const Ref<IScreenSizeCheckerInterface>& listener);
    void RemoveScreenSizePopupList(const Ref<IScreenSizeCheckerInterface>& listener);

    // Where the player finds everything anew after the loss of an answer: here, as if he had just entered the scene.
    // None where he has to stay; then its screens follow PlayerChanges::Everything.
    virtual SceneType SceneAnew() const { return _sceneType; }

    // The player wants to go to another scene, by whatever way. From some he is asked something before: then the task
    // ends with his answer, and the change has begun, or he stays.
    virtual TaskHandle LeaveFor(SceneType target);

    // Whoever dances isn't kept waiting by what was asked before: no loading block comes over such a scene, and of a
    // loss he reads in the next one.
    virtual bool IsUndisturbed() const { return false; }

    // The scene is left: the screen is dark, its objects still live. Popups aren't closed; they go with the scene.
    virtual void SceneExit();

    // Only the Loading scene keeps the next scene waiting.
    virtual bool LoadedDone() const { return true; }
    virtual void SceneLoaded() {}
    virtual void SceneDestroy() {}
    virtual void NextSceneProgress(float progress) {}
    virtual void SceneDone() {}

protected:
    void Wake() override;
    void Start() override;
    void Update() override;

    virtual bool AllowsMultiTouch() const { return false; }

    // The back key with no popup open: asks whether to quit.
    virtual void EscapeInput();

    // After the data are up to date and the screens that asked for this result have been told.
    virtual void OnPacketResult(PacketHeader header, int result) {}
    virtual void OnNetworkError(PacketHeader header, const std::string& errorMsg) {}
    // Without the session server the game can't go on: back to the title. A scene that can't do without another
    // server leaves with SceneLoader::LeadAway as well.
    virtual void OnNetworkDisconnectError(NetServiceType serviceType, ProtocolType protocolType);
    virtual void ScreenSizeChangeCallback(float currentRatio); // height by width

private:
    SceneType _sceneType;
    std::vector<Ref<IPopUp>> _popUpList;                           // the newest first
    std::vector<Ref<IAppearDisappearObject>> _appeardisappearList; // the newest first
    std::vector<Ref<IScreenSizeCheckerInterface>> _screenSizeChangePopupList;
    std::map<int, std::unordered_map<Ref<SceneObject>, int>> _sortingLayerAndOrderInfo;
    SequencePopUpQueue _sequencePopUpQueue;
};

// Stands in the class of a scene's controller, after COMPONENT, and makes the scene known:
//
//     class LogoScene : public SceneBase {
//         COMPONENT(LogoScene, SceneBase)
//         SCENE_INFO(LogoScene, Logo)
#define SCENE_INFO(Type, Name)                                                                                         \
public:                                                                                                                \
    Type() : Base(SceneType::Name) {}                                                                                  \
                                                                                                                       \
private:                                                                                                               \
    inline static const bool _isSceneRegistered = SceneControllManager::Register(SceneType::Name, #Name);
