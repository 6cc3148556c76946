using Gildrun.Core;
using Gildrun.Services;

namespace Gildrun.Screens;

/// <summary>The words over the table after a win. They come and go while the cards fly.</summary>
public sealed class KTRQuickVictoryAnimation : Component
{
    const string Intro = "Anim_Shortened_Victory_Intro";
    const string Outro = "Anim_Shortened_Victory_Outro";

    KTREngineAnimationTweener? tweener;

    /// <summary>What was special about the win; without it, the line below is as large.</summary>
    public Label headerLabel = null!;
    public Label subheaderLabel = null!;

    /// <summary>From here, experience flies into its bar.</summary>
    public Transform particleSpawnPos = null!;

    /// <summary>What stands around the words.</summary>
    public Particles sparks = null!;
    public ClipPlayer victoryAnimation = null!;

    /// <summary>How long the words stay before they go, in seconds.</summary>
    public float outroTimerDuration = 3.5f;

    public void Show(string header, string subheader, bool isRecord)
    {
        Object.Active = true;
        Object.MoveLast();
        (headerLabel.Text, subheaderLabel.Text) = (header, subheader);
        headerLabel.Object.Active = header != "";
        subheaderLabel.Style = header == "" ? QuickVictoryView.HeaderText : QuickVictoryView.SubheaderText;
        headerLabel.Color = subheaderLabel.Color = isRecord ? QuickVictoryView.Blue : QuickVictoryView.Golden;
        Play(Intro, null);
        if (!KTRUserSettings.Current.isReducedAnimationsEnabled) sparks.Play();
    }

    public void Leave(Action then) => Play(Outro, then);

    public void Hide()
    {
        tweener?.Remove();
        Object.Active = false;
    }

    protected override void OnCreated() => Hide();

    void Play(string clip, Action? then)
    {
        tweener?.Remove();
        tweener = new(victoryAnimation, victoryAnimation.Find(clip), new(KTREngineAnimationTweener.ClipLength, OnComplete: then));
        tweener.Start();
    }
}
