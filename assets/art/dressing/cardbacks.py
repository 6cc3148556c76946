"""Card backs b6 to b21, with the border of ../deck/backs.py."""
import re
from kit import *
from backs import field, twice


def window(content, colour, rim=GOLD):
    """A pattern that fills the card up to the rim; the border lies on top, so nothing needs clipping."""
    inner = "M21,18H179A3,3 0 0 1 182,21V279A3,3 0 0 1 179,282H21A3,3 0 0 1 18,279V21A3,3 0 0 1 21,18Z"
    middle = "M17,9H183A8,8 0 0 1 191,17V283A8,8 0 0 1 183,291H17A8,8 0 0 1 9,283V17A8,8 0 0 1 17,9Z"
    outer = "M14,1H186A13,13 0 0 1 199,14V286A13,13 0 0 1 186,299H14A13,13 0 0 1 1,286V14A13,13 0 0 1 14,1Z"

    def ring_of(a, b, c):
        return f'<path d="{a}{b}" fill="{c}" fill-rule="evenodd"/>'

    return (box(6, 6, 188, 288, 8, colour) + content + ring_of(middle, inner, colour) + ring_of(outer, middle, IVORY)
            + f'<path d="{outer}" fill="none" stroke="{EDGE}" stroke-width="2"/>'
            + f'<rect x="14" y="14" width="172" height="272" rx="5" fill="none" stroke="{rim}" stroke-width="1.8"/>')


# ---------------------------------------------------------------- the four seasons

def blossom(petal, shade, heart):
    one = "M0,-2C-14,-7 -16,-23 -8,-27Q-3,-29 0,-25"
    out = around(fill(one + "Q3,-29 8,-27C16,-23 14,-7 0,-2Z", petal)
                 + fill("M0,-2L0,-25Q3,-29 8,-27C16,-23 14,-7 0,-2Z", shade), 5)
    out += around(line("M0,0V-12", heart, 1.6) + dot(0, -13, 2.2, GOLD), 5, start=36)
    return out + dot(0, 0, 4.6, heart)


def spring():
    bark, green, dark = "#5B3A35", "#7FA35A", "#547F48"
    half = line("M100,150C84,128 88,104 70,92C56,82 40,72 36,52M88,118C104,96 112,74 132,64C144,58 154,46 160,34"
                "M118,78C136,84 148,98 152,118", bark, 4.6)
    for x, y, a, n in ((37, 54, -14, 23), (160, 35, 24, 21), (91, 128, -58, 21), (112, 90, 78, 19), (150, 52, 80, 17), (42, 66, 62, 17)):
        half += at(leaf(n, n * .55, green, dark), x, y, 1, a)
    half += at(leaf(17, 14, CORAL, "#C9503F"), 152, 116, 1, 165)
    half += at(blossom(IVORY, "#F3DCD2", CORAL), 66, 96, 1.12) + at(blossom(IVORY, "#F3DCD2", CORAL), 126, 62, .86, 20)
    return field("#E5A093", IVORY) + twice(half)


def bee():
    out = at(leaf(24, 14, IVORY, ICE), 3, -6, 1, 26) + at(leaf(20, 13, IVORY, ICE), -3, -6, 1, -8)
    out += dot(0, 0, 15, "#2B2420", 10) + fill("M-7,-8.8Q-3,0 -7,8.8L-1,10Q3,0 -1,-10ZM5,-9.4Q9,0 5,9.4L10,7.4Q12.5,0 10,-7.4Z", GOLD)
    return out + dot(-15, -1, 6, "#2B2420") + line("M-18,-5Q-22,-10 -26,-9M-19,-3Q-25,-5 -27,-3", "#2B2420", 1.4)


