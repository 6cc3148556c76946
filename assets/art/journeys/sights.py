"""The larger things of the holiday maps, each of which stands there once, in the look that the town wears."""
from town import *

FLOWERS = {
    "spring": ("#F2BFC8", "#FFF7F2", "#F6E08A"),
    "summer": (CORAL, IVORY, "#F2CE6A"),
    "autumn": ("#C4342B", "#F2B252", "#8E2F5C"),
}

# ---- the fair ------------------------------------------------------------------
def horse(x, y, coat, mane):
    drawing = rect(-2.5, -66, 5, 94, 2, GOLD_L)
    drawing += path("M-30 -6C-32 -20 -20 -24 -6 -22C6 -20 12 -26 16 -38C20 -48 30 -48 34 -42L44 -30Q44 -22 36 -24L28 -26"
                    "C28 -12 24 0 12 2L22 22H14L2 4H-14L-26 24H-34L-26 0Q-30 -2 -30 -6Z", coat)
    drawing += path("M-30 -14Q-44 -10 -42 8Q-34 2 -28 -4Z", mane) + path("M14 -34C8 -30 4 -24 2 -20L10 -18C14 -24 18 -32 22 -44Q16 -42 14 -34Z", mane)
    return at(drawing + path("M-12 -23H4L2 -10Q-6 -6 -12 -10Z", mane), x, y)

def carousel():
    drawing = ell(10, 0, 150, 22, SHADOW, op(.22)) + pool(180, 36, 14)
    drawing += rect(-126, -150, 252, 120, 0, "#1A4253") + rect(-126, -150, 252, 60, 0, "#163745")
    drawing += horse(-82, -66, "#F4EBD6", CORAL) + horse(0, -78, "#E9A25B", BERRY) + horse(80, -64, "#F4EBD6", "#2F6B4F")
    for x in (-126, -42, 42, 126):
        drawing += rect(x - 5, -152, 10, 128, 3, GOLD if x < 100 else GOLD_D)
    drawing += rect(-146, -34, 292, 16, 6, FRAME) + rect(-140, -20, 280, 22, 5, BERRY) + rect(40, -20, 100, 22, 5, "#6B2145")
    for i in range(9):
        drawing += diamond(-120 + i * 30, -9, 6, GOLD_L)
    return drawing + carousel_roof()

def carousel_roof():
    drawing = ""
    for i in range(8):
        left, right = -156 + i * 39, -117 + i * 39
        colour = BERRY if i % 2 else "#F4EBD6"
        if i > 4:
            colour = mix(colour, "#1A2A3A", .2)
        drawing += path(f"M0 -262C{n(left*.2)} -212 {n(left*.6)} -184 {left} -162H{right}C{n(right*.6)} -184 {n(right*.2)} -212 0 -262Z", colour)
        drawing += path(f"M{left} -163A19.5 17 0 0 0 {right} -163Z", GOLD if i % 2 else CORAL)
    if winter():
        drawing += path("M0 -274C-20 -226 -56 -206 -92 -192Q-70 -186 -48 -196T0 -200T44 -198T92 -192C56 -206 20 -226 0 -274Z", SNOW)
        return drawing + path("M0 -274C20 -226 56 -206 92 -192Q68 -188 44 -198Q26 -234 0 -274Z", SNOW_D) + circ(0, -278, 10, GOLD_L)
    flag = rect(-2.5, -296, 5, 40, 2, GOLD_D) + path("M3 -296C20 -304 28 -290 44 -296V-278C28 -272 20 -284 3 -278Z", GOLD_L)
    return drawing + flag + circ(0, -262, 10, GOLD_L)

