"""Writes nine/*.svg: faces that stretch. The border (same on four sides unless noted) never stretches.
Prints their sizes and borders, which Frames.cs names, too."""
from ui import *
OUT = os.path.join(HERE, "../../Resources/Images/Interface/nine")
P = {}   # name: (width, height, border, drawing)

for st in STYLE:
    for state in ("normal", "hover", "pressed"):
        P["button-" + st + ("" if state == "normal" else "-" + state)] = (128, 128, 50, button_face(0, 0, 128, 128, st, state))
P["button-disabled"] = (128, 128, 50, button_face(0, 0, 128, 128, "ivory", "disabled"))
# On dark bars, where the pale one would outshine all that can be pressed.
P["button-dark-disabled"] = (128, 128, 50, rect(0, 0, 128, 128, 36, "#06191C") + rect(0, 0, 128, 118, 36, mix(MOSS, NIGHT, .45)) + rect(0, 4, 128, 114, 34, mix(MOSS, NIGHT, .7)))
P["panel"] = (256, 256, 100, panel(0, 0, 256, 256, shadow=False))
P["panel-night"] = (256, 256, 100, panel(0, 0, 256, 256, True, shadow=False))
P["panel-shadow"] = (160, 160, 70, rect(0, 0, 160, 160, 64, "#04110F", ' opacity=".35"'))
P["row"] = (80, 80, 32, rect(0, 0, 80, 80, 28, "#F5EDDA"))
P["row-hover"] = (80, 80, 32, rect(0, 0, 80, 80, 28, PARCH))
P["row-marked"] = (80, 80, 32, rect(0, 0, 80, 80, 28, GOLD) + rect(4, 4, 72, 72, 24, "#F7EBCB"))
P["felt"] = (80, 80, 32, rect(0, 0, 80, 80, 28, "#12423A"))
P["field"] = (80, 80, 32, rect(0, 0, 80, 80, 28, "#B99C60") + rect(3, 3, 74, 74, 25, "#FFFFFF"))
P["field-focus"] = (80, 80, 32, rect(0, 0, 80, 80, 28, MOSS) + rect(6, 6, 68, 68, 22, "#FFFFFF"))
P["field-error"] = (80, 80, 32, rect(0, 0, 80, 80, 28, RED) + rect(6, 6, 68, 68, 22, "#FFFFFF"))
P["selector-track"] = (80, 88, 32, rect(0, 0, 80, 88, 28, PARCH_D) + rect(0, 3, 80, 85, 28, PARCH))
P["selector-thumb"] = (64, 74, 26, rect(0, 0, 64, 74, 22, "#1B4334") + rect(0, 0, 64, 69, 22, MOSS))
P["selector-thumb-disabled"] = (64, 74, 26, rect(0, 0, 64, 74, 22, "#C8BEA6") + rect(0, 0, 64, 69, 22, "#DDD5C2"))
P["progress-track"] = (60, 36, 18, rect(0, 0, 60, 36, 18, PARCH_D) + rect(0, 3, 60, 33, 16.5, PARCH))
P["progress-track-night"] = (60, 36, 18, rect(0, 0, 60, 36, 18, "#05151C") + rect(0, 3, 60, 33, 16.5, "#0A1E28"))
P["progress-fill"] = (60, 28, 14, rect(0, 0, 60, 28, 14, GOLD) + rect(12, 4, 36, 5, 2.5, "#FFF3D0", ' opacity=".7"'))
P["badge"] = (60, 60, 30, rect(0, 0, 60, 60, 30, NIGHT) + rect(4, 4, 52, 52, 26, RED))
# On what is given for a short break.
P["badge-video"] = (76, 76, 0, circ(38, 38, 38, NIGHT) + circ(38, 38, 33, BLUE) + path("M31 26V50L51 38Z", IVORY, stroke(IVORY, 5)))
P["dot"] = (24, 24, 0, circ(12, 12, 12, "#FFFFFF"))
P["toast"] = (124, 112, 56, rect(0, 0, 124, 112, 56, GOLD) + rect(3, 3, 118, 106, 53, NIGHT))
P["plate-challenge"] = (124, 112, 56, rect(0, 0, 124, 112, 56, GOLD) + rect(3, 3, 118, 106, 53, "#7A2850"))
P["card-selected"] = (80, 80, 32, rect(7, 7, 66, 66, 22, "none", stroke(GOLD_INK, 14)) + rect(7, 7, 66, 66, 22, "none", stroke("#F0BC55", 9)))
P["picture-frame"] = (80, 80, 24, rect(8, 8, 64, 64, 2, "none", stroke(GOLD_INK, 16)) + rect(7, 7, 66, 66, 2, "none", stroke(GOLD, 10))
                      + path("M3.5 76V3.5H76", extra=stroke("#F2D08A", 3)))
