/*
 * Makes a child object placed relative to its parent, and returns its renderer, so that callers
 * may pass no sprite and set it later.
 */
namespace Gildrun.Maps;

/// <summary>Puts pictures on a map.</summary>
static class MapParts
{
    public static SpriteRenderer AddPicture(this SceneObject parent, string name, Sprite? sprite, int order, Vector2 place = default)
    {
        var holder = new SceneObject(name, parent);
        holder.Transform.LocalPosition = new(place, 0);
        return holder.Add<SpriteRenderer>(picture => (picture.Sprite, picture.Order, picture.KeepsToPixels) = (sprite, order, true));
    }
}
