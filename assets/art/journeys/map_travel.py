"""Writes the map of journeys: a chart of the north, seen from straight above: coasts, islands, lakes.
The coast leaves and enters every element at x = 360 and 1688, so any order joins. A gilded border ends the chart at both sides;
beyond it, wide windows show the open sea. Each season has its own: the sea stays, land and trees change."""
from types import SimpleNamespace as Look
from scenery import *

DEEP, LINE = "#2B6579", "#4A8496"
LOOKS = {  # tree = its lit side, shade and cuts; spruce = from its foot to its top
    "winter": Look(folder="Maps/travel-winter", land="#E3ECEC", shore="#9DB4BD", beach="#C3D9E0", shallow="#A9CFDA", hills=("#EAF1F0", "#F1F6F4", "#FAFCFA", "#CBDADD"),
                   tree=("#B5C7C6", "#8FA8AB", "#F4F8F6"), spruce=("#3F7458", "#DCE8E8", "#FFFFFF"), fields=("#D3E0E2", "#DCE7E8", "#CFDDE0"), snow=True),
    "spring": Look(folder="Maps/travel-spring", land="#CFE0A6", shore="#A3A76C", beach="#F0E6BE", shallow="#6BA6B0", hills=("#D6E5AE", "#DEEAB9", "#E7F0C6", "#BCD294"),
                   tree=("#F0BFC6", "#D596A4", "#FDEBEA"), spruce=("#3F7458", "#5C8F70", "#8DB894"), fields=("#B4CC72", "#A08A63", "#C2D68A"), snow=False),
    "summer": Look(folder="Maps/travel", land="#CBD7A2", shore="#A9A06A", beach="#F0E2B8", shallow="#6BA6B0", hills=("#D1DCAA", "#D8E2B4", "#E0E8C0", "#BCCA92"),
                   tree=("#7FA579", "#5E8A63", "#A7C395"), spruce=("#3F7458", "#5C8F70", "#8DB894"), fields=("#D9B55E", "#B7BC78", "#E0C587"), snow=False),
    "autumn": Look(folder="Maps/travel-autumn", land="#D9CB94", shore="#A08A58", beach="#EFDDB2", shallow="#6BA6B0", hills=("#DFD19B", "#E5D8A5", "#ECE1B4", "#C6B67E"),
                   tree=("#D9822F", "#A9541F", "#F2B252"), spruce=("#3F6454", "#557F68", "#86A888"), fields=("#B08E52", "#C9A860", "#9C7A4E"), snow=False)}
L = LOOKS["summer"]
L0, R0 = 360, 1688

def isle(cx, cy, rx, ry, seed, k=9):
    """an island of uneven outline"""
    r = random.Random(seed)
    return [(cx + rx * f * math.cos(a), cy + ry * f * math.sin(a)) for i in range(k) for a, f in [((i + r.uniform(-.2, .2)) * 2 * math.pi / k, r.uniform(.76, 1.1))]]

def coast(left, right, h=H):
    """the main land of an element, its shores from top to bottom"""
    def side(x, pts): return [(x, y) for y in (-160, -80, 0, 70)] + pts + [(x, y) for y in (h - 70, h, h + 80, h + 160)]
    return blob(side(L0, left), False) + "L" + blob(side(R0, right)[::-1], False)[1:] + "Z"

def cape(edge, ys):
    """the land's end: the shore from the left edge round to the right one"""
    return blob([(L0, y) for y in ys] + edge + [(R0, y) for y in ys[::-1]], False) + "Z"

SEAM_ISLES = [(130, 6, 92, 66, 21), (1906, -8, 80, 72, 25)]       # lie across every edge

