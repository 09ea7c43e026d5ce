#pragma once

#include "client/data/CSVTable.h"
#include "client/storage/packages/ResourceLoad.h"
#include "engine/content/TextAsset.h"

// Tables that aren't among those of CSVDataManager, like the chart of a song:
//
//     auto notes = CSVUtility::LoadListOtherPath<NoteCSVData>(path, package, !chart->IsDefaultResource);
namespace CSVUtility {

// From the path as it is given, in the package or built in. Empty when there is no such file.
template <class T> CSVList<T> LoadListOtherPath(std::string_view filePath, std::string_view bundleName, bool isBundle) {
    Shared<TextAsset> file =
        isBundle ? ResourceLoad::Load<TextAsset>(bundleName, filePath) : ResourceLoad::Load<TextAsset>(filePath);
    return file ? CSVList<T>(file->Text()) : CSVList<T>();
}

} // namespace CSVUtility
