"""Twelve people and twelve animals for player profiles, 256 x 256, round.

Everybody looks out of the same disc with the same eyes, lit from the upper left. The origin is the middle of the face.
"""
from kit import *

INK = "#2A2228"
SKINS = {  # skin, its shade, blush, lips
    "fair": ("#F8DFC6", "#E9BE9C", "#F2B9A0", "#B5413F"), "rosy": ("#F5D2B4", "#E0AC86", "#EDA88C", "#A8453C"),
    "sand": ("#EBC49A", "#D3A073", "#E0A07C", "#A2443A"), "olive": ("#DDAE80", "#C18C5E", "#D08E66", "#96403A"),
    "brown": ("#B97F55", "#99623E", "#B5714F", "#7E3230"), "umber": ("#8C5A3C", "#6E432C", "#915440", "#5E2427"),
    "deep": ("#6F4632", "#523225", "#754236", "#7A3836"),
}


def scene(ground, disc, figure):
    content = box(0, 0, 256, 256, 0, ground) + dot(128, 128, 106, disc) + at(figure, 128, 122)
    return f'<defs><clipPath id="round">{dot(128, 128, 128, ground)}</clipPath></defs><g clip-path="url(#round)">{content}</g>'


def halves(points, light, dark):
    """A symmetrical shape given by its right side from top to bottom, the left half light, the right half in shade."""
    (x0, y0), (x1, y1) = points[1], points[-2]
    right = curve([(-x0, y0)] + points + [(-x1, y1)])          # the neighbours on the other side keep its ends level
    start, end = right.index("C") + 1, right.rindex("C")
    first = right[start:right.index("C", start)].split(" ")[-1]
    right = f"M{first}" + right[right.index("C", start):end] + "Z"
    return at(fill(right, light), flip=True) + fill(right, dark)


def eyes(gap=22, y=-4, size=1, lid=INK, iris=None, white=None):
    out = ""
    for x in (-gap, gap + .6):
        if white:
            out += dot(x, y, 10.5 * size, white)
        if iris:
            out += dot(x, y, 9 * size, iris)
        out += dot(x, y, 5.8 * size, INK, 6.4 * size) + dot(x - 2 * size, y - 2.4 * size, 1.7 * size, IVORY)
        if lid:
            out += line(f"M{num(x-10.5*size)},{num(y-3*size)}Q{num(x)},{num(y-12.5*size)} {num(x+10.5*size)},{num(y-3*size)}", lid, 3.2 * size)
    return out


def face(skin, brow, width=47, chin=60, jaw=33, mouth="smile", lips=False, wrinkles=False, freckles=False, brow_width=4.4, ears=True):
    s, t, blush, lip = SKINS[skin]
    w, c, j = width, chin, jaw
    out = dot(-w + 1, 4, 10.5, s) + dot(w - 1, 4, 10.5, t) if ears else ""
    out += fill(f"M{-w},-10C{-w},-66 {w},-66 {w},-10C{w},{c*.45:.0f} {j},{c} 0,{c}C{-j},{c} {-w},{c*.45:.0f} {-w},-10Z", s)
    out += fill(f"M13,-52C9,-38 7,-26 6,-14L-2,13C-2,20 6,22 11,20C9,30 7,{c-12} 6,{c}C{j+1},{c-4} {w},{c*.45:.0f} {w},-10C{w},-38 32,-50 13,-52Z", t)
    out += dot(-w * .62, 21, 9, blush) + dot(w * .64, 21, 8.4, blush)
    if freckles:
        out += "".join(dot(x, y, 1.7, lip if skin == "umber" else "#C9825A") for x, y in ((-33, 12), (-25, 15), (-17, 12), (-28, 21), (18, 12), (26, 15), (34, 12), (28, 22)))
    out += eyes()
    for x in (-22, 22.6):
        out += line(f"M{x-11},-22Q{x},-28 {x+11},-22", brow, brow_width)
    if wrinkles:
        out += line("M-38,2L-43,-1M-38,7L-43,9M39,2L44,-1M39,7L44,9M-21,27Q-26,34 -24,41M22,27Q27,34 25,41", mix(t, INK, .18), 2)
    if lips:
        return out + fill("M-14,35C-8,36 -4,32 0,34.5C4,32 8,36 14,35C9,47 -9,47 -14,35Z", lip)
    if mouth == "laugh":
        return out + fill("M-14,33Q0,37 15,32.5Q13,49 0,49Q-12,49 -14,33Z", lip) + fill("M-12,34.6Q0,38 13,34.2L12,39Q0,42 -11,39Z", IVORY)
    return out + line("M-12,36Q1,45.5 14,35", lip, 4)


def bust(skin, cloth, shade, neck=18):
    """Shoulders and neck; cut off by the lower edge."""
    s, t = SKINS[skin][:2]
    out = fill("M0,82C30,80 44,84 62,92C86,102 96,120 100,140H-100C-96,120 -86,102 -62,92C-44,84 -30,80 0,82Z", cloth)
    out += fill("M22,81C38,83 48,86 62,92C86,102 96,120 100,140H40C42,116 40,96 22,81Z", shade)
    out += fill(f"M{-neck},40H{neck}V70L{neck+4},78Q0,104 {-neck-4},78L{-neck},70Z", s)
    return out + fill(f"M{-neck},50H{neck}V70L{neck+4},78Q14,90 4,90.8C6,78 {4-neck},76 {-neck},60Z", t)


