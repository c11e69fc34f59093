#!/usr/bin/env bash
# Makes the icon of the Windows program from content/icons/program.svg. This needs ImageMagick and rsvg-convert: tools/art/icon.sh
set -euo pipefail
cd "$(dirname "$0")/../.."
folder=$(mktemp -d)
trap 'rm -r "$folder"' EXIT

for side in 16 24 32 48 64 256; do
    rsvg-convert -w $side -h $side content/icons/program.svg -o "$folder/$(printf %03d $side).png"
done
convert "$folder"/*.png src/Desktop/ravlo.ico
