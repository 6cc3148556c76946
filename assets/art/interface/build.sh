#!/bin/sh
# Rewrites the pictures of the interface. Needs: librsvg2-bin icoutils fonts-lato fonts-vollkorn python3-fonttools
cd "$(dirname "$0")" && for f in icons backgrounds nine logo pictures; do PYTHONDONTWRITEBYTECODE=1 ${PYTHON:-/usr/bin/python3} $f.py; done

# The icon of Gildrun.exe.
work=$(mktemp -d)
for size in 16 20 24 32 40 48 64 256; do
  rsvg-convert -w $size -h $size ../../Resources/Images/Interface/appicon.svg -o "$work/$size.png"
done
icotool -c -o appicon.ico "$work"/[1-6]?.png --raw="$work/256.png"
rm -r "$work"
