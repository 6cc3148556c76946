"""Writes the garden's pots, the pointing hand, the bubble, paths and ornaments."""
from kit import *
from garden import HEADS, LAWN, LAWN_D, LAWN_L, small_can
import garden_grounds as gg

# ---- pots: one a garden of the week, in bronze, silver and gold; 0, 0 is the middle of the foot -------------
METAL = {"bronze": ("#B8753F", "#E2A873", "#7F4926", "#5A3018", "#F3DCC0"), "silver": ("#AEBCC0", "#EEF4F3", "#72858D", "#465862", "#FFFFFF"), "gold": (GOLD, "#FBE3A6", "#A8752A", "#6E4812", "#FFF6DC")}

def pot(kind):
    """back: the far rim and the earth; front: what hides the stalks' feet"""
    c, l, d, deep, hi = METAL[kind]
    back = ell(0, -104, 74, 17, deep) + ell(0, -103, 64, 12.5, "#4E3627") + gouges([(-40, -104, 4, 22, 2.4), (-4, -99, -4, 26, 2.4), (20, -107, 6, 18, 2.4)], "#7A5236")
    front = path("M-60 -84L-46 -8Q-44 2 -34 2H34Q44 2 46 -8L60 -84Z", c) + path("M26 -84L20 2H34Q44 2 46 -8L60 -84Z", d) + path("M-50 -78L-38 -10Q-37 -5 -32 -5H-26L-36 -78Z", l)
    front += path("M-53 -50Q0 -36 53 -50L49 -28Q0 -14 -49 -28Z", SPRUCE) + path("M24 -43Q40 -45 53 -50L49 -28Q38 -24 22 -21Z", "#0A2A26")
    front += "".join(diamond(x, -32.5 - abs(x) * .12, 6, hi, 1.1) for x in (-30, 0, 30)) + "".join(leaf(x, -33 - abs(x) * .12, a, 11, 4, l, c) for x in (-15, 15) for a in (0, 180))
    rim = path("M-74 -104A74 17 0 0 0 74 -104V-90A74 17 0 0 1 -74 -90Z", c) + path("M34 -89A74 17 0 0 0 74 -104V-90A74 17 0 0 1 34 -74.5Z", d) + path("M-74 -104A74 17 0 0 0 74 -104V-101A74 17 0 0 1 -74 -101Z", l) + path("M-66 -92Q-56 -84 -40 -80", extra=stroke(hi, 3.5))
    return back, front + rim

G1, G2, G3 = "#6FA65F", "#3F7A4C", "#B4D492"

def sprouts(kind):
    """green that has come up: more and higher from garden to garden"""
    def one(x, h, k, t=0):
        s = line(f"M0 0Q{n(-3*k)} {n(-h*.5)} 0 {n(-h)}", "#5B8A4A", 7 * k)
        for i, y in enumerate((.42, .74) if h > 60 else (.74,)): s += leaf(0, -h * y, -152 + i * 8, 42 * k, 13 * k, G1, G2, G3) + leaf(0, -h * y - 4, -30 - i * 8, 42 * k, 13 * k, G1, G2, G3)
        s += leaf(0, -h + 5, -106, 27 * k, 9 * k, "#A9CB86", G1) + leaf(0, -h + 5, -74, 27 * k, 9 * k, "#A9CB86", G1)
        return at(s, x, -100, 1, t)
    if kind == "bronze": return one(0, 46, 1)
    def bud(x, y, c, d, t): return at(leaf(0, 6, -130, 24, 8, G1, G2) + leaf(0, 6, -50, 24, 8, G1, G2) + path("M0 8C-16 4 -15 -16 0 -28C15 -16 16 4 0 8Z", c) + path("M0 8C16 4 15 -16 0 -28Q6 -10 0 8Z", d), x, y, 1, t)
    if kind == "silver": return one(-24, 40, .86, -12) + one(24, 40, .86, 12) + one(0, 74, 1) 
    return one(-34, 46, .9, -18) + one(34, 46, .9, 18) + one(0, 76, 1) + bud(0, -178, "#F0A0BE", "#C8608E", 0) + bud(-50, -150, "#F6C445", "#D9922E", -20) + bud(50, -150, "#F0654A", "#B5352A", 20)

def pots():
    for kind in METAL:
        back, front = pot(kind); foot = ground(8, 0, 64, 12)
        for state in ("empty", "growing"):
            save(f"Garden/pot-{kind}-{state}", 256, 256, at(foot + back + (sprouts(kind) if state == "growing" else "") + front, 128, 238))

