"""A trophy, a wreath and a crown for every month, in every metal.

/usr/bin/python3 make_months.py writes every picture into Resources/Images/Occasions/months.
The parts fit together like those of the common trophy: 512 x 512, one over the other (see make_occasions.py).
"""
from make_occasions import *

METALS = {"bronze": BRONZE, "silver": SILVER, "gold": GILT}
AMBER = ("#FFF3CF", "#FBD98C", "#EFA93F", "#C4741F", "#6E3B10")

# ---------------------------------------------------------------- what all twelve share

def foot(m, top, r=15):
    """the foot; as many studs as the metal has rank"""
    rank = 1 + [BRONZE, SILVER, GILT].index(m)
    o = turned([([(80, 404), (81, 414), (85, 430), (88, 444)], WOOD, 6, 7), ([(74, 393), (79, 396), (79, 401), (79, 406)], m, 6, 6),
                ([(r, top), (r, top + (394 - top) * .6), (r + 8, 388), (64, 393)], m, 2, 6)])
    o += path("M-73 394Q0 406 73 394", extra=stroke(m[4], 3))
    return o + "".join(circ(x, 432 - x * x / 900, 8, WOOD[4]) + ball(x, 432 - x * x / 900, 6, m) for x in ((i - (rank - 1) / 2) * 30 for i in range(rank)))

def leaves(m, *all, vein=False):
    """leaves with one key line round all of them: (x, y, angle, length, width)"""
    return key("".join(lens(*q) for q in all), m) + "".join(leaf(*q, m[1], m[3], m[4] if vein else None) for q in all)

def plate(d, m, light="", dark="", w=9):
    """a flat shape with a lit and a shaded part"""
    return key(d, m, w) + path(d, m[2]) + (path(light, m[1]) if light else "") + (path(dark, m[3]) if dark else "")

# ---------------------------------------------------------------- the sculptures, round x = 0

def frost_star(m, e):
    o, c, arms = foot(m, 362), (0, 252), [i * 60 - 90 for i in range(6)]
    barbs = [(*pol(62, a, *c), a + s * 46, 46, 12) for a in arms for s in (-1, 1)]
    o += key("".join(lens(*q) for q in barbs) + "".join(lens(*c, a, 122, 19) for a in arms), m, 10)
    o += "".join(leaf(*q, m[1], m[2]) for q in barbs) + "".join(leaf(*c, a, 122, 19, m[0], m[3]) for a in arms)
    h = [pol(29, a + 30, *c) for a in arms]
    return o + key(poly(*h), m, 8) + "".join(path(poly(c, h[i], h[(i + 1) % 6]), e[k]) for i, k in enumerate((2, 3, 3, 2, 1, 0)))

def candles(m, e):
    a, b = tube("M0 338C70 342 98 320 98 278", m, 17)
    o = foot(m, 344) + both(a) + both(b)
    for x in (-98, 98):
        o += turned([([(15, 196), (15, 216), (15, 236), (15, 262)], WAX, 3, 3), ([(30, 260), (30, 270), (20, 282), (9, 288)], m, 5, 3)], x, w=8)
        o += plate(f"M{x} 190C{x-28} 180 {x-18} 156 {x} 128C{x+18} 156 {x+28} 180 {x} 190Z", e, "", f"M{x} 190C{x+28} 180 {x+18} 156 {x} 128C{x+4} 156 {x+6} 176 {x} 190Z", 8) + leaf(x - 1, 188, -90, 34, 11, e[0], e[0])
    o += turned([([(13, 236), (8, 270), (10, 300), (17, 346)], m, 2, 3), ([(15, 304), (26, 308), (26, 318), (15, 322)], m, 2, 3), ([(12, 142), (44, 166), (40, 214), (11, 240)], m, 3, 3)])
    return o + "".join(leaf(0, 234, -90 + a, l, 15, m[0], m[3]) for a, l in ((-34, 50), (34, 50), (0, 62)))

