"""What stands in the small town of the holiday maps, in four looks: one set of houses and people; the season changes
the light, the roofs, the trees and what the town is busy with. All of it stands on 0, 0 and is lit from the upper left."""
from types import SimpleNamespace as Look
from scenery import *

GLOW, DARK_PANE = "#F4CB72", "#23404F"
SNOW, SNOW_D = "#E4EFEE", "#A5C8D2"
SLATE, TILE = ("#66757B", "#47565E"), ("#BC6A48", "#8F4634")
FRAME, IRON = "#E9E2CF", "#12303C"
LAMPS = (GLOW, CORAL, "#F6E9C8")

# lane: the way's ground. bank: the ground at both sides; rim and deep: its lit and its shaded edge.
# light: what lamps throw on the ground. dim: how much the dusk takes from all colours.
# fir, leaf, small, foot: three tones each of firs, great trees, small ones and what grows along walls.
# coats: coat, hat, and what person() takes besides.
LOOKS = {
    "winter": dict(
        folder="Maps/winter", lane="#6C9BAD", bank="#35677D", rim="#A9CAD4", deep="#2A566B", light="#FFDDB0", dusk=True, dim=0,
        fir=("#2C6660", "#1F4E50", None),
        coats=(("#A8453C", "#2F6B4F", GOLD_L), ("#E2B65C", BERRY, IVORY), ("#2F6B4F", "#E8735A", GOLD_L))),
    "spring": dict(
        folder="Maps/spring", lane="#BFD3B2", bank="#6FA287", rim="#DCE9C9", deep="#588872", light=None, dusk=False, dim=0,
        fir=("#3F8570", "#2C665A", "#6BA68C"),
        leaf=("#F2BFC8", "#D893A6", "#FBE3E4"),
        small=("#B4CC72", "#8BAA58", "#D8E4A0"),
        foot=("#8DB874", "#6A9A62", "#F6E08A"),
        coats=(("#D9786A", "#6B4A32", 0), ("#F0D58A", "#4A3A30", 0), ("#5F8FB0", "#B07A48", 0))),
    "summer": dict(
        folder="Maps/summer", lane="#D6C69A", bank="#6B9C56", rim="#F1E6C2", deep="#527F47", light=None, dusk=False, dim=0,
        fir=("#3B7A55", "#2A5E48", "#5F9C6A"),
        leaf=("#5F9650", "#42753F", "#8DB868"),
        small=("#7FAE55", "#5B8A45", "#B4D080"),
        foot=("#5A8F4E", "#42753F", "#F4ECD8"),
        coats=(("#C4483C", "#E8CE86", 1), ("#F4ECD8", "#D9B25E", 1), ("#3F7FA0", "#E8CE86", 1))),
    "autumn": dict(
        folder="Maps/autumn", lane="#9A8FA0", bank="#54465C", rim="#CFC0CB", deep="#42364A", light="#FFD08A", dusk=True, dim=.12,
        fir=("#3F6454", "#2C4A44", "#5F8468"),
        leaf=("#D9822F", "#A9541F", "#F2B252"),
        small=("#E0A93B", "#B3742A", "#F6D27A"),
        foot=("#C9772E", "#96502A", "#F0B85A"),
        coats=(("#8E2F5C", "#D9A441", GOLD_L), ("#4F7A6A", "#7A4A2A", "#E8735A"), ("#B5603A", "#2F4B4F", CREAM))),
}
look = Look()

def wear(season):
    """chooses the look in which everything is drawn from then on"""
    vars(look).clear()
    vars(look).update(LOOKS[season], season=season)

def winter(): return look.season == "winter"

def tint(colour):
    """what the dusk does to a colour"""
    return mix(colour, "#3A2238", look.dim) if look.dim else colour

# ---- light ---------------------------------------------------------------------
def pool(rx, ry, y=10):
    if not look.light: return ""
    return ell(0, y, rx, ry, look.light, op(.15)) + ell(0, y, rx * .66, ry * .66, look.light, op(.17))

def pane(colour=None, w=24, h=30):
    colour = colour or (GLOW if look.dusk else "#5F8A96")
    drawing = rect(-w / 2 - 4, -h / 2 - 4, w + 8, h + 8, 2, FRAME) + rect(-w / 2, -h / 2, w, h, 0, colour)
    if not look.dusk:
        drawing += path(f"M{n(-w/2)} {n(-h/2)}H{n(w*.3)}L{n(-w/2)} {n(h*.3)}Z", "#A9C9CC")
    drawing += path(f"M0 {n(-h/2)}V{n(h/2)}M{n(-w/2)} {n(-h*.08)}H{n(w/2)}", extra=stroke(FRAME, 3.5))
    if look.season == "summer" and w > 24:
        drawing += flower_box(w, h)
    return drawing

