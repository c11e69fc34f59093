# What play, test and bench share: the SDK, the system's libraries, a screen to draw on, a fresh build.

die() { echo "$1" >&2; exit 1; }

command -v dotnet >/dev/null || die "This game is built with the .NET 10 SDK: install it and try again."
# A built program looks for .NET only where the system has it, not where a player without rights has put it.
# "dotnet" may be a script or a link, so it is asked where it lies.
sdk=$(dotnet --list-sdks | sed -n '$s|.*\[\(.*\)/sdk\]$|\1|p')
[ -z "$sdk" ] || export DOTNET_ROOT=$sdk
export DOTNET_CLI_TELEMETRY_OPTOUT=1 DOTNET_NOLOGO=1
# The C library reads this before the game can say it (NativeHeap): a match holds 100 MB less.
export MALLOC_ARENA_MAX=2
# The same for large pages: the driver clears the textures of a screen that opens, and small pages cost half of that time.
export GLIBC_TUNABLES=glibc.malloc.hugetlb=1

# need PACKAGE TEST...: installs a Debian package when its test fails and we may; else says how to install it.
need() {
    local package=$1
    shift
    "$@" >/dev/null 2>&1 && return
    missing="${missing:-} $package"
}

PATH=$PATH:/sbin:/usr/sbin
libraries=$(ldconfig -p)
library() { [[ $libraries == *"$1"* ]]; }
# Debian has a folder for each kind of processor, other systems don't.
drivers() { compgen -G "/usr/lib/$(uname -m)-linux-gnu/dri" || compgen -G "/usr/lib*/dri"; }

if [ -z "${needs_no_screen:-}" ]; then
    need libgl1 library libGL.so.1
    need libx11-6 library libX11.so.6
    need libxcursor1 library libXcursor.so.1
    need libxrandr2 library libXrandr.so.2
    need libxinerama1 library libXinerama.so.1
    need libgl1-mesa-dri drivers
    need libfontconfig1 library libfontconfig.so.1
fi
[ -n "${needs_virtual_screen:-}" ] && need xvfb command -v Xvfb && need xauth command -v xauth
[ -n "${needs_input_events:-}" ] && need xdotool command -v xdotool

if [ -n "${missing:-}" ]; then
    command -v apt-get >/dev/null || die "The game needs what is in these Debian packages:$missing"
    [ "$(id -u)" = 0 ] || die "The game needs some system packages. Install them, then start it again without sudo: sudo apt-get install$missing"
    { apt-get update && apt-get install -y --no-install-recommends $missing; } >/dev/null 2>&1 ||
        die "These Debian packages could not be installed:$missing"
fi

# build_ready PROJECT: builds it into its bin/ready, compiled ahead of time so that no screen stalls when it is first opened.
build_ready() {
    local output
    output=$(dotnet publish "$1" -c Release -v quiet -o "$1/bin/ready" -p:PublishReadyToRun=true -p:InWorkingCopy=true -p:RunAnalyzers=false 2>&1) || die "$output"
}

# on_screen COMMAND...: runs it on the player's display, or on a virtual one.
on_screen() {
    if [ -n "${DISPLAY:-}" ]; then "$@"; else xvfb-run -a -s "-screen 0 2560x1440x24 +extension GLX -noreset" "$@"; fi
}
