#pragma once

#include "client/data/CSVTable.h"
#include "client/data/tables/ItemTables.h"

class Image;
namespace Messages {
struct ProfileInfo;
}

// The frames around profile pictures.
namespace UserProfileUtility {

constexpr int64_t DefaultProfileFrameIndex = 0;

// Of an unknown frame nothing changes.
void GetProfileFrame(const Ref<Image>& profileFrameImage, const Messages::ProfileInfo& profileInfo);
void GetProfileFrame(const Ref<Image>& profileFrameImage, int64_t index);
void GetProfileFrameDefault(const Ref<Image>& profileFrameImage);
void ClearProfileFrame(const Ref<Image>& profileFrameImage); // stops its movement

TableRow<ItemUserProfileFrameCSVData> GetItemUserProfileFrameTableData(int64_t index);
constexpr bool IsDefaultProfileFrameIndex(int64_t index) { return index <= DefaultProfileFrameIndex; }

} // namespace UserProfileUtility
