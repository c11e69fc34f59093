#!/usr/bin/env bash
# Photographs the pictures behind the home, splash and loading screens in the game itself: tools/art/pictures.sh
set -euo pipefail
cd "$(dirname "$0")/../.."
folder=$(mktemp -d)
trap 'rm -r "$folder"' EXIT

# take PICTURE STADIUM/EYE: wide enough for 21:9, and larger than needed so that edges come out smooth.
take() {
    xvfb-run -a -s "-screen 0 3870x1620x24 +extension GLX" ./play --show "stadium:$2" --size 3870x1620 --at 0.2 --shot "$folder/$1.png"
    dotnet run tools/art/develop.cs "$folder/$1.png" "content/pictures/$1.webp"
}

take home poster
take match Tarnwick_stadium/loading

# The grounds from above, for the choice of one. This needs ImageMagick.
for ground in Tarnwick_stadium Newzealand_Stadium SouthAfrica_Stadium Riverside_Night Dunes_Stadium; do
    ./play --show "stadium:$ground/high" --at 0.2 --shot "$folder/ground.png"
    convert "$folder/ground.png" -crop 1280x480+0+40 -resize 50% -quality 86 "content/pictures/grounds/${ground%%_*}.webp"
done
