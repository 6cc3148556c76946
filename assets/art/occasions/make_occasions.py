"""What the player wins: crowns, trophies, months, the daily streak, levels, goals.

/usr/bin/python3 make_occasions.py writes every picture into Resources/Images/Occasions.

How the parts fit, in the units of each picture:
- trophies, 512 x 512: wreath-x, the same mirrored about the middle, trophy-x, cup-crown-x, one over the other.
  A cup that stands alone fills the square 84 116 344 344: show that part.
- streak badges: the number's middle is 128 168, free radius 56. Level medallion: 128 128, free radius 66.
- digits, 84 x 120: the next one follows 72 further right.
- gift-closed is gift-lid laid over gift-open.
- title-ribbon: nine-slice border 80; draw it 160 high (or scale the whole) and at least 160 wide.
- months: the title stands on the disc round 512 296, radius 212, in ivory (contrast at least 4.5).
"""
import os, random, re, sys
HERE = os.path.dirname(os.path.abspath(__file__))
OUT = os.path.join(HERE, "..", "..", "Resources", "Images", "Occasions")
sys.path[:0] = [os.path.join(HERE, "..", "interface"), os.path.join(HERE, "..", "deck")]
from gild import *
from pictures import bird
import logo, shapes

# A metal, stone or cloth: highlight, light, body, shade, key line. The key line is the thin dark edge
# by which the same picture stands on ivory and on spruce.
GILT = ("#FBE7B4", GOLD_L, GOLD, GOLD_D, "#7A4F15")
SILVER = ("#F7FAF8", "#DDE7E8", "#B4C4CA", "#8094A0", "#4D626E")
BRONZE = ("#F7D5B6", "#E3A87C", "#C07A4B", "#8E5130", "#5E311B")
BLANK = ("#FFFFFF", "#D9D9D9", "#999999", "#4D4D4D", "#000000")            # the game gives it its colour
GREY = ("#D3D3C6", "#BEC1B6", "#A5AAA0", "#868F87", "#67726B")
WOOD = ("#B98A4E", "#9A6B34", "#7C5226", "#5B3A18", "#3A240E")
GREEN = ("#A9CDB5", "#4F9470", MOSS, "#1D4C3A", "#0E2C24")
SEA = ("#B6D8EE", "#4C97CF", BLUE, "#164E7F", "#0C2C49")
PLUM = ("#D98BAE", "#B5487D", BERRY, "#66203F", "#3E1027")
ROWAN = ("#F3B3A6", "#DD5F50", RED, "#8C231C", "#4E120E")
FIRE = ("#FFE3B0", "#F39A78", CORAL, "#C9523F", "#7C2B22")
COLD = ("#FFFFFF", "#E2F3F5", ICE, "#84BBC9", "#37707F")
PEARL = ("#FFFFFF", "#FFFFFF", "#F6ECD4", "#CDB584", "#7A4F15")
FAINT = "#A08A5A"                                                       # an empty place: seen on ivory and on spruce alike

# ---------------------------------------------------------------- shared shapes

def place(x=0, y=0, k=1.0, a=0, flip=False):
    t = (f"translate({n(x)} {n(y)}) " if x or y else "") + (f"rotate({n(a)}) " if a else "")
    if flip or k != 1: t += f"scale({-k if flip else k:.4g} {k:.4g})"
    return f' transform="{t.strip()}"' if t else ""

def g(body, x=0, y=0, k=1.0, a=0, flip=False, op=None):
    return f'<g{place(x, y, k, a, flip)}{f" opacity={chr(34)}{op}{chr(34)}" if op else ""}>{body}</g>'

def both(d): return d + g(d, flip=True)

def poly(*p): return "M" + "L".join(f"{n(x)} {n(y)}" for x, y in p) + "Z"

def mirrored(d): return re.sub(r"(-?[\d.]+) (-?[\d.]+)", lambda m: f"{-float(m[1]):g} {m[2]}", d)

def disc(x, y, r):
    return f"M{n(x-r)} {n(y)}A{n(r)} {n(r)} 0 1 1 {n(x+r)} {n(y)}A{n(r)} {n(r)} 0 1 1 {n(x-r)} {n(y)}Z"

def key(d, m, w=8): return path(d, m[4], stroke(m[4], w))

def lens(x, y, a, ln, w): return half_leaf(x, y, a, ln, w, 1) + half_leaf(x, y, a, ln, w, -1)

def ball(x, y, r, m):
    return (circ(x, y, r, m[2]) + path(f"M{n(x)} {n(y-r)}A{n(r)} {n(r)} 0 0 1 {n(x)} {n(y+r)}A{n(r*1.5)} {n(r*1.5)} 0 0 0 {n(x)} {n(y-r)}Z", m[3])
            + circ(x - r * .3, y - r * .32, r * .36, m[0]))

def gem(x, y, r, m, k=1.3):
    up, down, left, right = (x, y - r * k), (x, y + r * k), (x - r, y), (x + r, y)
    return "".join(path(poly((x, y), a, b), c) for a, b, c in ((left, up, m[1]), (up, right, m[2]), (left, down, m[2]), (right, down, m[3])))

def tube(d, m, w):
    """a bent bar, lit from above: key line, bar"""
    return path(d, extra=stroke(m[4], w + 8)), path(d, extra=stroke(m[2], w)) + g(path(d, extra=stroke(m[0], w * .26)), -w * .16, -w * .2)

def twig(m, cx, cy, r, a0, a1, k, ln, w, lean=36, thin=.8, bare=0):
    """a twig bent round (cx, cy) with pairs of leaves, from angle a0 to a1"""
    s = 1 if a1 > a0 else -1
    (x0, y0), (x1, y1) = pol(r, a0, cx, cy), pol(r, a1, cx, cy)
    arc = f"M{n(x0)} {n(y0)}A{n(r)} {n(r)} 0 0 {max(s, 0)} {n(x1)} {n(y1)}"
    o = b = ""
    for i in range(k):
        a = a0 + s * bare + (a1 - a0 - s * bare) * (i + .5) / k
        x, y = pol(r, a, cx, cy); t = a + s * 90; l = ln * (1 - (1 - thin) * i / k)
        for q in ((-lean, lean) if i < k - 1 else (-lean, lean, 0)):
            o += lens(x, y, t + q, l, w); b += leaf(x, y, t + q, l, w, m[1] if q < 0 else m[0], m[2] if q < 0 else m[3])
    return path(arc, extra=stroke(m[4], 12)) + key(o, m, 7) + path(arc, extra=stroke(m[3], 5)) + b

def seal(x, y, r, k, m):
    """a scalloped seal with k lobes, lit from the upper left"""
    d = icons.scallop(k, r, r * 3.3 / k, x, y)
    return (key(d, m) + path(d, m[2]) + circ(x, y, r - 2, m[1]) + path(f"M{n(x+r*.69)} {n(y-r*.69)}A{r-2} {r-2} 0 0 1 {n(x-r*.69)} {n(y+r*.69)}Z", m[3])
            + circ(x, y, r - 10, m[2]))

def facets(x, y, r, q, k, m):
    """a star whose rays are half light, half in shade"""
    o = key(icons.star(r, q, k, x, y), m, max(2, r * .09))
    for i in range(2 * k):
        a = -90 + i * 180 / k
        p = (x, y), pol(r if i % 2 == 0 else q, a, x, y), pol(q if i % 2 == 0 else r, a + 180 / k, x, y)
        lit = math.cos(math.radians(a + 90 / k + 135))                  # 1: faces the lamp
        o += path(poly(*p), m[0] if lit > .75 and i % 2 else m[1] if i % 2 else m[3] if lit < .3 else m[2])
    return o

def dashed(d, w, step):
    """an outline (M, C) in dashes that always meet in its corners: an empty place"""
    v = [float(t) for t in re.findall(r"-?[\d.]+", d)]
    p, o = list(zip(v[::2], v[1::2])), ""
    for a, b, c, e in (p[i:i + 4] for i in range(0, len(p) - 3, 3)):
        q = [[(1-t)**3 * a[k] + 3*t*(1-t)**2 * b[k] + 3*t*t*(1-t) * c[k] + t**3 * e[k] for k in (0, 1)] for t in (i / 24 for i in range(25))]
        l = sum(map(math.dist, q, q[1:])); l /= max(1, round(l / step))
        o += f'<path d="M{a[0]:g} {a[1]:g}C{b[0]:g} {b[1]:g} {c[0]:g} {c[1]:g} {e[0]:g} {e[1]:g}" stroke-dasharray="{l*.58:.2f} {l*.42:.2f}" stroke-dashoffset="{l*.29:.2f}"/>'
    return f'<g fill="none"{stroke(FAINT, w)}>{o}</g>'

