"""Writes Games/*.svg: what explains the small games (900 x 560, square corners, no text), and their round covers (256 x 256)."""
from kit import *

SKIN, SKIN2 = "#E3B08A", "#C48B66"
WIDE, HIGH = 900, 560


def lamp(name, light, mid, dark, cx=260, cy=40, r=860):
    """Lamplight from the upper left on a table or a wall."""
    return (f'<radialGradient id="{name}" gradientUnits="userSpaceOnUse" cx="{cx}" cy="{cy}" r="{r}"><stop offset="0" stop-color="{light}"/>'
            f'<stop offset=".5" stop-color="{mid}"/><stop offset="1" stop-color="{dark}"/></radialGradient>')


def floor(name):
    return f'<rect width="{WIDE}" height="{HIGH}" fill="url(#{name})"/>'


def hand(sleeve="#C4533A", shade="#97371F"):
    """A hand whose forefinger points up to 0, 0."""
    out = box(-8, 150, 84, 220, 8, sleeve) + box(44, 150, 32, 220, 6, shade) + box(-14, 140, 96, 26, 10, IVORY) + box(46, 140, 36, 26, 10, "#D9CDB0")
    out += line("M2,118L-26,84", SKIN, 25) + fill("M-14,84H76V122C76,140 66,146 56,146H12C-4,146 -14,132 -14,116Z", SKIN) + fill("M50,90H78V122C78,140 66,146 56,146H40C52,130 52,110 50,90Z", SKIN2)
    out += box(-14, 0, 27, 110, 13.5, SKIN) + "".join(box(x, y, 24, 46, 12, c) for x, y, c in ((54, 70, SKIN2), (34, 62, "#D6A079"), (13, 56, SKIN)))
    return out + line("M14,66V92M35,72V96M56,80V100", SKIN2, 2.6) + box(-8, 5, 15, 13, 6, "#F3D3B6")


def spark(x, y, k=1, colour="#F7E3AE", shade=GOLD):
    return at(star(colour, shade, 4, 20, 5), x, y, k)


# ---------------------------------------------------------------- memory: cards 88 x 112

def card(inside, paper=IVORY):
    return box(-41, -50, 88, 112, 10, "#04110F").replace("/>", ' opacity=".3"/>') + box(-44, -56, 88, 112, 10, paper, "#D9C9A3", 1.4) + inside


def card_back():
    out = box(-37, -49, 74, 98, 6, "#7C2C50") + fill("M37,-43V43A6,6 0 0 1 31,49H-31A6,6 0 0 1 -36,46L37,-43Z", "#6A2344")
    out += f'<rect x="-31" y="-43" width="62" height="86" rx="4" fill="none" stroke="{GOLD}" stroke-width="2"/>'
    return card(out + star(LIGHTGOLD, "#C08F37", 8, 22, 8) + "".join(dot(x, y, 3, GOLD) for x in (-22, 22) for y in (-34, 34)))


def apple(k=1):
    return at(fill("M0,-16C-9,-24 -32,-22 -32,4C-32,24 -18,38 -8,38C-4,38 -3,36 0,36C3,36 4,38 8,38C18,38 32,24 32,4C32,-22 9,-24 0,-16Z", "#C4342B") + fill("M17,-20C28,-17 32,-8 32,4C32,24 18,38 8,38C4,38 3,36 0,36C18,32 28,8 17,-20Z", "#93241F")
              + line("M0,-14Q0,-26 8,-34", "#6B4A1E", 4) + at(leaf(26, 15, "#7DB07A", "#47875A"), 2, -20, 1, -62) + line("M-22,2Q-21,-10 -12,-13", "#EC8A75", 4), 0, -4, k)


