"""Writes what journeys bring: the aeroplane, the scrapbook, tokens, the three frames and the twelve souvenirs that fit into them."""
from kit import *
from scenery import fir, stone

# ---- a small aeroplane on floats; lit from above, so it may be mirrored; it flies to the left -------------------
def aeroplane():
    red, rd, rl = "#C9503F", "#93342E", "#E58470"
    o = line("M-150 74L-172 168M40 74L62 168M-150 74L-96 168M40 74L-8 168", "#5E6C74", 11)
    o += path("M-318 156C-330 134 -290 128 -250 128H196C236 132 262 144 276 158C226 190 150 202 40 202H-180C-262 202 -306 190 -318 156Z", "#E9E2CF") + path("M-318 156Q-40 182 276 158C226 190 150 202 40 202H-180C-262 202 -306 190 -318 156Z", "#B9AE94") + line("M-292 148Q-20 156 240 150", GOLD, 5)
    # tail, body
    o += path("M270 -70C300 -150 330 -212 372 -222C410 -230 432 -214 434 -190L424 -40Z", red) + path("M270 -70C300 -150 330 -212 372 -222L384 -224C346 -200 318 -140 296 -70Z", rl) + path("M402 -224C424 -224 433 -210 434 -190L424 -40H398Z", rd)
    o += path("M-352 -6C-352 -44 -324 -64 -284 -68L-206 -78C-184 -118 -166 -136 -136 -138H36C74 -136 104 -118 132 -106C230 -82 330 -72 408 -68C432 -64 436 -38 410 -28C300 6 190 64 60 78H-210C-300 78 -352 50 -352 -6Z", red)
    o += path("M-350 10C-200 30 120 22 426 -42Q424 -32 410 -28C300 6 190 64 60 78H-210C-292 78 -342 52 -350 10Z", "#F1E8D2") + path("M-338 40C-180 58 60 58 200 28C290 8 360 -14 420 -34Q417 -30 410 -28C300 6 190 64 60 78H-210C-274 78 -318 64 -338 40Z", "#CDBF9F")
    o += line("M-350 8C-200 28 120 20 424 -44", GOLD, 7) + path("M-284 -68L-206 -78L-196 -92C-236 -90 -290 -84 -316 -60Q-300 -66 -284 -68Z", rl) + path("M132 -106C230 -82 330 -72 408 -68Q330 -62 240 -74C190 -80 150 -94 132 -106Z", rl)
    # windows, pilot, door
    glass = "#BFE3EA"
    o += path("M-194 -78C-176 -112 -162 -122 -136 -122H-104V-62H-190Q-200 -66 -194 -78Z", glass) + rect(-88, -122, 62, 60, 12, glass) + rect(-10, -122, 52, 60, 12, glass) + path("M58 -114Q84 -108 104 -96L94 -62H66Q58 -62 58 -70Z", glass)
    o += path("M-178 -62C-178 -78 -160 -80 -148 -80S-118 -78 -118 -62Z", "#2B5566") + circ(-148, -94, 17, "#EBC09A") + path("M-166 -96A18 18 0 0 1 -130 -96L-134 -90Q-148 -98 -162 -90Z", "#6B4A32") + rect(-166, -97, 16, 10, 4, INK) + rect(-166, -80, 38, 9, 4, GOLD_L)
    o += path("M-182 -92C-176 -104 -170 -112 -160 -116L-186 -68Q-196 -68 -190 -78Z", "#FFFFFF", op(.5)) + path("M-78 -118H-56L-86 -76V-110Q-86 -118 -78 -118ZM2 -118H16L-8 -84V-110Q-8 -118 2 -118Z", "#FFFFFF", op(.5)) + line("M-96 -56V26Q-96 30 -92 30H-26Q-22 30 -22 26V-56", rd, 4) + rect(-40, -36, 12, 6, 3, GOLD_L)
    # wing and its strut, tailplane
    o += line("M-72 -156L4 40", "#5E6C74", 12) + line("M-75 -156L0 38", "#9FB0B6", 4)
    o += path("M-216 -152C-226 -178 -180 -194 -120 -194C-30 -194 60 -176 112 -152Q116 -146 108 -144C20 -138 -120 -136 -196 -140Q-212 -142 -216 -152Z", "#F1E8D2") + path("M-216 -152Q-60 -150 112 -152Q116 -146 108 -144C20 -138 -120 -136 -196 -140Q-212 -142 -216 -152Z", "#B9AE94") + path("M-206 -166Q-170 -190 -110 -190C-30 -190 30 -178 76 -164Z", "#FFFBF0") + line("M-170 -176Q-60 -186 40 -168", GOLD, 5)
    o += path("M306 -66C300 -84 340 -92 384 -90C430 -88 456 -76 460 -66Q462 -58 450 -58H320Q308 -58 306 -66Z", "#F1E8D2") + path("M306 -66H460Q462 -58 450 -58H320Q308 -58 306 -66Z", "#B9AE94")
    star = "".join(gouge(0, 0, a, 30 if a % 90 == 0 else 18, 6) for a in range(0, 360, 45)); o += at(path(star, GOLD_L), 362, -136, .92)
    # nose and propeller
    o += path("M-352 -6C-352 -44 -324 -64 -292 -67V72C-330 62 -352 38 -352 -6Z", "#3E4C56") + path("M-348 -26C-340 -52 -318 -64 -292 -67V-40Q-322 -38 -348 -26Z", "#6F828D") + path("M-350 14Q-320 26 -292 28V72C-326 62 -346 42 -350 14Z", "#25313A")
    o += ell(-366, 0, 15, 138, "#FFFFFF", op(.34)) + ell(-366, 0, 7, 130, "#FFFFFF", op(.3)) + path("M-372 -128Q-360 -130 -360 -112L-362 112Q-362 130 -372 128Q-378 60 -368 0Q-378 -60 -372 -128Z", "#8A5A33", op(.75)) + path("M-352 -22C-378 -22 -396 -10 -396 0S-378 22 -352 22Z", GOLD) + path("M-396 2C-394 12 -376 22 -352 22V4Z", GOLD_D) + path("M-352 -22C-372 -22 -386 -14 -392 -8Q-372 -14 -352 -12Z", GOLD_L)
    return o