def summer():
    green, dark = "#5FA35F", "#2E6B42"
    half = at(bee(), 60, 54, 1.12, 12) + at(daisy(IVORY, "#E6D9C2", GOLD, 9), 148, 52, 1.1)
    half += line("M148,72C146,96 138,112 128,126", dark, 4)
    half += at(leaf(24, 14, green, dark), 146, 88, 1, 60) + at(leaf(22, 13, green, dark), 141, 104, 1, -62)
    out = field("#3F8A52", LIGHTGOLD) + twice(half)
    out += around(at(leaf(44, 21, "#E9DCC4", "#D9C7A6"), 0, -20), 14, 100, 150, 12.9) + around(at(leaf(47, 21, IVORY, "#EFE3C8"), 0, -20), 14, 100, 150)
    out += dot(100, 150, 25, GOLD) + fill("M100,125A25,25 0 0 1 100,175C112,166 112,134 100,125Z", DARKGOLD)
    for i in range(1, 26):
        x, y = polar(4.2 * i ** .5, i * 137.5, 100, 150)
        out += dot(x, y, 1.5, LIGHTGOLD if x < 104 else GOLD)
    return out


OAK = [(2.5, 0), (5, -9), (15, -13), (19, -21), (13, -29), (12, -34), (24, -38), (32, -49), (27, -59), (18, -62), (17, -67),
       (28, -71), (34, -82), (28, -92), (18, -93), (16, -98), (22, -103), (23, -112), (14, -121), (0, -125)]


def oak(light, dark, vein):
    out = fill(curve(both(OAK), True), light)
    out += fill(curve(OAK) + "Z", dark)
    out += line("M0,14V-108M0,-28L13,-42M0,-28L-13,-42M0,-58L16,-76M0,-58L-16,-76M0,-88L10,-102M0,-88L-10,-102", vein, 2.4)
    return out


def acorn(nut, shade, cup, knob):
    out = line("M0,-24Q1,-30 5,-34", knob, 3.4)
    out += fill("M-13,-8C-14,10 -6,20 0,27C6,20 14,10 13,-8Z", nut) + fill("M3,-8C6,8 4,18 0,27C6,20 14,10 13,-8Z", shade)
    out += fill("M-17,-7C-18,-20 -8,-25 0,-25C8,-25 18,-20 17,-7Q0,-2 -17,-7Z", cup)
    return out + line("M-11,-9L-5,-21M-3,-7L3,-22M5,-7L10,-19M-13,-15L-4,-7M-6,-21L5,-7M3,-22L12,-9", knob, 1.3)


def autumn():
    half = at(oak(LIGHTGOLD, GOLD, "#8F4A1E"), 84, 142, .92, 12)
    half += at(oak("#D9713F", "#B9532B", "#6F2D18"), 128, 128, .5, 52)
    half += at(acorn("#D7A35A", "#B37F3C", "#7C4A24", "#4E2B18"), 40, 118, .95, -14)
    return field("#87361F", LIGHTGOLD) + twice(half)


def rose_of_yarn(colour):
    """The eight-leaved rose of knitted mittens."""
    return around(fill("M1,-2L9,-10V-20L1,-12ZM-1,-2L-9,-10V-20L-1,-12Z", colour), 4)


def mitten(wool, shade, yarn):
    thumb = "C59,-49 57,-32 49,-17C43,-6 35,0 27,3"
    out = fill(f"M27,-26C31,-40 38,-54 49,-52{thumb}Z", wool) + fill(f"M49,-52{thumb}C42,-14 50,-34 49,-52Z", shade)
    body = "C-32,-66 -32,-78 -28,-86C-22,-98 -10,-105 0,-110C10,-105 22,-98 28,-86C32,-78 32,-66 30,0Z"
    out += fill("M-30,0" + body, wool) + fill("M12,0C16,-40 18,-84 6,-107C16,-102 24,-96 28,-86C32,-78 32,-66 30,0Z", shade)
    out += at(rose_of_yarn(yarn), 0, -48, 1.1)
    out += "".join(fill(f"M{x},{y-4}L{x+4},{y}L{x},{y+4}L{x-4},{y}Z", yarn) for x, y in ((0, -88), (-12, -80), (12, -80), (-12, -14), (0, -14), (12, -14)))
    out += box(-31, -1, 62, 30, 6, IVORY) + "".join(line(f"M{x},5V23", "#C9B79A", 2) for x in range(-24, 25, 8))
    return out


