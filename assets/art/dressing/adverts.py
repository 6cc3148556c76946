"""Adverts for the game itself, as it shows them for trial: three cards before the sun. Each is drawn high and wide."""
import re
from kit import *

SHAPES = {"": (1200, 1600), "-wide": (1600, 1000)}
# Ground, its lighter rays, and the backs from left to right.
ADVERTS = {"evening": ("#17324A", "#21435F", ("b18", "b3", "b17")), "morning": ("#7A3B22", "#8F4A2C", ("b15", "b11", "b21"))}


def inlay(path, prefix):
    """What another picture shows; its ids must not meet those of the others."""
    text = (OUT / f"{path}.svg").read_text()
    text = re.sub(r'id="', f'id="{prefix}', text)
    text = re.sub(r'(url\(#|href="#)', rf'\g<1>{prefix}', text)
    return re.search(r"<svg[^>]*>(.*)</svg>", text, re.S)[1]


def advert(ground, ray, backs, w, h):
    x, y, card = w / 2, h * .6, h * (.42 if w > h else .36)
    out = f'<rect width="{w}" height="{h}" fill="{ground}"/>'
    for a in range(0, 360, 20):
        (p, q), (r, s) = polar(2 * h, a - 4, x, y), polar(2 * h, a + 4, x, y)
        out += f'<path d="M{x:.0f} {y:.0f}L{p:.0f} {q:.0f}L{r:.0f} {s:.0f}Z" fill="{ray}"/>'
    out += f'<circle cx="{x:.0f}" cy="{y:.0f}" r="{card * .78:.0f}" fill="#D9A441"/><circle cx="{x:.0f}" cy="{y:.0f}" r="{card * .7:.0f}" fill="#F2D08A"/>'
    for i, (back, turn) in enumerate(zip((backs[0], backs[2], backs[1]), (-16, 16, 0))):
        out += (f'<g transform="translate({x:.0f} {y + card * .9:.0f}) rotate({turn}) translate(0 {-card * .9:.0f}) scale({card / 300:.3f}) translate(-100 -150)">'
                f'<rect x="5" y="8" width="200" height="300" rx="14" fill="#04110F" opacity=".3"/>{inlay("Cards/backs/" + back, f"c{i}")}</g>')
    logo = min(w * .7, h * .64)
    return out + f'<g transform="translate({x - logo / 2:.0f} {h * .06:.0f}) scale({logo / 3498:.4f})">{inlay("Interface/logo", "l")}</g>'


if __name__ == "__main__":
    for name, look in ADVERTS.items():
        for shape, (w, h) in SHAPES.items():
            write(f"Internal Ads Images/{name}{shape}.svg", advert(*look, w, h), w, h)
