/*
 * Passes each interpolated number through the caller's formatter, which alone decides on rounding,
 * signs and units in the text.
 */
namespace Gildrun.Services;

/// <summary>Counts a label up or down.</summary>
public sealed class KTRNumericLabelTweener(
    float from, float to, Label? target, KTRNumericLabelTweener.ValueFormatter valueFormatter, TweenTiming timing)
    : FloatTweener<Label>(from, to, target, timing)
{
    public delegate string ValueFormatter(float value);

    protected override void Apply(Label target, float value) => target.Text = valueFormatter(value);
}
