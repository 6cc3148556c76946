"""Shapes and helpers that all the journeys share: maps, badges, garden, expedition.
Palette and basic marks come from the interface's gild.py, so one colour changes everywhere."""
import os, random, re, sys
HERE = os.path.dirname(os.path.abspath(__file__))
sys.path.insert(0, os.path.join(HERE, "..", "interface"))
from gild import *
OUT = os.path.normpath(os.path.join(HERE, "..", "..", "Resources", "Images"))

SHADOW = "#04110F"                                    # always with opacity
WOOD, WOOD_L, WOOD_D = "#8A5A33", "#B07C48", "#5E3B22"
STONE, STONE_L, STONE_D = "#8C9A97", "#B4BFB9", "#64736F"
LEAF_D, CREAM, ORANGE = "#2F6B4F", "#F6E7C4", "#E2863B"

# ---- place, repeat, write --------------------------------------------------
def moved(x, y, k, turn, flip):
    t = f"translate({n(x)} {n(y)})" if x or y else ""
    if turn: t += f" rotate({n(turn)})"
    if flip: t += f" scale({-k:.4g} {k:.4g})"
    elif k != 1: t += f" scale({k:.4g})"
    return f' transform="{t.strip()}"' if t else ""

def at(s, x=0, y=0, k=1, turn=0, flip=False):
    """something drawn round 0, 0, put at x, y"""
    t = moved(x, y, k, turn, flip)
    return f"<g{t}>{s}</g>" if t else s

def use(id, x=0, y=0, k=1, turn=0, flip=False): return f'<use xlink:href="#{id}"{moved(x, y, k, turn, flip)}/>'

def sym(id, s): return f'<g id="{id}">{s}</g>'

def ring_of(s, count, start=0):
    return "".join(at(s, turn=start + i * 360 / count) for i in range(count))

def fade(s, o): return f'<g opacity="{o:g}">{s}</g>'

def document(w, h, body, defs=""):
    return ('<svg xmlns="http://www.w3.org/2000/svg"' + (' xmlns:xlink="http://www.w3.org/1999/xlink"' if "xlink:" in body + defs else "")
            + f' width="{n(w)}" height="{n(h)}" viewBox="0 0 {n(w)} {n(h)}">' + (f"<defs>{defs}</defs>" if defs else "") + body + "</svg>\n")

def needed(body, parts):
    """definitions (name: how to draw it) that the body uses, also through each other"""
    done, out = set(), ""
    todo = re.findall(r'xlink:href="#([^"]+)"', body)
    while todo:
        k = todo.pop()
        if k in done or k not in parts: continue
        done.add(k); s = parts[k](); out += sym(k, s)
        todo += re.findall(r'xlink:href="#([^"]+)"', s)
    return out

ALLOWED = {"svg", "defs", "g", "use", "path", "rect", "circle", "ellipse", "clipPath", "linearGradient", "radialGradient", "stop", "text"}

def whole(s):
    """places in whole units: enough for what is 2048 wide"""
    r = lambda t: re.sub(r"-?\d*\.\d+", lambda q: f"{round(float(q[0]))}", t)
    s = re.sub(r' (d|x|y|cx|cy|width|height)="([^"]+)"', lambda m: f' {m[1]}="{r(m[2])}"', s)
    return re.sub(r"translate\(([^)]+)\)", lambda m: f"translate({r(m[1])})", s)

def save(name, w, h, body, defs="", coarse=False):
    s = document(w, h, body, defs)
    if coarse: s = whole(s)
    odd = set(re.findall(r"<([A-Za-z]+)", s)) - ALLOWED
    assert not odd, (name, odd)
    assert len(s) <= 30 * 1024, (name, len(s))
    f = os.path.join(OUT, name + ".svg")
    os.makedirs(os.path.dirname(f), exist_ok=True)
    open(f, "w").write(s)

# ---- marks -----------------------------------------------------------------
def ell(x, y, rx, ry, fill, extra=""):
    return f'<ellipse cx="{n(x)}" cy="{n(y)}" rx="{n(rx)}" ry="{n(ry)}" fill="{fill}"{extra}/>'