def flower_box(w, h):
    flowers = ((-13, 0), (-4.5, -3), (4.5, 0), (13, -3))
    box = rect(-w / 2 - 5, h / 2 + 1, w + 10, 9, 3, WOOD_D)
    return box + "".join(circ(x, h / 2 + y, 5.4, (CORAL, IVORY)[i % 2]) for i, (x, y) in enumerate(flowers))

def window(x, y, big=False, lit=True): return use("wb" if big else "w" if lit else "wd", x, y)

# ---- houses --------------------------------------------------------------------
def gable_roof(w, h, rise, roof):
    """two slopes of a roof, seen from the gable; in winter under thick snow"""
    eaves = w / 2 + 17
    if winter():
        def snow(side):
            return (f"M0 {n(-h-rise-25)}C{n(side*eaves*.3)} {n(-h-rise*.78-25)} {n(side*eaves*.8)} {n(-h-rise*.14-25)} {n(side*eaves)} {n(-h-10)}"
                    f"Q{n(side*(eaves+5))} {n(-h+11)} {n(side*(eaves-15))} {n(-h+8)}L0 {n(-h-rise+6)}Z")
        return path(snow(-1), SNOW) + path(snow(1), SNOW_D)

    def slope(side):
        return (f"M0 {n(-h-rise-17)}L{n(side*eaves)} {n(-h-5)}"
                f"Q{n(side*(eaves+5))} {n(-h+6)} {n(side*(eaves-7))} {n(-h+8)}L0 {n(-h-rise+7)}Z")
    light, dark = map(tint, roof)
    boards = line(f"M{n(-w/2-6)} {n(-h+10)}L0 {n(-h-rise+12)}L{n(w/2+6)} {n(-h+10)}", FRAME, 7)
    edge = f"M0 {n(-h-rise-17)}L{n(-eaves)} {n(-h-5)}L{n(-eaves+3)} {n(-h)}L0 {n(-h-rise-10)}Z"
    return boards + path(slope(-1), light) + path(slope(1), dark) + path(edge, mix(light, "#FFFFFF", .3))

def eaves_roof(w, h, rise, roof):
    """the long side of a roof; in winter its snow hangs over in heaps"""
    eaves = w / 2 + 14
    if winter():
        heap = f"q{n(-eaves/8)} 13 {n(-eaves/4)} 0"
        right = f"H{n(eaves-56)}Q{n(eaves-36)} {n(-h-rise-14)} {n(eaves-32)} {n(-h-rise)}L{n(eaves)} {n(-h)}"
        left = f"M{n(-eaves+32)} {n(-h-rise)}Q{n(-eaves+36)} {n(-h-rise-14)} {n(-eaves+56)} {n(-h-rise-14)}"
        snow = path(left + right + heap * 8 + "Z", SNOW) + path(f"M{n(eaves-76)} {n(-h-rise-14)}" + right + heap * 2 + "Z", SNOW_D)
        return snow + gouges([(-w*.3, -h-rise*.45, 0, 46, 3), (-w*.04, -h-rise*.7, 0, 60, 3), (w*.02, -h-rise*.25, 0, 40, 3)], SNOW_D)

    light, dark = map(tint, roof)
    lit = mix(light, "#FFFFFF", .26)
    ridge = eaves - 36
    right = f"H{n(ridge)}L{n(eaves)} {n(-h)}Q{n(eaves+1)} {n(-h+8)} {n(eaves-8)} {n(-h+8)}"
    drawing = path(f"M{n(-ridge)} {n(-h-rise-8)}{right}H{n(-eaves+8)}Q{n(-eaves-1)} {n(-h+8)} {n(-eaves)} {n(-h)}Z", light)
    drawing += path(f"M{n(ridge-22)} {n(-h-rise-8)}{right}H{n(eaves-46)}Z", dark)
    drawing += rect(-ridge - 4, -h - rise - 12, 2 * ridge + 8, 9, 4, mix(light, "#FFFFFF", .3))
    rows = "".join(f"M{n(-ridge-36*q+6)} {n(-h-rise-8+(rise+8)*q)}H{n(ridge+36*q-6)}" for q in (.3, .55, .8))
    return drawing + line(rows, dark, 3) + gouges([(-w*.3, -h-rise*.55, 0, 40, 3), (-w*.02, -h-rise*.78, 0, 52, 3), (w*.04, -h-rise*.3, 0, 40, 3)], lit)

