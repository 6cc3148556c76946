"""Writes icons/*.svg: 96x96 grid, one ink. Body = ink at 22 % under an 8-unit outline,
solid = full ink, bare signs (arrows, tick, cross) = 12-unit line."""
import math, os, tempfile
INK, SPRUCE = "#FFFFFF", "#0F3B33"
OUT = os.path.join(os.path.dirname(os.path.abspath(__file__)), "../../Resources/Images/Interface/icons")
I = {}

def B(d): return f'<path fill="{INK}" fill-opacity=".22" d="{d}"/>'
def L(d): return f'<path d="{d}"/>'
def W(d): return f'<path stroke-width="12" d="{d}"/>'
def T(d): return f'<path stroke-width="6" d="{d}"/>'
def S(d): return f'<path fill="{INK}" stroke="none" d="{d}"/>'
def C(x, y, r): return f'<circle cx="{x}" cy="{y}" r="{r}" fill="{INK}" fill-opacity=".22"/>'
def O(x, y, r): return f'<circle cx="{x}" cy="{y}" r="{r}"/>'
def F(d): return f'<path fill="{INK}" fill-opacity=".22" stroke="none" d="{d}"/>'
def D(x, y, r): return f'<circle cx="{x}" cy="{y}" r="{r}" fill="{INK}" stroke="none"/>'
def R(x, y, w, h, r): return f'<rect x="{x}" y="{y}" width="{w}" height="{h}" rx="{r}" fill="{INK}" fill-opacity=".22"/>'
def n(v): return f"{v:.1f}".rstrip("0").rstrip(".")
def P(r, a, cx=48, cy=48): return f"{n(cx + r * math.cos(math.radians(a)))} {n(cy + r * math.sin(math.radians(a)))}"

def star(R_, r_, k=5, cx=48, cy=48, rot=-90):
    return "M" + "L".join(P(R_ if i % 2 == 0 else r_, rot + i * 180 / k, cx, cy) for i in range(2 * k)) + "Z"

def gear():
    pts = []
    for i in range(8):
        a = i * 45
        pts += [P(27, a - 14), P(37, a - 9), P(37, a + 9), P(27, a + 14)]
    return "M" + "L".join(pts) + "Z"

def scallop(k, r, bulge, cx=48, cy=48, rot=-90, big=0):
    """closed ring of k outward arcs"""
    d = "M" + P(r, rot - 180 / k, cx, cy)
    for i in range(k):
        d += f"A{bulge} {bulge} 0 {big} 1 " + P(r, rot + (i + .5) * 360 / k, cx, cy)
    return d + "Z"

HEART = "M48 66C36 56 30 50 30 42C30 34 42 31 48 40C54 31 66 34 66 42C66 50 60 56 48 66Z"
SPEAKER = "M12 38H26L46 20V76L26 58H12Z"