def collar(light, dark, deep=18):
    """A round knitted collar."""
    return (f'<path d="M-27,78Q0,{90+deep} 27,78" fill="none" stroke="{light}" stroke-width="13" stroke-linecap="round"/>'
            f'<path d="M4,{86+deep*.5:.0f}Q20,{86+deep*.3:.0f} 27,78" fill="none" stroke="{dark}" stroke-width="13" stroke-linecap="round"/>')


def glasses(colour, r=17):
    return ring(-22, -3, r, colour, 3.6) + ring(22.6, -3, r, colour, 3.6) + line(f"M{-22+r},-5Q0,-11 {22-r},-5M{-22-r},-5L-46,-9M{23+r},-5L47,-9", colour, 3.6)


# ---------------------------------------------------------------- people

def grandmother():
    hair, lock = "#E9E6DC", "#C3C2BC"
    out = dot(0, -76, 25, hair) + fill("M4,-101A25,25 0 0 1 8,-52Z", lock) + line("M-15,-84Q0,-94 14,-84M-18,-72Q0,-82 18,-73", lock, 2.6)
    out += dot(0, -14, 57, hair) + bust("fair", "#8E2F5C", "#6C2145")
    out += fill("M-34,84L0,122L34,84L46,90L8,140H-8L-46,90Z", "#E9C98A") + fill("M34,84L46,90L8,140H0V122Z", "#C99E55")
    out += face("fair", "#B9B6AE", chin=58, jaw=35, wrinkles=True)
    out += fill("M-52,4C-54,-20 -40,-36 0,-46C40,-36 54,-20 52,4C66,-74 -66,-74 -52,4Z", hair)
    out += fill("M0,-46C40,-36 54,-20 52,4C60,-42 36,-64 4,-63Z", lock)
    return scene("#2F4F5E", "#436A78", out + glasses(GOLD))


def young_man():
    hair, lock = "#231C1E", "#3B2F30"
    out = dot(0, -36, 49, hair) + bust("deep", "#D9A441", "#B17E2A", 20) + collar("#E9BE66", "#C08F37")
    out += face("deep", hair, chin=62, jaw=36, mouth="laugh", brow_width=5)
    beard = "M-47,2C-45,26 -38,64 0,66C38,64 45,26 47,2C44,22 34,30 22,29C12,24 6,27 0,28C-6,27 -12,24 -22,29C-34,30 -44,22 -47,2Z"
    out += fill(beard, hair) + fill("M-16,33Q0,29 17,32.5Q15,51 0,51Q-14,51 -16,33Z", SKINS["deep"][0])
    out += fill("M-13,34.5Q0,38 14,34Q12,48 0,48Q-11,48 -13,34.5Z", "#A34A46") + fill("M-11,35.8Q0,39 12,35.4L11,40Q0,42.6 -10,40Z", IVORY)
    out += fill("M-48,4C-47,-20 -44,-32 -38,-40C-20,-46 20,-46 38,-40C44,-32 47,-20 48,4C54,-24 56,-62 46,-78C30,-92 -30,-92 -46,-78C-56,-62 -54,-24 -48,4Z", hair)
    out += fill("M12,-44.5C24,-44 32,-42 38,-40C44,-32 47,-20 48,4C54,-24 56,-62 46,-78C38,-85 28,-88 18,-89C28,-72 24,-54 12,-44.5Z", lock)
    return scene("#1E5A55", "#2F766C", out)


def girl():
    hair, lock = "#B4521F", "#D0703A"
    braid = "".join(at(leaf(23, 17, hair, lock), -55, 26 + i * 15, 1, 152) + at(leaf(23, 17, lock, hair), -55, 26 + i * 15, 1, 208) for i in range(4))
    braid += box(-63, 84, 16, 8, 3, "#2F6B4F") + at(leaf(22, 18, hair), -55, 92, 1, 180)
    out = fill("M-54,-6C-60,-76 60,-76 54,-6C54,16 50,30 44,34H-44C-50,30 -54,16 -54,-6Z", hair)
    out += bust("fair", "#4C8A57", "#2F6B4F", 15)
    out += fill("M-30,80Q-14,108 0,96Q14,108 30,80Q40,88 38,98Q16,118 0,104Q-16,118 -38,98Q-40,88 -30,80Z", IVORY)
    out += face("fair", hair, width=48, chin=55, jaw=37, mouth="laugh", freckles=True, brow_width=3.6)
    out += fill("M-50,2C-50,-24 -34,-40 2,-50C36,-40 50,-24 50,2C68,-82 -68,-82 -50,2Z", hair)
    out += fill("M2,-50C36,-40 50,-24 50,2C58,-38 42,-60 4,-62Z", lock)
    return scene("#B98A34", "#D4A84F", out + braid + at(braid, flip=True))


