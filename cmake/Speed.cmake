# What makes building fast: precompiled standard headers, files compiled in batches, and a compiler cache that several
# build folders and checkouts share.

find_program(CCACHE ccache)
if(CCACHE)
    # Paths are kept relative, and the precompiled header counts by what went into it, not by its bytes: so the same
    # source is compiled once, whatever folder it stands in.
    set(CMAKE_CXX_COMPILER_LAUNCHER ${CMAKE_COMMAND} -E env CCACHE_BASEDIR=${CMAKE_SOURCE_DIR} CCACHE_NOHASHDIR=1
        CCACHE_DEPEND=1 CCACHE_PCH_EXTSUM=1
        CCACHE_SLOPPINESS=pch_defines,time_macros,include_file_mtime,include_file_ctime ${CCACHE})
    add_compile_options(-fpch-preprocess -ffile-prefix-map=${CMAKE_SOURCE_DIR}=.)
endif()

set(STANDARD_HEADERS <algorithm> <any> <array> <cstdint> <functional> <map> <memory> <optional> <set> <span>
    <stdexcept> <string> <string_view> <unordered_map> <utility> <variant> <vector>)

option(BATCHES "Compile several files as one" ON)
if(BATCHES)
    if(SANITIZE)
        set(all all)
    endif()
    execute_process(COMMAND scripts/batches ${all} WORKING_DIRECTORY ${CMAKE_SOURCE_DIR}
        OUTPUT_FILE ${CMAKE_BINARY_DIR}/batches.cmake COMMAND_ERROR_IS_FATAL ANY)
    include(${CMAKE_BINARY_DIR}/batches.cmake)
    add_compile_options(-Wno-subobject-linkage) # to the compiler, a file in a batch is a header
endif()

# For each target, when it has all of its files. Further headers are for this one only.
function(compile_fast target)
    set(headers ${STANDARD_HEADERS} ${ARGN})
    target_precompile_headers(${target} PRIVATE ${headers})
    set(made_of "${CMAKE_CXX_COMPILER_VERSION} ${CMAKE_BUILD_TYPE} ${SANITIZE} ${headers}")
    file(CONFIGURE OUTPUT ${CMAKE_BINARY_DIR}/CMakeFiles/${target}.dir/cmake_pch.hxx.gch.sum CONTENT "${made_of}")

    get_target_property(files ${target} SOURCES)
    set_property(DIRECTORY APPEND PROPERTY CMAKE_CONFIGURE_DEPENDS ${files}) # what changes leaves its batch
    set(sources)
    set(batches)
    foreach(file ${files})
        get_source_file_property(batch ${file} BATCH)
        if(batch)
            get_filename_component(file ${file} ABSOLUTE)
            file(RELATIVE_PATH file ${CMAKE_SOURCE_DIR} ${file})
            string(APPEND files_of_${batch} "#include \"${file}\"\n")
            list(APPEND batches ${batch})
        else()
            list(APPEND sources ${file})
        endif()
    endforeach()
    list(REMOVE_DUPLICATES batches)
    foreach(batch ${batches})
        set(source ${CMAKE_BINARY_DIR}/batches/${target}/${batch}.cpp)
        file(CONFIGURE OUTPUT ${source} CONTENT "${files_of_${batch}}")
        set_source_files_properties(${source} PROPERTIES INCLUDE_DIRECTORIES ${CMAKE_SOURCE_DIR})
        list(APPEND sources ${source})
    endforeach()
    set_target_properties(${target} PROPERTIES SOURCES "${sources}")
endfunction()
