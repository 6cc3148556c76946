"""Writes Garden/ground-1..3.svg: the garden round the bed, seen from above, in three tiers.
The middle 1150 units stay calm for the bed; scenery stands at all four sides, so any crop shows some."""
from kit import *

S = 2048

def lawn(c, stripe, seed):
    """a mown lawn in broad stripes"""
    o = rect(0, 0, S, S, 0, c) + path("".join(f"M{x} 0H{x+128}V{S}H{x}Z" for x in range(0, S, 256)), stripe)
    r = random.Random(seed)
    return o + "".join(use("tu", round(r.random() * S), round(r.random() * S)) for _ in range(60))

def crown(r, a="#6FA35A", b="#4C8450", c="#8FC06E", l="#B9DA94"):
    """a tree from above: three sheets of leaves, light from the upper left"""
    def sheet(q, k, dx, dy):                                 # a ring of round heaps
        p = [pol(q, i * 360 / k + q, dx, dy) for i in range(k + 1)]
        w = q * math.pi / k * 1.12
        return f"M{n(p[0][0])} {n(p[0][1])}" + "".join(f"A{n(w)} {n(w)} 0 0 1 {n(x)} {n(y)}" for x, y in p[1:]) + "Z"
    o = at(path(sheet(r * .93, 11, 0, 0), SHADOW, op(.26)), r * .13, r * .22) + path(sheet(r * .93, 11, 0, 0), b) + path(sheet(r * .7, 9, -r * .09, -r * .09), a) + path(sheet(r * .4, 7, -r * .2, -r * .2), c)
    cuts = lambda q, k, x, ln: "".join(gouge(*pol(r * q, t, x * r, x * r), t + 90, r * ln, r * .028) for t in [i * 360 / k + q * 70 for i in range(k)])
    return o + path(cuts(.84, 12, -.02, .15), a) + path(cuts(.56, 9, -.09, .15), c) + path(cuts(.22, 5, -.2, .14), l)

def apples(): return use("tr") + "".join(circ(x + 2, y + 4, 11, "#2B4A2C", op(.4)) + circ(x, y, 11, "#D0433A") for i in range(9) for x, y in [pol(150 * (.36 + .24 * (i % 3)), i * 137.5)])

def shrub(a="#5E9362", c="#8DB87A"):
    o = circ(7, 12, 48, SHADOW, op(.24)) + path(blob([pol(50 if i % 2 else 43, i * 30) for i in range(12)]), mix(a, "#16382A", .22)) + path(blob([pol(38 if i % 2 else 32, i * 30, -5, -5) for i in range(12)]), a)
    o += path("".join(gouge(*pol(q, t, -5, -5), t + 60, 14, 3.4) for q, k in ((28, 8), (13, 4)) for t in [i * 360 / k for i in range(k)]), c)
    return o

def in_flower(c): return lambda: use("sh") + "".join(circ(*pol(10 + 9 * (i % 4), i * 137.5), 7, c) for i in range(10))

def gravel(o):
    r = random.Random(8)
    return o + "".join(use("gv", round(r.random() * S), round(r.random() * S), 1, r.choice((0, 70, 140, 200))) for _ in range(34))

def slab(w=92, h=70, c="#CFC8B4"): return rect(-w / 2 + 4, -h / 2 + 8, w, h, 20, SHADOW, op(.22)) + rect(-w / 2, -h / 2, w, h, 20, mix(c, "#6B6452", .35)) + rect(-w / 2, -h / 2, w - 3, h - 6, 18, c) + path(gouge(-w * .3, -h * .2, 4, w * .4, 3), IVORY)

def bed(w, h, rows, kinds, soil="#7A5236"):
    """a narrow bed with plants in rows"""
    o = rect(-w / 2 + 7, -h / 2 + 12, w, h, 16, SHADOW, op(.24)) + rect(-w / 2, -h / 2, w, h, 16, "#B58A5C") + rect(-w / 2, -h / 2 + 9, w, h - 9, 14, "#8A5A33") + rect(-w / 2 + 12, -h / 2 + 12, w - 24, h - 26, 8, soil)
    k = max(1, round((w - 40) / 64)); m = rows
    for j in range(m):
        for i in range(k): o += use(kinds[j % len(kinds)], -w / 2 + 20 + (w - 40) * (i + .5) / k, -h / 2 + 12 + (h - 28) * (j + .5) / m)
    return o

