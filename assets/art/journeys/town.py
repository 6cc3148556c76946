"""What stands in the small town of the holiday maps, in four looks: one set of houses and people; the season changes
the light, the roofs, the trees and what the town is busy with. wear(look) chooses; everything is then drawn in that look."""
from types import SimpleNamespace as Look
from scenery import *

GLOW, DARKPANE = "#F4CB72", "#23404F"
SNOW, SNOW_D = "#E4EFEE", "#A5C8D2"
SLATE, TILE, COPPER = ("#66757B", "#47565E"), ("#BC6A48", "#8F4634"), ("#7FB0A0", "#548577")

LOOKS = {  # lane = the way's ground, bank = the ground at both sides, rim and deep = the bank's lit and shaded edge
    "winter": Look(folder="Maps/winter", lane="#6C9BAD", bank="#35677D", rim="#A9CAD4", deep="#2A566B", light="#FFDDB0", dusk=True, dim=0,
                   fir=("#2C6660", "#1F4E50", None), coats=(("#A8453C", "#2F6B4F", GOLD_L), ("#E2B65C", BERRY, IVORY), ("#2F6B4F", "#E8735A", GOLD_L))),
    "spring": Look(folder="Maps/spring", lane="#BFD3B2", bank="#6FA287", rim="#DCE9C9", deep="#588872", light=None, dusk=False, dim=0,
                   fir=("#3F8570", "#2C665A", "#6BA68C"), leaf=("#F2BFC8", "#D893A6", "#FBE3E4"), small=("#B4CC72", "#8BAA58", "#D8E4A0"), foot=("#8DB874", "#6A9A62", "#F6E08A"),
                   coats=(("#D9786A", "#6B4A32", 0), ("#F0D58A", "#4A3A30", 0), ("#5F8FB0", "#B07A48", 0))),
    "summer": Look(folder="Maps/summer", lane="#D6C69A", bank="#6B9C56", rim="#F1E6C2", deep="#527F47", light=None, dusk=False, dim=0,
                   fir=("#3B7A55", "#2A5E48", "#5F9C6A"), leaf=("#5F9650", "#42753F", "#8DB868"), small=("#7FAE55", "#5B8A45", "#B4D080"), foot=("#5A8F4E", "#42753F", "#F4ECD8"),
                   coats=(("#C4483C", "#E8CE86", 1), ("#F4ECD8", "#D9B25E", 1), ("#3F7FA0", "#E8CE86", 1))),
    "autumn": Look(folder="Maps/autumn", lane="#9A8FA0", bank="#54465C", rim="#CFC0CB", deep="#42364A", light="#FFD08A", dusk=True, dim=.12,
                   fir=("#3F6454", "#2C4A44", "#5F8468"), leaf=("#D9822F", "#A9541F", "#F2B252"), small=("#E0A93B", "#B3742A", "#F6D27A"), foot=("#C9772E", "#96502A", "#F0B85A"),
                   coats=(("#8E2F5C", "#D9A441", GOLD_L), ("#4F7A6A", "#7A4A2A", "#E8735A"), ("#B5603A", "#2F4B4F", CREAM)))}
L = LOOKS["winter"]
def wear(season): global L; L = LOOKS[season]; L.season = season; return L
def winter(): return L.season == "winter"
def tint(c): return mix(c, "#3A2238", L.dim) if L.dim else c     # what the dusk does to a colour

# ---- light ---------------------------------------------------------------------
def pool(rx, ry, y=10): return ell(0, y, rx, ry, L.light, op(.15)) + ell(0, y, rx * .66, ry * .66, L.light, op(.17)) if L.light else ""

def pane(c=None, w=24, h=30):
    c = c or (GLOW if L.dusk else "#5F8A96"); frame = "#E9E2CF"
    o = rect(-w / 2 - 4, -h / 2 - 4, w + 8, h + 8, 2, frame) + rect(-w / 2, -h / 2, w, h, 0, c)
    if not L.dusk: o += path(f"M{n(-w/2)} {n(-h/2)}H{n(w*.3)}L{n(-w/2)} {n(h*.3)}Z", "#A9C9CC")
    o += path(f"M0 {n(-h/2)}V{n(h/2)}M{n(-w/2)} {n(-h*.08)}H{n(w/2)}", extra=stroke(frame, 3.5))
    if L.season == "summer" and w > 24: o += rect(-w / 2 - 5, h / 2 + 1, w + 10, 9, 3, WOOD_D) + "".join(circ(x, h / 2 + y, 5.4, (CORAL, IVORY)[i % 2]) for i, (x, y) in enumerate(((-13, 0), (-4.5, -3), (4.5, 0), (13, -3))))
    return o