def lathe(profile, m, s0=0, s1=0):
    """A turned body round x = 0. profile: right side from the top down, (x, y), then two controls and an end per curve;
    s0, s1: how far the upper and lower rim bulge. Returns (outline, stripes of light)."""
    y0, y1 = profile[0][1], profile[-1][1]
    def P(p, k):
        t = (p[1] - y0) / (y1 - y0 or 1)
        return p[0] * k, p[1] + (s0 + (s1 - s0) * t) * math.sqrt(max(0, 1 - k * k))
    f = lambda p: f"{n(p[0])} {n(p[1])}"
    def down(k): return "".join(("C" if i % 3 == 1 else " ") + f(P(p, k)) for i, p in enumerate(profile) if i)
    def up(k): return "".join(("C" if i % 3 == 0 else " ") + f(P(p, k)) for i, p in enumerate(reversed(profile[:-1])))
    def over(p, a, b):
        (x0, a0), (x1, a1), c = P(p, a), P(p, b), P(p, (a + b) / 2)
        return f"Q{f((2*c[0]-(x0+x1)/2, 2*c[1]-(a0+a1)/2))} {f((x1, a1))}"
    def strip(a, b): return "M" + f(P(profile[0], a)) + down(a) + over(profile[-1], a, b) + up(b) + over(profile[0], b, a) + "Z"
    out = strip(-1, 0) + strip(0, 1)
    return out, path(out, m[2]) + path(strip(-.74, -.34), m[1]) + path(strip(.3, .74), mix(m[2], m[3], .6)) + path(strip(.74, 1), m[3])

def turned(parts, x=0, y=0, k=1.0, w=9):
    """several lathe parts, from the lowest to the uppermost: (profile, material, s0, s1)"""
    o = b = ""
    for p, m, s0, s1 in parts:
        d, f = lathe(p, m, s0, s1); o += key(d, m, w) if w else ""; b += f
    return g(o + b, x, y, k)

# ---------------------------------------------------------------- crowns

def crown(tips, low, m, hw=80, base=176, band=26, sag=13, balls=(), pearl=None):
    """tips: (x, y) from left to right round x = 0; low: height of the valleys. Returns (outline, crown)."""
    k = len(tips)
    Y = lambda x, y=base: y + sag * (1 - (x / hw) ** 2)
    foot = [(-hw + 2 * hw * i / k, Y(-hw + 2 * hw * i / k) + 10) for i in range(k + 1)]     # where the points meet the band
    val = [foot[0]] + [((a[0] + b[0]) / 2, low) for a, b in zip(tips, tips[1:])] + [foot[k]]
    out = face = ""
    def side(x, y, to, heel, mid, end):
        q = (x, y + (to[1] - y) * .5) if end else (x + (to[0] - x) * .36, y + (to[1] - y) * .6)
        return f"M{n(x)} {n(y)}Q{n(q[0])} {n(q[1])} {n(to[0])} {n(to[1])}L{n(heel[0])} {n(heel[1])}L{n(mid)} {n(heel[1])}Z"
    for i, (x, y) in enumerate(tips):
        mid, t = (foot[i][0] + foot[i + 1][0]) / 2, i / (k - 1)
        l, r = side(x, y, val[i], foot[i], mid, i == 0), side(x, y, val[i + 1], foot[i + 1], mid, i == k - 1)
        face += path(l + r, m[1] if t < .8 else m[2]) + path(r, m[2] if t < .3 else m[3] if t > .7 else mix(m[2], m[3], .45))
        out += l + r
    def strip(a, b, x0, x1):                                            # a piece of the band
        w = hw + 4; y = lambda x, h: Y(x * hw / w, h); c = (x0 + x1) / 2
        q = lambda h: 2 * y(c, h) - (y(x0, h) + y(x1, h)) / 2
        return f"M{n(x0)} {n(y(x0,a))}Q{n(c)} {n(q(a))} {n(x1)} {n(y(x1,a))}L{n(x1)} {n(y(x1,b))}Q{n(c)} {n(q(b))} {n(x0)} {n(y(x0,b))}Z"
    w, e, h = hw + 4, base + band * .28, base + band
    face += path(strip(base, h, -w, w), m[2]) + path(strip(base, h, w * .3, w), m[3]) + path(strip(base, e, -w, w), m[0]) + path(strip(base, e, w * .3, w), m[1])
    out += strip(base, h, -w, w)
    for i, (x, y) in enumerate(tips):
        if balls:
            r = balls[min(i, k - 1 - i)]
            face += ball(x, y - r * .5, r, pearl or m); out += disc(x, y - r * .5, r)
    return out, face

def frost(x, y, r, w): return "".join(gouge(x, y, i * 60 - 90, r, w) for i in range(6))

def crowns():
    plain = [(-88, 82), (0, 42), (88, 82)]
    o, f = crown(plain, 130, GILT, balls=(13, 16))
    f += path(gouge(0, 172, -90, 34, 9) + gouge(-4, 172, -150, 24, 7) + gouge(4, 172, -30, 24, 7), GILT[4])
    yield "crown-1", g(key(o, GILT, 7) + f, 128, 12)
    yield "crown-ghost", g("".join(path("M" + d, FAINT, stroke(FAINT, 4)) for d in o.split("M")[1:]), 128, 12, op=.4)
    # perfect: five points with pearls, over velvet, with stones
    o, f = crown([(-98, 84), (-54, 54), (0, 30), (54, 54), (98, 84)], 116, GILT, balls=(11, 11, 14), pearl=PEARL)
    v = "M-80 170C-90 96 -50 66 0 66S90 96 80 170Z"
    f += gem(-50, 197.5, 9, COLD, 1) + gem(50, 197.5, 9, COLD, 1) + gem(0, 202, 10, COLD, 1) + gem(0, 148, 17, PLUM, 1.5)
    yield "crown-3", g(key(o + v, GILT, 7) + path(v, BERRY) + path("M-80 170C-90 96 -50 66 0 66C-30 80 -56 110 -50 170Z", PLUM[1]) + f, 128, 12)

# ---------------------------------------------------------------- trophies, all parts on 512 x 512

def trophy(m, kind):
    """kind 1: beaker with a leaf; 2: with ears and a frost star; 3: with scrolls and a sun. Foot and rim are the same."""
    o = ""
    if kind > 1:
        a, b = tube("M92 176C136 156 160 180 153 214C146 246 112 258 78 266" if kind == 2 else "M94 194C92 160 128 144 146 168C166 200 140 248 80 268", m, 16)
        if kind == 3: a += key(lens(141, 164, -84, 40, 16), m); b += leaf(141, 164, -84, 40, 16, m[1], m[3])
        o = both(a) + both(b)
    o += turned([([(80, 404), (81, 414), (85, 430), (88, 444)], WOOD, 6, 7), ([(74, 390), (78, 394), (78, 400), (78, 406)], m, 6, 6),
                 ([(14, 326), (14, 360), (36, 376), (68, 390)], m, 2, 6), ([(12, 306), (32, 308), (32, 330), (12, 332)], m, 2, 2),
                 ([(99, 152), (103, 236), (84, 294), (12, 310)], m, 12, 2)])
    o += f'<ellipse cx="0" cy="142" rx="103" ry="13" fill="{m[4]}"{stroke(m[4], 9)}/>' + turned([([(103, 142), (109, 146), (109, 160), (103, 164)], m, 13, 13)])
    o += f'<ellipse cx="0" cy="142" rx="103" ry="13" fill="{m[0]}"/><ellipse cx="0" cy="143.5" rx="93" ry="9" fill="{m[4]}"/>'
    for a, l, w in ((56, 72, 19), (28, 74, 21)): o += leaf(0, 306, -90 - a, l, w, m[0], m[3]) + leaf(0, 306, -90 + a, l, w, m[0], m[3])
    o += leaf(0, 306, -90, 70, 22, m[0], m[3])
    if kind == 1: e = "".join(lens(0, 230, -90 + i * 50, 44 - abs(i) * 10, 13 - abs(i) * 2) for i in (-1, 0, 1))
    if kind == 2: e = frost(0, 208, 24, 7)
    if kind == 3: e = disc(0, 208, 9) + "".join(gouge(*pol(11, i * 30, 0, 208), i * 30, 14, 5) for i in range(12))
    return g(o + path(e, m[4]), 256, 0)

def trophies():
    d = "M0 448C-30 448 -60 447 -88 444C-84 424 -82 408 -76 390C-40 380 -14 366 -14 336C-14 326 -14 318 -12 310C-84 294 -103 236 -106 142C-60 140 -30 140 0 140"
    v = re.findall(r"(-?[\d.]+) (-?[\d.]+)", d)[-2::-1]                 # and back on the other side
    d += "".join(("C" if i % 3 == 0 else " ") + f"{-float(x):g} {y}" for i, (x, y) in enumerate(v))
    yield "trophy-none", g(dashed(d, 12, 54), 256, 0)
    for nm, m, kind in (("bronze", BRONZE, 1), ("silver", SILVER, 2), ("gold", GILT, 3)):
        yield "trophy-" + nm, trophy(m, kind)
        yield "wreath-" + nm, twig(m, 256, 262, 209, 91, 214, 8, 56, 21, 34, bare=8)
        o, f = crown([(-50, -46), (0, -66), (50, -46)], -20, m, 42, 4, 18, 9, balls=(8, 10))
        yield "cup-crown-" + nm, g(key(o, m, 9) + f, 256, 122)

