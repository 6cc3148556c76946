"""Writes the maps of a small northern town and its fair through the year; winter is the one at dusk under snow.
All four share this plan, so their pieces have the same joins. What stands in the town is in town.py and sights.py."""
from sights import *

# ---- the way -------------------------------------------------------------------
def scattered(rnd, count, kinds, h, y0):
    """small things on the way"""
    if len(kinds) == 1:
        return "".join(at(kinds[0], 500 + rnd.random() * 1050, y0 + 40 + rnd.random() * (h - y0 - 80), .7 + rnd.random() * .8, rnd.random() * 60)
                       for _ in range(count))
    for i, kind in enumerate(kinds):
        define(f"b{i}", kind)
    return "".join(use(f"b{i % len(kinds)}", 500 + round(rnd.random() * 1050), y0 + 40 + round(rnd.random() * (h - y0 - 80)),
                       round(.8 + rnd.random() * .8, 1), round(rnd.random() * 60)) for i in range(count))

def rays(length, width, angles=range(0, 360, 60)):
    return "".join(gouge(0, 0, angle, length, width) for angle in angles)

GRASS = (-118, -90, -64)

def on_way():
    """what the season left there"""
    if look.season == "winter": return [path(rays(15, 2.4), "#9CC0CC")]
    if look.season == "spring":
        return [path(gouge(0, 0, 20, 15, 6) + gouge(22, 14, -50, 13, 5) + gouge(-16, 20, 80, 14, 5), "#EBC3C4"),
                path(rays(12, 4), "#F4F3E2") + circ(0, 0, 3, "#E9CE7A"),
                path(rays(17, 3, GRASS), "#A3BF95")]
    if look.season == "summer":
        return [path(rays(19, 3, GRASS), "#B5B27A"),
                path(rays(11, 4), "#F8F1DC") + circ(0, 0, 3, GOLD),
                ell(0, 0, 12, 8, "#CBB78A") + ell(-2, -2, 8, 5, "#E9DDB9")]
    return [leaf(0, 0, 20, 25, 8, "#CF8B4E", "#B06C3C"),
            leaf(0, 0, 70, 22, 8, "#CDA35C", "#B08546") + leaf(34, 20, -40, 20, 7, "#CF8B4E", "#B06C3C"),
            leaf(0, 0, -30, 22, 7, "#A85E4E", "#8F4C42")]

def tracks(rnd, y0, mark, light):
    """of sledges and carts"""
    drawing = ""
    for y in (y0 + 330, y0 + 1030):
        side = rnd.choice((-1, 1))
        track = f"M380 {y+side*130:.0f}C700 {y+side*150:.0f} 820 {y-side*30:.0f} 1080 {y:.0f}S1420 {y-side*180:.0f} 1680 {y-side*120:.0f}"
        drawing += line(track, mark, 5) + at(line(track, mark, 5), 8, 34) + at(line(track, light, 2), 2, 5) + at(line(track, light, 2), 10, 39)
    return drawing

def footprints(rnd, walkers, h, y0):
    steps = ""
    for _ in range(walkers):
        x, y, angle = 560 + rnd.random() * 800, y0 + 120 + rnd.random() * (h - y0 - 400), rnd.choice((40, 62, 118, 140))
        for step in range(9):
            angle += rnd.uniform(-7, 7)
            x, y = pol(30, angle, x, y)
            foot_x, foot_y = pol(9 if step % 2 else -9, angle + 90, x, y)
            steps += gouge(foot_x - 7, foot_y, angle, 17, 6)
    return steps

def lane(rnd, h=H, y0=0):
    """the trodden way, all on it hardly seen"""
    mark, light = {"winter": ("#5E8EA1", "#84AEBD"), "spring": ("#AEC5A2", "#CEDFC0"),
                   "summer": ("#CDB988", "#E8DAB2"), "autumn": ("#8A7F91", "#ADA2B3")}[look.season]
    drawing = tracks(rnd, y0, mark, light) if h == H else ""
    drawing += path(footprints(rnd, 3 if h == H and winter() else 2, h, y0), mark)
    return drawing + scattered(rnd, 9 if winter() else 21, on_way(), h, y0)