def gate():
    """the way into the fair: two posts, a beam with a star, lamps or flags; below level 1"""
    drawing = ell(-420, 0, 56, 12, SHADOW, op(.22)) + ell(440, 0, 56, 12, SHADOW, op(.22))
    for x in (-430, 430):
        drawing += rect(x - 25, -330, 50, 330, 6, WOOD) + rect(x + 4, -330, 21, 330, 6, WOOD_D) + rect(x - 34, -24, 68, 24, 5, STONE_D)
        if winter():
            drawing += path(f"M{x-36} -326Q{x-30} -360 {x} -362Q{x+30} -360 {x+36} -326Z", SNOW)
        for y in (-70, -140, -210, -280):
            drawing += diamond(x - 4, y, 10, GOLD, 1.4)
    drawing += path("M-470 -306Q0 -430 470 -306V-262Q0 -386 -470 -262Z", WOOD) + path("M-470 -282Q0 -406 470 -282V-262Q0 -386 -470 -262Z", WOOD_D)
    drawing += path("M-476 -304Q-470 -326 -440 -330Q0 -446 440 -330Q470 -326 476 -304Q0 -424 -476 -304Z", SNOW) if winter() else along_beam()
    drawing += garland(-404, -256, 0, -322, 40, 9) + garland(0, -322, 404, -256, 40, 9)
    star = "".join(gouge(0, 0, angle, 66 if angle % 90 == 0 else 40, 13) for angle in range(0, 360, 45))
    return drawing + circ(0, -360, 58, NIGHT) + circ(0, -360, 58, "none", stroke(GOLD, 5)) + at(path(star, GOLD_L), 0, -360, .74)

def along_beam():
    """leaves and flowers of the season"""
    leaves = {"spring": ("#A9C979", "#6F9C56"), "summer": ("#7FB05E", "#4C7F45"), "autumn": ("#E0A93B", "#B5602A")}[look.season]
    flowers = FLOWERS[look.season]
    for i in range(3):
        define(f"v{i}", leaf(0, 0, -150 + 16 * i, 44, 13, *leaves) + leaf(0, 0, -36 - 14 * i, 44, 13, *leaves))
    drawing = ""
    for i in range(-13, 14):
        if abs(i) < 2: continue
        x = i * 35
        y = -302 - 62 * (1 - (x / 470) ** 2)
        drawing += use(f"v{i % 3}", x, round(y))
        if i % 2:
            drawing += circ(x, y - 4, 13, flowers[i % 3]) + circ(x, y - 4, 5, GOLD if flowers[i % 3] != "#F2CE6A" else WOOD_D)
    return drawing

# ---- in the town ---------------------------------------------------------------
def town_hall():
    wall, shade = tint("#C9A25E"), tint("#93713F")
    drawing = ell(10, 2, 180, 18, SHADOW, op(.22)) + pool(170, 34, 12)
    drawing += rect(-160, -150, 320, 150, 2, wall) + rect(70, -150, 90, 150, 2, shade)
    for x in (-126, -84, 84, 126):
        drawing += window(x, -104) + window(x, -46)
    if winter():
        drawing += path("M-178 -142Q-182 -156 -170 -162L-130 -206H130L170 -162Q182 -156 178 -142Q130 -152 90 -144T0 -146T-90 -144T-178 -142Z", SNOW)
        drawing += path("M92 -206H130L170 -162Q182 -156 178 -142Q150 -149 126 -148Z", SNOW_D)
    else:
        light, dark = map(tint, TILE)
        drawing += path("M-176 -144L-132 -206H132L176 -144Z", light) + path("M100 -206H132L176 -144H118Z", dark)
        drawing += line("M-140 -186H140M-154 -166H154", dark, 3) + rect(-178, -148, 356, 9, 4, FRAME)
    # The tower.
    drawing += rect(-52, -300, 104, 300, 2, mix(wall, "#FFFFFF", .14)) + rect(22, -300, 30, 300, 2, shade)
    drawing += path("M-26 0V-58A26 26 0 0 1 26 -58V0Z", FRAME) + path("M-20 0V-58A20 20 0 0 1 20 -58V0Z", "#5C2A22")
    drawing += path("M0 0V-78A20 20 0 0 1 20 -58V0Z", "#45201B") + window(0, -128)
    drawing += circ(0, -234, 37, GOLD) + circ(0, -234, 31, IVORY) + line("M0 -234V-256M0 -234L13 -226", INK, 5)
    drawing += "".join(circ(*pol(25, angle, 0, -234), 2.2, INK) for angle in range(0, 360, 30))
    drawing += rect(-62, -308, 124, 14, 4, FRAME)
    drawing += path("M-56 -308C-56 -340 -24 -344 -20 -372C-14 -396 -4 -410 0 -436C4 -410 14 -396 20 -372C24 -344 56 -340 56 -308Z", "#5E9A8A")
    drawing += path("M0 -436C4 -410 14 -396 20 -372C24 -344 56 -340 56 -308H16C18 -350 4 -390 0 -436Z", "#3F7568")
    if winter():
        drawing += path("M-56 -308C-56 -334 -36 -342 -26 -356Q-20 -330 0 -328Q-26 -316 -56 -308Z", SNOW)
    return drawing + circ(0, -440, 8, GOLD_L)