I["settings"] = B(gear()) + O(48, 48, 11)
I["help"] = C(48, 48, 37) + L("M37 39C37 25 59 25 59 39C59 48 48 47 48 56") + D(48, 69, 5.5)
I["more"] = D(18, 48, 9) + D(48, 48, 9) + D(78, 48, 9)
I["goals"] = C(43, 53, 32) + O(43, 53, 15) + L("M43 53L72 24M72 24V12M72 24H84")
I["play"] = F("M38 20L16 26L28 81L40 79Z") + R(40, 14, 42, 62, 8) + L("M29 22L18 25Q12 27 13 33L24 76Q26 82 32 81L44 84") + S("M61 30C66 38 72 41 72 47C72 53 65 55 61 50C57 55 50 53 50 47C50 41 56 38 61 30ZM61 48L66 61H56Z")
I["hint"] = B("M36 68C36 56 22 52 22 35A26 26 0 0 1 74 35C74 52 60 56 60 68Z") + L("M39 84H57") + T("M48 66V46M40 38L48 46L56 38")
I["undo"] = W("M20 36H56A21 21 0 0 1 56 78H34") + W("M36 18L18 36L36 54")
I["draw"] = L("M14 44A35 35 0 0 1 78 30M82 52A35 35 0 0 1 18 66") + L("M80 12V32H60M16 84V64H36")
I["close"] = W("M24 24L72 72M72 24L24 72")
I["back"] = W("M60 18L30 48L60 78")
I["forward"] = W("M36 18L66 48L36 78")
I["check"] = W("M16 50L38 72L80 26")
I["lock"] = L("M30 44V30A18 18 0 0 1 66 30V44") + R(18, 44, 60, 40, 10) + D(48, 60, 6.5) + L("M48 62V71")
I["star"] = B(star(39, 18.5, cy=51))
I["crown"] = B("M12 30L32 48L48 18L64 48L84 30L76 78H20Z") + L("M24 64H72")
I["crown-jewelled"] = B("M14 38L32 52L48 28L64 52L82 38L76 82H20Z") + D(14, 28, 8) + D(48, 17, 9) + D(82, 28, 8) + S("M48 54L58 66L48 78L38 66Z")
I["trophy"] = B("M28 12H68V36A20 20 0 0 1 28 36Z") + L("M28 20H12C12 36 18 43 30 44M68 20H84C84 36 78 43 66 44M48 56V72M30 84C32 74 64 74 66 84Z")
I["badge"] = B(scallop(10, 33, 11)) + S(star(20, 9, cy=49.5))
I["calendar"] = R(12, 20, 72, 64, 10) + L("M12 42H84M32 10V26M64 10V26") + S("M52 54H70V72H52Z")
I["streak"] = B("M50 10C52 28 78 38 78 60A30 27 0 0 1 18 60C18 48 25 42 28 30C34 34 38 38 40 42C46 34 46 22 50 10Z") + S("M48 52C50 60 60 64 60 73A12 11 0 0 1 36 73C36 64 46 60 48 52Z")
def flake():
    d = ""
    for i in range(6):
        a = 60 * i - 90
        d += "M48 48L" + P(38, a)
        e = [48 + 23 * math.cos(math.radians(a)), 48 + 23 * math.sin(math.radians(a))]
        d += "M" + P(14, a - 50, *e) + "L" + f"{n(e[0])} {n(e[1])}" + "L" + P(14, a + 50, *e)
    return d
