namespace Engine.Drawing;

/// <summary>
/// Finds the order in which flat things cover one another. The distance of their middles does not tell it: a card that leans
/// against another one may lie before it and yet begin farther away.
/// </summary>
sealed class PanelOrder
{
    Panel[] panels = [];
    int[] order = [];
    bool[] isReached = [];
    int count, placed;

    public ref readonly Panel this[int index] => ref panels[index];

    /// <summary>Forgets all panels and makes room for others.</summary>
    public void Begin(int most)
    {
        count = 0;
        if (panels.Length >= most) return;

        (panels, order, isReached) = (new Panel[most], new int[most], new bool[most]);
    }

    /// <summary>They come from far to near. One without an area keeps its place.</summary>
    public void Add(in Panel panel) => panels[count++] = panel;

    /// <summary>The numbers of all panels; what is covered comes first.</summary>
    public ReadOnlySpan<int> Sort()
    {
        placed = 0;
        Array.Clear(isReached, 0, count);
        for (var i = 0; i < count; i++)
            if (!isReached[i]) Place(i);
        return order.AsSpan(0, count);
    }

    // Some that cover one another in a ring have no order: the first one reached comes last.
    void Place(int index)
    {
        isReached[index] = true;
        for (var i = 0; i < count; i++)
            if (!isReached[i] && panels[index].Covers(panels[i])) Place(i);
        order[placed++] = index;
    }
}
