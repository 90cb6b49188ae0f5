# For play, test and bench, which source this: installs what the project needs, and builds it.

cd "$(dirname "${BASH_SOURCE[0]}")/.." || exit 1

# Installs the Debian packages that are missing. When all are there, this asks nobody for anything.
install_packages() {
    command -v dpkg-query >/dev/null || return 0 # another system: CMake names what it does not find
    local wanted installed package missing=()
    wanted=$(sed 's/#.*//' scripts/packages)
    # shellcheck disable=SC2086
    installed=$(dpkg-query -W -f '<${Package} ${db:Status-Status}>' $wanted 2>/dev/null)
    for package in $wanted; do
        [[ $installed == *"<$package installed>"* ]] || missing+=("$package")
    done
    [ ${#missing[@]} -gt 0 ] || return 0

    echo "installing: ${missing[*]}"
    local apt=(env DEBIAN_FRONTEND=noninteractive apt-get -q -o DPkg::Lock::Timeout=600)
    [ "$(id -u)" = 0 ] || apt=(sudo "${apt[@]}")
    local install=("${apt[@]}" install -y --no-install-recommends "${missing[@]}")
    "${install[@]}" >/dev/null 2>&1 </dev/null && return
    # The package lists are missing or too old. Somebody else may be at them for a moment.
    local wait
    for wait in 5 10 20 40 80 0; do
        "${apt[@]}" update && break
        sleep $wait
    done
    "${install[@]}" </dev/null
}

# build FOLDER SANITIZE [TARGET...], where SANITIZE is ON or OFF. A checkout has one build at a time: others wait.
build() {
    local turn result
    exec {turn}<.
    if command -v flock >/dev/null && ! flock -n "$turn"; then
        echo "waiting for another build of this checkout" >&2
        flock "$turn"
    fi
    build_now "$@"
    result=$?
    exec {turn}<&-
    return $result
}

build_now() {
    local folder=$1 sanitize=$2 quiet=()
    [ -t 1 ] || quiet=(--quiet)
    mkdir -p "$folder"
    if ! cmake -G Ninja -S . -B "$folder" -DSANITIZE="$sanitize" >"$folder/configure.log" 2>&1; then
        cat "$folder/configure.log"
        return 1
    fi
    ninja "${quiet[@]}" -C "$folder" "${@:3}" >&2
}