# ---- the scrapbook ------------------------------------------------------------------------------------------------
COVER, COVER_L, COVER_D = "#6B2A45", "#8A3F5C", "#471A2E"

def corner(x, y, sx, sy, k=1):
    """a gilded corner of the cover"""
    s = path("M0 0H150C132 30 96 40 74 74C40 96 30 132 0 150Z", GOLD) + path("M0 0H150C146 8 138 14 130 20H20V130C14 138 8 146 0 150Z", GOLD_L if sx > 0 and sy > 0 else "#E6B85C" if sy > 0 else GOLD_D)
    return f'<g transform="translate({x} {y}) scale({sx*k:g} {sy*k:g})">{s}{path(gouge(32, 32, 45, 46, 8) + gouge(40, 30, 8, 56, 6) + gouge(30, 40, 82, 56, 6), "#8A5E1E")}</g>'

def book_open():
    """two empty pages; the middle is at 1024"""
    o = rect(64, 84, 1944, 1150, 44, SHADOW, op(.3)) + rect(40, 50, 1968, 1156, 40, COVER_D) + rect(40, 46, 1968, 1150, 40, COVER) + rect(40, 46, 1968, 14, 7, COVER_L) + rect(994, 46, 60, 1150, 0, COVER_D)
    for x, y, a, b in ((40, 46, 1, 1), (2008, 46, -1, 1), (40, 1196, 1, -1), (2008, 1196, -1, -1)): o += corner(x, y, a, b, .62)
    for i, c in enumerate(("#C9B88E", "#EFE3C8", "#D3C39A", "#F3EAD3", "#D9CAA4")):
        q = 26 - i * 5
        o += path(f"M{1024} {96+q*.2:.0f}C960 {72+q*.2:.0f} 860 {72+q*.2:.0f} 760 {78+q*.2:.0f}H{84-q+12}V{1146+q*.7:.0f}H760C860 {1140+q*.7:.0f} 960 {1140+q*.7:.0f} 1024 {1160+q*.7:.0f}C1088 {1140+q*.7:.0f} 1188 {1140+q*.7:.0f} 1288 {1146+q*.7:.0f}H{1964+q-12}V{78+q*.2:.0f}H1288C1188 {72+q*.2:.0f} 1088 {72+q*.2:.0f} 1024 {96+q*.2:.0f}Z", c)
    o += path("M1024 96C960 72 860 72 760 78H100V1138H760C860 1132 960 1132 1024 1152Z", "#FBF6EA") + path("M1024 96C1088 72 1188 72 1288 78H1948V1138H1288C1188 1132 1088 1132 1024 1152Z", "#F8F1DF")
    o += path("M1024 96C1000 86 976 82 948 79V1135C976 1137 1000 1142 1024 1152Z", "#E9DCBD", op(.55)) + path("M1024 96C1010 90 996 86 980 83V1138C996 1141 1010 1146 1024 1152Z", "#CDBB92", op(.6)) + path("M1024 96C1046 87 1076 81 1104 78V1134C1076 1137 1046 1143 1024 1152Z", "#E3D5B2", op(.5)) + path("M1024 96C1034 91 1046 87 1058 85V1139C1046 1142 1034 1147 1024 1152Z", "#BFAB7E", op(.55)) + line("M1024 98V1150", "#A48F60", 4)
    for x0, x1 in ((150, 908), (1140, 1898)):                     # a fine line with a twig in each corner
        o += line(f"M{x0+86} 132H{x1-86}M{x0+86} 1084H{x1-86}M{x0} 218V998M{x1} 218V998", "#DCCBA6", 4)
        for x, y, a in ((x0, 132, 45), (x1, 132, 135), (x0, 1084, -45), (x1, 1084, -135)):
            px, py = pol(10, a, x, y)
            o += "".join(leaf(px, py, a + d, l, 11, "#DCCBA6", "#CDB98C") for d, l in ((-45, 62), (0, 50), (45, 62))) + circ(px, py, 8, "#D9B25E")
    return o

