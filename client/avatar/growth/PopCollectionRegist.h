/*
 * Declares the popup for a registered collection and the component that holds the text of one
 * bonus line. CreatePopup comes first, then OpenPop with the collection's table row.
 */
#pragma once

#include "client/ui/CelebrationPopUp.h"

class ObtainItemListUI;
class TextLabel;
struct CollectionMasterCSVData;

// A bonus that a collection has brought.
class CollectionRegistInfoUI : public CommonBehaviour {
    COMPONENT(CollectionRegistInfoUI, CommonBehaviour)
public:
    void SetSkillInfo(const std::string& text);

private:
    Ref<TextLabel> _collectionInfoText;
};

// A collection is complete.
class PopCollectionRegist : public CelebrationPopUp {
    COMPONENT(PopCollectionRegist, CelebrationPopUp)
public:
    static Ref<PopCollectionRegist> CreatePopup() {
        return CreateFrom<PopCollectionRegist>("Popup/Collection/PopCollectionRegist");
    }
    // The row is only needed during the call, since no member keeps it.
    void OpenPop(const CollectionMasterCSVData& collectionData);

private:
    void ShowMaterials(const CollectionMasterCSVData& collectionData);

    Ref<TextLabel> _nameText;
    Ref<ObtainItemListUI> _materials;
    Ref<CollectionRegistInfoUI> _collectionInfo; // copied for each bonus
};
