"""Small pictures for popups: a round medallion (radius 170) that stands half out of a panel's top edge."""
import os
import sys

from gild import *

sys.path.append(os.path.join(os.path.dirname(os.path.abspath(__file__)), "../deck"))
from shapes import letters

def bird(x, y, k=1.0, flip=False, coat="#22414F", coat2="#16303D", breast=CORAL, breast2="#C95A48"):
    """a small finch on its perch; (x,y) = feet"""
    o = path("M-4 -6L-8 10M14 -8L14 10", extra=stroke("#6B4A1E", 5))
    o += path("M-58 -46L-138 -14Q-146 -6 -134 -2L-46 -16Z", coat2)                                  # tail
    o += path("M70 -104C62 -138 14 -140 0 -112C-12 -92 -50 -74 -72 -40C-56 -6 -20 8 12 2C52 -6 76 -48 72 -92Z", coat)  # body, head
    o += path("M70 -98C74 -48 50 -8 12 1C-4 4 -18 2 -30 -3C2 -20 14 -46 22 -74C30 -98 54 -104 70 -98Z", breast)
    o += path("M72 -88C72 -46 50 -8 12 1C-4 4 -18 2 -30 -3C14 -6 52 -34 58 -98Q66 -98 70 -98Z", breast2, ' opacity=".55"')
    o += path("M6 -90C-20 -84 -70 -54 -104 -20C-62 -12 -16 -22 6 -52C16 -66 16 -82 6 -90Z", coat2)         # wing
    o += path(gouge(-6, -74, 146, 84, 5) + gouge(2, -62, 152, 84, 5) + gouge(4, -48, 160, 76, 5), IVORY)
    o += path("M69 -114L90 -101L71 -92Z", GOLD) + path("M70 -102L90 -101L71 -92Z", GOLD_D)
    o += circ(48, -110, 7, IVORY) + circ(49, -110, 4.5, "#0B1A20")
    return f'<g transform="translate({n(x)} {n(y)}) scale({-k if flip else k} {k})">{o}</g>'

def mini_card(x, y, a, w, label, suit, col):
    from ui import SUIT
    h = w * 1.5
    o = rect(-w / 2 + 4, -h / 2 + 6, w, h, w * .09, "#04110F", ' opacity=".3"') + rect(-w / 2, -h / 2, w, h, w * .09, IVORY, stroke("#CDB98C", 2))
    o += letters(label, col, -w / 2 + w * .22, -h / 2 + w * .10, w * .30)
    o += f'<g transform="translate({n(w*.08)} {n(h*.10)}) scale({n(w/130)})">{path(SUIT[suit], col)}</g>'
    return f'<g transform="translate({n(x)} {n(y)}) rotate({a})">{o}</g>'

def medal(cx, cy, inner, ground=SPRUCE, ray="#1E5A4B", r=170):
    o = circ(cx, cy + 8, r + 14, PARCH_D) + circ(cx, cy, r + 14, IVORY) + circ(cx, cy, r, GOLD) + circ(cx, cy, r - 6, ground)
    d = "".join(gouge(*pol(60 + 22 * (i % 2), i * 9, cx, cy), i * 9, r - 92 + 8 * (i % 2), 4) for i in range(40))
    return o + path(d, ray) + inner

def stuck(cx, cy):
    """no pair left: two cards and a puzzled bird"""
    o = mini_card(cx - 50, cy + 22, -10, 116, "9", "s", INK) + mini_card(cx + 46, cy + 34, 7, 116, "6", "h", RED)
    return medal(cx, cy, o + bird(cx + 40, cy - 60, .7, True, "#BFD9DC", "#6F9CA8", "#EE7F66", "#C95A48"))

def wreath(cx, cy, r=118, k=11):
    o = ""
    for s in (-1, 1):
        o += path(f"M{n(cx)} {n(cy+r)}A{r} {r} 0 0 {1 if s<0 else 0} {n(pol(r,-90+s*24,cx,cy)[0])} {n(pol(r,-90+s*24,cx,cy)[1])}", extra=stroke(GOLD_D, 4))
        for i in range(k):
            a = 90 - s * (10 + i * 136 / k)
            x, y = pol(r, a, cx, cy)
            t = a - s * 90
            for q in (-1, 1): o += leaf(x, y, t + q * 36, 40 - i * .8, 14, GOLD_L, GOLD)
    return o

