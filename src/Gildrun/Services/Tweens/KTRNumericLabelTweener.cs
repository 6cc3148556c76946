namespace Gildrun.Services;

/// <summary>Counts a label up or down.</summary>
public sealed class KTRNumericLabelTweener(
    float from, float to, Label? target, KTRNumericLabelTweener.ValueFormatter valueFormatter, TweenTiming timing)
    : FloatTweener<Label>(from, to, target, timing)
{
    public delegate string ValueFormatter(float value);

    public static KTRNumericLabelTweener GetPooledTween(
        float from, float to, Label? target, ValueFormatter valueFormatter, TweenTiming timing) =>
        Pooled(new KTRNumericLabelTweener(from, to, target, valueFormatter, timing));

    protected override void Apply(Label target, float value) => target.Text = valueFormatter(value);
}