def winter():
    red, deep = "#C4342B", "#9B2722"
    half = line("M62,158C62,176 80,188 100,150", GOLD, 2.6)
    half += at(mitten(red, deep, IVORY), 64, 132, .98, -7)
    snow = "".join(at(star("#8DB7C4", "#6C9CAC", 6, 12, 4), x, y, s) for x, y, s in ((128, 40, 1), (160, 66, .8), (150, 30, .55), (118, 78, .6), (164, 106, .6), (32, 32, .6)))
    return field("#DCE9E6", "#6C9CAC") + twice(half + snow)


# ---------------------------------------------------------------- sky and patterns

def night_sky():
    ground, deep = "#2C2C5A", "#232349"
    out = field(ground, LIGHTGOLD)
    out += dot(100, 150, 72, deep) + ring(100, 150, 72, "#55558C", 1.6)
    half = at(fill("M-9,-26A28,28 0 1 0 26,10A30,30 0 0 1 -9,-26Z", LIGHTGOLD), 100, 52, .72, -12)
    for x, y, s, k in ((38, 42, 1.1, 1), (162, 42, 1.1, 1), (56, 74, .7, 0), (146, 72, .7, 0), (32, 92, .8, 1), (168, 94, .8, 1), (70, 32, .5, 0), (132, 28, .5, 0)):
        half += at(star(IVORY if k else LIGHTGOLD, ICE if k else GOLD, 4, 11, 3), x, y, s)
    out += twice(half)
    out += dot(100, 150, 46, LIGHTGOLD) + fill("M112,105.5A46,46 0 0 1 112,194.5C132,176 132,124 112,105.5Z", GOLD)
    for x, y, r in ((82, 134, 9), (98, 164, 12), (76, 162, 5), (108, 128, 5), (88, 182, 4)):
        out += dot(x, y, r, "#DFB55C")
    return out


def plait():
    """A plait on a grid: a crossing wherever i + j is odd, a turn at the edge and at the walls."""
    ground, band = "#17565A", "#F2E2BC"
    w, h, sx, sy = 4, 6, 40.5, 44
    x0, y0 = 100 - w * sx / 2, 150 - h * sy / 2
    walls = {(2, 3): "h"}
    low = high = ""

    def strand(a, b, bend=None, over=False):
        def beyond(p, q, k):                                   # a little past q, so that no gap shows between the pieces
            n = hypot(q[0] - p[0], q[1] - p[1])
            return f"{num(q[0] + (q[0] - p[0]) / n * k)},{num(q[1] + (q[1] - p[1]) / n * k)}"

        d = f"M{beyond(bend or b, a, 1)}" + (f"L{num(a[0])},{num(a[1])}Q{num(bend[0])},{num(bend[1])} {num(b[0])},{num(b[1])}" if bend else "")
        d += f"L{beyond(bend or a, b, 1)}"
        seam = f'<path d="M{beyond(b, a, -6)}L{beyond(a, b, -6)}" stroke="{ground}" stroke-width="23"/>' if over else ""
        return seam + "".join(f'<path d="{d}" fill="none" stroke="{c}" stroke-width="{t}"/>' for c, t in ((band, 14), (GOLD, 3)))

    for i in range(w + 1):
        for j in range(h + 1):
            if (i + j) % 2 == 0:
                continue
            x, y = x0 + i * sx, y0 + j * sy
            nw, ne, sw, se = ((x + a * sx / 2, y + b * sy / 2) for b in (-1, 1) for a in (-1, 1))
            wall = walls.get((i, j))
            if i in (0, w) or wall == "v":
                low += strand(ne, se, (x, y)) if i < w else ""
                low += strand(nw, sw, (x, y)) if i > 0 else ""
            elif j in (0, h) or wall == "h":
                low += strand(sw, se, (x, y)) if j < h else ""
                low += strand(nw, ne, (x, y)) if j > 0 else ""
            else:
                a, b = ((sw, ne), (nw, se)) if i % 2 else ((nw, se), (sw, ne))
                low += strand(*b)
                high += strand(*a, over=True)
    return field(ground, GOLD) + low + high