# ---- a gardener's glove that points; its fingertip is at 64, 40 ---------------------------------------------
def hand():
    c, l, d, edge = "#F3E2BC", "#FFF8E6", "#CDAE7A", "#3B2A1E"
    palm = "M-17 100V122C-34 108 -50 92 -62 94C-76 98 -72 112 -60 128C-44 150 -28 172 -14 184H82C98 166 106 148 106 122V96Z"
    parts = [rect(-17, 0, 34, 134, 17, c), path(palm, c), rect(17, 66, 31, 60, 15, c), rect(47, 74, 30, 56, 15, c), rect(76, 84, 30, 48, 15, c)]
    cuff = rect(-22, 178, 112, 40, 10, MOSS)
    back = "".join(re.sub(r'fill="[^"]+"', f'fill="{edge}"' + stroke(edge, 12), s) for s in parts + [cuff])
    o = "".join(parts) + path("M82 184C98 166 106 148 106 122V108C92 150 60 168 4 184Z", d) + path("M8 6Q17 12 17 20V112Q8 112 6 100Z", d)
    o += line("M17 88V120M47 92V120M76 100V122", "#9A7B4E", 5) + line("M-8 16V74", l, 6) + line("M-54 104Q-44 124 -26 144", l, 5) + line("M28 80V88M58 88V94", l, 5)
    o += cuff + rect(34, 178, 56, 40, 10, "#1F4A38") + rect(-22, 187, 112, 5, 0, GOLD) + rect(-22, 204, 112, 5, 0, GOLD)
    return at(at(back, 6, 10).replace(edge, SHADOW), 0, 0, 1).replace('<g transform="translate(6 10)">', '<g transform="translate(7 12)" opacity="0.25">') + back + o

# ---- a bubble: the body stretches, the tip moves along its edge ---------------------------------------------------
def bubble():
    """the body's edge lies 8 inside its picture, the tip's foot 16 inside its own: they overlap by 24"""
    save("Garden/bubble", 192, 192, rect(12, 16, 176, 176, 44, SHADOW, op(.26)) + rect(8, 8, 176, 176, 44, GOLD) + rect(13, 13, 166, 166, 39, IVORY))
    save("Garden/bubble-tip-left", 96, 96, at(path("M-36 0C-20 4 -12 26 -3 46Q0 52 3 46C12 26 20 4 36 0Z", GOLD) + path("M-38 -12H38V-5C22 -2 10 20 0 41C-10 20 -22 -2 -38 -5Z", IVORY), 80, 48, 1, 90))

# ---- a sign on two posts behind the hedge: the number of cans stands to the right of the can ----------------------------
def sign():
    o = at(rect(24, 30, 464, 150, 30, SHADOW, op(.28)), 8, 16)
    for x in (104, 376): o += rect(x, 100, 32, 124, 8, WOOD_D) + rect(x + 4, 100, 11, 124, 5, WOOD)
    o += rect(20, 24, 472, 156, 32, WOOD_D) + rect(20, 24, 472, 146, 30, WOOD_L) + rect(26, 31, 460, 137, 25, WOOD)
    grain = "M58 62Q200 52 330 64T456 58M52 104Q170 112 290 102T462 106M64 144Q190 136 320 146T450 140"
    o += line(grain, "#7B4E2B", 5) + line(grain, "#9C693E", 2.5, ' transform="translate(0 5)"') + rect(38, 43, 436, 113, 17, "none", stroke(GOLD, 5))
    return o + "".join(circ(x, y, 7.5, "#4A2E18") + circ(x - 1.5, y - 1.5, 5, GOLD) for x in (56, 456) for y in (60, 138)) + at(small_can(), 160, 150, .98)

# ---- paths: gravel between two rows of round stones, on grass --------------------------------------------------------
SAND, SAND_L, SAND_D = "#E3D4A8", "#F5ECD0", "#C9B784"
NEAR, FAR = 66, 190                                      # the path's edges, from any side of the cell
CORNER = {"up-left": (0, 0), "up-right": (256, 0), "down-left": (0, 256), "down-right": (256, 256)}

def cobbles(pts):
    """a row of stones, light and dark in turn; all lit from the same side, however the row runs"""
    row = lambda p, dx, dy, c, w, e="": path("".join(f"M{n(x+dx)} {n(y+dy)}h0" for x, y in p), extra=stroke(c, w) + e)
    o = row(pts, 4, 7, SHADOW, 29, op(.2)) + row(pts, 0, 1, "#8E8870", 29)
    for i, c, l in ((0, "#C9C2AA", "#DDD7C3"), (1, "#B4AE98", "#C9C3AE")): o += row(pts[i::2], -1, -2, c, 24) + row(pts[i::2], -3, -5, l, 13)
    return o