# With nothing around it, into which the edges of a tilted one can fade.
P["picture-frame-tilted"] = (88, 88, 28, f'<g transform="translate(4 4)">{P["picture-frame"][3]}</g>')
# Over a picture on a panel: rounds its corners.
P["picture-corners"] = (80, 80, 32, path("M0 0H80V80H0ZM22 0A22 22 0 0 0 0 22V58A22 22 0 0 0 22 80H58A22 22 0 0 0 80 58V22A22 22 0 0 0 58 0Z", IVORY, ' fill-rule="evenodd"')
                        + rect(1.5, 1.5, 77, 77, 20.5, "none", stroke(PARCH_D, 3)))

# The bars over the table: dark, with a gold line where the table begins.
BAR, EDGE = "#0C2A31", stroke(GOLD, 3) + ' stroke-opacity=".8"'
def bar(shape, line): return path(shape, BAR, ' opacity=".94"') + path(line, extra=EDGE)
P["bar-top"] = (40, 40, 6, bar("M0 0H40V40H0Z", "M-9 38.5H49"))
P["bar-bottom"] = (40, 40, 6, bar("M0 0H40V40H0Z", "M-9 1.5H49"))
P["tab-left"] = (128, 128, 62, bar("M0 0H128V72Q128 128 72 128H0Z", "M126.5 -9V72Q126.5 126.5 72 126.5H-9"))
P["tab-right"] = (128, 128, 62, bar("M0 0H128V128H56Q0 128 0 72Z", "M1.5 -9V72Q1.5 126.5 56 126.5H137"))
SWELL = "M-9 73.5H0C110 73.5 140 1.5 290 1.5S470 73.5 580 73.5H589"
P["bar-swell"] = (580, 256, 80, bar(f"{SWELL}V256H-9Z", SWELL))

# The two buttons that the game is played with, rimmed with gold.
for state, shade, rim, sinks in (("", 0, GOLD, 0), ("-hover", .14, GOLD_L, 0), ("-pressed", -.3, GOLD, 5), ("-disabled", -.35, "#6F6540", 0)):
    def lit(c): return mix(c, "#6BA184" if shade > 0 else NIGHT, abs(shade))
    P["play" + state] = (208, 217, 0, circ(104, 113, 104, "#06191C") + circ(104, 104 + sinks, 104, rim)
                         + circ(104, 104 + sinks, 98, lit("#6BA184")) + circ(104, 107 + sinks, 96, lit(MOSS)))
    P["draw" + state] = (176, 156, 74, rect(0, 8, 176, 148, 74, "#07211E") + rect(0, sinks, 176, 148, 74, rim) + rect(5, 5 + sinks, 166, 138, 69, lit(SPRUCE)))


# Faces that are only scaled, or stretch along the line.
for st in STYLE:
    for state in ("normal", "hover", "pressed", "disabled"):
        if state == "disabled" and st != "ivory": continue
        f, hi, lip, _ = state_colours(st, state)
        face = circ(50, 54, 50, lip) + circ(50, 57, 50, f) if state == "pressed" else circ(50, 58, 50, lip) + circ(50, 50, 50, hi) + circ(50, 52.5, 47.5, f)
        name = "round-disabled" if state == "disabled" else "round-" + st + ("" if state == "normal" else "-" + state)
        P[name] = (100, 108, 0, face)
P["toggle-on"] = (148, 80, 0, rect(0, 0, 148, 80, 40, "#1B4334") + rect(0, 4, 148, 76, 38, MOSS))
P["toggle-off"] = (148, 80, 0, rect(0, 0, 148, 80, 40, "#B3A689") + rect(0, 4, 148, 76, 38, "#CBBFA3"))
P["toggle-knob"] = (62, 66, 0, circ(31, 35, 31, "#12352A", ' opacity=".5"') + circ(31, 31, 31, IVORY))
P["slider-track"] = (40, 16, 8, rect(0, 0, 40, 16, 8, PARCH_D))
P["slider-fill"] = (40, 16, 8, rect(0, 0, 40, 16, 8, MOSS))
P["slider-fill-disabled"] = (40, 16, 8, rect(0, 0, 40, 16, 8, "#BDB397"))
P["slider-knob-disabled"] = (64, 70, 0, circ(32, 37, 32, "#B3A689") + circ(32, 32, 32, "#CBBFA3") + circ(32, 32, 13, IVORY))
P["slider-knob"] = (64, 70, 0, circ(32, 37, 32, "#1B4334") + circ(32, 32, 32, MOSS) + circ(32, 32, 13, IVORY))
P["scroll-thumb"] = (12, 36, 6, rect(0, 0, 12, 36, 6, "#FFFFFF"))
P["rule"] = (620, 40, 0, rule(310, 20, 616))
P["fade"] = (8, 96, 0, '<defs><linearGradient id="f" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#FFF" stop-opacity="0"/>'
             '<stop offset="1" stop-color="#FFF"/></linearGradient></defs><rect width="8" height="96" fill="url(#f)"/>')

if __name__ == "__main__":
    os.makedirs(OUT, exist_ok=True)
    for k, (w, h, b, d) in P.items():
        open(os.path.join(OUT, k + ".svg"), "w").write(
            f'<svg xmlns="http://www.w3.org/2000/svg" width="{w}" height="{h}" viewBox="0 0 {w} {h}">{d}</svg>\n')
        print(f"{k} {w}x{h} border {b}")
