using Gildrun.Screens;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Engagement;

/// <summary>The tray within the results of a game.</summary>
public sealed class KTRCrossPromoResultScreenTray : KTRCrossPromoTray, KTRResultsController.IModularContent
{
    enum ResultsTrayOpenAnimType { None = 0, Scroll = 1, Bounce = 2 }

    // For 100 openings.
    const int NoneWeight = 0, ScrollWeight = 50;

    const float ScrollTime = 1, ScrollPart = 0.4f;
    const int BounceAnimationButtonCount = 5;
    const float BounceTime = 0.7f, BounceDelay = 0.08f, BounceHeight = 26;

    public KTRLayout layoutType { get; } = new();

    protected override PromotedGames Games => Manager.resultsGames;

    public void Init(KTRResultsController results)
    {
        Connect();
        PrepareToOpen();
    }

    public void ContainerWasShown(KTRResultsController results)
    {
        if (!IsLive) return;

        var animation = Random.Shared.Next(100) switch
        {
            < NoneWeight => ResultsTrayOpenAnimType.None,
            < NoneWeight + ScrollWeight => ResultsTrayOpenAnimType.Scroll,
            _ => ResultsTrayOpenAnimType.Bounce,
        };
        Manager.ResultsTrayOpenImpression(animation.ToString());
        OnTrayOpen();
        if (animation == ResultsTrayOpenAnimType.Scroll) ScrollThereAndBack();
        if (animation == ResultsTrayOpenAnimType.Bounce) Bounce();
    }

    public void ContainerWillBeDismissed(KTRResultsController results) => OnTrayClose();

    /// <summary>A single game makes way for the next one.</summary>
    public void ContainerWasDismissed(KTRResultsController results)
    {
        if (Manager.resultsScreenTrayEnabled || !Games.HasAny) return;

        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.Flurry, "CongratsCrossPromotionShown");
        Games.AssignAll();
    }

    void ScrollThereAndBack() => new KTRGenericTweener(time => view.HorizontalPosition = ScrollPart * MathF.Sin(MathF.PI * time), new(ScrollTime)).Start();

    void Bounce()
    {
        foreach (var (i, button) in ActiveButtons.Take(BounceAnimationButtonCount).Index())
            new KTRGenericTweener(time => button.image.Rect.AnchoredPosition = new(0, HeightAt(time)), new(BounceTime, i * BounceDelay)).Start();
    }

    // Twice, the second time half as high.
    static float HeightAt(float time) => BounceHeight * MathF.Abs(MathF.Sin(MathF.Tau * time)) * (time < 0.5f ? 1 : 0.5f);
}
