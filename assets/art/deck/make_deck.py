#!/usr/bin/env python3
"""Draws the whole Gildrun deck anew: python3 make_deck.py. Needs rsvg-convert, from librsvg2-bin.

shapes.py  colours, suits, figures and letters, ornament
courts.py  jacks, queens and kings
backs.py   card backs
"""
import tempfile
import subprocess
from pathlib import Path

from backs import BACKS, photo
from courts import court
from shapes import *

HERE = Path(__file__).parent
OUT = HERE.parents[1] / "Resources" / "Images" / "Cards"


def ground(stock, edge=EDGE):
    return box(1, 1, W - 2, H - 2, RADIUS - 1, stock, edge, 2)


GROUND = ground(IVORY)


# ---------------------------------------------------------------- standard

PIPS = {  # columns -1 0 1, rows from the top
    2: [(0, 0), (0, 1)], 3: [(0, 0), (0, .5), (0, 1)], 4: [(-1, 0), (1, 0), (-1, 1), (1, 1)],
}
PIPS[5] = PIPS[4] + [(0, .5)]
PIPS[6] = PIPS[4] + [(-1, .5), (1, .5)]
PIPS[7] = PIPS[6] + [(0, .25)]
PIPS[8] = PIPS[7] + [(0, .75)]
PIPS[9] = PIPS[4] + [(x, y) for x in (-1, 1) for y in (1 / 3, 2 / 3)] + [(0, .5)]
PIPS[10] = PIPS[9][:-1] + [(0, 1 / 6), (0, 5 / 6)]


def index(s, rank, colour):
    out = letters(RANKS[rank], colour, 34, 16, 52, widest=43) + suit(s, colour, 34, 93, 39)
    out += at(letters(RANKS[rank], colour, 0, 0, 20, widest=19), 177, 287, 1, 180)
    return out + suit(s, colour, 177, 256, 15, True)


def ace(s, colour):
    if s == "s":                                                        # the richest: a tall wreath and a sun
        out = laurel(66, 175, 58, 7, GOLD, DARKGOLD, 22, 11) + laurel(66, 185, 302, 7, GOLD, DARKGOLD, 22, 11)
        out += suit(s, colour, 0, -10, 112)
        out += around(wedge(9, 5, GOLD, 15), 13) + dot(0, 0, 12, GOLD) + fill("M0,-12A12,12 0 0 1 0,12Z", DARKGOLD)
        return at(out, 112, 164)
    out = laurel(68, 175, 98, 6, GOLD, DARKGOLD, 21, 10) + laurel(68, 185, 262, 6, GOLD, DARKGOLD, 21, 10)
    out += suit(s, colour, 0, -9, 108)
    petals = CORAL if colour == RED else RED
    out += {"h": at(rose(petals, colour, LIGHTGOLD), 0, -16, 1.2), "d": at(star(LIGHTGOLD, GOLD, 8, 21, 8), 0, -9),
            "c": at(sprig(2, 36, GOLD, DARKGOLD, GOLD, 22, 13), 0, 12)}[s]
    return at(out, 112, 152)


def standard(s, rank, colours=TWO_COLOURS, stock=IVORY, edge=EDGE):
    colour = colours[s]
    if rank > 10:
        return court(s, rank, stock) + ground("none", edge) + index(s, rank, colour)
    out = ground(stock, edge) + index(s, rank, colour)
    if rank == 1:
        return out + ace(s, colour)
    size = 46 if rank < 4 else 31
    for column, row in PIPS[rank]:
        out += suit(s, colour, 117 + column * 31, 48 + row * 204, size, row > .5)
    return out


def plain(s, rank):
    """the standard cards, with a cap, tiara or crown in place of the courts"""
    if rank <= 10:
        return standard(s, rank)
    colour = TWO_COLOURS[s]
    return GROUND + index(s, rank, colour) + at(emblem(rank, colour), 117, 196 if rank != 12 else 180, .8)


def night(s, rank):
    """the standard cards for dark rooms"""
    return standard(s, rank, NIGHT_COLOURS, NIGHT_STOCK, NIGHT_EDGE)


# ---------------------------------------------------------------- modern and four colours

