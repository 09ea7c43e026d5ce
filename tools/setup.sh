# Sourced by ./play and ./test: installs what is missing, and builds.

folder=$(cd "$(dirname "${BASH_SOURCE[0]}")/.." && pwd)

install_missing() {
    local wanted missing
    wanted=$(grep -v '^#' "$folder/packages.txt")
    missing=$(comm -23 <(sort <<<"$wanted") \
        <(dpkg-query -W -f '${db:Status-Status} ${Package}\n' $wanted 2>/dev/null | sed -n 's/^installed //p' | sort -u))
    [ -n "$missing" ] || return 0
    echo "Installing:" $missing
    local as_root=()
    if [ "$(id -u)" -ne 0 ]; then
        as_root=(sudo)
        command -v sudo >/dev/null || { echo "Not root and no sudo here. Have an administrator install:" $missing; exit 1; }
    fi
    "${as_root[@]}" apt-get update -qq &&
        "${as_root[@]}" env DEBIAN_FRONTEND=noninteractive apt-get install -y -qq --no-install-recommends $missing >/dev/null ||
        { echo "These packages could not be installed. Is this Debian 12, Ubuntu 24.04 or newer, and online?"; exit 1; }
}

# build FOLDER TARGET [option…]
build() {
    local build=$folder/build/$1 target=$2
    shift 2
    export CCACHE_DIR=${CCACHE_DIR:-$folder/.cache/ccache}
    cmake -S "$folder" -B "$build" -G Ninja -DCMAKE_CXX_COMPILER=clang++-19 "$@" >"$folder/build/configure.log" 2>&1 ||
        { cat "$folder/build/configure.log"; exit 1; }
    ninja -C "$build" --quiet ${KIVENDO_JOBS:+-j "$KIVENDO_JOBS"} "$target" | grep -v "^ninja: no work" ; [ "${PIPESTATUS[0]}" -eq 0 ] || exit 1
}

mkdir -p "$folder/build"
install_missing