def inside(points, x0, y0, x1, y1):
    """The part of a polygon that lies in a rectangle."""
    for axis, limit, way in ((0, x0, 1), (0, x1, -1), (1, y0, 1), (1, y1, -1)):
        kept = []
        for a, b in zip(points, points[1:] + points[:1]):
            da, db = (a[axis] - limit) * way, (b[axis] - limit) * way
            if da >= 0:
                kept.append(a)
            if da * db < 0:
                t = da / (da - db)
                kept.append((a[0] + (b[0] - a[0]) * t, a[1] + (b[1] - a[1]) * t))
        points = kept
        if not points:
            return ""
    return "M" + "L".join(f"{num(x)},{num(y)}" for x, y in points) + "Z"


def woven():
    """Two bands in plain weave, turned by 45 degrees; the ends of every piece dip under its neighbour."""
    c, shapes = 46.9, {}
    h = c / 2

    def put(colour, a, b, width, height, x, y, upright):
        corners = [(a - width, b - height), (a + width, b - height), (a + width, b + height), (a - width, b + height)]
        turned = [(x + (p if upright else q), y + (q if upright else p)) for p, q in corners]
        d = inside([(100 + (p - q) * .7071, 150 + (p + q) * .7071) for p, q in turned], 17, 17, 183, 283)
        shapes[colour] = shapes.get(colour, "") + d

    for i in range(-5, 6):
        for j in range(-5, 6):
            upright = (i + j) % 2 == 0
            x, y = i * c, j * c
            body, end, ink, core = ("#BE3A2E", "#8F2620", "#F0CD7E", "#F0CD7F") if upright else ("#F6E8CB", "#D9C194", "#2F6B4F", "#BE3A2F")
            put(body, 0, 0, h - 1.6, h, x, y, upright)
            for k in (-1, 1):
                put(ink, k * 15, 0, 1.5, h, x, y, upright)
                put(end, 0, k * (h - 2), h - 1.6, 2, x, y, upright)
            for k in (-11.7, 11.7) if upright else (-11.7, 11.7):
                put(core, 0, k, 4.4, 4.4, x, y, upright)
    return field("#5E1613", LIGHTGOLD) + "".join(fill(d, c_) for c_, d in shapes.items())


def waves():
    """Rows of breakers, every other row half a wave further; each runs from edge to edge of the field."""
    tones = ["#8FCBC6", "#62B1B1", "#3F979B", "#297B82", "#1D626A", "#154A53"]
    w = 176 / 3
    back = [(0, 0), (23, 0), (24, -33), (46, -33)]
    crest = "C{62},{-33} {67},{-17} {57},{-11}C{60},{-20} {49},{-24} {43.5},{-17}C{38},{-9} {46},{0} {58.67},{0}"

    def text(part, x, y):                                      # numbers in braces take turns as x and y
        turn = iter(range(99))
        return re.sub(r"{(.*?)}", lambda m: num(float(m[1]) + (y if next(turn) % 2 else x)), part)

    def cubic(p, x, y):
        return "C" + " ".join(f"{num(x + a)},{num(y + b)}" for a, b in p[1:])

    t = .665                                                   # where the back of a wave is half a wave on
    first, rest, p = [back[0]], [back[3]], back
    while len(p) > 1:
        p = [(a + (c - a) * t, b + (d - b) * t) for (a, b), (c, d) in zip(p, p[1:])]
        first.append(p[0])
        rest.insert(0, p[-1])
    out = box(12, 12, 176, 276, 4, "#CBE7E0")
    for r, tone in enumerate(tones):
        y = 66 + r * 41
        if r % 2:
            x = 12 - rest[0][0]
            top = f"M12,{num(y + rest[0][1])}" + cubic(rest, x, y) + text(crest, x, y)
            top += "".join(cubic(back, x + k * w, y) + text(crest, x + k * w, y) for k in (1, 2)) + cubic(first, x + 3 * w, y)
        else:
            top = f"M12,{y}" + "".join(cubic(back, 12 + k * w, y) + text(crest, 12 + k * w, y) for k in range(3))
        out += fill(top + f"V{min(y + 50, 288)}H12Z", tone) + line(top, IVORY, 2.8)
    return window(out, "#154A53", ICE)