# ---- the token that hides under cards --------------------------------------------------------------------------------
def token():
    c, l, d, deep, hi = GOLD, GOLD_L, "#B07A28", "#8A5E1E", "#FFF3D0"
    r = 104
    o = circ(7, 17, r, SHADOW, op(.26)) + circ(0, 10, r, deep) + circ(0, 0, r, l) + path(f"M{n(r*.7071)} {n(-r*.7071)}A{r} {r} 0 0 1 {n(-r*.7071)} {n(r*.7071)}L{n(-r*.6)} {n(r*.6)}A{n(r*.85)} {n(r*.85)} 0 0 0 {n(r*.6)} {n(-r*.6)}Z", d)
    o += circ(0, 0, 88, d) + circ(1.5, 3, 85, c) + "".join(circ(*pol(77, i * 15, 1, 2), 4.4, d) + circ(*pol(77, i * 15, 0, 0), 3.8, hi) for i in range(24))
    def star(r1, r2, l, d, dx=0, dy=0):
        s = ""
        for i in range(5):
            q = -90 + i * 72; x, y = pol(r1, q)
            for side in (-1, 1):
                x1, y1 = pol(r2, q + side * 36)
                s += path(f"M0 0L{n(x1)} {n(y1)}L{n(x)} {n(y)}Z", l if math.cos(math.radians(q + side * 90 + 135)) > 0 else d)
        return at(s, dx, dy)
    flat = "M" + "L".join(" ".join(n(v) for v in pol(63 if i % 2 == 0 else 30, -90 + i * 36)) for i in range(10)) + "Z"
    return o + at(path(flat, deep, stroke(deep, 8)), 2, 7) + path(flat, l, stroke(l, 5)) + star(61, 28, hi, d) + path("M-96 -8A96 96 0 0 1 -30 -91", extra=stroke(hi, 5))

# ---- frames, 384 square: the window's middle is 192, 192, its radius 134 --------------------------------------------------
WIN = 134
def empty(c="#EFE7D2", d="#DFD3B6"):
    """the empty window: a quiet ground with a few cuts"""
    return circ(0, 0, WIN, c) + path("".join(gouge(*pol(70 + 14 * (i % 2), i * 15), i * 15, 56 - 14 * (i % 2), 4) for i in range(24)), d)

def sticker():
    """cut out round, one edge already lifts"""
    r = 180
    edge = "M" + " ".join(n(v) for v in pol(r, 72)) + f"A{r} {r} 0 1 1 " + " ".join(n(v) for v in pol(r, 18)) + "L" + " ".join(n(v) for v in pol(r, 72)) + "Z"
    o = at(path(edge, SHADOW, op(.26)), 5, 9) + path(edge, "#FFFDF6", stroke("#D9CCA9", 2))
    o += f'<defs><clipPath id="e"><path d="{edge}"/></clipPath></defs><g clip-path="url(#e)">' + circ(0, 0, 167, CORAL) + circ(0, 0, 153, "none", stroke("#F7B3A0", 5)) + circ(0, 0, 142, GOLD_L) + "</g>" + empty()
    a, b = pol(r, 72), pol(r, 18); flap = lambda q: f"M{n(a[0])} {n(a[1])}Q{n(pol(q,45)[0])} {n(pol(q,45)[1])} {n(b[0])} {n(b[1])}Z"
    return o + path(flap(104), "#7A3022", op(.35)) + path(flap(116), "#FFFDF6") + path(flap(140), "#DDD3BA")

def stamp():
    s, k = 168, 12                                             # half the side, bites a side
    p = 2 * s / k; r = p * .30; d = f"M{-s} {-s}"
    for ux, uy in ((1, 0), (0, 1), (-1, 0), (0, -1)):
        for _ in range(k): d += f"l{n(ux*(p/2-r))} {n(uy*(p/2-r))}a{n(r)} {n(r)} 0 0 0 {n(ux*2*r)} {n(uy*2*r)}l{n(ux*(p/2-r))} {n(uy*(p/2-r))}"
    o = at(path(d + "Z", SHADOW, op(.26)), 5, 9) + path(d + "Z", "#FFFDF6", stroke("#CFC19B", 2)) + rect(-149, -149, 298, 298, 6, "#2A6684") + rect(-142, -142, 284, 284, 3, "none", stroke("#8FC3D2", 2.5))
    for x, y, a in ((-1, -1, 45), (1, -1, 135), (-1, 1, -45), (1, 1, -135)):
        o += "".join(leaf(x * 136, y * 136, a + t, l, 8, "#BFE3EA", "#6FA9BC") for t, l in ((-36, 44), (0, 30), (36, 44))) + circ(x * 134, y * 134, 5.5, GOLD_L)
    return o + circ(0, 0, 141, "#FDF9EE") + empty()

def key_ring():
    """a gilded disc on a ring; it lies at a slant, so the window stays in the middle"""
    o = circ(6, 11, 160, SHADOW, op(.26))
    def hoop(x, y, r, w, dy=0): return circ(x, y + 3, r, "none", stroke("#56666E", w)) + circ(x, y, r, "none", stroke("#A9B8BD", w)) + path(f"M{n(pol(r,150,x,y)[0])} {n(pol(r,150,x,y)[1])}A{n(r)} {n(r)} 0 0 1 {n(pol(r,290,x,y)[0])} {n(pol(r,290,x,y)[1])}", extra=stroke("#F2F7F6", w * .4))
    x, y = pol(202, -45)
    o += circ(x + 4, y + 8, 34, "none", stroke(SHADOW, 11) + op(.26)) + hoop(x, y, 34, 11)
    o += circ(0, 5, 159, "#6E4812") + circ(0, 0, 159, GOLD) + path(f"M{n(pol(159,-45)[0])} {n(pol(159,-45)[1])}A159 159 0 0 1 {n(pol(159,135)[0])} {n(pol(159,135)[1])}A190 190 0 0 0 {n(pol(159,-45)[0])} {n(pol(159,-45)[1])}Z", "#B07A28") + circ(0, 0, 149, "none", stroke(GOLD_L, 3))
    x, y = pol(150, -45); o += at(rect(-13, -30, 26, 58, 13, "#8A5E1E") + rect(-13, -32, 26, 58, 13, GOLD_L) + rect(-5, -24, 10, 42, 5, "#6E4812"), x + 10, y - 10, 1, 45)
    return o + circ(0, 0, 140, "#8A5E1E") + empty()

