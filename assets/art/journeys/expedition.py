"""Writes expedition/*.svg: coins, gifts, chests for seven days, the streak meter, and what one can buy. All 256 square but the meter."""
from kit import *
from ui import SUIT

# ---- coins ----------------------------------------------------------------------
def big_coin(r=104):
    o = circ(r * .07, r * .16, r, SHADOW, op(.24)) + circ(0, r * .1, r, "#8A5E1E") + circ(0, 0, r, GOLD_L) + path(f"M{n(r*.7071)} {n(-r*.7071)}A{r} {r} 0 0 1 {n(-r*.7071)} {n(r*.7071)}L{n(-r*.6)} {n(r*.6)}A{n(r*.85)} {n(r*.85)} 0 0 0 {n(r*.6)} {n(-r*.6)}Z", "#C08A30")
    o += circ(0, 0, r * .83, "#B07A28") + circ(r * .015, r * .03, r * .8, GOLD) + circ(0, r * .02, r * .68, "none", stroke("#EBC26E", r * .03))
    return o + emblem(r) + path(f"M{n(-r*.93)} {n(-r*.06)}A{n(r*.93)} {n(r*.93)} 0 0 1 {n(-r*.3)} {n(-r*.88)}", extra=stroke("#FFFBEA", r * .045))

def emblem(r):
    """the sun of the card backs, struck into gold"""
    y = r * .02
    rays = lambda c, dx: path("".join(gouge(*pol(r * .29, a, dx, y + dx), a, r * (.33 if i % 2 else .25), r * .075) for i, a in enumerate(range(0, 360, 30))), c)
    return rays("#A8752A", r * .022) + rays("#FBE3A6", 0) + circ(r * .022, y + r * .022, r * .22, "#A8752A") + circ(0, y, r * .22, "#FBE3A6") + path(f"M0 {n(y-r*.22)}A{n(r*.22)} {n(r*.22)} 0 0 1 0 {n(y+r*.22)}Z", "#E3B457")

def pile(x, y, k, r=46):
    """k coins on each other"""
    h, ry = 15, r * .36
    o = ""
    for i in range(k):
        dx = (0, 3, -2, 2, -3)[i % 5]; yy = y - i * h
        o += path(f"M{n(x+dx-r)} {n(yy-h)}V{n(yy)}A{r} {n(ry)} 0 0 0 {n(x+dx+r)} {n(yy)}V{n(yy-h)}Z", "#A8752A") + path(f"M{n(x+dx-r)} {n(yy-h)}V{n(yy)}A{r} {n(ry)} 0 0 0 {n(x+dx-r*.1)} {n(yy+ry)}V{n(yy-h)}Z", "#D29A3A") + ell(x + dx, yy - h, r, ry, GOLD_L)
    t = y - k * h
    return o + ell(x + dx, t + 1, r * .8, ry * .76, GOLD) + ell(x + dx, t + 1, r * .3, ry * .28, "#FBE3A6")

def stack(): return ground(8, 4, 112, 17) + pile(-52, -14, 8) + pile(54, -18, 5) + pile(2, 0, 3) 

def bag():
    c, l, d = "#A9663F", "#C98A5C", "#7A4429"
    o = ground(8, 0, 106, 17)
    o += path("M-26 -160C-56 -196 -54 -212 -34 -208C-18 -204 -12 -216 2 -214C14 -212 22 -204 36 -208C58 -212 56 -192 28 -160Z", l) + path("M6 -160C14 -180 12 -200 2 -214C14 -212 22 -204 36 -208C58 -212 56 -192 28 -160Z", d)
    o += path("M-28 -152C-96 -112 -112 -54 -100 -22C-92 0 -60 4 0 4S92 0 100 -22C112 -54 96 -112 28 -152Z", c) + path("M28 -152C96 -112 112 -54 100 -22C92 0 60 4 20 4C66 -30 70 -96 12 -152Z", d)
    o += path("M-30 -140C-76 -104 -92 -60 -84 -30C-72 -44 -66 -100 -16 -142Z", l) + rect(-36, -166, 72, 18, 9, GOLD) + rect(4, -166, 32, 18, 9, GOLD_D) + line("M22 -152C50 -144 46 -120 62 -112M18 -150C34 -130 26 -116 34 -102", GOLD_D, 6)
    o += at(circ(0, 3, 41, d) + circ(0, 0, 41, GOLD_L) + circ(0, 0, 34, GOLD) + emblem(46), -6, -66)
    return o + flat_coin(-72, -6, 26, 10, 8) + flat_coin(80, -2, 26, 10, 8) + flat_coin(50, 6, 26, 10, 8)