def rounds(c, r, k):
    """k stones on a quarter of a circle round a corner of the cell"""
    a0 = {(0, 0): 0, (256, 0): 90, (256, 256): 180, (0, 256): 270}[c]
    return [pol(r, a0 + (i + .5) * 90 / k, *c) for i in range(k)]

def garden_path(kind):
    r = random.Random(5); lawn = lambda x, y: False
    o = rect(0, 0, 256, 256, 0, LAWN)
    if kind in ("across", "upright"):
        f = (lambda u, v: (u, v)) if kind == "across" else (lambda u, v: (v, u))
        sand = rect(*f(0, NEAR), *f(256, FAR - NEAR), 0, SAND); edge = [[f(16 + i * 32, q) for i in range(8)] for q in (NEAR, FAR)]
        inside = lambda x, y: abs((y if kind == "across" else x) - 128) < 46
    elif kind == "crossing":
        sand = rect(0, 0, 256, 256, 0, SAND) + "".join(circ(*c, NEAR, LAWN) for c in CORNER.values()); edge = [rounds(c, NEAR, 3) for c in CORNER.values()]
        inside = lambda x, y: all(math.hypot(x - a, y - b) > 86 for a, b in CORNER.values()) and math.hypot(x - 128, y - 128) > 62
    else:
        c = CORNER[kind[7:]]; sand = circ(*c, FAR, SAND) + circ(*c, NEAR, LAWN); edge = [rounds(c, NEAR, 3), rounds(c, FAR, 9)]
        inside = lambda x, y: 86 < math.hypot(x - c[0], y - c[1]) < 170
    o += sand; d = l = ""
    for _ in range(90):
        x, y = 8 + r.random() * 236, 8 + r.random() * 240
        if inside(x, y):
            if r.random() < .6: d += gouge(x, y, r.choice((10, 50, 120, 160)), 10, 3.2)
            else: l += gouge(x, y, r.choice((20, 70, 140)), 9, 3)
    o += path(d, SAND_D) + path(l, SAND_L)
    if kind == "crossing":                                  # a round slab with the sun of the card backs
        o += circ(133, 137, 50, SHADOW, op(.2)) + circ(128, 129, 50, "#A79F86") + circ(127, 127, 48, "#DAD3BE") + circ(127, 127, 40, "none", stroke("#B7AE94", 3))
        o += path("".join(gouge(*pol(14, a, 127, 127), a, 21 if i % 2 else 15, 4) for i, a in enumerate(range(0, 360, 30))), "#A79F86") + circ(127, 127, 10, GOLD_D) + circ(126, 126, 8.5, GOLD_L)
    return o + "".join(map(cobbles, edge))

def paths():
    for k in ["across", "upright", "crossing"] + ["corner-" + c for c in CORNER]: save("Garden/path-" + k, 256, 256, garden_path(k))

# ---- ornaments for a finished garden, seen from above like all that grows there; 0, 0 is the middle -------------------
def bird(c, d, belly):
    """a small bird from above, its beak to the right"""
    o = path("M-26 0L-58 -9Q-62 0 -58 9Z", d) + path("M30 0C30 -22 6 -24 -10 -18C-26 -12 -32 -6 -34 0C-32 6 -26 12 -10 18C6 24 30 22 30 0Z", c)
    o += path("M10 -17C-8 -22 -34 -14 -46 -4C-26 -2 0 -4 14 -9Z", mix(c, "#FFFFFF", .22)) + path("M10 17C-8 22 -34 14 -46 4C-26 2 0 4 14 9Z", d)
    return o + path("M38 -5L54 0L38 5Z", GOLD) + circ(28, 0, 14, c) + path("M28 -14A14 14 0 0 1 28 14Q36 0 28 -14Z", belly) + circ(31, -8, 2.6, INK) + circ(31, 8, 2.6, INK)

