#!/usr/bin/env bash
# Paints the pictures of the advert slots from the table of sponsors: tools/art/adverts.sh. It needs ImageMagick and a built game.
set -euo pipefail
cd "$(dirname "$0")/../.."
font=src/Desktop/bin/ready/fonts/OpenSans_Condensed-ExtraBold.ttf

# of SPONSOR KEY
of() { sed -n "/\"Id\": \"$1\"/s/.*\"$2\": \"\([^\"]*\)\".*/\1/p" content/tables/Sponsors.json; }

# paint SLOT SPONSOR...: one strip each, above each other.
paint() {
    local slot=$1 strips=()
    shift
    for sponsor; do
        strips+=(\( -background "$(of "$sponsor" Ground)" -gravity center
            \( "content/pictures/sponsors/$sponsor.svg" -flatten -resize 88x88 -extent 140x128 \)
            \( -fill "$(of "$sponsor" Ink)" -font "$font" -pointsize 112 "label:$(of "$sponsor" Name)" -trim +repage \)
            +append +repage -extent 1024x128 \))
    done
    convert "${strips[@]}" -append -strip "PNG24:content/pictures/adverts/$slot.png"
}

paint ground tarnwick-tea
paint sight-screen halderby
paint stand zummel quistrel pellimoor
