"""Writes the rest of Garden/: soil, edges, watering can, drop, petal, bunch of flowers. The flowers are in flowers.py."""
from kit import *
import flowers as fl

LAWN, LAWN_L, LAWN_D = "#7FAE66", "#A5CB82", "#64934F"
SOIL, SOIL_L, SOIL_D, WET, WET_D, WET_L = "#9A6B45", "#BC8C60", "#6E482C", "#4E3627", "#3A271C", "#644735"

# ---- cells, 256 square ---------------------------------------------------------------
def covered(seed):
    """dry earth, heaped a little: hides whatever grows below"""
    r = random.Random(seed)
    o = rect(0, 0, 256, 256, 0, WET_D) + rect(5, 8, 246, 244, 30, SOIL_D) + rect(5, 5, 246, 238, 30, SOIL_L) + rect(9, 10, 242, 233, 27, SOIL)
    d = l = ""
    for i in range(5):                                       # what the rake left
        y = 44 + i * 42; b = r.uniform(-9, 9); x0, x1 = 30 + r.random() * 14, 226 - r.random() * 14
        d += f"M{n(x0)} {n(y)}Q{n(128+b*3)} {n(y+b)} {n(x1)} {n(y+b*.4)}"; l += f"M{n(x0+4)} {n(y+8)}Q{n(128+b*3)} {n(y+b+8)} {n(x1-8)} {n(y+b*.4+8)}"
    o += line(d, "#835836", 7) + line(l, "#AD7E54", 3.5)
    for _ in range(7):
        x, y, q = 34 + r.random() * 188, 34 + r.random() * 180, 5 + r.random() * 6
        o += circ(x + 1.5, y + 3, q, SOIL_D) + circ(x, y, q, SOIL_L)
    if seed == 2:
        for x, y, q in ((70, 176, 17), (96, 190, 11), (190, 70, 13)): o += ell(x + 2, y + 5, q, q * .8, SOIL_D) + ell(x, y, q, q * .8, "#B8B3A4") + ell(x - q * .2, y - q * .2, q * .55, q * .4, "#D9D5C6")
    if seed == 3:
        for x, y, a in ((186, 178, -60), (70, 82, 20)): o += circ(x + 3, y + 6, 19, SOIL_D, op(.7)) + leaf(x, y, a, 32, 11, "#A5CB77", "#6C9E4E") + leaf(x, y, a + 130, 30, 11, "#A5CB77", "#6C9E4E") + circ(x, y, 4, "#D4E6A6")
    return o

def watered():
    """the opened cell: dark, moist earth"""
    r = random.Random(7); d = l = ""
    for _ in range(16):
        x, y = 16 + r.random() * 210, 16 + r.random() * 224; d += gouge(x, y, r.choice((-6, 4, 10)), 16 + r.random() * 22, 3)
    for _ in range(10):
        x, y = 16 + r.random() * 210, 16 + r.random() * 224; l += gouge(x, y, r.choice((-6, 4, 10)), 12 + r.random() * 14, 2.4)
    return rect(0, 0, 256, 256, 0, WET) + path(d, WET_D) + path(l, WET_L)

def grass():
    """what grows where no flower was found"""
    r = random.Random(4); d = l = ""
    for _ in range(15):
        x, y = 22 + r.random() * 212, 34 + r.random() * 206
        for a, q in ((-116, 18), (-90, 25), (-62, 19)):
            if r.random() < .5: d += gouge(x, y, a, q, 3.4)
            else: l += gouge(x, y, a, q, 3.4)
    return rect(0, 0, 256, 256, 0, LAWN) + path(d, LAWN_D) + path(l, LAWN_L) + "".join(circ(x, y, 5, IVORY) + circ(x, y, 2, GOLD) for x, y in ((70, 60), (186, 150), (96, 206)))

def pointed():
    """the cell under the pointer"""
    c = line("M14 66V40Q14 14 40 14H66", "#5A3A10", 16) + line("M14 66V40Q14 14 40 14H66", GOLD_L, 10)
    return rect(8, 8, 240, 240, 28, "#FFF3D0", op(.16)) + "".join(f'<g transform="rotate({t} 128 128)">{c}</g>' for t in (0, 90, 180, 270))

