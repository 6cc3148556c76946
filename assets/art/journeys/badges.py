"""Writes Badges/*.svg: eighteen round event badges, each also as a grey outline, and three rims that fit over all."""
from kit import *

K = KEY
GREY, GREY_D, GREY_L = "#DCD7CA", "#8D897C", "#EBE7DC"

def leaf2(x, y, a, ln, w, light, dark, vein=None):
    """a two-tone leaf whose outline is marked"""
    return path(half_leaf(x, y, a, ln, w, 1) + half_leaf(x, y, a, ln, w, -1), light, K) + leaf(x, y, a, ln, w, light, dark, vein)

def frost():
    arm = line("M0 0V-146M0 -44L-26 -70M0 -44L26 -70M0 -84L-30 -114M0 -84L30 -114", IVORY, 15, K)
    arm += diamond(0, -146, 15, ICE, 1.15).replace("/>", K + "/>")
    return ring_of(arm, 6) + circ(0, 0, 25, ICE, K) + circ(0, 0, 13, "#2A6684") + ring_of(diamond(0, -52, 7, "#8FC3D2", 1.7), 6, 30)

def candle():
    o = gouges([(*pol(74, a, 0, -92), a, 34 if i % 2 else 24, 5) for i, a in enumerate(range(-205, 30, 23))], GOLD_L)
    o += path("M-118 104Q-118 82 -90 82H90Q118 82 118 104Q104 142 0 142S-104 142 -118 104Z", GOLD, K) + path("M20 82H90Q118 82 118 104Q104 142 0 142Q60 128 20 82Z", GOLD_D) + path("M-112 102Q-108 90 -90 90H60Q-60 94 -112 102Z", GOLD_L)
    o += path("M112 92C160 70 170 122 116 120", extra=stroke(GOLD_D, 13) + K)
    o += path("M-38 96V-36Q-38 -46 -28 -46H28Q38 -46 38 -36V96Q0 108 -38 96Z", IVORY, K) + path("M12 -46H28Q38 -46 38 -36V96Q26 102 10 102Z", "#D9C79C")
    o += path("M-38 -20V-36Q-38 -46 -28 -46H28Q38 -46 38 -36V10Q38 20 31 20T24 10V-4Q24 -12 17 -12T10 -4V24Q10 34 2 34T-6 24V-6Q-6 -16 -16 -16T-28 -4V14Q-28 22 -33 20T-38 6Z", "#FFFDF4")
    o += line("M0 -46V-66", INK, 6)
    o += path("M0 -160C10 -134 32 -116 32 -88C32 -68 18 -56 0 -56S-32 -68 -32 -88C-32 -112 -8 -130 0 -160Z", GOLD, K) + path("M0 -160C10 -134 32 -116 32 -88C32 -68 18 -56 0 -56C24 -80 14 -120 0 -160Z", CORAL)
    return o + path("M0 -116C6 -102 16 -94 16 -80C16 -68 10 -62 0 -62S-16 -68 -16 -80C-16 -94 -4 -100 0 -116Z", "#FFF6DC")

def wreath():
    o = circ(0, -6, 100, "none", stroke("#6B4A1E", 10))
    for i in range(22):
        a = i * 360 / 22 + 90 + 8
        x, y = pol(100, a, 0, -6)
        o += leaf2(x, y, a + 90 + 40, 50, 16, "#5E9A5E", "#35704A") + leaf2(x, y, a + 90 - 40, 50, 16, "#7DB07A", "#47875A")
    for a in (-150, -100, -52, -8, 42, 140, 188):
        x, y = pol(100 + (6 if a % 3 else -8), a, 0, -6); o += circ(x, y, 13, "#C4342B", K) + circ(x - 4, y - 4, 4, "#F0A08E")
    bow = path("M-10 92C-40 130 -50 144 -66 160L-40 158L-28 172C-14 150 0 124 4 96Z", "#A32A24", K) + path("M10 92C40 130 50 144 66 160L40 158L28 172C14 150 0 124 -4 96Z", "#8C211E", K)
    bow += path("M0 94C-30 56 -76 54 -78 84S-32 128 0 94Z", "#D0433A", K) + path("M0 94C30 56 76 54 78 84S32 128 0 94Z", "#A32A24", K) + path("M-18 92C-34 76 -58 74 -60 86S-36 104 -18 92Z", "#A32A24") + path("M18 92C34 76 58 74 60 86S36 104 18 92Z", "#7A1C1A")
    return o + bow + rect(-15, 78, 30, 32, 9, "#D0433A", K) + path("M4 78H6Q15 78 15 87V101Q15 110 6 110H2Z", "#A32A24")

