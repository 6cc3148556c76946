namespace Gildrun.Ui;

// Controls that show a value which is kept elsewhere. What the player changes is written there first; then the controls
// of all layouts show it, so that none of them can tell another story.
public abstract partial class KTRMultiLayoutUI<LayoutType>
{
    readonly List<Action> settings = [];

    /// <summary>To be called when something else than these controls has changed a value.</summary>
    public void ShowSettings()
    {
        foreach (var show in settings) show();
    }

    protected void Bind(Toggle toggle, Func<bool> read, Action<bool> write)
    {
        toggle.Changed.Add(value => Write(value, read, write));
        Follow(() =>
        {
            toggle.SetSilently(read());
            toggle.Refresh();
        });
    }

    protected void Bind(Slider slider, Func<float> read, Action<float> write)
    {
        slider.Changed.Add(value => Write(value, read, write));
        Follow(() => slider.SetSilently(read()));
    }

    /// <summary>For a choice of several, by its index.</summary>
    protected void Bind(KTRToggleGroup selector, Func<int> read, Action<int> write)
    {
        selector.onSelectionChanged = index => Write(index, read, write);
        Follow(() => selector.SetToggleActive(read()));
    }

    void Follow(Action show)
    {
        settings.Add(show);
        show();
    }

    void Write<T>(T value, Func<T> read, Action<T> write)
    {
        // A selector also tells of a choice that it was only told to show.
        if (EqualityComparer<T>.Default.Equals(value, read())) return;

        write(value);
        ShowSettings();
    }
}
