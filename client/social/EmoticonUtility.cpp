#include "client/social/EmoticonUtility.h"

#include "client/storage/packages/ResourceLoad.h"

// Passes three folder names in turn to ResourceLoad, which clears bundles by their beginning.
void EmoticonUtility::ClearEmoticonBundle() {
    for (const char* folder : {"Avatar/Emoticon", "Thumbnail/Avatar/Emoticon", "Avatar/Emoticon/SpeechBubble"})
        ResourceLoad::ClearStartsWithBundle(folder);
}
