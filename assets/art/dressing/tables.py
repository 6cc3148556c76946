"""Table backgrounds, 2000 x 2000, for the same crops as ../interface/backgrounds.py: ornament lives near the edges,
from about 880 away from the middle; everything is dark enough for ivory text."""
from kit import *
from cardbacks import oak, acorn

SIZE = 2000


def lamp(*tones, x=880, y=800, r=1350):
    """The ground: lamplight from the upper left."""
    stops = "".join(f'<stop offset="{o}" stop-color="{c}"/>' for o, c in zip((0, .45, .8, 1), tones))
    return (f'<radialGradient id="lamp" gradientUnits="userSpaceOnUse" cx="{x}" cy="{y}" r="{r}">{stops}</radialGradient>',
            '<rect width="2000" height="2000" fill="url(#lamp)"/>')


def on_ring(name, r, angles, size=1, lean=0, flips=False):
    """Parts whose -y points outwards."""
    out = ""
    for i, a in enumerate(angles):
        x, y = polar(r, a, 1000, 1000)
        out += use(name, x, y, size, a + lean, flips and i % 2 == 1)
    return out


def lit(name, x, y, size=1, turn=0):
    """A part that is light on its left half, mirrored where that half would turn away from the lamp."""
    return use(name, x, y, size, turn, cos((turn - 90 - 315) * pi / 180) < 0)


def scatter(seed, count, near, far, gap, tries=6000):
    """Places around the calm middle, never closer than gap."""
    rnd, places = random.Random(seed), []
    for _ in range(tries):
        a, r = rnd.random() * 360, near + rnd.random() * (far - near)
        x, y = polar(r, a, 1000, 1000)
        if -40 < x < 2040 and -40 < y < 2040 and all(hypot(x - p, y - q) > gap for p, q, *_ in places):
            places.append((x, y, r, a))
        if len(places) == count:
            break
    return places


def quiet():
    return lamp("#35494C", "#2B3D41", "#233438", "#1B2A2E")


def linen():
    defs, out = lamp("#6E634D", "#62573F", "#524832", "#423A28")
    rnd = random.Random(3)
    warp = "".join(f"M{x},0V2000" for x in range(5, 2000, 12))
    weft = "".join(f"M0,{y}H2000" for y in range(5, 2000, 12))
    slub = "".join(f"M{rnd.randrange(2000)},{5 + 12 * rnd.randrange(166)}h{rnd.randrange(60, 260)}" for _ in range(150))
    out += faint(line(warp, "#2E2717", 3.4), .16) + faint(line(weft, "#B5A57E", 3), .13) + faint(line(slub, "#C9BA93", 4.4), .14)

    def stitches(cells, colour):
        d = "".join(f"M{num(x*9-3.4)},{num(y*9-3.4)}l6.8,6.8m0,-6.8l-6.8,6.8" for x, y in cells)
        return line(d, colour, 2.8)

    def petal(x, y):                                           # eight slanting leaves round a knot
        a, b = sorted((abs(x), abs(y)))
        return b == 0 or a > 0 and b - a < 4 and not a == b > 3

    rose = [(x, y) for x in range(-6, 7) for y in range(-6, 7) if petal(x, y)]
    gem = [(x, y) for x in range(-3, 4) for y in range(-3, 4) if abs(x) + abs(y) in (0, 3)]
    edge = [(x, y) for x in range(-10, 10) for y in (-9, 9) if x % 5 != 2]
    defs += part("rose", stitches(rose, "#E9DCBB")) + part("gem", stitches(gem, "#D98A63")) + part("edge", stitches(edge, "#E9DCBB"))
    band = ""
    for side in range(4):
        row = "".join(use("rose", x, 0) + use("edge", x + 4.5, 0) for x in range(-720, 721, 180))
        row += "".join(use("gem", x, 0) for x in range(-630, 631, 180))
        band += at(row, *polar(822, side * 90, 1000, 1000), 1, side * 90)
    band += "".join(use("rose", 1000 + a * 822, 1000 + b * 822) for a in (-1, 1) for b in (-1, 1))
    return defs, out + faint(band, .5)


