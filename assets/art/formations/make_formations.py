"""Writes what the cards form after a win: drawings, lines and models.

    /usr/bin/python3 make_formations.py          needs Debian's python3-numpy

A new one is a function in drawings.py, paths.py or models.py, named in the list at the end of that file. It shows all cards, each once.
"""
import sys

sys.dont_write_bytecode = True

from pathlib import Path

from cards import HEIGHT, WIDTH
from drawings import DRAWINGS
from models import MODELS, line
from paths import PATHS, curves

OUT = Path(__file__).resolve().parents[2] / "Resources" / "Formations"
MARGIN = 40


def num(value):
    return f"{round(value, 1) + 0:g}"


def svg(name, points, content):
    """A file whose view begins at 0, 0; content is given the way there."""
    left, top = (min(p[i] for p in points) - MARGIN for i in (0, 1))
    right, bottom = (max(p[i] for p in points) + MARGIN for i in (0, 1))
    (OUT / name).write_text(
        '<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" '
        f'viewBox="0 0 {num(right - left)} {num(bottom - top)}">\n{content(-left, -top)}</svg>\n')


def image(code, x, y, turn=0, folder=""):
    turn = (turn + 180) % 360 - 180
    turned = f' transform="rotate({num(turn)} {num(x)} {num(y)})"' if abs(turn) >= .05 else ""
    return (f'<image x="{num(x - WIDTH / 2)}" y="{num(y - HEIGHT / 2)}" width="{WIDTH}" height="{HEIGHT}"{turned} '
            f'xlink:href="{folder}2x/l{code}@2x.png"/>\n')


def write():
    for name, draw in DRAWINGS.items():
        cards = draw()
        svg(f"{name}.svg", [(c.x, c.y) for c in cards],
            lambda x, y: "".join(image(c.code, c.x + x, c.y + y, c.turn) for c in cards))
    for name, draw in PATHS.items():
        parts = curves(draw())

        def content(x, y):
            def point(p):
                return f"{num(p[0] + x)} {num(p[1] + y)}"

            way = f"M{point(parts[0][0])}" + "".join(f"C{point(a)} {point(b)} {point(end)}" for _, a, b, end in parts)
            card = image("1s", MARGIN, MARGIN, folder="../drawings/")       # tells how large the cards are
            return f'<path fill="none" stroke="#D9A441" stroke-width="4" d="{way}"/>\n{card}'

        svg(f"{name}.svg", [p for part in parts for p in part], content)
    for name, build in MODELS.items():           # no line break at the end: it would be read as one more card
        (OUT / f"{name}.txt").write_text("\n".join(line(*card) for card in build()))


if __name__ == "__main__":
    write()