def snowdrops(m, e):
    a, b = tube("M0 372C2 300 -4 240 0 196C4 136 84 126 90 186", m, 13)
    o = both(a) + both(b) + leaves(m, (-6, 366, -116, 128, 24), (6, 366, -64, 128, 24)) + foot(m, 354, 19)
    for x in (-90, 90):
        o += key("".join(lens(x, 200, 90 + t, l, w) for t, l, w in ((-34, 88, 26), (34, 88, 26), (0, 94, 30))), m, 9)
        o += leaf(x, 200, 124, 88, 26, PEARL[1], PEARL[2]) + leaf(x, 200, 56, 88, 26, PEARL[2], PEARL[3]) + leaf(x, 200, 90, 94, 30, PEARL[0], PEARL[2])
        o += path(gouge(x, 290, -90, 26, 7), e[2]) + circ(x, 198, 19, m[4]) + ball(x, 198, 15, e)
    return o

def robin(m, e):
    o = foot(m, 360) + plate("M80 262L128 182L152 199L126 296Z", m, "M80 262L128 182L139 190L106 282Z")
    o += key("M-54 174L-96 192L-54 204Z", m) + path("M-54 174L-96 192L-54 190Z", m[0]) + path("M-54 204L-96 192L-54 190Z", m[3])
    d = "M-64 188C-64 152 -38 136 -6 136C30 136 48 160 54 188C64 216 110 226 116 268C114 320 66 352 6 352C-56 352 -92 312 -90 262C-88 234 -64 218 -64 188Z"
    o += plate(d, m, "", "M54 188C64 216 110 226 116 268C114 320 66 352 6 352C-20 352 -42 346 -58 334C10 336 62 300 54 188Z")
    o += path("M-62 176C-56 168 -36 174 -22 192C4 224 2 286 -40 322C-76 314 -92 290 -90 262C-88 234 -64 218 -64 188Z", e[2]) + path("M-64 196C-62 222 -82 236 -84 262C-84 286 -74 300 -60 308C-66 266 -40 246 -46 204C-50 192 -58 190 -64 196Z", e[1])
    o += key(lens(20, 214, 34, 128, 44), m, 7) + leaf(20, 214, 34, 128, 44, m[0], m[2]) + path(gouge(42, 234, 36, 84, 4) + gouge(40, 248, 44, 62, 4), m[4])
    o += circ(-28, 176, 8.5, m[4]) + circ(-31, 173, 2.8, "#FFFFFF")
    nest = [([(84, 326), (82, 350), (58, 372), (22, 380)], m, 7, 3)]
    return o + turned(nest) + path("".join(gouge(x, 340 + (i % 2) * 15 - abs(x) * .03, (-16, 14)[i % 2], 34, 3) for i, x in enumerate((-74, -60, -42, -26, -8, 8, 26, 34))), m[4])

def butterfly(m, e):
    up, low = "M4 240C14 196 62 154 116 156C144 160 142 204 124 232C102 264 50 268 4 254Z", "M4 250C48 254 100 262 108 300C112 338 74 354 48 336C22 316 8 286 4 250Z"
    o = foot(m, 340, 11)
    for s in (-1, 1):
        f = mirrored if s < 0 else str
        o += key(f(low) + f(up), m, 10) + path(f(low), m[2 if s < 0 else 3]) + path(f(up), m[1 if s < 0 else 2])
        for a, l, w in ((-50, 92, 25), (-28, 104, 25), (-6, 92, 19)): o += leaf(s * 18, 238, a if s > 0 else 180 - a, l, w, e[1], e[2])
        for a, l, w in ((30, 80, 20), (60, 80, 20)): o += leaf(s * 14, 262, a if s > 0 else 180 - a, l, w, e[2], e[3])
        o += path(f"M{s*3} 178C{s*8} 154 {s*22} 144 {s*38} 146", extra=stroke(m[4], 11)) + path(f"M{s*3} 178C{s*8} 154 {s*22} 144 {s*38} 146", extra=stroke(m[1], 4)) + circ(s * 39, 146, 6, m[1])
    return o + key(lens(0, 196, 90, 160, 21), m) + leaf(0, 196, 90, 160, 21, m[0], m[3]) + circ(0, 192, 19, m[4]) + ball(0, 192, 15, m)

