"""Writes Garden/plant-*.svg: each flower as it grows in a pot. It stands on the same ground as the pots."""
from kit import *
import flowers as fl
from flower_badges import SHOWN, BLOSSOM, BIG, WHOLE
from garden_things import G1, G2, G3

LEAVES = [(x, -106, a, l) for x, a, l in ((-34, -168, 70), (34, -12, 70), (-32, -146, 88), (32, -34, 88), (-22, -124, 98), (22, -56, 98), (0, -90, 100))]
ROUND = [(-66, -138, 29, -16), (66, -138, 29, 16), (-40, -176, 33, -8), (40, -176, 33, 10), (0, -140, 37, 4)]      # x, y, radius, turn
# Spikes stand, and what hangs leans to both sides: x of the foot, length, turn, mirrored.
SPIKES = [(-26, 112, -116, 0), (26, 112, -64, 0), (-12, 134, -101, 0), (12, 134, -79, 0), (0, 122, -90, 0)]
CLUSTERS = [(-34, 92, -108, 0), (34, 92, -72, 0), (0, 118, -90, 0)]
ARCHES = [(-4, 112, 52, 1), (4, 112, -52, 0), (-4, 118, 26, 1), (4, 118, -26, 0)]
HANGING = ("bleeding-heart", "lily-of-the-valley")

def plant(name):
    w, h, draw = fl.FLOWERS[name]
    leaves = "".join(leaf(x, y, a, l, 15, G1, G2, G3) for x, y, a, l in LEAVES)
    if w == 3 or name == "lupin":                             # a whole stalk, its foot at 0, 0
        fl.BARE = name != "foxglove"
        stalk = sym("f", at(draw(), 0, -fl.C / 2)); fl.BARE = False
        places = ARCHES if name in HANGING else CLUSTERS if name == "hollyhock" else SPIKES
        return leaves + "".join(use("f", x, -114, l / w / fl.C, t, bool(m)) for x, l, t, m in places), stalk
    x, y, wide, turn = SHOWN.get(name) or (BLOSSOM if name in fl.CORNER else BIG if w == 2 else WHOLE)
    fl.BARE = True
    head = at(at(draw(), -x * fl.C, -y * fl.C), 0, 0, (230 if name in fl.CORNER else 200) / wide / fl.C, turn); fl.BARE = False
    if w * h > 1 and name not in ("dahlia", "peony", "hydrangea", "sunflower", "poppy"): head = f'<g clip-path="url(#c)">{head}</g>'
    return leaves + "".join(circ(x + 2, y + 5, r * .9, "#14231A", op(.3)) + use("f", x, y, r / 100, t) for x, y, r, t in ROUND), f'<clipPath id="c">{circ(0, 0, 91 if name in fl.CORNER else 104, "#000")}</clipPath>' + sym("f", head)

if __name__ == "__main__":
    for name in fl.FLOWERS:
        body, defs = plant(name)
        save("Garden/plant-" + name, 256, 256, at(body, 128, 238), defs, coarse=name == "hydrangea")
