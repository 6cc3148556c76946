"""Writes Garden/flower-*.svg: twenty flowers seen from above, 256 units a cell.
Every cell of a flower holds a part by which one knows it."""
from kit import *

C = 256
G1, G2, G3 = "#6FA65F", "#3F7A4C", "#A9CB86"           # leaf: lit, shaded, vein
B1, B2 = "#7FB08E", "#4A8068"                           # blue-green leaf

def turned(x, y, a, pts):
    """points (along, across) of a thing that grows from x, y in direction a"""
    c, s = math.cos(math.radians(a)), math.sin(math.radians(a))
    return [(x + u * c - v * s, y + u * s + v * c) for u, v in pts]

def lit(a, side): return math.cos(math.radians(a + 90 * side + 135)) > 0

FORM = {  # one half of a petal, 1 long and 1 wide on each side: control points after the start at 0, 0
    "round": [(.16, .52), (.42, 1.02), (.74, .98), (1.0, .92), (1.06, .34), (1, 0)],
    "point": [(.14, .66), (.34, 1.02), (.56, .94), (.78, .78), (.9, .26), (1, 0)],
    "heart": [(.14, .56), (.44, 1.1), (.82, 1.0), (1.1, .86), (1.08, .2), (.94, 0)],
    "spoon": [(.3, .3), (.5, .62), (.72, .94), (.92, 1.08), (1.04, .5), (1, 0)],
    "broad": [(.04, .7), (.3, 1.2), (.66, 1.16), (1.0, 1.1), (1.1, .5), (1, 0)],
}

def petal(x, y, a, ln, w, light, dark, form="round", whole=False):
    """two halves, the one towards the lamp is light"""
    o = ""
    for s in (1, -1):
        p = turned(x, y, a, [(0, 0)] + [(u * ln, v * w * s) for u, v in FORM[form]])
        q = [f"{n(i)} {n(j)}" for i, j in p]
        d = f"M{q[0]}C{q[1]} {q[2]} {q[3]}C{q[4]} {q[5]} {q[6]}Z"
        o += path(d, light if whole or lit(a, s) else dark)
    return o

def wheel(x, y, k, ln, w, light, dark, form="round", start=0, r0=0, vein=None):
    """k petals round x, y; those below come first"""
    o = ""
    for i in range(k):
        a = start + i * 360 / k
        px, py = pol(r0, a, x, y)
        o += petal(px, py, a, ln, w, light, dark, form)
        if vein: o += path(gouge(*pol(r0 + ln * .25, a, x, y), a, ln * .56, max(2, w * .09)), vein)
    return o

BARE = False                                            # in pots there are other leaves

def green(x, y, a, ln, w, light=G1, dark=G2, vein=G3): return "" if BARE else leaf(x, y, a, ln, w, light, dark, vein)

def greens(x, y, angles, ln, w, a=G1, b=G2, vein=G3, r0=20):
    return "".join(green(*pol(r0, t, x, y), t, ln, w, a, b, vein) for t in angles)

def heart(x, y, r, c, d, dots, k=3, ink=None):
    """a blossom's middle with rings of stamens"""
    o = disc(x, y, r, c, d, 1)
    for j in range(k):
        q = r * (.84 - .3 * j); m = max(1, round(q * 6.28 / (r * .34)))
        o += "".join(circ(*pol(q, i * 360 / m + j * 20, x, y), r * .085, dots) for i in range(m))
    return o

# ---- one cell --------------------------------------------------------------------
def daisy():
    o = greens(128, 128, (45, 135, 225, 315), 134, 30, r0=16)
    o += wheel(128, 128, 13, 104, 17, "#EADFC6", "#CDBB97", "round", 14, 6) + wheel(128, 128, 13, 98, 17, "#FFFDF6", "#E4D8BC", "round", 0, 6)
    return o + heart(128, 128, 33, GOLD, "#B97F2A", "#F8DE9C", 2)