def cabbage(): return "".join(leaf(0, 0, a, 27, 13, "#A9CF9A", "#6FA07A") for a in range(0, 360, 45)) + circ(0, 0, 10, "#D5E8BC")
def lettuce(): return path(blob([pol(25 if i % 2 else 18, i * 22.5) for i in range(16)]), "#6FA348") + path(blob([pol(17 if i % 2 else 12, i * 30 + 9) for i in range(12)]), "#A3CC64") + circ(0, 0, 6, "#D9EBA0")
def carrot(): return "".join(leaf(0, 0, a, 25, 5, "#7FB05E", "#4C8450") for a in range(0, 360, 40)) + circ(0, 0, 7, ORANGE)
def bloom(c, d): return lambda: circ(3, 6, 20, "#2B3A20", op(.3)) + "".join(leaf(0, 0, a, 27, 8, "#7FB05E", "#4C8450") for a in (20, 140, 260)) + "".join(circ(*pol(11, a), 10, c if a > 150 else d) for a in range(0, 360, 60)) + circ(0, 0, 7, GOLD_L)

def bench():
    o = rect(-82, -24, 180, 74, 6, SHADOW, op(.26))
    for y in (-32, -14, 4): o += rect(-90, y, 180, 15, 4, "#C08A52") + rect(-90, y + 10, 180, 5, 2, "#8A5A33")
    return o + rect(-96, -38, 12, 66, 4, "#5E3B22") + rect(84, -38, 12, 66, 4, "#5E3B22") + rect(-96, 24, 192, 12, 4, "#D9A66C")

def barrow():
    o = path("M-56 -34H60L84 0L60 44H-56Z", SHADOW, op(.26)) + line("M-40 -30L-130 -44M-40 30L-130 44", "#8A5A33", 12) + rect(74, -9, 44, 18, 8, INK) + path("M-60 -44H52L80 -16V16L52 44H-60Z", "#3F93A6") + path("M-48 -32H46L66 -10V10L46 32H-48Z", "#27687C") + path("M-48 10Q0 -18 60 4V10L46 32H-48Z", "#7A5236")
    return o + use("le", -18, -8, .8) + use("ca", 26, 0, .8)

def skep(): return circ(8, 14, 54, SHADOW, op(.26)) + rect(-62, -62, 124, 124, 8, "#8A5A33") + rect(-62, -62, 124, 116, 8, "#B58A5C") + "".join(circ(-i, -i, 50 - i * 10, ("#B07F35", "#D8A650")[i % 2]) for i in range(5)) + circ(-5, -5, 6, "#F2D08A")

def pond(rx=190, ry=140, k=9, seed=3):
    r = random.Random(seed)
    p = [(rx * f * math.cos(t), ry * f * math.sin(t)) for i in range(k) for t, f in [(i * 2 * math.pi / k, r.uniform(.9, 1.08))]]
    o = path(blob(p), "#9AA39B", stroke("#9AA39B", 46)) + "".join(ell(x * 1.08, y * 1.1, 27, 20, ("#C6CBBF", "#B4BBB0")[i % 2], f' transform="rotate({i*40} {n(x*1.08)} {n(y*1.1)})"') for i, (x, y) in enumerate(p)) + path(blob([(x * .92, y * .92) for x, y in p]), "#2F7488") + path(blob([(x * .8 + 6, y * .78 + 8) for x, y in p]), "#4C95A6") + line(f"M{-rx*.5} {-ry*.2}Q{-rx*.3} {-ry*.34} {-rx*.06} {-ry*.24}M{rx*.1} {ry*.44}Q{rx*.3} {ry*.34} {rx*.46} {ry*.42}", "#A9D3D8", 5)
    for x, y, q, t in ((-84, 40, 34, 20), (-30, 66, 26, 130), (70, -30, 36, 250)): o += at(path(f"M0 0L{q} {-q*.28:.0f}A{q} {q} 0 1 1 {q} {q*.28:.0f}Z", "#7FB566") + path(f"M0 0L{q} {q*.28:.0f}A{q} {q} 0 0 1 {-q*.6:.0f} {q*.8:.0f}Z", "#558C50"), x, y, 1, t)
    return o + at("".join(leaf(0, 0, a, 25, 8, "#FFF4F4", "#F0B7C4") for a in range(0, 360, 45)) + circ(0, 0, 6, GOLD), 74, -34)

