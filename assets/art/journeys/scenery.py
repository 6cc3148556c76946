"""Things that stand on the maps: small ones as decorations beside places, all of them as scenery at the sides.
Every one stands on 0, 0 and is lit from the upper left."""
from kit import *

def fir(w=150, h=210, light="#3F8463", dark="#2A6450", cut="#6BA184", tiers=4, snow=None):
    """a fir in hanging tiers, its left half lit"""
    o = rect(-8, -24, 16, 26, 3, WOOD_D)
    body = ""
    for i in range(tiers):
        t0, t1 = i / (tiers + .35), (i + 1.55) / (tiers + .55)
        y0, y1 = -h + h * t0 * .93, min(-16, -h + h * t1 * .93)
        r = w / 2 * (.34 + .66 * (i + 1) / tiers)
        m = (y0 + y1) / 2
        d = lambda s: (f"M0 {n(y0)}C{n(s*r*.22)} {n(m)} {n(s*r*.62)} {n(y1-r*.26)} {n(s*r)} {n(y1-r*.06)}"
                       f"Q{n(s*r*.78)} {n(y1+r*.06)} {n(s*r*.56)} {n(y1-r*.02)}Q{n(s*r*.3)} {n(y1+r*.2)} 0 {n(y1+r*.1)}Z")
        piece = path(d(-1), light) + path(d(1), dark)
        if snow:
            e = lambda s, q: (f"M0 {n(y0)}C{n(s*r*.22)} {n(m)} {n(s*r*.62)} {n(y1-r*.26)} {n(s*r)} {n(y1-r*.06)}"
                              f"Q{n(s*r*.66)} {n(y1-r*.34*q)} {n(s*r*.44)} {n(y1-r*.36*q)}Q{n(s*r*.2)} {n(y1-r*.3*q)} 0 {n(y1-r*.62*q)}Z")
            piece += path(e(-1, 1), snow[0]) + path(e(1, 1.1), snow[1])
        else:
            piece += gouges([(-r * .16, m + r * .1, 118, r * .46, 2.2), (-r * .42, y1 - r * .24, 128, r * .22, 2)], cut)
        body = piece + body
    return o + body

def birch(w=120, h=220, light="#A9BF6A", mid="#86A656", dark="#5F8446"):
    o = path(f"M-7 0L-4 {n(-h*.75)}H4L8 0Z", "#F3EEDF") + path(f"M2 0L2 {n(-h*.75)}H4L8 0Z", "#C9C3B2")
    o += line(f"M-5 {n(-h*.12)}H1M0 {n(-h*.2)}H6M-4 {n(-h*.3)}H1", "#3A3F42", 3.5)
    r = w / 2
    crown = [(0, -h), (r * .7, -h * .86), (r, -h * .6), (r * .62, -h * .38), (0, -h * .33), (-r * .68, -h * .4), (-r, -h * .62), (-r * .66, -h * .87)]
    o += path(blob(crown), mid)
    o += path(blob([(r * .3, -h * .93), (r * .78, -h * .8), (r, -h * .6), (r * .62, -h * .38), (0, -h * .33), (-r * .3, -h * .36), (r * .3, -h * .5), (r * .5, -h * .72)]), dark)
    return o + gouges([(-r*.5, -h*.66, 70, h*.12, 4), (-r*.18, -h*.8, 70, h*.12, 4), (-r*.16, -h*.56, 70, h*.12, 4), (-r*.66, -h*.52, 70, h*.1, 4), (r*.12, -h*.66, 70, h*.1, 4)], light)