def won(cx, cy):
    o = wreath(cx, cy + 4)
    k = 1.25
    crown = (path("M-46 -14L-20 6L0 -34L20 6L46 -14L38 44H-38Z", GOLD) + path("M0 -34L20 6L46 -14L38 44H0Z", GOLD_D, ' opacity=".55"')
             + path("M-46 -14L-20 6L0 -34L4 -24L-18 16L-43 0Z", GOLD_L) + rect(-40, 34, 80, 16, 5, GOLD_L) + rect(0, 34, 40, 16, 5, GOLD)
             + circ(-46, -20, 8, GOLD_L) + circ(0, -42, 10, GOLD_L) + circ(46, -20, 8, GOLD) + diamond(0, 18, 10, BERRY, 1.25))
    return medal(cx, cy, o + f'<g transform="translate({n(cx)} {n(cy+2)}) scale({k})">{crown}</g>')

def signed(icon, ground=SPRUCE, ray="#1E5A4B", ink=GOLD_L):
    """an icon on a medallion"""
    from icons import INK as WHITE, g
    return medal(190, 188, g(icon, 190 - 78, 188 - 78, 156, ink).replace(WHITE, ink), ground, ray)

NIGHTLY, WARM, COLD, ROYAL = (NIGHT, "#1B3C48"), ("#8A2B22", "#A63F33"), ("#2A6478", "#3D7C90"), (BERRY, "#A4467A")

# What messages show, by the names that they ask for.
MESSAGES = {
    "Img_Popup_Icon_MessageBox_AppIcon_": ("crown",), "Img_Popup_Icon_MessageBox_Warning_": ("warning",), "Img_Popup_Icon_MessageBox_Wifi_": ("offline", *NIGHTLY),
    "Img_Popup_Icon_MessageBox_Cry_": ("card-sad",), "Img_Popup_Icon_MessageBox_ReplayWinningDeal_": ("replay",), "Img_Popup_Icon_MessageBox_Privacy_": ("shield", *NIGHTLY),
    "Img_Popup_Icon_MessageBox_ChangeBackground_": ("palette",), "Img_Popup_Icon_MessageBox_Weird_Jack_": ("card-face", *ROYAL),
    "Img_Popup_Icon_MessageBox_Orientation_Setting": ("photo",),
    "Img_Popup_Icon_ThumbsUp_": ("thumbs-up",),
    "img_messagebox_caution": ("warning",), "img_messagebox_success": ("check",), "img_messagebox_error": ("close", *WARM), "img_messagebox_new_features": ("star",),
    "img_messagebox_icon_purple_crowns": ("crown-jewelled", *ROYAL), "img_messagebox_icon_win_collection": ("fireworks", *NIGHTLY),
    "img_messagebox_happy_king": ("crown-happy",), "img_messagebox_dark_mode": ("moon", *NIGHTLY), "img_messagebox_cloudsave_dailychallenge": ("cloud", *COLD),
    "img_messagebox_cloudsave_eventbadges": ("cloud", *ROYAL),
    "img_gildrun_expedition_new-feat-popup": ("compass",),
    "img_messagebox_icon_daily_challenges_": ("calendar",), "Img_Popup_Icon_MessageBox_DCC_Catch_Up": ("calendar", *COLD),
    "Img_Popup_Icon_MessageBox_DCC_Royal": ("crown-jewelled", *ROYAL), "Img_Popup_Icon_MessageBox_DCC_Winter": ("snowflake", *COLD),
    "Img_Popup_Icon_MessageBox_DCC_2x_xp_Catch_Up": ("experience", *COLD), "Img_Popup_Icon_MessageBox_DCC_2x_xp_Royal": ("experience", *ROYAL),
    "Img_Popup_Icon_MessageBox_Feature_Progression": ("chart",), "img_messagebox_leaderboard": ("leaderboard",), "img_messagebox_skip": ("swap",),
    "img_Popup_Gildrun_Icon_MessageBox_level-blocked": ("lock", *NIGHTLY),
    "Img_Popup_Icon_MessageBox_RoyalGarden": ("flower", *ROYAL), "img_expedition_popUp_image": ("compass", *NIGHTLY),
    "img_KTR_ui_v5_img_messagebox_new_card_face_split_ibm_plex_serif": ("card-face",),
    "img_KTR_ui_v5_img_messagebox_new_card_face_split_ibm_plex_serif_4-color": ("card-face", *COLD),
    "img_KTR_ui_v5_img_messagebox_puzzle_piece": ("jigsaw",), "img_messagebox_cloudsave": ("cloud", *COLD), "img_messagebox_icon_survey_": ("mail",),
}