def harbour():
    defs, out = lamp("#2F6476", "#255464", "#1B4250", "#12313D")
    rnd = random.Random(12)
    ripples = ""
    for x, y, r, a in scatter(5, 150, 800, 1400, 46):
        n = 30 + rnd.random() * 70
        ripples += f"M{num(x-n)},{num(y)}q{num(n/2)},-9 {num(n)},0t{num(n)},0"
    out += faint(line(ripples, "#7FB3BC", 4), .22)
    hull = "M0,-104C34,-78 44,-20 38,64Q36,78 24,80H-24Q-36,78 -38,64C-44,-20 -34,-78 0,-104Z"

    def boat(wood, dark, inner):
        b = line("M0,-100V-190", "#D8C79C", 4)
        b += fill(hull, wood) + fill("M0,-104C34,-78 44,-20 38,64Q36,78 24,80H0Z", dark)
        b += fill("M0,-84C25,-62 33,-14 28,60Q27,68 20,68H-20Q-27,68 -28,60C-33,-14 -25,-62 0,-84Z", inner)
        b += "".join(box(-w, y, 2 * w, 13, 2, wood) + box(0, y, w, 13, 2, dark) for w, y in ((25, -42), (30, 0), (28, 40)))
        return b + line("M-13,66L-8,-44M15,66L7,-44", "#E3D3A8", 4) + fill("M-17,84L-9,84L-9,54L-16,54ZM12,84L20,84L18,54L11,54Z", "#E3D3A8")

    for i, c in enumerate((("#B7683F", "#8E4B2C", "#5D3524"), ("#D9CBA4", "#B5A277", "#6D5C3F"), ("#5F8F7F", "#426D60", "#2B4A42"))):
        defs += part(f"boat{i}", boat(*c))
    boats = ""
    for i, a in enumerate((64, 77, 90.5, 104, 117, 244, 256, 270, 283, 297, 24, 36, -25, -37, 152, 164, 196, 208)):
        boats += use(f"boat{(i * 2 + i // 3) % 3}", *polar(884, a, 1000, 1000), .72, a + (i * 7 % 9) - 4)
    return defs, out + faint(boats, .62)


def rim(a):
    """How far the edge of what can be seen is in direction a: header and toolbar cover the top and the bottom."""
    x, y = sin(a * pi / 180), -cos(a * pi / 180)
    return min(1000 / max(abs(x), 1e-6), (890 if y < 0 else 850) / max(abs(y), 1e-6))


def orchard():
    defs, out = lamp("#4C6B3D", "#3E5B35", "#2F492C", "#213622")
    defs += part("leaf", leaf(66, 40, "#6E9A52", "#4C7540") + line("M0,0V-46", "#3F6236", 2.6))
    apple = fill("M0,-30C14,-42 40,-36 41,-6C42,22 22,42 6,38Q0,36 -6,38C-22,42 -42,22 -41,-6C-40,-36 -14,-42 0,-30Z", "#B8452F")
    apple += fill("M14,-35C32,-37 41,-24 41,-6C42,22 22,42 6,38C26,20 28,-12 14,-35Z", "#8C3024")
    apple += fill("M-29,-16C-27,-26 -20,-30 -13,-29C-21,-25 -24,-20 -25,-12Z", "#E3896B") + line("M0,-28Q1,-42 9,-50", "#4A3524", 5)
    defs += part("apple", apple)
    wood, greens, fruit = "", "", ""
    for c in (0, 90, 180, 270):
        for way in (-1, 1):
            gap = 6 if c % 180 else 9
            pts = [polar(1030 - 90 * sin(pi * t / 7) - 10 * t, c + way * (gap + t * 5.2), 1000, 1000) for t in range(8)]
            wood += curve(pts)
            for i, (x, y) in enumerate(pts[1:]):
                a = c + way * (gap + i * 5.2) + way * 90
                for k in (-1, 1):
                    greens += lit("leaf", x, y, .95 - .03 * i, a + k * (48 + 10 * (i % 3)))
                if i in (1, 4):
                    px, py = polar(hypot(x - 1000, y - 1000) - 52, atan2(x - 1000, 1000 - y) * 180 / pi, 1000, 1000)
                    fruit += use("apple", px, py + 14, .92, -8 + 16 * (i == 4))
            x, y = pts[-1]
            greens += lit("leaf", x, y, .8, c + way * (gap + 38) + way * 90)
    return defs, out + faint(line(wood, "#5B4630", 9) + greens + fruit, .72)


