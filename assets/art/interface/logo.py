"""The word "Gildrun" from letters drawn here (own outlines, no font), and the app icon."""
import os, re
from gild import *
OUT = os.path.join(os.path.dirname(os.path.abspath(__file__)), "../../Resources/Images/Interface")

def foot(x, w, l=40, r=40):
    """serif at the baseline under a stem x..x+w"""
    return (f"M{x-l} 0L{x-l} -20C{x-l+26} -26 {x+2} -40 {x+4} -110L{x+w-4} -110C{x+w-2} -40 {x+w+r-26} -26 {x+w+r} -20L{x+w+r} 0Z")

def stem(x, top, w=122, l=40, r=40, feet=True):
    """upright with a slanted, carved head; slightly waisted"""
    m = top / 2
    s = f"M{x+w} 0L{x+w} {top-14}L{x+w-16} {top-14}C{x+w-60} {top+18} {x} {top+38} {x-46} {top+42}L{x-46} {top+64}C{x-14} {top+72} {x} {top+86} {x} {top+130}C{x+7} {m} {x+7} {m} {x} 0Z"
    return [s] + ([foot(x, w, l, r)] if feet else [])

LET = {
 "G": (752, ["M668 -716L656 -500L618 -500C590 -606 506 -676 402 -676C240 -676 160 -540 160 -364C160 -180 246 -44 404 -44C456 -44 504 -56 538 -80L538 -236C538 -290 520 -306 446 -314L446 -342L742 -342L742 -314C692 -306 674 -292 674 -244L674 -66C596 -14 496 14 382 14C160 14 14 -140 14 -356C14 -580 172 -734 392 -734C474 -734 540 -716 590 -694C614 -684 628 -692 636 -716Z"]),
 "i": (214, stem(48, -470)),
 "l": (214, stem(48, -742)),
 "d": (530, ["M352 -436C322 -474 276 -494 226 -494C96 -494 14 -384 14 -232C14 -84 90 14 204 14C270 14 322 -18 352 -62L352 -112C330 -78 300 -58 264 -58C190 -58 148 -132 148 -252C148 -370 188 -440 254 -440C294 -440 330 -418 352 -378Z"]
       + stem(344, -742, feet=False) + ["M344 -100L344 0C376 -4 430 -2 508 2L508 -20C476 -28 466 -44 466 -100Z"]),
 "r": (410, stem(48, -470) + ["M160 -330C190 -430 244 -494 318 -494C366 -494 396 -464 396 -422C396 -384 370 -358 334 -358C300 -358 288 -384 262 -384C222 -384 186 -334 160 -250Z"]),
 "u": (556, ["M52 -380L52 -140C52 -40 108 14 200 14C276 14 340 -30 388 -96L388 -176C346 -108 296 -72 248 -72C200 -72 174 -102 174 -162L174 -380Z"]
       + [stem(52, -470, feet=False)[0].replace(" 0L174 -484", " -200L174 -484").replace("52 0Z", "52 -200Z")]
       + stem(370, -470, feet=False) + ["M370 -100L370 0C402 -4 456 -2 534 2L534 -20C502 -28 492 -44 492 -100Z"]),
 "n": (580, stem(48, -470) + ["M160 -310C200 -386 250 -410 296 -410C344 -410 366 -380 366 -318L366 -60L488 -60L488 -336C488 -440 436 -494 348 -494C268 -494 206 -450 160 -378Z", foot(366, 122)]),
}

def norm(d):
    """all pieces turn the same way, so one path with the non-zero rule is their union"""
    t = re.findall(r"([MLCZ])([^MLCZ]*)", d)
    seg, cur, pts = [], None, []
    for c, a in t:
        v = [float(z) for z in re.findall(r"-?[\d.]+", a)]
        p = list(zip(v[::2], v[1::2]))
        if c == "M": start = cur = p[0]
        elif c == "L": seg.append([cur, p[0]]); cur = p[0]
        elif c == "C": seg.append([cur, *p]); cur = p[2]
    if cur != start: seg.append([cur, start])
    area = sum(q[0][0] * q[-1][1] - q[-1][0] * q[0][1] for q in seg)
    return seg if area > 0 else [q[::-1] for q in seg[::-1]]

def out(seg, dx, dy, k=1.0):
    f = lambda p: f"{n(dx + k*p[0])} {n(dy + k*p[1])}"
    return "M" + f(seg[0][0]) + "".join(("L" if len(q) == 2 else "C") + " ".join(f(p) for p in q[1:]) for q in seg) + "Z"