def fisherman():
    hair, lock = "#B9A88C", "#9A8768"
    out = bust("rosy", "#24405E", "#182D45", 20) + collar("#35577A", "#24405E", 14)
    out += face("rosy", hair, chin=60, jaw=36, wrinkles=True, brow_width=6)
    out += fill("M-48,-2C-46,18 -36,24 -20,24C-10,22 10,22 21,24C36,24 46,18 48,-2C58,40 46,84 0,92C-46,84 -58,40 -48,-2Z", hair)
    out += fill("M48,-2C58,40 46,84 4,91.6C22,76 30,44 26,24C38,23 46,16 48,-2Z", lock)
    out += fill("M0,24C-12,19 -26,25 -36,40C-20,44 -8,40 0,32C8,40 20,44 37,40C26,25 12,19 0,24Z", "#D6C8AC") + line("M-9,46Q0,52 10,46", SKINS["rosy"][3], 4)
    for x, n in ((-24, 20), (-8, 26), (9, 26), (25, 20)):
        out += line(f"M{x},{62}Q{x*.9},{66+n*.3} {x*.7:.0f},{62+n}", "#D6C8AC" if x < 0 else "#B5A384", 2.6)
    cap = fill("M-54,-30C-58,-92 58,-92 54,-30Z", "#C4342B") + fill("M8,-76C44,-74 56,-54 54,-30H24C30,-48 24,-66 8,-76Z", "#97231F")
    cap += "".join(line(f"M{x},-40Q{x*.95:.0f},-62 {x*.6:.0f},-73", "#97231F", 2.4) for x in (-38, -20, -2))
    cap += box(-57, -42, 114, 21, 9, "#D9523F") + fill("M20,-42H48A9,9 0 0 1 57,-33V-30A9,9 0 0 1 48,-21H20Z", "#AE2D25")
    cap += "".join(line(f"M{x},-37V-26", "#AE2D25", 2.4) for x in range(-46, 18, 9))
    out += at(cap, 0, -7)
    return scene("#5E8C95", "#7BA6AC", out)


def scarf_woman():
    cloth, dark = "#2F7F86", "#1F5F6A"
    out = fill("M0,-76C44,-76 62,-44 60,-4C60,40 74,70 92,104V140H-92V104C-74,70 -60,40 -60,-4C-62,-44 -44,-76 0,-76Z", cloth)
    out += fill("M8,-76C46,-74 62,-44 60,-4C60,40 74,70 92,104V140H20C34,110 30,80 8,66Z", dark)
    out += face("olive", "#3A2722", width=45, chin=58, jaw=33, lips=True, ears=False)
    hood = ("M0,-80C46,-80 64,-46 60,-2C58,36 36,74 0,76C-36,74 -58,36 -60,-2C-64,-46 -46,-80 0,-80Z"
            "M0,-46C-30,-46 -42,-28 -42,-4C-42,28 -24,56 0,56C24,56 42,28 42,-4C42,-28 30,-46 0,-46Z")
    out += f'<path d="{hood}" fill="{cloth}" fill-rule="evenodd"/>'
    out += fill("M8,-79.7C48,-76 64,-44 60,-2C58,36 38,72 6,76V55.6C26,52 42,26 42,-4C42,-28 30,-45 8,-46Z", dark)
    out += line("M0,-46C-30,-46 -42,-28 -42,-4C-42,28 -24,56 0,56", LIGHTGOLD, 3) + line("M0,56C24,56 42,28 42,-4C42,-28 30,-46 0,-46", GOLD, 3)
    out += line("M-52,24C-40,56 -14,78 20,84M-62,52C-44,84 -16,100 14,104", dark, 3.4) + line("M34,62C24,88 6,108 -14,122", "#174B55", 3.4)
    return scene("#8A5A2C", "#A97840", out)


def bob():
    hair, lock = "#1E1D26", "#35333F"
    out = fill("M-58,-8C-64,-84 64,-84 58,-8C60,14 60,34 54,50C30,58 -30,58 -54,50C-60,34 -60,14 -58,-8Z", hair)
    out += bust("sand", "#E8735A", "#C4553F", 16)
    out += face("sand", hair, width=46, chin=58, jaw=32, lips=True, brow_width=3.8, ears=False)
    out += fill("M-46,50C-60,34 -60,14 -58,-8C-60,-78 60,-78 58,-8C60,14 60,34 54,50C46,54 42,52 42,50C46,30 46,0 40,-24H-40C-46,0 -46,30 -42,50C-42,52 -44,52 -46,50Z", hair)
    out += fill("M40,-24H14C20,-40 18,-56 10,-63C44,-62 59,-40 58,-8C60,14 60,34 54,50C46,54 42,52 42,50C46,30 46,0 40,-24Z", lock)
    return scene("#BFD9D6", "#D9EAE4", out)


def old_man():
    hair, lock = "#E6E2D8", "#BDB9B0"
    out = dot(0, -6, 55, hair, 36) + fill("M0,-42A55,36 0 0 1 55,-6A55,36 0 0 1 0,30Z", lock) + bust("umber", "#5D4A72", "#43345A", 19) + fill("M-26,80L0,104L26,80L36,88L12,112L0,106L-12,112L-36,88Z", IVORY)
    out += fill("M0,106L-22,96V118ZM0,106L22,96V118Z", GOLD) + dot(0, 107, 6, DARKGOLD)
    out += face("umber", hair, chin=60, jaw=36, wrinkles=True, brow_width=5.6)
    out += fill("M-48,-4C-46,16 -40,34 -30,32C-18,20 -8,24 0,24C8,24 18,20 30,32C40,34 46,16 48,-4C56,34 40,76 0,78C-40,76 -56,34 -48,-4Z", hair)
    out += fill("M48,-4C56,34 40,76 4,78C18,64 24,44 22,25C26,28 28,31 30,32C40,34 46,16 48,-4Z", lock) + line("M-10,40Q0,48 11,39.5", SKINS["umber"][3], 4.2)
    return scene("#B9C08A", "#D0D5A6", out + glasses("#3B2F2A", 16))


