#!/usr/bin/env bash
# Photographs the matches and notes of the star's story in the game itself. This needs ImageMagick.
# All of them: tools/art/story.sh. Some: tools/art/story.sh M7 E2
set -euo pipefail
cd "$(dirname "$0")/../.."
folder=$(mktemp -d)
trap 'rm -r "$folder"' EXIT
wanted=" $* "
mkdir -p content/pictures/story

# take PICTURE WHAT [what else is done to it]
take() {
    [[ $wanted == "  " || $wanted == *" $1 "* ]] || return 0
    ${PLAY:-./play} --show "$2" --size 1280x800 --at 0.2 --shot "$folder/shot.png"
    convert "$folder/shot.png" -resize 800x500 -sigmoidal-contrast 3x48% "${@:3}" -quality 80 "content/pictures/story/$1.webp"
}

# match NUMBER CLIP/AT/YAW/DISTANCE/HEIGHT/AIM. The early years are a little faded, like the prints of the time.
match() { take "M$1" "story:$1/$2" -modulate "102,$(($1 <= 9 ? 92 : 112))"; }

# Notes are cuttings from the town's newspaper.
note() { take "E$1" "$2" "${@:3}" -colorspace Gray -auto-level -sigmoidal-contrast 5x45% -colorspace sRGB +level-colors '#21180E,#F1E4C6'; }

match 1 straight_drive/0.55/32/5.2/0.8/1.55
match 2 flick/0.55/-35/5/1.0/1.4
match 3 cover_drive/0.7/62/5.4/0.6/1.55
match 4 sweep/0.5/42/4.6/0.8/1.0
match 5 pull/0.55/30/5/0.6/1.4
match 6 late_cut/0.5/70/4.8/1.2/1.25
match 7 off_drive/0.62/20/5.4/0.7/1.55
match 8 cover_loft/0.7/55/5.6/0.5/1.55
match 9 hook/0.5/75/4.8/0.6/1.4
match 10 square_drive/0.6/48/5/0.9/1.55
match 11 raise_bat/0.5/15/5.9/0.5/1.8
match 12 charge_straight_loft/0.7/70/6/0.5/1.55
match 13 tap/0.3/60/5.4/1.5/1.25
match 14 front_defence/0.5/35/4.6/1.2/1.25
match 15 leave/0.5/25/5.2/0.9/1.55
match 16 back_foot_punch/0.35/62/5/0.7/1.4
match 17 on_drive/0.6/-25/5.2/0.7/1.55
match 18 cut/0.55/40/4.8/0.6/1.4
match 19 cover_drive/0.7/72/5.4/0.6/1.55
match 20 slog_sweep/0.465/48/4.8/0.55/1.1
match 21 cover_drive/0.7/45/5.2/0.9/1.55
match 22 straight_loft/0.72/48/5.4/0.5/1.55
match 23 hook/0.55/20/5/0.6/1.4
match 24 slog_sweep/0.465/35/4.6/0.55/1.0
match 25 reverse_sweep/0.5/50/4.6/0.8/1.0
match 26 midwicket_loft/0.7/25/5.4/0.5/1.55
match 27 raise_both/0.5/25/6/0.5/1.8
match 28 off_drive/0.62/65/5.2/0.8/1.55
match 29 paddle_scoop/0.5/55/4.6/0.7/1.0
match 30 pull/0.55/55/5/0.5/1.4
match 31 square_drive/0.6/70/5/0.7/1.55
match 32 cut/0.55/30/5/0.9/1.4
match 33 raise_bat/0.5/40/5.9/0.6/1.8
match 34 straight_drive/0.55/15/5/0.7/1.55
match 35 cover_loft/0.7/40/5.6/0.5/1.55
match 36 cover_drive/0.7/58/5.2/0.5/1.55

note 1 stadium:NetPractice/tile
note 2 stadium:Tarnwick_stadium/pavilion
note 3 story:7/front_defence/0.5/15/4.4/1.3/1.25
note 4 story:10/leap_with_bat/0.45/20/6/0.4/1.8
note 5 story:12/slump_on_bat/0.7/40/4.6/0.9/1.0
note 6 story:15/stand_beaten/0.6/-30/5/1.2/1.4
note 7 story:18/leave/0.5/50/5/0.8/1.55
note 8 stadium:Tarnwick_stadium/high
note 9 story:9/tap/0.3/172/5.5/1.9/1.7
note 10 stadium:Tarnwick_stadium/pavilion -blur 0x5 \( -background none tools/art/bell.svg \) -composite
note 11 story:28/clap_bat/0.5/25/4.6/1.0/1.4
note 12 story:33/stride_saluting/0.3/170/7/1.0/1.4
