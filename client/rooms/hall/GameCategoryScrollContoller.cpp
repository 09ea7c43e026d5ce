/*
 * Lets the player choose the category of a room from a row of icons that scrolls sideways.
 * LoadData builds the row from what is on offer and selects the default. A click on an icon and a
 * step to a neighbour both end in SelectGameMode, which centres the row, marks the cells, writes
 * the name and tells the owner through the callback.
 */
#include "client/rooms/hall/GameCategoryScrollContoller.h"

#include "client/lobby/GuideController.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/rhythm/GameModeResourceUtility.h"
#include "engine/ui/Image.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(GameCategoryScrollItem, _gameModeIconImage, _scaleTransform, _defaultScale, _selectScale,
         _gameModeScrollContoller, OnClickGameMode)
DESCRIBE(GameCategoryScrollContoller, _basewidth, _selectGameModeText, OnClickLeft, OnClickRight, OnClickHelp)

void GameCategoryScrollItem::UpdateContent(GameCategory gameCategory) {
    _currentgameCategory = gameCategory;
    // Compared again here, so a cell that is given another category doesn't keep the look of the
    // one before.
    SetSlectUI(_currentgameCategory == _selectgameCategory);
}

void GameCategoryScrollItem::SelectContent(GameCategory gameCategory) {
    _selectgameCategory = gameCategory;
    SetSlectUI(_currentgameCategory == _selectgameCategory);
}

void GameCategoryScrollItem::OnClickGameMode() { _gameModeScrollContoller->SelectGameMode(_currentgameCategory); }

void GameCategoryScrollItem::SetSlectUI(bool isSelect) {
    const float scale = isSelect ? _selectScale : _defaultScale;
    _scaleTransform->SetLocalScale({scale, scale, 1});
    _gameModeIconImage->SetSprite(isSelect ? GameModeResourceUtility::GetGameCategoryOnIcon(_currentgameCategory)
                                           : GameModeResourceUtility::GetGameCategoryOffIcon(_currentgameCategory));
}

// Whether a new room can have it, or one that there is already.
static bool IsOffered(GameCategory category, bool isGameRoomChange) {
    const CoupleInfo& couple = NetDataManager::PlayerData().Couple;
    switch (category) {
    case GameCategory::None: return false;
    // Parties need a couple that may hold one, and can be chosen only while a room is being
    // created, not for one that exists.
    case GameCategory::WeddingParty: return !isGameRoomChange && couple.IsWeddingPartyValid();
    case GameCategory::LoveParty: return !isGameRoomChange && couple.IsLovePartyValid();
    case GameCategory::DanceBattle_LegendCrew:
    case GameCategory::OneSide_LegendCrew: return !isGameRoomChange;
    case GameCategory::DanceBattle:
    case GameCategory::OneSide:
    case GameCategory::MaxBeat:
    case GameCategory::Popstar:
    case GameCategory::CoupleBattle:
    case GameCategory::Extreme:
    case GameCategory::FreeStyle: return true;
    }
    // Reached by a value that no case names, so a new category isn't offered until it is added
    // above.
    return false;
}

void GameCategoryScrollContoller::LoadData(GameCategory defaultSelectGameCategory,
                                           Action<void(GameCategory)> changeCategoryCallback, bool isGameRoomChange) {
    // Must be in place before SelectGameMode below calls it; the owner thus hears of the default
    // as well.
    _changeCategoryCallback = std::move(changeCategoryCallback);
    CachedScrollRect().SetHorizontalNormalizedPosition(1);
    _tableData.clear();
    for (const auto& resource : GameModeResourceUtility::GameCategoryList())
        if (IsOffered(resource->GameCategory, isGameRoomChange)) _tableData.push_back(resource->GameCategory);
    // The cells have to match the new list before one of them can be centred and selected.
    UpdateContents();
    SelectGameMode(defaultSelectGameCategory);
}

void GameCategoryScrollContoller::SelectGameMode(GameCategory gameCategory) {
    _selectGameCategory = gameCategory;
    SortingCell(SortingCellType::Middle_ItemCenter, gameCategory);
    SelectContent(gameCategory);
    _selectGameModeText->SetText(GameModeResourceUtility::GetGameCategoryName(gameCategory));
    _changeCategoryCallback(gameCategory);
}

void GameCategoryScrollContoller::SelectNeighbour(int step) {
    const int count = static_cast<int>(_tableData.size());
    const auto selected = std::ranges::find(_tableData, _selectGameCategory);
    // This also catches an empty list, so the remainder below is never taken by zero.
    if (selected == _tableData.end()) return SelectGameMode(GameCategory::None);
    // Steps wrap around at both ends. Adding count keeps the sum from going negative, as -1 % 5 is
    // -1 in C++: with 5 categories, a step of -1 from index 0 gives (0 - 1 + 5) % 5 = 4, and a
    // step of 1 from index 4 gives 0.
    SelectGameMode(_tableData[(selected - _tableData.begin() + step + count) % count]);
}

void GameCategoryScrollContoller::OnClickHelp() {
    const GuideType guide = GameModeResourceUtility::GetGameCategoryGuideType(_selectGameCategory);
    // The zero value stands for a category without a guide, and then nothing opens.
    if (guide != GuideType{}) GuideController::Instance()->Show(guide);
}