# ---------------------------------------------------------------- daily streak

SPOT = (128, 168, 56)                                                   # the calm disc of the badges, where the number stands
FLAME_L = "M128 246C74 246 36 212 36 162C36 122 62 104 60 60C80 74 92 92 95 108C106 80 108 44 142 8"
FLAME_R = "M128 246C182 246 220 212 220 162C220 128 212 100 194 72C194 90 188 100 180 108C176 70 150 46 142 8"

def burning(m, tongue):
    """a leaf with the outline of a flame"""
    l, r = (d + "C120 60 122 110 128 246Z" for d in (FLAME_L, FLAME_R))
    return key(l + r, m) + path(l, m[1]) + path(r, m[3]) + g(path(l, tongue[0]) + path(r, tongue[1]), 25.6, 48, .8)

def spot(m, ground, rim):
    x, y, r = SPOT; q = r + 8
    return circ(x, y, q + 3, m[4]) + circ(x, y, q, rim) + path(f"M{x-q} {y}A{q} {q} 0 0 1 {x} {y-q}V{y}Z", mix(rim, "#FFFFFF", .45)) + circ(x, y, r + 1, ground)

def badges():
    vein = gouge(130, 106, -83, 80, 4.5) + "".join(gouge(*pol(q, -83, 130, 106), -83 + t * 40, l, 3) for q, l in ((4, 24), (22, 19), (39, 13)) for t in (-1, 1))
    yield "streak-badge-earned", burning(FIRE, (GOLD_L, GOLD)) + path(vein, FIRE[4]) + spot(FIRE, SPRUCE, GOLD)
    yield "streak-badge-missed", dashed("M142 10C148 44 170 64 178 92C188 86 194 78 196 68C214 98 222 128 222 162C222 212 184 248 128 248"
                                        "C72 248 34 212 34 162C34 122 58 100 58 58C74 66 86 76 92 90C104 70 112 40 142 10", 8, 36) + spot(GREY, "#66716B", GREY[1])

def digit(c):
    """the figures of the cards in ivory and gold; all equally wide, so that they can roll"""
    w, d = shapes.OUTLINES["6" if c == "9" else c]
    put = (lambda x, y: (42 + w / 2 - x, 110 - y)) if c == "9" else (lambda x, y: (42 - w / 2 + x, 10 + y))
    d = re.sub(r"(-?[\d.]+),(-?[\d.]+)", lambda m: "%s %s" % tuple(map(n, put(float(m[1]), float(m[2])))), d)
    i = "digit" + c
    return (f'<defs><path id="{i}" d="{d}"/><clipPath id="{i}c"><use xlink:href="#{i}"/></clipPath></defs>' + path(d, NIGHT, stroke(NIGHT, 9))
            + f'<use xlink:href="#{i}" fill="{GOLD}"/><g clip-path="url(#{i}c)"><use xlink:href="#{i}" transform="translate(-3 -3)" fill="{IVORY}"/></g>')

def ice_cube():
    def face(x, r, c, o): return rect(x, x, 256 - 2 * x, 256 - 2 * x, r, c, f' fill-opacity="{o}"')
    o = face(14, 40, "#5FA3B5", .16) + rect(14, 14, 228, 228, 40, "none", stroke(COLD[4], 7) + ' stroke-opacity=".8"')
    o += path("M26 54Q26 26 54 26H202L176 62H74Q62 62 62 74V176L26 202Z", "#FFFFFF", ' fill-opacity=".62"')
    o += path("M230 54V202Q230 230 202 230H54L80 194H182Q194 194 194 182V80Z", "#6FB0C1", ' fill-opacity=".62"')
    o += path("M202 26Q230 26 230 54L194 80V74Q194 62 182 62H176ZM54 230Q26 230 26 202L62 176V182Q62 194 74 194H80Z", ICE, ' fill-opacity=".7"')
    return o + face(62, 12, "#E2F3F5", .16) + path(gouge(84, 116, -45, 44, 5) + gouge(84, 142, -45, 78, 5) + gouge(150, 178, -45, 34, 4), "#FFFFFF", ' fill-opacity=".9"')

def freeze():
    """an amulet: the burning leaf, kept in ice"""
    ring = lambda r: [pol(r, i * 60 - 90, 128, 140) for i in range(6)]
    o = circ(128, 25, 13, "none", stroke(GILT[4], 15)) + circ(128, 25, 13, "none", stroke(GOLD, 8))
    o += key(poly(*ring(108)), GILT, 16) + path(poly(*ring(108)), GOLD, stroke(GOLD, 9)) + key(poly(*ring(98)), COLD, 4)
    h, q = ring(96), ring(62)
    for i, c in enumerate((1, 3, 3, 2, 1, 0)): o += path(poly(h[i], h[(i + 1) % 6], q[(i + 1) % 6], q[i]), COLD[c], stroke(COLD[c], .8))
    o += path(poly(*q), "#2B7188") + g(burning(FIRE, (GOLD_L, GOLD)), 82, 88, .36)
    return o + path(poly(q[4], q[5], (128, 92), (90, 160)), "#FFFFFF", ' fill-opacity=".3"')

def gift():
    """box and lid on the same canvas: gift-closed is gift-lid laid over gift-open"""
    m, body, mouth, top = PLUM, "M44 120H212L204 236H52Z", "M44 120L62 96H194L212 120Z", "M34 84H222V124H34Z"
    box = key(mouth, m) + path(mouth, "#2C0A1B") + path("M62 96H194L198 102H58Z", m[3]) + key(body, m) + path(body, m[2]) + path("M44 120H90L92 236H52Z", m[1]) + path("M170 120H212L204 236H168Z", m[3])
    box += path("M112 120H146L144 236H114Z", GOLD) + path("M112 120H122L123 236H114Z", GOLD_L) + path("M136 120H146L144 236H135Z", GOLD_D)
    for x in (78, 182): box += path("".join(gouge(x, y, i * 90 + 45, 13, 4) for i in range(4) for y in (160, 204)), m[0] if x < 128 else m[1])
    lid = key(top, m) + path(top, m[2]) + path("M34 84H90V124H34Z", m[1]) + path("M172 84H222V124H172Z", m[3]) + path("M34 84H222V92H34Z", m[0])
    lid += path("M108 84H150V124H108Z", GOLD) + path("M108 84H120V124H108Z", GOLD_L) + path("M138 84H150V124H138Z", GOLD_D)
    bow = [(-152, 84, 32), (-28, 84, 32), (-114, 74, 26), (-66, 74, 26)]
    lid += key("".join(lens(128, 86, *q) for q in bow), GILT) + "".join(leaf(128, 86, *q, GOLD_L, GOLD if q[0] < -90 else GOLD_D, GILT[4]) for q in bow)
    return box, lid + circ(128, 82, 17, GILT[4]) + ball(128, 82, 13, GILT)

def tails(m):
    t = key("M-22 0H22V96L0 82L-22 96Z", m) + path("M-22 0H0V82L-22 96Z", m[1]) + path("M22 0H0V82L22 96Z", m[2])
    return g(t, 96, 150, a=14) + g(t, 160, 150, a=-14)

def medals():
    """a week: seven leaves in a flower of seven lobes; a month: a sun of thirty faces"""
    yield "medal-week", (tails(GREEN) + seal(128, 104, 82, 7, GILT) + circ(128, 104, 60, GILT[4]) + circ(128, 104, 57, SPRUCE)
                         + "".join(leaf(*pol(11, i * 360 / 7 - 90, 128, 104), i * 360 / 7 - 90, 40, 14, GOLD_L, GOLD) for i in range(7)) + circ(128, 104, 9, GOLD_L))
    o = tails(PLUM) + facets(128, 106, 102, 82, 15, GILT) + circ(128, 106, 64, GILT[4]) + circ(128, 106, 61, GOLD_L) + circ(128, 106, 55, NIGHT)
    yield "medal-month", o + ball(128, 106, 22, GILT) + path("".join(gouge(*pol(28, i * 30, 128, 106), i * 30, 22, 6) for i in range(12)), GOLD_L)

def tick(x, y, k, m):
    d = "M-66 4L-42 -18L-14 10L44 -52L68 -30L-14 56Z"
    return g(key(d, m, 14) + path(d, IVORY, stroke(IVORY, 6)) + path("M-66 4L-14 56L68 -30L56 -41L-14 32L-55 -5Z", PARCH_D), x, y, k)