# ---- the garden's edge: a low hedge, drawn on the corners of the cells ------------------------------
# The middle of a tile is the point where four cells meet. Name = where the garden's cells are.
Q = 162                                                  # the hedge's middle runs 34 outside the cells
EDGES = {"up": (12, ["h+"]), "down": (3, ["h-"]), "left": (10, ["v+"]), "right": (5, ["v-"]),
         "outer-up-left": (8, ["c++"]), "outer-up-right": (4, ["c-+"]), "outer-down-left": (2, ["c+-"]), "outer-down-right": (1, ["c--"]),
         "inner-down-right": (14, ["c--i"]), "inner-down-left": (13, ["c+-i"]), "inner-up-right": (11, ["c-+i"]), "inner-up-left": (7, ["c++i"]),
         "cater-left": (9, ["c++", "c--"]), "cater-right": (6, ["c-+", "c+-"])}

def hedge(run):
    """one stretch: h or v = straight, c = round a corner; + = the garden lies above or left; i = the corner points into the garden"""
    far = lambda g: Q if g == "+" else 256 - Q
    if run[0] == "h": y = far(run[1]); d, pts = f"M-60 {y}H316", [(x, y) for x in range(0, 257, 32)]
    elif run[0] == "v": x = far(run[1]); d, pts = f"M{x} -60V316", [(x, y) for y in range(0, 257, 32)]
    else:
        sx, sy = run[1], run[2]; inner = run.endswith("i")
        # an outer corner leaves towards the garden's cell, an inner one towards the missing cell
        x, y = (far(sx), far(sy)) if not inner else (256 - far(sx), 256 - far(sy))
        ex, ey = (0 if sx == "+" else 256), (0 if sy == "+" else 256)
        r = 46 if not inner else 24
        ox, oy = (-1 if ex == 0 else 1), (-1 if ey == 0 else 1)
        d = f"M{ex+ox*60} {y}H{x+ox*r}Q{x} {y} {x} {y+oy*r}V{ey+oy*60}"
        pts = [(ex - ox * i * 32, y) for i in range(8) if (x - (ex - ox * i * 32)) * -ox > r * .3] + [(x, ey - oy * i * 32) for i in range(8) if (y - (ey - oy * i * 32)) * -oy > r * .3] + [(x + ox * r * .26, y + oy * r * .26)]
    o = (at(line(d, SHADOW, 66, op(.26)), 9, 14), line(d, "#2B5E3E", 70) + at(line(d, "#3F7A4C", 58), -2, -3) + at(line(d, "#4F8C55", 38), -6, -8))
    l = ""
    for i, (x, y) in enumerate(pts):
        k = round(x + y) // 32                               # the same leaf wherever two tiles meet
        for j, (dx, dy) in enumerate(((-15, -13), (13, -4), (-7, 13), (4, -22), (18, 15))):
            a = (k * 67 + j * 80) % 360
            l += leaf(x + dx, y + dy, a, 17, 6.5, *(("#9CCB82", "#6FA867") if dy < 0 else ("#6FA867", "#417C4C")))
    return o[0], o[1], l

def edge(runs):
    parts = [hedge(r) for r in runs]
    return "".join(p[0] for p in parts) + "".join(p[1] for p in parts) + "".join(p[2] for p in parts)

# ---- the can and its water ----------------------------------------------------------------
CAN, CAN_L, CAN_D = "#3F93A6", "#8CC8D1", "#27687C"

def drop(x, y, k=1, turn=0):
    return at(path("M0 -34C10 -14 24 -2 24 14A24 24 0 0 1 -24 14C-24 -2 -10 -14 0 -34Z", "#7FC3DB") + path("M0 -34C10 -14 24 -2 24 14A24 24 0 0 1 0 38C16 20 12 -10 0 -34Z", "#3F93BE") + path("M-14 12A14 14 0 0 0 -4 26", extra=stroke("#E9F7FA", 5)), x, y, k, turn)