# ---- gifts -----------------------------------------------------------------------------
def gift(w, h, c, rib, opened=False, rich=0):
    """a box with lid and bow; rich adds ornament"""
    d, l = mix(c, "#0A1218", .3), mix(c, "#FFFFFF", .18); rd, rl = mix(rib, "#5A3410", .32), mix(rib, "#FFFFFF", .4)
    lw, lh = w + 18, h * .24
    o = ground(8, 0, w * .6, 15)
    body = rect(-w / 2, -h, w, h, 7, c) + path(f"M{n(w*.2)} {n(-h)}H{n(w/2)}V-7Q{n(w/2)} 0 {n(w/2-7)} 0H{n(w*.2)}Z", d)
    if rich:                                                 # a sprinkled pattern, gold on the grandest
        for i, (x, y) in enumerate(((-.4, .24), (-.25, .24), (-.325, .44), (-.4, .64), (-.25, .64), (.25, .24), (.4, .24), (.325, .44), (.25, .64), (.4, .64))):
            body += diamond(w * x, -h * y, w * .026 * rich, (GOLD_L if x < 0 else GOLD) if rich > 1 else (mix(c, "#FFFFFF", .34) if x < 0 else mix(d, "#FFFFFF", .22)), 1.25)
    body += rect(-w * .09, -h, w * .18, h, 0, rib) + rect(w * .03, -h, w * .06, h, 0, rd)
    lid = rect(-lw / 2, -lh, lw, lh, 7, l) + path(f"M{n(w*.2)} {n(-lh)}H{n(lw/2-7)}Q{n(lw/2)} {n(-lh)} {n(lw/2)} {n(7-lh)}V-7Q{n(lw/2)} 0 {n(lw/2-7)} 0H{n(w*.2)}Z", mix(c, "#0A1218", .14)) + rect(-w * .1, -lh, w * .2, lh, 0, rl) + rect(w * .03, -lh, w * .07, lh, 0, rib)
    if rich > 1: lid += rect(-lw / 2, -9, lw, 6, 2, GOLD)
    b = w * .3
    bow = path(f"M0 0C{n(-b*.5)} {n(-b*1.1)} {n(-b*1.6)} {n(-b*.9)} {n(-b*1.36)} {n(-b*.26)}S{n(-b*.3)} {n(b*.12)} 0 0Z", rib) + path(f"M{n(-b*.2)} {n(-b*.08)}C{n(-b*.5)} {n(-b*.66)} {n(-b*1.16)} {n(-b*.62)} {n(-b*1.06)} {n(-b*.28)}S{n(-b*.5)} {n(b*.02)} {n(-b*.2)} {n(-b*.08)}Z", rd)
    bow += path(f"M0 0C{n(b*.5)} {n(-b*1.1)} {n(b*1.6)} {n(-b*.9)} {n(b*1.36)} {n(-b*.26)}S{n(b*.3)} {n(b*.12)} 0 0Z", rib) + path(f"M{n(b*.2)} {n(-b*.08)}C{n(b*.5)} {n(-b*.66)} {n(b*1.16)} {n(-b*.62)} {n(b*1.06)} {n(-b*.28)}S{n(b*.5)} {n(b*.02)} {n(b*.2)} {n(-b*.08)}Z", rd) + rect(-b * .24, -b * .3, b * .48, b * .42, b * .12, rl) + rect(b * .04, -b * .3, b * .2, b * .42, b * .1, rib)
    if not opened: return o + body + at(lid + at(bow, 0, -lh), 0, -h + lh * .55)
    rays = gouges([(*pol(w * .3, a, 0, -h), a, h * (.62 if i % 2 else .46), 7) for i, a in enumerate(range(-164, -15, 18))], GOLD_L)
    inside = ell(0, -h + 2, w * .47, h * .1, mix(c, "#000000", .6))
    heap = "".join(flat_coin(w * x, -h - h * y, w * .14, w * .055, 6) for x, y in ((-.2, .1), (.16, .13), (-.02, .2), (-.3, -.02), (.3, .0), (-.1, .03), (.12, .02)))
    return o + at(lid + at(bow, 0, -lh), w * .5, -h * 1.2, .94, 32) + rays + inside + heap + body + rect(-w / 2, -h, w, 6, 3, l)

