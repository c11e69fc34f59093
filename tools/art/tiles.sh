#!/usr/bin/env bash
# Photographs the tiles of the home screen in the game itself. This needs ImageMagick: tools/art/tiles.sh
set -euo pipefail
cd "$(dirname "$0")/../.."
folder=$(mktemp -d)
trap 'rm -r "$folder"' EXIT

shoot() { ${PLAY:-./play} --show "$1" --at "$2" --size 1920x1200 --shot "$folder/shot.png"; }

develop="-sigmoidal-contrast 3x48% -modulate 102,112"

# take TILE STADIUM/EYE SIZE [what else is done to it]
take() {
    shoot "stadium:$2" 0.2
    convert "$folder/shot.png" -resize "$3^" -gravity center -extent "$3" $develop "${@:4}" -quality 88 "content/pictures/tiles/$1.webp"
}

# moment TILE SCENE SECONDS PART SIZE [what else is done to it]
moment() {
    shoot "scene:$2" "$3"
    convert "$folder/shot.png" -crop "$4" +repage -resize "$5!" $develop "${@:6}" -quality 88 "content/pictures/tiles/$1.webp"
}

# poster TILE SCENE SECONDS [what else is done to it]: upright, for a whole man or two
poster() {
    ${PLAY:-./play} --show "scene:$2" --at "$3" --size 1080x1440 --shot "$folder/shot.png"
    convert "$folder/shot.png" -resize 800x1070^ -gravity north -extent 800x1070 $develop "${@:4}" -quality 88 "content/pictures/tiles/$1.webp"
}

take LEGEND Tarnwick_stadium/tile 1280x800 -crop 1000x720+88+20 +repage
take SERIES Newzealand_Stadium/tile 1280x800 -crop 1000x720+50+40 +repage
take OFFLINE Dunes_Stadium/tile 720x400
take PRACTICEMODE NetPractice/tile 720x400
convert content/pictures/match.webp -resize 720x400^ -gravity center -extent 720x400 -quality 88 content/pictures/tiles/VIDEOS.webp
take PREMIER Tarnwick_stadium_Night/high 720x400
take TOURNAMENT Riverside_Night/tile 1280x800 -blur 0x3 \
    \( -size 900x900 radial-gradient:'#FFC15AB0-#FFC15A00' \) -geometry +0-70 -composite

moment EVENTS batsmen_win 1.75 1500x480+0+125 1280x410
moment LIVE fielders_win 2.3 1180x708+350+130 800x480
moment FRIENDS six_1 1.25 1180x708+340+130 800x480
moment ESPORTS openers_1 3 1250x750+400+130 800x480 -modulate 78,105 \
    \( -size 480x800 gradient:'#1CE0FF-#8A2BFF' -rotate 90 \) -compose softlight -composite

neon=(-modulate 82,108 \( -size 1070x800 gradient:'#1CE0FF-#8A2BFF' -rotate 90 \) -compose softlight -composite)
poster RIVALS_SEASON poster_season 0.5
poster RIVALS_FRIENDS poster_friends/Dunes 0.62
poster RIVALS_ESPORTS poster_esports/night 0.55 "${neon[@]}"

# Two rivals are one batsman and his mirror image, with red in place of the blue below the roof of the stand.
shoot stadium:poster/tile 0.2
convert "$folder/shot.png" -crop 900x1080+780+70 +repage -resize 400x480! $develop "$folder/blue.png"
convert "$folder/blue.png" -colorspace HSL -channel R -separate +channel \( +clone -threshold 54% \) \( -clone 0 -threshold 76% -negate \) -delete 0 \
    -compose multiply -composite -fill black -draw 'rectangle 0,0 400,90' -blur 0x0.6 "$folder/kit.png"
convert "$folder/blue.png" \( "$folder/blue.png" -modulate 100,105,180 \) "$folder/kit.png" -composite -flop "$folder/red.png"
convert "$folder/blue.png" "$folder/red.png" +append -fill white -draw 'polygon 431,0 439,0 369,480 361,480' -quality 88 content/pictures/tiles/PVP.webp

# The quick match has the picture of the splash, with the star to the right of the words.
convert content/pictures/home.webp -gravity east -crop 88%x100%+0+0 +repage -resize x900 -quality 88 content/pictures/tiles/QM.webp
