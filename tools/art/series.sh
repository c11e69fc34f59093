#!/usr/bin/env bash
# Photographs the tiles of the career in the game itself. This needs ImageMagick: tools/art/series.sh
set -euo pipefail
cd "$(dirname "$0")/../.."
folder=$(mktemp -d)
trap 'rm -r "$folder"' EXIT
mkdir -p content/pictures/series

# take PICTURE SIZE MATCH/CLIP/AT/YAW/DISTANCE/HEIGHT/AIM. A match of the star's story lends its ground and its opponents.
take() {
    ${PLAY:-./play} --show "story:$3" --size "$2" --at 0.2 --shot "$folder/shot.png"
    convert "$folder/shot.png" -resize 80% -sigmoidal-contrast 3x48% -modulate 104,114 -quality 86 "content/pictures/series/$1.webp"
}

take KICKOFF 1280x860 14/cover_drive/0.7/52/5.4/0.7/1.5
take COAST_ROAD 1280x860 15/slog_sweep/0.465/62/5/0.6/1.2
take IRON_AND_ASH 1280x860 10/hook/0.55/62/5/0.6/1.4
take LANTERN 1280x860 20/whip_loft/0.7/35/5.6/0.5/1.55
take BANNERS 1280x860 19/midwicket_loft/0.7/40/5.6/0.5/1.55
take CROWN 1280x860 27/raise_both/0.5/32/6.2/0.5/1.8
take ALL 1500x1200 18/slog_sweep/0.465/38/5.2/0.5/1.1
take seasonbg 1280x1200 17/straight_loft/0.72/42/6.6/0.5/1.35
