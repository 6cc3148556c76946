"""Writes backgrounds/*.svg, 2000x2000. Ornament lives on a ring of radius ~930 and beyond, so the middle
band of any crop (2:1 to 1:2) shows its arcs at the two far ends and stays quiet where cards lie."""
import os, random
from gild import *
OUT = os.path.join(os.path.dirname(os.path.abspath(__file__)), "../../Resources/Images/Interface/backgrounds")

def doc(body, defs=""):
    return ('<svg xmlns="http://www.w3.org/2000/svg" width="2000" height="2000" viewBox="0 0 2000 2000">'
            f'<defs>{defs}</defs>{body}</svg>\n')

def lamp(id, c, stops, cx=880, cy=800, r=1350):
    return (f'<radialGradient id="{id}" gradientUnits="userSpaceOnUse" cx="{cx}" cy="{cy}" r="{r}">' +
            "".join(f'<stop offset="{o}" stop-color="{k}"/>' for o, k in stops) + '</radialGradient>')

def use_ring(unit, count, r, rot=0, skip=()):
    """unit is drawn with its origin on the ring, x tangential, -y outward"""
    return "".join(f'<use href="#{unit}" xlink:href="#{unit}" transform="rotate({n(rot+i*360/count)} 1000 1000) translate(1000 {n(1000-r)})"/>'
                   for i in range(count) if i not in skip).replace(' href="#' + unit + '"', '')

def rays(seed, r0, r1, step, colour, op, w=4):
    rnd = random.Random(seed); d = ""
    a = 0
    while a < 360:
        s = r0 + rnd.random() * (r1 - r0) * .5
        x, y = pol(s, a, 1000, 1000)
        d += gouge(x, y, a, 60 + rnd.random() * 130, w * (.6 + .6 * rnd.random()))
        a += step * (.7 + .6 * rnd.random())
    return path(d, colour, f' opacity="{op}"')

def arc_twig(r, a0, a1, k, long, w=5.5):
    """a spruce twig that follows the ring from angle a0 to a1; returns (lit needles, dark needles)"""
    s = 1 if a1 > a0 else -1
    up = dn = ""
    for i in range(k):
        t = i / (k - 1)
        a = a0 + (a1 - a0) * (.04 + .96 * t)
        x, y = pol(r, a, 1000, 1000)
        l = long * (1 - .6 * t ** 1.5)
        up += gouge(x, y, a + s * (58 - 22 * t), l, w)
        dn += gouge(x, y, a + s * (122 + 22 * t), l, w)
    return up, dn

def spruce():
    """four garlands, one at the middle of each side, so every crop shows two of them whole"""
    stops = [(0, "#1B5548"), (.45, "#134539"), (.8, "#0F3B33"), (1, "#0A2C2A")]
    light, dark = "#236353", "#1A5446"
    b = '<rect width="2000" height="2000" fill="url(#l)"/>' + rays(3, 1030, 1300, 1.2, "#0A2C2A", .5)
    up = dn = st = ""
    for c in (0, 90, 180, 270):
        gap = 4.5 if c % 180 == 0 else 11      # above and below, the figures of the header stand in the gap
        for s in (-1, 1):
            u, d = arc_twig(936, c + s * gap, c + s * 37, 27 if gap < 5 else 22, 60)
            up += u; dn += d
            x0, y0 = pol(936, c + s * (gap - 1), 1000, 1000); x1, y1 = pol(936, c + s * 37.5, 1000, 1000)
            st += f"M{n(x0)} {n(y0)}A936 936 0 0 {1 if s > 0 else 0} {n(x1)} {n(y1)}"
    g = path(st, extra=stroke(dark, 4)) + path(dn, dark) + path(up, light)
    for c in (64, 1936):                       # a carved sun between the twigs
        g += path("".join(gouge(*pol(15, i * 30, c, 1000), i * 30, 24 + 10 * (i % 2 == 0), 5) for i in range(12)), light) + circ(c, 1000, 10, light)
    return doc(b + f'<g opacity=".75">{g}</g>', lamp("l", None, stops))