def sea_and_land(land, isles, lakes=(), h=H, seams=(0, H)):
    """the lines of the water follow every shore; an island of an element keeps 130 from its edges, for them to join"""
    for p in isles:
        for y in seams: assert min(abs(q[1] - y) for q in p) > 128, ("too near the edge", y, [round(v) for v in p[0]], min(abs(q[1] - y) for q in p))
    isles = isles + [isle(x, y + e, rx, ry, k) for e in seams for x, y, rx, ry, k in SEAM_ISLES]
    def shore(fill, w=0, colour=None, extra=""):            # the same outline every time, so it is written once
        return f'<use xlink:href="#shore" fill="{fill}"' + (stroke(colour, w) if w else "") + extra + "/>"
    o = f'<defs><path id="shore" d="{land}{"".join(blob(p) for p in isles)}"/></defs>' + rect(0, 0, W, h, 0, DEEP)
    for w, c in ((250, DEEP), (176, DEEP), (112, "#31708A")): o += shore(LINE, w, LINE) + shore(c, w - 8, c)
    o += shore(L.shallow, 52, L.shallow) + shore("#1D4C5D", extra=' transform="translate(10 17)" opacity=".45"') + shore(L.beach, 17, L.beach) + shore(L.land, 5, L.shore)
    if lakes:
        w = "".join(blob(p) for p in lakes)
        o += path(w, L.shallow, stroke(L.shore, 24)) + path(w, L.shallow, stroke(L.beach, 19)) + path(w, L.shallow) + "".join(path(blob([(x + (cx - x) * q, y + (cy - y) * q) for x, y in p]), c) for p in lakes
             for cx, cy in [(sum(v[0] for v in p) / len(p), sum(v[1] for v in p) / len(p))] for q, c in ((.16, LINE), (.24, "#3E7B90"), (.46, LINE), (.52, DEEP)))
    return o

# ---- seen from above ---------------------------------------------------------------
def tree(): return circ(5, 8, 20, "#5B5330", op(.3)) + circ(0, 0, 20, L.tree[1]) + circ(-3, -3, 15.5, L.tree[0]) + gouges([(-12, -4, -50, 13, 2.6)], L.tree[2])

def spruce_top():
    def star(r, q, k=11): return "M" + "L".join(" ".join(n(v) for v in pol(r if i % 2 else q, i * 180 / k - 90)) for i in range(2 * k)) + "Z"
    return circ(5, 8, 18, "#5B5330", op(.3)) + path(star(23, 17), L.spruce[0]) + at(path(star(15, 11, 9), L.spruce[1]), -2, -2) + circ(-3, -3, 4.5, L.spruce[2])

def roof(w=54, h=36, c="#C65B47"):
    return rect(-w / 2 + 6, -h / 2 + 9, w, h, 2, "#5B4A24", op(.32)) + rect(-w / 2, -h / 2, w, h, 2, "#F7FAF8" if L.snow else c) + rect(-w / 2, 0, w, h / 2, 2, mix(c, "#2A1014", .28)) + rect(w * .2, -h * .36, 8, 8, 1, IVORY)

def field(c, w=120, h=84):
    d = mix(c, "#5B4A1E", .2)
    return rect(-w / 2, -h / 2, w, h, 10, d) + rect(-w / 2 + 3, -h / 2 + 3, w - 6, h - 6, 8, c) + line("".join(f"M{-w/2+14} {y}H{w/2-14}" for y in range(int(-h / 2 + 16), int(h / 2 - 8), 15)), d, 4)

def boat_top():
    """a ship under sail from above, its wake behind"""
    o = line("M-34 40C-60 74 -66 110 -64 150M34 40C60 74 66 110 64 150", "#9CC7CC", 4, op(.7)) + path("M6 -62C34 -34 38 20 30 60H-18C-26 20 -22 -34 6 -62Z", "#12333F", op(.35))
    o += path("M0 -72C26 -44 32 10 24 52H-24C-32 10 -26 -44 0 -72Z", WOOD) + path("M0 -58C16 -34 21 10 16 43H-16C-21 10 -16 -34 0 -58Z", "#D9B27C")
    return o + path("M-50 -6Q0 -44 50 -6Q0 -16 -50 -6Z", IVORY) + path("M0 -25Q28 -24 50 -6Q28 -11 0 -11.5Z", "#D9CBB0") + circ(0, -8, 4, WOOD_D)