def boy():
    hair, lock = "#2B2022", "#46353A"
    out = dot(0, -20, 50, hair, 34) + bust("brown", "#1F6FB2", "#17548A", 15)
    out += "".join(line(d, IVORY, 6) for d in ("M-76,112Q0,98 76,112", "M-92,130Q0,116 92,130")) + collar(IVORY, "#D9D4C6", 12)
    out += face("brown", hair, width=48, chin=55, jaw=37, mouth="laugh", brow_width=4.4)
    out += fill("M-50,0C-50,-18 -46,-30 -36,-38C-30,-31 -22,-29 -14,-31C-6,-38 4,-42 14,-42C18,-35 28,-31 38,-33C46,-25 50,-14 50,0C60,-26 58,-54 42,-64"
                "C36,-74 26,-78 16,-76C8,-84 -6,-84 -14,-77C-26,-80 -38,-74 -42,-64C-58,-54 -60,-26 -50,0Z", hair)
    out += fill("M14,-42C18,-35 28,-31 38,-33C46,-25 50,-14 50,0C60,-26 58,-54 42,-64C36,-74 26,-78 16,-76C26,-66 24,-50 14,-42Z", lock)
    return scene("#E0A85A", "#EFC27E", out)


def curls():
    hair, lock = "#2E1F1E", "#4A322E"
    out = "".join(dot(*polar(62, a, 0, -22), 25, hair if a < 20 or a > 200 else lock) for a in range(-132, 133, 24))
    out += dot(0, -26, 64, hair) + bust("umber", "#F0CD7E", "#D9A441", 16)
    out += face("umber", "#231819", width=45, chin=58, jaw=32, lips=True)
    out += fill("M-47,2C-48,-22 -36,-40 0,-48C36,-40 48,-22 47,2C64,-74 -64,-74 -47,2Z", hair)
    out += line("M-50,-30C-34,-58 34,-58 50,-30", CORAL, 11) + line("M22,-48C34,-44 44,-38 50,-30", "#C9553F", 11)
    return scene("#6A2446", "#8A3A5E", out + dot(-48, 25, 5.5, GOLD) + dot(48, 25, 5.5, DARKGOLD))


def turban():
    cloth, dark, hair = "#D98A2E", "#B36A1E", "#2A2022"
    out = dot(0, -20, 54, "#B36A1E", 34) + bust("brown", "#E9E0CB", "#CDC0A2", 20) + fill("M-24,78L0,118L24,78L34,84L6,140H-6L-34,84Z", "#FBF6EA")
    out += face("brown", hair, chin=60, jaw=36, brow_width=5.6)
    out += fill("M-48,0C-46,18 -38,26 -24,26C-12,22 12,22 25,26C38,26 46,18 48,0C56,40 38,82 0,84C-38,82 -56,40 -48,0Z", hair)
    out += fill("M48,0C56,40 38,82 4,84C20,68 28,46 25,26C38,26 46,18 48,0Z", "#44343A")
    out += fill("M0,24C-12,20 -24,26 -32,36C-18,40 -8,38 0,32C8,38 18,40 33,36C24,26 12,20 0,24Z", "#44343A") + line("M-9,44Q0,50 10,44", "#C4786A", 4)
    out += fill("M-12,-54L0,-34L12,-54Z", "#8E2F5C")
    out += fill("M-52,-8C-70,-66 -40,-102 0,-102C40,-102 70,-66 52,-8C44,-30 24,-42 0,-54C-24,-42 -44,-30 -52,-8Z", cloth)
    out += fill("M8,-101.6C44,-98 69,-64 52,-8C44,-30 24,-42 0,-54C26,-62 30,-86 8,-101.6Z", dark)
    out += line("M-56,-30C-48,-52 -28,-66 0,-70M-58,-50C-48,-70 -30,-84 -2,-86", dark, 3) + line("M56,-30C48,-50 32,-62 14,-67M58,-50C52,-66 42,-76 26,-82", "#8F5315", 3)
    return scene("#2F5E4A", "#46795F", out)


def pixie():
    hair, lock = "#CFC3AE", "#A99B84"
    out = bust("rosy", "#3C7D8C", "#2A5F6E", 17) + collar("#5B9CA8", "#3C7D8C", 16)
    out += face("rosy", lock, width=46, chin=58, jaw=33, lips=True, wrinkles=True)
    out += fill("M-47,10C-49,-12 -44,-24 -34,-32C-14,-30 12,-36 24,-48C30,-38 42,-30 44,-20C46,-8 47,0 47,10C56,-2 58,-28 52,-46C44,-72 20,-80 -4,-78C-34,-76 -54,-58 -56,-32C-57,-16 -54,0 -47,10Z", hair)
    out += fill("M24,-48C30,-38 42,-30 44,-20C46,-8 47,0 47,10C56,-2 58,-28 52,-46C46,-64 32,-74 16,-77C30,-68 32,-56 24,-48Z", lock)
    out += line("M-40,-48C-26,-50 -8,-54 4,-64M-46,-38C-40,-40 -34,-41 -26,-42", lock, 2.8)
    out += line("M-54,-6C-62,-2 -62,12 -56,16", "#1F5C66", 5.4) + line("M-55,15Q-50,16 -48,10", "#E9F1EC", 2.6)
    return scene("#C9705A", "#DB8C74", out)


