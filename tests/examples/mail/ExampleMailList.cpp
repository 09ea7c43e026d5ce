/*
 * Describes the mail list, which names no members of its own.
 */
#include "tests/examples/mail/ExampleMailList.h"

DESCRIBE(ExampleMailList)
