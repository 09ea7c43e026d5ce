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

# In a log, of ninja's steps only one now and then is worth a line. What the compiler says stays.
thin_out() {
    local line next=$((SECONDS + 5))
    while IFS= read -r line; do
        case $line in
        "Building, step "*) [ $SECONDS -lt $next ] || { echo "${line%%:*}" && next=$((SECONDS + 20)); } ;;
        "ninja: no work to do." | "ninja: Entering directory"* | "-- "*) ;;
        *) echo "$line" ;;
        esac
    done
}

# build FOLDER TARGET [option…]
build() {
    local build=$folder/build/$1 target=$2
    shift 2
    if [ ! -f "$build/build.ninja" ] || [ "$(cat "$build/options" 2>/dev/null)" != "$*" ]; then
        cmake -S "$folder" -B "$build" -G Ninja -DCMAKE_CXX_COMPILER=clang++-19 "$@" >"$folder/build/configure.log" 2>&1 ||
            { cat "$folder/build/configure.log"; exit 1; }
        echo "$*" >"$build/options"
    fi
    # The compiler takes much memory and gives none back: in large pages it needs a third less time.
    local memory=glibc.malloc.hugetlb=1:glibc.malloc.top_pad=33554432
    local ninja=(env GLIBC_TUNABLES=$memory NINJA_STATUS='Building, step %f of %t: '
        ninja -C "$build" ${KIVENDO_JOBS:+-j "$KIVENDO_JOBS"} "$target")
    if [ -t 1 ]; then
        "${ninja[@]}" || exit 1
    else
        "${ninja[@]}" 2>&1 | thin_out
        [ "${PIPESTATUS[0]}" -eq 0 ] || exit 1
    fi
}

mkdir -p "$folder/build"
install_missing