def mushroom():
    return fill("M-10,34L-8,2H8L10,34Q0,38 -10,34Z", PARCHMENT) + fill("M2,2H8L10,34Q6,36 2,36Z", "#CDB98C") + fill("M-32,6C-30,-36 30,-36 32,6Q0,14 -32,6Z", "#C4342B") + fill("M10,-25C24,-20 31,-10 32,6Q20,10 10,10.6Z", "#93241F") + "".join(dot(x, y, r, IVORY) for x, y, r in ((-16, -6, 5), (0, -16, 5.6), (15, -5, 5)))


def moon():
    return fill("M10,-34A34,34 0 1 0 32,18A28,28 0 1 1 10,-34Z", GOLD) + fill("M32,18A34,34 0 0 1 -14,30.4A30,30 0 0 0 32,18Z", DARKGOLD) + at(star("#3F6F9F", "#24405E", 4, 11, 3), 18, -8)


def fish():
    return fill("M-36,0C-24,-22 10,-22 22,-4L36,-18V18L22,4C10,22 -24,22 -36,0Z", "#5F9FB0") + fill("M-36,0C-24,22 10,22 22,4L36,18V0Z", "#3A7486") + line("M-8,-14Q-1,0 -8,14M8,-12Q14,0 8,12", "#CFE3E4", 3) + dot(-22, -4, 3, BLACK)


MOTIFS = {
    "bird": at(bird("#2B5566", "#163A49", GOLD, IVORY) + fill("M-12.6,-2C-9,-8 -2,-6 0,2C2,8 0,12 -4,13C-10,11 -13,5 -12.6,-2Z", CORAL), -4, 0, 1.5),
    "sun": at(sun(GOLD, CORAL, DARKGOLD, 12), 0, 0, 1.6), "apple": apple(), "rose": at(rose("#D0607A", "#8E2F5C"), 0, 0, 1.6), "moon": moon(),
    "mushroom": mushroom(), "fish": fish(), "daisy": at(daisy("#6F9FC9", "#3F6F9F", GOLD), 0, 0, 1.8),
}
PLACES = [(450 + (c - 2.5) * 104, 280 + (r - 1.5) * 128) for r in range(4) for c in range(6)]


def memory_1():
    """Twelve pairs lie face down; a hand is about to turn one."""
    defs = lamp("lamp", "#1F5A4B", "#12423A", "#0A2A28") + part("back", card_back())
    out = floor("lamp") + "".join(use("back", x, y) for i, (x, y) in enumerate(PLACES) if i != 15)
    x, y = PLACES[15]
    out += f'<rect x="{x-52:g}" y="{y-74:g}" width="104" height="128" rx="16" fill="none" stroke="{LIGHTGOLD}" stroke-width="5" transform="rotate(-5 {x:g} {y:g})"/>' + use("back", x, y - 10, 1, -5)
    return defs, out + at(hand(), x + 16, y + 6, 1.1, -28)


def memory_2():
    """Two that match."""
    defs = lamp("lamp", "#1F5A4B", "#12423A", "#0A2A28") + part("back", card_back()) + part("front", card(MOTIFS["bird"]))
    out = floor("lamp") + faint("".join(use("back", x, y) for x, y in PLACES), .3)
    out += "".join(f'<rect x="-122" y="-152" width="244" height="304" rx="34" fill="none" stroke="{GOLD}" stroke-width="6" transform="translate({x} {y}) rotate({a})"/>' for x, y, a in ((312, 280, -4), (588, 280, 4)))
    out += use("front", 312, 280, 2.5, -4) + use("front", 588, 280, 2.5, 4)
    badge = dot(2, 5, 46, "#04110F").replace("/>", ' opacity=".35"/>') + dot(0, 0, 46, GOLD) + dot(0, 0, 40, MOSS) + line("M-18,1L-5,15L20,-13", IVORY, 10)
    return defs, out + at(badge, 450, 432) + spark(450, 76, 1.7) + spark(128, 104, 1.3) + spark(776, 98, 1.4) + spark(790, 452, 1.2) + spark(112, 440, 1.1)


