/*
 * Describes the popup's component with its ID and PW input fields.
 */
#include "client/login/account/PublisherAccountPopUp.h"

#include "engine/ui/InputField.h"

DESCRIBE(PublisherAccountPopUp, _inputField_ID, _inputField_PW)
