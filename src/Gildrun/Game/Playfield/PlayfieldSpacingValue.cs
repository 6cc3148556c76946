using Gildrun.Ui;

namespace Gildrun.Game;

/// <summary>A measure of the table for one kind of window, from the nearly square ones to the wide ones.</summary>
public readonly record struct PlayfieldSpacingValue(KTRLayout targetLayout, float minValue, float maxValue)
{
    const float Narrowest = KTRUIManager.FOUR_THREE_ASPECT_RATIO;
    const float Widest = KTRUIManager.SIXTEEN_NINE_ASPECT_RATIO;

    /// <summary>The value of the first entry that fits the window, or of the last one.</summary>
    public static float GetValueForBestMatch(PlayfieldSpacingValue[] entries)
    {
        var best = Array.FindIndex(entries, static entry => KTRLayout.IsMatch(entry.targetLayout, KTRUIManager.currentLayout));
        return entries[best < 0 ? ^1 : best].GetSpacingValue();
    }

    float GetSpacingValue()
    {
        var ratio = Math.Clamp((float)Screen.Width / Screen.Height, Narrowest, Widest);
        return minValue + (maxValue - minValue) * (ratio - Narrowest) / (Widest - Narrowest);
    }
}
