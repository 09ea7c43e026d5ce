#pragma once

#include "client/net/PacketCallbackBase.h"
#include "protocol/PacketHeader.h"

class Button;
class FamSceneFindFamScrollController;
class InputField;
class TextLabel;

// Fams for who has none: the recommended ones, those that anybody may join, or the one that he has searched for.
class FamSceneFindFamPanel : public PacketCallbackBase {
    COMPONENT(FamSceneFindFamPanel, PacketCallbackBase)
    PACKET_CALLBACK(FAM_MINOR::JoinFam, FAM_MINOR::SearchFam)
public:
    void Open();
    void Close();
    void PacketResultCallback(PacketHeader header, int result) override;

private:
    void UpdateScrollList();
    void SetSearchMode(bool isSearchMode);
    void UpdateFreeJoinCheckUI();
    void OnInputEndSearch(const std::string& famName);
    void OnClickFamSearchOff();
    void OnClickFreeJoinType();
    void OnClickCreateFam();
    void OnClickFamGuide();

    Ref<FamSceneFindFamScrollController> _findFamScrollController;
    Ref<SceneObject> _emptyFamObject;
    Ref<TextLabel> _emptyFamText;
    Ref<InputField> _searchInputField;
    Ref<Button> _searchOffBtn;
    Ref<SceneObject> _freeJoinCheckObject;

    bool _isSearchMode = false, _isFreeJoinType = false;
};
