namespace Gildrun.Ui.Kit;

/// <summary>A round picture over the upper edge of a panel, which makes room for it while there is one.</summary>
public sealed class Medallion : Component
{
    const float Size = 368;
    // How far its middle lies below the edge of the panel.
    const float Drop = 10;

    Picture picture = null!;
    float usualPadding;

    public Sprite? Sprite
    {
        get => picture.Sprite;
        set
        {
            picture.Sprite = value;
            picture.Object.Active = value.Exists();
            var group = Get<LineGroup>()!;
            group.Padding = group.Padding with { Top = value.Exists() ? Size / 2 + Drop + Style.Near : usualPadding };
        }
    }

    protected override void OnCreated()
    {
        usualPadding = Get<LineGroup>()!.Padding.Top;
        picture = Object.AddPicture(null, Size, Size);
        picture.Get<LayoutElement>()!.IsIgnored = true;
        (picture.Rect.AnchorMin, picture.Rect.AnchorMax) = (new(0.5f, 1), new(0.5f, 1));
        picture.Rect.AnchoredPosition = new(0, -Drop);
        picture.Object.Active = false;
    }
}
