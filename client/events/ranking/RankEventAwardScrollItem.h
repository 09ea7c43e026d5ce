/*
 * Declares the list cell for one place of a ranking, which also serves as the player's own row
 * above the list.
 */
#pragma once

#include "client/events/ranking/RankEventAwardScrollController.h"

class Image;
class Sprite;
class TextLabel;
class UserProfileUI;

class RankEventAwardScrollItem : public TableViewCell<RankEventAwardScrollItemData> {
    COMPONENT(RankEventAwardScrollItem, TableViewCell<RankEventAwardScrollItemData>)
public:
    void UpdateContent(const RankEventAwardScrollItemData& data) override;

private:
    // Draws the place as a sprite or a text, and the marker for its change.
    void ShowRank(const RankEventAwardScrollItemData& data);

    Ref<Image> _rankImg, _rankChangeStateImg, _dancerGradeImage;
    Ref<TextLabel> _rankText, _nicknameText, _missionCountText;
    std::vector<Shared<Sprite>> _rankSprites;     // of the first three places
    std::vector<Shared<Sprite>> _stateSpriteInfo; // by RankingEventRankMarkerType
    // Of _defaultGroup and _emptyGroup one is shown, by whether somebody holds the place; _ownRow
    // depends only on IsMe.
    Ref<SceneObject> _ownRow, _defaultGroup, _emptyGroup;
    Ref<UserProfileUI> _userProflieUI;
};