def garland():
    """a wreath of meadow flowers, for spring and summer"""
    def flower(x, y, r, petals, light, dark, heart, turn=0):
        petal = path(f"M0 0C{n(-r*.5)} {n(-r*.45)} {n(-r*.42)} {n(-r)} 0 {n(-r)}S{n(r*.5)} {n(-r*.45)} 0 0Z", light, K) + path(f"M0 0C{n(r*.5)} {n(-r*.45)} {n(r*.42)} {n(-r)} 0 {n(-r)}Q{n(r*.14)} {n(-r*.5)} 0 0Z", dark)
        return at(ring_of(petal, petals, turn) + circ(0, 0, r * .3, heart, K) + circ(-r * .07, -r * .08, r * .12, "#FFF6DC"), x, y)
    o = circ(0, 0, 108, "none", stroke("#4C7F45", 10))
    for i in range(20):
        a = i * 18 + 9
        x, y = pol(108, a)
        o += leaf2(x, y, a + 90 + 42, 60, 18, "#7DB07A", "#47875A") + leaf2(x, y, a + 90 - 42, 60, 18, "#5E9A5E", "#35704A")
    kinds = (("#FFFDF4", "#D9E2DC", GOLD, 9, 50), ("#EE8C74", "#C9543F", GOLD_L, 5, 46), ("#F7D77A", GOLD, "#8A5A1E", 6, 42))
    for i in range(9):
        light, dark, heart, petals, r = kinds[i % 3]
        x, y = pol(108, i * 40 - 90)
        o += flower(x, y, r, petals, light, dark, heart, i * 17)
    return o

def bird():
    o = line("M-150 108C-80 96 40 96 152 116", "#6B4A1E", 13, K) + leaf2(104, 108, -48, 56, 18, "#7DB07A", LEAF_D) + leaf2(-112, 102, -128, 46, 15, "#7DB07A", LEAF_D) + leaf2(-74, 100, 118, 44, 15, "#7DB07A", LEAF_D)
    o += line("M-16 92V106M18 92V106", "#6B4A1E", 7)
    o += path("M-62 22L-152 58Q-164 68 -148 74L-40 66Z", "#163A49", K)
    o += path("M92 -64C82 -118 10 -122 -6 -76C-20 -46 -66 -16 -94 32C-72 82 -26 102 22 92C72 82 104 36 92 -64Z", "#2B5566", K)
    o += path("M92 -64C98 22 70 78 20 92C-2 96 -22 92 -36 86C4 62 22 24 34 -14C44 -50 74 -64 92 -64Z", CORAL, K) + path("M92 -58C98 22 70 78 20 92C-2 96 -22 92 -36 86C30 82 78 20 80 -66Z", "#C9543F")
    o += path("M0 -44C-34 -34 -94 8 -136 52C-84 64 -22 50 8 8C20 -10 18 -32 0 -44Z", "#163A49", K) + gouges([(-14, -20, 146, 104, 7), (-2, -2, 153, 100, 7), (-2, 18, 161, 84, 6)], IVORY)
    o += path("M90 -78L120 -62L93 -48Z", GOLD, K) + path("M92 -62L120 -62L93 -48Z", GOLD_D)
    return o + circ(60, -72, 10, IVORY) + circ(61, -72, 6, "#0B1A20", K)