# ---- souvenirs, 256 square; all lies within 122 of the middle -------------------------------------------------------------
def low(w=70, y=100): return ell(4, y, w, w * .14, SHADOW, op(.22))

def snow_globe():
    o = low(72, 102) + path("M-62 60H62L74 92Q74 102 62 102H-62Q-74 102 -74 92Z", BERRY) + path("M30 60H62L74 92Q74 102 62 102H40Q42 80 30 60Z", "#66204A") + path("M-70 82Q0 92 70 82L72 90Q0 100 -72 90Z", GOLD) + diamond(0, 74, 6, GOLD_L)
    o += circ(0, -18, 88, "#8FBBC8") + circ(0, -18, 83, "#BFDDE0") + path("M-81 0C-50 -14 -20 -2 4 0S54 -10 81 0A83 83 0 0 1 0 65A83 83 0 0 1 -81 0Z", "#F7FAF6") + path("M20 2C44 0 60 -8 81 0A83 83 0 0 1 10 64Q56 40 20 2Z", "#CFE0E2")
    o += at(fir(54, 78, "#3F8463", "#2A6450", None, 3, ("#FFFFFF", "#CFE0E2")), -40, 14) + rect(-8, -28, 50, 42, 2, "#B5443A") + rect(24, -28, 18, 42, 2, "#86302B") + path("M17 -56L-16 -28Q-17 -20 -10 -20L17 -42L44 -20Q51 -20 50 -28Z", "#FFFFFF") + path("M17 -56L50 -28Q51 -20 44 -20L17 -42Z", "#CFE0E2") + rect(0, -16, 13, 14, 1, GOLD_L) + rect(20, -10, 13, 24, 1, "#214740")
    o += "".join(circ(x, y, r, "#FFFFFF") for x, y, r in ((-50, -60, 4), (-22, -76, 3.4), (14, -78, 4), (44, -62, 3.4), (62, -34, 3.6), (-66, -30, 3.4), (-8, -54, 3), (60, -4, 3), (-14, -92, 2.6)))
    return o + path("M-68 -34A70 70 0 0 1 -34 -78", extra=stroke("#FFFFFF", 8)) + rect(-66, 54, 132, 13, 6, GOLD) + rect(-66, 54, 84, 5, 2.5, GOLD_L)

def wooden_horse():
    c, d, l = "#C9442F", "#93291F", "#E5735C"
    o = low(74, 104)
    o += path("M-30 96H-56Q-62 96 -61 90L-50 20L-20 20L-24 90Q-24 96 -30 96ZM62 96H38Q31 96 31 90L26 20H66L68 90Q68 96 62 96Z", d)
    o += path("M-92 -58C-96 -70 -86 -80 -76 -84L-54 -108Q-48 -114 -46 -104L-42 -94C-14 -84 -12 -46 4 -34C24 -30 48 -36 66 -26C84 -14 84 14 78 34L80 90Q80 96 74 96H50Q44 96 44 90L38 44C22 50 0 50 -14 44L-16 90Q-16 96 -22 96H-46Q-53 96 -52 90L-48 30C-58 8 -58 -18 -54 -40L-76 -38Q-90 -42 -92 -58Z", c)
    o += path("M66 -26C84 -14 84 14 78 34L80 90Q80 96 74 96H60C64 50 66 10 44 -32Q56 -32 66 -26ZM-14 44L-16 90Q-16 96 -22 96H-32C-28 76 -28 56 -30 40Z", d) + path("M-76 -78L-54 -102L-50 -92C-66 -86 -80 -74 -84 -60Q-88 -70 -76 -78Z", l)
    o += path("M-46 -104C-24 -108 -4 -86 0 -62C4 -48 12 -40 20 -36C4 -28 -10 -38 -18 -54C-22 -72 -28 -86 -42 -94Z", "#24404C") + gouges([(-36, -96, 40, 26, 3), (-16, -78, 60, 26, 3), (-6, -54, 52, 22, 3)], GOLD_L)
    o += path("M-18 -28C-4 -20 20 -22 36 -30L42 20C24 30 0 30 -18 22Z", "#2F6B4F") + path("M20 -25Q30 -27 36 -30L42 20Q32 26 22 27Z", "#1F4A38") + line("M-18 -22Q8 -12 37 -24M-18 16Q8 26 41 14", GOLD, 5)
    o += "".join(leaf(10, 0, a, 17, 6, IVORY, "#DCCBA6") for a in range(0, 360, 60)) + circ(10, 0, 5, GOLD) + line("M-88 -56L-56 -50M-56 -50L-52 -84", GOLD, 5) + circ(-70, -68, 4.5, INK) + circ(-56, -50, 5, GOLD_L)
    return o + line("M-50 72H-17M46 72H79", GOLD, 5) + path("M72 -22C92 -24 98 0 92 26Q84 10 78 6Z", "#24404C")