def light_top():
    """a lighthouse from above, with its beam"""
    return path("M0 0L-150 -54Q-160 -30 -158 -6Z", GOLD_L, op(.35)) + circ(8, 12, 34, "#5B4A24", op(.32)) + circ(0, 0, 34, IVORY) + circ(0, 0, 34, "none", stroke("#C4483C", 7)) + circ(0, 0, 18, "#C4483C") + path("M0 -18A18 18 0 0 1 0 18Z", "#93342E") + circ(0, 0, 6, GOLD_L)

def rose(r=250, ring=True):
    """the compass rose"""
    o = ""
    if ring: o += circ(0, 0, r * .8, "none", stroke(GOLD, 4)) + circ(0, 0, r * .72, "none", stroke(GOLD, 2.5)) + path("".join("M" + " ".join(n(v) for v in pol(r * .72, a)) + "L" + " ".join(n(v) for v in pol(r * (.8 if a % 45 else .84), a)) for a in range(0, 360, 15)), extra=stroke(GOLD, 3))
    for start, l, q, a, b in ((45, r * .62, 17, GOLD, GOLD_D), (0, r, 20, "#F7ECD2", "#D9B97A")):
        for i in range(4):
            t = start + i * 90
            x, y = pol(l, t); x1, y1 = pol(r * .2, t - 45); x2, y2 = pol(r * .2, t + 45)
            lit = math.cos(math.radians(t - 90 + 135)) > 0
            o += path(f"M0 0L{n(x1)} {n(y1)}L{n(x)} {n(y)}Z", a if lit else b) + path(f"M0 0L{n(x2)} {n(y2)}L{n(x)} {n(y)}Z", b if lit else a)
    return o + circ(0, 0, r * .085, "#C4483C") + circ(0, 0, r * .045, IVORY)

def whale():
    o = path("M-84 6C-90 -24 -50 -42 -6 -40C34 -38 60 -22 74 -4C84 -18 104 -28 118 -26C114 -12 100 0 84 6C100 12 108 24 108 36C92 36 78 26 72 12C50 30 10 38 -26 34C-60 32 -82 24 -84 6Z", "#1C4959")
    return o + path("M-84 6C-82 24 -60 32 -26 34C10 38 50 30 72 12C30 20 -30 22 -84 6Z", "#8FBBC2") + circ(-58, -6, 4, IVORY) + line("M-40 -50C-44 -70 -62 -72 -64 -60M-36 -50C-34 -72 -16 -76 -12 -64", "#A9D0D4", 5)

DEFS = {"t": tree, "s": spruce_top, "r1": roof, "r2": lambda: roof(44, 32, "#D39A4A"), "r3": lambda: roof(70, 38, "#8F5A4C"), "a1": lambda: field(L.fields[0]), "a2": lambda: field(L.fields[1]), "a3": lambda: field(L.fields[2]),
        "b": boat_top, "l": light_top, "w": whale}

def grove(x, y, rx, ry, k, seed, kinds="tts"):
    r = random.Random(seed); out = []
    for i in range(k):
        a = i * 2.4; q = math.sqrt((i + .5) / k)
        out.append((x + rx * q * math.cos(a) + r.uniform(-6, 6), y + ry * q * math.sin(a) + r.uniform(-6, 6), r.choice(kinds), r.uniform(.85, 1.2)))
    return "".join(use(c, px, py, s) for px, py, c, s in sorted(out, key=lambda t: t[1]))

def hills(rnd, h=H, y0=0, k=4):
    """low hills under the way, hardly seen: each a few sheets of paper"""
    o = ""
    for i in range(k):
        x, y = 640 + rnd.random() * 760, y0 + 170 + (h - y0 - 340) * (i + .5) / k
        s = rnd.random() * 99; r = rnd.uniform(80, 140)
        for j, q in enumerate((1, .68, .36)): o += path(blob(isle(x - j * 9, y - j * 11, r * 1.6 * q, r * .8 * q, s, 7)), L.hills[j], stroke(L.hills[3], 3))
    return o

def write(name, body, h=H, w=W): save(f"{L.folder}/{name}", w, h, body, needed(body, DEFS), True)

SEAM = [("s", 100, -6), ("t", 150, 22), ("t", 1900, -20), ("s", 1930, 14), ("t", 424, 30), ("s", 452, -18), ("t", 404, -40), ("t", 1630, -30), ("s", 1606, 18), ("t", 1642, 40)]