def bench():
    drawing = rect(-50, -34, 100, 12, 4, WOOD_L) + rect(-50, -58, 100, 10, 4, WOOD) + line("M-38 0V-30M38 0V-30", WOOD_D, 7)
    return drawing + rect(-52, -64, 104, 9, 4, SNOW) if winter() else drawing

def landmark():
    """what the town gathers round: its fir, a tree in blossom, a midsummer pole, the great maple; 400 high"""
    return {"winter": decorated_fir, "spring": blossoming_tree, "summer": midsummer_pole, "autumn": great_maple}[look.season]()

def decorated_fir():
    lamps = ((-22, -322), (24, -300), (-44, -252), (6, -246), (48, -228), (-66, -178), (-18, -184), (34, -170), (78, -150),
             (-96, -92), (-44, -104), (10, -96), (62, -84), (108, -60), (-70, -40), (-10, -32), (40, -28))
    drawing = pool(210, 50, 6) + ell(16, 0, 130, 20, SHADOW, op(.2)) + firs(290, 400, 5)
    drawing += "".join(circ(x, y, 9, LAMPS[i % 3]) for i, (x, y) in enumerate(lamps))
    star = "".join(gouge(0, 0, angle, 40 if angle % 90 == 0 else 24, 9) for angle in range(0, 360, 45))
    return drawing + at(path(star, GOLD_L), 0, -402) + circ(0, -402, 9, "#FFF6DC")

def great_tree(trunk):
    return pool(210, 50, 6) + ell(20, 0, 140, 20, SHADOW, op(.2)) + tree(360, 400, look.leaf, DOTS[look.season], trunk, .019)

def blossoming_tree(): return great_tree(("#7A5238", "#553526"))

def great_maple():
    drawing = great_tree(("#5A3A34", "#402826"))
    for i, (x, y) in enumerate(((-120, -150), (-70, -124), (-16, -118), (44, -116), (98, -128), (140, -160))):
        drawing += line(f"M{x} {y}V{y+24}", "#402826", 3) + circ(x, y + 32, 11, LAMPS[i % 3])
    return drawing

