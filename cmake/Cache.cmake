# Precompiled standard headers, and a compiler cache that several build folders and checkouts share.

find_program(CCACHE ccache)
if(CCACHE)
    # Paths are kept relative, and the precompiled header counts by what went into it, not by its bytes: so the same
    # source is compiled once, whatever folder it stands in.
    set(CMAKE_CXX_COMPILER_LAUNCHER ${CMAKE_COMMAND} -E env CCACHE_BASEDIR=${CMAKE_SOURCE_DIR} CCACHE_NOHASHDIR=1
        CCACHE_PCH_EXTSUM=1 CCACHE_SLOPPINESS=pch_defines,time_macros,include_file_mtime,include_file_ctime
        ${CCACHE})
    add_compile_options(-fpch-preprocess -ffile-prefix-map=${CMAKE_SOURCE_DIR}=.)
endif()

set(STANDARD_HEADERS <algorithm> <any> <array> <cstdint> <functional> <map> <memory> <optional> <set> <span>
    <stdexcept> <string> <string_view> <unordered_map> <utility> <variant> <vector>)

function(precompiled_headers target)
    set(headers ${STANDARD_HEADERS} ${ARGN})
    target_precompile_headers(${target} PRIVATE ${headers})
    set_target_properties(${target} PROPERTIES UNITY_BUILD_MODE GROUP)
    set(made_of "${CMAKE_CXX_COMPILER_VERSION} ${CMAKE_BUILD_TYPE} ${SANITIZE} ${headers}")
    file(CONFIGURE OUTPUT ${CMAKE_BINARY_DIR}/CMakeFiles/${target}.dir/cmake_pch.hxx.gch.sum CONTENT "${made_of}")
endfunction()