def banks(left, right, top=0, bottom=H, head=True):
    """the ground heaped at both sides; its edge leaves and enters every element at the same place"""
    def side(points, sign):
        edge = ([(440, top - 70), (440, top), (440, top + 70)] if head else []) + points + [(440, bottom - 70), (440, bottom), (440, bottom + 70)]
        close = f"L{-40 if sign > 0 else W + 40} {bottom+70}V{edge[0][1]}Z"
        edge = [(x if sign > 0 else W - x, y) for x, y in edge]
        rim = path(blob(shifted(edge, 12 * sign, 0), False) + close, look.deep if sign > 0 else look.rim)
        return rim + path(blob(edge, False) + close, look.bank)
    return side(left, 1) + side(right, -1)

# ---- pieces of the map -----------------------------------------------------------
WIDEST_TREE = 224
SEAM = [("f1", 70, 34, 1.05), ("f2", 190, 66, 1), ("f1", 316, 22, .86), ("f2", 1742, 30, 1.1), ("f1", 1862, 60, 1), ("f2", 1984, 28, 1.1)]
# Those who would stand half behind a tree with leaves.
HIDDEN = ('#p1" transform="translate(350 1440)', '#p1" transform="translate(290 1440)',
          '#p3" transform="translate(250 1440)', '#p3" transform="translate(1700 930)')

def planted(things, is_wood=False):
    """outside winter small firs and every third great one are trees with leaves"""
    if winter(): return things
    return [(y, in_leaf(drawing, is_wood)) for y, drawing in things if not any(person in drawing for person in HIDDEN)]