def student():
    hair, lock = "#2F8F7A", "#1F6B5E"
    wave = "C-62,-22 -60,-8 -56,4C-66,14 -64,28 -58,36C-66,48 -60,62 -48,64C-42,70 -30,70 -22,64"
    out = fill("M0,-74C-40,-74 -58,-48 -56,-30" + wave + "H22C30,70 42,70 48,64C60,62 66,48 58,36C64,28 66,14 56,4C60,-8 62,-22 56,-30C58,-48 40,-74 0,-74Z", lock)
    out += bust("sand", "#3A3F58", "#292D42", 16) + line("M-17,80L-7,101M17,80L9,101", IVORY, 3.4) + dot(-7, 104, 3, GOLD) + dot(9, 104, 3, GOLD)
    out += face("sand", "#4A3630", width=46, chin=59, jaw=32, freckles=True, ears=False)
    out += fill("M-12,-76C-46,-74 -60,-50 -56,-30" + wave + "C-40,56 -46,40 -42,30C-48,20 -44,8 -44,-2C-46,-18 -36,-34 -16,-52Z", hair)
    out += fill("M-16,-52C-2,-40 20,-36 36,-26C44,-14 44,6 42,16C48,26 44,34 46,44C42,54 30,60 24,64C34,70 44,68 48,64C60,62 66,48 58,36"
                "C64,28 66,14 56,4C60,-8 62,-22 56,-32C54,-60 28,-80 -12,-76Z", hair)
    out += fill("M30,-30L36,-26C44,-14 44,6 42,16C48,26 44,34 46,44C42,54 30,60 24,64C34,70 44,68 48,64C60,62 66,48 58,36"
                "C64,28 66,14 56,4C60,-8 62,-22 56,-32C52,-54 40,-66 24,-72C38,-58 40,-42 30,-30Z", lock)
    out += line("M-10,-66C8,-58 22,-52 32,-40M-26,-62C-40,-50 -48,-34 -48,-20M-52,6C-54,18 -50,28 -50,38", lock, 3)
    return scene("#D9C7A0", "#E8DABA", out)


# ---------------------------------------------------------------- animals

def chest(light, dark, width=78):
    """The shoulders, cut off by the lower edge."""
    w = width
    return fill(f"M0,40C-40,44 {-w},84 {-w-8},140H0Z", light) + fill(f"M0,40C40,44 {w},84 {w+8},140H0Z", dark)


def nose(y, width=13, colour=INK):
    w = width
    return fill(f"M{-w},{y-5}C{-w},{y-10} {w},{y-10} {w},{y-5}C{w},{y+3} 5,{y+9} 0,{y+9}C-5,{y+9} {-w},{y+3} {-w},{y-5}Z", colour) + line(f"M{-w*.5:.1f},{y-5}Q-2,{y-7.4} 1,{y-6.6}", "#7A6F74", 2)


def smile(y, size=1, colour=INK):
    return line(f"M0,{y}V{num(y+6*size)}M{num(-13*size)},{num(y+5*size)}Q{num(-7*size)},{num(y+13*size)} 0,{num(y+6*size)}Q{num(7*size)},{num(y+13*size)} {num(13*size)},{num(y+5*size)}", colour, 3)


def fox():
    red, deep, white, grey = "#D06A32", "#A94F22", "#FBF1DF", "#E3D2BA"
    ear = fill("M-62,-26C-72,-58 -70,-84 -62,-98C-42,-92 -22,-76 -12,-56Z", red) + fill("M-56,-36C-62,-60 -61,-74 -57,-84C-44,-78 -32,-66 -26,-54Z", "#3B2622")
    out = chest(red, deep) + fill("M0,66C-22,66 -40,96 -44,140H0Z", white) + fill("M0,66C22,66 40,96 44,140H0Z", grey)
    out += ear + at(ear.replace(red, deep), flip=True)
    head = [(0, -70), (24, -64), (46, -46), (58, -14), (84, 20), (56, 34), (34, 48), (14, 66), (0, 70)]
    out += halves(head, red, deep)
    cheek = "M-84,20C-56,16 -34,8 -20,22C-14,30 -8,34 0,34V70C-10,70 -14,66 -20,61L-34,48L-50,46L-56,34L-72,32Z"
    out += fill(cheek, white) + at(fill(cheek, grey), flip=True)
    out += eyes(27, -6)
    return scene("#2F5D50", "#3F7564", out + nose(50) + smile(57, .9))


def pair(content, light=None, dark=None):
    """Left and right; the right one in its darker colour."""
    return content + at(content.replace(light, dark) if light else content, flip=True)


def whiskers(y, colour, spread=1):
    return "".join(line(f"M{k*30},{y+i*5}Q{k*52},{y-3+i*8} {num(k*74*spread)},{y-4+i*13}", colour, 1.8) for k in (-1, 1) for i in range(3))


