# Each feature has a file of its own in content/Texts. All together are the downloaded language table; those in Early/ can
# show before the first download, and are built in as well.
function(kivendo_texts table folder)
    file(GLOB_RECURSE sources CONFIGURE_DEPENDS ${CMAKE_SOURCE_DIR}/content/${folder}/*.csv)
    get_filename_component(parent ${table} DIRECTORY)
    add_custom_command(OUTPUT ${table} DEPENDS ${sources} VERBATIM
        COMMAND ${CMAKE_COMMAND} -E make_directory ${parent}
        COMMAND awk "NR <= 2 || FNR > 2" ${sources} > ${table})
    kivendo_generated(${table})
endfunction()

kivendo_texts(${CMAKE_BINARY_DIR}/content/TableData/Common/Language.csv Texts/Early)
kivendo_texts(${CMAKE_BINARY_DIR}/content/packages/TableData/Common/Language.csv Texts)
