"""Writes the expedition's map: from the coast through heath and forest up to the fells, on a clear evening.
Every element rises out of the same meadow and falls back to it, so any order joins. The layers of the land swing once in 1024,
so that the pieces for wide windows, which are as wide as that, go on with them on both sides."""
import scenery
from scenery import *

SIDE = 1024
HALF = {"f1": 236, "f2": 174, "cb": 104, "bh": 104, "li": 100, "fi": 66, "pi": 66, "te": 110, "re": 92, "bi": 60, "he": 64, "st": 60, "hi": 60, "lo": 84, "sh": 62}   # half of their widths

def use(id, x, y, k=1, *more, w=W):
    """nothing is cut off by the edge of a piece"""
    room = HALF.get(id, 46) * k
    return scenery.use(id, min(max(x, room), w - room) if room * 2 < w else x, y, k, *more)

def u(id, x, y, k=1, w=W): return (y, use(id, x, y, k, w=w))

MEADOW, MEADOW_D = "#8FAA72", "#7D9A66"
SEA, SEA_L, SEA_D, SAND = "#4C8798", "#79AEB9", "#3B7284", "#E2CFA0"

def strata(tones, shift=0, h=H, y0=120, y1=None, step=74, w=W):
    """the land in flat layers, each with a soft edge from side to side"""
    y1 = y1 or h - 120; o = ""
    xs = range(-SIDE // 4, w + SIDE // 4 + 1, SIDE // 8)
    def swing(x, s): return 30 * math.sin(x * 2 * math.pi / SIDE + s) + 13 * math.sin(x * 4 * math.pi / SIDE + s * 2)
    for i, c in enumerate(tones):
        a, b = y0 + i * step, y1 - i * step * .86
        s = shift + i * 1.9
        top = [(x, a + swing(x, s)) for x in xs]
        low = [(x, b + swing(x, s + 2)) for x in xs[::-1]]
        o += path(blob(top, False) + "L" + blob(low, False)[1:] + "Z", c)
    return o

def grass(rnd, k, colour, x0=480, x1=1570, y0=70, y1=H - 70):
    """tufts, three cuts each"""
    d = ""
    for _ in range(k):
        x, y = x0 + rnd.random() * (x1 - x0), y0 + rnd.random() * (y1 - y0)
        for a, l in ((-112, 17), (-90, 23), (-66, 18)): d += gouge(x, y, a, l, 2.6)
    return path(d, colour)

def water(pts, shore=SAND, w=26, lines=3):
    """a bay or lake: sand, shallow, deep, and the cuts of the waves"""
    cx, cy = sum(p[0] for p in pts) / len(pts), sum(p[1] for p in pts) / len(pts)
    def inner(q): return [(x + (cx - x) * q, y + (cy - y) * q) if 0 < x < W else (x, y + (cy - y) * q) for x, y in pts]
    return path(blob(pts), shore, stroke(shore, w * 2)) + path(blob(pts), SEA_L) + path(blob(inner(.09)), SEA) + path(blob(inner(.34)), SEA_D)

def waves(cuts): return gouges([(x, y, 0, l, 4) for x, y, l in cuts], "#A9D0D4")

def boathouse(c="#B5443A"):
    """a red house on poles above the water"""
    d = mix(c, "#1A1216", .28)
    o = ell(6, 6, 96, 12, "#0B2530", op(.25)) + line("M-70 8V-34M-30 8V-34M12 8V-34M56 8V-34", WOOD_D, 9) + rect(-92, -44, 184, 13, 4, WOOD_L) + rect(-92, -36, 184, 5, 2, WOOD_D)
    o += path("M-74 -44V-120L0 -176L74 -120V-44Z", c) + path("M26 -44V-156L74 -120V-44Z", d) + line("M-50 -50V-130M-26 -50V-148M50 -50V-128", d, 3)
    o += rect(-22, -104, 42, 60, 2, IVORY) + rect(-16, -98, 30, 54, 1, "#2F5E54") + rect(-60, -104, 28, 30, 2, IVORY) + rect(-55, -99, 18, 20, 1, "#F2C766")
    return o + path("M0 -190L-92 -120Q-94 -108 -82 -108L0 -168L82 -108Q94 -108 92 -120Z", "#4A5A5C") + path("M0 -190L92 -120Q94 -108 82 -108L0 -168Z", "#35444A") + path("M0 -190L-92 -120L-90 -113L0 -180Z", "#77898A")

def lighthouse():
    o = at(stone(190, 70), 0, 26) + at(stone(90, 40), -82, 34) + at(stone(80, 36), 84, 34)
    o += path("M-36 -40L-25 -214H25L36 -40Z", IVORY) + path("M8 -40L6 -214H25L36 -40Z", "#D9CBB0")
    for i in (0, 2): o += path(f"M{-34+i*2.7:.0f} {-72-i*44}L{-31+i*2.7:.0f} {-116-i*44}H{31-i*2.7:.0f}L{34-i*2.7:.0f} {-72-i*44}Z", "#C4483C") + path(f"M7 {-72-i*44}V{-116-i*44}H{31-i*2.7:.0f}L{34-i*2.7:.0f} {-72-i*44}Z", "#93342E")
    o += rect(-36, -222, 72, 11, 4, INK) + rect(-20, -262, 40, 40, 2, "#F4CB72") + rect(4, -262, 16, 40, 1, "#DDA248") + line("M-8 -262V-222M8 -262V-222", INK, 4)
    return o + path("M-28 -260Q-20 -288 0 -292Q20 -288 28 -260Z", "#C4483C") + path("M0 -292Q20 -288 28 -260H8Q10 -280 0 -292Z", "#93342E") + circ(0, -296, 5, GOLD)

def heather(w=120, c="#A65C86", d="#7E3F66", l="#CC8FAE"): return ell(6, 0, w * .52, 9, SHADOW, op(.16)) + bush(w, w * .42, c, d, l)

def sheep(flip=1):
    o = ell(4, 0, 44, 8, SHADOW, op(.2)) + line("M-20 -4V-20M-8 -4V-20M14 -4V-20M24 -4V-20", INK, 6)
    o += path("M-40 -32C-46 -50 -28 -62 -18 -56C-10 -68 12 -68 18 -56C34 -62 46 -46 38 -32C42 -18 24 -12 14 -18C4 -10 -12 -12 -18 -18C-30 -12 -44 -18 -40 -32Z", "#F4ECD8")
    o += path("M18 -56C34 -62 46 -46 38 -32C42 -18 24 -12 14 -18C4 -10 -12 -12 -18 -18C4 -22 20 -36 18 -56Z", "#D6C8A8")
    return o + path("M-36 -52C-46 -56 -60 -50 -62 -38C-62 -30 -52 -28 -46 -32C-38 -36 -34 -44 -36 -52Z", "#3A3F42") + path("M-40 -54L-32 -62L-30 -50Z", "#3A3F42") + circ(-52, -44, 2.4, IVORY)

def reindeer():
    c, d = "#9A7A5A", "#70563E"
    o = ell(4, 0, 62, 9, SHADOW, op(.2)) + line("M-34 -4L-30 -52M-18 -4L-20 -50M26 -4L24 -50M42 -4L36 -52", d, 8)
    o += path("M-44 -78C-46 -96 -20 -98 4 -96C28 -98 46 -92 46 -72C46 -52 30 -46 4 -48C-20 -46 -42 -50 -44 -78Z", c) + path("M46 -72C46 -52 30 -46 4 -48C-14 -47 -30 -48 -38 -58C-10 -54 26 -56 34 -92Q46 -86 46 -72Z", d)
    o += path("M-28 -92C-38 -108 -50 -122 -62 -124C-76 -124 -86 -110 -84 -104C-80 -98 -66 -102 -60 -98C-54 -88 -50 -74 -42 -68Z", c) + path("M-44 -72C-54 -80 -58 -90 -60 -98L-50 -96C-44 -86 -36 -80 -30 -78Z", "#E9DCC2")
    return o + line("M-58 -124C-54 -146 -34 -152 -30 -172M-44 -150L-54 -168M-62 -126C-72 -146 -66 -160 -78 -176M-70 -152L-86 -158", "#E2CFA0", 5.5) + circ(-68, -112, 2.6, INK) + circ(-84, -106, 3.4, INK) + path("M44 -86Q56 -84 54 -70L46 -72Z", IVORY)

def pine():
    o = path("M-8 0L-4 -170H6L11 0Z", "#B0683C") + path("M3 0L2 -170H6L11 0Z", "#7E4629") + line("M0 -120L-30 -142M4 -140L30 -158", "#8E5230", 6)
    def pad(x, y, w, h): return path(f"M{x-w} {y}C{x-w} {y-h} {x-w*.4:.0f} {y-h*1.3:.0f} {x} {y-h*1.2:.0f}S{x+w} {y-h} {x+w} {y}Q{x+w*.5:.0f} {y+h*.36:.0f} {x} {y+h*.2:.0f}T{x-w} {y}Z", "#4E8560") + path(f"M{x+w*.2:.0f} {y-h*1.16:.0f}C{x+w*.7:.0f} {y-h*1.1:.0f} {x+w} {y-h} {x+w} {y}Q{x+w*.5:.0f} {y+h*.36:.0f} {x} {y+h*.2:.0f}Q{x+w*.7:.0f} {y-h*.2:.0f} {x+w*.2:.0f} {y-h*1.16:.0f}Z", "#33664C")
    return ell(10, 0, 54, 10, SHADOW, op(.2)) + o + pad(-38, -138, 34, 24) + pad(38, -152, 34, 24) + pad(0, -184, 56, 42) + gouges([(-30, -206, 20, 26, 3), (-36, -194, 10, 24, 3), (-52, -148, 14, 18, 3)], "#7DB07A")

def fell(w=460, h=210, c="#7F958F", d="#637B77", snow=True, grow="#9DB18C"):
    """a round, worn hill of the north"""
    r = w / 2
    back = f"C{n(r*.36)} {n(-h*1.02)} {n(r*.6)} {n(-h*.74)} {n(r*.74)} {n(-h*.42)}S{n(r*.92)} {n(-h*.1)} {n(r)} 0"
    o = path(f"M{n(-r)} 0C{n(-r*.86)} {n(-h*.2)} {n(-r*.8)} {n(-h*.56)} {n(-r*.56)} {n(-h*.78)}S{n(-r*.22)} {n(-h)} {n(-r*.02)} {n(-h)}{back}Z", c)
    o += path(f"M{n(-r*.02)} {n(-h)}{back}H{n(r*.1)}C{n(r*.36)} {n(-h*.26)} {n(r*.06)} {n(-h*.5)} {n(r*.16)} {n(-h*.76)}Q{n(r*.16)} {n(-h*.95)} {n(-r*.02)} {n(-h)}Z", d)
    if snow:
        o += path(f"M{n(-r*.56)} {n(-h*.78)}C{n(-r*.4)} {n(-h*.93)} {n(-r*.22)} {n(-h)} {n(-r*.02)} {n(-h)}Q{n(r*.16)} {n(-h*.95)} {n(r*.16)} {n(-h*.76)}Q{n(r*.04)} {n(-h*.62)} {n(-r*.06)} {n(-h*.74)}T{n(-r*.28)} {n(-h*.68)}T{n(-r*.56)} {n(-h*.78)}Z", "#F4F5EC")
        o += path(f"M{n(-r*.02)} {n(-h)}C{n(r*.2)} {n(-h*1.01)} {n(r*.38)} {n(-h*.92)} {n(r*.52)} {n(-h*.76)}Q{n(r*.4)} {n(-h*.62)} {n(r*.3)} {n(-h*.72)}T{n(r*.16)} {n(-h*.76)}Q{n(r*.16)} {n(-h*.95)} {n(-r*.02)} {n(-h)}Z", "#C3D5D4")
    o += gouges([(-r*.72, -h*.2, -56, h*.24, 5), (-r*.5, -h*.34, -50, h*.22, 5), (-r*.36, -h*.12, -46, h*.2, 5), (r*.56, -h*.2, 34, h*.2, 5)], mix(c, "#FFFFFF", .2))
    return o + path(f"M{n(-r)} 0Q{n(-r*.74)} {n(-h*.16)} {n(-r*.44)} {n(-h*.06)}T{n(r*.1)} {n(-h*.05)}T{n(r*.62)} {n(-h*.06)}T{n(r)} 0Q{n(r*.4)} {n(h*.06)} 0 {n(h*.04)}T{n(-r)} 0Z", grow)

def cairn(): return ell(6, 0, 44, 8, SHADOW, op(.22)) + at(stone(70, 34), 0, 0) + at(stone(54, 28), 3, -30) + at(stone(40, 24), -3, -54) + at(stone(24, 16), 1, -75)

def mushrooms():
    def one(x, k): return at(path("M-7 0C-4 -12 -5 -20 -6 -26H6C5 -18 6 -10 8 0Z", CREAM) + path("M-24 -24C-22 -46 22 -46 24 -24Q0 -16 -24 -24Z", "#C4483C") + path("M6 -40C18 -38 23 -32 24 -24Q14 -20 4 -20Q12 -30 6 -40Z", "#93342E") + circ(-8, -32, 3.6, IVORY) + circ(4, -36, 3, IVORY) + circ(-14, -26, 2.4, IVORY), x, 0, k)
    return one(0, 1.15) + one(32, .8)

def logs():
    o = ell(6, 0, 84, 10, SHADOW, op(.22))
    for x, y in ((-52, -16), (-18, -16), (16, -16), (50, -16), (-35, -45), (-1, -45), (33, -45), (-18, -74), (16, -74)): o += circ(x, y, 17, WOOD_D) + circ(x, y, 13, "#D9B27C") + circ(x, y, 6.5, "none", stroke("#B07C48", 2.5))
    return o

def ship():
    """a sailing boat, ready to leave"""
    o = ell(0, 4, 190, 20, "#0B2530", op(.22)) + rect(-8, -330, 13, 290, 4, WOOD_D) + rect(-120, -306, 232, 10, 5, WOOD)
    o += path("M-108 -298H100C118 -240 116 -160 92 -104Q-4 -136 -100 -104C-120 -160 -124 -240 -108 -298Z", IVORY) + path("M52 -298H100C118 -240 116 -160 92 -104Q72 -112 50 -117C70 -170 72 -240 52 -298Z", "#DCCBA6")
    o += path("M-40 -298H-4V-127Q-22 -127 -42 -124C-54 -180 -54 -240 -40 -298ZM-108 -298H-76C-90 -240 -88 -170 -74 -112L-100 -104C-120 -160 -124 -240 -108 -298ZM34 -298H68C86 -240 84 -170 68 -112L36 -120C50 -180 50 -240 34 -298Z", CORAL)
    o += path("M4 -336C30 -346 44 -328 66 -336V-314C44 -306 30 -324 4 -314Z", GOLD)
    o += path("M-196 -96C-180 -30 -130 0 -70 0H70C130 0 178 -30 198 -104C150 -66 90 -54 0 -54S-150 -62 -196 -96Z", WOOD) + path("M198 -104C150 -66 90 -54 0 -54C40 -40 64 -16 60 0H70C130 0 178 -30 198 -104Z", WOOD_D, op(.6))
    o += line("M-182 -62C-130 -32 -70 -28 0 -28S130 -32 184 -64M-160 -34C-110 -12 -60 -8 0 -8S100 -10 156 -32", WOOD_D, 4) + path("M-196 -96C-150 -62 -90 -54 0 -54S150 -66 198 -104L200 -92C150 -54 90 -42 0 -42S-150 -50 -193 -84Z", GOLD)
    o += path("M-196 -96C-222 -126 -220 -156 -196 -166C-206 -144 -188 -122 -176 -82Z", GOLD_L) + path("M198 -104C224 -134 222 -164 198 -174C208 -150 190 -130 178 -88Z", GOLD)
    return o + line("M-150 10H-90M-30 16H60M100 8H160", "#A9D0D4", 5)

def jetty(w=240):
    return "".join(rect(x - 5, -6, 10, 40, 3, WOOD_D) for x in range(12, w, 56)) + rect(0, -16, w, 22, 4, WOOD_L) + rect(0, 0, w, 7, 2, WOOD_D) + line("".join(f"M{x} -14V-2" for x in range(24, w, 24)), WOOD, 3)

DEFS = {
    "fi": d_fir, "fs": lambda: ell(8, 0, 44, 9, SHADOW, op(.2)) + fir(104, 148, tiers=3), "bi": lambda: ell(10, 0, 50, 10, SHADOW, op(.2)) + birch(), "bo": lambda: ell(4, 0, 46, 8, SHADOW, op(.16)) + bush(),
    "ro": lambda: ell(6, 0, 40, 8, SHADOW, op(.18)) + stone(), "pi": pine, "he": heather, "sh": sheep, "re": reindeer, "ca": cairn, "mu": mushrooms, "lo": logs,
    "sp": ship, "bh": boathouse, "li": lighthouse, "je": jetty, "cb": d_cabin, "bt": d_boat, "st": d_stone, "te": d_tent, "fr": d_fire, "br": d_bridge, "hi": d_hive,
    "f1": fell, "f2": lambda: fell(340, 140, "#8CA294", "#70887D", False),
}
SEAM = [("bi", 70, 40, 1), ("bo", 168, 52, 1), ("bi", 262, 26, .84), ("ro", 356, 40, .9), ("bo", 1716, 30, 1), ("bi", 1810, 54, .9), ("ro", 1896, 36, 1), ("bi", 1976, 24, 1)]

TONES = {1: ["#9CB27A", "#A9BA82", "#B2C08A"], 2: ["#9DAD74", "#ABB079", "#B7B37F"], 3: ["#7FA06C", "#6F9365", "#64885F"], 4: ["#94AC7E", "#9DB18C", "#A6B798"]}
TUFTS = {1: "#93A974", 2: "#9C9A68", 3: "#587C55", 4: "#8DA183"}

def write(name, body, h=H, w=W): save("Maps/expedition/" + name, w, h, body, needed(body, DEFS), True)

def element(seed, tones, things, under="", tuft=MEADOW_D):
    rnd = random.Random(seed)
    return rect(0, 0, W, H, 0, MEADOW) + strata(tones, seed) + under + grass(rnd, 26, tuft) + place_all(things + at_seams(SEAM, 0, H))

def all_elements():
    bay = [(70, 380), (170, 290), (330, 330), (400, 480), (330, 640), (400, 800), (420, 980), (300, 1130), (160, 1160), (70, 1040), (50, 700)]
    write("element-1", element(1, TONES[1], [
        u("bh", 250, 420, .9), u("li", 120, 740, .95), u("bt", 300, 950, .8), u("ro", 420, 640, .9), u("ro", 60, 1290), u("cb", 190, 1370, .9), u("bo", 330, 1360),
        u("bi", 1930, 290), u("bo", 1850, 300), u("cb", 1780, 540), u("bo", 1650, 560, .9), u("ro", 1930, 580, 1.2), u("bi", 1960, 800), u("sh", 1740, 760), u("sh", 1840, 840, .9), u("lo", 1900, 1010, .8), u("bi", 1700, 1130, .9), u("bo", 1790, 1140), u("cb", 1900, 1330), u("ro", 1680, 1350)],
        water(bay) + waves([(120, 440, 70), (180, 560, 90), (110, 900, 80), (220, 1050, 80), (300, 720, 50), (120, 1110, 60)]) + use("je", 180, 700) + gulls(), TUFTS[1]))
    write("element-2", element(2, TONES[2], [
        u("bi", 90, 280), u("he", 250, 270), u("he", 350, 330, .8), u("st", 170, 560), u("st", 300, 530, .8), u("st", 66, 520, .7), u("he", 90, 620), u("he", 270, 650, 1.1), u("sh", 380, 760), u("he", 130, 820, 1.2), u("sh", 240, 900, .9), u("bo", 60, 930), u("he", 350, 1010, .9), u("bi", 100, 1160), u("ro", 200, 1170), u("he", 310, 1210, 1.1), u("hi", 170, 1400, .8), u("he", 360, 1410),
        u("he", 1740, 250), u("he", 1870, 290, 1.2), u("bi", 1970, 400), u("he", 1700, 480, .8), u("ro", 1800, 500, 1.3), u("he", 1900, 560), u("br", 1850, 744, .95), u("he", 1720, 900, 1.1), u("bi", 1950, 960), u("he", 1840, 1010, .9), u("sh", 1700, 1080), u("he", 1950, 1140, 1.1), u("st", 1810, 1270, .9), u("he", 1700, 1330), u("he", 1890, 1380, 1.2)],
        line("M1700 742C1780 730 1850 746 1930 742S1980 738 1986 742", SAND, 62) + line("M1700 742C1780 730 1850 746 1930 742S1980 738 1986 742", SEA, 38) + waves([(1960, 744, 44), (1712, 740, 40)]), TUFTS[2]))
    write("element-3", element(3, TONES[3], [
        u("fi", 80, 250), u("fs", 190, 230), u("fi", 300, 300), u("fi", 130, 430, 1.1), u("pi", 260, 480), u("fs", 370, 500), u("fi", 60, 610), u("fi", 200, 650, 1.15), u("mu", 320, 640), u("lo", 320, 780, .9), u("fi", 90, 840), u("pi", 190, 940, 1.1), u("fs", 60, 1000), u("fi", 320, 990), u("fi", 110, 1170, 1.15), u("mu", 220, 1180, .9), u("fi", 280, 1250), u("fs", 390, 1240), u("fi", 70, 1380), u("pi", 190, 1430), u("fs", 320, 1420),
        u("fi", 1760, 250), u("pi", 1880, 290, 1.1), u("fi", 1980, 270), u("fs", 1680, 400), u("fi", 1930, 470, 1.15), u("cb", 1790, 590, .95), u("fs", 1960, 620), u("fi", 1970, 800), u("fi", 1700, 800), u("mu", 1800, 790), u("pi", 1860, 920, 1.1), u("fi", 1740, 1030, 1.1), u("fi", 1960, 1060), u("re", 1820, 1130, .9), u("fs", 1680, 1190), u("fi", 1900, 1270, 1.1), u("pi", 1760, 1340), u("fs", 1980, 1370), u("fi", 1680, 1440, .9)], "", TUFTS[3]))
    write("element-4", element(4, TONES[4], [
        (330, use("f1", 150, 330)), (430, use("f2", 330, 430, .8)), u("ca", 330, 560), u("re", 190, 620), u("re", 300, 690, .8), u("ro", 60, 660, 1.2), (900, use("f2", 90, 900, 1)), u("te", 260, 1010, .95), u("fr", 390, 1060, .62), u("ro", 70, 1030), u("bo", 120, 1190), u("ro", 210, 1200, 1.3), u("ca", 350, 1260, .9), (1420, use("f2", 170, 1420, .9)),
        (290, use("f2", 1850, 290)), u("ro", 1700, 330), (640, use("f1", 1870, 660, 1.05)), u("bo", 1700, 690), u("ca", 1700, 860), u("ro", 1960, 800, 1.2), u("re", 1740, 1180), u("ro", 1650, 1060, .8), u("bo", 1960, 1210), (1400, use("f1", 1860, 1430, .8))],
        water([(1790, 880), (1900, 850), (2010, 900), (2000, 1010), (1900, 1060), (1780, 1030), (1740, 950)], "#B9C2AE", 14) + waves([(1830, 930, 60), (1890, 990, 60)]), TUFTS[4]))
    bottom(); sides()

def gulls(): return line("M250 560Q264 546 276 558Q290 546 304 560M330 520Q341 509 350 518Q361 509 372 520", IVORY, 5)

def bottom():
    """the shore where the way begins"""
    h = 1024
    sea = lambda y, c, a: path(f"M0 {y}C260 {y-70} 420 {y+60} 700 {y+20}S1120 {y-a} 1380 {y+10}S1800 {y+60} 2048 {y}V{h}H0Z", c)
    o = rect(0, 0, W, h, 0, MEADOW) + sea(420, "#9CB27A", 30) + sea(500, SAND, 40) + sea(560, "#EBDDB8", 40) + sea(600, SEA_L, 40) + sea(640, SEA, 44) + sea(760, SEA_D, 50)
    o += waves([(200, 720, 120), (520, 800, 140), (300, 900, 160), (1300, 730, 110), (1560, 820, 150), (1180, 930, 170), (1800, 930, 120), (700, 960, 120), (1800, 720, 90)])
    pier = path("M960 470L930 800H1118L1088 470Z", WOOD_L) + path("M1060 470L1082 800H1118L1088 470Z", WOOD) + line("".join(f"M{960-(y-470)*.09:.0f} {y}H{1088+(y-470)*.09:.0f}" for y in range(490, 800, 26)), WOOD_D, 4) + rect(926, 796, 196, 16, 4, WOOD_D) + "".join(rect(x - 9, 770, 18, 84, 5, WOOD_D) + rect(x - 9, 764, 18, 12, 5, GOLD) for x in (936, 1112))
    t = [u("cb", 250, 330), u("bo", 390, 350), u("bi", 100, 340), u("bi", 1960, 330), u("cb", 1780, 340, .9), u("ro", 1640, 430), u("bh", 420, 660, .95), u("sp", 1640, 830), u("bt", 740, 830, .9), u("ro", 130, 610, 1.4), u("ro", 220, 640), u("lo", 640, 480, .7)]
    write("bottom", o + pier + place_all(t + at_seams(SEAM, 0)), h)

# ---- beyond the way, for wide windows ---------------------------------------------------------------
SIDE_SEAM = [("bo", 120, 44, 1), ("bi", 260, 30, .9), ("ro", 480, 48, .9), ("bi", 700, 36, 1), ("bo", 880, 50, .9)]
GROWS = {1: ("bi", "bi", "bo", "ro", "cb", "bo", "sh"), 2: ("he", "he", "he", "bi", "ro", "sh", "st"), 3: ("fi", "fi", "pi", "fs", "fi", "mu", "lo"), 4: ("f2", "ro", "re", "ca", "bo", "f1", "ro")}

def side(k):
    """what grows beside an element, in loose rows; more in the forest"""
    rnd = random.Random(40 + k); things = []
    rows, columns = (9, 6) if k == 3 else (6, 3) if k == 4 else (7, 4)
    for j in range(rows):
        for i in range(columns):
            if rnd.random() < .2: continue
            x, y = (i + .5 + rnd.uniform(-.3, .3)) * SIDE / columns, 200 + (j + rnd.uniform(-.3, .3)) * (H - 330) / (rows - 1)
            # the tops of the highest trees would be cut off at the edge
            things.append(u(rnd.choice(GROWS[k]), x, max(y, 250), round(rnd.uniform(.8, 1.1), 2), SIDE))
    return rect(0, 0, SIDE, H, 0, MEADOW) + strata(TONES[k], k, w=SIDE) + grass(rnd, 26, TUFTS[k], 40, SIDE - 40) + place_all(things + at_seams(SIDE_SEAM, 0, H))

def sides():
    for k in TONES: write(f"side-{k}", side(k), w=SIDE)
    h = 1024
    sea = lambda y, c: path(f"M0 {y}C200 {y-50} 330 {y+46} 520 {y+14}S840 {y+50} {SIDE} {y}V{h}H0Z", c)
    o = rect(0, 0, SIDE, h, 0, MEADOW) + sea(420, "#9CB27A") + sea(500, SAND) + sea(560, "#EBDDB8") + sea(600, SEA_L) + sea(640, SEA) + sea(760, SEA_D)
    o += waves([(120, 730, 110), (620, 720, 130), (360, 830, 150), (820, 880, 110), (160, 940, 130), (600, 970, 120)])
    things = [u(*q, w=SIDE) for q in (("bi", 150, 330), ("cb", 330, 350, .9), ("bo", 470, 360), ("bi", 640, 300), ("ro", 560, 450), ("bo", 820, 350), ("bi", 930, 320), ("ro", 240, 620, 1.1), ("bt", 700, 790, .8))]
    write("side-bottom", o + place_all(things + at_seams(SIDE_SEAM, 0)), h, SIDE)

if __name__ == "__main__": all_elements()
