#pragma once

#include "client/base/CommonBehaviour.h"
#include "client/data/CSVTable.h"
#include "client/data/tables/NpcTables.h"

class Image;
class Sprite;
class TextLabel;
class UserProfileUI;
struct LordOfStarSupportData;

// A place in the team that the player puts together for a star episode: a friend, somebody of the computer's, or
// nobody.
class LordOfStarAvatarInfoSlot : public CommonBehaviour {
    COMPONENT(LordOfStarAvatarInfoSlot, CommonBehaviour)
public:
    void Open();
    void ClearUI(bool isEmpty); // false: somebody can still come
    void SetAvatarProile(const LordOfStarSupportData& support);
    void SetAvatarProile(const TableRow<NpcCSVData>& npcData); // none: empty

private:
    void ShowPerson(const std::string& name, int grade);

    Ref<Image> _bgImage;
    std::vector<Shared<Sprite>> _bgSprite; // with somebody, and without
    Ref<TextLabel> _emptyText, _avatarNickName;
    Ref<UserProfileUI> _avatarProfile;
    Ref<Image> _avatarGrade;
};