def can(pour=True):
    """0, 0 is the middle of its foot; the rose points to the left"""
    o = line("M92 -196C178 -224 214 -112 108 -50", CAN_D, 25) + line("M92 -196C178 -224 214 -112 108 -50", CAN, 15) + line("M70 -214C70 -300 -70 -300 -78 -208", CAN_D, 23) + line("M70 -214C70 -300 -70 -300 -78 -208", CAN, 13) + line("M60 -236C50 -286 -50 -290 -70 -232", CAN_L, 4)
    o += path("M-84 -50C-134 -76 -150 -140 -186 -190L-162 -210C-122 -170 -112 -136 -84 -124Z", CAN) + path("M-84 -50C-134 -76 -150 -140 -186 -190L-176 -198C-136 -148 -122 -92 -84 -74Z", CAN_D)
    o += path("M-216 -176L-156 -232Q-146 -236 -142 -226L-136 -216Q-134 -206 -142 -200L-196 -156Q-206 -152 -212 -160L-218 -166Q-220 -172 -216 -176Z", GOLD) + path("M-207 -160L-138 -217L-136 -216Q-134 -206 -142 -200L-196 -156Q-202 -154 -207 -160Z", GOLD_D)
    o += path("M-94 -206L-104 -12Q-104 0 -90 0H90Q104 0 104 -12L94 -206Z", CAN) + path("M40 -206L48 0H90Q104 0 104 -12L94 -206Z", CAN_D) + path("M-76 -186L-84 -24Q-84 -16 -74 -16H-64L-56 -186Z", CAN_L, op(.75))
    o += ell(0, -208, 98, 25, CAN_L) + ell(0, -206, 84, 18, "#17404F") + path("M-84 -206A84 18 0 0 0 84 -206Q0 -194 -84 -206Z", "#5FAFC4")
    o += path("M-97 -156Q0 -132 97 -156L98 -142Q0 -118 -98 -142Z", GOLD) + path("M44 -143Q74 -147 97 -156L98 -142Q74 -133 45 -129Z", GOLD_D) + path("M-103 -34Q0 -14 103 -34L104 -20Q0 0 -104 -20Z", GOLD) + path("M48 -22Q80 -27 103 -34L104 -20Q80 -12 48 -8Z", GOLD_D)
    f = "".join(leaf(*pol(7, a, 0, 0), a, 27, 10, IVORY, "#DDE6DC") for a in range(-90, 270, 60)) + circ(0, 0, 8, GOLD_L)
    o += at(f, -4, -84) + leaf(-38, -70, 150, 30, 9, "#BFE0C8", "#8FC4A4") + leaf(30, -70, 30, 30, 9, "#BFE0C8", "#8FC4A4")
    if pour: o += drop(-212, -112, .62, 24) + drop(-244, -150, .52, 34) + drop(-196, -58, .5, 10) + drop(-250, -84, .66, 24)
    return o

def small_can():
    """for 40 to 80 pixels: fewer, thicker parts"""
    o = line("M40 -84C88 -96 92 -34 44 -22", CAN_D, 14) + line("M30 -92C28 -128 -32 -128 -34 -90", CAN_D, 13)
    o += path("M-38 -24C-66 -34 -72 -62 -84 -82L-72 -94C-54 -76 -50 -62 -38 -56Z", CAN_D) + path("M-100 -76L-70 -104Q-64 -106 -60 -98L-58 -94L-88 -66Q-94 -64 -98 -68Z", GOLD)
    o += path("M-42 -90L-46 -6Q-46 0 -40 0H40Q46 0 46 -6L42 -90Z", CAN) + path("M16 -90L20 0H40Q46 0 46 -6L42 -90Z", CAN_D) + ell(0, -90, 43, 11, CAN_L) + ell(0, -89, 34, 7, "#17404F") + rect(-45, -30, 90, 10, 3, GOLD)
    return o + at(drop(0, 0, .42, 20), -96, -34) + at(drop(0, 0, .36, 20), -82, -10)