def along_wall(w):
    """snow, flowers or leaves"""
    if not winter(): return use("ft", -w * .38) + use("ft", w * .39, 0, .9)
    return path(f"M{n(-w/2-6)} 3Q{n(-w*.3)} -11 {n(-w*.1)} 3Z", SNOW) + path(f"M{n(w*.22)} 3Q{n(w*.4)} -10 {n(w/2+8)} 3Z", SNOW_D)

def shrub():
    """a low bush in flower, or swept leaves"""
    light, dark, dots = look.foot
    return (path("M-26 4C-30 -12 -14 -20 -4 -15C8 -24 26 -14 26 4Z", light) + path("M-4 -15C8 -24 26 -14 26 4H6Q12 -8 -4 -15Z", dark)
            + path("M-15 -5h0M-4 -9h0M9 -12h0M16 -2h0", extra=stroke(dots, 7)))

def chimney(x, y, w):
    is_slim = w < 27
    drawing = rect(x, y, w, 58 if is_slim else 60, 2, mix(STONE_D, look.deep, .3) if winter() else tint("#9A6A55"))
    if winter(): return drawing + rect(x - 4, y - 11 if is_slim else y - 10, w + 8, 15, 6, SNOW)
    return drawing + rect(x + w * .6, y, w * .4, 50, 0, tint("#6E463C")) + rect(x - 3, y - 5, w + 6, 9, 3, tint("#C9B9A0"))

def house(wall, roof, w=190, h=130, rise=92, columns=3, rows=2, door=1, dark=()):
    """a wooden house, its gable to the street; dark: the windows behind which nobody is"""
    wall = tint(wall)
    shade = mix(wall, "#0E2A38", .34)
    drawing = ell(6, 2, w * .6, 13, SHADOW, op(.2)) + pool(w * .56, 20) + chimney(w * .17, -h - rise * 1.08, 26)
    drawing += path(f"M{n(-w/2)} 0V{n(-h)}L0 {n(-h-rise)}L{n(w/2)} {n(-h)}V0Z", wall)
    drawing += path(f"M{n(w*.24)} 0V{n(-h-rise*.52)}L{n(w/2)} {n(-h)}V0Z", shade)
    boards = "".join(f"M{n(-w/2+w*i/8)} -4V{n(-h-rise*(1-abs(i-4)/4)*.9)}" for i in range(1, 6))
    drawing += path(boards, extra=stroke(shade, 2.2) + op(.5))
    for row in range(rows):
        y = -h * (.30 + .50 * (rows - 1 - row)) if rows > 1 else -h * .46
        for column in range(columns):
            x = (column - (columns - 1) / 2) * w / (columns + .25)
            if row == rows - 1 and column == door:
                drawing += rect(x - 18, -54, 36, 54, 2, FRAME) + rect(x - 13, -49, 26, 49, 1, "#7A3B2E")
                drawing += rect(x + 1, -49, 12, 49, 1, "#5C2A22") + circ(x + 8, -24, 2.6, GOLD_L)
            else:
                drawing += window(x, y, lit=row * columns + column not in dark)
    return drawing + window(0, -h - rise * .36) + gable_roof(w, h, rise, roof) + along_wall(w)

def longhouse(wall, roof, w=250, h=104, rise=78, columns=4, door=2):
    """the same street, eaves to the front"""
    wall = tint(wall)
    shade = mix(wall, "#0E2A38", .34)
    drawing = ell(6, 2, w * .56, 13, SHADOW, op(.2)) + pool(w * .5, 20) + chimney(-w * .3, -h - rise - 42, 28)
    drawing += rect(-w / 2, -h - 6, w, h + 6, 2, wall) + rect(w * .3, -h - 6, w * .2, h + 6, 2, shade)
    drawing += path("".join(f"M{n(-w/2+w*i/11)} -4V{-h}" for i in range(1, 9)), extra=stroke(shade, 2.2) + op(.5))
    for column in range(columns):
        x = (column - (columns - 1) / 2) * w / (columns + .1)
        if column == door:
            drawing += rect(x - 19, -64, 38, 64, 2, FRAME) + rect(x - 14, -59, 28, 59, 1, "#2F5E54") + rect(x + 1, -59, 13, 59, 1, "#214740")
        else:
            drawing += window(x, -h * .5, True)
    return drawing + eaves_roof(w, h, rise, roof)