def streak():
    yield from badges()
    yield "ice-cube", ice_cube()
    yield "freeze", freeze()
    box, lid = gift()
    yield "gift-open", box
    yield "gift-lid", lid
    yield "gift-closed", box + lid
    yield from medals()
    yield "check-mark", circ(128, 128, 106, GREEN[4]) + circ(128, 128, 102, GOLD) + circ(128, 128, 93, MOSS) + path("M35 128A93 93 0 0 1 128 35V128Z", "#377356") + tick(128, 128, 1, GREEN)

# ---------------------------------------------------------------- levels

def medallion():
    """number: within radius 66 round the middle"""
    a = [i * 22.5 - 78.75 for i in range(16)]
    o = key("".join(lens(*pol(90, i, 128, 128), i, 34, 13) for i in a), GILT) + "".join(leaf(*pol(88, i, 128, 128), i, 36, 13, GOLD_L, GOLD_D if -45 < i < 135 else GOLD) for i in a)
    o += circ(128, 128, 96, GILT[4]) + circ(128, 128, 92, GOLD) + path("M36 128A92 92 0 0 1 128 36V128Z", GOLD_L) + path("M220 128A92 92 0 0 1 128 220V128Z", GOLD_D)
    return o + circ(128, 128, 80, GILT[4]) + circ(128, 128, 77, SPRUCE) + circ(128, 128, 70, "none", stroke(GOLD, 2.5))

def title_ribbon(m, w=448):
    """border 80 on all sides; the flat middle stretches sideways, the height is scaled as a whole"""
    tail = "M8 44H74V144H8L34 94Z"
    t = key(tail, m, 6) + path(tail, m[3]) + path("M8 44H74V52H12Z", m[2]) + path("M52 126H74V144Z", m[4])
    o = t + g(t, w, 0, flip=True) + key(f"M54 18H{w-54}V126H54Z", m, 6) + path(f"M54 18H{w-54}V126H54Z", m[2]) + path(f"M54 18H{w-54}V23H54Z", m[1])
    return o + path(f"M54 33H{w-54}V36H54ZM54 108H{w-54}V111H54Z", GOLD)

def coin():
    o = seal(128, 128, 104, 12, GILT) + circ(128, 128, 78, GILT[4]) + circ(128, 128, 75, GOLD_D)
    return o + path("M53 128A75 75 0 0 0 203 128A78 78 0 0 1 53 128Z", GOLD_L) + facets(128, 132, 62, 27, 5, GILT)

def glow():
    stops = "".join(f'<stop offset="{at}" stop-color="{GILT[0]}" stop-opacity="{alpha}"/>' for at, alpha in ((0, .95), (.35, .6), (.7, .16), (1, 0)))
    return f'<defs><radialGradient id="glow" gradientUnits="userSpaceOnUse" cx="128" cy="128" r="128">{stops}</radialGradient></defs><circle cx="128" cy="128" r="128" fill="url(#glow)"/>'

def burst():
    o = ('<defs><radialGradient id="burst" gradientUnits="userSpaceOnUse" cx="256" cy="256" r="250"><stop offset=".25" stop-color="#E3B658" stop-opacity=".6"/>'
         '<stop offset="1" stop-color="#E3B658" stop-opacity="0"/></radialGradient></defs>')
    return o + path("".join(gouge(*pol(60, i * 15 - 90, 256, 256), i * 15 - 90, *((186, 15), (140, 9))[i % 2]) for i in range(24)), "url(#burst)")

# right halves of leaves that grow upwards from 0 0
BIRCH = "M0 0C9 0 15 -3 19 -10L16 -11L18.5 -18L15 -19L16 -26L12 -27L12 -34L8.5 -34L7 -42L0 -54"
LINDEN = "M0 0C4 7 24 6 25 -12C26 -30 7 -38 0 -56"
OAK = "M0 0L3 -6C12 -4 14 -12 9 -16C20 -14 22 -26 13 -28C23 -29 21 -42 12 -42C13 -51 5 -56 0 -56"

def grown(half, light, dark, vein, stem=10):
    """a leaf from its right half, with midrib and ribs"""
    return (path(f"M0 {stem}V-42", extra=stroke(vein, 3)) + path(mirrored(half) + "Z", light) + path(half + "Z", dark)
            + path(gouge(0, 2, -90, 46, 1.8) + "".join(gouge(0, y, -90 + s * 48, l, 1.3) for y, l in ((-6, 17), (-17, 16), (-28, 11)) for s in (-1, 1)), vein))

def bits():
    """what flies about when something is won: six leaves, a spark, a folded slip of paper for any colour, 64 x 64"""
    yield "leaf-1", leaf(10, 54, -45, 62, 17, GOLD_L, GOLD, GOLD_D)
    yield "leaf-2", g(grown(BIRCH, GOLD, GOLD_D, GILT[4], 8), 14, 50, .98, 45)
    yield "leaf-3", leaf(12, 52, -45, 57, 26, GREEN[1], GREEN[2], GREEN[3])
    yield "leaf-4", g(grown(LINDEN, FIRE[1], FIRE[3], FIRE[4], 10), 16, 48, .84, 45)
    yield "leaf-5", g(grown(OAK, GOLD_L, GOLD, GOLD_D, 8), 14, 50, .98, 45)
    yield "leaf-6", path("M8 56L46 18", extra=stroke(GREEN[3], 2.6)) + "".join(leaf(8 + t, 56 - t, -45 + s, l, 7.5, "#7DB794", GREEN[1]) for t, l in ((12, 21), (22, 20), (32, 17)) for s in (-62, 62)) + leaf(44, 20, -45, 18, 7, "#7DB794", GREEN[1])
    star = lambda r: f"M32 {n(32-r)}Q32 32 {n(32+r)} 32Q32 32 32 {n(32+r)}Q32 32 {n(32-r)} 32Q32 32 32 {n(32-r)}Z"
    yield "spark-1", path(star(30), GOLD) + path(star(20), GILT[0])
    yield "paper", path("M18 10H46V54H18Z", BLANK[0]) + path("M18 34L46 26V54H18Z", BLANK[1])

def levels():
    yield "level-medallion", 256, 256, medallion()
    yield "title-ribbon", 448, 160, title_ribbon(PLUM)
    yield "experience-coin", 256, 256, coin()
    yield "star-full", 256, 256, facets(128, 138, 112, 50, 5, GILT)
    yield "star-empty", 256, 256, path(icons.star(108, 50, 5, 128, 138), FAINT, stroke(FAINT, 10) + ' fill-opacity=".2"')
    yield "burst-rays", 512, 512, burst()
    yield "glow", 256, 256, glow()
    yield "laurel-left", 160, 256, twig(GILT, 190, 118, 128, 112, 222, 8, 44, 16, 34)
    for k, b in bits(): yield k, 64, 64, b

# ---------------------------------------------------------------- goals

