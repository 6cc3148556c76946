"""Writes the maps of a small northern town and its fair through the year; winter is the one at dusk under snow.
All four share this plan, so their pieces have the same joins. What stands in the town is in town.py."""
import town
from town import *

def look(): return town.L

def scattered(rnd, k, s, h, y0=0):
    """k small things on the way"""
    if len(s) > 1:
        for i, d in enumerate(s): town.DEFS[f"b{i}"] = lambda d=d: d
        return "".join(use(f"b{i % len(s)}", 500 + round(rnd.random() * 1050), y0 + 40 + round(rnd.random() * (h - y0 - 80)), round(.8 + rnd.random() * .8, 1), round(rnd.random() * 60)) for i in range(k))
    return "".join(at(s[i % len(s)], 500 + rnd.random() * 1050, y0 + 40 + rnd.random() * (h - y0 - 80), .7 + rnd.random() * .8, rnd.random() * 60) for i in range(k))

def lane(rnd, h=H, y0=0):
    """the trodden way: tracks, steps, and what the season left on it, all hardly seen"""
    L = look(); season = L.season
    mark, lit, faint = {"winter": ("#5E8EA1", "#84AEBD", "#9CC0CC"), "spring": ("#AEC5A2", "#CEDFC0", 0), "summer": ("#CDB988", "#E8DAB2", 0), "autumn": ("#8A7F91", "#ADA2B3", 0)}[season]
    o = ""
    for i in range(2 if h == H else 0):
        y = y0 + 330 + i * 700; s = rnd.choice((-1, 1))
        tr = f"M380 {y+s*130:.0f}C700 {y+s*150:.0f} 820 {y-s*30:.0f} 1080 {y:.0f}S1420 {y-s*180:.0f} 1680 {y-s*120:.0f}"
        o += line(tr, mark, 5) + at(line(tr, mark, 5), 8, 34) + at(line(tr, lit, 2), 2, 5) + at(line(tr, lit, 2), 10, 39)
    steps = ""
    for _ in range(3 if h == H and season == "winter" else 2):  # somebody walked here
        x, y, a = 560 + rnd.random() * 800, y0 + 120 + rnd.random() * (h - y0 - 400), rnd.choice((40, 62, 118, 140))
        for j in range(9):
            a += rnd.uniform(-7, 7); x, y = pol(30, a, x, y)
            px, py = pol(9 if j % 2 else -9, a + 90, x, y)
            steps += gouge(px - 7, py, a, 17, 6)
    if season == "winter": return o + path(steps, mark) + scattered(rnd, 9, [path("".join(gouge(0, 0, a, 15, 2.4) for a in range(0, 360, 60)), faint)], h, y0)
    if season == "spring": bits = [path(gouge(0, 0, 20, 15, 6) + gouge(22, 14, -50, 13, 5) + gouge(-16, 20, 80, 14, 5), "#EBC3C4"), path("".join(gouge(0, 0, a, 12, 4) for a in range(0, 360, 60)), "#F4F3E2") + circ(0, 0, 3, "#E9CE7A"), path("".join(gouge(0, 0, a, 17, 3) for a in (-118, -90, -64)), "#A3BF95")]
    elif season == "summer": bits = [path("".join(gouge(0, 0, a, 19, 3) for a in (-118, -90, -64)), "#B5B27A"), path("".join(gouge(0, 0, a, 11, 4) for a in range(0, 360, 60)), "#F8F1DC") + circ(0, 0, 3, GOLD), ell(0, 0, 12, 8, "#CBB78A") + ell(-2, -2, 8, 5, "#E9DDB9")]
    else: bits = [leaf(0, 0, 20, 25, 8, "#CF8B4E", "#B06C3C"), leaf(0, 0, 70, 22, 8, "#CDA35C", "#B08546") + leaf(34, 20, -40, 20, 7, "#CF8B4E", "#B06C3C"), leaf(0, 0, -30, 22, 7, "#A85E4E", "#8F4C42")]
    return o + path(steps, mark) + scattered(rnd, 21, bits, h, y0)

def banks(left, right, top=0, bottom=H, head=True):
    """the ground heaped at both sides; its edge leaves and enters every element at the same place"""
    L = look()
    def side(pts, s):
        q = ([(440, top - 70), (440, top), (440, top + 70)] if head else []) + pts + [(440, bottom - 70), (440, bottom), (440, bottom + 70)]
        x0, y0 = (-40 if s > 0 else W + 40), q[0][1]
        q = [(x if s > 0 else W - x, y) for x, y in q]
        close = f"L{x0} {bottom+70}V{y0}Z"
        return path(blob([(x + 12 * s, y) for x, y in q], False) + close, L.deep if s > 0 else L.rim) + path(blob(q, False) + close, L.bank)
    return side(left, 1) + side(right, -1)

CROWN = 112                                          # half of the widest tree
SEAM = [("f1", 70, 34, 1.05), ("f2", 190, 66, 1), ("f1", 316, 22, .86), ("f2", 1742, 30, 1.1), ("f1", 1862, 60, 1), ("f2", 1984, 28, 1.1)]

