"""The outlines by which a picture is cut into pieces: a sheet of 5 x 5 cells, and the light and shade of their edges.

The body of a piece fills the middle two thirds of its cell, tabs reach into the rest. A piece whose row and column add up
to an even number has its tabs left and right, the others above and below, so the same cells fit together in any grid.
Each parity has nine forms, row by row: first, inner or last row; in it first, inner or last column."""
from kit import *

CELL, BODY = 300, 200
SIDES = ((0, -1), (1, 0), (0, 1), (-1, 0))                     # up, right, down, left
LIGHT, SHADE, RIM = "#FFF6DC", "#04110F", 4

# Half a tab, from the corner of the body to the top of the head, along the edge and outwards.
TAB = [(0, 0), (34, 4), (66, 7), (80, 1), (89, -3), (88, -11), (80, -17), (61, -31), (76, -47), (100, -47)]


def side(direction, form):
    """The edge that ends a piece in a direction, clockwise: form is 1 for a tab, -1 for its socket, 0 for the rim."""
    dx, dy = direction
    half = BODY / 2

    def place(x, y):
        x, y = x - half, y * form - half                       # as the upper edge, which then turns
        return f"{num(-x * dy - y * dx)},{num(x * dx - y * dy)}"

    if not form:
        return f"L{place(BODY, 0)}"
    whole = TAB + [(BODY - x, y) for x, y in reversed(TAB[:-1])]
    return "".join(f"C{place(*whole[i])} {place(*whole[i + 1])} {place(*whole[i + 2])}" for i in range(1, len(whole), 3))


def outline(parity, row, column):
    ends = (row == 0, column == 2, row == 2, column == 0)
    start = f"M{num(-BODY / 2)},{num(-BODY / 2)}"
    return start + "".join(side(d, 0 if end else 1 if (i + parity) % 2 else -1) for i, (d, end) in enumerate(zip(SIDES, ends))) + "Z"


def form(i):
    return outline(i // 9, i % 9 // 3, i % 3)


def sheet(draw):
    return "".join(at(draw(form(i), i), (i % 5 + .5) * CELL, (i // 5 + .5) * CELL) for i in range(18))


def edge(d, i):
    """What the piece doesn't share with itself a little lower lies in the light."""
    beyond = f"M{-CELL},{-CELL}H{CELL}V{CELL}H{-CELL}Z"

    def strip(shift, colour, strength):
        return f'<path d="{beyond}{d}" fill-rule="evenodd" fill="{colour}" opacity="{strength}" transform="translate({shift},{shift})"/>'

    return f'<g clip-path="url(#p{i})">{strip(-RIM, SHADE, .34)}{strip(RIM, LIGHT, .42)}</g>'


if __name__ == "__main__":
    # A hair wider than they are, so that no line shows between two of them.
    write("Puzzles/outlines.svg", sheet(lambda d, i: f'<path d="{d}" fill="#fff" stroke="#fff" stroke-width="3"/>'), 5 * CELL, 5 * CELL)
    write("Puzzles/edges.svg", sheet(edge), 5 * CELL, 5 * CELL, "".join(f'<clipPath id="p{i}"><path d="{form(i)}"/></clipPath>' for i in range(18)))