def memory_3():
    """The table is empty, all pairs are in hand."""
    defs = lamp("lamp", "#1F5A4B", "#12423A", "#0A2A28")
    places = "".join(f"M{x-34:g},{y-56:g}h68a10,10 0 0 1 10,10v92a10,10 0 0 1 -10,10h-68a10,10 0 0 1 -10,-10v-92a10,10 0 0 1 10,-10z" for x, y in PLACES)
    out = floor("lamp") + f'<path d="{places}" fill="#0A2A28" fill-opacity=".3" stroke="{GOLD}" stroke-opacity=".4" stroke-width="2"/>'
    out += "".join(at(card(MOTIFS[m]), *polar(400, a, 450, 726), 1.56, a) for m, a in zip(("apple", "daisy", "bird", "mushroom", "rose"), (-42, -21, 0, 21, 42)))
    crown = fill("M-46,-14L-20,6L0,-34L20,6L46,-14L38,44H-38Z", GOLD) + fill("M0,-34L20,6L46,-14L38,44H0Z", DARKGOLD) + box(-40, 34, 80, 15, 5, LIGHTGOLD) + box(0, 34, 40, 15, 5, GOLD) + dot(-46, -20, 8, LIGHTGOLD) + dot(0, -42, 10, LIGHTGOLD) + dot(46, -20, 8, GOLD) + at(fill("M0,-13L10,0L0,13L-10,0Z", BERRY), 0, 18)
    out += at(mirrored(laurel(98, 172, 48, 8, LIGHTGOLD, GOLD, 30, 14)), 450, 122) + at(crown, 450, 118, 1.16)
    bits = ((96, 80, 20, CORAL), (196, 52, 80, GOLD), (268, 104, -30, ICE), (610, 100, -70, CORAL), (660, 44, 20, "#7DB07A"), (760, 86, 100, GOLD), (836, 150, 10, ICE), (60, 220, 130, "#7DB07A"), (846, 268, 60, CORAL), (44, 330, -40, GOLD), (250, 196, 80, ICE), (700, 214, 40, GOLD))
    return defs, out + "".join(at(leaf(30, 16, c, mix(c, "#1F1712", .25)), x, y, 1, a) for x, y, a, c in bits)


# ---------------------------------------------------------------- jigsaw: a picture of 6 x 4 pieces, 100 each

CELL, COLUMNS, ROWS = 100, 6, 4
KNOB = ((0, 0), (30, 5), (44, 4), (41, -6), (33, -20), (40, -27), (50, -27), (60, -27), (67, -20), (59, -6), (56, 4), (70, 5), (100, 0))


def border(column, row, across, back=False):
    """One border of a piece, across or down from a corner, drawn there or back; the outer ones are straight."""
    sign = 0 if (row in (0, ROWS) if across else column in (0, COLUMNS)) else 1 - 2 * ((column * 2 + row * 3 + column * row + across) % 2)
    if not sign:
        return ("h" if across else "v") + str(-CELL if back else CELL)
    points = [(u, v * sign) if across else (v * sign, u) for u, v in KNOB][::-1 if back else 1]
    out = ""
    for i in (0, 3, 6, 9):
        x, y = points[i]
        out += "c" + " ".join(f"{a - x},{b - y}" for a, b in points[i + 1:i + 4])
    return out


def piece(column, row):
    """The outline of one piece within the picture."""
    return f"M{column * CELL},{row * CELL}" + border(column, row, 1) + border(column + 1, row, 0) + border(column, row + 1, 1, True) + border(column, row, 0, True) + "z"


def seams():
    return "".join(f"M0,{r * CELL}" + "".join(border(c, r, 1) for c in range(COLUMNS)) for r in range(1, ROWS)) + "".join(f"M{c * CELL},0" + "".join(border(c, r, 0) for r in range(ROWS)) for c in range(1, COLUMNS))


