/*
 * Holds the hand-drawn gardens for the second and third place of a week, which Definition puts
 * into tierDatas after an empty first place. KTRRoyalGardenLevelData reads them row by row and
 * takes the width from the first row. A flower's letter must fill all cells of its shape, such as
 * four S in a square.
 */
namespace Gildrun.Events;

// One letter is one cell; GildrunGardens.cs says what it stands for.
static partial class GildrunGardens
{
    /// <summary>
    /// A property rather than a static field, because Definition reads it in its own initialiser
    /// and the order of static fields across the parts of a partial class is undefined. Each
    /// drawing is 6 x 6 cells.
    /// </summary>
    static string[] Second =>
    [
        """
        S S d │ p v
        S S p │ L L
        K K K │ d c
        d v ┌ ┘ D D
        U U │ * D D
        p c │ G G G
        """,
        """
        d p S S v c
        M M S S L L
        ─ ─ ┐ * d p
        H H │ U U v
        H H └ ─ ─ ─
        c = B B B d
        """,
        """
        D D d c P P
        D D v p P P
        G G G K K K
        ─ ─ ─ ─ ─ ─
        p L L U U p
        d v * + c d
        """,
        """
        C d │ S S v
        C C │ S S p
        L L └ ─ ─ ─
        ─ ─ ┐ V V V
        H H │ N ^ d
        H H │ N N p
        """,
        """
        p L L M M p
        v S S D D v
        c S S D D c
        d ┌ ─ ─ ┐ d
        ─ ┘ * o └ ─
        K K K G G G
        """,
        """
        d U U │ c v
        P P p │ L L
        P P ┌ ┘ % d
        ─ ─ ┘ H H p
        F F v H H c
        B B B p M M
        """,
    ];

    /// <summary>
    /// Each is 7 x 7 cells. The gap in a shape like C may hold something else, as d does in the
    /// fourth drawing.
    /// </summary>
    static string[] Third =>
    [
        """
        S S d │ d S S
        S S p │ p S S
        v c * │ * c v
        ─ ─ ─ ┼ ─ ─ ─
        v c * │ * c v
        D D p │ p D D
        D D d │ d D D
        """,
        """
        P P d │ G G G
        P P v │ d c p
        L L ┌ ┘ * F F
        d c │ S S M M
        v ^ │ S S c d
        p ┌ ┘ H H U U
        d │ p H H v c
        """,
        """
        S S ┌ ─ ┐ D D
        S S │ o │ D D
        d c └ ┼ ┘ c d
        v p v │ v p v
        G G G │ K K K
        H H d │ d P P
        H H c │ c P P
        """,
        """
        C d S S p R *
        C C S S v R R
        v L L ^ U U v
        ─ ─ ─ ─ ─ ─ ─
        p F F = M M p
        N c D D c Y +
        N N D D d Y Y
        """,
        """
        p v * │ * v p
        K K K │ B B B
        S S d │ d S S
        S S c │ c S S
        V V V │ V V V
        L L ┌ ┼ ┐ L L
        d c │ o │ c d
        """,
        """
        d L L p L L d
        c ┌ ─ ─ ─ ┐ c
        v │ S S d │ v
        p │ S S p │ p
        v │ G G G │ v
        c └ ─ ┼ ─ ┘ c
        U U v │ v U U
        """,
    ];
}