def poppy():
    o = greens(128, 128, (5, 45, 85, 135, 185, 225, 265, 315), 120, 14)
    for a, w, ln, c, d in ((66, 80, 108, "#D43F2C", "#A62B21"), (-114, 80, 108, "#D43F2C", "#A62B21"), (-22, 66, 112, "#F0654A", "#C73826"), (158, 66, 112, "#F0654A", "#C73826")):
        o += petal(128, 128, a, ln, w, c, d, "heart") + gouges([(*pol(44, a + t, 128, 128), a + t, 44, 3) for t in (-24, 0, 24)], d)
    o += path("".join(gouge(*pol(8, i * 15, 128, 128), i * 15, 38 if i % 2 else 32, 3.4) for i in range(24)), "#1F1A24") + "".join(circ(*pol(43 if i % 2 else 37, i * 15, 128, 128), 3.6, "#1F1A24") for i in range(24))
    return o + circ(128, 128, 17, "#A9C177") + path("".join(gouge(128, 128, i * 60, 16, 2.6) for i in range(6)), "#54703F")

def cornflower():
    o = greens(128, 128, (20, 75, 110, 165, 200, 250, 290, 340), 122, 11, B1, B2, None)
    for i in range(9):
        a = i * 40 + 6
        p = lambda *q: "M" + "L".join(f"{n(x)} {n(y)}" for x, y in turned(128, 128, a, q)) + "Z"
        o += path(p((18, 0), (62, 19), (104, 38), (92, 17), (114, 12), (98, 0)), "#5F93E0" if lit(a, 1) else "#2F5FB4") + path(p((18, 0), (62, -19), (104, -38), (92, -17), (114, -12), (98, 0)), "#5F93E0" if lit(a, -1) else "#2F5FB4")
    for i in range(9):
        a = i * 40 + 26
        o += petal(*pol(8, a, 128, 128), a, 50, 11, "#3B69BE", "#27468F", "spoon")
    return o + circ(128, 128, 20, "#4A2E7A") + "".join(circ(*pol(16, i * 40, 128, 128), 5, "#8E6BC4") for i in range(9)) + circ(128, 128, 6, "#C9A8E8")

def pansy():
    o = greens(128, 134, (20, 75, 105, 160, 200, 340), 118, 26)
    o += petal(120, 122, -122, 104, 62, "#7A55B8", "#553589", "broad") + petal(136, 122, -58, 104, 62, "#6B46A8", "#472B78", "broad")
    o += petal(122, 130, 172, 98, 56, "#F6DE8E", "#DDB24E", "broad") + petal(134, 130, 8, 98, 56, "#F0CC6A", "#CF9C3A", "broad") + petal(128, 126, 90, 108, 72, "#FBE9A8", "#E5BC55", "heart")
    dark = path(gouge(118, 130, 172, 62, 20) + gouge(138, 130, 8, 62, 20) + gouge(128, 132, 90, 66, 22), "#4A2365")
    dark += gouges([(*pol(30, a, 128, 130), a, 48, 4) for a in (68, 112, 154, 190, 26, -10)], "#4A2365")
    return o + dark + circ(128, 128, 13, GOLD) + path("M128 115A13 13 0 0 1 128 141Z", ORANGE) + path("M112 116Q128 106 144 116L138 124Q128 116 118 124Z", IVORY)

# ---- two cells in a row ------------------------------------------------------------
def lily():
    o = "".join(green(x, 128, a, l, 22) for x in (128, 384) for a, l in ((-90, 118), (90, 118), (-38, 140), (38, 140), (-142, 140), (142, 140)))
    for x, s in ((128, 0), (384, 30)):
        o += wheel(x, 128, 3, 116, 40, "#EDBF3A", "#C98F22", "point", -90 + s) + wheel(x, 128, 3, 114, 42, "#FBE27A", "#E5B33A", "point", -30 + s, 0, "#FFF6CF")
        o += "".join(circ(*pol(r, -90 + s + i * 60 + d, x, 128), 4, "#A04A22") for i in range(6) for r, d in ((34, -16), (34, 16), (50, -10), (50, 10), (64, 13), (66, -13)))
        for i in range(6):
            a = -60 + s + i * 60; o += line("M" + " ".join(n(v) for v in pol(6, a, x, 128)) + "L" + " ".join(n(v) for v in pol(40, a, x, 128)), "#CFE0A0", 4) + path(gouge(*turned(*pol(42, a, x, 128), a, [(0, -11)])[0], a + 90, 22, 5), "#8A3A1E")
        o += circ(x, 128, 9, "#A9C177")
    return o