def window(x, y, big=False, lit=True): return use("wb" if big else "w" if lit else "wd", x, y)

# ---- houses --------------------------------------------------------------------
def gable_roof(w, h, r, roof, s=25):
    """two slopes of a roof, seen from the gable; in winter under thick snow"""
    e = w / 2 + 17
    if winter():
        left = f"M0 {n(-h-r-s)}C{n(-e*.3)} {n(-h-r*.78-s)} {n(-e*.8)} {n(-h-r*.14-s)} {n(-e)} {n(-h-10)}Q{n(-e-5)} {n(-h+11)} {n(-e+15)} {n(-h+8)}L0 {n(-h-r+6)}Z"
        right = f"M0 {n(-h-r-s)}C{n(e*.3)} {n(-h-r*.78-s)} {n(e*.8)} {n(-h-r*.14-s)} {n(e)} {n(-h-10)}Q{n(e+5)} {n(-h+11)} {n(e-15)} {n(-h+8)}L0 {n(-h-r+6)}Z"
        return path(left, SNOW) + path(right, SNOW_D)
    a, b = map(tint, roof)
    o = line(f"M{n(-w/2-6)} {n(-h+10)}L0 {n(-h-r+12)}L{n(w/2+6)} {n(-h+10)}", "#E9E2CF", 7)
    side = lambda q: f"M0 {n(-h-r-17)}L{n(q*e)} {n(-h-5)}Q{n(q*(e+5))} {n(-h+6)} {n(q*(e-7))} {n(-h+8)}L0 {n(-h-r+7)}Z"
    return o + path(side(-1), a) + path(side(1), b) + path(f"M0 {n(-h-r-17)}L{n(-e)} {n(-h-5)}L{n(-e+3)} {n(-h)}L0 {n(-h-r-10)}Z", mix(a, "#FFFFFF", .3))

def feet(w, a, b, c):
    """what lies along the wall: snow, flowers or leaves"""
    if winter(): return path(a, SNOW) + path(b, SNOW_D)
    return use("ft", -w * .38) + use("ft", w * .39, 0, .9)

def shrub():
    """a low bush in flower, or swept leaves"""
    x, d, l = L.foot
    return path("M-26 4C-30 -12 -14 -20 -4 -15C8 -24 26 -14 26 4Z", x) + path("M-4 -15C8 -24 26 -14 26 4H6Q12 -8 -4 -15Z", d) + path("M-15 -5h0M-4 -9h0M9 -12h0M16 -2h0", extra=stroke(l, 7))

def chimney(x, y, w):
    o = rect(x, y, w, 58 if w < 27 else 60, 2, mix(STONE_D, L.deep, .3) if winter() else tint("#9A6A55"))
    if winter(): return o + rect(x - 4, y - 11 if w < 27 else y - 10, w + 8, 15, 6, SNOW)
    return o + rect(x + w * .6, y, w * .4, 50, 0, tint("#6E463C")) + rect(x - 3, y - 5, w + 6, 9, 3, tint("#C9B9A0"))

