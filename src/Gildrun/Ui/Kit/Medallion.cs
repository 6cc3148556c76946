namespace Gildrun.Ui.Kit;

/// <summary>A round picture over the upper edge of a panel, which makes room for it while there is one.</summary>
public sealed class Medallion : Component
{
    const float UsualSize = 368;
    const float LightSize = 1600;
    // How far its middle lies below the edge of the panel.
    const float Drop = 10;

    Picture picture = null!;
    float panelPadding, framePadding;

    public Sprite? Sprite
    {
        get => picture.Sprite;
        set
        {
            picture.Sprite = value;
            picture.Object.Active = value.Exists();
            MakeRoom();
        }
    }

    public Vector2 Size
    {
        get => picture.Rect.SizeOffset;
        set
        {
            picture.Rect.SizeOffset = value;
            MakeRoom();
        }
    }

    public Material? Material { set => picture.Material = value; }

    /// <summary>The size for which it was drawn.</summary>
    public Vector2 DesignedSize => picture.Get<KTRUIRectTransformSnapshotData>()!.Size;

    /// <summary>For what stands on the picture.</summary>
    public SceneObject Place => picture.Object;

    /// <summary>Some words over the lower edge of the picture.</summary>
    public void AddCaption(string text) => picture.Object.AddPlate(Style.RowText, text);

    /// <summary>A large picture in the dark behind the panel, around this one.</summary>
    public Picture AddLight(string name)
    {
        var light = Object.AddPicture(Resources.Load<Sprite>($"Images/Interface/pictures/{name}"), LightSize, LightSize);
        PlaceOverEdge(light);
        light.Object.MoveFirst();
        return light;
    }

    /// <summary>A text on the picture, as wide as this part of it.</summary>
    public Label AddText(TextStyle style, Color color, float part)
    {
        var text = SceneObject.ForInterface("Text", picture.Object);
        text.Rect.Fill();
        (text.Rect.AnchorMin, text.Rect.AnchorMax) = (new((1 - part) / 2), new((1 + part) / 2));
        var centered = style with { Align = TextAlign.Center, Wraps = false };
        return text.Add<Label>(label => (label.Style, label.Color, label.TakesHits) = (centered, color, false));
    }

    internal void Build()
    {
        picture = Object.AddPicture(null, UsualSize, UsualSize);
        PlaceOverEdge(picture);
        picture.Object.Add<KTRUIRectTransformSnapshotData>(data => data.Recalculate());
        (panelPadding, framePadding) = (Panel.Padding.Top, Frame.Padding.Top);
        Sprite = null;
    }

    static void PlaceOverEdge(Picture picture) => picture.Object.Pin(new(0.5f, 1), new(0, -Drop));

    LineGroup Panel => Get<LineGroup>()!;
    LineGroup Frame => Object.Parent!.Get<LineGroup>()!;

    void MakeRoom()
    {
        var isShown = Sprite.Exists();
        Panel.Padding = Panel.Padding with { Top = isShown ? Size.Y / 2 + Drop + Style.Near : panelPadding };
        // A panel as high as the screen must leave it whole.
        Frame.Padding = Frame.Padding with { Top = isShown ? framePadding / 2 + Size.Y / 2 - Drop : framePadding };
    }
}