# ---- the fair --------------------------------------------------------------------
def wares():
    """what is sold: sweets, tulips, berries, pumpkins; the counter's edge is at -60"""
    places = range(-56, 57, 28)
    if winter(): return "".join(circ(x, -66, 11, (CORAL, BERRY, "#4F8C5C")[i % 3]) for i, x in enumerate(places))
    if look.season == "spring": return "".join(map(tulip, places, ("#E8735A", "#F6D27A", "#F2BFC8", "#C4483C", "#B48AC8")))
    if look.season == "summer": return "".join(heap(x, 7, ("#C4342B", "#A32A24", "#D0433A")) + rect(x - 13, -67, 26, 9, 3, CREAM) for x in places)
    return "".join(heap(x, 6.5, ("#C4342B", "#93241F", "#D9A441")) if i % 2 else pumpkin(x) for i, x in enumerate(places))

def tulip(x, colour):
    flower = f"M{x-8} -96Q{x-4} -92 {x} -98Q{x+4} -92 {x+8} -96C{x+10} -82 {x+4} -78 {x} -78S{x-10} -82 {x-8} -96Z"
    return line(f"M{x} -60V-84", "#5E9A5E", 4) + path(flower, colour) + rect(x - 9, -70, 18, 12, 3, "#B5653F")

def heap(x, r, colours):
    """three fruits, the last one on top"""
    return "".join(circ(x + dx, -66 - dy, r, colour) for dx, dy, colour in zip((-7, 7, 0), (0, 0, 10), colours))

def pumpkin(x):
    return (ell(x - 6, -69, 9, 12, "#E2863B") + ell(x + 6, -69, 9, 12, "#B8602A") + ell(x, -69, 7, 13, "#EFA04E")
            + rect(x - 2, -88, 5, 9, 2, "#5B7A40"))

def stall(colour):
    inside, ceiling = ("#F0BE62", "#B98032") if look.dusk else ("#8C6848", "#644630")
    drawing = ell(4, 2, 106, 13, SHADOW, op(.2)) + pool(112, 24, 12)
    drawing += rect(-82, -118, 164, 76, 0, inside) + rect(-82, -118, 164, 20, 0, ceiling)
    drawing += rect(-88, -140, 10, 140, 3, WOOD) + rect(78, -140, 10, 140, 3, WOOD_D) + (wares() if winter() else use("wa"))
    drawing += rect(-94, -60, 188, 13, 5, WOOD_L) + rect(-88, -47, 176, 47, 4, WOOD) + rect(34, -47, 54, 47, 4, WOOD_D, op(.6))
    drawing += awning(-106, 106, -184, -128, 6, colour, CREAM)
    if not winter(): return drawing + rect(-92, -190, 184, 10, 5, GOLD) + rect(-92, -190, 110, 4, 2, GOLD_L)
    return (drawing + path("M-98 -176C-92 -200 -60 -206 -40 -202S20 -212 46 -204S94 -196 98 -176Q84 -164 66 -172T24 -170T-24 -172T-66 -170T-98 -176Z", SNOW)
            + path("M46 -204C70 -202 94 -196 98 -176Q84 -164 66 -172Q64 -190 46 -204Z", SNOW_D))

def lamp():
    """by day it carries baskets of flowers"""
    drawing = pool(92, 26, 6)
    if not look.dusk:
        drawing += ell(8, 0, 26, 6, SHADOW, op(.2))
    drawing += rect(-5, -150, 10, 150, 3, IRON) + path("M-15 0Q-12 -12 0 -12Q12 -12 15 0Z", IRON)
    light, shade = (GLOW, "#E0A94C") if look.dusk else ("#E6EFE6", "#B4CBC4")
    drawing += path("M-18 -152L-22 -190H22L18 -152Z", light) + path("M4 -152L6 -190H22L18 -152Z", shade)
    drawing += path("M-27 -188Q-14 -206 0 -208Q14 -206 27 -188Z", IRON)
    if winter():
        drawing += path("M-25 -192Q-12 -212 0 -212Q12 -212 25 -192Q0 -198 -25 -192Z", SNOW)
    drawing += rect(-20, -154, 40, 6, 3, IRON)
    if look.dusk: return drawing
    baskets = "".join(path(f"M{x-17} -118Q{x} -92 {x+17} -118Z", look.foot[1]) + use("ft", x, -118, .8) for x in (-24, 24))
    return drawing + line("M-24 -128H24", IRON, 5) + baskets