# ---- the prize: a bunch of flowers -----------------------------------------------------------
W_ = fl.wheel
HEADS = {  # the garden's flowers with fewer petals, 100 in radius
    "su": lambda: W_(0, 0, 13, 104, 21, "#E0A032", "#B0722A", "point", 14) + W_(0, 0, 13, 100, 21, "#F6C445", "#DB9A2C", "point") + circ(0, 0, 46, "#4A2A18") + circ(-2, -2, 41, "#6B3F22") + "".join(circ(*pol(r, i * 360 / k + r), 3.6, "#B5824C") for r, k in ((32, 13), (20, 8), (8, 3)) for i in range(k)),
    "pe": lambda: W_(0, 0, 8, 104, 42, "#F3B5BE", "#D98797", "heart") + W_(0, 0, 7, 82, 37, "#F9CDD2", "#E5A3AE", "heart", 24) + W_(0, 0, 5, 56, 30, "#F3B5BE", "#D98797", "heart", 8) + W_(0, 0, 4, 32, 18, "#E894A4", "#C86A80", "heart", 30),
    "da": lambda: "".join(W_(0, 0, k, r, r * .16 + 7, c, mix(c, "#3A0A28", .34), "point", j * 14) for j, (r, k, c) in enumerate(((106, 13, "#7A1F4C"), (84, 12, "#A0306A"), (60, 9, "#C85289"), (34, 6, "#EC97B8")))),
    "dy": lambda: W_(0, 0, 12, 100, 20, "#FFFDF6", "#DDD0B2") + disc(0, 0, 31, GOLD, "#B97F2A", 1),
    "co": lambda: W_(0, 0, 9, 104, 26, "#5F93E0", "#2F5FB4", "spoon") + W_(0, 0, 7, 58, 17, "#3B69BE", "#27468F", "spoon", 20) + circ(0, 0, 20, "#6B46A8"),
    "po": lambda: "".join(fl.petal(0, 0, a, 104, w, c, d, "heart") for a, w, c, d in ((66, 78, "#D43F2C", "#A62B21"), (-114, 78, "#D43F2C", "#A62B21"), (-22, 64, "#F0654A", "#C73826"), (158, 64, "#F0654A", "#C73826"))) + circ(0, 0, 30, "#1F1A24") + circ(0, 0, 16, "#A9C177"),
}

def petal():
    """white, for any colour"""
    return path("M32 6C50 16 54 40 40 58H24C10 40 14 16 32 6Z", "#FFFFFF") + path("M32 6C50 16 54 40 40 58H32Z", "#D9DDE0")

def bunch():
    o = "".join(leaf(256, 262, a, l, 32, fl.G1, fl.G2, fl.G3) for a, l in ((-164, 196), (-142, 238), (-119, 240), (-100, 250), (-80, 250), (-61, 240), (-38, 238), (-16, 196)))
    o += path("M212 330L176 486L214 470L236 492L256 472L280 494L300 470L336 486L300 330Z", "#5E9A4E") + path("M262 330L280 494L300 470L336 486L300 330Z", "#3F7A4C") + line("M228 390L210 462M256 400V462M286 390L302 462", "#356B42", 4)
    for f, x, y, r, t in (("co", 112, 140, 54, 0), ("dy", 402, 136, 56, 0), ("pe", 146, 238, 84, 0), ("da", 368, 238, 82, 0), ("su", 256, 134, 100, 0), ("dy", 182, 326, 46, 10), ("co", 336, 326, 46, 20), ("po", 258, 268, 76, 0)):
        o += circ(x + 4, y + 9, r * .92, "#14231A", op(.3)) + use(f, x, y, r / 100, t)
    o += path("M196 352Q256 384 316 352L322 390Q256 424 190 390Z", BERRY) + path("M262 370Q294 366 316 352L322 390Q296 404 264 408Z", "#66204A")
    o += path("M256 388C206 350 152 370 162 402S222 420 256 388Z", "#B0487E") + path("M256 388C306 350 360 370 350 402S290 420 256 388Z", BERRY) + path("M246 394L196 468L226 462L240 482L264 400Z", "#B0487E") + path("M266 394L316 468L286 462L272 482L248 400Z", "#66204A")
    return o + rect(238, 370, 36, 38, 10, "#C8629A") + rect(258, 370, 16, 38, 8, "#8E2F5C")

def all_garden():
    for i in (1, 2, 3): save(f"Garden/cell-covered-{i}", 256, 256, covered(i))
    save("Garden/cell-watered", 256, 256, watered()); save("Garden/cell-grass", 256, 256, grass()); save("Garden/cell-pointed", 256, 256, pointed())
    for k, (_, runs) in EDGES.items(): save("Garden/edge-" + k, 256, 256, edge(runs))
    save("Garden/watering-can", 512, 512, ell(306, 448, 130, 19, SHADOW, op(.24)) + at(can(), 302, 446, 1.12))
    save("Garden/watering-can-small", 128, 128, at(small_can(), 68, 110, .64))
    save("Garden/water-drop", 64, 64, drop(32, 31, .78))
    save("Garden/petal", 64, 64, petal())
    b = bunch(); save("Garden/bunch", 512, 512, b, needed(b, HEADS))

if __name__ == "__main__": all_garden()