def view():
    """The picture itself, 600 x 400."""
    out = box(0, 0, 480, 320, 0, "#7FB0B8") + dot(330, 84, 56, "#A9C0A8") + dot(330, 84, 38, "#F2CB74") + fill("M40,70C60,48 84,46 96,56C112,36 146,42 152,60C170,58 184,64 190,70Z", "#B9D3D2")
    out += fill("M0,140C60,96 110,100 170,136C230,96 300,90 360,128C410,104 450,100 480,112V210H0Z", "#5E9482") + fill("M0,176C90,140 170,160 240,172C330,150 420,150 480,160V220H0Z", "#3F7A5A")
    tree = fir("#2F6B52", "#20503F")
    out += "".join(at(tree, x, y, k) for x, y, k in ((34, 198, .92), (76, 204, .74), (410, 196, 1), (452, 204, .8), (372, 200, .66)))
    out += box(0, 198, 480, 122, 0, "#3A7C92") + fill("".join(cut(330 - w, 212 + i * 13, 90, 2 * w, 3) for i, w in enumerate((44, 30, 38, 24, 30, 16))), "#F2CB74")
    out += box(150, 150, 86, 52, 0, "#8C2A22") + fill("M118,202V150L146,122L174,150V202Z", "#C4452F") + fill("M146,116H214L246,152H180Z", "#4A5A5F") + line("M112,154L146,118L180,154", IVORY, 6) + box(136, 160, 20, 24, 0, IVORY) + box(139, 163, 14, 18, 0, "#F2CB74") + box(192, 164, 18, 18, 0, "#F2CB74")
    out += fill("M0,320V270C60,256 130,270 170,296Q190,310 200,320Z", "#2F6B4F") + "".join(at(daisy(IVORY, None, GOLD, 8), x, y, .6) for x, y in ((30, 286), (72, 296), (112, 304)))
    return at(out + fill("M236,258H316L300,280H252Z", "#B5643A") + fill("M280,258H316L300,280H274Z", "#8A4526") + fill("M274,250V190L306,250Z", IVORY) + fill("M268,250V198L244,250Z", "#E8735A"), size=1.25)


def loose(column, row, x, y, size=1, turn=0, rim="#FBF6EA"):
    """One piece of the picture somewhere else, its middle at x, y. Its clip path is named by cut_out."""
    mx, my = (column + .5) * CELL, (row + .5) * CELL
    d = piece(column, row)
    inside = fill(d, "#04110F").replace("/>", ' opacity=".32" transform="translate(5 9)"/>') + f'<g clip-path="url(#k{column}{row})"><use xlink:href="#view"/></g>' + f'<path d="{d}" fill="none" stroke="{rim}" stroke-width="3" stroke-opacity=".75"/>'
    return at(at(inside, -mx, -my), x, y, size * .8, turn)


def cut_out(*pieces):
    return "".join(f'<clipPath id="k{c}{r}"><path d="{piece(c, r)}"/></clipPath>' for c, r in pieces)