def fountain():
    o = circ(18, 32, 226, SHADOW, op(.26)) + circ(0, 0, 226, "#A39C86") + circ(-3, -5, 220, "#DDD5BE") + circ(0, 0, 190, "#A39C86") + circ(3, 5, 184, "#3F8CA0") + circ(3, 5, 138, "#5EA8B8") + circ(3, 5, 88, "#3F8CA0")
    o += path("".join(gouge(*pol(94, a), a, 76, 5) for a in range(0, 360, 20)), "#BFE3EA") + circ(5, 9, 62, SHADOW, op(.3)) + circ(0, 0, 60, "#A39C86") + circ(-2, -3, 56, "#E8E0CA") + circ(0, 0, 42, "#5EA8B8") + path("".join(gouge(*pol(10, a), a, 28, 4) for a in range(0, 360, 30)), IVORY)
    return o + circ(0, 0, 13, GOLD) + circ(-3, -3, 6, "#FBE9BF") + "".join(circ(*pol(205, a), 11, "#C9BFA2") + circ(*pol(205, a, -2, -3), 8, "#F3ECD8") for a in range(0, 360, 30))

def topiary(): return circ(10, 16, 44, SHADOW, op(.28)) + rect(-42, -42, 84, 84, 10, "#B5653F") + rect(-42, -42, 84, 78, 10, "#D98A5C") + circ(0, 0, 35, "#2F6340") + circ(-3, -3, 31, "#4C8A55") + path("".join(gouge(*pol(q, t, -3, -3), t + 60, 11, 3) for q, k in ((22, 9), (9, 4)) for t in [i * 360 / k for i in range(k)]), "#9CCB82")

def box(d, w=44): return at(line(d, SHADOW, w, op(.24)), 9, 14) + line(d, "#2B5E3E", w) + at(line(d, "#4A8853", w - 12), -2, -3) + at(line(d, "#7FB56E", w * .26), -5, -7)

def knot():
    """a square parterre: a frame of box, in it a ring and a cross"""
    s = rect(-160, -160, 320, 320, 20, "#8FB872") + "".join(use("b4", *pol(36, a)) for a in (45, 135, 225, 315))
    return s + box("M-158 -158H158V158H-158Z", 40) + box("M0 -74A74 74 0 0 1 0 74A74 74 0 0 1 0 -74ZM0 -74V-150M0 74V150M-74 0H-150M74 0H150", 27) + use("to", 0, 0, .9)

def glasshouse(w=560, h=250):
    o = rect(-w / 2 + 16, -h / 2 + 26, w, h, 8, SHADOW, op(.26)) + rect(-w / 2, -h / 2, w, h, 8, "#E9E2CF") + rect(-w / 2 + 10, -h / 2 + 10, w - 20, h / 2 - 14, 2, "#BFDDE0") + rect(-w / 2 + 10, 4, w - 20, h / 2 - 14, 2, "#8FBBC4")
    o += fade("".join(use("sh", -w / 2 + 60 + i * 88, s * h / 4, .66) for i in range(6) for s in (-1, 1)), .5)
    o += line("".join(f"M{-w/2+10+i*(w-20)/8:.0f} {-h/2+6}V{h/2-6}" for i in range(9)) + f"M{-w/2+8} {-h/4}H{w/2-8}M{-w/2+8} {h/4}H{w/2-8}", "#F6F1E2", 7) + rect(-w / 2 - 6, -8, w + 12, 16, 6, GOLD) + rect(-w / 2 - 6, -8, w + 12, 6, 3, GOLD_L)
    return o + path("".join(gouge(-w / 2 + 40 + i * 140, -h / 2 + 56, -40, 60, 7) for i in range(4)), "#FFFFFF", op(.6))

