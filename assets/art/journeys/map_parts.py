"""Writes what stands on every map."""
from kit import *

# ---- places: a thick coin on the ground, 256 square, middle of the face at 128, 120 -------------
CX, CY, R = 128, 120, 92

def rosette(r, k=8, bulge=.36):
    """a round outline with k soft lobes: the form of a challenge"""
    d = ""
    a0 = -90 - 180 / k
    x, y = pol(r, a0, CX, CY); d = f"M{n(x)} {n(y)}"
    for i in range(k):
        x, y = pol(r, a0 + (i + 1) * 360 / k, CX, CY)
        q = r * bulge * 1.16
        d += f"A{n(q)} {n(q)} 0 0 1 {n(x)} {n(y)}"
    return d + "Z"

def coin_place(rim, lip, face, inner, round_=True, r=R):
    def form(rr): return f"M{n(CX-rr)} {CY}A{n(rr)} {n(rr)} 0 0 1 {n(CX+rr)} {CY}A{n(rr)} {n(rr)} 0 0 1 {n(CX-rr)} {CY}Z" if round_ else rosette(rr)
    o = ell(CX + 5, CY + 24, r + 8, r + 2, SHADOW, op(.26))
    o += at(path(form(r), lip), 0, 14) + path(form(r), rim) + path(form(r - 11), face)
    return o + path(form(r - 21), extra=stroke(inner, 3.5))

def small_mark(x, y, fill, s):
    """a mark on the coin's lower rim"""
    return circ(x + 1, y + 5, 31, SHADOW, op(.3)) + circ(x, y, 31, IVORY) + circ(x, y, 25, fill) + s

def tick(x, y, k=1, c=IVORY): return line(f"M{n(x-11*k)} {n(y+1*k)}L{n(x-3*k)} {n(y+9*k)}L{n(x+12*k)} {n(y-8*k)}", c, 7.5 * k)

def padlock(x, y, c=IVORY):
    return line(f"M{x-7} {y-2}V{y-7}A7 7 0 0 1 {x+7} {y-7}V{y-2}", c, 5) + rect(x - 12, y - 3, 24, 17, 4, c)

def crown(x, y, k=1, light=GOLD_L, mid=GOLD, dark=GOLD_D):
    s = (path("M-34 20L-40 -16L-19 0L0 -26L19 0L40 -16L34 20Z", light) + path("M0 -26L19 0L40 -16L34 20H0Z", mid)
         + circ(-40, -19, 6, light) + circ(0, -30, 7, light) + circ(40, -19, 6, mid) + rect(-35, 13, 70, 11, 4, dark))
    back = path("M-34 20L-40 -16L-19 0L0 -26L19 0L40 -16L34 20Z", NIGHT, stroke(NIGHT, 10)) + circ(0, -30, 11.5, NIGHT) + circ(-40, -19, 10.5, NIGHT) + circ(40, -19, 10.5, NIGHT)
    return at(back + s, x, y, k)

def places():
    P = {}
    P["place-locked"] = coin_place("#C6CEC4", "#566762", "#7C8C87", "#9CAAA4") + small_mark(128, 206, "#4A5B57", padlock(128, 205))
    P["place-open"] = coin_place(GOLD, "#8A5E1E", IVORY, "#E7CF98")
    def ray(a, s, l):                                        # half a ray of the sun behind the coin
        return "M" + " ".join(n(v) for v in pol(80, a, CX, CY)) + "L" + " ".join(n(v) for v in pol(84, a + s * 11, CX, CY)) + "L" + " ".join(n(v) for v in pol(l, a, CX, CY)) + "Z"
    rays = [(i * 22.5, 124 if i % 2 else 114) for i in range(16)]
    lit = lambda a, s: math.cos(math.radians(a + s * 90 + 135)) > 0
    sun = path("".join(ray(a, s, l) for a, l in rays for s in (1, -1) if lit(a, s)), GOLD_L) + path("".join(ray(a, s, l) for a, l in rays for s in (1, -1) if not lit(a, s)), GOLD_D)
    P["place-current"] = at(path("".join(ray(a, s, l) for a, l in rays for s in (1, -1)), SHADOW, op(.26)), 5, 10) + sun + coin_place("#FFF3D0", "#8A5E1E", GOLD, "#F6DDA3", r=86)
    P["place-won"] = coin_place(GOLD, "#123A2C", MOSS, "#5E9A7B") + small_mark(128, 206, MOSS, tick(128, 206))
    P["place-challenge"] = coin_place(GOLD, "#4E1733", BERRY, "#B8618A", False, 84) + crown(128, 44, .92)
    P["place-challenge-locked"] = coin_place("#C6CEC4", "#566762", "#7C8C87", "#9CAAA4", False, 84) + crown(128, 44, .92, "#E4E9E0", "#B9C4BC", "#8E9C96") + small_mark(128, 206, "#4A5B57", padlock(128, 205))
    P["place-challenge-won"] = coin_place(GOLD, "#123A2C", MOSS, "#5E9A7B", False, 84) + crown(128, 44, .92) + small_mark(128, 206, MOSS, tick(128, 206))
    # A badge covers the lower rim, and has these over it.
    P["place-mark-locked"] = small_mark(128, 206, "#4A5B57", padlock(128, 205))
    P["place-mark-won"] = small_mark(128, 206, MOSS, tick(128, 206))
    for k, d in P.items(): save("Maps/parts/" + k, 256, 256, d)

