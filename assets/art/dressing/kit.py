"""What the generators here add to ../deck/shapes.py: curves, cuts of the gouge, and files."""
import random, re, sys
from pathlib import Path

sys.dont_write_bytecode = True
HERE = Path(__file__).resolve().parent
OUT = HERE.parents[1] / "Resources" / "Images"
sys.path.insert(0, str(HERE.parent / "deck"))
from shapes import *


def curve(points, closed=False, pull=1):
    """A smooth path through points."""
    n = len(points)

    def p(i):
        return points[i % n] if closed else points[max(0, min(n - 1, i))]

    out = f"M{num(points[0][0])},{num(points[0][1])}"
    for i in range(n if closed else n - 1):
        (x0, y0), (x1, y1), (x2, y2), (x3, y3) = p(i - 1), p(i), p(i + 1), p(i + 2)
        k = pull / 6
        out += (f"C{num(x1 + (x2 - x0) * k)},{num(y1 + (y2 - y0) * k)} {num(x2 - (x3 - x1) * k)},{num(y2 - (y3 - y1) * k)} "
                f"{num(x2)},{num(y2)}")
    return out + ("Z" if closed else "")


def both(points):
    """The outline whose right half is given from bottom to top."""
    return points + [(-x, y) for x, y in reversed(points) if x]


def polar(r, a, x=0, y=0):
    """0 is up, then clockwise, in degrees."""
    return x + r * sin(a * pi / 180), y - r * cos(a * pi / 180)


def cut(x, y, a, length, width):
    """The outline of one cut of the gouge from x, y in direction a."""
    x2, y2 = polar(length, a, x, y)
    mx, my = polar(length * .42, a, x, y)
    (ax, ay), (bx, by) = polar(width, a + 90, mx, my), polar(width, a - 90, mx, my)
    return f"M{num(x)},{num(y)}Q{num(ax)},{num(ay)} {num(x2)},{num(y2)}Q{num(bx)},{num(by)} {num(x)},{num(y)}Z"


def mirrored(half, x=0):
    """Half a drawing and its mirror image, left and right of x."""
    return half + at(half, 2 * x, 0, 1, 0, True)


ROUND = ' stroke-linecap="round" stroke-linejoin="round"'


def write(name, content, width, height, defs=""):
    """A file; where lines are many, their round ends are said once for all."""
    path = OUT / name
    path.parent.mkdir(exist_ok=True)
    content = (f"<defs>{defs}</defs>" if defs else "") + content
    if content.count(ROUND) > 20:
        content = f"<g{ROUND}>{content.replace(ROUND, '')}</g>"
    text = svg(content, width, height).replace(' rx="0"', "")
    text = re.sub(r'<g transform="([^"]*)"><g transform="([^"]*)">((?:<[^/g][^>]*/>)*)</g></g>', r'<g transform="\1 \2">\3</g>', text)
    text = re.sub(r'<g transform="([^"]*)"><(path|use|circle|ellipse|rect) ((?:(?!transform=)[^>])*)/></g>', r'<\2 transform="\1" \3/>', text)
    if "xlink:" in text:
        text = text.replace("<svg ", '<svg xmlns:xlink="http://www.w3.org/1999/xlink" ', 1)
    path.write_text(text)
    if len(text) > 30000:
        print(name, len(text), "is more than 30 kB")


def use(name, x=0, y=0, size=1, turn=0, flip=False):
    """A part again, placed as at() places its content."""
    placed = at("", x, y, size, turn, flip)
    return f'<use xlink:href="#{name}"{placed[2:-5] if placed else ""}/>'


def part(name, content):
    return f'<g id="{name}">{content}</g>'


def faint(content, opacity):
    return f'<g opacity="{opacity}">{content}</g>'


def fir(light, dark, snow=None, shade=None, tiers=5):
    """A spruce 100 high, standing on 0, 0."""
    out = box(-3, -10, 6, 10, 0, "#4A3526")
    right, y = "M0,-100", -100
    for i in range(tiers):
        w, y = 9 + i * 6, -78 + i * 17
        right += f"Q{num(w*.42)},{y-8} {w},{y}L{num(w*.5)},{y-2.5}"
    right += f"L0,{y-1}Z"
    out += at(fill(right, light), flip=True) + fill(right, dark)
    if snow:
        for i in range(tiers):
            w, y = 9 + i * 6, -78 + i * 17
            top = -100 + i * 16
            d = f"M0,{top}Q{num(w*.36)},{y-10} {num(w*.86)},{y-2.4}Q{num(w*.6)},{y-1} {num(w*.5)},{y-5}Q{num(w*.3)},{y-2} {num(w*.2)},{y-6}L0,{y-3}Z"
            out += at(fill(d, snow), flip=True) + fill(d, shade)
    return out