def rye():
    defs, out = lamp("#7A5A26", "#694B1D", "#533A16", "#3E2A10")
    ear = line("M0,420Q6,130 0,0", "#A87F3B", 5)
    for i in range(9):
        y = 96 - i * 17
        for k in (-1, 1):
            ear += line(f"M{k*12},{y-18}L{k*(36-i*1.5):.0f},{y-92+i*2}", "#B98F48", 1.8)
    for i in range(9):
        y = 96 - i * 17
        for k in (-1, 1):
            ear += at(leaf(31 - i, 15, "#DDB566", "#B3853A"), 0, y, 1, k * 27)
    ear += at(leaf(24, 12, "#DDB566", "#B3853A"), 0, -48)
    defs += part("ear", ear)
    rnd, back, front = random.Random(9), "", ""
    for i in range(66):
        a = i * 360 / 66 + rnd.uniform(-1.2, 1.2)
        r = min(rim(a), 1150) - 70 + rnd.uniform(-36, 30)
        x, y = polar(r, a, 1000, 1000)
        item = use("ear", x, y, .78 + .2 * rnd.random(), a + 180 + rnd.uniform(-13, 13))
        if i % 2:
            back += item
        else:
            front += item
    return defs, out + faint(back, .3) + faint(front, .6)


def heather():
    defs, out = lamp("#66496C", "#573C5E", "#442E4B", "#322137")
    sprig_ = line("M0,300V150C6,80 -4,20 0,-92M1,60C14,40 26,20 30,-6M0,84C-14,62 -26,50 -32,20", "#6F7F4E", 4.6)
    def bells(x0, y0, x1, y1, n):
        o = ""
        for i in range(n):
            t = i / (n - 1)
            x, y = x0 + (x1 - x0) * t, y0 + (y1 - y0) * t
            for k in (-1, 1):
                s = 1 - .45 * t
                o += at(dot(0, 8, 7.4, "#C58BB8", 9.4) + fill("M0,-1.4A7.4,9.4 0 0 1 0,17.4Z", "#9C6494"), x + k * 9 * s, y, s, -k * 38)
        return o
    sprig_ += bells(0, 34, 0, -92, 9) + bells(18, 30, 30, -8, 4) + bells(-20, 54, -32, 18, 4)
    defs += part("heath", sprig_)
    rnd, back, front = random.Random(2), "", ""
    for i in range(60):
        a = i * 6 + rnd.uniform(-1.5, 1.5)
        r = min(rim(a), 1150) - 46 + rnd.uniform(-30, 30)
        item = use("heath", *polar(r, a, 1000, 1000), .8 + .3 * rnd.random(), a + 180 + rnd.uniform(-20, 20), i % 3 == 0)
        if i % 2:
            back += item
        else:
            front += item
    return defs, out + faint(back, .35) + faint(front, .68)