# ---- the player's pin ------------------------------------------------------
def marker():
    drop = "M128 314C116 262 24 214 24 118A104 104 0 0 1 232 118C232 214 140 262 128 314Z"
    hole = "M58 118A70 70 0 0 0 198 118A70 70 0 0 0 58 118Z"
    o = path(drop + hole, CORAL, ' fill-rule="evenodd"')
    o += path("M178 27A104 104 0 0 1 232 118C232 214 140 262 128 314C134 252 212 206 212 118C212 84 200 50 178 27Z", "#C4523F")
    o += path("M40 118A88 88 0 0 1 128 30", extra=stroke("#F7B3A0", 5))
    o += circ(128, 118, 75, "none", stroke(IVORY, 11)) + circ(128, 118, 68.5, "none", stroke(GOLD_D, 3))
    save("Maps/parts/marker", 256, 320, o)
    save("Maps/parts/marker-shadow", 160, 64, ell(80, 32, 78, 30, SHADOW, op(.16)) + ell(80, 32, 56, 20, SHADOW, op(.22)))

def dots():
    save("Maps/parts/path-dot", 64, 64, circ(32, 34, 18, "#FFFFFF", op(.35)) + circ(32, 31, 18, "#26423F") + circ(32, 32.5, 15.5, "#47645F"))
    save("Maps/parts/path-dot-filled", 64, 64, circ(33, 39, 19, SHADOW, op(.26)) + circ(32, 36, 18, "#8A5E1E") + circ(32, 31, 18, "#FFF3D0") + circ(32, 31, 13.5, GOLD))

