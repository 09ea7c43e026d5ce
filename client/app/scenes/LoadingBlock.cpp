/*
 * Holds a loading item whose condition is never true, so the wait lasts until the destructor
 * clears it.
 */
#include "client/app/scenes/LoadingBlock.h"

#include "client/app/GameManager.h"
#include "client/app/scenes/LoadingBlockUtility.h"

LoadingBlock::LoadingBlock()
    : _item(LoadingBlockUtility::Loading(&GameManager::Instance().GetObject(), {[] { return false; }})) {}

LoadingBlock::~LoadingBlock() { LoadingBlockUtility::Clear(_item, /*callOnStopLoading=*/false); }