def midsummer_sun(m, e):
    o, c = foot(m, 362), (0, 252)
    rays = [(*pol(60, i * 22.5 - 90, *c), i * 22.5 - 90, 62 if i % 2 == 0 else 40, 20) for i in range(16)]
    o += key("".join(lens(*q) for q in rays), m, 10) + "".join(leaf(*q, m[0], m[3]) for q in rays)
    o += circ(*c, 72, m[4]) + circ(*c, 68, m[1]) + path("M48.1 203.9A68 68 0 0 1 -48.1 300.1Z", m[3]) + circ(*c, 56, m[4]) + circ(*c, 53, e[2]) + path("M-37.5 289.5A53 53 0 0 1 37.5 214.5Z", e[1])
    return o + path("".join(gouge(*pol(21, i * 45, *c), i * 45, 25, 9) for i in range(8)), e[4]) + ball(*c, 14, m)

def ship(m, e):
    o = foot(m, 358, 20) + turned([([(6, 138), (6, 190), (6, 250), (7, 312)], m, 2, 2)])
    def strip(a, b):
        p = lambda k, q: f"{n(q*k)}"
        return f"M{p(a,96)} 172H{p(b,96)}C{p(b,114)} 212 {p(b,112)} 252 {p(b,92)} {n(282+12*b*b)}L{p(a,92)} {n(282+12*a*a)}C{p(a,112)} 252 {p(a,114)} 212 {p(a,96)} 172Z"
    cut = (-1, -.6, -.2, .2, .6, 1)
    o += key(strip(-1, 0) + strip(0, 1), m) + "".join(path(strip(a, b), (e if i % 2 == 0 else PEARL)[(1, 1, 2, 2, 3)[i]]) for i, (a, b) in enumerate(zip(cut, cut[1:])))
    a, b = tube("M-102 168H102", m, 12)
    hull = "M-150 262C-142 300 -112 312 -74 314H74C112 312 142 300 150 262C160 318 108 368 40 370H-40C-108 368 -160 318 -150 262Z"
    o += a + b + plate(hull, m, "M-150 262C-142 300 -112 312 -74 314H74C112 312 142 300 150 262C151 292 130 326 76 328H-76C-130 326 -151 292 -150 262Z", "M74 314C112 312 142 300 150 262C160 318 108 368 40 370H0C60 366 104 342 112 306Z")
    return o + path("M-120 330Q-60 346 0 346T120 330M-92 350Q-50 360 0 360T92 350", extra=stroke(m[4], 3)) + "".join(circ(x, 326, 11, m[4]) + ball(x, 326, 8, e) for x in (-66, -22, 22, 66))

def sheaf(m, e):
    o, b = "", ""
    for a in (-58, 58, -39, 39, -20, 20, 0):
        t = a - 90; x, y = pol(92, t, 0, 318); u = lens(*pol(12, t, 0, 318), t, 100, 9); f = leaf(*pol(12, t, 0, 318), t, 100, 9, m[1], m[3])
        for i in range(5):
            for s in (-1, 1): q = (*pol(84 + i * 16, t, 0, 318), t + s * 27, 31, 14); u += lens(*q); f += leaf(*q, m[0] if s < 0 else m[1], m[2] if s < 0 else m[3])
        q = (*pol(156, t, 0, 318), t, 32, 12); o += key(u + lens(*q), m, 8) + f + leaf(*q, m[0], m[2])
    skirt = "M-20 314C-26 346 -52 366 -66 392Q0 402 66 392C52 366 26 346 20 314Z"
    o = foot(m, 372, 30) + o + plate(skirt, m, "M-20 314C-26 346 -52 366 -66 392L-30 396Q-10 350 -6 314Z", "M20 314C26 346 52 366 66 392L34 396Q12 350 8 314Z") + path("M-9 330Q-14 366 -30 390M0 330V394M9 330Q14 366 30 390", extra=stroke(m[4], 3))
    bow = [(0, 316, 152, 62, 25), (0, 316, 28, 62, 25)]
    return o + leaves(e, *bow) + turned([([(25, 304), (28, 310), (28, 322), (25, 328)], e, 4, 4)])