def emblem(rank, colour):
    """Cap, tiara or crown, 130 wide, its foot at 0, 0."""
    light = mix(colour, IVORY, .22)
    if rank == 11:
        out = fill("M-57,-16C-80,-62 -30,-92 18,-86C66,-80 86,-46 60,-14Z", light)
        out += fill("M22,-85C66,-80 86,-46 60,-14L18,-22C44,-38 46,-66 22,-85Z", colour)
        feather = "M0,0C-26,-34 -14,-84 42,-108C46,-72 36,-32 0,0Z"
        out += at(fill(feather, LIGHTGOLD) + fill("M0,0C6,-40 18,-76 42,-108C46,-72 36,-32 0,0Z", GOLD), -44, -14)
        return out + fill("M-62,0Q0,-14 62,0L66,-23Q0,-39 -66,-23Z", colour) + line("M-58,-8Q0,-22 58,-8", GOLD, 4)
    if rank == 12:
        out = ""
        for a, n in ((-64, 48), (64, 48), (-33, 58), (33, 58), (0, 68)):
            out += at(leaf(n, 36, light, colour), 54 * sin(a * pi / 180), 14 - 40 * cos(a * pi / 180), 1, a * .7)
        out += fill("M-60,2Q0,-40 60,2L55,18Q0,-20 -55,18Z", colour)
        return out + "".join(dot(x, y, 7.5, GOLD) for x, y in ((-46, -20), (-17, -34), (17, -34), (46, -20)))
    out = fill("M-56,0L-66,-74L-34,-46L0,-94L34,-46L66,-74L56,0Z", light) + fill("M0,-94L34,-46L66,-74L56,0H0Z", colour)
    out += "".join(dot(x, y, 8, GOLD) for x, y in ((-66, -77), (0, -98), (66, -77)))
    return out + box(-57, -20, 114, 9, 0, GOLD)


def modern(s, rank, colours=TWO_COLOURS):
    colour = colours[s]
    out = GROUND + letters(RANKS[rank], colour, 54, 18, 98, widest=80) + suit(s, colour, 146, 67, 82)
    if rank > 10:
        return out + at(emblem(rank, colour), 100, 258 if rank != 12 else 246, 1.1 if rank != 12 else .95)
    return out + at(f'<path d="{SUIT_PATHS[s]}" fill="{PARCHMENT}" stroke="{GOLD}" stroke-width="1.6"/>', 100, 206, 1.2)


# ---------------------------------------------------------------- the card that stands for any other, and the shadow of all

def wild(middle):
    """All four suits round a figure; a star in the place of the rank."""
    out = GROUND + at(star(GOLD, DARKGOLD, 8, 27, 11), 36, 42) + at(star(GOLD, DARKGOLD, 8, 11, 4.5), 180, 276)
    out += at(laurel(72, 175, 20, 9, GOLD, DARKGOLD, 21, 10) + laurel(72, 185, 340, 9, GOLD, DARKGOLD, 21, 10), 104, 164)
    out += at(middle, 104, 164)
    for s, x, y in (("s", 0, -44), ("h", 44, 0), ("c", 0, 44), ("d", -44, 0)):
        out += suit(s, TWO_COLOURS[s], 104 + x, 164 + y, 30)
    return out


SHADOW = (227, 333)
GLOW = (252, 355.6)


def shadow():
    """Falls to the lower right and softens outwards."""
    out = ""
    for grow in (-3, 0, 3, 6, 9):
        out += (f'<rect x="{num(15.5 - grow)}" y="{num(20 - grow)}" width="{num(200 + 2 * grow)}" height="{num(300 + 2 * grow)}" '
                f'rx="{num(RADIUS + grow)}" fill="#04110F" fill-opacity="0.085"/>')
    return out


def glow():
    """Lies around a card that the player should see: bright at its edge, and gone before the next card."""
    out = ""
    for beyond in range(0, 25, 2):
        grow = beyond + 1
        out += (f'<rect x="{num(26 - grow)}" y="{num(27.8 - grow)}" width="{num(200 + 2 * grow)}" height="{num(300 + 2 * grow)}" '
                f'rx="{num(RADIUS + grow)}" fill="none" stroke="#F7B733" stroke-width="2.2" stroke-opacity="{(1 - beyond / 26) ** 1.6:.2f}"/>')
    return out


# ---------------------------------------------------------------- suits and empty places