def garland(x0, y0, x1, y1, sag, count):
    """a string of lamps, by day of small flags"""
    middle_x, middle_y = (x0 + x1) / 2, (y0 + y1) / 2 + sag * 2
    drawing = line(f"M{n(x0)} {n(y0)}Q{n(middle_x)} {n(middle_y)} {n(x1)} {n(y1)}", IRON, 4)
    if not look.dusk:
        count = round(count * .76)
    flags = ("#F2A0B0", "#F6E08A", IVORY) if look.season == "spring" else (CORAL, GOLD_L, "#3F7FA0")
    for i in range(1, count):
        t = i / count
        x = (1-t)**2 * x0 + 2*t*(1-t) * middle_x + t*t * x1
        y = (1-t)**2 * y0 + 2*t*(1-t) * middle_y + t*t * y1
        if look.dusk:
            drawing += circ(x, y + 11, 9, LAMPS[i % 3])
        else:
            drawing += path(f"M{n(x-14)} {n(y)}H{n(x+14)}L{n(x+11)} {n(y+26)}L{n(x)} {n(y+19)}L{n(x-11)} {n(y+26)}Z", flags[i % 3])
    return drawing

def person(coat, hat, more):
    """more: a scarf's colour, 0 = bare head, 1 = straw hat"""
    coat = tint(coat)
    shade = mix(coat, "#0E1A24", .35)
    drawing = ell(5, 0, 20, 5, SHADOW, op(.22)) + rect(-8, -10, 6, 10, 2, INK) + rect(3, -10, 6, 10, 2, INK)
    drawing += path("M-9 -48C-16 -34 -19 -20 -19 -8Q0 -2 19 -8C19 -20 16 -34 9 -48Z", coat)
    drawing += path("M9 -48C16 -34 19 -20 19 -8Q12 -5 5 -4C7 -20 6 -34 2 -48Z", shade) + circ(0, -58, 10.5, "#EBC09A")
    if more == 0: return drawing + path("M-12 -54A12 12.5 0 1 1 12 -54Q10 -62 2 -64Q-8 -64 -12 -54Z", hat)
    if more == 1: return drawing + path("M-10 -64Q-10 -76 0 -76T10 -64Z", hat) + ell(0, -64, 18, 4.5, mix(hat, "#8A5A20", .3))
    bobble = circ(0, -73, 4, IVORY) if winter() else ""
    return drawing + path("M-12 -60A12 12 0 0 1 12 -60Z", hat) + bobble + rect(-11, -50, 22, 7, 3.5, more)

def fence(fields=4):
    posts = range(0, fields * 34 + 1, 34)
    wood, rails = (WOOD, WOOD_D) if winter() or look.season == "autumn" else (tint("#F1E9D6"), tint("#CDBD9C"))
    if winter():
        front = "".join(rect(x - 4, -44, 9, 44, 2, wood) + rect(x - 6, -48, 13, 8, 4, SNOW) for x in posts)
    else:
        front = path("".join(f"M{x-5} 0V-42L{x} -50L{x+5} -42V0Z" for x in posts), wood)
    return rect(-4, -32, fields * 34 + 8, 7, 2, rails) + rect(-4, -17, fields * 34 + 8, 7, 2, rails) + front

# ---- trees -----------------------------------------------------------------------
def heaps(points, w, h, roundness=.58):
    """a closed line of round heaps, the outline of leaves"""
    points = [(x * w, y * h) for x, y in points]
    outline = f"M{n(points[0][0])} {n(points[0][1])}"
    for (x0, y0), (x1, y1) in zip(points, points[1:] + points[:1]):
        r = math.hypot(x1 - x0, y1 - y0) * roundness
        outline += f"A{n(r)} {n(r)} 0 0 1 {n(x1)} {n(y1)}"
    return outline + "Z"

