#!/usr/bin/env bash
# Photographs the tiles of the home screen in the game itself. This needs ImageMagick: tools/art/tiles.sh
set -euo pipefail
cd "$(dirname "$0")/../.."
folder=$(mktemp -d)
trap 'rm -r "$folder"' EXIT

# take TILE STADIUM/EYE SIZE [what else is done to it]
take() {
    ${PLAY:-./play} --show "stadium:$2" --size 1920x1200 --at 0.2 --shot "$folder/shot.png"
    convert "$folder/shot.png" -resize "$3^" -gravity center -extent "$3" -sigmoidal-contrast 3x48% -modulate 102,112 "${@:4}" -quality 88 "content/pictures/tiles/$1.webp"
}

take LEGEND Tarnwick_stadium/tile 1280x800 -crop 1000x720+88+20 +repage
take SERIES Newzealand_Stadium/tile 1280x800 -crop 1000x720+50+40 +repage
take OFFLINE Dunes_Stadium/tile 720x400
take PRACTICEMODE NetPractice/tile 720x400
convert content/pictures/match.webp -resize 720x400^ -gravity center -extent 720x400 -quality 88 content/pictures/tiles/VIDEOS.webp
take PREMIER Tarnwick_stadium_Night/high 720x400
take TOURNAMENT Riverside_Night/tile 1280x800 -blur 0x3 \
    \( -size 900x900 radial-gradient:'#FFC15AB0-#FFC15A00' \) -geometry +0-70 -composite

# The quick match has the picture of the splash, with the star to the right of the words.
convert content/pictures/home.webp -gravity east -crop 88%x100%+0+0 +repage -resize x900 -quality 88 content/pictures/tiles/QM.webp