def bush(w=90, h=56, c="#5E9362", dark="#3F7450", light="#8DB87A"):
    r = w / 2
    o = path(f"M{n(-r)} 0C{n(-r*1.1)} {n(-h*.5)} {n(-r*.7)} {n(-h*.8)} {n(-r*.4)} {n(-h*.74)}C{n(-r*.2)} {n(-h*1.12)} {n(r*.3)} {n(-h*1.1)} {n(r*.42)} {n(-h*.72)}C{n(r*.8)} {n(-h*.78)} {n(r*1.1)} {n(-h*.4)} {n(r)} 0Z", c)
    o += path(f"M{n(r*.42)} {n(-h*.72)}C{n(r*.8)} {n(-h*.78)} {n(r*1.1)} {n(-h*.4)} {n(r)} 0H{n(-r*.1)}C{n(r*.3)} {n(-h*.12)} {n(r*.5)} {n(-h*.4)} {n(r*.42)} {n(-h*.72)}Z", dark)
    return o + gouges([(-r*.6, -h*.46, 60, h*.28, 3), (-r*.24, -h*.7, 60, h*.28, 3), (-r*.1, -h*.34, 60, h*.24, 3)], light)

def stone(w=70, h=50, c=STONE, light=STONE_L, dark=STONE_D):
    r = w / 2
    return (path(f"M{n(-r)} 0C{n(-r*1.02)} {n(-h*.5)} {n(-r*.5)} {n(-h)} {n(-r*.05)} {n(-h)}C{n(r*.5)} {n(-h*.98)} {n(r*.98)} {n(-h*.46)} {n(r)} 0Z", c)
            + path(f"M{n(r*.3)} {n(-h*.93)}C{n(r*.7)} {n(-h*.8)} {n(r*.98)} {n(-h*.4)} {n(r)} 0H{n(r*.1)}Q{n(r*.5)} {n(-h*.5)} {n(r*.3)} {n(-h*.93)}Z", dark)
            + path(f"M{n(-r*.78)} {n(-h*.36)}C{n(-r*.66)} {n(-h*.72)} {n(-r*.3)} {n(-h*.9)} {n(r*.04)} {n(-h*.9)}C{n(-r*.2)} {n(-h*.7)} {n(-r*.5)} {n(-h*.62)} {n(-r*.78)} {n(-h*.36)}Z", light))

# ---- the twelve decorations ---------------------------------------------------
def d_fir(): return ground(12, 0, 66, 13) + fir(150, 214)

def d_lantern():
    o = ground(10, 0, 46, 10)
    o += rect(-7, -190, 14, 190, 5, WOOD) + rect(2, -190, 5, 190, 2.5, WOOD_D) + path("M-24 0Q-20 -16 0 -18Q20 -16 24 0Z", WOOD_D) + path("M-24 0Q-20 -16 0 -18L2 0Z", WOOD)
    o += line("M0 -184C30 -204 58 -196 58 -170", INK, 7)
    g = path("M-24 34L-19 -14H19L24 34Z", "#F2C766") + path("M5 34L4 -14H19L24 34Z", "#DDA248") + path("M0 26C-10 18 -7 6 0 -4C7 6 10 18 0 26Z", "#FFF6DC")
    g += line("M-24 34L-19 -14M24 34L19 -14M-8 34L-6.5 -14M8 34L6.5 -14", INK, 4) + path("M-27 -12Q-16 -30 0 -32Q16 -30 27 -12Z", INK) + rect(-28, 32, 56, 10, 4, INK) + circ(0, -35, 5, "none", stroke(INK, 4))
    g += gouges([(-18, -16, -30, 16, 2.5)], "#5A6772")
    rays = gouges([(*pol(44, a, 0, 10), a, 13, 2.6) for a in (150, 180, 210, 30, 0, -30, 100, 80)], GOLD_L)
    return o + at(rays + g, 58, -128, .98)

def awning(x0, x1, y0, y1, k, c1, c2):
    """a striped roof of cloth with scalloped hem"""
    w = (x1 - x0) / k; o = ""
    t = lambda x: (x - (x0 + x1) / 2) * .82 + (x0 + x1) / 2
    for i in range(k):
        a, b = x0 + i * w, x0 + (i + 1) * w
        c = c1 if i % 2 == 0 else c2
        o += path(f"M{n(t(a))} {y0}H{n(t(b))}L{n(b)} {y1}A{n(w/2)} {n(w*.46)} 0 0 1 {n(a)} {y1}Z", c)
        o += path(f"M{n(a)} {y1}A{n(w/2)} {n(w*.46)} 0 0 0 {n(b)} {y1}L{n(b-1)} {y1-7}H{n(a+1)}Z", mix(c, "#2A1018", .22))
    return o

