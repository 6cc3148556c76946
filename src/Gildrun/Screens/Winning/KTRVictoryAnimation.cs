/*
 * Shows the words of a won game and runs the clip that brings them, through a tweener that it
 * keeps. SetTexts must come first, because it switches on the object that Hide switched off at
 * creation. SetClip has to come before Duration is read or a ShowFor method is called, since these
 * go by DefaultClip. Hide stops the tweener and switches the object off again.
 */
using Gildrun.Services;

namespace Gildrun.Screens;

/// <summary>Words over the table after a win, and what shines around them.</summary>
public class KTRVictoryAnimation : Component
{
    KTREngineAnimationTweener? tweener;

    public Label headerLabel = null!, subheaderLabel = null!;

    /// <summary>From here, experience flies into its bar.</summary>
    public Transform particleSpawnPos = null!;

    /// <summary>What stands around the words.</summary>
    public Particles sparks = null!;
    public SceneObject[] decoration = [];
    public ClipPlayer victoryAnimation = null!;

    /// <summary>How long the words are there, in seconds.</summary>
    public float Duration => victoryAnimation.DefaultClip!.Length;

    public void SetTexts(string header, string subheader, bool isRecord)
    {
        Object.Active = true;
        Object.MoveLast();
        (headerLabel.Text, subheaderLabel.Text) = (header, subheader);
        // An empty header is switched off, which leaves the subheader alone in the column.
        headerLabel.Object.Active = header != "";
        headerLabel.Color = subheaderLabel.Color = isRecord ? QuickVictoryView.Blue : QuickVictoryView.Golden;
    }

    public void SetClip(bool isLong) => victoryAnimation.DefaultClip = isLong ? VictoryView.LongClip : VictoryView.Clip;

    public void ShowForFullAnimations(Action then)
    {
        ShowDecoration(true);
        Play(victoryAnimation.DefaultClip!, then);
        sparks.Play();
    }

    /// <summary>The words alone, at rest.</summary>
    public void ShowForReducedAnimations()
    {
        ShowDecoration(false);
        // Sets a single moment of the clip and starts no tweener, so nothing calls back: the
        // caller has to time the end.
        victoryAnimation.Pose(victoryAnimation.DefaultClip!, VictoryView.RestingPart);
    }

    public void Hide()
    {
        tweener?.Remove();
        Object.Active = false;
    }

    protected override void OnCreated() => Hide();

    protected void Play(Clip clip, Action? then)
    {
        // Two tweeners on one player would both set its pose, so the earlier one goes first.
        tweener?.Remove();
        tweener = new(victoryAnimation, clip, new(KTREngineAnimationTweener.ClipLength, OnComplete: then));
        tweener.Start();
    }

    void ShowDecoration(bool isShown)
    {
        foreach (var part in decoration) part.Active = isShown;
    }
}
