/*
 * Interpolates one float and writes it to the layout size that was chosen at construction, leaving
 * the other sizes alone.
 */
namespace Gildrun.Services;

/// <summary>Changes one of the sizes that an element asks its layout for.</summary>
public sealed class KTRLayoutElementTweener(
    float from, float to, LayoutElement? target, KTRLayoutElementTweener.LayoutElementProperty property, TweenTiming timing)
    : FloatTweener<LayoutElement>(from, to, target, timing)
{
    public enum LayoutElementProperty { MinWidth = 0, MinHeight = 1, PreferredWidth = 2, PreferredHeight = 3 }

    protected override void Apply(LayoutElement target, float value)
    {
        // A value outside the named ones matches no case: nothing is written and no error is
        // raised.
        switch (property)
        {
            case LayoutElementProperty.MinWidth: target.MinWidth = value; break;
            case LayoutElementProperty.MinHeight: target.MinHeight = value; break;
            case LayoutElementProperty.PreferredWidth: target.PreferredWidth = value; break;
            case LayoutElementProperty.PreferredHeight: target.PreferredHeight = value; break;
        }
    }
}
