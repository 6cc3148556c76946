/*
 * Tints a card through the vertex colours of its mesh. Selection paints them once, while a wipe is
 * a state of its own that StartHorizColorWipeAnimation sets and AdvanceColorWipe moves on with
 * each DoUpdate. Both write the same colours without knowing of each other, so what was painted
 * last is what shows.
 */
namespace Gildrun.CardGame;

public partial class KTRCard
{
    const float SELECTED_COLOR_VALUE = 0.41f;
    const float WipeDuration = 0.175f;

    readonly record struct ColorWipe(Color From, Color To, float Duration);

    /// <summary>
    /// Null while no wipe runs; colorWipeElapsed has a meaning only beside it.
    /// </summary>
    ColorWipe? colorWipe;
    float colorWipeElapsed;
    bool selected;

    public void SetVertexColor(Color color) => SetVertexColorPerSide(color, color);

    /// <summary>The left and the right edge, as seen from either side.</summary>
    public void SetVertexColorPerSide(Color left, Color right)
    {
        if (cardComponents is not { Mesh: { } mesh }) return;

        var colors = mesh.Colors ?? new Color[mesh.Vertices.Length];
        // Each side has four vertices, left edge first: 0, 1, 4 and 5 take the left colour, 2, 3,
        // 6 and 7 the right.
        for (var i = 0; i < colors.Length; i++) colors[i] = i % 4 < 2 ? left : right;
        mesh.Colors = colors;
    }

    public Color GetLeftVertexColor() => cardComponents!.Mesh!.Colors?[0] ?? Color.White;
    public Color GetRightVertexColor() => cardComponents!.Mesh!.Colors?[2] ?? Color.White;

    public void SetShadowVertColor(Color color)
    {
        var mesh = shadowComponents!.Mesh!;
        mesh.Colors = [.. Enumerable.Repeat(color, mesh.Vertices.Length)];
    }

    /// <summary>A selected card is darkened.</summary>
    public void SetSelected(bool isSelected)
    {
        // A repeated call must not paint over colours set since. Deselecting paints white and does
        // not bring back an earlier tint.
        if (isSelected == selected) return;

        selected = isSelected;
        SetVertexColor(isSelected ? new(SELECTED_COLOR_VALUE, SELECTED_COLOR_VALUE, SELECTED_COLOR_VALUE) : Color.White);
    }

    /// <summary>Lets a colour run over the card from left to right.</summary>
    public void StartHorizColorWipeAnimation(Color startColor, Color endColor, float duration = WipeDuration, float delay = 0)
    {
        colorWipe = new(startColor, endColor, duration);
        // Time below zero counts off the delay: with a delay of 0.1 and a duration of 0.175 the
        // wipe ends 0.275 after its start.
        colorWipeElapsed = -delay;
    }

    public void StopHorizColorWipeAnimation(bool applyEndColor)
    {
        if (colorWipe is not { } wipe) return;

        colorWipe = null;
        if (applyEndColor) SetVertexColor(wipe.To);
    }

    void AdvanceColorWipe(float delta)
    {
        if (colorWipe is not { } wipe) return;

        colorWipeElapsed += delta;
        if (colorWipeElapsed >= wipe.Duration)
        {
            StopHorizColorWipeAnimation(applyEndColor: true);
            return;
        }
        // The left edge changes in the first half, the right one in the second.
        var half = wipe.Duration / 2;
        // At 0.05 of a duration of 0.2 the left factor is 0.5 and the right one -0.5; at 0.15 they
        // are 1.5 and 0.5. Each edge waits its turn only if Lerp holds its factor between 0 and 1.
        SetVertexColorPerSide(Color.Lerp(wipe.From, wipe.To, colorWipeElapsed / half), Color.Lerp(wipe.From, wipe.To, (colorWipeElapsed - half) / half));
    }
}