def d_stall():
    o = ground(10, 0, 104, 14)
    o += rect(-84, -126, 168, 84, 0, "#4A2E20") + rect(-88, -150, 10, 150, 3, WOOD) + rect(78, -150, 10, 150, 3, WOOD_D)
    for i, c in enumerate(("#E8735A", "#D9A441", "#7DB07A")):         # goods
        for j in range(3): o += circ(-56 + i * 46 + j * 13 - 1, -66 - (j == 1) * 7, 9, c) + circ(-54 + i * 46 + j * 13 + 1, -63 - (j == 1) * 7, 6, mix(c, "#3A1410", .22))
    o += rect(-96, -62, 192, 14, 5, WOOD_L) + rect(-90, -48, 180, 48, 4, WOOD) + rect(30, -48, 60, 48, 4, WOOD_D, op(.55)) + line("M-44 -44V-4M0 -44V-4M44 -44V-4", WOOD_D, 3.5)
    o += awning(-110, 110, -196, -136, 7, BERRY, CREAM) + rect(-94, -202, 188, 11, 5, GOLD) + rect(-94, -202, 110, 5, 2.5, GOLD_L)
    return o

def d_sledge():
    o = ground(8, 2, 106, 12)
    o += line("M-92 -2H64C96 -2 104 -34 84 -46C72 -52 62 -40 72 -32", GOLD_D, 9) + line("M-92 -4H64C92 -4 98 -32 82 -42", GOLD_L, 3)
    o += line("M-66 -6V-34M-8 -6V-34M46 -6V-34", WOOD_D, 9) + rect(-94, -46, 168, 15, 7, WOOD) + rect(-94, -46, 168, 6, 3, WOOD_L)
    o += gift(-46, -46, 76, 58, BERRY, GOLD_L) + gift(26, -46, 58, 42, "#2F6B4F", CREAM) + gift(2, -88, 50, 36, CORAL, CREAM)
    return o

def gift(x, y, w, h, c, ribbon):
    """a small parcel that stands on x, y"""
    d = mix(c, "#0A1218", .28); rd = mix(ribbon, "#5A3410", .3)
    o = rect(-w / 2, -h, w, h, 4, c) + rect(w * .18, -h, w * .32, h, 4, d)
    o += rect(-w * .07, -h, w * .14, h, 0, ribbon) + rect(-w / 2, -h * .6, w, h * .16, 0, ribbon) + rect(w * .18, -h * .6, w * .32, h * .16, 0, rd)
    b = w * .2
    o += path(f"M0 {n(-h)}C{n(-b*1.9)} {n(-h-b*1.5)} {n(-b*1.8)} {n(-h+b*.2)} 0 {n(-h)}Z", ribbon) + path(f"M0 {n(-h)}C{n(b*1.9)} {n(-h-b*1.5)} {n(b*1.8)} {n(-h+b*.2)} 0 {n(-h)}Z", rd)
    return at(o, x, y)

