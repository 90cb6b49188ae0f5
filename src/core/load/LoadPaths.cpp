/*
 * Starts in normal mode, with no resource root and no versions known.
 */
#include "core/load/LoadPaths.h"

int LoadPaths::LOAD_MODE = NORMAL_LOAD;
std::string LoadPaths::RES_ROOT_PATH;
std::string LoadPaths::MD5_UPDATE_PATH = "assets/";
std::map<std::string, int> LoadPaths::RESOURCE_LIST;
Value::Map LoadPaths::MODIFIED;