def tiles():
    blue, pale = "#2B5FA6", "#6E97C9"
    ground = "#F3EEDD"
    out = box(12, 12, 176, 276, 4, "#C9CFC8")
    w, h = 52.6, 51.6
    for i in range(3):
        for j in range(5):
            x, y = 100 + (i - 1) * (w + 2), 150 + (j - 2) * (h + 1.6)
            t = box(-w / 2, -h / 2, w, h, 2.5, ground)
            q = w / 2
            corner = fill(f"M{-q},{-q+1}H{-q+13}A13,13 0 0 1 {-q},{-q+14}Z", blue)
            t += "".join(at(corner, 0, 0, 1, a) for a in (0, 90, 180, 270))
            if (i + j) % 2:
                t += around(leaf(17, 11, blue, "#1E4680"), 4, start=0) + around(leaf(14, 7, pale), 4, start=45) + dot(0, 0, 4.2, GOLD)
            else:
                t += ring(0, 0, 15, blue, 3) + around(leaf(12, 8, pale, blue), 6) + dot(0, 0, 3, GOLD)
            out += at(t, x, y)
    return window(out, blue, GOLD)


# ---------------------------------------------------------------- things and creatures

def berries():
    red, deep, green, dark, wood = "#C4342B", "#97231F", "#5D8F58", "#2F6B4F", "#6B4A2C"
    frond = line("M0,0Q4,-40 0,-74", dark, 2.6)
    for i in range(5):
        y, n = -12 - i * 13.5, 27 - i * 1.5
        frond += at(leaf(n, 12, green, dark), 1.5, y, 1, 60) + at(leaf(n, 12, green, dark), 1.5, y, 1, -60)
    frond += at(leaf(25, 12, green, dark), 0, -72)
    half = line("M100,150C104,136 102,122 100,108", wood, 5)
    half += at(frond, 101, 124, .84, 72) + at(at(frond, 0, 0, .84, 72), 101, 124, 1, 0, True)
    spots = [(100, 32), (82, 38), (118, 38), (68, 52), (91, 51), (109, 51), (132, 52), (79, 67), (100, 69), (121, 67), (90, 85), (110, 85)]
    half += "".join(line(f"M100,116Q{num((x+100)/2)},{y+26} {x},{y}", wood, 2) for x, y in spots)
    for x, y in spots:
        half += dot(x, y, 10.4, red) + fill(f"M{x+2},{num(y-10.2)}A10.4,10.4 0 0 1 {x-3},{num(y+9.9)}A15,15 0 0 0 {x+2},{num(y-10.2)}Z", deep)
        half += dot(x - 3.6, y - 3.8, 2.2, "#EE8A72")
    return field("#F1DCA4", dark) + twice(half) + dot(100, 150, 5, GOLD)


def feather(light, dark, bar, quill, width=23):
    """A barred feather that points upwards; its quill ends at 0, 74."""
    def edge(y):                                               # half its width at height y
        t = (44 - y) / 144
        return width * max(0, sin(pi * t ** .82)) ** .62

    heights = [44, 41, 34, 24, 8, -12, -32, -52, -70, -84, -94, -100]
    right = [(edge(y), y) for y in heights]
    out = fill(curve([(-x * .8, y) for x, y in right]) + "Z", light) + fill(curve(right) + "Z", dark)
    for i in range(8):
        y = 26 - i * 14.5
        for way in (1, -.8):
            a, b = way * edge(y - 9), way * edge(y - 15)
            out += fill(f"M0,{num(y)}Q{num(a*.6)},{num(y-2)} {num(a)},{num(y-9)}L{num(b)},{num(y-15)}Q{num(b*.6)},{num(y-9)} 0,{num(y-6)}Z", bar)
    return out + line("M-1,74Q4,10 0,-94", quill, 2.6)