def d_cabin():
    """a red northern cabin with a roof of turf"""
    red, rd = "#B5443A", "#8C2F2B"
    o = ground(12, 0, 108, 14)
    o += rect(42, -196, 24, 76, 3, STONE) + rect(56, -196, 10, 76, 2, STONE_D) + rect(38, -200, 32, 9, 3, STONE_L)
    o += path("M-82 0V-92L0 -152L82 -92V0Z", red) + path("M30 0V-130L82 -92V0Z", rd)
    o += line("M-58 -4V-104M-34 -4V-122M-10 -4V-138M58 -4V-104", rd, 3) 
    o += rect(-86, -8, 172, 10, 3, STONE_D) + line("M-80 -10V-88M80 -10V-88", IVORY, 7)
    o += rect(-60, -74, 46, 40, 2, IVORY) + rect(-54, -68, 34, 28, 1, "#F2C766") + line("M-37 -68V-40M-54 -54H-20", IVORY, 4)
    o += rect(14, -76, 44, 72, 2, IVORY) + rect(20, -70, 32, 66, 1, "#2F5E54") + rect(38, -70, 14, 66, 1, "#214740") + circ(45, -36, 3, GOLD_L)
    o += path("M0 -178L-110 -92Q-112 -78 -98 -78L0 -150L98 -78Q112 -78 110 -92Z", "#6E9A52") + path("M0 -178L110 -92Q112 -78 98 -78L0 -150Z", "#4C7A45")
    o += path("M-110 -92Q-112 -78 -98 -78L0 -150L98 -78Q112 -78 110 -92L0 -166Z", "#3F5F3A", op(.55))
    return o + gouges([(-84, -106, -128, 15, 3), (-62, -126, -122, 15, 3), (-38, -142, -118, 16, 3), (-14, -162, -110, 15, 3), (16, -160, -72, 14, 3), (46, -138, -66, 14, 3), (76, -112, -60, 14, 3)], "#8DB87A")

def d_boat():
    o = ell(0, -4, 112, 15, "#0B2530", op(.22)) + line("M-108 4H-62M-20 10H40M74 3H110", "#FFFFFF", 4, op(.5))
    o += path("M-106 -74C-96 -20 -66 0 -30 0H34C70 0 98 -22 108 -80C84 -58 50 -50 0 -50S-84 -54 -106 -74Z", WOOD)
    o += path("M108 -80C84 -58 50 -50 0 -50C20 -36 40 -14 34 0C70 0 98 -22 108 -80Z", WOOD_D, op(.6))
    o += line("M-97 -49C-70 -30 -30 -25 4 -25S72 -30 98 -52", WOOD_D, 3.5) + line("M-82 -26C-56 -12 -26 -9 4 -9S64 -12 84 -28", WOOD_D, 3.5)
    o += path("M-106 -74C-84 -54 -50 -50 0 -50S84 -58 108 -80L110 -70C86 -46 50 -41 0 -41S-84 -45 -104 -64Z", CREAM) + path("M0 -50C50 -50 84 -58 108 -80L110 -70C86 -46 50 -41 0 -41Z", GOLD)
    o += path("M-106 -74C-118 -92 -116 -106 -104 -112C-108 -98 -100 -90 -94 -64Z", GOLD_L) + path("M108 -80C122 -98 120 -114 106 -120C110 -104 102 -96 96 -70Z", GOLD)
    return o + line("M-56 -88L44 -8", "#5E3B22", 7) + path("M40 -16L78 16Q84 4 56 -18Z", WOOD_L)

def d_stone():
    """a standing stone with a carved knot"""
    o = ground(14, 0, 66, 13)
    o += path("M-52 0C-58 -60 -56 -130 -34 -176C-24 -198 6 -206 24 -190C48 -168 58 -80 54 0Z", STONE)
    o += path("M24 -190C48 -168 58 -80 54 0H22C36 -70 36 -140 10 -199Q18 -197 24 -190Z", STONE_D)
    o += path("M-34 -176C-24 -198 0 -204 10 -199C-8 -188 -30 -150 -42 -70C-44 -110 -42 -150 -34 -176Z", STONE_L)
    k = "M-4 -150C30 -130 30 -104 -4 -84C-38 -64 -38 -38 -4 -24C30 -38 30 -64 -4 -84C-38 -104 -38 -130 -4 -150Z"
    o += line(k, "#4A5A56", 8) + at(line(k, "#D9E0DA", 2.5), -1.5, -1.5) + diamond(-4, -117, 7, "#4A5A56", 1.2) + diamond(-4, -54, 7, "#4A5A56", 1.2)
    return o + at(bush(56, 30), -46, 3) + at(bush(42, 22), 48, 3)