def house(c, roof, w=190, h=130, r=92, cols=3, rows=2, door=1, dark=()):
    """a wooden house, its gable to the street"""
    c = tint(c); d = mix(c, "#0E2A38", .34)
    o = ell(6, 2, w * .6, 13, SHADOW, op(.2)) + pool(w * .56, 20) + chimney(w * .17, -h - r * 1.08, 26)
    o += path(f"M{n(-w/2)} 0V{n(-h)}L0 {n(-h-r)}L{n(w/2)} {n(-h)}V0Z", c) + path(f"M{n(w*.24)} 0V{n(-h-r*.52)}L{n(w/2)} {n(-h)}V0Z", d)
    o += path("".join(f"M{n(-w/2+w*i/8)} -4V{n(-h-r*(1-abs(i-4)/4)*.9)}" for i in range(1, 6)), extra=stroke(d, 2.2) + op(.5))
    k = 0
    for j in range(rows):
        for i in range(cols):
            x = (i - (cols - 1) / 2) * w / (cols + .25); y = -h * (.30 + .50 * (rows - 1 - j)) if rows > 1 else -h * .46
            if j == rows - 1 and i == door:
                o += rect(x - 18, -54, 36, 54, 2, "#E9E2CF") + rect(x - 13, -49, 26, 49, 1, "#7A3B2E") + rect(x + 1, -49, 12, 49, 1, "#5C2A22") + circ(x + 8, -24, 2.6, GOLD_L)
            else: o += window(x, y, lit=k not in dark)
            k += 1
    o += window(0, -h - r * .36)
    return o + gable_roof(w, h, r, roof) + feet(w, f"M{n(-w/2-6)} 3Q{n(-w*.3)} -11 {n(-w*.1)} 3Z", f"M{n(w*.22)} 3Q{n(w*.4)} -10 {n(w/2+8)} 3Z", 0)

def longhouse(c, roof, w=250, h=104, r=78, cols=4, door=2):
    """the same street, eaves to the front"""
    c = tint(c); d = mix(c, "#0E2A38", .34)
    o = ell(6, 2, w * .56, 13, SHADOW, op(.2)) + pool(w * .5, 20) + chimney(-w * .3, -h - r - 42, 28)
    o += rect(-w / 2, -h - 6, w, h + 6, 2, c) + rect(w * .3, -h - 6, w * .2, h + 6, 2, d) + path("".join(f"M{n(-w/2+w*i/11)} -4V{-h}" for i in range(1, 9)), extra=stroke(d, 2.2) + op(.5))
    for i in range(cols):
        x = (i - (cols - 1) / 2) * w / (cols + .1)
        if i == door: o += rect(x - 19, -64, 38, 64, 2, "#E9E2CF") + rect(x - 14, -59, 28, 59, 1, "#2F5E54") + rect(x + 1, -59, 13, 59, 1, "#214740")
        else: o += window(x, -h * .5, True)
    e = w / 2 + 14
    if winter():
        hem = "".join(f"q{n(-e/8)} 13 {n(-e/4)} 0" for _ in range(8))
        o += path(f"M{n(-e+32)} {n(-h-r)}Q{n(-e+36)} {n(-h-r-14)} {n(-e+56)} {n(-h-r-14)}H{n(e-56)}Q{n(e-36)} {n(-h-r-14)} {n(e-32)} {n(-h-r)}L{n(e)} {n(-h)}{hem}Z", SNOW)
        o += path(f"M{n(e-76)} {n(-h-r-14)}H{n(e-56)}Q{n(e-36)} {n(-h-r-14)} {n(e-32)} {n(-h-r)}L{n(e)} {n(-h)}q{n(-e/8)} 13 {n(-e/4)} 0q{n(-e/8)} 13 {n(-e/4)} 0Z", SNOW_D)
        return o + gouges([(-w*.3, -h-r*.45, 0, 46, 3), (-w*.04, -h-r*.7, 0, 60, 3), (w*.02, -h-r*.25, 0, 40, 3)], SNOW_D)
    a, b = map(tint, roof); k = e - 36
    o += path(f"M{n(-k)} {n(-h-r-8)}H{n(k)}L{n(e)} {n(-h)}Q{n(e+1)} {n(-h+8)} {n(e-8)} {n(-h+8)}H{n(-e+8)}Q{n(-e-1)} {n(-h+8)} {n(-e)} {n(-h)}Z", a)
    o += path(f"M{n(k-22)} {n(-h-r-8)}H{n(k)}L{n(e)} {n(-h)}Q{n(e+1)} {n(-h+8)} {n(e-8)} {n(-h+8)}H{n(e-46)}Z", b) + rect(-k - 4, -h - r - 12, 2 * k + 8, 9, 4, mix(a, "#FFFFFF", .3))
    rows = "".join(f"M{n(-k-36*q+6)} {n(-h-r-8+(r+8)*q)}H{n(k+36*q-6)}" for q in (.3, .55, .8))
    return o + line(rows, b, 3) + gouges([(-w*.3, -h-r*.55, 0, 40, 3), (-w*.02, -h-r*.78, 0, 52, 3), (w*.04, -h-r*.3, 0, 40, 3)], mix(a, "#FFFFFF", .26))