def shell():
    c, d, l = "#F0A488", "#CF7660", "#FBD8C2"
    o = at(path("M-96 -8C-104 -70 -52 -104 0 -104S104 -70 96 -8C92 22 60 50 30 74H-30C-60 50 -92 22 -96 -8Z", SHADOW, op(.22)), 5, 11)
    edge = [(-30, 74), (-74, 42), (-98, 4), (-98, -38), (-74, -74), (-38, -96), (0, -104), (38, -96), (74, -74), (98, -38), (98, 4), (74, 42), (30, 74)]
    for i, (a, b) in enumerate(zip(edge, edge[1:])):
        q = math.hypot(b[0] - a[0], b[1] - a[1]) * .56
        o += path(f"M0 76L{a[0]} {a[1]}A{n(q)} {n(q)} 0 0 1 {b[0]} {b[1]}Z", (l, c)[i % 2] if i < 6 else (c, "#DE8B72")[i % 2] if i < 9 else ("#DE8B72", d)[i % 2])
    o += path("M-72 -6C-60 -62 60 -62 72 -6M-50 26C-40 -14 40 -14 50 26", extra=stroke("#FFF1E4", 4) + op(.75))
    return o + path("M-50 74Q-58 96 -40 98H40Q58 96 50 74Q30 62 0 62T-50 74Z", c) + path("M14 63Q40 66 50 74Q58 96 40 98H14Z", d) + line("M-22 70V92M0 68V92M22 70V92", "#B5604C", 4) + path("M-44 78Q-46 88 -38 92", extra=stroke(l, 4))

def tea_tin():
    c, d, l = "#2C7A78", "#1C5557", "#6FB0A8"
    o = low(70, 106) + path("M-66 -50H66V90Q66 104 52 104H-52Q-66 104 -66 90Z", c) + path("M34 -50H66V90Q66 104 52 104H34Z", d) + rect(-58, -44, 12, 138, 6, l)
    o += path("M-70 -84H70V-56Q70 -48 62 -48H-62Q-70 -48 -70 -56Z", c) + path("M36 -84H70V-56Q70 -48 62 -48H36Z", d) + rect(-70, -58, 140, 10, 4, GOLD) + rect(36, -58, 34, 10, 4, GOLD_D)
    o += path("M-70 -84Q-64 -100 -30 -102H30Q64 -100 70 -84Z", "#4E9C96") + path("M30 -102Q64 -100 70 -84H38Q38 -96 30 -102Z", c) + rect(-14, -114, 28, 14, 6, GOLD) + rect(4, -114, 10, 14, 5, GOLD_D)
    o += path("M0 -32C36 -32 46 -6 46 26S36 84 0 84S-46 58 -46 26S-36 -32 0 -32Z", CREAM, stroke(GOLD, 4))
    for y, k in ((62, 1), (36, .95), (10, .8)): o += leaf(0, y, -145, 38 * k, 12 * k, "#7DB07A", "#3F7A4C", "#CFE0B4") + leaf(0, y, -35, 38 * k, 12 * k, "#7DB07A", "#3F7A4C", "#CFE0B4")
    return o + line("M0 74V-4", "#5B8A4A", 4) + leaf(0, 0, -90, 28, 8, "#7DB07A", "#3F7A4C") + rect(-66, 90, 132, 7, 0, GOLD) + rect(34, 90, 32, 7, 0, GOLD_D)

def hat():
    c, d = "#24566B", "#163C4C"
    o = low(84, 98) + circ(0, -84, 29, IVORY) + path("M16 -108A29 29 0 0 1 -8 -56Q18 -70 16 -108Z", "#D6CBB0") + gouges([(-22, -88, -30, 18, 3), (-8, -102, 20, 16, 3), (-10, -78, 50, 16, 3), (6, -90, 60, 18, 3)], "#BFB294")
    o += path("M-82 56C-86 -20 -50 -66 0 -66S86 -20 82 56Z", c) + path("M34 -58C68 -42 84 0 82 56H44C56 14 54 -28 34 -58Z", d)
    o += path("M-82 34C-84 24 -84 14 -82 4Q0 -14 82 4C84 14 84 24 82 34Q0 16 -82 34Z", "#C4483C") + path("M48 -4Q66 -1 82 4C84 14 84 24 82 34Q66 29 48 27Z", "#93342E")
    for i in range(-3, 4): o += diamond(i * 23, 12 + i * i * .75, 8.5, IVORY if i < 2 else "#D6CBB0", 1.15)
    dots = "".join(f"M{n(x)} {n(y)}h0" for x, y in ((-48, -16), (-24, -24), (0, -27), (24, -24), (48, -16), (-34, -42), (-10, -48), (14, -47), (36, -38)))
    o += path(dots, extra=stroke(GOLD_L, 8)) + line("M-80 3Q0 -15 80 3M-80 35Q0 17 80 35", GOLD, 4.5)
    o += path("M-92 46Q0 26 92 46Q98 70 90 94Q0 76 -90 94Q-98 70 -92 46Z", IVORY) + path("M52 37Q74 41 92 46Q98 70 90 94Q70 89 50 86Q58 62 52 37Z", "#D6CBB0")
    return o + line("".join(f"M{x} {n(42+x*x*.0014)}V{n(77+x*x*.0014)}" for x in range(-75, 80, 15)), "#BFB294", 4)