def line(d, c, w, extra=""): return path(d, extra=stroke(c, w) + extra)

def op(v): return f' opacity="{v:g}"'

def blob(pts, closed=True, t=.5):
    """a smooth curve through the points"""
    m = len(pts)
    def p(i): return pts[i % m] if closed else pts[max(0, min(m - 1, i))]
    d = f"M{n(pts[0][0])} {n(pts[0][1])}"
    for i in range(m if closed else m - 1):
        a, b, c, e = p(i - 1), p(i), p(i + 1), p(i + 2)
        d += (f"C{n(b[0]+(c[0]-a[0])*t/3*1.0)} {n(b[1]+(c[1]-a[1])*t/3*1.0)} {n(c[0]-(e[0]-b[0])*t/3*1.0)} {n(c[1]-(e[1]-b[1])*t/3*1.0)} {n(c[0])} {n(c[1])}")
    return d + ("Z" if closed else "")

def ground(x, y, rx, ry=None, o=.28): return ell(x, y, rx, ry or rx * .22, SHADOW, op(o))

def gouges(cuts, colour, extra=""):
    """several cuts (x, y, angle, length, width) in one path"""
    return path("".join(gouge(*c) for c in cuts), colour, extra)

def disc(x, y, r, fill, shade, s=.5):
    """a ball or disc whose lower right is in shade: a crescent"""
    k = r * .7071
    return circ(x, y, r, fill) + path(f"M{n(x+k)} {n(y-k)}A{n(r)} {n(r)} 0 0 1 {n(x-k)} {n(y+k)}A{n(r*1.45)} {n(r*1.45)} 0 0 0 {n(x+k)} {n(y-k)}Z", shade, op(s) if s != 1 else "")

# ---- things that more than one topic shows ----------------------------------
def flat_coin(x, y, rx, ry, h, face=GOLD, rim=GOLD_L, lip="#A8752A"):
    """a coin that lies on a heap"""
    return (path(f"M{n(x-rx)} {n(y)}V{n(y+h)}A{n(rx)} {n(ry)} 0 0 0 {n(x+rx)} {n(y+h)}V{n(y)}Z", lip) + ell(x, y, rx, ry, rim) + ell(x, y + .5, rx * .78, ry * .74, face))