I["snowflake"] = f'<path stroke-width="7" d="{flake()}"/>'
I["gift"] = R(17, 48, 62, 36, 6) + R(10, 30, 76, 18, 5) + L("M48 30V84M48 30C34 31 22 22 29 14C36 7 46 16 48 30C50 16 60 7 67 14C74 22 62 31 48 30")
I["coin"] = C(48, 48, 37) + S("M48 26L63 48L48 70L33 48Z")
I["experience"] = B(scallop(10, 35, 11.5)) + S(star(21, 9.5, cy=49))
I["leaf"] = B("M24 72C8 38 36 12 82 14C86 58 58 90 24 72Z") + L("M12 84L58 38")
I["flower"] = B(scallop(5, 21, 14, big=1)) + D(48, 48, 9)
I["map"] = B("M12 24L36 14L60 24L84 14V72L60 82L36 72L12 82Z") + L("M36 14V72M60 24V82")
I["compass"] = C(48, 48, 37) + L("M48 11V18M48 78V85M11 48H18M78 48H85") + S("M65 31L55 55L31 65L41 41Z")
I["jigsaw"] = B("M14 34H32C24 10 60 10 52 34H70V50C94 42 94 78 70 70V84H14V70C32 76 32 46 14 52Z")
I["photo"] = R(10, 18, 76, 62, 10) + D(34, 38, 7) + L("M12 72C22 56 32 54 44 66C54 50 68 46 84 62")
I["card-back"] = R(20, 10, 56, 76, 9) + S("M48 26L62 48L48 70L34 48Z")
I["card-face"] = R(20, 10, 56, 76, 9) + S(HEART)
I["palette"] = B("M50 12C26 12 10 28 10 49C10 71 27 85 45 85C56 85 56 76 52 70C48 62 54 57 62 57H73C83 57 86 50 86 43C84 24 69 12 50 12Z") + D(29, 46, 6) + D(43, 30, 6) + D(64, 34, 6)
I["sound-on"] = B(SPEAKER) + L("M60 36A17 17 0 0 1 60 60M70 20A38 38 0 0 1 70 76")
I["moon"] = B("M56 12A37 37 0 1 0 84 58A31 31 0 0 1 56 12Z")
I["mail"] = R(10, 20, 76, 56, 9) + L("M14 28L48 54L82 28")
I["bell"] = B("M16 68C28 60 24 48 26 38A22 22 0 0 1 70 38C72 48 68 60 80 68Z") + L("M48 16V10M39 82C43 87 53 87 57 82")
I["cloud"] = B("M28 76A19 19 0 0 1 25 38A25 25 0 0 1 72 36A20 20 0 0 1 70 76Z")
I["offline"] = L("M10 38A54 54 0 0 1 86 38M25 54A34 34 0 0 1 54 45") + D(42, 74, 8) + L("M62 58L82 78M82 58L62 78")
I["warning"] = B("M42 12Q48 6 54 12L84 42Q90 48 84 54L54 84Q48 90 42 84L12 54Q6 48 12 42Z") + L("M48 29V51") + D(48, 66, 5.5)
I["information"] = C(48, 48, 37) + L("M48 46V67") + D(48, 31, 5.5)
I["card-sad"] = R(18, 10, 60, 76, 10) + D(37, 38, 5.5) + D(59, 38, 5.5) + L("M35 66C40 55 56 55 61 66")
I["crown-happy"] = B("M12 24L31 38L48 12L65 38L84 24L78 82H18Z") + D(38, 52, 5.5) + D(58, 52, 5.5) + L("M36 64C41 72 55 72 60 64")
I["thumbs-up"] = B("M34 44L48 12C60 10 62 22 56 38H76Q86 39 84 49L79 74Q77 82 68 82H34Z") + L("M14 44V82")
I["shield"] = B("M48 10L80 22C82 54 72 74 48 86C24 74 14 54 16 22Z") + L("M34 47L45 58L63 37")
I["person"] = C(48, 30, 18) + B("M14 84C14 66 28 58 48 58S82 66 82 84Z")
I["leaderboard"] = B("M10 84V54H35V30H61V62H86V84Z") + L("M35 54V84M61 62V84") + S(star(11, 5, cy=14))
I["chart"] = L("M12 12V84H86") + B("M28 68V50M48 68V38M68 68V24").replace('fill-opacity', 'stroke-width="12" fill-opacity')
I["clock"] = C(48, 48, 37) + L("M48 26V48L62 58")
I["swap"] = L("M12 32H80M64 14L82 32L64 50") + L("M84 66H16M32 48L14 66L32 84")
I["moves"] = R(10, 18, 40, 60, 8) + L("M60 48H88M75 35L88 48L75 61")
I["score"] = L("M30 58L22 86L48 74L74 86L66 58") + C(48, 38, 28) + S(star(15, 7, cy=39))
RUN = "M{0} 30L{1} 48L{0} 66Z"
I["stop"] = S("M30 30H66V66H30Z") + L("M30 30H66V66H30Z")
I["pause"] = W("M34 26V70M62 26V70")
I["speed-1"] = S(RUN.format(34, 66)) + L(RUN.format(34, 66))
I["speed-2"] = "".join(f(RUN.format(x, x + 26)) for x in (20, 50) for f in (S, L))
I["speed-3"] = "".join(f(RUN.format(x, x + 20)) for x in (12, 38, 64) for f in (S, L))
I["replay"] = L("M16 18V38H34M18 38A34 34 0 1 1 15 58") + S("M46 38H62V62H46Z")
I["turn"] = L("M80 18V38H62M78 38A34 34 0 1 0 81 58") + S("M34 40H60V58H34Z")
I["new-deal"] = F("M16 10H72V46L46 66V84H16Z") + L("M72 44V18Q72 10 64 10H24Q16 10 16 18V76Q16 84 24 84H46") + L("M72 58V86M58 72H86") + S("M44 28L56 45L44 62L32 45Z")
I["number"] = L("M36 12L28 84M68 12L60 84M14 34H84M12 62H82")
I["share"] = L("M30 40H18V84H78V40H66M48 62V12M30 28L48 10L66 28")
I["download"] = L("M30 42H18V84H78V42H66M48 12V62M28 43L48 63L68 43")
I["bin"] = B("M20 28H76L71 78Q70 85 63 85H33Q26 85 25 78Z") + L("M10 28H86M36 28V12H60V28M40 46V68M56 46V68")
I["wand"] = W("M14 82L52 44") + S(star(24, 8, 4, 66, 30)) + D(34, 22, 6) + D(78, 64, 6)
I["fireworks"] = L("".join("M" + P(13, a, 48, 40) + "L" + P(22, a, 48, 40) for a in range(-90, 270, 45) if a != 90)) + "".join(D(round(48 + 34 * math.cos(math.radians(a))), round(40 + 34 * math.sin(math.radians(a))), 4.5) for a in range(-90, 270, 45) if a != 90) + L("M48 53C48 66 45 76 40 86")
I["folder"] = B("M10 24Q10 16 18 16H36L46 28H78Q86 28 86 36V72Q86 80 78 80H18Q10 80 10 72Z") + L("M10 44H86")