def jigsaw_1():
    """A box of pieces; one more falls in."""
    used = ((0, 0), (1, 1), (2, 1), (3, 0), (4, 1), (5, 2), (1, 3), (3, 2), (2, 2), (0, 3))
    defs = lamp("lamp", "#1F5A4B", "#12423A", "#0A2A28") + part("view", view()) + cut_out(*used)
    wood, light, dark = "#A87C4C", "#C79B66", "#7A5633"
    out = floor("lamp") + f'<ellipse cx="456" cy="500" rx="330" ry="34" fill="#04110F" opacity=".32"/>'
    # the lid shows what it will be
    lid = box(-20, -20, 640, 440, 12, dark) + box(-20, -20, 640, 426, 12, light) + use("view") + f'<rect width="600" height="400" fill="none" stroke="{DARKGOLD}" stroke-width="7"/>'
    out += at(lid, 566, 96, .45, 9)
    # the box
    out += fill("M178,318L232,262H624L678,318Z", dark) + fill("M196,318L240,272H616L660,318Z", "#3A2A1E")
    out += "".join(loose(c, r, x, y, .98, a) for c, r, x, y, a in ((0, 0, 268, 308, 24), (3, 0, 350, 290, -38), (4, 1, 440, 296, 12), (5, 2, 534, 290, 64), (1, 1, 606, 312, -20), (2, 1, 306, 336, 80), (3, 2, 400, 330, -8), (2, 2, 494, 334, 40), (1, 3, 576, 346, -60)))
    out += fill("M166,322H690L668,494H188Z", wood) + fill("M560,322H690L668,494H548Z", dark) + box(158, 312, 540, 20, 6, light) + line("M180,388H676M186,442H672", mix(wood, "#1F1712", .2), 3)
    out += at(star(LIGHTGOLD, GOLD, 8, 40, 14), 428, 412) + at(mirrored(at(sprig(4, 74, LIGHTGOLD, GOLD, GOLD, 20, 11), 54, 0, 1, 90)), 428, 412)
    # one more
    out += line("M150,70C240,30 330,60 366,130", GOLD, 4).replace("/>", ' stroke-dasharray="1,13"/>') + loose(0, 3, 386, 190, 1.2, 18) + spark(306, 190, 1) + spark(466, 142, 1.2) + spark(448, 232, .7)
    pair = lambda s, c, x, a: at(box(-31, -45, 68, 100, 8, "#04110F").replace("/>", ' opacity=".3"/>') + box(-34, -50, 68, 100, 8, IVORY) + suit(s, c, 0, 0, 42), x, 104, 1, a)
    return defs, out + pair("s", BLACK, 78, -12) + pair("h", RED, 126, 8)


def jigsaw_2():
    """A piece on its way to its place."""
    gone = ((4, 1), (5, 0), (5, 1), (5, 2), (0, 3), (4, 3), (5, 3), (3, 3))
    done = [(c, r) for r in range(ROWS) for c in range(COLUMNS) if (c, r) not in gone]
    defs = lamp("lamp", "#1F5A4B", "#12423A", "#0A2A28") + part("view", view()) + cut_out((4, 1), (5, 3), (0, 3)) + '<clipPath id="done"><path d="' + "".join(piece(*p) for p in done) + '"/></clipPath>'
    board = box(-18, -18, 636, 436, 12, "#04110F").replace("/>", ' opacity=".35" transform="translate(6 11)"/>') + box(-20, -20, 640, 440, 12, GOLD) + box(-12, -12, 624, 424, 6, "#8A623F") + box(0, 0, 600, 400, 0, "#123442")
    board += f'<path d="{seams()}" fill="none" stroke="#2A5464" stroke-width="2"/><g clip-path="url(#done)"><use xlink:href="#view"/><path d="{seams()}" fill="none" stroke="#0B2530" stroke-width="2.6" stroke-opacity=".5"/></g>'
    board += f'<path d="{piece(4, 1)}" fill="#F2CB74" fill-opacity=".24" stroke="{LIGHTGOLD}" stroke-width="6" stroke-linejoin="round"/>'
    out = floor("lamp") + at(board, 58, 84, .92)
    out += line("M716,380C700,320 610,290 520,236", LIGHTGOLD, 6).replace("/>", ' stroke-dasharray="1,15"/>')
    out += loose(5, 3, 742, 92, 1.14, 24) + loose(0, 3, 812, 204, 1.14, -30) + loose(4, 1, 728, 376, 1.34, 9, LIGHTGOLD)
    return defs, out + at(hand(), 744, 394, 1.16, -24)


