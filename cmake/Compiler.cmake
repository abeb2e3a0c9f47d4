# Warnings, sanitizers and faster builds, for every target of the project.

option(CLIENT_SANITIZE "Find memory errors and undefined behaviour while running" OFF)

add_compile_options(-Wall -Wextra -Wpedantic -Woverloaded-virtual -Werror)
add_compile_options(-Wno-missing-field-initializers) # Rows name the fields that differ from their defaults.
if(CMAKE_CXX_COMPILER_ID STREQUAL GNU)
    add_compile_options(-Wshadow=local) # Clang knows only stricter forms.
    if(CMAKE_BUILD_TYPE STREQUAL Release)
        # GCC 12 finds these in its own strings.
        add_compile_options(-Wno-restrict -Wno-maybe-uninitialized -Wno-stringop-overflow -Wno-array-bounds)
    endif()
endif()

if(CLIENT_SANITIZE)
    add_compile_options(-fsanitize=address,undefined -fno-sanitize-recover=undefined -fno-omit-frame-pointer)
    add_link_options(-fsanitize=address,undefined)
endif()

find_program(CCACHE_PROGRAM ccache)
if(CCACHE_PROGRAM)
    # Without these it compiles whatever uses precompiled headers anew, or reads them whole each time.
    set(CMAKE_CXX_COMPILER_LAUNCHER
        ${CMAKE_COMMAND} -E env CCACHE_SLOPPINESS=pch_defines,time_macros CCACHE_INODECACHE=true ${CCACHE_PROGRAM})
endif()

find_program(MOLD_PROGRAM mold)
if(MOLD_PROGRAM)
    add_link_options(-fuse-ld=mold)
endif()

# Parses the standard headers that nearly every file reads once for a whole target. Changing them costs time and
# nothing else: every file still includes what it uses.
function(precompile_headers target)
    target_precompile_headers(${target} PRIVATE
        <algorithm> <array> <cmath> <cstdint> <functional> <map> <memory> <optional> <stdexcept> <string>
        <string_view> <utility> <vector> ${ARGN})
endfunction()