def fish():
    o = path("M104 6C124 -16 146 -52 162 -58C164 -28 156 -8 146 8C158 24 166 48 160 72C142 66 120 36 104 14Z", CORAL, K) + path("M146 8C158 24 166 48 160 72C142 66 120 36 104 14Z", "#C9543F")
    o += path("M-30 -50C-10 -88 34 -92 54 -84L50 -36Z", CORAL, K) + path("M-6 52C0 76 22 92 40 92L40 44Z", "#C9543F", K)
    o += path("M-156 10C-128 -36 -74 -56 -16 -56C44 -56 88 -28 118 4C90 42 44 62 -16 62C-76 62 -128 48 -156 10Z", "#DDEBEA", K)
    o += path("M-156 10C-128 48 -76 62 -16 62C44 62 90 42 118 4C70 26 20 32 -36 32C-90 32 -130 24 -156 10Z", "#9CC3C9")
    o += path("M-16 -56C44 -56 88 -28 118 4C80 -18 30 -30 -24 -32S-104 -30 -140 -10C-110 -40 -66 -56 -16 -56Z", "#5E93A0")
    o += line("M-74 -42C-54 -20 -54 24 -76 50", "#5E93A0", 7, K)
    sc = "".join(f"M{x} {y-11}A11 11 0 0 1 {x} {y+11}" for x, y in ((-30, -12), (-30, 12), (0, -24), (0, 0), (0, 24), (30, -12), (30, 12), (60, 0), (58, -22), (58, 20), (84, 4)))
    o += line(sc, "#7FAFB8", 5, K) + path("M-56 10C-34 2 -22 14 -10 34C-32 38 -52 30 -56 10Z", CORAL, K)
    return o + circ(-108, -8, 12, IVORY) + circ(-108, -8, 8, INK, K) + line("M-152 12Q-136 20 -122 18", "#5E93A0", 5)

def apple():
    o = line("M4 -72C4 -106 16 -128 34 -140", "#6B4A1E", 13, K) + leaf2(10, -96, -160, 104, 34, "#7DB07A", LEAF_D, "#CFE0B4")
    o += path("M0 -66C-34 -94 -128 -92 -128 8C-128 90 -72 146 -34 146C-18 146 -12 138 0 138S18 146 34 146C72 146 128 90 128 8C128 -92 34 -94 0 -66Z", "#C4342B", K)
    o += path("M70 -82C112 -72 128 -36 128 8C128 90 72 146 34 146C18 146 12 138 0 138C70 130 110 40 70 -82Z", "#93241F")
    o += path("M-100 6C-102 -38 -78 -62 -50 -62C-72 -44 -84 -20 -86 14Q-94 24 -100 6Z", "#EC8A75") + path("M-34 -66Q0 -42 36 -68Q20 -74 0 -60Q-18 -74 -34 -66Z", "#93241F")
    return o

def mushroom():
    o = path("M-150 118C-100 96 -40 108 0 104S110 96 152 120Q100 150 0 150T-150 118Z", "#4F8C5C", K)
    o += path("M46 120C50 84 48 60 44 44H92C88 60 92 84 100 118Q72 130 46 120Z", CREAM, K) + path("M76 44H92C88 60 92 84 100 118Q90 124 78 124C80 90 80 70 76 44Z", "#D4BC8A")
    o += path("M20 50C24 4 116 0 122 46Q72 66 20 50Z", "#C4342B", K) + path("M86 14C108 18 120 30 122 46Q104 54 84 56Q98 36 86 14Z", "#93241F") + circ(54, 30, 8, IVORY) + circ(82, 38, 6, IVORY)
    o += path("M-66 122C-54 66 -56 14 -62 -20H10C2 14 2 70 18 122Q-24 142 -66 122Z", CREAM, K) + path("M-12 -20H10C2 14 2 70 18 122Q2 130 -18 130C-6 80 -6 30 -12 -20Z", "#D4BC8A")
    o += path("M-66 16Q-26 40 14 14L10 34Q-26 56 -62 36Z", "#F8F0DC") 
    o += path("M-138 -12C-140 -104 -80 -148 -22 -148S92 -104 86 -16Q-22 34 -138 -12Z", "#C4342B", K) + path("M22 -140C64 -124 88 -84 86 -16Q48 2 6 6C50 -40 54 -100 22 -140Z", "#93241F")
    for x, y, r in ((-62, -88, 18), (-2, -104, 14), (-22, -48, 17), (-98, -40, 13), (46, -66, 13), (44, -18, 9), (-64, -12, 8)): o += circ(x, y, r, IVORY, K if r > 12 else "")
    return o