def d_bridge():
    o = path("M-118 0C-84 -16 -60 6 -24 -6S50 8 76 -4S112 -6 118 2L112 18Q0 30 -112 18Z", "#4E93A8") + line("M-60 10H-18M18 14H62", "#BFE3EA", 4)
    o += path("M-118 -18C-84 -28 -60 -92 0 -92S84 -28 118 -18V4H86C74 -20 50 -46 0 -46S-74 -20 -86 4H-118Z", STONE)
    o += path("M0 -92C60 -92 84 -28 118 -18V4H86C74 -20 50 -46 14 -46Q26 -70 0 -92Z", STONE_D, op(.6))
    o += path("M-118 -28C-84 -38 -60 -102 0 -102S84 -38 118 -28V-16C84 -26 60 -88 0 -88S-84 -26 -118 -16Z", STONE_L)
    return o + line("M-62 -52L-50 -30M-34 -70L-28 -48M0 -84V-50M34 -70L28 -48M62 -52L50 -30M-92 -22L-78 -8M92 -22L78 -8", "#55645F", 3.5)

def d_hive():
    o = ground(10, 0, 72, 12) + line("M-44 -6V-34M44 -6V-34", WOOD_D, 11) + rect(-72, -44, 144, 15, 6, WOOD) + rect(-72, -44, 144, 6, 3, WOOD_L)
    w = [56, 60, 59, 53, 43, 28]
    for i, r in enumerate(w):
        y = -57 - i * 23
        o += rect(-r, y - 12, 2 * r, 25, 12.5, "#D8A650") + path(f"M{r-12.5} {y-12}A12.5 12.5 0 0 1 {r-12.5} {y+13}H{r*.1:.0f}Q{r*.7:.0f} {y+8} {r*.5:.0f} {y-12}Z", "#A8752A")
        o += gouges([(-r + 10 + j * 21, y + 5, -38, 13, 2.2) for j in range(int(r / 15))], "#F2D08A")
    o += circ(0, -190, 11, "#D8A650") + path("M4 -200A11 11 0 0 1 4 -180Z", "#A8752A")
    o += path("M-15 -45V-60A15 15 0 0 1 15 -60V-45Z", "#3E2614")
    for x, y, f in ((-84, -128, 0), (76, -150, 1), (88, -84, 1)):
        b = ell(-4, -9, 8, 6, "#FFFFFF", op(.85) + ' transform="rotate(-24 -4 -9)"') + ell(0, 0, 11, 7.5, GOLD) + line("M-3 -6V6M4 -5V5", INK, 3.4)
        o += at(b, x, y, 1, 0, bool(f))
    return o

def d_signpost():
    o = ground(8, 0, 44, 10) + rect(-9, -200, 18, 200, 5, WOOD) + rect(3, -200, 6, 200, 3, WOOD_D) + path("M-13 -196Q-10 -212 0 -216Q10 -212 13 -196Z", GOLD)
    def arm(y, s, c, d):
        a = path("M-26 -22H70L94 0L70 22H-26Q-30 0 -26 -22Z", c) + path("M-27 8H85L70 22H-26Z", d, op(.7)) + line("M-8 -3H56", d, 6)
        return at(a, 0, y, 1, 0, s < 0)
    return o + arm(-160, 1, CREAM, "#CBAE78") + arm(-104, -1, "#DDA248", "#A8752A") + circ(0, -160, 4, WOOD_D) + circ(0, -104, 4, WOOD_D) + at(bush(46, 26), -26, 3)