def night():
    rnd = random.Random(11)
    defs = lamp("l", None, [(0, "#17404F"), (.5, "#0F2F3C"), (.85, "#0B2530"), (1, "#071A23")])
    b = '<rect width="2000" height="2000" fill="url(#l)"/>'
    # star rings: the night sky turning round the pole, cut with the gouge
    d = ["", "", ""]
    for r in range(850, 1420, 30):
        a = rnd.random() * 40
        while a < 360:
            ln = 4 + rnd.random() * 16
            x1, y1 = pol(r, a, 1000, 1000); x2, y2 = pol(r, a + ln, 1000, 1000)
            d[rnd.randrange(3)] += f"M{n(x1)} {n(y1)}A{r} {r} 0 0 1 {n(x2)} {n(y2)}"
            a += ln + 5 + rnd.random() * 24
    for k, c, o in ((0, "#2A6072", .5), (1, "#2A6072", .3), (2, "#3D7686", .35)): b += path(d[k], extra=stroke(c, 3 + k) + f' opacity="{o}"')
    s = ""
    for i in range(46):
        a = i * 137.5; r = 850 + (i * 53 % 420)
        x, y = pol(r, a, 1000, 1000); k = 5 + (i * 7 % 9)
        s += f"M{n(x)} {n(y-k)}Q{n(x)} {n(y)} {n(x+k)} {n(y)}Q{n(x)} {n(y)} {n(x)} {n(y+k)}Q{n(x)} {n(y)} {n(x-k)} {n(y)}Q{n(x)} {n(y)} {n(x)} {n(y-k)}Z"
    b += path(s, GOLD_L, ' opacity=".5"')
    return doc(b, defs)

def paper():
    rnd = random.Random(5)
    defs = lamp("l", None, [(0, "#FBF6EA"), (.55, "#F5EBD6"), (.9, "#EADBBB"), (1, "#E0CDA6")])
    defs += '<g id="v">' + path("M-150 6C-100 -30 -50 -30 0 0S100 30 150 -6", extra=stroke("#D3BC8C", 5))
    for x, y, a, l in ((-112, -14, -75, 58), (-70, -22, 60, 54), (-30, -14, -62, 60), (20, 10, 80, 54), (62, 20, -55, 60), (108, 14, 66, 54)):
        defs += leaf(x, y, a, l, 17, "#DCC89C", "#CDB482")
    defs += '</g>'
    b = '<rect width="2000" height="2000" fill="url(#l)"/>'
    f = ""
    for _ in range(260):   # paper fibres
        f += gouge(rnd.random() * 2000, rnd.random() * 2000, rnd.random() * 360, 14 + rnd.random() * 26, 1.3)
    b += path(f, "#D9C8A2", ' opacity=".35"')
    b += '<circle cx="1000" cy="1000" r="862" fill="none" stroke="#D3BC8C" stroke-width="3"/><circle cx="1000" cy="1000" r="990" fill="none" stroke="#D3BC8C" stroke-width="3"/>'
    b += use_ring("v", 20, 926)
    return doc(b, defs)

def birch():
    rnd = random.Random(21)
    defs = ('<linearGradient id="l" x1="0" y1="0" x2="1" y2="1"><stop offset="0" stop-color="#F0DFBE"/><stop offset=".5" stop-color="#E6D0A6"/>'
            '<stop offset="1" stop-color="#D2B684"/></linearGradient>')
    b = '<rect width="2000" height="2000" fill="url(#l)"/>'
    # five boards, each with long calm grain lines
    xs = [0, 380, 790, 1210, 1620, 2000]
    for i in range(5):
        x0, x1 = xs[i], xs[i + 1]
        if i % 2: b += rect(x0, 0, x1 - x0, 2000, 0, "#C9A96F", ' opacity=".10"')
        g = ""
        k = 9
        bend = [rnd.uniform(-16, 16) for _ in range(5)]
        for j in range(1, k):
            x = x0 + (x1 - x0) * j / k
            f = math.sin(math.pi * j / k)
            p = [x + v * f for v in bend]
            g += f"M{n(p[0])} -20C{n(p[1])} 400 {n(p[2])} 700 {n(p[2])} 1000S{n(p[3])} 1700 {n(p[4])} 2020"
        b += path(g, extra=stroke("#BE9C62", 3) + ' opacity=".34"')
        b += rect(x1 - 3, 0, 6, 2000, 0, "#9C7A45", ' opacity=".45"') + rect(x1 + 3, 0, 4, 2000, 0, "#FFF3D6", ' opacity=".5"')
    # bark flecks, only toward the rim
    f = ""
    for _ in range(150):
        a = rnd.random() * 360; r = 800 + rnd.random() * 560
        x, y = pol(r, a, 1000, 1000)
        if 0 < x < 2000 and 0 < y < 2000: f += gouge(x - 30, y, 0, 24 + rnd.random() * 60, 3 + rnd.random() * 3)
    b += path(f, "#8A6A3A", ' opacity=".4"')
    return doc(b, defs)