def lupin():
    o = "".join(green(62, 128, a, l, 17) for a, l in ((-172, 56), (-128, 116), (-92, 122), (-58, 128), (58, 128), (92, 122), (128, 116), (172, 56)))
    o += line("M40 128H470", "#5B8A4A", 10)
    rows = 12
    for i in range(rows):
        t = i / (rows - 1); x = 92 + t * 384; r = 88 * (1 - t) ** .62 + 9; k = 5 if i < 8 else 3 if i < 11 else 1
        c = mix("#6B3F9E", "#E98BB4", min(1, t * 1.5)) if t < .66 else mix("#E98BB4", "#FBEBD2", (t - .66) / .34)
        for j in sorted(range(k), key=lambda j: -abs(j - (k - 1) / 2)):
            v = (j - (k - 1) / 2) / max(1, (k - 1) / 2)
            y = 128 + v * r * .84; q = max(9, 25 * (1 - t * .52))
            o += ell(x - abs(v) * 20, y, q, q * .78, mix(c, "#2A1240", .26 if v > -.2 else .1), f' transform="rotate({n(v*42)} {n(x-abs(v)*20)} {n(y)})"') + ell(x - abs(v) * 20 + 3, y - q * .16, q * .7, q * .44, mix(c, "#FFFFFF", .3 if v < .3 else .12), f' transform="rotate({n(v*42)} {n(x-abs(v)*20)} {n(y)})"')
    return o

def forget_me_not():
    o = greens(150, 128, (95, 140, 180, 220, 265), 118, 27) + greens(362, 128, (-85, -40, 0, 40, 85), 118, 27) + greens(256, 128, (-90, 90), 112, 30)
    pts = [(70, 74), (70, 180), (128, 128), (134, 44), (140, 212), (196, 84), (200, 174), (256, 128), (262, 42), (258, 214), (318, 84), (314, 176), (378, 44), (384, 128), (376, 212), (440, 80), (446, 176)]
    for i, (x, y) in enumerate(pts):
        s = (i * 29) % 72; r = 40 if i % 3 else 45
        o += circ(x + 3, y + 6, r * .82, "#1F3F2A", op(.35)) + "".join(disc(*pol(r * .52, s + j * 72, x, y), r * .47, "#8CC3EA", "#5C97CE", 1) for j in range(5))
        o += path("".join(gouge(x, y, s + j * 72, r * .5, 3.4) for j in range(5)), IVORY) + circ(x, y, r * .21, "#F5CE5B") + circ(x, y, r * .08, "#A8652A")
    return o

def marigold():
    o = ""
    for x in (128, 384):
        o += "".join(green(*pol(40, a, x, 128), a, 82, 11, G1, G2, None) for a in range(8, 368, 24))
    for x, c in ((128, ("#C95F1F", "#E2782A", "#F2953A", "#F8B552")), (384, ("#C95F1F", "#E2782A", "#F2953A", "#F8B552"))):
        o += circ(x + 4, 136, 100, "#2A1A10", op(.3))
        for j, (r, k) in enumerate(((104, 17), (80, 14), (56, 11), (32, 7))):
            o += wheel(x, 128, k, r, r * .215 + 4, c[j], mix(c[j], "#7A2410", .32), "heart", j * 11)
        o += circ(x, 128, 10, "#B85A1C")
    return o

# ---- four cells in a square ----------------------------------------------------------
def sunflower():
    o = greens(256, 256, (45, 135, 225, 315), 300, 70, r0=40) + greens(256, 256, (0, 90, 180, 270), 226, 44, r0=20)
    o += wheel(256, 256, 17, 222, 31, "#D9922E", "#A86A1E", "point", 10.6, 8) + wheel(256, 256, 17, 208, 31, "#F6C445", "#DB9A2C", "point", 0, 8, "#FBE08A")
    o += circ(256, 256, 102, "#4A2A18") + circ(252, 252, 94, "#6B3F22")
    o += "".join(circ(*pol(9.6 * math.sqrt(i + .5), i * 137.5, 255, 255), 4.2 + 1.5 * (i > 40), "#A8703A" if i > 40 else "#8FA04E") for i in range(88))
    return o

def dahlia():
    o = greens(256, 256, (20, 45, 70, 110, 135, 160, 200, 225, 250, 290, 315, 340), 246, 44, r0=30) + circ(264, 268, 214, "#1C0F16", op(.3))
    ring = ((232, 15, "#7A1F4C"), (198, 15, "#97285E"), (162, 13, "#B03A72"), (124, 12, "#C85289"), (86, 9, "#DE74A2"), (50, 6, "#F0A0BE"))
    for j, (r, k, c) in enumerate(ring): o += wheel(256, 256, k, r, r * .155 + 9, c, mix(c, "#3A0A28", .34), "point", j * 12)
    return o + circ(256, 256, 14, "#F9CBD8")

