#!/bin/sh
# Rewrites all pictures of badges, garden and maps.
cd "$(dirname "$0")" && for f in $(grep -l __main__ *.py); do PYTHONDONTWRITEBYTECODE=1 ${PYTHON:-/usr/bin/python3} $f; done