def library():
    defs, out = lamp("#5A3A2A", "#4B2F22", "#3A2419", "#2A1911")
    rnd = random.Random(8)
    cloth = ("#6B2D2A", "#2F4F45", "#7A5A2C", "#2E4257", "#5B3350", "#8A7650", "#44342A")

    def books(width, height):
        """Books on a shelf, standing on y = 0."""
        o, x = "", 6
        while x < width - 26:
            w = min(rnd.choice((24, 30, 36, 44)), width - 6 - x)
            h = height * rnd.uniform(.72, .95)
            c = rnd.choice(cloth)
            b = box(x, -h, w - 2, h, 3, c) + box(x + w * .62, -h, w * .38 - 2, h, 2, mix(c, "#140C08", .3))
            g = "#C79A4B"
            b += fill(f"M{num(x)},{num(-h+16)}h{num(w-2)}v4h{num(2-w)}ZM{num(x)},{num(-26)}h{num(w-2)}v4h{num(2-w)}Z", g)
            if w > 32:
                b += fill(f"M{num(x+w/2-1)},{num(-h*.72)}l6,8l-6,8l-6,-8Z", g)
            o += b
            x += w
        return o

    for i in range(3):
        defs += part(f"side{i}", box(0, -232, 176, 232, 0, "#1E120C") + books(176, 214) + box(0, 0, 176, 16, 0, "#7A5236") + box(0, 11, 176, 5, 0, "#50341F"))
    for i in range(2):
        defs += part(f"row{i}", box(0, -232, 460, 232, 0, "#1E120C") + books(460, 190) + box(0, 0, 460, 16, 0, "#7A5236") + box(0, 11, 460, 5, 0, "#50341F"))
    shelves = ""
    shelves += box(0, 1900, 2000, 100, 0, "#1E120C")
    for k in range(6):
        y = 236 + 240 * (k + 1)
        shelves += use(f"side{k % 3}", 0, y) + use(f"side{(k + 1) % 3}", 1824, y)
    for k in range(5):
        shelves += use(f"row{k % 2}", -150 + k * 460, 236) + use(f"row{(k + 1) % 2}", -150 + k * 460, 1906)
    return defs, out + faint(shelves, .72)


def northern_lights():
    """Lying on one's back in a clearing: the lights overhead, the tips of the spruces all round."""
    defs, out = lamp("#123B49", "#0E2D3C", "#0A212F", "#071722")
    rnd = random.Random(6)

    def veil(name, near, far, *stops):
        return (f'<radialGradient id="{name}" gradientUnits="userSpaceOnUse" cx="1000" cy="1000" r="{far}">'
                + "".join(f'<stop offset="{num(100 * (near + (far - near) * t) / far)}%" stop-color="{c}" stop-opacity="{o}"/>' for t, c, o in stops)
                + "</radialGradient>")

    for i, (r, c, d, o) in enumerate(((950, "#6A5AA0", "#5A4A90", .4), (885, "#2F9C7C", "#2C7F8A", .46), (840, "#43B98C", "#2F8F86", .34))):
        defs += veil(f"v{i}", r - 60, r + 420, (0, c, o), (.3, c, o * .8), (1, d, 0))

        def edge(a):
            t = a * pi / 180
            return r + 44 * sin(3 * t + 2.2 * i) + 26 * sin(5 * t + i) + 14 * sin(11 * t + 3 * i)

        ridge = [polar(edge(a), a, 1000, 1000) for a in range(0, 360, 6)]
        out += f'<path d="{curve(ridge, True)}M-9,-9V2009H2009V-9Z" fill="url(#v{i})" fill-rule="evenodd"/>'
        beams = "".join(cut(*polar(edge(a) + 4, a, 1000, 1000), a, 170 + rnd.random() * 190, 11) for a in (k * 6 + i * 2 + rnd.random() * 3 for k in range(60)))
        out += faint(fill(beams, c), .3)
    defs += part("star", star("#DDE9DC", "#9FC3BE", 4, 11, 3))
    stars = "".join(use("star", x, y, .5 + .5 * rnd.random()) for x, y, r, a in scatter(3, 40, 720, 1400, 110))
    tree = "".join(fill(f"M0,{-170+i*40}C{8+i*5},{-140+i*42} {20+i*10},{-112+i*44} {30+i*11},{-100+i*44}Q0,{-112+i*44} {-30-i*11},{-100+i*44}"
                        f"C{-20-i*10},{-112+i*44} {-8-i*5},{-140+i*42} 0,{-170+i*40}Z", "#06141C") for i in range(5))
    defs += part("tree", tree + box(-60, 60, 120, 300, 0, "#06141C"))
    trees = "".join(use("tree", *polar(min(rim(a), 1190) + rnd.uniform(-10, 46), a, 1000, 1000), .62 + .4 * rnd.random(), a + 180)
                    for a in (i * 360 / 58 + rnd.uniform(-1, 1) for i in range(58)))
    return defs, out + faint(stars, .6) + trees