# ---- the fair --------------------------------------------------------------------
def wares():
    """what is sold: sweets, tulips, berries, pumpkins; the counter's edge is at -60"""
    if winter(): return "".join(circ(-56 + i * 28, -66, 11, (CORAL, BERRY, "#4F8C5C")[i % 3]) for i in range(5))
    o = ""
    for i in range(5):
        x = -56 + i * 28
        if L.season == "spring":
            c = ("#E8735A", "#F6D27A", "#F2BFC8", "#C4483C", "#B48AC8")[i]
            o += line(f"M{x} -60V-84", "#5E9A5E", 4) + path(f"M{x-8} -96Q{x-4} -92 {x} -98Q{x+4} -92 {x+8} -96C{x+10} -82 {x+4} -78 {x} -78S{x-10} -82 {x-8} -96Z", c) + rect(x - 9, -70, 18, 12, 3, "#B5653F")
        elif L.season == "summer": o += "".join(circ(x + a, -66 - b, 7, c) for a, b, c in ((-7, 0, "#C4342B"), (7, 0, "#A32A24"), (0, 10, "#D0433A"))) + rect(x - 13, -67, 26, 9, 3, CREAM)
        elif i % 2 == 0: o += ell(x - 6, -69, 9, 12, "#E2863B") + ell(x + 6, -69, 9, 12, "#B8602A") + ell(x, -69, 7, 13, "#EFA04E") + rect(x - 2, -88, 5, 9, 2, "#5B7A40")
        else: o += "".join(circ(x + a, -66 - b, 6.5, c) for a, b, c in ((-7, 0, "#C4342B"), (7, 0, "#93241F"), (0, 10, "#D9A441")))
    return o

def stall(c):
    o = ell(4, 2, 106, 13, SHADOW, op(.2)) + pool(112, 24, 12)
    o += rect(-82, -118, 164, 76, 0, "#F0BE62" if L.dusk else "#8C6848") + rect(-82, -118, 164, 20, 0, "#B98032" if L.dusk else "#644630") + rect(-88, -140, 10, 140, 3, WOOD) + rect(78, -140, 10, 140, 3, WOOD_D) + (wares() if winter() else use("wa"))
    o += rect(-94, -60, 188, 13, 5, WOOD_L) + rect(-88, -47, 176, 47, 4, WOOD) + rect(34, -47, 54, 47, 4, WOOD_D, op(.6))
    o += awning(-106, 106, -184, -128, 6, c, CREAM)
    if winter(): return o + path("M-98 -176C-92 -200 -60 -206 -40 -202S20 -212 46 -204S94 -196 98 -176Q84 -164 66 -172T24 -170T-24 -172T-66 -170T-98 -176Z", SNOW) + path("M46 -204C70 -202 94 -196 98 -176Q84 -164 66 -172Q64 -190 46 -204Z", SNOW_D)
    return o + rect(-92, -190, 184, 10, 5, GOLD) + rect(-92, -190, 110, 4, 2, GOLD_L)

def lamp():
    o = pool(92, 26, 6) + (ell(8, 0, 26, 6, SHADOW, op(.2)) if not L.dusk else "") + rect(-5, -150, 10, 150, 3, "#12303C") + path("M-15 0Q-12 -12 0 -12Q12 -12 15 0Z", "#12303C")
    a, b = (GLOW, "#E0A94C") if L.dusk else ("#E6EFE6", "#B4CBC4")
    o += path("M-18 -152L-22 -190H22L18 -152Z", a) + path("M4 -152L6 -190H22L18 -152Z", b) + path("M-27 -188Q-14 -206 0 -208Q14 -206 27 -188Z", "#12303C")
    if winter(): o += path("M-25 -192Q-12 -212 0 -212Q12 -212 25 -192Q0 -198 -25 -192Z", SNOW)
    o += rect(-20, -154, 40, 6, 3, "#12303C")
    if not L.dusk:                                            # baskets of flowers
        o += line("M-24 -128H24", "#12303C", 5) + "".join(path(f"M{q-17} -118Q{q} -92 {q+17} -118Z", L.foot[1]) + use("ft", q, -118, .8) for q in (-24, 24))
    return o