def d_tent():
    """a round tent of canvas with a low wall"""
    c, m, d = "#F1E4C6", "#D8C294", "#B49760"
    o = ground(12, 0, 112, 14)
    o += line("M0 -176V-206", WOOD_D, 6) + path("M3 -206C22 -214 30 -198 48 -204V-184C30 -178 22 -194 3 -186Z", CORAL)
    o += path("M-92 0L-96 -58H96L92 0Z", m) + path("M30 0L34 -58H96L92 0Z", d)
    o += path("M0 -180C-18 -122 -58 -84 -108 -62Q-106 -50 -96 -50H96Q106 -50 108 -62C58 -84 18 -122 0 -180Z", c)
    o += path("M0 -180C18 -122 58 -84 108 -62Q106 -50 96 -50H30C34 -90 18 -130 0 -180Z", m)
    o += line("M0 -172C-8 -130 -28 -88 -40 -54", m, 3.5) + line("M4 -160C14 -124 34 -88 44 -54", d, 3.5)
    o += path("M-22 0C-20 -50 -8 -84 0 -108C8 -84 20 -50 22 0Z", "#5A3F2A") + path("M0 -108C-8 -84 -20 -50 -22 0H-38C-34 -46 -14 -84 0 -108Z", "#FFF8E8")
    for i in range(8): o += path(f"M{-96+i*24} -52A12 9 0 0 0 {-72+i*24} -52Z", CORAL if i % 2 else GOLD)
    return o + line("M-106 -58L-120 0M106 -58L120 0", "#E7D9B8", 3)

def d_fire():
    o = ground(0, 2, 92, 17)
    o += gouges([(*pol(96, a, 0, -62), a, 20, 3.4) for a in (-160, -135, -110, -70, -45, -20)], GOLD_L)
    o += path("M0 -16C-50 -18 -58 -62 -32 -92C-30 -74 -22 -70 -16 -72C-24 -106 -2 -128 12 -146C10 -120 34 -106 40 -76C46 -82 48 -90 46 -98C66 -66 52 -18 0 -16Z", CORAL)
    o += path("M12 -146C10 -120 34 -106 40 -76C46 -82 48 -90 46 -98C66 -66 52 -18 0 -16C34 -40 24 -90 6 -116Q4 -130 12 -146Z", "#C4523F")
    o += path("M0 -16C-32 -18 -34 -46 -18 -66C-14 -54 -8 -54 -4 -58C-6 -76 4 -88 10 -96C10 -76 30 -64 28 -42C27 -24 16 -17 0 -16Z", GOLD_L) + path("M0 -16C-14 -20 -14 -36 0 -54C14 -36 14 -20 0 -16Z", "#FFFBEA")
    log = rect(-66, -11, 132, 22, 10, WOOD) + rect(-66, 1, 132, 10, 5, WOOD_D) + ell(-62, 0, 7, 11, CREAM) + circ(-62, 0, 3, WOOD_L) + gouges([(-40, -4, 0, 36, 2.4), (14, -3, 0, 30, 2.4)], WOOD_L)
    o += at(log, 4, -14, 1, 13, True) + at(log, -2, -12, 1, -13)
    for x, w in ((-84, 34), (-50, 28), (56, 30), (88, 34), (-14, 30), (24, 28)): o += at(stone(w, w * .62), x, 8 if abs(x) < 60 else 2)
    return o

DECOR = {"fir": d_fir, "lantern": d_lantern, "stall": d_stall, "sledge": d_sledge, "cabin": d_cabin, "boat": d_boat, "standing-stone": d_stone,
         "bridge": d_bridge, "beehive": d_hive, "signpost": d_signpost, "tent": d_tent, "campfire": d_fire}

# ---- laying out a map ------------------------------------------------------------
W, H = 2048, 1536                                     # one element

def stand(id, x, y, k=1, flip=False): return (y, use(id, x, y, k, 0, flip))

def place_all(things):
    """painter's order: what stands lower is in front"""
    return "".join(s for _, s in sorted(things, key=lambda t: t[0]))

def at_seams(things, *heights):
    """what stands across an edge is drawn in both elements, so any two join"""
    return [stand(i, x, y + h, k) for h in heights for i, x, y, k in things]

def write():
    for k, f in DECOR.items(): save("Maps/parts/decoration-" + k, 256, 256, at(f(), 128, 230))

if __name__ == "__main__": write()