def word(s, x, y, k=1.0, track=0):
    d = ""; pos = {}
    for i, ch in enumerate(s):
        w, parts = LET[ch]; pos[i] = x
        d += "".join(out(norm(p), x, y, k) for p in parts)
        x += (w + track) * k
    return d, x, pos

def gilded(id, d, e, y0, y1):
    """three flat tones: lit edge upper left, leaf, shaded edge lower right"""
    defs = (f'<path id="{id}" d="{d}"/><clipPath id="{id}a"><use xlink:href="#{id}"/></clipPath>'
            f'<clipPath id="{id}b"><use xlink:href="#{id}" transform="translate({e} {e})"/></clipPath>'
            f'<linearGradient id="{id}g" gradientUnits="userSpaceOnUse" x1="0" y1="{n(y0)}" x2="0" y2="{n(y1)}"><stop offset="0" stop-color="#E9BC5E"/><stop offset="1" stop-color="#CF9636"/></linearGradient>')
    body = (f'<use xlink:href="#{id}" fill="#FBE7B4"/><g clip-path="url(#{id}a)"><use xlink:href="#{id}" transform="translate({e} {e})" fill="#9A6A22"/>'
            f'<g clip-path="url(#{id}b)"><use xlink:href="#{id}" transform="translate({-e} {-e})" fill="url(#{id}g)"/></g></g>')
    return defs, body

def doc(w, h, defs, body, vb=None):
    return (f'<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" width="{w}" height="{h}" viewBox="{vb or f"0 0 {w} {h}"}">'
            f'<defs>{defs}</defs>{body}</svg>\n')

def logo():
    d, x, pos = word("Gildrun", 40, 800, 1, 26)
    defs, body = gilded("w", d, 9, 60, 820)
    ix = pos[1] + 48 + 58   # the dot of the i is a pair of leaves
    lf = (leaf(ix - 6, 268, -58, 156, 56, "#FBE7B4", "#CF9636") + leaf(ix - 10, 268, -140, 118, 46, "#E9BC5E", "#A8752A"))
    return doc(1200, round(1200 * 880 / (x + 20)), defs, body + lf, f"0 0 {n(x+20)} 880")

def appicon():
    """a card with the letter, a second card behind"""
    defs = ('<radialGradient id="l" gradientUnits="userSpaceOnUse" cx="100" cy="84" r="190"><stop offset="0" stop-color="#2A7260"/>'
            '<stop offset=".6" stop-color="#134539"/><stop offset="1" stop-color="#0A2C2A"/></radialGradient>')
    b = rect(6, 8, 244, 244, 56, "#061B1A") + rect(6, 4, 244, 244, 56, GOLD) + rect(12, 10, 232, 232, 50, "url(#l)")
    b += path("".join(gouge(*pol(72 + 10 * (i % 2), i * 15, 128, 126), i * 15, 34, 3.4) for i in range(24)), "#2C7462", ' opacity=".7"')
    seg = [norm(p) for p in LET["G"][1]]
    k = .13
    d = "".join(out(q, -.5 * 752 * k + 1, 362 * k, k) for q in seg)
    c = rect(-57, -82, 114, 172, 13, "#04110F", ' opacity=".35"')
    b += (f'<g transform="translate(106 130) rotate(-15) scale(1.1)">{c}{rect(-57, -86, 114, 172, 13, GOLD_D)}{rect(-57, -86, 114, 170, 13, GOLD)}{rect(-47, -76, 94, 150, 7, "none", stroke("#F6DDA3", 3))}</g>'
          f'<g transform="translate(143 127) rotate(7) scale(1.1)">{c}{rect(-57, -86, 114, 172, 13, PARCH_D)}{rect(-57, -86, 114, 169, 13, IVORY)}{path(d, SPRUCE)}'
          f'{leaf(-1, -56, -40, 26, 9, GOLD, GOLD_D)}{leaf(-1, -56, -140, 26, 9, GOLD, GOLD_D)}{leaf(-1, 58, 40, 26, 9, GOLD, GOLD_D)}{leaf(-1, 58, 140, 26, 9, GOLD, GOLD_D)}</g>')
    return doc(256, 256, defs, b)

if __name__ == "__main__":
    open(os.path.join(OUT, "logo.svg"), "w").write(logo())
    open(os.path.join(OUT, "appicon.svg"), "w").write(appicon())