def apple(m, e):
    d = "M0 182C22 162 104 158 110 238C114 308 62 358 30 358C16 358 12 352 0 352C-12 352 -16 358 -30 358C-62 358 -114 308 -110 238C-104 158 -22 162 0 182Z"
    a, b = tube("M0 190C0 170 -4 156 -10 144", m, 11)
    o = foot(m, 352, 24) + plate(d, m, "M0 182C-22 162 -104 158 -110 238C-113 296 -78 334 -48 350C-84 284 -70 210 0 182Z", "M40 167C84 164 108 190 110 238C114 308 62 358 30 358C16 358 12 352 0 352C66 328 92 240 40 167Z")
    o += path("M-88 240C-88 212 -74 194 -52 190C-70 206 -76 224 -76 250C-76 268 -88 262 -88 240Z", m[0]) + path("M-32 180Q0 208 34 179Q12 184 0 190Q-10 184 -32 180Z", m[4])
    # the core, as a cut of the gouge
    o += key(lens(0, 230, 90, 96, 40), m, 5) + leaf(0, 230, 90, 96, 40, m[0], m[1]) + leaf(-9, 264, 90, 32, 11, m[4], m[4]) + leaf(9, 264, 90, 32, 11, m[4], m[4])
    return o + a + b + leaves(e, (2, 176, -24, 104, 34), vein=True)

def owl(m, e):
    o = foot(m, 362, 30)
    d = "M0 160C28 160 54 152 70 132C82 160 84 184 80 208C104 240 104 296 78 334C58 360 26 368 0 368"
    body = d + "C-26 368 -58 360 -78 334C-104 296 -104 240 -80 208C-84 184 -82 160 -70 132C-54 152 -28 160 0 160Z"
    o += plate(body, m)
    wing = "M76 226C106 252 104 300 78 334C64 350 50 358 38 362C58 320 54 262 76 226Z"
    o += path(mirrored(wing), m[1]) + path(wing, m[3]) + path("M76 226C54 262 58 320 38 362M-76 226C-54 262 -58 320 -38 362", extra=stroke(m[4], 5))
    o += "".join(path(f"M{x-11} {y}Q{x} {y+19} {x+11} {y}Q{x} {y+8} {x-11} {y}Z", m[4]) for y, xs in ((272, (-28, 0, 28)), (296, (-14, 14)), (318, (-24, 0, 24)), (340, (-11, 11))) for x in xs)
    o += path("M-70 132C-54 152 -28 160 0 160L0 238C-18 216 -50 190 -70 132Z", m[0]) + path("M70 132C54 152 28 160 0 160L0 238C18 216 50 190 70 132Z", m[1])
    for x in (-37, 37): o += circ(x, 212, 38, m[4]) + circ(x, 212, 34, m[0] if x < 0 else m[1]) + circ(x, 212, 25, e[2]) + path(f"M{x-25} 212A25 25 0 0 1 {x} 187V212Z", e[1]) + circ(x, 212, 14, NIGHT) + circ(x - 5, 206, 4.6, "#FFFFFF")
    return o + key("M0 222L13 236L0 262L-13 236Z", m, 7) + path("M0 222L-13 236L0 262Z", m[0]) + path("M0 222L13 236L0 262Z", m[3])

def storm_lantern(m, e):
    o = foot(m, 366, 34) + circ(0, 156, 17, "none", stroke(m[4], 18)) + circ(0, 156, 17, "none", stroke(m[1], 9))
    a, b = tube("M66 214C122 222 126 300 76 340", m, 11)
    glass = "M-56 226H56C76 262 76 310 60 346H-60C-76 310 -76 262 -56 226Z"
    o += both(a) + both(b) + key(glass, m) + path(glass, e[2]) + path("M-56 226H-22C-34 262 -34 310 -24 346H-60C-76 310 -76 262 -56 226Z", e[1]) + path("M56 226H34C46 262 46 310 36 346H60C76 310 76 262 56 226Z", e[3])
    o += path("M0 344C-34 332 -24 298 0 256C24 298 34 332 0 344Z", e[0]) + path("M0 342C-14 334 -12 318 0 296C12 318 14 334 0 342Z", e[2])
    o += path("M-24 226C-36 262 -36 310 -26 346M24 226C36 262 36 310 26 346", extra=stroke(m[4], 6))
    return o + turned([([(68, 340), (74, 346), (74, 362), (60, 372)], m, 6, 5), ([(24, 178), (34, 190), (66, 198), (74, 222)], m, 3, 7), ([(20, 170), (26, 174), (26, 180), (20, 184)], m, 3, 3)])