# ---- a bar across the path ---------------------------------------------------
def bar(x0, x1):
    """a painted beam from x0 to x1 round the height 0"""
    h, s = 27, 60
    o = rect(x0, -h, x1 - x0, 2 * h, 8, IVORY)
    for i in range(int(x0 // s) - 1, int(x1 // s) + 1):
        if i % 2:
            a, b = i * s, (i + 1) * s
            p = [(a + 18, -h), (b + 18, -h), (b - 18, h), (a - 18, h)]
            if min(q[0] for q in p) >= x0 and max(q[0] for q in p) <= x1:
                o += path("M" + "L".join(f"{n(x)} {n(y)}" for x, y in p) + "Z", RED)
    return o + rect(x0, 9, x1 - x0, h - 9, 0, "#3A1410", op(.2)) + rect(x0, -h, x1 - x0, 7, 3, "#FFFFFF", op(.45))

def post(x, lit):
    o = ground(x + 12, 246, 56, 13) + rect(x - 27, 66, 54, 180, 10, WOOD_D) + rect(x - 27, 66, 34, 180, 10, WOOD) + rect(x - 27, 70, 11, 172, 5, WOOD_L)
    o += path(f"M{x-33} 74Q{x-33} 44 {x} 36Q{x+33} 44 {x+33} 74Z", GOLD) + path(f"M{x} 36Q{x+33} 44 {x+33} 74H{x+6}Q{x+10} 50 {x} 36Z", GOLD_D)
    return o + line(f"M{x-26} 226H{x+26}", GOLD, 6)

def blocker():
    lock = circ(384, 140, 62, "#5A3F1A") + circ(384, 132, 62, GOLD_L) + circ(384, 132, 54, NIGHT) + circ(384, 132, 45, "none", stroke(GOLD, 3))
    lock += line("M366 124V113A18 18 0 0 1 402 113V124", IVORY, 8) + rect(357, 122, 54, 38, 8, IVORY) + circ(384, 137, 6, NIGHT) + rect(381.5, 138, 5, 13, 2, NIGHT)
    shade = ell(388, 246, 300, 10, SHADOW, op(.18))
    save("Maps/parts/blocker", 768, 288, shade + post(76, 1) + post(692, 0) + at(bar(-330, 330), 384, 132) + lock)
    save("Maps/parts/blocker-timer", 336, 96, rect(6, 10, 324, 80, 40, SHADOW, op(.25)) + rect(6, 4, 324, 80, 40, NIGHT) + rect(8.5, 6.5, 319, 75, 37.5, "none", stroke(GOLD, 4)))
    def half(side, edge, px, turn):
        """what is left of the beam: paint as far as the edge, then the torn wood"""
        s = -1 if side == "left" else 1
        paint = f"M{s*400} -60" + "".join(f"L{x} {y}" for x, y in edge) + f"L{s*400} 60Z"
        torn = f"M{s*330} -27" + "".join(f"L{n(x-s*(26 if i%2 else 9))} {n(max(-27, min(27, y)))}" for i, (x, y) in enumerate(edge)) + f"L{s*330} 27Z"
        beam = path(torn, "#D9A66C") + f'<g clip-path="url(#{side})">{bar(-330, 330)}</g>'
        body = post(px, s < 0) + f'<g transform="translate({px} 132) rotate({turn}) translate({384-px} 0)">{beam}</g>'
        save("Maps/parts/blocker-" + side, 768, 288, body, f'<clipPath id="{side}"><path d="{paint}"/></clipPath>')
    half("left", [(-52, -60), (-60, -27), (-36, -14), (-56, -3), (-30, 8), (-50, 27), (-48, 60)], 76, 13)
    half("right", [(44, -60), (40, -27), (62, -12), (42, 0), (66, 14), (46, 27), (50, 60)], 692, -17)

# ---- clouds ------------------------------------------------------------------
def billow(pts, r=.62):
    """a line of round heaps through the points, clockwise"""
    d = f"M{n(pts[0][0])} {n(pts[0][1])}"
    for a, b in zip(pts, pts[1:]):
        q = math.hypot(b[0] - a[0], b[1] - a[1]) * r
        d += f"A{n(q)} {n(q)} 0 0 1 {n(b[0])} {n(b[1])}"
    return d

def clouds():
    """a bank from each side; together they hide the map's whole width"""
    back = [(0, 140), (150, 92), (390, 66), (620, 108), (800, 84), (960, 164), (1130, 204), (1206, 340), (1126, 456), (1010, 540), (820, 574), (650, 650), (420, 628), (220, 672), (0, 640)]
    front = [(0, 180), (160, 126), (380, 104), (560, 164), (770, 146), (930, 232), (1080, 264), (1124, 352), (1030, 420), (880, 404), (780, 486), (600, 462), (470, 544), (280, 508), (130, 572), (0, 540)]
    def curl(x, y, r): return f"M{x-r*2.1:.0f} {y+r*.75:.0f}C{x-r*1.2:.0f} {y+r*1.15:.0f} {x+r:.0f} {y+r:.0f} {x+r:.0f} {y:.0f}A{r} {r} 0 0 0 {x-r} {y}A{r*.62:.0f} {r*.62:.0f} 0 0 0 {x+r*.25:.0f} {y}"
    for side in ("left", "right"):
        def bank(pts, dx, dy):
            p = pts if side == "left" else [(1280 - x, y) for x, y in pts[::-1]]
            e = 0 if side == "left" else 1280
            return billow([(x if x == e else x + dx, y + dy) for x, y in p]) + "Z"
        curls = line(curl(330, 310, 62) + curl(760, 320, 52) + curl(560, 240, 30) + curl(1000, 322, 26) + curl(130, 430, 40), "#A9C6CB", 7)
        o = path(bank(back, 18, 46), SHADOW, op(.16)) + path(bank(back, 0, 22), "#A9C6CB") + path(bank(back, 0, 0), "#DCE8E4") + path(bank(front, 0, 0), "#F6F4E8")
        save("Maps/parts/clouds-" + side, 1280, 768, o + (curls if side == "left" else at(curls, 1280, 0, 1, 0, True)))

def chests():
    for k, v in (("closed", False), ("open", True)): save("Maps/parts/prize-chest-" + k, 256, 256, at(chest(opened=v), 128, 232))

def all_parts():
    places(); marker(); dots(); blocker(); clouds(); chests()

if __name__ == "__main__": all_parts()