def svg(name):
    return (f'<svg xmlns="http://www.w3.org/2000/svg" width="96" height="96" viewBox="0 0 96 96">'
            f'<g fill="none" stroke="{INK}" stroke-width="8" stroke-linecap="round" stroke-linejoin="round">{I[name]}</g></svg>\n')

def g(name, x, y, size, ink):
    """the icon as a group for use in a mock-up"""
    return (f'<g transform="translate({n(x)} {n(y)}) scale({size / 96:.4f})" fill="none" stroke="{ink}" stroke-width="8" '
            f'stroke-linecap="round" stroke-linejoin="round">{I[name].replace(INK, ink)}</g>')

# Parts of larger pictures, never seen alone.
PARTS = {"crown-happy", "crown-jewelled", "offline"}

if __name__ == "__main__":
    os.makedirs(OUT, exist_ok=True)
    for k in I.keys() - PARTS:
        s = svg(k)
        assert len(s) < 3000, k
        open(os.path.join(OUT, k + ".svg"), "w").write(s)
    # contact sheet: 96 px, and 24 and 32 px on a button
    height = 16 + (len(I) + 10) // 11 * 194
    s = f'<svg xmlns="http://www.w3.org/2000/svg" width="1500" height="{height}" viewBox="0 0 1500 {height}"><rect width="1500" height="{height}" fill="#FBF6EA"/>'
    for i, k in enumerate(I):
        x, y = 10 + i % 11 * 135, 12 + i // 11 * 194
        s += g(k, x + 12, y, 96, SPRUCE) + g(k, x + 10, y + 110, 24, SPRUCE)
        s += f'<rect x="{x+46}" y="{y+102}" width="76" height="40" rx="8" fill="#2F6B4F"/>' + g(k, x + 52, y + 110, 24, "#FBF6EA") + g(k, x + 84, y + 106, 32, "#FBF6EA")
        s += f'<text x="{x+60}" y="{y+164}" font-family="Lato" font-size="14" text-anchor="middle" fill="#5C5747">{k}</text>'
    SHEET = os.path.join(tempfile.gettempdir(), "icons_sheet.svg")
    open(SHEET, "w").write(s + "</svg>")
    os.system(f"rsvg-convert {SHEET} -o {os.path.dirname(os.path.abspath(__file__))}/icons.png")
