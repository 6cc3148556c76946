using Gildrun.Core;

namespace Gildrun.Screens;

/// <summary>Small words that come and go while the cards fly. The upper line says what was special; without it, the other is as large.</summary>
public sealed class KTRQuickVictoryAnimation : KTRVictoryAnimation
{
    const string Intro = "Anim_Shortened_Victory_Intro";
    const string Outro = "Anim_Shortened_Victory_Outro";

    /// <summary>How long the words stay before they go, in seconds.</summary>
    public float outroTimerDuration = 3.5f;

    public void Show(string header, string subheader, bool isRecord)
    {
        SetTexts(header, subheader, isRecord);
        subheaderLabel.Style = header == "" ? QuickVictoryView.HeaderText : QuickVictoryView.SubheaderText;
        Play(victoryAnimation.Find(Intro)!, null);
        if (!KTRUserSettings.Current.isReducedAnimationsEnabled) sparks.Play();
    }

    public void Leave(Action then) => Play(victoryAnimation.Find(Outro)!, then);
}
