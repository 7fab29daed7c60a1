# Shared by play and test: sees to it that this machine has what they need.

export DOTNET_NOLOGO=1 DOTNET_CLI_TELEMETRY_OPTOUT=1

fail() { echo "$*" >&2; exit 1; }

command -v dotnet >/dev/null || fail "Please install the .NET 10 SDK (https://dot.net)."

# What the window asks for at run time, each as LIBRARY:DEBIAN-PACKAGE. No compiler or linker would notice one missing.
window_needs="libGL.so.1:libgl1 libEGL.so.1:libegl1 libGLX_mesa.so.0:libglx-mesa0 libEGL_mesa.so.0:libegl-mesa0
    libX11.so.6:libx11-6 libXext.so.6:libxext6 libXcursor.so.1:libxcursor1 libXi.so.6:libxi6 libXfixes.so.3:libxfixes3
    libXrandr.so.2:libxrandr2 libXss.so.1:libxss1 libxkbcommon.so.0:libxkbcommon0 libwayland-client.so.0:libwayland-client0
    libwayland-cursor.so.0:libwayland-cursor0 libwayland-egl.so.1:libwayland-egl1"

# Prints the packages of the given LIBRARY:PACKAGE or PROGRAM:PACKAGE pairs that are missing.
missing() {
    local pair libraries
    libraries=$(PATH="$PATH:/sbin:/usr/sbin" ldconfig -p)
    for pair in "$@"; do
        case $libraries in *"${pair%:*} "*) continue ;; esac
        command -v "${pair%:*}" >/dev/null || printf '%s ' "${pair#*:}"
    done
}

# Installs what is missing when this user may, else says what to install.
need() {
    local packages root=
    packages=$(missing "$@")
    [ -n "$packages" ] || return 0
    [ "$(id -u)" = 0 ] || root="sudo -n"
    if command -v apt-get >/dev/null && { [ -z "$root" ] || $root true 2>/dev/null; }; then
        echo "Installing $packages" >&2
        { $root apt-get update -q && $root env DEBIAN_FRONTEND=noninteractive apt-get install -yq --no-install-recommends $packages; } \
            </dev/null >/dev/null || true
        packages=$(missing "$@")
    fi
    [ -z "$packages" ] || { echo "Please install: $packages" >&2; return 1; }
}