def spot(inside=""):
    return ('<rect x="4" y="4" width="192" height="292" rx="12" fill="#FFFFFF" fill-opacity="0.06" '
            'stroke="#FFFFFF" stroke-opacity="0.45" stroke-width="3"/>' + inside)


SIGN = '<g opacity="0.75">{}</g>'
AGAIN = SIGN.format(line("M127.6,121A40,40 0 1 0 139.8,154", "#FFFFFF", 10) + fill("M112,135L146,137L141,103Z", "#FFFFFF"))
CLOSED = SIGN.format(fill("M74,117L100,143L126,117L133,124L107,150L133,176L126,183L100,157L74,183L67,176L93,150L67,124Z",
                          "#FFFFFF"))


def write(name, content, width=W, height=H):
    path = OUT / name
    path.parent.mkdir(parents=True, exist_ok=True)
    path.write_text(svg(content, width, height))


def picture(name, content, width, height):
    """A PNG for people to look at."""
    source = Path(tempfile.gettempdir()) / f"{name}.svg"
    source.write_text(svg(content, width, height))
    subprocess.run(["rsvg-convert", source, "-o", HERE / f"{name}.png"], check=True)


def sheet():
    """Everything on one sheet."""
    out = box(0, 0, 2340, 2190, 0, SPRUCE)
    for row, s in enumerate("shdc"):
        for rank in range(1, 14):
            out += at(standard(s, rank), 20 + (rank - 1) * 178, 20 + row * 262, .82)
            out += at(modern(s, rank), 20 + (rank - 1) * 110, 1090 + row * 164, .5)
            out += at(modern(s, rank, FOUR_COLOURS), 1476 + (rank - 1) * 65, 1090 + row * 82, .25)
            out += at(night(s, rank), 1476 + (rank - 1) * 65, 1418 + row * 82, .25)
    for i, back in enumerate(BACKS):
        out += at(back(), 20 + i * 232, 1770, 1.08) + at(back(), 1960 + i % 3 * 78, 1960 + i // 3 * 106, .3)
    for i, s in enumerate("shdc"):
        out += suit(s, "#FFFFFF", 1480 + i * 120, 1830, 90) + suit(s, "#FFFFFF", 1450 + i * 40, 1910, 20)
    for i, inside in enumerate(("", AGAIN, CLOSED)):
        out += at(spot(inside), 1440 + i * 150, 1950, .7)
    return out


def main():
    for s in SUITS:
        for rank in range(1, 14):
            write(f"standard/{s}{rank}.svg", standard(s, rank))
            write(f"night/{s}{rank}.svg", night(s, rank))
            write(f"plain/{s}{rank}.svg", plain(s, rank))
            write(f"modern/{s}{rank}.svg", modern(s, rank))
            write(f"fourcolour/{s}{rank}.svg", modern(s, rank, FOUR_COLOURS))
    for i, back in enumerate(BACKS):
        write(f"backs/b{i}.svg", back())
    write("backs/photo.svg", photo())
    for i, middle in enumerate((at(sun(LIGHTGOLD, GOLD, DARKGOLD), 0, 0, .72), star(CORAL, RED, 8, 16, 7), at(rose(CORAL, RED, LIGHTGOLD), 0, 0, .7))):
        write(f"wild/w{i + 1}.svg", wild(middle))
    write("shadow.svg", shadow(), *SHADOW)
    write("glow.svg", glow(), *GLOW)
    for s, name in SUITS.items():
        write(f"suits/{name}.svg", suit(s, "#FFFFFF", 60, 60, 100), 120, 120)
        write(f"suits/{name}_coloured.svg", suit(s, IVORY, 60, 60, 118) + suit(s, TWO_COLOURS[s], 60, 60, 96), 120, 120)
        write(f"suits/{name}_gold.svg", suit(s, DARKGOLD, 60, 60, 112) + suit(s, GOLD, 60, 60, 96), 120, 120)
    write("suits/arrow.svg", line("M42,24L78,60L42,96", "#FFFFFF", 16), 120, 120)
    write("suits/spot.svg", spot())
    write("suits/spot_again.svg", spot(AGAIN))
    write("suits/spot_closed.svg", spot(CLOSED))
    picture("sheet", sheet(), 2340, 2190)


if __name__ == "__main__":
    main()
