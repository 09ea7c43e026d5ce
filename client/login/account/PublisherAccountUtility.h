#pragma once

// Spare: no screen uses it yet.
// This edition of the game has no rules for accounts of the publisher.
class PublisherAccountUtility {};
