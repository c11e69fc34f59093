#!/usr/bin/env bash
# Makes the picture of the star on the home screen from the figure in the game: tools/art/ravlo.sh
set -euo pipefail
cd "$(dirname "$0")/../.."
folder=$(mktemp -d)
trap 'rm -r "$folder"' EXIT
for colour in 000000 FFFFFF; do
    ./play --show "portrait:cover_drive/55/#$colour/-15/1/0.05/1.62/9.6" --size 1400x1400 --at 0.2 --shot "$folder/$colour.png"
done
dotnet run tools/art/cutout.cs "$folder/000000.png" "$folder/FFFFFF.png" content/pictures/ravlo.webp