def bell():
    o = path("M-18 -104A26 26 0 1 1 18 -104", extra=stroke(GOLD_D, 13) + K)
    o += circ(8, 118, 27, GOLD_D, K) + path("M-8 96A27 27 0 0 0 -12 134Q-14 110 4 94Z", GOLD)
    o += path("M0 -112C-58 -112 -74 -66 -78 -12C-82 42 -96 66 -126 88Q-132 108 -112 110H112Q132 108 126 88C96 66 82 42 78 -12C74 -66 58 -112 0 -112Z", GOLD, K)
    o += path("M24 -108C60 -98 74 -58 78 -12C82 42 96 66 126 88Q132 108 112 110H40C64 40 60 -50 24 -108Z", GOLD_D) + path("M-14 -98C-50 -88 -58 -48 -60 -8C-62 30 -72 58 -88 78C-64 66 -44 40 -40 -10C-38 -50 -32 -80 -14 -98Z", GOLD_L)
    o += line("M-90 62Q0 80 90 62", "#8A5E1E", 6, K) + line("M-76 -14Q0 2 76 -14", "#8A5E1E", 5)
    o += path("M0 -96C-36 -134 -88 -130 -84 -98S-30 -70 0 -96Z", "#D0433A", K) + path("M0 -96C36 -134 88 -130 84 -98S30 -70 0 -96Z", "#A32A24", K) + path("M-8 -90L-50 -44L-24 -46L-14 -26L6 -84Z", "#D0433A", K) + path("M8 -90L50 -44L24 -46L14 -26L-6 -84Z", "#A32A24", K)
    return o + circ(0, -96, 15, "#D0433A", K)

def kite():
    tail = "M-22 76C-24 104 0 110 -10 128S-58 112 -76 128S-104 134 -112 118"
    a, b, c, d, m = (56, -150), (130, -40), (-22, 76), (-68, -82), (30, -52)
    p = lambda *q: "M" + "L".join(f"{x} {y}" for x, y in q) + "Z"
    cloud = path("M-140 -96A22 22 0 0 1 -104 -118A28 28 0 0 1 -52 -112A18 18 0 0 1 -46 -84H-132Q-142 -86 -140 -96Z", IVORY)
    o = at(cloud, -18, 28, .8) + at(cloud, 176, 166, .84) + line(tail, IVORY, 6, K)
    o += path(p(a, b, c, d), CORAL, K) + path(p(a, b, m), GOLD) + path(p(b, c, m), "#B53F35") + path(p(d, a, m), "#FBE9BF")
    o += line(f"M{a[0]} {a[1]}L{c[0]} {c[1]}M{d[0]} {d[1]}L{b[0]} {b[1]}", "#6B3A2A", 6, K)
    for x, y, t in ((-8, 112, 70), (-48, 116, -6), (-92, 131, 4)): o += at(path("M0 0L-20 -14V14Z", GOLD_L, K) + path("M0 0L20 -14V14Z", GOLD, K), x, y, 1, t)
    return at(o, -6, 6, 1.08)