def feathers():
    half = at(feather(IVORY, "#D5E2E0", "#2B6C9C", "#1F2530", 27), 66, 148, 1.12, -8)
    half += at(feather("#F6DFAE", "#E3BC78", "#8A4A22", "#4E2B18", 27), 146, 74, .5, 24)
    return field("#D9694C", IVORY) + twice(half)


def lantern():
    ground = "#33231E"
    out = field(ground, GOLD)
    for r, c in ((82, "#452E22"), (64, "#5F3F26"), (48, "#87592C")):
        out += dot(100, 158, r, c)
    out += line("M100,15V44", GOLD, 2.4) + ring(100, 54, 10, GOLD, 3.4)
    out += fill("M100,62C120,66 138,82 144,100H56C62,82 80,66 100,62Z", GOLD) + fill("M100,62C120,66 138,82 144,100H104C108,86 106,72 100,62Z", DARKGOLD)
    out += fill("M62,104H138L132,214H68Z", "#F7D98C") + fill("M102,104H138L132,214H102Z", "#EDC063")
    out += box(90, 168, 20, 46, 3, IVORY) + box(101, 168, 9, 46, 3, "#E5D3AA")
    out += fill("M100,124C104,138 113,144 113,155A13,13 0 0 1 87,155C87,144 96,138 100,124Z", CORAL)
    out += fill("M100,140C102,148 107,150 107,157A7,7 0 0 1 93,157C93,150 98,148 100,140Z", "#FFF3CF")
    out += line("M62,104L68,214M138,104L132,214M86,104L87,214M114,104L113,214", ground, 3.6)
    out += box(52, 98, 96, 9, 4, LIGHTGOLD) + box(58, 210, 84, 9, 4, LIGHTGOLD) + box(100, 98, 48, 9, 4, GOLD) + box(100, 210, 42, 9, 4, GOLD)
    out += fill("M64,219H136L128,234H72Z", GOLD) + fill("M100,219H136L128,234H100Z", DARKGOLD)
    for x, y, s in ((38, 44, .9), (162, 44, .9), (36, 256, .9), (164, 256, .9), (100, 262, .9)):
        out += at(star(LIGHTGOLD, GOLD, 4, 11, 3), x, y, s)
    return out


def owl():
    brown, deep, pale, dim, wood = "#7A5233", "#5B3B26", "#EBD6AC", "#D2B27C", "#4F3524"
    out = field("#A7B183", "#4C5A34") + dot(100, 122, 74, "#BEC79D")
    out += line("M42,245C66,239 136,249 160,242M62,243C54,248 52,252 50,256M138,245C146,238 149,232 150,224", wood, 8)
    for x, y, a in ((50, 254, 200), (150, 226, -28), (150, 228, 34), (44, 245, -76), (158, 242, 82)):
        out += at(leaf(21, 13, "#6F8A45", "#4C5A34"), x, y, 1, a)
    body = "M100,50C150,48 162,106 154,158C148,204 126,236 100,240C74,236 52,204 46,158C38,106 50,48 100,50Z"
    out += fill(body, brown) + fill("M122,53C152,66 160,114 154,158C148,204 126,236 100,240C134,214 148,118 122,53Z", deep)
    out += fill("M100,126C130,126 136,170 126,198C120,216 110,228 100,232C90,228 80,216 74,198C64,170 70,126 100,126Z", pale)
    for y, xs in ((156, (-22, 0, 22)), (173, (-12, 12)), (190, (-19, 0, 19)), (207, (-9, 9))):
        out += "".join(fill(f"M{93+x},{y-6}Q{100+x},{y+12} {107+x},{y-6}Q{100+x},{y+1} {93+x},{y-6}Z", brown) for x in xs)
    out += fill("M46,34C58,52 82,50 100,66C118,50 142,52 154,34C158,54 152,72 142,80H58C48,72 42,54 46,34Z", brown)
    out += fill("M154,34C158,54 152,72 142,80L128,62C140,56 148,48 154,34Z", deep)
    out += dot(75, 94, 29, pale) + dot(125, 94, 29, dim)
    out += around(wedge(9, 4, brown, 19), 14, 75, 94) + around(wedge(9, 4, brown, 19), 14, 125, 94)
    for x in (77, 123):
        out += dot(x, 94, 15.5, GOLD) + dot(x, 94, 9.4, BLACK) + dot(x - 3.4, 90.4, 3.2, IVORY)
    out += fill("M100,97C108,103 107,116 100,127C93,116 92,103 100,97Z", "#E8A93C") + fill("M100,97C108,103 107,116 100,127Z", DARKGOLD)
    for x in (84, 116):
        out += "".join(fill(f"M{x+k-4.4},{235}Q{x+k},{262} {x+k+4.4},{235}Z", "#E8A93C") for k in (-8, 0, 8))
    return out