def planted(things, wood=False):
    """outside winter small firs and every third great one are trees with leaves"""
    if look().season == "winter": return things
    hidden = ('#p1" transform="translate(350 1440)', '#p1" transform="translate(290 1440)', '#p3" transform="translate(250 1440)', '#p3" transform="translate(1700 930)')
    def f(y, s):
        m = re.search(r'#f([12])"', s)
        if not m: return y, s
        x = int(float(re.search(r"translate\((-?[\d.]+)", s)[1]))
        k = "t2" if m[1] == "2" else "t1" if (x // 10 % 3 == 1 if wood else x % 3) else "f1"
        if k != "f1" and not wood: s = s.replace(f"translate({x} ", f"translate({min(max(x, CROWN), W - CROWN)} ")    # wider than a fir: none is cut off
        return y, s.replace(m[0], f'#{k}"')
    return [f(*q) for q in things if not any(p in q[1] for p in hidden)]   # nobody half behind a tree

def element(seed, wl, wr, things, extra="", h=H):
    rnd = random.Random(seed); L = look()
    return rect(0, 0, W, h, 0, L.lane) + lane(rnd, h) + banks(wl, wr, 0, h) + extra + place_all(planted(things + at_seams(SEAM, 0, h)))

def write(name, body, h=H): save(f"{look().folder}/{name}", W, h, body, needed(body, DEFS), True)

def carousel():
    snow = look().season == "winter"
    o = ell(10, 0, 150, 22, SHADOW, op(.22)) + pool(180, 36, 14)
    o += rect(-126, -150, 252, 120, 0, "#1A4253") + rect(-126, -150, 252, 60, 0, "#163745")
    def horse(x, y, c, d):
        s = rect(-2.5, -66, 5, 94, 2, GOLD_L)
        s += path("M-30 -6C-32 -20 -20 -24 -6 -22C6 -20 12 -26 16 -38C20 -48 30 -48 34 -42L44 -30Q44 -22 36 -24L28 -26C28 -12 24 0 12 2L22 22H14L2 4H-14L-26 24H-34L-26 0Q-30 -2 -30 -6Z", c)
        s += path("M-30 -14Q-44 -10 -42 8Q-34 2 -28 -4Z", d) + path("M14 -34C8 -30 4 -24 2 -20L10 -18C14 -24 18 -32 22 -44Q16 -42 14 -34Z", d) + path("M-12 -23H4L2 -10Q-6 -6 -12 -10Z", d)
        return at(s, x, y)
    o += horse(-82, -66, "#F4EBD6", CORAL) + horse(0, -78, "#E9A25B", BERRY) + horse(80, -64, "#F4EBD6", "#2F6B4F")
    for x in (-126, -42, 42, 126): o += rect(x - 5, -152, 10, 128, 3, GOLD if x < 100 else GOLD_D)
    o += rect(-146, -34, 292, 16, 6, "#E9E2CF") + rect(-140, -20, 280, 22, 5, BERRY) + rect(40, -20, 100, 22, 5, "#6B2145")
    for i in range(9): o += diamond(-120 + i * 30, -9, 6, GOLD_L)
    top = ""
    for i in range(8):
        a, b = -156 + i * 39, -117 + i * 39
        c = BERRY if i % 2 else "#F4EBD6"
        if i > 4: c = mix(c, "#1A2A3A", .2)
        top += path(f"M0 -262C{n(a*.2)} -212 {n(a*.6)} -184 {a} -162H{b}C{n(b*.6)} -184 {n(b*.2)} -212 0 -262Z", c) + path(f"M{a} -163A19.5 17 0 0 0 {b} -163Z", GOLD if i % 2 else CORAL)
    if snow: top += path("M0 -274C-20 -226 -56 -206 -92 -192Q-70 -186 -48 -196T0 -200T44 -198T92 -192C56 -206 20 -226 0 -274Z", SNOW) + path("M0 -274C20 -226 56 -206 92 -192Q68 -188 44 -198Q26 -234 0 -274Z", SNOW_D)
    else: top += rect(-2.5, -296, 5, 40, 2, GOLD_D) + path("M3 -296C20 -304 28 -290 44 -296V-278C28 -272 20 -284 3 -278Z", GOLD_L)
    return o + top + circ(0, -278 if snow else -262, 10, GOLD_L)

def town_hall():
    snow = look().season == "winter"
    c, d = tint("#C9A25E"), tint("#93713F")
    o = ell(10, 2, 180, 18, SHADOW, op(.22)) + pool(170, 34, 12)
    o += rect(-160, -150, 320, 150, 2, c) + rect(70, -150, 90, 150, 2, d)
    for x in (-126, -84, 84, 126): o += window(x, -104) + window(x, -46)
    if snow: o += path("M-178 -142Q-182 -156 -170 -162L-130 -206H130L170 -162Q182 -156 178 -142Q130 -152 90 -144T0 -146T-90 -144T-178 -142Z", SNOW) + path("M92 -206H130L170 -162Q182 -156 178 -142Q150 -149 126 -148Z", SNOW_D)
    else: o += path("M-176 -144L-132 -206H132L176 -144Z", tint(TILE[0])) + path("M100 -206H132L176 -144H118Z", tint(TILE[1])) + line("M-140 -186H140M-154 -166H154", tint(TILE[1]), 3) + rect(-178, -148, 356, 9, 4, "#E9E2CF")
    o += rect(-52, -300, 104, 300, 2, mix(c, "#FFFFFF", .14)) + rect(22, -300, 30, 300, 2, d)
    o += path("M-26 0V-58A26 26 0 0 1 26 -58V0Z", "#E9E2CF") + path("M-20 0V-58A20 20 0 0 1 20 -58V0Z", "#5C2A22") + path("M0 0V-78A20 20 0 0 1 20 -58V0Z", "#45201B") + window(0, -128)
    o += circ(0, -234, 37, GOLD) + circ(0, -234, 31, IVORY) + line("M0 -234V-256M0 -234L13 -226", INK, 5) + "".join(circ(*pol(25, a, 0, -234), 2.2, INK) for a in range(0, 360, 30))
    o += rect(-62, -308, 124, 14, 4, "#E9E2CF")
    o += path("M-56 -308C-56 -340 -24 -344 -20 -372C-14 -396 -4 -410 0 -436C4 -410 14 -396 20 -372C24 -344 56 -340 56 -308Z", "#5E9A8A") + path("M0 -436C4 -410 14 -396 20 -372C24 -344 56 -340 56 -308H16C18 -350 4 -390 0 -436Z", "#3F7568")
    return o + (path("M-56 -308C-56 -334 -36 -342 -26 -356Q-20 -330 0 -328Q-26 -316 -56 -308Z", SNOW) if snow else "") + circ(0, -440, 8, GOLD_L)

def lamb(x, flip=False):
    s = ell(2, 0, 30, 6, SHADOW, op(.2)) + line("M-14 -2V-16M-4 -2V-16M10 -2V-16M18 -2V-16", "#5A4A42", 4.5) + path(heaps([(-24, -20), (-20, -36), (-4, -44), (14, -42), (26, -28), (20, -14), (0, -10), (-16, -12)], 1, 1), "#FBF6EA")
    return at(s + path("M14 -42C28 -40 30 -24 20 -14L6 -11Q22 -24 14 -42Z", "#DCD2BC") + ell(-26, -36, 11, 9, "#EBDCC2") + path("M-18 -44L-8 -40L-14 -34Z", "#CDBB9C") + circ(-29, -38, 1.8, INK), x, 0, 1, 0, flip)

def guest():
    """who stands among the firs: a snowman, lambs, a rack of hay, a scarecrow"""
    season = look().season
    if season == "spring": return lamb(-12) + at(lamb(56, True), 0, 16, .86)
    if season == "summer":
        o = ell(8, 0, 76, 12, SHADOW, op(.2)) + line("M-56 0V-96M0 0V-110M56 0V-96", WOOD_D, 7)
        for i, w in enumerate((70, 68, 62)): o += path(heaps([(-w, -30 - i * 26), (-w * .5, -44 - i * 26), (0, -46 - i * 26), (w * .5, -44 - i * 26), (w, -30 - i * 26), (w * .5, -12 - i * 26), (0, -10 - i * 26), (-w * .5, -12 - i * 26)], 1, 1), ("#C9A552", "#D6B463", "#E4C67A")[i])
        return o + gouges([(x, y, a, 20, 3) for x, y, a in ((-52, -26, 70), (-20, -24, 80), (14, -26, 74), (40, -50, 80), (-36, -52, 70), (4, -54, 82), (-26, -80, 74), (20, -80, 80))], "#F4E2A8")
    if season == "autumn":
        o = ell(6, 0, 44, 9, SHADOW, op(.2)) + rect(-4, -96, 8, 96, 2, WOOD_D) + rect(-60, -92, 120, 7, 3, WOOD)
        o += path("M-52 -98L52 -98L50 -76L24 -76L28 -28H-28L-24 -76L-50 -76Z", "#4F7A6A") + path("M8 -98H52L50 -76H24L28 -28H8Z", "#37594F") + gouges([(x, y, a, 18, 3) for x, y, a in ((-58, -88, 160), (-56, -82, 200), (58, -88, 20), (56, -82, -20), (-16, -28, 100), (0, -28, 90), (16, -28, 80))], GOLD_L)
        o += circ(0, -112, 17, "#E8CF98") + circ(-6, -114, 2.6, INK) + circ(6, -114, 2.6, INK) + line("M-6 -105Q0 -101 6 -105", INK, 2.6) + rect(-14, -98, 28, 8, 4, "#C4483C")
        o += ell(0, -123, 30, 6, "#A8752A") + path("M-16 -125Q-14 -146 2 -148Q16 -142 16 -125Z", "#C9963F")
        for x, k in ((-40, 1), (42, .8)): o += at(ell(2, 0, 22, 5, SHADOW, op(.2)) + ell(-9, -13, 12, 13, "#E2863B") + ell(9, -13, 12, 13, "#B8602A") + ell(0, -13, 9, 14, "#EFA04E") + rect(-3, -34, 6, 10, 2, "#5B7A40"), x, 6, k)
        return o
    o = ell(8, 0, 52, 10, SHADOW, op(.2)) + disc(0, -34, 38, SNOW, SNOW_D, 1) + disc(0, -88, 27, SNOW, SNOW_D, 1)
    o += path("M-26 -74Q0 -58 26 -74L24 -64Q0 -50 -24 -64Z", CORAL) + path("M12 -64L26 -36L14 -34L4 -60Z", "#C4523F") + circ(-8, -94, 3, INK) + circ(7, -94, 3, INK) + path("M-1 -89L18 -85L0 -82Z", ORANGE)
    return o + rect(-24, -114, 48, 7, 3, INK) + rect(-16, -144, 32, 32, 4, INK) + rect(-16, -122, 32, 7, 0, BERRY)

def pond():
    """ice in winter, else water with what swims on it"""
    L = look(); p = [(90, 500), (230, 470), (360, 520), (410, 640), (370, 780), (390, 900), (300, 990), (150, 980), (50, 900), (20, 760), (40, 600)]
    if L.season == "winter":
        o = path(blob([(x - 4, y - 7) for x, y in p]), "#24505F", stroke("#24505F", 12)) + path(blob([(x + 3, y + 6) for x, y in p]), L.rim, stroke(L.rim, 12)) + path(blob(p), "#8FBBC8")
        o += path(blob([(110, 560), (240, 520), (340, 570), (350, 660), (250, 690), (120, 660)]), "#A9CDD6")
        return o + line("M96 760C150 700 250 720 280 780S200 880 150 840S200 740 320 840M110 620C170 580 270 590 320 640M90 880C140 930 240 940 300 900", "#D8EBEE", 4)
    w, l, d, shore = {"spring": ("#7FB5BE", "#A3CDD0", "#D9EDEA", "#D3DDB4"), "summer": ("#4F97AC", "#73B2BF", "#C5E4E4", "#E6D6A6"), "autumn": ("#54748A", "#6F8D9E", "#B5C6CC", "#8E6A5A")}[L.season]
    o = path(blob([(x - 4, y - 7) for x, y in p]), L.deep, stroke(L.deep, 16)) + path(blob([(x + 2, y + 4) for x, y in p]), shore, stroke(shore, 14)) + path(blob(p), w)
    o += path(blob([(110, 560), (240, 520), (340, 570), (350, 660), (250, 690), (120, 660)]), l) + line("M96 760H170M230 740H290M120 890H210M250 930H310M260 620H330M90 640H130", d, 4)
    reeds = "".join(gouge(x, y, a, q, 5) for x, y in ((44, 930), (60, 946), (372, 640), (384, 664)) for a, q in ((-104, 70), (-84, 84), (-70, 62)))
    return o + path(reeds, {"spring": "#7FA95E", "summer": "#4F8045", "autumn": "#B5924E"}[L.season])

def duck(x, y, flip=False, c="#FBF6EA", d="#D6CDB6"):
    return at(line("M-40 8H44", "#FFFFFF", 4, op(.5)) + path("M-30 2C-30 -12 -20 -16 -12 -14C-14 -26 -18 -34 -8 -38C2 -42 10 -34 8 -24C6 -16 12 -14 22 -14C32 -14 36 -22 42 -20C44 -4 30 8 8 8H-14Q-28 8 -30 2Z", c) + path("M-4 -6C10 -14 30 -8 42 -20C44 -4 30 8 8 8Q-6 4 -4 -6Z", d) + path("M-15 -30L-28 -26L-14 -23Z", ORANGE) + circ(-6, -30, 2.2, INK), x, y, 1, 0, flip)

def on_pond():
    """what is on the water, with its place in the order of drawing"""
    s = look().season
    if s == "winter": return [u("p2", 130, 820), u("p1", 300, 690)]
    if s == "summer":
        pad = lambda x, y: ell(x, y, 19, 10, "#5F9650") + ell(x - 3, y - 2, 13, 6, "#8DB868")
        return [(700, at(d_boat(), 210, 740, .9)), (701, pad(110, 880) + pad(150, 900) + pad(94, 912) + "".join(leaf(146, 888, a, 15, 5, "#FFF4F4", "#F0B7C4") for a in (-150, -120, -90, -60, -30)))]
    if s == "spring": return [(700, duck(150, 800) + at(duck(0, 0, False, "#F6D27A", "#D9A441"), 236, 822, .5) + at(duck(0, 0, False, "#F6D27A", "#D9A441"), 282, 806, .5) + duck(260, 660, True))]
    return [(700, duck(180, 780, False, "#8C6A4E", "#62472F") + "".join(leaf(x, y, a, 24, 8, c, d) for x, y, a, c, d in ((280, 700, 20, "#E0A93B", "#B3742A"), (120, 660, 70, "#D9822F", "#A9541F"), (300, 880, -30, "#D9822F", "#A9541F"), (200, 900, 10, "#E0A93B", "#B3742A"), (240, 560, 40, "#C4533F", "#93342A"))))]

def gate():
    """the way into the fair: two posts, a beam with a star, lamps or flags; below level 1"""
    L = look(); snow = L.season == "winter"
    o = ell(-420, 0, 56, 12, SHADOW, op(.22)) + ell(440, 0, 56, 12, SHADOW, op(.22))
    for x in (-430, 430):
        o += rect(x - 25, -330, 50, 330, 6, WOOD) + rect(x + 4, -330, 21, 330, 6, WOOD_D) + rect(x - 34, -24, 68, 24, 5, STONE_D)
        if snow: o += path(f"M{x-36} -326Q{x-30} -360 {x} -362Q{x+30} -360 {x+36} -326Z", SNOW)
        for y in (-70, -140, -210, -280): o += diamond(x - 4, y, 10, GOLD, 1.4)
    o += path("M-470 -306Q0 -430 470 -306V-262Q0 -386 -470 -262Z", WOOD) + path("M-470 -282Q0 -406 470 -282V-262Q0 -386 -470 -262Z", WOOD_D)
    if snow: o += path("M-476 -304Q-470 -326 -440 -330Q0 -446 440 -330Q470 -326 476 -304Q0 -424 -476 -304Z", SNOW)
    else: o += wound()
    o += garland(-404, -256, 0, -322, 40, 9) + garland(0, -322, 404, -256, 40, 9)
    star = "".join(gouge(0, 0, a, 66 if a % 90 == 0 else 40, 13) for a in range(0, 360, 45))
    return o + circ(0, -360, 58, NIGHT) + circ(0, -360, 58, "none", stroke(GOLD, 5)) + at(path(star, GOLD_L), 0, -360, .74)

def wound():
    """leaves and flowers of the season along the gate's beam"""
    L = look(); o = ""
    a, b, f = {"spring": ("#A9C979", "#6F9C56", ("#F2BFC8", "#FFF7F2", "#F6E08A")), "summer": ("#7FB05E", "#4C7F45", (CORAL, IVORY, "#F2CE6A")), "autumn": ("#E0A93B", "#B5602A", ("#C4342B", "#F2B252", "#8E2F5C"))}[L.season]
    for i in (0, 1, 2): DEFS[f"v{i}"] = lambda i=i: leaf(0, 0, -150 + 16 * i, 44, 13, a, b) + leaf(0, 0, -36 - 14 * i, 44, 13, a, b)
    for i in range(-13, 14):
        if abs(i) < 2: continue
        x = i * 35; y = -302 - 62 * (1 - (x / 470) ** 2)
        o += use(f"v{i % 3}", x, round(y))
        if i % 2: o += circ(x, y - 4, 13, f[i % 3]) + circ(x, y - 4, 5, GOLD if f[i % 3] != "#F2CE6A" else WOOD_D)
    return o

def plan():
    L = look()
    calm = [(410, 300), (452, 620), (404, 920), (446, 1230)]
    market, ice = [(424, 260), (476, 560), (470, 900), (420, 1260)], [(424, 260), (496, 540), (500, 880), (424, 1240)]
    write("element-1", element(1, market, calm, [
        u("fe", 30, 160), u("p2", 250, 176), u("s1", 130, 350), u("s2", 336, 420), u("p1", 218, 452), u("s3", 130, 640), u("p3", 262, 652), u("la", 392, 690), u("s1", 318, 880), u("p2", 170, 900),
        u("l1", 150, 1110), u("f2", 346, 1130), u("h2", 120, 1420), u("la", 270, 1410), u("p1", 350, 1440),
        u("h1", 1800, 290), u("la", 1664, 330), u("h3", 1900, 600), u("p3", 1742, 620), u("f2", 1690, 780), u("l2", 1850, 860), u("f1", 1940, 1090, .9), u("h2", 1770, 1150), u("h1", 1900, 1440), u("la", 1700, 1420),
        (691, garland(226, 474, 388, 506, 18, 6))]))
    write("element-2", element(2, calm, ice, [
        u("h3", 140, 290), u("la", 350, 330), u("l1", 190, 570), u("p2", 366, 590), u("f1", 80, 800, .9), u("h2", 250, 870), u("h1", 124, 1150), u("f2", 300, 1180, 1.1), u("la", 366, 1390), u("s3", 180, 1420), u("p1", 290, 1440),
        u("f1", 1960, 260), u("f2", 1800, 220), (700, at(carousel(), 1800, 680, 1.12)), u("la", 1606, 760), u("p3", 1690, 770), u("p1", 1740, 780), u("s2", 1916, 920), u("l2", 1830, 1180), u("h3", 1900, 1460), u("la", 1730, 1440)]))
    write("element-3", element(3, ice, calm, [
        u("f1", 110, 320, .95), u("f2", 240, 290), u("la", 384, 440), (1010, at(bench(), 330, 1046)), *on_pond(), u("l2", 170, 1260), u("la", 352, 1290), u("f1", 130, 1480, .8),
        u("l1", 1870, 260), u("fe", 1660, 300), u("h1", 1780, 560), u("f1", 1940, 600), u("h2", 1890, 850), u("la", 1720, 880), u("s1", 1790, 1090), u("p3", 1920, 1100), u("h3", 1880, 1370), u("f2", 1710, 1390)], pond()))
    write("element-4", element(4, calm, market, [
        u("f1", 110, 290), u("f2", 250, 330), u("f1", 176, 540, .9), (640, at(guest(), 344, 620)), u("p2", 262, 640), u("h2", 130, 850), u("f2", 290, 900), u("la", 390, 930), u("l2", 180, 1170), u("s2", 140, 1420), u("la", 326, 1430), u("p3", 250, 1440),
        u("f2", 1690, 210), u("f1", 1950, 260), (760, at(town_hall(), 1830, 750)), u("la", 1624, 790), u("p1", 1740, 800), u("s1", 1870, 1010), u("p2", 1740, 1020), u("f1", 1950, 1240, .9), u("h1", 1780, 1290), u("l1", 1890, 1480, .9)]))
    write("last-1", element(5, [(452, 250)], [(418, 260)], [u("h1", 170, 390), u("la", 350, 400), u("p2", 262, 420), u("s3", 1850, 370), u("p1", 1716, 400)], h=512), 512)
    write("last-2", element(6, calm[:2], [(424, 260), (476, 640)], [
        u("f1", 110, 330), u("h3", 250, 470), u("p1", 372, 480), u("l1", 190, 860), u("la", 370, 880),
        u("h2", 1820, 330), u("la", 1664, 350), u("f2", 1940, 600), u("s2", 1780, 640), u("p3", 1910, 650), u("f1", 1700, 900), u("l2", 1880, 910)], h=1024), 1024)
    top(); bottom()

def bench():
    return rect(-50, -34, 100, 12, 4, WOOD_L) + rect(-50, -58, 100, 10, 4, WOOD) + line("M-38 0V-30M38 0V-30", WOOD_D, 7) + (rect(-52, -64, 104, 9, 4, SNOW) if look().season == "winter" else "")

def landmark():
    """what the town gathers round: its fir, a tree in blossom, a midsummer pole, the great maple; 400 high"""
    L = look(); s = L.season
    if s == "summer":
        o = ell(16, 0, 110, 18, SHADOW, op(.2)) + rect(-9, -400, 18, 400, 4, WOOD_D) + line("M-150 -286H150", WOOD_D, 12)
        green = lambda a, ln, w: leaf(0, 0, a, ln, w, "#8DB868", "#4C7F45")
        wreath = circ(0, 0, 44, "none", stroke("#4C7F45", 15)) + "".join(at(green(a + 50, 27, 9), *pol(44, a)) for a in range(0, 360, 24)) + "".join(circ(*pol(44, a), 8, (CORAL, IVORY, "#F2CE6A")[a // 45 % 3]) for a in range(0, 360, 45))
        for k, d in (("va", green(-148, 34, 12) + green(-32, 34, 12)), ("vb", green(-120, 32, 11) + green(60, 32, 11)), ("wr", line("M0 -80V-50", GOLD_D, 5) + wreath)): DEFS[k] = lambda d=d: d
        o += "".join(use("va", 0, -20 - i * 20) for i in range(19)) + "".join(use("vb", i * 24, -286) for i in range(-6, 7)) + use("wr", -112, -206) + use("wr", 112, -206)
        o += path("M-6 -396C-44 -380 -40 -340 -70 -330L-58 -314C-30 -330 -30 -368 4 -380Z", "#3F7FA0") + path("M6 -396C44 -380 40 -340 70 -330L58 -314C30 -330 30 -368 -4 -380Z", GOLD)
        return o + "".join(leaf(0, -404, a, 40, 12, "#8DB868", "#4C7F45") for a in range(-180, 1, 30)) + circ(0, -404, 15, CORAL) + circ(-3, -407, 7, "#F7B3A0")
    if s in ("spring", "autumn"):
        o = pool(210, 50, 6) + ell(20, 0, 140, 20, SHADOW, op(.2)) + tree(360, 400, L.leaf, DOTS[s], ("#7A5238", "#553526") if s == "spring" else ("#5A3A34", "#402826"), .019)
        if s == "spring": return o
        for i, (x, y) in enumerate(((-120, -150), (-70, -124), (-16, -118), (44, -116), (98, -128), (140, -160))): o += line(f"M{x} {y}V{y+24}", "#402826", 3) + circ(x, y + 32, 11, (GLOW, CORAL, "#F6E9C8")[i % 3])
        return o
    o = pool(210, 50, 6) + ell(16, 0, 130, 20, SHADOW, op(.2)) + firs(290, 400, 5)
    for i, (x, y) in enumerate(((-22, -322), (24, -300), (-44, -252), (6, -246), (48, -228), (-66, -178), (-18, -184), (34, -170), (78, -150), (-96, -92), (-44, -104), (10, -96), (62, -84), (108, -60), (-70, -40), (-10, -32), (40, -28))):
        o += circ(x, y, 9, (GLOW, CORAL, "#F6E9C8")[i % 3])
    star = "".join(gouge(0, 0, a, 40 if a % 90 == 0 else 24, 9) for a in range(0, 360, 45))
    return o + at(path(star, GOLD_L), 0, -402) + circ(0, -402, 9, "#FFF6DC")

def flock(x, y, c, k=1):
    """birds that fly in a wedge"""
    return at(line("".join(f"M{i*46-18} {abs(i)*26}Q{i*46-8} {abs(i)*26-12} {i*46} {abs(i)*26}Q{i*46+8} {abs(i)*26-12} {i*46+18} {abs(i)*26}" for i in range(-3, 4)), c, 5), x, y, k, -14)

def sun(x, y, r, c, ray): return path("".join(gouge(*pol(r + 22, a, x, y), a, 54 if i % 2 else 34, 5) for i, a in enumerate(range(0, 360, 15))), ray) + circ(x, y, r, c)

def cloud(x, y, k, c, d):
    p = [(-122, 0), (-112, -34), (-64, -56), (-6, -78), (58, -52), (108, -34), (118, 0)]
    low = lambda q: heaps(q, 1, 1, .55).rsplit("A", 1)[0] + "Z"
    return at(path(low(p), d) + path(low([(-122, 0), (-112, -34), (-64, -56), (-8, -74), (44, -44), (84, -24), (88, 0)]), c), x, y, k)

SKY = {"winter": ("#0E2C38", "#12384A", "#18465A"), "spring": ("#BFDCD8", "#D3E6D8", "#EBEBD3"), "summer": ("#7DB9C9", "#9CCBD0", "#C3DFD5"), "autumn": ("#4B3350", "#7A4657", "#B9694F")}
HILLS = {"winter": ("#245064", "#31617A"), "spring": ("#8FBBA4", "#A9CDB4"), "summer": ("#86AE74", "#A3C48A"), "autumn": ("#84505A", "#9C6664")}

def sky(rnd):
    """the sky over the town and the hills under it"""
    s = look().season
    bands = SKY[s]
    o = rect(0, 0, W, 520, 0, bands[0]) + path("M0 150C400 60 700 240 1100 170S1760 60 2048 190V520H0Z", bands[1]) + path("M0 270C300 200 700 330 1100 280S1800 210 2048 290V520H0Z", bands[2])
    if s in ("winter", "autumn"):
        for _ in range(46 if s == "winter" else 18):
            x, y, k = rnd.random() * W, 20 + rnd.random() * (300 if s == "winter" else 110), 4 + rnd.random() * 6
            if math.hypot(x - 1620, y - 150) < 130 - 30 * (s == "winter"): continue
            o += path(f"M{x:.0f} {y-k:.0f}Q{x:.0f} {y:.0f} {x+k:.0f} {y:.0f}Q{x:.0f} {y:.0f} {x:.0f} {y+k:.0f}Q{x:.0f} {y:.0f} {x-k:.0f} {y:.0f}Q{x:.0f} {y:.0f} {x:.0f} {y-k:.0f}Z", GOLD_L)
    if s == "winter": return o + path("M1600 84A66 66 0 1 0 1668 176A56 56 0 0 1 1600 84Z", GOLD_L)
    if s == "spring": return o + sun(1560, 330, 84, "#F8E2A2", "#F0DFAE") + flock(520, 120, "#6F9A98") + cloud(1180, 150, .8, "#F7F5E8", "#E2E9DA") + cloud(160, 240, .7, "#F7F5E8", "#DCE6D8")
    if s == "summer": return o + sun(1620, 160, 72, "#F8DC8C", "#F3E5B0") + cloud(420, 170, 1.1, "#FBF8EC", "#D6E6E0") + cloud(1240, 250, .8, "#FBF8EC", "#D6E6E0") + cloud(1900, 300, .8, "#FBF8EC", "#D6E6E0")
    return o + circ(1620, 170, 78, "#F6DDA3") + path("M1675 115A78 78 0 0 1 1565 225A96 96 0 0 0 1675 115Z", "#E2B26A") + flock(560, 150, "#2F2238")

def top():
    """the town's edge, hills and the sky above it"""
    L = look(); h = 1024; rnd = random.Random(9)
    far, cut = HILLS[L.season]
    hills = path("M0 430C200 330 420 320 640 400S1010 470 1200 400S1640 290 2048 420V700H0Z", far) + path("M0 520C260 440 560 470 800 520S1300 540 1500 500S1860 440 2048 500V760H0Z", L.bank)
    hills += gouges([(300, 372, 14, 150, 5), (1500, 366, -8, 170, 5), (1700, 356, 4, 120, 4)], cut)
    way = [(1000, 512), (920, 548), (800, 620), (640, 730), (500, 880)]
    above = sky(rnd)
    ground = rect(0, 620, W, h - 620, 0, L.bank) + rect(0, 526, W, h - 526, 0, L.lane) + banks(way, way, 0, h, False)
    t = [(640, at(landmark(), 1024, 640))] + [(520 + i % 2 * 6, use(i_, x, y, k)) for i, (i_, x, y, k) in enumerate((("h1", 1216, 556, .42), ("h2", 836, 556, .42), ("l1", 716, 566, .44), ("h3", 1324, 570, .46), ("f2", 620, 566, .5), ("f1", 1420, 574, .5)))]
    t += [u("f1", 90, 560, .9), u("f1", 210, 610, .8), u("f2", 330, 590, .9), u("l2", 470, 690, .74), u("f2", 610, 690, .8), u("la", 700, 720, .7), u("h2", 180, 850, .95), u("la", 420, 890), u("f2", 320, 880, .9),
          u("h3", 1560, 690, .76), u("la", 1390, 720, .7), u("f1", 1720, 640, .8), u("f1", 1860, 600, .9), u("f2", 1980, 580, 1), u("l1", 1850, 850, .95), u("la", 1650, 890), u("p1", 760, 730, .8), u("p2", 1320, 740, .8), u("p3", 1700, 930)]
    write("top", above + hills + ground + place_all(planted(t + at_seams(SEAM, h))), h)

def bottom():
    """level 1 at 1024, 256; below it the gate of the fair, and the wood from which the way comes"""
    L = look(); h = 1024; rnd = random.Random(4)
    t = [u("la", 392, 330), u("p2", 330, 350), u("f1", 110, 300), u("f2", 240, 340, 1.1), u("f1", 1930, 330), u("la", 1660, 330), u("p1", 1730, 350), u("f2", 1800, 290), (870, at(gate(), 1024, 870, .9)),
          u("fe", 120, 560), u("fe", 290, 560), u("fe", 1620, 560), u("fe", 1790, 560)]
    for x, y, k in ((60, 730, 1.2), (210, 790, 1.3), (380, 860, 1.2), (60, 930, 1.4), (250, 980, 1.5), (470, 1010, 1.2), (1990, 730, 1.2), (1840, 790, 1.3), (1670, 860, 1.2), (1990, 930, 1.4), (1800, 980, 1.5), (1580, 1010, 1.2)): t.append(u("f1", x, y, k))
    write("bottom", rect(0, 0, W, h, 0, L.lane) + lane(rnd, h) + banks([(430, 240), (470, 560), (540, 800)], [(430, 240), (470, 560), (540, 800)], 0, h + 120) + place_all(planted(at_seams(SEAM, 0)) + planted(t, True)), h)

# ---- beyond the town, for wide windows: pieces 1024 wide that meet one another and the town's on all sides ------------------
WOOD_SEAM = [("f2", 120, 40, 1), ("f1", 250, 62, .9), ("f1", 560, 26, 1.05), ("f2", 690, 58, .95), ("f1", 900, 36, 1)]

def grove(rnd, x, y):
    """some firs that stand together, the highest one behind"""
    near = [(0, 0, 1.15), (-78, 34, .95), (72, 44, 1), (4, 84, .82), (-150, 76, .78)]
    all_ = [(x + dx + rnd.uniform(-14, 14), y + dy + rnd.uniform(-10, 10), round(k * rnd.uniform(.9, 1.1), 2)) for dx, dy, k in near[:rnd.randint(2, 5)]]
    return [u("f2" if rnd.random() < .4 else "f1", *q) for q in all_ if 100 < q[0] < 924]

def woods(seed, h, y0, lonely=()):
    """groves and clearings from the height y0 down; a house or two stand alone among them"""
    rnd = random.Random(seed); things = [u(*q) for q in lonely]
    for i in range(3):
        for j in range(round((h - y0) / 260)):
            x, y = 190 + i * 330 + rnd.uniform(-50, 50), y0 + 300 + j * 262 + (i % 2) * 90 + rnd.uniform(-40, 40)
            if y < h - 110 and rnd.random() < .86 and all(abs(x - q[1]) > 210 or abs(y - q[2]) > 190 for q in lonely): things += grove(rnd, x, y)
    return things

def write_side(name, h, ground, things):
    body = ground + place_all(things)
    save(f"{look().folder}/{name}", 1024, h, body, needed(body, DEFS), True)

def gate_wood():
    """the firs beside the gate stand across the edges of their piece"""
    other = "f1" if look().season == "winter" else "t1"
    return [u(i, x, y, k) for i, xs in (("f1", (60, 1084)), (other, (-58, 966))) for x in xs for y, k in ((730, 1.2), (930, 1.4))]

def side_sky(y1, y2, far, near):
    """the bands of the sky and the hills, which begin and end as high as the town's do at that side"""
    L = look()
    a, b, c = SKY[L.season]; hill = HILLS[L.season][0]
    def band(y, d, fill, low): return path(f"M0 {y}C220 {y-d} 420 {y+d} 560 {y}S860 {y-d} 1024 {y}V{low}H0Z", fill)
    o = rect(0, 0, 1024, 520, 0, a) + band(y1, 46, b, 520) + band(y2, 34, c, 560)
    if L.season in ("winter", "autumn"):
        rnd = random.Random(y1)
        for _ in range(20 if L.season == "winter" else 8):
            x, y, k = 30 + rnd.random() * 960, 20 + rnd.random() * (280 if L.season == "winter" else 100), 4 + rnd.random() * 6
            o += path(f"M{x:.0f} {y-k:.0f}Q{x:.0f} {y:.0f} {x+k:.0f} {y:.0f}Q{x:.0f} {y:.0f} {x:.0f} {y+k:.0f}Q{x:.0f} {y:.0f} {x-k:.0f} {y:.0f}Q{x:.0f} {y:.0f} {x:.0f} {y-k:.0f}Z", GOLD_L)
    return o + band(far, 60, hill, 700) + band(near, 40, L.bank, 1024)

def sides():
    ground = lambda h: rect(0, 0, 1024, h, 0, look().bank)
    for name, seed, lonely in (("side-1", 21, [("l1", 640, 640, .95)]), ("side-2", 22, [("h2", 300, 980, .95), ("fe", 470, 1010)])):
        write_side(name, H, ground(H), planted(woods(seed, H, 0, lonely) + at_seams(WOOD_SEAM, 0, H), True))
    for name, h in (("side-last-1", 512), ("side-last-2", 1024)): write_side(name, h, ground(h), planted(woods(26, h, 0) + at_seams(WOOD_SEAM, 0, h), True))
    write_side("side-bottom", 1024, ground(1024), planted(woods(23, 1024, 0) + at_seams(WOOD_SEAM, 0), True) + gate_wood())
    for name, seed, heights in (("side-top-left", 24, (150, 270, 430, 520)), ("side-top-right", 25, (190, 290, 420, 500))):
        write_side(name, 1024, side_sky(*heights), planted(woods(seed, 1024, 480) + at_seams(WOOD_SEAM, 1024), True))

def card():
    """the edge of the town as its event shows it: with a badge before the middle, and a line of text over the lowest part"""
    L = look(); w, h = 1024, 768
    hills = path("M0 290C160 190 300 210 470 280S860 210 1024 290V500H0Z", HILLS[L.season][0]) + path("M0 390C200 310 420 360 560 380S860 300 1024 370V768H0Z", L.bank)
    t = [u("f2", 330, 400, .7), u("l2", 196, 424, .84), u("f1", 30, 440, .9), u("f2", 716, 400, .7), u("h1", 836, 424, .8), u("f1", 980, 450, .9),
         u("h3", 116, 606, 1.1), u("la", 250, 604), u("p1", 330, 606, 1.1), u("h2", 908, 606, 1.1), u("la", 774, 604), u("p2", 700, 606, 1.1)]
    body = at(sky(random.Random(9)), -760, 0) + hills + place_all(planted(t, True))
    save(f"{L.folder}/card", w, h, body, needed(body, DEFS), True)

def all_elements():
    for season in LOOKS: wear(season); plan(); sides(); card()

if __name__ == "__main__": all_elements()