def lighthouse():
    o = low(84, 104) + gouges([(*pol(34, a, 0, -72), a, 52 if i % 2 else 40, 6) for i, a in enumerate((-205, -188, -170, -10, 8, 25))], GOLD_L)
    o += at(stone(160, 54), 0, 104) + at(stone(60, 30), -56, 106) + at(stone(52, 26), 60, 106)
    o += path("M-38 72L-25 -46H25L38 72Z", IVORY) + path("M8 72L6 -46H25L38 72Z", "#D6CBB0")
    for y, q in ((-26, 0), (22, 5.2)): o += path(f"M{n(-27-q)} {y}H{n(27+q)}L{n(30+q)} {y+25}H{n(-30-q)}Z", "#C4483C") + path(f"M7 {y}H{n(27+q)}L{n(30+q)} {y+25}H8Z", "#93342E")
    o += path("M-9 72V54A9 9 0 0 1 9 54V72Z", "#2F5E54") + rect(-6, 6, 12, 13, 4, "#24404C") + rect(-36, -56, 72, 12, 5, "#24404C") + rect(-20, -92, 40, 38, 2, "#F9DC8C") + rect(5, -92, 15, 38, 2, "#E5AE4E") + line("M-20 -92V-56M0 -92V-56M20 -92V-56", "#24404C", 5)
    return o + path("M-29 -90Q-24 -110 0 -114Q24 -110 29 -90Z", "#C4483C") + path("M0 -114Q24 -110 29 -90H8Q10 -104 0 -114Z", "#93342E")

def bell():
    """a cow's bell on a painted strap"""
    o = low(64, 104) + path("M-30 -50C-46 -92 -30 -112 0 -112S46 -92 30 -50L14 -54C24 -82 18 -94 0 -94S-24 -82 -14 -54Z", BERRY) + path("M0 -112C30 -112 46 -92 30 -50L14 -54C24 -82 18 -94 0 -94Z", "#66204A") + path("".join(f"M{n(pol(31,a,0,-76)[0])} {n(pol(31,a,0,-76)[1]-3)}h0" for a in (-160, -130, -100, -75, -48, -20)), extra=stroke(GOLD_L, 7))
    o += circ(4, 88, 16, "#6E4812") + circ(2, 86, 14, GOLD_D)
    o += path("M-26 -62H26Q36 -62 40 -50L70 74Q74 88 58 88H-58Q-74 88 -70 74L-40 -50Q-36 -62 -26 -62Z", GOLD) + path("M18 -62H26Q36 -62 40 -50L70 74Q74 88 58 88H26Q40 10 18 -62Z", GOLD_D) + path("M-30 -48L-56 66Q-58 76 -50 76L-42 74L-20 -50Z", GOLD_L) + path("M-67 62Q0 74 67 62L70 74Q72 86 60 88H-60Q-72 86 -70 74Z", "#C08A30") + path("M34 67Q52 65 67 62L70 74Q72 86 60 88H32Z", "#8A5E1E")
    return o + "".join(leaf(2, 12, a, 27, 9, "#FFF3D0", "#C08A30") for a in range(-90, 270, 60)) + circ(2, 12, 7, "#8A5E1E") + rect(-34, -70, 68, 14, 6, "#C08A30") + rect(-34, -70, 40, 6, 3, GOLD_L)

def lantern():
    """a storm lantern of copper"""
    c, d, l = "#B5653F", "#7C3E26", "#E29A74"
    o = low(60, 106) + path("M-62 52C-86 -20 -62 -112 0 -112S86 -20 62 52", extra=stroke("#4A5A62", 6))
    o += circ(0, 10, 62, "#FFE9A8", op(.4)) + path("M-34 54C-56 30 -52 -16 -28 -34H28C52 -16 56 30 34 54Z", "#DDEBEA") + path("M12 54C30 30 28 -14 14 -34H28C52 -16 56 30 34 54Z", "#AFCBD0")
    o += path("M0 48C-24 44 -24 16 0 -16C24 16 24 44 0 48Z", GOLD) + path("M0 48C-12 44 -12 26 0 10C12 26 12 44 0 48Z", "#FFF6DC") + path("M0 -16C24 16 24 44 0 48C14 30 12 8 0 -16Z", CORAL) + path("M-38 32C-42 10 -38 -10 -26 -24", extra=stroke("#FFFFFF", 6))
    o += line("M-42 10Q0 22 42 10", d, 4) + line("M-46 -34V54M46 -34V54", d, 7)
    o += path("M-52 -30Q-44 -42 -28 -46L-20 -70H20L28 -46Q44 -42 52 -30Z", c) + path("M8 -70H20L28 -46Q44 -42 52 -30H18Q20 -52 8 -70Z", d) + path("M-42 -36Q-34 -42 -22 -44L-15 -64", extra=stroke(l, 5)) + path("M-30 -68Q-26 -82 0 -84Q26 -82 30 -68Z", c) + path("M6 -84Q26 -82 30 -68H14Z", d) + circ(0, -88, 8, "none", stroke(d, 5))
    return o + path("M-48 50H48L62 78V92Q62 104 50 104H-50Q-62 104 -62 92V78Z", c) + path("M22 50H48L62 78V92Q62 104 50 104H30Q34 76 22 50Z", d) + path("M-42 56L-54 80V92", extra=stroke(l, 6)) + rect(-62, 76, 124, 7, 3, GOLD) + rect(28, 76, 34, 7, 3, GOLD_D) + circ(60, 62, 9, GOLD) + line("M50 62H60", GOLD_D, 5)