def winter():
    rnd = random.Random(8)
    defs = lamp("l", None, [(0, "#2F6F86"), (.5, "#235A72"), (.85, "#1A475D"), (1, "#133849")])
    arm = ""
    for r, l in ((26, 16), (48, 24), (72, 18)):
        for s in (-1, 1):
            x, y = pol(r, -90); arm += gouge(x, y, -90 + s * 52, l, 3.4)
    arm += gouge(0, 0, -90, 104, 4)
    defs += f'<g id="a">{path(arm, "#BFE3EA")}</g>'
    defs += '<g id="f">' + "".join(f'<use xlink:href="#a" transform="rotate({i*60})"/>' for i in range(6)) + '</g>'
    b = '<rect width="2000" height="2000" fill="url(#l)"/>'
    # frost ferns grow inward from the ring
    def fern(ln, k):
        d = gouge(0, 0, 90, ln, 4)
        for i in range(k):
            t = (i + .4) / k
            for s in (-1, 1): d += gouge(0, ln * t, 90 + s * 52, ln * .34 * (1 - t) + 10, 3.6)
        return d
    defs += f'<g id="e">{path(fern(190, 8), "#BFE3EA")}</g><g id="g">{path(fern(120, 6), "#BFE3EA")}</g>'
    ring = use_ring("e", 24, 1035) + use_ring("g", 24, 1035, 7.5)
    b += f'<g opacity=".2">{ring}</g>'
    sn = ""
    for i in range(12):
        a = i * 30 + 15; r = 1130 + (i % 3) * 60
        x, y = pol(r, a, 1000, 1000)
        sn += f'<use xlink:href="#f" transform="translate({n(x)} {n(y)}) rotate({i*17}) scale({n(.6+.15*(i%3))})"/>'
    b += f'<g opacity=".28">{sn}</g>'
    return doc(b, defs)

def garden():
    defs = lamp("l", None, [(0, "#4C8460"), (.5, "#397253"), (.85, "#2C6147"), (1, "#204F3B")])
    L1, L2 = "#4F8C62", "#26593F"
    defs += '<g id="v">' + path("M-160 10C-100 -34 -50 -30 0 0S100 34 160 -10", extra=stroke(L2, 6))
    for x, y, a, l in ((-122, -14, -78, 76), (-84, -22, 64, 66), (-34, -14, -60, 80), (26, 12, 84, 68), (66, 22, -58, 78), (116, 10, 66, 66)):
        defs += leaf(x, y, a, l, 26, L1, L2)
    defs += '</g><g id="b">'
    for i in range(5):
        x, y = pol(20, i * 72 - 90); defs += circ(x, y, 17, "#F3E6C6" if i in (0, 3, 4) else "#DCCBA0")
    defs += circ(0, 0, 9, GOLD) + '</g>'
    b = '<rect width="2000" height="2000" fill="url(#l)"/>' + rays(4, 1030, 1300, 1.5, "#1F4E3A", .5, 6)
    b += use_ring("v", 18, 945) 
    b += '<g opacity=".55">' + use_ring("b", 18, 985, 10) + '</g>'
    return doc(b, defs)

if __name__ == "__main__":
    os.makedirs(OUT, exist_ok=True)
    for k, f in dict(spruce=spruce, night=night, paper=paper, birch=birch, winter=winter, garden=garden).items():
        s = f().replace("<svg ", '<svg xmlns:xlink="http://www.w3.org/1999/xlink" ', 1)
        open(os.path.join(OUT, k + ".svg"), "w").write(s); print(k, len(s) // 1024, "kB")
