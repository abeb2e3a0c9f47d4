# Warnings, sanitizers and faster builds, for every target of the project.

option(CLIENT_SANITIZE "Find memory errors and undefined behaviour while running" OFF)

add_compile_options(-Wall -Wextra -Wpedantic -Wshadow=local -Woverloaded-virtual -Werror)
add_compile_options(-Wno-missing-field-initializers) # Rows name the fields that differ from their defaults.
if(CMAKE_CXX_COMPILER_ID STREQUAL GNU AND CMAKE_BUILD_TYPE STREQUAL Release)
    add_compile_options(-Wno-restrict -Wno-maybe-uninitialized) # GCC 12 finds both in its own strings.
endif()

if(CLIENT_SANITIZE)
    add_compile_options(-fsanitize=address,undefined -fno-sanitize-recover=undefined -fno-omit-frame-pointer)
    add_link_options(-fsanitize=address,undefined)
endif()

find_program(CCACHE_PROGRAM ccache)
if(CCACHE_PROGRAM)
    set(CMAKE_CXX_COMPILER_LAUNCHER ${CCACHE_PROGRAM})
endif()

find_program(MOLD_PROGRAM mold)
if(MOLD_PROGRAM)
    add_link_options(-fuse-ld=mold)
endif()
