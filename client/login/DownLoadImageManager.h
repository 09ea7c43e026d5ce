#pragma once

// Players' own pictures, kept on this device.
namespace DownLoadImageManager {

void LoadOffLineData();

} // namespace DownLoadImageManager
