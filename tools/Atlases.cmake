# A folder of content/ that holds an Atlas.txt becomes one picture with its table, at the same path in the generated content:
# the sprite "Look/Icon/close" is drawn in content/Look/Icon/close.svg. The file begins with the pixels for a unit: 2, or 1
# for what is soft anyway.
kivendo_tool(kivendo-atlas Atlas.cpp)
target_link_libraries(kivendo-atlas PRIVATE ${PUGIXML})
kivendo_tool(kivendo-atlas-picture AtlasPicture.cpp)
target_link_libraries(kivendo-atlas-picture PRIVATE art ${PUGIXML})

function(kivendo_atlas folder)
    set(source ${CMAKE_SOURCE_DIR}/content/${folder})
    set(result ${CMAKE_BINARY_DIR}/content/${folder})
    set(together ${CMAKE_CURRENT_BINARY_DIR}/atlas/${folder}.svg)
    set(styles ${CMAKE_SOURCE_DIR}/content/Look/Styles.xml)
    file(READ ${source}/Atlas.txt text)
    string(REGEX MATCH "^[0-9]+" pixels_per_unit "${text}")
    set_property(DIRECTORY APPEND PROPERTY CMAKE_CONFIGURE_DEPENDS ${source}/Atlas.txt)
    foreach(file ${result} ${together})
        get_filename_component(parent ${file} DIRECTORY)
        file(MAKE_DIRECTORY ${parent})
    endforeach()
    file(GLOB_RECURSE drawings CONFIGURE_DEPENDS ${source}/*.svg)
    file(GLOB shared CONFIGURE_DEPENDS ${source}/../_*.svg)
    add_custom_command(OUTPUT ${together} ${result}.spriteatlas DEPENDS kivendo-atlas ${styles} ${drawings} ${shared}
        COMMAND kivendo-atlas ${source} ${styles} ${pixels_per_unit} ${together} ${result}.spriteatlas)
    add_custom_command(OUTPUT ${result}.png DEPENDS kivendo-atlas-picture ${together}
        COMMAND kivendo-atlas-picture ${together} ${pixels_per_unit} ${result}.png)
    if(folder MATCHES "^packages/")
        kivendo_generated(${result}.png ${result}.spriteatlas)
    else()
        kivendo_generated(BUILT_IN ${result}.png ${result}.spriteatlas)
    endif()
endfunction()

file(GLOB_RECURSE atlases RELATIVE ${CMAKE_SOURCE_DIR}/content CONFIGURE_DEPENDS ${CMAKE_SOURCE_DIR}/content/Atlas.txt)
foreach(atlas ${atlases})
    get_filename_component(folder ${atlas} DIRECTORY)
    kivendo_atlas(${folder})
endforeach()