def moth():
    ground = "#51406E"
    pale, dim, mark = "#E9E3C2", "#C9C7A0", "#8E6F8E"
    upper = [(4, -20), (20, -46), (48, -66), (78, -72), (80, -52), (70, -26), (52, -6), (28, 6), (6, 6)]
    lower = [(4, 0), (30, 4), (54, 12), (62, 32), (54, 54), (38, 68), (24, 62), (14, 44), (4, 24)]
    half = fill(curve(lower, True), dim) + fill(curve(upper, True), pale)
    half += line("M12,-30C34,-52 56,-64 76,-70", GOLD, 3)
    half += line("M30,0C44,-10 60,-30 66,-58", mark, 3) + line("M16,20C30,26 44,28 54,26", mark, 2.4)
    half += dot(42, -34, 9.5, GOLD) + dot(42, -34, 6, ground) + dot(40, -36, 2, IVORY) + dot(34, 38, 7, GOLD) + dot(34, 38, 4, ground)
    half += line("M3,-30C8,-46 16,-56 28,-62", LIGHTGOLD, 2) + "".join(
        line(f"M{4+i*4.4:.1f},{-38-i*4.6:.1f}l7,1", LIGHTGOLD, 1.4) for i in range(5))
    out = mirrored(half) + dot(0, -24, 8, IVORY) + fill("M-9,-16C-9,-22 9,-22 9,-16C11,4 6,34 0,44C-6,34 -11,4 -9,-16Z", IVORY)
    out += fill("M2,-20C9,-20 9,-18 9,-16C11,4 6,34 0,44C4,20 5,0 2,-20Z", "#D8CBA8") + line("M-6,6H6M-5,16H5M-4,26H4", "#B39E78", 2)
    base = field(ground, "#D9C8E0")
    moon = "".join(at(star(LIGHTGOLD, GOLD, 4, 9, 2.6), x, y, s) for x, y, s in ((36, 40, 1), (164, 40, 1), (100, 34, 1.2), (60, 58, .7), (140, 58, .7)))
    return base + twice(moon) + at(out, 100, 152, .94)


def spiral(turns, r0, r1, n=26, way=1):
    return [(lambda r, a: (r * sin(a) * way, -r * cos(a)))(r0 + (r1 - r0) * i / n, turns * 2 * pi * i / n) for i in range(n + 1)]