def clog():
    c, d, l = "#E0A94F", "#B27A2C", "#F4CF88"
    o = low(100, 66)
    o += path("M-112 34C-114 6 -96 -14 -66 -18C-40 -22 -22 -30 -6 -44C22 -56 78 -54 98 -46C110 -40 112 -10 110 18L108 52Q108 62 98 62H58Q50 62 48 54Q40 46 28 50L-4 62H-84Q-110 60 -112 34Z", c)
    o += path("M-8 -30C16 -46 74 -50 98 -46C84 -30 36 -16 4 -14Q-14 -16 -8 -30Z", "#6B4218") + path("M-8 -30C16 -46 74 -50 98 -46C60 -44 20 -36 -8 -22Q-10 -26 -8 -30Z", "#8E5D26")
    o += path("M98 -46C110 -40 112 -10 110 18L108 52Q108 62 98 62H76C88 24 90 -14 84 -38Q94 -42 98 -46Z", d) + path("M-112 34Q-60 50 20 40C52 36 90 38 109 40L108 52Q108 62 98 62H58Q50 62 48 54Q40 46 28 50L-4 62H-84Q-110 60 -112 34Z", d)
    o += path("M-100 16C-94 -2 -78 -8 -60 -10", extra=stroke(l, 7))
    o += leaf(-52, 14, 160, 30, 9, "#5E9A5E", "#35704A") + leaf(-34, 12, 12, 30, 9, "#5E9A5E", "#35704A") + leaf(-44, 22, 60, 20, 7, "#5E9A5E", "#35704A") + "".join(circ(*pol(11, a, -44, 6), 8, "#C4342B" if a < 180 else "#DF5A48") for a in range(0, 360, 72)) + circ(-44, 6, 5.5, GOLD_L)
    return at(o + line("M20 8C40 -4 64 -8 80 -8", IVORY, 4) + "".join(circ(x, y, 4.5, "#1F6290") for x, y in ((26, 14), (44, 7), (62, 3))), 0, 4)

def mask():
    """a half mask sewn of leaves, with ribbons"""
    lo, hi = ("#7FA95E", "#4C7F45", "#C4DB96"), ("#A9CB86", "#6C9A55", "#E3EFC4"); gold = ("#E0A93B", "#A8662A", "#F6DDA3")
    o = "".join(path(f"M{s*70} 12C{s*96} 30 {s*80} 58 {s*92} 96L{s*78} 88L{s*66} 98C{s*64} 60 {s*74} 40 {s*58} 20Z", c) for s, c in ((-1, "#B0487E"), (1, BERRY)))
    def wing(s):
        a = lambda q: q if s > 0 else 180 - q
        p = "".join(leaf(s * x, y, a(q), l, w, *t_) for x, y, q, l, w, t_ in (
            (50, -12, -62, 74, 17, gold), (56, -6, -36, 70, 17, gold), (60, 2, -10, 58, 16, gold), (56, 10, 18, 56, 16, gold), (22, -18, -78, 66, 17, gold),
            (36, -14, -70, 62, 17, lo), (48, -8, -48, 62, 17, lo), (54, 0, -22, 56, 17, lo), (52, 10, 6, 52, 16, lo), (44, 18, 34, 46, 15, lo), (26, 22, 62, 36, 13, lo), (12, -16, -84, 48, 15, lo)))
        return p + path(f"M0 -30C{s*30} -40 {s*74} -38 {s*88} -10C{s*90} 18 {s*66} 38 {s*42} 34C{s*24} 30 {s*14} 14 0 18Z", "#8DB868" if s < 0 else "#6C9A55")
    body = wing(-1) + wing(1)
    o = at(silhouette(o + body, SHADOW).replace("<g ", '<g opacity=".22" ', 1), 5, 10) + o + body
    for s in (-1, 1):
        a = lambda q: q if s > 0 else 180 - q
        o += "".join(leaf(s * x, y, a(q), l, w, *hi) for x, y, q, l, w in ((6, -20, -14, 50, 11), (44, -30, 14, 42, 11), (14, 12, 32, 40, 10), (46, 32, -28, 40, 10)))
        o += path(f"M{s*20} -2C{s*28} -20 {s*56} -20 {s*68} -4C{s*56} 14 {s*32} 16 {s*20} -2Z", "#F6DDA3", stroke("#A8662A", 6)) + path(f"M{s*20} -2C{s*28} -20 {s*56} -20 {s*68} -4C{s*56} 14 {s*32} 16 {s*20} -2Z", "#14251E")
    return at(o + "".join(leaf(0, -22, q, 40, 11, "#F2D08A", "#C08A30") for q in (-122, -58, -90)) + "".join(circ(x, y, 8, "#C4342B") + circ(x - 2, y - 3, 2.6, "#F0A08E") for x, y in ((-8, -20), (8, -20), (0, -9))), 0, 4, .98)

