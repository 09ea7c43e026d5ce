/*
 * Registers a manager from the base constructor, before its derived part exists.
 */
#include "client/app/BaseManager.h"

#include "client/app/GameManager.h"

BaseManager::BaseManager() { GameManager::Instance().AddManagerInterface(*this); }