def in_leaf(drawing, is_wood):
    found = re.search(r'#f([12])"', drawing)
    if not found: return drawing
    x = int(float(re.search(r"translate\((-?[\d.]+)", drawing)[1]))
    has_leaves = x // 10 % 3 == 1 if is_wood else x % 3
    kind = "t2" if found[1] == "2" else "t1" if has_leaves else "f1"
    if kind != "f1" and not is_wood:
        # Wider than a fir, and still not cut off by the edge.
        inside = min(max(x, WIDEST_TREE // 2), W - WIDEST_TREE // 2)
        drawing = drawing.replace(f"translate({x} ", f"translate({inside} ")
    return drawing.replace(found[0], f'#{kind}"')

def element(seed, left, right, things, extra="", h=H):
    ground = rect(0, 0, W, h, 0, look.lane) + lane(random.Random(seed), h) + banks(left, right, 0, h)
    return ground + extra + place_all(planted(things + at_seams(SEAM, 0, h)))

def write(name, body, h=H, w=W): save(f"{look.folder}/{name}", w, h, body, needed(body, DEFS), True)

def plan():
    calm = [(410, 300), (452, 620), (404, 920), (446, 1230)]
    market = [(424, 260), (476, 560), (470, 900), (420, 1260)]
    ice = [(424, 260), (496, 540), (500, 880), (424, 1240)]
    write("element-1", element(1, market, calm, [
        stand("fe", 30, 160), stand("p2", 250, 176), stand("s1", 130, 350), stand("s2", 336, 420), stand("p1", 218, 452),
        stand("s3", 130, 640), stand("p3", 262, 652), stand("la", 392, 690), stand("s1", 318, 880), stand("p2", 170, 900),
        stand("l1", 150, 1110), stand("f2", 346, 1130), stand("h2", 120, 1420), stand("la", 270, 1410), stand("p1", 350, 1440),
        stand("h1", 1800, 290), stand("la", 1664, 330), stand("h3", 1900, 600), stand("p3", 1742, 620), stand("f2", 1690, 780),
        stand("l2", 1850, 860), stand("f1", 1940, 1090, .9), stand("h2", 1770, 1150), stand("h1", 1900, 1440), stand("la", 1700, 1420),
        (691, garland(226, 474, 388, 506, 18, 6))]))
    write("element-2", element(2, calm, ice, [
        stand("h3", 140, 290), stand("la", 350, 330), stand("l1", 190, 570), stand("p2", 366, 590), stand("f1", 80, 800, .9),
        stand("h2", 250, 870), stand("h1", 124, 1150), stand("f2", 300, 1180, 1.1), stand("la", 366, 1390), stand("s3", 180, 1420),
        stand("p1", 290, 1440),
        stand("f1", 1960, 260), stand("f2", 1800, 220), (700, at(carousel(), 1800, 680, 1.12)), stand("la", 1606, 760), stand("p3", 1690, 770),
        stand("p1", 1740, 780), stand("s2", 1916, 920), stand("l2", 1830, 1180), stand("h3", 1900, 1460), stand("la", 1730, 1440)]))
    write("element-3", element(3, ice, calm, [
        stand("f1", 110, 320, .95), stand("f2", 240, 290), stand("la", 384, 440), (1010, at(bench(), 330, 1046)), *on_pond(),
        stand("l2", 170, 1260), stand("la", 352, 1290), stand("f1", 130, 1480, .8),
        stand("l1", 1870, 260), stand("fe", 1660, 300), stand("h1", 1780, 560), stand("f1", 1940, 600), stand("h2", 1890, 850),
        stand("la", 1720, 880), stand("s1", 1790, 1090), stand("p3", 1920, 1100), stand("h3", 1880, 1370), stand("f2", 1710, 1390)], pond()))
    write("element-4", element(4, calm, market, [
        stand("f1", 110, 290), stand("f2", 250, 330), stand("f1", 176, 540, .9), (640, at(guest(), 344, 620)), stand("p2", 262, 640),
        stand("h2", 130, 850), stand("f2", 290, 900), stand("la", 390, 930), stand("l2", 180, 1170), stand("s2", 140, 1420),
        stand("la", 326, 1430), stand("p3", 250, 1440),
        stand("f2", 1690, 210), stand("f1", 1950, 260), (760, at(town_hall(), 1830, 750)), stand("la", 1624, 790), stand("p1", 1740, 800),
        stand("s1", 1870, 1010), stand("p2", 1740, 1020), stand("f1", 1950, 1240, .9), stand("h1", 1780, 1290), stand("l1", 1890, 1480, .9)]))
    write("last-1", element(5, [(452, 250)], [(418, 260)], [
        stand("h1", 170, 390), stand("la", 350, 400), stand("p2", 262, 420), stand("s3", 1850, 370), stand("p1", 1716, 400)], h=512), 512)
    write("last-2", element(6, calm[:2], [(424, 260), (476, 640)], [
        stand("f1", 110, 330), stand("h3", 250, 470), stand("p1", 372, 480), stand("l1", 190, 860), stand("la", 370, 880),
        stand("h2", 1820, 330), stand("la", 1664, 350), stand("f2", 1940, 600), stand("s2", 1780, 640), stand("p3", 1910, 650),
        stand("f1", 1700, 900), stand("l2", 1880, 910)], h=1024), 1024)
    top()
    bottom()

# ---- the sky -----------------------------------------------------------------------
SKY = {"winter": ("#0E2C38", "#12384A", "#18465A"), "spring": ("#BFDCD8", "#D3E6D8", "#EBEBD3"),
       "summer": ("#7DB9C9", "#9CCBD0", "#C3DFD5"), "autumn": ("#4B3350", "#7A4657", "#B9694F")}
HILLS = {"winter": ("#245064", "#31617A"), "spring": ("#8FBBA4", "#A9CDB4"), "summer": ("#86AE74", "#A3C48A"), "autumn": ("#84505A", "#9C6664")}

def flock(x, y, colour):
    """birds that fly in a wedge"""
    birds = "".join(f"M{i*46-18} {abs(i)*26}Q{i*46-8} {abs(i)*26-12} {i*46} {abs(i)*26}Q{i*46+8} {abs(i)*26-12} {i*46+18} {abs(i)*26}" for i in range(-3, 4))
    return at(line(birds, colour, 5), x, y, 1, -14)

def sun(x, y, r, colour, ray):
    beams = "".join(gouge(*pol(r + 22, angle, x, y), angle, 54 if i % 2 else 34, 5) for i, angle in enumerate(range(0, 360, 15)))
    return path(beams, ray) + circ(x, y, r, colour)

def cloud(x, y, scale, light, shade):
    def flat_below(points): return heaps(points, 1, 1, .55).rsplit("A", 1)[0] + "Z"
    whole = [(-122, 0), (-112, -34), (-64, -56), (-6, -78), (58, -52), (108, -34), (118, 0)]
    lit = [(-122, 0), (-112, -34), (-64, -56), (-8, -74), (44, -44), (84, -24), (88, 0)]
    return at(path(flat_below(whole), shade) + path(flat_below(lit), light), x, y, scale)

def star(x, y, r):
    return path(f"M{x:.0f} {y-r:.0f}Q{x:.0f} {y:.0f} {x+r:.0f} {y:.0f}Q{x:.0f} {y:.0f} {x:.0f} {y+r:.0f}"
                f"Q{x:.0f} {y:.0f} {x-r:.0f} {y:.0f}Q{x:.0f} {y:.0f} {x:.0f} {y-r:.0f}Z", GOLD_L)

def sky(rnd):
    """the sky over the town and the hills under it"""
    high, middle, low = SKY[look.season]
    drawing = rect(0, 0, W, 520, 0, high) + path("M0 150C400 60 700 240 1100 170S1760 60 2048 190V520H0Z", middle)
    drawing += path("M0 270C300 200 700 330 1100 280S1800 210 2048 290V520H0Z", low)
    if look.season == "spring":
        drawing += sun(1560, 330, 84, "#F8E2A2", "#F0DFAE") + flock(520, 120, "#6F9A98")
        return drawing + cloud(1180, 150, .8, "#F7F5E8", "#E2E9DA") + cloud(160, 240, .7, "#F7F5E8", "#DCE6D8")
    if look.season == "summer":
        clouds = ((420, 170, 1.1), (1240, 250, .8), (1900, 300, .8))
        return drawing + sun(1620, 160, 72, "#F8DC8C", "#F3E5B0") + "".join(cloud(*place, "#FBF8EC", "#D6E6E0") for place in clouds)

    for _ in range(46 if winter() else 18):
        x, y, r = rnd.random() * W, 20 + rnd.random() * (300 if winter() else 110), 4 + rnd.random() * 6
        is_behind_moon = math.hypot(x - 1620, y - 150) < (100 if winter() else 130)
        if not is_behind_moon:
            drawing += star(x, y, r)
    if winter(): return drawing + path("M1600 84A66 66 0 1 0 1668 176A56 56 0 0 1 1600 84Z", GOLD_L)
    moon = circ(1620, 170, 78, "#F6DDA3") + path("M1675 115A78 78 0 0 1 1565 225A96 96 0 0 0 1675 115Z", "#E2B26A")
    return drawing + moon + flock(560, 150, "#2F2238")

# ---- both ends of the town -----------------------------------------------------------
def top():
    """the town's edge, hills and the sky above it"""
    h = 1024
    far, cut = HILLS[look.season]
    hills = path("M0 430C200 330 420 320 640 400S1010 470 1200 400S1640 290 2048 420V700H0Z", far)
    hills += path("M0 520C260 440 560 470 800 520S1300 540 1500 500S1860 440 2048 500V760H0Z", look.bank)
    hills += gouges([(300, 372, 14, 150, 5), (1500, 366, -8, 170, 5), (1700, 356, 4, 120, 4)], cut)
    way = [(1000, 512), (920, 548), (800, 620), (640, 730), (500, 880)]
    ground = rect(0, 620, W, h - 620, 0, look.bank) + rect(0, 526, W, h - 526, 0, look.lane) + banks(way, way, 0, h, False)
    far_houses = (("h1", 1216, 556, .42), ("h2", 836, 556, .42), ("l1", 716, 566, .44), ("h3", 1324, 570, .46), ("f2", 620, 566, .5), ("f1", 1420, 574, .5))
    things = [(640, at(landmark(), 1024, 640))] + [(520 + i % 2 * 6, use(*place)) for i, place in enumerate(far_houses)] + [
        stand("f1", 90, 560, .9), stand("f1", 210, 610, .8), stand("f2", 330, 590, .9), stand("l2", 470, 690, .74), stand("f2", 610, 690, .8),
        stand("la", 700, 720, .7), stand("h2", 180, 850, .95), stand("la", 420, 890), stand("f2", 320, 880, .9),
        stand("h3", 1560, 690, .76), stand("la", 1390, 720, .7), stand("f1", 1720, 640, .8), stand("f1", 1860, 600, .9), stand("f2", 1980, 580),
        stand("l1", 1850, 850, .95), stand("la", 1650, 890), stand("p1", 760, 730, .8), stand("p2", 1320, 740, .8), stand("p3", 1700, 930)]
    write("top", sky(random.Random(9)) + hills + ground + place_all(planted(things + at_seams(SEAM, h))), h)

def bottom():
    """level 1 at 1024, 256; below it the gate of the fair, and the wood from which the way comes"""
    h = 1024
    edge = [(430, 240), (470, 560), (540, 800)]
    wood = ((60, 730, 1.2), (210, 790, 1.3), (380, 860, 1.2), (60, 930, 1.4), (250, 980, 1.5), (470, 1010, 1.2),
            (1990, 730, 1.2), (1840, 790, 1.3), (1670, 860, 1.2), (1990, 930, 1.4), (1800, 980, 1.5), (1580, 1010, 1.2))
    things = [
        stand("la", 392, 330), stand("p2", 330, 350), stand("f1", 110, 300), stand("f2", 240, 340, 1.1), stand("f1", 1930, 330),
        stand("la", 1660, 330), stand("p1", 1730, 350), stand("f2", 1800, 290), (870, at(gate(), 1024, 870, .9)),
        stand("fe", 120, 560), stand("fe", 290, 560), stand("fe", 1620, 560), stand("fe", 1790, 560),
        *(stand("f1", *place) for place in wood)]
    ground = rect(0, 0, W, h, 0, look.lane) + lane(random.Random(4), h) + banks(edge, edge, 0, h + 120)
    write("bottom", ground + place_all(planted(at_seams(SEAM, 0)) + planted(things, True)), h)

# ---- beyond the town, for wide windows: pieces 1024 wide that meet one another and the town's on all sides ------------------
WOOD_SEAM = [("f2", 120, 40, 1), ("f1", 250, 62, .9), ("f1", 560, 26, 1.05), ("f2", 690, 58, .95), ("f1", 900, 36, 1)]

def grove(rnd, x, y):
    """some firs that stand together, the highest one behind"""
    near = [(0, 0, 1.15), (-78, 34, .95), (72, 44, 1), (4, 84, .82), (-150, 76, .78)]
    places = [(x + dx + rnd.uniform(-14, 14), y + dy + rnd.uniform(-10, 10), round(scale * rnd.uniform(.9, 1.1), 2))
              for dx, dy, scale in near[:rnd.randint(2, 5)]]
    return [stand("f2" if rnd.random() < .4 else "f1", *place) for place in places if 100 < place[0] < 924]

def woods(seed, h, y0, lonely=()):
    """groves and clearings from the height y0 down; a house or two stand alone among them"""
    def is_free(x, y): return all(abs(x - house_x) > 210 or abs(y - house_y) > 190 for _, house_x, house_y, *_ in lonely)
    rnd = random.Random(seed)
    things = [stand(*house) for house in lonely]
    for column in range(3):
        for row in range(round((h - y0) / 260)):
            x = 190 + column * 330 + rnd.uniform(-50, 50)
            y = y0 + 300 + row * 262 + (column % 2) * 90 + rnd.uniform(-40, 40)
            if y < h - 110 and rnd.random() < .86 and is_free(x, y):
                things += grove(rnd, x, y)
    return things

def gate_wood():
    """the firs beside the gate stand across the edges of their piece"""
    other = "f1" if winter() else "t1"
    return [stand(kind, x, y, scale) for kind, edges in (("f1", (60, 1084)), (other, (-58, 966))) for x in edges for y, scale in ((730, 1.2), (930, 1.4))]

def side_sky(y1, y2, far, near):
    """the bands of the sky and the hills, which begin and end as high as the town's do at that side"""
    def band(y, swing, fill, low): return path(f"M0 {y}C220 {y-swing} 420 {y+swing} 560 {y}S860 {y-swing} 1024 {y}V{low}H0Z", fill)
    high, middle, low = SKY[look.season]
    drawing = rect(0, 0, 1024, 520, 0, high) + band(y1, 46, middle, 520) + band(y2, 34, low, 560)
    if look.dusk:
        rnd = random.Random(y1)
        for _ in range(20 if winter() else 8):
            drawing += star(30 + rnd.random() * 960, 20 + rnd.random() * (280 if winter() else 100), 4 + rnd.random() * 6)
    return drawing + band(far, 60, HILLS[look.season][0], 700) + band(near, 40, look.bank, 1024)

def write_side(name, h, things, ground=None):
    write(name, (ground or rect(0, 0, 1024, h, 0, look.bank)) + place_all(things), h, 1024)

def sides():
    for name, seed, lonely in (("side-1", 21, [("l1", 640, 640, .95)]), ("side-2", 22, [("h2", 300, 980, .95), ("fe", 470, 1010)])):
        write_side(name, H, planted(woods(seed, H, 0, lonely) + at_seams(WOOD_SEAM, 0, H), True))
    for name, h in (("side-last-1", 512), ("side-last-2", 1024)):
        write_side(name, h, planted(woods(26, h, 0) + at_seams(WOOD_SEAM, 0, h), True))
    write_side("side-bottom", 1024, planted(woods(23, 1024, 0) + at_seams(WOOD_SEAM, 0), True) + gate_wood())
    for name, seed, heights in (("side-top-left", 24, (150, 270, 430, 520)), ("side-top-right", 25, (190, 290, 420, 500))):
        write_side(name, 1024, planted(woods(seed, 1024, 480) + at_seams(WOOD_SEAM, 1024), True), side_sky(*heights))

def card():
    """the edge of the town as its event shows it: with a badge before the middle, and a line of text over the lowest part"""
    hills = path("M0 290C160 190 300 210 470 280S860 210 1024 290V500H0Z", HILLS[look.season][0])
    hills += path("M0 390C200 310 420 360 560 380S860 300 1024 370V768H0Z", look.bank)
    things = [
        stand("f2", 330, 400, .7), stand("l2", 196, 424, .84), stand("f1", 30, 440, .9), stand("f2", 716, 400, .7), stand("h1", 836, 424, .8),
        stand("f1", 980, 450, .9), stand("h3", 116, 606, 1.1), stand("la", 250, 604), stand("p1", 330, 606, 1.1), stand("h2", 908, 606, 1.1),
        stand("la", 774, 604), stand("p2", 700, 606, 1.1)]
    write("card", at(sky(random.Random(9)), -760, 0) + hills + place_all(planted(things, True)), 768, 1024)

if __name__ == "__main__":
    for season in LOOKS:
        wear(season)
        plan()
        sides()
        card()