def rain():
    defs, out = lamp("#4A5F78", "#3D5067", "#303F53", "#222E3E")
    rnd, rings = random.Random(7), ""
    defs += part("drop", ring(0, 0, 100, "#A9C4C8", 3) + ring(0, 0, 64, "#A9C4C8", 3.6) + ring(0, 0, 30, "#C9DDDD", 4)
                 + line("M-71,-71A100,100 0 0 1 0,-100M-45,-45A64,64 0 0 1 0,-64", "#E6F0EC", 4.5))
    for x, y, r, a in scatter(14, 80, 850, 1420, 96):
        rings += use("drop", x, y, .32 + .75 * rnd.random() * (r - 760) / 500)
    return defs, out + faint(rings, .34)


def lake():
    defs, out = lamp("#2A5A55", "#214A48", "#183A3A", "#102A2C")
    pad = fill("M0,0L-22,-92A95,95 0 1 0 22,-92Z", "#4E7F55") + fill("M0,0L22,-92A95,95 0 0 1 30,90Z", "#3B6547")
    pad += "".join(line(f"M0,0L{num(polar(78, a)[0])},{num(polar(78, a)[1])}", "#6B9A68", 2.6) for a in range(40, 330, 40))
    defs += part("pad", pad)
    lily = around(at(leaf(52, 28, "#E9DFC6", "#CDBFA0"), 0, -4), 8, start=22.5) + around(at(leaf(36, 22, "#F6EFDC", "#DCCFB2"), 0, -3), 8)
    defs += part("lily", lily + dot(0, 0, 11, GOLD) + dot(2, 2, 6, DARKGOLD))
    rnd, pads, lilies, rings = random.Random(10), "", "", ""
    for i, (x, y, r, a) in enumerate(scatter(21, 60, 900, 1420, 148)):
        s = .5 + .5 * rnd.random()
        pads += use("pad", x, y, s, rnd.random() * 360)
        rings += ring(x, y, 95 * s + 16, "#6FA39A", 3) if i % 2 else ""
        if i % 4 == 1:
            lilies += use("lily", x + 8, y - 6, .8 * s + .25, rnd.random() * 45)
    return defs, out + faint(rings, .25) + faint(pads, .6) + faint(lilies, .56)