def tree(w, h, tones, dots=None, trunk=("#7A5238", "#553526"), dot=.032):
    """a broad tree in three tones, light on the upper left; its branches show under the leaves"""
    middle, dark, light = tones
    def spots(*points): return " ".join(f"{n(w*x)} {n(-h*y)}" for x, y in points)
    def cuts(places, colour): return gouges([(w * x, -h * y, angle, h * .065, w * .014) for x, y, angle in places], colour)

    left = f"M{spots((-.06, 0))}Q{spots((-.03, .2), (-.05, .3))}L{spots((-.2, .46), (-.16, .48), (-.02, .36), (0, .5), (.05, .5))}"
    right = f"{spots((.05, .34), (.2, .46), (.23, .43), (.06, .24))}Q{spots((.05, .12), (.09, 0))}Z"
    drawing = path(f"{left} {right}", trunk[0]) + path(f"M{spots((.02, 0), (.01, .3))} {right}", trunk[1])
    drawing += path(heaps([(-.44, .40), (-.5, .6), (-.36, .77), (-.2, .93), (.06, 1), (.26, .9), (.42, .77), (.5, .58), (.46, .38),
                           (.28, .31), (.1, .4), (-.04, .36), (-.22, .3)], w, -h), dark)
    drawing += path(heaps([(-.42, .44), (-.47, .6), (-.34, .75), (-.18, .9), (.04, .96), (.18, .84), (.3, .72), (.28, .56),
                           (.12, .48), (-.04, .46), (-.2, .38)], w, -h), middle)
    drawing += path(heaps([(-.38, .56), (-.36, .68), (-.24, .76), (-.16, .87), (.02, .91), (.08, .78), (-.02, .68), (-.16, .64),
                           (-.24, .54)], w, -h), light)
    drawing += cuts(((-.3, .49, 50), (-.1, .56, 50), (.12, .62, 50), (.16, .78, 50), (-.14, .46, 50)), light)
    drawing += cuts(((.24, .44, 50), (.36, .52, 50), (.38, .68, 50), (.28, .84, 50)), middle)
    if not dots: return drawing
    blossoms = ((-.42, .53), (-.3, .7), (-.2, .56), (-.1, .82), (-.06, .6), (.05, .72), (.1, .52), (.2, .66), (.26, .5), (.34, .6),
                (.2, .86), (.4, .46), (-.32, .42), (-.1, .42), (.04, .93))
    return drawing + path("".join(f"M{n(w*x)} {n(-h*y)}h0" for x, y in blossoms), extra=stroke(dots, w * dot))

def firs(w, h, tiers): return fir(w, h, *look.fir, tiers, (SNOW, SNOW_D) if winter() else None)

# ---- all that stands about, by the names that pictures call it ---------------------
DOTS = {"spring": "#FFF7F2", "summer": None, "autumn": None}
DEFS = {
    "p1": lambda: person(*look.coats[0]),
    "p2": lambda: person(*look.coats[1]),
    "p3": lambda: person(*look.coats[2]),
    "fe": fence,
    "w": pane,
    "wb": lambda: pane(None, 27, 37),
    "wd": lambda: pane(DARK_PANE if look.dusk else None),
    "f1": lambda: ell(10, 0, 68, 12, SHADOW, op(.2)) + firs(156, 220, 4),
    "f2": lambda: ell(8, 0, 50, 10, SHADOW, op(.2)) + firs(112, 160, 3),
    "t1": lambda: ell(12, 0, 66, 12, SHADOW, op(.2)) + tree(176, 222, look.leaf, DOTS[look.season]),
    "t2": lambda: ell(9, 0, 46, 9, SHADOW, op(.2)) + birch(96, 172, look.small[2], *look.small[:2]),
    "la": lamp,
    "wa": wares,
    "ft": shrub,
    "h1": lambda: house("#A8453C", SLATE),
    "h2": lambda: house("#C99445", TILE, 168, 140, 84, columns=2, door=0, dark=(2,)),
    "h3": lambda: house("#5B8794", TILE, 200, 124, 96, columns=3, door=2, dark=(0,)),
    "l1": lambda: longhouse("#C4B18A", TILE),
    "l2": lambda: longhouse("#A8453C", SLATE, 230, 98, 74, door=1),
    "s1": lambda: stall(BERRY),
    "s2": lambda: stall("#C4483C"),
    "s3": lambda: stall("#2F6B4F"),
}

def define(name, drawing):
    """for what a picture repeats: use(name) draws it"""
    DEFS[name] = lambda: drawing