def garland(x0, y0, x1, y1, sag, k):
    """a string of lamps, by day of small flags"""
    mx, my = (x0 + x1) / 2, (y0 + y1) / 2 + sag * 2
    o = line(f"M{n(x0)} {n(y0)}Q{n(mx)} {n(my)} {n(x1)} {n(y1)}", "#12303C", 4)
    if not L.dusk: k = round(k * .76)
    for i in range(1, k):
        q = i / k
        x = (1-q)**2 * x0 + 2*q*(1-q) * mx + q*q * x1; y = (1-q)**2 * y0 + 2*q*(1-q) * my + q*q * y1
        if L.dusk: o += circ(x, y + 11, 9, (GLOW, CORAL, "#F6E9C8")[i % 3])
        else: o += path(f"M{n(x-14)} {n(y)}H{n(x+14)}L{n(x+11)} {n(y+26)}L{n(x)} {n(y+19)}L{n(x-11)} {n(y+26)}Z", (("#F2A0B0", "#F6E08A", IVORY) if L.season == "spring" else (CORAL, GOLD_L, "#3F7FA0"))[i % 3])
    return o

def person(coat, hat, more):
    """more: a scarf's colour, 0 = bare head, 1 = straw hat"""
    coat = tint(coat); d = mix(coat, "#0E1A24", .35)
    o = ell(5, 0, 20, 5, SHADOW, op(.22)) + rect(-8, -10, 6, 10, 2, INK) + rect(3, -10, 6, 10, 2, INK)
    o += path("M-9 -48C-16 -34 -19 -20 -19 -8Q0 -2 19 -8C19 -20 16 -34 9 -48Z", coat) + path("M9 -48C16 -34 19 -20 19 -8Q12 -5 5 -4C7 -20 6 -34 2 -48Z", d) + circ(0, -58, 10.5, "#EBC09A")
    if more == 0: return o + path("M-12 -54A12 12.5 0 1 1 12 -54Q10 -62 2 -64Q-8 -64 -12 -54Z", hat)
    if more == 1: return o + path("M-10 -64Q-10 -76 0 -76T10 -64Z", hat) + ell(0, -64, 18, 4.5, mix(hat, "#8A5A20", .3))
    return o + path("M-12 -60A12 12 0 0 1 12 -60Z", hat) + (circ(0, -73, 4, IVORY) if winter() else "") + rect(-11, -50, 22, 7, 3.5, more)

def fence(k=4):
    if winter(): o = "".join(rect(i * 34 - 4, -44, 9, 44, 2, WOOD) + rect(i * 34 - 6, -48, 13, 8, 4, SNOW) for i in range(k + 1)); c = WOOD_D
    else: a, c = (tint("#F1E9D6"), tint("#CDBD9C")) if L.season != "autumn" else (WOOD, WOOD_D); o = path("".join(f"M{i*34-5} 0V-42L{i*34} -50L{i*34+5} -42V0Z" for i in range(k + 1)), a)
    return rect(-4, -32, k * 34 + 8, 7, 2, c) + rect(-4, -17, k * 34 + 8, 7, 2, c) + o

# ---- trees -----------------------------------------------------------------------
def heaps(pts, w, h, r=.58):
    """a closed line of round heaps, the outline of leaves"""
    p = [(x * w, y * h) for x, y in pts]; p.append(p[0]); d = f"M{n(p[0][0])} {n(p[0][1])}"
    for a, b in zip(p, p[1:]): q = math.hypot(b[0] - a[0], b[1] - a[1]) * r; d += f"A{n(q)} {n(q)} 0 0 1 {n(b[0])} {n(b[1])}"
    return d + "Z"