def lantern():
    o = path("M-40 -112A40 34 0 0 1 40 -112", extra=stroke("#1A2A33", 11) + K)
    o += path("M-70 96L-58 -52H58L70 96Z", "#F4CB72", K) + path("M22 96L18 -52H58L70 96Z", "#DDA248") + path("M0 78C-26 66 -26 34 0 0C26 34 26 66 0 78Z", "#FFF9E6", K) + path("M0 78C-12 70 -12 52 0 34C12 52 12 70 0 78Z", CORAL) + rect(-14, 74, 28, 22, 4, IVORY)
    o += line("M-70 96L-58 -52M70 96L58 -52M-24 96L-20 -52M24 96L20 -52", "#1A2A33", 9, K)
    o += path("M-82 -48Q-64 -100 -22 -108H22Q64 -100 82 -48Z", "#24404C", K) + path("M10 -108H22Q64 -100 82 -48H30Q32 -86 10 -108Z", "#142A34") + path("M-66 -58Q-50 -92 -20 -98Q-40 -80 -46 -58Z", "#4F7380")
    o += rect(-84, 90, 168, 22, 8, "#24404C", K) + rect(20, 90, 64, 22, 8, "#142A34") + rect(-60, 112, 120, 16, 6, "#142A34", K) + rect(-64, -58, 128, 12, 5, GOLD) + rect(-76, 94, 90, 5, 2.5, "#4F7380")
    return gouges([(*pol(112, a, 0, 24), a, 34, 6) for a in (-180, -160, -20, 0, 160, 20, 180 + 40, -40)], GOLD_L) + o

def acorn():
    def one(x, y, t, k):
        o = path("M-46 -8C-52 54 -34 88 -8 100L0 112L8 100C34 88 52 54 46 -8Z", "#C98F45", K) + path("M14 -8H46C52 54 34 88 8 100L0 112C24 64 26 30 14 -8Z", "#98632B") + path("M-32 4C-32 40 -22 60 -12 76C-16 50 -18 30 -16 4Z", "#EBC07A")
        o += path("M-58 -4C-62 -46 -30 -62 0 -62S62 -46 58 -4Q0 16 -58 -4Z", "#8A5A33", K) + path("M22 -58C48 -50 60 -32 58 -4Q40 2 22 4Q40 -30 22 -58Z", "#5E3B22")
        o += gouges([(x_, y_, 60, 13, 3) for x_, y_ in ((-42, -24), (-26, -40), (-24, -14), (-8, -50), (-6, -26), (10, -42), (12, -16))], "#C08F5A") + line("M0 -60Q-2 -78 8 -90", "#5E3B22", 11, K)
        return at(o, x, y, k, t)
    lobes = [(0, 0), (-20, -20), (-46, -14), (-44, -44), (-70, -58), (-48, -80), (-58, -108), (-28, -112), (-18, -142), (0, -156), (18, -142), (28, -112), (58, -108), (48, -80), (70, -58), (44, -44), (46, -14), (20, -20)]
    lf = path(blob(lobes), "#7FA95E", K) + path(blob(lobes[9:] + [(0, 0)], False) + "Z", "#54824A") + line("M0 4V-132M0 -40L-30 -56M0 -40L30 -56M0 -78L-28 -94M0 -78L28 -94", "#D5E0A8", 5)
    return at(lf, 8, -4, 1.02, -38) + at(lf, 12, -2, .9, 46) + one(-46, 12, 14, 1.05) + one(56, 26, -16, .95)

def berry():
    o = line("M-6 -150C-10 -100 0 -60 -40 10M-4 -96C16 -60 40 -40 54 -8M-8 -60C0 0 4 30 6 60", "#6B4A1E", 9, K)
    for x, y, a, l in ((-6, -126, -30, 104), (-8, -112, 200, 100), (6, -84, 8, 92), (-14, -60, 168, 92)): o += leaf2(x, y, a, l, 34, "#6FA36B", LEAF_D, "#CFE0B4")
    def b(x, y, r): return disc(x, y, r, "#4B5C9E", "#2E3A70", 1).replace("/>", K + "/>", 1) + path(blob([pol(r * (.42 if i % 2 else .26), i * 36 + 18, x + r * .08, y + r * .1) for i in range(10)]), "#222B56", K) + path(gouge(*pol(r * .78, 195, x, y), -62, r * .6, r * .12), "#A9B5DC")
    return at(o + b(-62, 34, 54) + b(62, 28, 52) + b(2, 92, 56), -2, 4, .93)