def bird_bath():
    o = circ(12, 20, 96, SHADOW, op(.26)) + circ(0, 2, 96, "#7D7A6A") + circ(-2, -2, 93, "#D8D1BC") + circ(0, 0, 75, "#A39C86") + circ(2, 4, 71, "#3F8CA0") + circ(4, 7, 52, "#5EA8B8")
    o += path("".join(gouge(*pol(84, a, -1, -1), a + 90, 20, 4) for a in range(0, 360, 30)), "#A39C86") + circ(20, 22, 24, "none", stroke("#BFE3EA", 4)) + circ(20, 22, 11, "none", stroke("#BFE3EA", 3)) + line("M-44 20Q-36 36 -22 44M0 -50Q18 -52 32 -44", "#BFE3EA", 4)
    return o + at(at(ell(4, 9, 34, 19, SHADOW, op(.3)) + bird("#4F86A8", "#2F5C7A", CORAL), 0, 0, 1, 42), -52, -50, 1.02)

def seat():
    o = rect(-92, -38, 204, 108, 10, SHADOW, op(.26))
    for y in (-18, 4, 26): o += rect(-98, y, 196, 19, 5, "#C08A52") + rect(-98, y + 13, 196, 6, 3, "#8A5A33")
    o += rect(-104, -52, 208, 27, 7, "#8A5A33") + rect(-104, -52, 208, 21, 7, "#D9A66C") + rect(-104, -34, 17, 84, 7, "#6E4528") + rect(-104, -34, 17, 78, 7, "#A87443") + rect(87, -34, 17, 84, 7, "#4E3019") + rect(87, -34, 17, 78, 7, "#8A5A33")
    o += at(rect(-27, -23, 56, 52, 10, SHADOW, op(.3)) + rect(-30, -28, 56, 52, 10, "#64203F") + rect(-30, -28, 56, 48, 10, BERRY) + diamond(-2, -4, 15, GOLD_L, 1.05) + diamond(-2, -4, 8, BERRY, 1.05), -44, 12, 1, -9)
    return o + at(circ(4, 7, 35, SHADOW, op(.3)) + circ(0, 0, 35, "#C9963F") + circ(-1, -1, 32, "#EBCB82") + circ(0, 0, 22, "none", stroke("#C9963F", 3)) + circ(2, 3, 20, "#B07F35") + circ(0, 0, 18, "#F2DBA0") + path("M-20 2A20 20 0 0 0 20 2L17 11A20 20 0 0 1 -17 11Z", CORAL), 46, 6)

def sundial():
    base = "M" + "L".join(" ".join(n(v) for v in pol(102, 22.5 + i * 45)) for i in range(8)) + "Z"
    o = at(path(base, SHADOW, op(.26)), 11, 18) + at(path(base, "#7D7A6A"), 0, 4) + path(base, "#C9C2AD") + at(path(base, "#DDD6C2"), -2, -2, .95)
    o += circ(2, 4, 78, "#6E4812") + circ(0, 0, 78, GOLD_L) + circ(1, 1, 73, "#A8752A") + circ(1, 2, 71, GOLD) + circ(0, 0, 56, "none", stroke("#A8752A", 3))
    o += path("".join(gouge(*pol(61, a), a, 10 if a % 90 else 12, 3 if a % 90 else 5) for a in range(0, 360, 15)), "#6E4812") + path("".join(gouge(*pol(18, a), a, 32, 3) for a in range(150, 391, 30)), "#F6DDA3")
    o += path("M0 8L62 44L10 -4Z", "#5A3A10", op(.55))           # the shadow tells the hour
    return o + path("M-5 16L0 -50L5 16Z", "#FFF6DC") + path("M0 -50L5 16H0Z", "#8A5E1E") + circ(0, 16, 8, "#8A5E1E") + circ(-1, 15, 6, GOLD_L)

def bee(x, y, a, k=1): return at(ell(4, 8, 13, 8, SHADOW, op(.25)) + ell(-3, -9, 12, 7, "#FFFFFF", op(.85)) + ell(-3, 9, 12, 7, "#E6EFEA", op(.85)) + ell(0, 0, 14, 8.5, GOLD) + line("M-6 -6V6M1 -7V7", INK, 4) + circ(12, 0, 5, INK), x, y, k, a)