def cellar():
    """A vault seen from below its lamp, casks along the walls."""
    defs, out = lamp("#6B523C", "#553F2D", "#3C2B1F", "#261A13")
    rnd, stones = random.Random(5), {}
    tones = ("#8A6C4E", "#7A5E44", "#6D533B", "#947759")
    for r in range(850, 1430, 92):
        n = int(2 * pi * r / 190)
        shift = rnd.random() * 360
        for i in range(n):
            a0, a1 = shift + i * 360 / n + .4, shift + (i + 1) * 360 / n - .4
            p = [polar(r + 5, a0, 1000, 1000), polar(r + 5, a1, 1000, 1000), polar(r + 87, a1, 1000, 1000), polar(r + 87, a0, 1000, 1000)]
            if all(not (-20 < x < 2020 and -20 < y < 2020) for x, y in p):
                continue
            (ax, ay), (bx, by), (cx, cy), (dx, dy) = p
            c = rnd.choice(tones)
            stones[c] = stones.get(c, "") + (f"M{ax:.0f},{ay:.0f}A{r+5},{r+5} 0 0 1 {bx:.0f},{by:.0f}L{cx:.0f},{cy:.0f}"
                                             f"A{r+87},{r+87} 0 0 0 {dx:.0f},{dy:.0f}Z")
    wall = "".join(f'<path d="{d}" fill="{c}" stroke="{c}" stroke-width="8" stroke-linejoin="round"/>' for c, d in stones.items())
    cask = dot(0, 0, 100, "#3A2A20") + dot(0, 0, 92, "#8E6237") + dot(0, 0, 80, "#5A3C23")
    for i in range(-3, 4):                                     # the staves of its head
        x0, x1 = i * 21 - 10, i * 21 + 10
        h0, h1 = ((76 ** 2 - x * x) ** .5 if abs(x) < 76 else 0 for x in (x0, x1))
        cask += fill(f"M{x0},{num(-h0)}L{x1},{num(-h1)}V{num(h1)}L{x0},{num(h0)}Z", ("#B07C47", "#9F6E3E", "#A97642")[i % 3])
    cask += ring(0, 0, 97, "#6F6257", 7) + dot(0, 30, 9, "#4A2F1B") + line("M-68,-68A96,96 0 0 1 -10,-95", "#B9A48C", 6)
    defs += part("cask", cask)
    casks = "".join(lit("cask", *polar(r, a, 1000, 1000), k, 0) for r, a, k in (
        (950, 246, .9), (985, 259, .95), (930, 292, .86), (1010, 304, .95), (960, 66, .95), (945, 79, .8), (960, 105, .95), (1010, 118, .9),
        (960, 30, .9), (1060, 40, .95), (960, -34, .95), (905, 152, .85), (1000, 141, .95), (895, 205, .9), (985, 218, .95)))
    return defs, out + faint(wall, .3) + faint(casks, .66)


def snow_night():
    """A clearing in the spruce forest; the trees stand upright on every side of it, nearer ones larger."""
    defs, out = lamp("#33466A", "#283957", "#1B2942", "#111C30")
    rnd, trees = random.Random(11), []
    for i in range(19):                                        # left and right, in two staggered rows
        y = 290 + i * 88
        for x in (22 + i % 2 * 74, 1978 - i % 2 * 74):
            trees.append((x + rnd.uniform(-16, 16), y + rnd.uniform(-14, 14)))
    trees += [(i * 69 + rnd.uniform(-12, 12), 176 + i % 2 * 40 + rnd.uniform(-10, 10)) for i in range(30)]
    trees += [(i * 104 + rnd.uniform(-16, 16), 1905 + i % 2 * 62) for i in range(20)]
    defs += part("fir", fir("#3F6E70", "#2C5258", "#C3D3DB", "#90A7B6"))
    defs += part("drift", dot(0, 0, 44, "#5E7896", 7))
    wood = "".join(use("drift", x, y, .8 + y / 2200) + use("fir", x, y, 1.05 + y / 2100) for x, y in sorted(trees, key=lambda p: p[1]))
    flakes = "".join(dot(x, y, 3 + rnd.random() * 5, "#E6F0F2") for x, y, *_ in scatter(17, 70, 620, 1200, 80))
    return defs, out + faint(wood, .5) + faint(flakes, .36)