def owl():
    white, grey, mark = "#F7F4EA", "#DAD9D2", "#8C8F94"
    out = chest(white, grey, 84)
    out += "".join(line(f"M{x-7},{y}Q{x},{y+6} {x+7},{y}", mark, 3.4) for y, xs in ((92, (-54, -30, -8, 16, 40, 60)), (108, (-68, -42, -18, 6, 30, 54, 74)), (124, (-78, -54, -30, -6, 18, 42, 66))) for x in xs)
    out += halves([(0, -88), (28, -82), (54, -63), (70, -30), (72, 4), (60, 42), (36, 66), (0, 76)], white, grey)
    out += "".join(line(f"M{x-5},{y}Q{x},{y+5} {x+5},{y}", mark, 3) for x, y in ((0, -70), (-18, -62), (18, -62), (-36, -54), (36, -54), (0, -54), (-52, -36), (52, -36)))
    disc = fill("M-2,-30C-20,-46 -54,-40 -60,-8C-64,24 -40,50 -16,46C-4,40 -2,20 -2,-30Z", "#FFFEF8")
    out += disc + at(disc.replace("#FFFEF8", "#E6E5DD"), flip=True)
    out += eyes(28, -2, 1.55, INK, GOLD)
    out += fill("M0,10C9,16 8,32 0,42C-8,32 -9,16 0,10Z", "#3B3A42") + fill("M0,10C9,16 8,32 0,42Z", INK)
    return scene("#27466B", "#37608A", out)


def hare():
    fur, deep, white, grey = "#B0906B", "#8E704F", "#F7EEDD", "#DECFB6"
    ear = fill("M-44,-38C-60,-66 -58,-100 -40,-114C-22,-104 -14,-70 -18,-44Z", fur) + fill("M-38,-44C-48,-66 -47,-88 -38,-100C-28,-90 -24,-66 -25,-46Z", "#E3B49A")
    ear += fill("M-52,-96C-49,-104 -45,-110 -40,-114C-33,-110 -28,-103 -24,-94Q-38,-104 -52,-96Z", "#3B2C28")
    out = chest(fur, deep, 62) + fill("M0,60C-20,62 -32,100 -34,140H0Z", white) + fill("M0,60C20,62 32,100 34,140H0Z", grey)
    out += pair(at(ear, 9, -3, 1, 4), fur, deep)
    out += halves([(0, -62), (21, -57), (39, -40), (50, -8), (56, 22), (44, 48), (20, 64), (0, 68)], fur, deep)
    out += pair(fill("M0,26C-12,20 -30,24 -42,34C-44,46 -34,56 -22,62C-14,66 -6,68 0,68Z", white), white, grey)
    out += pair(fill("M-44,-18C-40,-30 -28,-34 -18,-28C-12,-20 -14,4 -26,10C-38,8 -46,-4 -44,-18Z", "#D3B78F"), "#D3B78F", "#AE8E66")
    out += eyes(30, -8, 1.12) + fill("M-9,28Q0,23 9,28Q7,37 0,39Q-7,37 -9,28Z", "#8A4A44")
    return scene("#7E8F4E", "#98A866", out + smile(39, .9) + whiskers(42, "#FFFFFF", .95))


def elk():
    fur, deep, pale, dim, horn, bone = "#80583A", "#61402A", "#AD8660", "#8E6A48", "#E0C494", "#BD9C68"
    antler = ("M-20,-46C-34,-52 -44,-52 -52,-50C-70,-44 -88,-52 -96,-70C-92,-72 -88,-70 -84,-66C-88,-76 -90,-86 -86,-96C-80,-94 -78,-84 -74,-76C-74,-88 -70,-98 -62,-102"
              "C-58,-96 -60,-84 -58,-76C-54,-86 -48,-94 -40,-94C-38,-84 -46,-74 -44,-66C-38,-64 -28,-64 -18,-60Z")
    out = chest(fur, deep, 70) + pair(fill(antler, horn), horn, bone)
    out += pair(fill("M-26,-34C-44,-44 -64,-38 -74,-24C-62,-14 -42,-12 -28,-18Z", fur) + fill("M-34,-30C-46,-36 -58,-32 -65,-25C-56,-20 -44,-18 -34,-22Z", "#4A2F22"), fur, deep)
    out += halves([(0, -68), (18, -62), (32, -42), (36, -8), (32, 20), (40, 48), (36, 76), (16, 90), (0, 92)], fur, deep)
    out += pair(fill("M0,30C-14,28 -28,32 -34,40C-42,52 -40,72 -34,79C-26,88 -12,92 0,92Z", pale), pale, dim)
    out += pair(dot(-17, 58, 5.6, INK, 7.4)) + line("M-16,78Q0,84 16,78", INK, 3)
    return scene("#B65F37", "#CC7B4F", out + eyes(24, -16))


def seal():
    coat, deep, pale, dim, spot = "#9DB1B8", "#7F959E", "#D5DFDE", "#B5C4C6", "#6A808B"
    out = chest(coat, deep, 92) + halves([(0, -76), (26, -71), (50, -53), (67, -20), (70, 12), (62, 44), (40, 68), (0, 78)], coat, deep)
    out += "".join(dot(x, y, r, spot, r * .75) for x, y, r in ((-22, -54, 5), (6, -58, 4), (26, -50, 6), (-44, -36, 4), (48, -30, 4.6), (-8, -40, 3.4), (54, 92, 8), (72, 112, 6), (-56, 98, 8), (-74, 120, 6), (-34, 112, 5), (30, 114, 6), (-62, 34, 4), (60, 40, 4)))
    out += pair(fill("M0,18C-14,10 -38,16 -42,34C-44,52 -24,62 0,58Z", pale), pale, dim)
    out += "".join(dot(k * x, y, 1.9, spot) for k in (-1, 1) for x, y in ((18, 34), (28, 32), (22, 42), (32, 41)))
    return scene("#1F5A6E", "#2E7688", out + eyes(33, -8, 1.6, "#4E626C") + nose(24, 12) + smile(31, 1.05) + whiskers(37, "#F4F8F6", 1.1))