def hive():
    o = rect(-76, -72, 172, 172, 10, SHADOW, op(.26)) + rect(-86, -86, 172, 172, 10, "#6E4528") + rect(-86, -86, 172, 164, 10, "#B58A5C") + line("M-82 -32H82M-82 24H82", "#8A5A33", 4)
    o += circ(8, 12, 72, "#5E3B22", op(.5))
    for i, r in enumerate((70, 57, 44, 31, 18)): o += circ(-i * 1.6, -i * 1.6, r, "#A8752A") + circ(-i * 1.6 - 1.5, -i * 1.6 - 2, r - 2.5, "#DDAD58") + path("".join(gouge(*pol(r - 9, a, -i * 1.6, -i * 1.6), a + 62, 11, 2.2) for a in range(i * 9, 360 + i * 9, 24 + i * 6)), "#F6DDA3")
    o += path("M-15 84V62Q-14 50 0 50Q14 50 15 62V84Z", "#3E2614")
    return o + circ(-7, -8, 6, "#F6DDA3") + bee(-84, 62, -30) + bee(74, -84, 140) + bee(52, 92, 200, .9)

def light():
    """a lantern on a stone: glass on six sides, a cap with a ring, and its light on the ground"""
    six = lambda r, a=0: [pol(r, a + i * 60) for i in range(6)]; d = lambda p: "M" + "L".join(f"{n(x)} {n(y)}" for x, y in p) + "Z"
    o = circ(0, 0, 118, "#FFE9A8", op(.2)) + circ(0, 0, 96, "#FFE9A8", op(.24)) + circ(8, 14, 74, SHADOW, op(.26)) + circ(0, 3, 74, "#7D7A6A") + circ(-2, -2, 71, "#CFC8B2")
    out, inn = six(60), six(31)
    o += path(d(out), "#142A34", stroke("#142A34", 9))
    for i in range(6):
        j = (i + 1) % 6; a = i * 60 + 30; lit = math.cos(math.radians(a + 135)) > -.3
        o += path(d([out[i], out[j], inn[j], inn[i]]), "#F9DC8C" if lit else "#E5AE4E") + path(d([[q * .94 for q in pol(54, a - 16)], [q * .94 for q in pol(54, a + 16)], pol(35, a + 8), pol(35, a - 8)]), "#FFF6DC" if lit else "#F4CB72")
    o += line("".join(f"M{n(a[0])} {n(a[1])}L{n(b[0])} {n(b[1])}" for a, b in zip(out, inn)), "#142A34", 7)
    o += path(d(six(33)), "#142A34", stroke("#142A34", 5)) + path(d(six(30)), "#2C4A56") + path(d([(0, 0)] + six(30)[3:5] + [six(30)[5]]), "#557A86")
    return o + circ(2, 4, 14, "#0B1A20") + circ(0, 0, 13, "none", stroke(GOLD, 6)) + circ(0, 0, 5, GOLD_L)

def barrow():
    """an old wheelbarrow, planted"""
    o = path("M-66 -46H54L84 -14V30L54 62H-66Z", SHADOW, op(.26)) + rect(78, -13, 46, 26, 11, INK) + rect(82, -13, 38, 7, 3, "#4F5A66") + line("M-40 -38L-118 -52M-40 38L-118 52", "#5E3B22", 15) + line("M-40 -40L-118 -54M-40 36L-118 50", "#B07C48", 9)
    o += path("M-70 -56H48L82 -22V22L48 56H-70Z", "#1F5566") + path("M-70 -56H48L82 -22V16L48 50H-70Z", "#4F9CB0") + path("M-58 -44H42L70 -17V17L42 44H-58Z", "#4E3627")
    fl = (("co", -40, -24, 22, 0), ("dy", -34, 24, 23, 10), ("po", 6, -26, 24, 0), ("pe", 46, 0, 26, 0), ("dy", 12, 28, 20, 30), ("co", 2, 2, 19, 20))
    return o + "".join(leaf(x, y, a, 30, 9, G1, G2) for x, y, a in ((-50, 2, 170), (-20, -38, -80), (24, -38, -50), (60, 22, 50), (-10, 40, 95), (30, 40, 70), (24, 8, 20), (-18, 2, 200))) + "".join(circ(x + 2, y + 4, r * .9, "#14231A", op(.35)) + use(f, x, y, r / 100, t) for f, x, y, r, t in fl)

ORNAMENTS = {"bird-bath": bird_bath, "bench": seat, "sundial": sundial, "beehive": hive, "lantern": light, "wheelbarrow": barrow}

def ornaments():
    for k, f in ORNAMENTS.items(): b = at(f(), 138, 126, .9, -26) if k == "wheelbarrow" else at(f(), 128, 126); save("Garden/ornament-" + k, 256, 256, b, needed(b, HEADS))

def all_things(): pots(); save("Games/hand", 256, 256, at(hand(), 64, 40, .82, -24)); save("Garden/sign", 512, 240, sign()); bubble(); paths(); ornaments()

if __name__ == "__main__": all_things()