def tree(w, h, tone, dots=None, trunk=("#7A5238", "#553526"), dot=.032):
    """a broad tree in three tones, light on the upper left; its branches show under the leaves"""
    c, d, l = tone; X = lambda *p: " ".join(f"{n(w*x)} {n(-h*y)}" for x, y in p)
    o = path(f"M{X((-.06, 0))}Q{X((-.03, .2), (-.05, .3))}L{X((-.2, .46), (-.16, .48), (-.02, .36), (0, .5), (.05, .5), (.05, .34), (.2, .46), (.23, .43), (.06, .24))}Q{X((.05, .12), (.09, 0))}Z", trunk[0])
    o += path(f"M{X((.02, 0), (.01, .3), (.05, .34), (.2, .46), (.23, .43), (.06, .24))}Q{X((.05, .12), (.09, 0))}Z", trunk[1])
    o += path(heaps([(-.44, .40), (-.5, .6), (-.36, .77), (-.2, .93), (.06, 1), (.26, .9), (.42, .77), (.5, .58), (.46, .38), (.28, .31), (.1, .4), (-.04, .36), (-.22, .3)], w, -h), d)
    o += path(heaps([(-.42, .44), (-.47, .6), (-.34, .75), (-.18, .9), (.04, .96), (.18, .84), (.3, .72), (.28, .56), (.12, .48), (-.04, .46), (-.2, .38)], w, -h), c)
    o += path(heaps([(-.38, .56), (-.36, .68), (-.24, .76), (-.16, .87), (.02, .91), (.08, .78), (-.02, .68), (-.16, .64), (-.24, .54)], w, -h), l)
    cut = lambda p, k: gouges([(w * x, -h * y, a, h * .065, w * .014) for x, y, a in p], k)
    o += cut(((-.3, .49, 50), (-.1, .56, 50), (.12, .62, 50), (.16, .78, 50), (-.14, .46, 50)), l) + cut(((.24, .44, 50), (.36, .52, 50), (.38, .68, 50), (.28, .84, 50)), c)
    if dots: o += path("".join(f"M{n(w*x)} {n(-h*y)}h0" for x, y in ((-.42, .53), (-.3, .7), (-.2, .56), (-.1, .82), (-.06, .6), (.05, .72), (.1, .52), (.2, .66), (.26, .5), (.34, .6), (.2, .86), (.4, .46), (-.32, .42), (-.1, .42), (.04, .93))), extra=stroke(dots, w * dot))
    return o

def firs(w, h, tiers): return fir(w, h, L.fir[0], L.fir[1], L.fir[2], tiers, (SNOW, SNOW_D) if winter() else None)

DOTS = {"spring": "#FFF7F2", "summer": None, "autumn": None}
DEFS = {
    "p1": lambda: person(*L.coats[0]), "p2": lambda: person(*L.coats[1]), "p3": lambda: person(*L.coats[2]), "fe": fence,
    "w": pane, "wb": lambda: pane(None, 27, 37), "wd": lambda: pane(DARKPANE if L.dusk else None),
    "f1": lambda: ell(10, 0, 68, 12, SHADOW, op(.2)) + firs(156, 220, 4), "f2": lambda: ell(8, 0, 50, 10, SHADOW, op(.2)) + firs(112, 160, 3),
    "t1": lambda: ell(12, 0, 66, 12, SHADOW, op(.2)) + tree(176, 222, L.leaf, DOTS[L.season]), "t2": lambda: ell(9, 0, 46, 9, SHADOW, op(.2)) + birch(96, 172, L.small[2], *L.small[:2]),
    "la": lamp, "wa": wares, "ft": shrub,
    "h1": lambda: house("#A8453C", SLATE), "h2": lambda: house("#C99445", TILE, 168, 140, 84, 2, 2, 0, (2,)), "h3": lambda: house("#5B8794", TILE, 200, 124, 96, 3, 2, 2, (0,)),
    "l1": lambda: longhouse("#C4B18A", TILE), "l2": lambda: longhouse("#A8453C", SLATE, 230, 98, 74, 4, 1),
    "s1": lambda: stall(BERRY), "s2": lambda: stall("#C4483C"), "s3": lambda: stall("#2F6B4F"),
}