def element(seed, left, right, isles, lakes, things, h=H):
    seam = "".join(use(i, x, y + e) for e in (0, h) for i, x, y in SEAM)
    return sea_and_land(coast(left, right, h), isles, lakes, h, (0, h)) + hills(random.Random(seed), h, k=max(1, round(h / 384))) + things + seam + border(h)

def all_elements():
    write("element-1", element(1,                                              # a fjord and skerries
        [(330, 260), (390, 430), (340, 640), (400, 860), (350, 1080), (310, 1270)], [(1720, 240), (1800, 380), (1960, 440), (1980, 520), (1820, 560), (1620, 640), (1600, 720), (1760, 760), (1960, 800), (1900, 960), (1730, 1090), (1700, 1280)],
        [isle(130, 330, 90, 120, 3), isle(180, 700, 60, 74, 5), isle(90, 1010, 110, 150, 8), isle(196, 1316, 46, 50, 2), isle(1960, 1290, 90, 110, 4)], [],
        grove(120, 330, 46, 66, 9, 1) + use("l", 176, 690) + grove(80, 1040, 60, 80, 14, 2) + use("r1", 130, 930, 1, 12) + use("b", 236, 1130, .8, 16) + use("s", 194, 1310) + grove(430, 660, 34, 90, 9, 3) + grove(410, 1230, 40, 90, 10, 4)
        + grove(1830, 470, 84, 34, 10, 5) + use("r1", 1700, 810, 1, -8) + use("r2", 1770, 850, 1, 14) + use("r3", 1690, 880, 1, 6) + use("r2", 1620, 830, 1, -20) + use("r1", 1850, 870, 1, 20) + grove(1740, 980, 60, 40, 10, 6)
        + use("a1", 1620, 330, 1, -12) + use("a2", 1700, 430, .9, -12) + grove(1960, 1290, 44, 50, 8, 7) + use("b", 1840, 655, .62, -70)))
    write("element-2", element(2,                                              # lakes
        [(300, 250), (120, 330), (-80, 380), (-160, 700), (-80, 1130), (130, 1200), (300, 1290)], [(1700, 260), (1640, 460), (1700, 700), (1650, 950), (1720, 1240)],
        [isle(1880, 330, 90, 120, 9), isle(1960, 640, 70, 60, 1), isle(1860, 960, 100, 130, 6), isle(1950, 1300, 70, 80, 2), isle(60, 232, 60, 40, 5)],
        [[(60, 520), (200, 480), (330, 540), (370, 660), (300, 740), (320, 850), (220, 920), (90, 880), (30, 760), (80, 650)], isle(370, 1060, 76, 56, 3), isle(410, 400, 50, 34, 6)],
        at(path(blob(isle(190, 640, 34, 26, 4, 7)), L.land, stroke(L.beach, 8)), 0, 0) + use("s", 184, 634, .9) + use("b", 190, 780, .56, 70) + grove(60, 1030, 76, 60, 14, 1) + grove(220, 1080, 60, 56, 12, 2, "s") + grove(160, 400, 90, 30, 11, 3) + use("r1", 410, 800, 1, 80) + use("r2", 420, 880, 1, 95)
        + use("a3", 430, 560, .9, 84) + grove(1600, 330, 36, 70, 9, 4) + grove(1630, 1040, 34, 90, 10, 5) + grove(1880, 340, 50, 70, 10, 6) + use("l", 1966, 636) + use("r1", 1850, 900, 1, -14) + use("r2", 1900, 960, 1, 20) + grove(1850, 1020, 56, 36, 9, 7) + use("w", 1860, 1170, .8) + use("s", 1950, 1290) + use("t", 1970, 1326) + use("s", 56, 228)))
    write("element-3", element(3,                                              # an archipelago
        [(390, 240), (340, 430), (420, 640), (380, 850), (430, 1060), (370, 1280)], [(1650, 250), (1700, 470), (1620, 700), (1670, 920), (1620, 1130), (1670, 1290)],
        [isle(80, 210, 100, 80, 1), isle(230, 400, 60, 70, 2), isle(90, 560, 80, 100, 3), isle(230, 740, 56, 60, 4), isle(70, 1290, 90, 110, 6), isle(240, 1150, 54, 66, 7),
         isle(1880, 200, 80, 70, 8), isle(1960, 430, 80, 90, 9), isle(1810, 640, 70, 76, 10), isle(1960, 1000, 90, 120, 11), isle(1800, 1240, 66, 60, 12), isle(1970, 1330, 56, 44, 13)], [],
        use("w", 100, 880, .9) + use("b", 250, 960, .8, 8) + grove(80, 206, 56, 40, 9, 1) + use("r1", 230, 380, 1, 10) + use("s", 220, 440) + grove(90, 570, 40, 56, 9, 2, "s") + use("l", 230, 738) + use("r2", 60, 1230, 1, -14) + grove(74, 1320, 50, 50, 9, 3) + use("t", 240, 1140) + use("s", 234, 1186)
        + use("r3", 1880, 190, .9, 8) + use("t", 1920, 220) + grove(1960, 440, 40, 50, 8, 4) + grove(1810, 640, 34, 40, 6, 5, "s") + use("b", 1800, 860, .8, 192) + grove(1960, 1030, 50, 60, 10, 6) + use("r1", 1950, 930, 1, 16) + use("l", 1800, 1236) + use("s", 1968, 1326)
        + grove(450, 380, 36, 70, 9, 7) + use("a2", 500, 860, .9, 80) + use("r1", 470, 980, 1, 80) + grove(1580, 480, 34, 80, 9, 8) + use("a1", 1560, 860, .9, 94) + use("r2", 1580, 980, 1, 84)))
    write("element-4", element(4,                                              # fields and a harbour town
        [(330, 260), (350, 420), (250, 560), (110, 600), (60, 680), (200, 740), (330, 780), (350, 980), (310, 1240)], [(1740, 230), (1900, 330), (2120, 380), (2200, 700), (2120, 1060), (1900, 1130), (1740, 1270)],
        [isle(110, 330, 90, 110, 5), isle(110, 1000, 100, 120, 7), isle(190, 1330, 60, 66, 9), isle(1830, 210, 54, 40, 3), isle(1950, 1316, 80, 80, 1)], [isle(1920, 930, 84, 60, 5)],
        grove(110, 330, 50, 64, 10, 1) + use("b", 170, 830, .7, 74) + use("l", 110, 676, .9) + "".join(use(("r1", "r2", "r3")[i % 3], x, y, 1, a) for i, (x, y, a) in enumerate(((280, 630, -20), (350, 590, -12), (360, 660, 8), (290, 700, 10), (420, 620, -6), (430, 700, 14), (370, 730, 2), (450, 540, -14))))
        + grove(110, 1000, 56, 66, 12, 2) + use("l", 190, 1326, .8) + grove(410, 960, 36, 90, 9, 3)
        + "".join(use(("a1", "a2", "a3")[i % 3], x, y, 1, -8) for i, (x, y) in enumerate(((1700, 430), (1832, 412), (1964, 394), (1714, 528), (1846, 510), (1978, 492), (1728, 626), (1860, 608))))
        + use("r1", 1980, 610, 1, -8) + use("r3", 1960, 680, 1, 82) + grove(1740, 780, 80, 50, 13, 4) + grove(1920, 790, 70, 40, 10, 5, "s") + grove(1760, 1010, 60, 70, 12, 6) + use("r2", 1850, 1050, 1, 20) + grove(1950, 1316, 44, 44, 9, 7) + use("s", 1828, 208)))
    write("last-1", element(5, [(330, 250)], [(1720, 260)], [], [], grove(440, 250, 34, 60, 8, 1) + grove(1600, 250, 36, 56, 8, 2) + use("b", 190, 256, .62, 12) + use("w", 1880, 262, .7), 512), 512)
    write("last-2", element(6, [(390, 260), (330, 500), (400, 760)], [(1640, 260), (1730, 520), (1650, 770)], [isle(180, 500, 80, 110, 3), isle(1890, 520, 70, 90, 8)], [],
        grove(180, 500, 44, 66, 9, 1) + use("l", 1890, 510) + grove(460, 480, 36, 90, 10, 2) + use("a2", 500, 760, .9, 80) + grove(1590, 640, 36, 80, 9, 3) + use("r1", 1600, 380, 1, 10) + use("b", 1800, 800, .7, 190), 1024), 1024)
    top(); bottom(); sides(); card()