def lynx():
    fur, deep, white, grey, mark = "#CFA36C", "#AE8250", "#F8F0DF", "#DECFB5", "#4A3428"
    ear = fill("M-56,-24C-66,-52 -66,-76 -60,-90C-42,-82 -24,-66 -16,-52Z", fur) + fill("M-50,-36C-56,-54 -56,-68 -53,-76C-42,-70 -32,-60 -27,-52Z", mark)
    ear += fill("M-66,-116C-68,-104 -66,-94 -62,-84L-54,-86C-60,-96 -64,-106 -66,-116Z", mark)
    out = chest(fur, deep, 70) + "".join(dot(x, y, 4, mark, 5.4) for x, y in ((-58, 100), (-72, 122), (-40, 118), (58, 100), (72, 122), (42, 118)))
    out += fill("M0,60C-18,64 -26,100 -28,140H0Z", white) + fill("M0,60C18,64 26,100 28,140H0Z", grey) + pair(ear, fur, deep)
    ruff = "M-52,-6C-66,14 -78,36 -80,60L-64,54L-62,72L-46,62L-40,76L-22,62L0,60V0Z"
    out += pair(fill(ruff, white) + line("M-60,30C-64,38 -66,44 -68,50M-50,36C-52,46 -53,54 -54,60", mark, 4), white, grey)
    out += halves([(0, -66), (24, -60), (45, -42), (56, -8), (50, 22), (32, 44), (0, 54)], fur, deep)
    out += pair(fill("M0,14C-12,12 -34,18 -36,34C-34,48 -14,58 0,56Z", white), white, grey)
    out += line("M-12,-52V-38M0,-54V-36M12,-52V-38M-46,4L-58,10M47,4L58,10", mark, 4)
    out += "".join(dot(k * x, y, 1.8, mark) for k in (-1, 1) for x, y in ((16, 36), (25, 34), (21, 42)))
    return scene("#5B3B66", "#77537F", out + eyes(26, -8, 1.15, mark, "#E9B949") + nose(26, 11, "#8A4A44") + smile(33, .95))


def hedgehog():
    dark, mid, light, skin, shade = "#4A3628", "#6B4F39", "#B99468", "#EBD2A6", "#CFB083"
    out = dot(0, 8, 84, dark, 88)
    for r, c, n in ((72, dark, 34), (60, mid, 30), (47, light, 26)):
        out += "".join(at(wedge(42, 19, c, r), 0, 6, 1, a) for a in (i * 360 / n + n for i in range(n)) if not 160 < a % 360 < 200)
    out += dot(0, 10, 64, mid) + fill("M0,60C-36,60 -56,100 -58,140H0Z", skin) + fill("M0,60C36,60 56,100 58,140H0Z", shade)
    out += pair(dot(-50, -20, 15, skin) + dot(-50, -19, 8, "#B98868"), skin, shade)
    out += halves([(0, -32), (22, -42), (48, -28), (60, 6), (52, 42), (28, 70), (0, 78)], skin, shade)
    out += dot(-38, 26, 9, "#EDB592") + dot(38, 26, 9, "#D99F7A")
    return scene("#A9B97A", "#C3CF98", out + eyes(27, 0, 1.1) + nose(44, 15) + smile(52, 1.05))


def raven():
    black, gloss, deep, beak = "#2B3145", "#47506B", "#1D2232", "#3C4257"
    out = fill("M-6,-74C40,-82 70,-48 70,-6C72,40 92,80 100,140H-52C-54,104 -50,76 -40,52C-46,40 -50,20 -46,-2C-48,-40 -36,-68 -6,-74Z", black)
    out += fill("M22,-70C56,-62 70,-34 70,-6C72,40 92,80 100,140H44C52,70 54,-20 22,-70Z", deep)
    out += fill("M-44,-24C-66,-32 -94,-20 -108,8C-92,6 -70,8 -46,16Z", beak) + fill("M-108,8C-92,6 -70,8 -46,16L-44,24C-66,22 -84,18 -96,10Z", deep)
    out += line("M-46,-18C-58,-20 -68,-18 -76,-12M-46,-10C-56,-10 -64,-8 -70,-4", gloss, 3)
    for x, y, n in ((-40, 44, 30), (-26, 56, 36), (-10, 62, 38), (-34, 76, 34), (-16, 88, 38), (4, 90, 36)):
        out += fill(cut(x, y, 186 + (x + 40) * .2, n, 8), gloss)
    out += line("M18,-44C34,-30 42,-10 42,12M30,30C40,60 44,90 46,120", gloss, 3.4)
    x, y = -16, -22
    out += dot(x, y, 10, "#5A6482") + dot(x, y, 6.4, INK, 7) + dot(x - 2.2, y - 2.6, 2, IVORY) + line(f"M{x-11},{y-4}Q{x},{y-14} {x+11},{y-4}", deep, 3.4)
    return scene("#C9A14E", "#DDBC72", at(out, 12, 2))