def ferns():
    """Two young fronds, rolled up, on one stem that swings through the middle."""
    ground, lime, mid, dark = "#1B4A34", "#C9DA72", "#8DB552", "#3F7A4A"
    cx, cy, turns = 76, 82, 2.25
    coil = []
    for i in range(37):
        a = 360 * turns * i / 36
        coil.append(polar(3 + 38 * (i / 36) ** 1.15, a, cx, cy))
    stem = coil + [(114, 104), (108, 128), (100, 150)]
    half = ""
    for i in range(19, 39):                                    # leaflets on the outer side, bigger towards the stem
        (x0, y0), (x1, y1) = stem[i - 1], stem[min(i + 1, len(stem) - 1)]
        a = atan2(x1 - x0, y0 - y1) * 180 / pi
        n = 7 + (i - 19) * .85
        x, y = stem[i]
        half += at(leaf(n + 5, n * .62, lime, mid), x, y, 1, a - 118)
        if i > 35:
            half += at(leaf(n + 3, n * .6, lime, mid), x, y, 1, a + 118)
    half += line(curve(stem[:14]), lime, 6) + line(curve(stem[12:]), lime, 8)
    frond = line("M0,0Q6,-40 0,-84", dark, 3)
    for i in range(8):
        y, n = -8 - i * 9.4, 25 - i * 2.2
        frond += at(leaf(n, 8, "#4F9158", dark), 2, y, 1, 62) + at(leaf(n, 8, "#4F9158", dark), 2, y, 1, -62)
    frond += at(leaf(14, 7, "#4F9158", dark), 0, -82)
    back = at(frond, 128, 128, 1.05, 18) + at(frond, 62, 150, .9, -28)
    return field(ground, lime) + twice(back) + twice(half)


def frost_window():
    """Frost on a lit window of four panes, grown in from the corners."""
    ice, mist, wood, shade = "#F4FAF8", "#E2B872", "#1B4256", "#12303F"

    def arm(length, barbs, ways=(-1, 1)):
        d = f"M0,0V{-length}"
        for y, n in barbs:
            for way in ways:
                d += f"M0,{-y}L{num(way*n*.82)},{num(-y-n*.57)}"
        return line(d, ice, 3.8)

    pane = fill("M18,18H95C88,28 78,24 74,32C70,42 60,38 56,48C54,60 46,62 44,74C44,88 36,92 34,104C32,118 26,124 18,128Z", mist)
    pane += at(arm(112, ((28, 13), (47, 21), (67, 19), (86, 14), (102, 7))), 20, 20, 1, 147)
    pane += at(arm(104, ((56, 8), (74, 11), (91, 8)), (-1,)), 21, 20, 1, 177) + at(arm(70, ((38, 7), (53, 8)), (1,)), 20, 21, 1, 96)
    half = pane + at(pane, 200, 0, 1, 0, True)
    out = field(wood, GOLD) + box(18, 18, 164, 264, 3, "#C27F2C") + twice(half)
    return out + box(95, 18, 10, 264, 0, wood) + box(101, 18, 4, 264, 0, shade) + box(18, 145, 164, 10, 0, wood) + box(18, 151, 164, 4, 0, shade)


# ---------------------------------------------------------------- a reward

def gilt():
    """Nothing but gold on black."""
    twigs = at(sprig(2, 38, GOLD, DARKGOLD, LIGHTGOLD, 23, 13), 26, 26, 1, 135)
    half = twigs + at(twigs, 200, 0, 1, 0, True) + at(bird(GOLD, LIGHTGOLD, LIGHTGOLD, BLACK), 97, 50, 1.2)
    out = field(BLACK) + twice(half) + at(laurel(50, 20, 160, 9, GOLD, DARKGOLD), 100, 150) + at(laurel(50, 200, 340, 9, GOLD, DARKGOLD), 100, 150)
    return out + at(star(GOLD, DARKGOLD, 8, 32, 13), 100, 150) + dot(100, 150, 5, LIGHTGOLD)


BACKS = dict(b6=spring, b7=summer, b8=autumn, b9=winter, b10=night_sky, b11=plait, b12=woven, b13=berries, b14=feathers,
             b15=waves, b16=tiles, b17=lantern, b18=owl, b19=moth, b20=ferns, b21=frost_window, gilt=gilt)

if __name__ == "__main__":
    for name, draw in BACKS.items():
        write(f"Cards/backs/{name}.svg", draw(), W, H)