def jigsaw_3():
    """Finished and framed."""
    defs = lamp("lamp", "#2B6353", "#174A40", "#0C2F2B", 450, 120, 620) + part("view", view())
    out = floor("lamp") + line("".join(f"M{x},0V560" for x in range(30, 900, 84)), "#0F3B33", 3) + box(0, 500, 900, 60, 0, "#5F4330") + box(0, 494, 900, 14, 0, "#8A623F")
    x, y, k = 222, 96, .76
    out += line("M450,24L300,74M450,24L600,74", "#C9B583", 3) + dot(450, 24, 8, GOLD)
    out += box(176, 66, 560, 404, 12, "#04110F").replace("/>", ' opacity=".35"/>') + box(164, 52, 572, 404, 12, GOLD) + fill("M736,64V444A12,12 0 0 1 724,456H176A12,12 0 0 1 166,450L222,400H678V96L734,56Z", DARKGOLD)
    out += "".join(at(leaf(26, 15, LIGHTGOLD, "#C08F37"), px, py, 1, a) for px, py, a in [(x_, 74, 90) for x_ in range(206, 690, 34)] + [(x_, 430, 90) for x_ in range(206, 690, 34)] + [(193, y_, 0) for y_ in range(134, 420, 34)] + [(707, y_, 0) for y_ in range(134, 420, 34)])
    out += box(214, 90, 472, 320, 2, "#6B4A1E") + at(use("view"), x, y, k)
    out += at(f'<path d="{seams()}" fill="none" stroke="#0B2530" stroke-width="2" stroke-opacity=".3"/>', x, y, k)
    out += "".join(at(rose(LIGHTGOLD, DARKGOLD, CORAL), px, py, 1.3) for px in (192, 708) for py in (80, 428))
    return defs, out + at(MOTIFS["bird"], 640, 33, 1) + spark(120, 120, 1.3) + spark(794, 170, 1.2) + spark(92, 330, .9) + spark(812, 372, 1) + spark(150, 420, .7)


# ---------------------------------------------------------------- covers: a round picture, 0, 0 is its middle

def cover(ground, ray, thing):
    """Ivory rim, gold ring, coloured ground with cuts of the gouge, and one thing on it."""
    rays = "".join(cut(*polar((62, 76)[i % 2], i * 9), i * 9, (44, 27)[i % 2], 2.6) for i in range(40))
    return at(dot(0, 3, 122, "#1A1408").replace("/>", ' opacity=".28"/>') + dot(0, 0, 122, IVORY) + dot(0, 0, 116, GOLD) + dot(0, 0, 111.5, ground) + fill(rays, ray) + thing, 128, 126)


def cover_memory():
    return cover("#1F5A4B", "#2C6E5C", at(card_back(), 0, -30, .96) + at(card(MOTIFS["sun"]), -41, 16, .92, -8) + at(card(MOTIFS["sun"]), 42, 16, .92, 8))


def cover_jigsaw():
    d = "M-50,-50" + border(1, 1, 1) + border(2, 1, 0) + border(1, 2, 1, True) + border(1, 1, 0, True) + "z"
    tile = lambda c, t: fill(d, "#04110F").replace("/>", ' opacity=".3" transform="translate(4 6)"/>') + fill(d, c) + f'<path d="{d}" fill="none" stroke="{IVORY}" stroke-width="3.4"/>' + t
    return cover("#24527C", "#336391", at(tile("#E8735A", at(sun(IVORY, IVORY, "#F3D9A8"), 0, 8, 1.2)), 0, 2, 1.12, 12))


def cover_cards():
    face = lambda s, colour: card(suit(s, colour, 0, 0, 46))
    return cover("#7C2C50", "#8F3D62", at(card_back(), 0, -24, .92) + at(face("s", BLACK), -40, 14, .96, -10) + at(face("h", "#C4342B"), 40, 14, .96, 10))


HELPS = {"memory-1": memory_1, "memory-2": memory_2, "memory-3": memory_3, "jigsaw-1": jigsaw_1, "jigsaw-2": jigsaw_2, "jigsaw-3": jigsaw_3}
COVERS = {"cards": cover_cards, "memory": cover_memory, "jigsaw": cover_jigsaw}

if __name__ == "__main__":
    for name, draw in HELPS.items():
        defs, content = draw()
        write(f"Games/{name}.svg", content, WIDE, HIGH, defs)
    for name, draw in COVERS.items():
        write(f"Games/{name}.svg", draw(), 256, 256)