# The card back of each season, on the colours of its table.
SEASONS = {"spring": (6, "#3E5B35", "#54743F"), "summer": (7, "#2F4F5E", "#44697A"), "autumn": (8, "#6A3524", "#85482F"), "winter": (9, "#16283F", "#2A4160")}

def season(back, ground, ray):
    """two cards that lie face down"""
    folder = os.path.join(os.path.dirname(os.path.abspath(__file__)), "../../Resources/Images/Cards/backs")
    drawing = open(os.path.join(folder, f"b{back}.svg")).read()
    card = drawing[drawing.index(">") + 1:drawing.rindex("</svg>")]
    shadow = rect(4, 7, 200, 300, 14, "#04110F", ' opacity=".3"')
    lie = lambda part, x, y, angle: f'<g transform="translate({x} {y}) rotate({angle}) scale(.66) translate(-100 -150)">{shadow}{part}</g>'
    return medal(190, 188, lie(f'<g id="back">{card}</g>', 158, 194, -13) + lie('<use href="#back"/>', 220, 190, 9), ground, ray)

def beams():
    """light behind a medallion: beams of gold, broad and narrow ones, that fade before they end"""
    o = ""
    for k, (w, reach, op) in enumerate([(3.4, 395, .42), (1.5, 310, .5)]):
        o += (f'<defs><radialGradient id="b{k}" gradientUnits="userSpaceOnUse" cx="400" cy="400" r="{reach}"><stop offset=".2" stop-color="{GOLD_L}" stop-opacity="{op}"/>'
              f'<stop offset=".6" stop-color="{GOLD_L}" stop-opacity="{op * .35:.2f}"/><stop offset="1" stop-color="{GOLD_L}" stop-opacity="0"/></radialGradient></defs>')
        d = ""
        for i in range(16):
            a = i * 22.5 + k * 11.25
            (x1, y1), (x2, y2) = pol(reach, a - w, 400, 400), pol(reach, a + w, 400, 400)
            d += f"M400 400L{n(x1)} {n(y1)}L{n(x2)} {n(y2)}Z"
        o += path(d, f"url(#b{k})")
    return o

def lights():
    """rings of dots around a medallion, smaller and fainter the farther out"""
    o = ""
    for ring, (r, size, op) in enumerate([(125, 7, .8), (160, 6, .6), (200, 5, .42), (246, 4, .28), (298, 3, .16)]):
        o += "".join(circ(*pol(r, i * 15 + 7.5 * (ring % 2), 400, 400), size, GOLD_L, f' opacity="{op}"') for i in range(24))
    return o

def save(folder, name, drawing, width=380, height=384):
    out = os.path.join(os.path.dirname(os.path.abspath(__file__)), "../../Resources/Images", folder)
    os.makedirs(out, exist_ok=True)
    open(os.path.join(out, name + ".svg"), "w").write(f'<svg xmlns="http://www.w3.org/2000/svg" width="{width}" height="{height}" viewBox="0 0 {width} {height}">{drawing}</svg>\n')

if __name__ == "__main__":
    for k, d in {"no-pairs": stuck(190, 188), "won": won(190, 188), "bird": bird(220, 320, 1.9)}.items(): save("Interface/pictures", k, d)
    for k, d in {"rays": beams(), "lights": lights()}.items(): save("Interface/pictures", k, d, 800, 800)
    for k, v in MESSAGES.items(): save("Message Box Images", k, signed(*v))
    for k, v in SEASONS.items(): save("Message Box Images", f"img_messagebox_theme_{k}", season(*v))