GIFTS = {"small": (104, 84, CORAL, CREAM, 0), "medium": (140, 112, "#3A7FA3", GOLD_L, 1), "large": (166, 128, BERRY, GOLD, 2)}

# ---- chests for the seven days ---------------------------------------------------------------
IRON, BRONZE, SILVER = "#7F8C90", "#B8753F", "#B5C2C6"
DAYS = ((WOOD, IRON, .70), (WOOD, BRONZE, .74), ("#4F8C6A", BRONZE, .78), ("#3F7FA0", SILVER, .82), ("#C4533F", SILVER, .86), ("#7A4C8E", GOLD, .90), (BERRY, GOLD, 1.0))

def day(i, opened):
    wood, band, k = DAYS[i]
    s = chest(wood, band, opened, None if i < 5 else "#4FB0C4" if i == 5 else "#E8628A")
    if i < 6: return at(s, 128, 228, k)
    rays = "".join(path(gouge(*pol(70, a), a, 62 if j % 2 else 48, 8), GOLD_L if math.cos(math.radians(a + 135)) > -.2 else GOLD) for j, a in enumerate(range(-180, 1, 15)))
    crest = "" if opened else at(path("M-34 20L-40 -16L-19 0L0 -26L19 0L40 -16L34 20Z", GOLD_L) + path("M0 -26L19 0L40 -16L34 20H0Z", GOLD) + circ(-40, -19, 6, GOLD_L) + circ(0, -30, 7, GOLD_L) + circ(40, -19, 6, GOLD) + rect(-35, 13, 70, 11, 4, GOLD_D), 0, -186, .74)
    return at(at(rays, 0, -104, 1.02) + s + crest, 128, 228, .92 if not opened else .9)

# ---- the streak meter ---------------------------------------------------------------------------
def suit(s, c, x, y, w): return at(path(SUIT[s], c), x, y, w / 88)

def marks():
    rim = lambda f, e: circ(32, 35, 27, SHADOW, op(.35)) + circ(32, 32, 27, e) + circ(32, 32, 22.5, f)
    save("Expedition/streak-mark-empty", 64, 64, circ(32, 32, 24, "#6E8A86") + circ(32, 32, 20, "#123A41") + circ(33, 34, 16, "#1B4A50"))
    save("Expedition/streak-mark-red", 64, 64, rim(RED, IVORY) + suit("h", IVORY, 32, 33, 25))
    save("Expedition/streak-mark-black", 64, 64, rim(INK, IVORY) + suit("s", IVORY, 32, 32, 25))
    save("Expedition/streak-mark-mixed", 64, 64, rim(RED, IVORY) + path("M48.2 15.8A22.9 22.9 0 0 1 15.8 48.2Z", INK) + diamond(32, 32, 9, IVORY, 1.25))
    star = "M" + "L".join(" ".join(n(v) for v in pol(17 if i % 2 == 0 else 8, -90 + i * 36, 32, 32)) for i in range(10)) + "Z"
    save("Expedition/streak-mark-reward", 64, 64, path("".join(gouge(*pol(22, a, 32, 32), a, 10, 4) for a in range(0, 360, 30)), GOLD_L) + circ(32, 34, 23, "#8A5E1E") + circ(32, 32, 23, "#FFF3D0") + circ(32, 32, 19, GOLD) + path(star, "#FFFBEA"))
    save("Expedition/streak-track", 160, 80, rect(0, 4, 160, 76, 38, SHADOW, op(.3)) + rect(0, 0, 160, 76, 38, GOLD) + rect(3, 3, 154, 70, 35, "#0E2C38"))
    save("Expedition/streak-fill", 96, 56, rect(0, 0, 96, 56, 28, GOLD_D) + rect(0, 0, 96, 51, 25.5, GOLD) + rect(24, 7, 48, 7, 3.5, "#FFF3D0", op(.7)))

# ---- what one can buy or win ---------------------------------------------------------------------
def card(w, face, edge="#CDB98C"): return rect(-w / 2 + 5, -w * .75 + 9, w, w * 1.5, w * .09, SHADOW, op(.28)) + rect(-w / 2, -w * .75, w, w * 1.5, w * .09, IVORY, stroke(edge, 2)) + face