def midsummer():
    """A thick wreath of meadow flowers and birch leaves."""
    defs, out = lamp("#3A6C76", "#2F5D67", "#244A54", "#193944")
    rnd = random.Random(19)
    defs += part("leaf", leaf(84, 46, "#6D9B58", "#4B7A49") + line("M0,0V-62", "#3E6840", 3))
    defs += part("daisy", at(daisy("#F3ECDA", "#D8CBB0", GOLD, 11), 0, 0, 2.5))
    corn = around(fill("M0,-8L-11,-36L-6,-33L-3,-41L0,-34L3,-41L6,-33L11,-36Z", "#5D84C6") + fill("M0,-8L0,-34L3,-41L6,-33L11,-36Z", "#44659F"), 8)
    defs += part("corn", corn + around(wedge(10, 5, "#2E3F78", 3), 9) + dot(0, 0, 6, "#7A4F8E"))
    defs += part("butter", around(dot(0, -15, 13, "#E3B84F"), 5) + around(line("M0,-10V-22", "#B98A2E", 2.4), 5) + dot(0, 0, 9, "#B98A2E"))
    clover = "".join(around(leaf(32 - 8 * k, 11, ("#A04E74", "#BC6C8D", "#D592AA")[k]), 11, start=k * 16) for k in range(3))
    defs += part("clover", clover)
    leaves = flowers = ""
    for k in (0, 1):
        leaves += line(curve([polar(918 + 13 * (-1) ** (i + k), i * 9, 1000, 1000) for i in range(40)], True), "#5D7F4E", 6)
    for i in range(104):
        a = i * 360 / 104 + rnd.uniform(-.8, .8)
        turn = a + 90 - (-1) ** i * (38 + rnd.random() * 30)
        leaves += lit("leaf", *polar(918 + (-1) ** i * 8, a, 1000, 1000), .76 + .3 * rnd.random(), turn)
    kinds = ("daisy", "corn", "butter", "clover", "corn", "daisy", "butter")
    for i in range(74):
        r = 918 + (30, -28, 4)[i % 3] + rnd.uniform(-6, 6)
        flowers += use(kinds[i % 7], *polar(r, i * 360 / 74, 1000, 1000), .72 + .22 * rnd.random(), rnd.random() * 40)
    return defs, out + faint(leaves, .6) + faint(flowers, .62)


def autumn():
    defs, out = lamp("#75452C", "#633823", "#4C2A1A", "#371D12")
    rnd = random.Random(23)
    defs += part("oak0", oak("#D9A04A", "#B97F33", "#7E4A1F")) + part("oak1", oak("#C9683A", "#A24E2A", "#6A2E1A"))
    birch = leaf(92, 66, "#D8B45A", "#B98F3E") + line("M0,16V-78M0,-20L18,-36M0,-20L-18,-36M0,-40L15,-55M0,-40L-15,-55", "#8F6A2A", 3)
    defs += part("birch", birch)
    rowan = line("M0,14V-96", "#7A3526", 4) + "".join(at(leaf(44 - 3 * i, 17, "#B8503A", "#8F3A2B"), 0, -8 - i * 20, 1, k * 58) for i in range(5) for k in (-1, 1))
    defs += part("rowan", rowan + at(leaf(38, 16, "#B8503A", "#8F3A2B"), 0, -94))
    defs += part("acorn", acorn("#C99A56", "#A67638", "#6F4526", "#4A2B18"))
    kinds = ("oak0", "birch", "oak1", "rowan", "birch", "oak0", "acorn")
    far = near = ""
    for i, (x, y, r, a) in enumerate(scatter(31, 120, 860, 1420, 88)):
        turn = rnd.random() * 360
        k = kinds[i % 7]
        size = (1.5 if k == "acorn" else 1.05) * (.72 + .5 * min(1, (r - 860) / 260))
        item = lit(k, *polar(52 * size, turn + 180, x, y), size, turn)
        if i % 3:
            near += item
        else:
            far += item
    return defs, out + faint(far, .34) + faint(near, .62)


TABLES = {"linen": linen, "harbour": harbour, "orchard": orchard, "rye": rye, "heather": heather, "library": library,
          "northern-lights": northern_lights, "rain": rain, "lake": lake, "cellar": cellar, "snow-night": snow_night,
          "midsummer": midsummer, "autumn": autumn, "quiet": quiet}

if __name__ == "__main__":
    for name, draw in TABLES.items():
        defs, content = draw()
        write(f"Interface/backgrounds/{name}.svg", content, SIZE, SIZE, defs)