BORDER, INK = 56, "#16323D"

def border(h, up=None):
    """ends the chart at both sides, and at its upper or lower end: a band with the degrees between two lines of gold"""
    o = ""
    for x, s in ((0, 1), (W, -1)):
        o += rect(min(x, x + s * BORDER), 0, BORDER, h, 0, INK) + path("".join(f"M{x+s*16} {y}H{x+s*40}V{y+32}H{x+s*16}Z" for y in range(0, h, 64)), IVORY)
        o += line(f"M{x+s*10} 0V{h}M{x+s*46} 0V{h}", GOLD, 4)
    if up is None: return o
    y, s = (0, 1) if up else (h, -1)
    o += rect(0, min(y, y + s * BORDER), W, BORDER, 0, INK) + path("".join(f"M{x} {y+s*16}V{y+s*40}H{x+32}V{y+s*16}Z" for x in range(64, W - 64, 64)), IVORY)
    o += line(f"M10 {y+s*10}H{W-10}M46 {y+s*46}H{W-46}", GOLD, 4)
    return o + "".join(rect(x, min(y, y + s * BORDER), BORDER, BORDER, 0, INK) + circ(x + BORDER / 2, y + s * BORDER / 2, 16, GOLD) + circ(x + BORDER / 2, y + s * BORDER / 2, 7, INK) for x in (0, W - BORDER))