def music_box():
    c, d, l = "#8E4F30", "#5E3220", "#C98A5C"
    o = low(84, 98) + path("M-78 -12L-70 -92Q-68 -102 -58 -102H58Q68 -102 70 -92L78 -12Z", c) + path("M-64 -16L-58 -86Q-57 -92 -51 -92H51Q57 -92 58 -86L64 -16Z", "#24404C")
    o += at(bird_side(), -2, -42, .86)
    o += rect(76, 34, 26, 8, 4, GOLD_D) + rect(94, 12, 9, 30, 4, GOLD) + circ(98, 10, 10, BERRY) + circ(96, 8, 4, "#C8629A")
    o += rect(-84, -16, 168, 18, 6, l) + rect(30, -16, 54, 18, 6, c) + rect(-80, 0, 160, 96, 8, c) + path("M40 0H80V88Q80 96 72 96H40Z", d) + rect(-74, 4, 9, 84, 4, l)
    o += rect(-54, 22, 108, 52, 8, "none", stroke(GOLD, 4)) + "".join(leaf(0, 48, a, 40, 10, GOLD_L, GOLD_D) for a in (0, 180)) + "".join(leaf(x, 48, a, 17, 6, GOLD_L, GOLD_D) for x, t in ((18, 0), (-18, 180)) for a in (t - 62, t + 62)) + diamond(0, 48, 12, CORAL, 1.05) + diamond(0, 48, 6, "#F7B3A0", 1.05)
    return o + "".join(rect(x, 92, 22, 12, 4, GOLD_D) for x in (-74, 52))

def bird_side():
    """the gilded bird that turns while it plays"""
    o = rect(-3, 10, 6, 26, 2, GOLD_D) + path("M-22 6L-56 -2Q-60 8 -50 12L-18 18Z", GOLD_D) + path("M40 -24C36 -46 10 -48 4 -32C-4 -16 -24 -6 -36 6C-22 28 18 28 32 10C42 -2 42 -12 40 -24Z", GOLD) + path("M40 -24C42 -12 42 -2 32 10C22 24 0 26 -16 20C14 14 30 0 40 -24Z", GOLD_D)
    return o + path("M10 -14C-6 -8 -26 2 -36 8C-20 16 4 10 14 -2Z", GOLD_L) + path("M39 -32L54 -25L40 -20Z", CORAL) + circ(26, -30, 4, "#24404C")

def kite():
    a, b, c, d, m = (0, -110), (84, -36), (0, 62), (-84, -36), (0, -36)
    p = lambda *q: "M" + "L".join(f"{x} {y}" for x, y in q) + "Z"
    tail = "M0 62C-4 80 26 76 30 90S58 102 76 88"
    o = at(path(p(a, b, c, d), SHADOW, op(.22)), 6, 11) + line(tail, "#6B3A2A", 4) + path(p(a, m, d), "#5FA0C4") + path(p(a, b, m), "#3F7FA0") + path(p(b, c, m), "#24566B") + path(p(d, m, c), "#3F7FA0")
    sun_ = path("".join(gouge(*pol(21, q), q, 21 if i % 2 else 14, 5) for i, q in enumerate(range(0, 360, 30))), GOLD_L) + circ(0, 0, 17, GOLD) + path("M0 -17A17 17 0 0 1 0 17Z", "#C08A30") + circ(0, 0, 17, "none", stroke(GOLD_L, 3))
    o += line("M0 -108V60M-82 -36H82", "#F6E7C4", 4) + at(sun_, 0, -36, 1.08) + path(p(a, b, c, d), extra=stroke(GOLD, 6))
    for x, y, t in ((20, 79, 40), (48, 97, 14), (78, 87, -30)): o += at(path("M0 0L-15 -10V10Z", CORAL) + path("M0 0L15 -10V10Z", "#B5443A") + circ(0, 0, 3.5, GOLD_L), x, y, 1, t)
    return at(o, -10, 4, 1.02, 12)

SOUVENIRS = {"snow-globe": snow_globe, "wooden-horse": wooden_horse, "shell": shell, "tea-tin": tea_tin, "knitted-hat": hat, "lighthouse": lighthouse, "bell": bell, "lantern": lantern, "clog": clog, "leaf-mask": mask, "music-box": music_box, "kite": kite}
FIT = {"lighthouse": .89, "leaf-mask": .92, "knitted-hat": .94, "kite": .95, "music-box": .96, "clog": .98, "wooden-horse": .98, "snow-globe": .98}
FRAMES = {"sticker": sticker, "stamp": stamp, "key-ring": key_ring}

def all_travel():
    save("Travel/aeroplane", 1024, 512, at(aeroplane(), 490, 268, 1.05))
    save("Travel/scrapbook-open", 2048, 1280, book_open())
    save("Travel/token-gold", 256, 256, at(token(), 125, 120))
    for k, f in FRAMES.items(): save("Travel/frame-" + k, 384, 384, at(f(), 192, 192))
    for k, f in SOUVENIRS.items(): save("Travel/souvenir-" + k, 256, 256, at(f(), 128, 128 if k != "kite" else 121, FIT.get(k, 1)))

if __name__ == "__main__": all_travel()