def peony():
    o = greens(256, 256, (22, 45, 68, 112, 135, 158, 202, 225, 248, 292, 315, 338), 256, 36, r0=40) + circ(264, 268, 216, "#1C0F16", op(.28))
    for j, (r, k, w, a, b) in enumerate(((234, 8, 92, "#F3B5BE", "#D98797"), (196, 7, 84, "#F7C6CC", "#E29BA8"), (156, 6, 74, "#FAD6D8", "#E9AEB7"), (114, 5, 62, "#F3B5BE", "#D98797"), (74, 5, 40, "#E894A4", "#C86A80"))):
        o += wheel(256, 256, k, r, w, a, b, "heart", j * 31 + 8)
    return o + "".join(circ(*pol(22 if i % 2 else 13, i * 40, 256, 256), 7, GOLD_L if i % 2 else GOLD) for i in range(9))

def hydrangea():
    o = greens(256, 256, (45, 135, 225, 315), 300, 84, r0=40) + greens(256, 256, (0, 90, 180, 270), 232, 56, r0=20) + circ(264, 270, 206, "#14202E", op(.34)) + circ(256, 256, 196, "#4A5A9E")
    tone = [("#C9D0F2", "#9DA8DE"), ("#A9B4E6", "#7F8CCB"), ("#8C97D3", "#6570B4")]
    spots = [(*pol(29.5 * math.sqrt(i + .4), i * 137.5, 256, 256), i) for i in range(42)]
    for x, y, i in sorted(spots, key=lambda p: -math.hypot(p[0] - 236, p[1] - 236)):
        q = ((x - 256) + (y - 256)) / 270
        a, b = tone[0 if q < -.3 else 1 if q < .42 else 2]
        s = (i * 47) % 90
        o += "".join(disc(*pol(18, s + j * 90, x, y), 17.5, a, b, 1) for j in (0, 1, 2, 3)) + circ(x, y, 6, "#F7EBC6" if q < .42 else "#D9CFE8")
    return o

# ---- three cells in a row --------------------------------------------------------------
def foxglove():
    o = "".join(green(64, 128, a, l, 28) for a, l in ((176, 54), (-140, 92), (140, 92), (-100, 116), (100, 116), (-58, 140), (58, 140))) + "".join(green(x, 128, a, 92, 15) for x, a in ((300, -74), (300, 74), (470, -70), (470, 70), (590, -60), (590, 60)))
    o += path("M60 120Q420 124 750 126V130Q420 134 60 136Z", "#5B8A4A")
    half = "M0 0V{0}C16 {1} 36 {2} 60 {2}C76 {2} 84 {3} 98 {4}C110 {5} 106 {6} 108 0Z"
    up, low = half.format(-9, -24, -35, -40, -46, -34, -14), half.format(9, 24, 35, 40, 46, 34, 14)
    def bell(x, y, a, k):
        """the bell hangs away from the stem, its speckled lip outwards"""
        light, dark = ("#DC86BE", "#B3559B") if lit(a, -1) else ("#B3559B", "#DC86BE")
        s = path(up, light) + path(low, dark) + path("M96 -38C110 -24 106 -12 107 0C106 12 110 24 96 38C82 22 82 -22 96 -38Z", "#FBE9F0")
        return at(s + "".join(circ(u, v, 3.8, "#8E2F6E") for u, v in ((93, -18), (99, -5), (91, 7), (98, 20))), x, y, k, a)
    def front(x, y, r):
        """a bell that looks at us"""
        s = path(blob([pol(r * (1.06 if i % 2 else .9), i * 36 + 10, x, y) for i in range(10)]), "#C76AAE") + ell(x - r * .06, y - r * .04, r * .74, r * .7, "#FBE9F0") + ell(x + r * .08, y + r * .12, r * .42, r * .38, "#D79AC2")
        return s + "".join(circ(*pol(r * .52, t, x, y), r * .1, "#8E2F6E") for t in (-150, -110, -70, -30, 20, 160))
    for i in range(7, -1, -1):                               # the small ones at the tip lie below
        x = 128 + i * 71 - i * i * 1.3; k = 1.06 - i * .082
        o += bell(x, 128, -104, k) + bell(x + 24, 128, 104, k) + front(x + 40, 128, 31 * k)
    return o + "".join(ell(x, 128 + (9 if i % 2 else -9), 15 - i * 2.2, 10 - i * 1.2, "#A9C98A" if i > 1 else "#D9A0C8") for i, x in enumerate((664, 690, 712, 730, 744)))

