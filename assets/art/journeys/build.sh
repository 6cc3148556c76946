#!/bin/sh
# Rewrites the pictures of badges and garden.
cd "$(dirname "$0")" && for f in badges flowers garden garden_grounds garden_things; do PYTHONDONTWRITEBYTECODE=1 ${PYTHON:-/usr/bin/python3} $f.py; done