def midsummer_pole():
    light, dark = "#8DB868", "#4C7F45"
    wreath = circ(0, 0, 44, "none", stroke(dark, 15))
    wreath += "".join(at(leaf(0, 0, angle + 50, 27, 9, light, dark), *pol(44, angle)) for angle in range(0, 360, 24))
    wreath += "".join(circ(*pol(44, angle), 8, FLOWERS["summer"][angle // 45 % 3]) for angle in range(0, 360, 45))
    define("va", leaf(0, 0, -148, 34, 12, light, dark) + leaf(0, 0, -32, 34, 12, light, dark))
    define("vb", leaf(0, 0, -120, 32, 11, light, dark) + leaf(0, 0, 60, 32, 11, light, dark))
    define("wr", line("M0 -80V-50", GOLD_D, 5) + wreath)

    drawing = ell(16, 0, 110, 18, SHADOW, op(.2)) + rect(-9, -400, 18, 400, 4, WOOD_D) + line("M-150 -286H150", WOOD_D, 12)
    drawing += "".join(use("va", 0, -20 - i * 20) for i in range(19)) + "".join(use("vb", i * 24, -286) for i in range(-6, 7))
    drawing += use("wr", -112, -206) + use("wr", 112, -206)
    drawing += path("M-6 -396C-44 -380 -40 -340 -70 -330L-58 -314C-30 -330 -30 -368 4 -380Z", "#3F7FA0")
    drawing += path("M6 -396C44 -380 40 -340 70 -330L58 -314C30 -330 30 -368 -4 -380Z", GOLD)
    drawing += "".join(leaf(0, -404, angle, 40, 12, light, dark) for angle in range(-180, 1, 30))
    return drawing + circ(0, -404, 15, CORAL) + circ(-3, -407, 7, "#F7B3A0")

# ---- among the firs --------------------------------------------------------------
def guest():
    """who stands there"""
    return {"winter": snowman, "spring": lambs, "summer": hay, "autumn": scarecrow}[look.season]()

def snowman():
    drawing = ell(8, 0, 52, 10, SHADOW, op(.2)) + disc(0, -34, 38, SNOW, SNOW_D, 1) + disc(0, -88, 27, SNOW, SNOW_D, 1)
    drawing += path("M-26 -74Q0 -58 26 -74L24 -64Q0 -50 -24 -64Z", CORAL) + path("M12 -64L26 -36L14 -34L4 -60Z", "#C4523F")
    drawing += circ(-8, -94, 3, INK) + circ(7, -94, 3, INK) + path("M-1 -89L18 -85L0 -82Z", ORANGE)
    return drawing + rect(-24, -114, 48, 7, 3, INK) + rect(-16, -144, 32, 32, 4, INK) + rect(-16, -122, 32, 7, 0, BERRY)

def lambs(): return lamb(-12) + at(lamb(56, True), 0, 16, .86)

def lamb(x, flip=False):
    wool = [(-24, -20), (-20, -36), (-4, -44), (14, -42), (26, -28), (20, -14), (0, -10), (-16, -12)]
    drawing = ell(2, 0, 30, 6, SHADOW, op(.2)) + line("M-14 -2V-16M-4 -2V-16M10 -2V-16M18 -2V-16", "#5A4A42", 4.5)
    drawing += path(heaps(wool, 1, 1), "#FBF6EA") + path("M14 -42C28 -40 30 -24 20 -14L6 -11Q22 -24 14 -42Z", "#DCD2BC")
    drawing += ell(-26, -36, 11, 9, "#EBDCC2") + path("M-18 -44L-8 -40L-14 -34Z", "#CDBB9C") + circ(-29, -38, 1.8, INK)
    return at(drawing, x, 0, 1, 0, flip)

def hay():
    """on a rack, in three layers"""
    drawing = ell(8, 0, 76, 12, SHADOW, op(.2)) + line("M-56 0V-96M0 0V-110M56 0V-96", WOOD_D, 7)
    for i, (w, colour) in enumerate(((70, "#C9A552"), (68, "#D6B463"), (62, "#E4C67A"))):
        outline = [(-w, -30), (-w * .5, -44), (0, -46), (w * .5, -44), (w, -30), (w * .5, -12), (0, -10), (-w * .5, -12)]
        drawing += path(heaps([(x, y - i * 26) for x, y in outline], 1, 1), colour)
    straws = ((-52, -26, 70), (-20, -24, 80), (14, -26, 74), (40, -50, 80), (-36, -52, 70), (4, -54, 82), (-26, -80, 74), (20, -80, 80))
    return drawing + gouges([(x, y, angle, 20, 3) for x, y, angle in straws], "#F4E2A8")

def scarecrow():
    straws = ((-58, -88, 160), (-56, -82, 200), (58, -88, 20), (56, -82, -20), (-16, -28, 100), (0, -28, 90), (16, -28, 80))
    drawing = ell(6, 0, 44, 9, SHADOW, op(.2)) + rect(-4, -96, 8, 96, 2, WOOD_D) + rect(-60, -92, 120, 7, 3, WOOD)
    drawing += path("M-52 -98L52 -98L50 -76L24 -76L28 -28H-28L-24 -76L-50 -76Z", "#4F7A6A") + path("M8 -98H52L50 -76H24L28 -28H8Z", "#37594F")
    drawing += gouges([(x, y, angle, 18, 3) for x, y, angle in straws], GOLD_L)
    drawing += circ(0, -112, 17, "#E8CF98") + circ(-6, -114, 2.6, INK) + circ(6, -114, 2.6, INK) + line("M-6 -105Q0 -101 6 -105", INK, 2.6)
    drawing += rect(-14, -98, 28, 8, 4, "#C4483C")
    drawing += ell(0, -123, 30, 6, "#A8752A") + path("M-16 -125Q-14 -146 2 -148Q16 -142 16 -125Z", "#C9963F")
    pumpkin = (ell(2, 0, 22, 5, SHADOW, op(.2)) + ell(-9, -13, 12, 13, "#E2863B") + ell(9, -13, 12, 13, "#B8602A")
               + ell(0, -13, 9, 14, "#EFA04E") + rect(-3, -34, 6, 10, 2, "#5B7A40"))
    return drawing + at(pumpkin, -40, 6) + at(pumpkin, 42, 6, .8)

# ---- the pond --------------------------------------------------------------------
SHORE = [(90, 500), (230, 470), (360, 520), (410, 640), (370, 780), (390, 900), (300, 990), (150, 980), (50, 900), (20, 760), (40, 600)]
SHALLOWS = [(110, 560), (240, 520), (340, 570), (350, 660), (250, 690), (120, 660)]

def shifted(points, dx, dy): return [(x + dx, y + dy) for x, y in points]

def pond():
    return ice() if winter() else water()

def ice():
    skates = "M96 760C150 700 250 720 280 780S200 880 150 840S200 740 320 840M110 620C170 580 270 590 320 640M90 880C140 930 240 940 300 900"
    drawing = path(blob(shifted(SHORE, -4, -7)), "#24505F", stroke("#24505F", 12)) + path(blob(shifted(SHORE, 3, 6)), look.rim, stroke(look.rim, 12))
    return drawing + path(blob(SHORE), "#8FBBC8") + path(blob(SHALLOWS), "#A9CDD6") + line(skates, "#D8EBEE", 4)

def water():
    deep, shallow, waves, shore, reeds = {
        "spring": ("#7FB5BE", "#A3CDD0", "#D9EDEA", "#D3DDB4", "#7FA95E"),
        "summer": ("#4F97AC", "#73B2BF", "#C5E4E4", "#E6D6A6", "#4F8045"),
        "autumn": ("#54748A", "#6F8D9E", "#B5C6CC", "#8E6A5A", "#B5924E"),
    }[look.season]
    drawing = path(blob(shifted(SHORE, -4, -7)), look.deep, stroke(look.deep, 16)) + path(blob(shifted(SHORE, 2, 4)), shore, stroke(shore, 14))
    drawing += path(blob(SHORE), deep) + path(blob(SHALLOWS), shallow)
    drawing += line("M96 760H170M230 740H290M120 890H210M250 930H310M260 620H330M90 640H130", waves, 4)
    stalks = ((-104, 70), (-84, 84), (-70, 62))
    roots = ((44, 930), (60, 946), (372, 640), (384, 664))
    return drawing + path("".join(gouge(x, y, angle, length, 5) for x, y in roots for angle, length in stalks), reeds)

def on_pond():
    """what is on the water, with its place in the order of drawing"""
    return {"winter": skaters, "spring": ducklings, "summer": boat, "autumn": leaves_afloat}[look.season]()

def skaters(): return [stand("p2", 130, 820), stand("p1", 300, 690)]

def duck(x, y, flip=False, light="#FBF6EA", dark="#D6CDB6"):
    drawing = line("M-40 8H44", "#FFFFFF", 4, op(.5))
    drawing += path("M-30 2C-30 -12 -20 -16 -12 -14C-14 -26 -18 -34 -8 -38C2 -42 10 -34 8 -24C6 -16 12 -14 22 -14"
                    "C32 -14 36 -22 42 -20C44 -4 30 8 8 8H-14Q-28 8 -30 2Z", light)
    drawing += path("M-4 -6C10 -14 30 -8 42 -20C44 -4 30 8 8 8Q-6 4 -4 -6Z", dark)
    return at(drawing + path("M-15 -30L-28 -26L-14 -23Z", ORANGE) + circ(-6, -30, 2.2, INK), x, y, 1, 0, flip)

def ducklings():
    small = duck(0, 0, False, "#F6D27A", "#D9A441")
    return [(700, duck(150, 800) + at(small, 236, 822, .5) + at(small, 282, 806, .5) + duck(260, 660, True))]

def boat():
    """and lilies"""
    pads = "".join(ell(x, y, 19, 10, "#5F9650") + ell(x - 3, y - 2, 13, 6, "#8DB868") for x, y in ((110, 880), (150, 900), (94, 912)))
    lily = "".join(leaf(146, 888, angle, 15, 5, "#FFF4F4", "#F0B7C4") for angle in (-150, -120, -90, -60, -30))
    return [(700, at(d_boat(), 210, 740, .9)), (701, pads + lily)]

def leaves_afloat():
    yellow, orange, red = ("#E0A93B", "#B3742A"), ("#D9822F", "#A9541F"), ("#C4533F", "#93342A")
    leaves = ((280, 700, 20, yellow), (120, 660, 70, orange), (300, 880, -30, orange), (200, 900, 10, yellow), (240, 560, 40, red))
    return [(700, duck(180, 780, False, "#8C6A4E", "#62472F") + "".join(leaf(x, y, angle, 24, 8, *colours) for x, y, angle, colours in leaves))]