def fir(m, e):
    k, u, b, lights = 4, "", "", []
    for i in range(k):
        y1 = 366 - i * 52; y0, q = y1 - 104 + i * 6, 112 - i * 23
        f = lambda a, t: f"{n(q*a)} {n(y0+(y1-y0)*t)}"
        edge = f"M0 {n(y0)}C{f(.2,.5)} {f(.6,.8)} {f(1,1)}"
        half = edge + f"Q{f(.78,1)} {f(.66,1.1)}Q{f(.5,1.02)} {f(.36,1.14)}Q{f(.18,1.06)} {f(0,1.16)}Z"
        snow = edge + f"Q{f(.8,.94)} {f(.7,.96)}Q{f(.58,.78)} {f(.44,.84)}Q{f(.32,.6)} {f(.2,.64)}Q{f(.1,.4)} {f(0,.42)}Z"
        u += key(half + mirrored(half), m, 9) + path(mirrored(half), m[2]) + path(half, m[3]) + path(mirrored(snow), m[0]) + path(snow, m[1])
        lights += [(s * q, y1) for s in (-1, 1)]
    return foot(m, 366, 16) + u + "".join(circ(x, y + 2, 13, m[4]) + ball(x, y + 2, 10, e) for x, y in lights)

# ---------------------------------------------------------------- wreaths: the left half, from below upwards

def garland(m, k, put, a0=100, a1=213, stem=5):
    """put(i, x, y, heading) gives what grows there: (outline, picture)"""
    (x0, y0), (x1, y1) = pol(209, 91, 256, 262), pol(209, a1, 256, 262)
    arc = f"M{n(x0)} {n(y0)}A209 209 0 0 1 {n(x1)} {n(y1)}"
    o = b = ""
    for i in range(k):
        a = a0 + (a1 - a0) * i / (k - 1)
        p, q = put(i, *pol(209, a, 256, 262), a + 90); o += p; b += q
    return path(arc, extra=stroke(m[4], stem + 7)) + key(o, m, 7) + path(arc, extra=stroke(m[3], stem)) + b

def pairs(m, ln, w, lean, tip, more=lambda i, x, y, t: ("", "")):
    """two leaves at each place, three at the end"""
    def put(i, x, y, t):
        o, b = more(i, x, y, t); l = ln * (1 - .022 * i); u = f = ""; q = lean + 14 * (i == tip)
        for s in (-1, 1, 0) if i == tip else (-1, 1):
            u += lens(x, y, t + s * q, l, w); f += leaf(x, y, t + s * q, l, w, m[1] if s < 0 else m[0], m[2] if s < 0 else m[3])
        return u + o, f + b
    return put

def fruit(e, r, out, when=lambda i: i % 2 == 1):
    """a berry beside the twig, outside or inside"""
    def put(i, x, y, t):
        if not when(i): return "", ""
        p = pol(out, t + 90, x, y)
        return disc(*p, r), circ(*p, r + 2.5, e[4]) + ball(*p, r, e)
    return put

def flower(m, e, k, ln, w, r):
    def put(x, y):
        q = [(*pol(r * .5, i * 360 / k - 90, x, y), i * 360 / k - 90, ln, w) for i in range(k)]
        return "".join(lens(*p) for p in q), key("".join(lens(*p) for p in q), m, 5) + "".join(leaf(*p, e[0], e[2]) for p in q) + ball(x, y, r, m)
    return put