def sun():
    o = ring_of(path("M-27 -86Q0 -96 27 -86L0 -160Z", "#FBE9BF", K) + path("M0 -90Q14 -92 27 -86L0 -160Z", "#E9B95C"), 10) + ring_of(path("M-13 -88L0 -134L13 -88Z", GOLD), 10, 18)
    o += circ(0, 0, 88, "#F4CF7F", K) + path("M20 -85.7A88 88 0 0 1 20 85.7C10 64 14 44 18 28L-4 24L12 -16C10 -40 12 -62 20 -85.7Z", "#DDA248")
    o += line("M-50 -10Q-32 8 -14 -10M26 -10Q42 8 58 -10M-24 42Q2 62 28 42", "#7A4A1C", 7, K)
    return o + circ(-46, 24, 10, "#EFA583", op(.8)) + circ(54, 24, 10, "#C98345", op(.8))

def moon():
    o = path("M26 -134C-50 -140 -124 -78 -124 6S-56 146 24 142C80 138 118 104 134 62C104 86 62 92 26 70C-10 48 -24 4 -12 -44C-4 -84 8 -108 26 -134Z", "#F6E3B4", K)
    o += path("M24 142C80 138 118 104 134 62C104 86 62 92 26 70C-10 48 -24 4 -12 -44C-40 20 -20 110 24 142Z", "#D9B25E")
    o += line("M-92 -14Q-74 2 -56 -12M-62 58Q-44 76 -22 66", "#7A4A1C", 7, K) + path("M-12 -44C-18 -20 -18 -4 -12 16L4 24L-6 34Q-22 10 -12 -44Z", "#F6E3B4")
    def st(x, y, r): return path("".join(f"M{n(x)} {n(y)}L{n(pol(r*.3,a-45,x,y)[0])} {n(pol(r*.3,a-45,x,y)[1])}L{n(pol(r,a,x,y)[0])} {n(pol(r,a,x,y)[1])}L{n(pol(r*.3,a+45,x,y)[0])} {n(pol(r*.3,a+45,x,y)[1])}Z" for a in (-90, 0, 90, 180)), GOLD_L, K if r > 20 else "")
    return o + st(70, -56, 44) + st(112, 10, 24) + st(40, 14, 18) + st(118, -112, 16)

def anchor():
    o = circ(0, -112, 27, "none", stroke("#F4ECD8", 15) + K) + path("M14 -89A27 27 0 0 0 24 -124", extra=stroke("#C9B78C", 7))
    o += path("M-128 36L-146 88L-92 78L-104 66C-84 100 -48 120 0 124C48 120 84 100 104 66L92 78L146 88L128 36L86 62L102 60C84 82 50 94 0 96C-50 94 -84 82 -102 60L-86 62Z", "#F4ECD8", K)
    o += path("M0 96C50 94 84 82 102 60L86 62L128 36L146 88L92 78L104 66C84 100 48 120 0 124Z", "#C9B78C")
    o += rect(-13, -86, 26, 204, 9, "#F4ECD8", K) + rect(3, -84, 10, 200, 5, "#C9B78C") + rect(-72, -62, 144, 23, 11, "#F4ECD8", K) + path("M3 -47H70Q60 -39 60 -39H3Z", "#C9B78C")
    rope = "M20 -132C70 -150 96 -110 62 -78C30 -50 -46 -40 -48 -4C-50 30 50 26 46 66C44 92 -10 92 -44 128"
    return o + line(rope, "#7A4E22", 19) + line(rope, GOLD, 13) + at(line(rope, GOLD_L, 3.5), -2, -2)

def star():
    def facets(k, r, q, a, b, off=0, mark=False):
        o = ""
        pts = "M" + "L".join(" ".join(n(v) for v in pol(r if i % 2 == 0 else q, off - 90 + i * 180 / k)) for i in range(2 * k)) + "Z"
        if mark: o += path(pts, a, K)
        for i in range(k):
            t = off - 90 + i * 360 / k
            for s in (-1, 1):
                x, y = pol(r, t); x1, y1 = pol(q, t + s * 180 / k)
                o += path(f"M0 0L{n(x1)} {n(y1)}L{n(x)} {n(y)}Z", a if math.cos(math.radians(t + s * 90 + 135)) > 0 else b)
        return o
    return facets(8, 112, 56, "#CFE6E4", "#7FB3B8", 22.5) + facets(8, 156, 58, "#FBE9BF", GOLD, 0, True) + circ(0, 0, 22, GOLD_D, K) + circ(0, 0, 13, "#FBE9BF")

