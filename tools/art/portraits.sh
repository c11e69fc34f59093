#!/usr/bin/env bash
# Photographs the 120 cricketers for their cards, and others for the faces of invented rivals; run it whenever faces, hair or kits change: tools/art/portraits.sh
# It needs ImageMagick.
set -euo pipefail
cd "$(dirname "$0")/../.."
folder=$(mktemp -d)
trap 'rm -r "$folder"' EXIT
mkdir -p content/pictures/CricketerCards content/pictures/rivals

for first in 1 31 61 91 121 151 181; do
    xvfb-run -a -s "-screen 0 3840x2160x24 +extension GLX" ${PLAY:-./play} --show "portraits:$first" --size 3840x2160 --at 0.1 --shot "$folder/sheet.png"
    convert "$folder/sheet.png" -alpha off -crop 3600x1080+0+0 +repage "$folder/black.png"
    convert "$folder/sheet.png" -alpha off -crop 3600x1080+0+1080 +repage "$folder/white.png"
    # Where the two differ, the ground shows through.
    convert "$folder/black.png" "$folder/white.png" -compose difference -composite -colorspace Gray -negate "$folder/alpha.png"
    convert "$folder/black.png" \( "$folder/alpha.png" -colorspace sRGB \) -compose Divide_Src -composite "$folder/alpha.png" -alpha off -compose CopyOpacity -composite \
        -crop 360x360 +repage -scene "$first" "$folder/%d.png"
done
for id in {1..120}; do
    convert "$folder/$id.png" -quality 82 "content/pictures/CricketerCards/$id.webp"
done
for face in {1..24}; do
    convert "$folder/$((118 + face * 7 / 2)).png" -crop 270x270+45+12 +repage -quality 82 "content/pictures/rivals/face$face.webp"
done