# ---- the open sea beyond the chart, in pieces 1024 wide that meet on all sides ---------------------------------------------
def open_sea(seed, h, isles=(), things=""):
    """long waves, and now and then an island"""
    rnd = random.Random(seed); o = rect(0, 0, 1024, h, 0, DEEP)
    waves = [(80 + i % 3 * 330 + rnd.random() * 120, 70 + i // 3 * 128 + rnd.random() * 40) for i in range(h // 128 * 3)]
    o += path("".join(f"M{x:.0f} {y:.0f}q24 -16 48 0t48 0" for x, y in waves if all(math.hypot(x + 48 - a, y - b) > r + 170 for a, b, r, _ in isles)), extra=stroke(LINE, 5))
    for x, y, r, k in isles:
        d = blob(isle(x, y, r, r * .8, k))
        for w, c in ((170, LINE), (162, DEEP), (108, LINE), (100, "#31708A"), (48, L.shallow)): o += path(d, c, stroke(c, w))
        o += at(path(d, "#1D4C5D", op(.45)), 10, 17) + path(d, L.beach, stroke(L.beach, 17)) + path(d, L.land, stroke(L.shore, 5))
    return o + things

def sides():
    def side(name, seed, h, isles=(), things=""): write(name, open_sea(seed, h, isles, things), h, 1024)
    side("side-1", 1, H, [(300, 420, 110, 4), (740, 1080, 90, 9)], grove(300, 420, 62, 50, 10, 1) + use("l", 740, 1070) + use("b", 660, 560, 1, 24))
    side("side-2", 2, H, [(700, 380, 120, 6)], grove(690, 400, 60, 40, 9, 2) + use("r1", 720, 330, 1, -8) + use("w", 330, 860, 1.2) + use("b", 620, 1180, .9, 198))
    side("side-last-1", 3, 512, (), use("w", 520, 260))
    side("side-last-2", 4, 1024, [(520, 520, 100, 3)], grove(520, 520, 56, 46, 9, 3, "s"))
    side("side-bottom", 5, 1024, (), at(rose(170), 512, 520))
    side("side-top-left", 6, 1024, [(620, 560, 90, 8)], use("l", 620, 550) + use("b", 300, 330, .9, 60))
    side("side-top-right", 7, 1024, [(400, 520, 100, 2)], grove(400, 520, 56, 44, 9, 4) + use("w", 720, 300, 1.1))

def card():
    """a bay as the event shows it: with a badge before the middle, and a line of text over the lowest part"""
    w, h = 1024, 768
    land = blob([(-160, 90), (160, 120), (300, 230), (250, 420), (380, 560), (640, 560), (770, 430), (730, 240), (870, 120), (1184, 90), (1184, 930), (-160, 930)]) + "Z"
    body = sea_and_land(land, [isle(512, 250, 150, 110, 3)], (), h, ())
    body += grove(90, 330, 60, 130, 16, 1) + grove(930, 330, 60, 130, 16, 2) + grove(512, 250, 90, 60, 12, 3) + "".join(use(("r1", "r2", "r3")[i % 3], 190 + i * 92, 650 + i % 2 * 50, 1.2, i * 7 - 20) for i in range(8)) + use("l", 300, 150, 1.2) + use("b", 690, 330, .8, 30)
    write("card", body, h, w)

def top():
    h = 1024
    land = cape([(380, 820), (470, 700), (600, 690), (700, 600), (840, 620), (930, 540), (1060, 530), (1150, 610), (1290, 590), (1400, 690), (1540, 680), (1650, 800)], (h + 160, h + 80, h, h - 70))
    isles = [isle(300, 560, 90, 70, 3), isle(1760, 560, 100, 80, 5), isle(180, 800, 80, 90, 6), isle(1880, 810, 70, 80, 9), isle(560, 430, 60, 44, 2)]
    o = sea_and_land(land, isles, [isle(780, 790, 80, 46, 4)], h, (h,)) + at(rose(210), 1024, 250) + use("w", 330, 280, 1.2) + use("b", 1620, 320, 1, 40)
    o += grove(300, 560, 56, 36, 9, 1) + grove(1760, 566, 60, 44, 10, 2, "s") + use("l", 180, 800) + use("r1", 1880, 786, 1, 10) + use("t", 1874, 838) + grove(600, 720, 50, 40, 8, 3) + grove(1440, 760, 70, 50, 12, 4) + use("s", 560, 428) + use("l", 1010, 560, .9) + use("r1", 1220, 640, 1, -10) + use("r2", 1290, 690, 1, 12) + use("r3", 1180, 700, 1, 4)
    write("top", o + "".join(use(i, x, y + h) for i, x, y in SEAM) + border(h, True), h)

def bottom():
    h = 1024
    land = cape([(390, 230), (490, 380), (640, 450), (770, 430), (880, 500), (1020, 520), (1160, 480), (1280, 510), (1420, 430), (1560, 390), (1656, 230)], (-160, -80, 0, 70))
    isles = [isle(170, 260, 90, 110, 4), isle(300, 560, 70, 60, 8), isle(1860, 230, 100, 90, 3), isle(1720, 580, 80, 66, 1), isle(200, 830, 100, 76, 5), isle(1560, 840, 60, 50, 7)]
    o = sea_and_land(land, isles, [], h, (0,)) + grove(170, 260, 50, 66, 11, 1) + use("l", 300, 556) + grove(1860, 230, 60, 50, 10, 2, "s") + use("r2", 1720, 570, 1, 10) + use("t", 1760, 600) + grove(200, 830, 60, 40, 9, 3) + use("s", 1560, 838)
    o += "".join(use(("r1", "r2", "r3")[i % 3], x, y, 1, a) for i, (x, y, a) in enumerate(((880, 436, 4), (956, 452, -8), (1098, 448, 10), (1172, 428, 2), (800, 392, -6), (1246, 420, 16)))) + grove(620, 360, 70, 40, 12, 4) + grove(1440, 330, 70, 44, 12, 5)
    o += rect(1012, 520, 24, 150, 3, WOOD_L) + rect(1026, 520, 10, 150, 2, WOOD) + use("b", 1024, 800, 1.15) + use("w", 640, 800, 1.2) + at(rose(120, False), 1800, 830)
    write("bottom", o + "".join(use(i, x, y) for i, x, y in SEAM) + border(h, False), h)

if __name__ == "__main__":
    for L in LOOKS.values(): all_elements()
