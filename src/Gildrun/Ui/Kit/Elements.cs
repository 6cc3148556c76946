namespace Gildrun.Ui.Kit;

/// <summary>What controls and screens are put together from.</summary>
public static class Elements
{
    const float GlowSize = 96;

    /// <summary>How sparks and stars grow and shrink in their short lives.</summary>
    public static readonly Curve Twinkling = new(new CurveKey(0, 0), new CurveKey(0.2f, 1), new CurveKey(1, 0));

    /// <summary>Builds an element whole before its first hook runs; it can be copied later.</summary>
    public static SceneObject AddElement(this SceneObject parent, string name, Action<SceneObject> build) =>
        SceneObject.MakeForInterface(name, parent, build);

    /// <summary>Gives the element this size, in a group and elsewhere. 0 leaves a side to its content.</summary>
    public static LayoutElement TakeSize(this SceneObject element, float width, float height)
    {
        element.Rect.SizeOffset = new(width, height);
        var size = element.GetOrAdd<LayoutElement>();
        if (width > 0) size.MinWidth = size.PreferredWidth = width;
        if (height > 0) size.MinHeight = size.PreferredHeight = height;
        return size;
    }

    /// <summary>Takes an element out of its group and puts it at a distance from a corner or an edge of its parent.</summary>
    public static void Pin(this SceneObject element, Vector2 anchor, Vector2 place)
    {
        element.GetOrAdd<LayoutElement>().IsIgnored = true;
        (element.Rect.AnchorMin, element.Rect.AnchorMax, element.Rect.AnchoredPosition) = (anchor, anchor, place);
    }

    /// <summary>A child that no group places: it covers the element, less these distances.</summary>
    public static Picture AddCover(this SceneObject element, string name, Sprite? sprite, float left = 0, float bottom = 0, float right = 0, float top = 0)
    {
        var cover = SceneObject.ForInterface(name, element);
        cover.Add<LayoutElement>(size => size.IsIgnored = true);
        cover.Rect.Fill(left, bottom, right, top);
        return cover.Add<Picture>(picture => (picture.Sprite, picture.TakesHits) = (sprite, false));
    }

    /// <summary>Particles with this picture, which come from the middle of the element.</summary>
    public static Particles AddParticles(this SceneObject element, string name, Sprite sprite, Action<Particles> author)
    {
        var particles = SceneObject.ForInterface(name, element);
        particles.Add<ParticlePicture>(picture => picture.Texture = sprite.Texture);
        return particles.Add(author);
    }

    /// <summary>Sparks that shine up and go out.</summary>
    public static Particles AddSparks(this SceneObject element, Action<Particles> author) => element.AddParticles("Sparks", Occasions.Spark, sparks =>
    {
        (sparks.Shape, sparks.SizeOverLife) = (ParticleShape.Circle, Twinkling);
        author(sparks);
    });

    /// <summary>Leaves that burst out of the middle of an element and fall.</summary>
    public static Particles AddLeaves(this SceneObject element, Action<Particles> author) => element.AddParticles("Leaves", Occasions.Leaf, leaves =>
    {
        (leaves.Shape, leaves.Gravity, leaves.MostSpin) = (ParticleShape.Circle, 900, 220);
        author(leaves);
    });

    /// <summary>Light to burst out behind an element that was won.</summary>
    public static GlowBurst AddGlow(this SceneObject element)
    {
        var lights = SceneObject.ForInterface("Glow", element);
        lights.Add<LayoutElement>(static size => size.IsIgnored = true);
        return lights.Add<GlowBurst>(burst => (burst.disc, burst.rays) = (AddLight(lights, Occasions.Glow), AddLight(lights, Occasions.Rays)));
    }

    /// <summary>A part of a panel whose children stand one below the other, nearer than those of the panel itself.</summary>
    public static SceneObject AddColumn(this SceneObject parent, float spacing = Style.Close) => parent.AddElement("Column", made =>
    {
        made.Add<LayoutElement>(size => size.FlexibleWidth = 1);
        made.StandInColumn(spacing);
    });

    /// <summary>Two columns side by side, equally wide whatever they hold. The distances are those of a list.</summary>
    public static (SceneObject Left, SceneObject Right) AddColumns(this SceneObject parent, float gap = Style.Tight)
    {
        var row = SceneObject.ForInterface("Columns", parent);
        row.Add<LayoutElement>(size => size.FlexibleWidth = 1);
        row.StandInRow(gap, ChildAlignment.UpperLeft);
        return (AddHalf(row, gap), AddHalf(row, gap));
    }

    /// <summary>Puts the children of an element side by side, as large as they want to be.</summary>
    public static LineGroup StandInRow(this SceneObject element, float spacing, ChildAlignment alignment = ChildAlignment.MiddleLeft) =>
        Arrange<HorizontalGroup>(element, spacing, alignment);

    /// <summary>Puts the children of an element one below the other, as large as they want to be.</summary>
    public static LineGroup StandInColumn(this SceneObject element, float spacing, ChildAlignment alignment = ChildAlignment.UpperCenter) =>
        Arrange<VerticalGroup>(element, spacing, alignment);

    static Picture AddLight(SceneObject lights, Sprite sprite)
    {
        var light = lights.AddPicture(sprite, GlowSize, GlowSize);
        light.Object.Active = false;
        return light;
    }

    static SceneObject AddHalf(SceneObject row, float gap)
    {
        var column = row.AddColumn(gap);
        var size = column.Get<LayoutElement>()!;
        size.MinWidth = size.PreferredWidth = 0;
        return column;
    }

    static LineGroup Arrange<T>(SceneObject element, float spacing, ChildAlignment alignment) where T : LineGroup, new() =>
        element.Add<T>(group => (group.Spacing, group.Alignment, group.SizesWidth, group.SizesHeight) = (spacing, alignment, true, true));
}
