#include "client/avatar/growth/PopCollectionRegist.h"

#include "client/app/sound/SoundManager.h"
#include "client/avatar/growth/CollectionUtility.h"

DESCRIBE(CollectionRegistInfoUI, _collectionInfoText)
DESCRIBE(PopCollectionRegist, _nameText, _collectionInfo)

void CollectionRegistInfoUI::SetSkillInfo(const std::string& text) { _collectionInfoText->SetText(text); }

void PopCollectionRegist::OpenPop(const CollectionMasterCSVData& collectionData) {
    Celebrate();
    SoundManager::Instance().Play(FXSound::Grade_get);
    _nameText->SetText(LanguageUtility::GetDescription(collectionData.CollectionNameCode));
    for (const auto& skill : CollectionUtility::GetCollectionSkillGroupList(collectionData.SkillGroupId)) {
        Ref<CollectionRegistInfoUI> line = Instantiate(_collectionInfo, _collectionInfo->GetObject().Parent());
        line->SetSkillInfo(CollectionUtility::GetSkillText("collection_success", *skill));
        line->GetObject().SetActive(true);
    }
}