def tuft(): return path("".join(gouge(0, 0, a, l, 2.8) for a, l in ((-114, 15), (-90, 21), (-64, 16))), "#6F9C56")

DEFS = {"tu": tuft, "tr": lambda: crown(150), "ap": apples, "gv": lambda: gouges([(x, y, a, 13, 4) for x, y, a in ((-90, -60, 20), (-30, -96, 80), (40, -40, 140), (90, -84, 40), (-70, 40, 100), (0, 20, 10), (70, 60, 60), (-20, 96, 150))], "#C6B380") + gouges([(x, y, a, 11, 4) for x, y, a in ((-50, 0, 60), (60, 10, 120), (10, -70, 30), (30, 90, 90))], "#F0E4C0"), "kn": knot, "bl": lambda: crown(140, "#EFB4BF", "#D08C9C", "#F8CFD5", "#FFF0F0"),
        "sh": shrub, "sr": in_flower("#E8628A"), "sy": in_flower("#F2CE6A"), "sv": in_flower("#A58BE0"), "st": slab, "ca": cabbage, "le": lettuce, "cr": carrot, "be": bench, "ba": barrow, "sk": skep, "to": topiary,
        "b1": bloom("#E8628A", "#F7A9BF"), "b2": bloom("#E2863B", "#F6B765"), "b3": bloom("#7A55B8", "#AE90DC"), "b4": bloom("#FFFDF6", "#E6DDC6"), "b5": bloom("#D0433A", "#F07A62")}

def stripes(x, y, w, h, k=5):
    """how a small lawn was mown"""
    return path("".join(f"M{x+w*(2*i+1)/(2*k+1):.0f} {y}h{w/(2*k+1):.0f}v{h}h{-w/(2*k+1):.0f}Z" for i in range(k)), "#96BE75")

def put_all(t): return "".join(use(i, x, y, *r) for i, x, y, *r in t)

def one():
    """a cottage lawn"""
    o = lawn("#8DB66C", "#96BE75", 1)
    path_ = [(40, 1180), (150, 1130), (262, 1156), (372, 1112)]
    o += put_all([("st", x, y, 1, a) for (x, y), a in zip(path_, (10, -14, 6, -10))] + [("st", 1690, 900, 1, 8), ("st", 1800, 936, 1, -12), ("st", 1912, 900, 1, 10), ("st", 2020, 930, 1, -6)])
    o += at(bed(170, 560, 8, ("b1", "b4", "b2", "b3")), 190, 760) + at(bed(170, 480, 7, ("b5", "b2", "b4")), 1870, 1270) + at(bed(620, 150, 2, ("b3", "b4")), 1024, 170) + at(bed(620, 150, 2, ("b2", "b1")), 1024, 1880)
    return o + put_all([("ap", 200, 210, 1.15), ("tr", 500, 170, .9), ("ap", 1800, 230, 1.2), ("sh", 1560, 190, 1.1), ("sy", 1470, 260), ("tr", 1880, 600, 1), ("sr", 1730, 720), ("sy", 120, 1270, 1.1), ("tr", 190, 1500, 1.1), ("sh", 350, 1400), ("ap", 240, 1840, 1.2), ("sr", 470, 1820, 1.2), ("sh", 560, 1930),
                        ("ap", 1820, 1830, 1.15), ("sy", 1580, 1900, 1.1), ("sh", 1640, 1800), ("be", 1704, 1064, 1, 90), ("sr", 360, 420), ("sh", 90, 420)])