def hollyhock():
    o = ""
    for x, y in ((256, 64), (256, 192), (512, 64), (512, 192), (62, 62), (62, 194), (706, 62), (706, 194)) if not BARE else ():
        o += path(blob([pol(58 if i % 2 else 46, i * 36, x, y) for i in range(10)]), G2) + path(blob([pol(50 if i % 2 else 39, i * 36, x - 3, y - 4) for i in range(10)]), G1) + path("".join(gouge(x - 3, y - 4, i * 72 + 36, 42, 3) for i in range(5)), G3)
    for x, s in ((128, 0), (384, 24), (640, 50)):
        o += circ(x + 4, 136, 108, "#2A1A10", op(.28)) + wheel(x, 128, 5, 114, 76, "#F9D9A0", "#EBB873", "heart", s) 
        o += path("".join(gouge(*pol(34, s + i * 12, x, 128), s + i * 12, 62, 2.6) for i in range(30)), "#DDA35C")
        o += path(blob([pol(46 if i % 2 else 34, s + i * 36, x, 128) for i in range(10)]), "#8E2F5C") + circ(x, 128, 22, "#5E1B3E") + circ(x, 128, 13, "#F7E08A") + circ(x + 2, 130, 6, GOLD)
    return o

def lily_of_the_valley():
    def big(d1, d2, v): return path(d1, G1) + path(d2, G2) + path(v, G3)
    o = "" if BARE else big("M10 150C130 20 330 4 560 30C650 42 710 60 756 92C560 84 250 100 10 150Z", "M10 150C250 100 560 84 756 92C640 132 330 170 10 150Z", gouge(40, 143, -6, 640, 5))
    o += "" if BARE else big("M12 196C180 150 420 140 740 190C500 190 240 196 12 196Z", "M12 196C240 196 500 190 740 190C560 250 200 262 12 196Z", gouge(40, 196, 0, 620, 5))
    stem = [(30, 176), (150, 120), (300, 96), (450, 92), (600, 104), (730, 136)]
    o += line(blob(stem, False), "#D3E2A8", 9)
    def bell(x, y, k):
        s = line("M0 -34Q-2 -48 -12 -56", "#D3E2A8", 6) + circ(3, 6, 38, "#1F3F2A", op(.3))
        s += path("M-36 22C-40 -18 -24 -38 0 -38S40 -18 36 22Q42 34 30 34Q20 24 12 36Q0 44 -12 36Q-20 24 -30 34Q-42 34 -36 22Z", "#FFFDF6") + path("M10 -37C32 -32 39 -12 36 22Q42 34 30 34Q20 24 12 36Q6 40 2 40Q24 4 10 -37Z", "#D9D6BE") + ell(-2, 28, 14, 6, "#C9CBA2")
        return at(s, x, y, k)
    for i, (x, y) in enumerate(((86, 196), (170, 62), (196, 184), (290, 166), (300, 44), (390, 180), (414, 46), (486, 160), (528, 58), (586, 178), (632, 76), (676, 184), (722, 120))): o += bell(x, y, 1.02 - i * .028)
    return o