def back(w):
    k = w / 100
    return card(w, rect(-43 * k, -68 * k, 86 * k, 136 * k, 5 * k, SPRUCE) + rect(-37 * k, -62 * k, 74 * k, 124 * k, 4 * k, "none", stroke(GOLD, 2.2 * k)) + path("".join(gouge(*pol(15 * k, a), a, 16 * k, 3.4 * k) for a in range(0, 360, 30)), GOLD) + circ(0, 0, 12 * k, GOLD_L) + path(f"M0 {n(-12*k)}A{n(12*k)} {n(12*k)} 0 0 1 0 {n(12*k)}Z", GOLD)
                + "".join(leaf(0, s * 40 * k, a, 15 * k, 4 * k, "#5E9A7B", MOSS) for s in (-1, 1) for a in (0, 180, 90 * s)))

def wildcard():
    """a card for any card: a star whose points are the four suits' colours"""
    s = rect(-60, -96, 120, 192, 8, "none", stroke(GOLD, 4))
    for i, (c, q) in enumerate(((RED, "h"), (INK, "s"), (BLUE, "d"), (CLUB, "c"))):
        a = -90 + i * 90
        x, y = pol(56, a); p1, p2 = pol(22, a - 45), pol(22, a + 45)
        s += path(f"M0 0L{n(p1[0])} {n(p1[1])}L{n(x)} {n(y)}Z", mix(c, "#FFFFFF", .22)) + path(f"M0 0L{n(p2[0])} {n(p2[1])}L{n(x)} {n(y)}Z", c)
        sx, sy = ((-1, -1), (1, -1), (1, 1), (-1, 1))[i]
        s += suit(q, c, sx * 42, sy * 76, 25)
    s += ring_of(path("M-7 -17L0 -40L7 -17Z", GOLD), 4, 45) + circ(0, 0, 15, GOLD_D) + circ(0, -1, 13.5, GOLD_L) + circ(0, 0, 6, IVORY)
    return at(card(142, s), 128, 128, 1, -6)

def sign(x, y, r, c, s):
    """a round sign at the corner of an item"""
    return circ(x + 2, y + 7, r, SHADOW, op(.3)) + circ(x, y + 4, r, mix(c, "#000000", .4)) + circ(x, y, r, IVORY) + circ(x, y, r - 6, c) + at(s, x, y)

def more(x, y): return sign(x, y, 42, MOSS, line("M-17 0H17M0 -17V17", IVORY, 11))
def extra(): return at(back(104), 84, 130, 1, -17) + at(back(104), 128, 118, 1, 0) + at(back(104), 172, 130, 1, 17) + more(194, 196)

def undo():
    o = at(card(116, suit("h", RED, -10, 28, 52)), 150, 138, 1, 9)
    a, head = "M206 204C222 116 150 62 82 84", "M96 36L34 92L106 132Z"
    o += line(a, SPRUCE, 42) + path(head, SPRUCE, stroke(SPRUCE, 20)) + line(a, GOLD, 26) + path(head, GOLD, stroke(GOLD, 5))
    return o + line("M197 190C204 118 146 74 92 84", GOLD_L, 6) + path("M96 36L34 92L44 94L92 52Z", GOLD_L)

def all_expedition():
    save("Expedition/coin", 256, 256, at(big_coin(), 126, 120))
    save("Expedition/coin-stack", 256, 256, at(stack(), 126, 222)); save("Expedition/coin-bag", 256, 256, at(bag(), 124, 232))
    for k, (w, h, c, rib, rich) in GIFTS.items():
        for state in (False, True): save(f"Expedition/gift-{k}-" + ("open" if state else "closed"), 256, 256, at(gift(w, h, c, rib, state, rich), 128 if not state else 104, 234, 1 if not state else .84))
    for i in range(7):
        for state in (False, True): save(f"Expedition/login-{i+1}-" + ("open" if state else "closed"), 256, 256, day(i, state))
    marks()
    # The same fan in parts, to be opened.
    save("Expedition/extra-card", 256, 256, at(back(104), 128, 128)); save("Expedition/extra-sign", 256, 256, more(128, 128))
    for k, f in (("wildcard", wildcard), ("extra-cards", extra), ("undo", undo)): save("Expedition/" + k, 256, 256, f())

if __name__ == "__main__": all_expedition()
