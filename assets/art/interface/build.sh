#!/bin/sh
# Rewrites the pictures of the interface. Needs: librsvg2-bin fonts-lato fonts-vollkorn python3-fonttools
cd "$(dirname "$0")" && for f in icons backgrounds nine logo pictures; do PYTHONDONTWRITEBYTECODE=1 ${PYTHON:-/usr/bin/python3} $f.py; done