def bleeding_heart():
    o = "".join(green(x, y, a, l, 24, B1, B2, "#B5D3BC") for x, y, a, l in (
        (60, 110, -100, 84), (110, 84, -60, 78), (200, 58, -150, 66), (270, 50, -30, 74), (400, 46, -160, 70), (470, 50, -26, 72), (590, 66, -150, 66), (640, 84, -40, 82), (720, 110, -60, 62),
        (40, 140, 110, 96), (140, 150, 100, 92), (140, 150, 50, 96), (250, 150, 120, 96), (250, 150, 70, 98), (360, 150, 110, 96), (360, 150, 60, 98), (470, 150, 120, 96), (470, 150, 68, 98), (570, 150, 110, 96), (570, 150, 60, 96), (660, 160, 105, 84), (680, 160, 50, 92)))
    o += line("M18 140C120 34 300 26 470 40S700 78 748 124", "#B5533F", 9)
    def drop(x, y, k, t=0):
        s = path("M0 34C-12 44 -15 60 0 74C15 60 12 44 0 34Z", "#FFFDF6") + path("M0 34C12 44 15 60 0 74Z", "#E4D3C4")
        s += path("M0 44C-14 28 -54 12 -54 -20C-54 -46 -20 -56 0 -32C20 -56 54 -46 54 -20C54 12 14 28 0 44Z", "#E8628A") + path("M0 -32C20 -56 54 -46 54 -20C54 12 14 28 0 44C22 4 18 -20 0 -32Z", "#B93A66") + path("M-42 -16C-42 -34 -26 -42 -14 -34C-28 -30 -34 -18 -34 -6Q-42 -4 -42 -16Z", "#F8AFC4")
        return at(s, x, y, k, t)
    for i, (x, y) in enumerate(((84, 152), (190, 118), (302, 128), (412, 114), (518, 126), (612, 140), (694, 158))):
        top = (94, 54, 36, 36, 46, 60, 84)[i]                # where its stalk leaves the branch
        o += line(f"M{x-4} {top}L{x} {y-30}", "#B5533F", 6) + drop(x, y, 1.1 - i * .06, -6 + i * 2)
    return o + ell(744, 150, 11, 15, "#E8628A")

# ---- three cells round a corner: upper left, lower left, lower right --------------------------
ELL = ((128, 128), (128, 384), (384, 384))

def vine(colour="#7A5A36", w=10): return line("M128 128C100 200 160 260 128 384C200 410 300 360 384 384", colour, w)

def clematis():
    o = vine() + "".join(green(x, y, a, l, 27) for x, y, a, l in ((70, 66, -140, 74), (186, 66, -40, 74), (70, 190, 140, 78), (186, 190, 40, 80), (60, 320, -140, 70), (196, 320, -40, 78), (64, 446, 140, 72), (200, 446, 50, 74), (316, 446, 130, 74), (322, 322, -130, 76), (446, 322, -40, 78), (446, 446, 40, 78), (256, 330, -90, 60), (256, 430, 90, 70)))
    for (x, y), s in zip(ELL, (0, 20, 40)):
        o += circ(x + 4, y + 8, 92, "#14202E", op(.28)) + wheel(x, y, 8, 118, 37, "#8A6BD0", "#5A3F9E", "point", s, 0, "#C7B2EE")
        o += path("".join(gouge(x, y, i * 24 + s, 36, 4) for i in range(15)), "#F7EBC6") + circ(x, y, 13, "#8E2F5C") + circ(x - 2, y - 2, 6, "#E6A9C2")
    return o

def nasturtium():
    o = vine("#9DB36A", 8)
    for x, y, r in ((56, 52, 50), (204, 60, 44), (50, 206, 46), (206, 214, 44), (60, 320, 42), (52, 456, 50), (200, 300, 40), (212, 456, 50), (300, 312, 44), (460, 310, 46), (320, 462, 42), (462, 458, 48)) if not BARE else ():
        o += circ(x + 3, y + 6, r, "#1F2A1A", op(.3)) + disc(x, y, r, "#8FBF78", "#5E9458", 1) + path("".join(gouge(x - r * .12, y - r * .1, i * 45 + 10, r * .8, 2.4) for i in range(8)), "#D6E8B4") + circ(x - r * .12, y - r * .1, 4.5, "#D6E8B4")
    for (x, y), s in zip(ELL, (-90, -60, -110)):
        o += circ(x + 4, y + 8, 74, "#2A1A10", op(.28)) + wheel(x, y, 5, 92, 46, "#F79A36", "#DB6A22", "spoon", s)
        o += path("".join(gouge(*pol(10, s + i * 72 + j, x, y), s + i * 72 + j, 44, 3.6) for i in range(5) for j in (-13, 0, 13)), "#A32A1C") + circ(x, y, 14, "#F9D56B") + circ(x, y, 6, "#A32A1C")
    return o