def chest(wood=WOOD, band=GOLD, opened=False, gem=None, k=1.0):
    """a chest with a round lid, 200 wide; 0, 0 is the middle of its foot"""
    wl, wd = mix(wood, "#F6D9A8", .28), mix(wood, "#1A0F0A", .34)
    bl, bd = mix(band, "#FFF6DC", .5), mix(band, "#3A2408", .35)
    o = ground(8, 0, 112, 17)
    body = path("M-92 -92H92L86 -10Q85 0 75 0H-75Q-85 0 -86 -10Z", wood) + path("M44 -92H92L86 -10Q85 0 75 0H38Z", wd, op(.55))
    body += line("M-90 -62H90M-88 -32H88", wd, 4)
    body += gouges([(-60, -77, 0, 44, 3), (-22, -47, 0, 50, 3), (-66, -17, 0, 34, 3)], wl)
    for x in (-62, 62):
        s = 1 if x < 0 else 0
        body += path(f"M{x-11} -92H{x+11}L{x+10} 0H{x-10}Z", band if s else bd) + path(f"M{x-11} -92H{x-5}L{x-5} 0H{x-10}Z", bl if s else band)
        for y in (-74, -20): body += circ(x, y, 4, bd if s else band)
    lock = (path("M-22 -106H22V-76Q22 -56 0 -50Q-22 -56 -22 -76Z", bd) + path("M-18 -110H18V-79Q18 -62 0 -57Q-18 -62 -18 -79Z", bl)
            + path("M0 -110H18V-79Q18 -62 0 -57Z", band))
    lock += diamond(0, -84, 10, gem, 1.2) if gem else circ(0, -88, 5, "#4A2E10") + path("M-3 -88L-5 -72H5L3 -88Z", "#4A2E10")
    if not opened:
        lid = path("M-96 -92C-98 -150 -78 -172 -48 -172H48C78 -172 98 -150 96 -92Z", wood)
        lid += path("M44 -92C50 -130 46 -160 34 -172H48C78 -172 98 -150 96 -92Z", wd, op(.55)) + line("M-92 -122H92M-82 -150H82", wd, 4)
        lid += gouges([(-58, -136, 0, 52, 3), (-30, -161, 0, 56, 3), (-20, -108, 0, 40, 3)], wl)
        for x, q in ((-62, 1), (62, -1)):
            s = q == 1
            lid += path(f"M{x-11} -92C{x-12} -130 {x-8+q*4} -160 {x-6+q*10} -172H{x+12+q*10}C{x+12} -160 {x+11} -130 {x+11} -92Z", band if s else bd)
            lid += path(f"M{x-11} -92C{x-12} -130 {x-8+q*4} -160 {x-6+q*10} -172H{x+q*10}C{x-4} -160 {x-6} -130 {x-5} -92Z", bl if s else band)
        lid += rect(-100, -102, 200, 17, 6, bd) + rect(-100, -102, 200, 12, 6, band) + rect(-100, -102, 120, 5, 2.5, bl)
        o += body + lid + lock
    else:
        lid = path("M-92 -104L-84 -178C-82 -202 -66 -210 -48 -210H48C66 -210 82 -202 84 -178L92 -104Z", band)
        lid += path("M-82 -104L-74 -174C-72 -192 -62 -198 -46 -198H46C62 -198 72 -192 74 -174L82 -104Z", mix(wood, "#120A06", .62))
        lid += line("M-74 -160H74M-78 -132H78", mix(wood, "#120A06", .42), 4)
        heap = path("M-86 -92C-70 -134 -34 -146 0 -146S70 -134 86 -92Z", "#A8752A")
        for x, y in ((-26, -140), (18, -143), (-54, -124), (52, -126), (-4, -128), (-74, -106), (-36, -108), (30, -112), (74, -106), (0, -104)):
            heap += flat_coin(x, y, 24, 9.5, 6)
        rim = rect(-96, -98, 192, 14, 6, bd) + rect(-96, -98, 192, 9, 5, band) + rect(-96, -98, 110, 4, 2, bl)
        o += lid + heap + body + rim + at(lock, 0, 8)
    return at(o, k=k) if k != 1 else o

# ---- one drawing, three forms -------------------------------------------------
KEY = ' key=""'                                       # marks the shapes that still tell the thing when only outlines are left
_shape = re.compile(r"<(path|circle|ellipse|rect)\b[^>]*/>")

def coloured(s): return s.replace(KEY, "")

def outlined(s, ink, paper, w=9):
    """only the marked shapes, as lines"""
    def f(m):
        e = m[0]
        if KEY not in e: return ""
        e = re.sub(r' (opacity|fill-opacity|stroke-linecap|stroke-linejoin)="[^"]*"', "", e.replace(KEY, ""))
        if 'fill="none"' in e:
            return re.sub(r' stroke="[^"]*" stroke-width="([^"]*)"', lambda q: stroke(ink, max(w, min(float(q[1]), w * 1.3))), e)
        e = re.sub(r' stroke="[^"]*"| stroke-width="[^"]*"', "", e)
        return re.sub(r'fill="[^"]*"', f'fill="{paper}"', e).replace("/>", stroke(ink, w) + "/>")
    return _shape.sub(f, s)

def silhouette(s, colour):
    """everything in one flat colour; what is half transparent (shadows, shades) is left out"""
    s = _shape.sub(lambda m: "" if ' opacity="' in m[0] else m[0], coloured(s))
    s = re.sub(r' (fill|stroke)="#[0-9A-Fa-f]+"', "", s)
    return f'<g fill="{colour}" stroke="{colour}" stroke-width="2">{s}</g>'
