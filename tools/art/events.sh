#!/usr/bin/env bash
# Photographs the banners of the events in the game itself. This needs ImageMagick: tools/art/events.sh
set -euo pipefail
cd "$(dirname "$0")/../.."
folder=$(mktemp -d)
trap 'rm -r "$folder"' EXIT
mkdir -p content/pictures/events

# take PICTURE MATCH/CLIP/AT/YAW/DISTANCE/HEIGHT/AIM. A match of the star's story lends its ground and its opponents.
take() {
    ${PLAY:-./play} --show "story:$2" --size 1280x840 --at 0.2 --shot "$folder/shot.png"
    convert "$folder/shot.png" -resize 1050x -gravity center -extent 1050x680 -sigmoidal-contrast 3x48% -modulate 104,114 -quality 84 "content/pictures/events/$1.webp"
}

take sprint 22/charge_straight_loft/0.7/62/6/0.5/1.55
take fours 25/square_drive/0.6/48/5.4/0.9/1.55
take wickets 24/front_defence/0.5/35/5/1.2/1.25
take night 30/straight_loft/0.72/42/6.2/0.5/1.55
take sixes 28/slog_sweep/0.465/55/5.4/0.6/1.2
take weekly 33/raise_both/0.5/28/6.4/0.5/1.8
take live 35/raise_both/0.6/-30/5.6/0.7/1.7
take streak 9/fist_with_bat/0.3/20/5.6/0.6/1.7
take singles 10/flick/0.62/58/5.6/0.9/1.4
take spin 19/sweep/0.5/60/5.4/0.7/1.15
take south 15/hook/0.5/50/5.8/0.6/1.5
take island 20/cover_loft/0.7/50/6.0/0.5/1.5