def squirrel():
    red, deep, white, grey = "#C0562C", "#98401F", "#FAF0DD", "#E0D0B6"
    tail = fill("M30,140C112,128 132,40 108,-22C94,-60 52,-66 36,-40C60,-36 66,-14 62,10C58,46 40,80 20,104Z", deep)
    tail += fill("M56,126C104,96 112,30 94,-14C86,-36 70,-46 56,-44C78,-26 82,14 72,46C64,74 50,98 36,112Z", "#B9532B")
    ear = fill("M-48,-34C-58,-56 -56,-72 -50,-84C-36,-76 -22,-64 -16,-52Z", red) + fill("M-50,-84C-58,-96 -58,-106 -56,-116C-48,-108 -40,-96 -38,-76Z", "#6E2C18")
    out = tail + chest(red, deep, 58) + fill("M0,56C-22,60 -34,100 -34,140H0Z", white) + fill("M0,56C22,60 34,100 34,140H0Z", grey)
    out += pair(ear, red, deep) + halves([(0, -64), (22, -59), (41, -43), (53, -16), (57, 14), (45, 43), (20, 58), (0, 60)], red, deep)
    out += pair(fill("M0,20C-12,14 -30,20 -42,32C-42,44 -30,52 -18,58C-10,60 -4,60 0,60Z", white), white, grey)
    return scene("#27584C", "#3A7263", out + eyes(27, -8, 1.25) + nose(28, 9) + smile(35, .9))


def otter():
    fur, deep, pale, dim = "#86624A", "#684935", "#E2CCA8", "#C4AB84"
    out = chest(fur, deep, 74) + fill("M0,50C-30,52 -42,96 -44,140H0Z", pale) + fill("M0,50C30,52 42,96 44,140H0Z", dim)
    out += pair(dot(-58, -32, 14, fur) + dot(-57, -31, 7.4, "#4F3527"), fur, deep)
    out += halves([(0, -65), (27, -61), (50, -46), (65, -18), (71, 14), (66, 40), (44, 59), (0, 65)], fur, deep)
    out += pair(fill("M0,12C-18,6 -46,14 -62,30C-60,46 -44,58 -26,62C-14,64 -6,64 0,64Z", pale), pale, dim)
    out += "".join(dot(k * x, y, 1.9, "#8E7252") for k in (-1, 1) for x, y in ((22, 36), (32, 34), (27, 43)))
    return scene("#4E8C93", "#6BA5A8", out + eyes(32, -12, 1.05) + nose(20, 16) + smile(28, 1.1) + whiskers(38, "#FBF6EA", 1.15))


def bear():
    fur, deep, pale, dim = "#75502F", "#583A21", "#C9A272", "#A9835A"
    out = chest(fur, deep, 92) + pair(dot(-52, -58, 23, fur) + dot(-51, -56, 12.5, "#3E2817"), fur, deep)
    out += halves([(0, -82), (28, -77), (53, -58), (70, -24), (73, 8), (62, 40), (36, 63), (0, 71)], fur, deep)
    out += pair(fill("M0,4C-22,4 -38,18 -38,36C-38,54 -20,64 0,64Z", pale), pale, dim)
    return scene("#DFC48C", "#EFDBAF", out + eyes(30, -14) + nose(22, 16) + smile(30, 1.15))


def wren():
    brown, deep, pale, mark = "#8F5F3A", "#6D452A", "#E9CFA2", "#5A3823"
    tail = fill("M44,40C56,4 68,-36 92,-58C102,-46 98,-6 80,44C72,60 50,60 44,40Z", deep) + line("M70,6L86,12M76,-12L92,-6M83,-30L96,-24", brown, 4)
    out = line("M-84,108C-30,98 40,112 100,100", "#5B4636", 9) + line("M-10,84V104M14,86V106", "#C98F5A", 5) + tail
    out += fill("M-44,-40C-20,-60 14,-50 28,-24C44,-6 70,4 80,30C78,66 44,92 6,92C-34,92 -62,60 -62,20C-64,-4 -62,-26 -44,-40Z", brown)
    out += fill("M-62,0C-62,50 -34,92 6,92C24,92 40,86 52,76C20,74 -10,50 -20,10C-34,14 -50,10 -62,0Z", pale)
    out += fill("M2,8C34,4 62,14 80,30C74,58 52,72 28,70C8,62 -4,36 2,8Z", deep)
    out += line("M16,22C34,20 52,26 66,36M18,36C34,34 48,40 58,48M24,50C36,50 44,54 50,58", pale, 3.2)
    out += line("M-54,-16C-40,-30 -14,-30 4,-18", pale, 6) + fill("M-58,-20C-72,-22 -86,-18 -98,-8C-84,-6 -70,-6 -60,-8Z", "#C98F3E") + fill("M-98,-8C-84,-6 -70,-6 -60,-8L-60,-14Z", "#8F6426")
    out += "".join(line(f"M{x},{y}q5,5 10,1", mark, 2.6) for x, y in ((-34, 44), (-18, 58), (2, 70), (-26, 66), (-6, 80)))
    x, y = -34, -10
    out += dot(x, y, 6.8, INK, 7.4) + dot(x - 2.2, y - 2.6, 2, IVORY)
    return scene("#8E3A4A", "#A9566A", at(out, 2, 6))


PEOPLE = (grandmother, young_man, girl, fisherman, scarf_woman, bob, old_man, boy, curls, turban, pixie, student)
ANIMALS = (fox, owl, hare, elk, seal, lynx, hedgehog, raven, squirrel, otter, bear, wren)

if __name__ == "__main__":
    for i, draw in enumerate(PEOPLE + ANIMALS, 1):
        write(f"People/p{i:02d}.svg", draw(), 256, 256)