def dog_rose():
    o = vine() + "".join(green(x, y, a, l, 25) for x, y, a, l in ((64, 64, -135, 72), (192, 64, -45, 72), (64, 192, 135, 74), (192, 192, 45, 74), (64, 320, -135, 72), (192, 320, -45, 78), (64, 448, 135, 72), (192, 448, 45, 76), (320, 448, 135, 74), (320, 320, -135, 76), (448, 320, -45, 74), (448, 448, 45, 74), (128, 232, 0, 70), (128, 240, 180, 70), (256, 384, -90, 62), (256, 384, 90, 80)))
    for x, y in ((228, 246), (256, 476), (256, 312)): o += disc(x, y, 16, "#D0433A", "#962820", 1)
    for (x, y), s in zip(ELL, (-90, -70, -50)):
        o += circ(x + 4, y + 8, 90, "#1C0F16", op(.26)) + wheel(x, y, 5, 108, 62, "#F8C9D0", "#E39AAB", "heart", s) + path("".join(gouge(x, y, s + i * 72, 62, 20) for i in range(5)), "#FFF4EC")
        o += path("".join(gouge(x, y, i * 20, 38, 2.4) for i in range(18)), GOLD_D) + "".join(circ(*pol(38 if i % 2 else 30, i * 20, x, y), 4.6, GOLD) for i in range(18)) + circ(x, y, 13, "#DDE3A0")
    return o

def honeysuckle():
    o = vine("#8E4A3A", 9) + "".join(green(x, y, a, 116, 40, B1, B2, "#B5D3BC") for x, y, a in ((128, 128, -135), (128, 128, 45), (128, 128, -45), (128, 128, 135), (128, 384, -135), (128, 384, 135), (128, 384, 45), (128, 384, -45), (384, 384, -45), (384, 384, 135), (384, 384, 45), (384, 384, -135)))
    def trumpet(x, y, a, k=1):
        s = line("M84 -8C104 -14 112 -12 122 -20M86 0H126M84 8C104 14 112 12 122 20", "#F6DE9A", 3.4) + circ(123, -20, 4.4, GOLD) + circ(127, 0, 4.4, GOLD) + circ(123, 20, 4.4, GOLD)
        s += path("M0 -6C30 -8 56 -13 76 -20C90 -26 104 -20 108 -32Q112 -12 92 -4L96 6Q110 14 96 26Q84 20 74 13C54 9 30 8 0 6Z", "#FBE6B8") + path("M0 -6C22 -7 42 -10 58 -14Q66 0 56 10C40 8 22 7 0 6Z", "#E8735A" if lit(a, 1) else "#C9503F")
        return at(s, x, y, k, a)
    for (x, y), s in zip(ELL, (0, 20, 10)):
        o += "".join(trumpet(*pol(8, s + i * 45, x, y), s + i * 45, .92) for i in range(8)) + "".join(petal(x, y, s + 22 + i * 45, 42, 9, "#F09A80", "#C9503F", "spoon") for i in range(8)) + circ(x, y, 15, "#D7E2A8") + circ(x, y, 8, "#8FBF78")
    return o

FLOWERS = {  # name: (cells wide, cells high, drawing)
    "daisy": (1, 1, daisy), "poppy": (1, 1, poppy), "cornflower": (1, 1, cornflower), "pansy": (1, 1, pansy),
    "lily": (2, 1, lily), "lupin": (2, 1, lupin), "forget-me-not": (2, 1, forget_me_not), "marigold": (2, 1, marigold),
    "sunflower": (2, 2, sunflower), "dahlia": (2, 2, dahlia), "peony": (2, 2, peony), "hydrangea": (2, 2, hydrangea),
    "foxglove": (3, 1, foxglove), "hollyhock": (3, 1, hollyhock), "lily-of-the-valley": (3, 1, lily_of_the_valley), "bleeding-heart": (3, 1, bleeding_heart),
    "clematis": (2, 2, clematis), "nasturtium": (2, 2, nasturtium), "dog-rose": (2, 2, dog_rose), "honeysuckle": (2, 2, honeysuckle)}
FIT = {"poppy": .91, "cornflower": .98, "pansy": .93, "lupin": .95, "forget-me-not": .94, "peony": .92, "hydrangea": .97, "sunflower": .98, "foxglove": .96, "hollyhock": .97, "lily-of-the-valley": .95, "honeysuckle": .95, "dahlia": .97, "lily": .97}
CORNER = ("clematis", "nasturtium", "dog-rose", "honeysuckle")

def all_flowers():
    for k, (w, h, f) in FLOWERS.items():
        q = FIT.get(k, 1)                                   # keeps the leaves' tips inside the cells
        fit = lambda s: at(s, w * C * (1 - q) / 2, h * C * (1 - q) / 2, q)
        save(f"Garden/flower-{k}", w * C, h * C, fit(f()))

if __name__ == "__main__": all_flowers()