def cottage():
    """a light in the longest night"""
    def spruce(x, y, k):
        o = path("M0 -150L-30 -92H-18L-48 -42H-30L-62 8H62L30 -42H48L18 -92H30Z", "#3F8463", K) + path("M0 -150L30 -92H18L48 -42H30L62 8H0Z", "#2A6450")
        return at(o + path("M0 -150L-24 -103Q-8 -112 0 -104T24 -103Z", IVORY), x, y, k)
    o = spruce(-112, 92, .96) + spruce(112, 92, .8)
    o += rect(34, -118, 30, 62, 3, "#7A3A34", K) + rect(30, -126, 38, 16, 6, IVORY)
    o += path("M-76 112V-12L0 -84L76 -12V112Z", "#B5443A", K) + path("M30 112V-56L76 -12V112Z", "#86302B") + line("M-54 -20V112M54 -20V112", "#8F342D", 4)
    o += path("M0 -124L-116 -14Q-122 8 -98 8L0 -84L98 8Q122 8 116 -14Z", IVORY, K) + path("M0 -124L116 -14Q122 8 98 8L0 -84Z", "#BFD3DC")
    o += rect(-42, -10, 84, 88, 6, IVORY, K) + rect(-33, -1, 66, 70, 2, "#F9D37A", K) + path("M33 -1V69H-10Z", "#EDB24E") + line("M0 -1V69M-33 32H33", IVORY, 8, K)
    o += path("M-160 112C-110 84 -50 96 0 98S110 84 160 112Q120 152 0 152T-160 112Z", IVORY, K) + path("M160 112Q120 152 0 152Q90 134 100 96Q140 98 160 112Z", "#BFD3DC") + path("M-36 97H36L62 138Q0 146 -62 138Z", "#F9D37A", op(.55))
    return o + "".join(circ(x, y, r, GOLD_L) for x, y, r in ((-84, -118, 6), (-44, -146, 4), (96, -104, 5), (126, -62, 4), (-132, -70, 4), (6, -158, 5)))

BADGES = {"frost": (frost, "#2A6684"), "candle": (candle, "#123442"), "wreath": (wreath, "#F0E2BF"), "garland": (garland, "#2F7F86"), "bird": (bird, "#B9DADC"), "fish": (fish, "#1F5666"), "apple": (apple, "#EFDFB0"),
          "mushroom": (mushroom, "#1F5644"), "bell": (bell, "#6B2348"), "kite": (kite, "#6FB0C4"), "lantern": (lantern, "#4B5A86"), "acorn": (acorn, "#EBD096"), "berry": (berry, "#F3CFAE"),
          "sun": (sun, "#B9503C"), "moon": (moon, "#1B3558"), "anchor": (anchor, "#1F6290"), "star": (star, "#0F4A3F"),
          "cottage": (cottage, "#35306B")}

def face(ground):
    ray = mix(ground, "#FFFFFF", .11) if lum(ground) < .35 else mix(ground, "#8A5A1E", .12)
    d = "".join(gouge(*pol(104 + 26 * (i % 2), i * 9, 256, 256), i * 9, 88 - 26 * (i % 2), 5) for i in range(40))
    return circ(256, 264, 214, "#1A1408", op(.28)) + circ(256, 256, 214, IVORY) + circ(256, 256, 204, GOLD) + circ(256, 256, 196, ground) + path(d, ray)

def grey_face(): return circ(256, 264, 214, "#1A1408", op(.12)) + circ(256, 256, 214, GREY_L) + circ(256, 256, 204, "#BDB8AA") + circ(256, 256, 198, GREY)

