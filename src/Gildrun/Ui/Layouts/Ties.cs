namespace Gildrun.Ui;

/// <summary>
/// Ties controls to values that are kept elsewhere. What the player changes is written there first; then <c>written</c> is to
/// let all controls show what is there. Each method returns what makes its control do so.
/// </summary>
static class Ties
{
    public static Action Tie(this Toggle toggle, Func<bool> read, Action<bool> write, Action written)
    {
        toggle.Changed.Add(value => Write(value, read, write, written));
        return () =>
        {
            toggle.SetSilently(read());
            toggle.Refresh();
        };
    }

    public static Action Tie(this Slider slider, Func<float> read, Action<float> write, Action written)
    {
        slider.Changed.Add(value => Write(value, read, write, written));
        return () => slider.SetSilently(read());
    }

    /// <summary>For a choice of several, by its index.</summary>
    public static Action Tie(this KTRToggleGroup selector, Func<int> read, Action<int> write, Action written)
    {
        selector.onSelectionChanged = index => Write(index, read, write, written);
        return () => selector.SetToggleActive(read());
    }

    static void Write<T>(T value, Func<T> read, Action<T> write, Action written)
    {
        // A selector also tells of a choice that it was only told to show.
        if (EqualityComparer<T>.Default.Equals(value, read())) return;

        write(value);
        written();
        KTRUIManager.instance.OnSettingChanged.Trigger();
    }
}