def wreath(mon, m, e):
    if mon == "jan":
        b = flower(m, e, 6, 20, 8, 5)
        return garland(m, 13, lambda i, x, y, t: b(x, y) if i in (3, 6, 9) else pairs(m, 46, 11, 46, 12)(i, x, y, t), a1=215)
    if mon == "feb": return garland(m, 9, pairs(m, 42, 19, 50, 8, fruit(ROWAN, 10, 0, lambda i: i in (3, 5, 7))))
    if mon == "mar":                                                    # willow, in catkins
        def catkin(i, x, y, t):
            s = 1 if i % 2 else -1; q = (x, y, t + (s * 34 if i < 10 else 0), 50, 24)
            return lens(*q), leaf(*q, PEARL[0], PEARL[2]) + leaf(*q[:3], 22, 17, m[1], m[3])
        return garland(m, 11, catkin, 102, 214)
    if mon == "apr":
        b = flower(m, PEARL, 5, 19, 15, 6)
        return garland(m, 9, lambda i, x, y, t: b(x, y) if i in (2, 4, 6) else pairs(m, 48, 19, 40, 8)(i, x, y, t))
    if mon == "may":                                                    # birch
        def birch(i, x, y, t):
            o = b = ""
            for s in (-1, 1, 0) if i == 6 else (-1, 1):
                a = t + s * 52 + 90; p = g(path(BIRCH + "Z", m[0] if s < 0 else m[1]) + path(mirrored(BIRCH) + "Z", m[2] if s < 0 else m[3]), x, y, .92, a)
                b += g(key(BIRCH + "Z" + mirrored(BIRCH) + "Z", m, 8), x, y, .92, a) + p
            return o, b
        return garland(m, 7, birch, 102, 204)
    if mon == "jun":
        b = flower(m, PEARL, 8, 20, 10, 9)
        return garland(m, 11, lambda i, x, y, t: b(x, y) if i % 2 == 0 and i < 10 else pairs(m, 36, 16, 62, 10)(i, x, y, t), 101, 212)
    if mon == "jul":                                                    # wild strawberries
        def straw(i, x, y, t):
            if i % 2 == 0:
                q = [(*pol(3, t - 78, x, y), t - 78 + a, l, 17) for a, l in ((-66, 32), (66, 32), (0, 36))]
                if i == 10: q = [(x, y, t + a, 36, 17) for a in (-66, 66, 0)]
                return "".join(lens(*p) for p in q), "".join(leaf(*p, m[1 if k < 2 else 0], m[2], m[4]) for k, p in enumerate(q))
            if i == 1: return "", ""                                      # behind the foot
            p = pol(24, t + 62, x, y); d = f"M{n(x)} {n(y)}L{n(p[0])} {n(p[1])}"
            return "", path(d, extra=stroke(m[4], 10)) + path(d, extra=stroke(m[1], 4)) + circ(*p, 14, ROWAN[4]) + ball(*p, 11, ROWAN)
        return garland(m, 11, straw, 102, 212)
    if mon == "aug": return garland(m, 15, pairs(m, 40, 15, 25, 14), 104, 215)
    if mon == "sep": return garland(m, 7, pairs(m, 58, 27, 40, 6, fruit(ROWAN, 15, 0, lambda i: i in (2, 4))), 104, 210)
    if mon == "oct":
        def oak(i, x, y, t):
            b = ""
            for s in (-1, 1, 0) if i == 6 else (-1, 1):
                a = t + s * 46 + 90
                b += g(key(OAK + "Z" + mirrored(OAK) + "Z", m, 8) + path(OAK + "Z", m[1] if s < 0 else m[2]) + path(mirrored(OAK) + "Z", m[0] if s < 0 else m[1]), x, y, .92, a)
            return "", b
        return garland(m, 7, oak, 102, 211)
    if mon == "nov":                                                    # bare twigs with the last berries
        def bare(i, x, y, t):
            s = 1 if i % 2 else -1; p = pol(30, t + s * 44, x, y); d = f"M{n(x)} {n(y)}L{n(p[0])} {n(p[1])}"
            if i == 1: return "", ""                                      # behind the foot
            return "", path(d, extra=stroke(m[4], 11)) + path(d, extra=stroke(m[1], 4.5)) + circ(*p, 14, ROWAN[4]) + ball(*p, 11, ROWAN)
        return garland(m, 11, bare, 101, 214, 7)
    return garland(m, 17, pairs(m, 40, 8, 38, 16, fruit(e, 10, 0, lambda i: i in (5, 9, 13))), a1=215)

