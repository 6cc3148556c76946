using Gildrun.CardGame;
using Gildrun.Puzzles;
using Gildrun.Services;

namespace Gildrun.Events;

/// <summary>A piece of a picture. Its body is one unit of its own space wide and high, its tabs reach beyond that. It counts as soon as it is pressed.</summary>
public sealed class KTRJigsawWorldSpaceButton2D : KTRWorldSpaceButton2D
{
    const float ShadowDistance = 0.05f;
    const float PointedSize = 1.08f, PointTime = 0.1f;

    static readonly Color shadowColor = Color.FromHex("#04110F").WithAlpha(0.4f);

    SpriteRenderer picture = null!, shadow = null!;
    HitBox body = null!;

    /// <summary>Lies loose and can be pressed; else it is in its place, or on its way there.</summary>
    public override void SetInteractable(bool isLoose)
    {
        body.Enabled = isLoose;
        base.SetInteractable(isLoose);
        if (!isLoose) picture.Transform.ScaleTo(1, PointTime);
    }

    public override void OnPointerEnter(PointerEvent pointer)
    {
        if (isInteractable) picture.Transform.ScaleTo(PointedSize, PointTime);
    }

    public override void OnPointerExit(PointerEvent pointer) => picture.Transform.ScaleTo(1, PointTime);

    /// <summary>Above the table, a piece throws a shadow.</summary>
    public void Lift(bool isLifted) => shadow.Object.Active = isLifted;

    /// <param name="drawn">Goes with the piece, or when another one comes.</param>
    public void Show(Texture drawn)
    {
        var former = picture.Sprite;
        picture.Sprite = shadow.Sprite = new(drawn);
        former.OrNull()?.Texture.DestroyNow();
    }

    protected override void OnCreated()
    {
        shadow = AddLayer("Shadow", new(ShadowDistance, -ShadowDistance, 0.1f));
        shadow.Color = shadowColor;
        picture = AddLayer("Picture", default);
        body = Object.Add<HitBox>(static box => (box.Size, box.TakesPointer) = (new(1, 1, 0), true));
    }

    protected override void OnDestroyed() => picture.Sprite.OrNull()?.Texture.DestroyNow();

    SpriteRenderer AddLayer(string name, Vector3 place)
    {
        var layer = new SceneObject(name, Object);
        layer.Transform.LocalPosition = place;
        return layer.Add<SpriteRenderer>(static renderer => renderer.Size = new(PieceCutter.PIECE_OVERLAP_RATIO));
    }
}
