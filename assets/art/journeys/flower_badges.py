"""Writes Badges/flower-*.svg: a badge for each flower that gives a week's gardens their name."""
from kit import *
import badges, flowers as fl

GROUNDS = {"daisy": "#2F6B4F", "poppy": "#F0E2BF", "cornflower": "#F3DDB2", "pansy": "#B9DADC", "lily": "#1F5666", "lupin": "#F3E3C3", "forget-me-not": "#F0E2BF", "marigold": "#1B3558",
           "sunflower": "#1F6290", "dahlia": "#F3CFAE", "peony": "#1F5644", "hydrangea": "#F3E3C3", "foxglove": "#F0E2BF", "hollyhock": "#6B2348", "lily-of-the-valley": "#2A6684",
           "bleeding-heart": "#CFE6E4", "clematis": "#EFDFB0", "nasturtium": "#1B3558", "dog-rose": "#1F5644", "honeysuckle": "#4B5A86"}
# The part that fills the badge: its middle in cells, how many cells wide it is, and how far it leans.
WHOLE, BIG, LEANING = (.5, .5, 1.16, 0), (1, 1, 2.2, 0), (1.5, .5, 2.85, -34)
BLOSSOM = (.5, 1.5, 1.12, 0)
SHOWN = {"lily": (1.5, .5, 1, 0), "lupin": (.94, .5, 1.9, -38), "forget-me-not": (1, .5, 1.42, 0), "marigold": (.5, .5, 1, 0)}

def badge(name):
    w, h, draw = fl.FLOWERS[name]
    x, y, wide, turn = SHOWN.get(name) or (BLOSSOM if name in fl.CORNER else LEANING if w == 3 else BIG if w == 2 else WHOLE)
    flower = at(at(draw(), -x * fl.C, -y * fl.C), 256, 256, 392 / wide / fl.C, turn)
    return badges.face(GROUNDS[name]) + f'<g clip-path="url(#c)">{flower}</g>'

if __name__ == "__main__":
    for name in fl.FLOWERS: save("Badges/flower-" + name, 512, 512, badge(name), f'<clipPath id="c">{circ(256, 256, 196, "#000")}</clipPath>', coarse=name == "hydrangea")
