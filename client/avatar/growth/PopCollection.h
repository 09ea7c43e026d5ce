#pragma once

#include "client/net/IPacketCallbackBase.h"
#include "client/player/FollowsPlayer.h"
#include "client/ui/PopUpBase.h"

class CollectionApplySkill;
class CollectionFilter;
class CollectionTabScrollController;
class Image;
class TextLabel;
class Toggle;

// The collection book: the collections of each kind, how many are complete, and what they give.
class PopCollection : public FollowsPlayer<PopUpBase>, public IPacketCallbackBase {
    COMPONENT(PopCollection, FollowsPlayer<PopUpBase>)
    PACKET_CALLBACK(COLLECTION_MINOR::RegistCollection)
public:
    // The first four show the collections of the category with the same number.
    enum class TabType : int { None, Costume, Event, Couple, DanecerGrade, Favorite };

    static Ref<PopCollection> CreatePopup() { return CreateFrom<PopCollection>("Popup/Collection/PopCollection"); }
    void Open();
    void ClosePopUp(bool isUnconditional) override; // an open filter first
    void PacketResultCallback(PacketHeader header, int result) override;

protected:
    void OnPlayerChanged(const PlayerChanges& news) override {
        if (news.Collections) UpdateAttainmentRate();
    }

private:
    void OnSelectTab(TabType tabType);
    void UpdateAttainmentRate();
    void UpdateTabButtonRedDot();
    void OnClickFilterPop();
    void OnClickGuide();

    std::vector<Ref<Toggle>> _tabs;         // in the order of their types
    std::vector<Ref<SceneObject>> _redDots; // of the tabs
    Ref<CollectionTabScrollController> _tabScrollController;
    Ref<CollectionApplySkill> _collectionApplySkill;
    Ref<CollectionFilter> _filter;
    Ref<TextLabel> _attainmentText, _gaugeCountText;
    Ref<Image> _attainmentImage;
    Ref<Transform> _tutorial_phase1_object, _tutorial_phase2_object;
};
DESCRIBED_ENUM(PopCollection::TabType)
