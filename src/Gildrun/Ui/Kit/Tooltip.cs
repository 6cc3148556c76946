using Gildrun.Services;

namespace Gildrun.Ui.Kit;

/// <summary>Says what a button with only an icon does, while the pointer rests on it.</summary>
sealed class Tooltip : Component, IPointerEnter, IPointerExit, IPointerDown
{
    const float RestTime = 0.4f, FadeTime = 0.15f;
    const float Gap = 50, Margin = 20;
    static readonly Border padding = new(40, 14, 40, 14);

    public string Text { get; set; } = "";

    SceneObject? plate;

    void IPointerEnter.OnPointerEnter(PointerEvent pointer) => Run(Show());
    void IPointerExit.OnPointerExit(PointerEvent pointer) => Hide();
    void IPointerDown.OnPointerDown(PointerEvent pointer) => Hide();

    protected override void OnDisabled() => Hide();

    IEnumerator<Wait> Show()
    {
        yield return Wait.Seconds(RestTime);

        // Over all windows, so that no panel cuts it off.
        var screen = KTRUIManager.instance.overlayCanvas.Object.Rect;
        var words = screen.Object.AddPlate(Style.RowText, Text);
        plate = words.Object.Parent!;
        plate.Get<LineGroup>()!.Padding = padding;
        var (place, edge) = (screen.ToLocal(Rect.Position), screen.Size / 2);
        var middle = new Vector2(place.X, place.Y) + Rect.Area.Center;
        var below = Rect.Size.Y / 2 + Gap;
        var room = edge.X - words.PreferredSize.X / 2 - padding.Left - Margin;
        plate.Pin(new(0.5f), new(Math.Clamp(middle.X, -room, room), middle.Y - below > Gap - edge.Y ? middle.Y - below : middle.Y + below));
        var group = plate.Add<Group>(static group => (group.Alpha, group.TakesHits) = (0, false));
        group.FadeTo(1, FadeTime);

        // A key may close the window below the pointer. The plate would outlive it by the moment in which it fades.
        yield return Wait.Until(() => !Group.LetsInteract(Object));
        Hide();
    }

    void Hide()
    {
        StopAllTasks();
        plate.OrNull()?.Destroy();
        plate = null;
    }
}