def two():
    """a kitchen garden with gravel ways and a pond"""
    o = rect(0, 0, S, S, 0, "#DCCB9C")
    o = gravel(o)
    for x, y, w, h in ((-40, -40, 460, 700), (-40, 760, 460, 620), (-40, 1480, 460, 620), (1628, -40, 460, 620), (1628, 680, 460, 640), (1628, 1420, 460, 700), (520, -40, 1008, 370), (520, 1718, 1008, 370), (520, 430, 1008, 1188)):
        o += rect(x, y + 6, w, h, 40, "#B9A672") + rect(x, y, w, h, 40, "#6E9A56") + rect(x + 5, y + 5, w - 10, h - 10, 36, "#8DB66C")
    o += stripes(524, 434, 1000, 1180)
    o += at(bed(330, 130, 2, ("ca",)), 205, 870) + at(bed(330, 130, 2, ("cr",)), 205, 1050) + at(bed(330, 130, 2, ("le",)), 205, 1230) + at(bed(330, 150, 2, ("b2", "b4")), 1850, 800) + at(bed(330, 150, 2, ("b2", "b4")), 1850, 1010) + at(bed(330, 130, 2, ("le", "ca")), 1850, 1210)
    o += at(pond(), 1024, 150, 1.0) + at(bed(400, 150, 2, ("ca", "le")), 780, 1880) + at(bed(400, 150, 2, ("b5", "b4")), 1270, 1880)
    return o + put_all([("ap", 190, 180, 1.15), ("sk", 130, 470), ("sk", 300, 520), ("sv", 340, 380), ("tr", 1860, 190, 1.05), ("sr", 1700, 400), ("sy", 1900, 440, 1.1), ("ba", 1800, 1500, 1, 30), ("tr", 1880, 1800, 1.15), ("sv", 1700, 1960, 1.1), ("ap", 210, 1740, 1.2), ("sr", 340, 1550), ("sy", 120, 1560, .9), ("sh", 340, 1960, 1.1), ("sv", 640, 90, 1.1), ("sr", 700, 230), ("sy", 1420, 90, 1.1), ("sv", 1360, 240), ("be", 1024, 1760, .9)])

def three():
    """the great garden: clipped hedges in knots, a fountain, a glasshouse"""
    o = rect(0, 0, S, S, 0, "#E6D8B2")
    o = gravel(o)
    o += rect(464, 464, 1120, 1126, 40, "#B9A672") + rect(464, 464, 1120, 1120, 40, "#6E9A56") + rect(470, 470, 1108, 1108, 36, "#8DB66C") + stripes(470, 470, 1108, 1108)
    for x, y, f in ((214, 650, "b1"), (214, 1024, "b3"), (214, 1398, "b2"), (1834, 650, "b3"), (1834, 1024, "b5"), (1834, 1398, "b1")): o += use("kn", x, y) + at("".join(use(f, *q) for q in ((-98, -98), (98, -98), (-98, 98), (98, 98), (-98, -46), (-46, -98), (46, -98), (98, -46), (-98, 46), (-46, 98), (46, 98), (98, 46))), x, y)
    o += at(glasshouse(), 1024, 190) + at(fountain(), 1024, 1836, .84) + at(bed(230, 260, 4, ("b5", "b4", "b3", "b2")), 620, 1836) + at(bed(230, 260, 4, ("b1", "b4", "b3", "b2")), 1428, 1836)
    return o + put_all([("bl", 200, 220, 1.2), ("bl", 1848, 220, 1.2), ("bl", 200, 1830, 1.2), ("bl", 1848, 1830, 1.2), ("to", 560, 130), ("to", 560, 290), ("to", 1488, 130), ("to", 1488, 290), ("to", 400, 420), ("to", 1648, 420), ("to", 400, 1628), ("to", 1648, 1628)])

def all_grounds():
    for i, f in enumerate((one, two, three), 1):
        b = f(); save(f"Garden/ground-{i}", S, S, b, needed(b, DEFS), True)

if __name__ == "__main__": all_grounds()
