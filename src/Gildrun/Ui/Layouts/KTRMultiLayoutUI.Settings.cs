namespace Gildrun.Ui;

// Controls that show a value which is kept elsewhere. Those of all layouts follow it, so that none can tell another story.
public abstract partial class KTRMultiLayoutUI<LayoutType>
{
    readonly List<Action> settings = [];

    /// <summary>To be called when something else than these controls has changed a value.</summary>
    public void ShowSettings()
    {
        foreach (var show in settings) show();
    }

    protected void Bind(Toggle toggle, Func<bool> read, Action<bool> write) => Follow(toggle.Tie(read, write, ShowSettings));
    protected void Bind(Slider slider, Func<float> read, Action<float> write) => Follow(slider.Tie(read, write, ShowSettings));

    /// <summary>For a choice of several, by its index.</summary>
    protected void Bind(KTRToggleGroup selector, Func<int> read, Action<int> write) => Follow(selector.Tie(read, write, ShowSettings));

    void Follow(Action show)
    {
        settings.Add(show);
        show();
    }
}