# ---------------------------------------------------------------- crowns

def circlet(mon, m, e):
    """tips, valley, balls on the tips; then what stands on them"""
    T = {"jan": ([(-52, -48), (-28, -40), (0, -76), (28, -40), (52, -48)], -10, ()), "feb": ([(-50, -30), (0, -40), (50, -30)], -12, ()),
         "mar": ([(-50, -44), (-18, -58), (18, -58), (50, -44)], -18, (9, 9)), "apr": ([(-50, -42), (0, -58), (50, -42)], -20, ()),
         "may": ([(-46, -22), (0, -26), (46, -22)], -10, ()), "jun": ([(-50, -42), (-27, -56), (0, -64), (27, -56), (50, -42)], -14, (5, 5, 6)),
         "jul": ([(-50, -40), (-26, -50), (0, -56), (26, -50), (50, -40)], -18, (8, 8, 9)), "aug": ([(-46, -16), (0, -20), (46, -16)], -8, ()),
         "sep": ([(-50, -40), (0, -54), (50, -40)], -18, (11, 12)), "oct": ([(-54, -58), (-20, -44), (20, -44), (54, -58)], -16, (8, 7)),
         "nov": ([(-50, -44), (0, -60), (50, -44)], -22, ()), "dec": ([(-50, -44), (0, -52), (50, -44)], -18, ())}
    tips, low, balls = T[mon]
    o, f = crown(tips, low, m, 42, 4, 18, 9, balls=balls, pearl=e if mon in ("mar", "jul", "sep") else m)
    up = ""
    def grow(*q, c=m): return key("".join(lens(*p) for p in q), c, 8) + "".join(leaf(*p, c[0], c[3]) for p in q)
    if mon == "feb": up = grow(*((x, y + 6, -90, l, 15) for (x, y), l in zip(tips, (38, 46, 38))), c=e)
    if mon == "apr": up = "".join(gem(x, y - 8, 10, e) for x, y in tips); o += "".join(poly((x, y - 21), (x + 10, y - 8), (x, y + 5), (x - 10, y - 8)) for x, y in tips)
    if mon == "may": up = grow(*((x, 4, a, l, 20) for x, a, l in ((-34, -122, 56), (34, -58, 56), (-17, -104, 66), (17, -76, 66), (0, -90, 76))))
    if mon == "aug": up = grow(*((x, 6, a, l, 14) for x, a, l in ((-38, -120, 54), (38, -60, 54), (-26, -108, 64), (26, -72, 64), (-13, -98, 70), (13, -82, 70), (0, -90, 76))))
    if mon == "nov": up = "".join(circ(x, y, 14, m[4]) + ball(x, y, 11, e) for x, y in tips)
    if mon == "dec": up = "".join(facets(x, y - 8, r, r * .45, 5, m) for (x, y), r in zip(tips, (16, 21, 16)))
    return key(o, m, 9) + (up + f if mon in ("may", "aug", "feb") else f + up)

# ---------------------------------------------------------------- the year

YEAR = {"jan": (frost_star, COLD), "feb": (candles, FIRE), "mar": (snowdrops, GREEN), "apr": (robin, FIRE), "may": (butterfly, PLUM), "jun": (midsummer_sun, AMBER),
        "jul": (ship, SEA), "aug": (sheaf, SEA), "sep": (apple, GREEN), "oct": (owl, AMBER), "nov": (storm_lantern, AMBER), "dec": (fir, ROWAN)}

def year():
    for mon, (body, e) in YEAR.items():
        for metal, m in METALS.items():
            yield f"trophy-{mon}-{metal}", g(body(m, e), 256, 0)
            yield f"wreath-{mon}-{metal}", wreath(mon, m, e)
            yield f"cup-crown-{mon}-{metal}", g(circlet(mon, m, e), 256, 122)

if __name__ == "__main__":
    out = os.path.join(OUT, "months")
    os.makedirs(out, exist_ok=True)
    for name, body in year():
        with open(os.path.join(out, name + ".svg"), "w") as file:
            file.write(svg(512, 512, body))