# ---- rims: they cover the badge's own edge ------------------------------------
def ring_path(r, q): return f"M{256-r} 256A{r} {r} 0 1 1 {256+r} 256A{r} {r} 0 1 1 {256-r} 256ZM{256-q} 256A{q} {q} 0 1 0 {256+q} 256A{q} {q} 0 1 0 {256-q} 256Z"

def rim(kind):
    """bronze: a turned band; silver: a row of pearls between two bands; gold: two laurel twigs and a stone"""
    base, light, dark, deep = {"bronze": ("#B8753F", "#E8B684", "#834A24", "#5A3018"), "silver": ("#AEBCC0", "#F2F7F6", "#74868D", "#46565E"), "gold": (GOLD, "#FBE3A6", "#A8752A", "#6E4812")}[kind]
    P = lambda r, a: pol(r, a, 256, 256)
    def arc(r, a, b): return f"M{n(P(r,a)[0])} {n(P(r,a)[1])}A{r} {r} 0 0 1 {n(P(r,b)[0])} {n(P(r,b)[1])}"
    def band(r, q): return path(ring_path(r, q), deep) + path(ring_path(r - 2.5, q + 2.5), base) + line(arc(r - 6, 160, 290), light, 4) + line(arc(q + 6, -20, 110), light, 3) + line(arc(r - 6, -20, 110) + arc(q + 6, 160, 290), dark, 4)
    def stone(a, c, k=1):
        x, y = P(218, a)
        return at(circ(1, 4, 23, deep) + circ(0, 0, 22, light) + circ(0, 0, 17.5, dark) + diamond(0, 0, 14, mix(c, "#000000", .3), 1.1) + path("M0 -15.4L-14 0H14Z", c) + path("M0 -15.4L-14 0H-4Z", mix(c, "#FFFFFF", .45)), x, y, k)
    if kind == "bronze":
        return at(path(ring_path(238, 194), SHADOW, op(.3)), 0, 8) + band(238, 192) + path("".join(gouge(*P(206, i * 7.5), i * 7.5 + 42, 26, 5) for i in range(48)), dark) + path("".join(gouge(*P(206, i * 7.5 + 2), i * 7.5 + 44, 20, 2.4) for i in range(48)), light)
    if kind == "silver":
        o = at(path(ring_path(248, 194), SHADOW, op(.3)), 0, 7) + path(ring_path(248, 192), deep)
        for i in range(56):
            x, y = P(225, i * 360 / 56); o += circ(x, y, 11, base) + circ(x - 2.5, y - 3, 5.5, light)
        return o + band(248, 235) + band(214, 192) + stone(-90, "#4F93C4") + stone(90, "#4F93C4")
    o = at(path(ring_path(236, 194), SHADOW, op(.3)), 0, 10) + path(ring_path(234, 206), deep) + band(214, 192)
    for s in (-1, 1):
        for i in range(15):
            a = 90 - s * (7 + i * 11.2)
            x, y = P(225, a); t = a - s * 90
            for q in (-1, 1): o += leaf(x, y, t + q * 27, 43, 14, light, "#C08A30")
    return o + stone(-90, "#B83E78", 1.15) + at(path("M0 0C-20 -22 -44 -18 -42 0S-20 20 0 0Z", light) + path("M0 0C20 -22 44 -18 42 0S20 20 0 0Z", base) + circ(0, 0, 10, dark) + circ(-1, -2, 8, light), *P(224, 90))

def all_badges():
    for k, (f, ground) in BADGES.items():
        s = f()
        save("Badges/" + k, 512, 512, face(ground) + at(coloured(s), 256, 256))
        save("Badges/" + k + "-grey", 512, 512, grey_face() + at(outlined(s, GREY_D, GREY_L, 5 if k in ("wreath", "garland") else 8), 256, 256))
    for k in ("bronze", "silver", "gold"):
        save("Badges/rim-" + k, 512, 512, rim(k))
        # in one piece, for rows of small badges
        save("Badges/moon-" + k, 512, 512, face(BADGES["moon"][1]) + at(coloured(moon()), 256, 256) + rim(k))

if __name__ == "__main__": all_badges()
