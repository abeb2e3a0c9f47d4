# embed_files(TARGET FILE...) compiles data files into a library. The program
# reads them back by their path below data/, see src/utils/EmbeddedFile.h.
function(embed_files target)
    set(assembly ".section .rodata\n")
    set(declarations "")
    set(rows "")
    foreach(file IN LISTS ARGN)
        string(MAKE_C_IDENTIFIER "embedded_${file}" symbol)
        string(APPEND assembly
            ".global ${symbol}\n.global ${symbol}_end\n"
            "${symbol}:\n.incbin \"${CMAKE_CURRENT_SOURCE_DIR}/${file}\"\n${symbol}_end:\n.byte 0\n")
        string(APPEND declarations "extern \"C\" const char ${symbol}[];\nextern \"C\" const char ${symbol}_end[];\n")
        string(APPEND rows "    {\"${file}\", ${symbol}, ${symbol}_end},\n")
    endforeach()
    string(APPEND assembly ".section .note.GNU-stack,\"\",%progbits\n")

    set(folder ${CMAKE_CURRENT_BINARY_DIR}/embedded)
    file(CONFIGURE OUTPUT ${folder}/${target}.S CONTENT "${assembly}" @ONLY)
    file(CONFIGURE OUTPUT ${folder}/${target}.cpp CONTENT
"#include \"utils/EmbeddedFile.h\"\n\n${declarations}
const EmbeddedFile embeddedFiles[] = {\n${rows}};
const std::size_t embeddedFileCount = std::size(embeddedFiles);\n" @ONLY)

    set(files ${ARGN})
    list(TRANSFORM files PREPEND ${CMAKE_CURRENT_SOURCE_DIR}/)
    set_source_files_properties(${folder}/${target}.S PROPERTIES OBJECT_DEPENDS "${files}")
    add_library(${target} STATIC ${folder}/${target}.S ${folder}/${target}.cpp)
    target_include_directories(${target} PRIVATE ${CMAKE_SOURCE_DIR}/src)
endfunction()
