namespace Engine.Drawing;

/// <summary>
/// Finds the order in which flat things cover one another. The distance of their middles does not tell it: a card that leans
/// against another one may lie before it and yet begin farther away.
/// </summary>
sealed class PanelOrder
{
    Panel[] panels = [];
    int[] order = [];

    // How much each panel hides of each other one, and of all that are still to come.
    int[] hides = [];
    long[] hidesOfRest = [];
    int count;

    public ref readonly Panel this[int index] => ref panels[index];

    /// <summary>Forgets all panels and makes room for others.</summary>
    public void Begin(int most)
    {
        count = 0;
        if (panels.Length >= most) return;

        (panels, order, hides, hidesOfRest) = (new Panel[most], new int[most], new int[most * most], new long[most]);
    }

    /// <summary>They come from far to near, which is their order as long as none covers another one.</summary>
    public void Add(in Panel panel) => panels[count++] = panel;

    /// <summary>The numbers of all panels; what is covered comes first.</summary>
    public ReadOnlySpan<int> Sort()
    {
        Compare();
        for (var i = 0; i < count; i++)
        {
            var next = FindNext();
            order[i] = next;
            for (var k = 0; k < count; k++) hidesOfRest[k] -= hides[k * count + next];
            hidesOfRest[next] = long.MaxValue;
        }
        return order.AsSpan(0, count);
    }

    void Compare()
    {
        Array.Clear(hidesOfRest, 0, count);
        for (var i = 0; i < count; i++)
            for (var k = 0; k < i; k++)
            {
                var amount = panels[i].Covers(panels[k]);
                hidesOfRest[i] += hides[i * count + k] = Math.Max(0, amount);
                hidesOfRest[k] += hides[k * count + i] = Math.Max(0, -amount);
            }
    }

    /// <summary>Usually one that hides nothing. Where panels cover one another in a ring or cut through one another, as little as possible is lost.</summary>
    int FindNext()
    {
        var next = 0;
        for (var i = 1; i < count; i++)
            if (hidesOfRest[i] < hidesOfRest[next]) next = i;
        return next;
    }
}