def goal(i):
    """difficulty 1 to 4: as many leaves, each on a field of its own shape and colour"""
    m, x, y = (GREEN, SEA, PLUM, ROWAN)[i - 1], 128, 128
    ring = lambda r, k: [pol(r, a * 360 / k - 90, x, y) for a in range(k)]
    if i == 1: d, lit = disc(x, y, 106), "M22 128A106 106 0 0 1 128 22V234A106 106 0 0 1 22 128Z"
    elif i == 4: d, lit = icons.star(116, 92, 8, x, y), poly(*[pol((116, 92)[a % 2], a * 22.5 - 90, x, y) for a in range(8, 17)])
    else: p = ring((0, 116, 112)[i - 1], (0, 4, 6)[i - 1]); d, lit = poly(*p), poly(*p[len(p) // 2:], p[0])
    o = key(d, GILT, 22) + path(d, GOLD, stroke(GOLD, 14)) + path(d, mix(m[2], m[3], .35)) + path(lit, m[2])
    spray = {1: [(x, 184, -90, 112, 46)], 2: [(x, 182, -121, 92, 36), (x, 182, -59, 92, 36)],
             3: [(x, 186, -142, 78, 29), (x, 186, -38, 78, 29), (x, 186, -90, 112, 36)], 4: [(*pol(10, a, x, y), a, 66, 29) for a in (0, 90, 180, 270)]}[i]
    if i < 4: o += path(f"M{x} 206V176", extra=stroke(GOLD_D, 7))
    o += "".join(leaf(*s, GILT[0], GOLD, GOLD_D) for s in spray)
    return o + (ball(x, y, 13, GILT) if i == 4 else "")

def goal_done():
    w = twig(GILT, 128, 124, 98, 93, 224, 8, 38, 14, 34, bare=6)
    return w + g(w, 256, 0, flip=True) + circ(128, 124, 70, GREEN[4]) + circ(128, 124, 66, GOLD) + circ(128, 124, 59, MOSS) + path("M69 124A59 59 0 0 1 128 65V124Z", "#377356") + tick(127, 124, .64, GREEN)

def chest():
    m, lid, body = WOOD, "M26 128V110C26 66 58 40 100 40H156C198 40 230 66 230 110V128Z", "M34 128H222V216Q222 226 212 226H44Q34 226 34 216Z"
    o = f'<defs><clipPath id="chest">{path(lid)}{path(body)}</clipPath></defs>' + key(lid + body, m, 9) + path(body, m[2]) + path("M34 128H90V226H34Z" + "M34 128H222V140H34Z", m[3]) + path("M34 140H78V226H34Z", m[1]) + path(lid, m[1])
    w = path("M26 40H230V84C214 68 190 62 156 62H100C66 62 42 68 26 84Z", m[0]) + path("M176 40H230V226H176Z", m[4], ' fill-opacity=".42"') + path("M90 168H166M90 198H166M92 96H164", extra=stroke(m[3], 3.5))
    for x in (50, 180):                                                  # bands with nails
        w += rect(x - 4, 30, 34, 200, 0, GILT[4]) + rect(x, 30, 26, 200, 0, GOLD) + rect(x, 30, 8, 200, 0, GOLD_L) + rect(x + 20, 30, 6, 200, 0, GOLD_D) + "".join(circ(x + 13, y, 4.5, GILT[4]) for y in (62, 94, 160, 208))
    o += f'<g clip-path="url(#chest)">{w}</g>' + rect(22, 118, 212, 18, 4, GILT[4], stroke(GILT[4], 7)) + rect(22, 118, 212, 18, 3, GOLD) + rect(22, 118, 212, 6, 3, GILT[0]) + rect(170, 124, 64, 12, 3, GOLD_D)
    o += key(disc(128, 138, 29), GILT) + circ(128, 138, 29, GOLD) + path("M99 138A29 29 0 0 1 128 109V138Z", GOLD_L) + circ(128, 138, 21, SPRUCE)
    return o + leaf(128, 156, -90, 36, 15, GILT[0], GOLD)

def goals():
    for i in (1, 2, 3, 4): yield f"goal-{i}", goal(i)
    yield "goal-done", goal_done()
    yield "goal-chest", chest()

# ---------------------------------------------------------------- months, 1024 x 640

WAX = ("#FFFFFF", "#FDF3DC", "#EAD9B4", "#C9AC7C", "#5B3A18")
LEAVES = ("#A9D18E", "#7FB56A", "#4F9150", "#2F6B41", "#1D4C3A")
BARK, SNOW = "#4A3A33", "#EAF5F6"

def use(i, *p, **q): return f'<use xlink:href="#{i}"{place(*p, **q)}/>'

def sym(i, body): return f'<g id="{i}">{body}</g>'

def scene(i, sky, moon, ray, hills, body, defs=""):
    """One calm disc stands behind the title in every month; what the season brings grows at both sides of it."""
    o = (f'<defs><linearGradient id="sky{i}" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="{sky[0]}"/><stop offset="1" stop-color="{sky[1]}"/></linearGradient>{defs}</defs>'
         f'<rect width="1024" height="640" fill="url(#sky{i})"/>')
    o += path("".join(gouge(*pol(232 + 26 * (a % 2), a * 6, 512, 296), a * 6, 90 + 50 * (a * 7 % 5) / 5, 4.5) for a in range(60)), ray) + circ(512, 296, 212, moon)
    return o + "".join(path(d + "V640H0Z", c) for d, c in hills) + body

def bough(x0, y0, x1, y1, bend, w, c, top=None, side=0):
    """a branch that tapers from (x0, y0) to its tip; top: snow or light on it"""
    mx, my = (x0 + x1) / 2 + side, (y0 + y1) / 2 + bend
    l = math.hypot(mx - x0, my - y0); u, v = (my - y0) / l, (x0 - mx) / l
    if v > 0: u, v = -u, -v                                             # the side that looks up
    q = lambda t: f"{n(x0+u*w*t)} {n(y0+v*w*t)}"
    r = lambda t: f"{n(mx+u*w*t)} {n(my+v*w*t)}"
    o = path(f"M{q(.5)}Q{r(.3)} {n(x1)} {n(y1)}Q{r(-.3)} {q(-.5)}Z", c)
    return o + (path(f"M{q(.5)}Q{r(.3)} {n(x1)} {n(y1)}Q{r(.75)} {q(.95)}Z", top) if top else "")

def bloom(k, ln, w, light, dark, heart, r):
    return "".join(leaf(*pol(r * .5, i * 360 / k - 90), i * 360 / k - 90, ln, w, light, dark) for i in range(k)) + circ(0, 0, r, heart) + path(f"M0 {-r}A{r} {r} 0 0 1 0 {r}Z", GOLD_D)

def january():
    def rime(x0, y0, x1, y1, bend, w, k):                               # frost needles under a branch
        o = ""
        for i in range(1, k):
            t = i / k; u = 1 - t; mx, my = (x0 + x1) / 2, (y0 + y1) / 2 + bend
            o += gouge(u*u*x0 + 2*u*t*mx + t*t*x1, u*u*y0 + 2*u*t*my + t*t*y1 + w * (.42*u*u + .5*u*t), 90 + (-12, 8, -3)[i % 3], (17, 25, 13)[i % 3], 2.6)
        return path(o, "#CFE8EC")
    b = path("".join(frost(x, y, r, r * .13) for x, y, r in ((236, 196, 27), (128, 118, 20), (330, 92, 15), (84, 262, 13), (706, 150, 18), (806, 92, 27), (926, 158, 16), (640, 470, 13), (890, 470, 20), (404, 496, 14))), "#9CCBD6")
    b += bough(150, 430, 262, 504, 0, 9, BARK) + bough(100, 440, 176, 330, 0, 11, BARK) + bough(880, 340, 786, 446, 0, 9, BARK) + bough(960, 336, 890, 236, 0, 10, BARK)
    b += bough(-20, 470, 350, 402, -20, 26, BARK, SNOW) + bough(1044, 360, 690, 346, -34, 24, BARK, SNOW)
    b += rime(-20, 470, 350, 402, -20, 26, 26) + rime(1044, 360, 690, 346, -34, 24, 26)
    for x, y in ((262, 504), (250, 516), (276, 516), (786, 446), (774, 458), (799, 459)): b += circ(x, y + 6, 10, ROWAN[2]) + circ(x - 3, y + 3, 3.4, ROWAN[0])
    for x, y in ((262, 504), (786, 446)): b += path(f"M{x-11} {y+3}Q{x} {y-14} {x+11} {y+3}Q{x} {y-1} {x-11} {y+3}Z", SNOW)
    b += bird(200, 408, .92) + bird(806, 326, .8, True, "#5E93A8", "#2E5E76", "#EBC15E", "#C9952F")
    return scene("01", ("#2A6079", "#5E9DB0"), "#39778E", "#4D8CA2", [("M0 560C180 520 380 590 560 566S880 530 1024 566", "#A9D3DD"), ("M0 604C240 560 520 630 1024 590", SNOW)], b)

def candle(x, top, w, base=560):
    o = "".join(circ(x, top - 34, r, "#F6C77A", f' opacity="{a}"') for r, a in ((118, .10), (78, .14)))
    o += turned([([(w + 30, base - 10), (w + 38, base - 2), (w + 24, base + 10), (w + 8, base + 12)], GILT, 5, 5),
                 ([(w, top), (w, top + 30), (w, base - 30), (w, base - 8)], WAX, 4, 6)], x, 0, w=0)
    o += f'<ellipse cx="{x}" cy="{top}" rx="{w}" ry="5" fill="{WAX[0]}"/>' + path(f"M{x-w} {top}V{top+44}Q{x-w+5} {top+54} {x-w+9} {top+40}Q{x-w+12} {top+22} {x-w+20} {top+4}Z", WAX[0])
    return o + path(f"M{x} {top}V{top-12}", extra=stroke(BARK, 4)) + leaf(x, top - 6, -90, 66, 21, GOLD_L, CORAL) + leaf(x, top - 8, -90, 34, 11, "#FFFFFF", GILT[0])

def february():
    b = path("M0 560H1024V640H0Z", WOOD[3]) + path("M0 560H1024V570H0Z", WOOD[2]) + path("".join(gouge(x, y, 0, l, 2.5) for x, y, l in ((30, 596, 260), (340, 612, 180), (600, 592, 240), (820, 616, 170), (160, 624, 120))), WOOD[4])
    for a, l in ((-160, 92), (-176, 70), (-20, 92), (-4, 70)):          # an evergreen twig at the candle's foot
        b += "".join(leaf(*pol(l * t, a, 728, 562), a + s * 34, 30 - 12 * t, 9, GREEN[1], GREEN[2]) for t in (.1, .35, .6, .85) for s in (-1, 1))
    for x, y in ((720, 548), (736, 552), (728, 536)): b += circ(x, y, 10, ROWAN[2]) + circ(x - 3, y - 3, 3.4, ROWAN[0])
    b += candle(266, 400, 24) + candle(176, 262, 27) + candle(846, 316, 27)
    return scene("02", ("#33203A", "#5A2F45"), "#663A4A", "#6B3E4E", [], b)

def march():
    drop = path("M0 0C-4 -60 2 -120 22 -132C34 -138 40 -128 40 -118", extra=stroke(LEAVES[2], 5)) + leaf(0, 0, -104, 104, 10, LEAVES[1], LEAVES[3]) + leaf(4, 0, -68, 84, 10, LEAVES[1], LEAVES[3])
    drop += leaf(40, -112, 62, 46, 15, "#FFFFFF", "#D5E4DF") + leaf(40, -112, 118, 46, 15, "#FFFFFF", "#D5E4DF") + leaf(40, -112, 90, 50, 17, "#FFFFFF", "#E6F0EC") + ball(40, -114, 9, LEAVES)
    cat = path("M0 0C30 -90 30 -190 70 -280", extra=stroke("#6E4B36", 7)) + path("M22 -92C4 -130 -10 -150 -26 -176", extra=stroke("#6E4B36", 5))
    for x, y, a in ((27, -117, -40), (36, -168, -130), (46, -211, -40), (56, -244, -136), (70, -280, -74), (-26, -176, -112), (-3, -138, -170)): cat += leaf(x, y, a, 36, 13, "#F4F1E6", "#BFC4B8") + leaf(x, y, a, 12, 7, "#7C5540", "#5B3A2B")
    b = path("M430 640C470 590 500 560 505 528H530C532 560 600 590 660 640Z", "#8CC3CD") + path("".join(gouge(x, y, 4, l, 2.4) for x, y, l in ((500, 566, 40), (482, 592, 80), (540, 608, 70), (470, 622, 60))), "#E6F3F4")
    b += use("m3c", 92, 600) + use("m3c", 944, 610, 1, 0, True)
    b += path("M0 590C70 548 170 560 240 578C320 592 380 606 420 640H0Z", SNOW) + path("M0 620C80 590 200 600 330 640H0Z", "#CFE4E7") + path("M1024 580C940 548 850 566 790 584C730 600 690 616 676 640H1024Z", SNOW) + path("M1024 616C930 596 850 606 760 640H1024Z", "#CFE4E7")
    for x, y, k, a in ((178, 596, 1.1, 0), (238, 604, .95, 4), (290, 616, .8, 9), (128, 612, .85, -8), (816, 600, 1.1, 2), (756, 612, .9, -5), (866, 614, .86, 8)): b += use("m3d", x, y, k, a)
    return scene("03", ("#35707A", "#6FA6A8"), "#3C7881", "#5C999F", [("M0 530C200 500 380 540 512 528S840 500 1024 536", "#5C5A45"), ("M0 580C200 540 380 560 512 560S840 550 1024 580", "#4A4636")], b, sym("m3c", cat) + sym("m3d", drop))

def april():
    fl = bloom(6, 34, 15, "#FFFFFF", "#DDE6DA", GOLD, 8)
    lf = "".join(leaf(0, 0, a, l, 12, LEAVES[1], LEAVES[3]) for a, l in ((-90, 46), (-90 - 38, 38), (-90 + 38, 38)))
    b = "".join(path(f"M{x} 0H{x+w}L{x+w+6} 560H{x-8}Z", "#2A5A4C") for x, w in ((40, 44), (168, 22), (250, 30), (744, 26), (820, 46), (950, 30)))
    b += path("M0 556C200 530 360 566 512 556S860 532 1024 560V640H0Z", "#234A3C")
    for x, h, k, a in ((120, 150, 1, -8), (196, 214, 1.25, 4), (268, 140, 1.05, 12), (330, 84, .8, 16), (150, 86, .8, -14), (906, 150, 1, 8), (828, 220, 1.25, -3), (752, 142, 1.05, -12), (694, 84, .8, -16), (876, 84, .8, 14)):
        s = path(f"M0 0Q-8 {-h/2} 0 {-h}", extra=stroke(LEAVES[2], 5)) + "".join(use("m4l", 0, -h * .52, .9 * k, q) for q in (-78, 78, 0)) + use("m4f", 0, -h, k * 1.15, a)
        b += g(s, x, 606, 1, a)
    b += path("M0 604C240 580 520 616 1024 596V640H0Z", "#1B3D32")
    return scene("04", ("#2C6152", "#5B9274"), "#3C7762", "#4A8670", [], b, sym("m4f", fl) + sym("m4l", lf))

def may():
    lf = grown(BIRCH, LEAVES[0], LEAVES[1], LEAVES[3], 5)
    def trunk(x, w, seed):
        rnd = random.Random(seed)
        o = path(f"M{x} 0H{x+w}L{x+w+8} 600H{x-8}Z", "#F6F1E2") + path(f"M{x+w*.62} 0H{x+w}L{x+w+8} 600H{x+w*.6}Z", "#D3CDB9")
        return o + path("".join(gouge(x + rnd.choice((-2, w * .45)), y, 0, w * (.35 + .25 * rnd.random()), 4 + 3 * rnd.random()) for y in range(24, 590, 38)), BARK)
    def hang(x, y, l, s):                                               # a hanging twig with young leaves
        o = path(f"M{x} {y}q{s*44} {l*.2} {s*46} {l}", extra=stroke("#6E5138", 4))
        for i in range(7):
            t = (i + .6) / 7; px, py = x + s * (88 * t * (1 - t) + 46 * t * t), y + l * (.4 * t * (1 - t) + t * t)
            o += use("m5l", px, py, 1 - .03 * i, 180 + (38 if i % 2 else -38) - s * 10)
        return o
    b = bough(120, 116, 336, 62, -34, 15, "#6E5138") + bough(910, 128, 684, 74, -36, 15, "#6E5138") + trunk(96, 56, 3) + trunk(884, 48, 5) + trunk(20, 30, 8)
    for q in ((196, 70, 250, 1), (262, 60, 190, 1), (318, 60, 120, 1), (150, 90, 150, 1), (836, 92, 250, -1), (770, 76, 180, -1), (706, 72, 110, -1)): b += hang(*q)
    b += path("M0 580C240 550 520 600 1024 566V640H0Z", "#3C6B35") + path("".join(gouge(x, 600 + x % 7, -90 + (x * 7 % 40) - 20, 46, 4) for x in (40, 56, 74, 190, 210, 228, 250, 320, 700, 720, 800, 822, 846, 960, 980)), LEAVES[1])
    return scene("05", ("#4C7A3C", "#8DB065"), "#4D7A3E", "#6B9350", [("M0 540C200 500 420 560 1024 520", "#5A8A45")], b, sym("m5l", lf))

def june():
    defs = sym("m6a", bloom(12, 24, 8, "#FFFFFF", "#E3E0CE", GOLD, 9)) + sym("m6b", bloom(5, 26, 17, "#9CC4E8", "#5C93C9", GOLD_L, 6)) + sym("m6c", bloom(6, 24, 14, FIRE[1], FIRE[2], GOLD_L, 7))
    defs += sym("m6l", "".join(leaf(0, 0, a, l, 13, LEAVES[1], LEAVES[3]) for a, l in ((-28, 62), (28, 62), (0, 70))))
    b = "".join(use("m6l", *pol(212 + (-7, 7)[i % 2], i * 10, 512, 296), 1, i * 10 + 90 + (-9, 9)[i % 2]) for i in range(36))
    for i in range(18):
        b += use("m6" + "abacab"[i % 6], *pol(212 + (-5, 8, 0)[i % 3], i * 20 + 8, 512, 296), (1.15, .95, 1.05)[i % 3], i * 47)
    for x, y, k, c in ((116, 566, 1, "a"), (164, 596, .8, "b"), (72, 604, .8, "c"), (232, 586, .7, "a"), (906, 566, 1, "c"), (856, 596, .8, "a"), (950, 604, .8, "b"), (790, 588, .7, "b")):
        b = path(f"M{x} {y}Q{x-6} {y+30} {x+2} 660", extra=stroke(LEAVES[2], 5)) + leaf(x, y + 50, -130, 36, 10, LEAVES[1], LEAVES[3]) + use("m6" + c, x, y, k) + b
    return scene("06", ("#2B6A94", "#8CB7B4"), "#2F7199", "#5A93AE", [("M0 540C200 490 420 550 1024 512", "#5F9A63"), ("M0 590C240 560 520 610 1024 572", "#3C7A4A")], b, defs)

def berry(k=1.0):
    o = path("M0 0C-14 -10 -44 -8 -46 18C-48 48 -20 74 0 88C20 74 48 48 46 18C44 -8 14 -10 0 0Z", ROWAN[2]) + path("M0 0C14 -10 44 -8 46 18C48 48 20 74 0 88C14 60 16 24 0 0Z", "#A32A22") + path("M-38 12C-40 34 -30 52 -18 64C-26 44 -30 28 -24 8Q-36 2 -38 12Z", ROWAN[1])
    o += path("".join(gouge(x, y, 90, 8, 2) for x, y in ((-26, 22), (-8, 16), (12, 18), (30, 22), (-16, 36), (4, 36), (24, 40), (-8, 54), (12, 56), (0, 70))), GOLD_L)
    return path("M0 0C2 -20 -4 -34 -12 -46", extra=stroke(LEAVES[2], 5)) + o + "".join(leaf(0, -2, a, 30, 10, LEAVES[1], LEAVES[3]) for a in (-176, -4, 150, 30, 90))

def july():
    lf = "".join(g(grown(BIRCH, LEAVES[1], LEAVES[2], LEAVES[4], 4), 0, 0, 1.5, a) for a in (-72, 72, 0))
    defs = sym("m7b", berry()) + sym("m7f", bloom(5, 26, 20, "#FFFFFF", "#E6E8DA", GOLD, 9)) + sym("m7l", lf)
    b = ""
    for x0, s in ((212, 1), (812, -1)):
        p = lambda dx, dy: (x0 + s * dx, 600 - dy)
        for dx, dy, q in ((-104, 120, -30), (0, 232, 0), (96, 110, 34), (-40, 60, -14), (50, 40, 20)):
            x, y = p(dx, dy); b += path(f"M{x0} 610Q{n(x0+s*dx*.3)} {n(600-dy*.8)} {x} {y}", extra=stroke(LEAVES[3], 7)) + use("m7l", x, y, 1.02, s * q)
        for dx, dy, k in ((-66, 176, .92), (74, 206, 1.04), (16, 124, .86)):
            x, y = p(dx, dy); b += path(f"M{x0} 600Q{n(x0+s*dx*.5)} {y-60} {n(x-12*k)} {n(y-46*k)}", extra=stroke(LEAVES[2], 5)) + use("m7b", x, y, k)
        for dx, dy, k in ((-116, 60, 1), (128, 64, .9), (-20, 22, .85)): b += use("m7f", *p(dx, dy), k)
    return scene("07", ("#155B58", "#4E9A7C"), "#1F6D65", "#3A8574", [("M0 560C200 530 420 580 1024 548", "#2C6B4C"), ("M0 606C240 590 520 626 1024 600", "#1F523C")], b, defs)

def august():
    ear = path("M0 0C-4 -120 0 -220 6 -300", extra=stroke("#C08A35", 5)) + path("M0 -90Q-30 -130 -46 -190Q-14 -150 0 -90Z", "#B98433")
    ear += path("".join(gouge(6, -300 - i * 17, a, 74, 1.8) for i in range(6) for a in (-112, -68)), "#F2D08A")
    ear += "".join(leaf(6 + s * 3, -292 - i * 17, -90 + s * 26, 32, 10, GILT[0], GOLD) for i in range(6) for s in (-1, 1)) + leaf(6, -392, -90, 30, 9, GILT[0], GOLD)
    corn = path("M0 0Q6 -60 0 -120", extra=stroke("#5E7A3C", 5)) + g(bloom(8, 30, 13, "#8FB7EA", "#3F74C4", NIGHT, 7), 0, -122)
    b = ""
    for i, (x, a, k) in enumerate(((54, 2, .92), (96, -2, 1.12), (142, 4, .96), (186, 8, 1.14), (228, 13, .98), (262, 18, .8), (78, 9, .74), (206, -1, .78))):
        b += use("m8e", x, 632, k, a) + use("m8e", 1024 - x + 8, 636, k * .97, -a, True)
    for x, k, a in ((140, 1, 4), (236, .84, 12), (830, .9, -8), (902, 1.06, -2), (760, .74, -14)): b += use("m8c", x, 630, k, a)
    return scene("08", ("#6E3B2C", "#C98A4A"), "#8C4F31", "#A9663A", [("M0 556C200 530 420 570 1024 540", "#A56B33"), ("M0 606C240 586 520 620 1024 598", "#7C4B24")], b, sym("m8e", ear) + sym("m8c", corn))

def september():
    ap = path("M0 -34C-14 -46 -52 -44 -54 -2C-56 36 -26 56 0 48C26 56 56 36 54 -2C52 -44 14 -46 0 -34Z", ROWAN[2]) + path("M0 -34C14 -46 52 -44 54 -2C56 36 26 56 0 48C26 34 34 -6 0 -34Z", "#9C2820") + path("M-44 -4C-44 14 -38 26 -28 36C-32 16 -32 -6 -20 -30C-36 -30 -44 -20 -44 -4Z", "#E8896F")
    ap += path("M-14 -34Q0 -24 14 -34Q0 -38 -14 -34Z", "#6E1A15")
    defs = sym("m9a", ap) + sym("m9l", leaf(0, 0, -90, 62, 21, "#B5C45A", "#728F38", "#4C6426"))
    wood, b = "#5B4030", ""
    def side(hangs, leaves, fall, back=False):                          # back: on the mirrored side the apples keep their light
        o = ""
        for x, y, ax, ay, k in hangs:                                   # from the branch at (x, y) to the apple at (ax, ay)
            o += path(f"M{x} {y}C{x} {n(y+(ay-y)*.3)} {n(ax+12)} {n(ay-70*k)} {ax} {n(ay-30*k)}", extra=stroke(wood, 6.5)) + use("m9l", (x + ax) / 2 + 6, (y + ay) / 2 - 44, .9, 110) + use("m9l", (x + ax) / 2 + 4, (y + ay) / 2 - 40, .9, -116)
            o += use("m9a", ax, ay, k, 0, back)
        return bough(-20, 66, 380, 128, -46, 34, wood) + "".join(use("m9l", *q) for q in leaves) + o + path(f"M{fall[0]} {fall[1]}L{fall[0]+(8 if back else -10)} {n(fall[1]-58*fall[2])}", extra=stroke(wood, 6)) + use("m9a", *fall, back)
    b = side([(60, 66, 84, 268, .92), (130, 70, 166, 182, 1), (226, 86, 240, 304, 1), (292, 102, 306, 204, .9)], [(100, 62, 1, 24), (196, 74, 1, -28), (266, 90, 1, 30), (356, 120, 1, 64), (376, 128, 1, 112), (330, 108, .9, -10)], (214, 574, .9, -14))
    b += g(side([(70, 66, 96, 190, .96), (150, 70, 180, 292, 1), (236, 88, 262, 184, .94)], [(110, 62, 1, 24), (196, 74, 1, -24), (290, 98, 1, 34), (356, 120, 1, 64), (376, 128, 1, 112)], (190, 584, .8, 20), True), 1024, -8, flip=True)
    return scene("09", ("#4E5A2C", "#A9A05A"), "#65702F", "#7B8440", [("M0 550C200 520 420 570 1024 536", "#6C7A35"), ("M0 600C240 570 520 616 1024 588", "#4C5E2B")], b, defs)

def mushroom(x, y, k, cap, h=90, spots=False):
    o = turned([([(17, -h), (14, -h * .6), (20, -20), (24, 0)], WAX, 3, 6)], w=0)
    d = f"M-76 {-h+6}C-78 {-h-52} -40 {-h-84} 0 {-h-84}S78 {-h-52} 76 {-h+6}C44 {-h+22} -44 {-h+22} -76 {-h+6}Z"
    o += path(d, WAX[2]) + path(f"M-76 {-h+6}C-78 {-h-52} -40 {-h-84} 0 {-h-84}S78 {-h-52} 76 {-h+6}C44 {-h-8} -44 {-h-8} -76 {-h+6}Z", cap[2])
    o += path(f"M18 {-h-82}C54 {-h-72} 77 {-h-42} 76 {-h+6}C62 {-h-1} 46 {-h-4} 30 {-h-4}C44 {-h-30} 40 {-h-62} 18 {-h-82}Z", cap[3]) + path(f"M-64 {-h-14}C-60 {-h-48} -38 {-h-68} -16 {-h-74}C-40 {-h-50} -48 {-h-34} -50 {-h-14}Z", cap[1])
    if spots: o += "".join(f'<ellipse cx="{a}" cy="{-h-b}" rx="{r}" ry="{r*.75:g}" fill="{IVORY}"/>' for a, b, r in ((-22, 58, 9), (10, 36, 11), (-40, 22, 8), (42, 54, 7), (50, 16, 9), (-12, 16, 7), (14, 70, 6)))
    return g(o, x, y, k)

def october():
    fern = path("M0 0Q-6 -110 40 -200", extra=stroke("#6E7A35", 5)) + "".join(leaf(-3.5 * t * 3 * (1 - t) + 40 * t * t, -200 * t, -84 + 20 * t + s * 62, 66 * (1 - t) + 14, 9, "#A3A84B", "#6E7A35") for t in (.2, .3, .4, .5, .6, .7, .8, .9) for s in (-1, 1))
    defs = sym("m0f", fern) + sym("m0o", grown(OAK, GOLD_L, GOLD, GOLD_D, 10)) + sym("m0b", grown(BIRCH, FIRE[1], "#C9623F", FIRE[4], 10))
    brown = ("#E8BE8C", "#C98A50", "#A3622F", "#74421F", "#3A1F10")
    b = use("m0f", 84, 600, 1.2, -14) + use("m0f", 330, 606, .8, 16) + use("m0f", 944, 600, 1.2, 10, True) + use("m0f", 700, 606, .8, -12, True)
    b += mushroom(196, 596, 1.25, ROWAN, 130, True) + mushroom(288, 606, .72, ROWAN, 70, True) + mushroom(118, 608, .62, ROWAN, 50, True)
    b += mushroom(836, 598, 1.2, brown, 86) + mushroom(744, 608, .74, brown, 64) + mushroom(918, 610, .66, brown, 50)
    b += path("M0 606C200 588 420 620 1024 600V640H0Z", "#3C3A22")
    for i, (x, y, k, a) in enumerate(((60, 612, .9, 60), (246, 622, .9, -70), (356, 620, .8, 100), (444, 628, .7, 30), (600, 626, .7, -60), (680, 620, .9, 64), (790, 624, .8, -100), (976, 618, .9, -40),
                                      (120, 180, .8, 130), (300, 96, .7, 40), (228, 270, .7, 200), (796, 120, .8, 150), (910, 236, .7, 20), (724, 230, .6, 80))): b += use("m0" + "ob"[i % 2], x, y, k, a)
    return scene("10", ("#46271F", "#A5603A"), "#64382A", "#844C33", [("M0 556C200 526 420 572 1024 540", "#6A4A2A"), ("M0 592C240 568 520 606 1024 580", "#524225")], b, defs)

def lantern(x, y, k=1.0):
    o = "".join(circ(0, 96, r, "#F6C77A", f' opacity="{a}"') for r, a in ((190, .08), (136, .12), (88, .16)))
    m = ("#C9B98E", "#8E7A4A", "#5F5130", "#40361F", "#1E1A10")
    o += circ(0, 6, 13, "none", stroke(m[4], 12)) + circ(0, 6, 13, "none", stroke(m[1], 6))
    glass = "M-40 58H40L46 138H-46Z"
    o += key(glass, m, 8) + path(glass, "#F2B968") + path("M-40 58H-14L-16 138H-46Z", "#FBE3AE") + path("M22 58H40L46 138H25Z", "#D98F45")
    o += leaf(0, 136, -90, 62, 22, "#FFFFFF", GOLD_L) + path("M-14 58L-16 138M22 58L25 138", extra=stroke(m[3], 5))
    return g(o + turned([([(52, 136), (54, 142), (54, 150), (48, 156)], m, 4, 4), ([(12, 18), (18, 34), (40, 40), (54, 58)], m, 2, 5)], w=7), x, y, k)

def bent(x, y, a, ln, w, c, depth=3):
    """a bare tree that leans away from a storm from the left"""
    turn = max(-8, min(46, -12 - a)) * .8
    mx, my = pol(ln * .5, a, x, y); ex, ey = pol(ln * .55, a + turn, mx, my)
    q = lambda r, px, py, b: "%s %s" % tuple(map(n, pol(r, b + 90, px, py)))
    o = path(f"M{q(w/2, x, y, a)}Q{q(w*.4, mx, my, a+turn/2)} {q(w*.18, ex, ey, a+turn)}L{q(-w*.18, ex, ey, a+turn)}Q{q(-w*.4, mx, my, a+turn/2)} {q(-w/2, x, y, a)}Z", c)
    if depth:
        for t, s in ((.42, -1), (.58, 1), (.76, -1), (.97, 1), (.99, -1)):
            px, py = ((1-t)**2 * u + 2*t*(1-t) * m + t*t * e for u, m, e in ((x, mx, ex), (y, my, ey)))
            o += bent(px, py, a + turn * t + s * (38 if t < .9 else 16), ln * (.62 - .2 * t) * (1 if t < .9 else 1.2), w * (.5 - .16 * t), c, depth - 1)
    return o

def november():
    post = "#33261D"
    defs = sym("m1o", grown(OAK, GOLD_L, GOLD, GOLD_D, 10)) + sym("m1b", grown(BIRCH, FIRE[1], "#B9573A", FIRE[4], 10))
    b = path("".join(gouge(x, y, -9 + (y % 5), l, 4) for x, y, l in ((-40, 120, 330), (60, 60, 240), (330, 30, 260), (640, 70, 300), (760, 150, 260), (900, 60, 180), (30, 400, 200), (330, 470, 240), (560, 520, 260), (700, 430, 300), (860, 330, 220), (-30, 480, 240))), "#6E8796", ' opacity=".55"')
    b += path("M112 120H134V620H108Z", post) + path("M112 120H119L117 620H108Z", "#5B4636") + path("M100 150H272V164H100Z", post) + path("M100 150H272V155H100Z", "#5B4636") + path("M134 232L196 164", extra=stroke(post, 11)) + lantern(236, 176, 1.1)
    b += bent(758, 650, -92, 330, 44, "#17212A")
    for i, (x, y, k, a) in enumerate(((380, 132, .8, 100), (330, 420, .9, 60), (430, 540, .8, 130), (620, 110, .7, 80), (640, 470, .9, 40), (560, 590, .7, 110), (930, 190, .8, 70), (960, 400, .9, 120), (60, 260, .8, 80), (226, 500, .8, 20))): b += use("m1" + "bo"[i % 2], x, y, k, a)
    return scene("11", ("#22313D", "#5A707C"), "#344855", "#3F5563", [("M0 566C200 540 420 580 1024 548", "#2B3A42"), ("M0 606C240 588 520 620 1024 596", "#1F2B32")], b, defs)

def spruce(x, y, h, k=5):
    """a tree of hanging boughs with snow on them"""
    w, o = h * .34, path("M-9 -20H9V10H-9Z", BARK)
    for i in range(k):
        y1 = -h * (.06 + .8 * i / k); t = h * (.34 - .03 * i); y0, q = y1 - t, w * (1 - .74 * i / k)
        f = lambda a, b: f"{n(-q*a)} {n(y0+t*b)}"                       # a: 0 trunk, 1 tip; b: 0 top, 1 tip
        edge = f"M0 {n(y0)}C{f(.2,.5)} {f(.6,.8)} {f(1,1)}"
        half = edge + f"Q{f(.78,1)} {f(.66,1.08)}Q{f(.5,1.02)} {f(.36,1.12)}Q{f(.18,1.05)} {f(0,1.14)}Z"
        snow = edge + f"Q{f(.82,.95)} {f(.72,.97)}Q{f(.6,.8)} {f(.46,.86)}Q{f(.34,.62)} {f(.22,.66)}Q{f(.12,.42)} {f(0,.44)}Z"
        o += path(half, "#2F6F62") + path(mirrored(half), "#184A45") + path(snow, "#FFFFFF") + path(mirrored(snow), "#B4D8DF")
    return g(o, x, y)

def december():
    b = "".join(path(f"M{x} {y-r}Q{x} {y} {x+r} {y}Q{x} {y} {x} {y+r}Q{x} {y} {x-r} {y}Q{x} {y} {x} {y-r}Z", GILT[0]) for x, y, r in ((250, 90, 14), (340, 150, 8), (96, 70, 9), (700, 90, 9), (786, 60, 13), (940, 130, 10), (396, 56, 7), (640, 44, 7)))
    b += spruce(306, 560, 250) + spruce(186, 590, 440) + spruce(70, 606, 300) + spruce(742, 562, 230) + spruce(856, 592, 400) + spruce(966, 606, 280)
    b += path("M0 604C240 570 480 632 1024 592V640H0Z", "#FFFFFF")
    return scene("12", ("#0D3038", "#2C7178"), "#1A4C55", "#2B636B", [("M0 548C180 512 400 580 560 556S880 520 1024 552", "#8FBFC9"), ("M0 584C240 548 520 606 1024 572", "#D3EAEE")], b)

MONTHS = [january, february, march, april, may, june, july, august, september, october, november, december]

def months():
    for i, m in enumerate(MONTHS): yield f"month-{i+1:02}", 1024, 640, m()

# ---------------------------------------------------------------- writing

def pieces():
    for k, b in crowns(): yield k, 256, 256, b
    for k, b in trophies(): yield k, 512, 512, b
    for k, b in streak(): yield k, 256, 256, b
    for c in "0123456789": yield "digit-" + c, 84, 120, digit(c)
    yield from levels()
    for k, b in goals(): yield k, 256, 256, b
    yield from months()

def svg(w, h, body):
    return f'<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" width="{w}" height="{h}" viewBox="0 0 {w} {h}">{body}</svg>\n'

if __name__ == "__main__":
    os.makedirs(OUT, exist_ok=True)
    for name, w, h, body in pieces():
        with open(os.path.join(OUT, name + ".svg"), "w") as file:
            file.write(svg(w, h, body))
